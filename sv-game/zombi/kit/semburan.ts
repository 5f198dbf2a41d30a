/*
 * Turns requests for dust, clods, sparks, steam and gusts into single particles for the effect
 * system. Each burst sets its look once with rupa, asks ambil how many particles it may have, then
 * fills in place and speed with lahir for each one. All of them draw on one budget, which
 * awalFrame has to refill every frame. Without fx the bursts emit nothing.
 */
import type { ColorRepresentation } from 'three';
import type { EfekPartikel, Partikel, Warna3 } from '../../runtime/tiga-d/partikel';
import { bersihkanKualitasZombi, FAKTOR_PARTIKEL_ZOMBI } from './kualitas';
import { WARNA_PARTIKEL_ZOMBI, WARNA_TIM_ZOMBI } from './palet';

/** From -0.5 to 0.5. */
export const acakTengah = () => Math.random() - 0.5;

/** Emitters that share a budget of particles a frame. `arah` is along z: 1 towards MULAI, -1 towards the kitchen. */
export interface SemburanZombi {
  /** The quality's factor. */
  readonly kali: number;
  /** Refills the budget. */
  awalFrame(): void;
  /**
   * What is left of this frame's budget, for callers that want to hold back.
   */
  sisa(): number;
  debu(x: number, y: number, z: number, n: number, arah?: number, warna?: Warna3, ukuran?: number): void;
  /** Clods out of the ground. */
  tanah(x: number, z: number, n: number, warna?: Warna3): void;
  kilau(x: number, y: number, z: number, n: number, warna?: Warna3, laju?: number, ukuran?: number): void;
  uap(x: number, y: number, z: number, n: number, warna?: Warna3, ukuran?: number, naik?: number, alfa?: number): void;
  /** Streaks of a gust along the road. */
  hembus(x: number, y: number, z: number, n: number, arah: number, warna?: Warna3, laju?: number, lebar?: number): void;
  /**
   * Takes nothing from the budget, but is left out once the budget is spent.
   */
  cincin(x: number, y: number, z: number, jari: number, detik?: number, warna?: ColorRepresentation): void;
  /**
   * Outside the budget; strength is capped at 40, and the lowest quality gets no flash.
   */
  nyala(x: number, y: number, z: number, kuat?: number, detik?: number, warna?: ColorRepresentation): void;
}

const { random, cos, sin, PI } = Math;

/** The one record that all particles are born through. */
const benih: Partikel = {};

/**
 * Must run before the burst's first lahir. What it sets stays on the shared record for the whole
 * burst and until the next call.
 */
function rupa(warna: Warna3, s0: number, s1: number, alfa: number, hambat: number, berat: number) {
  benih.c0 = benih.c1 = warna;
  benih.s0 = s0;
  benih.s1 = s1;
  benih.a = alfa;
  benih.drag = hambat;
  benih.grav = berat;
}

/**
 * Returns the same object each time, so its values hold only until the next call.
 */
function lahir(x: number, y: number, z: number, vx: number, vy: number, vz: number, umur: number): Partikel {
  benih.x = x;
  benih.y = y;
  benih.z = z;
  benih.vx = vx;
  benih.vy = vy;
  benih.vz = vz;
  benih.life = umur;
  return benih;
}

