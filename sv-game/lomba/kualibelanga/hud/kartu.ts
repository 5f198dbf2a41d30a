import type { Tim } from '../../../shared/tim';
import { selebar } from '../../mesin/hud/teks';
import { taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../../mesin/kanvas';
import { gambarStikerLomba } from '../../mesin/kanvas/stiker';
import { type KaitSplashBesar, STIKER_BESAR } from '../../mesin/kartu/besar';
import { tierBesar } from '../../mesin/kartu/gerak';
import type { HitunganTim } from '../../mesin/kartu/mini';
import { jepitLomba, type PentasLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../mesin/tetapan';
import { stikerAksiLomba } from '../tokoh/stiker';

// The sack race's share of the gift cards.

export const SPLASH_BESAR: KaitSplashBesar<PentasLomba> = {
  gambar({ konteks: { ctx } }, kartu, { x, y, sk, tinggi }) {
    taruhLomba(ctx, x, y, sk);
    gambarStikerLomba(ctx, stikerAksiLomba(STIKER_BESAR[kartu.sisi][tierBesar(kartu)], tinggi, kartu.emas));
    ctx.restore();
  },
  judulDuel({ konteks: { ctx }, rupa: { hud, tata, palet } }) {
    tulisTeksLomba(ctx, hud.teks.duel, LEBAR / 2, tata.yDuel * TINGGI - 92, 34, palet.emasTerang, selebar(560));
  },
};

/** The centre nearest to `x` at which a text of this width is not cut by the stage's edge. */
const dalamPanggung = (x: number, lebar: number) => jepitLomba(x, lebar / 2 + 6, LEBAR - lebar / 2 - 6);

export function gambarHitungan(
  { konteks: { ctx }, rupa }: PentasLomba,
  sisi: Tim,
  { spam, like, alfaLike }: HitunganTim,
) {
  const { kolomMini } = rupa.tata;
  const { x, y0, y1 } = kolomMini[sisi];
  const warna = rupa.warnaTim[sisi];
  const maju = sisi === 'maju';
  if (spam) {
    const xSpam = dalamPanggung(x + kolomMini.w / 2, Math.min(200, ukurTeksLomba(spam, 34)));
    tulisTeksLomba(ctx, spam, xSpam, maju ? y0 - 26 : y1 + 30, 34, warna.terang, selebar(200));
  }
  if (!like) return;
  const xLike = dalamPanggung(maju ? 60 : 660, ukurTeksLomba(like, 26));
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, xLike, maju ? y0 - 60 : y1 + 72, 26, warna.utama);
  ctx.globalAlpha = 1;
}
