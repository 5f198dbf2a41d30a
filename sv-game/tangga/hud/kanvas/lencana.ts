/*
 * Paints a lane's round badge once for each lane, diameter and sprite, and afterwards only stamps
 * the kept canvas. The card sprite is the first choice; without it a like lane gets a heart and
 * other lanes their gift icon. The sprite is an argument of the memo, so a badge painted without
 * one is not reused when a sprite is there.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { SpriteTangga } from '../../aset/atlas';
import { ambilSprite } from '../../aset/pemuat';
import { SENI_GIFT } from '../../aset/seni-gift';
import { PALET } from '../../gaya';
import { gambarDiTengah } from '../../seni/cap';
import { ikonGift } from '../../seni/ikon';
import { type Ctx, garisi, isiJalur, jalurHati, jalurLingkaran } from '../../seni/kanvas';
import { TABEL_GIFT } from '../../tabel-gift';

const RAPAT = 2;
const LENCANA_MAKS = 80;
const RUPA = {
  naik: { latar: '#BFF3FF', hati: '#FF8FB1', cincin: PALET.emas },
  turun: { latar: '#FFD0CC', hati: '#FF4D6D', cincin: PALET.turunTerang },
};

const lencanaGift = hafalkan((lajur: string, d: number, wajah: SpriteTangga | null) => {
  const gift = TABEL_GIFT[lajur];
  const { latar, hati, cincin } = RUPA[gift?.sisi ?? 'naik'];
  // Four units of room on each side: at `d` 46 the outer ring reaches 23 + 1.75 + 1.25 = 26 from
  // the centre, and the surface ends at 27.
  const ctx = buatPermukaan(RAPAT * (d + 8), RAPAT * (d + 8));
  ctx.scale(RAPAT, RAPAT);
  ctx.translate(d / 2 + 4, d / 2 + 4);
  ctx.imageSmoothingQuality = 'high';
  jalurLingkaran(ctx, 0, 0, d / 2);
  isiJalur(ctx, latar);
  ctx.save();
  // The clip takes the circle that is still the current path. It is lifted before the rings, which
  // lie partly outside that circle.
  ctx.clip();
  if (wajah) {
    const lebar = 1.18 * d;
    const tinggi = (lebar * wajah.h) / wajah.w;
    ctx.drawImage(wajah.bmp, -lebar / 2, -0.44 * tinggi, lebar, tinggi);
  } else if (gift?.like) {
    jalurHati(ctx, 0, 0, 0.26 * d);
    isiJalur(ctx, hati, 2.5);
  } else {
    const ikon = ikonGift(lajur, d);
    gambarDiTengah(ctx, ikon, 0, 0, (0.8 * d) / ikon.width);
  }
  ctx.restore();
  jalurLingkaran(ctx, 0, 0, d / 2 - 1);
  garisi(ctx, 3.5, cincin);
  jalurLingkaran(ctx, 0, 0, d / 2 + 1.75);
  garisi(ctx, 2.5);
  return ctx.canvas;
}, LENCANA_MAKS);

/** A lane's face in a ring, `d` across. */
export function gambarLencanaGift(ctx: Ctx, lajur: string, x: number, y: number, d: number) {
  const seni = SENI_GIFT[lajur];
  gambarDiTengah(ctx, lencanaGift(lajur, d, seni ? ambilSprite(seni.kartu) : null), x, y, 1 / RAPAT);
}
