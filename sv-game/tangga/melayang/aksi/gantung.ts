/*
 * Draws the kite and the eagle around the host's hands, using the shared part helpers and adding
 * particles. Both painters work from the time and anchor points they are given and keep no
 * animation state. Paint order matters, since later parts cover earlier ones.
 */
import { campur, EASING } from '../../../runtime/kanvas/easing';
import { titikBaru } from '../../host/geometri';
import { garisi } from '../../seni/kanvas';
import { bergilir, di, gambarBagian, titikBagian } from './bagian';
import { type PelukisAksi, type Percik, percikkan } from './panggung';

// The two actions from which the host hangs by his hands: the kite and the eagle.

const LAYANGAN = 'layanganTarik';
const ELANG = 'elangBondol';
/** Seconds in which the eagle swoops down to the lid. */
export const LAMA_SAMBAR = 0.7;
const KEPAK = ['elang-sayap-atas', 'elang-sayap-bawah'];

// biome-ignore format: a particle a line
const [DEBU, BULU]: Percik[] = [
  { peluang: 0.25, sebarX: 14, vx: [-30, 30], vy: [20, 60], rupa: { x: 0, y: 0, umur: 0.6, u: 3, w: '#FFFFFF' } },
  { peluang: 0.2, sebarX: 60, vx: [-40, 40], vy: [30, 90], rupa: { x: 0, y: 0, umur: 0.8, u: 4, w: '#FFF6E8' } },
];

/**
 * One scratch point for both lookups in the kite's painter. The ring's lookup overwrites the
 * tail's, so the tail must be drawn before it.
 */
const titik = titikBaru();

function bingkaiLayangan(oleng: number): string {
  if (Math.abs(oleng) <= 0.45) return 'layangan';
  return oleng > 0 ? 'layangan-miring-kanan' : 'layangan-miring-kiri';
}

export const gambarLayangan: PelukisAksi = (ctx, _aksi, t, { f, tangan, kaki }) => {
  // Higher up it would fly behind the boards.
  const x = tangan.x + 100 * f + 10 * Math.sin(1.3 * t);
  const y = tangan.y - 50 + 8 * Math.sin(1.9 * t);
  const oleng = Math.sin(1.6 * t);
  const bingkai = bingkaiLayangan(oleng);

  // The tail's point is found on the tilted kite, so the tail follows its sway. The tail is
  // painted first, behind the kite, and the kite's placement is then built anew because each `di`
  // reuses the same record.
  const ekor = titikBagian(
    LAYANGAN,
    bingkai,
    'ekor',
    di(x, y)
      .pada('tali')
      .putar(0.12 * oleng),
    titik,
  );
  gambarBagian(
    ctx,
    LAYANGAN,
    'ekor',
    di(ekor.x, ekor.y)
      .pada('kait')
      .putar(0.25 * Math.sin(3.2 * t) - 0.15 * f),
  );
  gambarBagian(
    ctx,
    LAYANGAN,
    bingkai,
    di(x, y)
      .pada('tali')
      .putar(0.12 * oleng),
  );

  // The string runs from the handle's ring to the kite; the handle is painted after it and covers
  // that end.
  const cincin = titikBagian(LAYANGAN, 'pegangan', 'cincin', di(tangan.x, tangan.y).pada('genggam'), titik);
  ctx.beginPath();
  ctx.moveTo(cincin.x, cincin.y);
  ctx.quadraticCurveTo((cincin.x + x) / 2 - 20 * f, (cincin.y + y) / 2 + 10, x, y);
  garisi(ctx, 1.8, 'rgba(90,50,30,.95)');
  gambarBagian(ctx, LAYANGAN, 'pegangan', di(tangan.x, tangan.y + 2).pada('genggam'));
  percikkan(DEBU, kaki.x, kaki.y + 4);
};

export const gambarElang: PelukisAksi = (ctx, { tau }, t, { f, tangan, kenop }) => {
  if (tau < LAMA_SAMBAR) {
    // With `f` at 1 the claws go from 160 left of and 170 above the knob to 6 and 4, slowing as
    // they arrive.
    const maju = EASING.outCubic(tau / LAMA_SAMBAR);
    const cakar = di(kenop.x - f * campur(160, 6, maju), kenop.y - campur(170, 4, maju)).pada('cakar');
    gambarBagian(ctx, ELANG, 'elang-sambar', cakar.cermin(f < 0).kali(0.9));
    return;
  }
  const palang = di(tangan.x, tangan.y).pada('genggam');
  // Nine wing frames a second: at `t` = 0.2, floor(1.8) = 1 picks the lowered wings.
  gambarBagian(ctx, ELANG, bergilir(KEPAK, t, 9), palang.cermin(f < 0).putar(0.05 * Math.sin(3.1 * t)));
  percikkan(BULU, tangan.x, tangan.y - 120);
};
