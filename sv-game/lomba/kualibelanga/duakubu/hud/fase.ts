// What lies over everything: the cards of the phases, the demo's cut, and the labels at the bottom.

import { GRADASI_EMAS, KREM } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { isiPanggung } from '../../../../runtime/kanvas/panggung';
import { gambarPelatLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../../palet';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { tulisSeruan } from '../teks';
import { TATA_HUD_DUAKUBU_KUALIBELANGA as TATA } from '../tetapan';
import { teksSisa } from './atas';

const POTONG = { dur: 2.2, pudar: 0.5 };
const BESAR = { px: 60, isi: GRADASI_EMAS, tebal: 10 };
const KECIL = { px: 32, isi: KREM, tebal: 5 };
const DEMO = { px: 20, isi: PALET.emasTerang, tebal: 3 };

/**
 * Filled anew for each drawing of the result card, so it must not be kept by the callee.
 */
const opsiHasil = { jeda: 0, t: 0 };

/**
 * The phases exclude each other, so at most one card is drawn, and none during the race itself.
 */
export function gambarKartuFase({ ctx, S, T }: Konteks) {
  if (S.fase === 'siap') T.hitungSiap(ctx, S.faseT, S.ronde, TATA.siap);
  else if (S.fase === 'akhir') T.waktuHabis(ctx, S.hasil, S.faseT, TATA.habis);
  else if (S.fase === 'hasil') {
    // The time left until the result gives way: a pause of 10 s with 4 s gone leaves 6.
    opsiHasil.jeda = S.A.jedaHasil - S.faseT;
    opsiHasil.t = S.now;
    T.kartuHasil(ctx, S.hasil, S.faseT, opsiHasil);
  }
}

/**
 * A dark sheet over the whole stage that hides the demo's jump in time and tells how much of the
 * race is left after it.
 */
export function gambarPotong({ ctx, A, V }: Konteks) {
  const umur = A.umur(V.potong);
  // The drawing itself ends the card: once it is too old the shared state is cleared, and later
  // frames stop at the next line.
  if (umur > POTONG.dur) V.potong = null;
  if (!V.potong) return;
  ctx.save();
  // One formula fades it in and out: at 0.25 s and at 1.95 s the factor is 0.5, and from 0.5 to
  // 1.7 s it is 1. Multiplying keeps an opacity set outside.
  ctx.globalAlpha *= jepitSatu(Math.min(umur, POTONG.dur - umur) / POTONG.pudar);
  ctx.fillStyle = '#120A20';
  isiPanggung(ctx);
  tulisSeruan(ctx, 'BEBERAPA SAAT', 360, 540, BESAR);
  tulisSeruan(ctx, 'KEMUDIAN…', 360, 610, BESAR);
  // Rounded, since teksSisa pads whole seconds and would print any decimals.
  tulisSeruan(ctx, teksSisa(Math.round(V.potong.sisa)), 360, 690, KECIL);
  ctx.restore();
}

/**
 * The mode's label is slightly see-through. Its opacity is restored before the demo's badge, which
 * is drawn at full strength.
 */
export function gambarLabel({ ctx, T, demo }: Konteks) {
  const { y } = TATA.label;
  ctx.save();
  ctx.globalAlpha *= 0.9;
  T.stripCara(ctx, 596, y - 14, 'DUA KUBU · host komentator', 14);
  ctx.restore();
  if (!demo) return;
  gambarPelatLomba(ctx, 16, y - 15, 84, 30, 10, 'rgba(27,16,48,.85)', 3, PALET.emas);
  tulisSeruan(ctx, 'DEMO', 58, y, DEMO);
}
