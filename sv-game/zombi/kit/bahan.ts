import {
  Color,
  type ColorRepresentation,
  MeshBasicMaterial,
  type MeshBasicMaterialParameters,
  MeshStandardMaterial,
  type MeshStandardMaterialParameters,
} from 'three';
import { cacheBahan, kunciBahan } from './cache';
import { WARNA_TIM_ZOMBI } from './palet';

// Equal arguments give the very same material. Whoever changes one while the game runs makes his own instead.

type Tambahan = MeshStandardMaterialParameters;

const standar = (color: ColorRepresentation, tambahan?: Tambahan): Tambahan => ({
  color,
  roughness: 0.62,
  metalness: 0,
  ...tambahan,
});

export function bahanZombi(warna: ColorRepresentation, tambahan?: Tambahan): MeshStandardMaterial {
  const parameter = standar(warna, tambahan);
  return cacheBahan(`standar|${kunciBahan(parameter)}`, () => new MeshStandardMaterial(parameter));
}

/** Unlit. */
export function bahanDasar(color: ColorRepresentation, tambahan?: MeshBasicMaterialParameters): MeshBasicMaterial {
  const parameter = { color, ...tambahan };
  return cacheBahan(`dasar|${kunciBahan(parameter)}`, () => new MeshBasicMaterial(parameter));
}

/** For models of `gabungKeping`. */
export const bahanWarnaVerteks = (tambahan?: Tambahan) => bahanZombi('#ffffff', { vertexColors: true, ...tambahan });

/** The rim light of one material; a change shows in the next frame. */
export interface CahayaTepi {
  /** Colour times strength. */
  warna: { value: Color };
  pangkat: { value: number };
}
export type BahanTepi = MeshStandardMaterial & { userData: { tepi: CahayaTepi } };

const TEPI = /* glsl */ `
#include <emissivemap_fragment>
totalEmissiveRadiance += uTepi * pow(1.0 - clamp(abs(dot(normal, normalize(vViewPosition))), 0.0, 1.0), uPangkatTepi);`;

/** Lets what is seen edge-on glow. A clone of the material, and a model merged by `padatkan`, lose it. */
function pasangCahayaTepi(
  bahan: MeshStandardMaterial,
  warna: ColorRepresentation = WARNA_TIM_ZOMBI.kebun.terang,
  kuat = 0.6,
  pangkat = 2.5,
): BahanTepi {
  const tepi: CahayaTepi = { warna: { value: new Color(warna).multiplyScalar(kuat) }, pangkat: { value: pangkat } };
  bahan.onBeforeCompile = (shader) => {
    Object.assign(shader.uniforms, { uTepi: tepi.warna, uPangkatTepi: tepi.pangkat });
    const badan = shader.fragmentShader.replace('#include <emissivemap_fragment>', TEPI);
    shader.fragmentShader = `uniform vec3 uTepi;\nuniform float uPangkatTepi;\n${badan}`;
  };
  bahan.customProgramCacheKey = () => 'zbTepi';
  return Object.assign(bahan, { userData: { ...bahan.userData, tepi } });
}

export function bahanTepi(
  warna: ColorRepresentation,
  warnaTepi: ColorRepresentation = WARNA_TIM_ZOMBI.kebun.terang,
  kuat = 0.6,
  tambahan?: Tambahan,
): BahanTepi {
  const parameter = standar(warna, tambahan);
  return cacheBahan(`tepi|${kunciBahan({ ...parameter, warnaTepi, kuat })}`, () =>
    pasangCahayaTepi(new MeshStandardMaterial(parameter), warnaTepi, kuat),
  );
}
