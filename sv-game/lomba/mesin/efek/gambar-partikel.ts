/*
 * Draws the live particles of one layer from the shared pool. For each, the loop works out the
 * share of its life that has passed, from it a default opacity and a size, and then calls the
 * painter for its kind. Painters may replace the opacity, which is why it is set anew for each
 * particle and put back to 1 at the end.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { campur } from '../../../shared/kurva';
import {
  type Ctx,
  gambarBintangLomba,
  gambarElipsLomba,
  gambarHatiLomba,
  isiGarisLomba,
  jalurElipsLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../kanvas';
import type { PentasLomba } from '../pentas';
import { type JenisPartikel, kolamPartikelLomba, type PartikelLomba } from './partikel';

/** The shares of a word's life in which it pops in and fades. */
const MASUK_TEKS = 0.18;
const PUDAR_TEKS = 0.3;

/** `lewat` is the share of its life that has passed. */
type Pelukis = (ctx: Ctx, partikel: PartikelLomba, ukuran: number, lewat: number) => void;

/**
 * The record is keyed by `JenisPartikel`, so a new kind does not compile until it has a painter.
 */
const PELUKIS: Readonly<Record<JenisPartikel, Pelukis>> = {
  bulat: (ctx, { x, y, warna }, ukuran) => gambarElipsLomba(ctx, x, y, ukuran, ukuran, warna),
  asap(ctx, { x, y, warna, a }, ukuran, lewat) {
    // Replaces the loop's opacity: halfway through its life smoke has 0.25 of `a`, where the
    // default would give 0.75.
    ctx.globalAlpha = 0.5 * a * (1 - lewat);
    gambarElipsLomba(ctx, x, y, ukuran, ukuran, warna);
  },
  bintang: (ctx, { x, y, rot, warna }, ukuran) => gambarBintangLomba(ctx, x, y, ukuran, rot, warna),
  hati: (ctx, { x, y, warna }, ukuran) => gambarHatiLomba(ctx, x, y, ukuran, warna),
  konfeti(ctx, { x, y, rot, warna }, ukuran) {
    // The height swings between 0.2 and 1.2 times the size as `rot` changes, so the paper seems to
    // tumble but never vanishes.
    const tinggi = ukuran * (Math.abs(Math.cos(2 * rot)) + 0.2);
    taruhLomba(ctx, x, y, 1, rot);
    ctx.fillStyle = warna;
    ctx.fillRect(-ukuran, -tinggi / 2, 2 * ukuran, tinggi);
    ctx.restore();
  },
  bulu(ctx, { x, y, rot, warna }, ukuran) {
    jalurElipsLomba(ctx, x, y, ukuran, 0.38 * ukuran, rot);
    isiGarisLomba(ctx, warna, 0);
    // Half the long axis, so the quill runs from tip to tip.
    const dx = ukuran * Math.cos(rot);
    const dy = ukuran * Math.sin(rot);
    jalurGaris(ctx, x - dx, y - dy, x + dx, y + dy);
    isiGarisLomba(ctx, null, 1.2, 'rgba(66,23,14,.5)');
  },
  percik(ctx, { x, y, vx, vy, warna }, ukuran) {
    const laju = Math.sqrt(vx * vx + vy * vy);
    // A line of no length is not drawn at all, not even its caps.
    if (laju === 0) return gambarElipsLomba(ctx, x, y, ukuran / 2, ukuran / 2, warna);
    // Dividing by the speed makes the tail's length min(30, 0.03 · speed + 4): 10 units at speed
    // 200, and 30 from about 867 on.
    const ekor = Math.min(30, 0.03 * laju + 4) / laju;
    jalurGaris(ctx, x, y, x - vx * ekor, y - vy * ekor);
    isiGarisLomba(ctx, null, ukuran, warna);
  },
  cincin(ctx, { x, y, garis, warna, a }, ukuran, lewat) {
    ctx.globalAlpha = a * (1 - lewat);
    jalurElipsLomba(ctx, x, y, ukuran, ukuran);
    // The ring thins as it fades, but not below 1.
    isiGarisLomba(ctx, null, Math.max(1, garis * (1 - lewat)), warna);
  },
  garis(ctx, { x, y, vx, vy, warna }, ukuran) {
    // Points ahead along the velocity, whereas the tail of `percik` trails behind.
    jalurGaris(ctx, x, y, x + 0.05 * vx, y + 0.05 * vy);
    isiGarisLomba(ctx, null, ukuran, warna);
  },
  teks(ctx, { x, y, rot, teks, warna, a }, ukuran, lewat) {
    // Full opacity until 70% of the life is over; at 85% it is half of `a`.
    ctx.globalAlpha = a * Math.min(1, (1 - lewat) / PUDAR_TEKS);
    taruhLomba(ctx, x, y, EASING.outBackKuat(Math.min(1, lewat / MASUK_TEKS)), rot);
    tulisTeksLomba(ctx, teks, 0, 0, Math.round(ukuran), warna);
    ctx.restore();
  },
};

/** Draws one layer: the back one belongs under the camera, the front one over the cards. */
export function gambarPartikelLomba(pentas: PentasLomba, depan: boolean) {
  const { ctx } = pentas.konteks;
  for (const partikel of kolamPartikelLomba(pentas).isi) {
    // Dead entries stay in the pool's list, and delayed ones wait there unseen.
    if (!partikel.hidup || partikel.tunda > 0 || partikel.depan !== depan) continue;
    const lewat = partikel.t / partikel.umur;
    ctx.globalAlpha = partikel.a * (1 - lewat * lewat);
    PELUKIS[partikel.jenis](ctx, partikel, campur(partikel.u0, partikel.u1, lewat), lewat);
  }
  ctx.globalAlpha = 1;
}
