// The five paid actions of Geng Oyen.
import { campur, halusSatu, modulo } from '../../runtime/kanvas/easing';
import { titikJangkar } from '../../runtime/kanvas/sprite/letak';
import { HURUF_JUDUL_PENTOLDAKI, pakaiHurufPentoldaki, tulisBertepiPentoldaki, WARNA_BULU_PENTOLDAKI } from '../rupa';
import { gambarBagianPentoldaki, type SpritePentoldaki } from '../seni';
import { gambarKucingVektor } from '../tokoh';
import {
  type Adegan,
  banyak,
  EMAS_MULAI,
  gambarKucing,
  giliran,
  rupaKucing,
  sapuanCahayaPentoldaki,
  seni,
  seniEmas,
  taruh,
} from './adegan';
import { gambarBenangVektor, gambarKardusVektor } from './vektor';

const BENANG = ['mundur.benang-1', 'mundur.benang-2', 'mundur.benang-3'];
const BANTAL = ['mundur.bantal-awan-1', 'mundur.bantal-awan-2'];
/**
 * The edge is the same colour at zero alpha, so the band fades out without shifting its hue.
 */
const CAHAYA_RAJA = { inti: 'rgba(255,214,160,.5)', tepi: 'rgba(255,214,160,0)' };
/** A box's width, and the seconds after its coming at which it bursts open and its lid is gone. */
const KARDUS = { lebar: 0.78, buka: 0.45, tutupHilang: 1.1 };
const TINGGI_RAJA = 4.4;

/** Cats loll at the cart's front, on the road's near edge, where the line-up does not swallow them. */
export function adeganMeong(adegan: Adegan) {
  // One gift brings two cats; from the third on there are four.
  for (let i = 0; i < Math.min(4, 1 + adegan.n); i++) {
    const x = adegan.gerobak + 0.25 + 0.7 * i;
    gambarKucing(adegan, x, adegan.tanah(x) - 0.55, 0.8, rupaKucing(adegan, 1.25, i, 'manja'));
    if (adegan.peluang(0.06)) adegan.partikel.pemancar.hati(x, adegan.tanah(x) + 0.7, 1);
  }
}

/** Balls of yarn bounce down over both teams. */
export function adeganBenang(adegan: Adegan) {
  const { ctx, kam } = adegan;
  const jumlah = Math.min(6, 2 + adegan.n);
  for (let i = 0; i < jumlah; i++) {
    // The balls share the trip evenly, and one trip takes 1 / 0.45, about 2.2 seconds. With four
    // balls the offsets are 0, 0.25, 0.5 and 0.75.
    const jauh = (0.45 * adegan.t + i / jumlah) % 1;
    const x = campur(adegan.ekorMundur + 1.5, adegan.penjual - 2.5, jauh);
    // The sine passes three half waves in a trip, which makes three hops with the low points at 0,
    // 1/3, 2/3 and 1.
    const y = adegan.tanah(x) + 1.8 + 0.7 * Math.abs(Math.sin(3 * Math.PI * jauh));
    const besar = i % 2;
    // The loose thread goes first so that the ball covers its near end. Turning by x rather than
    // by time ties the roll to the distance covered.
    taruh(adegan, seni('mundur.benang-lepas'), x + 0.45, y - 0.05, 0.55, -2 * x, 0.85);
    if (!taruh(adegan, seniEmas(adegan, giliran(BENANG, i)), x, y, besar ? 0.74 : 0.62, 3 * x)) {
      gambarBenangVektor(ctx, kam.keX(x), kam.keY(y), (0.3 + 0.08 * besar) * adegan.meter, adegan.tebal, -2 * x);
    }
  }
}

/** The height of a box's opening, as a share of its width. */
const tinggiMulut = (kardus: SpritePentoldaki) =>
  (kardus.pivot[1] - titikJangkar(kardus, 'mulut')[1]) / kardus.w || 0.6;

/**
 * Throws the lid aside in an arc while it fades. At an age of 0.775 s `jauh` is 0.5: the lid is
 * 0.4 m to the side, 1.7 m above the ground and half clear.
 */
