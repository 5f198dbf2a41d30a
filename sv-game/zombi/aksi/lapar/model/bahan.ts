import { AdditiveBlending, DoubleSide, MeshStandardMaterial, type MeshStandardMaterialParameters } from 'three';
import { bahanDasar, bahanTepi, bahanZombi, cacheBahan, kunciBahan, teksturBintik } from '../../../kit';
import { WARNA } from './bentuk';

const TEMBUS = { transparent: true, depthWrite: false } as const;
const PENDAR = { ...TEMBUS, blending: AdditiveBlending } as const;

/** Where plain and instanced meshes wear one material, the latter ask with this name: it would swap shaders at each draw. */
export const INSTANS = 'instans';

const PIJAR = /* glsl */ `
#include <emissivemap_fragment>
totalEmissiveRadiance += 0.26 * diffuseColor.rgb;`;

/**
 * A material for painted models that glows a little in their own colours. Without it orange and cream sink into the
 * brown road, and turn olive on the side away from the sun, which is where the rides look from.
 */
export function bahanCerah(tambahan: MeshStandardMaterialParameters): MeshStandardMaterial {
  return cacheBahan(`lapar:cerah|${kunciBahan(tambahan)}`, () => {
    const bahan = new MeshStandardMaterial({ vertexColors: true, roughness: 0.62, ...tambahan });
    bahan.onBeforeCompile = (shader) => {
      shader.fragmentShader = shader.fragmentShader.replace('#include <emissivemap_fragment>', PIJAR);
    };
    bahan.customProgramCacheKey = () => 'zbCerah';
    return bahan;
  });
}

export const BAHAN_LAPAR = {
  cat: (name = '') => bahanCerah({ name }),
  dua: (name = '') => bahanCerah({ side: DoubleSide, name }),
  kaca: () =>
    bahanTepi('#f7dcae', WARNA.putih, 3, {
      ...TEMBUS,
      opacity: 0.3,
      roughness: 0.06,
      side: DoubleSide,
      forceSinglePass: true,
      vertexColors: true,
    }),
  teh: () => bahanZombi('#a8480c', { roughness: 0.25, transparent: true, opacity: 0.93, emissive: '#5a1c00' }),
  es: () => bahanZombi('#fff0cf', { transparent: true, opacity: 0.82, roughness: 0.1, emissive: '#6a8496' }),
  sedotan: () => bahanCerah({ color: WARNA.utama, roughness: 0.4 }),
  garis: () => bahanDasar('#ffb347', { ...PENDAR, opacity: 0.7 }),
  tahu: (name = '') =>
    bahanCerah({ map: teksturBintik('tahu', '#f2b33d', '#c8862a', 220), roughness: 0.55, emissive: '#2a1500', name }),
  etalase: () => bahanZombi('#d8eef5', { ...TEMBUS, opacity: 0.35, roughness: 0.05 }),
  logam: () => bahanZombi(WARNA.abu, { metalness: 0.6, roughness: 0.35 }),
  ekor: () => bahanCerah({ side: DoubleSide, roughness: 0.7 }),
  tali: (name = '') => bahanZombi(WARNA.krem, { roughness: 0.8, name }),
  cincin: () => bahanDasar(WARNA.putih, { ...PENDAR, toneMapped: false }),
  bakso: (name = '') =>
    bahanCerah({ map: teksturBintik('lapar:bakso', '#a07048', '#7d5233', 420, 128, 2.2), roughness: 0.6, name }),
  bus: () => bahanCerah({ roughness: 0.55, emissive: '#2a1608' }),
  kerupuk: (name = '') =>
    bahanCerah({ map: teksturBintik('kerupuk', '#f3d9a0', '#d8b46a', 140, 128, 5), roughness: 0.75, name }),
  serpihKerupuk: () => bahanCerah({ color: '#f3d9a0', roughness: 0.8 }),
};
