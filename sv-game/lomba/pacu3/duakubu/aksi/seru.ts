/*
 * Holds a queue of words, shared by the whole module through `antre` and `banyak`, and paints it
 * in one pass. Drawing code adds a word with its place, style, opacity and scale, and `gambarSeru`
 * writes and empties the queue. It has to run after the animals of the same frame, or their words
 * wait until its next call.
 */
import type { IsiTeks } from '../../../../runtime/kanvas/cache-teks';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { perTim } from '../../../../shared/tim';
import { type Ctx, type OpsiTeksLomba, taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 as WARNA } from '../../palet';
import { Y_BATAS_LAJUR } from '../lajur';

// What the animals shout is collected while they are drawn, and written over both boats afterwards.

interface GayaSeru extends OpsiTeksLomba {
  px: number;
  isi: IsiTeks;
}

export const SERU = {
  bisik: { px: 22, isi: PALET.putih },
  cebur: { px: 24, isi: PALET.putih },
  hirup: { px: 26, isi: PALET.putih, tebal: 5 },
  hitung: { px: 30, isi: [PALET.putih, PALET.emas], tebal: 6 },
  keras: perTim((tim) => ({ px: 40, isi: [WARNA[tim].terang, WARNA[tim].utama], tebal: 8 })),
  aum: perTim((tim) => ({ px: 44, isi: [PALET.emas, WARNA[tim].utama], tebal: 9 })),
};

const SERU_MAKS = 40;
const antre: { teks: string; x: number; y: number; gaya: GayaSeru; alpha: number; skala: number }[] = [];
let banyak = 0;

export function serukanDuaKubuPacu3(
  tim: Tim,
  teks: string,
  x: number,
  y: number,
  gaya: GayaSeru,
  alpha = 1,
  skala = 1,
) {
  // A word beyond the fortieth is dropped.
  if (banyak >= SERU_MAKS) return;
  // Slots are made once and then overwritten, so `banyak`, not the array's length, tells how many
  // words are current.
  antre[banyak] ??= { teks, x, y, gaya, alpha, skala };
  const satu = antre[banyak++];
  satu.teks = teks;
  satu.x = x;
  // A word on the near lane stays below the lane border, at 40 px by at least 24.8.
  satu.y = tim === 'maju' ? Math.max(y, Y_BATAS_LAJUR + 0.62 * gaya.px) : y;
  satu.gaya = gaya;
  satu.alpha = jepitSatu(alpha);
  satu.skala = skala;
}

export function gambarSeru(ctx: Ctx) {
  const jumlah = banyak;
  banyak = 0;
  for (let i = 0; i < jumlah; i++) {
    const { teks, x, y, gaya, alpha, skala } = antre[i];
    // An animal may be half off the stage; its word is not.
    const tepi = (skala * ukurTeksLomba(teks, gaya.px)) / 2 + 8;
    // Text that measures 200 at scale 1 keeps its centre between 108 and 612.
    taruhLomba(ctx, jepit(x, tepi, 720 - tepi), y, skala);
    ctx.globalAlpha *= alpha;
    tulisTeksLomba(ctx, teks, 0, 0, gaya.px, gaya.isi, gaya);
    ctx.restore();
  }
}
