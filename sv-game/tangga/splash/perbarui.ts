/*
 * Moves the cards in S.splash on by one step: it ages them, drops the dead, ranks each side and
 * lets facing cards make room and spark. The order matters: ranks are taken from the survivors,
 * and duel follows from both sides' ranks, while reading time still counts by the rank of the step
 * before.
 */
import { campur } from '../../runtime/kanvas/easing';
import type { Sisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import { sisipkanUrut } from '../hud/urut';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { type OpsiSembur, semburPartikel } from '../partikel/sembur';
import { SPLASH_TAMPIL_MAKS, WAKTU_MASUK_TIER } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { pasanganDuel, titikDuel } from './duel';
import { pekatJudulSinema } from './gambar/papan';
import { belumDibaca, dibawahPodium, lanjutkanGiliran, ulangiKartu } from './giliran';
import { masihTinggal } from './tetapan';

/** How fast a card ages once it has lost its place among those drawn. */
const LAJU_TERSISIH = 3;
const JEDA_PERCIK = 0.14;
const PERCIK: OpsiSembur = {
  ...{ j: 'bintang', w: ['#FFFFFF', PALET.emasTerang, PALET.naikTerang, PALET.turunTerang] },
  ...{ v0: 140, v1: 380, ay: -80, u0: 6, u1: 11, umur0: 0.3, umur1: 0.55 },
};

function tuakan(dt: number) {
  let hidup = 0;
  const tertutup = pekatJudulSinema() > 0.5 || dibawahPodium();
  for (const kartu of S.splash) {
    if (kartu.urut === 0 && !tertutup && kartu.t > WAKTU_MASUK_TIER[kartu.tier]) kartu.dibaca += dt;
    kartu.t += dt * kartu.ts;
    kartu.pop = Math.max(0, kartu.pop - 4 * dt);
    kartu.kilauEmas = Math.max(0, kartu.kilauEmas - 0.8 * dt);
    kartu.hidup &&= kartu.t < kartu.dur;
    if (kartu.hidup) {
      S.splash[hidup++] = kartu;
      continue;
    }
    // The key may already belong to a newer card of this sender, whose combo must go on.
    if (S.combo.get(kartu.kunciLencana)?.s === kartu) S.combo.delete(kartu.kunciLencana);
    if (belumDibaca(kartu)) ulangiKartu(kartu);
  }
  // The survivors have moved to the front in their old order. Cutting before the turn goes on
  // means that no card added there can be cut off.
  S.splash.length = hidup;
  lanjutkanGiliran();
}

const peringkat: KartuSplash[] = [];
/**
 * Tier decides last: a tier 1 card that stays ranks above a tier 4 card that is leaving.
 */
const lebihUtama = (a: KartuSplash, b: KartuSplash) =>
  Number(masihTinggal(b)) - Number(masihTinggal(a)) ||
  Number(belumDibaca(b)) - Number(belumDibaca(a)) ||
  b.tier - a.tier;

/** Ranks a side's cards, of equal ones the newer first. True when the side has a main card. */
function urutkan(sisi: Sisi, dt: number): boolean {
  peringkat.length = 0;
  for (let i = S.splash.length - 1; i >= 0; i--) {
    if (S.splash[i].sisi === sisi) sisipkanUrut(peringkat, S.splash[i], lebihUtama);
  }
  for (let i = 0; i < peringkat.length; i++) {
    const kartu = peringkat[i];
    const tuju = Math.min(i, SPLASH_TAMPIL_MAKS - 1);
    kartu.urut = i;
    // Below 0 means never ranked: such a card takes its place without sliding. Others cover about
    // 12% of the gap in 1/60 s.
    kartu.urutVis = kartu.urutVis < 0 ? tuju : campur(kartu.urutVis, tuju, 1 - Math.exp(-8 * dt));
    if (i >= SPLASH_TAMPIL_MAKS) kartu.ts = Math.max(kartu.ts, LAJU_TERSISIH);
  }
  return peringkat.length > 0 && masihTinggal(peringkat[0]);
}

function percikkan(dt: number) {
  const pasangan = pasanganDuel();
  S.duelT = pasangan ? S.duelT - dt : 0;
  if (!pasangan || S.duelT > 0) return;
  // Adding keeps the overshoot: from -0.01 the next wait is 0.13 s. Without a pair duelT is 0, so
  // a new pair sparks on its first step.
  S.duelT += JEDA_PERCIK;
  const { x, y } = titikDuel(pasangan, 46);
  semburPartikel(x, y, true, Math.round(4 * faktorKualitas()) + 2, PERCIK);
}

/** One step of the cards' lives, ranks and duel. */
export function perbaruiSplash(dt: number) {
  tuakan(dt);
  const adaNaik = urutkan('naik', dt);
  const adaTurun = urutkan('turun', dt);
  for (const kartu of S.splash) {
    // Going from 0 to 1 takes 0.2 s. A leaving card without an opponent keeps its value and does
    // not slide back on its way out.
    if (kartu.sisi === 'naik' ? adaTurun : adaNaik) kartu.duel = Math.min(1, kartu.duel + 5 * dt);
    else if (masihTinggal(kartu)) kartu.duel = Math.max(0, kartu.duel - 5 * dt);
  }
  percikkan(dt);
}
