/*
 * Turns one stored step of an action into a short Indonesian line for display. uraianLangkah picks
 * a function from URAIAN by the step's type and hands it the step with the name lookups. That
 * function builds its text with the small helpers above the table, which trim, quote and format
 * values and return an empty string when a field is missing. The empty string is what makes an
 * entry choose its general wording, so an unfinished step still reads sensibly.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { type LangkahAksi, labelLangkah, pilihMenurutJenis, type TabelLangkah } from './langkah/katalog-langkah';
import { AKSI_MEDIA_OBS, PERINTAH_OBS, targetJendela, teksKombinasi } from './langkah/tombol';
import { bagianWadah } from './langkah/wadah';

const LABEL_NAV_HP: Readonly<Record<string, string>> = {
  beranda: 'Home',
  kembali: 'Kembali',
  terkini: 'Aplikasi terbaru',
  volnaik: 'Volume +',
  volturun: 'Volume −',
  power: 'Power',
};

/**
 * In lower case because each follows the word "Sabotase" in the line: "redup" without a time
 * becomes "Sabotase redup 8 dtk". A kind not listed here leaves just "Sabotase" and the time.
 */
const LABEL_SABOTASE: Readonly<Record<string, string>> = {
  putar: 'putar layar',
  terbalik: 'warna terbalik',
  hitamputih: 'hitam-putih',
  redup: 'redup',
  lambat: 'animasi lambat',
  ukuran: 'ukuran tampilan',
  'jangan-ganggu': 'jangan ganggu',
};

/**
 * Null, undefined and an empty string all count as "no name", and the caller then uses its
 * fallback.
 */
type CariNama = (id: string) => string | null | undefined;

/** Turn the ids that steps hold into names. */
export interface PencariNama {
  aplikasi?: CariNama;
  titik?: CariNama;
  suara?: CariNama;
  media?: CariNama;
  aksi?: CariNama;
}

/**
 * The ellipsis counts towards the limit: with n = 24, a text of 30 characters keeps 23 and gains
 * "…". Null and undefined become an empty string, and trimming comes before measuring.
 */
export function potongLabel(teks: unknown, n = 24): string {
  const isi = String(teks ?? '').trim();
  return isi.length > n ? `${isi.slice(0, n - 1)}…` : isi;
}

const desimal = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });
/**
 * Zero, a missing value and text that is no number all show the default, since each is falsy after
 * Number(). With id-ID formatting, 2.5 gives "2,5 dtk".
 */
const detik = (nilai: unknown, bawaan: number) => `${desimal.format(Number(nilai) || bawaan)} dtk`;
/**
 * The default is in milliseconds too, so both are divided: a missing ms with default 1500 is NaN
 * after the division and gives "1,5 dtk".
 */
const detikMs = (ms: unknown, bawaan: number) => detik(Number(ms) / 1000, bawaan / 1000);

/**
 * Keys without a text are dropped before joining, so no stray separator is left. Anything but an
 * array gives an empty string.
 */
const tombol = (keys: string[] | undefined, sambung = ', ') =>
  (Array.isArray(keys) ? keys : [])
    .map((isi) => teksKombinasi(String(isi)))
    .filter(Boolean)
    .join(sambung);

/** `depan` and what it is about; `tanpa` when that is not set. */
const dengan = (depan: string, isi: string, tanpa: string) => (isi ? `${depan} ${isi}` : tanpa);
/**
 * The emptiness check runs on the trimmed text, so a text of spaces gets `tanpa` instead of empty
 * quotes.
 */
const dikutip = (depan: string, teks: unknown, n: number, tanpa: string) => {
  const isi = potongLabel(teks, n);
  return isi ? `${depan} "${isi}"` : tanpa;
};
/**
 * An empty id, an absent lookup and an id without a name all give an empty string.
 */
const nama = (cari: CariNama | undefined, id: string | undefined) => potongLabel(id && cari?.(id));
const jendela = (win: unknown) => {
  const { title, exe } = targetJendela(win);
  return potongLabel(title || exe, 18);
};

/**
 * Entries must cope with absent fields, so each keeps a wording for that case. An id that no
 * lookup can name is left out of the line, except in hp.app, which shows the id itself.
 */
