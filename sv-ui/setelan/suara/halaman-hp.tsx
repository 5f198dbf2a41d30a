/*
 * Lays out the phone page for a game's sounds: a card for the overall volume and the demo, one
 * card per group of sounds, and a dialog to replace a single sound. One hook supplies the settings
 * and the callbacks, and the same object is handed to the cards and the dialog, so they all work
 * on the same state. The page renders its cards only once the settings have loaded.
 */
import type { CSSProperties } from 'react';
import { Ikon } from '../../icons';
import { LABEL_VOLUME } from '../../inti/dokumen/suara-ganti';
import { Catatan } from '../../kit';
import { MemuatHp, PilHp, SegmenHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { PeringatanSuaraDuaKubu } from '../dua-kubu/peringatan-suara';
import { BagianKartu } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { GambarSuara, TombolIkon } from './bagian';
import { type KaitSuara, pakaiSetelanSuara } from './kait';
import { type KelompokSuara, TEKS_BATAS_SUARA } from './katalog/bentuk';
import { ModalGantiSuara } from './modal-ganti';
import { labelSuaraGame, nadaKelompokSuara, teksLangkahDemo } from './teks';

/**
 * Pairs each label with its index, since the index is the level that gets stored: the first label
 * is level 0.
 */
const PILIHAN_VOLUME = LABEL_VOLUME.map((nama, level) => [level, nama] as const);

/**
 * A step below 0 means that no demo runs; the button, the progress bar and the count of replaced
 * sounds all go by it. The slider's fill is the level as a share of 3, so level 2 fills about 67%.
 * The progress value is the step plus one: 0 at rest, 1 during the first step.
 */
function KartuSemua({ suara: { SG, vol, langkah, contoh, ubah, diganti } }: { suara: KaitSuara }) {
  // Takes the step as it is, including the negative one at rest, so the text line is filled from
  // the same value as the bar.
  const { utama, berikut } = teksLangkahDemo(SG.langkah, langkah);
  return (
    <BagianKartu ikon="suara" judul={TEKS_HP.suaraSemua} kanan={<b>{LABEL_VOLUME[vol.utama]}</b>}>
      <div className="sg-geser" style={{ '--isi': `${(100 * vol.utama) / 3}%` } as CSSProperties}>
        <input
          type="range"
          min={0}
          max={3}
          step={1}
          value={vol.utama}
          aria-label={TEKS_HP.suaraSemua}
          aria-valuetext={LABEL_VOLUME[vol.utama]}
          onChange={({ target }) => ubah('utama', target.valueAsNumber)}
        />
        <div aria-hidden="true">
          {LABEL_VOLUME.map((nama) => (
            <span key={nama}>{nama}</span>
          ))}
        </div>
      </div>
      <button type="button" className="btn utama" onClick={contoh}>
        <Ikon name={langkah < 0 ? 'putar' : 'henti'} /> {langkah < 0 ? TEKS_HP.suaraContoh : TEKS_HP.suaraContohHenti}
      </button>
      <div
        className="sg-maju"
        role="progressbar"
        aria-label={TEKS_HP.suaraContoh}
        aria-valuenow={langkah + 1}
        aria-valuemax={SG.langkah.length}
      >
        {SG.langkah.map((nama, i) => (
          <i key={nama} className={i < langkah ? 'lewat' : i === langkah ? 'kini' : undefined} />
        ))}
      </div>
      <p className="sk-sub" aria-live="polite">
        {utama && <b>{utama} </b>}
        {berikut}
      </p>
      {langkah < 0 && diganti > 0 && <b>{diganti} suara sudah diganti</b>}
    </BagianKartu>
  );
}

/**
 * One group with its volume and its sounds. A group with the tanpaVol text shows that text in
 * place of the picker, and a group without sounds gets no list at all.
 */
function Kelompok({ suara, kelompok }: { suara: KaitSuara; kelompok: KelompokSuara }) {
  const { key, nama, ket, tanpaVol, isi } = kelompok;
  return (
    <BagianKartu ikon="suara" judul={nama}>
      <p className="sk-sub">{labelSuaraGame(ket)}</p>
      {tanpaVol ? (
        <b className="sk-sub">{tanpaVol}</b>
      ) : (
        <SegmenHp
          label={`Volume ${nama}`}
          pilihan={PILIHAN_VOLUME}
          nilai={suara.vol[key]}
          onPilih={(level) => suara.ubah(key, level)}
        />
      )}
      {isi.length > 0 && (
        <ul className="sg-daftar">
          {isi.map((baris) => {
            // The raw key identifies the sound for the check and for opening the dialog; only the
            // texts go through the label function.
            const [kunci, , , tanda] = baris;
            // Reused in the labels of both icon buttons, so that a screen reader can tell the rows
            // apart.
            const judul = labelSuaraGame(baris[1]);
            return (
              <li key={kunci} className={`sg-baris rapat ${suara.bisu(baris, kelompok) ? 'bisu' : ''}`}>
                <GambarSuara baris={baris} />
                <div className="sg-teks">
                  <b>{judul}</b> <PilHp nada={nadaKelompokSuara(tanda)}>{tanda}</PilHp>
                  <small>{labelSuaraGame(suara.status(baris))}</small>
                </div>
                <TombolIkon ikon="putar" label={TEKS_HP.suaraCoba(judul)} onClick={() => suara.cobaBaris(baris)} />
                {suara.SG.ganti !== false && suara.bisaDiubah(kunci) && (
                  <TombolIkon ikon="atur" label={TEKS_HP.suaraUbah(judul)} onClick={() => suara.setBuka(kunci)} />
                )}
              </li>
            );
          })}
        </ul>
      )}
    </BagianKartu>
  );
}

export function SuaraGameHp({ game }: PropsGame) {
  // Called before the early return below, as React requires of hooks.
  const suara = pakaiSetelanSuara(game);
  const { SG, t } = suara;
  // An error takes over the page only while there is no data; once settings are there, a later
  // error does not remove the cards.
  if (!t.data) return <MemuatHp teks={t.error ? `Setelan gagal dimuat: ${t.error}` : 'Memuat setelan suara…'} />;
  // The dialog is mounted only while a row is open, so its own state starts afresh after it has
  // been closed.
  return (
    <div className="sk-halaman">
      <PeringatanSuaraDuaKubu gameId={game.id} />
      <KartuSemua suara={suara} />
      {SG.kelompok.map((kelompok) => (
        <Kelompok key={kelompok.id ?? kelompok.key} suara={suara} kelompok={kelompok} />
      ))}
      <Catatan>{labelSuaraGame(SG.catatan ?? TEKS_BATAS_SUARA)}</Catatan>
      {suara.barisBuka && <ModalGantiSuara suara={suara} baris={suara.barisBuka} />}
    </div>
  );
}
