import { modulo } from '../../../runtime/kanvas/easing';
import { luberan } from '../../../runtime/kanvas/panggung';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gradienTetapLomba,
  lapisTetapLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas/hitung';
import { ulangStripLomba } from '../../mesin/seni/strip';
import { LEBAR_PANGGUNG_LOMBA, TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../palet';
import { gambarSeniPacu3, type PoseLapis } from '../seni/daftar';
import { TATA_DUNIA_PACU3 as TATA } from '../seni/tata';
import { Y_CAKRAWALA_PACU3 as CAKRAWALA } from '../tetapan';
import { faktorKedalamanPacu3 } from './geser';
import { lukisBukit, lukisTebing, lukisTepian } from './strip';
import { gambarKehidupanAirPacu3 } from './teratai';

// The layers of the landscape: the painted ones, or else the drawn ones.

/** Sky and water reach this far beyond the stage, for the camera's shake. */
const LEBIH = 16;
/** The sky also fills the largest top room of a tall phone. */
const Y_PUNCAK_LANGIT = -600;

function isiSelebar(ctx: Ctx, isi: string | CanvasGradient, atas: number, bawah: number) {
  ctx.fillStyle = isi;
  ctx.fillRect(-LEBIH, atas, LEBAR_PANGGUNG_LOMBA + 2 * LEBIH, bawah - atas);
}

const LANGIT = gradienTetapLomba(0, 0, 0, CAKRAWALA, [PALET.langitAtas, PALET.langitTengah, PALET.cakrawala]);
// biome-ignore format: rows of figures
const AWAN = {
  gumpal: [[50, 58, 30], [92, 44, 38], [140, 52, 32], [176, 62, 24], [110, 66, 30]],
  letak: [[40, 150, 0.8], [360, 110, 1], [620, 190, 0.7], [900, 140, 0.9], [130, -84, 0.95], [690, -30, 0.62]],
};

const awan = lapisTetapLomba(() => {
  const ctx = buatKanvasLomba(220, 98);
  for (const [x, y, r] of AWAN.gumpal) gambarElipsLomba(ctx, x, y, r, r, PALET.awan);
  // The shade stays within the cloud, lest its corners show.
  ctx.globalCompositeOperation = 'source-atop';
  gambarPelatLomba(ctx, 20, 70, 180, 28, 0, 'rgba(160,215,240,.45)', 0);
  return ctx.canvas;
});

export function gambarLangitPacu3(ctx: Ctx, pose: PoseLapis) {
  if (gambarSeniPacu3('langit', ctx, pose)) return;
  const pekat = ctx.globalAlpha;
  isiSelebar(ctx, LANGIT(ctx), Y_PUNCAK_LANGIT, CAKRAWALA + 2);
  ctx.globalAlpha = 0.5 * pekat;
  gambarElipsLomba(ctx, 612, 120, 70, 70, PALET.matahari);
  ctx.globalAlpha = pekat;
  gambarElipsLomba(ctx, 612, 120, 42, 42, PALET.matahari);
  const hanyut = 0.03 * pose.gx + 3 * (pose.t ?? 0);
  const gambar = awan();
  for (const satu of AWAN.letak) {
    const x = modulo(satu[0] - hanyut, 1100) - 200;
    ctx.drawImage(gambar, x, satu[1], gambar.width * satu[2], gambar.height * satu[2]);
  }
}

const bukit = lapisTetapLomba(lukisBukit);
const tepian = lapisTetapLomba(lukisTepian);
const tebing = lapisTetapLomba(lukisTebing);

export function gambarBukitPacu3(ctx: Ctx, pose: PoseLapis) {
  const { paralaks, tampilY } = TATA.bukit;
  // The land between the hills' foot and the river, where the sky would show between the houses.
  isiSelebar(ctx, PALET.bukitGelap, tampilY - 1, CAKRAWALA);
  if (!gambarSeniPacu3('bukit', ctx, pose)) ulangStripLomba(ctx, bukit(), pose.gx * paralaks, tampilY - bukit().h);
}

export function gambarTepianPacu3(ctx: Ctx, pose: PoseLapis) {
  const { paralaks, tampilY } = TATA.tepian;
  if (!gambarSeniPacu3('tepian', ctx, pose)) ulangStripLomba(ctx, tepian(), pose.gx * paralaks, tampilY - tepian().h);
}

/** The shade over the near bank; it sets in softly, or its upper edge would lie across the water as a line. */
const TEDUH = gradienTetapLomba(0, 1040, 0, 1240, ['rgba(14,20,24,0)', 'rgba(14,20,24,.28)']);

function gambarBarisTebing(ctx: Ctx, pose: PoseLapis) {
  if (!gambarSeniPacu3('tebing', ctx, pose)) ulangStripLomba(ctx, tebing(), pose.gx * TATA.tebing.paralaks, 1146);
}

/** Below the stage the bank goes on: the same people once more, nearer and so much larger, and others above each other. */
const SKALA_TEPI_DEKAT = 1.5;
const X_TEPI_DEKAT = 210;

export function gambarTebingPacu3(ctx: Ctx, pose: PoseLapis) {
  gambarBarisTebing(ctx, pose);
  if (luberan.bawah > 0) {
    const { tampilY } = TATA.tebing;
    taruhLomba(ctx, 0, tampilY + luberan.bawah, SKALA_TEPI_DEKAT);
    ctx.translate(-X_TEPI_DEKAT, -tampilY);
    gambarBarisTebing(ctx, pose);
    ctx.restore();
  }
  isiSelebar(ctx, TEDUH(ctx), 1040, TINGGI_PANGGUNG_LOMBA + luberan.bawah + LEBIH);
}

const AIR = gradienTetapLomba(0, CAKRAWALA, 0, TINGGI_PANGGUNG_LOMBA, [
  PALET.airJauh,
  PALET.air,
  PALET.airDalam,
  PALET.airGelap,
]);
const RIAK = { baris: 40, bawaan: 28, periode: 1400 };

/** Rows of dashes from the far bank to the near one, where they are longer, thicker and faster. */
const barisRiakPacu3 = lapisTetapLomba(() => {
  const acak = acakBenihLomba(99);
  return Array.from({ length: RIAK.baris }, (_, i) => {
    const dekat = i / (RIAK.baris - 1);
    const y = 450 + dekat ** 1.25 * 702;
    const garis = Array.from({ length: 6 }, () => ({ x: acak() * RIAK.periode, w: 14 + acak() * 40 * (0.5 + dekat) }));
    return { y, garis, fase: acak() * 6, tebal: 1.5 + 2.5 * dekat, laju: faktorKedalamanPacu3(y) };
  });
});

/** A long, faint swell under a row of ripples, which gives the water a surface. */
function gambarAlun(ctx: Ctx, x: number, y: number, tebal: number, terang: boolean) {
  const panjang = 48 * tebal;
  if (x - panjang > LEBAR_PANGGUNG_LOMBA) return;
  const warna = terang ? 'rgba(190,255,240,.11)' : 'rgba(8,90,104,.1)';
  gambarElipsLomba(ctx, x, y + 2 * tebal, panjang, 2.4 * tebal, warna);
  gambarElipsLomba(ctx, x + 0.3 * panjang, y + 4 * tebal, 0.6 * panjang, 1.6 * tebal, warna);
}

export function gambarAirPacu3(ctx: Ctx, pose: PoseLapis) {
  if (gambarSeniPacu3('air', ctx, pose)) return;
  const { gx, t = 0 } = pose;
  isiSelebar(ctx, AIR(ctx), CAKRAWALA, TINGGI_PANGGUNG_LOMBA + luberan.bawah + LEBIH);
  isiSelebar(ctx, 'rgba(30,90,80,.35)', CAKRAWALA, CAKRAWALA + 16);
  const jumlah = Math.min(RIAK.baris, pose.riak || RIAK.bawaan);
  for (let i = 0; i < jumlah; i++) {
    const { y, garis, fase, tebal, laju } = barisRiakPacu3()[Math.floor((i * RIAK.baris) / jumlah)];
    const geser = 4 * Math.sin(1.3 * t + fase) - gx * laju;
    gambarAlun(ctx, modulo(garis[0].x + geser, RIAK.periode) - 200, y, tebal, i % 2 === 0);
    for (const { x, w } of garis) {
      const kiri = modulo(x + geser, RIAK.periode) - 200;
      if (kiri > LEBAR_PANGGUNG_LOMBA + 10 || kiri + w < -10) continue;
      gambarPelatLomba(ctx, kiri, y + 1.5 * Math.sin(2 * t + x), w, tebal, tebal / 2, PALET.riak, 0);
    }
  }
  gambarKehidupanAirPacu3(ctx, pose);
}
