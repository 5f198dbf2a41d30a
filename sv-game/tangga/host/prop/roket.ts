/*
 * Draws the naik4 rockets on the host's back and supplies the first one's nozzle position to other
 * code. ukurRoket works out the strap point and, from the sprite's anchors, the nozzle;
 * gambarRoket then puts the flame at the nozzle and the body at the strap. Both points are shared
 * by all rockets, so ukurRoket must run before they are read and a result must not be kept across
 * calls.
 */
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import { pijar } from '../../seni/cap';
import { gambarSpriteTangga, titikSpriteTangga } from '../../seni/sprite';
import { putarDari, setelTitik, titikBaru } from '../geometri';
import { opsiSprite } from '../lukis';
import type { TitikJangkarHost } from '../rig/tipe';
import { PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti } from './tipe';

const API = [1, 2, 3, 4].map((nomor) => `naik.properti.api-${nomor}`);

const sabuk = titikBaru();
const nosel = titikBaru();
const hasil: [number, number] = [0, 0];

const spriteRoket = (k: number) => (k ? 'naik.properti.roket-ransel-2' : PROPERTI_LAJUR.naik4);
/** In flight the rocket lies along his back; otherwise it stands upright on it. */
const sudutRoket = ({ sudut, f, keadaan }: TitikJangkarHost) => sudut + (keadaan === 'roket' ? 0 : -1.35 * f);

const opsiRoket = (host: TitikJangkarHost, k: number, pop: number) =>
  opsiSprite(SKALA_PROPERTI.roket * (k ? 0.88 : 1) * pop, sudutRoket(host), host.f < 0, 'sabuk');

/** Sets `sabuk` and `nosel` for the lane's rocket k. */
function ukurRoket(host: TitikJangkarHost, k: number): TitikGambar {
  // A further rocket sits 6 to the side and 14 lower, an offset that is turned with the body.
  putarDari(sabuk, host.punggung, k ? -6 * host.f : 0, k ? 14 : 0, host.sudut);
  // Measured with pop 1, so the nozzle point does not shift while the rocket is still growing.
  titikSpriteTangga(spriteRoket(k), 'nosel', sabuk.x, sabuk.y, opsiRoket(host, k, 1), hasil);
  return setelTitik(nosel, hasil[0], hasil[1]);
}

/** Where the first rocket's exhaust leaves it. The record is refilled by the next call. */
export const titikNoselRoket = (): TitikGambar | null => S.vis.titik && ukurRoket(S.vis.titik, 0);

export const gambarRoket: PelukisProperti = (ctx, { k, pop, daya }, host, t) => {
  const { x, y } = ukurRoket(host, k);
  // Runs from 1 to 1.65, the latter at full pull in a duel.
  const besar = 1 + 0.35 * daya + (S.adu.on ? 0.3 : 0);
  const kedip = 0.5 + 0.5 * Math.sin(37 * t + 2 * k);
  pijar(ctx, x, y, 26 * besar, '#FFBE50', 0.7);
  const opsiApi = opsiSprite(SKALA_PROPERTI.api * besar * pop, sudutRoket(host), host.f < 0, 'sambung');
  opsiApi.sx = 0.9 + 0.25 * kedip;
  opsiApi.sy = 0.9 + 0.1 * kedip;
  // Four frames at 14 a second; the next rocket is two frames ahead, so neighbouring flames
  // differ. The body comes last and covers the joint.
  gambarSpriteTangga(ctx, API[(Math.floor(14 * t) + 2 * k) % API.length], x, y, opsiApi);
  gambarSpriteTangga(ctx, spriteRoket(k), sabuk.x, sabuk.y, opsiRoket(host, k, pop));
};
