import {
  AdditiveBlending,
  Color,
  ConeGeometry,
  CylinderGeometry,
  Group,
  InstancedMesh,
  Mesh,
  MeshBasicMaterial,
  MeshDepthMaterial,
  Object3D,
  type Scene,
  SphereGeometry,
  Vector3,
} from 'three';
import { bahanStandar, buatTeksturKanvas, jepit } from '../../../runtime/tiga-d/kit';
import { berkilau } from '../../../runtime/tiga-d/pantulan';
import { ambilMilik } from '../../../shared/bersih/saring';
import { FISIKA_MOBIL } from '../../../shared/tanjakan/tabel';
import type { KeadaanMobil } from '../../tipe';
import { lepaskan, padatkan } from '../bantu';
import {
  buatBodiAngkot3d,
  buatBodiJip3d,
  buatBodiKopdes3d,
  buatBodiMbg3d,
  buatBodiPikap3d,
  buatBodiSport3d,
  buatRodaHost3d,
} from './badan';
import { buatBahanPerisai3d } from './perisai';
import { buatSopir3d } from './sopir';

export { VARIAN_MOBIL } from '../../hud/ikon';

export interface KeadaanGambarMobil {
  nitro: boolean;
  perisai: boolean;
  lumpur: boolean;
  gas: boolean;
  /** Game time, s. */
  t: number;
}

/** A point on the car, in its own frame. */
export interface TitikMobil {
  lx: number;
  ly: number;
  z: number;
}

type Bemper = readonly [depan: number, belakang: number];

/** The streamer's car; lengths in metres, x forward. */
export interface ModelMobilHost {
  readonly root: Group;
  readonly varian: string;
  /** Distance of the front and the rear bumper from the origin. */
  readonly bemper: Bemper;
  readonly knalpot: TitikMobil;
  readonly tangki: TitikMobil;
  update(car: KeadaanMobil, dt: number, keadaan: KeadaanGambarMobil): void;
  /** The shield flashes where a pusher struck it. */
  shieldHit(): void;
  /** Changes the body; a name that nobody knows gives the van, an empty one the jeep. */
  ganti(varian: string): void;
  /** Where a point on the car lies in the world. */
  world(lx: number, ly: number, z?: number, out?: Vector3): Vector3;
}

interface SpekVarian {
  buat: typeof buatBodiJip3d;
  velg: number;
  strut: number;
  /** Where the driver sits. */
  sopir: readonly [x: number, y: number];
  bemper?: Bemper;
  /** How much longer the shield is. */
  panjang?: number;
}

const BEMPER: Bemper = [2.3, 2.25];
const ABU = 0x8a8f99;
const PERAK = 0xd8dde4;

const SPEK_VARIAN: Readonly<Record<string, SpekVarian>> = {
  jip: { buat: buatBodiJip3d, velg: 0xffc928, strut: 0xffc928, sopir: [-0.2, 0.45] },
  mbg: { buat: buatBodiMbg3d, velg: PERAK, strut: ABU, sopir: [1, 0.48] },
  angkot: { buat: buatBodiAngkot3d, velg: PERAK, strut: ABU, sopir: [1.05, 0.58] },
  pikap: { buat: buatBodiPikap3d, velg: 0xc9cdd4, strut: ABU, sopir: [0.72, 0.6] },
  sport: { buat: buatBodiSport3d, velg: 0x1b1d22, strut: ABU, sopir: [-0.05, 0.18] },
  kopdes: {
    buat: buatBodiKopdes3d,
    velg: PERAK,
    strut: ABU,
    sopir: [0.42, 0.72],
    bemper: [2.94, 3.15],
    panjang: 1.3,
  },
};

const KARET = new Color(0x1c1c1f);
const LUMPUR = new Color(0x6a4a2a);
const Z_RODA = 0.95;
const Z_STRUT = 0.82;
/** Where the struts meet the body. */
const Y_DUDUKAN = 0.2;

/** The tread in shades of the tyre's own colour, so that rubber and mud both show it. */
const teksturTapak = () =>
  buatTeksturKanvas(256, 64, (ctx) => {
    ctx.fillStyle = '#ffffff';
    ctx.fillRect(0, 0, 256, 64);
    ctx.fillStyle = '#999999';
    for (let i = 0; i < 24; i++) {
      const x = (256 * i) / 24;
      ctx.beginPath();
      ctx.moveTo(x, 0);
      ctx.lineTo(x + 6, 0);
      ctx.lineTo(x + 3 + (i % 2 ? 4 : -4), 32);
      ctx.lineTo(x + 6, 64);
      ctx.lineTo(x, 64);
      ctx.fill();
    }
  });

const dekati = (nilai: number, tujuan: number, bagian: number) => nilai + (tujuan - nilai) * Math.min(1, bagian);

