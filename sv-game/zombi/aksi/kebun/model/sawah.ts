/*
 * Builds the shapes of a rice field out of small coloured solids. The shape exports are functions,
 * to be called for a geometry, and the colours belong to the pieces, so differently coloured parts
 * can share one material. The scarecrow and the rice stand on y = 0, while the hat and the bird
 * lie about their own origin and have to be lifted by the caller. The hat's height is in the
 * body's own units, so it must be multiplied by whatever scale the body gets.
 */
import { BoxGeometry, CapsuleGeometry, ConeGeometry, CylinderGeometry, SphereGeometry, TorusGeometry } from 'three';
import { buatAcak } from '../../../../runtime/tiga-d/kit';
import { DUA_SISI, deret, kepingWarna, WARNA_PROPERTI_ZOMBI } from '../../../kit';
import { antara } from '../undi';
import { campurWarna, kepingGradasi, model } from './pahat';

const { PI } = Math;
const { kayu, kayuGelap, biruKemeja, biruKemejaGelap, jerami, karung } = WARNA_PROPERTI_ZOMBI;

/** A scarecrow without its hat, about a metre tall. It faces -z. */
export const geometriOranganBadan = model('oranganBadan', () => [
  kepingWarna(new CylinderGeometry(0.025, 0.032, 0.62, 6), kayu, 0, 0.31),
  kepingWarna(new BoxGeometry(0.31, 0.31, 0.17), biruKemeja, 0, 0.55),
  kepingWarna(new CylinderGeometry(0.018, 0.018, 0.74, 5), kayu, 0, 0.64, 0, 0, 0, PI / 2),
  ...DUA_SISI.flatMap((sisi) => [
    kepingWarna(new BoxGeometry(0.308, 0.022, 0.178), biruKemejaGelap, 0, 0.53 + 0.06 * sisi),
    kepingWarna(new BoxGeometry(0.022, 0.308, 0.176), biruKemejaGelap, 0.075 * sisi, 0.55),
    kepingWarna(new BoxGeometry(0.17, 0.11, 0.13), biruKemeja, 0.23 * sisi, 0.64),
    kepingWarna(new ConeGeometry(0.055, 0.11, 6), jerami, 0.38 * sisi, 0.64, 0, 0, 0, (sisi * PI) / 2),
    kepingWarna(new ConeGeometry(0.035, 0.12, 5), jerami, 0.08 * sisi, 0.36, 0, PI, 0, 0.25 * sisi),
    // Button eyes: without a face nobody sees which way it has turned.
    kepingWarna(new SphereGeometry(0.02, 5, 3), '#2a1a10', 0.047 * sisi, 0.84, -0.108),
  ]),
  kepingWarna(new TorusGeometry(0.045, 0.008, 3, 5, PI), kayuGelap, 0, 0.805, -0.116, 0.3, 0, PI, 1, 0.7, 1),
  kepingWarna(new SphereGeometry(0.125, 10, 7).scale(1, 1.1, 1), karung, 0, 0.82),
  kepingWarna(new TorusGeometry(0.065, 0.013, 4, 8), '#b89a5a', 0, 0.72, 0, PI / 2),
]);

/** Where a scarecrow wears its hat. */
export const TINGGI_CAPING = 0.905;

/**
 * The brim is centred on y = 0. The open cone spans 0.005 to 0.145 and the knob starts at 0.14, so
 * the pieces overlap without a gap.
 */
export const geometriCaping = model('caping', () => [
  kepingWarna(new ConeGeometry(0.26, 0.14, 18, 1, true), jerami, 0, 0.075),
  kepingWarna(new CylinderGeometry(0.265, 0.265, 0.014, 18), '#b89b48'),
  kepingWarna(new ConeGeometry(0.03, 0.04, 6), '#9a7f3c', 0, 0.16),
]);

/** It flies towards -z; scaling its height beats its wings. */
export const geometriBurung = model('burung', () => [
  kepingWarna(new SphereGeometry(0.075, 8, 5).scale(0.85, 0.75, 1.5), '#8a6a48'),
  kepingWarna(new SphereGeometry(0.05, 6, 4), '#7a5a3a', 0, 0.03, -0.11),
  ...DUA_SISI.map((sisi) =>
    kepingWarna(new BoxGeometry(0.26, 0.012, 0.1), '#6e5034', 0.13 * sisi, 0.05, 0, 0, 0, 0.45 * sisi),
  ),
  kepingWarna(new BoxGeometry(0.06, 0.01, 0.1), '#6e5034', 0, 0, 0.13),
]);

/** A clump of ripe rice, about a metre tall. There are up to 1400 of it. */
export const geometriPadi = model('padi', () => {
  // Each leaf draws its height, lean and turn from this one generator, in that order, so an extra
  // draw shifts the leaves after it.
  const acak = buatAcak(17);
  // The two ramps meet at 0.55: 0.5 is 0.91 of the way to the light green, and 0.775 is half way
  // on to yellow.
  const warna = (bagian: number) =>
    bagian < 0.55
      ? campurWarna('#5e7f2e', '#9cbf3a', bagian / 0.55)
      : campurWarna('#9cbf3a', '#d9c24a', (bagian - 0.55) / 0.45);
  return [
    ...deret(11, (i) => {
      const tinggi = antara(0.74, 1.02, acak);
      // Three.js centres a cone on its middle; lifting it by half its height makes it lean about
      // its foot.
      const daun = new ConeGeometry(0.048, tinggi, 3, 2, true).translate(0, tinggi / 2, 0);
      // The colouring comes before the turns, because y / tinggi runs from 0 to 1 only while the
      // leaf is upright.
      return kepingGradasi(daun, ({ y }) => warna(y / tinggi))
        .rotateX(antara(0.1, 0.44, acak))
        .rotateY((i / 11) * 2 * PI + 0.5 * acak());
    }),
    ...deret(3, (i) =>
      kepingWarna(new CapsuleGeometry(0.03, 0.2, 1, 3), '#d9c24a', 0, 0.86, 0.12, 1).rotateY((i * 2 * PI) / 3),
    ),
  ];
});
