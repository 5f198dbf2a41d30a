/*
 * Lets the user find a ready-made sound and hand it on as a `File`. Two pickers, one over the
 * games' own sounds and one over an online search, both render their hits as `BarisSumberSuara`
 * rows. A row knows nothing of the source: it gets an `ambil` that downloads, plays the result or
 * passes it to `onFile`, and turns a failure into a toast. The lists themselves come from `klien`,
 * whose file cache makes playing and then taking a sound cheap.
 */
import { type FormEvent, useEffect, useState } from 'react';
import { GalatIsian } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { TombolIkon } from '../bagian';
import { putarUnduhan } from '../pemutar/berkas';
import { teksGalat, teksUkuranBerkas, toastGalat } from '../teks';
import {
  ambilSuaraGame,
  ambilSuaraOnline,
  cariSuaraOnline,
  daftarSuaraGame,
  type SuaraGame,
  type SuaraOnline,
  saringSuara,
} from './klien';

const NAMA_SUMBER_ONLINE = 'Sumber online';
const SEHALAMAN = 30;

export interface PropsDaftarSumber {
  /**
   * Receives the downloaded or chosen file. Its resolved value is ignored, but a rejection is
   * shown to the user, so a failed save has to reject rather than resolve.
   */
  onFile(berkas: File): Promise<unknown>;
  /** An administrator's pick: it may be as long as music, and does not go into a library. */
  admin?: { panjang: boolean };
}

interface PropsBaris extends PropsDaftarSumber {
  judul: string;
  sub?: string;
  /**
   * Called on a click, not while rendering, so listing 30 rows downloads nothing.
   */
  ambil(): Promise<File>;
}

function BarisSumberSuara({ judul, sub, ambil, onFile, admin }: PropsBaris) {
  // One state serves both buttons. Taking is blocked while either action runs, playing only while
  // a play request runs, and an empty string means idle.
  const [sibuk, aturSibuk] = useState<'dengar' | 'pakai' | ''>('');
  function jalankan(apa: typeof sibuk, kerja: Promise<unknown>, gagal: string) {
    aturSibuk(apa);
    // The `catch` stands before the `finally`, so the row is freed after success and failure alike
    // and the ignored promise does not end in an unhandled rejection.
    void kerja.catch(toastGalat(gagal)).finally(() => aturSibuk(''));
  }
  const dengar = () => putarUnduhan(ambil(), 'Suara itu tidak bisa diputar.');
  return (
    <li className="sg-baris rapat">
      <TombolIkon
        ikon="play"
        label={`Dengar ${judul}`}
        disabled={sibuk === 'dengar'}
        onClick={() => jalankan('dengar', dengar(), 'Suara gagal diambil.')}
      />
      <div className="sg-teks">
        <b>{judul}</b>
        {sub && <small>{sub}</small>}
      </div>
      <button
        type="button"
        className="btn kecil"
        disabled={sibuk !== ''}
        onClick={() => jalankan('pakai', ambil().then(onFile), 'Suara gagal disimpan.')}
      >
        {sibuk === 'pakai' ? 'Menyimpan…' : admin ? 'Pilih' : 'Pakai'}
      </button>
    </li>
  );
}

export function PustakaSuaraGame(props: PropsDaftarSumber) {
  // A string is a message to show, either loading or the error; an array means that the list has
  // arrived. The early return below relies on this split.
  const [daftar, aturDaftar] = useState<SuaraGame[] | string>('Memuat suara game…');
  // Search text and row count change together: typing goes back to the first 30 rows. With 75
  // matches the button offers 45 more, and after one press 60 rows show and 15 remain.
  const [{ kata, tampil }, aturSaring] = useState({ kata: '', tampil: SEHALAMAN });
  useEffect(() => {
    // The second argument of `then` handles a failed load by putting its text where the list would
    // be. There is no retry here; mounting the component again asks again.
    daftarSuaraGame().then(aturDaftar, (galat) =>
      aturDaftar(teksGalat(galat, 'Pustaka suara game belum bisa dimuat.')),
    );
  }, []);
  if (typeof daftar === 'string')
    return (
      <p className="sk-sub" role="status">
        {daftar}
      </p>
    );

  // Filtered anew on each render from the full list, so clearing the field brings everything back
  // without a request.
  const cocok = saringSuara(daftar, kata);
  return (
    <>
      <p className="sk-sub">
        Semua suara dari game Sorvani. Dengarkan dulu, lalu pakai untuk suara ini
        {props.admin?.panjang ? '' : ' (suara pendek paling lama 15 detik)'}.
      </p>
      <input
        className="input"
        type="search"
        placeholder="Cari: gong, sorak, ledakan…"
        aria-label="Cari suara game"
        value={kata}
        onChange={({ target }) => aturSaring({ kata: target.value, tampil: SEHALAMAN })}
      />
      <ul className="sg-hasil">
        {cocok.slice(0, tampil).map((suara) => (
          <BarisSumberSuara
            key={suara.id}
            {...props}
            judul={suara.nama}
            sub={`${suara.game} · ${teksUkuranBerkas(suara.size)}`}
            ambil={() => ambilSuaraGame(suara)}
          />
        ))}
      </ul>
      {cocok.length === 0 && <p className="sk-sub">Tidak ada suara game yang cocok.</p>}
      {cocok.length > tampil && (
        <button type="button" className="btn kecil" onClick={() => aturSaring({ kata, tampil: tampil + SEHALAMAN })}>
          Tampilkan lagi ({cocok.length - tampil})
        </button>
      )}
    </>
  );
}

