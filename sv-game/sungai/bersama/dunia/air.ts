// The river's surface: olive water that mirrors the evening sky, with foam along the banks.
import { Color, Float32BufferAttribute, MathUtils, Mesh, MeshStandardMaterial, PlaneGeometry, Vector2 } from 'three';
import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { buatAcakParkMiller } from '../../../shared/acak';
import { LEBAR_SUNGAI_PACU } from '../../pacu/tetapan';
import { buatPetaNormalAir } from '../normal-air';
import { sekali } from './alat';
import { AWAL_DUNIA, type Lahan, PITA } from './medan';

const { smoothstep } = MathUtils;

const WARNA_AIR = { dalam: new Color('#343D1D'), dangkal: new Color('#76703C') };
/** The part of its colour that water gives off by itself: the low sun leaves a level surface little light. */
export const PENDAR_AIR = 0.34;

const LEBAR_AIR = 2 * (LEBAR_SUNGAI_PACU + 4);
/** Where the bank comes out of the water. */
const X_PANTAI = LEBAR_SUNGAI_PACU + 1.8;
const SEL = 6;

/** A tiling net: white where two cells meet. */
function lukisJala(ctx: CanvasRenderingContext2D, sisi: number) {
  const acak = buatAcakParkMiller(5);
  const pusat = Float32Array.from({ length: 2 * SEL * SEL }, () => 0.1 + 0.8 * acak());
  const gambar = ctx.createImageData(sisi, sisi);
  for (let i = 0; i < sisi * sisi; i++) {
    const x = (SEL * (i % sisi)) / sisi;
    const y = (SEL * Math.floor(i / sisi)) / sisi;
    // A soft minimum of the distances rounds the cells' corners.
    let jumlah = 0;
    let terdekat = 0;
    for (let k = 0; k < 9; k++) {
      const a = Math.floor(x) + (k % 3) - 1;
      const b = Math.floor(y) + Math.floor(k / 3) - 1;
      const j = 2 * (((b + SEL) % SEL) * SEL + ((a + SEL) % SEL));
      const bobot = Math.exp(-9 * ((a + pusat[j] - x) ** 2 + (b + pusat[j + 1] - y) ** 2));
      jumlah += bobot;
      terdekat = Math.max(terdekat, bobot);
    }
    gambar.data.fill(255 * smoothstep(1 - terdekat / jumlah, 0.22, 0.56), 4 * i, 4 * i + 3);
    gambar.data[4 * i + 3] = 255;
  }
  ctx.putImageData(gambar, 0, 0);
}

export const petaJala = sekali(() => buatTeksturKanvas(256, 256, lukisJala, { linear: true, repeat: [1, 1] }));
const normalAir = sekali(() => buatPetaNormalAir(512));

// `vSungai` is in metres, across and along. A net of light, bent by the waves, shows in patches, which hides its tiles;
// the banks have a line of foam.
const BERKILAU = /* glsl */ `$&
vec2 lekuk = texture2D(normalMap, vSungai * 0.05).xy - 0.5;
vec2 jala = vSungai / vec2(15.0, 21.0) + 0.05 * lekuk;
float petak = texture2D(petaJala, jala * 0.173 + 0.4).r;
float kilau = texture2D(petaJala, jala + vec2(0.0, arus)).r;
float pantai = smoothstep(0.0, 0.5, abs(vSungai.x) - ${(X_PANTAI - 1.2).toFixed(1)} + 1.4 * kilau + lekuk.x);
diffuseColor.rgb = mix(diffuseColor.rgb, vec3(0.56, 0.62, 0.3), kilau * kilau * (0.08 + 0.3 * petak));
diffuseColor.rgb = mix(diffuseColor.rgb, vec3(0.7), pantai);`;

