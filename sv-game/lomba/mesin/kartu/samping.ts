import { muatNama, selebar, TEKS } from '../hud/teks';
import { gambarPelatLomba, type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { type AmbilStiker, gambarStikerLomba, type StikerLomba } from '../kanvas/stiker';
import type { KartuGiftLomba, PentasLomba, Titik } from '../pentas';
import { gambarLencanaGift } from './gambar-gift';
import { ARAH_LUAR, posisiSplashSampingLomba, tinggiKartuSamping, turunKartuLomba } from './gerak';
import { ingatTulisan, meterKartu, TEKS_TUNDA, warnaKartu } from './tulisan';

const NAMA: OpsiTeksLomba = { huruf: 'teks', tebal: 4 };

const tulisanSamping = ingatTulisan<KartuGiftLomba>(({ rupa }, kartu, ket) => {
  const { lebarTeks } = rupa.tata.kartuSedang[kartu.sisi];
  const ekor = (kartu.n > 1 ? `  ×${kartu.n}` : '') + (kartu.lain ? `  +${kartu.lain} penonton` : '');
  return { atas: muatNama(kartu.nama, 20, lebarTeks - 20, '', ekor), bawah: ket ? meterKartu(kartu) : '' };
});

/** The plate under a side card, with its first line at `y`. */
function gambarKeteranganKartuLomba(pentas: PentasLomba, xKartu: number, y: number, kartu: KartuGiftLomba) {
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  const { atas, bawah } = tulisanSamping(pentas, kartu);
  const { lebarTeks, xTeksMin = xKartu } = pentas.rupa.tata.kartuSedang[kartu.sisi];
  const x = Math.max(xKartu, xTeksMin);
  const w = Math.min(lebarTeks, Math.max(120, atas.length * 20 * 0.52 + 30));
  gambarPelatLomba(ctx, x - w / 2, y - 17, w, bawah ? 54 : 34, 12, palet.pelat, 4, warnaKartu(pentas, kartu, 'utama'));
  tulisTeksLomba(ctx, atas, x, y, 20, palet.putih, selebar(w - 20, NAMA));
  tulisTeksLomba(ctx, bawah, x, y + 21, 21, warnaKartu(pentas, kartu, 'terang'), selebar(w - 20));
  if (!kartu.tunda) return;
  const yTunda = y + (bawah ? 41 : 21);
  gambarPelatLomba(ctx, x - 90, yTunda, 180, 26, 10, palet.pelatTipis, 3, palet.kremRedup);
  tulisTeksLomba(ctx, TEKS_TUNDA, x, yTunda + 13, 15, palet.krem, TEKS);
}

/** The second slot's card stands higher than the first's, but its caption takes the row under the other. */
const TURUN_SLOT = { biasa: 90, tunda: 120 };

/** Each slot has room for one caption. */
function terbaruDiSlot({ keadaan: { splash } }: PentasLomba, kartu: KartuGiftLomba): boolean {
  for (let i = splash.length - 1; splash[i] !== kartu; i--) {
    const { jenis, sisi, slot } = splash[i];
    if (jenis === 'samping' && sisi === kartu.sisi && slot === kartu.slot) return false;
  }
  return true;
}

/** Where a card with this sticker comes to rest, for a game that moves it off its team's point. */
export type TitikDiamKartu<P> = (pentas: P, kartu: KartuGiftLomba, stiker: StikerLomba) => Titik;

/** The lowest place of a caption's first line on the screen. */
const Y_KETERANGAN_MAKS = 1240;

function letakKartu<P extends PentasLomba>(
  pentas: P,
  kartu: KartuGiftLomba,
  stiker: StikerLomba,
  titikDiam?: TitikDiamKartu<P>,
) {
  const diam = titikDiam?.(pentas, kartu, stiker) ?? pentas.rupa.tata.kartuSedang[kartu.sisi];
  return posisiSplashSampingLomba(pentas, kartu, diam);
}

/** The cards of tiers 2 and 3: the action's sticker and the gift's picture, and over all of these the captions. */
export function gambarSplashSampingLomba<P extends PentasLomba>(
  pentas: P,
  ambil: AmbilStiker,
  titikDiam?: TitikDiamKartu<P>,
) {
  const { ctx } = pentas.konteks;
  for (const kartu of pentas.keadaan.splash) {
    if (kartu.jenis !== 'samping') continue;
    const stiker = ambil(kartu.akey, tinggiKartuSamping(pentas, kartu), kartu.emas);
    const { x, y, sk } = letakKartu(pentas, kartu, stiker, titikDiam);
    taruhLomba(ctx, x, y, sk * (1 + 0.1 * kartu.pop), 0.06 * ARAH_LUAR[kartu.sisi]);
    gambarStikerLomba(ctx, stiker);
    gambarLencanaGift(pentas, kartu.ev, stiker.w / 2 - 20, stiker.padBawah - stiker.h + 30, 20);
    ctx.restore();
  }
  const yMaks = Y_KETERANGAN_MAKS - turunKartuLomba(pentas);
  for (const kartu of pentas.keadaan.splash) {
    if (kartu.jenis !== 'samping' || !terbaruDiSlot(pentas, kartu)) continue;
    const stiker = ambil(kartu.akey, tinggiKartuSamping(pentas, kartu), kartu.emas);
    const { x, y, sk } = letakKartu(pentas, kartu, stiker, titikDiam);
    const { turunSlot } = pentas.rupa.tata.kartuSedang[kartu.sisi];
    const turun = kartu.slot * (turunSlot ?? (kartu.tunda ? TURUN_SLOT.tunda : TURUN_SLOT.biasa));
    gambarKeteranganKartuLomba(pentas, x, Math.min(yMaks, y + 18 * sk * (1 + 0.1 * kartu.pop) + turun), kartu);
  }
}
