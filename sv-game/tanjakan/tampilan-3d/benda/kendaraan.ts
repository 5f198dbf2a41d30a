/*
 * Builds the police car, taxi, ambulance and truck models, each by adding parts to one group and
 * handing it to selesaikanKendaraan at the end, along with the places of flag, exhaust and rear
 * wheel. x runs along the vehicle with the front at the negative end, y is height and z goes
 * across. Many numbers depend on each other: windscreens follow the body outline, wheels repeat
 * the x of the arches, and side pieces are measured from setengah. The parts module is exported
 * again from here, so importers get its names too.
 */
import { Group, Mesh, PlaneGeometry, SphereGeometry, TorusGeometry } from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import {
  bahanCat,
  bahanKaca,
  bahanKrom,
  bahanNyala,
  hidup,
  kacaSisi,
  keduaSisi,
  kotak,
  silinder,
  taruh,
} from '../bantu';
import {
  bahanTrim,
  buatLampuSirene,
  buatTulisanSisi,
  NAMA_DRUM,
  pasangBodi,
  pasangLampu,
  pasangLis,
  pasangRoda,
  type SisiTim,
  selesaikanKendaraan,
} from './bagian-kendaraan';
import type { ModelPendorong } from './model';
import { lukisBatang, teksturBahaya } from './tekstur';

export * from './bagian-kendaraan';

const MERAH_SIRENE = 0xff2a2a;
const KUNING_SIRENE = 0xff9a10;
const velgTerang = (warna = 0xdfe3ea) => bahanStandar(warna, { metalness: 0.7 });
const velgGelap = () => bahanStandar(0x2a2c31, { metalness: 0.5 });

export type VarianMobilKota = 'polisi' | 'taksi';

export function buatMobilPolisiTaksi3d(tim: SisiTim, varian: VarianMobilKota): ModelPendorong {
  const mobil = new Group();
  // Distance from the middle to the outer side, 0.05 more than half of the 1.62 given to
  // pasangBodi. Glass, stripes and lettering are placed from it, so the two numbers must change
  // together. The other vehicles keep the same 0.05.
  const setengah = 0.86;
  const polisi = varian === 'polisi';
  const kaca = bahanKaca();
  const trim = bahanTrim();
  // The outline goes from the front bottom corner over the roof to the rear bottom corner. The
  // arches go on from there towards the front, and their x values are those of the wheels further
  // down.
  pasangBodi(
    mobil,
    [
      [-2.08, 0.42],
      [-2.12, 0.78],
      [-2, 0.92],
      [-0.95, 1.04],
      [-0.38, 1.58],
      [0.72, 1.6],
      [1.42, 1.1],
      [1.98, 1.02],
      [2.08, 0.8],
      [2.06, 0.42],
    ],
    0.42,
    [
      [1.28, 0.5],
      [-1.28, 0.5],
    ],
    1.62,
    bahanCat(polisi ? 0xf4f6f8 : 0x1f6fc8),
  );
  const jendelaDepan = [
    [-0.32, 1.1],
    [0.42, 1.1],
    [0.42, 1.5],
    [-0.25, 1.5],
  ] as const;
  const jendelaBelakang = [
    [0.5, 1.1],
    [1.28, 1.1],
    [0.72, 1.5],
    [0.5, 1.5],
  ] as const;
  kacaSisi(mobil, jendelaDepan, setengah + 0.005, kaca);
  kacaSisi(mobil, jendelaBelakang, setengah + 0.005, kaca);
  // The windscreen lies on the outline edge from [-0.95, 1.04] to [-0.38, 1.58]: its middle is
  // near [-0.66, 1.31], and atan(0.54 / 0.57) gives the tilt of 0.76. Moving those outline points
  // means working out this line again. The rear window follows its own edge in the same way.
  taruh(mobil, kotak(kaca, 0.74, 0.04, 1.52), -0.66, 1.31, 0, 0.76);
  taruh(mobil, kotak(kaca, 0.82, 0.04, 1.52), 1.07, 1.35, 0, -0.62);
  taruh(mobil, kotak(trim, 1.5, 0.16, 1.6), 0, 0.36);
  taruh(mobil, kotak(trim, 0.16, 0.24, 1.76), -2.12, 0.55);
  taruh(mobil, kotak(trim, 0.16, 0.24, 1.76), 2.1, 0.55);
  pasangLampu(mobil, [-2.15, 0.78], 0.62, [2.11, 0.82], 0.62);

  // Stays undefined for the taxi, which has no siren lamps to drive.
  let goyang: ((t: number) => void) | undefined;
  if (polisi) {
    pasangLis(mobil, 0x1d4fb8, -2.05, 2.02, 0.66, 0.2, setengah);
    pasangLis(mobil, 0xffc928, -2.05, 2.02, 0.53, 0.05, setengah);
    buatTulisanSisi(mobil, 'POLISI', { lebar: 1.5, tinggi: 0.32, x: 0.05, y: 0.88, setengah, warna: '#1d4fb8' });
    goyang = buatLampuSirene(mobil, 0.2, 1.62, MERAH_SIRENE, 0x2a6bff, 1.2);
  } else {
    pasangLis(mobil, 0xffffff, -2.05, 2.02, 0.62, 0.06, setengah);
    buatTulisanSisi(mobil, 'TAKSI', { lebar: 1.2, tinggi: 0.28, x: 0.05, y: 0.84, setengah, warna: '#ffffff' });
    taruh(mobil, kotak(bahanNyala(0xffd23f, 1.6), 0.6, 0.26, 0.5), 0.2, 1.74);
    // The sign box is 0.5 deep, so its lettering uses 0.25 as the half width instead of that of
    // the car.
    buatTulisanSisi(mobil, 'TAKSI', { lebar: 0.56, tinggi: 0.2, x: 0.2, y: 1.74, setengah: 0.25, warna: '#1d1206' });
  }
  pasangRoda(mobil, [-1.28, 1.28], 0.42, 0.42, 0.74, velgTerang(polisi ? undefined : 0xc9cdd4));
  return selesaikanKendaraan(mobil, {
    tim,
    tinggiBendera: 1.4,
    letakBendera: [1.72, 1, -0.62],
    goyang,
    knalpot: [2.18, 0.38, 0.5],
    rodaBelakang: [1.28, 0.05, 0.75],
  });
}

