/*
 * Shows the dialog in which a streamer picks the source of one sound and its loudness. Both
 * settings live in a single entry under the sound's key in suara.ganti, and a missing entry means
 * the built-in sound at normal volume. Choices are written through suara as soon as they are made,
 * so the dialog keeps no draft and its closing button saves nothing. Previews take two paths:
 * files go to putarPratinjau, and sounds made by the game go to suara.coba.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { type GantiSuara, KATALOG_SUARA } from '../../../sv-game/shared/suara';
import { Ikon } from '../../icons';
import { unggahSuara, urlMedia } from '../../inti/dokumen/media';
import { tampilkanToast } from '../../inti/toko';
import type { ItemMedia } from '../../inti/toko/keadaan';
import { Catatan, Modal, TombolYakin } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { GambarSuara, PilihVolume, TombolDengar, TombolIkon } from './bagian';
import { urlSuaraBawaan } from './bawaan/klien';
import { type KaitSuara, suaraSekali } from './kait';
import type { BarisSuara, LangkahSuara } from './katalog/bentuk';
import { putarPratinjau } from './pemutar/berkas';
import { pakaiSuaraSaya } from './sumber/klien';
import { TabSumberSuara } from './sumber/tab';
import { teksDetikSuara } from './teks';

interface PropsModal {
  suara: KaitSuara;
  baris: BarisSuara;
}

interface PropsSumber {
  judul: string;
  ket: string;
  dipilih: boolean;
  onPilih(): void;
  children?: ReactNode;
}

/**
 * One of the radio choices, with room for its details below. The caller passes false as children
 * while the source isn't chosen, and then the inner box is left out as well. The shared input name
 * makes the browser treat all of them as one group.
 */
const Sumber = ({ judul, ket, dipilih, onPilih, children }: PropsSumber) => (
  <div className={`sg-sumber ${dipilih ? 'on' : ''}`}>
    <label>
      <input type="radio" name="sumber-suara" checked={dipilih} onChange={onPilih} />
      <span className="sg-teks">
        <b>{judul}</b>
        <small>{ket}</small>
      </span>
    </label>
    {children && <div className="sg-isi">{children}</div>}
  </div>
);

/**
 * Only the sound name and its options are taken from the catalogue entry. The key must exist
 * there, since taking apart a missing entry throws.
 */
const langkahSekali = (kunci: string): LangkahSuara => {
  const [bunyi, opsi] = KATALOG_SUARA[kunci];
  return [bunyi, opsi];
};

