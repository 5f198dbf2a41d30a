import { buatPeta, type Peta } from '../runtime/keadaan/jepit';
import { cleanAturanTangga } from '../shared/tangga/aturan';
import { cleanOverlayTangga, type OverlayTangga } from '../shared/tangga/overlay';
import { keadaanAwal } from './inti/keadaan-awal';
import type { HasilRondeTangga, IntiTangga, KeadaanInti } from './inti/tipe';
import { buatJalur, type JalurTangga } from './jalur';
import { type KeadaanVisual, visualAwal } from './keadaan-visual';
import { INDEKS_KUALITAS, PRESET_KUALITAS, type PresetKualitas } from './kualitas';
import type { SuaraTangga } from './suara/tipe';

// A page runs one game, so the presentation shares one state and one context. Both are complete from the start and
// stay the same objects; the lists and records in them are replaced, so keep none of those between two calls.

/** The fields that the game's assembly sets. */
interface KeadaanRakitan {
  /** Index into `PRESET_KUALITAS`. */
  kualitas: number;
  /** Each viewer's coins over the whole live, as the service counts them. */
  kt: Peta<number>;
  /** The avatars of the last senders, the oldest first. */
  fotoNama: Map<string, string>;
  /** How loading went; null until it has ended. */
  aset: { ok: number; gagal: readonly string[]; gagalAudio: readonly string[]; batasWaktu?: boolean } | null;
  labelDemo: boolean;
  onHasil: ((hasil: HasilRondeTangga) => void) | null;
  /** Runs once, after the next frame. */
  setelahRender: (() => void) | null;
}

export interface KeadaanTangga extends KeadaanInti, KeadaanVisual, KeadaanRakitan {}

export const keadaanTangga: KeadaanTangga = {
  ...keadaanAwal(cleanAturanTangga({}), 'lama'),
  ...visualAwal(),
  kualitas: INDEKS_KUALITAS.sedang,
  kt: buatPeta(),
  fotoNama: new Map(),
  aset: null,
  labelDemo: false,
  onHasil: null,
  setelahRender: null,
};

export interface KonteksTangga {
  kanvas: HTMLCanvasElement | null;
  ctx: CanvasRenderingContext2D | null;
  /** The assembly hands this track to its core, which keeps it in step with the rules. */
  readonly J: JalurTangga;
  inti: IntiTangga | null;
  suara: SuaraTangga | null;
  /** The viewer asks for reduced motion. */
  kurangGerak: boolean;
  ov: OverlayTangga;
}

export const konteksTangga: KonteksTangga = {
  kanvas: null,
  ctx: null,
  J: buatJalur(),
  inti: null,
  suara: null,
  kurangGerak: false,
  ov: cleanOverlayTangga({}),
};

export function resetVisual() {
  Object.assign(keadaanTangga, visualAwal());
}

const FAKTOR_KUALITAS = [0.35, 0.65, 1];

/** The share of an effect's particles that the quality level affords. */
export const faktorKualitas = (): number => FAKTOR_KUALITAS[keadaanTangga.kualitas];
export const presetKualitas = (): Readonly<PresetKualitas> => PRESET_KUALITAS[keadaanTangga.kualitas];

export const puncakTangga = (): number => keadaanTangga.A.puncak;
/** The lowest step. */
export const dasarTangga = (): number => -keadaanTangga.A.bawah;
export const hpTembokTangga = (): number => keadaanTangga.A.hpTembok;