export function buatAmbulans3d(tim: SisiTim): ModelPendorong {
  const mobil = new Group();
  const setengah = 0.9;
  const kaca = bahanKaca();
  const trim = bahanTrim();
  pasangBodi(
    mobil,
    [
      [-2.42, 0.46],
      [-2.46, 0.96],
      [-2.28, 1.14],
      [-1.62, 1.26],
      [-1.05, 2.18],
      [2.36, 2.22],
      [2.46, 2],
      [2.46, 0.46],
    ],
    0.46,
    [
      [1.62, 0.56],
      [-1.62, 0.56],
    ],
    1.7,
    bahanCat(0xf6f7f9),
  );
  const jendela = [
    [-1.5, 1.3],
    [-0.7, 1.3],
    [-0.7, 2],
    [-1, 2],
  ] as const;
  kacaSisi(mobil, jendela, setengah + 0.005, kaca);
  taruh(mobil, kotak(kaca, 1, 0.04, 1.6), -1.35, 1.72, 0, 1.02);
  pasangLis(mobil, 0xe8452c, -2.4, 2.44, 0.98, 0.24, setengah);
  pasangLis(mobil, 0xff9a2a, -2.4, 2.44, 0.8, 0.1, setengah);
  buatTulisanSisi(mobil, 'AMBULANS', { lebar: 2.4, tinggi: 0.42, x: 0.9, y: 1.5, setengah, warna: '#e8452c' });
  const palang = bahanStandar(0xe8452c, { roughness: 0.4 });
  for (const [lebar, tinggi] of [
    [0.5, 0.16],
    [0.16, 0.5],
  ]) {
    // keduaSisi takes a function that makes the mesh, since one three.js object cannot stand in
    // two places. The two bars cross at equal depth, which does not show because they share one
    // material.
    keduaSisi(mobil, () => new Mesh(new PlaneGeometry(lebar, tinggi), palang), 2, 1.9, setengah + 0.006);
  }
  taruh(mobil, kotak(trim, 2.1, 0.18, 1.7), 0, 0.4);
  taruh(mobil, kotak(trim, 0.16, 0.28, 1.84), -2.5, 0.6);
  taruh(mobil, kotak(trim, 0.16, 0.28, 1.84), 2.5, 0.6);
  pasangLampu(mobil, [-2.49, 0.86], 0.66, [2.5, 1.2], 0.7);
  pasangRoda(mobil, [-1.62, 1.62], 0.46, 0.46, 0.76, velgTerang());
  // Arguments are evaluated first, so the siren lamps are already in the group when
  // selesaikanKendaraan receives it.
  return selesaikanKendaraan(mobil, {
    tim,
    tinggiBendera: 1.2,
    letakBendera: [2.15, 2.24, -0.7],
    goyang: buatLampuSirene(mobil, -0.85, 2.24, MERAH_SIRENE, 0xffffff, 1.3),
    knalpot: [2.55, 0.4, 0.55],
    rodaBelakang: [1.62, 0.05, 0.78],
  });
}

