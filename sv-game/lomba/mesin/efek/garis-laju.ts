import { modulo } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { isiGarisLomba } from '../kanvas';
import type { PentasLomba } from '../pentas';

const JUMLAH_GARIS = 14;
const LAJU_GARIS = 1200;

/** The band in which the lines run, and their opacity at full strength. */
const PITA_BAWAAN = { atas: 330, tinggi: 220, alfa: 0.55 };

/** The speed lines of a warp. They run to the right while team maju pushes harder. */
export function gambarGarisLajuLomba({ keadaan, konteks: { ctx } }: PentasLomba, { atas, tinggi, alfa } = PITA_BAWAAN) {
  const { warp, lajuVis, now } = keadaan;
  if (warp < 0.03) return;
  const arah = lajuVis.maju >= lajuVis.mundur ? 1 : -1;
  ctx.save();
  ctx.globalAlpha *= alfa * warp;
  for (let i = 0; i < JUMLAH_GARIS; i++) {
    const x = modulo(211 * i + LAJU_GARIS * arah * now, 920) - 100;
    const y = atas + ((53 * i) % tinggi);
    jalurGaris(ctx, x, y, x + arah * (60 + ((37 * i) % 90)), y);
    isiGarisLomba(ctx, null, 2 + (i % 3), '#FFFFFF');
  }
  ctx.restore();
}
