/*
 * Draws the turun4 dragon and its claws, and runs the fireballs it spits. langkahApiNaga launches,
 * moves and removes the balls in S.vis.apiNaga once a tick, and gambarApiNaga merely reads that
 * list. The dragon's picture and the launch point share ukurCakar and opsiNaga, so a ball starts
 * at the mouth as it is drawn at full size. ukurCakar refills one shared point, so its result must
 * be used before the next call.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../../seni/sprite';
import { setelTitik, titikBaru } from '../geometri';
import { opsiSprite, pudarkan } from '../lukis';
import type { TitikJangkarHost } from '../rig/tipe';
import { lajurBerjalan } from './kelompok';
import { adaSeniProperti, PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti } from './tipe';

/** The diving dragon's claws and mouth, in its frame's pixels. */
const JANGKAR_NAGA = [150, 330];
const MULUT_NAGA = [18, 318];
const BOLA_API = 'turun.turun4.naga-bola-api-kecil';
const JEDA_API = 0.85;
const UMUR_API = 0.7;

const cakar = titikBaru();

const ukurCakar = ({ kenop, f }: TitikJangkarHost, t: number) =>
  setelTitik(cakar, kenop.x - 2 * f, kenop.y - 8 + 3 * Math.sin(2.4 * t));

const opsiNaga = (f: number, pop: number, t: number) =>
  opsiSprite(SKALA_PROPERTI.naga * pop, 0.04 * f * Math.sin(2.1 * t), f < 0, JANGKAR_NAGA);

function semburkan(host: TitikJangkarHost) {
  ukurCakar(host, S.now);
  const [x, y] = titikSpriteTangga(PROPERTI_LAJUR.turun4, MULUT_NAGA, cakar.x, cakar.y, opsiNaga(host.f, 1, S.now));
  // Keeps the fraction of a linear step, which gives a repeatable sequence from 0 up to 1. The
  // start value 0.37 gives 3441.8627, so 0.8627 is stored and the ball's speed is about 163.
  S.vis.apiNagaUndi = (9301 * S.vis.apiNagaUndi + 0.4927) % 1;
  // On the unmirrored sprite the mouth lies left of the claws, hence the minus: the ball flies
  // away from the dragon on either side.
  S.vis.apiNaga.push({ x, y, vx: -host.f * campur(120, 170, S.vis.apiNagaUndi), vy: 50, t: S.now });
  S.vis.apiNagaT = S.now;
}

export function langkahApiNaga(host: TitikJangkarHost, dt: number) {
  const { apiNaga, apiNagaT } = S.vis;
  // The start value -9 of apiNagaT lets the first ball leave without waiting out the pause.
  if (lajurBerjalan('turun4') && S.now - apiNagaT >= JEDA_API && adaSeniProperti('turun4')) semburkan(host);
  for (const api of apiNaga) {
    // The place moves with the old speed before gravity changes it; vy grows from 50 to about 134
    // over a ball's life.
    setelTitik(api, api.x + api.vx * dt, api.y + api.vy * dt);
    api.vy += 120 * dt;
  }
  // Balls are pushed in order of birth, so the oldest is in front and the loop may stop at the
  // first one still young enough. A long tick can remove several.
  while (apiNaga.length && S.now - apiNaga[0].t > UMUR_API) apiNaga.shift();
}

export function gambarApiNaga(ctx: Ctx, t: number) {
  for (const api of S.vis.apiNaga) {
    // Age runs from 0 to 1; halfway the ball has opacity 0.75 and 0.9 of its base scale.
    const umur = (t - api.t) / UMUR_API;
    pudarkan(ctx, 1 - umur ** 2);
    const opsi = opsiSprite(SKALA_PROPERTI.apiNaga * (0.6 + 0.6 * umur), 0.2 * Math.sin(20 * t));
    gambarSpriteTangga(ctx, BOLA_API, api.x, api.y, opsi);
    ctx.restore();
  }
}

/** One dragon, however many flows: it has him by the knob. */
export const gambarNaga: PelukisProperti = (ctx, { k, pop }, host, t) => {
  if (k) return;
  const { x, y } = ukurCakar(host, t);
  gambarSpriteTangga(ctx, PROPERTI_LAJUR.turun4, x, y, opsiNaga(host.f, pop, t));
};

/** The claw round the knob; a further flow lays one on his back. */
export const gambarCakar: PelukisProperti = (ctx, { k, pop }, { kenop, punggung, f, sudut }, t) => {
  const getar = S.adu.on ? 1.5 * Math.sin(55 * t) : 0;
  if (k) {
    const opsi = opsiSprite(SKALA_PROPERTI.cakarBuka * pop, -0.5 * f, f > 0, 'telapak');
    gambarSpriteTangga(ctx, 'turun.properti.cakar-naga-buka', punggung.x + getar, punggung.y, opsi);
  } else {
    // The closed claw turns with the body's angle, while the open one above keeps a fixed tilt.
    const opsi = opsiSprite(SKALA_PROPERTI.cakar * pop, -2.33 * f + sudut, f > 0, 'genggam');
    gambarSpriteTangga(ctx, 'turun.properti.cakar-naga-genggam', kenop.x + getar, kenop.y + 1, opsi);
  }
};
