import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { KIND_TINGKAT } from '../../../shared/lomba';
import { DAFTAR_TIM, perTim, type Tim } from '../../../shared/tim';
import { ingat, KANAN, KIRI, muatNama, selebar, TEKS, TEKS_KANAN, TEKS_KIRI, teksKali } from '../hud/teks';
import { gambarPelatLomba, taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../kanvas';
import type { AmbilStiker } from '../kanvas/stiker';
import { type KartuMiniLomba, type PentasLomba, perPentas } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../tetapan';
import { JEDA_SPAM } from './antrean';
import { MASUK_MINI, turunKartuLomba } from './gerak';
import { ingatTulisan, meterKartu } from './tulisan';

export const TINGGI_STIKER_MINI = 40;
const TEKS_BERIKUT = '→ berikut';
const LEBAR_TEKS = 92;
/** No column reaches further down the screen. */
export const DASAR_MAKS = 1272;
/** The count of tier-1 gifts shows from so many, that of likes for so many seconds. */
const SPAM_MIN = 6;
const LAMA_LIKE = 2.5;

/** The count, or the words of a single held gift, stand beside the metres: the name needs the whole line above. */
const ruangMeter = ({ n, tunda }: KartuMiniLomba): number => {
  if (n > 1) return 56;
  return tunda ? LEBAR_TEKS - 4 - ukurTeksLomba(TEKS_BERIKUT, 12, 'teks') : LEBAR_TEKS;
};

const tulisanMini = ingatTulisan<KartuMiniLomba>((_, kartu, ket) => ({
  atas: muatNama(kartu.nama, 16, LEBAR_TEKS),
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
  tulisTeksLomba(ctx, atas, 60, 19, 16, palet.putih, selebar(LEBAR_TEKS, TEKS_KIRI));
  tulisTeksLomba(ctx, bawah, 60, 41, 20, warnaTim[kartu.sisi].terang, selebar(ruangMeter(kartu), KIRI));
  if (kartu.n > 1) {
    tulisTeksLomba(ctx, teksKali(kartu.n), 150, 41, 20, palet.emas, selebar(bawah ? 31 : LEBAR_TEKS, KANAN));
    if (kartu.tunda) tulisTeksLomba(ctx, '→', 44, 45, 24, palet.krem, TEKS);
  } else if (kartu.tunda) tulisTeksLomba(ctx, TEKS_BERIKUT, 150, 41, 12, palet.kremRedup, TEKS_KANAN);
}

/** Where a team's column ends. */
export const dasarKolomMini = (pentas: PentasLomba, sisi: Tim): number =>
  Math.min(pentas.rupa.tata.kolomMini[sisi].y1, DASAR_MAKS - turunKartuLomba(pentas));

function gambarKolom(pentas: PentasLomba, sisi: Tim, stiker: AmbilStiker) {
  const { ctx } = pentas.konteks;
  const { kolomMini } = pentas.rupa.tata;
  const { w, h } = kolomMini;
  const { x, y0 } = kolomMini[sisi];
  const kolom = pentas.keadaan.mini[sisi];
  const dasar = dasarKolomMini(pentas, sisi);
  // Cards cover each other's metres only when the column has no room for them.
  const jarak = Math.min(h + 4, (dasar - y0 - h) / Math.max(1, kolom.length - 1));
  const xLuar = sisi === 'maju' ? -w - 10 : LEBAR_PANGGUNG_LOMBA + 10;
  for (let i = 0; i < kolom.length; i++) {
    const kartu = kolom[i];
    const kiri = campur(xLuar, x, EASING.outBack(jepitSatu(kartu.t / MASUK_MINI)));
    taruhLomba(ctx, kiri + w / 2, dasar - h / 2 - (kolom.length - 1 - i) * jarak, 1 + 0.08 * kartu.pop);
    ctx.translate(-w / 2, -h / 2);
    ctx.globalAlpha = jepitSatu((kartu.dur - kartu.t) / 0.3);
    gambarKartuMini(pentas, kartu, stiker);
    ctx.restore();
  }
}

/** A team's running counts of tier-1 gifts and of likes. An empty text does not show. */
export interface HitunganTim {
  spam: string;
  like: string;
  alfaLike: number;
}

const HITUNGAN: HitunganTim = { spam: '', like: '', alfaLike: 0 };

function hitunganTim(pentas: PentasLomba, sisi: Tim): Readonly<HitunganTim> {
  const { now, spam1, like } = pentas.keadaan;
  const ramai = spam1[sisi].n >= SPAM_MIN && now - spam1[sisi].t < JEDA_SPAM;
  HITUNGAN.spam = ramai ? teksSpamDari(pentas)[sisi](spam1[sisi].n) : '';
  HITUNGAN.alfaLike = like[sisi].n > 0 ? jepitSatu((LAMA_LIKE - (now - like[sisi].t)) / 0.5) : 0;
  HITUNGAN.like = HITUNGAN.alfaLike > 0 ? teksLike(like[sisi].n) : '';
  return HITUNGAN;
}

/** Each team's column of tier-1 cards, and its counts, which the game places. */
export function gambarDaftarKartuLomba(
  pentas: PentasLomba,
  stiker: AmbilStiker,
  gambarHitungan: (pentas: PentasLomba, sisi: Tim, hitungan: Readonly<HitunganTim>) => void,
) {
  for (const sisi of DAFTAR_TIM) {
    gambarKolom(pentas, sisi, stiker);
    gambarHitungan(pentas, sisi, hitunganTim(pentas, sisi));
  }
}
