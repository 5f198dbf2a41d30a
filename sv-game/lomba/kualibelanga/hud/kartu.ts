import type { Tim } from '../../../shared/tim';
import { KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { gambarStikerLomba } from '../../mesin/kanvas/stiker';
import { type KaitSplashBesar, STIKER_BESAR } from '../../mesin/kartu/besar';
import { tierBesar } from '../../mesin/kartu/gerak';
import type { HitunganTim } from '../../mesin/kartu/mini';
import type { PentasLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../mesin/tetapan';
import { stikerAksiLomba } from '../tokoh/stiker';

// The sack race's share of the gift cards.

export const SPLASH_BESAR: KaitSplashBesar<PentasLomba> = {
  gambar({ keadaan, konteks: { ctx } }, kartu, { x, y, sk, tinggi }) {
    // The picture goes down with the track, lest it hide the hero; its caption stays above the touch buttons.
    taruhLomba(ctx, x, y + keadaan.atas, sk);
    gambarStikerLomba(ctx, stikerAksiLomba(STIKER_BESAR[kartu.sisi][tierBesar(kartu)], tinggi, kartu.emas));
    ctx.restore();
  },
  judulDuel({ konteks: { ctx }, rupa: { hud, tata, palet } }) {
    tulisTeksLomba(ctx, hud.teks.duel, LEBAR / 2, tata.yDuel * TINGGI - 92, 34, palet.emasTerang, selebar(560));
  },
};

export function gambarHitungan(
  { konteks: { ctx }, rupa }: PentasLomba,
  sisi: Tim,
  { spam, like, alfaLike }: HitunganTim,
) {
  const { kolomMini } = rupa.tata;
  const { x, y1 } = kolomMini[sisi];
  const warna = rupa.warnaTim[sisi];
  const maju = sisi === 'maju';
  const tepi = maju ? x : x + kolomMini.w;
  const y = y1 + 24;
  const rata = maju ? KIRI : KANAN;
  tulisTeksLomba(ctx, spam, tepi, y, 34, warna.terang, selebar(kolomMini.w, rata));
  if (!like) return;
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, tepi, y + 34, 26, warna.utama, rata);
  ctx.globalAlpha = 1;
}
