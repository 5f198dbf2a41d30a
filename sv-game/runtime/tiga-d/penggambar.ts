import {
  AdditiveBlending,
  Color,
  CustomToneMapping,
  MeshBasicMaterial,
  PCFShadowMap,
  type PerspectiveCamera,
  type Scene,
  ShaderChunk,
  WebGLRenderer,
} from 'three';
import { FullScreenQuad } from 'three/addons/postprocessing/Pass.js';
import { ambilMilik, jepit } from '../../shared/bersih/saring';
import type { Kualitas } from '../jembatan/jembatan-aktif';
import { buatPascaproses } from './pascaproses';

/** What a quality level allows; the worlds of the games size themselves by it. */
export interface PresetGambar {
  /** Factor on particles, crowds and plants, 1 at full quality. */
  partikel: number;
  /** Side of the sun's square shadow map in pixels. */
  shadow: number;
  /** The most pixels that are drawn: short and long side. */
  px: readonly [pendek: number, panjang: number];
  /** Drawn in high dynamic range, with glow and grading. */
  bloom: boolean;
  /** Samples a pixel that smooth the edges. */
  sampel: number;
}

const PRESET: Readonly<Record<Kualitas, PresetGambar>> = {
  // The lowest level is for a phone that plays and broadcasts at once: straight to the screen, no effects.
  rendah: { partikel: 0.4, shadow: 1024, px: [540, 960], bloom: false, sampel: 4 },
  sedang: { partikel: 0.7, shadow: 2048, px: [1080, 1920], bloom: true, sampel: 2 },
  tinggi: { partikel: 1, shadow: 4096, px: [1440, 2560], bloom: true, sampel: 4 },
};

export interface Penggambar3d {
  readonly renderer: WebGLRenderer;
  readonly q: PresetGambar;
  /** Once, when the first scene is built. The scene itself stays at the origin. */
  setup(scene: Scene, camera: PerspectiveCamera): void;
  /** Fits the drawing buffer to the canvas and the camera's aspect to it. */
  resize(camera: PerspectiveCamera): void;
  render(dt: number): void;
  /** A short swell of the glow; strengths 0.25 to 1.4. */
  pulseBloom(kuat: number): void;
  /** Cinema look: weight 0 to 1, height of each black bar as a part of the screen's height. */
  sinema(bobot: number, bilah: number): void;
}
export type Pengolah3d = Penggambar3d;
export type Render3d = Penggambar3d;

// Colours keep their value up to the knee; above it each channel bends towards white by itself. Fire, which adds up to
// many times white, so gets a yellow heart and a red rim.
const KURVA = /* glsl */ `
vec3 kurvaNada(vec3 color) {
  color *= toneMappingExposure;
  return mix(color, 1.0 - 0.15 * exp((0.85 - color) / 0.15), step(0.85, color));
}
#define CustomToneMapping kurvaNada
`;

/** Makes the games' tone curve what `CustomToneMapping` means. */
export function pasangKurva(): void {
  if (!ShaderChunk.tonemapping_pars_fragment.endsWith(KURVA)) ShaderChunk.tonemapping_pars_fragment += KURVA;
}

/** Pools keep most of their models hidden; those need no matrices until they show again. */
function lewatiTersembunyi(scene: Scene) {
  scene.updateMatrixWorld = (paksa) => {
    for (const anak of scene.children) if (anak.visible) anak.updateMatrixWorld(paksa);
  };
}

const PULSA_MAKS = 2;
/** Seconds in which a swell of the glow falls to a third. */
const TETAPAN_PULSA = 0.35;

