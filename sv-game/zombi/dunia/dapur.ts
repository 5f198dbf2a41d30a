import { BoxGeometry, CylinderGeometry, Group, type Object3D, Vector3 } from 'three';
import { bahanStandar, pasangBayangan } from '../../runtime/tiga-d/kit';
import type { EfekPartikel, Partikel } from '../../runtime/tiga-d/partikel';
import {
  acakTengah,
  bahanWarnaVerteks,
  DUA_SISI,
  gabungKeping,
  kepingWarna,
  pasangMesh,
  pasangPoros,
  WARNA_ZOMBI,
} from '../kit';
import { prismaAtap } from './bentuk';
import { buatMaskotKuali } from './kuali';
import { buatPekarangan, kertasLentera } from './pekarangan';
import { bahanJendela, bahanKayuTeduh, buatDaunPintu, LORONG } from './pintu';
import { diulang, teksturGenteng, teksturKayu } from './tekstur';
import { TANGGA_DAPUR } from './tetapan';

export interface PintuDapur {
  /** The damage that shows: 0 whole, 1 cracked, 2 broken through, 3 gone. */
  readonly keadaan: number;
  set(tingkat: number): void;
  /** Adds to the shake, which is at most 1. */
  getar(kuat: number): void;
  /** Bursts into splinters and dust. */
  jebol(): void;
  reset(): void;
  tampilKuali(on: boolean): void;
}

const LANTAI = TANGGA_DAPUR.tinggi;
/** Where the smoke leaves, in the house's frame. */
export const PUNCAK_CEROBONG: Readonly<Vector3> = new Vector3(2.2, LANTAI + 4.7, -3.6);
/** Further from the door than this, the chimney gives no smoke. */
const JARAK_ASAP = 260;

const TIANG_KOLONG = [
  [-3.4, 0.9],
  [3.4, 0.9],
  [-3.4, -4.8],
  [3.4, -4.8],
  [0, -4.8],
];

/** All of the house that has one plain colour. */
function rangka() {
  const gelap = WARNA_ZOMBI.kayuGelap;
  const balok = (
    lebar: number,
    tinggi: number,
    dalam: number,
    x: number,
    y: number,
    z: number,
    warna: string = gelap,
  ) => kepingWarna(new BoxGeometry(lebar, tinggi, dalam), warna, x, y, z);
  return gabungKeping([
    balok(7.4, 0.14, 6.4, 0, LANTAI - 0.07, -2),
    // A hair below the floor, in whose plane they would flicker.
    ...TIANG_KOLONG.map(([x, z]) => kepingWarna(new CylinderGeometry(0.11, 0.12, LANTAI, 10), gelap, x, 0.295, z)),
    ...DUA_SISI.flatMap((sisi) => [
      kepingWarna(new CylinderGeometry(0.09, 0.09, 2.45, 10), gelap, 2.6 * sisi, LANTAI + 1.225, 1.05),
      balok(1.1, 1, 0.1, 2.25 * sisi, LANTAI + 1.45, 0.02),
      balok(0.06, 0.8, 0.04, 2.25 * sisi, LANTAI + 1.45, 0.1),
      balok(0.14, 2.2, 0.16, 0.78 * sisi, LANTAI + 1.1, 0.04),
    ]),
    balok(1.7, 0.14, 0.18, 0, LANTAI + 2.13, 0.04),
    balok(0.55, 1.3, 0.55, PUNCAK_CEROBONG.x, LANTAI + 4, PUNCAK_CEROBONG.z, '#8f857a'),
    balok(1.2, 0.02, 0.6, 0, LANTAI + 0.01, 0.6, '#c9a36a'),
  ]);
}

/** The walls, with a passage behind the door that is deep enough to walk into. */
function dinding() {
  const balok = (lebar: number, tinggi: number, dalam: number, x: number, y: number, z: number) =>
    new BoxGeometry(lebar, tinggi, dalam).translate(x, y, z);
  const model = gabungKeping([
    balok(7, 2.5, 5 - LORONG, 0, 1.25, -(5 + LORONG) / 2),
    balok(1.42, 0.48, LORONG, 0, 2.26, -LORONG / 2),
    ...DUA_SISI.map((sisi) => balok(2.79, 2.5, LORONG, 2.105 * sisi, 1.25, -LORONG / 2)),
  ]);
  // The planks run on from piece to piece.
  const { position, uv } = model.attributes;
  for (let i = 0; i < uv.count; i++) {
    uv.setXY(i, 0.5 + position.getX(i) / 7 + position.getZ(i) / 5, position.getY(i) / 2.5);
  }
  return model;
}

