/*
 * Paints the shadow lane in layers: the pool, the disc above it, then the chain and the grasping
 * hand. They all find the pool through one function, so they agree on its place without passing it
 * along. The scratch points are overwritten by each use, and their values have to be read before
 * the next call that fills them.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import { ambilSprite } from '../../aset/pemuat';
import { keadaanTangga as S } from '../../keadaan';
import { garisi, jalurElips } from '../../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../../seni/sprite';
import { putarDari, setelTitik, titikBaru } from '../geometri';
import { garisiPudar, opsiSprite, pudarkan } from '../lukis';
import { PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti } from './tipe';

// A pool of shadow follows him down the stair. A chain runs from its disc to his waist, and an arm to his foot.

export const WARNA_BAYANG = { kolam: '#1E0A33', tepi: '#B266FF', pendar: '#8E44D8', sulur: '#6A2AB8' } as const;

const TANGAN = 'turun.properti.tangan-bayang-genggam';
/** The disc's height above its pool, and the length of a link. */
const TINGGI_CAKRAM = 16;
const JARAK_MATA = 13;

const kolam = titikBaru();
const pinggang = titikBaru();
const pergelangan: [number, number] = [0, 0];

/**
 * Uses his point on the stair, without hop or sway, so the pool stays on the ground while he
 * shakes. Flow 0 lies 84 to the side and 30 down, flow 1 lies 44 and 46.
 */
const ukurKolam = (f: number, k: number) => setelTitik(kolam, S.vis.bx - f * (84 - 40 * k), S.vis.by + 30 + 16 * k);

export const gambarKolam: PelukisProperti = (ctx, { k, pop }, { f }, t) => {
  const { x, y } = ukurKolam(f, k);
  pudarkan(ctx, 0.92);
  jalurElips(ctx, x, y, 30 * pop, 9 * pop);
  ctx.fillStyle = WARNA_BAYANG.kolam;
  ctx.fill();
  jalurElips(ctx, x, y, (30 + 2.5 * Math.sin(6 * t + k)) * pop, 9 * pop);
  garisi(ctx, 3, WARNA_BAYANG.tepi);
  ctx.restore();
  // The glow strokes the rim's path again, since restoring a context keeps the path. The blend
  // mode is still set on return, so the caller must restore it.
  ctx.globalCompositeOperation = 'lighter';
  garisiPudar(ctx, 7, WARNA_BAYANG.pendar, 0.35);
};

export const gambarCakram: PelukisProperti = (ctx, { k, pop }, { f }, t) => {
  const { x, y } = ukurKolam(f, k);
  const id = k ? 'turun.properti.cakram-bayang-miring' : 'turun.properti.cakram-bayang-depan';
  const opsi = opsiSprite(SKALA_PROPERTI.cakram * (k ? 0.8 : 1) * pop, 0.25 * Math.sin(2.2 * t));
  gambarSpriteTangga(ctx, id, x, y - TINGGI_CAKRAM + 3 * Math.sin(3 * t + k), opsi);
};

/** It sags, except in a duel: then it is taut and trembles. Every other link is seen edge-on. */
const gambarRantai: PelukisProperti = (ctx, { k, pop }, host, t) => {
  const awal = putarDari(pinggang, host.pinggang, 3 * host.f, 2, host.sudut);
  // This call also fills kolam, which the next line reads, so the two cannot change places.
  const akhirX = ukurKolam(host.f, k).x;
  const akhirY = kolam.y - TINGGI_CAKRAM;
  const lewatX = (awal.x + akhirX) / 2 + (S.adu.on ? 1.2 * Math.sin(60 * t + k) : 0);
  const lewatY = (awal.y + akhirY) / 2 + (S.adu.on ? 0 : 12 + 4 * Math.sin(4 * t + k));
  jalurLengkung(ctx, awal.x, awal.y, lewatX, lewatY, akhirX, akhirY);
  garisiPudar(ctx, 8, WARNA_BAYANG.sulur, 0.35);

  // At least three links, however short the chain; a straight distance of 100 gives 7.
  const jumlah = Math.max(3, Math.floor(Math.hypot(akhirX - awal.x, akhirY - awal.y) / JARAK_MATA));
  for (let i = 0; i < jumlah; i++) {
    const bagian = (i + 0.5) / jumlah;
    // The curve's tangent at this link runs from (x0, y0) to (x1, y1).
    const x0 = campur(awal.x, lewatX, bagian);
    const y0 = campur(awal.y, lewatY, bagian);
    const x1 = campur(lewatX, akhirX, bagian);
    const y1 = campur(lewatY, akhirY, bagian);
    const opsi = opsiSprite(SKALA_PROPERTI.rantai * pop, Math.atan2(y1 - y0, x1 - x0));
    // Has to follow opsiSprite, which sets sy back to 1 in the shared record.
    opsi.sy = i % 2 ? 0.38 : 1;
    gambarSpriteTangga(ctx, PROPERTI_LAJUR.turun3, campur(x0, x1, bagian), campur(y0, y1, bagian), opsi);
  }
};

const gambarTangan: PelukisProperti = (ctx, { k, pop }, { kaki0, kaki1, f }) => {
  const { x, y } = ukurKolam(f, k);
  const kaki = k ? kaki1 : kaki0;
  const opsi = opsiSprite(SKALA_PROPERTI.tanganBayang * pop, -0.2 * f, f < 0, 'pusat');
  // Finds where the wrist falls once the hand is on the foot, so that the arm can end there. The
  // same options then draw the hand, and must not be rebuilt in between.
  const { 0: ujungX, 1: ujungY } = titikSpriteTangga(TANGAN, 'bawahTengah', kaki.x, kaki.y - 2, opsi, pergelangan);
  jalurLengkung(ctx, x, y - 4, (x + ujungX) / 2 - 8 * f, (y + ujungY) / 2 + 6, ujungX, ujungY);
  garisi(ctx, 9);
  garisi(ctx, 6, '#2A1046');
  garisi(ctx, 2, WARNA_BAYANG.sulur);
  gambarSpriteTangga(ctx, TANGAN, kaki.x, kaki.y - 2, opsi);
};

export const gambarJerat: PelukisProperti = (ctx, properti, host, t) => {
  gambarRantai(ctx, properti, host, t);
  // The hand and its arm wait until the hand's sprite can be had; the chain does not depend on it.
  if (ambilSprite(TANGAN)) gambarTangan(ctx, properti, host, t);
};
