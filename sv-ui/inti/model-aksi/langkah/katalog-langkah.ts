import type { TargetJendela } from '../../../host/desktop';

// The step kinds of an action: their fields as a type, and what the editors show of them as a table.

/** How often and how long an input step presses; `waktuLangkah` gives the numbers that count. */
type Waktu = { ulang?: number; jeda?: number; terus?: number; tahan?: number };
type DariKe = { dari?: string; ke?: string; ms?: number };

/** One branch of `alur.acak`. */
export interface CabangAcak {
  id?: string;
  nama?: string;
  /** Chance in proportion to the other branches. */
  bobot?: number;
  langkah: LangkahAksi[];
}

/**
 * The fields of each kind as the editors write them. Documents may hold anything: numbers are read through a clamp.
 * `point`, `dari` and `ke` are ids of screen points, `sound`, `media` and `aksi` ids of what they name.
 */
interface IsiLangkah {
  'hp.ketuk': Waktu & { point?: string };
  'hp.key': Waktu & { keys?: string[] };
  'hp.tombol': Waktu & { keys?: string[] };
  'hp.kombi': { keys?: string[]; tahan?: number };
  'hp.ketik': { text?: string };
  'hp.geser': DariKe;
  'hp.seret': DariKe;
  'hp.gulir': { point?: string; arah?: string; jumlah?: number };
  'hp.joy': DariKe;
  'hp.nav': { nav?: string };
  'hp.app': { app?: string; mode?: string; tunggu?: number };
  'hp.relog': { app?: string; sec?: number };
  'hp.shot': unknown;
  'hp.reboot': { jedaMenit?: number };
  'hp.getar': { ms?: number; kuat?: number };
  'hp.notif': { judul?: string; isi?: string };
  'hp.panel': { mode?: string };
  'hp.layar': { mode?: string };
  'hp.kunci': { sec?: number };
  'hp.sabotase': { jenis?: string; nilai?: unknown; sec?: number };
  'pc.tombol': Waktu & { win?: TargetJendela | string; keys?: string[] };
  'pc.klik': Waktu & { win?: TargetJendela | string; x?: number; y?: number; tombol?: string };
  'pc.fokus': { win?: TargetJendela | string };
  'obs.scene': { scene?: string };
  'obs.sementara': { scene?: string; sec?: number };
  'obs.source': { scene?: string; source?: string; mode?: string; sec?: number };
  'obs.media': { source?: string; perintah?: string };
  'obs.tombol': { keys?: string[] };
  'obs.perintah': { nama?: string };
  'suara.putar': { sound?: string; vol?: number };
  'suara.selama': { sound?: string; vol?: number; sekali?: LangkahAksi[]; ulang?: LangkahAksi[] };
  'suara.tts': {
    text?: string;
    /** `text` is read as it stands. */
    mentah?: boolean;
    /** "khusus": the step has a voice of its own. */
    suara?: string;
    orang?: string;
    gaya?: string;
    rate?: number;
    pitch?: number;
  };
  'suara.alert': { text?: string; sec?: number };
  'suara.media': {
    media?: string;
    /** Seconds, or "habis" = as long as the media. */
    lama?: number | string;
    text?: string;
    teks?: string;
    suara?: unknown;
    ukuran?: unknown;
    titik?: unknown;
    efek?: unknown;
    antre?: unknown;
  };
  'umum.tunggu': { sec?: number };
  'alur.acak': { cabang?: CabangAcak[] };
  'alur.bersamaan': { langkah?: LangkahAksi[] };
  'alur.picu': { aksi?: string };
  'kontrol.serius': { on?: boolean };
  'kontrol.skip': unknown;
  'kontrol.sapu': unknown;
  'game.efek': { tier?: number };
}

/** "hp.ketuk": a step's group `t` and kind `k`. */
export type KunciLangkah = keyof IsiLangkah;

/** A step of the given kinds. */
export type LangkahDari<K extends KunciLangkah> = {
  [J in K]: J extends `${infer T}.${infer N}` ? { id?: string; t: T; k: N } & IsiLangkah[J] : never;
}[K];

/** One step of an action. */
export type LangkahAksi = LangkahDari<KunciLangkah>;

