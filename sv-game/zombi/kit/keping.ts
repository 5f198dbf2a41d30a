import {
  BufferAttribute,
  type BufferGeometry,
  Color,
  type ColorRepresentation,
  Euler,
  Matrix4,
  Quaternion,
  Vector3,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';

/** A solid of one colour at its place in a model: scaled, then turned, then moved. It uses up the geometry. */
export function kepingWarna(
  geometri: BufferGeometry,
  warna: ColorRepresentation,
  x = 0,
  y = 0,
  z = 0,
  rx = 0,
  ry = 0,
  rz = 0,
  sx = 1,
  sy = sx,
  sz = sx,
): BufferGeometry {
  const keping = geometri.index ? geometri.toNonIndexed() : geometri;
  if (keping !== geometri) geometri.dispose();
  const titik = keping.attributes.position.count;
  const cat = new Color(warna);
  const isi = new Float32Array(3 * titik);
  for (let i = 0; i < titik; i++) cat.toArray(isi, 3 * i);
  keping.setAttribute('color', new BufferAttribute(isi, 3));
  if (!keping.attributes.uv) keping.setAttribute('uv', new BufferAttribute(new Float32Array(2 * titik), 2));
  if (!keping.attributes.normal) keping.computeVertexNormals();
  const putar = new Quaternion().setFromEuler(new Euler(rx, ry, rz));
  return keping.applyMatrix4(new Matrix4().compose(new Vector3(x, y, z), putar, new Vector3(sx, sy, sz)));
}

/** The pieces as one geometry, which is one draw. It uses them up. */
export function gabungKeping(keping: BufferGeometry[]): BufferGeometry {
  const model = mergeGeometries(keping, false);
  for (const satu of keping) satu.dispose();
  model.computeBoundingSphere();
  return model;
}

/** Left and right, for the parts that a model has twice. */
export const DUA_SISI = [-1, 1] as const;

/** What `buat` gives for 0 to n - 1, as one list. */
export const deret = <T>(n: number, buat: (i: number) => T | T[]): T[] =>
  Array.from({ length: n }, (_, i) => i).flatMap(buat);
