/*
 * Builds models that push, from simple shapes, and gathers them with those of other modules in one
 * table keyed by kind. A builder here assembles a group, names the parts that move and passes
 * jadikanModel a function that looks those names up and returns the animation hooks. That function
 * runs again on each copy that cetak hands out, so a hook has to reach its parts through the group
 * it is given, never through the builder's own variables. A renamed part has to be renamed in the
 * lookup too.
 */
import { ConeGeometry, Group, Mesh, SphereGeometry, Vector3 } from 'three';
import { bahanStandar, buatAcak, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { bahanCat, bahanKaret, hidup, keduaSisi, kotak, kotakTumpul, silinder, taruh } from '../bantu';
import { buatGeometriHati } from './hati';
import { buatAmbulans3d, buatDamkar3d, buatDerek3d, buatMobilPolisiTaksi3d, buatTrukMolen3d } from './kendaraan';
import { cetak, jadikanModel, type ModelPendorong } from './model';
import { buatJetPendorong3d, buatRoket3d } from './pesawat';

export type { ModelPendorong } from './model';

const KULIT = 128;

/** White with dark spots, the same on every cow. */
const teksturSapi = () =>
  buatTeksturKanvas(KULIT, KULIT, (ctx) => {
    ctx.fillStyle = '#f4f1ea';
    ctx.fillRect(0, 0, KULIT, KULIT);
    ctx.fillStyle = '#1f1f1f';
    // The spots depend on the seed and on the order of the calls: x, y, both radii, then the tilt.
    // One more call in between would shift every spot after it.
    const acak = buatAcak(4);
    for (let i = 0; i < 7; i++) {
      const x = KULIT * acak();
      const y = KULIT * acak();
      const rx = 10 + 18 * acak();
      const ry = 8 + 14 * acak();
      ctx.beginPath();
      ctx.ellipse(x, y, rx, ry, 3 * acak(), 0, 2 * Math.PI);
      ctx.fill();
    }
  });

function buatSapi3d(): ModelPendorong {
  const sapi = new Group();
  const kulit = bahanStandar(0xffffff, { roughness: 0.85, map: teksturSapi() });
  const badan = taruh(sapi, hidup(kotakTumpul(kulit, 1.7, 0.9, 0.85, 0.14)), 0, 1.15);
  badan.name = 'badan';

  const kepala = taruh(sapi, hidup(new Group()), -1, 1.45);
  kepala.name = 'kepala';
  taruh(kepala, kotakTumpul(kulit, 0.62, 0.55, 0.55, 0.1));
  taruh(kepala, kotakTumpul(bahanStandar(0xf2a7a0), 0.26, 0.32, 0.5, 0.08), -0.36, -0.1);
  const tanduk = bahanStandar(0xf5ecd0);
  const mata = bahanStandar(0x111111);
  for (const sisi of [1, -1]) {
    taruh(kepala, new Mesh(new ConeGeometry(0.06, 0.32, 8), tanduk), 0.05, 0.36, 0.2 * sisi, 0.5);
    taruh(kepala, new Mesh(new SphereGeometry(0.06, 12, 8), mata), -0.3, 0.1, 0.18 * sisi);
    taruh(kepala, kotak(kulit, 0.1, 0.08, 0.22), 0.1, 0.22, 0.32 * sisi);
  }
  const kuku = bahanStandar(0x2a2a2a);
  for (const x of [-0.6, 0.6]) {
    for (const z of [0.28, -0.28]) {
      // The group is the hip joint. The leg, 0.8 long and centred 0.4 below, has its top exactly
      // there, so turning the group swings the leg from its upper end.
      const kaki = taruh(sapi, hidup(new Group()), x, 0.85, z);
      kaki.name = 'kaki';
      taruh(kaki, kotakTumpul(kulit, 0.2, 0.8, 0.2, 0.04), 0, -0.4);
      taruh(kaki, kotak(kuku, 0.22, 0.12, 0.22), 0, -0.82);
    }
  }
  const ekor = taruh(sapi, hidup(silinder(kulit, 0.03, 0.03, 0.7, 6)), 0.95, 1.1, 0, -0.6);
  ekor.name = 'ekor';

  return jadikanModel(sapi, (model) => {
    const bagian = (nama: string) => model.getObjectByName(nama)!;
    // These names hide the builder's own variables, so a copy moves its own body, head and tail
    // and not those of the original.
    const [badan, kepala, ekor] = ['badan', 'kepala', 'ekor'].map(bagian);
    // The phases in lari count on the order of building: the two legs at x = -0.6 come first, then
    // those at 0.6, and in each pair the one at z = 0.28 leads.
    const kaki = model.getObjectsByProperty('name', 'kaki');
    return {
      lari(t) {
        for (let k = 0; k < 4; k++) {
          // Gives the phases 0, pi, 0.6 and pi + 0.6: left and right legs swing against each
          // other, and the rear pair runs 0.6 radians ahead of the front pair.
          const fase = (k === 1 || k === 3 ? Math.PI : 0) + (k >= 2 ? 0.6 : 0);
          kaki[k].rotation.z = 0.7 * Math.sin(16 * t + fase);
        }
        // The absolute value lifts the body twice in each leg swing, between 1.15 and 1.23 and
        // never below its place. Heights and angles are written outright, so 1.15 here and -0.6
        // for the tail must match the values used in building.
        badan.position.y = 1.15 + 0.08 * Math.abs(Math.sin(16 * t));
        kepala.rotation.z = 0.08 * Math.sin(16 * t) - 0.25;
        ekor.rotation.z = -0.6 + 0.4 * Math.sin(9 * t);
      },
      rodaBelakang: new Vector3(0.6, 0.05, 0.3),
    };
  });
}

function buatMobilMusuh3d(): ModelPendorong {
  const mobil = new Group();
  const cat = bahanCat(0x3b2a6b, { metalness: 0.5 });
  taruh(mobil, kotakTumpul(cat, 3.6, 0.8, 1.7, 0.12), 0, 0.95);
  taruh(mobil, kotakTumpul(cat, 1.5, 0.7, 1.5, 0.12), 0.3, 1.7);
  const kaca = bahanStandar(0x111622, { roughness: 0.1, metalness: 0.9 });
  taruh(mobil, kotak(kaca, 0.05, 0.5, 1.4), -0.46, 1.72, 0, -0.35);
  taruh(mobil, kotakTumpul(bahanStandar(0x2a2a2e, { metalness: 0.8, roughness: 0.3 }), 0.3, 0.7, 2), -1.95, 0.8);
  const duri = bahanStandar(0xcfd3da, { metalness: 1, roughness: 0.2 });
  for (let k = -2; k <= 2; k++) taruh(mobil, silinder(duri, 0, 0.1, 0.4, 8, 'x'), -2.28, 0.8, 0.4 * k);
  const mata = bahanStandar(0xff3030, { emissive: 0xff2020, emissiveIntensity: 2.5 });
  for (const sisi of [1, -1]) {
    taruh(mobil, kotak(mata, 0.06, 0.12, 0.3), -1.81, 1.15, 0.55 * sisi).rotation.x = 0.3 * sisi;
  }
  // From the side, where the broadcast sees it, it is the panes and the pipes that make two blocks a car.
  keduaSisi(mobil, () => kotakTumpul(kaca, 1.2, 0.42, 0.04, 0.02), 0.33, 1.74, 0.745);
  keduaSisi(mobil, () => silinder(duri, 0.07, 0.07, 0.9, 10, 'x'), 1.45, 0.75, 0.86);

  const ban = bahanKaret();
  const velg = bahanStandar(0xff3030, { metalness: 0.6 });
  const palang = bahanStandar(0x7a1010, { metalness: 0.6 });
  for (const x of [-1.15, 1.15]) {
    for (const z of [0.9, -0.9]) {
      // The centre is as high as the tyre's radius of 0.5, so the wheel just touches y = 0.
      const roda = taruh(mobil, hidup(new Group()), x, 0.5, z);
      roda.name = 'roda';
      // Tyre, rim and bar are 0.42, 0.44 and 0.46 wide, so each stands out 0.01 beyond the one
      // before and no two faces share a plane. The bar is what makes the turning visible on a
      // round wheel.
      roda.add(
        silinder(ban, 0.5, 0.5, 0.42, 20, 'z'),
        silinder(velg, 0.26, 0.26, 0.44, 10, 'z'),
        kotak(palang, 0.5, 0.09, 0.46),
      );
    }
  }
  return jadikanModel(mobil, (model) => {
    const roda = model.getObjectsByProperty('name', 'roda');
    return {
      putar(sudut) {
        // Sets the angle and does not add to it, so the caller keeps the running total.
        for (const satu of roda) satu.rotation.z = sudut;
      },
      knalpot: new Vector3(1.85, 0.75, 0.6),
      rodaBelakang: new Vector3(1.15, 0.05, 0.9),
    };
  });
}

function buatHati3d(): ModelPendorong {
  const model = new Group();
  const penyangga = taruh(model, hidup(new Group()), 0, 1.2);
  penyangga.name = 'hati';
  const bahan = bahanCat(0xff4f8b, { metalness: 0, roughness: 0.25, emissive: 0xff2d6f, emissiveIntensity: 0.35 });
  // The half turn and the scale stay on the mesh, while goyang writes only to the holder around it
  // and so leaves them alone.
  taruh(penyangga, new Mesh(buatGeometriHati(), bahan), 0, 0, 0, Math.PI).scale.setScalar(1.15);
  return jadikanModel(model, (grup) => {
    const hati = grup.getObjectByName('hati')!;
    return {
      goyang(t) {
        hati.position.y = 1.2 + 0.08 * Math.sin(5 * t);
        hati.rotation.y = 0.35 * Math.sin(3 * t);
      },
    };
  });
}

/**
 * Three kinds use this one builder and so share one original, but each call still gives a copy of
 * its own.
 */
const hati = cetak(buatHati3d);

/** Who builds the model of each base kind that can push. The first call of a kind builds it, later ones copy it. */
export const PEMBANGUN_PENDORONG = {
  roket: cetak(() => buatRoket3d('kawan')),
  sapi: cetak(buatSapi3d),
  mobil: cetak(buatMobilMusuh3d),
  tnt: cetak(() => buatRoket3d('tnt')),
  jet: cetak(() => buatJetPendorong3d('lawan')),
  jetKawan: cetak(() => buatJetPendorong3d('kawan')),
  like: hati,
  likeMaju: hati,
  likeMundur: hati,
  gokartKawan: cetak(() => buatMobilPolisiTaksi3d('kawan', 'polisi')),
  trukKawan: cetak(() => buatAmbulans3d('kawan')),
  buldoserKawan: cetak(() => buatDamkar3d('kawan')),
  gokartLawan: cetak(() => buatMobilPolisiTaksi3d('lawan', 'taksi')),
  trukLawan: cetak(() => buatDerek3d('lawan')),
  buldoserLawan: cetak(() => buatTrukMolen3d('lawan')),
} as const satisfies Record<string, () => ModelPendorong>;

/**
 * Follows the table: satisfies checks the builders without widening the keys to string, so a kind
 * added there is known here at once.
 */
export type JenisPendorong3d = keyof typeof PEMBANGUN_PENDORONG;
