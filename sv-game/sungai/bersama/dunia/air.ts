// The river's surface: clear water with a net of light on it, and foam along the banks.
import { Color, Float32BufferAttribute, MathUtils, Mesh, MeshStandardMaterial, PlaneGeometry, Vector2 } from 'three';
import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { buatAcakParkMiller } from '../../../shared/acak';
import { LEBAR_SUNGAI_PACU } from '../../pacu/tetapan';
import { buatPetaNormalAir } from '../normal-air';
import { sekali } from './alat';
import { AWAL_DUNIA, type Lahan, PITA } from './medan';

const { smoothstep } = MathUtils;

export const WARNA_AIR = { dalam: new Color('#0683AE'), dangkal: new Color('#1FBFB0') };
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

// `vSungai` is in metres, across and along. The net is bent by the ripples, and shows in patches, which hides its tiles.
const BERKILAU = /* glsl */ `$&
vec2 lekuk = texture2D(normalMap, vNormalMapUv * 0.31).xy - 0.5;
vec2 jala = vSungai / vec2(15.0, 21.0) + 0.035 * lekuk;
float petak = texture2D(petaJala, jala * 0.173 + 0.4).r;
float kilau = texture2D(petaJala, jala + vec2(0.0, arus)).r;
float dasar = texture2D(petaJala, jala * 0.8 + vec2(arus, 0.37)).r;
float pantai = smoothstep(0.0, 0.5, abs(vSungai.x) - ${(X_PANTAI - 1.2).toFixed(1)} + 1.4 * kilau + lekuk.x);
diffuseColor.rgb *= 1.0 - 0.16 * dasar;
diffuseColor.rgb = mix(diffuseColor.rgb, vec3(0.25, 0.8, 0.9), kilau * kilau * (0.1 + 0.36 * petak));
diffuseColor.rgb = mix(diffuseColor.rgb, vec3(0.7), pantai);`;

export function bangunAir({ akar, ujung }: Lahan) {
  const panjang = AWAL_DUNIA - ujung;
  const riak = normalAir().clone();
  riak.repeat.set(0.16, 0.09);
  // In line with the river, the map would read as a grid of tiles.
  riak.rotation = 1.15;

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
    roughness: 0.22,
    normalMap: riak,
    normalScale: new Vector2(0.16, 0.16),
    envMapIntensity: 0.2,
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
        // The whole view is towards the sun, whose sheen would bleach the river.
        .replace('#include <lights_fragment_end>', '$&\nreflectedLight.directSpecular *= 0.25;')
        .replace('#include <emissivemap_fragment>', `$&\ntotalEmissiveRadiance += diffuseColor.rgb * ${PENDAR_AIR};`);
  };
  const air = new Mesh(geometri, bahan);
  air.position.z = (AWAL_DUNIA + ujung) / 2;
  air.receiveShadow = true;
  akar.add(air);

  return {
    bahan,
    alirkan(dt: number) {
      // The shader reads the map at two scales; a hundred tiles are whole ones at both.
      riak.offset.x = (riak.offset.x - 0.06 * dt) % 100;
      riak.offset.y = (riak.offset.y - 0.015 * dt) % 100;
      arus.value = (arus.value + 0.02 * dt) % 1;
    },
  };
}
