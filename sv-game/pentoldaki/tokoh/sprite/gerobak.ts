/*
 * Draws the cart from separate frames, laid out in art pixels from the pivot of its body, and
 * falls back on the vector cart until the body's frame has come. The joints are looked up once,
 * when the module loads. Each drawing sets one transform for the parts, smoke and steam, then
 * stores where the handle lies. The seller's arm reads that point, so the cart has to be drawn
 * before him for his hand to meet it.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { adaSpritePentoldaki, gambarBagianPentoldaki, selisihTitikPentoldaki, titikAtlasPentoldaki } from '../../seni';
import { PENEMPATAN_PENTOLDAKI, PIKSEL_METER_TOKOH } from '../penempatan';
import type { PelukisGerobak } from '../tipe';
import { gambarGerobakVektor } from '../vektor/gerobak';
import { sendiX, sendiY } from './rangka';

// The parts are drawn in the art's pixels, from the body's pivot.
const METER = PIKSEL_METER_TOKOH;
const BADAN = 'gerobak.badan';
const KNALPOT = 'gerobak.knalpot-turbo';
const KEPULAN = ['gerobak.kepulan-1', 'gerobak.kepulan-2', 'gerobak.kepulan-3'];

const diBadan = (nama: string) => selisihTitikPentoldaki(BADAN, nama);
const DI = {
  poros: diBadan('poros'),
  tutup: diBadan('tutup'),
  kuali: diBadan('kuali'),
  knalpot: diBadan('knalpot'),
  pegangan: diBadan('pegangan'),
};
const MULUT_KNALPOT: Titik = titikAtlasPentoldaki(KNALPOT, 'mulut')
  ? selisihTitikPentoldaki(KNALPOT, 'mulut')
  : [-0.4 * METER, 0];

/**
 * One array is rewritten by each sprite cart, so a caller that keeps it will see it move; copy the
 * numbers to hold on to them.
 */
const pegangan: [x: number, y: number] = [0, 0];
let berpegangan = false;

/** The end of the handle on the canvas, as the last cart was drawn; none after a vector cart. */
export const peganganGerobakPentoldaki = (): Titik | null => (berpegangan ? pegangan : null);

const besarKnalpot = (turbo: number) => 0.6 + 0.4 * turbo;

function asapTurbo(ctx: Ctx, tv: number, turbo: number) {
  // The mouth's offset shrinks with the pipe: at turbo 0.5 the pipe is drawn at 0.8, so a mouth 80
  // pixels behind its pivot lies 64 behind.
  const x = DI.knalpot[0] + MULUT_KNALPOT[0] * besarKnalpot(turbo);
  const y = DI.knalpot[1] + MULUT_KNALPOT[1] * besarKnalpot(turbo);
  for (let i = 0; i < KEPULAN.length; i++) {
    // The puffs run a third of a cycle apart. Each has faded to nothing as `u` nears 1, which
    // hides its jump back to the pipe.
    const u = (2.2 * tv + i / 3) % 1;
    const skala = (0.45 + 0.7 * u) * turbo;
    gambarBagianPentoldaki(
      ctx,
      KEPULAN[i],
      x - 1.6 * METER * u,
      y - 0.35 * METER * u,
      skala,
      2 * u,
      'pivot',
      (1 - u) * turbo,
    );
  }
}

function uapKuali(ctx: Ctx, tv: number) {
  for (let i = 0; i < 3; i++) {
    const u = (0.55 * tv + i / 3) % 1;
    const x = DI.kuali[0] + 0.08 * METER * Math.sin(6 * u + 2 * i);
    const y = DI.kuali[1] - (0.25 + 0.7 * u) * METER;
    // The opacity rises from 0 over the first quarter and sinks to 0 at the end, so no wisp pops
    // in or out.
    gambarBagianPentoldaki(
      ctx,
      'maju.uap-mangkok',
      x,
      y,
      0.28 + 0.35 * u,
      0,
      'pivot',
      0.75 * (1 - u) * Math.min(1, 4 * u),
    );
  }
}

export const gambarGerobakSprite: PelukisGerobak = (ctx, x, y, ukuran, tebal, miring, putar, tv, uap, sifat) => {
  berpegangan = adaSpritePentoldaki(BADAN);
  if (!berpegangan) return gambarGerobakVektor(ctx, x, y, ukuran, tebal, miring, putar, tv, uap);
  const meter = sifat?.s ?? ukuran;
  const turbo = sifat?.turbo ?? 0;
  const lompat = sifat?.lompat ?? 0;
  const skala = meter / METER;
  // Steps back along the tilted road, so that the front edge, not the pivot, lands on (x, y).
  const pivotX = x - PENEMPATAN_PENTOLDAKI.pivotM * meter * Math.cos(miring);
  const pivotY = y - PENEMPATAN_PENTOLDAKI.pivotM * meter * Math.sin(miring);

  ctx.save();
  ctx.translate(pivotX, pivotY);
  ctx.rotate(miring);
  ctx.scale(skala, skala);
  if (turbo > 0) gambarBagianPentoldaki(ctx, KNALPOT, DI.knalpot[0], DI.knalpot[1], besarKnalpot(turbo));
  gambarBagianPentoldaki(ctx, BADAN, 0, 0, 1);
  gambarBagianPentoldaki(ctx, 'gerobak.roda', DI.poros[0], DI.poros[1], 1, putar);
  // The rattle reaches its full 0.05 radians once the lid is 0.125 metres up, and a closed lid
  // lies still.
  const gemeletuk = 0.05 * Math.sin(30 * tv) * Math.min(1, 8 * lompat);
  gambarBagianPentoldaki(ctx, 'gerobak.tutup-kuali', DI.tutup[0], DI.tutup[1] - lompat * METER, 1, gemeletuk);
  if (turbo > 0) asapTurbo(ctx, tv, turbo);
  if (uap) uapKuali(ctx, tv);
  ctx.restore();

  // Repeats the transform by hand, because the handle is wanted in the caller's coordinates after
  // the restore.
  pegangan[0] = pivotX + sendiX(DI.pegangan, skala, miring);
  pegangan[1] = pivotY + sendiY(DI.pegangan, skala, miring);
};
