import { jepitSatu } from '../../../runtime/kanvas/easing';
import { spandukTampil } from '../../mesin/hud/spanduk';
import { ingat, selebar } from '../../mesin/hud/teks';
import { gambarPelatLomba, taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { LAMA_KOMPANG_PACU3 } from '../tetapan';

const PELAT = { x: 550, y: 355, w: 300, h: 50 };
/** How far it moves down while the race's banner has its place. */
const TURUN = 54;

const teksKompang = ingat((kali: number) => `KOMPANG TEPIAN!${kali > 1 ? ` ×${kali}` : ''}`);

/** Says that the likes have called the drum troupe; the text beats with it. */
export function gambarSpandukKompangPacu3(pentas: PentasPacu3) {
  const { kompangV, now } = pentas.keadaan;
  if (!kompangV) return;
  const { ctx } = pentas.konteks;
  const { x, y, w, h } = PELAT;
  const umur = now - kompangV.t0;
  taruhLomba(ctx, x, y + (spandukTampil(pentas) ? TURUN : 0));
  ctx.globalAlpha = jepitSatu(umur / 0.25) * jepitSatu((LAMA_KOMPANG_PACU3 - umur) / 0.4);
  gambarPelatLomba(ctx, -w / 2, -h / 2, w, h, 16, PALET.pelat, 4, PALET.emas);
  if (Math.sin(24 * umur) <= 0) ctx.scale(0.92, 0.92);
  tulisTeksLomba(ctx, teksKompang(kompangV.n), 0, 0, 26, PALET.emasTerang, selebar(w - 20));
  ctx.restore();
}
