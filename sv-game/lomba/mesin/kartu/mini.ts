import { KIND_TINGKAT } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { ingat, KANAN, KIRI, muatNama, selebar, TEKS_KANAN, TEKS_KIRI, teksKali } from '../hud/teks';
import { perTim } from '../inti/keadaan';
import { gambarPelatLomba, taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../kanvas';
import type { AmbilStiker } from '../kanvas/stiker';
import {
  EASING_LOMBA,
  jepit01Lomba,
  jepitLomba,
  type KartuMiniLomba,
  lerpLomba,
  type PentasLomba,
  perPentas,
} from '../pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../tetapan';
import { JEDA_SPAM } from './antrean';
import { MASUK_MINI } from './gerak';
import { ingatTulisan, meterKartu } from './tulisan';

export const TINGGI_STIKER_MINI = 40;
const TEKS_BERIKUT = '→ berikut';
const LEBAR_TEKS = 92;
/** The count of tier-1 gifts shows from so many, that of likes for so many seconds. */
const SPAM_MIN = 6;
const LAMA_LIKE = 2.5;

/** A held card's mark shares the line with the name. */
const ruangNama = ({ tunda }: KartuMiniLomba) =>
  tunda ? LEBAR_TEKS - 4 - ukurTeksLomba(TEKS_BERIKUT, 12, 'teks') : LEBAR_TEKS;

const tulisanMini = ingatTulisan<KartuMiniLomba>((_, kartu, ket) => ({
  atas: muatNama(kartu.nama, 16, ruangNama(kartu)),
  bawah: ket ? meterKartu(kartu) : '',
}));
const teksLike = ingat((n: number) => `♥ ×${n}`);
const teksSpamDari = perPentas(({ rupa }) =>
  perTim((sisi) => ingat((n: number) => `×${n} ${rupa.info[KIND_TINGKAT[sisi][0]]?.pendek.toLowerCase() ?? 'gift'}`)),
);

/** Draws with the origin at the card's top left corner. */
function gambarKartuMini(pentas: PentasLomba, kartu: KartuMiniLomba, stiker: AmbilStiker) {
  const { ctx } = pentas.konteks;
  const { palet, warnaTim, tata } = pentas.rupa;
  const alfa = ctx.globalAlpha;
  gambarPelatLomba(ctx, 0, 0, tata.kolomMini.w, tata.kolomMini.h, 14, palet.pelat, 4, kartu.warnaLv);
  ctx.globalAlpha = 0.35 * alfa;
  gambarPelatLomba(ctx, 4, 4, 50, 50, 10, warnaTim[kartu.sisi].utama, 0);
  ctx.globalAlpha = alfa;
  const { c, w, h } = stiker(kartu.akey, TINGGI_STIKER_MINI);
  ctx.drawImage(c, 29 - w / 2, 31 - h / 2, w, h);

  const { atas, bawah } = tulisanMini(pentas, kartu);
  const banyak = kartu.n > 1;
  tulisTeksLomba(ctx, atas, 60, 19, 16, palet.putih, selebar(ruangNama(kartu), TEKS_KIRI));
  tulisTeksLomba(ctx, bawah, 60, 41, 20, warnaTim[kartu.sisi].terang, selebar(banyak ? 56 : LEBAR_TEKS, KIRI));
  if (banyak) tulisTeksLomba(ctx, teksKali(kartu.n), 150, 41, 20, palet.emas, selebar(bawah ? 31 : LEBAR_TEKS, KANAN));
  if (kartu.tunda) tulisTeksLomba(ctx, TEKS_BERIKUT, 150, 19, 12, palet.kremRedup, TEKS_KANAN);
}

function gambarKolom(pentas: PentasLomba, sisi: Tim, stiker: AmbilStiker) {
  const { ctx } = pentas.konteks;
  const { kolomMini, maksKartuMini } = pentas.rupa.tata;
  const { w, h } = kolomMini;
  const { x, y0, y1 } = kolomMini[sisi];
  const kolom = pentas.keadaan.mini[sisi];
  const jarak = Math.min(62, (y1 - y0 - h) / (maksKartuMini - 1));
  const xLuar = sisi === 'maju' ? -w - 10 : LEBAR_PANGGUNG_LOMBA + 10;
  for (let i = 0; i < kolom.length; i++) {
    const kartu = kolom[i];
    const kiri = lerpLomba(xLuar, x, EASING_LOMBA.outBack(jepit01Lomba(kartu.t / MASUK_MINI)));
    taruhLomba(ctx, kiri + w / 2, y1 - h / 2 - (kolom.length - 1 - i) * jarak, 1 + 0.08 * kartu.pop);
    ctx.translate(-w / 2, -h / 2);
    ctx.globalAlpha = jepit01Lomba((kartu.dur - kartu.t) / 0.3);
    gambarKartuMini(pentas, kartu, stiker);
    ctx.restore();
  }
}

function gambarHitungan(pentas: PentasLomba, sisi: Tim) {
  const { ctx } = pentas.konteks;
  const { now, spam1, like } = pentas.keadaan;
  const { kolomMini } = pentas.rupa.tata;
  const { x, y0, y1 } = kolomMini[sisi];
  const warna = pentas.rupa.warnaTim[sisi];
  const maju = sisi === 'maju';
  if (spam1[sisi].n >= SPAM_MIN && now - spam1[sisi].t < JEDA_SPAM) {
    const teks = teksSpamDari(pentas)[sisi](spam1[sisi].n);
    const lebar = Math.min(200, ukurTeksLomba(teks, 34));
    tulisTeksLomba(
      ctx,
      teks,
      dalamPanggung(x + kolomMini.w / 2, lebar),
      maju ? y0 - 26 : y1 + 30,
      34,
      warna.terang,
      selebar(200),
    );
  }
  const alfa = like[sisi].n > 0 ? jepit01Lomba((LAMA_LIKE - (now - like[sisi].t)) / 0.5) : 0;
  if (alfa === 0) return;
  const teks = teksLike(like[sisi].n);
  ctx.globalAlpha = alfa;
  tulisTeksLomba(
    ctx,
    teks,
    dalamPanggung(maju ? 60 : 660, ukurTeksLomba(teks, 26)),
    maju ? y0 - 60 : y1 + 72,
    26,
    warna.utama,
  );
  ctx.globalAlpha = 1;
}

/** The centre nearest to `x` at which a text of this width is not cut by the stage's edge. */
const dalamPanggung = (x: number, lebar: number) => jepitLomba(x, lebar / 2 + 6, LEBAR_PANGGUNG_LOMBA - lebar / 2 - 6);

/** Each team's column of tier-1 cards, with its counts of tier-1 gifts and of likes. */
export function gambarDaftarKartuLomba(pentas: PentasLomba, stiker: AmbilStiker) {
  for (const sisi of DAFTAR_TIM) {
    gambarKolom(pentas, sisi, stiker);
    gambarHitungan(pentas, sisi);
  }
}