function gambarTutupTerbang(adegan: Adegan, x: number, umur: number) {
  const jauh = (umur - KARDUS.buka) / (KARDUS.tutupHilang - KARDUS.buka);
  if (jauh <= 0 || jauh >= 1) return;
  const y = adegan.tanah(x) + 0.9 + 0.8 * Math.sin(Math.PI * jauh);
  taruh(adegan, seni('mundur.tutup-kardus'), x + 0.8 * jauh, y, 0.42, 5 * jauh, 1 - jauh);
}

/**
 * Draws one box at the given age in seconds. It is full-sized after 0.35 s, before it opens at
 * 0.45 s, so the change of sprite does not show as a jump in size.
 */
function gambarKardus(adegan: Adegan, i: number, x: number, umur: number) {
  const { ctx, kam, tv } = adegan;
  const y = adegan.tanah(x);
  const tumbuh = halusSatu(umur / 0.35);
  // The negative half of the sine is cut off, so the cat stays down for half of the time; `i`
  // keeps the boxes out of step.
  const intip = Math.max(0, Math.sin(3 * tv + i)) * tumbuh;
  const terbuka = umur > KARDUS.buka;
  const kardus = seniEmas(adegan, terbuka ? 'mundur.kardus-terbuka' : 'mundur.kardus-tutup');
  // The vector box takes the peep and the fur colour itself, so the separate cat and the flying
  // lid are left out here.
  if (!kardus) {
    const bulu = giliran(WARNA_BULU_PENTOLDAKI, i);
    gambarKardusVektor(ctx, kam.keX(x), kam.keY(y), 0.62 * tumbuh * adegan.meter, adegan.tebal, intip, bulu);
    return;
  }
  // The cat must come before the box, whose front then hides its lower part.
  if (terbuka && intip > 0.05) {
    // The mouth's height in metres, less 0.18 to sink the cat, plus its peep. With a mouth at 0.6
    // of the width that is 0.468 - 0.18 = 0.288 m, and 0.538 m at full peep.
    const naik = KARDUS.lebar * tinggiMulut(kardus) - 0.18 + 0.25 * intip;
    gambarKucing(adegan, x, y + naik, 0.6, rupaKucing(adegan, 0.7, i, 'dorong'));
  }
  taruh(adegan, kardus, x, y, KARDUS.lebar * tumbuh, 0.04 * Math.sin(7 * tv + i));
  gambarTutupTerbang(adegan, x, umur);
}

/** Boxes pop up along the slope, burst open and creep down, a cat in each. */
export function adeganKardus(adegan: Adegan) {
  const jumlah = banyak(adegan, 5, 10);
  for (let i = 0; i < jumlah; i++) {
    // The boxes come 0.12 s apart; one whose turn has not come has a negative age and is skipped.
    const umur = adegan.t - 0.12 * i;
    if (umur > 0) gambarKardus(adegan, i, adegan.gerobak + 1.6 + 1.7 * i - 1.2 * halusSatu(adegan.maju), umur);
  }
}

/**
 * Takes its place in screen pixels, unlike most helpers here, as the sky does not move with the
 * world. The two letters sway against each other.
 */
function gambarDengkur({ ctx, tv, meter, tebal }: Adegan, x: number, y: number, nomor: number) {
  pakaiHurufPentoldaki(ctx, HURUF_JUDUL_PENTOLDAKI, 800, 0.45 * meter);
  const ayun = 0.1 * meter * Math.sin(2 * tv + nomor);
  tulisBertepiPentoldaki(ctx, 'z', x - 0.7 * meter, y - 1.3 * meter + ayun, '#fff', 2 * tebal);
  tulisBertepiPentoldaki(ctx, 'Z', x - 0.3 * meter, y - 1.65 * meter - ayun, '#fff', 2 * tebal);
}

