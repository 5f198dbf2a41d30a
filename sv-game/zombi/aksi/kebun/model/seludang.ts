/*
 * Morphs a ruffled funnel between two shapes on the processor. One grid of points is run through
 * two profiles, which gives two sets of positions and normals with the same order of points. The
 * first set also fills the buffers that are drawn, and atur overwrites those with a blend of both
 * sets, then adds the ripple on top. The colours are written once and do not change with the
 * opening.
 */
import { BufferGeometry, DynamicDrawUsage, Float32BufferAttribute, Sphere, Vector3 } from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { deret } from '../../../kit';
import { campurWarna } from './pahat';

const { PI, sin, cos } = Math;
/**
 * Steps round and up: 57 points in each of 21 rings, 1197 in all.
 */
const [KELILING, NAIK] = [56, 20];
/** Points in a ring; the seam is there twice. */
const BARIS = KELILING + 1;

interface Titik {
  /** Its part of the height, its angle, and how much of the frill it is. */
  bagian: number;
  sudut: number;
  rumbai: number;
}
/**
 * Gives the radius and height of a point. Multiples of sudut inside a sine or cosine must be whole
 * numbers, or the two points at the seam come apart.
 */
type Profil = (titik: Titik) => [jari: number, y: number];

/**
 * The sine's argument stays between 0.18 and 0.98 of PI, so its base is positive and the
 * fractional power cannot give NaN.
 */
const kuncup: Profil = ({ bagian, sudut, rumbai }) => [
  0.06 + 0.82 * sin(PI * (0.18 + 0.8 * bagian)) ** 0.85 * (1 - 0.62 * bagian) + 0.05 * rumbai * sin(9 * sudut),
  0.25 + 5.2 * bagian,
];

const mekar: Profil = ({ bagian, sudut, rumbai }) => [
  0.75 + 3.25 * bagian ** 1.65 + 0.48 * rumbai * sin(9 * sudut) + 0.06 * Math.sqrt(1 - bagian) * cos(26 * sudut),
  0.25 + 4.5 * bagian - 1.1 * bagian ** 4 + 0.36 * rumbai * cos(9 * sudut + 0.5) - 0.25 * rumbai,
];

function warna({ bagian, sudut }: Titik): number[] {
  let cat = campurWarna('#7a1e3a', '#5e1430', (bagian - 0.62) / 0.38);
  if (bagian < 0.42) cat = campurWarna('#9aa04a', '#c2c46a', bagian / 0.42);
  else if (bagian < 0.62) cat = campurWarna('#c2c46a', '#7a1e3a', (bagian - 0.42) / 0.2);
  return cat.multiplyScalar(0.85 + 0.15 * cos(26 * sudut)).toArray();
}

function bangun(kisi: readonly Titik[], profil: Profil): BufferGeometry {
  const geometri = new BufferGeometry().setIndex(
    deret(NAIK * KELILING, (petak) => {
      // Skips the seam's second point: cell 55 starts at point 55, but cell 56 starts the next
      // ring at 57.
      const i = petak + Math.floor(petak / KELILING);
      return [i, i + BARIS, i + 1, i + 1, i + BARIS, i + BARIS + 1];
    }),
  );
  const letak = kisi.flatMap((titik) => {
    const [jari, y] = profil(titik);
    return [jari * cos(titik.sudut), y, jari * sin(titik.sudut)];
  });
  geometri.setAttribute('position', new Float32BufferAttribute(letak, 3)).computeVertexNormals();
  const { normal } = geometri.attributes;
  // The seam's two points share a place but not their triangles, so their normals differ; giving
  // both the average hides the crease.
  for (let i = 0; i < kisi.length; i += BARIS) {
    const lain = new Vector3().fromBufferAttribute(normal, i + KELILING);
    const { x, y, z } = new Vector3().fromBufferAttribute(normal, i).add(lain).normalize();
    normal.setXYZ(i, x, y, z).setXYZ(i + KELILING, x, y, z);
  }
  return geometri;
}

/** The corpse flower's spathe, which changes from bud to bloom in its own buffers. Its maker frees `geometri`. */
export function buatSeludang() {
  const kisi = deret(BARIS * (NAIK + 1), (i): Titik => {
    const bagian = Math.floor(i / BARIS) / NAIK;
    // The frill is 0 up to 0.55 of the height, 0.25 at 0.775 and 1 at the rim.
    return { bagian, sudut: ((i % BARIS) / KELILING) * 2 * PI, rumbai: Math.max(0, (bagian - 0.55) / 0.45) ** 2 };
  });
  const geometri = bangun(kisi, kuncup);
  const dari = geometri.attributes;
  const [letakKuncup, normalKuncup] = [dari.position.array, dari.normal.array];
  const ke = bangun(kisi, mekar).attributes;
  // Float32BufferAttribute copies its array, so the bud's values survive as the start of later
  // blends.
  const letak = new Float32BufferAttribute(letakKuncup, 3).setUsage(DynamicDrawUsage);
  const normal = new Float32BufferAttribute(normalKuncup, 3).setUsage(DynamicDrawUsage);
  geometri.setAttribute('position', letak).setAttribute('normal', normal);
  geometri.setAttribute('color', new Float32BufferAttribute(kisi.flatMap(warna), 3));
  // Set by hand because the points move: the bud is 5.45 high and the bloom's rim stays within
  // about 6.1 of the origin, ripple included.
  geometri.boundingSphere = new Sphere(new Vector3(), 7);
  let terakhir = 0;

  function riakkan(buka: number, jam: number) {
    for (let i = 0; i < kisi.length; i++) {
      const ombak = 0.14 * kisi[i].rumbai * buka * sin(3 * kisi[i].sudut - 2.2 * jam);
      const lebar = 1 + 0.3 * ombak;
      letak.setXYZ(i, letak.getX(i) * lebar, letak.getY(i) + ombak, letak.getZ(i) * lebar);
    }
  }

  /** 0 is the bud and 1 the bloom; from half open on, its frills ripple. */
  function atur(buka: number, jam: number) {
    // Above half open the ripple depends on the time, so a still buka must not skip the work
    // there.
    if (buka <= 0.5 && Math.abs(buka - terakhir) < 1e-4) return;
    terakhir = buka;
    const bagian = jepitSatu(buka);
    // Rewriting from the two fixed shapes also wipes the last ripple, which riakkan multiplies in
    // place and would otherwise pile up.
    for (let i = 0; i < letak.array.length; i++) {
      letak.array[i] = campur(letakKuncup[i], ke.position.array[i], bagian);
      normal.array[i] = campur(normalKuncup[i], ke.normal.array[i], bagian);
    }
    if (buka > 0.5) riakkan(buka, jam);
    letak.needsUpdate = normal.needsUpdate = true;
  }

  return { geometri, atur };
}
