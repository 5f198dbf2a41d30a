import { campur, jepitSatu } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import type { Sisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import { titikBadanHost } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import type { Ctx } from '../seni/kanvas';
import { pudarkan } from './lukis';

const JARI = 84;
/**
 * The host has the colour of several that push him, so he gets a pale ground and they a dark rim. The ring between has the
 * colour of the side that pushes harder.
 */
const warnaSorot = (sisi: Sisi): readonly (readonly [number, string])[] => [
  [0, '#FFFDF0'],
  [0.5, 'rgba(255,246,200,.92)'],
  [0.56, '#FFFFFF'],
  [0.59, PALET[`${sisi}Terang`]],
  [0.73, PALET[sisi]],
  [0.76, 'rgba(42,16,40,.7)'],
  [1, 'rgba(42,16,40,0)'],
];

const cakram = hafalkan((sisi: Sisi) => {
  const ctx = buatPermukaan(2 * JARI, 2 * JARI);
  const gradien = ctx.createRadialGradient(JARI, JARI, 0, JARI, JARI, JARI);
  for (const [letak, warna] of warnaSorot(sisi)) gradien.addColorStop(letak, warna);
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, 2 * JARI, 2 * JARI);
  return ctx.canvas;
});

const ramai = { nilai: 0, pada: 0 };

/** From 0 to 1 as the running flows grow from two to four. It follows them softly. */
export function ramaiHost(): number {
  ramai.nilai = campur(ramai.nilai, jepitSatu((S.arus.length - 2) / 2), jepitSatu(5 * Math.abs(S.now - ramai.pada)));
  ramai.pada = S.now;
  return ramai.nilai;
}

/** A spotlight between the host and the props behind him, by which he is found in a crowd. In the world. */
export function gambarSorotRamai(ctx: Ctx, kadar: number) {
  if (kadar < 0.02) return;
  const { x, y } = titikBadanHost();
  pudarkan(ctx, kadar);
  ctx.drawImage(cakram(S.laju.turun > S.laju.naik ? 'turun' : 'naik'), x - JARI, y - JARI - 4);
  ctx.restore();
}
