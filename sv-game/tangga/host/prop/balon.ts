/*
 * Keeps a bunch of balloons for each shown balloon flow, moves them on springs and draws them with
 * their strings. The bunches live in S.vis.balon under the flow's id. The step creates, swings or
 * releases them, and the painter reads their offsets and sets their final places and tilts. A
 * bunch outlives its flow, rising and fading before it is removed from the map.
 */
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { PALET } from '../../gaya';
import { alfaArus } from '../../inti/arus';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, garisi } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { putarDari, setelTitik, titikBaru } from '../geometri';
import { opsiSprite, pudarkan } from '../lukis';
import type { TitikJangkarHost } from '../rig/tipe';
import { popArus, tanganTerangkat } from './kelompok';
import { adaSeniProperti, SKALA_PROPERTI } from './tabel';
import type { Balon, KelompokBalon, Properti } from './tipe';

// Each balloon hangs on a spring from the hand or the knob. When its flow ends it is let go and floats off.

const VARIAN_BALON = ['toska', 'emas', 'koral', 'toska-2', 'emas-2', 'koral-2'].map(
  (nama) => `naik.properti.balon-${nama}`,
);

/** The places at rest of the first flow's balloons, and of a later flow's. */
// biome-ignore format: a bunch a line
const SUSUN_BALON = [
  [[-24, -58], [0, -74], [24, -58]],
  [[-46, -44], [46, -44]],
];

/**
 * Sets both the fade and the removal, so a bunch has just become invisible when it is deleted.
 */
const LAMA_MELAYANG = 1.3;
/** A change of the hand's speed beyond this is a jump to another place, not a jerk. */
const SENTAK_MAKS = 1500;

const simpul = titikBaru();

function titikIkatBalon(host: TitikJangkarHost, sisi: number): TitikGambar {
  // With his hands down all the strings meet at the knob; otherwise the side chooses the hand, and
  // a middle balloon, with side 0, takes tangan1.
  if (!tanganTerangkat(host.keadaan)) return host.kenop;
  return sisi < 0 ? host.tangan0 : host.tangan1;
}

function tiup({ arus, k }: Readonly<Properti>, host: TitikJangkarHost): KelompokBalon {
  const ikat = titikIkatBalon(host, 0);
  // Flow 0 gets three balloons and later flows two. With id 4 and k 1 the indices are 11 % 6 = 5
  // and 12 % 6 = 0, so neighbours differ in look.
  const balon = SUSUN_BALON[Math.min(k, 1)].map(([ox, oy], j) => ({
    ...{ id: VARIAN_BALON[(2 * arus.id + j + 3 * k) % VARIAN_BALON.length], ox, oy, rx: 0, ry: -8, vx: 0, vy: 0 },
    ...{ ...ikat, ikat: { ...ikat }, iv: null, sudut: 0 },
  }));
  const kelompok = { arus, lepas: 0, balon };
  S.vis.balon.set(arus.id, kelompok);
  return kelompok;
}

/** When the hand jerks, the balloon stays behind. */
function tertinggal(balon: Balon, ikat: TitikGambar, dt: number) {
  // Needs a dt above 0, which gerakHost ensures by returning before the props step when dt is 0.
  const vx = (ikat.x - balon.ikat.x) / dt;
  const vy = (ikat.y - balon.ikat.y) / dt;
  const { iv } = balon;
  // There is no earlier speed on the first tick, so nothing is done. If the hand then gains 200
  // sideways, the balloon's own speed, which is relative to the hand, drops by 90.
  if (iv && Math.abs(vx - iv.x) + Math.abs(vy - iv.y) < SENTAK_MAKS) {
    balon.vx -= 0.45 * (vx - iv.x);
    balon.vy -= 0.45 * (vy - iv.y);
  }
  // Stored even after a jump, so that the next change is measured from the new speed.
  balon.iv = setelTitik(iv ?? titikBaru(), vx, vy);
  setelTitik(balon.ikat, ikat.x, ikat.y);
}

function ayun({ arus, daya }: Readonly<Properti>, kelompok: KelompokBalon, host: TitikJangkarHost, dt: number) {
  const sebar = 1 + 0.3 * daya + (S.adu.on ? 0.3 : 0);
  const kaku = S.adu.on ? 170 : 90;
  for (let j = 0; j < kelompok.balon.length; j++) {
    const balon = kelompok.balon[j];
    tertinggal(balon, titikIkatBalon(host, balon.ox), dt);
    const tujuX = host.f * balon.ox * sebar + 4 * Math.sin(1.6 * S.now + 1.9 * j + arus.id);
    const tujuY = balon.oy * sebar + 3 * Math.sin(2.3 * S.now + 1.3 * j);
    // A damped spring: the pull grows with the distance from the swaying rest place, and is
    // stiffer in a duel. The damping is light enough for the balloon to overshoot.
    balon.vx += ((tujuX - balon.rx) * kaku - 10 * balon.vx) * dt;
    balon.vy += ((tujuY - balon.ry) * kaku - 10 * balon.vy) * dt;
    balon.rx = jepit(balon.rx + balon.vx * dt, -140, 140);
    balon.ry = jepit(balon.ry + balon.vy * dt, -160, 60);
    setelTitik(balon, balon.ikat.x + balon.rx, balon.ikat.y + balon.ry);
  }
}

