import {
  type ColorRepresentation,
  DoubleSide,
  Euler,
  type Group,
  type InstancedMesh,
  type Material,
  Matrix4,
  Mesh,
  MeshBasicMaterial,
  type MeshBasicMaterialParameters,
  PlaneGeometry,
  Quaternion,
  type Texture,
  TorusGeometry,
  Vector3,
} from 'three';
import { bahanStandar, buatTeksturKanvas, type Lukis } from '../../../../runtime/tiga-d/kit';
import type { Lintasan } from '../../../tipe';
import { bahanKaret, kotak, type OpsiTulisan, silinder, taruh, tulis } from '../../bantu';
import { kibarkan } from '../kain';

/** What a gate reads of the track. */
export type ZonaFinish = Pick<Lintasan, 'finish' | 'ujung' | 'level'>;

/** Moves one thing of a gate: frame step, game time, and how far the finish has been held (0 to 1). */
export type Penggerak = (dt: number, t: number, tahan: number) => void;

/** Width of the driven band. */
const LEBAR_JALAN = 5.2;

/** Unlit, and as bright as it says at every quality. */
export const bahanPolos = (color: ColorRepresentation, setelan: MeshBasicMaterialParameters = {}) =>
  new MeshBasicMaterial({ color, toneMapped: false, ...setelan });

export const bahanLukis = (lebar: number, tinggi: number, lukis: Lukis) =>
  bahanStandar(0xffffff, { roughness: 0.6, map: buatTeksturKanvas(lebar, tinggi, lukis) });

export const teksturCatur = (kolom: number, baris: number, a: string, b: string) =>
  buatTeksturKanvas(64 * kolom, 64 * baris, (ctx) => {
    for (let i = 0; i < kolom; i++) {
      for (let j = 0; j < baris; j++) {
        ctx.fillStyle = (i + j) % 2 ? b : a;
        ctx.fillRect(64 * i, 64 * j, 64, 64);
      }
    }
  });

/** Bands of colour from the top down. */
export const teksturPita = (lebar: number, tinggi: number, warna: readonly string[]) =>
  buatTeksturKanvas(lebar, tinggi, (ctx) => {
    for (const [i, satu] of warna.entries()) {
      ctx.fillStyle = satu;
      ctx.fillRect(0, (i * tinggi) / warna.length, lebar, tinggi / warna.length);
    }
  });

/** Letters of a sign, in the weight that the font has. */
export const tulisPapan = (ctx: CanvasRenderingContext2D, x: number, y: number, opsi: OpsiTulisan) =>
  tulis(ctx, 'FINISH', x, y, { berat: 'normal', ...opsi });

/** The chequered floor of the zone, and the line that it begins with. */
export function pasangLantaiFinish(grup: Group, { finish, ujung, level }: ZonaFinish, a: string, b: string): void {
  const panjang = ujung - finish;
  const rebah = (lebar: number) => new PlaneGeometry(lebar, LEBAR_JALAN).rotateX(-Math.PI / 2);
  const lantai = bahanStandar(0xffffff, {
    roughness: 0.8,
    transparent: true,
    opacity: 0.94,
    map: teksturCatur(Math.max(1, Math.round(panjang / 1.3)), 4, a, b),
  });
  // Drawn with the floor and after it, however flat the camera looks.
  const catur = teksturCatur(2, 8, '#ffffff', '#111111');
  const garis = bahanStandar(0xffffff, { roughness: 0.7, transparent: true, map: catur });
  taruh(grup, new Mesh(rebah(panjang), lantai), finish + panjang / 2, level + 0.03);
  taruh(grup, new Mesh(rebah(0.9), garis), finish + 0.45, level + 0.05);
}

/** Kerb stones along the near edge. */
export function pasangTepi(grup: Group, { finish, ujung, level }: ZonaFinish, a = '#e8452c', b = '#ffffff'): void {
  const bahan = [bahanStandar(a), bahanStandar(b)];
  for (let k = 0; finish + 0.6 + 1.2 * k < ujung; k++) {
    taruh(grup, kotak(bahan[k % 2], 1.2, 0.22, 0.45), finish + 0.6 + 1.2 * k, level + 0.11, 2.95);
  }
}

/** The wall of stacked tyres at the end of the track. */
export function pasangTembokBan(grup: Group, { ujung, level }: ZonaFinish, warna = ['#e8452c', '#ffffff']): void {
  const ban = new TorusGeometry(0.45, 0.2, 8, 16).rotateX(Math.PI / 2);
  const cat = warna.map((satu) => bahanStandar(satu));
  const karet = bahanKaret();
  for (let r = 0; r < 5; r++) {
    for (let c = -3; c <= 3; c++) {
      const bahan = (r + c) % 3 === 0 ? cat[r % cat.length] : karet;
      taruh(grup, new Mesh(ban, bahan), ujung + 0.5, level + 0.2 + 0.42 * r, c + 0.5 * (r % 2));
    }
  }
}

/** A pole standing on its base point. */
export const tiang = (bahan: Material, tinggi: number, jari: number) => {
  const mesh = silinder(bahan, jari, jari, tinggi, 10);
  mesh.geometry.translate(0, tinggi / 2, 0);
  return mesh;
};

export interface Bendera {
  mesh: Mesh;
  /** `laju` in radians a second. */
  kibar(t: number, kuat?: number, laju?: number): void;
}

/** A cloth that hangs off a pole by its left edge. */
export function buatBendera(lebar: number, tinggi: number, map: Texture, ruas: readonly [number, number] = [12, 4]) {
  const kain = new PlaneGeometry(lebar, tinggi, ...ruas).translate(lebar / 2, 0, 0);
  const mesh = new Mesh(kain, bahanStandar(0xffffff, { side: DoubleSide, roughness: 0.8, map }));
  mesh.userData.sendiri = true;
  const bentuk = { tepi: 0, ayun: 0, rapat: 2.4, miring: 0.6 };
  const bendera: Bendera = {
    mesh,
    kibar(t, kuat = 1, laju = 6) {
      bentuk.ayun = (0.22 * kuat) / lebar;
      kibarkan(kain, bentuk, laju * t);
    },
  };
  return bendera;
}

/** A box whose side towards the camera carries a picture. */
export function pasangPapan(
  grup: Group,
  [lebar, tinggi, tebal]: readonly [number, number, number],
  muka: Material,
  sisi: string,
  x: number,
  y: number,
  z: number,
): void {
  taruh(grup, kotak(bahanStandar(sisi), lebar, tinggi, tebal), x, y, z);
  taruh(grup, new Mesh(new PlaneGeometry(lebar, tinggi), muka), x, y, z + tebal / 2 + 0.004);
}

const matriks = new Matrix4();
const tempat = new Vector3();
const sudut = new Euler();
const putaran = new Quaternion();
const SATU = new Vector3(1, 1, 1);

/** Places one of many instances. */
export function letakkan(
  mesh: InstancedMesh,
  nomor: number,
  x: number,
  y: number,
  z: number,
  rx: number,
  ry: number,
  rz: number,
): void {
  putaran.setFromEuler(sudut.set(rx, ry, rz));
  mesh.setMatrixAt(nomor, matriks.compose(tempat.set(x, y, z), putaran, SATU));
  mesh.instanceMatrix.needsUpdate = true;
}
