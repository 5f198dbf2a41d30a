/*
 * Builds the models of the game's effects: a missile, a workman, a lump and a puddle of mud, and a
 * storm cloud. The larger ones are put together from simple pieces with `taruh` and then merged by
 * `padatkan`; a part that has to move afterwards is marked with `hidup` before that. Each call
 * makes its own geometries, materials and textures, so disposing of one model leaves the others
 * intact.
 */
import {
  CapsuleGeometry,
  CircleGeometry,
  Group,
  IcosahedronGeometry,
  Mesh,
  MeshBasicMaterial,
  MeshPhysicalMaterial,
  SphereGeometry,
} from 'three';
import { bahanStandar, buatAcak, buatTeksturKanvas, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { bentuk, hidup, kotak, padatkan, silinder, taruh, tebalkan } from '../bantu';
import { pasangApi } from './api';

/** The missile that flies into the car's tank. */
export function buatPanah3d(): Group {
  const rudal = new Group();
  taruh(rudal, silinder(bahanStandar(0xe9edf2, { metalness: 0.5, roughness: 0.3 }), 0.12, 0.12, 1.4, 10, 'x'));
  // The missile flies towards -x: the body spans -0.7 to 0.7, and this cone, with a top radius of
  // 0, carries on from -0.7 to its tip at -1.1.
  taruh(rudal, silinder(bahanStandar(0xe8452c), 0, 0.12, 0.4, 10, 'x'), -0.9);
  const sirip = bahanStandar(0x3a4350);
  taruh(rudal, kotak(sirip, 0.3, 0.42, 0.02), 0.55);
  // The same fin turned a quarter about the body, so that the two form a cross.
  taruh(rudal, kotak(sirip, 0.3, 0.42, 0.02), 0.55).rotation.x = Math.PI / 2;
  // Starts at the tail as a point and widens away from it, to x = 1.5.
  pasangApi(rudal, 0.7, 0, 0xffe0a0, 0.1, 0.8, 10, 'melebar', 0.9);
  padatkan(rudal);
  // Comes after the merge, so that it reaches the meshes that are in the group by then.
  rudal.traverse((bagian) => {
    bagian.castShadow = false;
  });
  return rudal;
}

export type TukangTembok3d = Group & {
  /** Hammers. */
  palu(t: number): void;
  /** Walks. */
  jalan(t: number): void;
};

export function buatTukang3d(): TukangTembok3d {
  const tukang = new Group();
  const jingga = bahanStandar(0xff7a1a);
  taruh(tukang, new Mesh(new CapsuleGeometry(0.28, 0.6, 6, 12), jingga), 0, 1);
  taruh(tukang, new Mesh(new SphereGeometry(0.22, 20, 14), bahanStandar(0xe2b48a)), 0, 1.72);
  const helm = new SphereGeometry(0.25, 20, 10, 0, 2 * Math.PI, 0, Math.PI / 2);
  taruh(tukang, new Mesh(helm, bahanStandar(0xffd23f, { roughness: 0.4 })), 0, 1.78);

  // The group's origin is the shoulder. Sleeve, handle and hammer head hang below it, so turning
  // the group swings them all together.
  const lengan = taruh(tukang, hidup(new Group()), 0, 1.3, 0.3);
  taruh(lengan, silinder(jingga, 0.07, 0.07, 0.6, 10), 0, -0.3);
  taruh(lengan, silinder(bahanStandar(0x8a5a2a), 0.04, 0.04, 0.6, 8, 'z'), 0, -0.62);
  taruh(lengan, kotak(bahanStandar(0x777777, { metalness: 0.9, roughness: 0.3 }), 0.16, 0.16, 0.3), 0, -0.62, 0.32);

  const celana = bahanStandar(0x2a4a8a);
  // Legs 0.7 long centred at 0.35 put the feet on y = 0. They turn about their middle, not about
  // the hip.
  const kaki = [0.12, -0.12].map((z) => taruh(tukang, hidup(silinder(celana, 0.09, 0.09, 0.7, 10)), 0, 0.35, z));
  return Object.assign(padatkan(pasangBayangan(tukang)), {
    palu(t: number) {
      // Swings between -0.4 and 1.2; the absolute value gives a stroke every 0.31 of `t`. `jalan`
      // sets the same arm, so the later call of the two wins, and the legs stay as they were.
      lengan.rotation.z = -0.4 + 1.6 * Math.abs(Math.sin(10 * t));
    },
    jalan(t: number) {
      const ayun = 0.5 * Math.sin(12 * t);
      kaki[0].rotation.z = ayun;
      kaki[1].rotation.z = -ayun;
      lengan.rotation.z = ayun;
    },
  });
}

/** The lump of mud that is thrown at the car. */
export function buatBolaLumpur3d(): Mesh {
  const bahan = bahanStandar(0x5a3a1c, { roughness: 0.4, metalness: 0.1, flatShading: true });
  const lumpur = new Mesh(new IcosahedronGeometry(0.6, 1), bahan);
  lumpur.castShadow = true;
  return lumpur;
}

const GENANGAN = 256;

const teksturLumpur = () =>
  buatTeksturKanvas(GENANGAN, GENANGAN, (ctx) => {
    const acak = buatAcak(2);
    for (let i = 0; i < 18; i++) {
      // Centres keep to the middle half of the canvas, 64 to 192 for random values from 0 to 1, so
      // the blobs overlap into one puddle.
      const x = GENANGAN * (0.25 + 0.5 * acak());
      const y = GENANGAN * (0.25 + 0.5 * acak());
      const jari = GENANGAN * (0.12 + 0.16 * acak());
      const gradien = ctx.createRadialGradient(x, y, 0, x, y, jari);
      gradien.addColorStop(0, 'rgba(80,52,24,1)');
      gradien.addColorStop(0.75, 'rgba(92,60,28,.95)');
      gradien.addColorStop(1, 'rgba(92,60,28,0)');
      ctx.fillStyle = gradien;
      // Filling the whole canvas is harmless: beyond its radius a gradient keeps its last colour,
      // here fully transparent.
      ctx.fillRect(0, 0, GENANGAN, GENANGAN);
    }
  });

/** The puddle of mud under the car; whoever lays it stretches it. */
export function buatGenanganLumpur3d(): Mesh {
  // Seen from the side, a surface as smooth as this would show more of the sky than of the mud.
  const bahan = new MeshPhysicalMaterial({
    map: teksturLumpur(),
    transparent: true,
    roughness: 0.25,
    metalness: 0.1,
    specularIntensity: 0.25,
  });
  // The geometry is laid flat, not the mesh, so scaling x and z stretches the puddle along the
  // ground; with radius 1 the scale is its half length and half width.
  const genangan = new Mesh(new CircleGeometry(1, 40).rotateX(-Math.PI / 2), bahan);
  genangan.receiveShadow = true;
  genangan.renderOrder = 2;
  return genangan;
}

/**
 * Each row is x, y, z and radius; puffs centred above y = 3 get the lighter grey.
 */
const GUMPALAN = [
  [0, 2.6, 0, 1.1],
  [1, 2.8, 0.2, 0.95],
  [-1, 2.5, -0.1, 0.9],
  [0.4, 3.3, 0, 0.85],
  [-0.5, 3.1, 0.3, 0.75],
  [1.7, 2.45, 0, 0.7],
  [-1.7, 2.35, 0.1, 0.65],
] as const;

export function buatAwanBadai3d(): Group {
  const awan = new Group();
  const terang = bahanStandar(0x6b7487, { roughness: 1, flatShading: true });
  const gelap = bahanStandar(0x4a5263, { roughness: 1, flatShading: true });
  for (const [x, y, z, jari] of GUMPALAN) {
    taruh(awan, new Mesh(new IcosahedronGeometry(jari, 1), y > 3 ? terang : gelap), x, y, z);
  }
  const kilat = tebalkan(
    bentuk([
      [0.1, 0],
      [0.55, 0],
      [0.25, -0.55],
      [0.6, -0.55],
      [-0.15, -1.6],
      [0.05, -0.8],
      [-0.3, -0.8],
    ]),
    0.12,
    { bevelEnabled: false },
  );
  const nyala = bahanStandar(0xffd23f, { emissive: 0xffb000, emissiveIntensity: 1.6 });
  // Scaled about its own origin at y = 2, the bolt's tip comes down to 2 - 1.3 * 1.6 = -0.08.
  taruh(awan, new Mesh(kilat, nyala), 0.1, 2, 0.6).scale.setScalar(1.3);
  const hujan = new MeshBasicMaterial({ color: 0x9fc4ff, transparent: true, opacity: 0.8 });
  for (let k = 0; k < 16; k++) {
    // Two rows of eight streaks, the lower one shifted by 0.25. For k = 8, x is -1.65 and y is 1.2
    // - 0.6 - 0.3 = 0.3; `k % 3` staggers the heights.
    const bawah = k > 7;
    const x = -1.9 + 0.55 * (k % 8) + (bawah ? 0.25 : 0);
    const y = 1.2 - (bawah ? 0.6 : 0) - 0.15 * (k % 3);
    taruh(awan, silinder(hujan, 0.02, 0.02, 0.7, 4), x, y, 0.3, -0.45);
  }
  return padatkan(pasangBayangan(awan));
}
