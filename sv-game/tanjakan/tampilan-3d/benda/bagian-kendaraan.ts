import { DoubleSide, Group, type Material, Mesh, type MeshStandardMaterial, PlaneGeometry, Vector3 } from 'three';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import {
  bahanCeruk,
  bahanKaret,
  bahanNyala,
  bentukSisi,
  hidup,
  keduaSisi,
  kotak,
  pasangCeruk,
  silinder,
  type Titik2,
  taruh,
  tebalkan,
  teksturTulisan,
} from '../bantu';
import { jadikanModel, type KaitModel, type ModelPendorong } from './model';

/** Whose flag a vehicle flies. */
export type SisiTim = 'kawan' | 'lawan';

const NAMA_RODA = 'roda';
/** A part of this name turns with the wheels, about the vehicle's length. */
export const NAMA_DRUM = 'drum';
const PUTARAN_DRUM = 0.35;

const WARNA_GELAP = 0x1d1f24;
export const bahanTrim = () => bahanStandar(WARNA_GELAP, { metalness: 0.5, roughness: 0.5 });

/** The shell of a vehicle: its side view between the wheel arches, with rounded edges. */
function buatBodiKendaraan(
  profil: readonly Titik2[],
  alas: number,
  lengkung: readonly (readonly [x: number, jari: number])[],
  tebal: number,
  bahan: Material,
): Mesh {
  // The edges are rounded off inwards: windscreens and lights lie on the outline itself.
  const bulat = { bevelThickness: 0.05, bevelSize: 0.03, bevelOffset: -0.03, bevelSegments: 2, curveSegments: 16 };
  const bodi = new Mesh(tebalkan(bentukSisi(profil, alas, lengkung), tebal, bulat), bahan);
  bodi.castShadow = bodi.receiveShadow = true;
  return bodi;
}

/** Adds a shell to a vehicle, with dark wells behind its wheels. */
export function pasangBodi(grup: Group, ...bodi: Parameters<typeof buatBodiKendaraan>): void {
  grup.add(buatBodiKendaraan(...bodi));
  const [, alas, lengkung, tebal] = bodi;
  const gelap = bahanCeruk();
  for (const [x, jari] of lengkung) pasangCeruk(grup, x, alas, jari, tebal - 0.5, gelap);
}

/** A stripe of paint along both flanks. */
export function pasangLis(
  grup: Group,
  warna: number,
  x0: number,
  x1: number,
  y: number,
  tinggi: number,
  setengah: number,
) {
  const bahan = bahanStandar(warna, { roughness: 0.45 });
  keduaSisi(grup, () => new Mesh(new PlaneGeometry(x1 - x0, tinggi), bahan), (x0 + x1) / 2, y, setengah + 0.005);
}

export interface LetakTulisan {
  lebar: number;
  tinggi: number;
  x: number;
  y: number;
  /** Half the vehicle's width. */
  setengah: number;
  warna: string;
}

/** A word on both flanks. */
export function buatTulisanSisi(grup: Group, teks: string, { lebar, tinggi, x, y, setengah, warna }: LetakTulisan) {
  const map = teksturTulisan(teks, { lebar, tinggi, warna });
  const bahan = bahanStandar(0xffffff, { map, transparent: true, roughness: 0.5 });
  keduaSisi(grup, () => new Mesh(new PlaneGeometry(lebar, tinggi), bahan), x, y, setengah + 0.006);
}

export function pasangLampu(grup: Group, depan: Titik2, zDepan: number, belakang: Titik2, zBelakang: number) {
  const putih = bahanNyala(0xfff3d0, 2.4);
  const merah = bahanNyala(0xff2a20, 1.6);
  for (const sisi of [1, -1]) {
    taruh(grup, kotak(putih, 0.06, 0.16, 0.32), ...depan, sisi * zDepan);
    taruh(grup, kotak(merah, 0.06, 0.2, 0.26), ...belakang, sisi * zBelakang);
  }
}

const KEDIP_PER_DETIK = 7;

