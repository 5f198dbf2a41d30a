/*
 * Draws the lead bar from back to front: the two team colours meeting at a split, the meters at
 * both ends, the knob with the lead, and a blinking star during a clash. The gap sets the split;
 * the knob follows it but stops short of the meter texts, so the two can part at a large lead.
 */
import {
  gambarPelatLomba,
  isiGarisLomba,
  jalurBintangLomba,
  jalurKotakBulatLomba,
  type OpsiTeksLomba,
  tulisTeksLomba,
  ukurTeksLomba,
} from '../kanvas';
import { jepitLomba, type PentasLomba, skalaSelisihLomba } from '../pentas';
import { KOTAK_BILAH_LOMBA } from '../tetapan';
import { angkaMeter, teksUnggul } from './teks';

const { x0: KIRI, x1: KANAN, kenop: KENOP } = KOTAK_BILAH_LOMBA;
const TEBAL = KOTAK_BILAH_LOMBA.y1 - KOTAK_BILAH_LOMBA.y0;
const WARNA_SAMA = '#6B5A7A';
const METER_KIRI: OpsiTeksLomba = { align: 'left', tebal: 3.5 };
const METER_KANAN: OpsiTeksLomba = { align: 'right', tebal: 3.5 };
const PX_METER = 18;
const TEKS_KENOP: OpsiTeksLomba = { maksW: 106 };

function gambarBatang({ keadaan, konteks: { ctx }, rupa }: PentasLomba, y: number, belah: number) {
  ctx.save();
  // The plate in one team's colour also leaves the path for the clip, which keeps the other team's
  // fill and the gloss inside the rounded ends.
  gambarPelatLomba(ctx, KIRI, y, KANAN - KIRI, TEBAL, TEBAL / 2, rupa.warnaTim.mundur.utama, 0);
  ctx.clip();
  ctx.fillStyle = rupa.warnaTim.maju.utama;
  ctx.fillRect(KIRI, y, belah - KIRI, TEBAL);
  ctx.fillStyle = 'rgba(255,255,255,.22)';
  ctx.fillRect(KIRI, y, KANAN - KIRI, 0.4 * TEBAL);
  ctx.restore();
  // The outline waits until the clip is gone, or its outer half would be cut off.
  jalurKotakBulatLomba(ctx, KIRI, y, KANAN - KIRI, TEBAL, TEBAL / 2);
  isiGarisLomba(ctx, null, 4, rupa.palet.garis);
  tulisTeksLomba(ctx, angkaMeter(keadaan.meter.maju), KIRI + 12, y + TEBAL / 2, PX_METER, rupa.palet.putih, METER_KIRI);
  tulisTeksLomba(
    ctx,
    angkaMeter(keadaan.meter.mundur),
    KANAN - 12,
    y + TEBAL / 2,
    PX_METER,
    rupa.palet.putih,
    METER_KANAN,
  );
}

function gambarKenop({ keadaan: { gap }, konteks: { ctx }, rupa }: PentasLomba, x: number, y: number) {
  // A gap under 0.05 either way counts as level, so tiny changes of sign don't flip the knob's
  // colour.
  const sama = Math.abs(gap) < 0.05;
  const warna = sama ? WARNA_SAMA : rupa.warnaTim[gap > 0 ? 'maju' : 'mundur'].utama;
  gambarPelatLomba(ctx, x - KENOP.w / 2, y - KENOP.h / 2, KENOP.w, KENOP.h, 14, warna, 4, rupa.palet.garis);
  tulisTeksLomba(ctx, sama ? 'SAMA' : teksUnggul(gap), x, y + 1, 24, rupa.palet.putih, TEKS_KENOP);
}

/** The lead stays clear of what a team has pushed, however large it is. */
const ruangMeter = (meter: number) => 18 + ukurTeksLomba(angkaMeter(meter), PX_METER) + KENOP.w / 2;

/** Who leads and by how much, as a bar whose top is at `y`; it shakes and sparks in a clash. */
export function gambarBilahSelisihLomba(pentas: PentasLomba, y: number) {
  const { ctx } = pentas.konteks;
  const { gap, adu, now } = pentas.keadaan;
  const goyang = adu.on ? 4 * Math.sin(50 * now) : 0;
  // A scaled gap of 0.5 puts the split at 360 + 158 = 518. The shake is added after the clamp, so
  // a clash can carry it up to 4 beyond the limits.
  const belah = jepitLomba(360 + 316 * skalaSelisihLomba(gap), 32, 688) + goyang;
  const atas = y + 0.3 * goyang;
  gambarBatang(pentas, atas, belah);
  const { maju, mundur } = pentas.keadaan.meter;
  gambarKenop(pentas, jepitLomba(belah, KIRI + ruangMeter(maju), KANAN - ruangMeter(mundur)), atas + TEBAL / 2);
  // The star is shown in every other twelfth of a second: at 0.20 s the floor is 2 and it is
  // drawn, at 0.10 s it is 1 and it is not.
  if (!adu.on || Math.floor(12 * now) % 2 !== 0) return;
  jalurBintangLomba(ctx, belah, atas - 4, 10, 6 * now, 4, 0.35);
  isiGarisLomba(ctx, pentas.rupa.palet.emasTerang, 2);
}
