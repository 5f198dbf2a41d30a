/*
 * Says, as data, what each game event sounds like: which recordings play, how late, how fast and
 * how loud, and what is synthesised in their place. The player calls an event's `lapis` with the
 * options of the call and plays the layers it gets. The first layer is the main one, since only
 * its absence brings in `cadangan`. After that `tegang`, where it is set, switches the tense
 * music. The gaps and the limit on voices are kept here as well, but enforced where the layers are
 * played.
 */
import { jepit } from '../../shared/bersih/saring';
import { GRUP_SUARA_PENTOLDAKI, type IdTemaPentoldaki, type KindPentoldaki } from '../../shared/pentoldaki';
import type { AUDIO_PENTOLDAKI } from '../../shared/pentoldaki/audio';
import { nada, type Suara, ulang } from '../../shared/suara/resep/suara';
import type { Tim } from '../../shared/tim';

export type KunciSuaraPentoldaki = keyof typeof AUDIO_PENTOLDAKI;

/** Named after the levels of the streamer's sound settings. */
export const BUS_PENTOLDAKI = Object.values(GRUP_SUARA_PENTOLDAKI);
export type BusPentoldaki = (typeof BUS_PENTOLDAKI)[number];

/** Ordinary voices at once. */
export const BATAS_SUARA_PENTOLDAKI = 6;

/** Seconds between two starts of a sound: of most, of a synthesised stand-in, and of those with a gap of their own. */
export const JEDA_BIASA = 0.06;
export const JEDA_CADANGAN = 0.12;
/**
 * A key that is not listed gets JEDA_BIASA. Gaps count for each recording, not for each event, so
 * of two quick hits the second may sound with its pdBuk alone.
 */
export const JEDA_SUARA_PENTOLDAKI: Partial<Record<KunciSuaraPentoldaki, number>> = {
  pdLoncat: 0.08,
  pdMendarat: 0.08,
  pdPop: 0.07,
  pdKilau: 0.12,
  pdKena: 0.2,
  pdSplash1: 0.1,
  pdSplash2: 0.12,
  pdSplash3: 0.15,
  pdSplash4: 0.2,
  pdSplash5: 0.3,
  pdBoing: 0.25,
};

/**
 * Two themes with the same recording share one running loop: going from one to the other moves
 * only the filter.
 */
export const SUASANA_TEMA_PENTOLDAKI: Readonly<Record<IdTemaPentoldaki, KunciSuaraPentoldaki>> = {
  kampung: 'pdSuasanaKampung',
  kebunteh: 'pdSuasanaKampung',
  pantai: 'pdSuasanaPantai',
  pasarmalam: 'pdSuasanaPasar',
};

export interface SuaraAksiPentoldaki {
  kunci: KunciSuaraPentoldaki;
  /** Seconds. */
  tunda?: number;
  /** Playback rate. */
  laju?: number;
}

/** One recording of an event. */
export interface LapisSuara extends SuaraAksiPentoldaki {
  /**
   * Multiplies the level of the recording's entry; 1 when left out.
   */
  gain?: number;
  /** Passes the limit on voices; passes its gap. */
  penting?: boolean;
  /**
   * Lifts the gap only. A sound that must come through at any time needs `penting` as well.
   */
  paksa?: true;
}

/** The cats' sounds are a little lower. */
const LAJU_TIM = { maju: 1, mundur: 0.94 };

/**
 * The rates here are final, because `aksi` does not apply LAJU_TIM; that is why the `Mundur` kinds
 * carry it themselves.
 */
