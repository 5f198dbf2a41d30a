// What lies flat on the road.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { ADEGAN_25, acakTetap, gambarSprite, isiBergaris, RENDER_25 } from '../../../kanvas';
import { DUNIA, type StatusPortal } from '../../../kanvas/seni/dunia';
import { skalaSprite } from '../skala';
import { idPortal, rataTanah, uPortal } from './portal';
import { jalurPetak } from './tanah';

/**
 * The small hole stands here twice, so it takes two of the five equal shares.
 */
const LUBANG_JALAN = ['lubang-kecil', 'lubang-besar', 'retak', 'lubang-kecil', 'lubang-air'].map(
  (nama) => `portal.${nama}`,
);
const CATUR = { baris: 12, kolom: 2, panjang: 0.45 };

const titik = { x: 0, y: 0 };
const rentang = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 };
const letak = { cermin: false, alfa: 1 };

function tempel(ctx: Ctx, id: string, u: number, v: number, skala: number, alfa = 1, cermin = false) {
  const { proj } = RENDER_25;
  proj.keLayar(u, v, 0, titik);
  // Both fields are written on every call, because letak is shared and would otherwise carry over
  // the last sprite's mirroring or fade.
  letak.cermin = cermin;
  letak.alfa = alfa;
  gambarSprite(ctx, id, titik.x, titik.y, skalaSprite(id) * proj.zoom * skala, letak);
}

/**
 * Each 10 m cell holds at most one hole. Its presence, place, side and kind come from the cell
 * number, the seed and a different constant for each, so no list of holes is kept.
 */
function gambarLubang(ctx: Ctx, seed: number, finis: number) {
  for (let sel = Math.floor(rentang.uMin / 10); sel <= Math.ceil(rentang.uMax / 10); sel++) {
    if (acakTetap(sel, 7, seed) > 0.55) continue;
    const u = 10 * (sel + acakTetap(sel, 8, seed));
    // Keeps the road clear from 8 m before the portal to 5 m after it, and from 9 m before the
    // finish to 30 m beyond. An infinite finish excludes nothing.
    if ((u > uPortal - 8 && u < uPortal + 5) || (u > finis - 9 && u < finis + 30)) continue;
    const v = (acakTetap(sel, 9, seed) < 0.5 ? -1 : 1) * (1.6 + 1.5 * acakTetap(sel, 10, seed));
    tempel(ctx, LUBANG_JALAN[Math.floor(acakTetap(sel, 11, seed) * LUBANG_JALAN.length)], u, v, 0.9);
  }
}

function gambarGarisFinis(ctx: Ctx, finis: number) {
  const { aspal } = DUNIA.jalan.pita;
  const lebar = (aspal[1] - aspal[0]) / CATUR.baris;
  // One path and one fill for each colour. The start row shifts with column and colour, so
  // neighbouring squares differ.
  for (let gelap = 0; gelap < 2; gelap++) {
    ctx.beginPath();
    for (let kolom = 0; kolom < CATUR.kolom; kolom++) {
      const u = finis + kolom * CATUR.panjang;
      for (let baris = (kolom + gelap) % 2; baris < CATUR.baris; baris += 2) {
        jalurPetak(ctx, u, u + CATUR.panjang, aspal[0] + baris * lebar, aspal[0] + (baris + 1) * lebar);
      }
    }
    isiBergaris(ctx, gelap ? '#1D1D22' : '#F4F1E8', 0);
  }
}

/** `finis` is infinite without a track. */
export function gambarDekal(ctx: Ctx, seed: number, portal: StatusPortal, finis: number): void {
  // Has to run before gambarLubang, which reads the shared rentang.
  const { uMin, uMax } = RENDER_25.proj.terlihat(RENDER_25.W, RENDER_25.H, 4, rentang);
  gambarLubang(ctx, seed, finis);
  for (const benda of DUNIA.portal.status[portal]) {
    const u = uPortal + benda[1];
    if (rataTanah(benda[0]) && u > uMin && u < uMax)
      tempel(ctx, idPortal(benda[0]), u, benda[2], 1, 1, benda[3]?.cermin);
  }
  if (finis > uMin && finis < uMax) gambarGarisFinis(ctx, finis);
  for (const { u, v, t, umur } of ADEGAN_25.genangan) {
    // Fades in over 0.4 s and out over the last 1.5 s: with an umur of 6, the opacity is 0.5 at t
    // 0.2 and again at t 5.25.
    tempel(ctx, 'portal.lubang-air', u, v, 1.6, Math.min(1, t / 0.4) * Math.min(1, (umur - t) / 1.5));
  }
}
