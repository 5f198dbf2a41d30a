// The road where it has no picture, over a cut through the soil and what lies buried there.
import { modulo } from '../../../../runtime/kanvas/easing';
import { jalurLingkaran } from '../../../../runtime/kanvas/jalur';
import { acakTetap, type Ctx, GARIS_GELAP, lingkaran } from '../../kuas';
import { elips, garisi, petak } from '../coret';
import type { Zona2d } from '../tabel-zona';
import { adalahZonaAspal } from '../zona';
import { ikutiJalur, isiPita, type JalurJalan, xJalur, yJalur } from './jalur';

const TEBAL_ASPAL = 17;
const TEBAL_TANAH = 11;
/**
 * Half of each period is painted: 1.6 m of line, then 1.6 m of gap.
 */
const PERIODE_MARKA_M = 3.2;
const SLOT_PENDAM_M = 6;
/**
 * Depths in px below the road line. Each band starts where the one above it ends, so a changed
 * edge has to be changed in both.
 */
const LAPISAN = [
  { atas: 70, bawah: 150, warna: 'rgba(255,255,255,0.06)' },
  { atas: 150, bawah: 250, warna: 'rgba(0,0,0,0.10)' },
  { atas: 250, bawah: 420, warna: 'rgba(0,0,0,0.18)' },
];

function lukisAspal(ctx: Ctx, zona: Zona2d, jalur: JalurJalan) {
  const { n, sx, wx, sy } = jalur;
  isiPita(ctx, jalur, 0, TEBAL_ASPAL, zona.id === 'malam' ? '#2E3040' : '#4B4F57');
  ctx.beginPath();
  for (let k = 0; k + 1 < n; k++) {
    // The dashes follow the road position and not the sample number, so they travel with the road
    // as the camera moves. At 3.3 m the remainder is 0.1 and a piece is drawn; at 3 m it is 3 and
    // falls in the gap.
    if (modulo(wx[k], PERIODE_MARKA_M) >= PERIODE_MARKA_M / 2) continue;
    ctx.moveTo(sx[k], sy[k] + 0.55 * TEBAL_ASPAL);
    ctx.lineTo(sx[k + 1], sy[k + 1] + 0.55 * TEBAL_ASPAL);
  }
  garisi(ctx, '#F2EFE2', 3);
  ikutiJalur(ctx, jalur, 2);
  garisi(ctx, 'rgba(255,255,255,0.5)', 1.5);
}

function lukisJalanTanah(ctx: Ctx, zona: Zona2d, jalur: JalurJalan) {
  const { n, wx } = jalur;
  isiPita(ctx, jalur, 0, TEBAL_TANAH, zona.depan);
  for (let i = 0; i < 2; i++) {
    ikutiJalur(ctx, jalur, TEBAL_TANAH * (i ? 0.72 : 0.3));
    garisi(ctx, 'rgba(40,25,10,0.35)', 2.5);
  }
  // There are three slots to a metre, numbered from the road's zero, so a pebble keeps its number
  // and its place while the view scrolls.
  for (let slot = Math.floor(3 * wx[0]); slot <= 3 * wx[n - 1]; slot++) {
    const v = acakTetap(slot, 4, 8);
    const x = xJalur(jalur, slot / 3);
    // One value decides both presence and depth. The deepest pebble lies 2 + 20 × 0.3 = 8 px down,
    // still inside the 11 px of the road.
    if (v <= 0.3) petak(ctx, x, yJalur(jalur, x) + 2 + 20 * v, 3, 2, 'rgba(255,240,210,0.35)');
  }
}

function lukisLapisan(ctx: Ctx, jalur: JalurJalan, H: number) {
  const { n, wx } = jalur;
  for (const { atas } of LAPISAN) {
    // isiPita waves the top of its band by 5 px in the same phase, so this 6 px wave stays within
    // a pixel of that edge.
    ikutiJalur(ctx, jalur, atas, 6);
    garisi(ctx, 'rgba(0,0,0,0.16)', 2);
  }
  for (let slot = Math.floor(2 * wx[0]); slot <= 2 * wx[n - 1]; slot++) {
    const v = acakTetap(slot, 5, 9);
    const x = xJalur(jalur, slot / 2);
    const y = yJalur(jalur, x) + 40 + 220 * acakTetap(slot, 6, 9);
    if (v <= 0.45 && y <= H) elips(ctx, x, y, 5 + 9 * v, 3 + 5 * v, 'rgba(0,0,0,0.13)');
  }
  // The bands are translucent and come last, so they tint the lines and spots beneath them.
  for (const { atas, bawah, warna } of LAPISAN) isiPita(ctx, jalur, atas, bawah, warna, true);
}

function lukisPendaman(ctx: Ctx, jalur: JalurJalan, aspal: boolean, H: number) {
  const { n, wx } = jalur;
  // The range goes a slot past the strip on the left and up to one on the right, because an object
  // is wider than its centre point: a pipe reaches 70 px to either side.
  for (let k = Math.floor(wx[0] / SLOT_PENDAM_M) - 1; k <= Math.ceil(wx[n - 1] / SLOT_PENDAM_M); k++) {
    const x = xJalur(jalur, k * SLOT_PENDAM_M + 4.8 * acakTetap(k, 1, 21));
    const y = yJalur(jalur, x) + 90 + 230 * acakTetap(k, 2, 21);
    if (y > H - 8) continue;
    // The kinds are 0 to 3: a value of 0.6 gives 2.4 and so kind 2. Kinds 0 and 1 share the last
    // two branches, where the road surface decides between a pipe and a small disc.
    const jenis = Math.floor(4 * acakTetap(k, 3, 21));
    if (jenis === 2) elips(ctx, x, y, 16 + 8 * acakTetap(k, 4, 21), 11, 'rgba(120,115,105,0.8)');
    else if (jenis === 3) {
      petak(ctx, x - 12, y - 2, 24, 4, '#F2E8CF');
      lingkaran(ctx, x - 12, y, 4.5, '#F2E8CF');
      lingkaran(ctx, x + 12, y, 4.5, '#F2E8CF');
    } else if (aspal) {
      petak(ctx, x - 70, y - 3, 140, 6, 'rgba(0,0,0,0.25)');
      jalurLingkaran(ctx, x, y, 14);
      // Both strokes use the same circle. The 6 px one on top of the 9 px one leaves a dark rim of
      // 1.5 px on each side.
      garisi(ctx, GARIS_GELAP, 9);
      garisi(ctx, '#8A9098', 6);
    } else lingkaran(ctx, x, y, 6, '#E8B23A', GARIS_GELAP);
  }
}

/**
 * The layers start 70 px down and the buried things 90 px, well below the road, so they can be
 * painted after it. The buried things come last to stay clear of the layers' tint.
 */
export function gambarJalanLukis(ctx: Ctx, zona: Zona2d, jalur: JalurJalan, H: number): void {
  const aspal = adalahZonaAspal(zona);
  (aspal ? lukisAspal : lukisJalanTanah)(ctx, zona, jalur);
  lukisLapisan(ctx, jalur, H);
  lukisPendaman(ctx, jalur, aspal, H);
}
