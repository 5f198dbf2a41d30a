/*
 * Builds the wheel of the car from simple shapes, merged by material so that a whole wheel takes
 * three meshes: tyre, rim and chrome.
 */
import { BoxGeometry, type BufferGeometry, CylinderGeometry, Group, type Material, Mesh, TorusGeometry } from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { FISIKA_MOBIL } from '../../../shared/tanjakan/tabel';

const silinder = (jari: number, lebar: number, sisi: number) =>
  new CylinderGeometry(jari, jari, lebar, sisi).rotateX(Math.PI / 2);

/**
 * Merging copies the vertices, so the source geometries can be freed at once.
 */
function satukan(material: Material, bagian: BufferGeometry[]): Mesh {
  const mesh = new Mesh(mergeGeometries(bagian), material);
  for (const satu of bagian) satu.dispose();
  return mesh;
}

/** A wheel with its axle along z and its hub cap towards +z: one mesh for each material. */
export function buatRodaHost3d(ban: Material, velg: Material, krom: Material): Group {
  const { rodaR } = FISIKA_MOBIL;
  // The outer edge lies at rodaR - 0.08 + 0.1, which is 0.02 beyond the tread.
  const pipi = (z: number) => new TorusGeometry(rodaR - 0.08, 0.1, 10, 36).translate(0, 0, z);
  // Five bars through the centre, 36 degrees apart, look like ten spokes.
  const jeruji = Array.from({ length: 5 }, (_, i) =>
    new BoxGeometry(0.07, 0.6, 0.06).rotateZ((i * Math.PI) / 5).translate(0, 0, 0.27),
  );
  const karet = satukan(ban, [silinder(rodaR, 0.5, 36), pipi(0.22), pipi(-0.22)]);
  karet.castShadow = true;
  const roda = new Group();
  roda.add(karet, satukan(velg, [silinder(0.36, 0.52, 18)]), satukan(krom, [silinder(0.12, 0.56, 12), ...jeruji]));
  return roda;
}
