/*
 * Describes a sprint race to the shared module builder: helping and hindering actions with prices,
 * the tracks, and the settings fields with their limits. For a gift, the builder settles side,
 * action and price, and `putusan` adds how strongly the action runs, worked out by `kaliAksi`.
 * `aturanDunia` and `tanggaDunia` pick what the Roblox game gets of the rules and the board. The
 * frozen export spreads the built base first, then adds the race's own constants and helpers.
 */
import { bentuk, bulat, pilihan } from '../bersih/bentuk';
import { ambilMilik, jepit, keDaftar, pilihMedan } from '../bersih/saring';
import { buatModulRoblox, kakiLuarPapan, katalogAksi } from './buat-modul';
import { donasi, gratisDasar, KALI_MAKS, nyala, STUD_KOIN_MAKS, STUD_MAKS, studKoin, teksAngka } from './medan';
import type { AturanRoblox, PapanRoblox } from './tipe';

/**
 * Both sides share one record, so an action id must be unique across them; a repeated one would
 * replace the earlier entry.
 */
const AKSI_LARI = {
  ...katalogAksi('maju', [
    ['semangat', 1, 'Semangat', '⚡', 'dorongan sesaat + jejak kilau'],
    ['sepatu', 5, 'Sepatu Roket', '🔥', 'api di kaki, melesat'],
    ['perisai', 10, 'Perisai Gelembung', '🛡️', 'kebal rintangan, tahan 1 jebakan'],
    ['jetpack', 30, 'Jet Pack', '🎒', 'terbang + kulit pisang ke pemimpin'],
    ['roket', 100, 'Roket Raksasa', '🚀', 'melesat jauh + jaring ke pemimpin'],
  ]),
  ...katalogAksi('ganggu', [
    ['tomat', 1, 'Lempar Tomat', '🍅', 'pelari di depanmu berhenti sesaat'],
    ['kulit', 5, 'Kulit Pisang', '🍌', 'pelari di depanmu terpeleset'],
    ['lem', 10, 'Genangan Lem', '🟢', 'pemimpin lengket 3 detik'],
    ['topan', 30, 'Angin Topan', '🌪️', 'pemimpin diterbangkan mundur'],
    ['meteor', 100, 'Hujan Meteor', '☄️', '3 terdepan dilempar mundur'],
  ]),
};

/** Studs of one run; the other actions push nobody. */
const STUD_AKSI: Readonly<Record<string, number>> = {
  semangat: 3,
  sepatu: 16,
  perisai: 18,
  jetpack: 75,
  roket: 300,
  topan: 120,
  meteor: 150,
};

/** The tracks, which take turns race by race. */
export const TEMA_LARI = { pantai: 'Pantai Tropis', hutan: 'Hutan Rimba', kota: 'Kota Senja', salju: 'Gunung Salju' };
/** Studs of a like bunch, a follow and a share when the settings name none. */
const GRATIS_JARAK = { like: 0.4, follow: 8, share: 6 } as const;
const MAKS_PELARI = 100;
const KATA_IKUT = ['ikut', 'join', 'gas'];

/** How strongly an action runs for so many coins: by the streamer's studs per coin, else by the tier's price. */
function kaliAksi(aturan: Partial<AturanRoblox>, aksi: string, koin: number, hargaTingkat: number): number {
  // Unreadable coins count as 0, and negative ones are raised to 0.
  const jumlah = Math.max(0, Number(koin) || 0);
  const perKoin = Number(aturan.studKoin) || 0;
  const stud = ambilMilik(STUD_AKSI, aksi);
  // With 2 studs a coin, 36 coins on `jetpack` give 72 / 75 = 0.96. Without that setting, or for
  // an action that has no studs such as `tomat`, the price decides: 250 coins at a price of 100
  // give 2.5. The price is held at 1 or more so that nothing is divided by zero.
  const kali = perKoin > 0 && stud ? (jumlah * perKoin) / stud : jumlah / Math.max(1, Number(hargaTingkat) || 1);
  // Even 0 coins leave a multiple of 0.01.
  return jepit(kali, 0.01, KALI_MAKS);
}

const dorong = bulat(0, { min: 0, maks: STUD_MAKS });

