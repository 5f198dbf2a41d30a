// The village green below the wall: what fills the picture between the houses and the crane's buttons.
import {
  BoxGeometry,
  BufferAttribute,
  type BufferGeometry,
  Color,
  ConeGeometry,
  CylinderGeometry,
  Mesh,
  type Object3D,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import { buatAcakBendungan } from '../tetapan';

const { PI, sin, cos, hypot } = Math;
/**
 * Pieces already stand at their final place, so lists of them can be joined in any order before
 * the merge.
 */
type Keping = BufferGeometry[];

/** One solid of one colour. */
function cat(geometri: BufferGeometry, warna: string, x: number, y: number, z: number): BufferGeometry {
  // mergeGeometries wants the same attributes on every piece, and an index on all or on none.
  // Passing each solid through here gives them that, and the colour sits in the vertices so that
  // one material serves them all.
  const keping = geometri.toNonIndexed().translate(x, y, z);
  const rona = new Color(warna);
  // Three numbers for each vertex in both arrays, x, y, z there and r, g, b here, so the lengths
  // agree.
  const isi = new Float32Array(keping.attributes.position.array.length);
  for (let i = 0; i < isi.length; i += 3) rona.toArray(isi, i);
  return keping.setAttribute('color', new BufferAttribute(isi, 3));
}

/**
 * `pipih` squeezes the height and `lonjong` stretches along x. Both act before the ball is moved,
 * so its centre still lands on x, y, z.
 */
const bola = (jari: number, warna: string, x: number, y: number, z: number, pipih = 1, lonjong = 1) =>
  cat(new SphereGeometry(jari, 10, 7).scale(lonjong, pipih, 1), warna, x, y, z);

/** Flat stones from one place to another, in a bow. */
function jalanBatu(
  dari: readonly [number, number],
  ke: readonly [number, number],
  banyak: number,
  lengkung: number,
): Keping {
  return Array.from({ length: banyak }, (_, i) => {
    // Runs from 0 to 1 with a stone on both ends, which takes at least two stones.
    const d = i / (banyak - 1);
    // The bow is widest half way and 0 at the ends; odd and even stones then step 0.16 aside. The
    // fourth of 7 stones from -5.6 to -1.6 with a bow of -0.7 lies at -3.6 - 0.7 + 0.16 = -4.14.
    const x = dari[0] + (ke[0] - dari[0]) * d + lengkung * sin(PI * d) + (i % 2 ? 0.16 : -0.16);
    const z = dari[1] + (ke[1] - dari[1]) * d;
    const jari = 0.42 + 0.09 * (i % 3);
    return cat(
      new CylinderGeometry(jari, 1.1 * jari, 0.1, 9).scale(1.25, 1, 0.85),
      ['#d9c7a2', '#c7b48e', '#e6d6b4'][i % 3],
      x,
      0.05,
      z,
    );
  });
}

/** Flowers come by the hundred, so theirs have few faces. */
const kelopak = (jari: number, warna: string, x: number, y: number, z: number) =>
  cat(new SphereGeometry(jari, 5, 3), warna, x, y, z);

/**
 * The petals form an upright ring that faces +z, with the yellow heart a little in front of it.
 * Everything grows with `besar` except the thickness of the stalk.
 */
function bunga(x: number, z: number, warna: string, besar: number): Keping {
  const tinggi = 0.55 * besar;
  return [
    cat(new CylinderGeometry(0.035, 0.05, tinggi, 4, 1, true), '#3f8f34', x, tinggi / 2, z),
    cat(new ConeGeometry(0.13 * besar, 0.3 * besar, 5).rotateZ(1.1), '#56ab3f', x - 0.12 * besar, 0.2 * besar, z),
    ...Array.from({ length: 5 }, (_, i) => {
      const sudut = (2 * PI * i) / 5;
      return kelopak(0.11 * besar, warna, x + 0.13 * besar * cos(sudut), tinggi + 0.13 * besar * sin(sudut), z);
    }),
    kelopak(0.095 * besar, '#ffd23f', x, tinggi, z + 0.08 * besar),
  ];
}

function labu(x: number, z: number, besar: number): Keping {
  return [
    ...Array.from({ length: 6 }, (_, i) => {
      // Six balls, each wider than its distance from the middle, run into one another and look
      // like ribs. Their centre at 0.27 is the flattened radius, 0.3 * 0.9, so the pumpkin rests
      // on the ground.
      const sudut = (PI * i) / 3;
      return bola(
        0.3 * besar,
        i % 2 ? '#ff8a1f' : '#f2761a',
        x + 0.17 * besar * cos(sudut),
        0.27 * besar,
        z + 0.17 * besar * sin(sudut),
        0.9,
      );
    }),
    cat(new CylinderGeometry(0.04, 0.07, 0.24 * besar, 6), '#4d7a2a', x, 0.62 * besar, z),
  ];
}

/** Bags for the next leak, in a bond like bricks. */
function tumpukanKarung(x: number, z: number): Keping {
  // Each row is centred on `x`, and with one bag fewer it shifts by half a bag: 4 bags start at
  // -1.29, 3 at -0.86. So each bag lies over a joint of the row below.
  return [4, 3, 2].flatMap((banyak, baris) =>
    Array.from({ length: banyak }, (_, i) =>
      bola(
        0.5,
        ['#e8cf98', '#d8bb80', '#f0dcab'][(i + baris) % 3],
        x + 0.86 * (i - (banyak - 1) / 2),
        0.25 + 0.42 * baris,
        z,
        0.56,
        0.95,
      ),
    ),
  );
}

/**
 * Water, its lighter middle and the lily pads lie one above the other, with tops at 0.06, 0.075
 * and 0.105. Level surfaces would flicker through each other.
 */
function kolam(x: number, z: number): Keping {
  return [
    cat(new CylinderGeometry(1, 1, 0.04, 28).scale(1.9, 1, 1.05), '#3d9fe0', x, 0.04, z),
    cat(new CylinderGeometry(1, 1, 0.02, 28).scale(1.5, 1, 0.75), '#6cc3f2', x - 0.1, 0.065, z - 0.08),
    ...Array.from({ length: 17 }, (_, i) => {
      // The stones follow an oval just outside the water, 1.98 by 1.12 around 1.9 by 1.05. With 17
      // of them the last and the first differ in colour too.
      const sudut = (2 * PI * i) / 17;
      return bola(
        0.24,
        ['#b9b4a6', '#d3cdbc', '#a49e90'][i % 3],
        x + 1.98 * cos(sudut),
        0.08,
        z + 1.12 * sin(sudut),
        0.7,
        1.2,
      );
    }),
    ...[
      [-1, 0.3],
      [1.1, -0.3],
      [0.9, 0.45],
    ].map(([dx, dz]) => cat(new CylinderGeometry(0.24, 0.24, 0.03, 12), '#4fae46', x + dx, 0.09, z + dz)),
    bola(0.1, '#ff8fb8', x + 1.1, 0.17, z - 0.3),
    // A row of ducklings.
    ...[-0.5, 0, 0.45].flatMap((dx, i) => [
      bola(0.2 - 0.02 * i, '#ffd93b', x + dx, 0.2, z + 0.1, 0.8, 1.25),
      bola(0.13, '#ffe25e', x + dx - 0.17, 0.42, z + 0.1),
      cat(new ConeGeometry(0.05, 0.13, 5).rotateZ(PI / 2), '#ff8a1f', x + dx - 0.34, 0.41, z + 0.1),
    ]),
  ];
}

function pagar(x: number, z: number, panjang: number): Keping {
  // The gap is rounded to fit the length, so that a slat stands at both ends: 4.2 gives 10 gaps
  // and 11 slats. A length under 0.21 would give 0 gaps and a division by zero.
  const papan = Math.round(panjang / 0.42);
  return [
    ...[0.28, 0.62].map((y) => cat(new BoxGeometry(panjang, 0.1, 0.06), '#f3e3c2', x, y, z)),
    ...Array.from({ length: papan + 1 }, (_, i) => {
      const px = x - panjang / 2 + (panjang * i) / papan;
      // The tip is a cone of four sides, turned by an eighth so that its faces line up with the
      // slat; its radius of 0.12 then gives the slat's width of 0.17.
      return [
        cat(new BoxGeometry(0.17, 0.8, 0.08), '#fff6e2', px, 0.42, z + 0.05),
        cat(new ConeGeometry(0.12, 0.16, 4).rotateY(PI / 4), '#fff6e2', px, 0.9, z + 0.05),
      ];
    }).flat(),
  ];
}

/** Pennants from house to house, in the colours of both teams. */
function umbul(dari: readonly number[], ke: readonly number[]): Keping {
  const banyak = 13;
  return Array.from({ length: banyak }, (_, i) => {
    // The middle of each thirteenth, so no pennant hangs on a house itself and the pieces of cord
    // meet end to end.
    const d = (i + 0.5) / banyak;
    const [x, y, z] = dari.map((awal, sumbu) => awal + (ke[sumbu] - awal) * d);
    // The cord sags by 1.1 at its middle: between ends at 4.6 and 3.9 it hangs at 3.15 there.
    const rendah = y - 1.1 * sin(PI * d);
    return [
      cat(
        new ConeGeometry(0.21, 0.5, 3).rotateX(PI).scale(1, 1, 0.25),
        ['#ff9a3c', '#ffffff', '#3aa0ff', '#ffd23f'][i % 4],
        x,
        rendah - 0.28,
        z,
      ),
      cat(new BoxGeometry(hypot(ke[0] - dari[0], ke[2] - dari[2]) / banyak, 0.05, 0.05), '#5a3a22', x, rendah, z),
    ];
  }).flat();
}

/** The beavers' fire with its kettle. */
const apiUnggun = (x: number, z: number): Keping => [
  cat(new TorusGeometry(0.5, 0.13, 5, 10).rotateX(PI / 2), '#8f8a80', x, 0.1, z),
  ...[0, 1, 2].map((i) =>
    cat(new CylinderGeometry(0.07, 0.07, 0.8, 6).rotateZ(PI / 2).rotateY(i), '#6b4423', x, 0.14, z),
  ),
  cat(new ConeGeometry(0.27, 0.62, 7), '#ff7a1f', x, 0.46, z),
  cat(new ConeGeometry(0.15, 0.4, 7), '#ffd84a', x, 0.42, z + 0.13),
];

const WARNA_BUNGA = ['#ff5f8a', '#ffffff', '#b98cff', '#ff4f3e', '#ffb3d1'];
/** Where flowers would stand in something: x, z, radius. */
const TERISI = [
  [-6.6, 10.4, 3.1],
  [6.4, 10.8, 2.9],
  [-0.4, 15, 2.5],
  [-4.6, 19.5, 1.7],
  [4.4, 19, 1.7],
  [0.2, 18.9, 2.5],
] as const;

function tamanBunga(): Keping {
  const { ac } = buatAcakBendungan(29);
  const semua: Keping = [];
  // A clump that falls on a taken place is dropped and not drawn again, so 192 flowers is the
  // upper limit.
  for (let i = 0; i < 64; i++) {
    const [x, z] = [ac(-10.5, 10.5), ac(11.5, 24)];
    // The table repeats places set elsewhere: its first three rows are houses of RUMAH in
    // hiasan.ts and its last is the pond, so they have to move together. Only the clump's middle
    // is tested, and its flowers may stand up to 0.45 further along x.
    if (TERISI.some(([tx, tz, jari]) => hypot(x - tx, z - tz) < jari)) continue;
    for (let k = 0; k < 3; k++)
      semua.push(...bunga(x + ac(-0.45, 0.45), z + ac(-0.4, 0.4), WARNA_BUNGA[i % WARNA_BUNGA.length], ac(0.9, 1.35)));
  }
  return semua;
}

export function hiasPadang(induk: Object3D): void {
  const semua = [
    ...jalanBatu([-5.6, 13.2], [-1.6, 17.2], 7, -0.7),
    ...jalanBatu([5.4, 13.4], [2.2, 17.3], 6, 0.7),
    ...jalanBatu([-1.9, 20.3], [-0.6, 25], 6, 0.5),
    ...kolam(0.2, 18.9),
    ...tumpukanKarung(-8, 17.4),
    ...tumpukanKarung(7.6, 21.6),
    ...[
      labu(7.9, 17.6, 1.3),
      labu(6.9, 18.3, 1),
      labu(8.8, 18.5, 1.1),
      labu(-7.1, 21.9, 1.2),
      labu(-6, 22.5, 0.95),
    ].flat(),
    ...pagar(-8.6, 15.6, 4.2),
    ...pagar(8.4, 15.4, 4.2),
    ...umbul([-6.2, 4.6, 12], [-0.6, 3.9, 15.6]),
    ...umbul([-0.2, 3.9, 15.6], [6, 4.3, 12.2]),
    ...apiUnggun(-2.2, 21.7),
  ];
  // White, because the material's colour is multiplied with the colours in the vertices.
  const bahan = bahanStandar('#fff', { vertexColors: true, roughness: 0.8 });
  const benda = new Mesh(mergeGeometries(semua), bahan);
  benda.castShadow = benda.receiveShadow = true;
  // A mesh of its own, because shadows are set for a whole mesh: the flowers receive them but cast
  // none.
  const taman = new Mesh(mergeGeometries(tamanBunga()), bahan);
  taman.receiveShadow = true;
  induk.add(benda, taman);
}
