// The five paid actions of Tim Pembeli.
import { campur, halusSatu } from '../../runtime/kanvas/easing';
import { jalurElips } from '../../runtime/kanvas/jalur';
import { titikJangkar } from '../../runtime/kanvas/sprite/letak';
import { jepit } from '../../shared/bersih/saring';
import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import { garisPentoldaki } from '../rupa';
import type { SpritePentoldaki } from '../seni';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import {
  type Adegan,
  banyak,
  EMAS_MULAI,
  gambarPembeli,
  rupaPembeli,
  sapuanCahayaPentoldaki,
  seni,
  seniEmas,
  taruh,
} from './adegan';
import { lempar } from './partikel';
import { gambarApiVektor, gambarMangkokVektor, gambarPentolVektor } from './vektor';

const BIRU_MUDA = TIM_PENTOLDAKI.maju.chip;
const CAHAYA_BAKSO = { inti: 'rgba(190,240,255,.5)', tepi: 'rgba(190,240,255,0)' };
/** Over the seller's cap: his face stays free. */
const TINGGI_SENDOK = 2.35;
/**
 * Metres, at full size. The roll and the resting place use this one, not the shrinking radius.
 */
const JARI_BAKSO = 1.7;
const ANGKAT_BAKSO = 1.8;

/** The seller ladles meatballs backwards over his buyers. */
export function adeganPentol(adegan: Adegan) {
  const { ctx, kam, t, tv, penjual, tanah, partikel } = adegan;
  const sendok = seniEmas(adegan, 'maju.sendok-sayur');
  // Swings between -1.1 and -0.1 radians. Without the sprite nothing is drawn in its place.
  taruh(adegan, sendok, penjual + 0.1, tanah(penjual) + TINGGI_SENDOK, 0.62, -0.6 + 0.5 * Math.sin(9 * tv));
  const jumlah = banyak(adegan, 3, 10);
  for (let i = 0; i < jumlah; i++) {
    // A flight takes 0.8 s; the step of 0.23 spreads the balls over it.
    const jauh = (1.25 * t + 0.23 * i) % 1;
    // The landing places repeat after five balls, 1.2 to 2.8 m behind the seller in steps of 0.4.
    const x = campur(penjual + 0.3, penjual - 1.2 - 0.4 * (i % 5), jauh);
    // Falls from the ladle to 1.45 m with an arc on top: halfway the ball is at 1.9 + 1.4 = 3.3 m
    // above the ground.
    const y = tanah(x) + campur(TINGGI_SENDOK, 1.45, jauh) + 1.4 * Math.sin(jauh * Math.PI);
    const pentol = seniEmas(adegan, jauh > 0.9 ? 'maju.pentol-2' : 'maju.pentol-1');
    if (!taruh(adegan, pentol, x, y, 0.34, 6 * jauh + i)) {
      gambarPentolVektor(ctx, kam.keX(x), kam.keY(y), 0.15 * adegan.meter, adegan.tebal);
    }
    // Sparks belong to the landing, the last 8% of the flight. The test on the distance comes
    // first, so no random number is spent on the rest.
    if (jauh <= 0.92 || !adegan.peluang(0.3)) continue;
    partikel.pemancar.kilauan(x, y, 2, TIM_PENTOLDAKI.maju.warnaMuda, 0.6);
    if (pentol) partikel.taburMi(x, y, 2);
  }
}

/** Steaming bowls fly up the line to the cart. */
export function adeganMangkok(adegan: Adegan) {
  const { ctx, kam, t, tv, partikel } = adegan;
  const jumlah = banyak(adegan, 3, 8);
  for (let i = 0; i < jumlah; i++) {
    // Spaced evenly over a trip of about 1.7 s, so a bowl arrives at the cart at regular
    // intervals.
    const jauh = (0.6 * t + i / jumlah) % 1;
    const x = campur(adegan.ekorMaju - 1, adegan.gerobak - 0.6, jauh);
    const y = adegan.tanah(x) + 2.4 + 1.1 * Math.sin(jauh * Math.PI) + 0.08 * Math.sin(3 * tv + i);
    const oleng = Math.sin(2 * tv + i);
    const mangkok = seniEmas(adegan, i % 2 ? 'maju.mangkok-terbang-2' : 'maju.mangkok-terbang-1');
    if (!taruh(adegan, mangkok, x, y, 0.66, 0.22 * oleng)) {
      gambarMangkokVektor(ctx, kam.keX(x), kam.keY(y), 0.3 * adegan.meter, adegan.tebal, 0.25 * oleng, tv);
      // Steam and noodles go with the art alone; the vector bowl is complete by itself.
      continue;
    }
    if (adegan.peluang(0.08)) {
      lempar(
        partikel.pancar('sprite', x, y + 0.3, 0.25, 1.1, 'maju.uap-mangkok'),
        0.4 * (adegan.acak() - 0.5),
        0.6,
        -0.2,
      );
    }
    if (jauh > 0.95 && adegan.peluang(0.4)) partikel.taburMi(x, y, 3);
  }
}

