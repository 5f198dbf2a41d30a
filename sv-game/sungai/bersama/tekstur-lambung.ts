/*
 * Paints a racing hull's two sides on one canvas, the second as a mirror image of the first, and
 * lays a grain picture over them once it has loaded. The texture is returned at once and can be
 * used before the grain is there.
 */
import type { CanvasTexture } from 'three';
import { buatTeksturKanvas } from '../../runtime/tiga-d/kit';
import { berkasSlotAset } from '../aset/pustaka';
import { muatGambar, sekali } from './dunia/alat';

const serat = sekali(() => muatGambar(berkasSlotAset('pacu', 'lambung', 'warna')));

/** A hull's paint: the width runs along the boat, the height from one gunwale round the keel to the other. */
export function buatTeksturLambungPacu(dasar: string, motif: string, aksen: string): CanvasTexture {
  const tekstur = buatTeksturKanvas(2048, 512, (ctx, lebar, tinggi) => {
    // Each side takes 195 of the 512 rows; the 123 between them keep the dark ground colour, along
    // the keel.
    const pita = 0.38 * tinggi;
    function garis(warna: string, dari: number, ke: number) {
      ctx.fillStyle = warna;
      ctx.fillRect(0, dari, lebar, ke - dari);
    }
    function segitiga(warna: string, x: number, alas: number, dalam: number) {
      ctx.fillStyle = warna;
      // With x = 0, alas = 44 and dalam = 60 the corners are (0, 30), (44, 30) and the tip (22,
      // 90).
      ctx.fill(new Path2D(`M${x} 30h${alas}l${-alas / 2} ${dalam}z`));
    }
    function lukisSisi() {
      garis(dasar, 0, pita);
      garis(aksen, 0, 18);
      garis('#ffffff', 18, 24);
      for (let x = 0; x < lebar; x += 44) {
        segitiga(motif, x, 44, 60);
        segitiga(aksen, x + 12, 20, 28);
      }
      garis(motif, 100, 108);
      ctx.fillStyle = 'rgba(255,255,255,.85)';
      for (let x = 10; x < lebar; x += 22) {
        ctx.beginPath();
        ctx.arc(x, 122, 4, 0, 2 * Math.PI);
        ctx.fill();
      }
      garis('rgba(40,28,15,.55)', pita - 26, pita);
    }
    garis('#2a1c12', 0, tinggi);
    lukisSisi();
    // Turns y into tinggi - y, so the edge stripe at 0 to 18 lands at 494 to 512.
    ctx.setTransform(1, 0, 0, -1, 0, tinggi);
    lukisSisi();
    ctx.resetTransform();

    void serat().then((gambar) => {
      if (!gambar) return;
      Object.assign(ctx, { globalCompositeOperation: 'multiply', globalAlpha: 0.6 });
      for (let i = 0; i < 10; i++) ctx.drawImage(gambar, (i * lebar) / 10, 0, lebar / 10, tinggi);
      // The canvas has changed since the texture was made, so it must be uploaded again.
      tekstur.needsUpdate = true;
    });
  });
  return tekstur;
}
