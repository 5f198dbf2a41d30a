/*
 * Places the start and finish gates along the track and draws them, with installed sprite art if
 * there is some and with plain shapes otherwise. Positions are worked out anew in each drawing
 * pass from the metres run and the leader's nose, so the gates slide past as the race goes on. One
 * pass draws what stands behind the runners and another what stands in front. Both refill the same
 * module-level records, so a caller must not keep them.
 */
import { ALAMAT_WEB } from '../../../shared/alamat-web';
import { PANJANG } from '../../../shared/lomba';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  type OpsiTeksLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { presetKualitasLomba } from '../../mesin/pentas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  PIKSEL_PER_METER_KUALIBELANGA,
  TEPI_LINTASAN_LOMBA,
  X_PELARI_LOMBA,
  Y_TANAH_PELARI_LOMBA,
  Y_TANAH_SAINGAN_LOMBA,
} from '../tetapan';
import { cobaSeniKualibelanga, jarakHidungLomba, type PoseGapura, seniTerpasangKualibelanga } from '../tokoh/seni';

interface Gapura {
  label: PoseGapura['label'];
  /** Where its line crosses the leader's lane, and where its front foot stands. */
  x: number;
  kaki: number;
}

const START: Gapura = { label: 'START', x: 0, kaki: 0 };
const FINIS: Gapura = { label: 'FINIS', x: 0, kaki: 0 };
const HANYA_START = [START];
const KEDUANYA = [START, FINIS];

function tempatkan(gapura: Gapura, x: number, tanah: number) {
  // The line's place and the foot's can differ, as the art may set its foot elsewhere; without art
  // they are the same.
  gapura.x = x;
  gapura.kaki = seniTerpasangKualibelanga.gapura?.kakiX(x, tanah) ?? x;
}

/** The gates, placed so that the finish reaches the leader's nose as time runs out. Every call refills the records. */
export function posisiGapuraKualibelanga(pentas: PentasKualibelanga): readonly Readonly<Gapura>[] {
  const { fase, gap, rata } = pentas.keadaan;
  // The rival counts as leader only if the gap is negative and he is also drawn ahead of the
  // runner, so the gates do not change lanes before the picture shows the overtaking.
  const sainganDepan = fase !== 'siap' && gap < 0 && pentas.xSaingan() > X_PELARI_LOMBA;
  const hidung = (sainganDepan ? pentas.xSaingan() : X_PELARI_LOMBA) + jarakHidungLomba(sainganDepan);
  const tanah = sainganDepan ? Y_TANAH_SAINGAN_LOMBA : Y_TANAH_PELARI_LOMBA;
  const meter = fase === 'siap' ? 0 : rata;
  // At 0 m the start line is at the leader's nose; at `PANJANG` metres the finish line is.
  tempatkan(START, hidung - meter * PIKSEL_PER_METER_KUALIBELANGA, tanah);
  tempatkan(FINIS, hidung + (PANJANG - meter) * PIKSEL_PER_METER_KUALIBELANGA, tanah);
  return fase === 'siap' ? HANYA_START : KEDUANYA;
}

const BAMBU = '#C9A35B';
const TINGGI_TIANG = 150;
const KOTAK_GARIS = 8;
const KATA: OpsiTeksLomba = { tebal: 0 };
const ALAMAT: OpsiTeksLomba = { huruf: 'teks', tebal: 0, maksW: 128 };

function gambarTiang(ctx: Ctx, x: number, tanah: number) {
  gambarPelatLomba(ctx, x - 7, tanah - TINGGI_TIANG, 14, TINGGI_TIANG, 4, BAMBU, 3);
  // Three bands at the quarters of the post: 37.5, 75 and 112.5 above the ground.
  for (let i = 1; i <= 3; i++) gambarPelatLomba(ctx, x - 8, tanah - (i * TINGGI_TIANG) / 4, 16, 4, 2, '#8A5A2B', 0);
}

function gambarGarisKotak(ctx: Ctx, x: number) {
  const tinggi = (562 - TEPI_LINTASAN_LOMBA[0]) / KOTAK_GARIS;
  taruhLomba(ctx, x - 6, TEPI_LINTASAN_LOMBA[0]);
  ctx.transform(1, 0, 12 / (KOTAK_GARIS * tinggi), 1, 0, 0);
  for (let i = 0; i < 2 * KOTAK_GARIS; i++) {
    const baris = Math.floor(i / 2);
    // Adding the row shifts the pattern by one in each row: squares 0 and 1 are light and dark, 2
    // and 3 dark and light.
    ctx.fillStyle = (i + baris) % 2 ? '#2A1A10' : PALET.kapur;
    ctx.fillRect(i % 2 ? 0 : -16, baris * tinggi, 16, tinggi);
  }
  ctx.restore();
}

function gambarGapuraKualibelanga(ctx: Ctx, x: number, label: Gapura['label'], t: number) {
  if (x < -140 || x > 860) return;
  const finis = label === 'FINIS';
  gambarGarisKotak(ctx, x);
  gambarTiang(ctx, x - 6, 428);
  gambarTiang(ctx, x + 6, TEPI_LINTASAN_LOMBA[1]);
  gambarPelatLomba(ctx, x - 70, 278, 140, 58, 10, finis ? '#FFF4DC' : '#E8E0FF');
  tulisTeksLomba(ctx, label, x, 299, 28, finis ? PALET.kuali : PALET.belangaGelap, KATA);
  tulisTeksLomba(ctx, ALAMAT_WEB, x, 323, 12, '#6B3F2A', ALAMAT);
  for (let i = 0; i < 7; i++) {
    // Neighbouring lamps have opposite colours, and each one changes three times a second.
    gambarElipsLomba(ctx, x + 22 * (i - 3), 272, 5, 5, Math.floor(3 * t + i) % 2 ? '#FFF2C0' : PALET.lampu, 2);
  }
}

const pose: PoseGapura = { x: 0, label: 'START', t: 0, lapis: 'belakang' };

function gambarLapis(pentas: PentasKualibelanga, lapis: PoseGapura['lapis']) {
  const { ctx } = pentas.konteks;
  pose.t = pentas.keadaan.now;
  pose.lapis = lapis;
  pose.pendar = presetKualitasLomba(pentas).pendar;
  for (const { x, kaki, label } of posisiGapuraKualibelanga(pentas)) {
    pose.x = kaki;
    pose.label = label;
    const berseni = cobaSeniKualibelanga('gapura', ctx, pose);
    // The plain gate has both its posts in one drawing, so it is drawn in the back pass alone; the
    // front pass would paint it over the runners.
    if (!berseni && lapis === 'belakang') gambarGapuraKualibelanga(ctx, x, label, pose.t);
  }
}

export const gambarGapuraBelakangKualibelanga = (pentas: PentasKualibelanga) => gambarLapis(pentas, 'belakang');

/** The posts that the runners pass behind; only the sprite art has them. */
export const gambarGapuraDepanKualibelanga = (pentas: PentasKualibelanga) => gambarLapis(pentas, 'depan');
