import {
  CanvasTexture,
  type ColorRepresentation,
  Mesh,
  MeshStandardMaterial,
  type MeshStandardMaterialParameters,
  NoColorSpace,
  type Object3D,
  RepeatWrapping,
  SRGBColorSpace,
} from 'three';
import { buatAcak } from '../../shared/acak';

export { type Acak, buatAcak } from '../../shared/acak';
export { jepit } from '../../shared/bersih/saring';

export interface OpsiTekstur {
  /** The canvas holds linear data rather than colours. */
  linear?: boolean;
  /** How often the picture repeats across and down. */
  repeat?: [u: number, v: number];
}

export type Lukis = (ctx: CanvasRenderingContext2D, lebar: number, tinggi: number) => void;

/** A texture of a new canvas that `lukis` has painted once. */
export function buatTeksturKanvas(lebar: number, tinggi: number, lukis: Lukis, opsi: OpsiTekstur = {}): CanvasTexture {
  const kanvas = document.createElement('canvas');
  kanvas.width = lebar;
  kanvas.height = tinggi;
  lukis(kanvas.getContext('2d')!, lebar, tinggi);
  const tekstur = new CanvasTexture(kanvas);
  tekstur.colorSpace = opsi.linear ? NoColorSpace : SRGBColorSpace;
  tekstur.anisotropy = 8;
  if (opsi.repeat) {
    tekstur.wrapS = tekstur.wrapT = RepeatWrapping;
    tekstur.repeat.set(...opsi.repeat);
  }
  return tekstur;
}

/** A soft white glow about the centre. */
export const buatTeksturCahaya = (ukuran = 64, dalam = 0.15) =>
  buatTeksturKanvas(ukuran, ukuran, (ctx) => {
    const tengah = ukuran / 2;
    const gradien = ctx.createRadialGradient(tengah, tengah, 0, tengah, tengah, tengah);
    gradien.addColorStop(0, 'rgba(255,255,255,1)');
    gradien.addColorStop(dalam, 'rgba(255,255,255,.9)');
    gradien.addColorStop(1, 'rgba(255,255,255,0)');
    ctx.fillStyle = gradien;
    ctx.fillRect(0, 0, ukuran, ukuran);
  });

/** A white cloud of fourteen soft puffs. */
export const buatTeksturAwan = (ukuran = 128, benih = 7) =>
  buatTeksturKanvas(ukuran, ukuran, (ctx) => {
    const acak = buatAcak(benih);
    for (let i = 0; i < 14; i++) {
      const x = ukuran * (0.3 + 0.4 * acak());
      const y = ukuran * (0.3 + 0.4 * acak());
      const jari = ukuran * (0.14 + 0.16 * acak());
      const gradien = ctx.createRadialGradient(x, y, 0, x, y, jari);
      gradien.addColorStop(0, 'rgba(255,255,255,.55)');
      gradien.addColorStop(1, 'rgba(255,255,255,0)');
      ctx.fillStyle = gradien;
      ctx.fillRect(0, 0, ukuran, ukuran);
    }
  });

/** The lit material that most models are made of. */
export const bahanStandar = (warna: ColorRepresentation, setelan: MeshStandardMaterialParameters = {}) =>
  new MeshStandardMaterial({ color: warna, roughness: 0.75, ...setelan });

/** Lets every mesh below `benda` cast and receive shadows. */
export function pasangBayangan<T extends Object3D>(benda: T): T {
  benda.traverse((anak) => {
    if (anak instanceof Mesh) anak.castShadow = anak.receiveShadow = true;
  });
  return benda;
}
