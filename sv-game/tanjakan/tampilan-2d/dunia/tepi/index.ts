// The two rows of props along the road's far edge. A slot's number decides all of it, so a metre always looks the same.
import { acakTetap, type Ctx, type Proyeksi2d } from '../../kuas';
import { pilih } from '../coret';
import type { KualitasDunia } from '../kamera';
import { zonaKe } from '../zona';
import { PROP_TEPI } from './prop';
import { TEPI_ZONA } from './tabel';

export interface InfoTepi {
  P: Proyeksi2d;
  W: number;
  /** The road in view, m. */
  x0: number;
  x1: number;
  hostX: number;
  /** The track's end and a zone's length, m. */
  ujung: number;
  panjangZ: number;
  /** The start zone's id. */
  awal: string;
  waktu: number;
  px: number;
  kual: KualitasDunia;
}

const JARAK_BARIS_A = 2.7;
const JARAK_BARIS_B = 2.4;
const BARIS_A = { daftar: 'a', jarak: JARAK_BARIS_A, skala: 1, peluang: 0.78, benih: 3, turun: 1, alfa: 1 } as const;
const BARIS_B = {
  daftar: 'b',
  jarak: JARAK_BARIS_B,
  skala: 0.78,
  peluang: 0.72,
  benih: 7,
  turun: -7,
  alfa: 0.92,
} as const;
/** Props this near the host fade, so that the car stands out. */
const DEKAT_M = 3.4;

function gambarBarisTepi(ctx: Ctx, info: InfoTepi, baris: typeof BARIS_A | typeof BARIS_B) {
  const { P } = info;
  const { jarak, benih } = baris;
  const alfa = ctx.globalAlpha;
  for (let k = Math.floor(info.x0 / jarak); k <= Math.ceil(info.x1 / jarak); k++) {
    if (acakTetap(k, benih, 1) > baris.peluang * info.kual.tepi) continue;
    const p = (k + 0.6 * (acakTetap(k, benih, 2) - 0.5)) * jarak;
    const x = P.sx(p);
    if (p < 1.5 || p > info.ujung + 0.5 || x < -260 || x > info.W + 260) continue;
    const { id } = zonaKe(Math.floor(p / info.panjangZ), info.awal);
    const prop = PROP_TEPI[pilih(TEPI_ZONA[id][baris.daftar], acakTetap(k, benih, 3))];
    ctx.globalAlpha = alfa * baris.alfa * Math.min(1, 0.55 + (0.45 * Math.abs(p - info.hostX)) / DEKAT_M);
    prop(ctx, x, P.syH(p, 0) + baris.turun, info.px * baris.skala, acakTetap(k, benih, 4), info.waktu, id === 'malam');
  }
  ctx.globalAlpha = alfa;
}

export function gambarTepiJalan(ctx: Ctx, info: InfoTepi): void {
  if (info.kual.tepi <= 0) return;
  if (info.kual.rinci) gambarBarisTepi(ctx, info, BARIS_B);
  gambarBarisTepi(ctx, info, BARIS_A);
}
