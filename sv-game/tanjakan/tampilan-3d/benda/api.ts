import {
  AdditiveBlending,
  BufferAttribute,
  type BufferGeometry,
  type ColorRepresentation,
  ConeGeometry,
  Mesh,
  MeshBasicMaterial,
  type Object3D,
} from 'three';
import { taruh } from '../bantu';

const NAMA_API = 'api';

/** The flames of a model, in the order in which they were lit. */
export const cariApi = (model: Object3D) => model.getObjectsByProperty('name', NAMA_API) as Mesh[];

/** Lets a shape of added light that begins at y = 0 fade out along its length: there it grows dark. */
export function pudarkan(geometri: BufferGeometry, panjang: number): void {
  const { position } = geometri.attributes;
  const terang = new Float32Array(3 * position.count);
  for (let i = 0; i < position.count; i++) {
    terang.fill(1 - 0.85 * Math.abs(position.getY(i) / panjang) ** 1.5, 3 * i, 3 * i + 3);
  }
  geometri.setAttribute('color', new BufferAttribute(terang, 3));
}

/**
 * Lights a flame that reaches from (x, y) towards +x, `meruncing` to a tip or `melebar` from one. Its length is its
 * `scale.y`, so that whoever flickers it leaves its root at the nozzle.
 */
export function pasangApi(
  induk: Object3D,
  x: number,
  y: number,
  warna: ColorRepresentation,
  jari: number,
  panjang: number,
  sisi: number,
  arah: 'meruncing' | 'melebar',
  opacity = 1,
): void {
  const geometri = new ConeGeometry(jari, panjang, sisi, 4, true).translate(0, panjang / 2, 0);
  if (arah === 'melebar') geometri.rotateX(Math.PI).translate(0, panjang, 0);
  pudarkan(geometri, panjang);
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
  taruh(induk, api, x, y, 0, -Math.PI / 2);
}
