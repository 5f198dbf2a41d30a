import {
  AdditiveBlending,
  BufferAttribute,
  type ColorRepresentation,
  ConeGeometry,
  Mesh,
  MeshBasicMaterial,
} from 'three';

export const NAMA_API = 'api';

/**
 * A flame that reaches towards +x from its place, `meruncing` to a tip or `melebar` from one. Its length is its
 * `scale.y`, so that whoever flickers it leaves its root at the nozzle.
 */
export function buatApi(
  warna: ColorRepresentation,
  jari: number,
  panjang: number,
  sisi: number,
  arah: 'meruncing' | 'melebar',
  opacity = 1,
): Mesh {
  const geometri = new ConeGeometry(jari, panjang, sisi, 4, true).translate(0, panjang / 2, 0);
  if (arah === 'melebar') geometri.rotateX(Math.PI).translate(0, panjang, 0);
  // Light that is added fades out by growing dark.
  const terang = Float32Array.from({ length: 3 * geometri.attributes.position.count }, (_, i) => {
    const maju = geometri.attributes.position.getY(Math.floor(i / 3)) / panjang;
    return 1 - 0.85 * maju ** 1.5;
  });
  geometri.setAttribute('color', new BufferAttribute(terang, 3));
  const bahan = new MeshBasicMaterial({
    color: warna,
    transparent: true,
    opacity,
    blending: AdditiveBlending,
    depthWrite: false,
    vertexColors: true,
  });
  const api = new Mesh(geometri, bahan);
  api.name = NAMA_API;
  api.rotation.z = -Math.PI / 2;
  return api;
}
