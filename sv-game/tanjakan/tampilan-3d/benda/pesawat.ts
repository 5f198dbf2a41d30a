/*
 * Builds a rocket and a jet from primitives strung along the x axis, with the nose towards -x and
 * the exhaust towards +x. Both get two flames at the mouth of the exhaust, a coloured one and then
 * a smaller white one, and the hooks find these again with cariApi in whichever copy they are
 * given. The rocket is built at its final size and height, with an optional load on top. The jet
 * is built larger around height 0, then shrunk and lifted in one step, so its hook points are in
 * other units than its parts.
 */
import {
  CircleGeometry,
  DoubleSide,
  Group,
  LatheGeometry,
  type Material,
  Mesh,
  SphereGeometry,
  TorusGeometry,
  Vector2,
  Vector3,
} from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { bahanCat, bahanKaca, bentuk, keduaSisi, kotak, silinder, type Titik2, taruh, tebalkan } from '../bantu';
import { cariApi, pasangApi } from './api';
import { jadikanModel, type ModelPendorong } from './model';
import { teksturBahaya } from './tekstur';

/** A ring around the length of a rocket or jet. */
const gelang = (bahan: Material, jari: number, tebal: number, sisi: number, ruas: number, busur?: number) =>
  new Mesh(new TorusGeometry(jari, tebal, sisi, ruas, busur).rotateY(Math.PI / 2), bahan);

const teksturPeti = () =>
  buatTeksturKanvas(128, 128, (ctx) => {
    ctx.fillStyle = '#c8261d';
    ctx.fillRect(0, 0, 128, 128);
    ctx.fillStyle = '#f2e6c8';
    ctx.fillRect(0, 0.34 * 128, 128, 0.32 * 128);
    ctx.fillStyle = '#1d1d1d';
    ctx.font = 'bold 44px Arial';
    ctx.textAlign = 'center';
    ctx.textBaseline = 'middle';
    ctx.fillText('TNT', 64, 66);
    ctx.strokeStyle = '#7a140f';
    ctx.lineWidth = 6;
    // Half of the 6 wide line falls on each side of the path, so an inset of 3 puts its outer edge
    // exactly on the edge of the canvas.
    ctx.strokeRect(3, 3, 122, 122);
  });

function rakitPeti(bahan: Material): Group {
  const peti = new Group();
  taruh(peti, kotak(bahan, 0.85, 0.85, 0.85));
  taruh(peti, silinder(bahanStandar(0x3a2a1a), 0.025, 0.025, 0.4, 6), 0, 0.6, 0, 0.3);
  return peti;
}
const bahanPeti = () => bahanStandar(0xffffff, { roughness: 0.7, map: teksturPeti() });

export type SkemaRoket = 'kawan' | 'tnt';

const SKEMA_ROKET = {
  kawan: { badan: 0xf4f5f7, aksen: 0x2fb86a, api: 0xffd27a },
  tnt: { badan: 0xc8261d, aksen: 0xffd23f, api: 0xffb060 },
};
/** Height of the rocket's axis. */
const POROS = 1.2;

function pasangMuatanTnt(roket: Group) {
  const pita = bahanStandar(0xffffff, { roughness: 0.5, map: teksturBahaya('#ffd23f') });
  // A radius of 0.405 lays the open band just over the hull of 0.4, so the two surfaces do not
  // flicker through each other.
  taruh(roket, silinder(pita, 0.405, 0.405, 0.24, 24, 'x', true), 0.62, POROS);
  const peti = bahanPeti();
  const tali = bahanStandar(0x5a3d22);
  for (const x of [-0.05, 0.55]) {
    // At 0.55 a crate is 0.47 high, so its underside is at about 1.57. The top of the hull is at
    // 1.6, and the crate sinks in a little instead of hovering over the curve.
    taruh(roket, rakitPeti(peti), x, 1.8).scale.setScalar(0.55);
    taruh(roket, gelang(tali, 0.47, 0.02, 6, 24), x, 1.38).scale.y = 1.15;
  }
}

