import { jepitSatu } from '../../../runtime/kanvas/easing';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { gambarStikerLomba } from '../../mesin/kanvas/stiker';
import { type KaitSplashBesar, STIKER_BESAR } from '../../mesin/kartu/besar';
import { jenisKartu } from '../../mesin/kartu/buat';
import { lamaMasuk, MASUK_MINI, tertutup, tierBesar } from '../../mesin/kartu/gerak';
import type { HitunganTim } from '../../mesin/kartu/mini';
import {
  type KartuGiftLomba,
  type KartuMiniLomba,
  type PentasLomba,
  type PermintaanKartuLomba,
  perPentas,
} from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR } from '../../mesin/tetapan';
import { Y_JUDUL_DUEL_LOMBA } from '../tetapan';
import { stikerAksiLomba } from '../tokoh/stiker';

// The sack race's share of the gift cards.

export const SPLASH_BESAR: KaitSplashBesar<PentasLomba> = {
  gambar({ keadaan, konteks: { ctx } }, kartu, { x, y, sk, tinggi }) {
    // The picture goes down with the track, lest it hide the hero; its caption stays above the touch buttons.
    taruhLomba(ctx, x, y + keadaan.atas, sk);
    gambarStikerLomba(ctx, stikerAksiLomba(STIKER_BESAR[kartu.sisi][tierBesar(kartu)], tinggi, kartu.emas));
    ctx.restore();
  },
  judulDuel({ konteks: { ctx }, rupa: { hud, palet } }) {
    tulisTeksLomba(ctx, hud.teks.duel, LEBAR / 2, Y_JUDUL_DUEL_LOMBA, 34, palet.emasTerang, selebar(560));
  },
};

/** Seconds for which the small cards make way at most: in a flood of big gifts one duel follows the other. */
const MENGALAH_MAKS = 3;

/** Seconds since a duel's splashes stand. */
const duelDari = perPentas(() => ({ lama: 0 }));

const menunggu = (minta: PermintaanKartuLomba) => jenisKartu(minta) === 'besar';
const berduel = ({ jenis, duel }: KartuGiftLomba) => jenis === 'besar' && duel > 0;

/** Takes a card back the way it came, as fast as it came; a new one waits. */
function mundurkan(kartu: KartuGiftLomba | KartuMiniLomba, masuk: number, dt: number) {
  // The queue has aged it in this step.
  kartu.t = Math.max(0, Math.min(kartu.t, masuk + dt) - 2 * dt);
}

/** A duel's two splashes fill the stage's width. The small cards leave it to them, and have their time afterwards. */
export function langkahKartuMengalah(pentas: PentasLomba, dt: number) {
  const { splash, splashAntre, mini } = pentas.keadaan;
  const duel = duelDari(pentas);
  // A step lies between a splash and the one that has waited for its place.
  duel.lama = splash.some(berduel) || (duel.lama > 0 && splashAntre.some(menunggu)) ? duel.lama + dt : 0;
  if (duel.lama === 0 || duel.lama > MENGALAH_MAKS) return;
  for (const sisi of DAFTAR_TIM) for (const kartu of mini[sisi]) mundurkan(kartu, MASUK_MINI, dt);
  for (const kartu of splash) {
    if (kartu.jenis === 'samping' && !tertutup(pentas, kartu)) mundurkan(kartu, lamaMasuk(kartu), dt);
  }
}

export function gambarHitungan(pentas: PentasLomba, sisi: Tim, { spam, like, alfaLike }: HitunganTim) {
  const { ctx } = pentas.konteks;
  const { rupa } = pentas;
  const { kolomMini } = rupa.tata;
  const { x, y1 } = kolomMini[sisi];
  const warna = rupa.warnaTim[sisi];
  const maju = sisi === 'maju';
  const tepi = maju ? x : x + kolomMini.w;
  const y = y1 + 24;
  const rata = maju ? KIRI : KANAN;
  const { lama } = duelDari(pentas);
  const alfa = lama > MENGALAH_MAKS ? 1 : 1 - jepitSatu(lama / MASUK_MINI);
  if (alfa === 0) return;
  ctx.globalAlpha = alfa;
  tulisTeksLomba(ctx, spam, tepi, y, 34, warna.terang, selebar(kolomMini.w, rata));
  ctx.globalAlpha = alfa * alfaLike;
  if (like) tulisTeksLomba(ctx, like, tepi, y + 34, 26, warna.utama, rata);
  ctx.globalAlpha = 1;
}
