// Painted plants, fire and water.

import { cacheKanvas, lukisKanvas } from '../../../kanvas';
import type { Ctx } from '../../kuas';
import { gambarNyala, gambarRealBingkai, lingkaran } from '../../kuas';
import { cakram, dirikan, elips, gores, masuk, petakBulat, pulas } from '../coret';
import { type Coretan, KAYU, TEDUH, TERANG } from './tipe';

const HIJAU = ['#2B7A3C', '#3C9A45', '#5DB84E'];
const HANGUS = '#2B2024';
/**
 * One flame, from its foot at y = 0 to its tip at -100, so that scaling it keeps the foot on the
 * ground.
 */
const LIDAH = 'M-30 0C-46 -44 -6 -56 2 -100C18 -62 46 -44 30 0Z';

/** An arching frond, 200 long to the right, with hanging leaflets. */
const PELEPAH = `M0 0Q100 -84 200 6${Array.from({ length: 11 }, (_, i) => {
  const u = 1 - (i + 0.5) / 11;
  const y = -168 * u * (1 - u) + 6 * u * u;
  return `L${Math.round(200 * u - 2)} ${Math.round(y + 16 + 24 * Math.sin(Math.PI * u))}l-7 ${-Math.round(8 + 18 * Math.sin(Math.PI * u))}`;
}).join('')}Z`;

/** `jumlah` fronds around (x, y), the upright ones behind. */
function tajuk(ctx: Ctx, x: number, y: number, jumlah: number, panjang: number, ayun: number) {
  for (let i = 0; i < jumlah; i++) {
    const sisi = i % 2 ? 1 : -1;
    // 0 for the upright frond, 1 for the lowest pair. Seven fronds give 0, then 1/3, 2/3 and 1,
    // each twice. `jumlah` must be at least 2, or this divides by zero.
    const rebah = Math.ceil(i / 2) / Math.floor(jumlah / 2);
    // The tilt runs from -1.2 to 0.35 radians, mirrored for the other side. Dividing the sway by
    // the length turns a shift of the tip into an angle: 12 px on a frond of 170 is about 0.07.
    masuk(ctx, x, y, sisi * (1.55 * rebah - 1.2) + ayun / panjang, (sisi * panjang) / 200);
    pulas(ctx, PELEPAH, HIJAU[Math.ceil(i / 2) % 3]);
    gores(ctx, 'M0 0Q100 -84 200 6', '#93D060', 4);
    // `masuk` saves the canvas state, so each call needs its own restore.
    ctx.restore();
  }
}

export function tandan(ctx: Ctx, x: number, y: number, r: number) {
  // The bunch is laid out with a radius of 24 and scaled to `r`.
  masuk(ctx, x, y, 0, r / 24);
  elips(ctx, 0, 0, 24, 21, '#8E2416');
  // Strokes only 0.1 long but thick: each one is a single fruit.
  gores(ctx, 'M-15 4h.1M-5 12h.1M7 10h.1M16 2h.1M2 0h.1', '#D9481C', 10);
  gores(ctx, 'M-12 -8h.1M-1 -13h.1M10 -9h.1M-6 -1h.1', '#FF8E28', 9);
  ctx.restore();
}

function bara(ctx: Ctx, x: number, y: number, v: number, waktu: number) {
  // The glow swings between 0.15 and 0.45. `v` shifts the rhythm, so that neighbouring embers do
  // not pulse together.
  cakram(ctx, x, y, 20, '#FF6A1A', 0.3 + 0.15 * Math.sin(6 * waktu + 20 * v));
  lingkaran(ctx, x, y, 7, '#FFB03A');
}

export const pohon: Coretan = (ctx, v) => {
  const y = -150 - 100 * v;
  petakBulat(ctx, -14, y, 28, -y, 6, '#7A5030');
  lingkaran(ctx, 58, y - 30, 76, HIJAU[0]);
  lingkaran(ctx, -58, y - 34, 76, HIJAU[1]);
  lingkaran(ctx, -4, y - 96, 84, HIJAU[2]);
};

export const kelapa: Coretan = (ctx, v, waktu) => {
  const tinggi = 420 + 180 * v;
  // Only the height is stretched, so a tall trunk is no thicker: v = 0.5 gives 510, a factor of
  // 5.1. The crown comes after the restore, or it would be stretched too.
  masuk(ctx, 0, 0, 0, 1, tinggi / 100);
  pulas(ctx, 'M-15 0Q-6 -60 42 -100H58Q14 -58 15 0Z', KAYU);
  ctx.restore();
  tajuk(ctx, 50, -tinggi, 7, 170, 12 * Math.sin(1.6 * waktu + 9 * v));
  lingkaran(ctx, 38, 14 - tinggi, 15, '#6B4A22');
  lingkaran(ctx, 62, 16 - tinggi, 15, '#86A832');
};

const LEBAR_SAWIT = 480;
const TAJUK_SAWIT = 220;

/** A young oil palm. Its many leaflets are painted once for each height, and the tree sways as a whole. */
const cetakanSawit = cacheKanvas((_, tinggi: number) =>
  lukisKanvas(LEBAR_SAWIT / 2, (tinggi + TAJUK_SAWIT) / 2, (ctx) => {
    // Painted at half size to save pixels: a trunk of 180 needs a canvas of 240 by 200. With the
    // scale set first, the shift below counts in full-size units and puts the foot at the middle
    // of the lower edge.
    ctx.scale(0.5, 0.5);
    ctx.translate(LEBAR_SAWIT / 2, tinggi + TAJUK_SAWIT);
    lukisSawit(ctx, -tinggi);
  }),
);