export function buatDerek3d(tim: SisiTim): ModelPendorong {
  const truk = new Group();
  const setengah = 0.95;
  const cat = bahanCat(0xffb020);
  const kaca = bahanKaca();
  const trim = bahanTrim();
  // Only the cab is a body outline, ending at x = -0.55, so the arch list names the front wheel
  // alone. The frame and the bed behind it are plain boxes.
  pasangBodi(
    truk,
    [
      [-2.68, 0.52],
      [-2.72, 1.22],
      [-2.42, 1.38],
      [-1.9, 1.42],
      [-1.55, 2.28],
      [-0.55, 2.3],
      [-0.55, 0.52],
    ],
    0.52,
    [[-1.95, 0.6]],
    1.8,
    cat,
  );
  const jendela = [
    [-1.7, 1.48],
    [-0.75, 1.48],
    [-0.75, 2.1],
    [-1.45, 2.1],
  ] as const;
  kacaSisi(truk, jendela, setengah + 0.005, kaca);
  taruh(truk, kotak(kaca, 0.9, 0.04, 1.7), -1.72, 1.86, 0, 1.18);
  taruh(truk, kotak(trim, 5.2, 0.26, 1.2), 0.05, 0.62);
  taruh(truk, kotak(cat, 2.9, 0.5, 1.8), 1.1, 1);
  const bahaya = bahanStandar(0xffffff, { roughness: 0.5, map: teksturBahaya() });
  // The bed is 1.8 wide, so 0.91 puts the stripes 0.01 outside its side.
  keduaSisi(truk, () => new Mesh(new PlaneGeometry(2.9, 0.18), bahaya), 1.1, 1.12, 0.91);
  buatTulisanSisi(truk, 'DEREK', { lebar: 1.05, tinggi: 0.3, x: -1.1, y: 1, setengah, warna: '#1d1f24' });

  taruh(truk, kotak(bahanStandar(0xe8761e, { metalness: 0.4, roughness: 0.4 }), 2.6, 0.24, 0.3), 1.35, 1.95, 0, 0.45);
  taruh(truk, kotak(trim, 0.3, 1.1, 0.4), 0.2, 1.7);
  // The cable hangs from the end of the boom: 1.35 + 1.3 * cos(0.45) is about 2.52, and the cable
  // at 2.5 spans heights from 2.475 down to 1.625.
  taruh(truk, silinder(trim, 0.025, 0.025, 0.85, 6), 2.5, 2.05);
  const krom = bahanKrom();
  taruh(truk, new Mesh(new TorusGeometry(0.16, 0.05, 8, 16, 1.4 * Math.PI), krom), 2.5, 1.48, 0, 0.8 * Math.PI);
  // The chrome stack reaches from 1.7 to 2.7 and overlaps the darker pipe below it by 0.05. The
  // knalpot point at 2.75 sits just over its top.
  taruh(truk, silinder(krom, 0.07, 0.07, 1, 10), -0.42, 2.2, -0.78);
  taruh(truk, silinder(trim, 0.05, 0.05, 1.1, 8), -0.42, 1.2, -0.78);
  taruh(truk, kotak(trim, 0.18, 0.34, 1.94), -2.76, 0.66);
  pasangLampu(truk, [-2.74, 0.96], 0.66, [2.58, 0.98], 0.72);
  pasangRoda(truk, [-1.95, 1, 2.1], 0.5, 0.5, 0.8, velgGelap());
  return selesaikanKendaraan(truk, {
    tim,
    tinggiBendera: 1.4,
    letakBendera: [2.2, 1.25, -0.7],
    goyang: buatLampuSirene(truk, -1.05, 2.32, KUNING_SIRENE, KUNING_SIRENE, 1.3),
    knalpot: [-0.42, 2.75, -0.78],
    rodaBelakang: [2.1, 0.06, 0.8],
  });
}

