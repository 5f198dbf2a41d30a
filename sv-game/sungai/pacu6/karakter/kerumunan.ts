/*
 * Draws a crowd as one instanced mesh whose vertex positions and normals are read from baked
 * textures instead of a skeleton. Each person has a matrix, a clip with its phase, and three cloth
 * colours as instance attributes. Colours are set through dandani when needed; for motion, atur is
 * called per person and segarkan once afterwards. The visible and the shadow material share the
 * same texture lookup.
 */
import {
  Color,
  type ColorRepresentation,
  DynamicDrawUsage,
  InstancedBufferAttribute,
  InstancedMesh,
  type Matrix4,
  MeshDepthMaterial,
  RGBADepthPacking,
  Vector3,
  type WebGLProgramParametersWithUniforms,
} from 'three';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import type { DataVat } from './panggang';

/**
 * A frame fills baris rows of lebar texels, and a clip bingkai frames. With 512, 2 and 32, vertex
 * 600 of clip 1 at phase 0.5 reads column 88 in row 64 + 1 + 32 = 97, and the next frame in row
 * 99. The remainder leads the last frame back to the first, so clips should loop.
 */
const BACA = /* glsl */ `
uniform highp sampler2D tPos, tNor;
uniform vec3 ukuranVat;
attribute vec2 aGerak;
vec3 bacaVat(highp sampler2D data) {
  int lebar = int(ukuranVat.x), baris = int(ukuranVat.y), bingkai = int(ukuranVat.z);
  float f = fract(aGerak.x) * ukuranVat.z;
  ivec2 awal = ivec2(gl_VertexID % lebar, int(aGerak.y) * bingkai * baris + gl_VertexID / lebar);
  vec3 a = texelFetch(data, awal + ivec2(0, int(f) % bingkai * baris), 0).xyz;
  vec3 b = texelFetch(data, awal + ivec2(0, (int(f) + 1) % bingkai * baris), 0).xyz;
  return mix(a, b, fract(f));
}
`;

/**
 * Codes 1 to 3 take the person's own cloth colours. Other codes use the palette, covered by
 * lukisan as far as its alpha says; the limit of 8 keeps the index inside the palette.
 */
const WARNAI = /* glsl */ `
uniform vec3 palet[9];
attribute float bagian;
attribute vec4 lukisan;
attribute vec3 aBaju, aCelana, aIkat;
varying vec3 vCat;
vec3 warnaBagian() {
  int kode = min(8, int(bagian + 0.5));
  return kode == 1 ? aBaju : kode == 2 ? aCelana : kode == 3 ? aIkat : mix(palet[kode], lukisan.rgb, lukisan.a);
}
`;

function pasangVat(shader: WebGLProgramParametersWithUniforms, { tPos, tNor, lebar, baris, bingkai }: DataVat) {
  Object.assign(shader.uniforms, {
    tPos: { value: tPos },
    tNor: { value: tNor },
    ukuranVat: { value: new Vector3(lebar, baris, bingkai) },
  });
  // Only the source of the vertex is swapped, so three.js still applies the instance matrix
  // afterwards.
  shader.vertexShader = (BACA + shader.vertexShader)
    .replace('#include <beginnormal_vertex>', 'vec3 objectNormal = normalize(bacaVat(tNor));')
    .replace('#include <begin_vertex>', 'vec3 transformed = bacaVat(tPos);');
}

/** Any number of animated people in one draw. */
export function buatKerumunanVat(
  vat: DataVat,
  banyak: number,
  {
    kulit = '#c98a5e',
    kayu = '#8a5a2b',
    bilah = '#f2f2f2',
    gelap = '#1b1410',
    emas = '#f2c14e',
    samping = '#8a1c22',
  } = {},
) {
  // The instance attributes belong to this crowd alone, so the baked geometry must not receive
  // them.
  const geometri = vat.geo.clone();
  // Order matters: the first attribute is the motion, and dandani fills the other three in the
  // order of its colours.
  const [gerak, ...pakaian] = Object.entries({ aGerak: 2, aBaju: 3, aCelana: 3, aIkat: 3 }).map(([nama, lebar]) => {
    const atribut = new InstancedBufferAttribute(new Float32Array(banyak * lebar), lebar);
    geometri.setAttribute(nama, atribut);
    return atribut;
  });
  // Entries 1 to 3 are never read; they keep the later codes in their places.
  const palet = [kulit, kulit, kulit, kulit, kayu, bilah, gelap, emas, samping].map((warna) => new Color(warna));

  const bahan = bahanStandar('#fff');
  bahan.customProgramCacheKey = () => 'kerumunan-vat';
  bahan.onBeforeCompile = (shader) => {
    pasangVat(shader, vat);
    shader.uniforms.palet = { value: palet };
    shader.vertexShader = (WARNAI + shader.vertexShader).replace('#include <color_vertex>', 'vCat = warnaBagian();');
    shader.fragmentShader = `varying vec3 vCat;\n${shader.fragmentShader}`.replace(
      '#include <color_fragment>',
      'diffuseColor.rgb = vCat;',
    );
  };
  // Shadows are drawn with a depth material; without the same lookup they would show the
  // geometry's unanimated vertices.
  const dalam = new MeshDepthMaterial({ depthPacking: RGBADepthPacking });
  dalam.customProgramCacheKey = () => 'kerumunan-vat-dalam';
  dalam.onBeforeCompile = (shader) => pasangVat(shader, vat);

  // Culling is off because the mesh's bounds do not follow the vertices read from the texture.
  const mesh = Object.assign(new InstancedMesh(geometri, bahan, banyak), {
    customDepthMaterial: dalam,
    castShadow: true,
    receiveShadow: true,
    frustumCulled: false,
  });
  mesh.instanceMatrix.setUsage(DynamicDrawUsage);
  gerak.setUsage(DynamicDrawUsage);

  return {
    mesh,
    /** Shirt, trousers and head cloth. */
    dandani(i: number, ...warna: ColorRepresentation[]) {
      for (const [k, atribut] of pakaian.entries()) {
        new Color(warna[k]).toArray(atribut.array, 3 * i);
        atribut.needsUpdate = true;
      }
    },
    /** `fase` counts cycles of the clip. */
    atur(i: number, matriks: Matrix4, klip: string, fase: number) {
      mesh.setMatrixAt(i, matriks);
      // Only the fraction of the phase is stored, which keeps 32-bit precision however long the
      // show runs: 1234.75 becomes 0.75. The clip must be a baked one, as indexOf gives -1 for
      // others.
      gerak.setXY(i, fase % 1, vat.klip.indexOf(klip));
    },
    segarkan() {
      // atur only fills the arrays; this marks them for upload, so call it after the last person
      // of a frame.
      mesh.instanceMatrix.needsUpdate = gerak.needsUpdate = true;
    },
  };
}
