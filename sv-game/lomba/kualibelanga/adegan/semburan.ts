/*
 * Holds the looks of the sprays as data and turns most of them into emitters with the same
 * parameters: stage, place and an optional count. Each emitter hands its look to the shared
 * particle engine, so a change in `RUPA` reaches every caller of that spray. Dust has its own
 * function because its direction and strength depend on the caller.
 */
import { type OpsiSemburLomba, semburPartikelLomba } from '../../mesin/efek';
import type { PentasLomba } from '../../mesin/pentas';
import { PALET_KUALIBELANGA as PALET } from '../palet';

// The night market's sprays.

const ATAS = -Math.PI / 2;

// biome-ignore format: a look on two lines
const RUPA = {
  debu: { j: 'asap', w: ['#D8C08A', '#C9A36B', '#E9D6A8'], sudut: 1.1 * Math.PI, sebar: 0.5, v0: 60, v1: 220,
    ay: -40, drag: 0.92, umur0: 0.35, umur1: 0.8, u0: 6, u1: 12, uAkhir: 22, a: 0.9 },
  asapKipas: { j: 'asap', w: ['#BDB3A8', '#D9CFC3', '#FF9F5A'], sudut: -0.15, sebar: 0.35, v0: 120, v1: 260,
    ay: -60, drag: 0.93, umur0: 0.5, umur1: 1, u0: 8, u1: 14, uAkhir: 30, a: 0.85 },
  bara: { w: ['#FF8A3D', '#FFC24A', '#FF5A1F'], sudut: -0.3, sebar: 0.5, v0: 160, v1: 320,
    ay: -120, drag: 0.95, umur0: 0.4, umur1: 0.8, u0: 2, u1: 3.5 },
  remah: { w: ['#FFF6E0', '#F2E2B8', '#E8CF95'], sudut: ATAS, sebar: 1.2, v0: 120, v1: 300,
    ay: 900, umur0: 0.4, umur1: 0.7, u0: 2.5, u1: 4.5 },
  bulu: { j: 'bulu', w: ['#FFFFFF', '#F2EEE9'], sudut: ATAS, sebar: 1.4, v0: 60, v1: 200,
    ay: 120, drag: 0.94, umur0: 0.8, umur1: 1.4, u0: 6, u1: 9 },
  percikRoda: { j: 'percik', w: [PALET.emas, '#FFFFFF', '#FFB347'], sudut: 1.05 * Math.PI, sebar: 0.4, v0: 200, v1: 420,
    ay: 500, umur0: 0.2, umur1: 0.4, u0: 2, u1: 3 },
  minyak: { w: ['#FFD875', '#E8B23A'], sudut: ATAS, sebar: 1, v0: 80, v1: 220,
    ay: 700, umur0: 0.3, umur1: 0.6, u0: 3, u1: 5 },
  bintangMaju: { j: 'bintang', w: [PALET.emas, PALET.kualiTerang, '#FFFFFF'], sudut: Math.PI, sebar: 0.35,
    v0: 220, v1: 420, ay: 40, u0: 4, u1: 7 },
  bintangMundur: { j: 'bintang', w: ['#FFFFFF', PALET.belangaTerang], sudut: Math.PI, sebar: 0.7,
    v0: 160, v1: 380, ay: 300, u0: 5, u1: 9 },
} as const satisfies Record<string, OpsiSemburLomba>;
/**
 * Mirrors the dust about the vertical: 1.1π points left and slightly up, -0.1π right and up by the
 * same slope, as y grows downwards on the canvas.
 */
const DEBU_KANAN: OpsiSemburLomba = { ...RUPA.debu, sudut: -0.1 * Math.PI };

/**
 * Binds a look and a default count. The default applies only when the count is left out; a 0 is
 * passed on as 0.
 */
const semburan =
  (rupa: OpsiSemburLomba, bawaan: number) =>
  (pentas: PentasLomba, x: number, y: number, n = bawaan) =>
    semburPartikelLomba(pentas, x, y, n, rupa);

export const asapKipasLomba = semburan(RUPA.asapKipas, 3);
export const baraLomba = semburan(RUPA.bara, 2);
export const remahKerupukLomba = semburan(RUPA.remah, 6);
export const buluSoangLomba = semburan(RUPA.bulu, 4);
export const percikRodaLomba = semburan(RUPA.percikRoda, 3);
export const cipratMinyakLomba = semburan(RUPA.minyak, 6);
export const bintangMajuLomba = semburan(RUPA.bintangMaju, 8);
export const bintangMundurLomba = semburan(RUPA.bintangMundur, 10);

/** Dust that rises to the left, or with a `sisi` from 0 up to the right. */
export function debuLomba(pentas: PentasLomba, x: number, y: number, n = 6, sisi = -1, kuat = 1) {
  // Only the sign of `sisi` counts, not its size. The landing after a toss calls this once for
  // each side with a strength of 1.6, while a plain hop uses 0.6.
  semburPartikelLomba(pentas, x, y, n, sisi < 0 ? RUPA.debu : DEBU_KANAN, kuat);
}
