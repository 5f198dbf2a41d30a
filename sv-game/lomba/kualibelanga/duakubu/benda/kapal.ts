// The cracker airship. Its origin is the bottom of its basket.
import type { Tim } from '../../../../shared/tim';
import { type Ctx, gambarElipsLomba, gambarPelatLomba, isiGarisLomba } from '../../../mesin/kanvas';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { TINGGI_PELARI_DUAKUBU } from '../tetapan';
import { ambilSeni, gambarSeni, type SeniDuaKubu, seniTim, xTitik, yTitik } from './seni';

export interface OpsiKapal {
  /** The basket is full of crackers. */
  isi?: boolean;
  /** The envelope with its ropes is the back; a runner stands between the two. */
  lapis?: 'semua' | 'depan' | 'belakang';
  /** The length of the ropes, and how far the envelope is beside the basket. */
  tali?: number;
  dxSel?: number;
}

export const KAPAL_PENUH: OpsiKapal = { isi: true };
const LEBAR_SELUBUNG = 300;
/** The basket's rim above the foot of the runner in it. */
const BIBIR_DARI_KAKI = 84;
const WARNA_TALI = '#6B4A2B';

const seniSelubung = seniTim('kapal-selubung');

export function yBibirKapal(tim: Tim, s: number): number {
  const selubung = seniSelubung(tim);
  const bakul = ambilSeni('kapal-bakul');
  return selubung && bakul ? (yTitik(bakul, 'bibirKiri') * LEBAR_SELUBUNG * s) / selubung.w : -105 * s;
}

function gambarTali(ctx: Ctx, selubung: SeniDuaKubu, bakul: SeniDuaKubu, s: number, x: number, y: number) {
  const n = (LEBAR_SELUBUNG * s) / selubung.w;
  const { tali } = selubung.titik;
  const banyak = typeof tali === 'object' ? tali.length : 0;
  ctx.beginPath();
  for (let i = 0; i < banyak; i++) {
    const kiri = i < banyak / 2;
    const masuk = kiri ? 12 + 10 * i : -12 - 10 * (banyak - 1 - i);
    ctx.moveTo(x + xTitik(selubung, 'tali', i) * n, y + yTitik(selubung, 'tali', i) * n);
    ctx.lineTo(
      xTitik(bakul, kiri ? 'bibirKiri' : 'bibirKanan') * n + masuk * s,
      yTitik(bakul, 'bibirKiri') * n + 4 * s,
    );
  }
  isiGarisLomba(ctx, null, Math.max(1.5, 3.2 * s), WARNA_TALI);
}

export function gambarKapalKerupukDuaKubu(ctx: Ctx, tim: Tim, s: number, t: number, opsi: OpsiKapal) {
  const { isi = false, lapis = 'semua', tali = 120 * s, dxSel = 0 } = opsi;
  const selubung = seniSelubung(tim);
  const bakul = ambilSeni(isi ? 'kapal-bakul-kerupuk' : 'kapal-bakul');
  const bibir = yBibirKapal(tim, s);
  if (!selubung || !bakul) {
    if (lapis !== 'depan') gambarElipsLomba(ctx, dxSel, -280 * s, 150 * s, 50 * s, WARNA[tim].utama, 4);
    if (lapis !== 'belakang') gambarPelatLomba(ctx, -80 * s, bibir, 160 * s, -bibir, 20 * s, '#C98A47');
    return;
  }
  const n = (LEBAR_SELUBUNG * s) / selubung.w;
  if (lapis !== 'depan') {
    const y = bibir - tali + 2 * s * Math.sin(2.2 * t);
    gambarTali(ctx, selubung, bakul, s, dxSel, y);
    gambarSeni(ctx, selubung, dxSel, y, n);
  }
  if (lapis === 'belakang') return;
  gambarSeni(ctx, bakul, 0, 0, n);
  const putaran = Math.max(0.12, Math.abs(Math.cos(26 * t)));
  const x = xTitik(bakul, 'bibirKiri') * n - 8 * s;
  gambarSeni(ctx, ambilSeni('kapal-baling'), x, bibir + 34 * s, 0.75 * n, Math.PI / 2, putaran);
}

const tata: OpsiKapal & { s: number; dasar: number } = { s: 1, dasar: 0 };

/** The airship round a runner who is lifted so far. The answer is overwritten by the next call. */
export function tataKapalDorongDuaKubu(tim: Tim, angkat: number) {
  const maju = tim === 'maju';
  tata.s = maju ? 0.9 : 0.8;
  tata.dasar = -angkat - BIBIR_DARI_KAKI - yBibirKapal(tim, tata.s);
  // Under the HUD there is no room above him, so his envelope hangs low and behind.
  tata.tali = Math.max(28, TINGGI_PELARI_DUAKUBU[tim] + (maju ? 14 : -38) - BIBIR_DARI_KAKI);
  tata.dxSel = maju ? 0 : -112;
  return tata;
}
