// A building: standing, blown up or celebrating.
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import { acakTetap, ambilGambar2d, type Ctx, type EntriGedung, type Gambar2d, GUDANG_2D, salinRedup } from '../../kuas';
import { cakram, masuk, petak, pulas } from '../coret';
import { type KeadaanGedung, LAMA_GUNCANG } from './keadaan';
import { gambarPesta } from './pesta';
import { gambarGedungSederhana } from './sederhana';
import type { Gedung2d } from './tabel';

/** Seconds into the explosion at which the burning picture takes over. */
const SAAT_TERBAKAR = 0.22;
/** One unit wide to each side and one high. */
const LIDAH_API = 'M-1 0C-1.4 -.5 -.1 -.55 .1 -1C.5 -.6 1.4 -.45 1 0Z';

/**
 * The base point lies `cx` from the picture's left edge and `by` above its bottom edge. With ih
 * 300 and by 20 the picture reaches from -280 to 20.
 */
const pasangGambar = (ctx: Ctx, gambar: Gambar2d, { cx, by, iw, ih }: EntriGedung) =>
  ctx.drawImage(gambar, -cx, by - ih, iw, ih);

/** How high the fire still burns, down to a share `sisa`. */
const nyalaApi = (p: number, sisa: number) => jepit(1 - (p - 2.2) / 3, sisa, 1);

function gambarTerbakar(ctx: Ctx, bakar: Gambar2d, entri: EntriGedung, p: number, kini: number) {
  // The burning picture appears 7 % too large and shrinks back quickly, with less than 1 % left
  // after 0.3 s.
  masuk(ctx, 0, 0, 0, 1 + 0.07 * Math.exp(-7 * (p - SAAT_TERBAKAR)));
  pasangGambar(ctx, bakar, entri);
  ctx.globalCompositeOperation = 'lighter';
  // The same picture is added onto itself as a flickering glow, at 0.02 to 0.18 of the alpha, and
  // weaker as the fire dies down.
  ctx.globalAlpha *= (0.1 + 0.08 * Math.sin(11 * kini)) * nyalaApi(p, 0.2);
  pasangGambar(ctx, bakar, entri);
  ctx.restore();
}

function gambarAmbruk(
  ctx: Ctx,
  b: Gedung2d,
  gambar: Gambar2d | null,
  entri: EntriGedung | undefined,
  h: number,
  p: number,
  kini: number,
) {
  // The collapse starts at 0.35 s and is complete at 1.75 s.
  const ambruk = jepitSatu((p - 0.35) / 1.4);
  // The building itself does not move; the clip below cuts it off from the top. For h = 300 the
  // visible part shrinks from 330 to 96 px.
  const tampak = h * (1 - 0.78 * ambruk) + 30;
  ctx.save();
  ctx.beginPath();
  ctx.rect(-b.w, -tampak, 2 * b.w, tampak + 20);
  ctx.clip();
  if (gambar && entri) pasangGambar(ctx, salinRedup(gambar, 0.45, 0, 0.3), entri);
  else gambarGedungSederhana(ctx, b, b.w, h, true);
  // The clip has to end here, or it would cut the flames too.
  ctx.restore();
  for (let k = 0; k < 9; k++) {
    // Each tongue flickers in its own phase. For h = 300 it is 24 to 174 px high at first and 24
    // to 84 px after the collapse, and a dying fire lowers that to a quarter.
    const tinggi = (0.5 * h * (1 - 0.6 * ambruk) * (0.5 + 0.5 * Math.sin(7 * kini + 1.7 * k)) + 24) * nyalaApi(p, 0.25);
    masuk(ctx, b.w * 0.105 * (k - 4), 0, 0, 0.05 * b.w, tinggi);
    pulas(ctx, LIDAH_API, '#FF6A1A');
    ctx.scale(0.5, 0.55);
    pulas(ctx, LIDAH_API, '#FFD23F');
    ctx.restore();
  }
}

function gambarLedakan(
  ctx: Ctx,
  b: Gedung2d,
  { t: p, puing }: KeadaanGedung,
  gambar: Gambar2d | null,
  entri: EntriGedung | undefined,
  kini: number,
) {
  const h = gambar && entri ? entri.h : b.h;
  const bakar = gambar && ambilGambar2d(entri?.bakar);
  // A new offset 40 times a second, up to 4 px to each side. It is taken from the time in the
  // explosion, and the restore in `gambarGedung` undoes it.
  if (p < LAMA_GUNCANG) ctx.translate(8 * (acakTetap(Math.floor(40 * p)) - 0.5), 0);
  // Without a burning picture the building collapses instead, drawn from its normal picture or,
  // lacking that too, in its simple form.
  if (!gambar || !bakar || !entri) gambarAmbruk(ctx, b, gambar, entri, h, p, kini);
  else if (p < SAAT_TERBAKAR) pasangGambar(ctx, gambar, entri);
  else gambarTerbakar(ctx, bakar, entri, p, kini);
  for (let k = 0; k < 7; k++) {
    // The seven puffs are spread evenly over a cycle of about 2.9 s, so while one fades out high
    // up another starts at the bottom.
    const fase = (0.35 * kini + k / 7) % 1;
    const x = b.w * 0.6 * (acakTetap(k, 2, 5) - 0.5) + 30 * fase;
    cakram(
      ctx,
      x,
      -h * (bakar ? 0.85 : 0.5) - 260 * fase,
      26 + 40 * fase,
      '#3A3230',
      0.5 * (1 - fase) * nyalaApi(p, 0.25),
    );
  }
  // The flash grows from 150 to 325 px while it fades; the condition keeps its alpha above 0.
  if (p < 0.25) cakram(ctx, 0, -0.4 * h, 150 + 700 * p, '#fff', 1 - p / 0.25);
  for (const { x, y, r, rot } of puing) {
    masuk(ctx, x, y, rot);
    petak(ctx, -r / 2, -0.35 * r, r, 0.7 * r, '#3A2A22');
    ctx.restore();
  }
}

/** (x, y) is the middle of its base on the canvas. */
export function gambarGedung(
  ctx: Ctx,
  b: Gedung2d,
  st: KeadaanGedung,
  x: number,
  y: number,
  zoom: number,
  kini: number,
): void {
  // Until the manifest and the picture are there, the simple form is drawn, so a building is never
  // absent.
  const entri = GUDANG_2D.gedung?.[b.kunci];
  const gambar = ambilGambar2d(entri?.berkas);
  masuk(ctx, x, y, 0, zoom);
  if (st.mode === 'ledak') gambarLedakan(ctx, b, st, gambar, entri, kini);
  else {
    if (gambar && entri) pasangGambar(ctx, gambar, entri);
    else gambarGedungSederhana(ctx, b, b.w, b.h, false);
    // Zero tells `gambarPesta` that there is no picture: it then leaves out the bunting, and the
    // roof line is put at 0.8 of the simple form's height.
    const h = gambar && entri ? entri.h : 0;
    if (st.mode === 'rayakan') gambarPesta(ctx, b, st, h || 0.8 * b.h, h, kini);
  }
  ctx.restore();
}
