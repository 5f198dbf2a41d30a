/*
 * Paints each team's runner once on a canvas of its own, keeps it in a table and stamps it from
 * there until the table is emptied.
 */
import type { Tim } from '../../../../shared/tim';
import { buatKanvasLomba, type Ctx, taruhLomba } from '../../../mesin/kanvas';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { gambarPelariKualibelanga, gambarSainganKualibelanga } from '../../tokoh';

let potret: Partial<Record<Tim, HTMLCanvasElement>> = {};

function lukis(tim: Tim): HTMLCanvasElement {
  const ctx = buatKanvasLomba(160, 200);
  const pose = { pita: WARNA[tim].utama, keadaan: 'tegak' } as const;
  taruhLomba(ctx, 80, 190, 0.52);
  try {
    if (tim === 'maju') gambarPelariKualibelanga(ctx, { ...pose, ekspresi: 'senang' });
    else gambarSainganKualibelanga(ctx, { ...pose, ekspresi: 'sombong' });
  } catch {
    // The score is shown without him.
  }
  // Even a failed drawing is kept, so it is not tried again for each icon.
  return ctx.canvas;
}

/** A team's icon: its runner, standing on the point. */
export function potretPelariDuaKubu(ctx: Ctx, tim: Tim, x: number, y: number) {
  potret[tim] ??= lukis(tim);
  // The foot at (80, 190) lands on (x, y), as the canvas is drawn at half size.
  ctx.drawImage(potret[tim], x - 40, y - 95, 80, 100);
}

export function buangPotretPelari() {
  potret = {};
}