function pasangRumah(rumah: Object3D) {
  const papan = bahanKayuTeduh(diulang(teksturKayu('#8d5a32', 10), 3, 1), 0.85);
  const genteng = bahanStandar('#ffffff', { map: diulang(teksturGenteng(), 6, 3), roughness: 0.7 });
  const kaca = DUA_SISI.map((sisi) => new BoxGeometry(0.9, 0.8, 0.02).translate(2.25 * sisi, LANTAI + 1.45, 0.08));
  pasangMesh(rumah, dinding(), papan, 0, LANTAI);
  pasangMesh(rumah, prismaAtap(8.4, 8.2, 2), genteng, 0, LANTAI + 2.45, -2.2);
  pasangMesh(rumah, rangka(), bahanWarnaVerteks({ roughness: 0.8 }));
  pasangMesh(rumah, gabungKeping([...kaca, ...kertasLentera()]), bahanJendela(1.3));
  pasangBayangan(rumah);
}

const DEBU_JEBOL: Partikel = { s0: 0.6, s1: 1.7, c0: [1.25, 1.15, 0.98], c1: [1.1, 1.08, 1.02], a: 0.5, drag: 1.6 };

function semburkanDebu(fx: EfekPartikel, { x, y, z }: Vector3) {
  for (let i = 0; i < 18; i++) {
    fx.smoke.emit({
      ...DEBU_JEBOL,
      x: x + 1.4 * acakTengah(),
      y: y + LANTAI + 1 + 1.2 * Math.random(),
      z: z + 0.2,
      vx: 2.6 * acakTengah(),
      vy: 0.8 + 1.6 * Math.random(),
      vz: 0.6 + 1.4 * Math.random(),
      life: 1.4 + 0.8 * Math.random(),
      grav: -0.5,
    });
  }
}

/** The kitchen house. Its origin is on the road's centre line in the door's plane, and +z is towards the road. */
export function buatDapur(fx: EfekPartikel | null) {
  const rumah = new Group();
  pasangRumah(rumah);
  const terangi = buatPekarangan(rumah);
  const daun = buatDaunPintu(pasangPoros(rumah, 0, LANTAI, 0.04));
  const kuali = buatMaskotKuali();
  kuali.obj.position.set(-0.55, LANTAI, 0.45);
  kuali.obj.scale.setScalar(1.25);
  kuali.obj.visible = false;
  rumah.add(kuali.obj);

  const pintu: PintuDapur = {
    get keadaan() {
      return daun.tingkat();
    },
    set: daun.set,
    getar: daun.getar,
    jebol() {
      daun.pecahkan();
      if (fx) semburkanDebu(fx, rumah.position);
    },
    reset() {
      daun.pulihkan();
      kuali.obj.visible = false;
    },
    tampilKuali(on) {
      kuali.obj.visible = on;
    },
  };

  const asap: Partikel = { vx: 0.3, vz: 0.2, life: 3, s0: 0.5, s1: 2.4, a: 0.55, drag: 0.4, grav: -0.2 };
  asap.c0 = [1, 1, 1];
  asap.c1 = [0.95, 0.95, 0.97];
  let jedaAsap = 0;

  /** The worse the door, the harder the kitchen smokes. */
  function kepulkan(dt: number) {
    jedaAsap -= dt;
    if (jedaAsap > 0) return;
    jedaAsap = 0.22 / (1 + 0.7 * daun.tingkat());
    asap.x = PUNCAK_CEROBONG.x + 0.2 * acakTengah();
    asap.y = PUNCAK_CEROBONG.y;
    asap.z = PUNCAK_CEROBONG.z + rumah.position.z;
    asap.vy = 1.4 + 0.5 * daun.tingkat();
    fx?.smoke.emit(asap);
  }

  /** `jarak` is what the zombie has left to run. */
  function update(dt: number, t: number, jarak: number) {
    daun.update(dt, t);
    kuali.update(dt);
    terangi(daun.tingkat() / 3);
    if (jarak < JARAK_ASAP) kepulkan(dt);
  }

  return { rumah, pintu, update };
}