const dasar = buatModulRoblox({
  GAME: 'lari',
  NAMA: 'Adu Sprint',
  AKSI: AKSI_LARI,
  M_PER_STUD: 0.28,
  WIDGET_NAMA: {
    peringkat: 'Peringkat lomba',
    maju: 'Panel MAJU',
    ganggu: 'Panel GANGGU',
    aksi: 'Aksi gift',
    juara: 'Juara lomba',
    ajakan: 'Ajakan ikut',
  },
  JENIS: {
    maju: { judul: 'MAJU', sub: 'membantu pelari si pengirim', warna: '#5be37d' },
    ganggu: { judul: 'GANGGU', sub: 'menghambat pelari lain', warna: '#ff5a5f' },
  },
  kolom: {
    maju: [
      ['5655', 'Rose', 1, 'semangat'],
      ['5487', 'Finger Heart', 5, 'sepatu'],
      ['8913', 'Rosa', 10, 'perisai'],
      ['5879', 'Doughnut', 30, 'jetpack'],
      ['5660', 'Hand Heart', 100, 'roket'],
    ],
    ganggu: [
      ['5269', 'TikTok', 1, 'tomat'],
      ['105781', 'Spinning Soccer', 5, 'kulit'],
      ['59314', 'Banana Peel', 10, 'kulit'],
      ['19448', 'Slow motion', 10, 'lem'],
      ['59315', 'Traffic Cone', 20, 'lem'],
      ['17490', 'Capybara', 30, 'topan'],
      ['1354584', 'Wooden Box', 100, 'meteor'],
    ],
  },
  tingkatDariKoin: true,
  donasi: donasi('ganggu'),
  gratis: bentuk({ ...gratisDasar(KATA_IKUT), likeStud: dorong, followStud: dorong, shareStud: dorong }),
  aturan: bentuk({
    lamaLomba: bulat(300, { min: 120, maks: 900 }),
    lobi: bulat(20, { min: 5, maks: 120 }),
    maksPelari: bulat(MAKS_PELARI, { min: 2, maks: MAKS_PELARI }),
    tema(masuk): string[] {
      // The set drops repeats and keeps the order of first mention: salju, gurun, salju, kota
      // becomes salju, kota.
      const sah = new Set(Array.isArray(masuk) ? masuk.filter((tema) => ambilMilik(TEMA_LARI, tema)) : []);
      // An empty choice means all tracks, so a race has one to run on.
      return sah.size > 0 ? [...sah] : Object.keys(TEMA_LARI);
    },
    hostBantu: bulat(8, { min: 3, maks: 60 }),
    hostSprint: nyala,
    peserta: pilihan(['aktif', 'semua', 'reset'], 'aktif'),
    likeTiap: bulat(10, { min: 1, maks: 500 }),
    shareJeda: bulat(20, { min: 0, maks: 600 }),
    studKoin,
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
  }),
  // Strength is reckoned from `koinEfek`, not `koin`: a 1-coin gift lying in the 30-coin cell
  // counts as 30 and runs at 1.
  putusan: (papan, { jenis, aksi, harga, aturan }) => ({
    ...papan,
    jenis,
    aksi,
    kali: kaliAksi(aturan, aksi, papan.koinEfek, harga),
  }),
  // Uses the multiple handed in, not the decision's own, which the streamer's studs per coin would
  // shift: at 4 studs, 36 coins decide 1.92, yet the note reads ×1,2.
  kaki: ({ koin, aksi }, _, kali) =>
    kakiLuarPapan(koin, AKSI_LARI[aksi].label + (kali === 1 ? '' : ` ×${teksAngka(kali)}`)),
  aturanDunia: (aturan) => pilihMedan(aturan, 'lamaLomba', 'lobi', 'maksPelari', 'tema', 'hostBantu', 'hostSprint'),
});

/**
 * Its positions match the cells of `gift.ganggu`, which `tanggaDunia` reads by index.
 */
const URUT_GANGGU = dasar.aksiJenis('ganggu');

/** The board's prices, and the hindering gifts' names under their action's own price, by which the Roblox game knows it. */
function tanggaDunia(setelan?: unknown) {
  const { koin, gift } = dasar.clean(setelan).papan;
  const ganggu: Record<number, string[]> = {};
  for (const [i, aksi] of URUT_GANGGU.entries()) {
    const nama = gift.ganggu?.[i].map((isi) => isi.gift).filter(Boolean) ?? [];
    // The key is the action's built-in price, so it stays put when the streamer changes `koin`. A
    // cell without names gets no key.
    if (nama.length > 0) ganggu[AKSI_LARI[aksi].koin] = nama;
  }
  return { ganggu, koin };
}

/** A running race in which gifts help the sender's runner or hinder the others. */
export const modulLari = Object.freeze({
  ...dasar,
  URUT_MAJU: dasar.URUT_AKSI,
  URUT_GANGGU,
  STUD_AKSI,
  TEMA_LARI,
  GRATIS_JARAK,
  MAKS_PELARI,
  KALI_MAKS,
  STUD_KOIN_MAKS,
  STUD_MAKS,
  kaliAksi,
  tanggaDunia,
  papanDariKolom: (maju: unknown, ganggu: unknown): PapanRoblox =>
    dasar.papanDari({ maju: keDaftar(maju), ganggu: keDaftar(ganggu) }),
});