const teksturPintuGulung = () =>
  buatTeksturKanvas(128, 128, (ctx) => {
    ctx.fillStyle = '#c9ced6';
    ctx.fillRect(0, 0, 128, 128);
    ctx.fillStyle = '#9aa1ab';
    // Twelve bars 11 apart end exactly at the edge: the last starts at 125 and is 3 high.
    for (let k = 0; k < 12; k++) ctx.fillRect(0, 11 * k + 4, 128, 3);
  });

export function buatDamkar3d(tim: SisiTim): ModelPendorong {
  const truk = new Group();
  const setengah = 1;
  const kaca = bahanKaca();
  const trim = bahanTrim();
  const krom = bahanKrom();
  // This outline runs the full length of the truck, stepping down from 2.46 to 2 behind the cab,
  // so all three axles have an arch in the list.
  pasangBodi(
    truk,
    [
      [-3.12, 0.55],
      [-3.16, 1.32],
      [-2.95, 1.5],
      [-2.62, 2.42],
      [-1.4, 2.46],
      [-1.4, 2],
      [3.1, 2],
      [3.12, 0.55],
    ],
    0.55,
    [
      [2.45, 0.6],
      [1.2, 0.6],
      [-2.25, 0.6],
    ],
    1.9,
    bahanCat(0xd62a1e),
  );
  const jendela = [
    [-2.6, 1.62],
    [-1.55, 1.62],
    [-1.55, 2.28],
    [-2.42, 2.28],
  ] as const;
  kacaSisi(truk, jendela, setengah + 0.005, kaca);
  taruh(truk, kotak(kaca, 0.95, 0.04, 1.8), -2.82, 1.95, 0, 1.23);
  pasangLis(truk, 0xffffff, -3.1, 3.08, 1.18, 0.12, setengah);
  pasangLis(truk, 0xffd23f, -3.1, 3.08, 1.05, 0.06, setengah);
  const gulung = bahanStandar(0xffffff, { metalness: 0.6, roughness: 0.35, map: teksturPintuGulung() });
  for (const x of [-0.6, 0.55]) {
    keduaSisi(truk, () => new Mesh(new PlaneGeometry(0.95, 0.7), gulung), x, 1.6, setengah + 0.006);
  }
  buatTulisanSisi(truk, 'DAMKAR', { lebar: 1.4, tinggi: 0.32, x: -2.3, y: 1.43, setengah, warna: '#ffffff' });

  for (const z of [0.42, -0.42]) taruh(truk, kotak(krom, 4.6, 0.08, 0.08), 0.75, 2.24, z);
  // The rungs run from -1.45 to 2.95, inside the rails that span -1.55 to 3.05, and their length
  // of 0.84 matches the distance between the rail centres.
  for (let k = 0; k < 12; k++) taruh(truk, silinder(krom, 0.03, 0.03, 0.84, 6, 'z'), -1.45 + 0.4 * k, 2.24);
  taruh(truk, kotak(trim, 0.3, 0.24, 1), 2.7, 2.1);
  taruh(truk, silinder(bahanStandar(0xe8e0c8, { roughness: 0.7 }), 0.34, 0.34, 0.24, 18, 'z'), 2.3, 1.55, 1.1);
  taruh(truk, kotak(krom, 0.2, 0.36, 2.06), -3.2, 0.72);
  pasangLampu(truk, [-3.19, 1], 0.72, [3.13, 0.9], 0.78);
  const kedipDepan = buatLampuSirene(truk, -2.05, 2.48, MERAH_SIRENE, MERAH_SIRENE, 1.5);
  const kedipBelakang = buatLampuSirene(truk, 2.9, 2.02, MERAH_SIRENE, 0xffffff, 1.2);
  pasangRoda(truk, [-2.25, 1.2, 2.45], 0.55, 0.55, 0.84, velgTerang());
  return selesaikanKendaraan(truk, {
    tim,
    tinggiBendera: 1.3,
    letakBendera: [2.75, 2.12, -0.62],
    // There is one goyang per vehicle, so this joins both lamp sets. The shift of 0.07 keeps them
    // from blinking in exact step.
    goyang(t) {
      kedipDepan(t);
      kedipBelakang(t + 0.07);
    },
    knalpot: [-1.25, 0.5, 0.86],
    rodaBelakang: [2.45, 0.06, 0.84],
  });
}

