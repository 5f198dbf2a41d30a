// What hangs in the air: clouds, smoke and dust.
import { campur, modulo } from '../../../../runtime/kanvas/easing';
import { acakTetap, ambilReal, ambilRealRona, type Ctx, gambarRealBingkai, lingkaran } from '../../kuas';
import { cakram, dirikan, elips, petak, pilih } from '../coret';
import type { InfoLangit, LapisAwan, RupaLangit } from './tabel-langit';

/** Clouds enter and leave this far outside the canvas, px. */
const TEPI_AWAN = 380;

function lukisAwanTipis(ctx: Ctx, x: number, y: number, w: number, warna: string) {
  elips(ctx, x, y, 0.5 * w, 0.035 * w, warna);
  elips(ctx, x - 0.18 * w, y - 0.03 * w, 0.26 * w, 0.03 * w, warna);
  elips(ctx, x + 0.2 * w, y + 0.02 * w, 0.3 * w, 0.028 * w, warna);
}

/**
 * The shade ellipse goes down first and a little lower, so the cloud leaves only its lower edge
 * visible. `gumpal` must be at least 2, since the loop divides by `gumpal - 1`.
 */
function lukisAwanGumpal(ctx: Ctx, x: number, y: number, w: number, rupa: RupaLangit, gumpal: number) {
  elips(ctx, x, y + 0.035 * w, 0.5 * w, 0.085 * w, rupa.bayang);
  elips(ctx, x, y, 0.5 * w, 0.08 * w, rupa.awan);
  for (let j = 0; j < gumpal; j++) {
    const u = j / (gumpal - 1);
    // The sine makes the middle puffs largest: about 0.15w at the ends and 0.21w at the centre,
    // before the hash adds its bit. The hash knows only `j`, so clouds with equal `gumpal` share
    // one outline.
    const r = w * (0.1 + 0.11 * Math.sin(Math.PI * (0.15 + 0.7 * u)) + 0.03 * acakTetap(j, 5, 1));
    lingkaran(ctx, x + (u - 0.5) * 0.7 * w, y - 0.45 * r, r, rupa.awan);
  }
}

export function gambarAwanLapis(
  ctx: Ctx,
  { W, H, camPx, waktu, kual }: InfoLangit,
  rupa: RupaLangit,
  lapis: LapisAwan,
) {
  const { benih } = lapis;
  // With `kual.awan` 5, `porsi` 0.6 and `banyak`, 4.5 rounds to 5 clouds; without `banyak` there
  // are 3. The bounds keep at least one.
  const jumlah = Math.max(1, Math.round(Math.max(1, kual.awan) * lapis.porsi * (rupa.banyak ? 1.5 : 1)));
  const putaran = W + 2 * TEPI_AWAN;
  const geser = camPx * lapis.geser + waktu * lapis.angin;
  ctx.save();
  ctx.globalAlpha *= lapis.alfa * (rupa.bintang ? 0.6 : 1);
  for (let k = 0; k < jumlah; k++) {
    // Even slots plus a hashed offset, wrapped over the canvas and both margins. With W 1280 and 3
    // clouds, slot 0 starts at 340; a `geser` of 400 gives -60, wraps to 1980 and lands at 1600,
    // out of sight on the right.
    const x = modulo(((k + 0.5) * putaran) / jumlah + 90 * acakTetap(k, benih, 1) - geser, putaran) - TEPI_AWAN;
    const y = H * campur(lapis.atas, lapis.bawah, acakTetap(k, benih, 2));
    const w = lapis.lebar * (0.75 + 0.5 * acakTetap(k, benih, 3));
    const nama = pilih(lapis.gambar, acakTetap(k, benih, 5));
    const sprite = rupa.tint ? ambilRealRona(nama, rupa.awan, rupa.tint) : ambilReal(nama);
    if (sprite) {
      const lebar = w * (lapis.tipis ? 1.3 : 1.45);
      const tinggi = lebar / sprite.entri.asp;
      dirikan(ctx, sprite.gambar, x, y + 0.2 * tinggi, lebar, tinggi, acakTetap(k, benih, 6) > 0.5);
    } else if (lapis.tipis) lukisAwanTipis(ctx, x, y, w, rupa.awan);
    else lukisAwanGumpal(ctx, x, y, w, rupa, 3 + Math.floor(3 * acakTetap(k, benih, 4)));
  }
  ctx.restore();
}

export function gambarAsap(ctx: Ctx, { W, H, camPx, waktu }: InfoLangit) {
  const bergambar = ambilReal('asap') !== null;
  for (let j = 0; j < 5; j++) {
    const x = modulo(W * (0.1 + 0.2 * j) - 0.03 * camPx, W + 300) - 150;
    for (let i = 0; i < (bergambar ? 2 : 4); i++) {
      if (bergambar) {
        // Two puffs per column run half a cycle apart, about 17 s each. Opacity reaches zero at p
        // = 1, which hides the jump back to the start.
        const p = (0.06 * waktu + 0.5 * i + 0.17 * j) % 1;
        gambarRealBingkai(
          ctx,
          'asap',
          x + 20 * Math.sin(5 * p + j),
          H * (0.52 - 0.06 * p),
          120 + 170 * p,
          5 * p + j,
          0.55 * (1 - p * p),
        );
      } else {
        const p = (0.05 * waktu + 0.25 * i + 0.13 * j) % 1;
        cakram(
          ctx,
          x + 26 * Math.sin(5 * p + j),
          H * (0.5 - 0.3 * p),
          28 + 70 * p,
          i % 2 ? '#5E4338' : '#3A2A24',
          0.32 * (1 - p),
        );
      }
    }
  }
}

export function gambarDebuUdara(ctx: Ctx, { W, H, waktu }: InfoLangit) {
  ctx.save();
  // Opacity swings between 0.11 and 0.21 of the incoming alpha, so a zone's fade still applies.
  ctx.globalAlpha *= 0.16 + 0.05 * Math.sin(0.5 * waktu);
  petak(ctx, 0, 0.4 * H, W, 0.16 * H, '#E9DFC2');
  ctx.restore();
}