function gambarAwanTidur(adegan: Adegan) {
  const { ctx, kam, tv, meter } = adegan;
  const awan = seni('mundur.awan-kucing');
  // At the lowest quality one cloud is left of two, or two vector cats of four.
  const jumlah = Math.round((awan ? 2 : 4) * Math.max(0.6, adegan.efekKali));
  // The alpha holds the strength of the scene's fade. It is multiplied, not replaced, and put back
  // at the end for the pillows and cats on the road.
  const pekat = ctx.globalAlpha;
  ctx.globalAlpha = 0.9 * pekat;
  for (let i = 0; i < jumlah; i++) {
    // The period holds two places; a third and a fourth cat go between them.
    const tempat = i < 2 ? i : i - 1.5;
    // Drifts left at 40 pixels a second and wraps from -0.3 to 1.3 screen widths, out of sight. At
    // `tv` 0 the four places are 1, 0.2, 0.6 and -0.2 widths.
    const x = modulo(1.3 * kam.W - 40 * tv - 0.8 * tempat * kam.W, 1.6 * kam.W) - 0.3 * kam.W;
    const y = kam.yPita(i % 2 ? 0.28 : 0.2);
    if (awan) gambarBagianPentoldaki(ctx, awan, x, y, ((adegan.n >= EMAS_MULAI ? 5.2 : 4.4) * kam.K) / awan.w);
    else {
      const rupa = rupaKucing(adegan, 2.4, i, 'rebahan');
      // The record is shared and `rupaKucing` fills it anew, so a change has to come after that
      // call and before the drawing.
      rupa.warna = '#ffe0b8';
      gambarKucingVektor(ctx, x, y, 2.4 * meter, adegan.tebal, rupa);
    }
    gambarDengkur(adegan, x, y, i);
  }
  ctx.globalAlpha = pekat;
}

/** Cats sleep in the sky, and on pillows across the road. */
export function adeganRebahan(adegan: Adegan) {
  gambarAwanTidur(adegan);
  for (let i = 0; i < Math.min(7, 4 + adegan.n); i++) {
    const x = adegan.gerobak + 0.9 + 0.72 * i - 0.4 * halusSatu(adegan.maju);
    const y = adegan.tanah(x);
    // The pillow lies under the cat, and the cat is raised only if the pillow was really drawn.
    const berbantal = taruh(adegan, seni(giliran(BANTAL, i)), x, y, 0.85, 0, 0.95);
    gambarKucing(adegan, x, y + (berbantal ? 0.12 : 0), 0.9, rupaKucing(adegan, 0.95, i, 'rebahan'));
  }
}

/**
 * Draws him `tinggi` metres high. His place follows from his size, so while he grows or shrinks
 * his paws stay at the cart, unless the screen's right edge holds him back.
 */
function gambarRajaSeni(adegan: Adegan, raja: SpritePentoldaki, tinggi: number) {
  const meterSepiksel = tinggi / raja.h;
  const tangan = raja.titik.tangan ? titikJangkar(raja, 'tangan')[0] : 0;
  // The distance from paw to pivot, in metres, is added to the cart's place. With the pivot at 200
  // pixels, the paw at 40 and 0.01 m a pixel, he stands 1.65 m beyond the cart.
  const x = Math.min(adegan.gerobak + (raja.pivot[0] - tangan) * meterSepiksel + 0.05, adegan.kam.kanan() - 1.2);
  const y = adegan.tanah(x);
  taruh(adegan, raja, x, y, raja.w * meterSepiksel);
  if (adegan.peluang(0.4)) adegan.partikel.pemancar.kilauan(x - 0.6, y + tinggi, 1, '#ffd35a');
}

/** Raja Oyen grows to a giant and lays his paws on the cart. */
export function adeganRajaRaksasa(adegan: Adegan) {
  // He grows for 0.9 s and shrinks to a fifth in the last 15% of the scene; halfway through that,
  // at 0.925, he is at 0.6.
  const tumbuh = halusSatu(adegan.t / 0.9) * (1 - 0.8 * halusSatu((adegan.maju - 0.85) / 0.15));
  sapuanCahayaPentoldaki(adegan, CAHAYA_RAJA);
  const raja = seni('raja-raksasa.raja-raksasa-dorong');
  // In landscape the screen ends lower than his crown.
  const ruang = adegan.kam.keY(adegan.tanah(adegan.gerobak)) / adegan.meter - 0.5;
  // Growth is applied after the limit, so on a low screen he still grows smoothly up to the height
  // that fits.
  if (raja) return gambarRajaSeni(adegan, raja, Math.min(TINGGI_RAJA, ruang) * tumbuh);
  const x = Math.min(adegan.gerobak + 2.6, adegan.kam.kanan() - 3.2);
  const rupa = rupaKucing(adegan, 4.2 * tumbuh, 0, 'dorong');
  // Both are set after `rupaKucing`, which resets them.
  rupa.raja = true;
  rupa.senang = false;
  gambarKucing(adegan, x, adegan.tanah(x), 4.2 * tumbuh, rupa);
}
