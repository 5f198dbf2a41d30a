/*
 * Draws the rhinoceroses that push him, with dust at their feet, and the stars that circle over
 * him while he is a ball. The animal is placed by its forehead against his body, and its foot
 * point is worked out from that to seat the dust.
 */
import { PALET } from '../../gaya';
import { gambarBintang } from '../../seni/cap';
import { SEPUTARAN } from '../../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../../seni/sprite';
import { opsiSprite, pudarkan } from '../lukis';
import { R_BADAN_HOST } from '../rig/ukuran';
import { PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti, Properti } from './tipe';

const diKaki: [number, number] = [0, 0];

const opsiBadak = ({ k, pop }: Readonly<Properti>, f: number) =>
  opsiSprite(SKALA_PROPERTI.badak * (k ? 0.85 : 1) * pop, -0.3 * f, f < 0, 'dahiDorong');

/** The rhinoceros butts him from the step above; further ones queue up behind it. */
export const gambarBadak: PelukisProperti = (ctx, properti, { badan, f, keadaan }, t) => {
  const { k, daya } = properti;
  const ancang = 4 * Math.abs(Math.sin(7 * t + 1.3 * k)) * (1 + 0.5 * daya);
  // Flow 0 touches his body, closer in when he is a ball; a further flow stands 58 farther out and
  // 30 higher.
  const x = badan.x + f * (R_BADAN_HOST * (keadaan === 'bola' ? 0.88 : 1.02) + ancang + 58 * k);
  const y = badan.y + 6.6 - 30 * k;
  titikSpriteTangga(PROPERTI_LAJUR.turun2, 'bawahTengah', x, y, opsiBadak(properti, f), diKaki);
  const opsiDebu = opsiSprite(SKALA_PROPERTI.debu * (0.85 + 0.2 * Math.sin(9 * t + k)), 0, f > 0);
  pudarkan(ctx, 0.85);
  gambarSpriteTangga(ctx, 'turun.properti.debu-tiga', diKaki[0] + 26 * f, diKaki[1] - 6, opsiDebu);
  ctx.restore();
  // The options are built again because the dust has overwritten the shared record since the foot
  // was measured.
  gambarSpriteTangga(ctx, PROPERTI_LAJUR.turun2, x, y, opsiBadak(properti, f));
};

export const gambarBintangBola: PelukisProperti = (ctx, { k }, { badan, keadaan }, t) => {
  if (k || keadaan !== 'bola') return;
  for (let i = 0; i < 3; i++) {
    const sudut = 6 * t + (SEPUTARAN * i) / 3;
    gambarBintang(ctx, badan.x + 26 * Math.cos(sudut), badan.y - 40 + 7 * Math.sin(sudut), 7, sudut, PALET.emasTerang);
  }
};
