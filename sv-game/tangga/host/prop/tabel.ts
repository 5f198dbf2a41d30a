import { ambilSprite } from '../../aset/pemuat';
import type { LajurProperti } from './tipe';

/** Each lane's main sprite. Without it the whole lane is drawn by hand. */
export const PROPERTI_LAJUR: Readonly<Record<LajurProperti, string>> = {
  naik1: 'naik.properti.balon-toska',
  naik2: 'naik.properti.pegas-pendek',
  naik3: 'naik.properti.jimat-angin-depan',
  naik4: 'naik.properti.roket-ransel',
  turun1: 'turun.properti.kulit-pisang-samping',
  turun2: 'turun.turun2.badak-dorong',
  turun3: 'turun.properti.rantai-bayang-mata',
  turun4: 'turun.turun4.naga-tukik',
};

// biome-ignore format: a line for each side, and one for the dragon
export const SKALA_PROPERTI = {
  balon: 0.33, jimat: 0.22, jimatKecil: 0.15, pusaran: 0.3, roket: 0.36, api: 0.4,
  pisang: 0.27, pisangTerbang: 0.2, licin: 0.26, badak: 0.33, debu: 0.2, rantai: 0.19, cakram: 0.24, tanganBayang: 0.21,
  naga: 0.4, cakar: 0.25, cakarBuka: 0.25, apiNaga: 0.22,
} as const;

export const berproperti = (lajur: string): lajur is LajurProperti => Object.hasOwn(PROPERTI_LAJUR, lajur);

export const adaSeniProperti = (lajur: LajurProperti): boolean => !!ambilSprite(PROPERTI_LAJUR[lajur]);
