// Painted street furniture, parked vehicles and the quarry's gear.
import { type Ctx, gambarRoda, lingkaran, WARNA_CERIA } from '../../kuas';
import { cakram, elips, garisi, gores, masuk, petak, petakBulat, pilih, pulas, tulis } from '../coret';
import { gambarOrang } from './orang';
import { ARANG, BESI, type Coretan, PUTIH, TEDUH, TERANG } from './tipe';

const WARNA_MOBIL = ['#C9463D', '#3F6FB8', '#E9E7EE', '#5A6070', '#D9A63A', '#3F9A78'];
const LALIN = ['#FF3B2F', '#FFC72C', '#3BE06B'];
const SEGITIGA = 'M0 -44L44 32H-44Z';
/** Six stones, and six sandbags: x, y of each. */
export const TUMPUKAN = [
  [-58, -22],
  [0, -22],
  [58, -22],
  [-29, -56],
  [29, -56],
  [0, -90],
];

/**
 * x is the middle of the post and its foot is at y = 0; to stand one elsewhere, move the context
 * first. The shade covers the right third: at a width of 12 it runs from x + 2 to x + 6. Fences,
 * stalls, signs and huts all build on this, so a change here shows in many props.
 */
export function tiang(ctx: Ctx, x: number, tinggi: number, lebar: number, warna: string) {
  petakBulat(ctx, x - lebar / 2, -tinggi, lebar, tinggi, lebar / 3, warna);
  petak(ctx, x + lebar / 6, -tinggi, lebar / 3, tinggi, TEDUH);
}

function segitiga(ctx: Ctx, y: number, warnaSeru: string) {
  masuk(ctx, 0, y);
  // The outline is stroked before the fill, so the yellow covers its inner half and about 4.5 of
  // the 9 units remain visible as a border.
  gores(ctx, SEGITIGA, ARANG, 9);
  pulas(ctx, SEGITIGA, '#FFCF2E');
  // The second piece is a dash of 0.1 units. With the round line cap that lukis sets, it shows as
  // the dot of the exclamation mark.
  gores(ctx, 'M0 -16V6M0 21h.1', warnaSeru, 9);
  ctx.restore();
}

export const pagarBambu: Coretan = (ctx) => {
  gores(ctx, 'M-150 -34H150M-150 -74H150', '#A9853A', 9);
  for (let i = -2; i <= 2; i++) tiang(ctx, 70 * i, 100, 13, '#DDB95C');
};

export const pagarBesi: Coretan = (ctx) => {
  gores(ctx, 'M-150 -22H150M-150 -100H150', BESI, 6);
  // i % 5 is 0 only for -5, 0 and 5, so the thick posts stand at x = -150, 0 and 150, with thin
  // bars every 30 units between them.
  for (let i = -5; i <= 5; i++) tiang(ctx, 30 * i, 120, i % 5 ? 5 : 11, BESI);
};

export const lampu: Coretan = (ctx, _v, _waktu, malam) => {
  gores(ctx, 'M0 0V-430Q0 -480 70 -476', BESI, 11);
  // The halo goes under the lamp head, so the head keeps its full colour at night.
  if (malam) cakram(ctx, 76, -464, 140, '#FFE9A0', 0.3);
  elips(ctx, 76, -464, 24, 11, '#FFF2B0');
};

export const rambu: Coretan = (ctx, v) => {
  tiang(ctx, 0, 250, 8, '#9AA0AC');
  // With v from 0 up to but not including 1, this gives 0, 1 or 2: a round 40 sign, a warning
  // triangle, or a square P. For instance v = 0.5 gives 1, the triangle.
  const jenis = Math.floor(3 * v);
  if (jenis === 1) segitiga(ctx, -240, ARANG);
  else {
    if (jenis) petakBulat(ctx, -36, -276, 72, 72, 8, '#2C6BD5');
    else lingkaran(ctx, 0, -240, 36, PUTIH);
    // garisi is given no shape: it strokes the path that the plate just drawn has left on the
    // context. Don't start another path between the two.
    garisi(ctx, jenis ? PUTIH : '#E0302F', jenis ? 4 : 10);
    tulis(ctx, jenis ? 'P' : '40', 0, -238, jenis ? 56 : 38, jenis ? PUTIH : ARANG);
  }
};

export const rambuBahaya: Coretan = (ctx) => {
  tiang(ctx, 0, 180, 8, '#9AA0AC');
  segitiga(ctx, -176, '#E0302F');
};

