// A zone's sky. Everything in it is placed by time, scroll and hash, so nothing is kept between frames.
import { modulo } from '../../../../runtime/kanvas/easing';
import type { Gradien } from '../../../kanvas/gambar/cahaya';
import { acakTetap, ambilReal, type Ctx, lingkaran, poligon } from '../../kuas';
import { cakram, garisi, gradienTegak, masuk, petak, pulas } from '../coret';
import type { Zona2d } from '../tabel-zona';
import { gambarAsap, gambarAwanLapis, gambarDebuUdara } from './awan';
import { type InfoLangit, LANGIT_ZONA, LAPIS_AWAN, type RupaLangit } from './tabel-langit';

/**
 * Offsets from the moon's centre and a radius, px. They stay inside the painted disc of radius 34
 * and go unused when the moon has a picture.
 */
const KAWAH = [
  [-10, -8, 8],
  [9, 6, 10],
  [-4, 14, 5],
  [12, -14, 4],
];
/**
 * The three colours serve the painted kite alone; with a picture, `nama` is enough.
 */
const LAYANGAN = [
  { nama: 'layangan1', kain: '#FFD23F', corak: '#E24A4A', ekor: '#4FC3F7' },
  { nama: 'layangan3', kain: '#FF5A5A', corak: '#FFFFFF', ekor: '#FF9A3D' },
];

/** At unit height; the backdrop stretches it over the upper 70 % of the canvas. */
export const gradienLangit = (zona: Zona2d): Gradien => gradienTegak(zona.langit[0], zona.langit[1], 0);

function gambarBintang(ctx: Ctx, { W, H, camPx, waktu }: InfoLangit) {
  // The incoming alpha carries the zone's fade. Each star sets its own from this value, because
  // multiplying in place would dim the stars one after another; the last line puts it back.
  const alfa = ctx.globalAlpha;
  for (let k = 0; k < 38; k++) {
    const sisi = 1.2 + 1.6 * acakTetap(k, 4, 4);
    // Brightness moves between 0.35 and 1 of that alpha, at a hashed pace and a phase shifted by
    // `k`, so the stars don't blink together.
    ctx.globalAlpha = alfa * (0.35 + 0.65 * Math.abs(Math.sin(waktu * (0.8 + acakTetap(k, 3, 4)) + k)));
    petak(
      ctx,
      modulo(W * acakTetap(k, 1, 4) - 0.012 * camPx, W),
      H * (0.02 + 0.44 * acakTetap(k, 2, 4)),
      sisi,
      sisi,
      '#fff',
    );
  }
  ctx.globalAlpha = alfa;
}

function gambarMatahari(ctx: Ctx, { W, H, camPx, waktu }: InfoLangit, warna: string) {
  const x = 0.2 * W - 0.004 * camPx;
  const y = 0.37 * H;
  for (let i = 0; i < 8; i++) {
    // Eight rays stand 45 degrees apart and turn slowly together. The restore below undoes both
    // the move and the alpha change, which would otherwise pile up from ray to ray.
    masuk(ctx, x, y, 0.05 * waktu + (i * Math.PI) / 4);
    ctx.globalAlpha *= 0.12;
    pulas(ctx, 'M0 0L259 -23.4V23.4Z', warna);
    ctx.restore();
  }
  // The discs overlap, so the glow grows denser towards the centre.
  cakram(ctx, x, y, 102, warna, 0.1);
  cakram(ctx, x, y, 66, warna, 0.16);
  cakram(ctx, x, y, 45, warna, 0.28);
  const sprite = ambilReal('matahari');
  if (sprite) ctx.drawImage(sprite.gambar, x - 43.5, y - 43.5, 87, 87 / sprite.entri.asp);
  else lingkaran(ctx, x, y, 30, '#FFFDF0');
}

function gambarBulan(ctx: Ctx, { W, H, camPx }: InfoLangit) {
  const x = 0.74 * W - 0.004 * camPx;
  const y = 0.38 * H;
  cakram(ctx, x, y, 102, '#C9D4FF', 0.07);
  cakram(ctx, x, y, 68, '#C9D4FF', 0.12);
  cakram(ctx, x, y, 47.6, '#C9D4FF', 0.2);
  const sprite = ambilReal('bulan');
  if (sprite) {
    ctx.drawImage(sprite.gambar, x - 39.1, y - 39.1, 78.2, 78.2);
    return;
  }
  lingkaran(ctx, x, y, 34, '#F4F1DC');
  for (const [dx, dy, r] of KAWAH) lingkaran(ctx, x + dx, y + dy, r, 'rgba(160,160,140,0.35)');
}

