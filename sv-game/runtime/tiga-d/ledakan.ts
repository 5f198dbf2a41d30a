/*
 * Turns one explosion into a burst of particles: fire, smoke, sparks and debris, closed by one
 * shock ring and one flash of light. Each of the first three loops refills its module-level record
 * and hands it to `emit`, so a pool must have taken the values by the time `emit` returns. Power
 * raises counts, sizes and most speeds, each by its own curve.
 */
import type { ColorRepresentation } from 'three';
import { acakAntara } from '../../shared/acak';
import type { Partikel } from './kolam-partikel';
import type { EfekPartikel } from './partikel';

const u = Math.random;

// One record for each kind, filled anew for every particle: an explosion of hundreds leaves no garbage.
const api: Partikel = { c0: [3, 2, 0.9], c1: [1.4, 0.25, 0.05], drag: 3.2, grav: -2 };
const asap: Partikel = { c0: [0.28, 0.25, 0.23], c1: [0.55, 0.53, 0.52], a: 0.78, drag: 1.4, grav: -1.4 };
/**
 * Sparks keep these sizes at any power; fire and smoke get `s0` and `s1` per explosion.
 */
const percik: Partikel = { s0: 0.28, s1: 0.08, c0: [4, 3, 1.4], c1: [2, 0.5, 0.1], drag: 1.2, grav: 22 };

/** An explosion of the power `daya`, thrown towards -x when `arah` is below 0 and towards +x when it is above. */
export function ledakkan(
  fx: EfekPartikel,
  x: number,
  y: number,
  z: number,
  daya: number,
  arah: number,
  warnaPuing?: ColorRepresentation,
): void {
  // Linear in power, but capped at three times the base: 46 gives 23 at power 0.5, and 138 instead
  // of 230 at power 5.
  const banyak = (dasar: number) => Math.min(3 * dasar, Math.round(dasar * daya));
  const akar = Math.sqrt(daya);

  api.x = x;
  api.y = y + 0.4;
  api.s0 = 1.6 * daya ** 0.4;
  api.s1 = 3.6 * akar;
  for (let i = banyak(46); i > 0; i--) {
    // Half a turn only, so the sine is never negative and nothing starts downwards.
    const sudut = Math.PI * u();
    const laju = (6 + 16 * u()) * akar;
    api.z = z + acakAntara(-0.5, 0.5);
    api.vx = 0.9 * laju * Math.cos(sudut) + 5 * arah;
    api.vy = laju * Math.sin(sudut);
    api.vz = acakAntara(-3, 3);
    api.life = 0.45 + 0.5 * u();
    fx.fire.emit(api);
  }

  asap.y = y + 0.6;
  asap.s0 = 2.2 * daya ** 0.4;
  asap.s1 = 8 * akar;
  for (let i = banyak(28); i > 0; i--) {
    const sudut = Math.PI * u();
    const laju = (2 + 7 * u()) * akar;
    asap.x = x + acakAntara(-1, 1);
    asap.z = z + acakAntara(-1, 1);
    asap.vx = laju * Math.cos(sudut) + 2.5 * arah;
    asap.vy = laju * Math.sin(sudut) + 3;
    asap.vz = acakAntara(-1, 1);
    asap.life = 2.2 + 1.8 * u();
    fx.smoke.emit(asap);
  }

  percik.x = x;
  percik.y = y + 0.4;
  percik.z = z;
  for (let i = banyak(60); i > 0; i--) {
    const sudut = Math.PI * u();
    const laju = 14 + 26 * u();
    percik.vx = laju * Math.cos(sudut) + 8 * arah;
    percik.vy = laju * Math.sin(sudut);
    percik.vz = acakAntara(-5, 5);
    percik.life = 0.5 + 0.6 * u();
    fx.sparks.emit(percik);
  }

  for (let i = banyak(14); i > 0; i--) {
    // `??` lets black, the number 0, count as a given colour.
    const warna = warnaPuing ?? (u() < 0.5 ? 0x6b4a2c : 0x3a3a3a);
    // With `arah` 0 only the even scatter of -4 to 4 is left.
    const vx = arah * (4 + 10 * u()) + acakAntara(-4, 4);
    fx.debris.emit(
      x + acakAntara(-0.5, 0.5),
      y + 0.5,
      z + acakAntara(-1, 1),
      vx,
      7 + 12 * u(),
      acakAntara(-2.5, 2.5),
      0.18 + 0.3 * u(),
      warna,
      2.6,
    );
  }

  fx.ring(x, y + 1, z + 0.5, 6 * daya ** 0.45, 0.55);
  fx.flash(x, y + 2, z + 3, 90 * daya ** 0.4, 0.4);
}
