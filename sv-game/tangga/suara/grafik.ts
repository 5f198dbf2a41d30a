/*
 * Builds the mixing graph. Recordings enter a bus directly, while recipes enter through a further
 * gain in front of the same bus, so bus levels act on both. A ducking gain sits in the music bus
 * alone.
 */
import { type Acak, buatAcak } from '../../shared/acak';
import { buatGain, buatMeja } from '../../shared/suara/pemutar/meja';
import { buatPanggung } from '../../shared/suara/pemutar/panggung';
import type { BusTangga, GrafikTangga } from './tipe';

export const BUS_TANGGA: readonly BusTangga[] = ['utama', 'benturan', 'splash', 'adu', 'akhir', 'musik'];
export const BENIH_SUARA = 7;

const GAIN_INDUK = 0.53;
/** Brings the recipes down to the recordings' loudness. */
const GAIN_PRA_BUS = 0.67;
const KOMPRESOR = { threshold: -9, knee: 4, ratio: 12, attack: 0.002, release: 0.22 };

export function buatGrafik(ctx: BaseAudioContext, acak: Acak): GrafikTangga {
  const meja = buatMeja(ctx, { bus: BUS_TANGGA, induk: GAIN_INDUK, kompresor: KOMPRESOR });
  // Copied first, since the loop swaps in new nodes and meja.bus must keep the direct ones.
  const pra = { ...meja.bus };
  for (const nama of BUS_TANGGA) pra[nama] = buatGain(ctx, meja.bus[nama], GAIN_PRA_BUS);
  const panggung = { ...buatPanggung(ctx, buatAcak(BENIH_SUARA)), acak };
  return { ...meja, pra, peredam: meja.sisipkan('musik'), panggung };
}
