/*
 * Paints the bursts as the pools hold them. Ageing and motion happen elsewhere; here an element's
 * age over its life, mostly as `f` from 0 to 1, gives its size and opacity. `lukisPendar` stands
 * apart so that the glow can lie behind the vehicles, while `lukisEfek` paints the other elements
 * in a fixed order, switching between plain and additive blending. The one thing changed in the
 * pools is the count of full-screen frames left.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { type Ctx, jalurElips, SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { gambarPendar, gradienBulat, gradienTetap } from '../gambar/cahaya';
import { acakTetap, warnaAlfa } from '../gambar/nilai';
import type { IsiEfek, Unsur } from './kolam';
import { PUTIH } from './pancar';

const WARNA_MAKS = 24;
/**
 * An element that still waits is on with a negative age, which would push 1 - f above 1.
 */
const tampak = (unsur: Unsur) => unsur.on && unsur.t >= 0;

/** From white through the colour to nothing. */
const henti = (warna: string, putih: number, letak: number, pekat: number) =>
  [
    [0, warnaAlfa(PUTIH, putih)],
    [letak, warnaAlfa(warna, pekat)],
    [1, warnaAlfa(warna, 0)],
  ] as const;
const gradienPendar = hafalkan((warna: string) => gradienBulat(henti(warna, 0.45, 0.4, 0.28)), WARNA_MAKS);
/**
 * The middle stop is divided by 1.1 because `lukisKilau` paints at 1.1 times the strength, which
 * brings it back to 0.4.
 */
const gradienKilau = hafalkan((warna: string) => gradienBulat(henti(warna, 1, 0.3, 0.4 / 1.1)), WARNA_MAKS);
/**
 * One unit long: the transform in `lukisKerucut` stretches it, so one gradient per colour serves
 * cones of any size.
 */
const gradienKerucut = hafalkan(
  (warna: string) => gradienTetap((ctx) => ctx.createLinearGradient(0, 0, 1, 0), henti(warna, 0.4, 0.35, 0.3)),
  WARNA_MAKS,
);
const SILAU = gradienBulat([
  [0, PUTIH],
  [1, 'rgba(255,255,255,0)'],
]);

export function lukisPendar(ctx: Ctx, { pendar }: IsiEfek): void {
  // The age has no upper limit, so this goes below 0. The pool starts at age 9 with life 0.6,
  // which gives -14: no glow before the first burst.
  const sisa = 1 - pendar.t / pendar.u;
  // The glow swells as it fades; at half its life the radius is 1.25 r.
  if (sisa > 0) gambarPendar(ctx, gradienPendar(pendar.c), pendar.x, pendar.y, pendar.r * (1.5 - 0.5 * sisa), sisa);
}

function lukisPartikel(ctx: Ctx, { partikel }: IsiEfek, pekat: number) {
  for (const satu of partikel.isi) {
    if (!tampak(satu)) continue;
    const { x, y, r } = satu;
    const f = satu.t / satu.u;
    if (satu.tipe === 'debu') {
      ctx.globalAlpha = pekat * 0.5 * (1 - f);
      ctx.fillStyle = satu.c;
      // Dust spreads wider than it rises: from 1.5 r by r to 4.2 r by 2.3 r.
      jalurElips(ctx, x, y, 1.5 * r * (1 + 1.8 * f), r * (1 + 1.3 * f));
      ctx.fill();
    } else if (satu.tipe === 'bunga') {
      ctx.globalAlpha = pekat * (1 - f);
      ctx.strokeStyle = satu.c;
      ctx.lineWidth = r;
      ctx.beginPath();
      ctx.moveTo(x, y);
      // The tail covers the last 0.045 s of flight at the present speed, so it shortens as drag
      // slows the spark: 18 at a speed of 400.
      ctx.lineTo(x - 0.045 * satu.vx, y - 0.045 * satu.vy);
      ctx.stroke();
    } else {
      ctx.save();
      // Full opacity for the first half of the life, then an even fade to 0.
      ctx.globalAlpha = pekat * Math.min(1, 2 * (1 - f));
      ctx.fillStyle = satu.c;
      ctx.translate(x, y);
      ctx.rotate(satu.rot);
      ctx.fillRect(-r / 2, -r / 3, r, 0.66 * r);
      ctx.restore();
    }
  }
}

function lukisKerucut(ctx: Ctx, { kerucut }: IsiEfek, pekat: number) {
  for (const satu of kerucut.isi) {
    if (!tampak(satu)) continue;
    const f = satu.t / satu.u;
    // Fast at first, then slowing: at half the life e is 0.81 and the cone has 0.88 of its length.
    const e = 1 - (1 - f) ** 2.4;
    const panjang = satu.L * (0.35 + 0.65 * e);
    ctx.save();
    ctx.globalAlpha = pekat * (1 - f);
    // Makes x = 1 the cone's far end and y = 1 its half width; a direction of -1 mirrors it to the
    // left.
    ctx.transform(satu.d * panjang, 0, 0, satu.lebar * (0.5 + 0.7 * e), satu.x, satu.y);
    ctx.fillStyle = gradienKerucut(satu.c)(ctx);
    ctx.beginPath();
    // Divided by the length so that the tip stays 8 behind the hit however far the cone is
    // stretched.
    ctx.moveTo(-8 / panjang, 0);
    ctx.quadraticCurveTo(0.5, -0.55, 1, -1);
    ctx.lineTo(1, 1);
    ctx.quadraticCurveTo(0.5, 0.55, -8 / panjang, 0);
    ctx.fill();
    ctx.restore();
  }
}

