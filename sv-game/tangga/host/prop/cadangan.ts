/*
 * Paints simple props from paths, runes, stars and emoji glyphs. diHost turns a painter into the
 * PelukisProperti shape and moves the origin to S.vis.x, S.vis.y, so the offsets in the painters
 * are in the figure's own units, with negative y above that point. The two exported tables sort
 * the wrapped painters by lane into those for behind the host and those for before him. Painters
 * move, scale and fade the context without undoing it, so the caller must save it before and
 * restore it after a call.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import { PALET } from '../../gaya';
import { keadaanTangga as S } from '../../keadaan';
import { gambarApiRoket, gambarBalon, gambarCakramRune, gambarLingkaranRune, gambarPegas } from '../../seni/benda';
import { gambarBintang, gambarDiTengah } from '../../seni/cap';
import { type Ctx, garisi, isiJalur, jalurElips, SEPUTARAN } from '../../seni/kanvas';
import { glyphStiker } from '../../seni/stiker';
import { garisiPudar } from '../lukis';
import { SKALA_HOST } from '../rig/ukuran';
import { WARNA_BAYANG } from './bayang';
import type { PelukisProperti, Properti } from './tipe';

// The props by hand, for a lane whose pictures are missing. They are drawn round the stand-in figure's feet.

type Pelukis = (ctx: Ctx, properti: Readonly<Properti>, t: number) => void;

const WARNA_BALON = ['#FF4D6D', PALET.emas, PALET.naikTerang];

/**
 * The sign of f goes into the x scale alone, so a negative f mirrors the whole drawing and one set
 * of offsets serves both directions.
 */
const diHost =
  (lukis: Pelukis): PelukisProperti =>
  (ctx, properti, { f }, t) => {
    ctx.translate(S.vis.x, S.vis.y);
    ctx.scale(SKALA_HOST * f, SKALA_HOST);
    lukis(ctx, properti, t);
  };

const balon: Pelukis = (ctx, { k, pop, daya }, t) => {
  const adu = S.adu.on;
  for (let i = 0; i < 3; i++) {
    const ayun = (adu ? 3 : 5) * Math.sin((adu ? 9 : 4) * t + 1.3 * i);
    // Odd balloons hang 16 higher, and a further flow, a strong pull or a duel lifts the bunch.
    // With k 0, daya 0 and no duel the rest heights are -112, -128 and -112; with daya 1 they are
    // -130, -146 and -130.
    const y = -112 - 16 * (i % 2) - 18 * k - 18 * daya - (adu ? 10 : 0) + ayun;
    // While pop grows from 0 the balloon climbs from its tying point at -36 to y. Adding k to the
    // index starts a further flow on another colour.
    gambarBalon(ctx, -16, -36, -34 + 16 * i + 12 * k, campur(-36, y, pop), 14, WARNA_BALON[(i + k) % 3]);
  }
};

const pegas: Pelukis = (ctx, { k, pop }, t) => {
  const tinggi = 22 * (1 + 0.3 * Math.sin(22 * t)) * pop;
  gambarPegas(ctx, -6 + 4 * k, 22 + 6 * k, tinggi, 14);
  gambarPegas(ctx, 8 + 4 * k, 22 + 6 * k, tinggi, 14);
};

const angin: Pelukis = (ctx, { k, pop }, t) => {
  // The rune circles belong to the first flow, so further flows do not stack them into a brighter
  // patch.
  if (k === 0) {
    gambarLingkaranRune(ctx, 1, -34, 44, 2.4 * t, PALET.emas, 0.5 * pop);
    gambarLingkaranRune(ctx, 1, -34, 30, -3.2 * t, '#FFF2A8', 0.35 * pop);
  }
  // Multiplying keeps the flow's opacity that the context already carries; the circles above are
  // drawn before this and stay unaffected.
  ctx.globalAlpha *= 0.6 * pop;
  for (let i = 0; i < 2; i++) {
    const sudut = 3.2 * t + Math.PI * i + 1.1 * k;
    const jari = 40 + 7 * k;
    gambarCakramRune(
      ctx,
      jari * Math.cos(sudut),
      -34 + 0.4 * jari * Math.sin(sudut),
      15.6 / 2,
      0.35 * Math.sin(5 * t + i),
      'emas',
    );
  }
  // The remainder lets an ellipse rise 24 units and then start again from below, while the 11 i
  // offset spreads the five over that climb.
  for (let i = 0; i < 5; i++) {
    const sudut = 6 * t + 1.26 * i;
    jalurElips(
      ctx,
      (46 + 7 * k) * Math.cos(sudut),
      -30 + 16 * Math.sin(sudut) - ((50 * t + 11 * i) % 24),
      6,
      2.6,
      sudut,
    );
    isiJalur(ctx, i % 2 ? '#7CD34B' : PALET.emasTerang);
  }
};

