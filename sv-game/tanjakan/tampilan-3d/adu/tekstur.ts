/*
 * Paints the duel's textures on canvases: round glows, wheels of rays, a streak of light and
 * cracks. Nearly all colours fade to an alpha of 0 at their rim, so that no square edge shows on a
 * sprite. Uneven shapes come from fixed formulas instead of `Math.random`, so they look the same
 * in every run.
 */
import type { CanvasTexture } from 'three';
import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';

/**
 * Stops of a gradient: `di` must lie between 0 and 1, as `addColorStop` throws otherwise.
 */
type Henti = readonly (readonly [di: number, warna: string])[];

/** A round glow with these colours from its centre to its edge. */
export const teksturPendar = (ukuran: number, henti: Henti): CanvasTexture =>
  buatTeksturKanvas(ukuran, ukuran, (ctx) => {
    const r = ukuran / 2;
    // The gradient ends at the middle of each side, and the corners beyond it take the last
    // colour. That colour must be transparent for the glow to look round.
    const gradien = ctx.createRadialGradient(r, r, 0, r, r, r);
    for (const [di, warna] of henti) gradien.addColorStop(di, warna);
    ctx.fillStyle = gradien;
    ctx.fillRect(0, 0, ukuran, ukuran);
  });

export const teksturPanas = () =>
  teksturPendar(256, [
    [0, 'rgba(255,170,60,0.95)'],
    [0.3, 'rgba(255,120,30,0.6)'],
    [0.6, 'rgba(220,70,20,0.22)'],
    [1, 'rgba(200,50,10,0)'],
  ]);
export const teksturLembut = () =>
  teksturPendar(128, [
    [0, 'rgba(255,255,255,0.9)'],
    [0.4, 'rgba(255,255,255,0.35)'],
    [1, 'rgba(255,255,255,0)'],
  ]);
export const teksturInti = () =>
  teksturPendar(256, [
    [0, '#ffffff'],
    [0.1, 'rgba(255,252,230,1)'],
    [0.22, 'rgba(255,220,120,0.95)'],
    [0.42, 'rgba(255,140,40,0.6)'],
    [0.68, 'rgba(230,80,20,0.18)'],
    [1, 'rgba(200,40,10,0)'],
  ]);

/** Rays of uneven length from the centre; `lebar` is half the angle of each. */
export const teksturSinar = (banyak: number, lebar: number, fase: number): CanvasTexture =>
  buatTeksturKanvas(512, 512, (ctx) => {
    ctx.translate(256, 256);
    for (let k = 0; k < banyak; k++) {
      const sudut = fase + (2 * Math.PI * (k + 1)) / banyak;
      // A large multiple of a sine, of which only the fraction is used, gives each ray a scattered
      // but repeatable value. Its length is thus from 0.55 to 1 times the 256 pixels to the edge.
      const acak = Math.sin(12.9898 * k + fase) * 43758.5453;
      const panjang = 256 * (0.55 + 0.45 * (acak - Math.floor(acak)));
      const ujung = (geser: number) => [panjang * Math.cos(sudut + geser), panjang * Math.sin(sudut + geser)] as const;
      // Runs along the ray's middle line to its tip, so short rays fade out as fully as long ones.
      const sinar = ctx.createLinearGradient(0, 0, ...ujung(0));
      sinar.addColorStop(0, 'rgba(255,240,200,0.9)');
      sinar.addColorStop(0.35, 'rgba(255,200,120,0.4)');
      sinar.addColorStop(1, 'rgba(255,160,60,0)');
      ctx.fillStyle = sinar;
      ctx.beginPath();
      ctx.moveTo(0, 0);
      ctx.lineTo(...ujung(-lebar));
      ctx.lineTo(...ujung(lebar));
      ctx.fill();
    }
  });

export const teksturGaris = () =>
  buatTeksturKanvas(512, 32, (ctx, lebar, tinggi) => {
    const garis = ctx.createLinearGradient(0, 0, lebar, 0);
    garis.addColorStop(0, 'rgba(255,200,120,0)');
    garis.addColorStop(0.3, 'rgba(255,200,120,0.5)');
    garis.addColorStop(0.5, '#ffffff');
    garis.addColorStop(0.7, 'rgba(255,200,120,0.5)');
    garis.addColorStop(1, 'rgba(255,200,120,0)');
    ctx.fillStyle = garis;
    // Covers the middle 40 percent of the height, from 9.6 to 22.4 of 32 pixels, and leaves clear
    // margins above and below.
    ctx.fillRect(0, 0.3 * tinggi, lebar, 0.4 * tinggi);
  });

/** Glowing cracks that run down and apart from the middle of the upper edge. */
export const teksturRetak = () =>
  buatTeksturKanvas(1024, 256, (ctx) => {
    // The seed must not be 0, or every number after it would be 0 too. The products stay far below
    // 2^53, so the remainders are exact.
    let benih = 11;
    const acak = () => {
      benih = (benih * 16807) % 2147483647;
      return benih / 2147483647;
    };
    const retak = new Path2D();
    for (let n = 0; n < 7; n++) {
      // Cracks go left and right in turn: four to the left, three to the right.
      const arah = n % 2 ? 1 : -1;
      let x = 512 + 48 * (acak() - 0.5);
      let y = 4 + 14 * acak();
      retak.moveTo(x, y);
      for (let ruas = 5 + Math.floor(4 * acak()); ruas > 0; ruas--) {
        x += arah * (36 + 52 * acak());
        // Between 5.5 up and 16.5 down, so a crack wavers but sinks on the whole.
        y += -5.5 + 22 * acak();
        retak.lineTo(x, y);
        // About a third of the joints get a side branch of two or three pieces.
        if (acak() >= 0.35) continue;
        let cx = x;
        let cy = y;
        for (let cabang = 2 + Math.floor(2 * acak()); cabang > 0; cabang--) {
          cx += arah * 30 * (acak() - 0.3);
          cy += 12 + 18 * acak();
          retak.lineTo(cx, cy);
        }
        // Back to the joint, or the main crack would go on from the end of its branch.
        retak.moveTo(x, y);
      }
    }
    ctx.lineJoin = ctx.lineCap = 'round';
    ctx.shadowColor = 'rgba(255,140,40,1)';
    // The same path twice: first a broad, dim glow, then the thin bright core on top of it.
    for (const [lebar, warna, pendar] of [
      [8, 'rgba(255,110,30,0.5)', 16],
      [3, 'rgba(255,225,150,1)', 6],
    ] as const) {
      ctx.lineWidth = lebar;
      ctx.strokeStyle = warna;
      ctx.shadowBlur = pendar;
      ctx.stroke(retak);
    }
  });
