/*
 * Draws one layer of a boat's hull round its origin: the inside, the foam or the side. The sprite
 * art is asked first, and the paths are used when it reports that it drew nothing. Outline,
 * inside, ribbons and seams all add the same bend to each y, taken at that point's own x, so they
 * stay together when the hull flexes. The foam lies on the water and takes no bend.
 */
import type { Tim } from '../../../shared/tim';
import { type Ctx, gambarElipsLomba, gradienTetapLomba, isiGarisLomba } from '../../mesin/kanvas';
import { jepitLomba } from '../../mesin/pentas/hitung';
import { lenturJalur, SENI_JALUR_PACU3, TITIK_JALUR, tinggiBibirPacu3 } from '../jalur/titik';
import { PALET_PACU3 as PALET } from '../palet';
import { gambarSeniPacu3, type PoseLambung } from '../seni/daftar';

/**
 * `kayu` is a function that gives the fill for a context, so it is called when the side is
 * painted. The other colours are plain strings.
 */
const warnaLambung = (kayu: string, gelap: string, pita: string, pita2: string, dalam: string) => ({
  kayu: gradienTetapLomba(0, -60, 0, 16, [kayu, kayu, gelap]),
  pita,
  pita2,
  dalam,
});

const WARNA_LAMBUNG_PACU3 = {
  maju: warnaLambung(PALET.kayuTerang, PALET.kayuTerangGelap, PALET.pitaTuan, PALET.pitaTuanEmas, '#8A5A32'),
  mundur: warnaLambung(PALET.kayuGelap, PALET.kayuGelapTua, PALET.pitaSaingan, PALET.pitaSainganToska, '#2E1A0F'),
};

/** The hull's outline from the stern's foot on. A row of two numbers is a line, of four or six a curve. */
const GARIS_LAMBUNG: readonly (readonly number[])[] = [
  [-232, 4],
  [-262, -2, -277, -30, -279, -58],
  [-282, -80, -277, -100, -262, -98],
  [-249, -96, -245, -84, -253, -77],
  [-259, -70, -247, -58, -236, -50],
  [-221, -34, -198, -21],
  ...TITIK_JALUR.bibir,
  [228, -26, 246, -38],
  [256, -48, 262, -61, 270, -62],
  [279, -62, 285, -54, 280, -48],
  [274, -41, 263, -41, 259, -31],
  [255, -10, 246, 2],
  [180, 15, -120, 17, -232, 4],
];

/**
 * A row holds x at `i` and y at `i + 1`. Control points are bent as well as end points, or the
 * curves would leave the bent rim.
 */
const yLentur = (ruas: readonly number[], i: number, lentur: number) => ruas[i + 1] + lenturJalur(ruas[i], lentur);

/**
 * There is no moveTo: after beginPath the first lineTo merely sets the start at -232, 4, which is
 * also where the last curve ends.
 */
function jalurLambungPacu3(ctx: Ctx, lentur: number) {
  ctx.beginPath();
  for (const ruas of GARIS_LAMBUNG) {
    const y = yLentur(ruas, 0, lentur);
    if (ruas.length === 2) ctx.lineTo(ruas[0], y);
    else if (ruas.length === 4) ctx.quadraticCurveTo(ruas[0], y, ruas[2], yLentur(ruas, 2, lentur));
    else ctx.bezierCurveTo(ruas[0], y, ruas[2], yLentur(ruas, 2, lentur), ruas[4], yLentur(ruas, 4, lentur));
  }
  ctx.closePath();
}

/** Goes on with the path at `turun` below the rim, from one x to another. */
function ikutiBibir(ctx: Ctx, dari: number, sampai: number, langkah: number, turun: number, lentur: number) {
  // Multiplying by the step lets one test serve both directions. From 205 to -200 by -15 it ends
  // exactly on -200, but from -285 to 290 by 12 the last point is 279. A step of 0 would never
  // end.
  for (let x = dari; (sampai - x) * langkah >= 0; x += langkah) {
    ctx.lineTo(x, tinggiBibirPacu3(x) + turun + lenturJalur(x, lentur));
  }
}

function gambarDalam(ctx: Ctx, tim: Tim, lentur: number) {
  ctx.beginPath();
  ikutiBibir(ctx, -200, 205, 15, -7, lentur);
  ikutiBibir(ctx, 205, -200, -15, 2, lentur);
  isiGarisLomba(ctx, WARNA_LAMBUNG_PACU3[tim].dalam, 0);
}

