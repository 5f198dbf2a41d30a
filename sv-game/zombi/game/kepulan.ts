/*
 * Throws up dust and sparks at the zombie's place on the road, read from `S` at the moment of each
 * burst. Every kind has one particle template, whose colour and size stay while place, speed and
 * life are drawn anew before each emission.
 */
import type { EfekPartikel, Partikel, Warna3 } from '../../runtime/tiga-d/partikel';
import type { KeadaanZombi } from '../inti';
import { acakTengah } from '../kit';

const { random, cos, sin, PI } = Math;

const debu = ([r, g, b]: Warna3, ukuran: number): Partikel => ({
  c0: [r, g, b],
  c1: [1.1 * r, 1.1 * g, 1.1 * b],
  s0: 0.2,
  s1: ukuran,
  a: 0.55,
  drag: 2.4,
  grav: -0.2,
});

const percik = (warna: Warna3): Partikel => ({ c0: warna, c1: warna, s0: 0.18, s1: 0.05, a: 1, drag: 1.5, grav: 6 });

/**
 * The chance for each step, not for each second: at 60 steps a second it makes about 11 puffs.
 */
const PELUANG_DEBU_DORONG = 0.18;
/**
 * The road runs towards negative z, so -1 points ahead of the zombie.
 */
const DEPAN = -1;
const BELAKANG = 1;

/** The dust and sparks round the zombie that belong to no scene. */
export function buatKepulanZombi(fx: EfekPartikel, S: KeadaanZombi) {
  const debuLapar = debu([1, 0.8, 0.55], 0.5);
  const debuKebun = debu([0.6, 0.82, 0.5], 0.5);
  const debuKena = debu([0.78, 0.66, 0.5], 0.7);
  const percikMental = percik([0.7, 1.1, 1.6]);
  const percikBonus = percik([0.8, 1.3, 1.8]);

  // `arah` sets both the side on which the dust starts and the way it drifts, so it moves away
  // from him.
  function kepulkan(benih: Partikel, banyak: number, arah: number) {
    for (let i = 0; i < banyak; i++) {
      benih.x = S.x + 0.7 * acakTengah();
      benih.y = 0.08;
      benih.z = -S.pos + arah * (0.15 + 0.3 * random());
      benih.vx = 1.6 * acakTengah();
      benih.vy = 0.4 + 0.8 * random();
      benih.vz = arah * (0.3 + 0.8 * random());
      benih.life = 0.6 + 0.5 * random();
      fx.dust.emit(benih);
    }
  }

  function percikkan(benih: Partikel, banyak: number, tinggi: number) {
    for (let i = 0; i < banyak; i++) {
      // One angle serves place and speed, so the sparks fly outwards from a ring round him.
      const sudut = 2 * PI * random();
      const laju = 2 + 3 * random();
      benih.x = S.x + 0.4 * cos(sudut);
      benih.y = tinggi + 0.6 * random();
      benih.z = -S.pos + 0.4 * sin(sudut);
      benih.vx = laju * cos(sudut);
      benih.vy = 2 + 3 * random();
      benih.vz = laju * sin(sudut);
      benih.life = 0.6 + 0.4 * random();
      fx.sparks.emit(benih);
    }
  }

  return {
    kena: () => kepulkan(debuKena, 10, DEPAN),
    mental: () => percikkan(percikMental, 16, 1),
    bonus: () => percikkan(percikBonus, 24, 0.8),
    /** Once a step. */
    dorongan() {
      if (S.fase !== 'main') return;
      // A push forward raises dust behind him, a push back raises it in front.
      if (S.dorongLapar && random() < PELUANG_DEBU_DORONG) kepulkan(debuLapar, 1, BELAKANG);
      if (S.dorongKebun && random() < PELUANG_DEBU_DORONG) kepulkan(debuKebun, 1, DEPAN);
    },
  };
}

export type KepulanZombi = ReturnType<typeof buatKepulanZombi>;
