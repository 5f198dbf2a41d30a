/*
 * Draws a sea of clouds along the lower screen as up to two bands of mirrored tiles. For each sky
 * that shows, gambarLautAwan takes a tinted copy of the picture and lays it over the last with
 * that sky's share as opacity. The nearer band also fills the screen below it, in a colour read
 * from the picture itself and tinted the same way. Without the picture nothing is drawn.
 */
import { modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { isiPanggung } from '../../../runtime/kanvas/panggung';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import { campurWarna } from '../../../shared/warna';
import { spriteDunia } from '../../aset/pemuat';
import type { TitikGambar } from '../../jalur';
import { presetKualitas } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { spriteSkala } from '../../seni/sprite';
import { LEBAR, TINGGI } from '../../tetapan';
import { TINT_AWAN } from './awan';
import { BOBOT_MIN, type Bobot, bagianZona, LANGIT } from './bobot';

const LAUT = 'dunia.sampel.z2-lautan-awan';
/** The part of the frame that tiles. */
const PITA = { x: 19, lebar: 1288, tinggi: 222 };
const WARNA_DASAR = 'rgb(233,185,160)';

/** The far layer first. `alas` is a share of the screen's height; `paralaks` the quality that a layer needs. */
const LAPIS_LAUT_AWAN = [
  { skala: 0.36, alas: 0.905, pekat: 0.9, laju: 0.012, paralaks: 3, mengisi: false },
  { skala: 0.56, alas: 0.97, pekat: 1, laju: 0.025, paralaks: 2, mengisi: true },
];

/** The colour at the band's lower edge, which goes on down to the bottom of the screen. */
const bacaWarnaDasar = hafalkan(({ bmp, w, skalaBmp }: Sprite) => {
  // Reading pixels throws when the canvas holds an image from another origin; the fixed colour
  // then takes over.
  try {
    const ctx = buatPermukaan(1, 1);
    // Shifts the picture so that the pixel at half its width, 3 units above the band's lower edge,
    // falls on the only pixel of this canvas.
    ctx.drawImage(bmp, -Math.floor((w / 2) * skalaBmp), -Math.floor((PITA.tinggi - 3) * skalaBmp));
    const [r, g, b, a] = ctx.getImageData(0, 0, 1, 1).data;
    return a > 200 ? `rgb(${r},${g},${b})` : WARNA_DASAR;
  } catch {
    return WARNA_DASAR;
  }
});

const warnaDasar = hafalkan((laut: Sprite, zona: number) =>
  campurWarna(bacaWarnaDasar(laut), TINT_AWAN[zona].warna, TINT_AWAN[zona].kadar),
);

/** Every second tile is mirrored, so that any two meet without a seam. */
function gambarUbin(ctx: Ctx, { bmp, w, h }: Sprite, skala: number, geser: number, alas: number) {
  const lebar = PITA.lebar * skala;
  const tinggi = PITA.tinggi * skala;
  // Bitmap pixels for each unit of the sprite. The source rectangle of drawImage is in bitmap
  // pixels, whereas PITA is in units.
  const rapatX = bmp.width / w;
  const rapatY = bmp.height / h;
  // Wraps after two tiles, not one, because the pattern repeats only with its mirrored half. After
  // a single tile every picture would flip at once.
  for (let x = -modulo(geser, 2 * lebar), arah = 1; x < LEBAR; x += lebar, arah = -arah) {
    ctx.save();
    ctx.translate(x + lebar / 2, alas);
    ctx.scale(arah, 1);
    // A quarter of a unit is added on either side, so that neighbours overlap and no hairline
    // shows between them.
    ctx.drawImage(
      bmp,
      PITA.x * rapatX,
      0,
      PITA.lebar * rapatX,
      PITA.tinggi * rapatY,
      -lebar / 2 - 0.25,
      -tinggi,
      lebar + 0.5,
      tinggi,
    );
    ctx.restore();
  }
}

export function gambarLautAwan(ctx: Ctx, bobot: Bobot, cam: TitikGambar, t: number) {
  const terang = 1 - bobot[LANGIT.jurang];
  const laut = spriteDunia(LAUT);
  if (terang < BOBOT_MIN || !laut) return;
  for (const { skala, alas, pekat, laju, paralaks, mengisi } of LAPIS_LAUT_AWAN) {
    if (presetKualitas().paralaks < paralaks) continue;
    // By full day the bands lie 2.5% of the screen's height lower.
    const y = TINGGI * (alas + 0.025 * bobot[LANGIT.siang]);
    for (let zona = 0; zona < TINT_AWAN.length; zona++) {
      const bagian = bagianZona(bobot, zona);
      const { warna, kadar } = TINT_AWAN[zona];
      const berwarna = bagian ? spriteSkala(LAUT, (skala * ctx.canvas.width) / LEBAR, warna, kadar) : null;
      if (!berwarna) continue;
      // Towards the abyss both factors shrink: with day and abyss at a half each, a layer has a
      // quarter of its own opacity.
      ctx.globalAlpha = pekat * bagian * terang;
      // Time acts like a camera moving 160 units a second, so the near band drifts 4 units a
      // second and the far one about 2.
      gambarUbin(ctx, berwarna, skala, laju * (cam.x + 160 * t), y);
      if (!mengisi) continue;
      ctx.fillStyle = warnaDasar(laut, zona);
      // Begins one unit inside the band, to leave no gap under it.
      isiPanggung(ctx, y - 1);
    }
  }
}
