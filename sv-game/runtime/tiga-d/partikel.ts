/*
 * Holds all short-lived effects of a scene in pools of fixed size, so that nothing is added to the
 * scene while it runs. Callers start effects through `explode`, `ring`, `flash` or a pool's own
 * `emit`; `update` then ages everything once a frame and sets what is seen. Rings and lights share
 * one countdown, `Sementara`, and are handed out in turn.
 */
import {
  AdditiveBlending,
  type ColorRepresentation,
  DoubleSide,
  Mesh,
  MeshBasicMaterial,
  type PerspectiveCamera,
  PointLight,
  RingGeometry,
  type Scene,
  Vector2,
  type WebGLRenderer,
} from 'three';
import { buatTeksturAwan, buatTeksturCahaya } from './kit';
import { buatKolamPartikel, type KolamPartikel } from './kolam-partikel';
import { buatKolamPuing, type KolamPuing, type TinggiTanah } from './kolam-puing';
import { ledakkan } from './ledakan';

export type { Partikel, Warna3 } from './kolam-partikel';

export interface EfekPartikel {
  readonly fire: KolamPartikel;
  readonly sparks: KolamPartikel;
  readonly smoke: KolamPartikel;
  readonly dust: KolamPartikel;
  readonly debris: KolamPuing;
  readonly rings: readonly Mesh[];
  readonly lights: readonly PointLight[];
  /** A shock ring that grows by `jari` while it fades. */
  ring(x: number, y: number, z: number, jari: number, detik?: number, warna?: ColorRepresentation): void;
  flash(x: number, y: number, z: number, kuat?: number, detik?: number, warna?: ColorRepresentation): void;
  /** `arah` below 0 throws towards -x, above 0 towards +x. */
  explode(x: number, y: number, z: number, daya?: number, arah?: number, opsi?: { debris?: ColorRepresentation }): void;
  /** Once a drawn frame. */
  update(dt: number, tanah: TinggiTanah, camera: PerspectiveCamera, renderer: WebGLRenderer): void;
  /** Live points at the last update. */
  count(): number;
}

/**
 * Even a tiny factor leaves a usable pool: 1600 * 0.02 would be 32 and becomes 64.
 */
const KERAPATAN_MIN = 64;
const WARNA_CINCIN = 0xffe6b0;
const WARNA_KILAT = 0xffa040;

/**
 * Time left and full time, in the unit of `dt`; their quotient tells how far an effect has come.
 */
interface Sementara {
  sisa: number;
  lama: number;
  /** Growth of a ring, peak of a light. */
  besar: number;
}

function buatCincin(scene: Scene) {
  // The outer radius is 1, so the scale of the mesh is the radius of the ring in the world.
  const geometri = new RingGeometry(0.82, 1, 64);
  const cincin = Array.from({ length: 10 }, () => {
    const bahan = new MeshBasicMaterial({
      color: WARNA_CINCIN,
      transparent: true,
      opacity: 0,
      blending: AdditiveBlending,
      depthWrite: false,
      side: DoubleSide,
      // Otherwise a clear two-sided mesh is drawn twice, and its shader looked up anew each time.
      forceSinglePass: true,
    });
    const mesh = new Mesh(geometri, bahan);
    mesh.visible = false;
    mesh.renderOrder = 13;
    scene.add(mesh);
    return { mesh, bahan, sisa: 0, lama: 1, besar: 0 };
  });
  return cincin;
}

function buatKilat(scene: Scene) {
  // They stay in the scene at intensity 0: a change in the number of lights would recompile every material.
  return Array.from({ length: 4 }, () => {
    const lampu = new PointLight(WARNA_KILAT, 0, 40, 1.6);
    scene.add(lampu);
    // `lama` starts at 1 because `update` divides by it for every light, also for those never
    // used: 0 / 1 is dark, 0 / 0 would be NaN.
    return { lampu, sisa: 0, lama: 1, besar: 0 };
  });
}

/**
 * Starts the countdown afresh, whatever was left of the former use. `detik` must be above 0, since
 * `update` divides by it.
 */
function pakai(benda: Sementara, detik: number, besar: number) {
  benda.sisa = benda.lama = detik;
  benda.besar = besar;
}

