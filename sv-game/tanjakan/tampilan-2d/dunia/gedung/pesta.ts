// The finish building's party, drawn around its base point.
import { jepit } from '../../../../shared/bersih/saring';
import { acakTetap, ambilReal, type Ctx, lingkaran, poligon, tarikGaris, WARNA_KULIT } from '../../kuas';
import { cakram, dirikan, elips, garisi, masuk, petak, petakBulat, pulas } from '../coret';
import { type KeadaanGedung, WARNA_PESTA } from './keadaan';
import type { Gedung2d } from './tabel';

const BALON = ['balonMerah', 'balonKuning', 'balonHijau', 'balonBiru', 'balonMuda', 'balonPutih'];

function gambarUntaian(ctx: Ctx, { nama, w }: Gedung2d, y: number, kini: number) {
  // The name's length picks the picture, so a building keeps the same bunting in every frame.
  const sprite = ambilReal(nama.length % 2 ? 'bendera2' : 'bendera1');
  if (sprite) {
    // The height is 0.7 of what the picture's proportions ask for, which flattens it: 288 px wide
    // at an aspect of 6 gives 33.6 px, not 48.
    ctx.drawImage(sprite.gambar, -0.48 * w, y, 0.96 * w, (0.7 * 0.96 * w) / sprite.entri.asp);
    return;
  }
  ctx.beginPath();
  ctx.moveTo(-0.46 * w, y);
  ctx.quadraticCurveTo(0, y + 32, 0.46 * w, y);
  garisi(ctx, '#4A3A30', 1.5);
  for (let i = 0; i < 20; i++) {
    const u = (i + 0.5) / 10 - 1;
    const x = 0.46 * w * u;
    // This is the curve drawn above: a control point 32 px down makes the string sag 16 px in the
    // middle, so the flags hang exactly on it.
    const tali = y + 16 * (1 - u * u);
    poligon(ctx, WARNA_PESTA[i % 5], x - 8, tali, x + 8, tali, x + 2.5 * Math.sin(5 * kini + 0.8 * i), tali + 18);
  }
}

function gambarPenyambut(ctx: Ctx, x: number, i: number, kini: number) {
  const kulit = WARNA_KULIT[i % WARNA_KULIT.length];
  const lambai = 5 * Math.sin(10 * kini + i);
  // The absolute sine makes hops of up to 16 px that never go below the ground, and `i` keeps the
  // greeters out of step.
  masuk(ctx, x, -16 * Math.abs(Math.sin(6 * kini + i)));
  ctx.lineCap = 'round';
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    tarikGaris(ctx, 4 * sisi, -22, 6 * sisi, -3, '#2C3A5A', 6);
    tarikGaris(ctx, 8 * sisi, -38, 18 * sisi + lambai, -58, kulit, 4.5);
  }
  // Drawn after the limbs to cover their upper ends.
  petakBulat(ctx, -9, -43, 18, 24, 6, WARNA_PESTA[i % WARNA_PESTA.length]);
  lingkaran(ctx, 0, -53, 11, kulit);
  pulas(ctx, 'M-11 -53a11 12 0 0 1 22 0q-9 -9 -22 0M-6 -54h3v3h-3M3 -54h3v3h-3M-4 -48a4 4 0 0 0 8 0', '#2E2233');
  ctx.restore();
}

/** `atap` is the height of the roof line, `h` that of the building's picture or 0. */
export function gambarPesta(ctx: Ctx, b: Gedung2d, st: KeadaanGedung, atap: number, h: number, kini: number): void {
  if (h) gambarUntaian(ctx, b, -0.62 * h, kini);
  for (let i = 0; i < 12; i++) {
    const x = b.w * 0.9 * (i / 11 - 0.5);
    // Neighbouring bulbs differ in colour and swap six times a second.
    const warna = (i + Math.floor(6 * kini)) % 2 ? '#FF7BAC' : '#FFE066';
    cakram(ctx, x, -atap - 18, 11, warna, 0.3);
    lingkaran(ctx, x, -atap - 18, 5, warna);
  }
  for (let i = 0; i < 7; i++) gambarPenyambut(ctx, b.w * 0.12 * (i - 3), i, kini);
  for (let i = 0; i < 9; i++) {
    const jangkar = b.w * 0.1 * (i - 4);
    const x = jangkar + 10 * Math.sin(1.4 * kini + i);
    // Balloons rise with the time since the party began, each with its own head start, and stop at
    // 364 px above the roof, plus 0, 20 or 40 px so that they do not line up.
    const y = -atap - 260 * jepit(0.18 * st.t + 0.4 * acakTetap(i, 3, 3), 0, 1.4) - 20 * (i % 3);
    tarikGaris(ctx, jangkar, -atap, x, y, 'rgba(60,50,60,0.5)', 1);
    const sprite = ambilReal(BALON[i % BALON.length]);
    // Both forms have their lowest point at (x, y), where the string ends.
    if (sprite) dirikan(ctx, sprite.gambar, x, y, 62 * sprite.entri.asp, 62);
    else elips(ctx, x, y - 19, 15, 19, WARNA_PESTA[i % WARNA_PESTA.length]);
  }
  for (const { x, y, w, c, f } of st.konfeti) {
    // The spin comes from the party's time and the piece's phase; `perbaruiGedung` moves the
    // pieces and sends those that land back to the top.
    masuk(ctx, x, y, 4 * st.t + f);
    petak(ctx, -w / 2, -2, w, 4, c);
    ctx.restore();
  }
}
