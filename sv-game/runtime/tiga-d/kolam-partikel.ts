/*
 * Draws short-lived particles as one set of points, with all their state in flat arrays that are
 * allocated once. `emit` fills a slot with the values at birth and at death, and `update` moves
 * each living slot and blends between the two. Four of the arrays back the geometry's attributes
 * directly, so writing to them and flagging them is all it takes to show a new frame. The shaders
 * then size each point by its distance and tint the texture.
 */
import {
  AdditiveBlending,
  BufferAttribute,
  BufferGeometry,
  DynamicDrawUsage,
  NormalBlending,
  Points,
  type Scene,
  ShaderMaterial,
  Sphere,
  type Texture,
  Vector3,
} from 'three';

export type Warna3 = readonly [r: number, g: number, b: number];

/** One particle at its birth. Colours are linear and may pass 1, to glow. */
export interface Partikel {
  x?: number;
  y?: number;
  z?: number;
  vx?: number;
  vy?: number;
  vz?: number;
  /** Seconds. */
  life?: number;
  /** Size at birth and at death, in world units. */
  s0?: number;
  s1?: number;
  /** Colour at birth and at death. */
  c0?: Warna3;
  c1?: Warna3;
  /** Peak opacity. */
  a?: number;
  /** Damping per second. */
  drag?: number;
  /** Downward acceleration; negative values rise. */
  grav?: number;
}

export interface KolamPartikel {
  readonly kapasitas: number;
  readonly titik: Points<BufferGeometry, ShaderMaterial>;
  /** Particles that were alive at the start of the last update. */
  readonly alive: number;
  /** Writes the next slot of a ring; it shows from the next update on. */
  emit(partikel: Partikel): void;
  update(dt: number): void;
}

/**
 * Size shrinks with depth: at `uScale` 400, a particle of size 1 that is 10 units away gets 400 /
 * 10 = 40 pixels. The floor of 0.1 keeps the divisor positive for points at or behind the camera.
 */
const VERTEKS = /* glsl */ `
uniform float uScale;
attribute vec3 aColor;
attribute float aSize;
attribute float aAlpha;
varying vec4 vWarna;
void main() {
  vec4 mata = modelViewMatrix * vec4(position, 1.0);
  gl_Position = projectionMatrix * mata;
  gl_PointSize = aSize * uScale / max(0.1, -mata.z);
  vWarna = vec4(aColor, aAlpha);
}`;

/**
 * In the glowing branch the brightest channel is brought down to 0.6 at most while the hue stays:
 * (2, 1, 0.5) is multiplied by 0.6 / 2 and gives (0.6, 0.3, 0.15), before the texture's own
 * colour.
 */
const FRAGMEN = /* glsl */ `
uniform sampler2D uMap;
varying vec4 vWarna;
void main() {
  vec4 titik = texture2D(uMap, gl_PointCoord);
  float alfa = titik.a * vWarna.a;
  if (alfa < 0.003) discard;
  gl_FragColor = vec4(vWarna.rgb * titik.rgb, alfa);
  #if defined(TONE_MAPPING) && defined(MENYALA)
    // Straight to the screen light adds up in its few steps: encoded like a surface, fire would turn white at once.
    gl_FragColor.rgb *= 0.6 / max(1.0, max(vWarna.r, max(vWarna.g, vWarna.b)));
  #else
    #include <tonemapping_fragment>
    #include <colorspace_fragment>
  #endif
}`;

const PUTIH: Warna3 = [1, 1, 1];

