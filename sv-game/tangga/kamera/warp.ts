/*
 * Paints speed over the whole stage in three passes: a colour wash, streaks that run past the
 * host, and a darkened rim on top. S.warp scales all three, and below 0.03 nothing is drawn. A
 * streak's place follows from the time and a fixed random row, so no streak keeps state between
 * frames.
 */
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { isiPanggung } from '../../runtime/kanvas/panggung';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { barisAcak } from '../seni/acak';
import { type Ctx, jalurGores } from '../seni/kanvas';
import { LEBAR, TINGGI } from '../tetapan';

/**
 * At a strength of 1 the count is floor(12 + 18) = 30, which uses every row; a higher count would
 * read past the end.
 */
const GARIS_WARP = barisAcak(30, 7331);
/** The way that a streak travels, through the host. */
const LINTASAN = 1700;
const RUPA = {
  naik: { selaput: 'rgb(10,40,70)', pekat: 0.18, garis: '#E8FBFF' },
  jatuh: { selaput: 'rgb(60,10,40)', pekat: 0.2, garis: '#FFE6EE' },
};

const vinyet = hafalkan((ctx: Ctx) => {
  const gradien = ctx.createRadialGradient(
    LEBAR / 2,
    0.52 * TINGGI,
    0.2 * TINGGI,
    LEBAR / 2,
    0.52 * TINGGI,
    0.75 * TINGGI,
  );
  gradien.addColorStop(0, 'rgba(10,0,20,0)');
  gradien.addColorStop(1, 'rgba(10,0,20,.5)');
  return gradien;
});

function tutupi(ctx: Ctx, isi: string | CanvasGradient, pekat: number) {
  ctx.globalAlpha = pekat;
  ctx.fillStyle = isi;
  isiPanggung(ctx);
}

/** They run against the unit vector (dx, dy) of the host's motion, on both sides of him. */
function gambarGaris(ctx: Ctx, t: number, dx: number, dy: number) {
  const kuat = S.warp;
  const jumlah = konteksTangga.kurangGerak ? 10 : Math.floor(12 + 18 * kuat);
  // In laps a second: 2200 / 1700, about 1.3, at full strength.
  const laju = (700 + 1500 * kuat) / LINTASAN;
  for (let i = 0; i < jumlah; i++) {
    const { u, p, l, w, a } = GARIS_WARP[i];
    const fase = (p + t * laju * (0.7 + 0.6 * w)) % 1;
    // Runs from 850 ahead of the host to 850 behind him; the sine in the alpha is 0 at both ends
    // and hides the jump back.
    const maju = (0.5 - fase) * LINTASAN;
    const samping = (i % 2 ? 1 : -1) * (95 + 520 * u);
    const x = S.hxLayar + dx * maju - dy * samping;
    const y = TINGGI * S.fokus - 50 + dy * maju + dx * samping;
    ctx.globalAlpha = (0.16 + 0.34 * a) * kuat * Math.sin(Math.PI * fase);
    ctx.beginPath();
    jalurGores(ctx, x, y, dx, dy, (90 + 230 * l) * (0.6 + 0.8 * kuat), 2.5 + 4 * w);
    ctx.fill();
  }
}

/** The tint, streaks and dark edge of a host at speed, in screen units. */
export function gambarWarp(ctx: Ctx, t: number) {
  if (S.warp < 0.03) return;
  const { kec, vx, vy } = S.vis;
  const rupa = kec < 0 ? RUPA.jatuh : RUPA.naik;
  const laju = Math.sqrt(vx * vx + vy * vy);
  ctx.save();
  tutupi(ctx, rupa.selaput, rupa.pekat * S.warp);
  // Set after the wash, because tutupi leaves its own fill style behind and gambarGaris sets none.
  ctx.fillStyle = rupa.garis;
  // Near standstill the division has no steady direction, and at 0 it gives NaN.
  if (laju < 1) gambarGaris(ctx, t, 0, kec < 0 ? 1 : -1);
  else gambarGaris(ctx, t, vx / laju, vy / laju);
  tutupi(ctx, vinyet(ctx), S.warp);
  ctx.restore();
}
