// Painted things of the market and the fair.
import { type Ctx, gambarRoda, lingkaran, tarikGaris } from '../../kuas';
import { cakram, gores, masuk, petak, petakBulat, pulas } from '../coret';
import { warnaKe } from './desa';
import { tiang } from './jalanan';
import { gambarOrang } from './orang';
import { ARANG, BESI, type Coretan, KAYU, PUTIH, TEDUH, TERANG } from './tipe';

const BUAH = ['#F2542D', '#FFC72C', '#5DB84E', '#FF8E28', '#9B59B6'];
const BOHLAM = ['#FFE066', '#FF7BAC', '#6FE3FF', '#8CF07A'];

/** Never the palette's last colour, which is white. */
const warnaKain = (v: number) => warnaKe(0.87 * v, 0);

/**
 * The table is shared by the plain stall and the big umbrella. Each basket is painted after its
 * fruit, hiding the lower halves so that the fruit seems to lie inside.
 */
function meja(ctx: Ctx, v: number) {
  tiang(ctx, -84, 70, 10, KAYU);
  tiang(ctx, 84, 70, 10, KAYU);
  petakBulat(ctx, -100, -80, 200, 44, 4, '#B9773A');
  gores(ctx, 'M-96 -64H96M-96 -50H96', TEDUH, 3);
  for (let i = 0; i < 3; i++) {
    masuk(ctx, 64 * i - 64, -80);
    // v picks the first kind of fruit and i steps on from it, so the three baskets always differ.
    // With v = 0.5, floor(25) % 5 is 0 and the baskets take entries 0, 1 and 2. The tiny dashes
    // become round fruit through the line cap.
    gores(ctx, 'M-17 -22h.1M0 -23h.1M17 -22h.1M-8 -36h.1M9 -36h.1', BUAH[(i + Math.floor(50 * v)) % BUAH.length], 19);
    gores(ctx, 'M-20 -26h.1M-11 -40h.1M6 -40h.1', TERANG, 7);
    pulas(ctx, 'M-30 -19H30L23 0H-23Z', '#E2BE6A');
    ctx.restore();
  }
}

function bohlam(ctx: Ctx, x: number, y: number, i: number, waktu: number) {
  // The halo's strength swings between 0.18 and 0.38. Adding i to the phase makes a string of
  // bulbs twinkle in turn rather than all at once.
  cakram(ctx, x, y, 26, BOHLAM[i % BOHLAM.length], 0.28 + 0.1 * Math.sin(4 * waktu + i));
  lingkaran(ctx, x, y, 9, BOHLAM[i % BOHLAM.length]);
  lingkaran(ctx, x, y, 4.5, '#fff');
}

export const gerobak: Coretan = (ctx, v) => {
  tiang(ctx, 0, 220, 6, BESI);
  pulas(ctx, 'M-100 -190Q0 -270 100 -190Z', warnaKe(v, 2));
  // These circles reach down to about -108, and the cart body painted next begins at -112, so they
  // look as if they sit in it.
  gores(ctx, 'M-50 -120h.1M-20 -120h.1M30 -120h.1', BUAH[1], 24);
  petakBulat(ctx, -76, -112, 152, 76, 6, warnaKain(v));
  gambarRoda(ctx, -42, -26, 26);
  gambarRoda(ctx, 42, -26, 26);
  gambarOrang(ctx, 116, 0, 92, 0, warnaKe(v, 4), '', -1, false);
};

export const lapak: Coretan = (ctx, v) => {
  tiang(ctx, -108, 200, 8, '#CFA852');
  tiang(ctx, 108, 200, 8, '#CFA852');
  meja(ctx, v);
  // Seven strips of 38 span x = -133 to 133. Their tops are pulled in to 0.8 of that, giving the
  // awning its slope. The arc runs anticlockwise from the left end to the right, which on a canvas
  // with y pointing down makes the scallop hang below the edge. An odd count puts the coloured
  // cloth at both ends.
  for (let i = 0; i < 7; i++) {
    const x = 38 * i - 133;
    ctx.beginPath();
    ctx.moveTo(0.8 * x, -230);
    ctx.lineTo(x, -184);
    ctx.arc(x + 19, -180, 19, Math.PI, 0, true);
    ctx.lineTo(0.8 * (x + 38), -230);
    ctx.fillStyle = i % 2 ? PUTIH : warnaKain(v);
    ctx.fill();
  }
  petak(ctx, -133, -186, 266, 7, TEDUH);
  gores(ctx, 'M-106 -228H106', TERANG, 6);
};

