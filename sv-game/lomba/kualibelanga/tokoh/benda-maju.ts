/*
 * Draws four props as canvas pictures: a cracker, wheeled clogs, a fan and a tray. Each exported
 * function first offers its prop to the installed sprite set through `coba`, and paints its own
 * paths when that answers false. Sizes reach the sprite set as a ratio to the default size, so a
 * fan of radius 45 is sent as scale 0.5. One pose record serves all four props and is refilled
 * before each offer.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurBintangLomba,
  jalurElipsLomba,
  PUTARAN,
  taruhLomba,
} from '../../mesin/kanvas';
import { cobaSeniKualibelanga, type PoseAksiMaju } from './seni';

// What team KUALI throws.

const BAMBU = '#E6C27A';
const ANYAMAN = '#B98A45';

const pose: PoseAksiMaju = { kunci: 'kerupuk' };

/**
 * Writes every field that these props use, so a prop that leaves out `t`, `rot` or `i` gets 0 and
 * not what the prop before it left in the shared record. True means that the sprite art has drawn
 * the prop and the caller must stop.
 */
function coba(ctx: Ctx, kunci: PoseAksiMaju['kunci'], skala: number, t = 0, rot = 0, i = 0): boolean {
  pose.kunci = kunci;
  pose.skala = skala;
  pose.t = t;
  pose.rot = rot;
  pose.i = i;
  return cobaSeniKualibelanga('aksi-maju', ctx, pose);
}

/** A cracker round the origin; `i` lets copies side by side differ. */
export function gambarKerupukKualibelanga(ctx: Ctx, r = 30, rot = 0, i = 0) {
  if (coba(ctx, 'kerupuk', r / 30, 0, rot, i)) return;
  taruhLomba(ctx, 0, 0, 1, rot);
  ctx.scale(1, 0.92);
  jalurBintangLomba(ctx, 0, 0, r, 0, 14, 0.9);
  isiGarisLomba(ctx, '#FFF1CF', 3.5);
  for (let bintik = 0; bintik < 9; bintik++) {
    // The square root spreads the specks evenly over the area, and steps of 2.4 radians keep them
    // from lining up. The last one lies at 0.235 * sqrt(8.4), or about 0.68 of `r`, well inside
    // the edge.
    const jari = 0.235 * r * Math.sqrt(bintik + 0.4);
    const sudut = 2.4 * bintik;
    gambarElipsLomba(ctx, jari * Math.cos(sudut), jari * Math.sin(sudut), 0.09 * r, 0.07 * r, '#E0C088');
  }
  ctx.restore();
}

function gambarRodaBakiak(ctx: Ctx, x: number, t: number) {
  const dx = 6 * Math.cos(20 * t);
  const dy = 6 * Math.sin(20 * t);
  gambarElipsLomba(ctx, x, 0, 9, 9, '#9AA0AC', 3);
  jalurGaris(ctx, x - dx, -dy, x + dx, dy);
  isiGarisLomba(ctx, null, 2);
}

/** A pair of clogs on wheels. */
export function gambarBakiakKualibelanga(ctx: Ctx, lebar = 130, t = 0) {
  if (coba(ctx, 'bakiak', lebar / 130, t)) return;
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // Each clog is 0.44 of the width and is centred 0.22 from the middle, so the two meet at x =
    // 0. At 130 the centres are at -28.6 and 28.6. Heights and wheels do not grow with `lebar`.
    const x = sisi * 0.22 * lebar;
    jalurLengkung(ctx, x - 0.06 * lebar, -18, x + 0.05 * lebar, -42, x + 0.15 * lebar, -18);
    goresBatangLomba(ctx, '#3A2A26', 6, 2);
    gambarPelatLomba(ctx, x - 0.22 * lebar, -18, 0.44 * lebar, 14, 6, '#D39A55', 3.5);
    gambarRodaBakiak(ctx, x - 0.13 * lebar, t);
    gambarRodaBakiak(ctx, x + 0.13 * lebar, t);
  }
}

function jalurDaunKipas(ctx: Ctx, r: number) {
  ctx.beginPath();
  ctx.moveTo(0, 0);
  // With y pointing down, this arc runs over the top, which makes the blade open upwards.
  ctx.arc(0, 0, r, 1.08 * Math.PI, 1.92 * Math.PI);
  ctx.closePath();
}

/** A bamboo fan that swings about the origin, where blade and handle meet. */
export function gambarKipasKualibelanga(ctx: Ctx, r = 90, t = 0) {
  if (coba(ctx, 'kipas', r / 90, t)) return;
  taruhLomba(ctx, 0, 0, 1, 0.22 * Math.sin(3 * PUTARAN * t));
  jalurDaunKipas(ctx, r);
  isiGarisLomba(ctx, BAMBU, 0);
  // The clip holds the strands inside the blade. It needs a save of its own, or it would also cut
  // the outline and the handle.
  ctx.save();
  ctx.clip();
  ctx.beginPath();
  // Starts at -2r because strands lean right by `r` on their way up; the second line of each step
  // is the mirror image. For r = 90 they stand 15 apart.
  for (let i = -12; i <= 6; i++) {
    const x = (i * r) / 6;
    ctx.moveTo(x, 0);
    ctx.lineTo(x + r, -r);
    ctx.moveTo(-x, 0);
    ctx.lineTo(-x - r, -r);
  }
  isiGarisLomba(ctx, null, 2.5, ANYAMAN);
  ctx.restore();
  // The strands have replaced the path, so the blade is built again for an outline that covers
  // their ends.
  jalurDaunKipas(ctx, r);
  isiGarisLomba(ctx, null);
  gambarPelatLomba(ctx, -6, -0.05 * r, 12, 0.75 * r, 6, '#A8703A', 3.5);
  ctx.restore();
}

/** A winnowing tray round the origin, seen from the side. */
export function gambarTampahKualibelanga(ctx: Ctx, diameter = 200) {
  if (coba(ctx, 'tampah', diameter / 200)) return;
  const rx = diameter / 2;
  const ry = 0.13 * diameter;
  gambarElipsLomba(ctx, 0, 0, rx, ry, BAMBU, 4);
  for (let cincin = 1; cincin <= 3; cincin++) {
    jalurElipsLomba(ctx, 0, 0, (rx * cincin) / 4, (ry * cincin) / 4);
    isiGarisLomba(ctx, null, 2, ANYAMAN);
  }
  ctx.beginPath();
  // From 0 to PI is the lower half, so the thick rim appears on the near side alone.
  ctx.ellipse(0, 0, rx - 2, ry - 2, 0, 0, Math.PI);
  goresBatangLomba(ctx, ANYAMAN, 8);
}
