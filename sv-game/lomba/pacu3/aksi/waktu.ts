import { jepitSatu } from '../../../runtime/kanvas/easing';
import type { AksiTempel, DataAksi } from '../keadaan';
import type { KonteksAksi } from './tipe';

// The timeline of a scene.

/** A run that is older than this at its first step was restored, and does not play its beginning again. */
const UMUR_BARU = 0.05;
const TOLERANSI_ISYARAT = 1e-6;

/** `awal` is null for a run that was restored. */
export const dataAksiBaru = (awal: number | null, maju = 0): DataAksi => ({
  awal,
  sudah: new Set(),
  terakhir: new Map(),
  geser: 0,
  ketukan: -1,
  maju,
});

export function tandaiAwalAksiPacu3({ data }: AksiTempel, { umur }: KonteksAksi) {
  data.awal ??= umur > UMUR_BARU ? umur : 0;
}

const sejakAwal = ({ awal }: DataAksi, detik: number) => detik >= (awal ?? 0) - TOLERANSI_ISYARAT;

/** True once a run, in the step in which it reaches this age. */
export function sekaliPadaPacu3({ data }: AksiTempel, { umur }: KonteksAksi, kunci: string, detik: number): boolean {
  if (umur < detik || data.sudah.has(kunci)) return false;
  data.sudah.add(kunci);
  return sejakAwal(data, detik);
}

/** True at most once in `sela` seconds, and at the first asking. */
export function tiapSelaPacu3({ data }: AksiTempel, { t }: KonteksAksi, kunci: string, sela: number): boolean {
  if (t - (data.terakhir.get(kunci) ?? Number.NEGATIVE_INFINITY) < sela) return false;
  data.terakhir.set(kunci, t);
  return true;
}

/** For beats every `sela` seconds from the age `mulai` on: the number of the one that has just come, or else -1. */
export function ketukanBaruPacu3({ data }: AksiTempel, { umur }: KonteksAksi, sela: number, mulai = 0): number {
  const ketukan = Math.floor((umur - mulai) / sela);
  if (ketukan <= data.ketukan) return -1;
  data.ketukan = ketukan;
  return sejakAwal(data, mulai + ketukan * sela) ? ketukan : -1;
}

/** How far something has come, from 0 to 1, that starts at `mulai` and takes `lama`. */
export const tahapAksi = (umur: number, mulai: number, lama: number) => jepitSatu((umur - mulai) / lama);

/** The height of a leap over its progress: 0 at both ends, 1 in the middle. */
export const busur = (maju: number) => Math.sin(Math.PI * maju);

export const ganjil = (n: number) => Math.floor(n) % 2 === 1;