const SUARA_AKSI_PENTOLDAKI: Readonly<Record<KindPentoldaki, readonly SuaraAksiPentoldaki[]>> = {
  pentol: [{ kunci: 'pdPentol' }],
  mangkok: [{ kunci: 'pdWus' }, { kunci: 'pdMangkok', tunda: 0.35 }],
  rombongan: [{ kunci: 'pdRombongan' }],
  turbo: [{ kunci: 'pdTurbo' }, { kunci: 'pdGerobak', tunda: 0.2 }],
  baksoRaksasa: [{ kunci: 'pdGelinding' }, { kunci: 'pdSorak', tunda: 0.6 }],
  meong: [{ kunci: 'pdMeong' }],
  benang: [{ kunci: 'pdBenang' }, { kunci: 'pdMeong', tunda: 0.4, laju: 1.15 }],
  kardus: [{ kunci: 'pdKardus' }, { kunci: 'pdMeong', tunda: 0.5, laju: 1.08 }],
  rebahan: [{ kunci: 'pdDengkur' }, { kunci: 'pdMeong', tunda: 0.3, laju: 0.9 }],
  rajaRaksasa: [{ kunci: 'pdMeongRaja' }, { kunci: 'pdGelinding', tunda: 0.3, laju: 0.85 }],
  pantulMaju: [{ kunci: 'pdBoing' }],
  pantulMundur: [{ kunci: 'pdBoing', laju: LAJU_TIM.mundur }],
  kentonganMaju: [{ kunci: 'pdKentongan' }],
  kentonganMundur: [{ kunci: 'pdKentongan', laju: LAJU_TIM.mundur }],
};

export interface OpsiSuaraPentoldaki {
  tim?: Tim;
  kind?: KindPentoldaki;
  /** Of the obstacle. */
  jenis?: string;
  pemenang?: Tim;
}

/**
 * The player fills in 'maju' for a missing team and clamps the level before it calls `lapis`, so
 * both can serve as an index.
 */
type Isi = OpsiSuaraPentoldaki & { tim: Tim; tingkat: number };

export interface Peristiwa {
  lapis(isi: Isi): readonly LapisSuara[];
  /** Sounds when the first recording is not there. */
  cadangan?(tingkat: number): readonly Suara[];
  /** Switches the tense music. */
  tegang?: boolean;
}

const SPLASH = ['pdSplash1', 'pdSplash2', 'pdSplash3', 'pdSplash4', 'pdSplash5'] as const;
const NADA_GIFT_PENTOLDAKI = [523, 659, 784, 1047, 1319];
const SERANG = { serang: 0.012 };

/**
 * Keeps a level fit for SPLASH[tingkat - 1]: 2.6 becomes 3, 9 becomes 5 and -2 becomes 1. NaN,
 * which a clamp alone would let through, becomes 1 by way of `||`.
 */
export const jepitTingkat = (tingkat: number): number => jepit(Math.round(tingkat) || 1, 1, SPLASH.length);

/**
 * For an event whose layers do not depend on the call. The same array is handed out each time, so
 * nobody may change it.
 */
const tetap = (...lapis: LapisSuara[]): Peristiwa => ({ lapis: () => lapis });

const GERBANG_JEBOL: readonly LapisSuara[] = [
  { kunci: 'pdGerbang', penting: true },
  { kunci: 'pdSorak', tunda: 0.3 },
  { kunci: 'pdMenang', tunda: 0.5, penting: true },
];
const GEROBAK_MELUNCUR: readonly LapisSuara[] = [
  { kunci: 'pdKalah', penting: true },
  { kunci: 'pdGerobak', gain: 0.8 },
];
/**
 * Played after pdSinemaNaik in `sinemaNaik`; the delays count from the start of that event.
 */
const RAKSASA_DATANG: Readonly<Record<Tim, readonly LapisSuara[]>> = {
  maju: [{ kunci: 'pdSinemaHantam', tunda: 1.75, penting: true }],
  mundur: [
    { kunci: 'pdMeongRaja', tunda: 1.4, penting: true },
    { kunci: 'pdTutupKuali', tunda: 1.9, penting: true },
  ],
};

