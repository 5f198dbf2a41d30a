// The free actions, which both teams have.
import { campur } from '../../runtime/kanvas/easing';
import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import { type Adegan, gambarKucing, gambarPembeli, rupaKucing, rupaPembeli, seni, seniEmas, taruh } from './adegan';
import { gambarKentonganVektor, gambarPentolVektor } from './vektor';

/** Metres inside the camera's edges, which have some to spare, at which two marchers are in view. */
const TERLIHAT = 2.9;

/** Meatballs bounce over the heads of a team, towards the cart. */
export function adeganPantul(adegan: Adegan) {
  const { ctx, kam, tim } = adegan;
  const pembeli = tim === 'maju';
  const dari = pembeli ? adegan.ekorMaju : adegan.ekorMundur;
  const ke = pembeli ? adegan.penjual : adegan.gerobak + 0.5;
  for (let i = 0; i < Math.min(4, adegan.n); i++) {
    const jauh = (0.5 * adegan.t + 0.25 * i) % 1;
    const pantul = Math.abs(Math.sin(4 * Math.PI * jauh));
    const x = campur(dari, ke, jauh);
    const y = adegan.tanah(x) + (pembeli ? 1.5 : 0.85) + 0.7 * pantul;
    if (!taruh(adegan, seni(pantul < 0.15 ? 'maju.pentol-2' : 'maju.pentol-1'), x, y, 0.3, 9 * jauh)) {
      gambarPentolVektor(ctx, kam.keX(x), kam.keY(y), 0.14 * adegan.meter, adegan.tebal);
    }
    if (adegan.peluang(0.25)) adegan.partikel.pancar('kilau', x, y, 0.07, 0.5, TIM_PENTOLDAKI[tim].warnaMuda);
  }
}

function gambarPengarak(adegan: Adegan, i: number, x: number, y: number) {
  if (adegan.tim === 'mundur') return gambarKucing(adegan, x, y, 0.8, rupaKucing(adegan, 0.9, i, 'dorong'));
  const rupa = rupaPembeli(adegan, 0.85, i, i + 2, i + 2);
  rupa.fase = 9 * adegan.tv + i;
  gambarPembeli(adegan, x, y, 0.75, rupa);
}

function gambarTabuhan(adegan: Adegan, i: number, x: number, y: number) {
  const { ctx, kam, tv } = adegan;
  const { arah, warnaMuda } = TIM_PENTOLDAKI[adegan.tim];
  if (taruh(adegan, seniEmas(adegan, 'maju.kentongan'), x, y, 0.2, 0.15 * Math.sin(8 * tv + i))) {
    const pukul = -0.4 + 0.9 * Math.abs(Math.sin(10 * tv + i));
    taruh(adegan, seniEmas(adegan, 'maju.pemukul'), x - 0.28 * arah, y - 0.22, 0.24 * arah, pukul * arah);
  } else gambarKentonganVektor(ctx, kam.keX(x), kam.keY(y + 0.1), 0.9 * adegan.meter, adegan.tebal, warnaMuda);
}

/** Marchers with slit drums hop along behind their team. */
export function adeganKentongan(adegan: Adegan) {
  const { arah, warnaMuda } = TIM_PENTOLDAKI[adegan.tim];
  const pembeli = adegan.tim === 'maju';
  // A line-up can fill an upright screen to its edge; the first marchers then walk before its tail.
  const awal = pembeli
    ? Math.max(adegan.ekorMaju - 1, adegan.kam.kiri() + TERLIHAT)
    : Math.min(adegan.ekorMundur + 1, adegan.kam.kanan() - TERLIHAT);
  for (let i = 0; i < Math.min(5, 2 + adegan.n); i++) {
    const x = pembeli ? awal - 0.6 * i : awal + 0.62 * i;
    const y = adegan.tanah(x) + 0.15 * Math.abs(Math.sin(8 * adegan.tv + i));
    gambarPengarak(adegan, i, x, y);
    gambarTabuhan(adegan, i, x + 0.25 * arah, y + (pembeli ? 1.55 : 0.95));
    if (adegan.peluang(0.025)) adegan.teks('tung!', x + 0.3, adegan.tanah(x) + 1.8, warnaMuda, 0.26, 0.9);
  }
}
