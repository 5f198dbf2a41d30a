// The king grows beside the cart until he towers over it, his paw on its front.
import { halusSatu } from '../../runtime/kanvas/easing';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { jepit } from '../../shared/bersih/saring';
import type { KeadaanPentoldaki, SinemaPentoldaki } from '../inti';
import { ATLAS_PENTOLDAKI, gambarBagianPentoldaki, selisihTitikPentoldaki, titikAtlasPentoldaki } from '../seni';
import { buatPendar, kilauEmpat } from '../tokoh';
import { babakKini, majuMasuk, RAKSASA, ruangTegak } from './panggung';
import type { BahanRaksasa } from './tipe';

const RAJA = RAKSASA.mundur.sprite;
const BINGKAI = ATLAS_PENTOLDAKI[RAJA];
/** From his paw, or else the frame's left edge, to his feet. */
const JANGKAUAN = BINGKAI.pivot[0] - (titikAtlasPentoldaki(RAJA, 'tangan')?.[0] ?? 0);
const MAHKOTA = selisihTitikPentoldaki(RAJA, 'mahkota');

const pendarEmas = buatPendar('255,214,120', 0.09);

/**
 * Height comes first, then the scale from it, and then the place from the scale, since his feet
 * must move away from the cart as he grows.
 */
export function gambarRajaRaksasaSinema(
  ctx: Ctx,
  { dunia, kamera }: BahanRaksasa,
  S: KeadaanPentoldaki,
  sinema: SinemaPentoldaki,
) {
  const babak = babakKini(S, sinema);
  const meter = kamera.skala();
  // Growth runs from a fifth to full size while the entrance goes from 0.05 to 0.55. In the last
  // stage `majuMasuk` gives 1, so he stays full-grown.
  const tumbuh = 0.2 + 0.8 * halusSatu((majuMasuk(babak) - 0.05) / 0.5);
  const getar = 1 + 0.012 * Math.sin(14 * S.now) * (1 - tumbuh);
  // The bounds are metres before growth: 5.5 m of room less 0.35 would be 5.15, held to 4.4. That
  // 4.4 plus the 0.35 is the 4.75 that the camera reserves for him.
  const tinggi = jepit(ruangTegak(kamera, dunia, S.pos) - 0.35, 2.4, 4.4) * tumbuh * getar * meter;
  const skala = tinggi / BINGKAI.h;
  const desak = babak.babak === 'varian' ? halusSatu(babak.u) * (sinema.varian === 'unggul' ? 0.5 : 0.2) : 0;
  // `JANGKAUAN * skala` is in pixels, hence the division by `meter`. It keeps the paw just right
  // of `S.pos` at every size, until `desak` pushes him into the cart.
  const x = S.pos + (JANGKAUAN * skala) / meter + 0.05 - desak;
  const layarX = kamera.keX(x);
  const layarY = kamera.keY(dunia.tinggiTanah(x));

  pendarEmas(ctx, layarX, layarY - tinggi / 2, 0.8 * tinggi, 0.45);
  gambarBagianPentoldaki(ctx, RAJA, layarX, layarY, skala);
  // One glint every 0.83 seconds: the sine rises and falls in the first third of the cycle, then
  // stays at zero.
  const kilau = 0.6 * meter * tumbuh * Math.sin(Math.PI * Math.min(1, 3 * ((1.2 * S.now) % 1)));
  if (kilau > 0.5) kilauEmpat(ctx, layarX + MAHKOTA[0] * skala, layarY + MAHKOTA[1] * skala, kilau, 0.2, '#fff6c8');
}