export function buatRoket3d(skema: SkemaRoket): ModelPendorong {
  const roket = new Group();
  const warna = SKEMA_ROKET[skema];
  const badan = bahanCat(warna.badan, { metalness: 0.35, roughness: 0.28, clearcoat: 0.8 });
  const aksen = bahanCat(warna.aksen, { clearcoat: 0.6 });
  const gelap = bahanStandar(0x30343c, { metalness: 0.8, roughness: 0.3 });
  const diPoros = <T extends Mesh>(bagian: T, x: number) => taruh(roket, bagian, x, POROS);

  // The sections meet end to end and radius for radius: the hull runs from -0.5 to 1, the trim
  // from -1.1 to -0.5 while widening from 0.36 to 0.4, and the nose cone starts from 0.36.
  // Changing one length means moving its neighbours.
  diPoros(silinder(badan, 0.4, 0.4, 1.5, 24, 'x'), 0.25);
  diPoros(silinder(aksen, 0.36, 0.4, 0.6, 24, 'x'), -0.8);
  diPoros(silinder(badan, 0, 0.36, 0.95, 24, 'x'), -1.57);
  diPoros(new Mesh(new SphereGeometry(0.06, 16, 12), aksen), -2.03);
  diPoros(silinder(gelap, 0.4, 0.3, 0.3, 24, 'x'), 1.15);

  const corong = [
    [0.18, 0],
    [0.24, 0.12],
    [0.34, 0.36],
    [0.38, 0.46],
  ].map(([jari, panjang]) => new Vector2(jari, panjang));
  const bahanCorong = bahanStandar(0x22252b, { metalness: 0.9, roughness: 0.25, side: DoubleSide });
  // The profile holds pairs of radius and length and is spun about y, so the quarter turn lays its
  // length along +x. From 1.28 it reaches 0.46 further, to 1.74, where the flames start. The wall
  // has no thickness, hence the material that shows both sides.
  diPoros(new Mesh(new LatheGeometry(corong, 24).rotateZ(-Math.PI / 2), bahanCorong), 1.28);

  // The rings at -0.5 and 1 cover the seams at the two ends of the hull.
  for (const x of [-0.5, 0.25, 1]) diPoros(gelang(gelap, 0.405, 0.025, 6, 32), x);
  const kaca = bahanKaca();
  const jendela = () =>
    new Group().add(
      new Mesh(new CircleGeometry(0.13, 20), kaca),
      new Mesh(new TorusGeometry(0.14, 0.03, 8, 20), gelap),
    );
  // At 0.08 above the axis the hull's surface lies at z = 0.392, so 0.395 keeps the flat pane just
  // outside it.
  keduaSisi(roket, jendela, -0.4, 1.28, 0.395);

  const sirip = tebalkan(
    bentuk([
      [0, 0],
      [0.75, 0],
      [0.95, 0.55],
      [0.45, 0.55],
    ]),
    0.05,
    { bevelThickness: 0.015, bevelSize: 0.015, bevelSegments: 1 },
  );
  for (let k = 0; k < 4; k++) {
    const dudukan = taruh(roket, new Group(), 0, POROS);
    // Each mount turns about the rocket's axis, which puts the fins at 45, 135, 225 and 315
    // degrees. Their roots at 0.35 lie inside the hull, so no gap shows.
    dudukan.rotation.x = (k * Math.PI) / 2 + Math.PI / 4;
    taruh(dudukan, new Mesh(sirip, aksen), 0.45, 0.35);
  }
  if (skema === 'tnt') pasangMuatanTnt(roket);

  pasangApi(roket, 1.74, POROS, warna.api, 0.3, 1.8, 16, 'meruncing', 0.9);
  pasangApi(roket, 1.74, POROS, 0xffffff, 0.15, 1, 12, 'meruncing');

  return jadikanModel(roket, (model) => {
    let diam: number[] | undefined;
    return {
      api: cariApi(model),
      nozzle: new Vector3(1.8, POROS, 0),
      ...(skema === 'tnt' && { sumbu: new Vector3(0.05, 2.25, 0) }),
      // The parts bob and not the group: its place belongs to whoever flies the rocket.
      goyang(t) {
        // Resting heights are read on the first call and kept for this model alone. Each y is then
        // written as rest plus lift, so nothing drifts however often this runs. The list of
        // children must not get shorter afterwards.
        diam ??= model.children.map(({ position }) => position.y);
        const naik = 0.05 * Math.sin(5 * t);
        for (let i = 0; i < diam.length; i++) model.children[i].position.y = diam[i] + naik;
      },
    };
  });
}

/**
 * The first number runs along the jet, the second outwards from the root: rotateX turns the
 * outline's y into z. The tail fins further down are not turned that way, so there the second
 * number is height.
 */
const SAYAP: readonly Titik2[] = [
  [-1.6, 0],
  [2.1, 0],
  [2.35, 3],
  [1.6, 3.05],
];
const SAYAP_EKOR: readonly Titik2[] = [
  [2.4, 0],
  [3.5, 0],
  [3.7, 1.25],
  [3.25, 1.25],
];
const SIRIP_EKOR: readonly Titik2[] = [
  [1.7, 0],
  [3.3, 0],
  [3.6, 1.9],
  [3, 1.9],
];

