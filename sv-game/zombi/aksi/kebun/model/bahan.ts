/*
 * Supplies the materials for this folder's meshes and sprites, with two kinds of ownership. The
 * getters pass fixed parameters to the kit's helpers or to a keyed cache, and their results are
 * shared, so fading or disposing of one would reach everything that wears it. The makers build a
 * new MeshBasicMaterial on every call, each refining the result of the one before: additive ring,
 * double-sided glow, normally blended veil, textured wall. The two lists at the end call the
 * getters for plain and for instanced meshes; the sprite's material is in neither.
 */
import {
  AdditiveBlending,
  BackSide,
  DoubleSide,
  type Material,
  MeshBasicMaterial,
  type MeshStandardMaterialParameters,
  NormalBlending,
  SpriteMaterial,
} from 'three';
import { bahanTepi, bahanWarnaVerteks, bahanZombi, cacheBahan, teksturBintik, WARNA_TIM_ZOMBI } from '../../../kit';
import { teksturBalon, teksturGradasi, teksturMertua } from './tekstur';

const TERANG = WARNA_TIM_ZOMBI.kebun.terang;

/** Glows are drawn after the particles. */
export const URUTAN_CAHAYA = 11;

/** A material that serves plain and instanced meshes would change shaders at every draw: the crowds have their own. */
const INSTANS = { name: 'kebun:instans' } as const;

/**
 * The base is white because vertex colours multiply it, so the painted colours come through
 * unaltered. `tambahan` is spread last and wins over the roughness given here.
 */
const bertepi = (tepi: string, kuat: number, roughness: number, tambahan?: MeshStandardMaterialParameters) =>
  bahanTepi('#ffffff', tepi, kuat, { vertexColors: true, roughness, ...tambahan });

export const bahanProp = () => bertepi(TERANG, 0.42, 0.6);
export const bahanKusam = () => bertepi(TERANG, 0.22, 0.7);
export const bahanAwan = () => bertepi(TERANG, 0.16, 0.95, { emissive: '#5c6356' });
export const bahanSeludangLuar = () => bertepi('#d8e86a', 0.18, 0.62);
/**
 * Draws back faces only, so it lines the inside of a shell and vanishes when seen from outside.
 */
export const bahanSeludangDalam = () => bahanZombi('#5e1630', { roughness: 0.75, side: BackSide });
export const bahanKuncup = () => bertepi('#d8e86a', 0.2, 0.62);
export const bahanDaunKecil = () => bertepi(TERANG, 0.3, 0.62);
export const bahanTongkol = () => bahanWarnaVerteks({ roughness: 0.85 });
export const bahanGundukan = () => bahanWarnaVerteks({ roughness: 0.95 });
/**
 * The negative offset pulls the depth towards the camera, so a surface lying almost flush with
 * another does not flicker against it.
 */
export const bahanRetak = () => bahanWarnaVerteks({ roughness: 0.95, polygonOffset: true, polygonOffsetFactor: -2 });
export const bahanBintang = () => bahanZombi('#ffd84a', { emissive: '#664400', roughness: 0.4 });
export const bahanKerupuk = () =>
  bahanZombi('#ffffff', {
    roughness: 0.8,
    emissive: '#5a4a2c',
    map: teksturBintik('kerupukKebun', '#f3d9a0', '#d1a865', 110, 128, 3),
  });

/**
 * Differs from `bahanProp` in its name alone; a change to the look of one belongs in both.
 */
export const bahanPropInstans = () => bertepi(TERANG, 0.42, 0.6, INSTANS);
export const bahanKusamInstans = () => bertepi(TERANG, 0.22, 0.7, INSTANS);
/**
 * Vertex colours stay off: the blade geometry carries no colour attribute, and the map paints it
 * instead.
 */
export const bahanBilah = () =>
  bahanTepi('#ffffff', TERANG, 0.32, { roughness: 0.55, emissive: '#16300f', map: teksturMertua() });
export const bahanBurung = () => bahanWarnaVerteks({ roughness: 0.7, ...INSTANS });
export const bahanTangkai = () => bahanZombi('#5f9e3a', { roughness: 0.7, ...INSTANS });
export const bahanBolaBunga = () => bertepi('#ffc2e2', 0.25, 0.6);
export const bahanPadi = () => bertepi('#d9e070', 0.2, 0.75, { side: DoubleSide });
export const bahanAnakDaun = () => bahanTepi('#ffffff', TERANG, 0.3, { roughness: 0.62, side: DoubleSide });
export const bahanSerpihDaun = () => bahanZombi('#ffffff', { roughness: 0.7, side: DoubleSide, ...INSTANS });
export const bahanGumpal = () => bahanZombi('#ffffff', { roughness: 0.9, ...INSTANS });

export const bahanBalon = () =>
  cacheBahan('kebun:balon', () => new SpriteMaterial({ map: teksturBalon(), depthWrite: false }));

// What begins with `buat` is its maker's own, to fade and to free.

export const buatBahanCincin = (color: string, opacity: number) =>
  new MeshBasicMaterial({ color, opacity, transparent: true, blending: AdditiveBlending, depthWrite: false });

export function buatBahanCahaya(warna: string, opacity = 0.8): MeshBasicMaterial {
  const bahan = buatBahanCincin(warna, opacity);
  // Three.js draws a transparent double-sided material in two passes, back faces and then front.
  // Added light sums to the same in either order, so one pass is enough.
  bahan.setValues({ side: DoubleSide, forceSinglePass: true });
  return bahan;
}

/** Not additive, for what must stay green: added to the sunlit road, green burns out to a pale yellow. */
export function buatBahanTabir(warna: string): MeshBasicMaterial {
  // Starts at opacity 0, so nothing shows until the owner raises it.
  const bahan = buatBahanCahaya(warna, 0);
  bahan.blending = NormalBlending;
  return bahan;
}

export function buatBahanDinding(): MeshBasicMaterial {
  // Inherits the veil's opacity of 0 and its double sides, so the wall shows from within as well.
  // Disposing of this material does not dispose of its map.
  const bahan = buatBahanTabir('#d8e86a');
  bahan.map = teksturGradasi();
  return bahan;
}

/**
 * Comes from a maker but goes into the cache, so it is shared like the getters' materials and
 * keeps its opacity of 0.55.
 */
export const bahanCincinTunda = () => cacheBahan('kebun:cincinTunda', () => buatBahanCincin(TERANG, 0.55));

/** The cached materials of plain meshes, for compiling ahead. */
export const semuaBahanPolos = (): Material[] =>
  [
    ...[bahanProp, bahanKusam, bahanAwan, bahanSeludangLuar, bahanSeludangDalam, bahanKuncup, bahanDaunKecil],
    ...[bahanTongkol, bahanGundukan, bahanRetak, bahanBintang, bahanKerupuk, bahanCincinTunda],
  ].map((ambil) => ambil());

/** Those of instanced meshes. */
export const semuaBahanInstans = (): Material[] =>
  [
    ...[bahanPropInstans, bahanKusamInstans, bahanBilah, bahanBurung, bahanTangkai, bahanBolaBunga, bahanPadi],
    ...[bahanAnakDaun, bahanSerpihDaun, bahanGumpal],
  ].map((ambil) => ambil());
