import { type PentasLomba, perPentas, presetKualitasLomba } from '../pentas';

// One fixed pool holds every spark, puff and floating word, so that a flood of gifts cannot slow the frame.

export type JenisPartikel =
  'bulat' | 'asap' | 'bintang' | 'hati' | 'konfeti' | 'bulu' | 'percik' | 'cincin' | 'garis' | 'teks';

export interface PartikelLomba {
  hidup: boolean;
  /** Age, life, and the delay before it starts. */
  t: number;
  umur: number;
  tunda: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  ay: number;
  /** The share of its speed that it keeps each sixtieth of a second. */
  drag: number;
  rot: number;
  vr: number;
  /** Size at birth and at death. */
  u0: number;
  u1: number;
  warna: string;
  jenis: JenisPartikel;
  /** In front of the cards and outside the camera. */
  depan: boolean;
  a: number;
  teks: string;
  /** A ring's width at birth. */
  garis: number;
}

export interface OpsiPartikel
  extends Pick<PartikelLomba, 'x' | 'y'>,
    Partial<Omit<PartikelLomba, 'x' | 'y' | 'hidup' | 't' | 'u0' | 'warna' | 'jenis'>> {
  /** Size at birth, colour and kind. */
  u?: number;
  w?: string;
  j?: JenisPartikel;
}

const UKURAN_KOLAM = 220;
/** Particles that one step may take; fewer from so many streams on. */
const JATAH = { biasa: 80, ramai: 14, bebas: 1e9 };
const ARUS_RAMAI = 10;
const FAKTOR = { rendah: 0.4, sedang: 0.7, tinggi: 1 };

// biome-ignore format: a record of zeros
const partikelMati = (): PartikelLomba => ({
  hidup: false, t: 0, umur: 0, tunda: 0, x: 0, y: 0, vx: 0, vy: 0, ay: 0, drag: 1, rot: 0, vr: 0, u0: 0, u1: 0,
  warna: '', jenis: 'bulat', depan: false, a: 1, teks: '', garis: 0,
});

export const kolamPartikelLomba = perPentas(() => ({
  isi: Array.from({ length: UKURAN_KOLAM }, partikelMati),
  /** Handed out when the step's share is spent; it is never drawn. */
  boneka: partikelMati(),
  kursor: 0,
  jatah: JATAH.bebas,
}));

/** The factor on an effect's particle counts at the quality in force. */
export const faktorPartikelLomba = (pentas: PentasLomba): number => FAKTOR[presetKualitasLomba(pentas).nama];

/** Comes first in every step. */
export function aturJatahPartikelLomba(pentas: PentasLomba) {
  kolamPartikelLomba(pentas).jatah = pentas.keadaan.arus.length >= ARUS_RAMAI ? JATAH.ramai : JATAH.biasa;
}

/** For effects that must always show: what they take does not count against the step's share. */
export function tanpaJatahPartikelLomba(pentas: PentasLomba, kerja: () => void) {
  const kolam = kolamPartikelLomba(pentas);
  const sisa = kolam.jatah;
  kolam.jatah = JATAH.bebas;
  try {
    kerja();
  } finally {
    kolam.jatah = sisa;
  }
}

/** A dead slot, or else the particle that is nearest to its end. */
function cariTempat(pentas: PentasLomba): PartikelLomba {
  const kolam = kolamPartikelLomba(pentas);
  if (kolam.jatah <= 0) return kolam.boneka;
  kolam.jatah--;
  const { isi } = kolam;
  const batas = presetKualitasLomba(pentas).partikel;
  for (let i = 0; i < batas; i++) {
    const slot = (kolam.kursor + i) % batas;
    if (isi[slot].hidup) continue;
    kolam.kursor = (slot + 1) % batas;
    return isi[slot];
  }
  let tertua = isi[0];
  for (let i = 1; i < batas; i++) if (isi[i].umur - isi[i].t < tertua.umur - tertua.t) tertua = isi[i];
  return tertua;
}

/** Starts one particle. The caller may go on to write into the record. */
export function ambilPartikelLomba(pentas: PentasLomba, opsi: OpsiPartikel): PartikelLomba {
  const partikel = cariTempat(pentas);
  partikel.hidup = true;
  partikel.t = 0;
  partikel.umur = opsi.umur || 0.8;
  partikel.tunda = opsi.tunda ?? 0;
  partikel.x = opsi.x;
  partikel.y = opsi.y;
  partikel.vx = opsi.vx ?? 0;
  partikel.vy = opsi.vy ?? 0;
  partikel.ay = opsi.ay ?? 0;
  partikel.drag = opsi.drag ?? 1;
  partikel.rot = opsi.rot ?? 0;
  partikel.vr = opsi.vr ?? 0;
  partikel.u0 = opsi.u ?? 8;
  partikel.u1 = opsi.u1 ?? partikel.u0;
  partikel.warna = opsi.w ?? '#FFF';
  partikel.jenis = opsi.j ?? 'bulat';
  partikel.depan = opsi.depan ?? false;
  partikel.a = opsi.a ?? 1;
  partikel.teks = opsi.teks ?? '';
  partikel.garis = opsi.garis ?? 0;
  return partikel;
}

function gerakkan(partikel: PartikelLomba, dt: number) {
  if (partikel.tunda > 0) {
    partikel.tunda -= dt;
    return;
  }
  partikel.t += dt;
  partikel.hidup = partikel.t < partikel.umur;
  if (partikel.drag !== 1) {
    const sisa = partikel.drag ** (60 * dt);
    partikel.vx *= sisa;
    partikel.vy *= sisa;
  }
  partikel.vy += partikel.ay * dt;
  partikel.x += partikel.vx * dt;
  partikel.y += partikel.vy * dt;
  partikel.rot += partikel.vr * dt;
}

export function perbaruiPartikelLomba(pentas: PentasLomba, dt: number) {
  let jumlah = 0;
  for (const partikel of kolamPartikelLomba(pentas).isi) {
    if (partikel.hidup) gerakkan(partikel, dt);
    if (partikel.hidup) jumlah++;
  }
  pentas.keadaan.jumlahPartikel = jumlah;
}

export function matikanPartikelLomba(pentas: PentasLomba) {
  for (const partikel of kolamPartikelLomba(pentas).isi) partikel.hidup = false;
}
