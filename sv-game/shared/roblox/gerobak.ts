import { jepitKoinGift } from '../angka';
import { bentuk, bulat, pilihan } from '../bersih/bentuk';
import { bulatkan, keRekam } from '../bersih/saring';
import { kurvaPatah } from '../kurva';
import { buatModulRoblox, katalogAksi } from './buat-modul';
import { donasi, gratisDasar, nyala, STUD_MAKS, studKoin } from './medan';
import type { AturanRoblox } from './tipe';

const AKSI = katalogAksi('maju', [
  ['t1', 1, 'Tepuk Kentongan', '🥁', 'kentongan "TOK!" dari kursi pengirim, gerobak terdorong'],
  ['t5', 5, 'Layangan Tarik', '🪁', 'layang-layang menarik gerobak dari atas'],
  ['t10', 10, 'Dikejar Ayam Jago', '🐓', 'ayam jago mengejar, pengirim panik mendorong gerobak'],
  ['t30', 30, 'Tarik Tambang', '🪢', 'tali ke gerobak terdepan: dia tertahan, gerobak kita melaju'],
  ['t100', 100, 'Pahlawan', '🦸', 'sinematik pendekar: semua berhenti sebentar, gerobak melesat jauh'],
]);

// ---------------------------------------------------------------- what coins do

const KOIN_TAHAN_MIN = 30;

const kurvaDorong = kurvaPatah(
  [
    [1, 4],
    [5, 24],
    [10, 52],
    [30, 180],
    [100, 800],
  ],
  8,
);
const kurvaTahan = kurvaPatah(
  [
    [KOIN_TAHAN_MIN, 90],
    [100, 400],
  ],
  4,
);

export const dorongDariKoin = (koin: unknown): number => kurvaDorong(jepitKoinGift(koin));

/** How far the leading cart is held back: only the two dearest tiers do that. */
export function tahanDariKoin(koin: unknown): number {
  const n = jepitKoinGift(koin);
  return n < KOIN_TAHAN_MIN ? 0 : kurvaTahan(n);
}

/** Studs of a push: by the streamer's studs per coin, else along the curve. */
export function dorongStud(aturan: Pick<AturanRoblox, 'studKoin'> | undefined, koin: number): number {
  const perKoin = Number(aturan?.studKoin) || 0;
  return bulatkan(perKoin > 0 ? koin * perKoin : dorongDariKoin(koin), 2);
}

// ---------------------------------------------------------------- the module

const dorong = bulat(0, { min: 0, maks: STUD_MAKS });

const gratis = bentuk({
  ...gratisDasar(['ikut', 'join', 'naik']),
  go: nyala,
  likePer: bulat(5, { min: 1, maks: 500 }),
  likeStud: dorong,
  followStud: dorong,
  shareStud: dorong,
});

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
    `Ketik kata ini = naik gerobak. "${kata} namaRoblox" = duduk dengan avatar Roblox-nya`,
  labelIkut: 'Kata komentar untuk naik gerobak (pisahkan dengan koma)',
  usernameSaja:
    'Komentar username Roblox saja (mis. Rara_Main12, tanpa kata ikut) = naik gerobak dengan avatarnya. Nama dicek dulu, obrolan biasa diabaikan',
  like: () => 'Tiap 5 like dari satu penonton: gerobaknya +2% lebih cepat 3 dtk (paling banyak +10%)',
  follow: () => 'Follow (sekali per penonton per lomba): pita pelangi diputus, dorongan kecil',
  share: () => 'Share (sekali per 60 dtk per penonton): pita pelangi diputus, dorongan kecil',
  catatanGratis:
    'Like, follow, share, dan GO dari penonton mana pun langsung dihitung (penonton otomatis naik gerobak). Ganti avatar: tulis "@usernameBaru".',
  pickerSub: 'Gift ini jadi aksi untuk gerobak si pengirim',
};

const dasar = buatModulRoblox({
  GAME: 'gerobak',
  NAMA: 'Pedati Ngebut',
  AKSI,
  TEKS,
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
  gratis,
  aturan: bentuk({
    mode: pilihan(['tombol', 'waktu', 'otomatis'], 'tombol'),
    waktu: bulat(60, { min: 10, maks: 600 }),
    otomatisJumlah: bulat(10, { min: 1, maks: 1000 }),
    likeTiap: bulat(1, { min: 1, maks: 500 }),
    shareJeda: () => 60,
    studKoin,
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
  }),
  // A stronger gift pushes farther instead of running its action more often.
  kali: () => 1,
  pecah: (koin) => {
    const id = Object.keys(AKSI).findLast((satu) => AKSI[satu].koin <= koin);
    return id ? [{ id, n: 1 }] : [];
  },
});

/** A cart race: viewers board carts, and gifts push the sender's. */
export const modulGerobak = Object.freeze({
  ...dasar,
  TINGKAT: Object.fromEntries(Object.entries(AKSI).map(([id, { koin }]) => [id, { koin }])),
  dorongStud,
  tahanDariKoin,
  /** Likes come in bunches only where a bunch pushes. */
  clean(masuk?: unknown) {
    const bersih = dasar.clean(masuk);
    const { likePer, likeStud } = gratis.bersihkan(keRekam(masuk).gratis);
    return { ...bersih, aturan: { ...bersih.aturan, likeTiap: likeStud > 0 ? likePer : 1 } };
  },
});