function PilihSumber({ suara, baris: [kunci, nama, ket, , , langkah] }: PropsModal) {
  const kini = ambilMilik(suara.ganti, kunci);
  // Without an entry the source counts as built-in. An entry made only to change the volume also
  // says bawaan, so both cases select the same radio button.
  const { s = 'bawaan', k, f }: Partial<GantiSuara> = kini ?? {};
  /** What was chosen under each source: who looks at another one finds it again. */
  const dulu = useRef<Partial<Record<GantiSuara['s'], GantiSuara>>>({});
  const bawaanE = ambilMilik(suara.isiB, kunci);
  // A sound can't be replaced by itself, so its own key is left out of the choices.
  const lain = suara.sekali.filter((satu) => satu !== kunci);
  const milik = pakaiSuaraSaya();
  const [mengunggah, aturMengunggah] = useState(false);
  const pilihBerkas = (item: ItemMedia) => pilih({ s: 'file', f: item.file, n: item.nama });

  // All changes of source pass through here. The entry in force is first put away under its old
  // source, so going from a file to the built-in sound and back finds the same file again. That
  // memory is a ref and is gone once the dialog closes. When suara.berkasGame is set, going back
  // to built-in removes the entry instead of storing one that says bawaan.
  function pilih(nilai: GantiSuara) {
    if (kini) dulu.current[kini.s] = kini;
    if (suara.berkasGame && nilai.s === 'bawaan') suara.ubahGanti(kunci, null);
    else suara.gantiSumber(kunci, nilai);
  }

  // Plays the chosen sound at once, with the step of that other sound and not the one of the row
  // being edited.
  function pilihLain(satu: string) {
    pilih({ s: 'lain', k: satu });
    suara.coba(langkahSekali(satu));
  }

  async function unggah(berkas: File) {
    aturMengunggah(true);
    // The busy mark is cleared on failure too. A failed upload still rejects, so nothing after
    // this line runs and the earlier choice stays.
    const item = await unggahSuara(berkas).finally(() => aturMengunggah(false));
    pilihBerkas(item);
    tampilkanToast(`${item.nama} ${pilihSapaan('disimpan ke suara Anda dan dipakai untuk')} ${nama}.`);
  }

  // Opening a source for the first time needs a starting value: the first other sound, or the
  // first of the user's own files. With no file remembered and none stored, clicking the last
  // radio changes nothing, which is why its upload part is already open when the list is empty.
  // The built-in preview plays the replacement file if there is one, otherwise the row's own step.
  return (
    <div className="sg-tumpuk" role="radiogroup" aria-label="Sumber suara">
      <Sumber
        judul="Bawaan game"
        ket={bawaanE ? `Bawaan baru: ${bawaanE.n}` : ket}
        dipilih={s === 'bawaan'}
        onPilih={() => pilih({ s: 'bawaan' })}
      >
        {s === 'bawaan' && (
          <TombolDengar onClick={() => (bawaanE ? putarPratinjau(urlSuaraBawaan(bawaanE.f)) : suara.coba(langkah))} />
        )}
      </Sumber>
      {!suara.berkasGame && (
        <Sumber
          judul="Suara lain dari game"
          ket="Pakai bunyi aksi lain untuk kejadian ini"
          dipilih={s === 'lain'}
          onPilih={() => pilih(dulu.current.lain ?? { s: 'lain', k: lain[0] })}
        >
          {s === 'lain' && (
            <div className="sg-cip">
              {lain.map((satu) => (
                <button
                  key={satu}
                  type="button"
                  className="btn kecil"
                  aria-pressed={satu === k}
                  onClick={() => pilihLain(satu)}
                >
                  {suara.namaKunci(satu)}
                </button>
              ))}
            </div>
          )}
        </Sumber>
      )}
      <Sumber
        judul="Suara pilihan sendiri"
        ket="Dari perangkat, suara game lain, atau cari online · paling lama 15 detik · maks 3 MB"
        dipilih={s === 'file'}
        onPilih={() => (dulu.current.file ? pilih(dulu.current.file) : milik[0] && pilihBerkas(milik[0]))}
      >
        {(s === 'file' || milik.length === 0) && (
          <>
            {milik.map((item) => (
              <div key={item.id} className="sg-baris rapat">
                <TombolIkon ikon="play" label={`Putar ${item.nama}`} onClick={() => putarPratinjau(urlMedia(item))} />
                <button
                  type="button"
                  className="btn sg-berkas"
                  aria-pressed={item.file === f}
                  onClick={() => pilihBerkas(item)}
                >
                  {item.file === f && <Ikon name="check" />}
                  <span>{item.nama}</span>
                  <small>{teksDetikSuara(item.dur)}</small>
                </button>
              </div>
            ))}
            {milik.length > 0 && <b>Tambah suara baru:</b>}
            <TabSumberSuara onFile={unggah} sibukLuar={mengunggah} />
          </>
        )}
      </Sumber>
    </div>
  );
}

/** Where one sound comes from, and how loud it is. */
export function ModalGantiSuara({ suara, baris }: PropsModal) {
  const [kunci, nama, , , gambar] = baris;
  const kini = ambilMilik(suara.ganti, kunci);
  const tutup = () => suara.setBuka('');
  // The order of the spread matters: bawaan is only a fallback for a sound without an entry, and
  // an existing source overrides it. Level 2 is the normal volume and is stored as undefined,
  // which the picker reads back as 2. Level 0 is kept as 0, because ?? replaces only a missing
  // value.
  const aturKeras = (level: number) =>
    suara.ubahGanti(kunci, { s: 'bawaan', ...kini, v: level === 0 || level === 1 || level === 3 ? level : undefined });
  const judul = (
    <span className="sg-baris rapat">
      {gambar && <GambarSuara baris={baris} />}Ganti suara · {nama}
    </span>
  );
  // Resetting removes the whole entry, so the volume returns to normal along with the source. It
  // asks for a second click because the choice can't be taken back here.
  const kaki = (
    <>
      <TombolYakin
        class="btn"
        confirmText="Klik lagi: kembali ke suara bawaan"
        onConfirm={() => suara.ubahGanti(kunci, null)}
      >
        Kembalikan bawaan
      </TombolYakin>
      <button type="button" className="btn utama" onClick={tutup}>
        Selesai
      </button>
    </>
  );
  // A sound that plays on and on gets a note instead of the source choice, unless suara.berkasGame
  // is set. In that case the volume is hidden, so one of the two controls is shown whatever the
  // sound.
  return (
    <Modal
      title={judul}
      sub="Dipakai setiap kali suara ini berbunyi di game."
      width={620}
      footer={kaki}
      onClose={tutup}
    >
      <div className="sg-tumpuk">
        {suara.berkasGame || suaraSekali(kunci) ? (
          <PilihSumber suara={suara} baris={baris} />
        ) : (
          <Catatan>
            Suara ini berbunyi terus-menerus selama kejadiannya berlangsung, jadi hanya volumenya yang bisa diatur.
          </Catatan>
        )}
        {!suara.berkasGame && (
          <div className="sg-semua">
            <b>Volume suara ini</b>
            <PilihVolume label={`Volume ${nama}`} value={kini?.v ?? 2} onChange={aturKeras} />
          </div>
        )}
      </div>
    </Modal>
  );
}
