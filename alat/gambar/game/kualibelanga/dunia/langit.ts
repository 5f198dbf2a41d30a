// The far layer: moon and clouds, volcanoes, the town and the Ferris wheel. It has no outlines.
import { type Acak, buatAcak } from '../../../../../sv-game/shared/acak';
import { gradasi } from '../../../cat';
import { bulat, diDalam, geser, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { kelapa } from '../../lomba/alam';
import { kutub, pendar, sapuan } from '../../lomba/gaya';
import { berulang, bohlam, type Lampu, LEBAR_LATAR, lapisDunia } from './latar';

/**
 * Ground line of this layer and also the picture's height. Things that stand are drawn upwards
 * from 0 and then moved down to it.
 */
const DASAR = 520;
const KINCIR = { x: 1016, y: 366, jari: 98 };
/**
 * Thirty lamps, 12 degrees apart, close the circle of the rim. They are in picture coordinates
 * because lapisDunia receives the same list.
 */
const LAMPU = Array.from(
  { length: 30 },
  (_, i): Lampu => [...kutub(i * 12, KINCIR.jari, [KINCIR.x, KINCIR.y]), i % 2 ? 5 : 5.5],
);
const KOTA = '#33205E';

/** Clear at the top, where the page's stars show. At 240 it has the colour of the page's veil, whose edge is there. */
const senja = () =>
  pulas(
    persegi(0, 0, LEBAR_LATAR, DASAR),
    gradasi(0, ['#1B1446', 0.15, 0], ['#3B2470', 0.46, 0.85], ['#6A3486', 0.62], ['#B84C82', 0.78], ['#FF9A5C', 0.96]),
  );

function bulan(): string {
  const cakram = bulat(0, 0, 38);
  const kawah = [
    [-12, -10, 8],
    [14, 8, 10],
    [-8, 20, 5],
    [12, -20, 4],
  ].map(([x, y, jari]) => pulas(bulat(x, y, jari), '#F0D9A4', 0.8));
  // The bright disc is shifted by (-6, -5) and cut to the moon's outline, which leaves a darker
  // sliver about 8 wide at the lower right.
  return (
    pendar(0, 0, 150, '#C9A8FF', 0.4) +
    pulas(cakram, '#EBCB96') +
    diDalam(cakram, pulas(bulat(-6, -5, 38), '#FFF6D6') + kawah.join(''))
  );
}

/** A long cloud with the curl of a batik's, lit from above. */
function awan(): string {
  // Puffs are a quarter wider than high: a radius of 30 gives an ellipse of 37.5 by 30.
  const gumpal = [
    [-62, -12, 20],
    [-26, -24, 30],
    [18, -20, 26],
    [54, -10, 18],
  ].map(([x, y, jari]) => bulat(x, y, jari * 1.25, jari));
  const bentuk = gumpal.join('') + persegi(-124, -12, 240, 14, 7);
  // The same shape twice, the darker one 2 to the right and 4 down, so the pale one remains as a
  // lit upper rim.
  const isi =
    pulas(bentuk, '#9A78CC') +
    geser(2, 4, pulas(bentuk, gradasi(0, '#5E429E', '#4A2F86'))) +
    gores('M-58 -8h34a13 13 0 1 0 -13 -13a6 6 0 0 0 12 0M6 -6h50', '#7E5EB8', 2.6);
  // The outer clip ends at y = 2 and cuts off the bellies of the puffs, the largest of which
  // reaches 6. That gives the cloud its flat foot.
  return diDalam(persegi(-130, -60, 260, 62), diDalam(bentuk, isi));
}

/**
 * Stands on y = 0 with lebar as half its width. The small steps at the top form the crater's rim,
 * from -22 to 22.
 */
function gunung(tinggi: number, lebar: number, warna: string): string {
  const bentuk = `M${-lebar} 0Q${-lebar * 0.3} ${-tinggi * 0.42} -22 ${-tinggi}l12 5l12 -4l20 3Q${lebar * 0.32} ${-tinggi * 0.42} ${lebar} 0Z`;
  // Ridges fan out from the summit, three pale ones to the left and three dark ones to the right,
  // as if lit from the left. The clip below trims what leaves the slope.
  const lereng = ulang(6, (i) =>
    sapuan(
      [i * 7 - 18, 8 - tinggi],
      [i * 26 - 70, -tinggi * 0.72],
      [i * 60 - 160, -tinggi * 0.4],
      9,
      i < 3 ? '#9A6CC0' : '#2E1C5E',
      0.45,
    ),
  );
  return pulas(bentuk, gradasi(0, warna, [warna, 0.35], '#A8508A')) + diDalam(bentuk, lereng);
}

function masjid(): string {
  // An onion dome from its left foot over the tip to the right foot. It is 1.7 r high: with r = 34
  // on a base at -134 the tip is at -191.8, where the finial starts.
  const kubah = (x: number, y: number, r: number) =>
    `M${x - r} ${y}c${-r * 0.4} ${-r} ${r * 0.6} ${-r * 1.2} ${r} ${-r * 1.7}c${r * 0.4} ${r * 0.5} ${r * 1.4} ${r * 0.7} ${r} ${r * 1.7}Z`;
  const menara = persegi(70, -214, 12, 214) + persegi(65, -186, 22, 5) + kubah(76, -214, 9);
  const jendela = ulang(5, (i) => pulas(`M${i * 20 - 45} -104v-12q5 -9 10 0v12Z`, '#FFC24A', 0.7));
  return (
    [persegi(-58, -134, 116, 134), kubah(0, -134, 34), menara].map((d) => pulas(d, KOTA)).join('') +
    gores('M0 -190v-10m3 -10a5 5 0 1 0 2 7', '#FFD76A', 2) +
    jendela
  );
}

/** The column with the golden flame. */
const tugu = () =>
  pulas('M-9 -96L-5 -236H-11V-243H11V-236H5L9 -96H44L22 -74V0H-22V-74L-44 -96Z', gradasi(90, '#8E6CC0', '#4A2F86')) +
  pendar(0, -254, 30, '#FFC24A', 0.7) +
  pulas('M-6 -243q-4 -10 6 -24q0 8 5 12q3 6 0 12Z', '#FFD76A');

/**
 * The origin is the left foot. A building takes 18 numbers from acak whatever its shape: two for
 * size, one for the roof and 15 for windows.
 */
function gedung(acak: Acak): string {
  const [lebar, tinggi] = [34 + acak() * 30, 70 + acak() * 80];
  const atap =
    acak() < 0.5
      ? `M-6 ${-tinggi}l${lebar * 0.3} -10l6 -14H${lebar * 0.7}l6 14L${lebar + 6} ${-tinggi}Z`
      : persegi(8, -tinggi - 8, 14, 9);
  // Three columns and five rows, each window lit in 45 percent of the cases. Window 7 is column 1
  // of row 2, 28 below the top row.
  const jendela = ulang(15, (i) =>
    acak() < 0.45
      ? pulas(persegi(6 + ((i % 3) * (lebar - 8)) / 3, 10 - tinggi + Math.floor(i / 3) * 14, 4, 6), '#FFC24A', 0.6)
      : '',
  );
  return pulas(persegi(0, -tinggi, lebar, tinggi), KOTA) + pulas(atap, KOTA) + jendela;
}

function kincir(): string {
  const { x, y, jari } = KINCIR;
  const warna = ['#FFD23F', '#2BB3A3', '#FF6F91', '#8EC9FF'];
  // Each of the 12 parts runs from the hub to the rim, back to the inner ring 15 degrees on, and
  // out to the rim again, so together they form a closed zigzag.
  const ruji = ulang(12, (i) => {
    const titik = ulang(4, (j) => pulas(bulat(...kutub(i * 30, 26 + j * 17), 1.8), warna[i % 4]));
    return (
      gores(
        `M0 0L${kutub(i * 30, jari).join(' ')}L${kutub(i * 30 + 15, jari - 24).join(' ')}L${kutub(i * 30 + 30, jari).join(' ')}`,
        '#B79AE6',
        1.8,
      ) + titik
    );
  });
  // The cabins are moved along the circle but not turned, so they hang upright all the way round.
  const gondola = ulang(12, (i) =>
    geser(
      ...kutub(i * 30 + 6, jari + 2),
      gores('M-7 8v8M7 8v8', '#E6D8FF', 1.4) + pulas('M-11 9Q0 -3 11 9ZM-10 15H10Q10 26 0 26T-10 15Z', warna[i % 4]),
    ),
  );
  // The hub is the origin here, so the legs must reach DASAR - y = 154 down to touch the ground.
  const rangka =
    gores(`M-62 ${DASAR - y}L0 0L62 ${DASAR - y}M-38 94H38`, '#7E5EB8', 7) +
    gores(bulat(0, 0, jari), '#D6C2FA', 4) +
    gores(bulat(0, 0, jari - 24), '#B79AE6', 2);
  // The lamps come after the shifted group because they already hold picture coordinates. They are
  // painted at 0.7 of the radius given in the list.
  return (
    geser(
      x,
      y,
      pendar(0, 0, 170, '#FF8AC0', 0.35) +
        ruji +
        rangka +
        gondola +
        pulas(bulat(0, 0, 12), '#FF6F91') +
        kilau(0, 0, 11, '#FFF6D6'),
    ) + LAMPU.map(([lx, ly, r]) => bohlam([lx, ly, r * 0.7])).join('')
  );
}

const lampionTerbang = () =>
  pendar(0, 0, 22, '#FF9A3D', 0.5) + pulas('M-4 7L-7 -5Q0 -12 7 -5L4 7Z', gradasi(0, '#FF8A3D', '#FFF0B0'));

/**
 * One seeded sequence serves first the stars and then the buildings, so a change in the number of
 * stars also changes the skyline.
 */
function langit(): string {
  const acak = buatAcak(7);
  const diTanah = (x: number, jangkau: number, isi: string) => berulang(x, jangkau, geser(0, DASAR, isi));
  // Stars keep 12 units away from both side edges and so need no repetition there.
  const bintang = ulang(46, (i) =>
    kilau(12 + acak() * (LEBAR_LATAR - 24), 60 + acak() * 230, i % 5 ? 2.6 : 6, i % 3 ? '#D9CCFF' : '#FFE9B0'),
  );
  const mega = [
    [110, 236, 0.8],
    [610, 222, 1],
    [850, 170, 0.6],
    [1130, 214, 0.9],
    [1370, 160, 0.7],
    [330, 150, 0.5],
  ].map(([x, y, skala], i) => berulang(x, 130, taruh(awan(), { y, skala, cermin: i % 2 > 0, pekat: 0.9 })));
  const terbang = [
    [210, 180],
    [250, 214],
    [172, 262],
    [780, 236],
    [742, 196],
    [1270, 250],
    [1236, 176],
  ].map(([x, y], i) => taruh(lampionTerbang(), { x, y, skala: 0.7 + (i % 3) * 0.25, putar: i * 3 - 8 }));
  // From far to near. The plain strip after the buildings closes the gaps between them up to 72
  // above the ground; mosque, palms and wheel then stand before it.
  return [
    senja(),
    bintang,
    geser(540, 184, bulan()),
    ...mega,
    diTanah(470, 300, gunung(230, 300, '#573A96')),
    diTanah(290, 340, gunung(278, 340, '#472E86')),
    diTanah(1290, 330, gunung(256, 330, '#4E338C')),
    ...terbang,
    diTanah(820, 50, tugu()),
    ulang(30, (i) => diTanah(i * 48 + 20, 80, gedung(acak))),
    pulas(persegi(0, DASAR - 72, LEBAR_LATAR, 72), KOTA),
    diTanah(620, 90, masjid()),
    ...[90, 440, 900, 1180].map((x, i) => diTanah(x, 90, kelapa(170 + (i % 2) * 24, i % 2 ? 18 : -14, KOTA, KOTA))),
    kincir(),
  ].join('');
}

export const LEMBAR_LANGIT = lapisDunia('langit', [LEBAR_LATAR, DASAR], [0, 518], langit, { lampu: LAMPU });
