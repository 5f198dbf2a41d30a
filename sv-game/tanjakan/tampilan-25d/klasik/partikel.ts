// Every short-lived speck of the view comes from one fixed pool.

import type { Ctx } from '../../../runtime/kanvas/jalur';
import { acakAntara } from '../../../shared/acak';
import { ambilKualitas25 } from '../../kanvas';
import { lukisPartikel } from './partikel-lukis';

/**
 * Upper limit for all quality levels, since the records are created once and then reused.
 */
const MAKS_PARTIKEL = 400;

export type JenisPartikel =
  'asap' | 'api' | 'teks' | 'debu' | 'percik' | 'hujan' | 'konfeti' | 'sprite' | 'tetes' | 'lumpur';

/**
 * Records are reused, so a field added here also needs a line in lahirkan, or a new particle
 * inherits the value of the one before it.
 */
const buatButir = () => ({
  hidup: false,
  jenis: 'debu' as JenisPartikel,
  t: 0,
  umur: 1,
  /** It lives on the screen (x, y; canvas units) and not in the world (u, v, z; metres). */
  layar: false,
  u: 0,
  v: 0,
  z: 0,
  du: 0,
  dv: 0,
  dz: 0,
  x: 0,
  y: 0,
  vx: 0,
  vy: 0,
  grav: 0,
  drag: 0,
  /** Size at birth and at death. */
  uk0: 0,
  uk1: 0,
  warna: '',
  a: 1,
  rot: 0,
  vr: 0,
  teks: '',
  /** A sprite and its scale. */
  id: '',
  k: 0,
  /** Lets a caller count its own share. */
  grup: '',
  /** Width of a rain streak. */
  tebal: 0,
});

export type ButirPartikel = ReturnType<typeof buatButir>;

/**
 * Sizes are given as ukuran and ukuran1; alive, kind and age are left out because birth sets them.
 */
export interface OpsiPartikel extends Partial<Omit<ButirPartikel, 'hidup' | 'jenis' | 't' | 'uk0' | 'uk1'>> {
  ukuran?: number;
  ukuran1?: number;
}

export interface OpsiSembur extends OpsiPartikel {
  /** Spread of the places, m, and of the speeds, m/s. */
  sebar?: number;
  laju?: number;
}

export interface Partikel25 {
  /**
   * The record returned belongs to the pool. It may be adjusted right after the call, but once it
   * dies or is replaced the same object is another particle.
   */
  pancar(jenis: JenisPartikel, opsi?: OpsiPartikel): ButirPartikel;
  /** The same at a point of the world, so that the options can be a constant. */
  pancarDi(jenis: JenisPartikel, opsi: OpsiPartikel, u: number, v: number, z: number): ButirPartikel;
  sembur(jenis: JenisPartikel, n: number, opsi?: OpsiSembur): void;
  perbarui(dt: number): void;
  gambar(ctx: Ctx, lapis?: 'dunia' | 'layar'): void;
  jumlah(): number;
  jumlahGrup(grup: string): number;
  hapus(): void;
}

export const acakRentang = acakAntara;

const TANPA_OPSI: OpsiSembur = {};

/**
 * Where || is used, 0 counts as not given: a life of 0 would break the age ratio when drawing, a
 * size of 0 the scale of a sprite, and a rot of 0 gets a random angle. With ?? a 0 is kept.
 */
function lahirkan(b: ButirPartikel, jenis: JenisPartikel, opsi: OpsiPartikel) {
  b.hidup = true;
  b.jenis = jenis;
  b.t = 0;
  b.umur = opsi.umur || 0.8;
  b.layar = opsi.layar ?? false;
  b.u = opsi.u ?? 0;
  b.v = opsi.v ?? 0;
  b.z = opsi.z ?? 0;
  b.du = opsi.du ?? 0;
  b.dv = opsi.dv ?? 0;
  b.dz = opsi.dz ?? 0;
  b.x = opsi.x ?? 0;
  b.y = opsi.y ?? 0;
  b.vx = opsi.vx ?? 0;
  b.vy = opsi.vy ?? 0;
  // Negative gravity lets smoke, fire and texts rise; the rest falls.
  b.grav = opsi.grav ?? (jenis === 'asap' || jenis === 'api' || jenis === 'teks' ? -0.2 : 9);
  b.drag = opsi.drag ?? 1.2;
  b.uk0 = opsi.ukuran || 8;
  b.uk1 = opsi.ukuran1 ?? (jenis === 'asap' || jenis === 'debu' ? 2.4 * b.uk0 : b.uk0);
  b.warna = opsi.warna ?? '#FFFFFF';
  b.a = opsi.a ?? 1;
  b.rot = opsi.rot || acakRentang(0, 6.28);
  b.vr = opsi.vr ?? acakRentang(-6, 6);
  b.teks = opsi.teks ?? '';
  b.id = opsi.id ?? '';
  b.k = opsi.k ?? 0;
  b.grup = opsi.grup ?? '';
  b.tebal = opsi.tebal ?? 0;
  return b;
}

