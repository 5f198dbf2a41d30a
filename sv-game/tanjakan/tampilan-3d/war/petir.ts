/*
 * Builds a glowing tube whose buffers are made once and whose vertices sambar rewrites in place. A
 * strike scatters the control points between two places, samples the smooth curve through them and
 * puts a ring of vertices round each sample. The indices never change, so a strike needs no new
 * geometry.
 */
import {
  AdditiveBlending,
  BufferAttribute,
  BufferGeometry,
  CatmullRomCurve3,
  DynamicDrawUsage,
  Mesh,
  MeshBasicMaterial,
  Vector3,
} from 'three';
import { acakSekitar } from '../../../shared/acak';

const TITIK = 10;
/**
 * With 9 spans between the 10 control points, 18 segments put every second ring on a control
 * point.
 */
const RUAS = 18;
const SISI = 4;

/** One bolt of lightning: a thin tube that is bent anew each time it strikes. */
export function buatPetir(warna: number) {
  const kurva = new CatmullRomCurve3(Array.from({ length: TITIK }, () => new Vector3()));
  const posisi = new BufferAttribute(new Float32Array(3 * (RUAS + 1) * SISI), 3).setUsage(DynamicDrawUsage);
  const urutan: number[] = [];
  for (let i = 0; i < RUAS; i++) {
    for (let k = 0; k < SISI; k++) {
      const a = i * SISI + k;
      // The remainder closes the ring: at i = 0 and k = 3, a is 3 and b is 0.
      const b = i * SISI + ((k + 1) % SISI);
      urutan.push(a, b, a + SISI, b, b + SISI, a + SISI);
    }
  }
  const geometri = new BufferGeometry().setAttribute('position', posisi).setIndex(urutan);
  const bahan = new MeshBasicMaterial({
    color: warna,
    transparent: true,
    opacity: 0.9,
    depthWrite: false,
    fog: false,
    blending: AdditiveBlending,
  });
  const petir = new Mesh(geometri, bahan);
  // The bounds that three.js computes once would not follow the rewritten vertices, and the bolt
  // could vanish while in view.
  petir.frustumCulled = false;
  petir.renderOrder = 24;
  const p = new Vector3();

  return Object.assign(petir, {
    sambar(dari: Vector3, ke: Vector3, tebal: number, liar: number) {
      for (const [i, titik] of kurva.points.entries()) {
        const u = i / (TITIK - 1);
        // Practically zero at both ends, so the bolt keeps the heights of dari and ke there and
        // strays most in the middle.
        const bebas = liar * Math.sin(Math.PI * u);
        titik.lerpVectors(dari, ke, u);
        titik.y += acakSekitar(0.5 * bebas);
        titik.z = 1.2 + acakSekitar(0.3 * bebas);
      }
      // It runs along the road, so that its cross-section may stand upright.
      for (let i = 0, n = 0; i <= RUAS; i++) {
        kurva.getPoint(i / RUAS, p);
        for (let k = 0; k < SISI; k++, n++) {
          const sudut = (2 * Math.PI * k) / SISI;
          posisi.setXYZ(n, p.x, p.y + tebal * Math.cos(sudut), p.z + tebal * Math.sin(sudut));
        }
      }
      posisi.needsUpdate = true;
      bahan.opacity = 0.45 + 0.5 * Math.random();
    },
  });
}
