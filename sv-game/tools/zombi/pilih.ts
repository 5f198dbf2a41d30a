// Which objects of an action's scene belong to its picture: not its glows, its ground or what lies far off.
import {
  AdditiveBlending,
  Box3,
  Color,
  InstancedMesh,
  type Material,
  Matrix4,
  type Mesh,
  type Object3D,
  ShaderMaterial,
  Sphere,
  Sprite,
  Vector3,
} from 'three';
import type { Puncak } from './puncak';

const JARI_MAKS = 14;
const JARAK_MAKS = 18;

interface Calon {
  benda: Mesh;
  bola: Sphere;
}

/**
 * Glows, custom shaders and very faint materials are dropped whatever the action says. `tembus`
 * has to be false to drop the other transparent ones; leaving it out keeps them.
 */
function bahanDibuang(bahan: Material, { tembus, sembunyi }: Puncak) {
  const samar = bahan.transparent && (bahan.opacity < 0.3 || tembus === false);
  return bahan.blending === AdditiveBlending || bahan instanceof ShaderMaterial || samar || sembunyi?.(bahan);
}

/** Keeps the instances near the focus, the nearest first. */
function sisakanYangDekat(benda: InstancedMesh, fokus: Vector3, jarakMaks: number) {
  // All instances are read before any is written, because the writing below reuses the same slots.
  // Distances are taken in world space while the stored matrices stay local. For distances 5, 1
  // and 9 with a limit of 6, the first two slots get 1 and 5 and the count becomes 2.
  const dekat = Array.from({ length: benda.count }, (_, i) => {
    const [matriks, warna] = [new Matrix4(), new Color()];
    benda.getMatrixAt(i, matriks);
    if (benda.instanceColor) benda.getColorAt(i, warna);
    return {
      matriks,
      warna,
      jarak: benda.localToWorld(new Vector3().setFromMatrixPosition(matriks)).distanceTo(fokus),
    };
  })
    .filter(({ jarak }) => jarak <= jarakMaks)
    .sort((a, b) => a.jarak - b.jarak);
  for (const [i, { matriks, warna }] of dekat.entries()) {
    benda.setMatrixAt(i, matriks);
    if (benda.instanceColor) benda.setColorAt(i, warna);
  }
  benda.count = dekat.length;
  for (const atribut of [benda.instanceMatrix, benda.instanceColor]) if (atribut) atribut.needsUpdate = true;
}

/** In world space; empty when there is nothing to measure. */
function ukurBola(benda: Mesh): Sphere {
  if (benda instanceof Sprite) {
    const { x, y } = benda.getWorldScale(new Vector3());
    return new Sphere(benda.getWorldPosition(new Vector3()), 0.6 * Math.max(x, y));
  }
  // An instanced mesh has a sphere around all its instances, other meshes only that of their
  // geometry. It is computed anew on each call, since sisakanYangDekat may have changed the
  // instances in between.
  const pemilik = benda instanceof InstancedMesh ? benda : benda.geometry;
  pemilik.computeBoundingSphere();
  return pemilik.boundingSphere!.clone().applyMatrix4(benda.matrixWorld);
}

/**
 * A wide, thin sheet near the ground: less than 0.15 thick with its top below 0.6. Small flat
 * things, up to a radius of 1.2, are kept.
 */
function lempengTanah({ benda, bola }: Calon) {
  if (benda instanceof Sprite || bola.radius <= 1.2) return false;
  const { min, max } = new Box3().setFromObject(benda);
  return max.y - min.y < 0.15 && max.y < 0.6;
}

/**
 * The median keeps a few far-off objects from pulling the centre away, as a mean would. Of an even
 * number it takes the upper middle one: index 2 of four.
 */
function titikTengah(calon: readonly Calon[]) {
  const median = (sumbu: 'x' | 'y' | 'z') =>
    calon.map(({ bola }) => bola.center[sumbu]).sort((a, b) => a - b)[calon.length >> 1];
  return new Vector3(median('x'), median('y'), median('z'));
}

/** Hides what does not belong, and gives the box of the rest. */
export function pilihBenda(scene: Object3D, puncak: Puncak, fokus: Vector3 | null): Box3 {
  // Without a focus the action's `rf` is ignored and JARAK_MAKS applies.
  const rf = fokus ? puncak.rf : undefined;
  const calon: Calon[] = [];
  // By its layers, so that its children stay.
  const buang = (benda: Object3D) => benda.layers.disableAll();

  // The spheres are measured through world matrices, so these must be up to date before the walk.
  scene.updateMatrixWorld(true);
  scene.traverseVisible((objek) => {
    if (!('material' in objek)) return;
    const benda = objek as Mesh;
    // Of a mesh with several materials only the first is judged.
    if (bahanDibuang([benda.material].flat()[0], puncak)) return buang(benda);
    if (benda instanceof InstancedMesh && benda.count > 0 && fokus && rf) {
      const { center, radius } = ukurBola(benda);
      // Thins out the instances only when their common sphere reaches beyond `rf`. The sphere is
      // measured again afterwards for what is left.
      if (center.distanceTo(fokus) + radius > rf) sisakanYangDekat(benda, fokus, rf + 0.6);
    }
    const satu = { benda, bola: ukurBola(benda) };
    const { radius, center } = satu.bola;
    // Written as a negation so that NaN fails too. Such an object is neither hidden nor counted in
    // the box.
    if (!(radius > 0 && Number.isFinite(radius))) return;
    if (lempengTanah(satu) || radius > JARI_MAKS || center.y < -1.5) buang(benda);
    else calon.push(satu);
  });

  const acuan = fokus ?? titikTengah(calon);
  const kotak = new Box3();
  for (const { benda, bola } of calon) {
    // With a focus, half the radius is forgiven, so large things may reach in: at `rf` 3.6, a
    // centre 4.5 away with radius 2 counts as 3.5 and stays.
    const jarak = bola.center.distanceTo(acuan) - (fokus ? bola.radius / 2 : 0);
    if (jarak > (rf ?? JARAK_MAKS)) buang(benda);
    else kotak.union(new Box3().setFromCenterAndSize(bola.center, new Vector3().setScalar(1.6 * bola.radius)));
  }
  return kotak;
}
