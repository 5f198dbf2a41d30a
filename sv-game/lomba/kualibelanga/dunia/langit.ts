/*
 * Paints the market's night sky in two ways. buatLangitKualibelanga bakes gradient, stars, horizon
 * glow and city into one strip as wide as the repeating background, while gambarBintangLangit puts
 * the stars straight on the stage and scrolls them. Both draw their stars from the same seed, so
 * the two skies have the same ones. The Ferris wheel stays out of the strip because it turns with
 * the time.
 */
import { modulo } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { luberan } from '../../../runtime/kanvas/panggung';
import type { Acak } from '../../../shared/acak';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gambarPendarLomba,
  gradienLinearLomba,
  gradienTetapLomba,
  isiGarisLomba,
  PUTARAN,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { LEBAR_LATAR_LOMBA } from '../tetapan';

// The drawn sky, and the stars that also shine behind the painted one.

export const TINGGI_LANGIT = 600;
export const GRADIEN_MALAM = gradienTetapLomba(0, 0, 0, TINGGI_LANGIT, [
  PALET.malamAtas,
  PALET.malamTengah,
  PALET.cakrawala,
]);
export const PENDAR_LAMPU = 'rgba(255,194,74,.62)';
const BENIH_LANGIT = 7;
const TINGGI_BERBINTANG = 330;

/**
 * Each star takes five draws, in the order of the fields. lukisKota goes on with the same
 * generator, so another draw here, or another number of stars, also changes the city.
 */
const buatBintang = (acak: Acak) =>
  Array.from({ length: 110 }, () => ({
    x: LEBAR_LATAR_LOMBA * acak(),
    y: TINGGI_BERBINTANG * acak(),
    ukuran: acak() < 0.12 ? 2.2 : 1.2,
    alfa: 0.35 + 0.6 * acak(),
    warna: acak() < 0.2 ? '#FFE9B0' : '#FFFFFF',
  }));

type Bintang = ReturnType<typeof buatBintang>[number];
let daftarBintang: Bintang[] | undefined;

/** Above the stage is sky too: the stars spread up through `lebih`. */
function gambarBintik(ctx: Ctx, { y, ukuran, alfa, warna }: Bintang, x: number, alfaDasar = 1, lebih = 0) {
  ctx.globalAlpha = alfaDasar * alfa;
  ctx.fillStyle = warna;
  // The stretch pins y = 330 and lifts y = 0 to -lebih. With lebih = 100, a star at 165 lands on
  // 165 × 1.30 - 100 = 115.
  ctx.fillRect(x, y * (1 + lebih / TINGGI_BERBINTANG) - lebih, ukuran, ukuran);
}

export function gambarBintangLangit(ctx: Ctx, geser: number) {
  // gambarBintik overwrites globalAlpha for each star, so the caller's value is kept here, passed
  // in as a factor and put back at the end.
  const alfa = ctx.globalAlpha;
  daftarBintang ??= buatBintang(acakBenihLomba(BENIH_LANGIT));
  for (const bintang of daftarBintang) {
    // A star wraps round at x = -20, past the stage's left edge, so it does not vanish on the
    // stage itself.
    const x = modulo(bintang.x - geser, LEBAR_LATAR_LOMBA) - 20;
    if (x <= 740) gambarBintik(ctx, bintang, x, alfa, luberan.atas);
  }
  ctx.globalAlpha = alfa;
}

function lukisKota(ctx: Ctx, acak: Acak) {
  for (let x = 0; x < LEBAR_LATAR_LOMBA; ) {
    const lebar = 30 + 70 * acak();
    const tinggi = 80 + 120 * acak();
    const atas = TINGGI_LANGIT - tinggi;
    ctx.fillStyle = '#2A1B4E';
    ctx.fillRect(x, atas, lebar - 4, tinggi);
    ctx.fillStyle = 'rgba(255,194,74,.5)';
    for (let jendela = 0; jendela < 6; jendela++) {
      // The margins keep a window inside its wall: in the narrowest block, 30 wide, it starts at
      // most 18 from the left and ends at 22, while the wall ends at 26.
      if (acak() < 0.5) ctx.fillRect(x + 4 + (lebar - 16) * acak(), atas + 8 + (tinggi - 24) * acak(), 4, 5);
    }
    x += lebar;
  }
}

export function buatLangitKualibelanga(): HTMLCanvasElement {
  const ctx = buatKanvasLomba(LEBAR_LATAR_LOMBA, TINGGI_LANGIT);
  const acak = acakBenihLomba(BENIH_LANGIT);
  ctx.fillStyle = GRADIEN_MALAM(ctx);
  ctx.fillRect(0, 0, LEBAR_LATAR_LOMBA, TINGGI_LANGIT);
  for (const bintang of buatBintang(acak)) gambarBintik(ctx, bintang, bintang.x);
  // The last star has left its own alpha behind, which would thin out the glow and the city.
  ctx.globalAlpha = 1;
  ctx.fillStyle = gradienLinearLomba(ctx, 0, 400, 0, TINGGI_LANGIT, ['rgba(255,138,61,0)', 'rgba(255,138,61,.35)']);
  ctx.fillRect(0, 400, LEBAR_LATAR_LOMBA, TINGGI_LANGIT - 400);
  lukisKota(ctx, acak);
  return ctx.canvas;
}

const KINCIR = { r: 110, ruji: 12, laju: 0.15 };
const WARNA_GONDOLA = [PALET.tendaB, PALET.tendaA, PALET.tendaC];

/** The Ferris wheel, with its hub at (x, y). */
export function gambarKincirKualibelanga(ctx: Ctx, x: number, y: number, t: number) {
  const rangka = 'rgba(90,74,134,.9)';
  jalurGaris(ctx, x - 60, y + 150, x, y);
  ctx.lineTo(x + 60, y + 150);
  // Without this move the arc would be joined to the foot of the right leg by a stray line.
  ctx.moveTo(x + KINCIR.r, y);
  ctx.arc(x, y, KINCIR.r, 0, PUTARAN);
  isiGarisLomba(ctx, null, 5, rangka);
  for (let i = 0; i < KINCIR.ruji; i++) {
    // Twelve spokes stand 30 degrees apart, and at 0.15 radians per unit of t a full turn takes
    // about 42.
    const sudut = KINCIR.laju * t + (i / KINCIR.ruji) * PUTARAN;
    const ujungX = x + KINCIR.r * Math.cos(sudut);
    const ujungY = y + KINCIR.r * Math.sin(sudut);
    jalurGaris(ctx, x, y, ujungX, ujungY);
    isiGarisLomba(ctx, null, 2, rangka);
    gambarPendarLomba(ctx, ujungX, ujungY, 16, PENDAR_LAMPU);
    // Only the gondola's anchor turns. The box itself is drawn unrotated and so hangs upright.
    gambarPelatLomba(ctx, ujungX - 7, ujungY + 2, 14, 12, 4, WARNA_GONDOLA[i % WARNA_GONDOLA.length], 0);
  }
  gambarElipsLomba(ctx, x, y, 7, 7, rangka);
}
