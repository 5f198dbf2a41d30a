import { CylinderGeometry, IcosahedronGeometry, SphereGeometry } from 'three';
import { DUA_SISI, deret, kepingWarna } from '../../../kit';
import { arahkan, arahSpiral, bentuk, campurWarna, kepingGradasi, model } from './pahat';

/** Pairs of leaflets on a leaf. */
export const PASANG_DAUN = 10;

/** Where pair i sits, as a part of the stalk, and how long its leaflets are, as a part of the leaf's width. */
export const letakPasang = (i: number): number => 0.22 + (0.76 * i) / (PASANG_DAUN - 1);
export const lebarPasang = (i: number): number => 0.5 * (0.72 + 0.28 * Math.sin((Math.PI * i) / (PASANG_DAUN - 1)));

const anakDaun = () => new SphereGeometry(0.5, 10, 4).scale(1, 0.07, 0.36).translate(0.5, 0, 0);
const tangkai = () => new CylinderGeometry(0.022, 0.03, 1, 5).rotateX(Math.PI / 2).translate(0, 0, 0.5);

/** Hinged at the origin, one metre along x. */
export const geometriAnakDaun = bentuk('anakDaun', anakDaun);

/** One metre along z. */
export const geometriTangkai = bentuk('tangkaiPM', tangkai);

export const geometriBolaBunga = model('bolaBunga', () => [
  kepingWarna(new IcosahedronGeometry(0.2, 2), '#ff8fc8'),
  ...deret(150, (i) => {
    const panjang = 0.08 + 0.012 * (i % 3);
    const benang = new CylinderGeometry(0.012, 0.006, panjang, 3, 1, true).translate(0, 0.17 + panjang / 2, 0);
    return arahkan(
      kepingGradasi(benang, ({ y }) => campurWarna('#ff8fc8', '#ffe08a', (y - 0.17) / panjang)),
      arahSpiral(i, 150),
    );
  }),
]);

/** One whole leaf, 0.7 m long. */
export const geometriDaunKecil = model('daunPMKecil', () => [
  kepingWarna(tangkai().scale(0.5, 0.5, 0.7), '#5f9e3a'),
  ...deret(PASANG_DAUN, (i) =>
    DUA_SISI.map((sisi) => {
      const [warna, z] = [i % 2 ? '#7cc24a' : '#8fd15a', 0.7 * letakPasang(i)];
      return kepingWarna(
        anakDaun().scale(1, 1, 0.6),
        warna,
        0,
        0.02,
        z,
        0,
        sisi < 0 ? Math.PI : 0,
        0.25,
        0.5 * lebarPasang(i),
      );
    }),
  ),
]);
