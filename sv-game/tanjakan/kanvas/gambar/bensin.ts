/*
 * Draws the fuel gauge in one of two ways, chosen by whether the dial sprite could be drawn. With
 * the dial, the needle sprite and the letters E and F go on top; without it, a coloured arc and a
 * stroked needle stand in. The stroked needle also replaces a needle sprite that fails alone. Both
 * ways turn `bbm` into an angle through `sudutJarum`, so they agree on the reading. Glint and
 * alarm are added last, over either.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { type Ctx, DERAJAT, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { RENDER_25 } from '../render';
import { METERAN_BBM } from '../seni/kotak';
import { gambarKilau, isiBergaris } from './bentuk';
import { gambarCahaya, gradienBulat, gradienTetap } from './cahaya';
import { gambarSprite, titikSprite } from './sprite';
import { gambarTeks } from './teks';

export interface OpsiMeteran {
  alfa?: number;
  /** Strength of the glint, and of the red alarm. */
  kilau?: number;
  merah?: number;
}

const PIRINGAN = 'ui.meteran-bbm';
const sudutJarum = (bbm: number) =>
  (METERAN_BBM.sudutKosongDerajat + jepitSatu(bbm) * METERAN_BBM.sapuanDerajat) * DERAJAT;

/**
 * Spans -1 to 1 because the arc is drawn at unit radius; the context's scale stretches it to the
 * real size.
 */
const BUSUR = gradienTetap(
  (ctx) => ctx.createLinearGradient(-1, 0, 1, 0),
  [
    [0, '#E2463A'],
    [0.5, '#FFD23F'],
    [1, '#36B35A'],
  ],
);
const ALARM = gradienBulat([
  [0, 'rgba(255,80,60,0.45)'],
  [1, 'rgba(255,80,60,0)'],
]);
const TANPA_OPSI: OpsiMeteran = {};
/**
 * These three objects are reused by every gauge, so their fields must be set again just before
 * each call that reads them.
 */
const jarum = { putar: 0 };
const huruf = { tebal: 0 };
const tanda = { x: 0, y: 0 };

function gambarJarumBensin(ctx: Ctx, x: number, y: number, panjang: number, bbm: number): void {
  const sudut = sudutJarum(bbm);
  ctx.save();
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x + panjang * Math.cos(sudut), y + panjang * Math.sin(sudut));
  // The same path is stroked twice, the wide outline first; in the other order it would cover the
  // red needle.
  isiBergaris(ctx, '', Math.max(4, 0.12 * panjang));
  isiBergaris(ctx, '', Math.max(2, 0.06 * panjang), '#E2463A');
  jalurLingkaran(ctx, x, y, Math.max(3, 0.12 * panjang));
  isiBergaris(ctx, WARNA_TIM.garis, 0);
  ctx.restore();
}

function gambarIsiPiringan(ctx: Ctx, x: number, y: number, skala: number, bbm: number) {
  // The needle's picture already points at an angle of its own, so only the difference is turned.
  jarum.putar = sudutJarum(bbm) - METERAN_BBM.jarumSudutAsliDerajat * DERAJAT;
  if (!gambarSprite(ctx, 'ui.jarum-bbm', x, y, skala, jarum)) gambarJarumBensin(ctx, x, y, 70 * skala, bbm);
  const f = Math.max(9, 30 * skala);
  huruf.tebal = Math.max(2, 0.18 * f);
  if (titikSprite(PIRINGAN, 'sudutKosong', x, y, skala, false, tanda)) {
    gambarTeks(ctx, 'E', tanda.x - 0.15 * f, tanda.y + 0.55 * f, f, '#FF6B5E', huruf);
  }
  if (titikSprite(PIRINGAN, 'sudutPenuh', x, y, skala, false, tanda)) {
    gambarTeks(ctx, 'F', tanda.x + 0.15 * f, tanda.y + 0.55 * f, f, '#7DFF8A', huruf);
  }
}

function gambarBusur(ctx: Ctx, x: number, y: number, r: number, bbm: number) {
  ctx.save();
  ctx.transform(r, 0, 0, r, x, y);
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.arc(0, 0, 1, sudutJarum(0), sudutJarum(1));
  // Widths are divided by `r` because the context is scaled by it: at `r` 10 the outline is 5 / 10
  // = 0.5 units, thus 5 again on the canvas.
  isiBergaris(ctx, '', Math.max(5 / r, 0.3));
  ctx.lineWidth = Math.max(3 / r, 0.2);
  ctx.strokeStyle = BUSUR(ctx);
  ctx.stroke();
  // The needle takes unscaled coordinates, so the scale has to be undone before it is drawn.
  ctx.restore();
  gambarJarumBensin(ctx, x, y, 0.9 * r, bbm);
}

/** The fuel gauge, `bbm` from 0 to 1; of plain strokes while its pictures are missing. */
export function gambarMeteranBensin(ctx: Ctx, x: number, y: number, skala: number, bbm: number, opsi = TANPA_OPSI) {
  const { alfa = 1, kilau = 0, merah = 0 } = opsi;
  // Written as a negated test so that NaN also draws nothing.
  if (!(alfa > 0.01 && skala > 0)) return;
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  if (gambarSprite(ctx, PIRINGAN, x, y, skala)) gambarIsiPiringan(ctx, x, y, skala, bbm);
  else gambarBusur(ctx, x, y, 64 * skala, bbm);
  gambarKilau(ctx, x + 40 * skala, y - 44 * skala, 26 * skala * (0.6 + 0.6 * kilau), kilau, 3 * RENDER_25.waktu);
  if (merah > 0.01) gambarCahaya(ctx, ALARM, x, y, 110 * skala, merah);
  ctx.restore();
}
