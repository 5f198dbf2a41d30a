/*
 * Defines a lap race in which gifts become pushes measured in studs, by handing tables and rules
 * to `buatModulRoblox` and adding a few helpers. A gift is first placed on the board by the kit,
 * then `putusan` turns its effective coins into studs and a multiplier. Gifts, `studGift` and the
 * ladder's footnote share one rate, from `studPerKoin`, while free triggers carry their own stud
 * amounts. The exported module spreads the kit first, so the local `tanggaOverlay` replaces the
 * kit's.
 */
import { angkaKetat } from '../angka';
import { bentuk, berentang, bulat, pilihan } from '../bersih/bentuk';
import { bulatkan, jepit, keDaftar, keRekam, pilihMedan } from '../bersih/saring';
import { buatModulRoblox, kakiLuarPapan, katalogAksi } from './buat-modul';
import {
  cacah,
  daftarLagu,
  donasi,
  gratisDasar,
  ID_AUDIO,
  KALI_MAKS,
  musik,
  musikDunia,
  namaPendek,
  nyala,
  STUD_KOIN_MAKS,
  STUD_MAKS,
  stud,
  studKoin,
  teksAngka,
} from './medan';
import { PANJANG, petaRute, ZONA, zonaDi } from './rute-jelajah';
import type { AturanRoblox, CariGambar } from './tipe';

/**
 * Both the fallback rate and the yardstick that `putusan` measures its multiplier against.
 */
const STUD_KOIN_BAWAAN = 30;
const MAKS_PELARI = 300;

/**
 * Prices must rise down the list: a row's position is its tier, and `aksiUntuk` takes the last
 * action the coins reach, so 29 coins give `terbang` and 30 give `kilat`.
 */
const AKSI = katalogAksi('maju', [
  ['cepat', 1, 'Lari Cepat', '⚡', 'sprint sesaat, jejak biru'],
  ['terbang', 10, 'Terbang', '🕊️', 'bersayap, melayang jauh'],
  ['kilat', 30, 'Kilat Kuning', '🌩️', 'lari super cepat berjejak petir'],
]);

/**
 * A rate that is missing, zero, negative or not a number falls back to 30.
 */
const studPerKoin = (aturan: Pick<AturanRoblox, 'studKoin'> | undefined): number =>
  Number(aturan?.studKoin) > 0 ? Number(aturan?.studKoin) : STUD_KOIN_BAWAAN;

const studGift = (aturan: Pick<AturanRoblox, 'studKoin'> | undefined, koin: number): number =>
  bulatkan(Math.max(0, Number(koin) || 0) * studPerKoin(aturan), 2);

const lamaPutaran = [480, 240, 360] as const;

// These ids name no real tracks: a deployment that publishes the game enters its own.
const MUSIK = {
  lobi: daftarLagu(
    ['900000000000101', 'Pagi di Stadion'],
    ['900000000000104', 'Pemanasan'],
    ['900000000000105', 'Sapa Penonton'],
    ['900000000000106', 'Garis Start'],
  ),
  lari: daftarLagu(
    ['900000000000102', 'Langkah Seribu'],
    ['900000000000107', 'Tembus Hutan'],
    ['900000000000108', 'Puncak Salju'],
    ['900000000000109', 'Pematang Sawah'],
    ['900000000000110', 'Angin Pantai'],
  ),
  podium: daftarLagu(
    ['900000000000103', 'Sang Juara'],
    ['900000000000111', 'Medali Emas'],
    ['900000000000112', 'Putaran Kehormatan'],
    ['900000000000113', 'Sorak Tribun'],
  ),
};

const MUSIK_BAGIAN = [
  ['lobi', 'Lobi & hitung mundur', 'Saat penonton bergabung dan pelari menyapa kamera.'],
  ['lari', 'Mulai & berlari', 'Dari tembakan start sampai juara 1 masuk finis.'],
  ['podium', 'Finis & podium', 'Begitu juara 1 finis, sampai upacara podium selesai.'],
] as const;

/** The three longest running win streaks, and the reigning champion's. */
function bersihPapan(papan: unknown, avatar: CariGambar) {
  const streak = keRekam(keRekam(papan).streak);
  // The cut to three comes before the filter, so a nameless or zero row among them shortens the
  // list instead of letting the fourth move up. Nothing sorts here: the order is the caller's.
  const top = keDaftar(streak.top)
    .slice(0, 3)
    .map((baris) => ({ nama: namaPendek(keRekam(baris).n), v: cacah(keRekam(baris).v) }))
    .filter(({ nama, v }) => nama !== '' && v > 0)
    .map((baris) => ({ ...baris, avatar: avatar(baris.nama) || '' }));
  // The champion's streak is read from `s`, while the rows above keep theirs in `v`.
  const juara = { nama: namaPendek(keRekam(streak.bertahan).n), s: cacah(keRekam(streak.bertahan).s) };
  return { streak: { top, bertahan: juara.nama !== '' && juara.s > 0 ? juara : null } };
}

/**
 * The kit cleans an empty document while it is being built, so the constants that the rule
 * cleaners read must stand above this call.
 */
