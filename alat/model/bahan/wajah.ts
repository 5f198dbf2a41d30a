import { DoubleSide, Mesh, MeshBasicMaterial, Raycaster, type Vector3 } from 'three';
import { type Bentuk, bulat, sapu, taruh, type V, vek } from './bentuk';

export const TINTA = '#1c1216';

/** Where a ray from inside a body leaves it, and the surface's direction there: the place for an eye or a spot. */
export function diKulit(badan: Bentuk, dari: V, arah: V): { di: Vector3; hadap: Vector3 } {
  const sinar = new Raycaster(vek(dari), vek(arah).normalize());
  const [kena] = sinar.intersectObject(new Mesh(badan, new MeshBasicMaterial({ side: DoubleSide })));
  if (!kena?.normal) throw new Error(`no skin from ${dari.join(', ')} toward ${arah.join(', ')}`);
  return { di: kena.point, hadap: kena.normal.negate().normalize() };
}

export interface OpsiMata {
  putih?: string;
  /** Shift of the pupil to the side, in radii. */
  lirik?: number;
  alis?: string;
  /** Slant of the brow: its end at +x rises by this many radii. */
  miring?: number;
  sisi?: number;
}

/** An eye that looks along +z, with a catch-light and perhaps a brow. */
export function mata(
  jari: number,
  { putih = '#fff', lirik = 0, alis, miring = 0, sisi = 12 }: OpsiMata = {},
): Bentuk[] {
  const bagian = [
    bulat([0, 0, 0], [1, 1.15, 0.5], putih, { sisi }),
    bulat([lirik, -0.08, 0.3], [0.6, 0.74, 0.32], TINTA, { sisi }),
    bulat([lirik - 0.2, 0.24, 0.56], [0.21, 0.24, 0.12], '#fff', { sisi: 6 }),
  ];
  if (alis)
    bagian.push(
      sapu(
        [
          [-0.95, 1.25 - miring, 0.1],
          [0, 1.45, 0.15],
          [0.95, 1.25 + miring, 0.1],
        ],
        [0.17, 0.24, 0.17],
        alis,
        { ruas: 4, sisi: 6, samping: [0, 1, 0] },
      ),
    );
  return taruh(bagian, { skala: jari });
}

export const pipi = (jari: number) => bulat([0, 0, 0], [jari, jari * 0.7, jari * 0.22], '#ff8f8f', { sisi: 10 });