const roket: Pelukis = (ctx, { k, pop, daya }, t) => {
  const adu = S.adu.on;
  const x = -22 - 10 * k;
  // Outside a duel the pull lifts the rocket at most 40% of the way: daya 1 gives -75.2 for k 0, a
  // duel gives -128.
  const y = campur(-40, -128, adu ? 1 : 0.4 * daya) - 18 * k;
  for (let i = 0; i < 2 && (adu || daya > 0.3); i++) {
    jalurGaris(ctx, -8 + 16 * i, -34, x + 8 * i, y + 16);
    garisi(ctx, 3, '#3A2214');
  }
  // The ropes above needed the figure's coordinates. From here the rocket is the origin, so pop
  // scales it about its own middle.
  ctx.translate(x, y);
  ctx.scale(pop, pop);
  gambarApiRoket(ctx, 0, 18, 40 + 30 * daya + (adu ? 16 : 0), 18, t);
  // The flame is drawn before this turn and so keeps pointing down; the turn sets the slanting
  // rocket glyph upright.
  ctx.rotate(-Math.PI / 4);
  gambarDiTengah(ctx, glyphStiker('🚀', 44, true), 0, 0);
};

const pisang: Pelukis = (ctx, { k, pop }, t) => {
  ctx.translate(2 + 8 * k, -4);
  ctx.rotate(-0.3 + 0.1 * Math.sin(10 * t));
  ctx.scale(pop, 0.7 * pop);
  gambarDiTengah(ctx, glyphStiker('🍌', 34, true), 0, 0);
};

const badak: Pelukis = (ctx, { k, pop }, t) => {
  const jumlah = 3 + k;
  const jari = 24 + 5 * k;
  for (let i = 0; i < jumlah; i++) {
    // Dividing the full turn by the count keeps the stars evenly spaced: three for k 0, four on a
    // wider ring for k 1.
    const sudut = 6 * t + (SEPUTARAN * i) / jumlah;
    gambarBintang(
      ctx,
      2 + jari * Math.cos(sudut),
      -68 + 0.35 * jari * Math.sin(sudut),
      8 * pop,
      sudut,
      PALET.emasTerang,
    );
  }
  // The stars grow with further flows, but there is one rhinoceros for the lane.
  if (k) return;
  ctx.translate(42 - 8 * Math.abs(Math.sin(7 * t)) + (S.adu.on ? 4 : 0), -26);
  ctx.scale(-pop, pop);
  gambarDiTengah(ctx, glyphStiker('🦏', 46, true), 0, 0);
};

const bayang: Pelukis = (ctx, { k }, t) => {
  // The test on k in the loop head leaves the two wavy bands to the first flow; the spikes below
  // are drawn for further flows too.
  for (let j = 0; j < 2 && k === 0; j++) {
    const y = -4 - 11 * j;
    const liuk = 6 * Math.sin(6 * t + j);
    ctx.beginPath();
    ctx.moveTo(-22, y + 4);
    ctx.bezierCurveTo(-8, y - 8 + liuk, 8, y + 8 - liuk, 24, y - 2);
    garisiPudar(ctx, 5, WARNA_BAYANG.kolam, 0.6);
    garisiPudar(ctx, 2.5, j ? '#B57BFF' : WARNA_BAYANG.pendar, 0.6);
  }
  for (let i = 0; i < 4; i++) {
    const x = -26 + 18 * i + 6 * k;
    jalurLengkung(ctx, x - 5, -2, x, -1.6 * (14 + 4 * k + 6 * Math.sin(14 * t + 2 * i + k)), x + 5, -2);
    isiJalur(ctx, 'rgba(178,102,255,.7)');
  }
};

export const CADANGAN_BELAKANG = { naik1: diHost(balon), naik3: diHost(angin), naik4: diHost(roket) };
export const CADANGAN_DEPAN = {
  naik2: diHost(pegas),
  turun1: diHost(pisang),
  turun2: diHost(badak),
  turun3: diHost(bayang),
};
