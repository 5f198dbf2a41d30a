// The vote that the control app shows off without a live: it is counted here, not by the service.
import { KENDARAAN_PER_TIM } from '../../../shared/tanjakan/kendaraan';
import { bersihkanTantanganGo } from '../../../shared/tanjakan/tantangan-go';
import type { KeadaanGo } from './bersihkan';

export interface GoDemo extends KeadaanGo {
  detik: number;
  /** Seconds since its start, and when it was won. */
  t: number;
  selesaiT?: number;
}

const LAMA_HITUNG = 3;
const LAMA_HASIL = 3;

export function buatGoDemo(aturanGo: unknown): GoDemo {
  const { kata, target, detik, hadiah } = bersihkanTantanganGo(aturanGo);
  const km = { maju: KENDARAAN_PER_TIM.maju[hadiah - 1], mundur: KENDARAAN_PER_TIM.mundur[hadiah - 1] };
  const awal = { hitung: LAMA_HITUNG, sisa: detik, maju: 0, mundur: 0, tAkhir: 0, t: 0 };
  return { id: 'demo', fase: 'hitung', tim: 'maju', kata, target, detik, km, ...awal };
}

/** How each view's votes come in, v seconds after the count-in. */
const JALAN = {
  '2.5d'(demo: GoDemo, v: number) {
    demo.maju = Math.min(demo.target, Math.floor(v * demo.target * 0.11));
    demo.mundur = Math.min(demo.target, Math.floor(v * demo.target * 0.085));
    if (demo.maju >= demo.target) demo.selesaiT ??= demo.t;
    demo.fase = demo.selesaiT === undefined ? 'jalan' : 'menang';
  },
  '2d'(demo: GoDemo, v: number) {
    demo.maju = Math.min(demo.target, Math.round(3 * v));
    demo.mundur = Math.min(demo.target, Math.round(2 * v));
    if (v >= demo.detik) demo.selesaiT = LAMA_HITUNG + demo.detik;
    demo.fase = demo.selesaiT === undefined ? 'jalan' : 'habis';
  },
};

/** False when it is over. */
export function majukanGoDemo(demo: GoDemo, dt: number, tampilan: keyof typeof JALAN): boolean {
  demo.t += dt;
  const v = demo.t - LAMA_HITUNG;
  if (v < 0) {
    demo.hitung = Math.ceil(-v);
    return true;
  }
  demo.sisa = Math.max(0, demo.detik - v);
  JALAN[tampilan](demo, v);
  return demo.selesaiT === undefined || demo.t - demo.selesaiT <= LAMA_HASIL;
}
