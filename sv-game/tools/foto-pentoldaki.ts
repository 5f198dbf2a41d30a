// Icons and badge of Pentol Mendaki, from the game's own drawings.
import { gambarIkonAksiPentoldaki } from '../pentoldaki/ikon';
import { WARNA_GARIS_PENTOLDAKI as GARIS, HURUF_JUDUL_PENTOLDAKI as HURUF } from '../pentoldaki/rupa';
import { AKSI_PENTOLDAKI, TIM_PENTOLDAKI } from '../shared/pentoldaki';
import { lebarTeks, muatHuruf, tulisDiTengah } from './bersama/huruf';
import {
  berurutan,
  buatKuas,
  garisiJalur,
  gradasi,
  gradasiBulat,
  isiJalur,
  isiKotak,
  type Kanvas,
  type Kuas,
  lonjong,
  simpanKanvas,
} from './bersama/kanvas';
import { simpanLogo } from './bersama/logo';
import { paskan } from './bersama/pangkas';

/** These folders may hold art that was made elsewhere, which the drawn forms replace only on request. */
const dipaksa = () => new URLSearchParams(location.search).get('paksa') === '1';
/**
 * Returned in place of the saved files, so a run that is held back ends normally and tells why.
 */
const lewati = (apa: string) => ({ dilewati: `${apa} seni AI sudah ada (paksa=1 untuk menimpa dengan bentuk kode)` });
/**
 * A font that fails to load is ignored, and the badge is then lettered in a fallback font.
 */
const tungguHuruf = () => muatHuruf(HURUF, 120).catch(() => {});

/**
 * Text width grows in step with its size, so one measurement at the largest size is enough: 500
 * wide at 112 px with a limit of 400 gives 89.6 px. The outline follows the final size and isn't
 * counted in the limit.
 */
function tulisMuat(ctx: Kuas, teks: string, y: number, pxMaks: number, isi: string, lebarMaks: number) {
  const px = pxMaks * Math.min(1, lebarMaks / lebarTeks(ctx, teks, pxMaks, HURUF));
  tulisDiTengah(ctx, teks, 256, y, { px, isi, huruf: HURUF, garis: GARIS, tebal: 0.22 * px });
}

export function lencana(sisi = 512, kecil = false): Kanvas {
  const { maju, mundur } = TIM_PENTOLDAKI;
  // Painted at 512 whatever `sisi` is, so the coordinates below are fixed; the last line scales
  // the result.
  const ctx = buatKuas(512);
  const lingkar = lonjong(256, 256, 244);
  ctx.save();
  ctx.clip(lingkar);
  isiKotak(ctx, gradasi(ctx, [0, 0, 512, 512], maju.warnaMuda, maju.warna), 0, 0, 512, 512);
  // The second team's colours cover the lower right, below a line from (0, 470) to (512, 120),
  // over the first team's full square.
  isiJalur(ctx, gradasi(ctx, [0, 512, 512, 0], mundur.warna, mundur.warnaMuda), 'M512 120V512H0V470Z');
  isiKotak(ctx, gradasiBulat(ctx, [256, 210, 20, 230], 'rgba(255,243,190,.85)', 'rgba(255,243,190,0)'), 0, 0, 512, 512);
  // The clip ends before the rim is drawn, or it would cut off the outer half of the line. With
  // that half the rim reaches 254 of 256.
  ctx.restore();

  // The small badge has a larger picture set higher and one word instead of two, as two would be
  // too fine at 128 pixels.
  const [besar, atas] = kecil ? [340, 26] : [270, 36];
  ctx.drawImage(gambarIkonAksiPentoldaki('baksoRaksasa', besar), 256 - besar / 2, atas);
  if (kecil) tulisMuat(ctx, 'PENTOL', 384, 150, '#ffd35a', 330);
  else {
    tulisMuat(ctx, 'PENTOL', 300, 112, '#ffd35a', 400);
    tulisMuat(ctx, 'MENDAKI', 386, 86, '#fff6e6', 320);
  }
  garisiJalur(ctx, GARIS, 20, lingkar);
  garisiJalur(ctx, 'rgba(255,255,255,.55)', 6, lonjong(256, 256, 230));
  return sisi === 512 ? ctx.canvas : paskan(ctx.canvas, sisi, 0);
}

export async function fotoAksi({
  folder = 'pentoldaki-aksi',
  kinds = Object.keys(AKSI_PENTOLDAKI),
  paksa = dipaksa(),
} = {}) {
  // Checked before the font is fetched or anything drawn. The default of `paksa` is read from the
  // page's address at each call.
  if (!paksa) return lewati('ikon aksi');
  await tungguHuruf();
  return berurutan(kinds, (kind) => simpanKanvas(`${folder}/${kind}.webp`, gambarIkonAksiPentoldaki(kind, 512), 0.94));
}

export async function fotoLogo({ folder = 'pentoldaki-logo', paksa = dipaksa() } = {}) {
  if (!paksa) return lewati('logo');
  await tungguHuruf();
  // The small icon is painted with its own layout, not shrunk from the large one.
  return simpanLogo(folder, { 'ikon.webp': lencana(), 'ikon-128.webp': lencana(128, true) });
}
