import { luberan } from '../../../../runtime/kanvas/panggung';
import { type Ctx, isiGarisLomba, taruhLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../../palet';
import { GARIS_SPLASH_PACU3, JANGKAR_LABEL_SPLASH_PACU3 } from '../../tetapan';
import { seniSplashPacu3 } from '../stiker';

// A big picture whose figure runs out at its foot: where it goes, and the water that hides the cut.

export interface TataSplashBawah {
  tinggi: number;
  /** How far it is moved down. */
  dy: number;
  /** It is cut on the right, and its cut foot shows on the screen. */
  kanan: boolean;
  potong: boolean;
}

const BATAS_ATAS = GARIS_SPLASH_PACU3 * TINGGI;
const BATAS_BAWAH = TINGGI + 30;
/** The face is to stand just above the caption. */
const Y_WAJAH = { sendiri: JANGKAR_LABEL_SPLASH_PACU3.y * TINGGI - 58, duel: 0.828 * TINGGI - 58 };
/** The rows of waves from the far one to the near one: their troughs, a wave's length, its speed and its colour. */
const BARIS_OMBAK = [
  { y: -14, panjang: 84, laju: 46, warna: PALET.airJauh },
  { y: 30, panjang: 112, laju: -62, warna: PALET.air },
  { y: 82, panjang: 148, laju: 80, warna: PALET.airDalam },
  { y: 140, panjang: 190, laju: -98, warna: PALET.airGelap },
  { y: 214, panjang: 240, laju: 118, warna: PALET.airGelap },
];

const tata: TataSplashBawah = { tinggi: 0, dy: 0, kanan: false, potong: false };

/** The record is reused. */
export function tataSplashBawahPacu3(
  kind: string,
  { tinggi, sk }: { tinggi: number; sk: number },
  duel: boolean,
): Readonly<TataSplashBawah> {
  const seni = seniSplashPacu3(kind);
  tata.tinggi = tinggi;
  tata.dy = 0;
  tata.kanan = seni?.tepiPotong.includes('kanan') ?? false;
  tata.potong = false;
  if (!seni?.tepiPotong.includes('bawah')) return tata;
  const tampil = tinggi * sk;
  const menurutWajah = (duel ? Y_WAJAH.duel : Y_WAJAH.sendiri) + (1 - seni.wajahRel) * tampil;
  const dasar = Math.max(BATAS_ATAS + tampil, seni.wajahRel > 0 ? Math.min(BATAS_BAWAH, menurutWajah) : BATAS_BAWAH);
  tata.dy = dasar - (BATAS_ATAS + tampil);
  tata.potong = dasar < BATAS_BAWAH + luberan.bawah - 0.5;
  return tata;
}

/** Crests that lean to the right, all across the stage, and a band of that depth under them. */
function jalurOmbak(ctx: Ctx, panjang: number, dalam: number) {
  const tinggi = 0.26 * panjang;
  let x = -2 * panjang;
  ctx.beginPath();
  ctx.moveTo(x, 0);
  for (; x < LEBAR + panjang; x += panjang) {
    ctx.bezierCurveTo(x + 0.3 * panjang, 0, x + 0.36 * panjang, -1.3 * tinggi, x + 0.8 * panjang, -0.9 * tinggi);
    ctx.bezierCurveTo(x + 0.62 * panjang, -0.6 * tinggi, x + 0.72 * panjang, 0, x + panjang, 0);
  }
  ctx.lineTo(x, dalam);
  ctx.lineTo(-2 * panjang, dalam);
}

/** Rolling water from y to the foot of the screen, over a picture's cut edge. */
export function gambarAirPotongPacu3(ctx: Ctx, y: number, t: number) {
  for (let i = 0; i < BARIS_OMBAK.length; i++) {
    const { panjang, laju, warna, y: turun } = BARIS_OMBAK[i];
    const atas = y + turun + 4 * Math.sin(3 * t + 2 * i);
    if (atas > TINGGI + luberan.bawah + 0.3 * panjang) return;
    taruhLomba(ctx, (laju * t) % panjang, atas);
    jalurOmbak(ctx, panjang, 24);
    isiGarisLomba(ctx, PALET.buih, 4);
    // The same crests a little lower leave a rim of foam.
    ctx.translate(-2, 0.07 * panjang);
    jalurOmbak(ctx, panjang, i < BARIS_OMBAK.length - 1 ? 74 : TINGGI + luberan.bawah - y);
    isiGarisLomba(ctx, warna, 0);
    ctx.restore();
  }
}
