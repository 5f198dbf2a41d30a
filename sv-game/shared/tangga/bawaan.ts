import { KIND_TINGKAT_TANGGA, KOIN_TINGKAT_TANGGA } from './aksi';

const acara = (id: string, gift: string, giftId: number, koin: number, kind: string) => ({
  id,
  on: true,
  pemicu: { jenis: 'hadiah', gift, giftId, img: '', koin, dari: 1, sampai: 0 },
  aksi: { kind, n: 1 },
});

/** The gift rules of a build without the admin's configuration. */
export const ACARA_CADANGAN_TANGGA = [acara('rose', 'Rose', 0, 1, 'naik1'), acara('tiktok', 'TikTok', 0, 1, 'turun1')];

/** The configuration that the game ships. It goes through the cleaners like a stored one; the service adds pictures. */
const BAWAAN_ADMIN_TANGGA = {
  versi: '2026-10-17',
  events: [
    acara('tiktok', 'Rose', 5655, 1, 'naik1'),
    acara('emvap4wkqw', 'TikTok', 5269, 1, 'turun1'),
    acara('emvap57hzae', 'Slow motion', 19448, 10, 'turun2'),
    acara('emvap598qv3', 'I love you', 5779, 10, 'naik2'),
    acara('emvap5a4b23', 'Doughnut', 5879, 30, 'naik3'),
    acara('emvap5b15ao', 'Hand Heart', 5660, 100, 'naik4'),
    acara('emvc52kvhhm', 'Bouquet Flower', 5780, 30, 'turun3'),
    acara('emvc52pi519', 'Confetti', 5585, 100, 'turun4'),
  ],
  aturan: {
    puncak: 1000,
    hpTembok: 1000,
    bawah: 1000,
    hitung: 10,
    lambatAkhir: 3,
    detikLambat: 3,
    jedaHasil: 3,
    lajuMaks: 100,
    likeTangga: 1,
    targetWin: 10,
    dOtomatis: true,
    bantuJalan: false,
    bentuk: 'zigzag',
    followSekali: true,
    shareJeda: 15,
    suara: { utama: 2, mesin: 1, benturan: 2, splash: 2, sirine: 2, adu: 2, akhir: 2, musik: 1 },
  },
  join: {
    komentar: true,
    kataMaju: 'naik',
    kataMundur: 'turun',
    like: true,
    likeTiap: 20,
    pindahJeda: 60,
    tangga: KOIN_TINGKAT_TANGGA,
    tanggaAksi: KIND_TINGKAT_TANGGA,
    follow: { on: true, tingkat: 0 },
    share: { on: false, tingkat: 0 },
    donasiKata: true,
    rpKoin: 100,
    tampil: { komentar: true, like: true, follow: true, share: true },
  },
  overlayGame: {
    panduan: false,
    ukPanduan: 150,
    ket: true,
    gift: true,
    sorot: true,
    cara: false,
    meter: false,
    menara: true,
    pita: true,
    tarik: true,
    kendali: true,
    ruangAtas: 5,
    letak: { win: { x: 0, y: 0, s: 0.8 }, posisi: { x: -55, y: 0, s: 0.8 }, menara: { x: 0, y: 0, s: 0.8 } },
  },
} as const;

// The pages get the flag from their build, the service from its environment.
const tanpaAdmin = import.meta.env?.SV_TANPA_BAWAAN_ADMIN ?? globalThis.process?.env.SV_TANPA_BAWAAN_ADMIN;

/** The admin's configuration, unless the build has switched it off. */
export const ADMIN_BERLAKU = tanpaAdmin ? null : BAWAAN_ADMIN_TANGGA;
