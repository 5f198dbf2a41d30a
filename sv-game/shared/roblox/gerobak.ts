import { jepitKoinGift } from '../angka';
import { bentuk, bulat, pilihan } from '../bersih/bentuk';
import { bulatkan, keDaftar, pilihMedan } from '../bersih/saring';
import { kurvaPatah } from '../kurva';
import { buatModulRoblox, katalogAksi } from './buat-modul';
import { donasi, gratisDasar, nyala, STUD_KOIN_MAKS, STUD_MAKS, studKoin } from './medan';
import * as duel from './pk-gerobak';
import type { AturanRoblox, PapanRoblox } from './tipe';

const AKSI = katalogAksi('maju', [
  ['t1', 1, 'Tepuk Kentongan', '🥁', 'kentongan "TOK!" dari kursi pengirim, gerobak terdorong'],
  ['t5', 5, 'Layangan Tarik', '🪁', 'layang-layang menarik gerobak dari atas'],
  ['t10', 10, 'Dikejar Ayam Jago', '🐓', 'ayam jago mengejar, pengirim panik mendorong gerobak'],
  ['t30', 30, 'Tarik Tambang', '🪢', 'tali ke gerobak terdepan: dia tertahan, gerobak kita melaju'],
  ['t100', 100, 'Pahlawan', '🦸', 'sinematik pendekar: semua berhenti sebentar, gerobak melesat jauh'],
]);

// ---------------------------------------------------------------- what coins do

/** `dorong` and `tahan` are studs at the tier's own price; `alir` is for the Roblox game. */
const TINGKAT = {
  t1: { koin: 1, nama: 'Tepuk Kentongan', dorong: 4, tahan: 0, alir: 4 },
  t5: { koin: 5, nama: 'Layangan Tarik', dorong: 24, tahan: 0, alir: 5 },
  t10: { koin: 10, nama: 'Dikejar Ayam Jago', dorong: 52, tahan: 0, alir: 6 },
  t30: { koin: 30, nama: 'Tarik Tambang', dorong: 180, tahan: 90, alir: 8.5 },
  t100: { koin: 100, nama: 'Pahlawan 100c', dorong: 800, tahan: 400, alir: 15 },
} as const;

const JANGKAR_DORONG = Object.values(TINGKAT).map(({ koin, dorong }) => [koin, dorong] as const);
const JANGKAR_TAHAN = [TINGKAT.t30, TINGKAT.t100].map(({ koin, tahan }) => [koin, tahan] as const);
/** Studs of each coin beyond the last anchor. */
const DORONG_PER_KOIN_ATAS = 8;
const TAHAN_PER_KOIN_ATAS = 4;

const kurvaDorong = kurvaPatah(JANGKAR_DORONG, DORONG_PER_KOIN_ATAS);
const kurvaTahan = kurvaPatah(JANGKAR_TAHAN, TAHAN_PER_KOIN_ATAS);

const dorongDariKoin = (koin: unknown): number => kurvaDorong(jepitKoinGift(koin));

/** How far the leading cart is held back: only the two dearest tiers do that. */
export function tahanDariKoin(koin: unknown): number {
  const n = jepitKoinGift(koin);
  return n < TINGKAT.t30.koin ? 0 : kurvaTahan(n);
}

/** Studs of a push: by the streamer's studs per coin, else along the curve. */
export function dorongStud(aturan: Pick<AturanRoblox, 'studKoin'> | undefined, koin: unknown): number {
  const perKoin = Number(aturan?.studKoin) || 0;
  return bulatkan(perKoin > 0 ? jepitKoinGift(koin) * perKoin : dorongDariKoin(koin), 2);
}

// ---------------------------------------------------------------- what is free

/** Every `per` likes speed a cart up by `bonus` for `dur` seconds, to `plafon` in all. */
const LIKE = { per: 5, bonus: 0.02, dur: 3, plafon: 0.1 } as const;
/** The ribbon that a follow or a share cuts. */
const PITA = { dorong: 4, shareJeda: 60 } as const;
/** Past `mulaiFraksi` of the track, `target` GO comments in `jendela` seconds let a cart fly for `terbang` seconds. */
const GO = { mulaiFraksi: 0.6, jendela: 30, target: 100, dorong: 180, terbang: 8 } as const;
const GO_POLA: readonly RegExp[] = [/^g+o+$/];
/** The meter that calls a horse: a coin is a point. */
const KUDA = { target: 300, likePerPoin: 20 } as const;

