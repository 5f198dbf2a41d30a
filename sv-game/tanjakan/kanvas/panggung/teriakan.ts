import { jepitSatu } from '../../../runtime/kanvas/easing';
// "GAS!" or "WAR!" in the middle of the screen, for a large gift.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import type { Tim } from '../../../shared/tim';
import { letakElemen } from '../elemen';
import { type GayaTulisan, gambarTeksCache } from '../gambar/lukisan';
import { EASING, SERU_TIM } from '../gambar/nilai';
import { RENDER_25 } from '../render';

const LAMA = 0.95;
const JEDA = 3;
const TEKS = { maju: 'GAS!', mundur: 'WAR!' };

/** Its height on the canvas and its largest size, as fractions of the canvas's height and width. */
interface TempatTeriakan {
  y: number;
  lebar: number;
  tinggi: number;
}

/** Without `garis` the outline has the usual colour. */
export function buatTeriakan(garis?: string, tempat: TempatTeriakan = { y: 0.4, lebar: 0.26, tinggi: 0.1 }) {
  const gaya: GayaTulisan = { garis, tebal: 6, rasio: 0.14 };
  let sisi: Tim = 'maju';
  let t = LAMA;
  let terakhir = -9;

  return {
    /** Nothing happens within three seconds of the last one. `kini` is the caller's clock, s. */
    mulai(tim: Tim, kini: number) {
      if (kini - terakhir < JEDA) return;
      terakhir = kini;
      sisi = tim;
      t = 0;
    },
    perbarui(dt: number) {
      t += dt;
    },
    /** Above the car, as the element `tengah`. */
    gambar(ctx: Ctx) {
      const { on, uk, x, y, geserAtas, geserSisi } = letakElemen('tengah');
      if (t >= LAMA || !on) return;
      const { W, H } = RENDER_25;
      const skala = (0.4 + 0.6 * EASING.outBack(jepitSatu(t / 0.22))) * uk;
      ctx.save();
      ctx.globalAlpha *= jepitSatu((LAMA - t) / 0.25);
      ctx.transform(skala, 0, 0, skala, (0.5 + x + geserSisi) * W, (tempat.y + y + geserAtas) * H);
      ctx.rotate(sisi === 'maju' ? -0.07 : 0.07);
      const px = Math.round(Math.min(tempat.lebar * W, tempat.tinggi * H, 200));
      gambarTeksCache(ctx, TEKS[sisi], 0, 0, px, SERU_TIM[sisi], gaya);
      ctx.restore();
    },
    get aktif() {
      return t < LAMA;
    },
  };
}
