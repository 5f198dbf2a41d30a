/*
 * Shapes the valley from one table of ellipsoids, used twice: bangunLembah draws them as hills,
 * and tinggiTanah computes their height for whoever plants on them. A change to the table
 * therefore moves both together.
 */
import { Color, Group, MeshStandardMaterial, PlaneGeometry, SphereGeometry } from 'three';
import { daftarMesh, pasangMesh, satukan } from '../../bersama/dunia/alat';
import { petaSlot, ulangUv } from './bahan';

/** Ellipsoids: centre, then radii. */
const BUKIT = [
  [-29, 2, -2, 18, 14, 22],
  [29, 2, -2, 18, 14, 22],
  [-45, 6, -30, 26, 22, 30],
  [45, 6, -30, 26, 22, 30],
  [-70, 2, -140, 70, 14, 30],
  [30, 1, -150, 90, 18, 34],
  [-20, 0, -190, 120, 26, 40],
  [90, 0, -200, 80, 30, 40],
] as const;

/** The height of the hills over a place, 0 where there is none. */
export function tinggiTanah(x: number, z: number): number {
  let tinggi = 0;
  for (const [bx, by, bz, rx, ry, rz] of BUKIT) {
    // What is left of 1 inside the hill's outline. At x -20, z -2 the first hill leaves 0.75, so
    // its height is 2 + 14 * 0.87, about 14.1. Where hills overlap, the highest counts.
    const sisa = 1 - ((x - bx) / rx) ** 2 - ((z - bz) / rz) ** 2;
    if (sisa > 0) tinggi = Math.max(tinggi, by + ry * Math.sqrt(sisa));
  }
  return tinggi;
}

export function bangunLembah(): Group {
  const peta = petaSlot('tanah', '#7f9a52');
  const lembah = new Group();
  const lantai = ulangUv(new PlaneGeometry(140, 100), 14, 10).rotateX(-Math.PI / 2);
  pasangMesh(lembah, lantai, new MeshStandardMaterial({ ...peta, color: new Color(0.5, 0.85, 0.42) }), [0, 0, 48]);
  const bahan = new MeshStandardMaterial({ ...peta, color: '#86B858', emissive: '#16260C' });
  for (const [x, y, z, rx, ry, rz] of BUKIT) {
    // A sphere of radius 1, so the scale is exactly the radii that tinggiTanah uses.
    pasangMesh(lembah, ulangUv(new SphereGeometry(1, 40, 20), 10, 10).scale(rx, ry, rz), bahan, [x, y, z]);
  }
  for (const mesh of daftarMesh(satukan(lembah))) Object.assign(mesh, { castShadow: false, receiveShadow: true });
  return lembah;
}
