import type { Tim } from '../tim';

export const ID_PENTOLDAKI = 'pentoldaki';
export const JUDUL_PENTOLDAKI = 'Pentol Mendaki';

/** Metres from the pond (0) to the gate. */
export const PANJANG_PENTOLDAKI = 300;
/** Metres that the road rises in a metre, on average. */
export const KEMIRINGAN_PENTOLDAKI = 0.2;
export const VERSI_ASET_PENTOLDAKI = '2026-10-31-f348a43d';

/** `kata` is the fixed join word, `arah` 1 pushes towards the gate, `ujung` is the end whose HP the team breaks. */
export const TIM_PENTOLDAKI = Object.freeze({
  maju: {
    nama: 'Tim Pembeli',
    pendek: 'PEMBELI',
    kata: 'bakso',
    arah: 1,
    warna: '#1b8fa6',
    warnaMuda: '#5fd2e0',
    chip: '#8fe3ee',
    ujung: 'Gerbang Pasar Malam',
  },
  mundur: {
    nama: 'Geng Oyen',
    pendek: 'OYEN',
    kata: 'oyen',
    arah: -1,
    warna: '#e9771c',
    warnaMuda: '#ffb85a',
    chip: '#ffc06a',
    ujung: 'Gerobak Mang Bakso',
  },
} as const);

/** The team whose fixed word stands in a text as a whole word; none when both do. */
export function timDariTeksPentoldaki(teks: unknown): Tim | '' {
  const kata = typeof teks === 'string' ? teks.toLowerCase().split(/[^a-z0-9]+/) : [];
  const maju = kata.includes(TIM_PENTOLDAKI.maju.kata);
  if (maju === kata.includes(TIM_PENTOLDAKI.mundur.kata)) return '';
  return maju ? 'maju' : 'mundur';
}

/** What one viewer can do for free; times in seconds. */
export const BATAS_GRATIS_PENTOLDAKI = Object.freeze({
  /** Likes a push. */
  likeTiap: 5,
  /** Likes that count in one window. */
  likeBatas: 60,
  likeJendela: 10,
  followPerRonde: 1,
  shareJeda: 15,
  /** Shares a round. */
  shareMaks: 3,
});

/** Points towards Raja Oyen's crown; a viewer's comments score once in `komentarJeda` seconds. */
export const SKOR_RAJA_PENTOLDAKI = Object.freeze({ koin: 10, like: 1, komentar: 5, komentarJeda: 5 });

/** The least price of a gift that gets a cinematic. */
export const KOIN_BESAR_PENTOLDAKI = 99;

/** In the order of the rounds, each with the letter of its obstacle pattern. */
export const TEMA_PENTOLDAKI = Object.freeze([
  { id: 'kampung', nama: 'Kampung Pagi', pola: 'A' },
  { id: 'kebunteh', nama: 'Kebun Teh', pola: 'B' },
  { id: 'pantai', nama: 'Pantai Sore', pola: 'C' },
  { id: 'pasarmalam', nama: 'Pasar Malam', pola: 'D' },
] as const);

export type TemaPentoldaki = (typeof TEMA_PENTOLDAKI)[number];
export type IdTemaPentoldaki = TemaPentoldaki['id'];

export const temaRondePentoldaki = (ronde: number): TemaPentoldaki =>
  TEMA_PENTOLDAKI[(Math.max(1, Math.floor(ronde)) - 1) % TEMA_PENTOLDAKI.length || 0];

/** The level of the streamer's sound settings that each of the game's sound groups follows. */
export const GRUP_SUARA_PENTOLDAKI = Object.freeze({
  utama: 'utama',
  aksi: 'benturan',
  splash: 'splash',
  adu: 'adu',
  sinema: 'sirine',
  akhir: 'akhir',
  suasana: 'mesin',
  musik: 'musik',
} as const);

export const TEKS_SPANDUK_PENTOLDAKI = Object.freeze({
  ayo: 'AYO!',
  adu: 'ADU DORONG!',
  ambang: { gerbang: 'GERBANG HAMPIR JEBOL!', gerobak: 'GEROBAK HAMPIR MELUNCUR!' },
  akhir: { maju: 'GERBANG TERBUKA!', mundur: 'GEROBAK NYEBUR!' },
} as const);
