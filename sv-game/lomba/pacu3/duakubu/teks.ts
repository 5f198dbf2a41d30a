/*
 * Wording for the mode: viewer names, names with a repeat count, seconds, and the line that tells
 * viewers how to join in.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { fmtAngka } from '../../../shared/angka';
import { singkatkanNama } from '../../../shared/bersih/nama';
import type { PentasDuaKubu } from '../../dua-kubu/halaman/tipe';
import type { OpsiTeksLomba } from '../../mesin/kanvas';

export const potongNamaDuaKubuPacu3 = hafalkan(singkatkanNama, 400);

export const namaKali = hafalkan((nama: string, n: number) => (n > 1 ? `${nama} ×${fmtAngka(n)}` : nama), 400);

/**
 * Rounds to tenths and writes a decimal comma: 2.34 becomes 2,3, while 3 stays 3 with no trailing
 * zero.
 */
export const teksDetik = (detik: number): string => String(Math.round(10 * detik) / 10).replace('.', ',');

export const TEKS_PIL: OpsiTeksLomba = { huruf: 'teks', tebal: 3, bayang: false };
export const GARIS_TIPIS: OpsiTeksLomba = { tebal: 3 };

export function buatTeksCaraDuaKubuPacu3({ cara, ov }: Pick<PentasDuaKubu, 'cara' | 'ov'>): string {
  const { kataMaju, kataMundur, giftMaju, giftMundur } = cara;
  const ketik = `Ketik ${kataMaju.toUpperCase()} atau ${kataMundur.toUpperCase()}`;
  // Gifts are mentioned only with the option on and both names filled; otherwise the line ends in
  // the plain invitation.
  const denganGift = ov.caraGift && giftMaju && giftMundur;
  return denganGift ? `${ketik} · ${giftMaju} = Tim Kawan · ${giftMundur} = Tim Lawan` : `${ketik} untuk ikut`;
}
