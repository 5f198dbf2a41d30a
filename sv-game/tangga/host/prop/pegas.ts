/*
 * Draws the naik2 lane on the host's feet. gambarPegasDepan gives the first flow the footwear and
 * further flows rising sparkles, so that shoes are not stacked on shoes. In the pose 'pegas' the
 * footwear is a spring picked by the bounce height, otherwise a golden shoe.
 */
import { PALET } from '../../gaya';
import { keadaanTangga as S } from '../../keadaan';
import { gambarBintang } from '../../seni/cap';
import { gambarSpriteTangga } from '../../seni/sprite';
import { opsiSprite } from '../lukis';
import { SKALA_PEGAS } from '../rig/ukuran';
import type { PelukisProperti } from './tipe';

/** The higher he is in a bounce, the longer the springs. */
function spritePegas(): string {
  // A missing hp counts as height 0 and gives the short spring; exactly 0.2 gives the middle one
  // and 0.45 the long one.
  const tinggi = S.vis.hp?.pegasB ?? 0;
  if (tinggi < 0.2) return 'naik.properti.pegas-pendek';
  return tinggi < 0.45 ? 'naik.properti.pegas-sedang' : 'naik.properti.pegas-panjang';
}

/** While another lane leads he merely wears the shoes. */
const gambarSepatu: PelukisProperti = (ctx, { pop }, { kaki0, kaki1, f, sudut, keadaan }) => {
  const memantul = keadaan === 'pegas';
  const id = memantul ? spritePegas() : 'naik.properti.sepatu-emas';
  // The offset belongs to the anchor chosen below, so the two must change together.
  const dy = memantul ? -4 : 1;
  const opsi = opsiSprite(SKALA_PEGAS * pop, sudut, f < 0, memantul ? 'soketKaki' : 'tapak');
  gambarSpriteTangga(ctx, id, kaki0.x - 2 * f, kaki0.y + dy, opsi);
  gambarSpriteTangga(ctx, id, kaki1.x, kaki1.y + dy, opsi);
};

const gambarKilau: PelukisProperti = (ctx, { k }, { kaki0, kaki1 }, t) => {
  ctx.globalAlpha *= 0.9;
  for (let i = 0; i < 3; i++) {
    // Climbs from 0 to 1 and starts over, the three stars a third apart. At t 0 with k 0, star 1
    // is about 8.7 up and has size 6.
    const naik = (1.4 * t + i / 3 + 0.2 * k) % 1;
    const { x, y } = i % 2 ? kaki1 : kaki0;
    gambarBintang(
      ctx,
      x + 14 * Math.sin(2.1 * i + 3 * t),
      y - 26 * naik,
      6 * (1 - naik) + 2,
      4 * t + i,
      PALET.emasTerang,
    );
  }
};

export const gambarPegasDepan: PelukisProperti = (ctx, properti, host, t) =>
  (properti.k ? gambarKilau : gambarSepatu)(ctx, properti, host, t);
