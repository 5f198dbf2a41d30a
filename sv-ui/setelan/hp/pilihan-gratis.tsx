/*
 * Lets the streamer pick what a free trigger runs, either one tier for both teams or one action
 * per team. Both exported buttons turn the game's document into a list of options and hand it to
 * the same button with a sheet. That shared part holds only whether the sheet is open; the choice
 * itself is read from the document, and a pick is written back through `ubahJoin`, after which new
 * props show it.
 */
import { type ReactNode, useState } from 'react';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import type { PemicuAksiGratis } from '../../../sv-game/shared/tangga/aksi-gratis';
import type { Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import type { DokumenGame } from '../../inti/model-game/definisi';
import { namaTimGame } from '../../kit/gambar-game';
import { LembarHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { ubahJoin } from '../toko';
import {
  type AksiGratisTim,
  aksiGratisTim,
  LABEL_PEMICU_GRATIS,
  pilihanAksiGratisTim,
  setAksiGratis,
  type TingkatGratis,
  teksPasanganTim,
  teksTingkatAksi,
} from './model-gratis';

// What a free trigger runs: a button that tells the choice, and opens a sheet with the others.

interface Opsi {
  /**
   * Also the React key in the sheet, so two options of one list must not share it.
   */
  judul: string;
  isi: string;
  /**
   * The first option with this set is the one that the button shows.
   */
  on: boolean;
  pilih: () => void;
}

interface PropsPilihanLembar {
  /**
   * Replaces the button's visible text for screen readers, so callers put the current choice into
   * it.
   */
  label: string;
  /** Above the choice, on the button. */
  atas?: string;
  opsi: readonly Opsi[];
  lembar: { judul: string; isi: string; label: string; catatan?: string };
}

const Teks = ({ judul, isi, children }: Pick<Opsi, 'judul' | 'isi'> & { children?: ReactNode }) => (
  <span>
    {children}
    <b>{judul}</b>
    <small>{isi}</small>
  </span>
);

function PilihanLembar({ label, atas, opsi, lembar }: PropsPilihanLembar) {
  const [buka, aturBuka] = useState(false);
  // With no option on, the button stays usable but shows empty texts.
  const kini = opsi.find(({ on }) => on);
  return (
    <>
      <button type="button" className="hp-gr-pilih" aria-label={label} onClick={() => aturBuka(true)}>
        <Teks judul={kini?.judul ?? ''} isi={kini?.isi ?? ''}>
          {atas && <small className="hp-gr-atas">{atas}</small>}
        </Teks>
        <Ikon name="kanan" size={18} />
      </button>
      {buka && (
        <LembarHp judul={lembar.judul} onTutup={() => aturBuka(false)}>
          <p className="hp-gr-ket">{lembar.isi}</p>
          <div className="hp-gr-opsi" role="radiogroup" aria-label={lembar.label}>
            {opsi.map(({ judul, isi, on, pilih }) => (
              // biome-ignore lint/a11y/useSemanticElements: a pick closes the sheet, which an arrow key must not do.
              <button
                key={judul}
                type="button"
                role="radio"
                className="hp-gr-pilih"
                aria-checked={on}
                onClick={() => {
                  // The pick is handed over before the sheet closes, and picking the current
                  // option again simply closes it.
                  pilih();
                  aturBuka(false);
                }}
              >
                <Teks judul={judul} isi={isi} />
                {on && <Ikon name="cek" size={18} />}
              </button>
            ))}
          </div>
          {lembar.catatan && <p className="hp-gr-ket">{lembar.catatan}</p>}
        </LembarHp>
      )}
    </>
  );
}

/**
 * `P` narrows the trigger to those that the button can handle: follow and share have tiers, while
 * the per-team actions have a trigger type of their own.
 */
interface PropsTombol<P> {
  id: string;
  dokumen: DokumenGame;
  pemicu: P;
}

export function TombolTingkatGratisHp(props: PropsTombol<'follow' | 'share'> & { tingkat: readonly TingkatGratis[] }) {
  const { id, dokumen, pemicu, tingkat } = props;
  const judul = LABEL_PEMICU_GRATIS[pemicu];
  const label = TEKS_HP.gratisTingkatLabel(judul);
  const { maju, mundur } = namaTimGame(id);
  // The stored tier is an index. One past the end of the list shows the last tier, and an empty
  // list leaves this undefined, which the text helpers turn into "".
  const kini = tingkat[dokumen.join[pemicu].tingkat] ?? tingkat.at(-1);
  return (
    <PilihanLembar
      label={`${label}: ${teksTingkatAksi(kini)}, ${teksPasanganTim(kini)}`}
      lembar={{
        judul: TEKS_HP.gratisTingkatJudul(judul),
        isi: kini?.mundur
          ? TEKS_HP.gratisTingkatIsi(judul.toLowerCase(), maju, mundur)
          : TEKS_HP.gratisTingkatSama(judul.toLowerCase()),
        label,
      }}
      opsi={tingkat.map((satu) => ({
        judul: teksTingkatAksi(satu),
        isi: teksPasanganTim(satu),
        on: satu === kini,
        // Stores the index `i`, not the number shown, so "Tingkat 4" is saved as 3. Only `tingkat`
        // is assigned, so the trigger's on/off state is kept.
        pilih: () => ubahJoin((join) => Object.assign(join[pemicu], { tingkat: satu.i }), id),
      }))}
    />
  );
}

export function TombolAksiTimHp({ id, dokumen, pemicu, tim }: PropsTombol<PemicuAksiGratis> & { tim: Tim }) {
  const judul = LABEL_PEMICU_GRATIS[pemicu];
  const namaTim = namaTimGame(id)[tim];
  const judulLembar = TEKS_HP.gratisAksiJudul(judul, namaTim);
  const kini = aksiGratisTim(dokumen, pemicu, tim);
  // An empty kind is the option for no action. It has no effect to describe, so it gets a sentence
  // of its own.
  const keOpsi = ({ kind, nama, efek }: AksiGratisTim): Opsi => ({
    judul: nama,
    isi: kind ? efek : TEKS_HP.gratisTanpaAksi(judul),
    on: kind === kini.kind,
    // `setAksiGratis` replaces the whole `aksiGratis` block with a cleaned one in which just this
    // trigger and team have the new kind.
    pilih: () => ubahJoin((join) => setAksiGratis(keRekam(join), pemicu, tim, kind), id),
  });
  return (
    <PilihanLembar
      label={TEKS_HP.gratisAksiLabel(judul, namaTim, kini.nama)}
      atas={TEKS_HP.gratisPenonton(namaTim)}
      lembar={{
        judul: judulLembar,
        label: judulLembar,
        isi: TEKS_HP.gratisAksiIsi,
        catatan: TEKS_HP.gratisAksiCatatan,
      }}
      opsi={pilihanAksiGratisTim(dokumen, pemicu, tim).map(keOpsi)}
    />
  );
}