function gambarPita(ctx: Ctx, turun: number, tebal: number, warna: string, lentur: number) {
  ctx.beginPath();
  ikutiBibir(ctx, -285, 290, 12, turun, lentur);
  isiGarisLomba(ctx, null, tebal, warna);
}

function gambarSambungan(ctx: Ctx, turun: number, lentur: number) {
  ctx.beginPath();
  ikutiBibir(ctx, -240, 240, 20, turun, lentur);
  isiGarisLomba(ctx, null, 1.2, 'rgba(66,23,14,.18)');
}

function gambarSisi(ctx: Ctx, tim: Tim, lentur: number) {
  const { kayu, pita, pita2 } = WARNA_LAMBUNG_PACU3[tim];
  ctx.save();
  ctx.beginPath();
  // The rectangle ends at y = 3, so the bottom of the hull, which reaches lower, is cut off at the
  // water.
  ctx.rect(-330, -220, 660, 223);
  ctx.clip();
  jalurLambungPacu3(ctx, lentur);
  isiGarisLomba(ctx, kayu(ctx), 0);
  ctx.save();
  // The current path is still the hull's outline, so the ribbons and seams, which run out to its
  // ends, cannot leave it.
  ctx.clip();
  gambarPita(ctx, 6, 5, pita, lentur);
  gambarPita(ctx, 12, 3.5, pita2, lentur);
  gambarSambungan(ctx, 3, lentur);
  gambarSambungan(ctx, 17, lentur);
  ctx.restore();
  // The ribbons have replaced the path, so it is laid again. With the inner clip gone, the line
  // keeps its outer half.
  jalurLambungPacu3(ctx, lentur);
  isiGarisLomba(ctx, null, 3);
  // The curls lie so far out that no bend reaches them.
  ctx.beginPath();
  ctx.arc(-262, -84, 6, 0.3, 5.2);
  isiGarisLomba(ctx, null, 2.5, pita2);
  ctx.beginPath();
  ctx.arc(264, -52, 4, 0.5, 5.6);
  isiGarisLomba(ctx, null, 2.5, pita2);
  ctx.restore();
}

const BUSA_LUAN = 6;
const BUSA_BURITAN = 8;
/** The speed that the wake of a boat at rest shows. */
const LAJU_DIAM = 5;

function gambarBuih(ctx: Ctx, t: number, laju: number) {
  ctx.beginPath();
  for (let x = -246; x <= 250; x += 14) ctx.lineTo(x, 2.5 + 1.4 * Math.sin(0.06 * x + 3 * t));
  isiGarisLomba(ctx, null, 3, 'rgba(242,255,251,.75)');
  for (let i = 0; i < BUSA_LUAN; i++) {
    // The offset `i / BUSA_LUAN` spreads the bubbles evenly over one life, so that one starts as
    // another fades.
    const umur = (1.6 * t + i / BUSA_LUAN) % 1;
    const sisa = 1 - umur;
    gambarElipsLomba(ctx, 252 + 26 * umur, 2 - 4 * Math.sin(3.14 * umur), 9 * sisa + 3, 3.5 * sisa + 1.5, PALET.buih);
  }
  const pekat = ctx.globalAlpha;
  // A speed of 0 counts as 5 and gives 0.83, so the wake reaches about 100 back. A speed of 1 is
  // held at 0.2, and from 6 on it is 1.
  const deras = jepitLomba((laju || LAJU_DIAM) / 6, 0.2, 1);
  ctx.globalAlpha = 0.85 * pekat;
  for (let i = 0; i < BUSA_BURITAN; i++) {
    const umur = (0.9 * t * deras + i / BUSA_BURITAN) % 1;
    const sisa = 1 - umur;
    gambarElipsLomba(ctx, -236 - 120 * umur * deras, 3 + 3 * (i % 2), 14 * sisa + 2, 3 * sisa + 1, PALET.buih);
  }
  ctx.globalAlpha = pekat;
}

/** One layer of a hull, round its origin. */
export function gambarLambungPacu3(ctx: Ctx, pose: PoseLambung) {
  const { tim, lapis, lentur = 0, t = 0, laju = 0 } = pose;
  if (gambarSeniPacu3(SENI_JALUR_PACU3[tim], ctx, pose)) return;
  if (lapis === 'dalam') gambarDalam(ctx, tim, lentur);
  else if (lapis === 'buih') gambarBuih(ctx, t, laju);
  else gambarSisi(ctx, tim, lentur);
}
