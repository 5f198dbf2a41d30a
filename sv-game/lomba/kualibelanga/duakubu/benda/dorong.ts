// What pushes a runner, by tier, and the same waiting behind him while he is held.
import { campur, halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import type { Tim } from '../../../../shared/tim';
import { type Ctx, gambarElipsLomba, isiGarisLomba, jalurElipsLomba, PUTARAN, taruhLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { SKALA_LOGIS_LOMBA } from '../../seni/aset';
import { gambarBakiakKualibelanga } from '../../tokoh';
import { tulisSeruan } from '../teks';
import { jepitTingkat, PUTIH_EMAS } from '../tetapan';
import * as Efek from './efek';
import { gambarKapalKerupukDuaKubu, KAPAL_PENUH, tataKapalDorongDuaKubu } from './kapal';
import * as Klasik from './klasik';
import { gambarSeni, gambarTampah, seniKipas } from './seni';

export interface OpsiDorong {
  tim: Tim;
  /**
   * How long the push lasts, in the unit of its age `u`; the closing effects count back from it.
   */
  dur: number;
  /** The hop's height and how far it has come, from 0 to 1. */
  hop: number;
  fase: number;
  tinggi: number;
  /**
   * How far the runner is off the ground. Painters subtract it, because y grows downwards.
   */
  angkat: number;
  /** Asks for the airship's envelope in the back layer. */
  lapisKapal?: 'belakang';
}

/** `u` is the push's age and `t` the clock. */
type Lapis = (ctx: Ctx, u: number, t: number, opsi: OpsiDorong) => void;

export const LEBAR_BAKIAK = 150;
export const SKALA_KOMODO = 1.08;
const WEK = { px: 34, isi: PUTIH_EMAS, tebal: 7, putar: -0.12 };
/**
 * The middle of each team's face, measured from the runner's feet; `kepedasan` puts a blush 26 to
 * each side of it.
 */
const WAJAH = { maju: { x: 6, y: -128 }, mundur: { x: 13, y: -108 } };

/**
 * Stays at 1 until 0.35 before the end, then falls evenly to 0: with `dur` 3, an age of 2.825
 * gives 0.5.
 */
const pudar = (u: number, dur: number) => jepitSatu((dur - u) / 0.35);
/**
 * The goose and its shout both take their x from here, so the word follows the bird as it runs in
 * from -310 to -150 and sways by 6.
 */
const xSoang = (u: number, t: number) => -150 - 160 * (1 - halusSatu(u / 0.4)) + 6 * Math.sin(10 * t);

const pegas: Lapis = (ctx, _u, _t, { tim, hop, fase }) => {
  Klasik.gambarPegas(ctx, hop);
  // Crumbs and ring belong to the first 0.6 of a hop. Past that the alpha factor below would turn
  // negative.
  if (fase >= 0.6) return;
  Efek.gambarRemah(ctx, -8, 7, fase / 0.6);
  ctx.globalAlpha *= 1 - fase / 0.6;
  // The ring widens as it fades: at `fase` 0.3 it is 82 by 15.6 in radius, at half the alpha.
  jalurElipsLomba(ctx, 0, 2, 40 + 140 * fase, 9 + 22 * fase);
  isiGarisLomba(ctx, null, 6, WARNA[tim].terang);
};

const cabai: Lapis = (ctx, u, _t, { tinggi }) => {
  if (u >= 0.9) return;
  const k = halusSatu(u / 0.75);
  // The chili keeps its full width up to 0.7, then narrows to nothing at 0.9, where the painter
  // stops.
  const sempit = 1 - jepitSatu((u - 0.7) / 0.2);
  Klasik.gambarCabai(ctx, campur(150, 30, k), -0.62 * tinggi - 50 * (1 - k), 0.95, -0.5 + 0.3 * k, sempit);
};

const kepedasan: Lapis = (ctx, u, t, { tim, tinggi, angkat, hop }) => {
  if (u <= 0.8 || u >= 2.8) return;
  const dasar = ctx.globalAlpha;
  // Moves the origin to his lifted feet, so that the face offsets hold in mid-air. The restore in
  // `gambarDorongDuaKubu` undoes it.
  ctx.translate(0, -angkat - hop);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // `sisi / 4` sets the two drops half a cycle apart, so they don't fall together.
    const turun = 30 * Efek.pecahan(1.8 * t + sisi / 4);
    gambarElipsLomba(ctx, WAJAH[tim].x + 26 * sisi, WAJAH[tim].y + 12, 9, 6, 'rgba(232,69,60,.7)');
    gambarElipsLomba(ctx, 46 * sisi, -0.72 * tinggi + turun, 5, 8, 'rgba(142,201,255,.95)');
  }
  for (let i = 0; i < 6; i++) {
    const q = Efek.pecahan(1.3 * t + i / 6);
    // Each puff fades over its own cycle, and the whole cloud sinks from full strength at 0.8 to
    // 0.4 of it at 2.8. `dasar` keeps one puff's alpha out of the next.
    ctx.globalAlpha = dasar * 0.9 * (1 - q) * (1 - (0.6 * (u - 0.8)) / 2);
    gambarElipsLomba(ctx, (i % 2 ? 1 : -1) * (34 + 34 * q), -tinggi - 70 * q, 10 + 12 * q, 8 + 10 * q, PALET.putih);
  }
};

const bakiak: Lapis = (ctx, u, t, { dur }) => {
  gambarBakiakKualibelanga(ctx, LEBAR_BAKIAK, t);
  // The age stands in the loop's condition, so these streaks come only in the last 0.6 of the
  // push.
  for (let i = 0; u > dur - 0.6 && i < 4; i++) {
    const q = Efek.pecahan(6 * t + i / 4);
    jalurGaris(ctx, -70 - 40 * q, -2 - 9 * i * q, -88 - 44 * q, -4 - 5 * i - 9 * i * q);
    isiGarisLomba(ctx, null, 4, PALET.emasTerang);
  }
};

const kipas: Lapis = (ctx, _u, t, { tim }) => {
  gambarSeni(ctx, seniKipas(tim), -118, -6, SKALA_LOGIS_LOMBA, 0.22 * Math.sin(3 * PUTARAN * t));
  Efek.gambarAngin(ctx, -60, -150, 6, t);
};

const wek: Lapis = (ctx, u, t, { dur }) => {
  if (u <= 0.35 || u >= dur - 0.3) return;
  const q = Efek.pecahan(2 * t);
  // The shout repeats twice a second. It starts at about 1.4 times its size and is back to 1 when
  // `q` reaches 0.18; the last argument passes 1 at `q` 0.4 and 0 at 0.55.
  tulisSeruan(ctx, 'WEK!', xSoang(u, t) + 60, -128, WEK, 1 + 2.2 * Math.max(0, 0.18 - q), (0.55 - q) / 0.15);
};

const tampah: Lapis = (ctx, u, t, { tim, dur, angkat }) => {
  // The funnel comes before the tray, which then covers it. It follows his lift but keeps a height
  // of at least 30.
  if (u > 0.3) Efek.gambarPusaran(ctx, 200, Math.max(30, angkat + 10), t, jepitSatu((u - 0.3) / 0.3) * pudar(u, dur));
  gambarTampah(ctx, tim, -180 * (1 - halusSatu(u / 0.35)), 10 - angkat, 230);
};

const gerobak: Lapis = (ctx, u, t, { tim }) => {
  const x = -260 * (1 - halusSatu(u / 0.45));
  Klasik.gambarGerobak(ctx, tim, x, 0.8, t, 4 * t);
  Efek.gambarUapBakso(ctx, x + 18, -168, t);
};

const komodo: Lapis = (ctx, u, t, { tim }) => {
  const x = -45 - 280 * (1 - halusSatu(u / 0.5));
  Efek.gambarKilat(ctx, x, t);
  Klasik.gambarKomodoDuaKubu(ctx, x, SKALA_KOMODO, t, 1, true, tim);
};

/** One layer of the airship that comes down round a runner. */
export function gambarKapalDorong(
  ctx: Ctx,
  tim: Tim,
  u: number,
  t: number,
  angkat: number,
  lapis: 'depan' | 'belakang',
) {
  // `tata` is one shared object and keeps its `lapis` from the call before, so the layer has to be
  // set each time, and the drawing done before anyone asks for the next layout.
  const tata = tataKapalDorongDuaKubu(tim, angkat);
  tata.lapis = lapis;
  // Both layers need the same `u`, or the basket and its envelope would come down apart.
  taruhLomba(ctx, 0, tata.dasar - 420 * (1 - halusSatu(u / 0.8)));
  gambarKapalKerupukDuaKubu(ctx, tim, tata.s, t, tata);
  ctx.restore();
}

const bakulKapal: Lapis = (ctx, u, t, { tim, dur, angkat, tinggi }) => {
  gambarKapalDorong(ctx, tim, u, t, angkat, 'depan');
  // Confetti starts 0.7 before the end, so its progress gets to about 0.58 by `dur`.
  if (u > dur - 0.7) Efek.gambarKonfeti(ctx, (u - (dur - 0.7)) / 1.2, 30, tinggi);
};

/**
 * The index is the tier less one, and `TUNGGU` keeps the same order; a new tier needs an entry in
 * both. `belakang` is required, `depan` is not.
 */
const DORONG: readonly { belakang: Lapis; depan?: Lapis }[] = [
  { belakang: pegas },
  { belakang: cabai, depan: kepedasan },
  { belakang: bakiak, depan: (ctx, u) => u < 0.5 && Efek.gambarRemah(ctx, -6, 5, u / 0.5) },
  { belakang: kipas },
  { belakang: (ctx, _u, t, { tim }) => Efek.gambarArusGelembung(ctx, tim, t) },
  {
    belakang: (ctx, u, t, { tim }) =>
      Klasik.gambarSoangGalak(ctx, tim, xSoang(u, t), 0, 1, t, Math.floor(4 * t) % 2 ? 0.15 : 0.5),
    depan: wek,
  },
  { belakang: tampah },
  { belakang: gerobak },
  { belakang: komodo },
  {
    // Without `lapisKapal` the back layer of this tier holds only the dust and the speed lines.
    belakang: (ctx, u, t, { tim, angkat, lapisKapal }) =>
      lapisKapal && gambarKapalDorong(ctx, tim, u, t, angkat, lapisKapal),
    depan: bakulKapal,
  },
];

/**
 * Draws one layer per call, so a full push takes two calls with the runner drawn between them. The
 * save and restore here let the painters change alpha and origin freely.
 */
export function gambarDorongDuaKubu(
  ctx: Ctx,
  tingkat: number,
  u: number,
  t: number,
  opsi: OpsiDorong,
  lapis: 'belakang' | 'depan',
) {
  const tk = jepitTingkat(tingkat);
  ctx.save();
  // Dust and speed lines go with the back layer alone, or they would be drawn twice. The lowest
  // tier has none.
  if (lapis === 'belakang' && tk > 1) {
    Efek.gambarDebu(ctx, tk, t, pudar(u, opsi.dur));
    Efek.gambarGarisLaju(ctx, opsi.tim, tk, t, pudar(u, opsi.dur));
  }
  DORONG[tk - 1][lapis]?.(ctx, u, t, opsi);
  ctx.restore();
}

/** `ayun` is a slow bob. */
const TUNGGU: readonly ((ctx: Ctx, t: number, tim: Tim, ayun: number) => void)[] = [
  (ctx, t) => Klasik.gambarPegas(ctx, 10 + 14 * Math.abs(Math.sin(6 * t))),
  (ctx, t, _tim, ayun) => Klasik.gambarCabai(ctx, 0, ayun - 70, 1.1, -0.4 + 0.1 * Math.sin(3 * t)),
  (ctx) => gambarBakiakKualibelanga(ctx, 130),
  (ctx, t, tim) => gambarSeni(ctx, seniKipas(tim), 0, -6, 0.6, 0.18 * Math.sin(PUTARAN * t)),
  (ctx, t, tim) => {
    const dasar = ctx.globalAlpha;
    for (let i = 0; i < 6; i++) {
      const q = Efek.pecahan(0.6 * t + i / 6);
      // Set from `dasar`, not multiplied, since the six bubbles share one saved state.
      ctx.globalAlpha = dasar * (1 - q * q);
      Efek.gambarGelembung(ctx, tim, -46 + 46 * (i % 3), -24 - 120 * q, 15 + 6 * (i % 3));
    }
  },
  (ctx, t, tim) => {
    Klasik.gambarSoang(ctx, 0, 0, 1, 0.85, t);
    Efek.gambarPita(ctx, tim, 24, -58, 0.8);
  },
  (ctx, t, tim, ayun) => {
    Efek.gambarPusaran(ctx, 150, 30, t, 0.7);
    gambarTampah(ctx, tim, 0, ayun - 30, 170);
  },
  (ctx, t, tim) => {
    Klasik.gambarGerobak(ctx, tim, 0, 0.62, t);
    Efek.gambarUapBakso(ctx, 10, -110, t);
  },
  (ctx, t, tim) => Klasik.gambarKomodoDuaKubu(ctx, 30, 0.8, t, 0.25, false, tim),
  (ctx, t, tim, ayun) => {
    ctx.translate(0, ayun - 150);
    gambarKapalKerupukDuaKubu(ctx, tim, 0.42, t, KAPAL_PENUH);
  },
];

/**
 * Draws the waiting prop round the origin, which the caller has to place. The bob runs from -3 to
 * 3, and the restore undoes what a painter did to alpha or origin.
 */
export function gambarDorongTungguDuaKubu(ctx: Ctx, tingkat: number, t: number, tim: Tim) {
  ctx.save();
  TUNGGU[jepitTingkat(tingkat) - 1](ctx, t, tim, 3 * Math.sin(5 * t));
  ctx.restore();
}
