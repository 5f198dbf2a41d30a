/*
 * Lets 90 pieces of paper fall and sends each back to the top once it has left the bottom, so the
 * shower lasts as long as it is updated.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatAcak } from '../gambar/nilai';
import { RENDER_25 } from '../render';

const JUMLAH = 90;
const WARNA = ['#E2463A', '#FFD23F', '#36B35A', '#3A7BD5', '#FFFFFF', '#F28C28'];
const TEPI = 20;

export type Konfeti = ReturnType<typeof buatKonfeti>;

/** The same seed lets it fall the same way. */
export function buatKonfeti(benih: number) {
  const acak = buatAcak(benih);
  // The draws are taken in property order, piece by piece; adding or moving one changes the whole
  // pattern for a given seed.
  const keping = Array.from({ length: JUMLAH }, (_, i) => ({
    x: acak() * RENDER_25.W,
    y: -acak() * RENDER_25.H * 0.9,
    vy: 90 + 140 * acak(),
    ayun: 6.28 * acak(),
    w: 8 + 8 * acak(),
    rot: 6.28 * acak(),
    vr: (acak() - 0.5) * 8,
    warna: WARNA[i % WARNA.length],
  }));

  return {
    perbarui(dt: number) {
      for (const satu of keping) {
        satu.y += satu.vy * dt;
        satu.ayun += 3 * dt;
        satu.rot += satu.vr * dt;
        if (satu.y > RENDER_25.H + TEPI) satu.y = -TEPI - 60 * acak();
      }
    },
    gambar(ctx: Ctx) {
      for (const { x, y, ayun, w, rot, warna } of keping) {
        // Pieces start up to 0.9 of the height above the canvas, and those still out of sight are
        // not drawn.
        if (y < -TEPI) continue;
        ctx.save();
        ctx.translate(x + 14 * Math.sin(ayun), y);
        ctx.rotate(rot);
        ctx.fillStyle = warna;
        ctx.fillRect(-w / 2, -w / 4, w, w / 2);
        ctx.restore();
      }
    },
  };
}
