import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { PRESET_KUALITAS } from '../kualitas';

// biome-ignore format: a list
export type JenisPartikel =
  | 'bulat' | 'asap' | 'bintang' | 'hati' | 'konfeti' | 'daun' | 'percik' | 'cincin' | 'garis' | 'teks' | 'sprite'
  | 'pita' | 'jejak';

export interface PartikelTangga {
  hidup: boolean;
  /** Its age and its life, in seconds; both begin after `tunda`. */
  t: number;
  umur: number;
  tunda: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  ay: number;
  /** What is left of its speed after a sixtieth of a second. */
  drag: number;
  /** Its size at birth and at death. */
  u0: number;
  u1: number;
  warna: string;
  jenis: JenisPartikel;
  rot: number;
  vr: number;
  /** In screen units over the world, instead of under the camera. */
  layar: boolean;
  /** Its opacity before it fades. */
  a: number;
  teks: string;
  /** The line width of a ring. */
  garis: number;
  /** Its sprite, and that sprite's scale. */
  sp: Sprite | null;
  sk: number;
}

/** A particle's fields, with `u` for the size at birth, `w` for the colour and `j` for the kind. */
export interface OpsiPartikel extends Partial<Omit<PartikelTangga, 'hidup' | 't' | 'u0' | 'warna' | 'jenis'>> {
  x: number;
  y: number;
  u?: number;
  w?: string;
  j?: JenisPartikel;
}

/** New particles in one tick; fewer while many flows run, each of which sheds its own. */
const [JATAH_BIASA, JATAH_RAMAI, ARUS_RAMAI] = [80, 14, 10];

// biome-ignore format: a line for each group
const slotKosong = (): PartikelTangga => ({
  hidup: false, t: 0, umur: 0, tunda: 0, x: 0, y: 0, vx: 0, vy: 0, ay: 0, drag: 1, u0: 0, u1: 0,
  warna: '', jenis: 'bulat', rot: 0, vr: 0, layar: false, a: 1, teks: '', garis: 0, sp: null, sk: 1,
});

/** Every slot, alive or not. New particles take only as many of the first as the quality affords. */
export const KOLAM_PARTIKEL: readonly PartikelTangga[] = Array.from(
  { length: Math.max(...PRESET_KUALITAS.map((preset) => preset.partikel)) },
  slotKosong,
);

/** Handed out when the budget is spent; it is never advanced or drawn. */
const boneka = slotKosong();
let kursor = 0;
let jatah = Number.POSITIVE_INFINITY;

const sisaUmur = ({ umur, t }: PartikelTangga) => umur - t;

/** The next free slot, else the one nearest to its end. */
function ambilSlot(): PartikelTangga {
  const batas = presetKualitas().partikel;
  for (let i = 0; i < batas; i++) {
    const nomor = (kursor + i) % batas;
    if (KOLAM_PARTIKEL[nomor].hidup) continue;
    kursor = nomor + 1;
    return KOLAM_PARTIKEL[nomor];
  }
  let tertua = KOLAM_PARTIKEL[0];
  for (let i = 1; i < batas; i++) if (sisaUmur(KOLAM_PARTIKEL[i]) < sisaUmur(tertua)) tertua = KOLAM_PARTIKEL[i];
  return tertua;
}

/** Starts one particle. The options are copied, so one record may serve again and again. */
export function partikel(opsi: OpsiPartikel): PartikelTangga {
  if (jatah <= 0) return boneka;
  jatah--;
  const slot = ambilSlot();
  slot.hidup = true;
  slot.t = 0;
  slot.umur = opsi.umur || 0.8;
  slot.tunda = opsi.tunda ?? 0;
  slot.x = opsi.x;
  slot.y = opsi.y;
  slot.vx = opsi.vx ?? 0;
  slot.vy = opsi.vy ?? 0;
  slot.ay = opsi.ay ?? 0;
  slot.drag = opsi.drag ?? 1;
  slot.u0 = opsi.u ?? 8;
  slot.u1 = opsi.u1 ?? slot.u0;
  slot.warna = opsi.w ?? '#FFF';
  slot.jenis = opsi.j ?? 'bulat';
  slot.rot = opsi.rot ?? 0;
  slot.vr = opsi.vr ?? 0;
  slot.layar = opsi.layar ?? false;
  slot.a = opsi.a ?? 1;
  slot.teks = opsi.teks ?? '';
  slot.garis = opsi.garis ?? 0;
  slot.sp = opsi.sp ?? null;
  slot.sk = opsi.sk ?? 1;
  return slot;
}

/** The first thing in every tick. */
export function aturJatahPartikel() {
  jatah = S.arus.length >= ARUS_RAMAI ? JATAH_RAMAI : JATAH_BIASA;
}

/** For the big moments, which are shown whole however busy the tick is. */
export function tanpaJatahPartikel(kerja: () => void) {
  const semula = jatah;
  jatah = Number.POSITIVE_INFINITY;
  try {
    kerja();
  } finally {
    jatah = semula;
  }
}

export function hapusPartikel() {
  for (const slot of KOLAM_PARTIKEL) slot.hidup = false;
}

function majukan(slot: PartikelTangga, dt: number) {
  slot.t += dt;
  slot.hidup = slot.t < slot.umur;
  if (slot.drag !== 1) {
    const redam = slot.drag ** (60 * dt);
    slot.vx *= redam;
    slot.vy *= redam;
  }
  slot.vy += slot.ay * dt;
  slot.x += slot.vx * dt;
  slot.y += slot.vy * dt;
  slot.rot += slot.vr * dt;
}

export function perbaruiPartikel(dt: number) {
  let jumlah = 0;
  for (const slot of KOLAM_PARTIKEL) {
    if (!slot.hidup) continue;
    if (slot.tunda > 0) slot.tunda -= dt;
    else majukan(slot, dt);
    if (slot.hidup) jumlah++;
  }
  S.jumlahPartikel = jumlah;
}
