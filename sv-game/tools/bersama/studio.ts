// Photographs 3D objects beside a running game, with the game's tone curve.
import {
  Box3,
  type Camera,
  CustomToneMapping,
  DirectionalLight,
  HemisphereLight,
  InstancedMesh,
  Mesh,
  type Object3D,
  PerspectiveCamera,
  Scene,
  SkinnedMesh,
  Vector3,
  WebGLRenderer,
} from 'three';
import { pasangKurva } from '../../runtime/tiga-d/penggambar';
import { buatKuas, type Kanvas } from './kanvas';

export type Titik = readonly [x: number, y: number, z: number];

export interface OpsiStudio {
  lebar: number;
  tinggi?: number;
  pajanan?: number;
  bayangan?: boolean;
}

export interface Studio {
  readonly aspek: number;
  /** On a canvas of its own, transparent where the scene has no background. */
  potret(scene: Scene, kamera: Camera): Kanvas;
  buang(): void;
}

export function buatStudio({ lebar, tinggi = lebar, pajanan = 1, bayangan = false }: OpsiStudio): Studio {
  pasangKurva();
  const renderer = new WebGLRenderer({ alpha: true, antialias: true, preserveDrawingBuffer: true });
  renderer.setSize(lebar, tinggi, false);
  renderer.setClearColor(0, 0);
  renderer.toneMapping = CustomToneMapping;
  renderer.toneMappingExposure = pajanan;
  renderer.shadowMap.enabled = bayangan;
  return {
    aspek: lebar / tinggi,
    potret(scene, kamera) {
      renderer.render(scene, kamera);
      const ctx = buatKuas(lebar, tinggi);
      ctx.drawImage(renderer.domElement, 0, 0);
      return ctx.canvas;
    },
    buang() {
      renderer.dispose();
      // A page may hold only a few contexts; one too many would take the game's.
      renderer.forceContextLoss();
    },
  };
}

export async function diStudio<T>(opsi: OpsiStudio, kerja: (studio: Studio) => T | Promise<T>): Promise<T> {
  const studio = buatStudio(opsi);
  try {
    return await kerja(studio);
  } finally {
    studio.buang();
  }
}

export type Langit = readonly [atas: number, bawah: number, kuat: number];
export type Lampu = readonly [warna: number, kuat: number, dari: Titik];

export function buatLampu([warna, kuat, dari]: Lampu): DirectionalLight {
  const lampu = new DirectionalLight(warna, kuat);
  lampu.position.set(...dari);
  return lampu;
}

export const buatPanggung = (langit: Langit, ...lampu: Lampu[]): Scene =>
  new Scene().add(new HemisphereLight(...langit), ...lampu.map(buatLampu));

export type Lensa = readonly [fov: number, aspek: number, dekat: number, jauh: number];

const keVektor = (titik: Titik | Vector3) => (titik instanceof Vector3 ? titik : new Vector3(...titik));

export function buatKamera(lensa: Lensa, dari: Titik | Vector3, ke: Titik | Vector3): PerspectiveCamera {
  const kamera = new PerspectiveCamera(...lensa);
  kamera.position.copy(keVektor(dari));
  kamera.lookAt(keVektor(ke));
  return kamera;
}

/** The box of what is drawn of an object: a car carries its hidden shield and flame along. */
export function kotakBenda(benda: Object3D): Box3 {
  const kotak = new Box3();
  benda.updateMatrixWorld(true);
  benda.traverseVisible((bagian) => {
    if (!(bagian instanceof Mesh)) return;
    const bergerak = bagian instanceof InstancedMesh || bagian instanceof SkinnedMesh;
    // A merged model's box is given with it: its moving parts are put in their places by the shader.
    const pemilik = bergerak ? bagian : bagian.geometry;
    if (bergerak || !pemilik.boundingBox) pemilik.computeBoundingBox();
    kotak.union(pemilik.boundingBox.clone().applyMatrix4(bagian.matrixWorld));
  });
  return kotak;
}

/** A camera that looks from this direction at a box and has all of it in a square picture. */
export function bingkaiBola(kotak: Box3, arah: Titik): PerspectiveCamera {
  const pusat = kotak.getCenter(new Vector3());
  const jari = Math.max(0.4, kotak.getSize(new Vector3()).length() / 2);
  const jarak = (1.02 * jari) / Math.sin(Math.PI / 12);
  const dari = new Vector3(...arah).setLength(jarak).add(pusat);
  return buatKamera([30, 1, Math.max(0.05, 0.05 * jari), 20 * jari + 50], dari, pusat);
}
