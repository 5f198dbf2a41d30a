import { Box3, type Camera, type Object3D, Sphere } from 'three';
import { buatPandangan } from '../pandangan';
import type { Aktor3d } from './aktor';
import type { BarisPendorong3d } from './tabel';

/** Moving parts and flames reach beyond the shape that a model has when it is measured. */
const KELUWESAN = 1.3;

export interface LuarLayar {
  /** After the camera has moved. */
  sembunyikan(): void;
  /** Right after the drawing: to its pool a hidden model is a free one. */
  pulihkan(): void;
}

/** Keeps the pushers that are outside the picture, shadow and all, from the renderer: they cost it no matrices. */
export function buatLuarLayar(semua: readonly Aktor3d[], kamera: Camera): LuarLayar {
  const pandangan = buatPandangan();
  const jangkauan = new Map<BarisPendorong3d, number>();
  const tersembunyi: Object3D[] = [];
  const bola = new Sphere();

  /** How far a model of this kind reaches from its origin at scale 1. */
  function ukur({ d, m }: Aktor3d) {
    new Box3().setFromObject(m).getBoundingSphere(bola);
    const jauh = (KELUWESAN * (bola.radius + bola.center.distanceTo(m.position))) / m.scale.x;
    jangkauan.set(d, jauh);
    return jauh;
  }

  return {
    sembunyikan() {
      pandangan.atur(kamera);
      for (const a of semua) {
        const { m } = a;
        if (!m.visible || m.scale.x === 0) continue;
        const jauh = jangkauan.get(a.d) ?? ukur(a);
        if (pandangan.kena(bola.set(m.position, jauh * m.scale.x))) continue;
        m.visible = false;
        tersembunyi.push(m);
      }
    },
    pulihkan() {
      for (const m of tersembunyi) m.visible = true;
      tersembunyi.length = 0;
    },
  };
}
