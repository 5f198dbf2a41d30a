// Painted things of the yard, the field and the shore.
import { lingkaran, WARNA_CERIA } from '../../kuas';
import { garisi, gores, masuk, petakBulat, pilih, pulas } from '../coret';
import { tandan } from './alam';
import { TUMPUKAN, tiang } from './jalanan';
import { CAPING } from './orang';
import { ARANG, BESI, type Coretan, KAYU, PUTIH, TEDUH, TERANG } from './tipe';

const BAMBU = '#CFA852';
/**
 * Both garments start at y = 0 with the neckline or waistband, so the point handed to masuk is
 * where they hang, and they swing about that point.
 */
const KAUS = 'M-18 0H18L32 16L22 26L17 20V60H-17V20L-22 26L-32 16Z';
const CELANA = 'M-19 0H19L23 72H5L0 26L-5 72H-23Z';

/** The i-th colour after the one that `v` picks. */
export const warnaKe = (v: number, i: number) => pilih(WARNA_CERIA, (v + i / WARNA_CERIA.length) % 1);

/**
 * Four pennants flutter from one pole. Each starts 66 units below the last and is 62 deep at the
 * pole, which leaves a gap of 4. The pole is painted last to cover their straight edges.
 */
export const umbul: Coretan = (ctx, v, waktu) => {
  for (let i = 0; i < 4; i++) {
    const y = -452 + 66 * i;
    // The wave runs from -18 to 18. The outer tip takes all of it and the middle of the cloth half
    // of it the other way, so the flag bends instead of sliding up and down. Adding i makes the
    // flags lag one another, and 9 * v keeps neighbouring poles out of step.
    const kibar = 18 * Math.sin(3 * waktu + i + 9 * v);
    ctx.beginPath();
    ctx.moveTo(0, y);
    ctx.quadraticCurveTo(46, y + 8 - 0.5 * kibar, 96, y + 32 + kibar);
    ctx.quadraticCurveTo(46, y + 44 - 0.5 * kibar, 0, y + 62);
    ctx.fillStyle = warnaKe(v, i);
    ctx.fill();
  }
  tiang(ctx, 0, 460, 9, BAMBU);
};

export const jemuran: Coretan = (ctx, v, waktu) => {
  tiang(ctx, -150, 200, 10, BAMBU);
  tiang(ctx, 150, 200, 10, BAMBU);
  gores(ctx, 'M-150 -190Q0 -172 150 -190', ARANG, 2);
  for (let i = 0; i < 4; i++) {
    // The heights follow the sag of the line: the outer garments (i = 0 and 3, x = -102 and 102)
    // hang at -185, the inner ones at -182. If you change the curve above, these two numbers have
    // to follow it. The swing is at most 0.08 either way and shifts with i.
    masuk(ctx, 68 * i - 102, i % 3 ? -182 : -185, 0.08 * Math.sin(2 * waktu + i));
    pulas(ctx, i % 2 ? CELANA : KAUS, warnaKe(v, i));
    gores(ctx, 'M10 12V52', TEDUH, 7);
    gores(ctx, 'M-12 -4v8M12 -4v8', KAYU, 4);
    ctx.restore();
  }
};

export const pot: Coretan = (ctx, v) => {
  // The leaves all meet at (0, -40), just inside the rim at -46. The pot therefore has to be
  // painted after them, to hide that joint.
  pulas(ctx, 'M0 -40Q-46 -50 -40 -84Q-8 -76 0 -40Q46 -50 40 -84Q8 -76 0 -40Q-16 -70 0 -96Q16 -70 0 -40Z', '#3C9A45');
  lingkaran(ctx, 0, -96, 12, pilih(WARNA_CERIA, v));
  pulas(ctx, 'M-28 -46H28L19 0H-19Z', '#C2643A');
};

export const karungTandan: Coretan = (ctx) => {
  // The bottom row sits at x = -72, -24, 24 and 72. The next row's three rest over the gaps at
  // -48, 0 and 48, with the middle one 10 units higher to round off the heap.
  for (let i = 0; i < 4; i++) tandan(ctx, 48 * i - 72, -26, 28);
  for (let i = 0; i < 3; i++) tandan(ctx, 48 * i - 48, i === 1 ? -72 : -62, 28);
};

/**
 * Painted from back to front: woven wall, posts, floor, ladder, then the roof, whose fringe hides
 * the post tops at -200. Moving the roof earlier would let the posts poke through it.
 */
export const gubuk: Coretan = (ctx) => {
  petakBulat(ctx, -92, -140, 184, 70, 2, '#C9A45E');
  gores(ctx, 'M-90 -122H90M-90 -104H90M-90 -86H90M-46 -138v66M0 -138v66M46 -138v66', TEDUH, 3);
  tiang(ctx, -96, 200, 14, KAYU);
  tiang(ctx, 96, 200, 14, KAYU);
  petakBulat(ctx, -120, -74, 240, 16, 5, '#7A4C28');
  gores(ctx, 'M-24 -60L-34 0M20 -60L10 0M-27 -40h43M-31 -18h43', BAMBU, 6);
  pulas(
    ctx,
    'M-156 -178Q-104 -226 -56 -300H56Q104 -226 156 -178l-30 -6l-20 12l-24 -12l-28 12l-26 -12l-28 12l-28 -12l-26 12l-28 -12l-24 12l-20 -12Z',
    '#D8B056',
  );
  // Retraces the right end of the roof outline above, fringe included. Change one path and the
  // other must match, or the shade spills over the edge.
  pulas(ctx, 'M30 -300H56Q104 -226 156 -178l-30 -6l-20 12l-24 -12Z', TEDUH);
  gores(ctx, 'M-44 -282L-104 -198M-20 -276L-52 -200M4 -284L-4 -204M24 -270L46 -200', '#A9822F', 4);
  gores(ctx, 'M-62 -298H62', '#7A4C28', 11);
};

