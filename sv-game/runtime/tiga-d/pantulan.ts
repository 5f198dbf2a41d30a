import {
  Color,
  type ColorRepresentation,
  type MeshStandardMaterial,
  type WebGLProgramParametersWithUniforms,
} from 'three';

/** What merged models mirror: the sky from its top to the horizon, and the ground. One set for all of them. */
const seragam = {
  uPantulAtas: { value: new Color(0x5fb6ff) },
  uPantulUfuk: { value: new Color(0xcfeeff) },
  uPantulBawah: { value: new Color(0x808080) },
  uPantulKuat: { value: 0.6 },
};

const FUNGSI = /* glsl */ `
#include <common>
uniform vec3 uPantulAtas;
uniform vec3 uPantulUfuk;
uniform vec3 uPantulBawah;
uniform float uPantulKuat;
vec3 pantulan(vec3 arah, float kasar) {
  float y = transformDirectionByInverseViewMatrix(arah, viewMatrix).y;
  vec3 langit = mix(uPantulUfuk, uPantulAtas, clamp(y, 0.0, 1.0));
  return uPantulKuat * mix(uPantulBawah, langit, smoothstep(-0.04 - kasar, 0.04 + kasar, y));
}`;
const CAHAYA = /* glsl */ `
#include <lights_fragment_maps>
irradiance += PI * pantulan(geometryNormal, 1.0);
radiance += pantulan(reflect(-geometryViewDir, geometryNormal), material.roughness);
#ifdef USE_CLEARCOAT
clearcoatRadiance += pantulan(reflect(-geometryViewDir, geometryClearcoatNormal), material.clearcoatRoughness);
#endif`;

/**
 * Lets paint, glass and chrome mirror the world around them. Three colours stand for a picture of it: a picture would
 * have to be blurred anew for every theme, which takes a phone longer than the rest of the scene.
 */
export function pasangPantulan(shader: WebGLProgramParametersWithUniforms): void {
  Object.assign(shader.uniforms, seragam);
  shader.fragmentShader = shader.fragmentShader
    .replace('#include <common>', FUNGSI)
    .replace('#include <lights_fragment_maps>', CAHAYA);
}

/** The same for a material that has no other changes to its shader. */
export function berkilau<T extends MeshStandardMaterial>(bahan: T): T {
  bahan.onBeforeCompile = pasangPantulan;
  bahan.customProgramCacheKey = () => 'berkilau';
  return bahan;
}

const ABU = new Color(0x9a9a9a);

/** The colours of a world: the sky at its top and at the horizon, and the ground. */
export interface WarnaDunia {
  langit: readonly ColorRepresentation[];
  tanah: ColorRepresentation;
}

/** This world is what they mirror from now on. */
export function warnaiPantulan({ langit, tanah }: WarnaDunia): void {
  seragam.uPantulAtas.value.set(langit[0]);
  seragam.uPantulUfuk.value.set(langit[1]);
  // A meadow in its full colour would turn white paint green.
  seragam.uPantulBawah.value.set(tanah).lerp(ABU, 0.7);
}

/** Darkness of a storm, 0 to 1. */
export function gelapkanPantulan(tingkat: number): void {
  seragam.uPantulKuat.value = 0.6 * (1 - 0.6 * tingkat);
}