export const PERISTIWA = {
  lompat: { ...tetap({ kunci: 'pdLoncat' }), cadangan: () => [nada('triangle', [320, 720], 0, 0.22, 0.18, SERANG)] },
  darat: tetap({ kunci: 'pdMendarat', gain: 0.7 }),
  kena: {
    lapis: ({ jenis }) => [
      { kunci: 'pdKena' },
      jenis === 'ember' ? { kunci: 'pdEmber', tunda: 0.08 } : { kunci: 'pdBuk', gain: 0.8 },
    ],
    cadangan: () => [nada('square', [180, 90], 0, 0.12, 0.12, SERANG)],
  },
  lolos: tetap({ kunci: 'pdKilau', gain: 0.5 }),
  gabung: tetap({ kunci: 'pdPop', gain: 0.7 }),
  raja: tetap({ kunci: 'pdRajaBaru' }, { kunci: 'pdTutupKuali', tunda: 0.3, gain: 0.7 }),
  gift: {
    // From level 4 on a gift passes the limit on voices, so that a crowd of small sounds cannot
    // swallow it.
    lapis: ({ tingkat, tim }) => [{ kunci: SPLASH[tingkat - 1], laju: LAJU_TIM[tim], penting: tingkat >= 4 }],
    // A higher level gives more, longer and louder notes: level 1 has two at a gain of 0.075,
    // level 3 has four, and levels 4 and 5 both have all five, at 0.12 and 0.135.
    cadangan: (tingkat) =>
      ulang(Math.min(NADA_GIFT_PENTOLDAKI.length, tingkat + 1), (i) =>
        nada('triangle', NADA_GIFT_PENTOLDAKI[i], 0.07 * i, 0.18 + 0.04 * tingkat, 0.06 + 0.015 * tingkat, SERANG),
      ),
  },
  aksi: {
    // The gain runs from 0.78 at level 1 to 1.1 at level 5. Without a kind the list is empty and
    // nothing sounds.
    lapis: ({ kind, tingkat }) =>
      kind ? SUARA_AKSI_PENTOLDAKI[kind].map((lapis) => ({ ...lapis, gain: 0.7 + 0.08 * tingkat })) : [],
  },
  khusus: {
    // Both teams' `kentongan` kinds match the prefix; any other kind, or none, gets pdBoing.
    lapis: ({ kind, tim }) => [
      { kunci: kind?.startsWith('kentongan') ? 'pdKentongan' : 'pdBoing', laju: LAJU_TIM[tim] },
    ],
  },
  ayo: { ...tetap({ kunci: 'pdPeluit', penting: true }), cadangan: () => [nada('square', 880, 0, 0.14, 0.08, SERANG)] },
  adu: tetap({ kunci: 'pdAdu', penting: true }),
  ambang: { ...tetap({ kunci: 'pdRetak' }), tegang: true },
  hitung: {
    ...tetap({ kunci: 'pdDetak', penting: true, paksa: true }),
    cadangan: () => [nada('square', 660, 0, 0.16, 0.09, SERANG)],
    tegang: true,
  },
  brak: {
    lapis: ({ pemenang, tim }) => (pemenang === 'maju' || tim === 'maju' ? GERBANG_JEBOL : GEROBAK_MELUNCUR),
    tegang: false,
  },
  nyebur: tetap({ kunci: 'pdNyebur', penting: true }, { kunci: 'pdSeruput', tunda: 1.2 }),
  juara: tetap({ kunci: 'pdJuara', penting: true }, { kunci: 'pdPiala', tunda: 0.4 }),
  hasil: tetap({ kunci: 'pdCekrek', gain: 0.8 }),
  sinemaNaik: { lapis: ({ tim }) => [{ kunci: 'pdSinemaNaik', penting: true }, ...RAKSASA_DATANG[tim]] },
  sinemaHantam: tetap({ kunci: 'pdSinemaHantam', penting: true, paksa: true }),
  portal: tetap({ kunci: 'pdGong', gain: 0.6 }),
} satisfies Record<string, Peristiwa>;

/**
 * `satisfies` checks the table without widening its type, so this stays a union of the event names
 * instead of becoming `string`.
 */
export type PeristiwaSuaraPentoldaki = keyof typeof PERISTIWA;