export const orangSawah: Coretan = (ctx, v, waktu) => {
  tiang(ctx, 0, 190, 9, KAYU);
  gores(ctx, 'M-76 -138H76', KAYU, 8);
  // The sway covers the shirt alone. The restore after it brings back the upright frame, so post,
  // head and hat stay still while the cloth moves.
  masuk(ctx, 0, -148, 0.05 * Math.sin(2 * waktu + 9 * v));
  pulas(ctx, 'M-60 0H60V26L26 28L30 84L12 74L0 86L-14 74L-30 84L-26 28L-60 26Z', '#3F7AD9');
  ctx.restore();
  lingkaran(ctx, 0, -166, 19, '#E9D9A8');
  pulas(ctx, CAPING, '#D9B45A');
};

export const payungPantai: Coretan = (ctx, v) => {
  gores(ctx, 'M34 -30V-4M150 -30V-4M176 -70L150 -30', PUTIH, 7);
  gores(ctx, 'M20 -36H136L186 -88', warnaKe(v, 1), 14);
  // The tilt starts here, after the chair, so the chair stays level and the pole and canopy lean
  // together until the restore.
  masuk(ctx, 0, 0, 0.1);
  tiang(ctx, 0, 262, 7, PUTIH);
  // Six panels, each 46 wide, run from x = -138 to 138 and share the apex at (0, -252). A panel's
  // right edge uses the same 0.8 control point as the next one's left edge, so the seams meet
  // without gaps.
  for (let i = 0; i < 6; i++) {
    const x = 46 * i - 138;
    ctx.beginPath();
    ctx.moveTo(0, -252);
    ctx.quadraticCurveTo(0.8 * x, -248, x, -186);
    ctx.quadraticCurveTo(x + 23, -170, x + 46, -186);
    ctx.quadraticCurveTo(0.8 * (x + 46), -248, 0, -252);
    ctx.fillStyle = i % 2 ? PUTIH : warnaKe(0.85 * v, 0);
    ctx.fill();
  }
  pulas(ctx, 'M0 -252Q110 -248 138 -186Q115 -170 92 -186Q80 -236 0 -252Z', TEDUH);
  ctx.restore();
};

export const perahuKecil: Coretan = (ctx, v) => {
  tiang(ctx, -10, 290, 8, KAYU);
  pulas(ctx, 'M-2 -282Q96 -210 116 -92Q56 -106 -2 -88ZM-20 -250Q-70 -170 -104 -92H-20Z', PUTIH);
  pulas(ctx, 'M-2 -282Q40 -190 26 -95L-2 -88Z', 'rgba(60,70,130,0.14)');
  // The hull comes after mast and sails because it has to cover the mast's foot, which reaches
  // down to y = 0.
  pulas(
    ctx,
    'M-170 -96Q-130 -64 -90 -64H100Q146 -66 182 -110Q164 -4 90 0H-90Q-150 -10 -170 -96Z',
    warnaKe(0.85 * v, 0),
  );
  pulas(ctx, 'M-138 -26H142Q120 0 90 0H-90Q-120 -4 -138 -26Z', TEDUH);
  gores(ctx, 'M-150 -66Q-124 -48 -90 -48H100Q140 -50 162 -72', PUTIH, 8);
};

export const pelampung: Coretan = (ctx) => {
  tiang(ctx, 0, 176, 14, KAYU);
  // Eight arcs of 45 degrees in turn red and white. The factor 1.03 carries each about 1.35
  // degrees into the next, which closes the hairline seams. The butt cap replaces the round one
  // that lukis sets; round ends would bulge into the neighbouring colour.
  for (let i = 0; i < 8; i++) {
    ctx.beginPath();
    ctx.lineCap = 'butt';
    ctx.arc(0, -122, 31, (i * Math.PI) / 4, ((i + 1.03) * Math.PI) / 4);
    garisi(ctx, i % 2 ? PUTIH : '#E8333F', 19);
  }
  gores(ctx, 'M36 -122A36 36 0 0 1 -14 -89', TEDUH, 8);
};

export const bollard: Coretan = (ctx) => {
  pulas(ctx, 'M-26 0L-17 -16V-54Q-34 -76 0 -76T17 -54V-16L26 0Z', BESI);
  gores(ctx, 'M-18 -40H18M-18 -30H18Q50 -2 84 -10', '#D9BC80', 7);
};

export const karungPasir: Coretan = (ctx) => {
  for (let i = 0; i < TUMPUKAN.length; i++) {
    // Borrows the stone pile's layout, made wider and flatter for bags: (-58, -22) becomes (-69.6,
    // -19.36). The list runs from the bottom up, so higher bags overlap those beneath.
    masuk(ctx, 1.2 * TUMPUKAN[i][0], 0.88 * TUMPUKAN[i][1]);
    pulas(
      ctx,
      'M-36 -12Q0 -24 32 -12L41 -16L37 0L41 12L32 12Q0 24 -36 12Q-42 0 -36 -12Z',
      i % 2 ? '#CDB687' : '#DEC99C',
    );
    gores(ctx, 'M-30 11Q0 19 28 10M31 -9V9', TEDUH, 5);
    gores(ctx, 'M-26 -9Q-6 -15 12 -12', TERANG, 5);
    ctx.restore();
  }
};