function gambarBurung(ctx: Ctx, { W, H, camPx, waktu }: InfoLangit, { camar }: RupaLangit) {
  const sprite = ambilReal(camar ? 'bangau' : 'burung1');
  const putaran = W + 600;
  ctx.lineCap = 'round';
  for (let k = 0; k < 5; k++) {
    // The flock flies right and crosses W + 600 px in 24 s: with W 1280 that is 1880 px, about 78
    // px/s. The shift by 300 puts the wrap outside the canvas. Odd birds sit a little aside, which
    // breaks the straight line.
    const x = modulo((waktu * putaran) / 24 - (sprite ? 40 : 22) * k - 0.015 * camPx, putaran) - 300 + 12 * (k % 2);
    const y = H * (0.31 + 0.025 * k) + 5 * Math.sin(0.8 * waktu + k) + 7 * (k % 2);
    const kepak = Math.sin(9 * waktu + 1.7 * k);
    if (sprite) {
      const w = (camar ? 44 : 30) - 4 * (k % 3);
      // A picture has no moving wings, so the flap squeezes its height between 0.56 and 1 of full
      // size around the bird's centre.
      const h = (w / sprite.entri.asp) * (0.78 + 0.22 * kepak);
      ctx.drawImage(sprite.gambar, x - w / 2, y - h / 2, w, h);
      continue;
    }
    const sayap = 8 + 2 * (k % 3);
    // Positive `kepak` lifts the wing tips above the body: 4.4 px for a wing of 8 at full beat.
    const ujung = y - 0.55 * sayap * kepak;
    ctx.beginPath();
    ctx.moveTo(x - sayap, ujung);
    ctx.quadraticCurveTo(x - sayap / 2, y - sayap / 2, x, y);
    ctx.quadraticCurveTo(x + sayap / 2, y - sayap / 2, x + sayap, ujung);
    garisi(ctx, camar ? 'rgba(255,255,255,0.92)' : 'rgba(40,40,52,0.75)', 2);
  }
}

function gambarLayangan(ctx: Ctx, { W, H, camPx, waktu }: InfoLangit) {
  const dasar = modulo(0.72 * W - 0.03 * camPx + 100, W + 200) - 100;
  for (let k = 0; k < LAYANGAN.length; k++) {
    const { nama, kain, corak, ekor } = LAYANGAN[k];
    const x = dasar - 0.34 * W * k + 14 * Math.sin(0.7 * waktu + k);
    const y = H * (0.36 + 0.05 * k) + 10 * Math.sin(1.1 * waktu + 2 * k);
    // The string is drawn before the kite's own transform, so its lower end does not swing with
    // the tilt, and the kite then covers its top.
    ctx.beginPath();
    ctx.moveTo(x, y + 16);
    ctx.quadraticCurveTo(x - 10, (y + 0.55 * H) / 2 + 20, x - 60 - 20 * k, 0.55 * H);
    garisi(ctx, 'rgba(30,30,40,0.55)', 1);
    masuk(ctx, x, y, 0.18 * Math.sin(1.3 * waktu + k));
    const sprite = ambilReal(nama);
    if (sprite) {
      const w = 78 * sprite.entri.asp;
      // Places the turning point 42 % across and 20 % down the picture, so the kite swings about
      // that spot and not its corner.
      ctx.drawImage(sprite.gambar, -0.42 * w, -0.2 * 78, w, 78);
    } else {
      poligon(ctx, kain, 0, -18, 13, -3, 0, 18, -13, -3);
      garisi(ctx, 'rgba(60,30,10,0.7)', 1.5);
      pulas(ctx, 'M0 -18L13 -3H0Z', corak);
      ctx.beginPath();
      // On the empty path the first lineTo acts as a moveTo. The sway is zero at i = 0 and grows
      // with `i`, so the tail stays tied to the kite's lower tip.
      for (let i = 0; i < 5; i++) ctx.lineTo(1.5 * i * Math.sin(4 * waktu + 1.4 * i), 18 + 9 * i);
      garisi(ctx, ekor, 2.5);
    }
    ctx.restore();
  }
}

/**
 * Draws back to front: stars, sun and moon must come before the clouds that pass over them. The
 * caller gives two zones with alphas 1 - t and t, so outside a blend the second one returns at
 * once. The surrounding save also contains what the helpers leave set, such as the birds' line
 * cap.
 */
export function gambarLangitZona(ctx: Ctx, zona: Zona2d, alfa: number, info: InfoLangit): void {
  if (alfa <= 0.01) return;
  const rupa = LANGIT_ZONA[zona.id];
  ctx.save();
  ctx.globalAlpha *= alfa;
  if (rupa.bintang) gambarBintang(ctx, info);
  if (rupa.mat) gambarMatahari(ctx, info, rupa.mat);
  if (rupa.bulan) gambarBulan(ctx, info);
  for (const lapis of LAPIS_AWAN) gambarAwanLapis(ctx, info, rupa, lapis);
  if (rupa.asap) gambarAsap(ctx, info);
  if (rupa.debu) gambarDebuUdara(ctx, info);
  if (rupa.burung && info.kual.rinci) gambarBurung(ctx, info, rupa);
  if (rupa.layangan && info.kual.rinci) gambarLayangan(ctx, info);
  ctx.restore();
}
