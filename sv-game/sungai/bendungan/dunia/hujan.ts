import { BufferAttribute, BufferGeometry, DynamicDrawUsage, LineBasicMaterial, LineSegments } from 'three';
import type { Tiga } from '../../bersama/dunia/alat';

interface OpsiHujan {
  banyak: number;
  warna: string;
  /** The upper end of one streak, and the way to its lower end. */
  letak(): Tiga;
  garis: Tiga;
  /** m/s. */
  laju: number;
  /** A streak whose upper end falls below `dasar` starts again `tinggi` higher. */
  dasar: number;
  tinggi: number;
}

/** Falling streaks in one draw. */
export function buatHujan({ banyak, warna, letak, garis, laju, dasar, tinggi }: OpsiHujan) {
  const titik = new Float32Array(6 * banyak);
  for (let i = 0; i < banyak; i++) {
    const [x, y, z] = letak();
    titik.set([x, y, z, x + garis[0], y + garis[1], z + garis[2]], 6 * i);
  }
  const atribut = new BufferAttribute(titik, 3).setUsage(DynamicDrawUsage);
  const mesh = new LineSegments(
    new BufferGeometry().setAttribute('position', atribut),
    new LineBasicMaterial({ color: warna, transparent: true, opacity: 0, depthWrite: false }),
  );
  mesh.frustumCulled = false;
  return {
    mesh,
    turun(dt: number) {
      for (let i = 1; i < titik.length; i += 6) {
        titik[i] -= laju * dt;
        while (titik[i] < dasar) titik[i] += tinggi;
        titik[i + 3] = titik[i] + garis[1];
      }
      atribut.needsUpdate = true;
    },
  };
}