export type GrupLangkah = 'hp' | 'prank' | 'pc' | 'obs' | 'suara' | 'alur' | 'khusus';

export interface JenisLangkah {
  tk: KunciLangkah;
  t: string;
  k: string;
  label: string;
  grup: GrupLangkah;
  desc: string;
  baru: boolean;
  /** Holds steps of its own. */
  wadah: boolean;
  /** Needs care. */
  awas: boolean;
}

type BarisKatalog = [tk: KunciLangkah, label: string, desc: string, tanda?: string];

const KATALOG: Record<GrupLangkah, BarisKatalog[]> = {
  hp: [
    ['hp.ketuk', 'Ketuk titik', 'Ketuk satu titik di layar, bisa ditahan dan diulang.'],
    ['hp.key', 'Tombol ke HP', 'Tombol keyboard langsung ke HP, dipilih di gambar keyboard.', 'baru'],
    ['hp.tombol', 'Tombol lewat jendela cermin', 'Untuk tombol yang dipetakan di jendela Cermin HP.'],
    ['hp.kombi', 'Kombinasi tombol HP', 'Beberapa tombol sekaligus, mis. Volume − + Power.', 'baru'],
    ['hp.ketik', 'Ketik teks ke HP', 'Mengetik teks ke kolom yang sedang aktif di HP.', 'baru'],
    ['hp.geser', 'Geser', 'Geser dari satu titik ke titik lain.', 'baru'],
    ['hp.seret', 'Seret & lepas', 'Tekan, seret, lalu lepas di titik lain.', 'baru'],
    ['hp.gulir', 'Gulir', 'Gulir ke atas/bawah atau kiri/kanan di satu titik.', 'baru'],
    ['hp.joy', 'Jari hantu', 'Menggeser joystick pemain selama beberapa detik.', 'baru'],
    ['hp.nav', 'Tombol sistem', 'Home, Kembali, Aplikasi terbaru, Volume, Power.'],
    ['hp.app', 'Aplikasi', 'Buka atau tutup aplikasi, bisa menunggu sampai siap.'],
    ['hp.relog', 'Relog game', 'Tutup paksa lalu buka lagi sampai tampil.'],
    ['hp.shot', 'Screenshot HP', 'Mengambil tangkapan layar di HP.', 'baru'],
    ['hp.reboot', 'Restart HP', 'HP dimulai ulang. Ada batas jeda supaya tidak berulang.', 'baru awas'],
  ],
  prank: [
    ['hp.getar', 'Getarkan HP', 'Lama dan kekuatan getar bisa diatur.', 'baru'],
    ['hp.notif', 'Notifikasi palsu', 'Muncul notifikasi dengan judul & isi pilihan Anda.', 'baru'],
    ['hp.panel', 'Panel notifikasi', 'Buka panel, buka setelan cepat, atau tutup.', 'baru'],
    ['hp.layar', 'Layar mati / nyala', 'Mematikan atau menyalakan layar HP.', 'baru'],
    ['hp.kunci', 'Kunci layar sementara', 'Layar terkunci beberapa detik lalu menyala lagi.'],
    [
      'hp.sabotase',
      'Sabotase sementara',
      'Putar layar, warna terbalik, hitam-putih, redup, animasi lambat, ukuran tampilan, jangan ganggu. Kembali normal sendiri.',
      'baru',
    ],
  ],
  pc: [
    ['pc.tombol', 'Tombol ke jendela', 'Tombol keyboard ke jendela pilihan, dipilih di gambar keyboard.'],
    ['pc.klik', 'Klik di jendela', 'Klik kiri/kanan/tengah di posisi jendela, bisa ditahan & diulang.'],
    ['pc.fokus', 'Fokuskan jendela', 'Bawa jendela ke depan.'],
  ],
  obs: [
    ['obs.scene', 'Ganti scene', 'Pindah ke scene lain.'],
    ['obs.sementara', 'Scene sementara', 'Pindah scene lalu kembali sendiri (juga saat REM).', 'baru'],
    ['obs.source', 'Tampil / sembunyi source', 'Tampilkan, sembunyikan, atau kedipkan source.'],
    ['obs.media', 'Media', 'Putar ulang, putar, jeda, atau hentikan media OBS.'],
    ['obs.tombol', 'Tombol OBS', 'Tekan hotkey OBS, dipilih di gambar keyboard.', 'baru'],
    ['obs.perintah', 'Perintah OBS', 'Mulai/berhenti rekam, simpan replay, dan lainnya.', 'baru'],
  ],
  suara: [
    ['suara.putar', 'Putar suara', 'Suara dari pustaka atau berkas Anda.'],
    [
      'suara.selama',
      'Selama suara berbunyi',
      'Putar suara, jalankan langkah sekali di awal, dan ulangi langkah lain sampai suaranya habis.',
      'baru wadah',
    ],
    ['suara.tts', 'Bacakan teks', 'Suara membacakan teks dengan {nama}, {gift}, dan lainnya.'],
    ['suara.alert', 'Tulisan di layar', 'Tulisan muncul di overlay.'],
    ['suara.media', 'Tampilkan gambar / video', 'Gambar, GIF, atau video muncul di overlay OBS.', 'baru'],
  ],
  alur: [
    ['umum.tunggu', 'Tunggu', 'Jeda sebelum langkah berikutnya.'],
    [
      'alur.acak',
      'Pilih acak',
      'Beberapa cabang dengan bobot; satu diundi setiap jalan. Hanya untuk pemicu gratis.',
      'baru wadah',
    ],
    ['alur.bersamaan', 'Jalankan bersamaan', 'Langkah di dalamnya mulai serentak.', 'baru wadah'],
    ['alur.picu', 'Picu aksi lain', 'Menjalankan langkah aksi lain milik game ini.', 'baru'],
  ],
  khusus: [
    ['kontrol.serius', 'Mode serius', 'Menahan aksi penonton sementara.'],
    ['kontrol.skip', 'Skip semua', 'Menghentikan aksi yang sedang jalan.'],
    ['kontrol.sapu', 'Sapu bersih', 'Mengosongkan antrean.'],
    ['game.efek', 'Efek di game', 'Khusus Arena Terakhir.'],
  ],
};