export const kerucut: Coretan = (ctx) => {
  // Runs twice, at x = -42 and 42; the next step, 126, is past the limit.
  for (let x = -42; x < 50; x += 84) {
    masuk(ctx, x, -8);
    pulas(ctx, 'M-25 0L-6 -76Q0 -82 6 -76L25 0Z', '#FF7A1F');
    pulas(ctx, 'M-19 -24L-15 -40H15L19 -24ZM-12 -52L-9 -63H9L12 -52Z', PUTIH);
    pulas(ctx, 'M10 0L2 -78L6 -76L25 0Z', TEDUH);
    petakBulat(ctx, -34, -6, 68, 14, 4, '#C9500F');
    ctx.restore();
  }
};

export const lampuLalin: Coretan = (ctx, v, waktu) => {
  tiang(ctx, 0, 240, 12, ARANG);
  gores(ctx, 'M0 -26v-14M0 -74v-14M0 -122v-14', '#FFC72C', 11);
  petakBulat(ctx, -25, -340, 50, 124, 14, ARANG);
  // Each light stays on for 2.2 of waktu, and v shifts the start so that two sets need not change
  // together. At waktu 5 and v 0.5 the sum is 2.27 + 1.5 = 3.77, floored to 3, and 3 % 3 is 0: the
  // red one.
  const nyala = Math.floor(waktu / 2.2 + 3 * v) % 3;
  for (let i = 0; i < 3; i++) {
    cakram(ctx, 0, -315 + 37 * i, 15, LALIN[i], i === nyala ? 1 : 0.22);
    if (i === nyala) cakram(ctx, 0, -315 + 37 * i, 30, LALIN[i], 0.3);
  }
};

export const motor: Coretan = (ctx, v) => {
  gambarRoda(ctx, -62, -28, 28);
  gambarRoda(ctx, 62, -28, 28);
  gores(ctx, 'M62 -28L44 -112h-16', BESI, 8);
  pulas(ctx, 'M-90 -74H-8L0 -44H24L38 -98H54L66 -60L36 -26H-26Q-50 -64 -88 -56Z', pilih(WARNA_CERIA, v));
  gores(ctx, 'M-74 -80H-14', ARANG, 14);
};

export const sepeda: Coretan = (ctx) => {
  // Each wheel is one arc that ends a single unit from where it began. If both ends were the same
  // point, an SVG arc would draw nothing at all.
  gores(ctx, 'M-20 -36a34 34 0 1 0 0 1M88 -36a34 34 0 1 0 0 1', ARANG, 6);
  gores(
    ctx,
    'M-86 -36h64M-54 -68v64M-77 -59l46 46M-77 -13l46 -46M22 -36h64M54 -68v64M31 -59l46 46M31 -13l46 -46',
    '#C9CCD6',
    1.5,
  );
  gores(ctx, 'M-54 -36L-24 -84H38L-6 -34ZM-6 -34L-28 -94M54 -36L34 -102', '#E0302F', 6);
  gores(ctx, 'M-40 -97h24M34 -102q0 -10 -16 -8', ARANG, 8);
};

export const mobil: Coretan = (ctx, v) => {
  pulas(
    ctx,
    'M-198 -30V-78Q-196 -96 -160 -98L-122 -146Q-114 -154 -96 -154H44Q60 -154 70 -144L112 -100Q190 -94 198 -68V-30Z',
    pilih(WARNA_MOBIL, v),
  );
  pulas(ctx, 'M-198 -52H198V-30H-198Z', TEDUH);
  gores(ctx, 'M-184 -86H120Q170 -84 184 -72', TERANG, 7);
  pulas(ctx, 'M-140 -100L-110 -140H-36V-100ZM-26 -100V-140H52L92 -100Z', '#4C86BE');
  pulas(ctx, 'M-104 -100L-76 -140H-56L-84 -100ZM-6 -100L22 -140H40L12 -100Z', '#B4E2F8');
  gores(ctx, 'M-31 -96V-38M-18 -78h16M-66 -78h16', TEDUH, 4);
  gores(ctx, 'M-196 -34H196', ARANG, 14);
  petakBulat(ctx, 178, -76, 20, 16, 6, '#FFEE8A');
  petakBulat(ctx, -200, -84, 14, 20, 4, '#FF3D4F');
  for (let x = -120; x <= 120; x += 240) {
    // The dark disc is the wheel arch: 7 units larger than the wheel and 4 higher, so 11 units
    // show above the tyre but only 3 below.
    lingkaran(ctx, x, -38, 41, ARANG);
    gambarRoda(ctx, x, -34, 34);
  }
};

/**
 * The layers go from back to front: glass, posts, roof, bench, then the waiting person. The person
 * is drawn in two steps, body first and bent leg last.
 */