/** The jet along the x axis at height 0, still of many meshes; its two flames come outer first. */
function rakitJet(kawan: boolean): Group {
  const jet = new Group();
  const lambung = bahanCat(kawan ? 0x4f8f5e : 0x8f9aa8, { metalness: 0.55, clearcoat: 0.7 });
  const gelap = bahanCat(kawan ? 0x2c5236 : 0x4a5361, { metalness: 0.55, roughness: 0.4, clearcoat: 0.5 });
  const aksen = bahanStandar(kawan ? 0xffffff : 0xd6453d, { roughness: 0.4 });
  const logam = bahanStandar(0x2a2d33, { metalness: 0.9, roughness: 0.3 });
  const putih = bahanStandar(0xe9edf2, { metalness: 0.5, roughness: 0.3 });

  // The five sections join at x = -3.15, -0.55, 2.45 and 3.15, and the last one ends at 3.75,
  // where the flames begin.
  taruh(jet, silinder(lambung, 0, 0.46, 2.3, 20, 'x'), -4.3);
  taruh(jet, silinder(gelap, 0, 0.18, 0.5, 14, 'x'), -5.3);
  taruh(jet, silinder(lambung, 0.46, 0.6, 2.6, 20, 'x'), -1.85);
  taruh(jet, silinder(lambung, 0.6, 0.55, 3, 20, 'x'), 0.95);
  taruh(jet, silinder(gelap, 0.55, 0.48, 0.7, 20, 'x'), 2.8);
  taruh(jet, silinder(logam, 0.46, 0.4, 0.6, 20, 'x', true), 3.45);
  taruh(jet, gelang(logam, 0.43, 0.05, 8, 24), 3.72);

  const kanopi = bahanCat(0x3a3010, { metalness: 0.9, roughness: 0.05 });
  const kubah = new SphereGeometry(0.5, 24, 14, 0, 2 * Math.PI, 0, Math.PI / 2);
  taruh(jet, new Mesh(kubah, kanopi), -2.55, 0.3).scale.set(2.2, 0.9, 0.82);
  taruh(jet, gelang(gelap, 0.42, 0.04, 6, 20, Math.PI), -2.1, 0.32);

  const tepi = { bevelThickness: 0.02, bevelSize: 0.02, bevelSegments: 1 };
  const sayap = tebalkan(bentuk(SAYAP), 0.09, tepi).rotateX(Math.PI / 2);
  const sayapEkor = tebalkan(bentuk(SAYAP_EKOR), 0.07, { bevelEnabled: false }).rotateX(Math.PI / 2);
  const siripEkor = tebalkan(bentuk(SIRIP_EKOR), 0.08, { bevelEnabled: false });
  for (const sisi of [1, -1]) {
    taruh(jet, kotak(gelap, 1.8, 0.42, 0.26), -0.7, -0.12, 0.62 * sisi);
    taruh(jet, kotak(logam, 0.06, 0.36, 0.22), -1.62, -0.12, 0.62 * sisi);
    // A scale of -1 mirrors the wing for the other side, so both sides share one geometry.
    taruh(jet, new Mesh(sayap, gelap), 0, -0.08, 0.45 * sisi).scale.z = sisi;
    taruh(jet, new Mesh(sayapEkor, gelap), 0, -0.05, 0.35 * sisi).scale.z = sisi;
    taruh(jet, silinder(putih, 0.1, 0.1, 1.5, 10, 'x'), 0.6, -0.32, 1.9 * sisi);
    taruh(jet, silinder(aksen, 0, 0.1, 0.35, 10, 'x'), -0.32, -0.32, 1.9 * sisi);
    taruh(jet, kotak(gelap, 0.6, 0.18, 0.06), 0.6, -0.18, 1.9 * sisi);
    taruh(jet, new Mesh(siripEkor, gelap), 0, 0.3, 0.36 * sisi).rotation.x = 0.22 * sisi;
    // Caps the tip of the fin, which at a lean of 0.22 ends near y = 2.15 and z = 0.78 on its
    // side. Another lean or fin height means moving this block too.
    taruh(jet, kotak(aksen, 0.62, 0.22, 0.09), 3.32, 2.08, 0.78 * sisi).rotation.x = 0.22 * sisi;
  }
  pasangApi(jet, 3.75, 0, 0xffb060, 0.4, 2.4, 16, 'melebar', 0.85);
  pasangApi(jet, 3.75, 0, 0xffffff, 0.22, 1.3, 12, 'melebar');
  return jet;
}

/** The jet as a pusher, raised to the height of the car that it pushes. */
export function buatJetPendorong3d(sisi = 'lawan'): ModelPendorong {
  const model = new Group();
  // At 0.62 the exhaust mouth comes from 3.75 to about 2.33, just before the nozzle point at 2.4.
  // A new scale or height needs a new point.
  taruh(model, rakitJet(sisi === 'kawan'), 0, 1.3).scale.setScalar(0.62);
  return jadikanModel(model, (jet) => ({
    api: cariApi(jet),
    nozzle: new Vector3(2.4, 1.3, 0),
  }));
}
