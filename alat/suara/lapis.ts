// What a sound is made of. A recipe is plain data, so the build can tell by its hash whether it changed.
import { buatAcak } from '../../sv-game/shared/acak';
import type { Alat } from './alat-musik';

/** A value over a layer's length: constant, values spread evenly from start to end, or `[second, value]` points. */
export type Kurva = number | readonly number[] | readonly (readonly [number, number])[];

export interface Saring {
  jenis: 'rendah' | 'tinggi' | 'pita';
  hz: Kurva;
  q: number;
}

/** What is done to a layer, in this order. Every layer is brought to the same loudness before its `db` applies. */
export interface Olah {
  /** Speed of playing, which also bends the pitch. */
  laju?: Kurva;
  /** Overdrive: 1 warms, 5 rasps. */
  kotor?: number;
  saring?: readonly Saring[];
  /** Loudness that wavers: times a second, and depth from 0 to 1. */
  getar?: readonly [hz: Kurva, dalam: number];
  selubung?: Kurva;
  /** Seconds in which it dies away by 60 dB. */
  luruh?: number;
  db?: number;
  /** Start in seconds. */
  t?: number;
  /** From -1, left, to 1; only on a recipe's own layers. One of them makes the file stereo. */
  pan?: number;
}

/** Pitch that wavers: times a second, and semitones. */
type Ayun = readonly [hz: Kurva, semiton: Kurva];
/** A way in which a struck thing rings: its frequency, strength and life, each as a share of the first's. */
export type Moda = readonly (readonly [rasio: number, kuat: number, umur: number])[];

export interface Nada {
  jenis: 'nada';
  lama: number;
  hz: Kurva;
  bentuk?: 'sinus' | 'segitiga' | 'gergaji' | 'kotak';
  ayun?: Ayun;
}

export interface Vokal {
  jenis: 'vokal';
  lama: number;
  hz: Kurva;
  /** The resonances of throat and mouth, lowest first: they make the vowel. */
  forman: readonly Kurva[];
  ayun?: Ayun;
  /** Share of breath and of hoarseness, from 0 to 1. */
  napas?: number;
  serak?: number;
}

export interface Ketuk {
  jenis: 'ketuk';
  lama: number;
  hz: number;
  moda: Moda;
}

export interface Frasa {
  jenis: 'frasa';
  alat: Alat;
  notasi: string;
  /** Seconds of a bar. */
  birama: number;
  /** Share of its step for which a note is held. */
  tahan?: number;
  /** Semitones up. */
  geser?: number;
}

interface Salinan {
  t: number;
  laju?: number;
  db?: number;
}

type Sumber =
  | Nada
  | Vokal
  | Ketuk
  | Frasa
  | { jenis: 'desis'; lama: number }
  | { jenis: 'gabung'; lapis: readonly Lapis[] }
  | { jenis: 'ulang'; isi: Lapis; salinan: readonly Salinan[] };

export type Lapis = Sumber & Olah;

export interface Resep {
  lapis: readonly Lapis[];
  /** The room: how much of it is heard, from 0 to 1, and the seconds that it rings. */
  ruang?: readonly [basah: number, lama: number];
  /** Decibels above the loudness of its group. */
  keras?: number;
  /** A tune's length in seconds, which must be that of its loop. */
  lama?: number;
}

export const rendah = (hz: Kurva, q = 0.7): Saring => ({ jenis: 'rendah', hz, q });
export const tinggi = (hz: Kurva, q = 0.7): Saring => ({ jenis: 'tinggi', hz, q });
export const pita = (hz: Kurva, q = 1): Saring => ({ jenis: 'pita', hz, q });

type Pilihan<S, Kunci extends keyof S> = Olah & Pick<S, Kunci>;

export function nada(lama: number, hz: Kurva, olah?: Pilihan<Nada, 'bentuk' | 'ayun'>): Lapis {
  return { jenis: 'nada', lama, hz, ...olah };
}

export function desis(lama: number, saring: Saring | readonly Saring[], olah?: Olah): Lapis {
  return { jenis: 'desis', lama, saring: [saring].flat(), ...olah };
}