const adalahGo = (teks: unknown): boolean =>
  typeof teks === 'string' &&
  teks
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .some((kata) => kata.length <= 12 && GO_POLA.some((pola) => pola.test(kata)));

const persen = (bagian: number) => `${Math.round(bagian * 100)}%`;

const KET_KHUSUS = {
  like: `Tiap ${LIKE.per} like dari satu penonton: gerobaknya +${persen(LIKE.bonus)} lebih cepat ${LIKE.dur} dtk (paling banyak +${persen(LIKE.plafon)})`,
  follow: 'Follow (sekali per penonton per lomba): pita pelangi diputus, dorongan kecil',
  share: `Share (sekali per ${PITA.shareJeda} dtk per penonton): pita pelangi diputus, dorongan kecil`,
  go: `Ketik GO ${GO.target}× dalam ${GO.jendela} dtk setelah gerobak terdepan lewat ${persen(GO.mulaiFraksi)} lintasan: gerobak melayang ${GO.terbang} dtk, kebal rintangan`,
  kuda: `Meter ${KUDA.target} poin terisi dari koin gift (1 koin = 1 poin) dan like (${KUDA.likePerPoin} like = 1 poin): kuda datang mengapit gerobak`,
};

/** `ikon` names one of the control app's icons. */
const KHUSUS = (
  [
    ['like', 'Kitiran Kursi', 'heart'],
    ['follow', 'Putus Pita', 'user'],
    ['share', 'Putus Pita', 'link'],
    ['go', 'Balon Pawai', 'star'],
    ['kuda', 'Kuda Bantuan', 'bolt'],
  ] as const
).map(([id, nama, ikon]) => ({ id, nama, ikon, ket: KET_KHUSUS[id] }));

// ---------------------------------------------------------------- the module

const MODE_MULAI = [
  ['tombol', 'Tombol', 'Anda menekan tombol mulai di layar game Roblox'],
  ['waktu', 'Waktu', 'Lobi menghitung mundur, lalu lomba mulai sendiri'],
  ['otomatis', 'Otomatis', 'Mulai sendiri begitu jumlah penumpang tercapai'],
] as const;
const LOMBA_DUNIA = { hitung: 3, modeBawaan: 'tombol', waktuBawaan: 60, otomatisJumlah: 10 } as const;

const dorong = bulat(0, { min: 0, maks: STUD_MAKS });

const TEKS = {
  subHalaman:
    'Apa yang terjadi di lomba gerobak saat penonton kirim gift, like, follow, share, atau komentar. Berlaku langsung, juga saat live.',
  giftPilihan:
    'Kalau penonton kirim gift di kolom ini → aksi itu untuk gerobak si pengirim. Pengirim otomatis naik gerobak.',
  majuInfo: 'Gerobak si pengirim mendapat:',
  giftOtomatis: 'Pengirim gift ini otomatis naik gerobak',
  giftLain:
    'Kalau penonton kirim gift yang tidak ada di kolom → tetap jadi dorongan sesuai koinnya (makin besar makin jauh). Tidak ada gift yang sia-sia.',
  donasi:
    'Kalau penonton donasi lewat Saweria / Trakteer / SociaBuzz → donatur naik gerobak dan nominalnya jadi dorongan.',
  donasiNominal: 'Nominal donasi dihitung jadi koin, lalu jadi dorongan untuk gerobak donatur',
  gratis: 'Kalau penonton komentar, like, follow, atau share → ikut naik gerobak dan membantu, tanpa koin.',
  komentarIkut: (kata: string) =>
    `Ketik kata ini = naik gerobak. "${kata} @namaRoblox" = duduk dengan avatar Roblox-nya`,
  labelIkut: 'Kata komentar untuk naik gerobak (pisahkan dengan koma)',
  usernameSaja:
    'Komentar username Roblox saja (mis. @Rara_Main12, tanpa kata ikut) = naik gerobak dengan avatarnya. Nama dicek dulu, obrolan biasa diabaikan',
  like: () => KET_KHUSUS.like,
  follow: KET_KHUSUS.follow,
  share: () => KET_KHUSUS.share,
  catatanGratis:
    'Like, follow, share, dan GO dari penonton mana pun langsung dihitung (penonton otomatis naik gerobak). Ganti avatar: tulis "@usernameBaru".',
  pickerSub: 'Gift ini jadi aksi untuk gerobak si pengirim',
};