export function buatKolamPartikel(scene: Scene, kapasitas: number, tekstur: Texture, menyala: boolean): KolamPartikel {
  const larik = (lebar = 1) => new Float32Array(kapasitas * lebar);
  const posisi = larik(3);
  const warna = larik(3);
  const ukuran = larik();
  const alfa = larik();
  const laju = larik(3);
  const warnaAwal = larik(3);
  const warnaAkhir = larik(3);
  const ukuranAwal = larik();
  const ukuranAkhir = larik();
  const alfaPuncak = larik();
  const umur = larik();
  const umurPenuh = larik();
  const hambat = larik();
  const berat = larik();

  const geometri = new BufferGeometry();
  // The item size follows from the array's length: 3 for position and colour, 1 for size and
  // opacity. The names must match the attributes that the vertex shader declares.
  const atribut = Object.entries({ position: posisi, aColor: warna, aSize: ukuran, aAlpha: alfa }).map(
    ([nama, isi]) => {
      const satu = new BufferAttribute(isi, isi.length / kapasitas).setUsage(DynamicDrawUsage);
      geometri.setAttribute(nama, satu);
      return satu;
    },
  );
  // Given by hand, because three would work out a missing sphere from the positions of one moment
  // and keep it while the particles move on.
  geometri.boundingSphere = new Sphere(new Vector3(), 1e7);
  const bahan = new ShaderMaterial({
    defines: menyala ? { MENYALA: '' } : {},
    uniforms: { uMap: { value: tekstur }, uScale: { value: 400 } },
    vertexShader: VERTEKS,
    fragmentShader: FRAGMEN,
    transparent: true,
    depthWrite: false,
    blending: menyala ? AdditiveBlending : NormalBlending,
  });
  const titik = new Points(geometri, bahan);
  titik.frustumCulled = false;
  // Among transparent objects the higher order is drawn later, so glowing pools add their light
  // over the ordinary ones.
  titik.renderOrder = menyala ? 12 : 10;
  // An empty pool is not drawn.
  titik.visible = false;
  scene.add(titik);

  let slot = 0;
  let alive = 0;

  function gerakkan(i: number, dt: number) {
    umur[i] -= dt;
    // Held at 0 so that `p` ends at exactly 1 and the colours and sizes don't run past their final
    // values.
    const sisa = Math.max(0, umur[i]);
    const p = 1 - sisa / umurPenuh[i];
    // With a drag of 2 and a step of 0.1 s, 0.8 of the speed is left. The floor makes a long step
    // stop the particle instead of throwing it backwards.
    const redam = Math.max(0, 1 - hambat[i] * dt);
    const j = 3 * i;
    laju[j] *= redam;
    laju[j + 1] = laju[j + 1] * redam - berat[i] * dt;
    laju[j + 2] *= redam;
    for (let k = j; k < j + 3; k++) {
      posisi[k] += laju[k] * dt;
      warna[k] = warnaAwal[k] + (warnaAkhir[k] - warnaAwal[k]) * p;
    }
    ukuran[i] = ukuranAwal[i] + (ukuranAkhir[i] - ukuranAwal[i]) * p;
    // Fades in over the first eighth of the life, then out along a curve. A particle of 2 s that
    // is 0.5 s old has p = 0.25, so its opacity is 1 - 0.0625 = 0.9375 of the peak.
    alfa[i] = sisa === 0 ? 0 : alfaPuncak[i] * Math.min(1, 8 * p) * (1 - p * p);
  }

  return {
    kapasitas,
    titik,
    get alive() {
      return alive;
    },
    emit({
      x = 0,
      y = 0,
      z = 0,
      vx = 0,
      vy = 0,
      vz = 0,
      life,
      s0,
      s1,
      c0 = PUTIH,
      c1 = c0,
      a = 1,
      drag = 0,
      grav = 0,
    }) {
      // Slots are taken in turn without a look at whether they are free: in a full pool a new
      // particle replaces the one emitted longest ago, even if that is still alive.
      const i = slot;
      slot = (slot + 1) % kapasitas;
      const j = 3 * i;
      posisi[j] = x;
      posisi[j + 1] = y;
      posisi[j + 2] = z;
      laju[j] = vx;
      laju[j + 1] = vy;
      laju[j + 2] = vz;
      for (let k = 0; k < 3; k++) {
        warnaAwal[j + k] = c0[k];
        warnaAkhir[j + k] = c1[k];
      }
      // A life of 0 becomes 1 as well, since `gerakkan` divides by the full life.
      umur[i] = umurPenuh[i] = life || 1;
      ukuranAwal[i] = s0 || 1;
      // Unlike the size at birth, a final size of 0 is kept, so a particle can shrink to nothing.
      ukuranAkhir[i] = s1 ?? ukuranAwal[i];
      alfaPuncak[i] = a;
      hambat[i] = drag;
      berat[i] = grav;
    },
    update(dt) {
      alive = 0;
      for (let i = 0; i < kapasitas; i++) {
        if (umur[i] > 0) {
          // A particle that runs out in this very step still counts, so its opacity of 0 is
          // uploaded before the pool can be hidden.
          alive++;
          gerakkan(i, dt);
        } else if (alfa[i] !== 0) alfa[i] = 0;
      }
      titik.visible = alive > 0;
      if (alive > 0) for (const satu of atribut) satu.needsUpdate = true;
    },
  };
}
