// The ground under the road and its wall, as the sprite and the vector road both need them.
import { ingat } from '../../runtime/kanvas/hafalan';
import { KEMIRINGAN_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Lukisan } from './lukisan';

/** Metres between the points of a line along the road. */
const LANGKAH = 0.5;

/** Adds the road's line, `naik` metres above it, to the current path; `dari` may lie above `ke`. */
export function telusuriJalan({ ctx, kam, lereng }: Lukisan, dari: number, ke: number, naik = 0) {
  const jumlah = Math.ceil(Math.abs(ke - dari) / LANGKAH);
  for (let i = 0; i <= jumlah; i++) {
    const x = i === jumlah ? ke : dari + Math.sign(ke - dari) * i * LANGKAH;
    ctx.lineTo(kam.keX(x), kam.keY(lereng.tinggiTanah(x) + naik));
  }
}

/** Fills all below the road, and leaves that as the current path. */
export function isiTubuhTanah(lukisan: Lukisan, warna: string) {
  const { ctx, kam } = lukisan;
  const kiri = Math.floor(kam.kiri());
  const kanan = kam.kanan() + LANGKAH;
  ctx.beginPath();
  telusuriJalan(lukisan, kiri, kanan);
  ctx.lineTo(kam.keX(kanan), kam.H + 10);
  ctx.lineTo(kam.keX(kiri), kam.H + 10);
  ctx.closePath();
  ctx.fillStyle = warna;
  ctx.fill();
}

/**
 * Fills the current path with stones whose rows rise with the slope, beginning `turun` metres under it. They are fixed
 * to the world, so that the wall passes by with the road on it. `skala` is screen pixels for one of the pattern.
 */
export function isiTalud({ ctx, kam }: Lukisan, pola: CanvasPattern | null, skala: number, turun: number) {
  if (!pola) return;
  ctx.save();
  ctx.transform(skala, -KEMIRINGAN_PENTOLDAKI * skala, 0, skala, kam.keX(0), kam.keY(-turun));
  ctx.fillStyle = pola;
  ctx.fill();
  ctx.restore();
}

/** Things along the road, in metres: the first, their distance, what stays free before the gate, and their reach. */
export interface Tonggak {
  awal: number;
  jarak: number;
  sisa: number;
  lebih: number;
}

export const PAPAN_METER: Tonggak = { awal: 50, jarak: 50, sisa: 0, lebih: 1 };
/** The fence leaves the start and the gate free. */
export const PAGAR = { awal: 1, sisa: 4 };

export const teksMeter = ingat((x: number) => `${x} m`);

/** Paints those that are in view. */
export function tiapTonggak(
  lukisan: Lukisan,
  { awal, jarak, sisa, lebih }: Tonggak,
  lukis: (lukisan: Lukisan, x: number, tinggi: number) => void,
) {
  const { kam, lereng } = lukisan;
  const pertama = awal + jarak * Math.max(0, Math.ceil((kam.kiri() - lebih - awal) / jarak));
  for (let x = pertama; x < lereng.P - sisa && x <= kam.kanan() + lebih; x += jarak) {
    lukis(lukisan, x, lereng.tinggiTanah(x));
  }
}
