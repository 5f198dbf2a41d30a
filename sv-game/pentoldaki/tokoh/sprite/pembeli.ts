/*
 * Draws a buyer from two legs, one of three bodies and a pair of arms, in one of eight designs.
 * The joints are looked up once per design. The stride sets the hip, from which the body leans and
 * carries the shoulder for both arms. Until the chosen body and the legs have come, the vector
 * buyer is drawn.
 */
import { DERAJAT } from '../../../runtime/kanvas/jalur';
import {
  adaSpritePentoldaki,
  gambarBagianPentoldaki,
  jarakTitikPentoldaki,
  selisihTitikPentoldaki,
  spriteTeduhPentoldaki,
} from '../../seni';
import { PIKSEL_METER_TOKOH } from '../penempatan';
import type { Pelukis, SifatPembeli } from '../tipe';
import { gambarPembeliVektor } from '../vektor/pembeli';
import { nomorDesain, sendiX, sendiY, tinggiPinggul } from './rangka';

/** A design's frames and joints, looked up once. */
function rangkaPembeli(nomor: number) {
  // The first four designs are on sheet a and the rest on b, counted from 1: `nomor` 4 gives
  // `pembeli-b.p5-`.
  const bagian = (nama: string) => `pembeli-${nomor < 4 ? 'a' : 'b'}.p${nomor + 1}-${nama}`;
  const badan = (nama: string) => ({ id: bagian(nama), bahu: selisihTitikPentoldaki(bagian(nama), 'bahu') });
  return {
    lapar: badan('badan-lapar'),
    sorak: badan('badan-sorak'),
    kaget: badan('badan-kaget'),
    kaki: bagian('kaki'),
    lenganDorong: bagian('lengan-dorong'),
    lenganSorak: bagian('lengan-sorak'),
    tungkai: jarakTitikPentoldaki(bagian('kaki'), 'pinggul', 'telapak'),
    kepalaY: selisihTitikPentoldaki(bagian('badan-lapar'), 'kepala', 'pinggul')[1],
  };
}

const RANGKA = Array.from({ length: 8 }, (_, nomor) => rangkaPembeli(nomor));

/** From a buyer's feet to the top of his head; negative, being upward. */
export function tinggiLabelPembeli(desain: number, meter: number): number {
  const { tungkai, kepalaY } = RANGKA[nomorDesain(desain, RANGKA.length)];
  // With the head 180 pixels above the hip, a leg of 120 and `meter` 100, the label is at -150. If
  // either measure is 0, a height of 1.4 metres is assumed.
  return tungkai && kepalaY ? ((kepalaY - tungkai) * meter) / PIKSEL_METER_TOKOH : -1.4 * meter;
}

export const gambarPembeliSprite: Pelukis<SifatPembeli> = (ctx, x, y, ukuran, tebal, sifat) => {
  const { s: meter = ukuran / 0.95, desain = 0, fase = 0, condong = 0.25, sorak, kaget } = sifat;
  const rangka = RANGKA[nomorDesain(desain, RANGKA.length)];
  // Cheering beats surprise. Surprise changes only the body; the stride, lean and pushing arms
  // stay.
  const badan = rangka[sorak ? 'sorak' : kaget ? 'kaget' : 'lapar'];
  if (!adaSpritePentoldaki(badan.id) || !adaSpritePentoldaki(rangka.kaki)) {
    return gambarPembeliVektor(ctx, x, y, ukuran, tebal, sifat);
  }
  const skala = meter / PIKSEL_METER_TOKOH;
  const ayun = (sorak ? 8 : 22) * Math.sin(fase);
  const kakiDekat = (6 + ayun) * DERAJAT;
  const kakiJauh = (6 - ayun) * DERAJAT;
  const angkat = 0.02 * meter * Math.abs(Math.cos(fase));
  // The wider leg is never below 6 degrees here, so no minimum is needed.
  const pinggul = y - tinggiPinggul(rangka.tungkai * skala, kakiDekat, kakiJauh, 0) - angkat;
  // The default 0.25 gives a lean of 0.1875 radians; from 0.56 on it stays at 0.42.
  const miring = sorak ? 0.03 : Math.min(0.42, 0.75 * condong);
  const bahuX = x + sendiX(badan.bahu, skala, miring);
  const bahuY = pinggul + sendiY(badan.bahu, skala, miring);
  const lengan = sorak ? rangka.lenganSorak : rangka.lenganDorong;
  const arahDekat = sorak ? 0.15 * Math.sin(2 * fase) : (-8 + 6 * Math.sin(fase)) * DERAJAT;
  // The far arm is set off from the near one, or the two would cover each other.
  const arahJauh = arahDekat + (sorak ? -0.35 : 10 * DERAJAT);

  gambarBagianPentoldaki(ctx, spriteTeduhPentoldaki(lengan), bahuX, bahuY, skala, arahJauh);
  gambarBagianPentoldaki(ctx, spriteTeduhPentoldaki(rangka.kaki), x, pinggul, skala, kakiJauh);
  gambarBagianPentoldaki(ctx, rangka.kaki, x, pinggul, skala, kakiDekat);
  gambarBagianPentoldaki(ctx, badan.id, x, pinggul, skala, miring);
  gambarBagianPentoldaki(ctx, lengan, bahuX, bahuY, skala, arahDekat);
};