export const payungBesar: Coretan = (ctx, v) => {
  tiang(ctx, 0, 260, 8, BESI);
  meja(ctx, v);
  pulas(
    ctx,
    'M-150 -184Q-110 -250 0 -250T150 -184q-30 14 -60 0q-30 14 -60 0q-30 14 -60 0q-30 14 -60 0q-30 14 -60 0Z',
    warnaKain(v),
  );
  pulas(
    ctx,
    'M0 -250Q-70 -240 -90 -184q30 14 60 0Q-24 -230 0 -250Q70 -240 90 -184q-30 14 -60 0Q24 -230 0 -250Z',
    '#FFF2D0',
  );
  // Shades the right side only, after both cloth colours, so one shadow falls across the stripes.
  // Its lower edge repeats the last scallop, from 150 to 90.
  pulas(ctx, 'M0 -250Q110 -250 150 -184q-30 14 -60 0Q70 -240 0 -250Z', TEDUH);
};

export const lampuHias: Coretan = (ctx, _v, waktu) => {
  tiang(ctx, -160, 300, 8, '#CFA852');
  tiang(ctx, 160, 300, 8, '#CFA852');
  gores(ctx, 'M-160 -294Q0 -214 160 -294', ARANG, 3);
  // The bulb heights follow the wire's own parabola, 8 units below it. At the middle the wire is
  // at -254 and the bulb at -246; at x = 140 they are at about -284.6 and -276.6. Change the
  // wire's curve and this formula must change with it.
  for (let i = 0; i < 9; i++) bohlam(ctx, 35 * (i - 4), -246 - 40 * ((35 * (i - 4)) / 160) ** 2, i, waktu);
};

export const lapakLampu: Coretan = (ctx, v, waktu, malam) => {
  cakram(ctx, 0, -130, 110, '#FFD27A', 0.22);
  lapak(ctx, v, waktu, malam);
  // Shrinks the lights to fit the stall: the 300-unit poles become 210 high and stand at x = -112
  // and 112. The scale is not undone here but by the restore in lukis, so anything added below
  // would shrink too.
  ctx.scale(0.7, 0.7);
  lampuHias(ctx, v, waktu, malam);
};

/**
 * Order makes the depth: lit back wall, cook, counter, side curtains, roof and bulbs. The counter
 * must follow the cook, since it hides the legs from y = -84 down.
 */
export const tendaMalam: Coretan = (ctx, v, waktu) => {
  petak(ctx, -140, -200, 280, 200, '#FFD98A');
  gambarOrang(ctx, 30, 0, 95, 0, warnaKe(v, 3), '', -1, false);
  petakBulat(ctx, -140, -84, 280, 84, 3, warnaKe(v, 1));
  petak(ctx, -144, -90, 288, 12, PUTIH);
  pulas(ctx, 'M-146 -200H-84Q-96 -120 -146 -70ZM146 -200H84Q96 -120 146 -70Z', '#F0E2D0');
  pulas(ctx, 'M-172 -192V-214Q-60 -246 0 -336Q60 -246 172 -214V-192Z', warnaKain(v));
  pulas(
    ctx,
    'M0 -336Q-30 -250 -100 -192H-44Q-10 -250 0 -336Q30 -250 100 -192H44Q10 -250 0 -336Z',
    'rgba(255,255,255,0.7)',
  );
  petak(ctx, -172, -210, 344, 18, TEDUH);
  for (let i = 0; i < 4; i++) bohlam(ctx, 90 * i - 135, -188, i, waktu);
};

export const bianglala: Coretan = (ctx, v, waktu) => {
  const poros = -380;
  gores(ctx, 'M-130 0L0 -380L130 0M-84 -134H84', '#B8B4D8', 15);
  gores(ctx, 'M300 -380a300 300 0 1 0 0 1M190 -380a190 190 0 1 0 0 1', '#FF8AD8', 9);
  for (let i = 0; i < 8; i++) {
    // Eight spokes 45 degrees apart, all turned by the same share of waktu, so the wheel spins
    // without keeping an angle anywhere.
    const sudut = 0.35 * waktu + (i * Math.PI) / 4;
    const x = 300 * Math.cos(sudut);
    const y = 300 * Math.sin(sudut);
    tarikGaris(ctx, 0, poros, x, poros + y, '#E6E2FF', 6);
    // 0.63 * 300 is 189, which puts the bulbs on the inner ring of radius 190.
    bohlam(ctx, 0.63 * x, poros + 0.63 * y, i, waktu);
    // The cabin is moved to the rim but not turned, so it stays upright all the way round. At the
    // lowest point its floor is at -380 + 300 + 70 = -10, just clear of the ground.
    masuk(ctx, x, poros + y);
    petak(ctx, -28, 10, 56, 30, '#FFE9A0');
    pulas(ctx, 'M-38 14Q0 -22 38 14ZM-34 36H34Q34 70 0 70T-34 36ZM-3 10h6v30h-6Z', warnaKe(v, i));
    ctx.restore();
  }
  lingkaran(ctx, 0, poros, 30, '#FFD23F');
};
