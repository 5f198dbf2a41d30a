/*
 * Draws the hills and the distant islands, which follow the camera at a small fraction of its
 * movement and so look far away. Hills are one repeated silhouette that sinks and fades as the
 * step rises. Islands have seven fixed places made at load, and the sky weights decide which set
 * of pictures stands there. Both painters leave the context's opacity changed, so the caller has
 * to restore it.
 */
import { campur, jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { buatAcak } from '../../../shared/acak';
import { spriteDunia } from '../../aset/pemuat';
import type { TitikGambar } from '../../jalur';
import { gambarDiTengah } from '../../seni/cap';
import type { Ctx } from '../../seni/kanvas';
import { spriteSkala } from '../../seni/sprite';
import { LEBAR, NAIK_ANAK_TANGGA, TINGGI } from '../../tetapan';
import { taruh } from '../taruh';
import { tinggiNormal } from '../zona';
import { BOBOT_MIN, type Bobot, LANGIT } from './bobot';
import { buatPulauCadangan } from './cadangan';

// The hills at the foot and the islands far behind the stair.

const LEBAR_BUKIT = 1440;
const PARALAKS_BUKIT = 0.02;

/** Flat-topped hills standing on y = 0. */
const siluetBukit = hafalkan(() => {
  const acak = buatAcak(41);
  const jalur = new Path2D();
  jalur.moveTo(0, 0);
  let x = 0;
  while (x < 1280) {
    const [lebar, tinggi, datar] = [260 + 260 * acak(), 120 + 170 * acak(), 18 + 22 * acak()];
    jalur.quadraticCurveTo(x + 0.3 * lebar, -0.35 * tinggi, x + 0.5 * lebar - datar, -tinggi);
    jalur.lineTo(x + 0.5 * lebar + datar, 4 - tinggi);
    // Ends 20 to 50 above the base line, where the next hill begins, so the valleys between hills
    // don't reach down to it.
    jalur.quadraticCurveTo(x + 0.7 * lebar, -0.35 * tinggi, x + lebar, -20 - 30 * acak());
    x += lebar;
  }
  jalur.lineTo(LEBAR_BUKIT, 0);
  jalur.lineTo(LEBAR_BUKIT, 600);
  // The body goes 600 below the base line, to keep the ground filled under the hills when the base
  // is above the screen's lower edge.
  jalur.lineTo(0, 600);
  jalur.closePath();
  return jalur;
});

export function gambarBukit(ctx: Ctx, pos: number, bobot: Bobot, cam: TitikGambar, warna: string) {
  // Full up to height 100 and gone at 260; at 180 it is 80 / 160, or half. The abyss fades it as
  // well.
  const kuat = jepitSatu((260 - tinggiNormal(pos)) / 160) * (1 - bobot[LANGIT.jurang]);
  const alas = 0.9 * TINGGI + PARALAKS_BUKIT * NAIK_ANAK_TANGGA * pos;
  // A hill is less than 290 high, so with its base 300 below the screen nothing of it would show.
  if (kuat <= BOBOT_MIN || alas >= TINGGI + 300) return;
  ctx.globalAlpha = kuat;
  ctx.fillStyle = warna;
  // Starts up to one tile left of the screen, so the left edge is covered. With cam.x at -100 the
  // tiles stand at -1438 and 2.
  for (let x = modulo(-PARALAKS_BUKIT * cam.x, LEBAR_BUKIT) - LEBAR_BUKIT; x < LEBAR; x += LEBAR_BUKIT) {
    ctx.translate(x, alas);
    ctx.fill(siluetBukit());
    ctx.translate(-x, -alas);
  }
}

function buatPulau() {
  const acak = buatAcak(77);
  // biome-ignore format: a record on a line
  return Array.from({ length: 7 }, (_, i) => (
    { x: 200 * i + 90 * acak(), y: 1980 * acak(), ukuran: 0.42 + 0.4 * acak(), cermin: acak() < 0.4, fase: 6.28 * acak() }));
}

const PULAU = buatPulau();
const PULAU_BESAR = 'dunia.paralaks.z3-pulau-besar';
const PULAU_SIANG = ['dunia.sampel.z2-pulau-jauh-a', 'dunia.sampel.z2-pulau-jauh-b', 'dunia.sampel.z2-pulau-jauh-c'];
const PULAU_SENJA = [
  PULAU_BESAR,
  'dunia.paralaks.z3-pulau-sedang',
  'dunia.paralaks.z3-desa-gadang',
  'dunia.paralaks.z3-pulau-kecil',
];
const PULAU_JURANG = [
  'dunia.paralaks.zm-batu-jauh-besar',
  'dunia.paralaks.zm-batu-jauh-sedang',
  'dunia.paralaks.zm-batu-jauh-kecil',
];

/**
 * Place depends on the index and not on the picture, so when two skies blend their islands fade
 * into each other on the same spot.
 */
const xPulau = (i: number, cam: TitikGambar) => modulo(PULAU[i].x - 0.05 * cam.x, 1420) - 350;
const yPulau = (i: number, cam: TitikGambar, t: number) =>
  modulo(PULAU[i].y - 0.08 * cam.y, 1980) - 350 + 4 * Math.sin(0.4 * t + PULAU[i].fase);

function gambarLapisPulau(
  ctx: Ctx,
  ids: readonly string[],
  bagian: number,
  pekat: number,
  cam: TitikGambar,
  t: number,
) {
  if (bagian < BOBOT_MIN) return;
  ctx.globalAlpha = bagian * pekat;
  for (let i = 0; i < PULAU.length; i++) {
    const id = ids[i % ids.length];
    const skala = (spriteDunia(id)?.logis ?? 0.5) * PULAU[i].ukuran * (id === PULAU_BESAR ? 0.8 : 1);
    // spriteSkala gets the scale in canvas pixels, taruh the one in drawing units; the two must
    // not be swapped.
    const pulau = spriteSkala(id, (skala * ctx.canvas.width) / LEBAR);
    taruh(ctx, pulau, xPulau(i, cam), yPulau(i, cam, t), skala, PULAU[i].cermin);
  }
}

export function gambarPulauParalaks(ctx: Ctx, bobot: Bobot, cam: TitikGambar, t: number) {
  const gelap = bobot[LANGIT.senja] + bobot[LANGIT.jurang];
  if (spriteDunia(PULAU_SIANG[0])) {
    // The three lighter skies share the day islands, whose share is whatever dusk and abyss leave
    // over.
    gambarLapisPulau(ctx, PULAU_SIANG, 1 - gelap, 0.85, cam, t);
    gambarLapisPulau(ctx, PULAU_SENJA, bobot[LANGIT.senja], 0.85, cam, t);
    gambarLapisPulau(ctx, PULAU_JURANG, bobot[LANGIT.jurang], 0.75, cam, t);
    return;
  }
  ctx.globalAlpha = campur(0.7, 0.4, gelap);
  for (let i = 0; i < PULAU.length; i++) {
    // Six seeds for seven islands: the last repeats the first one's painting at its own size.
    gambarDiTengah(ctx, buatPulauCadangan(200 + (i % 6)), xPulau(i, cam), yPulau(i, cam, t), PULAU[i].ukuran);
  }
}