export const halte: Coretan = (ctx, v) => {
  petakBulat(ctx, -140, -226, 280, 170, 4, 'rgba(170,220,245,0.55)');
  pulas(ctx, 'M-110 -56L-30 -226H10L-70 -56ZM-50 -56L30 -226H44L-36 -56Z', TERANG);
  tiang(ctx, -145, 240, 11, BESI);
  tiang(ctx, 145, 240, 11, BESI);
  pulas(ctx, 'M-178 -228Q-170 -268 -120 -268H120Q170 -268 178 -228Z', '#2C6BD5');
  gores(ctx, 'M-150 -254Q-140 -260 -120 -260H110', TERANG, 6);
  gores(ctx, 'M-174 -228H174', '#1C478F', 9);
  gores(ctx, 'M-96 -50V0M96 -50V0', BESI, 8);
  petakBulat(ctx, -116, -60, 232, 15, 6, '#C98A46');
  ctx.save();
  // Seated: the figure stands lower, and what would be its legs is cut away.
  ctx.beginPath();
  // The clip ends at y = -58, just under the bench top at -60. At scale 90 and y = 10 the figure's
  // hips come to 10 - 72 = -62, so nearly all of both straight legs is cut off.
  ctx.rect(-100, -200, 200, 142);
  ctx.clip();
  gambarOrang(ctx, 30, 10, 90, 0, pilih(WARNA_CERIA, v), '', 1, false);
  ctx.restore();
  // The bent leg reaches below the clip, so it has to wait until the restore has lifted it. It
  // starts at hip height, -62, and goes forward to the knee and down.
  gores(ctx, 'M28 -62H62V-10h8', '#2C3A5A', 15);
};

function tong(ctx: Ctx, x: number, warna: string) {
  petakBulat(ctx, x - 30, -96, 60, 96, 7, warna);
  petak(ctx, x + 12, -94, 18, 92, TEDUH);
  petak(ctx, x - 21, -92, 9, 88, TERANG);
  // Four hoops, at y = -96, -66, -36 and -6. They are 64 wide against the barrel's 60, so they
  // stand out by 2 on each side.
  for (let y = -96; y < 0; y += 30) petakBulat(ctx, x - 32, y, 64, 6, 3, TEDUH);
}

export const drum: Coretan = (ctx, v) => {
  tong(ctx, 33, '#8D959C');
  tong(ctx, -33, pilih(WARNA_CERIA, v));
};

export const tumpukBatu: Coretan = (ctx, v) => {
  for (let i = 0; i < TUMPUKAN.length; i++) {
    // Turn (up to 0.4 either way) and size (0.85 to 1.15) come from sines of i and v, not from a
    // random call. A pile therefore differs from its neighbours yet keeps its shape from frame to
    // frame.
    masuk(ctx, TUMPUKAN[i][0], TUMPUKAN[i][1], 0.4 * Math.sin(5 * i + 30 * v), 1 + 0.15 * Math.sin(3 * i + 20 * v));
    pulas(ctx, 'M-35 8L-26 -18L2 -27L29 -15L36 12L20 25H-22Z', i % 2 ? '#A5A19C' : '#BDB8AE');
    pulas(ctx, 'M-35 8L-26 -18L2 -27L8 -6Z', TERANG);
    pulas(ctx, 'M8 -6L29 -15L36 12L20 25H-6Z', TEDUH);
    ctx.restore();
  }
};

export const patok: Coretan = (ctx) => {
  // The bands stack upward from the ground, white first, to a height of 4 * 28 = 112, which the
  // shade strip repeats.
  for (let i = 0; i < 4; i++) petak(ctx, -11, -28 * (i + 1), 22, 28, i % 2 ? '#E0302F' : PUTIH);
  petak(ctx, 4, -112, 7, 112, TEDUH);
};

export const rangka: Coretan = (ctx) => {
  gores(
    ctx,
    'M-34 0L34 -66L-34 -132L34 -198L-34 -264L34 -330L-34 -396M-90 -360l30 -36l30 36M34 -360l30 -36l30 36l30 -36l30 36l30 -24',
    '#C98F10',
    6,
  );
  // The main beams follow the thin lattice so that they cover the ends of its zigzag.
  gores(ctx, 'M-34 0V-398M34 0V-398M-100 -360H216L130 -398H-70', '#F7BE1E', 10);
  gores(ctx, 'M190 -356V-250q-16 10 -6 22q12 6 16 -8', ARANG, 4);
  petakBulat(ctx, -112, -358, 48, 40, 4, '#8D959C');
  petakBulat(ctx, -56, -24, 112, 24, 4, '#A5A19C');
};
