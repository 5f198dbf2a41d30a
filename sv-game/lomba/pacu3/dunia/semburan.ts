import { type OpsiSemburLomba, semburPartikelLomba } from '../../mesin/efek';
import type { PentasLomba } from '../../mesin/pentas';
import { PALET_PACU3 as PALET } from '../palet';

// The river's sprays. `kuat` is a factor on their speed.

const ATAS = -Math.PI / 2;

// biome-ignore format: a look on two lines
const RUPA = {
  ciprat: { w: [PALET.buih, '#BFF3EC', '#8FE3D8'], sebar: 0.7, v0: 80, v1: 240,
    ay: 900, drag: 0.97, umur0: 0.3, umur1: 0.6, u0: 2, u1: 4 },
  buih: { j: 'asap', w: [PALET.buih, '#E3FBF6', '#CDF5EE'], sudut: Math.PI, sebar: 0.45, v0: 40, v1: 160,
    ay: 0, drag: 0.9, umur0: 0.4, umur1: 0.9, u0: 5, u1: 9, uAkhir: 16, a: 0.95 },
  percik: { j: 'percik', w: [PALET.buih, '#BFF3EC', '#7FDCD0'], sudut: ATAS, sebar: 1.1, v0: 200, v1: 520,
    ay: 1100, drag: 0.97, umur0: 0.5, umur1: 0.9, u0: 3, u1: 6 },
} as const satisfies Record<string, OpsiSemburLomba>;
const BUIH_KANAN: OpsiSemburLomba = { ...RUPA.buih, sudut: 0 };
const ciprat: OpsiSemburLomba = { ...RUPA.ciprat };

/** Droplets; a `condong` above 0 tilts them towards the bow. */
export function cipratAirPacu3(pentas: PentasLomba, x: number, y: number, n = 4, kuat = 1, condong = 0) {
  ciprat.sudut = ATAS + 0.6 * condong;
  semburPartikelLomba(pentas, x, y, n, ciprat, kuat);
}

/** Foam that drifts to the left, or with an `arah` from 0 up to the right. */
export function buihPacu3(pentas: PentasLomba, x: number, y: number, n = 3, arah = -1, kuat = 1) {
  semburPartikelLomba(pentas, x, y, n, arah < 0 ? RUPA.buih : BUIH_KANAN, kuat);
}

export function percikBesarPacu3(pentas: PentasLomba, x: number, y: number, n = 12, kuat = 1) {
  semburPartikelLomba(pentas, x, y, n, RUPA.percik, kuat);
}