function gerakkan(b: ButirPartikel, dt: number) {
  // Exponential damping gives the same slowdown for one long step as for several short ones; drag
  // 1.2 leaves about 30 % after a second.
  const f = Math.exp(-b.drag * dt);
  b.rot += b.vr * dt;
  if (b.layar) {
    b.vx *= f;
    // Screen y grows downwards, so gravity is added here and subtracted from dz below; the 60
    // scales it to canvas units.
    b.vy = b.vy * f + 60 * b.grav * dt;
    b.x += b.vx * dt;
    b.y += b.vy * dt;
    return;
  }
  b.du *= f;
  b.dv *= f;
  b.dz = b.dz * f - b.grav * dt;
  b.u += b.du * dt;
  b.v += b.dv * dt;
  b.z += b.dz * dt;
  // Rising particles are exempt and may start below the road without being thrown about.
  if (b.z < 0 && b.grav > 0) {
    b.z = 0;
    b.dz *= -0.25;
    b.du *= 0.5;
  }
}

export function buatPartikel25(): Partikel25 {
  const kolam = Array.from({ length: MAKS_PARTIKEL }, buatButir);
  let kursor = 0;

  /** A dead record within the quality's budget, else the one with the least life left. */
  function ambil() {
    const jatah = Math.min(MAKS_PARTIKEL, ambilKualitas25().partikel);
    // The search begins behind the last slot handed out, and the remainder keeps it in range if
    // the budget has shrunk. Live particles beyond a smaller budget play on to their end, but
    // their slots are not filled again.
    for (let i = 0; i < jatah; i++) {
      const slot = (kursor + i) % jatah;
      if (kolam[slot].hidup) continue;
      kursor = (slot + 1) % jatah;
      return kolam[slot];
    }
    let korban = kolam[0];
    for (let i = 1; i < jatah; i++) if (kolam[i].umur - kolam[i].t < korban.umur - korban.t) korban = kolam[i];
    return korban;
  }

  const pancar = (jenis: JenisPartikel, opsi: OpsiPartikel = TANPA_OPSI) => lahirkan(ambil(), jenis, opsi);

  function hitung(grup?: string) {
    let n = 0;
    for (const b of kolam) if (b.hidup && (grup === undefined || b.grup === grup)) n++;
    return n;
  }

  return {
    pancar,
    pancarDi(jenis, opsi, u, v, z) {
      // The place is written to the record after birth, so the caller's options stay unchanged and
      // can serve many particles.
      const b = pancar(jenis, opsi);
      b.u = u;
      b.v = v;
      b.z = z;
      return b;
    },
    sembur(jenis, n, opsi = TANPA_OPSI) {
      // The scatter is added to the position and speed in the options. With laju 5.5 the upward
      // speed gains 2.2 to 7.7, never less than 0, and a life of 2.8 s becomes 1.96 to 3.36 s, so
      // a burst does not vanish all at once.
      const { sebar = 0.4, laju = 3 } = opsi;
      for (let i = 0; i < n; i++) {
        const b = pancar(jenis, opsi);
        b.u += acakRentang(-sebar, sebar);
        b.v += acakRentang(-sebar, sebar);
        b.z += acakRentang(0, 0.6 * sebar);
        b.du += acakRentang(-laju, laju);
        b.dv += 0.6 * acakRentang(-laju, laju);
        b.dz += acakRentang(0.4 * laju, 1.4 * laju);
        b.umur *= acakRentang(0.7, 1.2);
      }
    },
    perbarui(dt) {
      for (const b of kolam) {
        if (!b.hidup) continue;
        b.t += dt;
        // A particle that reaches its age dies before it moves, so drawing sees only ages below
        // umur.
        b.hidup = b.t < b.umur;
        if (b.hidup) gerakkan(b, dt);
      }
    },
    // Without a layer the world's particles are drawn.
    gambar: (ctx, lapis) => lukisPartikel(ctx, kolam, lapis === 'layar'),
    jumlah: () => hitung(),
    jumlahGrup: hitung,
    hapus() {
      for (const b of kolam) b.hidup = false;
    },
  };
}
