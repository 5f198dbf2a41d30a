// The road line across the screen, sampled once a frame for all that follows it.
import { campur } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import { type Ctx, type Proyeksi2d, pxPerMeter } from '../../kuas';

/** Canvas pixels between two samples. */
export const JARAK_SAMPEL = 8;

export interface JalurJalan {
  n: number;
  /** For each sample: canvas x, the road position there in m, and the road line's canvas y. */
  sx: Float64Array;
  wx: Float64Array;
  sy: Float64Array;
}

/** What the layers on the road line read. The frame keeps one and refreshes it. */
export interface InfoJalan {
  P: Proyeksi2d;
  jalur: JalurJalan;
  W: number;
  H: number;
  camX: number;
  hostX: number;
  /** The road line, as a share of the canvas height. */
  ty: number;
  waktu: number;
  panjangArena: number;
  /** The density of the spectators; 0 for none. */
  penonton: number;
  /** The tribune is jumping. */
  lompat: boolean;
}

export const buatJalurJalan = (): JalurJalan => ({
  n: 0,
  sx: new Float64Array(0),
  wx: new Float64Array(0),
  sy: new Float64Array(0),
});

/** Gives the canvas y of the road's highest point. */
export function perbaruiJalurJalan(jalur: JalurJalan, P: Proyeksi2d, camX: number, W: number): number {
  const n = Math.ceil(W / JARAK_SAMPEL) + 3;
  if (jalur.sx.length < n) {
    jalur.sx = new Float64Array(n);
    jalur.wx = new Float64Array(n);
    jalur.sy = new Float64Array(n);
  }
  jalur.n = n;
  const { sx, wx, sy } = jalur;
  let puncak = Number.POSITIVE_INFINITY;
  for (let k = 0; k < n; k++) {
    sx[k] = (k - 1) * JARAK_SAMPEL;
    wx[k] = camX + (sx[k] - W / 2) / pxPerMeter(P);
    sy[k] = P.sy(P.h(wx[k]));
    puncak = Math.min(puncak, sy[k]);
  }
  return puncak;
}

/** The canvas x of a road position. What is placed by it glides with the road; on the samples it would hop. */
export const xJalur = ({ sx, wx }: JalurJalan, meter: number): number =>
  sx[0] + ((meter - wx[0]) * JARAK_SAMPEL) / (wx[1] - wx[0]);

/** The road line's canvas y at a canvas x; level beyond the strip. */
export function yJalur({ n, sx, sy }: JalurJalan, x: number): number {
  const letak = jepit((x - sx[0]) / JARAK_SAMPEL, 0, n - 1);
  const k = Math.min(n - 2, Math.floor(letak));
  return campur(sy[k], sy[k + 1], letak - k);
}

/** Starts a path along the road line, `turun` px below it and waving by `ombak` px. */
export function ikutiJalur(ctx: Ctx, { n, sx, wx, sy }: JalurJalan, turun: number, ombak = 0) {
  ctx.beginPath();
  for (let k = 0; k < n; k++) ctx.lineTo(sx[k], sy[k] + turun + (ombak && ombak * Math.sin(0.4 * wx[k])));
}

/** The path of all that lies more than `turun` px below the road line. */
export function jalurBawah(ctx: Ctx, jalur: JalurJalan, turun: number, H: number) {
  ikutiJalur(ctx, jalur, turun);
  ctx.lineTo(jalur.sx[jalur.n - 1], H + 10);
  ctx.lineTo(jalur.sx[0], H + 10);
}

/** A band between two depths below the road line. */
export function isiPita(ctx: Ctx, jalur: JalurJalan, atas: number, bawah: number, warna: string, berombak = false) {
  const { n, sx, wx, sy } = jalur;
  ikutiJalur(ctx, jalur, atas, berombak ? 5 : 0);
  for (let k = n - 1; k >= 0; k--) ctx.lineTo(sx[k], sy[k] + bawah + (berombak ? 6 * Math.sin(0.3 * wx[k]) : 0));
  ctx.fillStyle = warna;
  ctx.fill();
}