// Waves of three lengths that cross each other: one alone would lie in rows like furrows.
const BERIAK = /* glsl */ `
vec2 riak = texture2D(normalMap, vSungai * vec2(0.05, 0.07) + vec2(0.0, arus)).xy
  + texture2D(normalMap, mat2(0.15, 0.11, -0.11, 0.15) * vSungai + vec2(3.0, 1.0) * arus).xy
  + 0.5 * texture2D(normalMap, mat2(0.2, -0.35, 0.35, 0.2) * vSungai + vec2(2.0, 4.0) * arus).xy - 1.25;
normal = normalize(tbn * vec3(riak * normalScale, 1.0));`;

// The evening sky lies on the water, golden where a ripple shows its rim and grey-blue from higher up, the more the
// flatter it is seen. The sun breaks into sparks on the steepest ripples. The sky's own picture is so bright round the
// sun that it would bleach the whole river.
const BERCERMIN = /* glsl */ `$&
vec3 pantul = reflect(-geometryViewDir, normal);
float naik = dot(pantul, (viewMatrix * vec4(0.0, 1.0, 0.0, 0.0)).xyz);
vec3 langit = mix(vec3(0.8, 0.62, 0.36), vec3(0.26, 0.42, 0.4), smoothstep(0.0, 0.75, naik));
reflectedLight.indirectSpecular = langit * (0.07 + 0.5 * pow(1.0 - saturate(dot(normal, geometryViewDir)), 3.0));
#if NUM_DIR_LIGHTS > 0
  vec2 halus = texture2D(normalMap, mat2(0.9, 0.5, -0.5, 0.9) * vSungai + vec2(5.0, 3.0) * arus).xy - 0.5;
  vec3 kilat = reflect(-geometryViewDir, normalize(tbn * vec3(0.8 * riak + 1.5 * halus, 1.0)));
  float percik = smoothstep(0.982, 0.994, dot(kilat, directionalLights[0].direction));
  reflectedLight.directSpecular = vec3(1.6, 1.25, 0.75) * percik;
#endif`;

export function bangunAir({ akar, ujung }: Lahan) {
  const panjang = AWAL_DUNIA - ujung;
  const geometri = new PlaneGeometry(LEBAR_AIR, panjang, 24, Math.ceil(panjang / PITA)).rotateX(-Math.PI / 2);
  const { position, uv } = geometri.attributes;
  for (let i = 0; i < uv.count; i++) uv.setXY(i, position.getX(i), -position.getZ(i));
  const cat = new Color();
  const warna = Array.from({ length: position.count }, (_, i) =>
    cat.lerpColors(WARNA_AIR.dalam, WARNA_AIR.dangkal, smoothstep(Math.abs(position.getX(i)), 4, X_PANTAI)).toArray(),
  );
  geometri.setAttribute('color', new Float32BufferAttribute(warna.flat(), 3));

  const arus = { value: 0 };
  const bahan = new MeshStandardMaterial({
    vertexColors: true,
    roughness: 0.14,
    normalMap: normalAir(),
    normalScale: new Vector2(0.32, 0.32),
    envMapIntensity: 0.62,
  });
  bahan.onBeforeCompile = (shader) => {
    Object.assign(shader.uniforms, { arus, petaJala: { value: petaJala() } });
    shader.vertexShader = `varying vec2 vSungai;\n${shader.vertexShader}`.replace(
      '#include <begin_vertex>',
      '$&\nvSungai = uv;',
    );
    shader.fragmentShader =
      `uniform sampler2D petaJala;\nuniform float arus;\nvarying vec2 vSungai;\n${shader.fragmentShader}`
        .replace('#include <color_fragment>', BERKILAU)
        .replace('#include <normal_fragment_maps>', BERIAK)
        .replace('#include <lights_fragment_end>', BERCERMIN)
        .replace('#include <emissivemap_fragment>', `$&\ntotalEmissiveRadiance += diffuseColor.rgb * ${PENDAR_AIR};`);
  };
  const air = new Mesh(geometri, bahan);
  air.position.z = (AWAL_DUNIA + ujung) / 2;
  air.receiveShadow = true;
  akar.add(air);

  return {
    bahan,
    alirkan(dt: number) {
      arus.value = (arus.value + 0.02 * dt) % 1;
    },
  };
}
