// The cars and lorries that roll on separate wheels. Shapes are in hundredths of the picture, whose bottom is the road.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { KENDARAAN_2D } from '../../../../../sv-game/tanjakan/tampilan-2d/kendaraan/tabel';
import { SUDUT_KACA, TATA_LETAK_LIVERY } from '../../../../../sv-game/tanjakan/tampilan-2d/kendaraan/tata-livery';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { teks } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bergaris,
  bola,
  gelap,
  HIJAU,
  KAYU,
  KROM,
  KUNING,
  kaca,
  type Lukisan,
  lukisan,
  MERAH,
  PUTIH,
  PX_METER,
  pejal,
  petak,
  sudut,
  TINTA,
  tongkat,
} from '../gaya';
import { type GayaRoda, lampuBelakang, lampuDepan, spion } from './suku';
import { wajah } from './utuh';

/**
 * A vehicle whose wheels are kept apart from its body so that they can turn. All measures are
 * pixels of `bodi`.
 */
export interface Mobil {
  bodi: Lukisan;
  /**
   * Wheel centres, the rear one first.
   */
  rodaPos: readonly [Titik, Titik];
  rodaR: number;
  gayaRoda?: GayaRoda;
}

/** A rounded polygon in hundredths, as a solid and as a flat patch. */
type Kuas = (titik: string, warna: string) => string;

/**
 * Corner lists, `as`, `lampu` and `bawah` are in hundredths of the width or height, but `h` and
 * `r` are pixels. The width isn't given here: rakit takes it from the vehicle's length in
 * KENDARAAN_2D.
 */
interface Rancangan {
  h: number;
  warna: string;
  /**
   * Corners as "x y radius". Only x and y are scaled; the radius is in pixels and is 3 when left
   * out.
   */
  badan: string;
  /** Windows besides the driver's. */
  jendela: readonly string[];
  /**
   * Only x is needed, since rakit rests the wheels on the lower edge of the picture.
   */
  as: readonly [belakang: number, depan: number];
  r: number;
  /** Height of the lamps and of the body's lower edge. */
  lampu: number;
  /**
   * Places the bumpers and the door's lower end but doesn't shape the body, so it has to match the
   * lowest y in `badan`.
   */
  bawah: number;
  bemper?: string;
  gayaRoda?: GayaRoda;
  /** Behind the body, painted on it, and mounted on it. */
  balik?: (padat: Kuas) => string;
  /**
   * Ends up as the pattern of the body's solid and is cut to it, so strips may run from 0 to 100.
   */
  corak?: (datar: Kuas) => string;
  /**
   * Drawn over the windows with an outline and not cut, so it may reach beyond the body.
   */
  hias?: (padat: Kuas) => string;
}

/**
 * A strip across the whole width: pita(71, 4) gives the corners 0 71, 100 71, 100 75, 0 75. It
 * ignores the body's shape and therefore belongs in `corak`.
 */
const pita = (y: number, tebal: number) => `0 ${y}, 100 ${y}, 100 ${y + tebal}, 0 ${y + tebal}`;
/**
 * Works in pixels, with x y at the lower left corner; the sack is 62 wide at its foot and 58 high.
 */
const karung = (x: number, y: number, warna: string) =>
  pejal(`M${x} ${y}q-8 -44 26 -48l-6 -10h22l-6 10q34 4 26 48Z`, warna, 8);

/**
 * Each key must also exist in KENDARAAN_2D, or rakit fails while the module loads. Shapes made
 * with the passed brush use hundredths and stretch with the vehicle; direct calls such as tongkat,
 * balok or bola use pixels and stay where they are when its length or height changes.
 */
