// The night market behind and in front of the two lanes.

import { campur, modulo } from '../../../../runtime/kanvas/easing';
import { gambarSpanduk } from '../../../../runtime/kanvas/gambar-spanduk';
import { isiPanggung, luberan } from '../../../../runtime/kanvas/panggung';
import { sedangJeda } from '../../../dua-kubu/inti/keadaan';
import { HATI_DUAKUBU } from '../../../dua-kubu/sutradara';
import {
  type Ctx,
  gambarPelatLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurHatiLomba,
  PUTARAN,
} from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../../mesin/tetapan';
import { geserDunia } from '../../dunia/geser';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { cobaSeniKualibelanga, type PoseLapis } from '../../tokoh/seni';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { LAJUR_DUAKUBU_KUALIBELANGA as LAJUR } from '../tetapan';

const LANGIT = gradienTetapLomba(0, 0, 0, 520, [PALET.malamAtas, PALET.malamTengah, PALET.cakrawala]);
const JARAK_PAGAR = 240;

/**
 * This and `pesawat` are reused in every frame, so their fields must be set before each use.
 */
const lapis: PoseLapis = { gx: 0 };
const pesawat = { W: LEBAR, y: 214, jam: 0 };

/** Draws a set of the classic race, so much lower than it lies there. */
function cobaLapis(
  { ctx, S, preset }: Konteks,
  nama: 'langit' | 'warung-a' | 'kerumunan-depan',
  turun: number,
  baris?: PoseLapis['baris'],
) {
  lapis.gx = geserDunia(S);
  lapis.t = S.now;
  lapis.pendar = preset.pendar;
  // Set even when undefined, or the row of an earlier call would carry over to the next set.
  lapis.baris = baris;
  ctx.save();
  ctx.translate(0, turun);
  // Tells whether the picture was there, so that the caller can draw something in its place.
  const ada = cobaSeniKualibelanga(nama, ctx, lapis);
  ctx.restore();
  return ada;
}

export function gambarLatar(D: Konteks) {
  const { ctx, S, sinema } = D;
  ctx.fillStyle = LANGIT(ctx);
  isiPanggung(ctx, undefined, 560);
  ctx.fillStyle = 'rgba(255,240,200,.7)';
  for (let i = 0; i < (D.preset.nama === 'rendah' ? 20 : 40); i++) {
    // The stars come from fixed steps, so they stay put between frames. They fill the height from
    // the overflow above the stage down to 400: with no overflow, star 8 lies at 424 - 400 = 24.
    const y = ((53 * i) % (400 + luberan.atas)) - luberan.atas;
    // Stars drift at 0.02 of the world's shift, which makes them look far away, and wrap at the
    // stage's width.
    ctx.fillRect(modulo(137.5 * i - 0.02 * geserDunia(S), LEBAR), y, 2, 2);
  }
  // The results are ignored here: if a picture is missing, the gradient and the stars remain.
  cobaLapis(D, 'langit', 40);
  cobaLapis(D, 'warung-a', 40);
  pesawat.jam = S.now;
  // The banner plane stays away during a pause and while the cinema runs.
  if (!sedangJeda(S) && !sinema.aktif()) gambarSpanduk(ctx, S.now, pesawat);
}

/** A row of heads and shoulders, for a page without its pictures. */
function gambarSiluet(ctx: Ctx, geser: number, y: number, jari: number, warna: string) {
  const jarak = 2.6 * jari;
  ctx.beginPath();
  // Starts up to one spacing left of the edge, so the row scrolls without a gap.
  for (let x = -modulo(geser, jarak); x < LEBAR + jarak; x += jarak) {
    // Without this move, arc would draw a line from the previous figure to the head.
    ctx.moveTo(x + jari, y);
    ctx.arc(x, y, jari, 0, PUTARAN);
    ctx.roundRect(x - 1.4 * jari, y + 0.9 * jari, 2.8 * jari, TINGGI - y, jari);
  }
  isiGarisLomba(ctx, warna, 0);
}

/**
 * Hearts rise from y 1000 to 150 above the feet of their team's lane, drifting 80 to the left.
 * Their index spreads them over x 600, 630 and 660.
 */
function gambarHati({ ctx, A }: Konteks) {
  const dasar = ctx.globalAlpha;
  for (const hati of A.hati) {
    const n = A.umur(hati) / HATI_DUAKUBU.umur;
    if (n < 0 || n > 1) continue;
    // Taken from the alpha at the start, not multiplied onto the current one, or each heart would
    // dim the next.
    ctx.globalAlpha = dasar * (1 - n);
    jalurHatiLomba(ctx, 600 + 30 * (hati.i % 3) - 80 * n, campur(1000, LAJUR[hati.tim].kaki - 150, n), 14);
    isiGarisLomba(ctx, WARNA[hati.tim].utama, 2.5, PALET.putih);
  }
  ctx.globalAlpha = dasar;
}

/** The fence, the crowd before it, and the hearts that rise from the crowd. */
export function gambarDepan(D: Konteks) {
  const { ctx } = D;
  const geser = geserDunia(D.S);
  // The posts move a little faster than the world, at 1.1 of its shift, as things close to the
  // viewer do. The rail looks the same everywhere, so it needs no shift.
  for (let x = -modulo(1.1 * geser, JARAK_PAGAR); x < LEBAR + 10; x += JARAK_PAGAR)
    gambarPelatLomba(ctx, x, 884, 10, 46, 4, '#8A5A2B', 3);
  ctx.fillStyle = '#E8D6A8';
  ctx.fillRect(0, 892, LEBAR, 4);
  // The small row is drawn first, 300 lower than in the classic race, and the big one over it. If
  // the small row can't be drawn, two rows of silhouettes replace both.
  if (cobaLapis(D, 'kerumunan-depan', 300, 'kecil')) cobaLapis(D, 'kerumunan-depan', 0, 'besar');
  else {
    gambarSiluet(ctx, 0.6 * geser, 968, 26, '#2A1712');
    gambarSiluet(ctx, 0.9 * geser, 1150, 52, '#1A0E0C');
  }
  gambarHati(D);
}
