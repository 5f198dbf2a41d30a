import type {
  ColorRepresentation,
  InstancedMesh,
  Mesh,
  PerspectiveCamera,
  PointLight,
  Points,
  Scene,
  WebGLRenderer,
} from 'three';

export type Warna3 = readonly [r: number, g: number, b: number];
/** Height of the ground at a distance along the track. */
export type TinggiTanah = (x: number) => number;

/** One particle at its birth. Colours may pass 1, to glow. */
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
  readonly titik: Points;
  /** Particles that were alive at the last update. */
  readonly alive: number;
  emit(partikel: Partikel): void;
  update(dt: number): void;
}

export interface KolamPuing {
  readonly kapasitas: number;
  readonly mesh: InstancedMesh;
  emit(
    x: number,
    y: number,
    z: number,
    vx: number,
    vy: number,
    vz: number,
    ukuran: number,
    warna: ColorRepresentation,
    umur?: number,
  ): void;
  update(dt: number, tanah: TinggiTanah): void;
}

export interface EfekPartikel {
  readonly fire: KolamPartikel;
  readonly sparks: KolamPartikel;
  readonly smoke: KolamPartikel;
  readonly dust: KolamPartikel;
  readonly debris: KolamPuing;
  readonly rings: readonly Mesh[];
  readonly lights: readonly PointLight[];
  ring(x: number, y: number, z: number, jari: number, detik?: number, warna?: ColorRepresentation): void;
  flash(x: number, y: number, z: number, kuat?: number, detik?: number, warna?: ColorRepresentation): void;
  /** `arah` is -1 to throw towards -x, 1 towards +x. */
  explode(x: number, y: number, z: number, daya?: number, arah?: number, opsi?: { debris?: ColorRepresentation }): void;
  /** Once a drawn frame. */
  update(dt: number, tanah: TinggiTanah, camera: PerspectiveCamera, renderer: WebGLRenderer): void;
  count(): number;
}

/** Explosions, fire, sparks, smoke, dust and debris: pools made once, reused in turn. */
export declare function buatEfekPartikel(scene: Scene, faktor?: number): EfekPartikel;