const RANCANGAN: Readonly<Record<string, Rancangan>> = {
  van: {
    h: 250,
    warna: PUTIH,
    as: [20, 79],
    r: 40,
    lampu: 57,
    bawah: 86,
    jendela: ['92.5 22, 96.5 43, 92.5 43'],
    badan: '1 86, 1 2 14, 66 2 14, 66 11, 92 11 26, 99 48 16, 99 86',
    // The order counts: the grey joint between box and cab comes last, so it crosses the stripes.
    corak: (d) =>
      d(pita(71, 4), HIJAU) +
      d(pita(76, 4), BIRU) +
      d('0 0, 66 0, 66 5, 0 5', BIRU) +
      d('66 5, 67.5 5, 67.5 86, 66 86', BESI),
    hias: (p) => p('69 11, 69 4, 80 5 12, 86 11', HIJAU),
  },
  angkot: {
    h: 225,
    warna: '#45BDF2',
    as: [21, 80],
    r: 36,
    lampu: 57,
    bawah: 87,
    bemper: KROM,
    badan: '1 87, 2 12 30, 87 12 30, 98.5 50 20, 99 87',
    jendela: ['6 19 10, 25 19, 25 44, 5.5 44', '28 19, 46 19, 46 44, 28 44', '87.5 21, 94.5 44, 87.5 44'],
    // The rack's feet end at 30 pixels, just below the roof at 12 hundredths of 225, which is 27,
    // so the body hides them. A lower roof would leave them hanging.
    balik: (p) => p('62 13, 64 2 8, 80 2 8, 82 13', KUNING) + tongkat('M40 30V12H240V30M106 12V30M172 12V30', KROM, 6),
    corak: (d) =>
      d(pita(67, 5), '#FFF6DC') +
      d(pita(74, 14), '#1C6FC4') +
      d('49 18 8, 61 18 8, 61 47, 49 47', ARANG) +
      d('50 35 8, 57 35 8, 57 47, 50 47', MERAH),
  },
  jip: {
    h: 230,
    warna: MERAH,
    as: [24, 80],
    r: 48,
    lampu: 43,
    bawah: 76,
    gayaRoda: { velg: KUNING, jari: 6, kasar: true },
    badan: '7 76, 7 34 8, 36 34, 37 5 8, 60 5 8, 66 35, 96 39 16, 98 76',
    jendela: ['58 11, 62.5 31, 58 31'],
    balik: (p) =>
      p('0.5 30 12, 9 30 12, 9 66 12, 0.5 66 12', ARANG) +
      tongkat('M38 84L52 16H150M96 16V84M52 18L96 80', BESI, 10) +
      p('27 22, 35 22, 35 36, 27 36', HIJAU),
    // The two guards span 8 to 40 and 64 to 96, centred on the wheels at 24 and 80. They don't
    // follow `as` by themselves.
    hias: (p) =>
      p('8 68, 14 52 12, 34 52 12, 40 72, 36 72, 32 57 8, 16 57 8, 11 68', ARANG) +
      p('64 72, 70 52 12, 90 52 12, 96 68, 93 68, 88 57 8, 72 57 8, 68 72', ARANG) +
      tongkat('M268 88L250 22h14', ARANG, 8) +
      bola(226, 9, 9, KUNING),
  },
  pikap: {
    h: 225,
    warna: '#2F4FC8',
    as: [22, 80],
    r: 37,
    lampu: 54,
    bawah: 83,
    jendela: ['89.5 13, 95.5 36, 89.5 36'],
    badan: '1 83, 1 39 6, 64 39, 64 62, 66 62, 66 3 16, 90 3 24, 99 43 16, 99 83',
    // Everything here is in pixels and stands behind the side of the bed, whose top is at 39
    // hundredths of 225, about 88. The load's feet at 96 to 100 are therefore out of sight.
    balik: () =>
      tongkat('M314 96V14H290V96M290 40h24M290 66h24', KROM, 7) +
      karung(14, 100, '#E8C48A') +
      balok(140, 62, 44, 36, KAYU) +
      karung(228, 96, '#F3D6A0'),
    corak: (d) =>
      d('0 38, 64 38, 64 42, 0 42', KROM) +
      d('0 65, 66 65, 66 84, 0 84', ARANG) +
      d('66 44, 100 44, 100 48, 66 48', PUTIH),
  },
  koperasi: {
    h: 275,
    warna: PUTIH,
    as: [22, 80],
    r: 37,
    lampu: 62,
    bawah: 86,
    gayaRoda: { velg: MERAH, jari: 6 },
    jendela: ['89.5 28, 95.5 47.5, 89.5 47.5'],
    badan: '1 86, 1 50 6, 64 50, 64 69, 66 69, 66 20 16, 90 20 24, 99 53 16, 99 86',
    // A stall under a striped awning: gas bottles, rice and fruit.
    balik: () =>
      tongkat('M18 140V70M308 140V70', KROM, 8) +
      ulang(2, (i) => balok(42 + i * 46, 92, 20, 14, ARANG) + balok(31 + i * 46, 101, 42, 48, '#7ED321', 16)) +
      karung(138, 152, '#F3D6A0') +
      ulang(5, (i) => bola(222 + i * 16, 113 - (i % 2) * 9, 11, i % 2 ? MERAH : '#FF8A24')) +
      balok(208, 116, 92, 28, KAYU) +
      ulang(8, (i) => pejal(`M${5 + i * 39.5} 52h39.5v16a19.75 15 0 0 1 -39.5 0Z`, i % 2 ? PUTIH : MERAH, 4)) +
      balok(14, 5, 298, 52, PUTIH, 12) +
      teks('KOPDES', { tinggi: 36, isi: MERAH, renggang: 5 }, { x: 163, y: 49 }),
    corak: (d) =>
      d('0 49, 64 49, 64 53, 0 53', MERAH) +
      d('0 71, 66 71, 66 87, 0 87', MERAH) +
      d('66 54, 100 54, 100 61, 66 61', MERAH),
  },
  sport: {
    h: 155,
    warna: KUNING,
    as: [20, 81],
    r: 37,
    lampu: 53,
    bawah: 88,
    gayaRoda: { velg: '#8C86A6', jari: 7 },
    badan: '1 88, 1 42 12, 13 36 20, 30 4 36, 58 4 40, 74 39 16, 94 47 30, 99.5 64 10, 99 88',
    jendela: ['58.5 14, 69 42, 58.5 42', '30.5 16, 30.5 40, 20 38'],
    balik: (p) => p('6 42, 4 22, 7 22, 10 42', ARANG) + p('0 13, 14 19, 14 25, 1 24', ARANG),
    corak: (d) =>
      d(pita(80, 9), ARANG) + d('73 40, 96 48, 96 53, 73 45', ARANG) + d('29 52, 35 50, 34 72, 31 72', ARANG),
  },
  mpv: {
    h: 216,
    warna: PUTIH,
    as: [20, 80],
    r: 35,
    lampu: 47,
    bawah: 86,
    badan: '1 86, 1 42 10, 6 3 24, 66 3 36, 81 38 14, 97 45 24, 99 86',
    jendela: ['28 9, 45 9, 45 35, 28 35', '10 9 10, 25.5 9, 25.5 35, 6.5 33', '66.5 12, 76.5 35, 66.5 35'],
    corak: (d) => d(pita(77, 10), BESI) + d('0 39, 82 39, 82 41, 0 41', KROM),
    hias: (p) => p('12 4, 14 0, 58 0, 60 4', BESI),
  },
  sedan: {
    h: 204,
    warna: '#22B8A8',
    as: [20, 80],
    r: 33,
    lampu: 53,
    bawah: 87,
    bemper: KROM,
    badan: '1 87, 1 45 14, 16 42 10, 28 11 28, 64 11 28, 77 43 10, 97 49 22, 99 87',
    jendela: ['31 17 10, 44 17, 44 41, 21.5 41', '65 20, 73 41, 65 41'],
    balik: (p) => p('41 12, 43 1 6, 53 1 6, 55 12', KUNING),
    // The squares are in pixels: two staggered rows of 8 inside the white strip, which runs from
    // about 145 to 161. They cover 50 * 9.2 = 460 across; a wider car would show plain white
    // beyond that.
    corak: (d) => d(pita(71, 8), PUTIH) + ulang(50, (i) => petak(i * 9.2, 145 + (i % 2) * 8, 9.2, 8, ARANG)),
  },
  listrik: {
    h: 205,
    warna: '#FF8FB8',
    as: [18, 82],
    r: 35,
    lampu: 50,
    bawah: 87,
    bemper: PUTIH,
    gayaRoda: { velg: PUTIH, jari: 3 },
    badan: '1 87, 1 42 16, 7 2 34, 66 2 40, 83 39 14, 98 47 34, 99 87',
    jendela: ['13 8 14, 33 8, 33 35, 8 35', '62 9, 66 11 8, 77 35, 62 35'],
    corak: (d) => d(pita(0, 39), PUTIH) + d(pita(79, 9), BESI),
    hias: () => bola(60, 104, 17, PUTIH) + pulas('M63 91l-12 16h8l-3 11l13 -16h-8Z', HIJAU),
  },
  engkel: {
    h: 300,
    warna: '#FF8A24',
    as: [22, 82],
    r: 43,
    lampu: 64,
    bawah: 85,
    gayaRoda: { jari: 8 },
    badan: '2 85, 2 62, 72 62, 72 20 16, 93 20 24, 99 52 14, 99 85',
    jendela: ['91.5 27, 96 48, 91.5 48'],
    corak: (d) => d('0 60, 72 60, 72 86, 0 86', ARANG),
    // `badan` is low behind the cab, with its top at 62, so the cargo box is mounted here instead.
    // It reaches down to 65 and its orange sill to 66, which closes the seam with the chassis.
    hias: (p) =>
      p('0.5 2 8, 70 2 8, 70 65, 0.5 65', '#E4E6F2') +
      p('0.5 60, 70 60, 70 66, 0.5 66', '#FF8A24') +
      p('0.5 2, 70 2, 70 6, 0.5 6', '#FF8A24') +
      p('72 20, 72 5, 80 8 30, 90 20', PUTIH) +
      p('42 70 10, 60 70 10, 60 83 10, 42 83 10', KROM),
  },
  ambulans: {
    h: 240,
    warna: PUTIH,
    as: [20, 80],
    r: 38,
    lampu: 59,
    bawah: 87,
    jendela: ['86 23, 92 44, 86 44'],
    badan: '1 87, 1 9 20, 83 9 34, 95 48 10, 99 55 12, 99 87',
    // The lamps end at 10, one hundredth below the roof at 9, so the body covers their feet.
    balik: (p) =>
      p('62 10, 63 1 8, 70 1, 70 10', MERAH) +
      p('70 10, 70 1, 77 1 8, 78 10', BIRU) +
      p('5 10, 6 3 6, 12 3 6, 13 10', MERAH),
    corak: (d) => d(pita(53, 8), HIJAU) + d(pita(63, 2), HIJAU) + d(pita(81, 7), BESI),
    // Both bars of the cross share the centre 283 70: 276 + 7 and 50 + 20 for one, 263 + 20 and 63
    // + 7 for the other.
    hias: () => petak(276, 50, 14, 40, HIJAU) + petak(263, 63, 40, 14, HIJAU),
  },
  klasik: {
    h: 196,
    warna: '#9B3FC4',
    as: [22, 80],
    r: 33,
    lampu: 45,
    bawah: 85,
    bemper: KROM,
    gayaRoda: { jari: 12, putih: true },
    badan: '1 85, 1 27 4, 20 38 14, 27 1 40, 64 1 36, 72 36 8, 98 39 30, 99 85',
    jendela: ['30 7 16, 41.5 7, 41.5 33, 24.5 33', '63.5 11, 68.5 33, 63.5 33'],
    corak: (d) =>
      d('21 0, 73 0, 73 37, 21 37', '#FFF1D0') +
      d('0 36, 44 41, 0 54', '#FFF1D0') +
      d('0 41, 100 41, 100 43.5, 0 43.5', KROM) +
      d(pita(79, 4), KROM),
    hias: () => tongkat('M412 76l14 -9', KROM, 6),
  },
  truk: {
    h: 270,
    warna: KUNING,
    as: [22, 82],
    r: 46,
    lampu: 58,
    bawah: 82,
    gayaRoda: { velg: MERAH, jari: 8, kasar: true },
    badan: '2 82, 2 62, 70 62, 70 10 16, 92 10 24, 99 46 14, 99 82',
    jendela: ['74 17 8, 90 17 10, 95.5 42, 74 42'],
    corak: (d) => d('0 60, 70 60, 70 84, 0 84', ARANG) + d('70 48, 100 48, 100 53, 70 53', MERAH),
    hias: (p) =>
      p('0.5 56, 68 56, 68 64, 0.5 64', BESI) +
      p('42 67 10, 60 67 10, 60 80 10, 42 80 10', KROM) +
      p('72 11, 73 4 6, 88 4 6, 90 11', MERAH) +
      wajah(470, 73, 0, 0.54),
  },
};

