/*
 * Lets the streamer pick background music for each part of a game: a song from the game's list, a
 * Roblox audio id of his own, or a file on the PC. `KartuMusikLatar` does all the saving: a row
 * reports its new value, `ubah` merges it into the stored document, and the result returns through
 * the `musik` prop. The rows keep only what is not saved, such as a half-typed id or a running
 * preview. Files depend on the desktop host, so without it their rows are replaced by a note.
 */
import { useEffect, useState } from 'react';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import type { LaguRoblox, MusikRoblox } from '../../../../sv-game/shared/roblox';
import { putarSuara } from '../../../aksi/suara/pemutar';
import { pesanGalatHost } from '../../../aksi/suara/pesan-galat';
import { Ikon } from '../../../icons';
import { samaIsi } from '../../../inti/dasar/banding';
import { tampilkanToast } from '../../../inti/toko';
import { BarisSetelan, Catatan, Sakelar, Segmen } from '../../../kit';
import { BagianKartu } from '../../kartu';
import { Baris, Keterangan, PilihTurun, TombolBawaan } from '../bagian';
import { ikat, type ModulUmum, type PropsKartuRoblox } from '../ikat';
import { hostBerkas } from '../musik-pc';

interface TabelMusik {
  /**
   * Songs by part. The first of each list is labelled as the default, so its position matters.
   */
  readonly MUSIK: Readonly<Record<string, readonly LaguRoblox[]>>;
  /**
   * Each part named here must also be a key of `MUSIK`, or its row has no list to read. The same
   * key holds the chosen id in the document.
   */
  readonly MUSIK_BAGIAN: readonly (readonly [bagian: string, judul: string, ket: string])[];
  readonly MUSIK_KET?: string;
  readonly ID_AUDIO: RegExp;
}

/**
 * Only `MUSIK` is tested, so a module that has it must bring the other required fields of
 * `TabelMusik` too.
 */
export const punyaMusik = (K: ModulUmum): K is ModulUmum & TabelMusik => 'MUSIK' in K;

/**
 * Stands among the song ids in the same menu, so no song may use it as its id.
 */
const SENDIRI = 'sendiri';

interface PropsBagian<T> {
  judul: string;
  ket: string;
  nilai: T;
  onChange: (nilai: T) => void;
}

function PilihMusikRoblox({
  K,
  bagian,
  judul,
  ket,
  nilai,
  onChange,
}: PropsBagian<string> & { K: TabelMusik; bagian: string }) {
  const lagu = K.MUSIK[bagian];
  // A stored value that is not in the list must be an id of the streamer's own.
  const idSendiri = lagu.some(({ id }) => id === nilai) ? null : nilai;
  /** An id of the streamer's own that is not stored yet. */
  const [ketikan, aturKetikan] = useState<string | null>(null);
  // Null hides the text field. An empty string still shows it, because `??` passes over null but
  // not over `''`; that is how a freshly opened field starts.
  const teks = ketikan ?? idSendiri;

  function pilih(id: string) {
    // Only opens the empty field. The stored song stays in use until a valid id is entered.
    if (id === SENDIRI) return aturKetikan('');
    aturKetikan(null);
    onChange(id);
  }
  // Runs on Enter and again when the field loses focus. After a successful first run `ketikan` is
  // null, so the second one does nothing.
  function selesai() {
    if (ketikan === null) return;
    // A wrong id returns before anything is cleared, so the typed digits stay and can be
    // corrected.
    if (!K.ID_AUDIO.test(ketikan)) return tampilkanToast('ID audio Roblox berupa angka, misalnya 1845259586');
    aturKetikan(null);
    // Entering the id that is already stored closes the edit without saving again.
    if (ketikan !== nilai) onChange(ketikan);
  }
  const pilihan = lagu.map(({ id, nama }, i) => [id, i ? nama : `${nama} (bawaan)`] as const);
  return (
    <Baris judul={judul} ket={ket}>
      <div className="jajar">
        <PilihTurun
          label={judul}
          value={teks === null ? nilai : SENDIRI}
          pilihan={[...pilihan, [SENDIRI, 'ID audio Roblox sendiri…']]}
          onChange={pilih}
        />
        {teks !== null && (
          <input
            className="input rb-id-audio"
            inputMode="numeric"
            autoComplete="off"
            placeholder="ID audio"
            aria-label={`ID audio ${judul}`}
            value={teks}
            onChange={({ target }) => aturKetikan(target.value.replace(/\D/g, ''))}
            onBlur={selesai}
            onKeyDown={({ key }) => key === 'Enter' && selesai()}
          />
        )}
      </div>
    </Baris>
  );
}