function lukisSawit(ctx: Ctx, y: number) {
  petakBulat(ctx, -24, y, 48, -y, 8, '#7A5434');
  // A ring every 24 units from the foot up: a trunk of 140 gets six, the last at -128.
  for (let cincin = -8; cincin > y; cincin -= 24) {
    masuk(ctx, 0, cincin);
    pulas(ctx, 'M-29 -14L-16 6L-6 -10L4 8L14 -10L20 4L29 -14L24 10H-24Z', '#54371F');
    ctx.restore();
  }
  petakBulat(ctx, -20, y, 10, -y, 4, 'rgba(255,230,180,0.2)');
  tajuk(ctx, 0, y, 9, 200, 0);
  tandan(ctx, -20, y + 16, 22);
  tandan(ctx, 20, y + 20, 22);
}

export const sawitKecil: Coretan = (ctx, v, waktu) => {
  // Rounding to steps of 20 keeps the cache small: for v from 0 to 1 there are five heights, 140
  // to 220. v = 0.6 gives 180.
  const { img, w, h } = cetakanSawit('', 140 + 20 * Math.round(4 * v));
  // Twice the canvas size undoes the half-size painting. The sway is only an angle here, so no
  // frame repaints the leaflets.
  dirikan(ctx, img, 0, 0, 2 * w, 2 * h, false, 0.03 * Math.sin(1.6 * waktu + 9 * v));
};

export const pisang: Coretan = (ctx, v, waktu) => {
  pulas(ctx, 'M-15 0L-8 -150H8L15 0Z', '#8DB04A');
  for (let i = -2; i <= 2; i++) {
    masuk(ctx, 0, -145, 0.6 * i + 0.06 * Math.sin(1.4 * waktu + 9 * v + i));
    // The remainder of a negative index is negative in JavaScript; `Math.abs` makes the leaves at
    // -1 and 1 share a colour.
    elips(ctx, 0, -70, 24, 72, HIJAU[1 + Math.abs(i % 2)]);
    gores(ctx, 'M0 0V-130', '#B4DC78', 3);
    ctx.restore();
  }
  gores(ctx, 'M20 -128q14 8 12 26M30 -134q16 6 16 24M12 -120q10 8 8 24', '#F7D23A', 9);
};

export const rumpunPadi: Coretan = (ctx, v, waktu) => {
  for (let i = -4; i <= 4; i++) {
    // Adding 0.3 for each blade delays the swing a little, so a wave runs through the tuft.
    masuk(ctx, 4 * i, 0, 0.11 * i + 0.1 * Math.sin(1.8 * waktu + 9 * v + 0.3 * i), i < 0 ? -1 : 1);
    gores(ctx, 'M0 0Q-4 -60 14 -100', v > 0.5 ? '#58B044' : '#B5C545', 5);
    ctx.restore();
  }
};

export const semak: Coretan = (ctx) => {
  lingkaran(ctx, 38, -32, 36, HIJAU[0]);
  lingkaran(ctx, -38, -32, 36, HIJAU[1]);
  lingkaran(ctx, 0, -46, 45, HIJAU[2]);
};

export const pohonHangus: Coretan = (ctx, v, waktu) => {
  masuk(ctx, 0, 0, 0, (220 + 140 * v) / 300);
  pulas(ctx, 'M-20 0Q-6 -120 -4 -300Q14 -120 20 0Z', HANGUS);
  gores(ctx, 'M0 -130L-54 -190L-60 -240M2 -170L50 -216L72 -222M-40 -174L-80 -184', HANGUS, 10);
  // Placed before the restore, so that the ember grows with the trunk.
  bara(ctx, 2, -80, v, waktu);
  ctx.restore();
};

export const api: Coretan = (ctx, v, waktu) => {
  ctx.save();
  ctx.globalAlpha *= 0.5;
  gambarNyala(ctx, 0, -60, 150, '#FF7A1F');
  ctx.restore();
  // About nine pictures a second, with `v` shifting the start. The painted tongues below are used
  // only when no picture was drawn; the glow above stays in both cases.
  if (gambarRealBingkai(ctx, 'api', 0, 0, 150 * (1.3 + 1.2 * v), 9 * waktu + 12 * v)) return;
  for (let i = -1; i <= 1; i++) {
    // The side flames have 0.65 of the middle one's height, and all flicker by 14 percent. At v =
    // 0.5 the middle one is about 1.35 times the path.
    masuk(ctx, 34 * i, 0, 0, 1, (0.9 + 0.9 * v) * (i ? 0.65 : 1) * (1 + 0.14 * Math.sin(9 * waktu + 2 * i + 20 * v)));
    pulas(ctx, LIDAH, '#FF6A1A');
    // Adds to the scale already set, so the yellow core keeps 0.55 of its flame and the same foot.
    ctx.scale(0.55, 0.55);
    pulas(ctx, LIDAH, '#FFD23F');
    ctx.restore();
  }
};

export const batangRoboh: Coretan = (ctx, v, waktu) => {
  const r = 100 + 50 * v;
  petakBulat(ctx, -r, -42, 2 * r, 42, 16, HANGUS);
  elips(ctx, r - 10, -21, 12, 19, '#6B4A3A');
  bara(ctx, -30, -28, v, waktu);
};

export const genangan: Coretan = (ctx, v, waktu) => {
  const r = 110 + 70 * v;
  elips(ctx, 0, -22, r + 10, 22, TEDUH);
  elips(ctx, 0, -23, r, 17, '#7DB2D2');
  elips(ctx, -0.1 * r, -26, 0.7 * r, 10, TERANG);
  // Only this streak moves, 3 units up and down; the water itself stays still.
  petakBulat(ctx, -0.5 * r, -29 + 3 * Math.sin(2 * waktu + 9 * v), 0.7 * r, 4, 2, '#F2FAFF');
};
