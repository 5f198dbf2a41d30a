/*
 * Paints the lights of the sky, each at a strength given by the caller, and skips those too faint
 * to see. The stars are laid out once and only shifted and dimmed per frame, while the sun gets
 * its place and colours ready made. The callers have to set the opacity again before they draw
 * anything else.
 */
import { modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { luberan } from '../../../runtime/kanvas/panggung';
import { buatAcak } from '../../../shared/acak';
import type { TitikGambar } from '../../jalur';
import { presetKualitas, keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { LEBAR } from '../../tetapan';
import { BOBOT_MIN } from './bobot';
import { JANGKAU_HALO, type Matahari, X_MATAHARI } from './suasana';

// Stars, moon and sun. Each sets the opacity that it needs, and leaves it so.

const TINGGI_BINTANG = 1024;
/** With so many flows every second star is left out. */
const ARUS_PADAT = 100;
const BULAN = { x: 566, y: 358.4, halo: 150 };
const PANJANG_SINAR = 1800;

/**
 * The fixed seed gives the same sky on every start. Changing the order or number of the rolls
 * would move the stars. About 15% have size 3, and the rest are split evenly between 2 and 1.4.
 */
function buatBintang() {
  const acak = buatAcak(99);
  const ukuran = () => {
    if (acak() < 0.15) return 3;
    return acak() < 0.5 ? 2 : 1.4;
  };
  // biome-ignore format: a record on a line
  return Array.from({ length: 150 }, () => (
    { x: LEBAR * acak(), y: TINGGI_BINTANG * acak(), ukuran: ukuran(), fase: 6.28 * acak(), paralaks: 0.02 + 0.03 * acak() }));
}

const BINTANG = buatBintang();

export function gambarBintangLangit(ctx: Ctx, kuat: number, cam: TitikGambar, t: number) {
  if (kuat <= 0.01) return;
  ctx.fillStyle = '#FFFFFF';
  for (let i = 0; i < BINTANG.length; i += S.arus.length >= ARUS_PADAT ? 2 : 1) {
    const { x, y, ukuran, fase, paralaks } = BINTANG[i];
    // Stars sink as the camera climbs and come back at the top. With y 1000, cam.y -1000 and a
    // parallax of 0.05 the sum is 1050, which wraps to 26.
    const turun = modulo(y - cam.y * paralaks, TINGGI_BINTANG);
    // Twinkles between 0.45 and full, and dims towards the bottom, down to 40% of that.
    ctx.globalAlpha = kuat * (0.45 + 0.55 * Math.abs(Math.sin(1.7 * t + fase))) * (1 - (0.6 * turun) / TINGGI_BINTANG);
    ctx.fillRect(modulo(x - cam.x * 0.3 * paralaks, LEBAR), turun - luberan.atas, ukuran, ukuran);
  }
}

const haloBulan = hafalkan((ctx: Ctx) => {
  const halo = ctx.createRadialGradient(BULAN.x, BULAN.y, 30, BULAN.x, BULAN.y, BULAN.halo);
  halo.addColorStop(0, 'rgba(240,226,255,.32)');
  halo.addColorStop(1, 'rgba(240,226,255,0)');
  return halo;
}, 1);

export function gambarBulan(ctx: Ctx, kuat: number) {
  if (kuat < BOBOT_MIN) return;
  const { x, y, halo } = BULAN;
  ctx.globalAlpha = kuat;
  ctx.fillStyle = haloBulan(ctx);
  // The gradient is fully clear at radius halo, so the edges of this square do not show.
  ctx.fillRect(x - halo, y - halo, 2 * halo, 2 * halo);
  ctx.beginPath();
  // Both arcs run between the two points where their circles cross: the horns.
  ctx.arc(x, y, 50, 0.443, 4.664);
  // Runs back anticlockwise along a smaller circle, set to the upper right, which bites the
  // crescent out of the disc.
  ctx.arc(x + 24, y - 16, 43, -2.232, 1.056, true);
  ctx.closePath();
  isiJalur(ctx, '#FFF4E0');
}

function gambarSinarMatahari(ctx: Ctx, x: number, y: number, kuat: number, t: number) {
  if (kuat < 0.03) return;
  // Overlapping rays add up their light. The mode has to go back to source-over afterwards, or the
  // sun's disc would be added to the sky instead of covering it.
  ctx.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 7; i++) {
    // Seven rays fan out from -0.55 to 0.65 radians, each drifting slowly by up to 0.04 in its own
    // phase.
    const arah = -0.55 + 0.2 * i + 0.04 * Math.sin(0.15 * t + 1.7 * i);
    const separuh = 0.035 + 0.02 * (i % 3);
    ctx.globalAlpha = kuat * (0.05 + 0.035 * (i % 2));
    ctx.beginPath();
    ctx.moveTo(x, y);
    ctx.lineTo(x + PANJANG_SINAR * Math.cos(arah - separuh), y + PANJANG_SINAR * Math.sin(arah - separuh));
    ctx.lineTo(x + PANJANG_SINAR * Math.cos(arah + separuh), y + PANJANG_SINAR * Math.sin(arah + separuh));
    isiJalur(ctx, '#FFD9A0');
  }
  ctx.globalCompositeOperation = 'source-over';
}

export function gambarMatahari(ctx: Ctx, { kuat, y, jari, halo, sinar, isi, tepi }: Matahari, t: number) {
  if (kuat < BOBOT_MIN) return;
  if (presetKualitas().sinar) gambarSinarMatahari(ctx, X_MATAHARI, y, sinar, t);
  const jangkau = JANGKAU_HALO * jari;
  // The rays leave a low opacity behind, which would otherwise dim the halo.
  ctx.globalAlpha = 1;
  ctx.fillStyle = halo;
  ctx.fillRect(X_MATAHARI - jangkau, y - jangkau, 2 * jangkau, 2 * jangkau);
  ctx.globalAlpha = kuat;
  jalurLingkaran(ctx, X_MATAHARI, y, jari);
  isiJalur(ctx, tepi);
  // The inner disc is smaller and shifted up and left, so the rim is uneven: for a radius of 100
  // it is about 6 wide at the upper left and 26 at the lower right.
  jalurLingkaran(ctx, X_MATAHARI - 0.07 * jari, y - 0.07 * jari, 0.84 * jari);
  isiJalur(ctx, isi);
}