/** The voice of a person or an animal. */
export function vokal(
  lama: number,
  hz: Kurva,
  forman: readonly Kurva[],
  olah?: Pilihan<Vokal, 'ayun' | 'napas' | 'serak'>,
): Lapis {
  return { jenis: 'vokal', lama, hz, forman, ...olah };
}

/** A struck thing that rings for `lama` seconds. */
export function ketuk(lama: number, hz: number, moda: Moda, olah?: Olah): Lapis {
  return { jenis: 'ketuk', lama, hz, moda, ...olah };
}

/** Notes on a sampled instrument (see `mesin/notasi.ts`); each bar lasts `birama` seconds. */
export function frasa(alat: Alat, birama: number, notasi: string, olah?: Pilihan<Frasa, 'tahan' | 'geser'>): Lapis {
  return { jenis: 'frasa', alat, birama, notasi, ...olah };
}

/** Several layers treated as one. */
export const gabung = (lapis: readonly Lapis[], olah?: Olah): Lapis => ({ jenis: 'gabung', lapis, ...olah });

/** A layer placed at a time and a level. */
export const pada = (t: number, db: number, lapis: Lapis): Lapis => ({ ...lapis, t, db });

/** A layer several times; it is rendered only once. */
export function ulang(isi: Lapis, salinan: readonly (number | Salinan)[], olah?: Olah): Lapis {
  return { jenis: 'ulang', isi, salinan: salinan.map((s) => (typeof s === 'number' ? { t: s } : s)), ...olah };
}

interface Taburan extends Olah {
  /** Semitones by which the copies differ, up and down. */
  sebar?: number;
  /** Above 1 they crowd at the start and thin out, like debris. */
  condong?: number;
  benih?: number;
}

/** A layer strewn `n` times over `lama` seconds, each copy with a pitch and a level of its own. */
export function tabur(isi: Lapis, n: number, lama: number, taburan: Taburan = {}): Lapis {
  const { sebar = 5, condong = 1, benih = n, ...olah } = taburan;
  const acak = buatAcak(benih);
  const salinan = Array.from({ length: n }, (_, i) => {
    const bagian = (i + (i && acak())) / n;
    const db = -7 * acak() - 12 * (condong - 1) * bagian;
    return { t: lama * bagian ** condong, laju: 2 ** (((2 * acak() - 1) * sebar) / 12), db };
  });
  return ulang(isi, salinan, olah);
}

/** A layer `n` times, `jarak` seconds apart, its speed going from 1 to `lajuAkhir`. */
export function deret(isi: Lapis, n: number, jarak: number, olah: Olah & { lajuAkhir?: number } = {}): Lapis {
  const { lajuAkhir = 1, ...sisa } = olah;
  const salinan = Array.from({ length: n }, (_, i) => ({ t: i * jarak, laju: lajuAkhir ** (i / Math.max(1, n - 1)) }));
  return ulang(isi, salinan, sisa);
}

const SILANG = 0.5;

/** A sound without end for a loop of `periode` seconds: it runs past the end and fades into its own start. */
export function alas(periode: number, buat: (lama: number) => Lapis, olah?: Olah): Lapis {
  // Two unrelated sounds keep their loudness when the squares of their gains add up to one.
  const naik = [0, 0.25, 0.5, 0.75, 1].map((x) => [x * SILANG, Math.sin((x * Math.PI) / 2)] as const);
  const turun = naik.map(([t], i) => [periode + t, naik[naik.length - 1 - i][1]] as const);
  return gabung([buat(periode + SILANG)], { selubung: [...naik, ...turun], ...olah });
}

export const resep = (lapis: readonly Lapis[], lain?: Omit<Resep, 'lapis'>): Resep => ({ lapis, ...lain });

/** Rooms that many sounds share. */
export const DEKAT = { ruang: [0.12, 0.5] } as const;
export const LAPANG = { ruang: [0.2, 1] } as const;
export const MEGAH = { ruang: [0.3, 1.7] } as const;