/** A light bar across the roof; hands back what makes its two lamps take turns. */
export function buatLampuSirene(grup: Group, x: number, y: number, warnaA: number, warnaB: number, lebar = 1.1) {
  const a = hidup(bahanNyala(warnaA, 2.5));
  const b = hidup(bahanNyala(warnaB, 2.5));
  taruh(grup, kotak(bahanTrim(), 0.42, 0.08, lebar + 0.1), x, y);
  taruh(grup, kotak(a, 0.36, 0.2, lebar / 2 - 0.04), x, y + 0.13, lebar / 4);
  taruh(grup, kotak(b, 0.36, 0.2, lebar / 2 - 0.04), x, y + 0.13, -lebar / 4);
  return (t: number) => {
    const genap = Math.floor(KEDIP_PER_DETIK * t) % 2 === 0;
    a.emissiveIntensity = genap ? 4 : 0.25;
    b.emissiveIntensity = genap ? 0.25 : 4;
  };
}

/** A wheel with its axle along z; the bar across the hub lets it be seen turning. */
function buatRodaPendorong3d(jari: number, lebar: number, ban: Material, velg: MeshStandardMaterial): Group {
  const roda = new Group();
  roda.name = NAMA_RODA;
  const palang = velg.clone();
  palang.color.multiplyScalar(palang.color.g > 0.2 ? 0.35 : 4);
  roda.add(
    silinder(ban, jari, jari, lebar, 20, 'z'),
    silinder(velg, 0.55 * jari, 0.55 * jari, lebar + 0.02, 10, 'z'),
    kotak(palang, 1.1 * jari, 0.16 * jari, lebar + 0.04),
  );
  return roda;
}

/** A pair of wheels on every axle. */
export function pasangRoda(
  grup: Group,
  sumbu: readonly number[],
  jari: number,
  tinggi: number,
  setengahJejak: number,
  velg: MeshStandardMaterial,
): Group[] {
  const ban = bahanKaret();
  return sumbu.flatMap((x) =>
    [1, -1].map((sisi) =>
      taruh(grup, hidup(buatRodaPendorong3d(jari, 0.62 * jari, ban, velg)), x, tinggi, sisi * setengahJejak),
    ),
  );
}

const WARNA_BENDERA = { kawan: 0x2fb86a, lawan: 0xd6453d };

/** The flag of a team, its pole standing on the origin. */
function buatBenderaTim(tim: SisiTim, tinggi: number): Group {
  const bendera = new Group();
  const kain = bahanStandar(WARNA_BENDERA[tim], { side: DoubleSide });
  taruh(bendera, silinder(bahanStandar(0xdddddd, { metalness: 0.8 }), 0.02, 0.02, tinggi, 6), 0, tinggi / 2);
  taruh(bendera, new Mesh(new PlaneGeometry(0.5, 0.32), kain), 0.26, tinggi - 0.18);
  return bendera;
}

type Titik3 = readonly [x: number, y: number, z: number];

export interface OpsiKendaraan {
  tim: SisiTim;
  tinggiBendera: number;
  letakBendera: Titik3;
  goyang?: KaitModel['goyang'];
  knalpot: Titik3;
  rodaBelakang: Titik3;
}

/** Hoists the flag, and gives the vehicle what its driver needs to move it. */
export function selesaikanKendaraan(grup: Group, opsi: OpsiKendaraan): ModelPendorong {
  taruh(grup, buatBenderaTim(opsi.tim, opsi.tinggiBendera), ...opsi.letakBendera);
  return jadikanModel(grup, (model) => {
    const roda = model.getObjectsByProperty('name', NAMA_RODA);
    const drum = model.getObjectByName(NAMA_DRUM);
    return {
      putar(sudut) {
        for (const satu of roda) satu.rotation.z = sudut;
        if (drum) drum.rotation.x = PUTARAN_DRUM * sudut;
      },
      ...(opsi.goyang && { goyang: opsi.goyang }),
      knalpot: new Vector3(...opsi.knalpot),
      rodaBelakang: new Vector3(...opsi.rodaBelakang),
    };
  });
}
