/*
 * Draws the figure as one whole frame picked by its mood, and passes the same arguments to the
 * vector painter when that frame is not available. The glow goes down before the frame, and a jump
 * lifts both by the same number of pixels.
 */
import { adaSpritePentoldaki, gambarBagianPentoldaki } from '../../seni';
import { sinarSambutan } from '../hiasan';
import { PIKSEL_METER_TOKOH } from '../penempatan';
import type { Pelukis, SifatSiKuali } from '../tipe';
import { gambarSiKualiVektor } from '../vektor/si-kuali';

const MELAMBAI = 'sikuali.melambai';

function pilihBingkai({ takut, sinar = 0, lompat }: SifatSiKuali): string {
  // Fear wins over the glow, and the glow over a jump.
  if (takut) return 'sikuali.takut';
  if (sinar > 0.05) return 'sikuali.menyambut';
  return lompat ? 'sikuali.lompat' : MELAMBAI;
}

export const gambarSiKualiSprite: Pelukis<SifatSiKuali> = (ctx, x, y, ukuran, tebal, sifat) => {
  const id = pilihBingkai(sifat);
  if (!adaSpritePentoldaki(id)) return gambarSiKualiVektor(ctx, x, y, ukuran, tebal, sifat);
  // Without `s`, a size of 115 px counts as 100 px a metre.
  const { s: meter = ukuran / 1.15, tv = 0, lompat = 0, sinar = 0 } = sifat;
  sinarSambutan(ctx, x, y - lompat, ukuran, tv, sinar);
  const goyang = id === MELAMBAI ? 0.04 * Math.sin(4 * tv) : 0;
  gambarBagianPentoldaki(ctx, id, x, y - lompat, (1.2 * meter) / PIKSEL_METER_TOKOH, goyang);
};
