import { buatAcakParkMiller } from '../../shared/acak';
import { PUNCAK_BENDUNGAN, type SisiBendungan } from '../../shared/bendungan';
import { jepit } from '../../shared/bersih/saring';

// Metres: x across the valley, y up from its floor, z downstream towards the camera.

export const DAFTAR_SISI: readonly [SisiBendungan, SisiBendungan] = ['jaga', 'banjir'];
/** From this tier on a gift is big: 30 coins. */
export const TINGKAT_BESAR = 4;
export const GRAVITASI = 9.8;

/** The z of the wall's downstream face, which leans back. */
export const mukaBendungan = (y: number): number => 3.65 - (3 * jepit(y, 0, PUNCAK_BENDUNGAN)) / PUNCAK_BENDUNGAN;
/** The turn about x that lays a flat thing on that face. */
export const MIRING_MUKA = -0.29;

/** Numbers that are the same on every load, so that the valley is. */
export function buatAcakBendungan(benih: number) {
  let sumber = buatAcakParkMiller(benih);
  return {
    acak: () => sumber(),
    ac: (a: number, b: number) => a + sumber() * (b - a),
    reset(baru: number) {
      sumber = buatAcakParkMiller(baru);
    },
  };
}
