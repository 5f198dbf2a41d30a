// The two lanes, with the posts that count the metres and the gates at both ends.
import { isiPanggung } from '../../../../runtime/kanvas/panggung';
import { PANJANG_LINTASAN } from '../../../../shared/dua-kubu';
import type { Tim } from '../../../../shared/tim';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { type Ctx, gambarPelatLomba, gradienTetapLomba, type OpsiTeksLomba, taruhLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET } from '../../palet';
import { PIKSEL_PER_METER_KUALIBELANGA as PER_METER } from '../../tetapan';
import type { KonteksDuaKubuKualibelanga } from '../konteks';
import { LAJUR_DUAKUBU_KUALIBELANGA as LAJUR, URUTAN_LAJUR, xDiPanggung } from '../tetapan';

/**
 * The gradient runs from 470 to 900, the same band that gambarTanah fills with it, so the two must
 * change together.
 */
const TANAH = gradienTetapLomba(0, 470, 0, 900, [PALET.tanahGelap, PALET.tanah, '#B88F58']);
const TANAH_BAWAH = gradienTetapLomba(0, 896, 0, TINGGI, ['#3A2416', '#160C14']);
const RONA_LAJUR = { mundur: 'rgba(62,134,224,.16)', maju: 'rgba(255,122,26,.16)' };
/**
 * The mundur lane's lower edge gets no line of its own, so the two lanes are marked by three
 * lines.
 */
const GARIS_KAPUR = [LAJUR.mundur.atas, LAJUR.maju.atas, LAJUR.maju.bawah];
const PAPAN: OpsiTeksLomba = { tebal: 0, bayang: false };
const GAPURA = [
  { meter: 0, kata: 'START', warna: PALET.tendaA },
  { meter: PANJANG_LINTASAN, kata: 'FINIS', warna: '#D7263D' },
];
/** A gate's far foot stands so much further left. */
const MIRING = 26;

/**
 * Painted from back to front: ground, lane tint, chalk. The tint stops 4 px short of each lane
 * edge, while a chalk line reaches only 2 px to either side of its edge, so a thin strip of bare
 * ground stays between them.
 */
function gambarTanah(ctx: Ctx) {
  ctx.fillStyle = TANAH(ctx);
  ctx.fillRect(0, 470, LEBAR, 430);
  ctx.fillStyle = TANAH_BAWAH(ctx);
  isiPanggung(ctx, 896);
  for (const tim of URUTAN_LAJUR) {
    ctx.fillStyle = RONA_LAJUR[tim];
    ctx.fillRect(0, LAJUR[tim].atas + 4, LEBAR, LAJUR[tim].bawah - LAJUR[tim].atas - 8);
  }
  ctx.fillStyle = PALET.kapur;
  for (const y of GARIS_KAPUR) ctx.fillRect(0, y - 2, LEBAR, 4);
}

/**
 * The given x is the middle of the post, and a short post stands at the far and the near side of
 * the track.
 */
function gambarPatok(ctx: Ctx, x: number, meter: number) {
  gambarPelatLomba(ctx, x - 4, 456, 8, 26, 3, '#C9A35B', 2.5);
  gambarPelatLomba(ctx, x - 4, 866, 8, 26, 3, '#C9A35B', 2.5);
  // Only full hundreds go on to the taller post and the board: 130 leaves 30 and stops here, 200
  // leaves 0 and gets its number.
  if (meter % 100) return;
  gambarPelatLomba(ctx, x - 4, 444, 8, 38, 3, '#C9A35B', 2.5);
  gambarPelatLomba(ctx, x - 42, 416, 84, 32, 6, '#FFF4DC', 3);
  tulisPasDuaKubu(ctx, `${meter} M`, x, 432, 22, '#6B3F2A', PAPAN);
}

function gambarGapura(ctx: Ctx, tim: Tim, x: number, { kata, warna }: (typeof GAPURA)[number]) {
  const { atas, bawah, skala } = LAJUR[tim];
  // The chequered line has eight rows of two squares. For i = 5 the row is 2 and the column 1: the
  // sum 5 + 2 is odd, so the square is light, and it starts at x - 19.5 + 9.
  const baris = (bawah - atas) / 8;
  for (let i = 0; i < 16; i++) {
    const ke = i >> 1;
    ctx.fillStyle = (i + ke) % 2 ? '#F7F2EA' : '#1D1410';
    ctx.fillRect(x - MIRING * (1 - ke / 8) + 9 * (i % 2), atas + ke * baris, 9, baris);
  }
  const tinggi = 210 * skala;
  gambarPelatLomba(ctx, x - MIRING - 6, atas - tinggi, 12, tinggi, 5, '#8A5A2B', 3);
  gambarPelatLomba(ctx, x - 4, bawah - tinggi, 12, tinggi, 5, '#8A5A2B', 3);
  // The banner spans the tops of both poles, whose middles lie at x - 26 and x + 2. That gives the
  // width MIRING + 2 and the centre x + 1 - MIRING / 2, and the extra 10 lets it stick out past
  // each pole.
  const separuh = Math.hypot(MIRING + 2, bawah - atas) / 2 + 10;
  const sudut = Math.atan2(bawah - atas, MIRING + 2);
  taruhLomba(ctx, x + 1 - MIRING / 2, (atas + bawah) / 2 - tinggi, 1, sudut);
  gambarPelatLomba(ctx, -separuh, -34, 2 * separuh, 42, 6, warna, 4);
  tulisPasDuaKubu(ctx, kata, 0, -13, 26 * skala + 4, PALET.putih);
  ctx.restore();
}

/** The race's position lies at the leader. */
export function gambarLintasan({ ctx, S, V }: KonteksDuaKubuKualibelanga) {
  // The stage x of metre 0, from which posts and gates are measured. At a gap of exactly 0 maju
  // counts as the leader.
  const xNol = xDiPanggung(V.gap < 0 ? 'mundur' : 'maju', V) - S.rata * PER_METER;
  gambarTanah(ctx);
  // Starts at the first multiple of ten in view: with S.rata at 203 the posts are 190, 200 and
  // 210. Metre 0 and the finish are left out below, since the gates stand there.
  for (let meter = Math.ceil((S.rata - 14) / 10) * 10; meter <= S.rata + 8; meter += 10) {
    if (meter > 0 && meter < PANJANG_LINTASAN) gambarPatok(ctx, xNol + meter * PER_METER, meter);
  }
  for (const gapura of GAPURA) {
    const x = xNol + gapura.meter * PER_METER + 70;
    // The bounds are wider than the stage, so a gate slides in and out whole instead of popping up
    // at the edge.
    if (x > -200 && x < 920) for (const tim of URUTAN_LAJUR) gambarGapura(ctx, tim, x, gapura);
  }
}
