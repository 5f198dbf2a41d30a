/*
 * Draws one team's column of the result card: a title, then a row per supporter with place,
 * avatar, name and coins. The rows follow the order of the result's list, and the place is simply
 * the position in it, so the list must arrive sorted. Names and coins share a fixed width, which
 * is divided when a row's texts are prepared.
 */
import type { PodiumPendukung } from '../../../shared/aturan/penonton';
import { hurufAwal, warnaAvatar } from '../../../shared/hud';
import type { Tim } from '../../../shared/tim';
import { ingat, ingatUntuk, muatNama, selebar, TEKS_TIPIS, teksBulat } from '../../mesin/hud/teks';
import {
  type Ctx,
  gambarElipsLomba,
  isiGarisLomba,
  jalurElipsLomba,
  type OpsiTeksLomba,
  tulisTeksLomba,
  ukurTeksLomba,
} from '../../mesin/kanvas';
import { teksAngkaLomba } from '../../mesin/pentas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';

/** From a name's first letter to the end of the coins behind it, less the gap between them. */
const LEBAR_BARIS = 196;
/**
 * Coins wider than this are squeezed into it when drawn, so the name is sure of at least 106.
 */
const LEBAR_KOIN = 90;
const JUDUL: OpsiTeksLomba = { tebal: 3.5 };
const HURUF: OpsiTeksLomba = { tebal: 3 };
const NAMA: OpsiTeksLomba = { ...TEKS_TIPIS, align: 'left' };
const KOIN: OpsiTeksLomba = { ...TEKS_TIPIS, align: 'right' };

const teksJudul = ingat((label: string) => `PODIUM ${label}`);
const tulisanBaris = ingatUntuk(({ nama, koin: jumlah }: PodiumPendukung, _: null) => {
  const koin = `${teksAngkaLomba(Math.round(jumlah))} koin`;
  // Short coins leave more room for the name: 60 wide gives it 136. The name starts at x - 76 and
  // the coins end at x + 128, so a gap of 8 remains between them.
  const lebar = LEBAR_BARIS - Math.min(LEBAR_KOIN, ukurTeksLomba(koin, 16, 'teks'));
  return { nama: muatNama(nama, 17, lebar), lebar, huruf: hurufAwal(nama), warna: warnaAvatar(nama), koin };
});

function gambarBaris(ctx: Ctx, pendukung: PodiumPendukung, tempat: number, x: number, y: number) {
  const { nama, lebar, huruf, warna, koin } = tulisanBaris(pendukung, null);
  const tim = WARNA_TIM_PACU3[pendukung.tim];
  const pertama = tempat === 1;
  tulisTeksLomba(ctx, teksBulat(tempat), x - 126, y, pertama ? 24 : 20, pertama ? PALET.emasTerang : PALET.krem, JUDUL);
  gambarElipsLomba(ctx, x - 98, y, 14, 14, warna, 3);
  tulisTeksLomba(ctx, huruf, x - 98, y + 1, 14.7, PALET.putih, HURUF);
  // A ring of radius 17 around the avatar's 14: gold for first place, the team's colour for the
  // others.
  jalurElipsLomba(ctx, x - 98, y, 17, 17);
  isiGarisLomba(ctx, null, 3, pertama ? PALET.emasTerang : tim.utama);
  tulisTeksLomba(ctx, nama, x - 76, y, 17, PALET.putih, selebar(lebar, NAMA));
  tulisTeksLomba(ctx, koin, x + 128, y, 16, tim.teks, selebar(LEBAR_KOIN, KOIN));
}

/** A team's column of the result card: its best givers by coins. */
export function gambarPodiumPacu3({ keadaan: { hasil }, konteks: { ctx }, rupa }: PentasPacu3, sisi: Tim, x: number) {
  // Nothing is drawn until there is a result.
  if (!hasil) return;
  const podium = hasil.podium[sisi];
  tulisTeksLomba(ctx, teksJudul(rupa.teks.labelTim[sisi]), x, 556, 20, WARNA_TIM_PACU3[sisi].teks, JUDUL);
  if (podium.length === 0) tulisTeksLomba(ctx, 'belum ada pemberi gift', x, 610, 16, PALET.kremRedup, TEKS_TIPIS);
  // Rows lie 34 apart, at 592, 626, 660 and so on. An empty list draws none and leaves just the
  // line above.
  for (let i = 0; i < podium.length; i++) gambarBaris(ctx, podium[i], i + 1, x, 592 + 34 * i);
}