export function buatMobilHost3d(scene: Scene, { varian: awal = 'jip' }: { varian?: string } = {}): ModelMobilHost {
  const root = new Group();
  const hitam = bahanStandar(0x1b1d22, { roughness: 0.6, metalness: 0.4 });
  const krom = berkilau(bahanStandar(0xd8dde4, { roughness: 0.2, metalness: 1 }));
  const velg = berkilau(bahanStandar(0xffffff, { roughness: 0.35, metalness: 0.6 }));
  const bahanStrut = berkilau(bahanStandar(0xffffff, { roughness: 0.3, metalness: 0.8 }));
  const ban = bahanStandar(KARET, { map: teksturTapak(), roughness: 0.92 });

  const badan = new Group();
  const sopir = buatSopir3d(hitam);
  root.add(badan, sopir);

  // Each part of the running gear is one draw for all four corners.
  const letak = new Object3D();
  const contohRoda = buatRodaHost3d(ban, velg, krom);
  const roda = (contohRoda.children as Mesh[]).map((bagian) => {
    const semua = new InstancedMesh(bagian.geometry, bagian.material, 4);
    semua.castShadow = bagian.castShadow;
    // With the renderer's own it would change shaders twice a frame.
    semua.customDepthMaterial = new MeshDepthMaterial();
    return semua;
  });
  const strut = new InstancedMesh(new CylinderGeometry(0.05, 0.05, 1, 8), bahanStrut, 4);
  for (const bagian of [...roda, strut]) {
    bagian.receiveShadow = true;
    // The wheels move, and the car is always in the picture.
    bagian.frustumCulled = false;
    root.add(bagian);
  }

  const bahanApi = new MeshBasicMaterial({
    color: 0x6fc8ff,
    transparent: true,
    opacity: 0,
    blending: AdditiveBlending,
    depthWrite: false,
  });
  const api = new Mesh(new ConeGeometry(0.13, 1.1, 12, 1, true).rotateZ(Math.PI / 2), bahanApi);
  api.position.z = 0.5;

  const bahanPerisai = buatBahanPerisai3d();
  const { uT, uA, uHit } = bahanPerisai.uniforms;
  const perisai = new Mesh(new SphereGeometry(1, 40, 24), bahanPerisai);
  perisai.position.set(0.05, 0.45, 0);
  perisai.renderOrder = 14;
  perisai.visible = false;
  root.add(api, perisai);
  scene.add(root);

  let varian = '';
  let bemper = BEMPER;
  let panjang = 1;
  let nitro = 0;
  let tameng = 0;
  let kena = 0;
  let condong = 0;
  let vxLalu = 0;

  function ganti(nama: string) {
    const baru = ambilMilik(SPEK_VARIAN, nama) ? nama : nama ? 'mbg' : 'jip';
    if (baru === varian) return;
    varian = baru;
    const spek = SPEK_VARIAN[baru];
    velg.color.set(spek.velg);
    bahanStrut.color.set(spek.strut);
    for (const anak of [...badan.children]) lepaskan(anak);
    spek.buat(badan, { hitam, krom, velg });
    padatkan(badan);
    sopir.position.set(...spek.sopir, 0);
    bemper = spek.bemper ?? BEMPER;
    panjang = spek.panjang ?? 1;
  }
  ganti(awal);

  function gerakkanRoda(car: KeadaanMobil) {
    for (let as = 0; as < 2; as++) {
      const { lx, comp, putar } = car.roda[as];
      const y = FISIKA_MOBIL.pasangY - (FISIKA_MOBIL.pegasPanjang - comp);
      for (let sisi = 0; sisi < 2; sisi++) {
        const n = 2 * as + sisi;
        // The far wheel is turned round, so that its outer face points outwards.
        letak.position.set(lx, y, sisi ? -Z_RODA : Z_RODA);
        letak.rotation.set(0, sisi ? Math.PI : 0, sisi ? putar : -putar);
        letak.scale.set(1, 1, 1);
        letak.updateMatrix();
        for (const bagian of roda) bagian.setMatrixAt(n, letak.matrix);

        letak.position.set(0.96 * lx, (Y_DUDUKAN + y) / 2, sisi ? -Z_STRUT : Z_STRUT);
        letak.rotation.set(0, 0, as ? -0.08 : 0.08);
        letak.scale.set(1, Y_DUDUKAN - y, 1);
        letak.updateMatrix();
        strut.setMatrixAt(n, letak.matrix);
      }
    }
    for (const bagian of roda) bagian.instanceMatrix.needsUpdate = true;
    strut.instanceMatrix.needsUpdate = true;
  }

  return {
    root,
    get varian() {
      return varian;
    },
    get bemper() {
      return bemper;
    },
    knalpot: { lx: -2.5, ly: 0, z: 0.5 },
    tangki: { lx: -1.6, ly: 0.35, z: 0.85 },
    ganti,
    shieldHit() {
      kena = 1;
    },
    world(lx, ly, z = 0, out = new Vector3()) {
      const cos = Math.cos(root.rotation.z);
      const sin = Math.sin(root.rotation.z);
      return out.set(root.position.x + cos * lx - sin * ly, root.position.y + sin * lx + cos * ly, z);
    },
    update(car, dt, keadaan) {
      const { t, gas } = keadaan;
      root.position.set(car.x, car.y, 0);
      root.rotation.z = car.a;
      gerakkanRoda(car);
      ban.color.lerp(keadaan.lumpur ? LUMPUR : KARET, Math.min(1, 3 * dt));

      const percepatan = (car.vx - vxLalu) / Math.max(0.001, dt);
      vxLalu = car.vx;
      condong = dekati(condong, 0.35 * jepit(-percepatan / 25, -1, 1), 6 * dt);
      sopir.rotation.z = condong;

      nitro = dekati(nitro, keadaan.nitro ? 1 : 0, 6 * dt);
      api.visible = nitro > 0.001;
      bahanApi.opacity = nitro * (gas ? 0.95 : 0.35);
      api.scale.x = (0.6 + nitro * (gas ? 1.2 : 0.4)) * (0.9 + 0.1 * Math.sin(50 * t));
      api.position.x = -2.45 - 0.55 * api.scale.x;

      tameng = dekati(tameng, keadaan.perisai ? 1 : 0, 5 * dt);
      kena = Math.max(0, kena - 2.5 * dt);
      perisai.visible = tameng > 0.01;
      uA.value = tameng * (0.75 + 0.08 * Math.sin(3 * t));
      uT.value = t;
      uHit.value = kena;
      const k = 0.85 + 0.15 * tameng;
      perisai.scale.set(3.1 * k * panjang, 2.1 * k, 1.9 * k);
    },
  };
}