/**
 * Turns a design into a finished vehicle: it converts all measures to pixels, derives door,
 * arches, lamps and bumpers from them, and stacks the parts from back to front.
 */
function rakit(nama: string, { h, warna, as, r, lampu, bawah, bemper = BESI, ...m }: Rancangan): Mobil {
  // The length times 100 pixels a metre, rounded to give the picture a whole width.
  const w = Math.round(KENDARAAN_2D[nama].panjang * PX_METER);
  // Hundredths to pixels: at a height of 250, a y of 86 becomes 215.
  const jalur = (titik: string) => sudut(titik, w / 100, h / 100);
  const padat: Kuas = (titik, cat) => pejal(jalur(titik), cat, 5);
  // A centre at h - r makes the wheel touch the lower edge, which is the road. The van's wheels
  // have y 250 - 40 = 210.
  const [belakang, depan] = as.map((x): Titik => [(x * w) / 100, h - r]);
  const [yLampu, yBawah] = [(lampu * h) / 100, (bawah * h) / 100];
  // These are fractions of 1, not hundredths, in the order x, y, x, y, so odd places are
  // multiplied by the height. The fallback is still needed when a vehicle has no layout, because
  // the door, its handle and the mirror hang on this rectangle.
  const [x0, y0, x1, y1] = (TATA_LETAK_LIVERY[nama]?.kaca ?? [0.74, 0.17, 0.9, 0.42]).map(
    (n, i) => n * (i % 2 ? h : w),
  );
  // Only vehicles with a layout get this pane; the others must bring all their glass in `jendela`.
  // The corner radius follows the shorter side.
  const jendela = TATA_LETAK_LIVERY[nama]
    ? kaca(persegi(x0, y0, x1 - x0, y1 - y0, SUDUT_KACA * Math.min(x1 - x0, y1 - y0)))
    : '';
  // Three sides of the door, open at the top where the window is. They run from 5 left of the
  // window to 10 right of it and stop 8 above the body's lower edge.
  const pintu = gores(`M${x0 - 5} ${y1}V${yBawah - 8}H${x1 + 10}V${y1}`, gelap(warna, 0.5), 2, 0.55);
  // A shaded ring, 6 wide, around a dark hollow that is 7 larger than the wheel. Both go last into
  // the body's pattern, so they cover stripes and door lines and are cut off at the body's edge.
  const sepatbor = [belakang, depan]
    .map(([x, y]) => pulas(bulat(x, y, r + 13), gelap(warna, 0.2)) + pulas(bulat(x, y, r + 7), '#171222'))
    .join('');
  // The body of 'jip' starts at 7 hundredths, behind its spare wheel, so the rear lamp and bumper
  // move in by 24 pixels.
  const kiri = nama === 'jip' ? 24 : 0;
  // Later layers cover earlier ones. The body's ink line is 10 wide and lies under the solid, so
  // about 5 of it shows outside. Parts behind and on top get their own outline through bergaris;
  // windows, lamps and bumpers are laid on without it.
  const bodi = lukisan(
    w,
    h,
    bergaris(m.balik?.(padat) ?? ''),
    gores(jalur(m.badan), TINTA, 10),
    pejal(jalur(m.badan), warna, 13, (m.corak?.((titik, cat) => pulas(jalur(titik), cat)) ?? '') + pintu + sepatbor),
    m.jendela.map((titik) => kaca(jalur(titik))).join('') + jendela,
    bergaris(m.hias?.(padat) ?? ''),
    balok(x0 + 3, y1 + 9, 20, 6, BESI) + geser(0, -14, spion(x1 + 2, y1 - 4)),
    lampuDepan(w - 3, yLampu) + lampuBelakang(kiri + 2, yLampu),
    balok(w - 38, yBawah - 20, 38, 22, bemper, 8) + balok(kiri, yBawah - 18, 26, 20, bemper, 8),
  );
  return { bodi, rodaPos: [belakang, depan], rodaR: r, gayaRoda: m.gayaRoda };
}

/**
 * All designs are assembled once, at load, and keep their names as keys. MOTOR isn't among them,
 * since it is built separately.
 */
export const MOBIL = Object.fromEntries(
  Object.entries(RANCANGAN).map(([nama, rancangan]) => [nama, rakit(nama, rancangan)]),
);
