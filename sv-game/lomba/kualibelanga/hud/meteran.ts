/*
 * Draws the two marks of the gap on the track: a tape between the runners with the metres on a
 * plate, and a plate at the right when the rival leads by more than the stage shows. Both turn
 * track positions into screen positions through the camera and read the gap from keadaan, and
 * neither changes the state of the race.
 */
import { keLayarLomba } from '../../mesin/efek';
import {
  gambarPitaMeteranLomba,
  METERAN_TERPENDEK,
  meteranTampilLomba,
  WARNA_METERAN_LOMBA,
} from '../../mesin/hud/meteran';
import { ingatMeter, jarakMeter, selebar, TEKS_TIPIS } from '../../mesin/hud/teks';
import { gambarPelatLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { sainganDiLuar } from '../saingan';
import {
  BATAS_LABEL_PENONTON_LOMBA,
  NAMA_PELARI_KUALIBELANGA,
  X_PELARI_LOMBA,
  Y_MISTAR_SELISIH_LOMBA,
} from '../tetapan';

// The marks of the gap that stand on the track.

const PITA = { tebal: 12, panjang: 8, pendek: 5 };
const X_PENUNJUK = 600;
const TITIK = { x: 0, y: 0 };

const teksPenunjuk = ingatMeter(`${NAMA_PELARI_KUALIBELANGA.mundur} +`, ' m ▶');

/** The label keeps clear of the hero; it stands above the crowd's name tags. */
function xLabel(kiri: number, kanan: number): number {
  // A label in the middle of a short tape would cover the hero or the name tags. It then moves to
  // 140 right of the hero or 60 past the tape's end, whichever is further. The cap of 660 lets the
  // plate, 104 wide, end at 712.
  const tengah = (kiri + kanan) / 2;
  const terhalang = tengah < BATAS_LABEL_PENONTON_LOMBA + 60 || Math.abs(tengah - X_PELARI_LOMBA) < 140;
  return Math.min(660, terhalang ? Math.max(X_PELARI_LOMBA + 140, kanan + 60) : tengah);
}

/** The tape measure between the two runners. */
export function gambarMeteranLomba(pentas: PentasKualibelanga) {
  if (!meteranTampilLomba(pentas)) return;
  // Both calls are handed the same TITIK, so the rival's x is taken out as a number before the
  // second call.
  const xSaingan = keLayarLomba(pentas, pentas.xSaingan(), Y_MISTAR_SELISIH_LOMBA, TITIK).x;
  const { x, y } = keLayarLomba(pentas, X_PELARI_LOMBA, Y_MISTAR_SELISIH_LOMBA, TITIK);
  const kiri = Math.min(x, xSaingan);
  const kanan = Math.max(x, xSaingan);
  if (kanan - kiri < METERAN_TERPENDEK) return;
  const { ctx } = pentas.konteks;
  gambarPitaMeteranLomba(ctx, kiri, kanan, y, PITA);
  const label = xLabel(kiri, kanan);
  gambarPelatLomba(ctx, label - 52, y - 68, 104, 34, 10, PALET.pelat, 3, WARNA_METERAN_LOMBA);
  tulisTeksLomba(ctx, jarakMeter(pentas.keadaan.gap), label, y - 50, 24, PALET.emasTerang, selebar(96));
}

/** Tells the rival's lead when it is more than the stage can show. */
export function gambarPenunjukSainganKualibelanga(pentas: PentasKualibelanga) {
  const { gap } = pentas.keadaan;
  if (gap >= 0 || !sainganDiLuar(gap)) return;
  const { ctx } = pentas.konteks;
  // Only the height follows the camera. The x stays fixed, so the plate spans 504 to 696 wherever
  // the rival is.
  const { y } = keLayarLomba(pentas, X_PENUNJUK, 280, TITIK);
  gambarPelatLomba(ctx, X_PENUNJUK - 96, y - 20, 192, 40, 12, PALET.pelat, 4, PALET.belanga);
  tulisTeksLomba(ctx, teksPenunjuk(gap), X_PENUNJUK, y, 20, PALET.belangaTerang, selebar(180, TEKS_TIPIS));
}