/**
 * Null stands for a part without a file, which stays silent.
 */
type Berkas = MusikRoblox['file'][string];

/** Plays the file once. It stops when the button goes. */
function TombolCobaBerkas({ judul, berkas, vol }: { judul: string; berkas: NonNullable<Berkas>; vol: number }) {
  // The controller is both the sign that a preview is playing and the handle to stop it.
  const [putaran, aturPutaran] = useState<AbortController | null>(null);
  // The cleanup aborts the old controller whenever the state changes, not just on unmount. That is
  // why the stop button only has to set the state to null.
  useEffect(() => () => putaran?.abort(), [putaran]);

  async function putar() {
    const ini = new AbortController();
    aturPutaran(ini);
    try {
      await putarSuara({ id: 'musik', name: berkas.nama, path: berkas.path }, { vol, signal: ini.signal });
    } catch (galat) {
      // An error without a message, or something thrown that is not an `Error`, gets the general
      // text.
      tampilkanToast((galat instanceof Error && galat.message) || 'Berkas tidak bisa diputar');
    }
    // Clears the state only if this run is still the current one. Otherwise a late end of an older
    // preview would abort a newer one.
    aturPutaran((kini) => (kini === ini ? null : kini));
  }
  return (
    <button
      type="button"
      className="btn kecil"
      aria-label={`${putaran ? 'Hentikan' : 'Coba putar'} ${judul}`}
      onClick={putaran ? () => aturPutaran(null) : putar}
    >
      <Ikon name={putaran ? 'stop' : 'play'} size={14} /> {putaran ? 'Stop' : 'Coba'}
    </button>
  );
}

function PilihBerkasMusik({ judul, ket, nilai, vol, onChange }: PropsBagian<Berkas> & { vol: number }) {
  async function pilih() {
    try {
      // The host, its picker and the picked list may each be missing. The first entry with a path
      // is taken, and if there is none the present file stays.
      const berkas = (await hostBerkas()?.pickSounds?.())?.find((satu) => satu?.path);
      // Without a name the last part of the path is used, after either kind of slash:
      // `C:\Musik\lobi.mp3` gives `lobi.mp3`.
      if (berkas) onChange({ path: berkas.path, nama: berkas.name || berkas.path.replace(/^.*[\\/]/, '') });
    } catch (galat) {
      tampilkanToast(pesanGalatHost(galat));
    }
  }
  // The preview button is keyed by the path, so choosing another file replaces the button and
  // thereby stops the old one.
  return (
    <Baris judul={judul} ket={`${ket} · ${nilai ? nilai.nama : 'belum ada berkas (bagian ini sunyi)'}`}>
      <div className="jajar">
        <button type="button" className="btn kecil" onClick={pilih}>
          <Ikon name="upload" size={15} /> {nilai ? 'Ganti berkas' : 'Pilih berkas'}
        </button>
        {nilai && (
          <>
            <TombolCobaBerkas key={nilai.path} judul={judul} berkas={nilai} vol={vol} />
            <button
              type="button"
              className="btn kecil ikon"
              aria-label={`Hapus berkas ${judul}`}
              onClick={() => onChange(null)}
            >
              <Ikon name="trash" size={15} />
            </button>
          </>
        )}
      </div>
    </Baris>
  );
}

const SUMBER = [
  ['roblox', 'Musik bawaan game'],
  ['file', 'Berkas dari PC'],
] as const;
/**
 * Looked up by `musik.sumber`, so its keys must match the first values in `SUMBER`.
 */
const KET_SUMBER = {
  roblox: 'Musik berlisensi yang bebas dipakai di game Roblox, diputar di dalam game.',
  file: 'Berkas di PC diputar aplikasi Sorvani (suara PC, ikut tertangkap TikTok LIVE Studio / OBS Desktop Audio). Musik di dalam game otomatis dimatikan.',
};
/**
 * The number is what gets stored, and the preview of a PC file plays at the same value.
 */