function lukisGelombang(ctx: Ctx, { gelombang }: IsiEfek, pekat: number) {
  for (const satu of gelombang.isi) {
    if (!tampak(satu)) continue;
    const f = satu.t / satu.u;
    const e = 1 - (1 - f) ** 3;
    const r = satu.r * (0.35 + 0.65 * e);
    // The open half circle bulges towards the push: -90 to 90 degrees for 1, 90 to 270 for -1.
    const awal = (-satu.d * Math.PI) / 2;
    ctx.globalAlpha = pekat * 0.9 * (1 - f);
    ctx.strokeStyle = satu.c;
    ctx.lineWidth = 11 * (1 - f) + 2;
    ctx.beginPath();
    // The narrow x radius, 0.34 of the height sinking to 0.22, shows the ring nearly edge-on while
    // its centre runs ahead.
    ctx.ellipse(satu.x + satu.d * 0.9 * satu.r * e, satu.y, r * (0.34 - 0.12 * f), r, 0, awal, awal + Math.PI);
    ctx.stroke();
  }
}

/** A diamond from a head back along (dx, dy): widest at 0.35 of that, and ending at `ekor` of it. */
function isiWajik(ctx: Ctx, warna: string, x: number, y: number, dx: number, dy: number, ekor: number, z: number) {
  ctx.fillStyle = warna;
  ctx.beginPath();
  ctx.moveTo(x - ekor * dx, y - ekor * dy);
  ctx.lineTo(x - 0.35 * dx, y - 0.35 * dy - z);
  ctx.lineTo(x, y);
  ctx.lineTo(x - 0.35 * dx, y - 0.35 * dy + z);
  // `fill` closes the shape, so the last side needs no line.
  ctx.fill();
}

function lukisGaris(ctx: Ctx, { garis }: IsiEfek, pekat: number) {
  for (const satu of garis.isi) {
    if (!tampak(satu)) continue;
    const f = satu.t / satu.u;
    // The flight slows down: at the end of its life a line has covered 0.65 of speed times life.
    const jarak = satu.p + satu.v * satu.t * (1 - 0.35 * f);
    const x = satu.x + satu.d * jarak;
    // The lines fan out: the sideways offset counts 0.3 at the hit and in full at a distance of
    // 182.
    const y = satu.y + satu.off * (0.3 + jarak / 260) + satu.sl * jarak;
    const panjang = satu.len * (1 - 0.3 * f);
    const z = satu.w * (1 - 0.5 * f);
    ctx.globalAlpha = pekat * 0.85 * (1 - f * f);
    isiWajik(ctx, satu.c, x, y, satu.d * panjang, satu.sl * panjang, 1, z);
    // A white core over the coloured line; a line that is white already needs none.
    if (satu.c !== PUTIH) isiWajik(ctx, PUTIH, x, y, satu.d * panjang, satu.sl * panjang, 0.6, 0.38 * z);
  }
}

/** Rays about the origin, every second one shorter. */
function isiSinar(ctx: Ctx, warna: string, alfa: number, jumlah: number, rot: number, panjang: number, alas: number) {
  ctx.globalAlpha = alfa;
  ctx.fillStyle = warna;
  // All rays share one path, so their overlapping bases are filled once and do not add up under
  // additive blending.
  ctx.beginPath();
  for (let i = 0; i < jumlah; i++) {
    // Canvas angles start at the right; the quarter turn puts the first ray upright when `rot` is
    // 0.
    const arah = rot - Math.PI / 2 + (i / jumlah) * SEPUTARAN;
    const cos = Math.cos(arah);
    const sin = Math.sin(arah);
    const jauh = i % 2 ? 0.62 * panjang : panjang;
    ctx.moveTo(-sin * alas, cos * alas);
    ctx.lineTo(cos * jauh, sin * jauh);
    ctx.lineTo(sin * alas, -cos * alas);
  }
  ctx.fill();
}

/**
 * Drawn along y = 0, so the caller must have moved the origin to the sparkle.
 */
function isiLensa(ctx: Ctx, warna: string, alfa: number, x: number, r: number) {
  ctx.globalAlpha = alfa;
  ctx.fillStyle = warna;
  ctx.beginPath();
  ctx.moveTo(x - 3.2 * r, 0);
  ctx.quadraticCurveTo(x, -0.14 * r, x + 3.2 * r, 0);
  ctx.quadraticCurveTo(x, 0.14 * r, x - 3.2 * r, 0);
  ctx.fill();
}

