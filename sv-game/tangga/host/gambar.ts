import { jepitSatu } from '../../runtime/kanvas/easing';
import { LIKE_TANGGA } from '../../shared/tangga/aksi';
import { keadaanTangga as S } from '../keadaan';
import { gambarPartikel } from '../partikel/gambar';
import { gambarBayanganBulat } from '../seni/cap';
import type { Ctx } from '../seni/kanvas';
import { teksGaris } from '../seni/teks';
import { gambarAuraArus, gambarAuraEkspres, gambarEfekHost } from './aura';
import { gambarPropertiBelakang, gambarPropertiDepan, gambarPropertiTanah } from './prop/gambar';
import { batasProperti, pertamaDiLajur, tutupTertutup } from './prop/kelompok';
import { gambarHostCadangan, type OpsiHostCadangan } from './rig/cadangan';
import { POSE_CADANGAN } from './rig/cadangan-pose';
import { gambarSeniHost, gambarTutupHost } from './rig/gambar';
import { pipihHost, segarkanTitikHost } from './rig/letak';
import { SKALA_HOST } from './rig/ukuran';

/**
 * One object reused for every frame; `gambarPengganti` fills in all its fields before each use.
 */
const cadangan: OpsiHostCadangan = { pose: 'diam', t: 0, sx: 1, sy: 1, rot: 0, arah: 1 };

function gambarBayangan(ctx: Ctx) {
  const { bx, by, tinggiUdara } = S.vis;
  const tinggi = jepitSatu(tinggiUdara / 60);
  // On the ground the shadow has radius 30 and opacity 0.9, before the scale and the express fade.
  // From a height of 60 up it stays at 20 and 0.45.
  gambarBayanganBulat(ctx, bx, by, (30 - 10 * tinggi) * SKALA_HOST, (0.9 - 0.45 * tinggi) * (1 - S.ekspres));
}

function gambarPengganti(ctx: Ctx, t: number) {
  const { x, y, pose, rot, arah } = S.vis;
  cadangan.pose = POSE_CADANGAN[pose];
  cadangan.t = t;
  // What he gains in width he loses in height: a value of 0.1 gives 1.1 by 0.9.
  cadangan.sx = 1 + pipihHost();
  cadangan.sy = 1 - pipihHost();
  cadangan.rot = rot;
  cadangan.arah = arah;
  gambarHostCadangan(ctx, x, y, cadangan);
}

/**
 * Sums over all flows of the lane: one with `mult` 3 and `ulang` 2 and another with 1 and 4 give
 * 10.
 */
function dorongLajur(lajur: string): number {
  let jumlah = 0;
  for (const { akey, mult, ulang } of S.arus) if (akey === lajur) jumlah += mult * ulang;
  return jumlah;
}

/** "×N" for each lane that carries more pushes than it has props. */
function gambarChipHitung(ctx: Ctx) {
  const { x, y } = S.vis;
  for (let i = 0; i < S.arus.length; i++) {
    const { akey, sisi } = S.arus[i];
    // The sum covers the whole lane, so only its first flow may write the chip; otherwise the same
    // number would be drawn again for each flow.
    if (akey === LIKE_TANGGA.maju || akey === LIKE_TANGGA.mundur || !pertamaDiLajur(i)) continue;
    const jumlah = dorongLajur(akey);
    if (jumlah <= batasProperti(akey.endsWith('1'))) continue;
    if (sisi === 'turun') teksGaris(ctx, `×${jumlah}`, x + 44, y - 10, 22, '#FFB3AC');
    else teksGaris(ctx, `×${jumlah}`, x - 44, y - 150, 22, '#9BE8FF');
  }
}

/** The host with all that is on and round him, the world's particles among it. The camera's transform must be set. */
export function gambarHost(ctx: Ctx, t: number) {
  segarkanTitikHost();
  gambarEfekHost(ctx);
  // The two limits overlap, so between 0.04 and 0.95 the fading shadow and the growing light are
  // both drawn.
  if (S.ekspres < 0.95) gambarBayangan(ctx);
  if (S.ekspres > 0.04) gambarAuraEkspres(ctx, t);
  gambarPropertiTanah(ctx, t);
  if (S.arus.length) gambarAuraArus(ctx, t);
  gambarPartikel(ctx, false);
  gambarPropertiBelakang(ctx, t);
  if (!gambarSeniHost(ctx)) gambarPengganti(ctx, t);
  gambarPropertiDepan(ctx, t);
  gambarTutupHost(ctx, t, tutupTertutup());
  gambarChipHitung(ctx);
}
