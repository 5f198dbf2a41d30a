import {
  HalfFloatType,
  type PerspectiveCamera,
  type Scene,
  ShaderMaterial,
  Vector2,
  type WebGLRenderer,
  WebGLRenderTarget,
} from 'three';
import { FullScreenQuad } from 'three/addons/postprocessing/Pass.js';
import { UnrealBloomPass } from 'three/addons/postprocessing/UnrealBloomPass.js';

const VERTEKS = /* glsl */ `
varying vec2 vUv;
void main() {
  vUv = uv;
  gl_Position = vec4(position.xy, 1.0, 1.0);
}`;

// What shines: everything above the threshold, with a soft knee so that highlights do not flicker, and with a limit so
// that one glaring pixel does not light up half the picture.
const TERANG = /* glsl */ `
uniform sampler2D gambar;
uniform float ambang;
varying vec2 vUv;
void main() {
  vec3 warna = texture2D(gambar, vUv).rgb;
  float kuat = max(warna.r, max(warna.g, warna.b));
  float lutut = clamp(kuat - ambang + 0.25, 0.0, 0.5);
  float lolos = min(max(kuat - ambang, lutut * lutut), 2.0) / max(kuat, 1e-4);
  gl_FragColor = vec4(warna * lolos, 1.0);
}`;

// The finished picture: glow, tone, a vignette, and the cinema look by its weight.
const AKHIR = /* glsl */ `
uniform sampler2D gambar;
uniform sampler2D cahaya;
uniform float pendar;
uniform float sinema;
varying vec2 vUv;
void main() {
  vec3 warna = texture2D(gambar, vUv).rgb + pendar * texture2D(cahaya, vUv).rgb;
  // Fire adds up to many times white: pressed together, its heart stays warm.
  float puncak = max(warna.r, max(warna.g, warna.b));
  if (puncak > 1.0) warna *= (1.0 + 0.9 * log(puncak)) / puncak;
  vec2 dariTengah = vUv - 0.5;
  warna *= 1.0 - (0.22 + 0.5 * sinema) * smoothstep(0.18, 0.62, dot(dariTengah, dariTengah));
  float abu = dot(warna, vec3(0.2126, 0.7152, 0.0722));
  vec3 film = mix(vec3(abu), warna, 0.82) * vec3(1.06, 1.0, 0.93);
  gl_FragColor = vec4(mix(warna, film, sinema), 1.0);
  #include <tonemapping_fragment>
  #include <colorspace_fragment>
}`;

export interface Pascaproses {
  /** Where the scene is drawn before the effects. */
  readonly sasaran: WebGLRenderTarget;
  setSize(lebar: number, tinggi: number): void;
  /** Draws the scene with glow: `pulsa` above 0 lets more of the picture shine, and stronger. */
  render(scene: Scene, camera: PerspectiveCamera, pulsa: number, sinema: number): void;
}

/** Draws in high dynamic range, adds the bloom and grades the result. */
export function buatPascaproses(renderer: WebGLRenderer, sampel: number): Pascaproses {
  const sasaran = new WebGLRenderTarget(1, 1, { type: HalfFloatType, samples: sampel });
  // The glow works on half the size: it is soft anyway, and costs a quarter.
  const terang = new WebGLRenderTarget(1, 1, { type: HalfFloatType, depthBuffer: false });
  const bloom = new UnrealBloomPass(new Vector2(2, 2), 1, 0.55, 0);
  const bahanTerang = new ShaderMaterial({
    uniforms: { gambar: { value: sasaran.texture }, ambang: { value: 1 } },
    vertexShader: VERTEKS,
    fragmentShader: TERANG,
    depthTest: false,
    depthWrite: false,
  });
  const bahanAkhir = new ShaderMaterial({
    uniforms: {
      gambar: { value: sasaran.texture },
      cahaya: { value: bloom.renderTargetsHorizontal[0].texture },
      pendar: { value: 0 },
      sinema: { value: 0 },
    },
    vertexShader: VERTEKS,
    fragmentShader: AKHIR,
    depthTest: false,
    depthWrite: false,
  });
  const layar = new FullScreenQuad(bahanTerang);

  function lukis(bahan: ShaderMaterial, tujuan: WebGLRenderTarget | null) {
    layar.material = bahan;
    renderer.setRenderTarget(tujuan);
    layar.render(renderer);
  }

  return {
    sasaran,
    setSize(lebar, tinggi) {
      sasaran.setSize(lebar, tinggi);
      terang.setSize(Math.ceil(lebar / 2), Math.ceil(tinggi / 2));
      bloom.setSize(terang.width, terang.height);
    },
    render(scene, camera, pulsa, sinema) {
      renderer.setRenderTarget(sasaran);
      renderer.render(scene, camera);
      bahanTerang.uniforms.ambang.value = 1 - 0.1 * Math.min(1, pulsa);
      lukis(bahanTerang, terang);
      bloom.render(renderer, terang, terang, 0, false);
      bahanAkhir.uniforms.pendar.value = 0.11 * (1 + 1.3 * pulsa);
      bahanAkhir.uniforms.sinema.value = sinema;
      lukis(bahanAkhir, null);
    },
  };
}
