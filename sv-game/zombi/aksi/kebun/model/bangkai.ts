/*
 * Builds the geometry of a giant flower and the broken ground around it: spike, base leaves,
 * cracked disc, ring of clods, an open cylinder and a small closed bud. Each shape is made on its
 * first call and then kept; the painted ones are merged from coloured pieces. Irregular shapes
 * draw from a generator started at a fixed number, so an extra draw in the middle changes every
 * piece after it.
 */
import {
  BoxGeometry,
  CircleGeometry,
  CylinderGeometry,
  DodecahedronGeometry,
  LatheGeometry,
  SphereGeometry,
  Vector2,
  type Vector3,
} from 'three';
import { buatAcak } from '../../../../runtime/tiga-d/kit';
import { deret, kepingWarna } from '../../../kit';
import { antara, sudutAcak } from '../undi';
import { bentuk, campurWarna, kepingGradasi, lenturkan, model } from './pahat';

const { PI, sin, cos } = Math;

/**
 * Gives a bump height from -1 to 1. The angle is multiplied by whole numbers, so the pattern meets
 * itself at the seam. Only angle and height count, so moving a point straight out from the axis
 * leaves its value unchanged, and the spike's colours still match its bumps after bending.
 */
function benjol({ x, y, z }: Vector3) {
  const sudut = Math.atan2(z, x);
  return sin(9 * y + 5 * sudut) * sin(13 * sudut + 3 * y);
}

/** The flower's spike, three metres tall. */
export const geometriTongkol = model('tongkol', () => {
  const profil = deret(17, (i) => {
    const bagian = i / 16;
    // Rounds off the top 8 percent as a quarter ellipse. Both formulas give 0.32 at 0.92, so the
    // profile has no step there; the clamp keeps the square root from going negative.
    const ujung = Math.max(0, 1 - ((bagian - 0.92) / 0.08) ** 2);
    return new Vector2(bagian <= 0.92 ? 0.55 - 0.25 * bagian : 0.32 * Math.sqrt(ujung), 3 * bagian);
  });
  const tongkol = lenturkan(new LatheGeometry(profil, 26), (titik) => {
    // Bumps change the radius by up to 7 percent and die out over the last half metre: the factor
    // is 1 at y = 2.5, 0.5 at 2.75 and 0 at the tip.
    const lebar = 1 + 0.07 * benjol(titik) * Math.min(1, 2 * (3 - titik.y));
    titik.x *= lebar;
    titik.z *= lebar;
  });
  return [kepingGradasi(tongkol, (titik) => campurWarna('#30141c', '#4a2028', 0.5 + 0.5 * benjol(titik)))];
});

export const geometriDaunPangkal = model('daunPangkal', () =>
  deret(4, (i) => {
    // The leaf spans z from -0.1 to 3.1, so its root overlaps the centre. It is tilted before it
    // is turned, so every tip rises outward.
    const daun = new SphereGeometry(1, 12, 6).scale(0.45, 0.06, 1.6).translate(0, 0.15, 1.5);
    return kepingWarna(daun.rotateX(-0.25).rotateY((i * PI) / 2 + 0.4), i % 2 ? '#3d6e33' : '#2f5a2a');
  }),
);

export const geometriRetak = model('retak', () => {
  const acak = buatAcak(3);
  // Points 1 and 31 are the same place on the rim, and both take radius 0 of this list.
  const tepi = deret(30, () => antara(0.78, 1.08, acak));
  // Point 0 is the centre, and the last one closes the rim.
  const cakram = lenturkan(new CircleGeometry(1, 30), (titik, i) => titik.multiplyScalar(tepi[(i + 29) % 30]));
  return [
    kepingWarna(cakram.rotateX(-PI / 2), '#4a3020'),
    ...deret(12, (i) => {
      const panjang = antara(0.5, 1.1, acak);
      const garis = lenturkan(new BoxGeometry(panjang, 0.01, antara(0.05, 0.09, acak), 4), (titik) => {
        // It zigzags and runs out to a point.
        const bagian = titik.x / panjang + 0.5;
        // The four segments give `bagian` steps of 0.25, so the cosine changes sign at each joint.
        // `bagian` must be read before x is shifted, which puts the crack's start at 0.8, by the
        // disc's rim.
        titik.z = 1.5 * titik.z * (1 - bagian) + 0.04 * cos(4 * PI * bagian + i);
        titik.x += 0.8 + panjang / 2;
      });
      return kepingWarna(garis.rotateY((i / 12) * 2 * PI + 0.3 * acak()), '#2a1a10');
    }),
  ];
});

export const geometriGundukan = model('gundukan', () => {
  const acak = buatAcak(13);
  return deret(16, (i) => {
    const bongkah = new DodecahedronGeometry(antara(0.42, 0.62, acak))
      .rotateX(sudutAcak(acak))
      .rotateY(sudutAcak(acak));
    const [arah, jarak] = [(i / 16) * 2 * PI, antara(1, 1.35, acak)];
    const warna = i % 3 === 2 ? '#4a2e1c' : '#6b4428';
    // Flattened after its random turns, so each clod is low in height whatever its tilt.
    return kepingWarna(bongkah.scale(1, 0.7, 1), warna, jarak * cos(arah), 0.12, jarak * sin(arah));
  });
});

/** A ring of stench. */
export const geometriDinding = bentuk('dinding', () => new CylinderGeometry(1, 1, 1, 64, 1, true).translate(0, 0.5, 0));

/** The closed bud of the small prop. */
export const geometriKuncup = model('kuncup', () => {
  const profil = deret(11, (i) => {
    const bagian = i / 10;
    // The sine's argument stays between 0.15 and 0.95 of PI, so its base is positive and the
    // fractional power is defined. The radius runs from about 0.18 at the foot to 0.05 at the tip.
    return new Vector2(0.02 + 0.3 * sin(PI * (0.15 + 0.8 * bagian)) ** 0.8 * (1 - 0.6 * bagian), 0.95 * bagian);
  });
  return [kepingGradasi(new LatheGeometry(profil, 14), ({ y }) => campurWarna('#9aa04a', '#7a1e3a', y / 0.95))];
});
