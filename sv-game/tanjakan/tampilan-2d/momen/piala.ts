// What viewers see of a WIN gift where no video plays: a trophy that rises and shines, or trembles and cracks.
import { EASING } from '../../../runtime/kanvas/easing';
import { jalurBintang, jalurElips, jalurKotakBulat } from '../../../runtime/kanvas/jalur';
import type { Tim } from '../../../shared/tim';
import { gambarCahaya, gambarPendar, gambarSinar, gradienBulat, gradienTetap } from '../../kanvas/gambar/cahaya';
import type { LayarEfek } from '../efek/tipe';
import { acakTetap, type Ctx, poligon } from '../kuas';
import { DETIK_PUNCAK_WIN } from './antre';
import { landai, landaiHalus } from './landai';

const GARIS = '#7A4A00';
const LATAR = '#0b0a14';
/**
 * The outer stop adds two hex digits for zero alpha, so `warna` must be written as # and six
 * digits.
 */
const pendar = (warna: string) =>
  gradienBulat([
    [0, warna],
    [1, `${warna}00`],
  ]);
const RUPA = {
  maju: { latar: pendar('#5b4a12'), cahaya: pendar('#FFD23F'), sinar: { jumlah: 14, lebar: 0.2, warna: '#FFD23F' } },
  mundur: { latar: pendar('#3b1f4a'), cahaya: pendar('#B05CC8'), sinar: { jumlah: 9, lebar: 0.12, warna: '#B05CC8' } },
};
/**
 * Runs across the cup's rim, from -0.55 to 0.55 in the trophy's units, so it fits only under the
 * trophy's transform.
 */
const EMAS = gradienTetap(
  (ctx) => ctx.createLinearGradient(-0.55, 0, 0.55, 0),
  [
    [0, '#FFC82E'],
    [0.25, '#FFF0A0'],
    [0.55, '#FFC82E'],
    [1, '#D98A12'],
  ],
);
/** In the trophy's own size, from the rim to the foot of the cup. */
const RETAK = [-0.05, -0.7, -0.05, -0.6, 0.08, -0.3, -0.06, -0.05, 0.1, 0.2];

function tuang(ctx: Ctx) {
  ctx.fill();
  ctx.stroke();
}

/** The drawings below are in units of the trophy's size. */
function gambarKaki(ctx: Ctx) {
  ctx.fillStyle = EMAS(ctx);
  jalurKotakBulat(ctx, -0.09, 0.18, 0.18, 0.39, 0.02);
  tuang(ctx);
  jalurElips(ctx, 0, 0.34, 0.16, 0.06);
  tuang(ctx);
  // The base ends at 0.55 + 0.18 = 0.73, the number `gambarPiala` uses to stand the trophy on its
  // point.
  jalurKotakBulat(ctx, -0.4, 0.55, 0.8, 0.18, 0.04);
  tuang(ctx);
}

function gambarCawan(ctx: Ctx) {
  const tebal = ctx.lineWidth;
  ctx.beginPath();
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.moveTo(0.5 * sisi, -0.48);
    ctx.bezierCurveTo(0.95 * sisi, -0.6, 0.85 * sisi, -0.05, 0.3 * sisi, 0);
  }
  ctx.save();
  // The handles are stroked twice, dark and wide and then gold and narrower, which leaves an
  // outline of `tebal` on both sides. At size 100 the line is 0.05, so the dark stroke is 0.18
  // wide under a gold one of 0.08.
  ctx.lineWidth = 0.08 + 2 * tebal;
  ctx.stroke();
  ctx.lineWidth = 0.08;
  ctx.strokeStyle = '#FFC82E';
  ctx.stroke();
  ctx.restore();
  ctx.fillStyle = EMAS(ctx);
  // `restore` does not bring back the path, so without a new one the handles would be filled along
  // with the cup.
  ctx.beginPath();
  ctx.moveTo(-0.55, -0.6);
  ctx.bezierCurveTo(-0.55, -0.1, -0.35, 0.2, 0, 0.25);
  ctx.bezierCurveTo(0.35, 0.2, 0.55, -0.1, 0.55, -0.6);
  tuang(ctx);
  jalurKotakBulat(ctx, -0.6, -0.66, 1.2, 0.12, 0.06);
  tuang(ctx);
  ctx.fillStyle = '#FFF8DC';
  jalurBintang(ctx, 0, -0.22, 0.22);
  tuang(ctx);
}

/** A trophy of size s that stands on (x, y). */
export function gambarPiala(ctx: Ctx, x: number, y: number, s: number, retak = false) {
  ctx.save();
  ctx.transform(s, 0, 0, s, x, y - 0.73 * s);
  // Divided by the scale, so the outline is 5 wide on the canvas at any size.
  ctx.lineWidth = 5 / s;
  ctx.lineJoin = 'round';
  ctx.strokeStyle = GARIS;
  gambarKaki(ctx);
  // Given the exact moment of the climax, the broken cup shows its crack with the halves still
  // together and no shards.
  if (retak) gambarCawanPecah(ctx, DETIK_PUNCAK_WIN);
  else gambarCawan(ctx);
  ctx.restore();
}

