/*
 * Paints the flash over the whole frame, including the overflow above and below the stage, and the
 * demo label. A flash from below is strong under the splash line and weak above it, with a stepped
 * fade between.
 */
import { isiPanggung, luberan } from '../../../runtime/kanvas/panggung';
import { campur } from '../../../shared/kurva';
import { type Ctx, gambarPelatLomba, tulisTeksLomba } from '../kanvas';
import type { PentasLomba } from '../pentas';
import { ALFA_KILAT_ATAS_LOMBA, TINGGI_PANGGUNG_LOMBA } from '../tetapan';

// What lies over the whole frame.

/** A flash from below fades upward in so many bands of such a height. */
const PITA = 4;
const TINGGI_PITA = 12;

function sapu(ctx: Ctx, y0: number, y1: number, alfa: number) {
  ctx.globalAlpha = alfa;
  isiPanggung(ctx, y0, y1);
}

export function gambarKilatLomba({ keadaan, konteks: { ctx }, rupa }: PentasLomba) {
  if (keadaan.kilat <= 0.01) return;
  const kuat = Math.min(0.85, keadaan.kilat);
  ctx.save();
  ctx.fillStyle = keadaan.kilatWarna;
  const batas = keadaan.kilatBawah ? rupa.tata.garisSplash * TINGGI_PANGGUNG_LOMBA : -luberan.atas;
  sapu(ctx, batas, TINGGI_PANGGUNG_LOMBA + luberan.bawah, kuat);
  if (keadaan.kilatBawah) {
    // The upper part is never stronger than the lower, so a dying flash doesn't leave a brighter
    // top.
    const redup = Math.min(ALFA_KILAT_ATAS_LOMBA, kuat);
    const awal = batas - PITA * TINGGI_PITA;
    sapu(ctx, -luberan.atas, awal, redup);
    // Each band takes the strength at its middle: 0.125, 0.375, 0.625 and 0.875 of the way from
    // weak to strong.
    for (let i = 0; i < PITA; i++) {
      sapu(ctx, awal + i * TINGGI_PITA, awal + (i + 1) * TINGGI_PITA, campur(redup, kuat, (i + 0.5) / PITA));
    }
  }
  ctx.restore();
}

export function gambarLabelDemoLomba({ keadaan, konteks: { ctx }, rupa }: PentasLomba, x = 306, y = 160) {
  if (!keadaan.labelDemo) return;
  gambarPelatLomba(ctx, x, y, 108, 30, 10, 'rgba(27,16,48,.8)', 3, rupa.palet.emas);
  tulisTeksLomba(ctx, 'DEMO', x + 54, y + 16, 20, rupa.palet.emasTerang);
}
