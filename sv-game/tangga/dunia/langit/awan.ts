/*
 * Drifts a fixed set of 14 clouds past the screen, wrapping them round instead of creating and
 * removing them. The set is made once when the module loads; after that a cloud's place follows
 * from the time and the camera alone, so no frame depends on the one before. gambarAwan handles
 * one depth per call, behind or before the world, and skips the clouds of the other. Those behind
 * are drawn in the light of the blended skies, those before it untinted.
 */
import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import { buatAcak } from '../../../shared/acak';
import { spriteDunia } from '../../aset/pemuat';
import { presetKualitas } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { spriteSkala } from '../../seni/sprite';
import { LEBAR, TINGGI } from '../../tetapan';
import { BOBOT_MIN, type Bobot, bagianZona, bobotZona, LANGIT } from './bobot';
import { buatAwanCadangan } from './cadangan';

/** The light on the clouds in the four skies that have any. They are painted in that of the sunset. */
export const TINT_AWAN = [
  { warna: '#FFFFFF', kadar: 0.32 },
  { warna: '#FFE4A8', kadar: 0.14 },
  { warna: '#FFFFFF', kadar: 0 },
  { warna: '#B45A92', kadar: 0.42 },
];

const SPRITE_AWAN = ['c', 'd', 'e', 'f'].map((huruf) => `dunia.sampel.awan-${huruf}`);
const SPRITE_AWAN_DEPAN = ['dunia.sampel.awan-a', 'dunia.sampel.awan-b'];
const BENIH_CADANGAN = [31, 48, 65, 82];

const LAPIS_BELAKANG = [0.18, 0.32].map((paralaks) => ({ depan: false, paralaks, lebar: 230, laju: 1, pekat: 0.85 }));
const LAPIS_DEPAN = { depan: true, paralaks: 0.7, lebar: 420, laju: 2.2, pekat: 0.42 };

function buatAwan() {
  const acak = buatAcak(5);
  // Clouds 3 and 10 are the front ones, so a preset of three clouds or fewer shows none before the
  // world. The others alternate between the two rear layers.
  return Array.from({ length: 14 }, (_, i) => ({
    ...{
      x: 1320 * acak(),
      y: 2080 * acak(),
      rupa: Math.floor(6 * acak()),
      ukuran: 0.55 + 0.7 * acak(),
      laju: 6 + 10 * acak(),
    },
    lapis: i % 7 === 3 ? LAPIS_DEPAN : LAPIS_BELAKANG[i % 2],
  }));
}

const AWAN = buatAwan();

function gambarSelebar(ctx: Ctx, awan: Sprite | null, x: number, y: number, lebar: number) {
  if (awan) ctx.drawImage(awan.bmp, x, y, lebar, (lebar * awan.h) / awan.w);
}

/** Once in the light of each sky that shows, sharing the context's opacity. */
function gambarAwanBelakang(ctx: Ctx, id: string, bobot: Bobot, x: number, y: number, lebar: number) {
  const asal = spriteDunia(id);
  if (!asal) return;
  const pekat = ctx.globalAlpha;
  // Canvas pixels for each unit of the sprite, so that spriteSkala is asked for the size really
  // shown.
  const skala = ((lebar / asal.w) * ctx.canvas.width) / LEBAR;
  for (let zona = 0; zona < TINT_AWAN.length; zona++) {
    const bagian = bagianZona(bobot, zona);
    if (!bagian) continue;
    // Starts from the saved opacity each time; multiplying the current one would carry the last
    // sky's share into the next.
    ctx.globalAlpha = pekat * bagian;
    gambarSelebar(ctx, spriteSkala(id, skala, TINT_AWAN[zona].warna, TINT_AWAN[zona].kadar), x, y, lebar);
  }
}

/** The drifting clouds behind the world, or with `depan` the few before it, which keep to the lower screen. */
export function gambarAwan(ctx: Ctx, pos: number, camX: number, camY: number, t: number, depan: boolean) {
  const bobot = bobotZona(pos);
  const terang = 1 - bobot[LANGIT.jurang];
  if (terang < BOBOT_MIN) return;
  const { globalAlpha } = ctx;
  // The preset must not ask for more than the 14 clouds there are, as AWAN[i] is read unchecked.
  for (let i = 0; i < presetKualitas().awan; i++) {
    const awan = AWAN[i];
    const { lapis, rupa } = awan;
    if (lapis.depan !== depan) continue;
    const lebar = lapis.lebar * awan.ukuran;
    // The cloud's centre runs from -450 up to 1170. At -450 even the widest, 420 * 1.25 = 525
    // units, ends at -187.5, so it comes back in beyond the left edge.
    const x = modulo(awan.x + t * awan.laju * lapis.laju - camX * lapis.paralaks, 1620) - 450 - lebar / 2;
    const y = modulo(awan.y - camY * lapis.paralaks, 2080) - 400;
    // A front cloud is invisible while a point a fifth of its width below its top is above 42% of
    // the screen's height, and full from 54%.
    const muncul = depan ? jepitSatu((y + 0.2 * lebar - 0.42 * TINGGI) / (0.12 * TINGGI)) : 1;
    if (muncul < BOBOT_MIN) continue;
    ctx.globalAlpha = lapis.pekat * terang * muncul * (1 - 0.25 * bobot[LANGIT.senja]);
    if (!spriteDunia(SPRITE_AWAN[0])) {
      const gambar = buatAwanCadangan(BENIH_CADANGAN[rupa % 4]);
      ctx.drawImage(gambar, x, y, lebar, (lebar * gambar.height) / gambar.width);
    } else if (depan) gambarSelebar(ctx, spriteDunia(SPRITE_AWAN_DEPAN[rupa % 2]), x, y, lebar);
    else gambarAwanBelakang(ctx, SPRITE_AWAN[rupa % 4], bobot, x, y, lebar);
  }
  ctx.globalAlpha = globalAlpha;
}