function jalurRetak(ctx: Ctx, titik: number) {
  ctx.beginPath();
  // On an empty path the first lineTo acts as a moveTo, so no separate start is needed.
  for (let i = 0; i < titik; i++) ctx.lineTo(RETAK[2 * i], RETAK[2 * i + 1]);
}

/** The crack runs down the cup; at the climax its halves fall apart. */
function gambarCawanPecah(ctx: Ctx, t: number) {
  // 0 until the climax, then 1 half a second later; it drives the shift, the turn and the shards.
  const belah = landaiHalus(t, DETIK_PUNCAK_WIN, DETIK_PUNCAK_WIN + 0.5);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.save();
    ctx.translate(0.1 * sisi * belah, 0.2 + 0.06 * belah);
    ctx.rotate(0.4 * sisi * belah);
    // Together with the shift above, this puts the turning point at 0.2 down the cup's axis, so
    // the halves tip outwards from near the foot.
    ctx.translate(0, -0.2);
    // Both halves are clipped along the whole crack, even while less of it is drawn, so they meet
    // exactly until they part. The cup is then painted in full twice, once through each clip.
    jalurRetak(ctx, RETAK.length / 2);
    ctx.lineTo(0.1, 0.4);
    ctx.lineTo(sisi, 0.4);
    ctx.lineTo(sisi, -0.7);
    ctx.clip();
    gambarCawan(ctx);
    ctx.strokeStyle = '#2A1A12';
    // The visible crack grows point by point: 2 at 1.2 seconds, 3 at 2 seconds and all 5 from 3.3.
    jalurRetak(ctx, 2 + Math.floor(3 * landai(t, 1.2, 3.3)));
    ctx.stroke();
    ctx.restore();
  }
  for (let i = 0; belah > 0 && i < 10; i++) {
    const u = t - DETIK_PUNCAK_WIN;
    const x = 3 * u * (acakTetap(i, 1) - 0.5);
    // The shards are thrown up and then fall, as the squared term overtakes the linear one. With a
    // share of 1, half a second gives -0.3 - 1.1 + 0.65 = -0.75.
    const y = -0.3 - 2.2 * u * acakTetap(i, 2) + 2.6 * u * u;
    poligon(ctx, '#FFC82E', x, y - 0.06, x + 0.05, y + 0.03, x - 0.04, y + 0.04);
  }
}

function gambarKerlip(ctx: Ctx, t: number) {
  ctx.fillStyle = '#FFF8DC';
  for (let i = 0; i < 14; i++) {
    const fase = (0.6 * t + acakTetap(i, 3)) % 1;
    // The size is 0 at both ends of a run, so a star's jump from the top back to the bottom is not
    // seen. One run takes about 1.7 seconds.
    jalurBintang(ctx, 3.2 * (acakTetap(i, 4) - 0.5), 0.9 - 2.2 * fase, 0.11 * Math.sin(Math.PI * fase), 0, 4, 0.3);
    ctx.fill();
  }
}

export function gambarAdeganPiala(ctx: Ctx, { W, H }: LayarEfek, tim: Tim, t: number, alfa: number) {
  const { latar, cahaya, sinar } = RUPA[tim];
  const s = 0.22 * Math.min(W, H);
  const tegang = landai(t, 0.8, DETIK_PUNCAK_WIN);
  const puncak = landaiHalus(t, DETIK_PUNCAK_WIN, DETIK_PUNCAK_WIN + 0.4);
  ctx.save();
  ctx.globalAlpha = 0.85 * alfa;
  ctx.fillStyle = LATAR;
  ctx.fillRect(0, 0, W, H);
  gambarPendar(ctx, latar, W / 2, 0.42 * H, 0.6 * H);
  ctx.globalAlpha = alfa;
  gambarSinar(ctx, sinar, W / 2, 0.42 * H, Math.max(W, H), 0.25 * t, 0.03 + 0.05 * tegang + 0.05 * puncak);
  gambarCahaya(ctx, cahaya, W / 2, 0.42 * H, s * (1.4 + tegang), 0.2 + 0.25 * tegang);

  // The easing overshoots its end, so `naik` dips below 0 for a moment and the trophy rises a
  // little too far before it settles.
  const naik = tim === 'maju' ? 1 - EASING.outBack(landai(t, 0, 1.2)) : 0;
  // The shaking grows with the tension and dies away after the climax, while the halves fall.
  const getar = tim === 'maju' ? 0 : tegang * (1 - puncak) * Math.sin(46 * t);
  const besar = s * (1 + 0.3 * tegang);
  // At the climax it makes room for the big word above it.
  const y = 0.42 * H + s * (1.6 * naik + 0.04 * Math.sin(2.4 * t) + 0.85 * puncak);
  ctx.transform(besar, 0, 0, besar, W / 2 + 0.04 * s * getar, y);
  ctx.rotate(0.05 * getar);
  // Divided by `s` and not by `besar`, so the outline thickens with the trophy, from 5 up to 6.5.
  ctx.lineWidth = 5 / s;
  ctx.lineJoin = 'round';
  ctx.strokeStyle = GARIS;
  gambarKaki(ctx);
  if (tim === 'maju') {
    gambarCawan(ctx);
    gambarKerlip(ctx, t);
  } else {
    gambarCawanPecah(ctx, t);
  }
  ctx.restore();
}