function barisKatalog(grup: GrupLangkah, [tk, label, desc, tanda = '']: BarisKatalog): JenisLangkah {
  const [t, k] = tk.split('.');
  const ada = new Set(tanda.split(' '));
  return { tk, t, k, label, grup, desc, baru: ada.has('baru'), wadah: ada.has('wadah'), awas: ada.has('awas') };
}

const katalogLangkah: readonly JenisLangkah[] = (Object.entries(KATALOG) as [GrupLangkah, BarisKatalog[]][]).flatMap(
  ([grup, daftar]) => daftar.map((baris) => barisKatalog(grup, baris)),
);

const menurutKunci = new Map<string, JenisLangkah>(katalogLangkah.map((jenis) => [jenis.tk, jenis]));

export const kunciLangkah = ({ t, k }: LangkahAksi) => `${t}.${k}` as KunciLangkah;

const cariJenisLangkah = (langkah: LangkahAksi | null | undefined): JenisLangkah | null =>
  (langkah && menurutKunci.get(kunciLangkah(langkah))) ?? null;

export const labelLangkah = (langkah: LangkahAksi | null | undefined): string =>
  langkah ? (cariJenisLangkah(langkah)?.label ?? kunciLangkah(langkah)) : '';

/** A table of functions by step kind, each with its own kind's fields. */
export type TabelLangkah<Hasil, Lain extends unknown[] = []> = {
  [K in KunciLangkah]?: (langkah: LangkahDari<K>, ...lain: Lain) => Hasil;
};

/** The table's function for a step; undefined for a kind that it lacks. */
export function pilihMenurutJenis<Hasil, Lain extends unknown[]>(
  tabel: TabelLangkah<Hasil, Lain>,
  langkah: LangkahAksi,
): ((langkah: LangkahAksi, ...lain: Lain) => Hasil) | undefined {
  const kunci = kunciLangkah(langkah);
  // The key was made from this very step, so the entry takes it.
  return Object.hasOwn(tabel, kunci) ? (tabel[kunci] as (isi: LangkahAksi, ...lain: Lain) => Hasil) : undefined;
}