/** A crowd runs in from the left and joins the push. */
export function adeganRombongan(adegan: Adegan) {
  const kiri = adegan.kam.kiri();
  const tiba = halusSatu(adegan.t / 1.6);
  // Counts down so that the foremost runner is drawn last and overlaps those behind him. The lower
  // floor of 0.55 thins a crowd of eight to four at low quality.
  for (let i = banyak(adegan, 7, 16, 0.55) - 1; i >= 0; i--) {
    // Behind the line-up's tail, but at least 3.6 m inside the left edge, so that a long line-up
    // does not push the crowd out of view.
    const tempat = Math.max(adegan.ekorMaju - 0.6, kiri + 3.6) - 0.42 * i;
    // The start is the further left of 5 m before his place and 1 m outside the screen. With the
    // edge at -6 and the tail at -3 the first runs from -7.4 to -3.6 + 1.2 = -2.4.
    const x = campur(Math.min(tempat - 5, kiri - 1 - 0.42 * i), tempat, tiba);
    const ketiga = i % 3 === 0;
    const rupa = rupaPembeli(adegan, 0.92, i, 3 * i, 3 * i + 1);
    rupa.fase = 13 * adegan.tv + i;
    rupa.condong = 0.4;
    // `rupaPembeli` sets cheering for everyone; here it waits for the arrival, and then one in
    // four cheers.
    rupa.sorak = tiba >= 1 && i % 4 === 0;
    // One in three stands 0.45 m higher, which gives the crowd depth.
    gambarPembeli(adegan, x, adegan.tanah(x) + (i % 3 === 2 ? 0.45 : 0), 0.85, rupa);
    if (tiba < 1 && ketiga && adegan.peluang(0.25)) adegan.partikel.pemancar.debu(x - 0.3, adegan.tanah(x), 1);
  }
}

function gambarGarisLaju({ ctx, kam, tv, n, meter, efekKali }: Adegan) {
  const jumlah = Math.round(9 * Math.max(0.6, efekKali));
  const warna = n >= EMAS_MULAI ? '#ffd35a' : BIRU_MUDA;
  for (let i = 0; i < jumlah; i++) {
    // The heights come from the index, not from chance, so a line keeps its height from frame to
    // frame.
    const y = kam.yPita(0.18 + ((0.137 * i) % 0.3));
    // Runs left from the right edge to 0.6 widths beyond the left one, once a second; 197 pixels a
    // line set them apart.
    const x = kam.W - ((1.6 * kam.W * tv + 197 * i) % (1.6 * kam.W));
    garisPentoldaki(ctx, x, y, x + (1.4 + 0.5 * (i % 3)) * meter, y, Math.max(2, 0.05 * meter), warna);
  }
}

function gambarCincinTurbo({ ctx, kam, tv, meter, gerobak, tanah }: Adegan) {
  const x = kam.keX(gerobak - PENEMPATAN_PENTOLDAKI.pivotM - 1.1);
  jalurElips(ctx, x, kam.keY(tanah(gerobak - 1.5) + 1.2), 2.1 * meter, 1.5 * meter);
  // Multiplied to keep the scene's fade, pulsing between 0.2 and 0.8 of it. It is not put back, so
  // whatever is drawn after the ring in this scene would pulse too.
  ctx.globalAlpha *= 0.5 + 0.3 * Math.sin(10 * tv);
  ctx.lineWidth = Math.max(3, 0.08 * meter);
  ctx.strokeStyle = BIRU_MUDA;
  ctx.stroke();
}

