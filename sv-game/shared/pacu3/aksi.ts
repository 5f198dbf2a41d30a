/*
 * Holds the fixed names, action texts and rule ranges of the long-boat race. The action table goes
 * through the shared race catalogue builder, while the ranges extend the shared ones, and a key
 * repeated here would replace the shared value. The dancer's name is woven into one of the action
 * texts, so it has to be declared before the table is built.
 */
import { katalogLomba } from '../lomba/aksi';
import { RENTANG_LOMBA } from '../lomba/tetapan';
import type { Tim } from '../tim';

// What the control app needs of the long-boat race from its first screen on; cleaners and defaults load with the settings.

export const GAME_ID = 'pacu3';
export const NAMA = 'Lomba Perahu';
export const SUBJUDUL = 'Lomba Jalur Sungai Kuantan';
/**
 * The like texts in the catalogue spell out these two labels by hand, so a change here must be
 * repeated there.
 */
export const GOLONGAN_LABEL: Readonly<Record<Tim, string>> = { maju: 'KAWAN', mundur: 'LAWAN' };
/** The dancer on the bow of the streamer's boat. */
export const PENARI = 'Si Kancil';
export const NAMA_JALUR_PACU3: Readonly<Record<Tim, string>> = { maju: 'Jalur Tuan Rumah', mundur: 'Jalur Saingan' };

/**
 * Keys join a team with a tier from 1 to 5, plus one like entry a team. Each entry gives a full
 * name, a short name, an emoji, a second emoji or null, and a description. By the descriptions
 * both teams act on the same boat: `maju` drives it forward, mostly from the stern, and `mundur`
 * holds it or pushes it back at the bow.
 */
export const AKSI = katalogLomba({
  maju1: [
    'Serindit Hinggap',
    'Serindit',
    '🐦',
    null,
    'Burung serindit hinggap di buritan dan mengepak seperti baling-baling: jalur tersentak maju.',
  ],
  maju2: [
    'Onjai Mantul',
    'Onjai',
    '🤸',
    null,
    'Pak Cik Onjai memantul tiga kali di buritan seperti per, lalu salto pulang.',
  ],
  maju3: [
    'Mesin Pompong Telolet',
    'Pompong',
    '🚤',
    '🎺',
    'Mesin pompong terjepit di buritan: brebet… TE-LO-LET! Haluan terangkat, jalur melaju.',
  ],
  maju4: [
    'Gajah Bersin',
    'Gajah',
    '🐘',
    '💨',
    'Gajah Sumatra menempelkan belalai di buritan: HAA… HACHIII! Jalur terdorong jauh ke depan.',
  ],
  maju5: [
    'Ombak Bono',
    'Bono',
    '🌊',
    '🏄',
    'Ombak Bono yang ramah mengangkat jalur: jalur berselancar dan semua bersorak AYUH!',
  ],
  mundur1: [
    'Patin Nyasar',
    'Patin',
    '🐟',
    null,
    'Ikan patin gendut nemplok di ukiran luan sambil menggelepar: luan turun, jalur tertahan.',
  ],
  mundur2: [
    'Bebek Nyebrang',
    'Bebek',
    '🦆',
    null,
    'Induk bebek menahan luan, anak-anaknya menyeberang: pendayung mundur dengan sopan.',
  ],
  mundur3: [
    'Jala Nelayan',
    'Jala',
    '🎣',
    null,
    'Jala nelayan menyangkut di luan dan dayung depan, lalu tali menyeret jalur ke belakang.',
  ],
  mundur4: [
    'Barisan Buaya',
    'Buaya',
    '🐊',
    '🖐',
    `Lima buaya berbaris di depan luan dan mendorong mundur. ${PENARI} meloncati punggung mereka: SATU… LIMA!`,
  ],
  mundur5: [
    'Harimau Si Belang',
    'Harimau',
    '🐅',
    null,
    'Harimau Sumatra menapak di luan dan berjalan mundur sambil mendorong jalur. AUMM!',
  ],
  likeMaju: ['Like', 'Like', '🧡', null, 'Like pemain Tim KAWAN: hati jingga ke buritan.'],
  likeMundur: ['Like', 'Like', '💙', null, 'Like pemain Tim LAWAN: tetes biru ke luan.'],
});

/** Lowest and highest value of each number of the rules. */
export const RENTANG = {
  ...RENTANG_LOMBA,
  kompangLike: [0, 100_000],
  mKoin: [0, 10, true],
  followDorong: [1, 1000],
  shareDorong: [1, 1000],
  likeMaksDtk: [1, 1000],
} as const;
