import { ambilBufferSuara } from '../../suara/berkas';
import { kunciZb } from '../aksi';
import type { SaluranZb } from './graf';

const BERKAS_MAKS_DETIK = 20;

/** Plays the file that replaces a sound and gives its length; null while there is none, or it is not decoded yet. */
export function putarBerkasZb(v: SaluranZb, t: number, nama: string): number | null {
  const buffer = ambilBufferSuara(v.ctx, kunciZb(nama));
  if (!buffer) return null;
  const lama = Math.min(buffer.duration, BERKAS_MAKS_DETIK);
  const sumber = v.ctx.createBufferSource();
  sumber.buffer = buffer;
  sumber.connect(v.g);
  sumber.start(t);
  sumber.stop(t + lama + 0.02);
  v.src?.push(sumber);
  return lama;
}