export function PencarianSuaraOnline(props: PropsDaftarSumber) {
  const [teks, aturTeks] = useState('');
  // The word and page are kept beside the hits they produced, so that the next page continues that
  // search. Undefined until a first search succeeds, which keeps the "no sounds" text away before
  // then.
  const [temuan, aturTemuan] = useState<{ kata: string; hal: number; lagi: boolean; hasil: SuaraOnline[] }>();
  const [mencari, aturMencari] = useState(false);
  const [galat, aturGalat] = useState('');

  // Loads one page and appends it to `lama`. A new search passes an empty array and so replaces
  // the old hits. Both buttons that lead here are disabled while a search runs, so pages do not
  // overtake each other.
  async function cari(kata: string, hal: number, lama: SuaraOnline[]) {
    aturMencari(true);
    aturGalat('');
    try {
      // The defaults cover an answer that leaves out the hits or the flag: no hits, and no further
      // page.
      const { hasil = [], lagi = false } = await cariSuaraOnline(kata, hal);
      aturTemuan({
        kata,
        hal,
        lagi,
        hasil: [...lama, ...hasil.filter(({ id }) => lama.every((ada) => ada.id !== id))],
      });
    } catch (sebab) {
      // `temuan` is left as it was, so earlier hits stay on screen. If page 3 fails, `temuan.hal`
      // is still 2 and the next press asks for page 3 again.
      aturGalat(teksGalat(sebab, 'Pencarian gagal. Coba lagi sebentar lagi.'));
    }
    aturMencari(false);
  }

  function kirim(peristiwa: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    peristiwa.preventDefault();
    void cari(teks.trim(), 1, []);
  }

  return (
    <>
      <p className="sk-sub">
        Cari efek suara dari {NAMA_SUMBER_ONLINE}.
        {!props.admin && pilihSapaan(' Suara yang dipakai disimpan ke suara Anda.')}
      </p>
      <form className="sg-cari" onSubmit={kirim}>
        <input
          className="input"
          type="search"
          placeholder="Cari: bruh, tepuk tangan, drum roll…"
          aria-label="Cari suara online"
          maxLength={60}
          value={teks}
          onChange={({ target }) => aturTeks(target.value)}
        />
        <button type="submit" className="btn" disabled={mencari || !teks.trim()}>
          {mencari ? 'Mencari…' : 'Cari'}
        </button>
      </form>
      <GalatIsian>{galat}</GalatIsian>
      <ul className="sg-hasil">
        {temuan?.hasil.map((suara) => (
          <BarisSumberSuara
            key={suara.id}
            {...props}
            judul={suara.judul}
            ambil={() => ambilSuaraOnline(suara, props.admin?.panjang ?? false)}
          />
        ))}
      </ul>
      {temuan?.hasil.length === 0 && (
        <p className="sk-sub">
          Tidak ada suara untuk “{temuan.kata}”. Coba kata lain (bahasa Inggris biasanya lebih banyak).
        </p>
      )}
      {temuan?.lagi && (
        // The next page is that of the word that was searched, whatever the field holds by now.
        <button
          type="button"
          className="btn kecil"
          disabled={mencari}
          onClick={() => void cari(temuan.kata, temuan.hal + 1, temuan.hasil)}
        >
          {mencari ? 'Memuat…' : 'Hasil berikutnya'}
        </button>
      )}
    </>
  );
}
