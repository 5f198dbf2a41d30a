// The line-ups' texts. They are written at one font size and scaled, so that each is measured once.
import type { Ctx } from '../../runtime/kanvas/jalur';
import { fmtAngka } from '../../shared/angka';
import { jepit } from '../../shared/bersih/saring';
import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { HURUF_BADAN_PENTOLDAKI, kotakBulatPentoldaki, pakaiHurufPentoldaki } from '../rupa';
import type { AdeganBarisan } from './tipe';

export const TINGGI_HURUF = 28;

export const siapkanHuruf = (ctx: Ctx) => pakaiHurufPentoldaki(ctx, HURUF_BADAN_PENTOLDAKI, 800, TINGGI_HURUF);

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
    const tepi = (lebar / 2 + 8) * skala;
    ctx.translate(jepit(kamera.keX(x), tepi, kamera.W - tepi), kamera.keY(dunia.tinggiTanah(x) + 1.75));
    ctx.scale(skala, skala);
    kotakBulatPentoldaki(ctx, -lebar / 2, -22, lebar, 44, 22, TIM_PENTOLDAKI[tim].warna, 4.5);
    ctx.fillStyle = '#fff';
    ctx.fillText(teks, 0, 1);
    ctx.restore();
  };
}