function melayang(kelompok: KelompokBalon, dt: number) {
  // Notes the time of release once; later ticks keep it, as the fade is counted from it.
  kelompok.lepas ||= S.now;
  if (S.now - kelompok.lepas > LAMA_MELAYANG) S.vis.balon.delete(kelompok.arus.id);
  for (const balon of kelompok.balon) {
    balon.vy -= 170 * dt;
    balon.vx *= 0.985;
    setelTitik(balon, balon.x + balon.vx * dt, balon.y + balon.vy * dt);
  }
}

function masihTampil({ arus }: KelompokBalon, tampil: readonly Readonly<Properti>[]): boolean {
  for (const properti of tampil) if (properti.lajur === 'naik1' && properti.arus.id === arus.id) return true;
  return false;
}

export function langkahBalon(tampil: readonly Readonly<Properti>[], host: TitikJangkarHost, dt: number) {
  for (const properti of tampil) {
    if (properti.lajur !== 'naik1' || !adaSeniProperti('naik1')) continue;
    const kelompok = S.vis.balon.get(properti.arus.id) ?? tiup(properti, host);
    // A restored round brings the same flow as a new record.
    kelompok.arus = properti.arus;
    // A flow that is shown again takes its bunch back, even while it is floating off.
    kelompok.lepas = 0;
    ayun(properti, kelompok, host, dt);
  }
  // Removing the current entry while a Map is being walked is allowed, so melayang can delete the
  // bunch it was given.
  for (const kelompok of S.vis.balon.values()) if (!masihTampil(kelompok, tampil)) melayang(kelompok, dt);
}

const ukurSimpul = (balon: Balon, pop: number) => putarDari(simpul, balon, 0, 21 * pop, balon.sudut);

function jalurTaliLepas(ctx: Ctx, balon: Balon, j: number, t: number) {
  balon.sudut = jepit(0.004 * balon.vx, -0.4, 0.4);
  const { x, y } = ukurSimpul(balon, 1);
  jalurLengkung(ctx, x, y, x + 5 * Math.sin(6 * t + j), y + 12, x - 3 * Math.sin(5 * t + j), y + 24);
}

/** The string trails behind a moving balloon; in a duel it is taut. */
function jalurTaliTerikat(ctx: Ctx, balon: Balon, ikat: TitikGambar, pop: number, goyang: number) {
  setelTitik(balon, ikat.x + balon.rx, ikat.y + balon.ry);
  // The balloon leans along its string: at an offset of (24, -58) the angle is about 0.39, and the
  // tilt about 0.33.
  balon.sudut = 0.85 * jepit(Math.atan2(balon.rx, -balon.ry), -0.7, 0.7);
  const { x, y } = ukurSimpul(balon, pop);
  const kendur = S.adu.on ? 0 : 0.6;
  // With no slack this bend point lies midway between hand and knot, which makes the string
  // straight.
  const lewatX = campur(ikat.x, x, 0.5) - kendur * (0.05 * balon.vx + goyang);
  const lewatY = campur(ikat.y, y, 0.5) - kendur * (0.05 * balon.vy - 5);
  jalurLengkung(ctx, ikat.x, ikat.y, lewatX, lewatY, x, y);
}

export function gambarSemuaBalon(ctx: Ctx, host: TitikJangkarHost, t: number) {
  for (const { arus, lepas, balon } of S.vis.balon.values()) {
    const pop = lepas ? 1 : popArus(arus);
    const pekat = lepas ? jepitSatu(1 - (t - lepas) / LAMA_MELAYANG) : alfaArus(arus);
    if (pekat <= 0.01) continue;
    pudarkan(ctx, pekat);
    for (let j = 0; j < balon.length; j++) {
      if (lepas) jalurTaliLepas(ctx, balon[j], j, t);
      else jalurTaliTerikat(ctx, balon[j], titikIkatBalon(host, balon[j].ox), pop, 3 * Math.sin(2 * t + j));
      garisi(ctx, 2.6);
      garisi(ctx, 1.1, PALET.tutup);
    }
    // Comes after the strings, which must first set the places and tilts, and so covers their
    // upper ends.
    for (const { id, x, y, sudut } of balon)
      gambarSpriteTangga(ctx, id, x, y, opsiSprite(SKALA_PROPERTI.balon * pop, sudut));
    ctx.restore();
  }
}