/** Explosions, fire, sparks, smoke, dust and debris: pools made once, whose oldest pieces are reused. */
export function buatEfekPartikel(scene: Scene, faktor = 1): EfekPartikel {
  const isi = (penuh: number) => Math.max(KERAPATAN_MIN, Math.floor(penuh * faktor));
  // Smoke and dust share this one texture.
  const awan = buatTeksturAwan(128, 11);
  const fire = buatKolamPartikel(scene, isi(1600), buatTeksturCahaya(64, 0.1), true);
  const sparks = buatKolamPartikel(scene, isi(1600), buatTeksturCahaya(32, 0.4), true);
  const smoke = buatKolamPartikel(scene, isi(1800), awan, false);
  const dust = buatKolamPartikel(scene, isi(900), awan, false);
  const kolam = [fire, sparks, smoke, dust];
  const debris = buatKolamPuing(scene, isi(360));
  const cincin = buatCincin(scene);
  const kilat = buatKilat(scene);
  const layar = new Vector2();
  let nomorCincin = 0;
  let nomorKilat = 0;

  const efek: EfekPartikel = {
    fire,
    sparks,
    smoke,
    dust,
    debris,
    rings: cincin.map(({ mesh }) => mesh),
    lights: kilat.map(({ lampu }) => lampu),
    ring(x, y, z, jari, detik = 0.5, warna = WARNA_CINCIN) {
      // Strictly in turn, without looking for a free one: the eleventh ring takes over the first,
      // even if that is still growing.
      const satu = cincin[nomorCincin++ % cincin.length];
      satu.mesh.position.set(x, y, z);
      satu.bahan.color.set(warna);
      satu.mesh.visible = true;
      // Radius and opacity are not set here; they follow in the next `update`.
      pakai(satu, detik, jari);
    },
    flash(x, y, z, kuat = 60, detik = 0.35, warna = WARNA_KILAT) {
      const satu = kilat[nomorKilat++ % kilat.length];
      satu.lampu.position.set(x, y, z);
      satu.lampu.color.set(warna);
      pakai(satu, detik, kuat);
    },
    // Passes the finished object on, so `efek` must be assigned before the first call; by then it
    // is.
    explode: (x, y, z, daya = 1, arah = -1, opsi) => ledakkan(efek, x, y, z, daya, arah, opsi?.debris),
    update(dt, tanah, camera, renderer) {
      // Sizes are in world units, whatever the resolution.
      const skala = renderer.getDrawingBufferSize(layar).y * 0.5 * camera.projectionMatrix.elements[5];
      for (const satu of kolam) {
        // Half the buffer height times the camera's vertical focal factor gives the pixels of one
        // world unit at distance 1: a height of 1000 and a view angle of 90 degrees make 500.
        satu.titik.material.uniforms.uScale.value = skala;
        satu.update(dt);
      }
      debris.update(dt, tanah);
      for (const satu of cincin) {
        // Skips finished rings, which were hidden in the step that ended them.
        if (satu.sisa <= 0) continue;
        satu.sisa -= dt;
        // The `Math.max` stops a long frame from pushing progress past 1 and the opacity below 0.
        // Halfway, a ring with `jari` 6 has scale 0.3 + 3 = 3.3 and opacity 0.425.
        const maju = 1 - Math.max(0, satu.sisa) / satu.lama;
        satu.mesh.scale.setScalar(0.3 + satu.besar * maju);
        satu.bahan.opacity = 0.85 * (1 - maju);
        satu.mesh.visible = satu.sisa > 0;
      }
      for (const satu of kilat) {
        // Lights are never skipped: a spent one is held at intensity 0. The square makes them fall
        // off fast at first: a peak of 60 is down to 15 at half time.
        satu.sisa = Math.max(0, satu.sisa - dt);
        satu.lampu.intensity = satu.besar * (satu.sisa / satu.lama) ** 2;
      }
    },
    // Adds up the four particle pools only; debris, rings and lights are not included.
    count: () => kolam.reduce((jumlah, satu) => jumlah + satu.alive, 0),
  };
  return efek;
}