/** Exhaust, speed lines and a pulsing ring. The cart of the art brings its own exhaust pipe. */
export function adeganTurbo(adegan: Adegan) {
  const { ctx, kam, gerobak, tanah, acak } = adegan;
  if (!seni('gerobak.knalpot-turbo')) {
    gambarApiVektor(ctx, kam.keX(gerobak - 1.85), kam.keY(tanah(gerobak - 1.85) + 0.75), adegan.meter, adegan.tv);
  }
  if (adegan.peluang(0.6)) {
    const x = gerobak - PENEMPATAN_PENTOLDAKI.pivotM - 2.6;
    const asap = adegan.partikel.pancar('kepulan', x, tanah(gerobak - 2.6) + 0.5, 0.22, 0.8, '#d6f3ff');
    lempar(asap, -2 - 2 * acak(), 0.4 + acak(), -0.4);
  }
  gambarGarisLaju(adegan);
  // Last, because it leaves its own alpha behind; the painter of the scenes sets a new one before
  // the next scene.
  gambarCincinTurbo(adegan);
}

/**
 * Puts two buyers on top of the ball. Each must be drawn before the next look is asked for, as
 * both use the same record.
 */
function gambarPenunggang(adegan: Adegan, x: number, puncak: number) {
  for (let i = 0; i < 2; i++) {
    const rupa = rupaPembeli(adegan, 0.85, i, i, i);
    rupa.fase = 6 * adegan.tv + i;
    gambarPembeli(adegan, x - 0.35 + 0.6 * i, puncak - 0.05 + 0.12 * Math.abs(Math.sin(rupa.fase)), 0.8, rupa);
  }
}

/**
 * Draws the ball so that its round body, not the whole sprite, has the radius `jari`. The anchor
 * on its rim gives that radius in sprite pixels, or else half the width does. A sprite 400 wide
 * with a radius of 160 becomes 4.25 m wide for 1.7 m.
 */
function gambarBaksoSeni(adegan: Adegan, bakso: SpritePentoldaki, x: number, y: number, jari: number, tiba: number) {
  const { t, tanah } = adegan;
  const tepi = titikJangkar(bakso, 'jari');
  const jariSprite = Math.hypot(tepi[0] - bakso.pivot[0], tepi[1] - bakso.pivot[1]) || bakso.w / 2;
  // It turns by its full radius: by the shrinking one it would whirl, the faster the further up the slope.
  taruh(adegan, bakso, x, y, (jari * bakso.w) / jariSprite, (2 * x) / JARI_BAKSO);
  // The riders get on when it has arrived and are gone once it has shrunk to 1 m.
  if (tiba >= 1 && jari > 1) gambarPenunggang(adegan, x, y + jari);
  if (tiba > 0.95 && t < 1.6) {
    const kuah = seni('bakso-raksasa.cipratan-kuah-1');
    // The splash keeps its full strength until 1.25 s and is clear at 1.6 s.
    taruh(adegan, kuah, x + 0.9 * jari, tanah(x + jari) + 0.3, 1.8, 0, Math.min(1, (1.6 - t) / 0.35));
  }
  if (adegan.peluang(0.15)) adegan.partikel.taburMi(x, y, 2);
}

/** A giant meatball rolls up behind the buyers. */
export function adeganBaksoRaksasa(adegan: Adegan) {
  const { ctx, kam, tanah } = adegan;
  const { debu, kilauan } = adegan.partikel.pemancar;
  const tiba = halusSatu(adegan.t / 1.3);
  // An upright screen has no room behind the buyers: there it rolls on over their heads.
  const tempat = Math.max(adegan.ekorMaju - 1.9, kam.x - kam.CX / adegan.meter + JARI_BAKSO);
  const x = campur(Math.min(tempat - 4, kam.kiri() - 1), tempat, tiba);
  // Shrinks to a tenth, 0.17 m, in the last 15% of the scene.
  const jari = JARI_BAKSO * (1 - 0.9 * halusSatu((adegan.maju - 0.85) / 0.15));
  // The centre lies a radius above the ground. Past the tail of the line-up it climbs a metre for
  // each metre, up to 1.8, so that it passes over the heads.
  const y = tanah(x) + jari + jepit(x - adegan.ekorMaju, 0, ANGKAT_BAKSO);
  sapuanCahayaPentoldaki(adegan, CAHAYA_BAKSO);
  const bakso = seni('bakso-raksasa.bakso-raksasa');
  if (bakso) gambarBaksoSeni(adegan, bakso, x, y, jari, tiba);
  else gambarPentolVektor(ctx, kam.keX(x), kam.keY(y), jari * adegan.meter, adegan.tebal);
  if (tiba < 1 && adegan.peluang(0.5)) debu(x - jari, tanah(x - jari), 2);
  if (adegan.peluang(0.3)) kilauan(x, y + jari, 1, '#fff3c0');
}