/** The renderer that all 3D games share; an unknown quality level counts as the highest. */
export function buatPenggambar3d(kanvas: HTMLCanvasElement, kualitas?: string | null): Penggambar3d {
  const q = ambilMilik(PRESET, kualitas) ?? PRESET.tinggi;
  pasangKurva();
  const renderer = new WebGLRenderer({ canvas: kanvas, antialias: !q.bloom, powerPreference: 'high-performance' });
  renderer.toneMapping = CustomToneMapping;
  renderer.shadowMap.enabled = true;
  renderer.shadowMap.type = PCFShadowMap;
  // A frame takes several passes; the figures are to cover all of them.
  renderer.info.autoReset = false;
  const bisaHdr =
    renderer.extensions.has('EXT_color_buffer_float') || renderer.extensions.has('EXT_color_buffer_half_float');
  const pasca = q.bloom && bisaHdr ? buatPascaproses(renderer, q.sampel) : null;

  if (pasca) {
    // A shader depends on where it draws to: whoever compiles ahead must get the one that the frames use.
    const kompilasi = renderer.compile.bind(renderer);
    renderer.compile = (...arg) => {
      const sebelum = renderer.getRenderTarget();
      renderer.setRenderTarget(sebelum ?? pasca.sasaran);
      const bahan = kompilasi(...arg);
      renderer.setRenderTarget(sebelum);
      return bahan;
    };
  }

  let adegan: Scene | null = null;
  let kamera: PerspectiveCamera | null = null;
  let pulsa = 0;
  let bobotSinema = 0;
  let tinggiBilah = 0;
  let lebar = 0;
  let tinggi = 0;
  const warnaLama = new Color();
  const kilau = new MeshBasicMaterial({
    color: 0xffe8c0,
    transparent: true,
    blending: AdditiveBlending,
    depthTest: false,
    toneMapped: false,
  });
  const layarKilau = new FullScreenQuad(kilau);

  /** Without the effects a swell shows as light over the whole picture. */
  function gambarLangsung(scene: Scene, camera: PerspectiveCamera) {
    renderer.setRenderTarget(null);
    renderer.render(scene, camera);
    if (pulsa < 0.01) return;
    kilau.opacity = 0.08 * Math.min(1, pulsa);
    renderer.autoClear = false;
    layarKilau.render(renderer);
    renderer.autoClear = true;
  }

  /** The black bars of the cinema look. */
  function gambarBilah() {
    const px = Math.round(tinggi * tinggiBilah);
    const alfa = renderer.getClearAlpha();
    renderer.getClearColor(warnaLama);
    renderer.setClearColor(0x000000, 1);
    renderer.setScissorTest(true);
    for (const y of [0, tinggi - px]) {
      renderer.setScissor(0, y, lebar, px);
      renderer.clear(true, false, false);
    }
    renderer.setScissorTest(false);
    renderer.setClearColor(warnaLama, alfa);
  }

  return {
    renderer,
    q,
    setup(scene, camera) {
      adegan = scene;
      kamera = camera;
      lewatiTersembunyi(scene);
      renderer.compile(scene, camera);
    },
    resize(camera) {
      const w = Math.max(1, kanvas.clientWidth);
      const h = Math.max(1, kanvas.clientHeight);
      const skala = Math.min(devicePixelRatio || 1, q.px[0] / Math.min(w, h), q.px[1] / Math.max(w, h));
      camera.aspect = w / h;
      camera.updateProjectionMatrix();
      const baru = [Math.round(w * skala), Math.round(h * skala)];
      if (baru[0] === lebar && baru[1] === tinggi) return;
      [lebar, tinggi] = baru;
      renderer.setSize(lebar, tinggi, false);
      pasca?.setSize(lebar, tinggi);
    },
    render(dt) {
      if (!adegan || !kamera) return;
      pulsa *= Math.exp(-dt / TETAPAN_PULSA);
      renderer.info.reset();
      if (pasca) pasca.render(adegan, kamera, pulsa, bobotSinema);
      else gambarLangsung(adegan, kamera);
      if (tinggiBilah > 0) gambarBilah();
    },
    pulseBloom(kuat) {
      pulsa = Math.min(PULSA_MAKS, pulsa + kuat);
    },
    sinema(bobot, bilah) {
      bobotSinema = jepit(bobot, 0, 1);
      tinggiBilah = jepit(bilah, 0, 0.5);
    },
  };
}
export const buatPengolah3d = buatPenggambar3d;
export const buatRender3d = buatPenggambar3d;