const WIDGET_PK = { sorot: 'Sorotan 100c' };

const dasar = buatModulRoblox({
  GAME: 'gerobak',
  NAMA: 'Pedati Ngebut',
  AKSI,
  TEKS,
  M_PER_STUD: 0.28,
  WIDGET_NAMA: {
    peringkat: 'Peringkat lomba',
    maju: 'Tangga gift',
    aksi: 'Aksi gift',
    juara: 'Juara lomba',
    ajakan: 'Ajakan naik gerobak',
    ...WIDGET_PK,
  },
  ISTILAH: { pemain: 'penumpang', ikut: 'naik gerobak', aksi: 'aksi', lomba: 'lomba' },
  JENIS: { maju: { judul: 'NGEBUT', sub: 'membantu gerobak si pengirim', warna: '#5be37d' } },
  kolom: {
    maju: [
      ['5655', 'Rose', 1, 't1'],
      ['5487', 'Finger Heart', 5, 't5'],
      ['8913', 'Rosa', 10, 't10'],
      ['5879', 'Doughnut', 30, 't30'],
      ['5660', 'Hand Heart', 100, 't100'],
    ],
  },
  donasi: donasi(''),
  gratis: bentuk({
    ...gratisDasar(['ikut', 'join', 'naik']),
    go: nyala,
    likePer: bulat(LIKE.per, { min: 1, maks: 500 }),
    likeStud: dorong,
    followStud: dorong,
    shareStud: dorong,
  }),
  aturan: bentuk({
    mode: pilihan(
      MODE_MULAI.map(([id]) => id),
      LOMBA_DUNIA.modeBawaan,
    ),
    waktu: bulat(LOMBA_DUNIA.waktuBawaan, { min: 10, maks: 600 }),
    otomatisJumlah: bulat(LOMBA_DUNIA.otomatisJumlah, { min: 1, maks: 1000 }),
    likeTiap: (): number => 1,
    shareJeda: (): number => PITA.shareJeda,
    studKoin,
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
  }),
  // Likes come in bunches only where a bunch pushes.
  selaraskan: (aturan, { likeStud, likePer }) => (likeStud > 0 ? { ...aturan, likeTiap: likePer } : aturan),
  // A stronger gift pushes farther instead of running its action more often.
  putusan(papan, { aksi: tier, aturan }) {
    const menahan = AKSI[tier].koin >= TINGKAT.t30.koin;
    const tahan = menahan ? tahanDariKoin(Math.max(papan.koinEfek, TINGKAT.t30.koin)) : 0;
    return { ...papan, tier, dorong: dorongStud(aturan, papan.koinEfek), tahan: bulatkan(tahan, 2) };
  },
  aturanDunia: (aturan) => pilihMedan(aturan, 'mode', 'waktu', 'otomatisJumlah'),
});

const tingkatDariKoin = (koin: unknown): string => dasar.aksiUntuk(koin);

/** A cart race: viewers board carts, and gifts push the sender's. */
export const modulGerobak = Object.freeze({
  ...dasar,
  ...duel,
  /** Studs a second of every cart, and studs to the finish: a quarter of an hour. */
  LAJU_DASAR: 24,
  FINIS: 21_600,
  /** The settings screens offer no input for the numbers of likes and shares. */
  GRATIS_TETAP: true,
  WARNA_HOST: '#e2482e',
  WARNA_PEMIMPIN: ['#286ed7', '#37a54b', '#9146c8', '#f0aa1e', '#1eaabe'] as const,
  URUT_TINGKAT: dasar.URUT_AKSI,
  ...{ TINGKAT, JANGKAR_DORONG, JANGKAR_TAHAN, DORONG_PER_KOIN_ATAS, TAHAN_PER_KOIN_ATAS, STUD_KOIN_MAKS, STUD_MAKS },
  ...{ LIKE, PITA, GO, GO_POLA, KUDA, KHUSUS, MODE_MULAI, LOMBA_DUNIA, WIDGET_PK },
  ...{ tingkatDariKoin, dorongDariKoin, dorongStud, tahanDariKoin, adalahGo },
  pecah: (koin: number) => (koin >= 1 ? [{ id: tingkatDariKoin(koin), n: 1 }] : []),
  papanDariMaju: (maju: unknown): PapanRoblox => dasar.papanDari({ maju: keDaftar(maju) }),
});
