// A building's part in the end of a round. Coordinates are pixels from its base point; up is negative.
import { acakTetap } from '../../kuas';

export const WARNA_PESTA: readonly string[] = ['#FF5A5A', '#FFD23F', '#4FC3F7', '#7BE06B', '#C77DFF', '#FF9A3D'];
export const LAMA_GUNCANG = 0.9;

export interface KeadaanGedung {
  mode: 'utuh' | 'ledak' | 'rayakan';
  /** Seconds in this mode. */
  t: number;
  /** `r` is a piece's size and `w` its spin. */
  puing: { x: number; y: number; vx: number; vy: number; r: number; w: number; rot: number }[];
  /** `c` is a piece's colour and `f` its phase. */
  konfeti: { x: number; y: number; vy: number; w: number; c: string; f: number }[];
}

export const buatKeadaanGedung = (): KeadaanGedung => ({ mode: 'utuh', t: 0, puing: [], konfeti: [] });

export function pulihkanGedung(st: KeadaanGedung): void {
  Object.assign(st, buatKeadaanGedung());
}

export function ledakkanGedung(st: KeadaanGedung, benih = 1): void {
  if (st.mode === 'ledak') return;
  pulihkanGedung(st);
  st.mode = 'ledak';
  st.puing = Array.from({ length: 26 }, (_, i) => {
    const acak = (k: number) => acakTetap(i, benih, k);
    const sudut = Math.PI * (0.15 + 0.7 * acak(1));
    const laju = 160 + 260 * acak(2);
    return {
      x: 200 * acak(4) - 100,
      y: -40 - 60 * acak(5),
      vx: Math.cos(sudut) * laju * (acak(3) < 0.5 ? -1 : 1),
      vy: -Math.sin(sudut) * laju,
      r: 5 + 11 * acak(6),
      w: 6 * acak(7),
      rot: 0,
    };
  });
}

export function rayakanGedung(st: KeadaanGedung, benih = 1): void {
  if (st.mode === 'rayakan') return;
  pulihkanGedung(st);
  st.mode = 'rayakan';
  st.konfeti = Array.from({ length: 60 }, (_, i) => {
    const acak = (k: number) => acakTetap(i, benih, k);
    return {
      x: 380 * acak(1) - 190,
      y: -230 - 120 * acak(2),
      vy: 40 + 70 * acak(3),
      w: 6 + 6 * acak(4),
      c: WARNA_PESTA[i % WARNA_PESTA.length],
      f: 6 * acak(5),
    };
  });
}

export function perbaruiGedung(st: KeadaanGedung, dt: number): void {
  if (st.mode === 'utuh') return;
  st.t += dt;
  for (const satu of st.puing) {
    satu.x += satu.vx * dt;
    satu.y += satu.vy * dt;
    satu.vy += 520 * dt;
    satu.rot += satu.w * dt;
    if (satu.y <= 0) continue;
    satu.y = 0;
    satu.vy *= -0.25;
    satu.vx *= 0.6;
  }
  for (const satu of st.konfeti) {
    satu.y += satu.vy * dt;
    satu.x += 18 * Math.sin(2 * st.t + satu.f) * dt;
    if (satu.y >= 0) satu.y = -260;
  }
}

/** The camera shake that an explosion asks for, 0 to 1. */
export const guncangGedung = ({ mode, t }: KeadaanGedung): number =>
  mode === 'ledak' ? Math.max(0, 1 - t / LAMA_GUNCANG) : 0;
