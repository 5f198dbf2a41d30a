/*
 * Maps each kind's name to the function that builds its full scene. The type of valid kinds and
 * the check for them both derive from this one table, so adding an entry extends all three
 * together.
 */
import { buatBakiak } from './adegan/bakiak';
import { buatBangkai } from './adegan/bangkai';
import { buatCabai } from './adegan/cabai';
import { buatDurian } from './adegan/durian';
import { buatJengkol } from './adegan/jengkol';
import { buatKerupuk } from './adegan/kerupuk';
import { buatMertua } from './adegan/mertua';
import { buatOrangan } from './adegan/orangan';
import { buatPadi } from './adegan/padi';
import { buatPisang } from './adegan/pisang';
import { buatPutriMalu } from './adegan/putrimalu';
import { buatSapu } from './adegan/sapu';

/** What builds each kind's full scene. */
export const AKTOR_KEBUN = {
  cabai: buatCabai,
  pisang: buatPisang,
  durian: buatDurian,
  mertua: buatMertua,
  sapu: buatSapu,
  jengkol: buatJengkol,
  orangan: buatOrangan,
  putrimalu: buatPutriMalu,
  padi: buatPadi,
  bangkai: buatBangkai,
  kerupukKebun: buatKerupuk,
  bakiakKebun: buatBakiak,
} as const;

export type KindKebun = keyof typeof AKTOR_KEBUN;

/**
 * Looks at own keys alone, so an inherited name such as toString is refused. After a true answer
 * the kind can index the table without a cast.
 */
export const adalahKindKebun = (kind: string): kind is KindKebun => Object.hasOwn(AKTOR_KEBUN, kind);