function lukisKilau(ctx: Ctx, { kilau, batas }: IsiEfek, pekat: number) {
  for (const satu of kilau.isi) {
    if (!tampak(satu)) continue;
    const f = satu.t / satu.u;
    // Flares up in the first 18% of the life, then sinks evenly: half strength at f = 0.09 and
    // again at 0.59.
    const kuat = pekat * (f < 0.18 ? f / 0.18 : 1 - (f - 0.18) / 0.82);
    const r = satu.r * (0.5 + 0.9 * (1 - (1 - f) ** 3));
    const panjang = r * (1.5 + 1.3 * (1 - f));
    ctx.save();
    ctx.translate(satu.x, satu.y);
    ctx.globalAlpha = 1;
    gambarPendar(ctx, gradienKilau(satu.c), 0, 0, 1.5 * r, Math.min(0.95, 1.1 * kuat), 0.8);
    // The coloured rays have a base 1.8 times as wide, which leaves a rim around the white ones.
    isiSinar(ctx, satu.c, 0.55 * kuat, batas.sinar, satu.rot, panjang, 1.8 * 0.055 * panjang);
    isiSinar(ctx, PUTIH, 0.9 * kuat, batas.sinar, satu.rot, 0.92 * panjang, 0.055 * panjang);
    if (satu.ab) {
      // Red and blue lie 4 to either side of the white lens, so the colour shows at its ends as a
      // fringe.
      isiLensa(ctx, '#FF3050', 0.55 * kuat, -4, r);
      isiLensa(ctx, '#30C8FF', 0.55 * kuat, 4, r);
    }
    isiLensa(ctx, PUTIH, 0.95 * kuat, 0, r);
    ctx.restore();
  }
}

/** Room for the camera's shake. */
const LEBIH = 60;

/** One frame over the whole canvas: white when it is the first of two, else dark with white wedges. */
function lukisLayar(ctx: Ctx, { layar, batas }: IsiEfek) {
  // Canvas sizes are in pixels, so scale and shift are taken out to cover all of it in the present
  // units. This holds for a transform without rotation.
  const { a, d, e, f } = ctx.getTransform();
  const w = ctx.canvas.width / a + 2 * LEBIH;
  const h = ctx.canvas.height / d + 2 * LEBIH;
  const putih = layar.sisa === 2;
  // Painting spends the frame: 2 gives a white one and then a dark one, 1 only the dark one.
  layar.sisa--;
  ctx.fillStyle = putih ? 'rgba(255,255,255,0.92)' : 'rgba(8,6,18,0.62)';
  ctx.fillRect(-e / a - LEBIH, -f / d - LEBIH, w, h);
  if (putih) return;
  const { x, y, seed } = layar;
  // The diagonal, so that wedges from a hit anywhere on the canvas reach past its edge.
  const jauh = Math.hypot(w, h);
  const jumlah = batas.garis + 14;
  ctx.fillStyle = PUTIH;
  ctx.beginPath();
  for (let i = 0; i < jumlah; i++) {
    const arah = (i / jumlah) * SEPUTARAN + (acakTetap(seed, i, 21) - 0.5) * 0.12;
    const lebar = 0.012 + 0.03 * acakTetap(seed, i, 22);
    const dekat = 40 + 90 * acakTetap(seed, i, 23);
    ctx.moveTo(x + dekat * Math.cos(arah), y + dekat * Math.sin(arah));
    ctx.lineTo(x + jauh * Math.cos(arah - lebar), y + jauh * Math.sin(arah - lebar));
    ctx.lineTo(x + jauh * Math.cos(arah + lebar), y + jauh * Math.sin(arah + lebar));
  }
  ctx.fill();
  gambarPendar(ctx, SILAU, x, y, 150);
}

export function lukisEfek(ctx: Ctx, isi: IsiEfek): void {
  // Read first, because the helpers overwrite the opacity; passing it on keeps a fade set by the
  // caller.
  const pekat = ctx.globalAlpha;
  ctx.save();
  ctx.lineCap = 'round';
  ctx.globalCompositeOperation = 'source-over';
  lukisPartikel(ctx, isi, pekat);
  // Additive blending can only brighten, so it is kept for the light; dust and shards above had to
  // be able to cover.
  ctx.globalCompositeOperation = 'lighter';
  lukisKerucut(ctx, isi, pekat);
  lukisGelombang(ctx, isi, pekat);
  ctx.globalCompositeOperation = 'source-over';
  lukisGaris(ctx, isi, pekat);
  ctx.globalCompositeOperation = 'lighter';
  lukisKilau(ctx, isi, pekat);
  // The dark frame needs plain blending: added to the picture, it would hardly show.
  ctx.globalCompositeOperation = 'source-over';
  ctx.globalAlpha = pekat;
  if (isi.layar.sisa > 0) lukisLayar(ctx, isi);
  ctx.restore();
}