/** Slanted bars that wind around the drum when it turns. */
const teksturMolen = () =>
  buatTeksturKanvas(
    256,
    128,
    (ctx) => {
      ctx.fillStyle = '#f2f2ee';
      ctx.fillRect(0, 0, 256, 128);
      lukisBatang(ctx, '#e8761e', 22, 48, 76.8);
    },
    { repeat: [2, 1] },
  );

export function buatTrukMolen3d(tim: SisiTim): ModelPendorong {
  const truk = new Group();
  const setengah = 0.98;
  const kaca = bahanKaca();
  const trim = bahanTrim();
  pasangBodi(
    truk,
    [
      [-3.05, 0.55],
      [-3.08, 1.3],
      [-2.85, 1.48],
      [-2.55, 2.38],
      [-1.45, 2.4],
      [-1.45, 0.55],
    ],
    0.55,
    [[-2.15, 0.64]],
    1.86,
    bahanCat(0xe8761e),
  );
  const jendela = [
    [-2.52, 1.6],
    [-1.6, 1.6],
    [-1.6, 2.22],
    [-2.36, 2.22],
  ] as const;
  kacaSisi(truk, jendela, setengah + 0.005, kaca);
  taruh(truk, kotak(kaca, 0.95, 0.04, 1.76), -2.74, 1.93, 0, 1.25);
  taruh(truk, kotak(trim, 4.6, 0.3, 1.2), 0.8, 0.72);

  // Lean and spin sit on two nested groups: dudukan holds the fixed tilt and pemutar is free to
  // turn within it, so the drum turns about its own leaning axis.
  const dudukan = taruh(truk, new Group(), 0.95, 2, 0, 0.2);
  const pemutar = taruh(dudukan, hidup(new Group()));
  pemutar.name = NAMA_DRUM;
  const cat = bahanStandar(0xffffff, { roughness: 0.45, metalness: 0.3, map: teksturMolen() });
  // Scale acts before rotation, so the sphere is stretched to a length of 4 on y and then laid
  // along the truck, with its poles at the two ends.
  taruh(pemutar, new Mesh(new SphereGeometry(1, 28, 18), cat), 0, 0, 0, Math.PI / 2).scale.set(1.02, 2, 1.02);
  taruh(truk, silinder(trim, 0.28, 0.12, 0.6, 12), 2.95, 2.25, 0, -0.9);
  taruh(truk, kotak(trim, 1, 0.08, 0.36), 3, 1.55, 0, 0.5);
  // The supports span heights from 0.8 to 1.8 and so sink 0.07 into the frame, whose top is at
  // 0.87.
  for (const x of [-0.4, 2.2]) taruh(truk, kotak(trim, 0.22, 1, 1.1), x, 1.3);
  taruh(truk, kotak(trim, 0.2, 0.36, 2.02), -3.12, 0.72);
  pasangLampu(truk, [-3.11, 1], 0.7, [3.05, 0.95], 0.6);
  pasangRoda(truk, [-2.15, 1.15, 2.35], 0.55, 0.55, 0.84, velgGelap());
  return selesaikanKendaraan(truk, {
    tim,
    tinggiBendera: 1.6,
    letakBendera: [2.6, 1, -0.72],
    goyang: buatLampuSirene(truk, -2, 2.42, KUNING_SIRENE, KUNING_SIRENE, 1.2),
    knalpot: [-1.3, 2.6, -0.7],
    rodaBelakang: [2.35, 0.06, 0.84],
  });
}
