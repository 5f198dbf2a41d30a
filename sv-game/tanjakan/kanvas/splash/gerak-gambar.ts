// What moves in each big picture. Every phase runs from 0 to 1 and begins again.
import { type Ctx, jalurElips } from '../../../runtime/kanvas/jalur';
import { isiBergaris } from '../gambar/bentuk';
import { ambilTitik } from '../gambar/sprite';
import { RENDER_25 } from '../render';
import type { BingkaiKartu } from './tipe';

const KLAKSON = ['klakson', 'klakson2'];
const SPEAKER = ['speaker', 'speaker2'];
/**
 * Spreads the copies evenly over one cycle; `laju` is cycles per second. At time 0 three copies
 * stand at 0, 1/3 and 2/3, and at 1.8 cycles each starts again after about 0.56 s.
 */
const fase = (laju: number, i: number, jumlah: number) => (laju * RENDER_25.waktu + i / jumlah) % 1;

function klakson(ctx: Ctx, { id, ox, oy, k, sw, keluar }: BingkaiKartu) {
  for (const nama of KLAKSON) {
    const titik = ambilTitik(id, nama);
    // A picture without this anchor ends the loop before its first pass.
    for (let i = 0; titik && i < 3; i++) {
      const f = fase(1.8, i, 3);
      // Reaches 0 as the phase ends, so the jump back to the small ring is not seen; the last
      // factor fades it with the leaving card.
      ctx.globalAlpha = (1 - f) * 0.85 * (1 - keluar);
      ctx.beginPath();
      // Places scale with the picture (`k`), sizes with the card (`sw`). The negative angles put
      // the arc at the upper right of the anchor.
      ctx.arc(ox + titik[0] * k, oy + titik[1] * k, (14 + 46 * f) * sw, -1.25, -0.15);
      isiBergaris(ctx, '', Math.max(2, 5 * sw * (1 - f / 2)), i % 2 ? '#FFD23F' : '#FFFFFF');
    }
  }
}

function dentum(ctx: Ctx, { id, ox, oy, k, sw, keluar }: BingkaiKartu) {
  // Overlapping rings add up their light; the restore in lukisGerakGambar ends this mode.
  ctx.globalCompositeOperation = 'lighter';
  for (const nama of SPEAKER) {
    const titik = ambilTitik(id, nama);
    for (let i = 0; titik && i < 2; i++) {
      const f = fase(2.4, i, 2);
      ctx.globalAlpha = (1 - f) * 0.75 * (1 - keluar);
      jalurElips(ctx, ox + titik[0] * k, oy + titik[1] * k, (16 + 70 * f) * sw, (12 + 52 * f) * sw);
      isiBergaris(ctx, '', Math.max(2, 4 * sw), f < 0.5 ? '#CE60DB' : '#55C7D3');
    }
  }
}

function garisLaju(ctx: Ctx, { ox, oy, k, sw, keluar }: BingkaiKartu) {
  for (let i = 0; i < 6; i++) {
    const f = fase(2.2, i, 6);
    const x = ox + 250 * k - (160 * f + 8 * i) * sw;
    const y = oy + 470 * k + (80 * f + 14 * (i - 3)) * sw;
    const panjang = (40 + 22 * (i % 3)) * sw;
    ctx.globalAlpha = (1 - f) * 0.7 * (1 - keluar);
    ctx.beginPath();
    ctx.moveTo(x, y);
    ctx.lineTo(x - 0.9 * panjang, y + 0.45 * panjang);
    isiBergaris(ctx, '', Math.max(2, 4 * sw), '#FFFFFF');
  }
}

function gumpalLumpur(ctx: Ctx, { ox, oy, k, sw, keluar }: BingkaiKartu) {
  for (let i = 0; i < 7; i++) {
    const f = fase(0.9, i, 7);
    const r = (6 + 3 * (i % 3)) * sw;
    ctx.globalAlpha = (1 - f) * (1 - keluar);
    // Scatters the drops without a random number, so each keeps its column from frame to frame: 0,
    // 83, 166, 249, 2, 85, 168.
    jalurElips(ctx, ox + (120 + ((83 * i) % 330)) * k, oy + (120 + 300 * f) * k, 0.8 * r, r);
    isiBergaris(ctx, '#9C7A4E', 2);
  }
}

const GERAK: Readonly<Record<string, (ctx: Ctx, bingkai: BingkaiKartu) => void>> = {
  maju4: klakson,
  mundur4: dentum,
  maju5: garisLaju,
  mundur5: gumpalLumpur,
};

export function lukisGerakGambar(ctx: Ctx, kunci: string, bingkai: BingkaiKartu): void {
  ctx.save();
  ctx.lineCap = 'round';
  // A picture without an entry simply stays still.
  GERAK[kunci]?.(ctx, bingkai);
  ctx.restore();
}
