import { jepit } from '../../shared/bersih/saring';
import { jepitJalan } from '../aksi/bantu';
import type { KeadaanZombi, RintanganRonde } from '../inti';

/** Each rank's place from the zombie: z (negative is ahead) and x. */
export const FORMASI_LAPAR = [
  [-6, 0.85],
  [-4.6, -1.3],
  [-4.6, 1.3],
  [-3, -2.1],
  [-3, 2.1],
  [-1.4, -1.15],
  [-1.4, 1.15],
  [-8, -1],
  [-8, 1],
  [0.2, -1.7],
  [0.2, 1.7],
  [-9.5, -0.85],
].map(([z, x]) => ({ z, x }));

/** Where each rank gathers at the kitchen: x, and metres from the finish. */
export const FORMASI_PINTU = [
  [1.55, -1],
  [-1.55, -1],
  [2.4, -1.4],
  [-2.4, -1.4],
  [1.9, -2.3],
  [-1.9, -2.3],
  [1.25, -3.2],
  [-1.25, -3.2],
  [2.7, -3],
  [-2.7, -3],
  [2.2, -4],
  [-2.2, -4],
].map(([x, meter]) => ({ x, meter }));

export const BATAS_SISI = 2.6;

/**
 * The x that a rank makes for. Those in front clear the zombie's view of an obstacle; where the road's edge would press
 * one against the zombie, it changes to the other side (`cermin`) until there is room again.
 */
export function tujuanFormasi(
  pelari: { cermin: boolean },
  urutan: number,
  xZombi: number,
  adaRintangan: boolean,
): number {
  const { x, z } = FORMASI_LAPAR[urutan];
  const menepi = adaRintangan && z < 0 && Math.abs(x) < 1.2;
  const sisi = Math.sign(x);
  const tujuan = jepitJalan(xZombi + (menepi ? 1.5 * sisi : x), BATAS_SISI);
  pelari.cermin = Math.abs(tujuan - xZombi) < (pelari.cermin ? 1.05 : 0.8);
  return pelari.cermin ? jepitJalan(xZombi - sisi * (menepi ? 1.5 : Math.abs(x) + 0.55), BATAS_SISI) : tujuan;
}

/** Fills the list with the first six obstacles round the formation. */
export function kumpulkanRintangan(S: KeadaanZombi, hasil: RintanganRonde[]) {
  hasil.length = 0;
  for (const r of S.rintangan) if (r.z >= S.pos - 4 && r.z <= S.pos + 18 && hasil.length < 6) hasil.push(r);
}

const dilompati = ({ jenis }: RintanganRonde) => jenis === 'palang' || jenis === 'rombongan';

/** Moves a goal that lies in a blocked stretch just ahead to the nearer edge that is on the road. */
export function hindari(tujuan: number, meter: number, rintangan: readonly RintanganRonde[]): number {
  for (const r of rintangan) {
    if (dilompati(r) || r.jenis === 'lumpur' || r.z < meter - 0.6 || r.z > meter + 6) continue;
    for (const rentang of r.tutup) {
      if (tujuan <= rentang[0] - 0.35 || tujuan >= rentang[1] + 0.35) continue;
      const kiri = rentang[0] - 0.4;
      const kanan = rentang[1] + 0.4;
      const keKiri = (tujuan - kiri < kanan - tujuan && kiri > -BATAS_SISI) || kanan > BATAS_SISI;
      tujuan = keKiri ? kiri : kanan;
    }
  }
  return tujuan;
}

/** Height of the hop over bars and animals. */
export function tinggiLompat(meter: number, rintangan: readonly RintanganRonde[]): number {
  let dekat = 0;
  for (const r of rintangan) if (dilompati(r)) dekat = Math.max(dekat, 1 - Math.abs(meter - r.z) / 1.5);
  return 0.75 * Math.sin((dekat * Math.PI) / 2);
}

/** One that runs in the zombie's line is pushed up to two metres further ahead. */
export const beriJalan = (z: number, dariZombi: number): number =>
  z > -2.4 ? z - 2 * jepit(1 - Math.abs(dariZombi) / 1.2, 0, 1) : z;