const VOLUME = [
  [20, 'Pelan'],
  [40, 'Sedang'],
  [70, 'Keras'],
] as const;
const KET_BAWAAN =
  'Musik berganti sendiri mengikuti lomba: lobi, saat berlari, lalu finis & podium. Berlaku langsung, juga saat live.';

interface PropsKartuMusik extends Pick<PropsKartuRoblox, 'simpan'> {
  K: ModulUmum & TabelMusik;
  musik: MusikRoblox;
}

export function KartuMusikLatar({ K, musik, simpan }: PropsKartuMusik) {
  // Works on the document that `simpan` hands over, not on the one last rendered, so a change made
  // in the meantime is not overwritten. If that document has no music yet, the rendered `musik` is
  // the base. `isi` returns only the changed fields, and the other rules are carried over.
  const ubah = (isi: (kini: MusikRoblox) => object | undefined) =>
    simpan(({ aturan: { musik: kini = musik, ...aturan }, ...dok }) => ({
      ...dok,
      aturan: { ...aturan, musik: { ...kini, ...isi(kini) } },
    }));
  // Ties the switch and the segment controls to single fields of `musik`, with `ubah` as their way
  // to save.
  const { saklar, pilihan } = ikat(musik, (isi) => ubah(() => isi));
  const bawaan = K.ATURAN_BAWAAN.musik;
  const dariPc = musik.sumber === 'file';
  // PC files are chosen as the source, but this device has no host to pick or play them.
  const tanpaHost = dariPc && !hostBerkas();

  // The two sources are stored apart: a file under `musik.file` by part, an audio id directly on
  // `musik` under the part's name. Switching the source therefore loses neither choice. A new file
  // is merged into the map so that the other parts keep theirs.
  const barisBagian = ([bagian, judul, ket]: TabelMusik['MUSIK_BAGIAN'][number]) =>
    dariPc ? (
      <PilihBerkasMusik
        key={bagian}
        {...{ judul, ket }}
        vol={musik.vol}
        nilai={musik.file[bagian]}
        onChange={(berkas) => ubah(({ file }) => ({ file: { ...file, [bagian]: berkas } }))}
      />
    ) : (
      <PilihMusikRoblox
        key={bagian}
        {...{ K, bagian, judul, ket }}
        nilai={String(keRekam(musik)[bagian])}
        onChange={(id) => ubah(() => ({ [bagian]: id }))}
      />
    );
  const catatan = dariPc
    ? 'Berkas (.mp3 / .wav / .ogg) tetap di PC dan berulang selama bagiannya. Pakai musik yang boleh Anda putar di live (bebas hak cipta / milik sendiri).'
    : 'ID audio sendiri: audio harus publik atau diunggah akun Roblox pemilik game, kalau tidak game tetap sunyi di bagian itu.';
  // The reset button appears only once the settings differ from the module's defaults.
  return (
    <BagianKartu
      ikon="speaker"
      judul="Musik latar"
      kanan={!samaIsi(musik, bawaan) && <TombolBawaan apa="musik" onConfirm={() => ubah(() => bawaan)} />}
    >
      <Keterangan teks={K.MUSIK_KET ?? KET_BAWAAN} />
      <div>
        <Baris
          judul="Putar musik latar"
          ket="Matikan bila Anda memutar musik sendiri. Suara sorak & efek gift tetap ada."
        >
          <Sakelar label="Putar musik latar" {...saklar('nyala')} />
        </Baris>
        {musik.nyala && (
          <>
            <Baris judul="Sumber musik" ket={KET_SUMBER[musik.sumber]}>
              <Segmen label="Sumber musik" options={SUMBER} {...pilihan('sumber')} />
            </Baris>
            <BarisSetelan title="Volume musik">
              <Segmen label="Volume musik" options={VOLUME} {...pilihan('vol')} />
            </BarisSetelan>
            {!tanpaHost && K.MUSIK_BAGIAN.map(barisBagian)}
          </>
        )}
      </div>
      {musik.nyala &&
        (tanpaHost ? (
          <Catatan>Memilih & memutar berkas dari PC hanya bisa di aplikasi Sorvani untuk PC.</Catatan>
        ) : (
          <Keterangan teks={catatan} />
        ))}
    </BagianKartu>
  );
}