const dasar = buatModulRoblox({
  GAME: 'jelajah',
  NAMA: 'Jelajah Jauh',
  AKSI,
  // One lap reads as ten kilometres.
  M_PER_STUD: 10_000 / PANJANG,
  WIDGET_NAMA: {
    peringkat: 'Peringkat lomba',
    peta: 'Peta rute',
    streak: 'Top win streak',
    tap: 'Tap tap (like terbanyak)',
    maju: 'Tangga aksi',
    aksi: 'Aksi gift',
    juara: 'Juara lomba',
    ajakan: 'Ajakan ikut',
  },
  ISTILAH: { pemain: 'pelari', ikut: 'ikut lomba', aksi: 'aksi', lomba: 'lomba' },
  JENIS: { maju: { judul: 'MAJU', sub: 'membantu pelari si pengirim', warna: '#5be37d' } },
  kolom: {
    maju: [
      ['5655', 'Rose', 1, 'cepat'],
      ['5487', 'Finger Heart', 5, 'cepat'],
      ['8913', 'Rosa', 10, 'terbang'],
      ['5879', 'Doughnut', 30, 'kilat'],
      ['5660', 'Hand Heart', 100, 'kilat'],
    ],
  },
  donasi: donasi(''),
  gratis: bentuk({
    ...gratisDasar(['ikut', 'join', 'gas']),
    likeStud: stud(10.5),
    followStud: stud(90),
    shareStud: stud(60),
  }),
  aturan: bentuk({
    lap: bulat(1, { min: 1, maks: 3 }),
    /** Seconds of one lap without gifts. */
    lama: (masuk) => pilihan(lamaPutaran, 480)(angkaKetat(masuk)),
    lobi: bulat(10, { min: 5, maks: 300 }),
    maksPelari: bulat(MAKS_PELARI, { min: 2, maks: MAKS_PELARI }),
    hostBantu: bulat(8, { min: 3, maks: 60 }),
    hostSprint: nyala,
    likeTiap: bulat(10, { min: 1, maks: 500 }),
    shareJeda: bulat(20, { min: 0, maks: 600 }),
    studKoin: berentang(studKoin.rentang, (masuk) => studKoin(angkaKetat(masuk))),
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
    sorotStreak: bulat(10, { min: 1, maks: 1000 }),
    peserta: pilihan(['aktif', 'semua', 'reset'], 'aktif'),
    musik: musik(MUSIK),
  }),
  putusan(papan, { aksi, aturan }) {
    const dorong = papan.koinEfek * studPerKoin(aturan);
    // Measured against the catalogue price at the default rate, not the board's price: `terbang`
    // at 20 effective coins and 30 studs each is 600 / 300 = 2. Only the multiplier is clamped;
    // `stud` keeps the full push.
    const kali = jepit(dorong / (AKSI[aksi].koin * STUD_KOIN_BAWAAN), 0.01, KALI_MAKS);
    return { ...papan, aksi, kali: bulatkan(kali, 2), stud: bulatkan(dorong, 2) };
  },
  kaki({ koin, aksi }, aturan, kali) {
    // `kali` here compares coins with the board's tier price, unlike the decision's own `kali`.
    // With prices 1, 10 and 30 the example is 41 coins, or 1.37 times the third tier.
    const contoh = (kali === 1 ? '' : `${teksAngka(kali)}x `) + AKSI[aksi].label;
    return `${kakiLuarPapan(koin, contoh)} · 1 koin = ${teksAngka(studPerKoin(aturan))} stud`;
  },
  // Rules not picked here, such as `studKoin` and `likeTiap`, stay out of the result.
  aturanDunia: (aturan) => ({
    ...pilihMedan(aturan, 'lap', 'lama', 'lobi', 'maksPelari', 'hostBantu', 'hostSprint', 'sorotStreak'),
    musik: musikDunia(aturan.musik),
  }),
});

/** What a free trigger pushes; only likes come in several bunches at once. */
function gratisPesan(gratis: typeof dasar.GRATIS_BAWAAN | null | undefined, jenis: string, jumlah = 1) {
  const { likeStud, followStud, shareStud } = gratis ?? dasar.GRATIS_BAWAAN;
  // Any kind other than `like` and `follow` gets the share's push.
  if (jenis !== 'like') return { n: 1, dorong: jenis === 'follow' ? followStud : shareStud };
  // A count of 0 becomes one bunch; three bunches of 10.5 studs push 31.5.
  const n = cacah(jumlah) || 1;
  return { n, dorong: bulatkan(likeStud * n, 2) };
}

/** Likes of 0 studs push nobody, so that the overlay asks for none. */
function tanggaOverlay(masuk: unknown, gambar?: CariGambar) {
  const tangga = dasar.tanggaOverlay(masuk, gambar);
  const like = tangga.gratis.like && dasar.clean(masuk).gratis.likeStud > 0;
  // Copies the ladder with `like` narrowed to a switch that is on and also pushes.
  return { ...tangga, gratis: { ...tangga.gratis, like } };
}

/** A long run around five zones in which gifts speed up the sender's runner. */
export const modulJelajah = Object.freeze({
  ...dasar,
  tanggaOverlay,
  PANJANG,
  ZONA,
  MUSIK,
  MUSIK_BAGIAN,
  ID_AUDIO,
  MAKS_PELARI,
  STUD_KOIN_BAWAAN,
  STUD_KOIN_MAKS,
  STUD_MAKS,
  papanDariMaju: dasar.papanDari,
  petaRute,
  zonaDi,
  studPerKoin,
  studGift,
  gratisPesan,
  bersihPapan,
  teksAngka,
});
