import { coba } from '../../../runtime/coba';
import type { OverlayLomba } from '../../../shared/lomba';
import { cabutJika } from '../cabut';
import type { IntiLomba, PerTim } from '../inti';
import { nolPerTim } from '../inti/keadaan';
import type { LetakKartu } from '../kartu/gerak';
import { INDEKS_KUALITAS_LOMBA, TOLERANSI } from '../tetapan';
import type { KartuGiftLomba, KeadaanLomba } from './keadaan';
import type { PresetKualitas, RupaLomba } from './rupa';

export * from './hitung';
export type * from './keadaan';
export type * from './rupa';

export interface OpsiBunyi {
  /** Factors on loudness and pitch, and the chain that pitches a chain's sound. */
  kuat?: number;
  nada?: number;
  rantai?: number;
}

/** What the presentation needs of the sound engine. */
export interface SuaraPentas {
  bunyi(kunci: string, opsi?: OpsiBunyi): boolean;
}

export interface KonteksLomba {
  readonly kanvas: HTMLCanvasElement;
  readonly ctx: CanvasRenderingContext2D;
  readonly inti: IntiLomba;
  /** Null when the page is silent. */
  suara: SuaraPentas | null;
  kurangGerak: boolean;
  /** Replaced whenever the settings change. */
  ov: OverlayLomba;
  /** Viewers who have joined each team. */
  tim: PerTim<number>;
}

/**
 * A race page as its presentation sees it: the one state record, the context, and the game's look. Every presenter takes
 * it as its first argument and reads it at the moment it works, since restores and resets replace what is inside.
 */
export interface PentasLomba {
  readonly keadaan: KeadaanLomba;
  readonly konteks: KonteksLomba;
  readonly rupa: RupaLomba;
  /** Where the rival is drawn at this moment. */
  xSaingan(): number;
  /** How far sideways a big splash moves from this resting place, to leave the streamer's controls free. */
  geserSplash?(kartu: KartuGiftLomba, diam: Readonly<LetakKartu>): number;
  /** A factor on every zoom, for a game whose camera at times steps back. */
  faktorZoom?(): number;
}

export interface OpsiPentas {
  kanvas: HTMLCanvasElement;
  aturan?: unknown;
  /** A level's name; any other is "sedang". */
  kualitas?: string;
  suara?: SuaraPentas | null;
  kurangGerak?: boolean;
}

/** The context, but for the game's own core and overlay settings. */
export function konteksAwal({
  kanvas,
  suara = null,
  kurangGerak = false,
}: OpsiPentas): Omit<KonteksLomba, 'inti' | 'ov'> {
  const ctx = kanvas.getContext('2d');
  if (!ctx) throw new Error('The race needs a 2D canvas.');
  return { kanvas, ctx, suara, kurangGerak, tim: nolPerTim() };
}

/**
 * A module's own pool or cache: made at its first use, and one for each page, so that loading the module makes nothing.
 *
 *     const kolamDari = perPentas(() => buatKolam());   …   kolamDari(pentas).ambil()
 */
export function perPentas<T extends object, P extends PentasLomba = PentasLomba>(buat: (pentas: P) => T) {
  const milik = new WeakMap<P, T>();
  return (pentas: P): T => {
    let isi = milik.get(pentas);
    if (!isi) {
      isi = buat(pentas);
      milik.set(pentas, isi);
    }
    return isi;
  };
}

/** Sets a visual timer, in seconds of race time. */
export function jadwalVisualLomba({ keadaan }: Pick<PentasLomba, 'keadaan'>, detik: number, fn: () => void) {
  keadaan.acaraV.push({ t: keadaan.now + detik, fn });
}

const sudahTiba = ({ t }: { t: number }, { now }: KeadaanLomba) => t <= now + TOLERANSI;

/** Runs the visual timers that are due, the earliest first. One that they set waits for the next step. */
export function jalankanAcaraVisualLomba({ keadaan }: Pick<PentasLomba, 'keadaan'>) {
  const tiba = cabutJika(keadaan.acaraV, sudahTiba, keadaan);
  if (tiba.length > 0) for (const { fn } of tiba.toSorted((dulu, nanti) => dulu.t - nanti.t)) coba(fn);
}

export function bunyiLomba({ konteks }: PentasLomba, kunci: string, opsi?: OpsiBunyi) {
  konteks.suara?.bunyi(kunci, opsi);
}

/** The preset in force, with the game's own fields. */
export const presetKualitasLomba = <T extends PresetKualitas>(pentas: {
  keadaan: { kualitas: number };
  rupa: { preset: readonly T[] };
}): T => pentas.rupa.preset[pentas.keadaan.kualitas] ?? pentas.rupa.preset[INDEKS_KUALITAS_LOMBA.sedang];

/** A switch is on unless the settings say that it is off. */
export const overlayAktifLomba = <T>({ konteks }: { konteks: { ov: T } }, kunci: keyof T): boolean =>
  konteks.ov[kunci] !== false;
