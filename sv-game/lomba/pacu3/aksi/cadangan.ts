/*
 * Draws a gift as a plain sticker, once for the time it sits on a boat and once for its flight
 * there. Both take size, offset and anchor from the scene's own entry, so the sticker shows up
 * where the scene would have been. Hearts are the exception: they fly as an emoji and leave
 * nothing on the boat.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { taruhLomba } from '../../mesin/kanvas';
import { gambarStikerLomba } from '../../mesin/kanvas/stiker';
import { ARAH_LUAR } from '../../mesin/kartu/gerak';
import { LEBAR_PANGGUNG_LOMBA as LEBAR } from '../../mesin/tetapan';
import type { AksiTempel, ProyektilAksi } from '../keadaan';
import { INFO_AKSI_PACU3 } from '../rupa';
import { stikerAksiLomba, tulisEmoji } from './stiker';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from './tipe';
import { busur } from './waktu';

// What keeps a gift visible when its scene fails to draw: its sticker.

const UKURAN_BAWAAN = 50;
const TANPA_GESER = [0, 0] as const;

export function gambarStikerAksiPacu3(entri: EntriAnimasiAksi, rec: AksiTempel, k: KonteksAksi) {
  if (entri.hati || rec.epilog) return;
  const { ukuran = UKURAN_BAWAAN, geser = TANPA_GESER } = entri;
  const { ctx, keluar } = k;
  const { x, y, rot } = k.jangkar(entri.jangkar);
  const besar = rec.tier >= 4;
  const luar = ARAH_LUAR[rec.sisi];
  ctx.globalAlpha = 1 - keluar;
  // Counts down so that the first sticker is drawn last and lies on top. From tier 4 up a single
  // sticker stands for any number of gifts.
  for (let i = (besar ? 1 : k.n) - 1; i >= 0; i--) {
    const angguk = besar ? 3 * Math.sin(3 * k.t + i) : 4 * Math.sin(7 * k.t + i);
    // Each further sticker sits 22 outward and 8 higher. As keluar goes to 1 the whole stack
    // slides 220 outward and 120 up.
    const dx = geser[0] + luar * (22 * i + 220 * keluar);
    const dy = geser[1] - 8 * i + angguk - 120 * keluar;
    taruhLomba(ctx, x + dx, y + dy, EASING.outBack(k.u), rot + 2 * keluar * luar);
    gambarStikerLomba(ctx, stikerAksiLomba(rec.akey, ukuran));
    ctx.restore();
  }
}

export function gambarLemparanBawaanPacu3(
  entri: EntriAnimasiAksi,
  k: KonteksJalur,
  maju: number,
  benda: ProyektilAksi,
) {
  const { ukuran = UKURAN_BAWAAN, geser = TANPA_GESER } = entri;
  const tujuan = k.jangkar(entri.jangkar);
  const luar = ARAH_LUAR[benda.sisi];
  // Starts 80 beyond the edge of the stage on the sender's side: with luar at 1 that is LEBAR +
  // 80, with -1 it is -80.
  const x = campur(LEBAR / 2 + luar * (LEBAR / 2 + 80), tujuan.x + geser[0], EASING.outCubic(maju));
  const y = tujuan.y - 220 * (1 - maju) - 90 * busur(maju);
  // A heart grows from half to full size without turning. A sticker keeps its size and straightens
  // from a tilt of 0.6 as it arrives.
  taruhLomba(k.ctx, x, y, entri.hati ? 0.5 + 0.5 * maju : 1, entri.hati ? 0 : 0.6 * (1 - maju) * luar);
  if (entri.hati) tulisEmoji(k.ctx, INFO_AKSI_PACU3[benda.akey].glyph, 0, 0, 28);
  else gambarStikerLomba(k.ctx, stikerAksiLomba(benda.akey, Math.min(80, ukuran)));
  k.ctx.restore();
}
