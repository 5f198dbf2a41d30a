/*
 * Makes the materials that let one merged mesh still have moving parts and changing lights. Each
 * vertex carries the number of its part and of its glow, and the patched shaders look both up in
 * uniform tables. `buatKeadaanPadat` owns these tables for one model and returns a function that
 * fits a mesh with materials; from then on `ikuti` refills the tables before each draw of that
 * mesh.
 */
import {
  Matrix4,
  type Mesh,
  MeshBasicMaterial,
  MeshDepthMaterial,
  MeshPhysicalMaterial,
  type Object3D,
  type Texture,
  type WebGLProgramParametersWithUniforms,
} from 'three';
import { pasangPantulan } from '../pantulan';
import type { BahanPadat } from './geometri';

/** Entry 0 of both tables is what stays as it was built. */
export const MAKS_GERAK = 16;
/**
 * Both limits fix the size of the shader arrays, so the tables below must be built from the same
 * constants. Since entry 0 is taken, 7 changing materials fit.
 */
export const MAKS_NYALA = 8;

const VERTEKS = /* glsl */ `
attribute vec4 aSifat;
uniform mat4 uGerak[${MAKS_GERAK}];
`;
const VERTEKS_TERANG = /* glsl */ `
attribute vec4 aCahaya;
attribute vec2 aAtlas;
uniform vec3 uNyala[${MAKS_NYALA}];
varying vec3 vSifat;
varying vec3 vCahaya;
varying vec2 vAtlas;
`;
/**
 * Adding 0.5 rounds to the nearest entry: `int` cuts off, so an interpolated 2.9999 would
 * otherwise pick entry 2.
 */
const GERAK = 'vec3 transformed = (uGerak[int(aSifat.w + 0.5)] * vec4(position, 1.0)).xyz;';
const ARAH = /* glsl */ `
vec3 objectNormal = mat3(uGerak[int(aSifat.w + 0.5)]) * normal;
vSifat = aSifat.xyz;
vCahaya = aCahaya.rgb * uNyala[int(aCahaya.w + 0.5)];
vAtlas = aAtlas;
`;
const FRAGMEN = /* glsl */ `
uniform sampler2D uAtlas;
varying vec3 vSifat;
varying vec3 vCahaya;
varying vec2 vAtlas;
`;

/** The moving parts and changing lights of one model, and the materials that follow them. */
export function buatKeadaanPadat(gerak: readonly Object3D[], nyala: readonly (BahanPadat | null)[], atlas: Texture) {
  const matriks = new Float32Array(16 * MAKS_GERAK);
  // Ones keep entry 0 neutral: a glow stored in the vertices passes through unchanged.
  const cahaya = new Float32Array(3 * MAKS_NYALA).fill(1);
  new Matrix4().toArray(matriks);
  // The shaders get these very objects, so `ikuti` only has to write into the arrays.
  const seragam = { uGerak: { value: matriks }, uNyala: { value: cahaya }, uAtlas: { value: atlas } };
  const balik = new Matrix4();
  const relatif = new Matrix4();

  function ikuti() {
    // The merged mesh hangs under the root, whose own place is applied by the model matrix. It
    // must therefore be taken out here, or it would count twice: root at x = 10 and part at x = 12
    // give an offset of 2.
    if (gerak.length > 1) balik.copy(gerak[0].matrixWorld).invert();
    for (let i = 1; i < gerak.length; i++) {
      relatif.multiplyMatrices(balik, gerak[i].matrixWorld).toArray(matriks, 16 * i);
    }
    for (let i = 1; i < nyala.length; i++) {
      const bahan = nyala[i]!;
      // A basic material has no emissive colour; its plain colour is what shines.
      const polos = bahan instanceof MeshBasicMaterial;
      const warna = polos ? bahan.color : bahan.emissive;
      const kuat = polos ? 1 : bahan.emissiveIntensity;
      cahaya[3 * i] = warna.r * kuat;
      cahaya[3 * i + 1] = warna.g * kuat;
      cahaya[3 * i + 2] = warna.b * kuat;
    }
  }

  function pasangShader(shader: WebGLProgramParametersWithUniforms) {
    pasangPantulan(shader);
    Object.assign(shader.uniforms, seragam);
    shader.vertexShader = (VERTEKS + VERTEKS_TERANG + shader.vertexShader)
      .replace('#include <beginnormal_vertex>', ARAH)
      .replace('#include <begin_vertex>', GERAK);
    // `gambar`, declared in the map chunk, is read again by the emissive chunk further down. A
    // negative `vSifat.z` means unlit: the picture then tints the glow, and the clear coat is held
    // at 0.
    shader.fragmentShader = (FRAGMEN + shader.fragmentShader)
      .replace('#include <map_fragment>', 'vec4 gambar = texture2D(uAtlas, vAtlas); diffuseColor *= gambar;')
      .replace('#include <roughnessmap_fragment>', 'float roughnessFactor = vSifat.x;')
      .replace('#include <metalnessmap_fragment>', 'float metalnessFactor = vSifat.y;')
      .replace(
        '#include <emissivemap_fragment>',
        'totalEmissiveRadiance = vSifat.z < 0.0 ? vCahaya * gambar.rgb : vCahaya;',
      )
      .replace(
        '#include <lights_physical_fragment>',
        '#include <lights_physical_fragment>\nmaterial.clearcoat = max(0.0, vSifat.z);',
      );
  }

  // Every model has materials of its own, for its own moving parts; they all share one program.
  const bayangan = new MeshDepthMaterial();
  bayangan.onBeforeCompile = (shader) => {
    Object.assign(shader.uniforms, { uGerak: seragam.uGerak });
    shader.vertexShader = (VERTEKS + shader.vertexShader).replace('#include <begin_vertex>', GERAK);
  };
  // A fixed key is right only while the shader text is the same for every model; what differs
  // between models must stay in uniforms.
  bayangan.customProgramCacheKey = () => 'padat-bayangan';

  /** Lets a merged mesh draw with the state of this model. */
  return (mesh: Mesh, bening: boolean) => {
    // The clear coat of 1 makes three compile that part of the shader; the real value comes from
    // the vertices.
    const bahan = new MeshPhysicalMaterial({ vertexColors: true, clearcoat: 1, clearcoatRoughness: 0.15 });
    if (bening) {
      bahan.transparent = true;
      bahan.depthWrite = false;
      bahan.polygonOffset = true;
      // Without a slope factor: at a flat angle that would draw the ground over the wheels that stand on it.
      bahan.polygonOffsetUnits = -4;
    }
    bahan.onBeforeCompile = pasangShader;
    bahan.customProgramCacheKey = () => 'padat';
    // Copies of a model share the atlas, so disposing of one model's material also frees the
    // texture for the others until three uploads it again.
    bahan.addEventListener('dispose', () => atlas.dispose());
    mesh.material = bahan;
    mesh.customDepthMaterial = bayangan;
    mesh.onBeforeRender = mesh.onBeforeShadow = ikuti;
    mesh.castShadow = !bening;
    mesh.receiveShadow = true;
  };
}