const URAIAN: TabelLangkah<string, [PencariNama]> = {
  'hp.nav': ({ nav }) => ambilMilik(LABEL_NAV_HP, nav || 'beranda') ?? 'Tombol HP',
  'hp.app': ({ app, mode }, cari) => {
    // Every mode but "tutup" reads as opening, including a missing one.
    const kerja = mode === 'tutup' ? 'Tutup' : 'Buka';
    return `${kerja} ${nama(cari.aplikasi, app) || potongLabel(app) || 'aplikasi'}`;
  },
  'hp.ketuk': ({ point }, cari) => `Ketuk ${nama(cari.titik, point) || 'titik'}`,
  'hp.kunci': ({ sec }) => `Kunci layar ${detik(sec, 5)}`,
  'hp.relog': () => 'Relog game',
  'hp.tombol': ({ keys }) => dengan('Cermin', tombol(keys), 'Tombol lewat cermin'),
  'hp.key': ({ keys }) => dengan('Tombol HP', tombol(keys), 'Tombol ke HP'),
  'hp.kombi': ({ keys }) => dengan('Kombinasi', tombol(keys, ' + '), 'Kombinasi tombol HP'),
  'hp.ketik': ({ text }) => dikutip('Ketik', text, 18, 'Ketik teks'),
  'hp.geser': () => 'Geser',
  'hp.seret': () => 'Seret & lepas',
  'hp.gulir': ({ arah }) => `Gulir ${arah || 'bawah'}`,
  'hp.joy': ({ ms }) => `Jari hantu ${detikMs(ms, 1500)}`,
  'hp.getar': ({ ms }) => `Getar ${detikMs(ms, 500)}`,
  'hp.notif': ({ judul }) => dikutip('Notifikasi', judul, 18, 'Notifikasi palsu'),
  'hp.panel': ({ mode }) => {
    if (mode === 'tutup') return 'Tutup panel notifikasi';
    return mode === 'setelan' ? 'Buka setelan cepat' : 'Buka panel notifikasi';
  },
  'hp.layar': ({ mode }) => `Layar HP ${mode === 'nyala' ? 'nyala' : 'mati'}`,
  'hp.sabotase': ({ jenis, sec }) =>
    `${dengan('Sabotase', ambilMilik(LABEL_SABOTASE, jenis) ?? '', 'Sabotase')} ${detik(sec, 8)}`,
  'obs.scene': ({ scene }) => dengan('Scene', potongLabel(scene), 'Ganti scene'),
  'obs.sementara': ({ scene }) => `${dengan('Scene', potongLabel(scene), 'Scene')} sementara`,
  'obs.source': ({ source, mode }) => {
    // A missing or unlisted mode means blinking. Without a source the verb is not used at all, and
    // the line is "Tampil / sembunyi".
    const kerja = mode === 'sembunyi' ? 'Sembunyikan' : mode === 'tampil' ? 'Tampilkan' : 'Kedipkan';
    return dengan(kerja, potongLabel(source), 'Tampil / sembunyi');
  },
  'obs.media': ({ source, perintah = '' }) =>
    dengan((AKSI_MEDIA_OBS[perintah] ?? AKSI_MEDIA_OBS.ulang).label, potongLabel(source), 'Media OBS'),
  'obs.tombol': ({ keys }) => dengan('Tombol OBS', tombol(keys), 'Tombol OBS'),
  'obs.perintah': ({ nama: perintah = '' }) => PERINTAH_OBS[perintah] ?? 'Perintah OBS',
  'pc.tombol': ({ keys }) => dengan('Tekan', Array.isArray(keys) ? keys.join(', ') : '', 'Tekan tombol'),
  'pc.klik': ({ win }) => dengan('Klik', jendela(win), 'Klik mouse'),
  'pc.fokus': ({ win }) => dengan('Fokus', jendela(win), 'Fokus jendela'),
  'suara.putar': ({ sound }, cari) => dengan('Suara', nama(cari.suara, sound), 'Putar suara'),
  'suara.selama': ({ sound }, cari) => dengan('Selama', nama(cari.suara, sound), 'Selama suara berbunyi'),
  'suara.tts': ({ text }) => dikutip('Bacakan', text, 20, 'Bacakan teks'),
  'suara.alert': ({ text }) => dikutip('Tulisan', text, 20, 'Tulisan di layar'),
  'suara.media': ({ media }, cari) => dengan('Tampilkan', nama(cari.media, media), 'Tampilkan gambar / video'),
  'alur.acak': (langkah) => `Pilih acak (${bagianWadah(langkah).length} cabang)`,
  'alur.picu': ({ aksi }, cari) => `Picu ${nama(cari.aksi, aksi) || 'aksi lain'}`,
  'umum.tunggu': ({ sec }) => `Tunggu ${detik(sec, 1)}`,
  'kontrol.serius': ({ on }) => (on === false ? 'Batalkan mode serius' : 'Mode serius'),
  'game.efek': ({ tier }) => `Efek tier ${Number(tier) || 1}`,
};

/** One line that says what a step does. */
export function uraianLangkah(langkah: LangkahAksi | null | undefined, cari: PencariNama = {}): string {
  if (!langkah) return '';
  // The step's own label steps in when the table has no function for it, and "Langkah" when that
  // label is empty too.
  return pilihMenurutJenis(URAIAN, langkah)?.(langkah, cari) ?? (labelLangkah(langkah) || 'Langkah');
}
