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

/** A plain stone's length and height and the joint round it, in metres; and the stones' three tones. */
const BATU = { panjang: 1.2, tinggi: 0.62, nat: 0.04 };
const WARNA_BATU = ['rgba(255,232,200,.13)', 'rgba(255,232,200,.2)', 'rgba(255,214,170,.28)'];

/** The wall in flat stones, for the quality that cannot afford its pattern. */
export function gambarBatuPolos({ ctx, kam, lereng }: Lukisan) {
  const { panjang, tinggi, nat } = BATU;
  const tebal = (tinggi - 2 * nat) * kam.skala();
  for (let nada = 0; nada < WARNA_BATU.length; nada++) {
    ctx.beginPath();
    for (let kolom = Math.floor((2 * kam.kiri()) / panjang) - 2; kolom * panjang < 2 * kam.kanan(); kolom++) {
      const x = (kolom * panjang) / 2 + nat;
      const ujung = x + panjang - 2 * nat;
      const tanahKiri = lereng.tinggiTanah(x);
      const tanahKanan = lereng.tinggiTanah(ujung);
      // Odd rows begin at the odd half stones.
      for (let baris = kolom & 1; ; baris += 2) {
        const turun = 0.5 + baris * tinggi;
        const kiri = kam.keY(tanahKiri - turun);
        const kanan = kam.keY(tanahKanan - turun);
        if (!(Math.min(kiri, kanan) < kam.H)) break;
        if (Math.abs((kolom * 73) ^ (baris * 151)) % WARNA_BATU.length !== nada) continue;
        ctx.moveTo(kam.keX(x), kiri);
        ctx.lineTo(kam.keX(ujung), kanan);
        ctx.lineTo(kam.keX(ujung), kanan + tebal);
        ctx.lineTo(kam.keX(x), kiri + tebal);
      }
    }
    ctx.fillStyle = WARNA_BATU[nada];
    ctx.fill();
  }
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
