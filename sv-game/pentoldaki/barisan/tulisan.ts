// The line-ups' texts. They are written at one font size and scaled, so that a zoom needs no new font.
import type { Ctx } from '../../runtime/kanvas/jalur';
import { fmtAngka } from '../../shared/angka';
import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { HURUF_BADAN_PENTOLDAKI, kotakBulatPentoldaki } from '../rupa';
import type { AdeganBarisan } from './tipe';

export const TINGGI_HURUF = 28;
const HURUF = `800 ${TINGGI_HURUF}px ${HURUF_BADAN_PENTOLDAKI}`;

export function siapkanHuruf(ctx: Ctx) {
  ctx.font = HURUF;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
}

/** The pill that counts a team's members who have no figure. */
export function buatLencanaLebih(tim: Tim) {
  let tertulis = 0;
  let teks = '';
  let lebar = 0;

  return ({ ctx, kamera, dunia, meter }: AdeganBarisan, lebih: number, x: number) => {
    if (lebih <= 0) return;
    const skala = (0.26 * meter) / TINGGI_HURUF;
    ctx.save();
    siapkanHuruf(ctx);
    if (lebih !== tertulis) {
      tertulis = lebih;
      teks = `+${fmtAngka(lebih)}`;
      lebar = ctx.measureText(teks).width + TINGGI_HURUF;
    }
    ctx.translate(kamera.keX(x), kamera.keY(dunia.tinggiTanah(x) + 1.75));
    ctx.scale(skala, skala);
    kotakBulatPentoldaki(ctx, -lebar / 2, -22, lebar, 44, 22, TIM_PENTOLDAKI[tim].warna, 4.5);
    ctx.fillStyle = '#fff';
    ctx.fillText(teks, 0, 1);
    ctx.restore();
  };
}
