import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { campur } from '../../../shared/kurva';
import { PANJANG } from '../../../shared/lomba';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  isiGarisLomba,
  type OpsiTeksLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { xHidungPacu3 } from '../jalur/pose';
import type { KeadaanPacu3 } from '../keadaan';
import { PALET_PACU3 as PALET } from '../palet';
import { gambarSeniPacu3, type PoseGapura } from '../seni/daftar';
import { KAKI_GAPURA_PACU3, PIKSEL_PER_METER_PACU3, Y_AIR_PACU3 } from '../tetapan';
import { meterDiHidung } from './geser';

const { kakiDepanY, kakiBelakangY, dxPerDy } = KAKI_GAPURA_PACU3;

export interface GapuraPacu3 {
  readonly label: 'START' | 'FINIS';
  readonly m: number;
  /** Where its line crosses the leading boat's lane, and where its front foot stands. */
  xGaris: number;
  x: number;
}

/** Where the line of the gate whose front foot stands at `kaki` runs at a height of the stage. */
export const xGarisGapuraPacu3 = (kaki: number, y: number): number => kaki - (kakiDepanY - y) * dxPerDy;

const GAPURA: readonly GapuraPacu3[] = [
  { label: 'START', m: 0, xGaris: 0, x: 0 },
  { label: 'FINIS', m: PANJANG, xGaris: 0, x: 0 },
];
const terlihat: GapuraPacu3[] = [];

/** The gates in sight. A gate's line meets the leading nose when the race reaches its metre. The list is reused. */
export function daftarGapuraPacu3(pentas: { readonly keadaan: KeadaanPacu3 }): readonly Readonly<GapuraPacu3>[] {
  const { keadaan } = pentas;
  const tertinggal = keadaan.gap < 0 && keadaan.fase !== 'siap';
  const terdepan = tertinggal && xHidungPacu3(pentas, 'mundur') > xHidungPacu3(pentas, 'maju') ? 'mundur' : 'maju';
  let jumlah = 0;
  for (const gapura of GAPURA) {
    gapura.xGaris = xHidungPacu3(pentas, terdepan) + (gapura.m - meterDiHidung(keadaan)) * PIKSEL_PER_METER_PACU3;
    gapura.x = gapura.xGaris + (kakiDepanY - Y_AIR_PACU3[terdepan]) * dxPerDy;
    if (gapura.x > -500 && gapura.x < 1420) terlihat[jumlah++] = gapura;
  }
  terlihat.length = jumlah;
  return terlihat;
}

const PUTUS = [14, 10];

/** The dashed line across the river between a gate's feet. */
export function gambarGarisPutusPacu3(ctx: Ctx, kaki: number, warna: string) {
  ctx.save();
  ctx.setLineDash(PUTUS);
  ctx.lineCap = 'butt';
  ctx.lineWidth = 5;
  ctx.strokeStyle = warna;
  jalurGaris(ctx, xGarisGapuraPacu3(kaki, kakiBelakangY), kakiBelakangY, kaki, kakiDepanY);
  ctx.stroke();
  ctx.restore();
}

const PUNCAK = { belakang: 240, depan: 400 };
const TANPA_GARIS: OpsiTeksLomba = { tebal: 0, bayang: false };

function gambarLentera(ctx: Ctx, kiri: number, kanan: number, bagian: number) {
  const y = campur(PUNCAK.belakang, PUNCAK.depan, bagian) + 30;
  gambarElipsLomba(ctx, campur(kiri, kanan, bagian), y, 8, 11, PALET.emas, 2);
}

function gambarBelakang(ctx: Ctx, { x, label = 'FINIS' }: PoseGapura) {
  const kiri = xGarisGapuraPacu3(x, kakiBelakangY);
  gambarGarisPutusPacu3(ctx, x, label === 'FINIS' ? PALET.putih : 'rgba(255,255,255,.75)');
  gambarPelatLomba(ctx, kiri - 6, PUNCAK.belakang, 12, kakiBelakangY - PUNCAK.belakang, 4, '#9C6B3A', 3);
  jalurGaris(ctx, kiri, PUNCAK.belakang + 8, x, PUNCAK.depan + 8);
  isiGarisLomba(ctx, null, 10, '#7A4F2A');
  taruhLomba(ctx, (kiri + x) / 2, 360);
  ctx.transform(1, (PUNCAK.depan - PUNCAK.belakang) / (x - kiri), 0, 1, 0, 0);
  gambarPelatLomba(ctx, -96, -32, 192, 64, 8, PALET.krem, 3);
  gambarPelatLomba(ctx, -90, -26, 180, 52, 6, null, 3, PALET.pitaTuan);
  tulisTeksLomba(ctx, label, 0, 1, 38, label === 'START' ? '#2E6F8E' : '#B24A12', TANPA_GARIS);
  ctx.restore();
  gambarLentera(ctx, kiri, x, 0.2);
  gambarLentera(ctx, kiri, x, 0.8);
}

/** One layer of a gate. The boats pass between its two. */
export function gambarGapuraPacu3(ctx: Ctx, pose: PoseGapura) {
  if (gambarSeniPacu3('gapura', ctx, pose)) return;
  if (pose.lapis === 'belakang') return gambarBelakang(ctx, pose);
  gambarPelatLomba(ctx, pose.x - 8, PUNCAK.depan, 16, kakiDepanY - PUNCAK.depan, 5, '#B07A45', 3);
  gambarElipsLomba(ctx, pose.x, PUNCAK.depan, 12, 8, PALET.emas, 3);
}