export function buatSemburan(
  { fx, kualitas }: { fx?: EfekPartikel | null; kualitas?: string },
  { jatahFrame = 60 } = {},
): SemburanZombi {
  const kali = FAKTOR_PARTIKEL_ZOMBI[bersihkanKualitasZombi(kualitas)];
  // With the default of 60 this gives 21, 42 or 60 particles a frame. The floor of 8 keeps small
  // budgets from vanishing at low quality.
  const jatah = Math.max(8, Math.round(jatahFrame * kali));
  let sisa = jatah;

  /** How many of n particles this frame still allows. */
  function ambil(n: number) {
    // While budget remains, a burst gets at least one particle: at low quality n = 1 gives 0.35,
    // rounds to 0 and is raised to 1, and n = 10 gives 4. The outer minimum keeps sisa from going
    // below 0.
    const boleh = fx ? Math.min(sisa, Math.max(1, Math.round(n * kali))) : 0;
    sisa -= boleh;
    return boleh;
  }

  return {
    kali,
    awalFrame() {
      sisa = jatah;
    },
    sisa: () => sisa,
    debu(x, y, z, n, arah = 0, warna = WARNA_PARTIKEL_ZOMBI.debu, ukuran = 0.7) {
      rupa(warna, 0.2, ukuran, 0.55, 2.4, -0.2);
      for (let i = ambil(n); i > 0; i--) {
        const dariX = x + 0.7 * acakTengah();
        const dariZ = z + arah * 0.4 * random();
        // With arah 0 the dust has no speed along z and starts right at z; with 1 or -1 it leaves
        // that way at 0.3 to 1.5.
        const vz = arah * (0.3 + 1.2 * random());
        fx?.dust.emit(lahir(dariX, y, dariZ, 1.6 * acakTengah(), 0.4 + 0.8 * random(), vz, 0.6 + 0.5 * random()));
      }
    },
    tanah(x, z, n, warna = WARNA_PARTIKEL_ZOMBI.tanah) {
      rupa(warna, 0.15, 0.5, 0.7, 1.2, 7);
      for (let i = ambil(n); i > 0; i--) {
        // A random heading and a speed of 1 to 3.2 spread the clods in a ring, thrown up at 2.2 to
        // 4.2.
        const sudut = 2 * PI * random();
        const v = 1 + 2.2 * random();
        fx?.dust.emit(lahir(x, 0.1, z, cos(sudut) * v, 2.2 + 2 * random(), sin(sudut) * v, 0.7 + 0.4 * random()));
      }
    },
    kilau(x, y, z, n, warna = WARNA_PARTIKEL_ZOMBI.lapar, laju = 3, ukuran = 0.16) {
      rupa(warna, ukuran, 0.3 * ukuran, 0.9, 1.5, 6);
      for (let i = ambil(n); i > 0; i--) {
        const sudut = 2 * PI * random();
        const dx = cos(sudut);
        const dz = sin(sudut);
        // At the default laju of 3, sparks fly outwards at 1.8 to 4.2 and up at 1.8 to 4.8. They
        // start 0.3 off the centre, already on their way out.
        const v = laju * (0.6 + 0.8 * random());
        const vy = laju * (0.6 + random());
        fx?.sparks.emit(
          lahir(x + 0.3 * dx, y + 0.4 * random(), z + 0.3 * dz, dx * v, vy, dz * v, 0.5 + 0.4 * random()),
        );
      }
    },
    uap(x, y, z, n, warna = WARNA_PARTIKEL_ZOMBI.uap, ukuran = 1.4, naik = 1.2, alfa = 0.5) {
      // Steam swells while the sparks shrink: the default goes from 0.49 to 1.4.
      rupa(warna, 0.35 * ukuran, ukuran, alfa, 1.2, -0.3);
      for (let i = ambil(n); i > 0; i--) {
        const dariX = x + 0.5 * acakTengah();
        const dariZ = z + 0.5 * acakTengah();
        const vy = naik * (0.6 + 0.8 * random());
        fx?.smoke.emit(lahir(dariX, y, dariZ, 0.8 * acakTengah(), vy, 0.8 * acakTengah(), 1.2 + 0.8 * random()));
      }
    },
    hembus(x, y, z, n, arah, warna = WARNA_PARTIKEL_ZOMBI.debu, laju = 6, lebar = 1.2) {
      rupa(warna, 0.15, 0.45, 0.45, 1.4, 0);
      for (let i = ambil(n); i > 0; i--) {
        const dariX = x + lebar * acakTengah();
        const dariY = y + 0.6 * acakTengah();
        // At the default laju of 6 the streaks run at 4.2 to 7.8, so they draw apart instead of
        // moving as one block.
        const vz = arah * laju * (0.7 + 0.6 * random());
        fx?.dust.emit(lahir(dariX, dariY, z, 0.8 * acakTengah(), 0.6 * acakTengah(), vz, 0.5 + 0.3 * random()));
      }
    },
    cincin(x, y, z, jari, detik = 0.5, warna = WARNA_TIM_ZOMBI.lapar.terang) {
      if (sisa > 0) fx?.ring(x, y, z, jari, detik, warna);
    },
    nyala(x, y, z, kuat = 30, detik = 0.35, warna = 0xffa040) {
      if (kualitas !== 'rendah') fx?.flash(x, y, z, Math.min(40, kuat), detik, warna);
    },
  };
}
