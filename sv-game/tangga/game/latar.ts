/*
 * Paints the background into one surface of half the frame's width and height, kept from frame to
 * frame, and stretches it over the stage. `S.latarKunci` records the view last painted; setting it
 * to null forces a new painting, as `setelahMuat` does once loading ends.
 */
import { luberan, skalakanPanggung } from '../../runtime/kanvas/panggung';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { gambarAwan } from '../dunia/langit/awan';
import { gambarLangit } from '../dunia/langit/gambar';
import { keadaanTangga as S } from '../keadaan';
import { type Ctx, pulihkanKonteks } from '../seni/kanvas';
import { LEBAR, TINGGI } from '../tetapan';

// The sky and the far clouds are soft and slow: half the pixels do, and while nothing moves, half the frames.

let lapisLatar: Ctx | null = null;

function pastikanLapisLatar({ width, height }: HTMLCanvasElement): Ctx {
  const lebar = Math.max(1, Math.ceil(width / 2));
  const tinggi = Math.max(1, Math.ceil(height / 2));
  if (lapisLatar?.canvas.width !== lebar || lapisLatar.canvas.height !== tinggi) {
    lapisLatar = buatPermukaan(lebar, tinggi);
    // The key holds the width but not the height, so after a change of height alone the new, empty
    // surface could pass for the view already painted.
    S.latarKunci = null;
  }
  return lapisLatar;
}

function masihSama(lebar: number): boolean {
  const { latarKunci: kunci, cam } = S;
  if (kunci?.kualitas !== S.kualitas || kunci.lebar !== lebar) return false;
  // Compared with the last painting and not with the last frame, so slow drift adds up until it
  // counts.
  return Math.abs(kunci.x - cam.x) < 0.5 && Math.abs(kunci.y - cam.y) < 0.5 && Math.abs(kunci.p - S.vis.p) < 0.01;
}

function lukisUlang(lapis: Ctx, t: number) {
  const { cam, vis } = S;
  skalakanPanggung(lapis);
  gambarLangit(lapis, vis.p, cam, t);
  gambarAwan(lapis, vis.p, cam.x, cam.y, t, false);
  S.latarKunci ??= { x: 0, y: 0, p: 0, kualitas: 0, lebar: 0 };
  const kunci = S.latarKunci;
  kunci.x = cam.x;
  kunci.y = cam.y;
  kunci.p = vis.p;
  kunci.kualitas = S.kualitas;
  kunci.lebar = lapis.canvas.width;
}

export function gambarLatar(ctx: Ctx, t: number) {
  const lapis = pastikanLapisLatar(ctx.canvas);
  if (S.frameN % 2 === 0 || !masihSama(lapis.canvas.width)) lukisUlang(lapis, t);
  ctx.drawImage(lapis.canvas, 0, -luberan.atas, LEBAR, TINGGI + luberan.atas + luberan.bawah);
}

/** After a frame that threw. */
export function pulihkanLatar() {
  if (lapisLatar) pulihkanKonteks(lapisLatar);
}
