/*
 * Draws the wind as gusts, whirls and small charms on a flat ellipse round the waist. One routine
 * computes the whole orbit and keeps the half it is asked for, so the back and front painters
 * share all the geometry. They need the same time within a frame, or the halves would not meet.
 */
import { PALET } from '../../gaya';
import type { TitikGambar } from '../../jalur';
import { pijar } from '../../seni/cap';
import { type Ctx, SEPUTARAN } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { garisiPudar, opsiSprite, pudarkan } from '../lukis';
import { PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti, Properti } from './tipe';

// The wind circles his waist: the far half of its orbit is drawn behind him, the near half before him.

const PUSARAN = [1, 2, 3].map((nomor) => `naik.properti.pusaran-${nomor}`);
const RUAS_EMBUSAN = 14;

/**
 * As y grows downwards, a sine of 0 or more is the lower, near half. An angle passes for just one
 * value of depan, so nothing is drawn in both halves.
 */
const diParuh = (sudut: number, depan: boolean) => Math.sin(sudut) >= 0 === depan;
const lebarOrbit = (k: number) => 50 + 9 * k;
const dalamOrbit = (k: number) => 15 + 3 * k;

function gambarEmbusan(ctx: Ctx, k: number, pusat: TitikGambar, t: number, depan: boolean) {
  for (let i = 0; i < 2; i++) {
    let tersambung = false;
    ctx.beginPath();
    for (let ruas = 0; ruas <= RUAS_EMBUSAN; ruas++) {
      const sudut = (4.2 + i) * t + 2.4 * i + k + (1.7 * ruas) / RUAS_EMBUSAN;
      const x = pusat.x + (lebarOrbit(k) + 6) * Math.cos(sudut);
      const y = pusat.y - 10 - 16 * i + (dalamOrbit(k) + 2) * Math.sin(sudut);
      // A line needs both its ends in the wanted half; otherwise the pen is lifted, and no stroke
      // cuts across the waist.
      if (tersambung && diParuh(sudut, depan)) ctx.lineTo(x, y);
      else ctx.moveTo(x, y);
      tersambung = diParuh(sudut, depan);
    }
    garisiPudar(ctx, 3.2, i ? '#9FF0FF' : '#FFFFFF', 0.55);
  }
}

function gambarPusaran(ctx: Ctx, { k, pop }: Readonly<Properti>, pusat: TitikGambar, t: number, depan: boolean) {
  for (let i = 0; i < PUSARAN.length; i++) {
    const sudut = 3.4 * t + (SEPUTARAN * i) / 3 + k;
    if (!diParuh(sudut, depan)) continue;
    const dekat = Math.sin(sudut);
    const keKiri = dekat > 0;
    // The slope of travel, taken without its left or right sense: the near half moves left, so
    // there the sprite is mirrored and the angle negated.
    const arah = Math.atan2(dalamOrbit(k) * Math.cos(sudut), Math.abs(lebarOrbit(k) * dekat));
    const opsi = opsiSprite(SKALA_PROPERTI.pusaran * (0.82 + 0.18 * dekat) * pop, keKiri ? -arah : arah, keKiri);
    pudarkan(ctx, 0.75 + 0.25 * dekat);
    gambarSpriteTangga(
      ctx,
      PUSARAN[i],
      pusat.x + lebarOrbit(k) * Math.cos(sudut),
      pusat.y - 6 + dalamOrbit(k) * dekat - 5 * i,
      opsi,
    );
    ctx.restore();
  }
}

function gambarOrbit(ctx: Ctx, properti: Readonly<Properti>, pusat: TitikGambar, t: number, depan: boolean) {
  const { k, pop } = properti;
  gambarEmbusan(ctx, k, pusat, t, depan);
  gambarPusaran(ctx, properti, pusat, t, depan);
  const sudut = -2.2 * t + k;
  // The first flow has no small charm in orbit, because its large one sits on the belly.
  if (!k || !diParuh(sudut, depan)) return;
  const opsi = opsiSprite(SKALA_PROPERTI.jimatKecil * pop, 2 * t);
  gambarSpriteTangga(
    ctx,
    'naik.properti.jimat-angin-miring',
    pusat.x + 60 * Math.cos(sudut),
    pusat.y - 34 + 18 * Math.sin(sudut),
    opsi,
  );
}

export const gambarAnginBelakang: PelukisProperti = (ctx, properti, host, t) =>
  gambarOrbit(ctx, properti, host.pinggang, t, false);

export const gambarJimatAngin: PelukisProperti = (ctx, properti, { perut, pinggang }, t) => {
  // Drawn before the front orbit, so that the wind passes over the charm.
  if (properti.k === 0) {
    pijar(ctx, perut.x, perut.y, 30 + 4 * Math.sin(6 * t), PALET.emasTerang, 0.55);
    gambarSpriteTangga(
      ctx,
      PROPERTI_LAJUR.naik3,
      perut.x,
      perut.y,
      opsiSprite(SKALA_PROPERTI.jimat * properti.pop, 1.2 * t),
    );
  }
  gambarOrbit(ctx, properti, pinggang, t, true);
};
