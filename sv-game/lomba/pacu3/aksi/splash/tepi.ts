import { type Ctx, gambarElipsLomba, gradienTetapLomba, isiGarisLomba, taruhLomba } from '../../../mesin/kanvas';
import { TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../../palet';
import { GARIS_SPLASH_PACU3, JANGKAR_LABEL_SPLASH_PACU3 } from '../../tetapan';
import { seniSplashPacu3 } from '../stiker';

// A big picture whose figure runs out at its foot: where it goes, and the water that hides the cut.

export interface TataSplashBawah {
  tinggi: number;
  /** How far it is moved down. */
  dy: number;
  /** It is cut on the right, and its cut foot shows on the stage. */
  kanan: boolean;
  potong: boolean;
}

const BATAS_ATAS = GARIS_SPLASH_PACU3 * TINGGI;
const BATAS_BAWAH = TINGGI + 30;
/** The face is to stand just above the caption. */
const Y_WAJAH = { sendiri: JANGKAR_LABEL_SPLASH_PACU3.y * TINGGI - 58, duel: 0.828 * TINGGI - 58 };
const RUAS_AIR = 12;
/** The band's ends run out over this width, like a swell. */
const LERENG_AIR = 150;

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
  tata.potong = dasar < BATAS_BAWAH - 0.5;
  return tata;
}

export const WARNA_PITA_AIR = ['#9FEDE3', PALET.air, PALET.airDalam];
const gradienAir = gradienTetapLomba(0, -10, 0, 150, WARNA_PITA_AIR);

/** A band of water from x0 to x1 over a cut edge at y. */
export function gambarAirPotongPacu3(ctx: Ctx, x0: number, x1: number, y: number, t: number) {
  if (y > TINGGI + 20) return;
  const atas = y - 20;
  const ruas = (x1 - x0) / RUAS_AIR;
  const dasar = TINGGI + 80 - atas;
  taruhLomba(ctx, x0, atas);
  ctx.beginPath();
  ctx.moveTo(-LERENG_AIR, dasar);
  ctx.quadraticCurveTo(-0.3 * LERENG_AIR, 0.8 * dasar, 0, 26);
  for (let i = 0; i <= RUAS_AIR; i++) {
    const turunDiUjung = 26 * Math.max(0, 1 - (6 * Math.min(i, RUAS_AIR - i)) / RUAS_AIR);
    ctx.lineTo(i * ruas, 5 * Math.sin(3 * t + 0.9 * i) + turunDiUjung);
  }
  ctx.quadraticCurveTo(x1 - x0 + 0.3 * LERENG_AIR, 0.8 * dasar, x1 - x0 + LERENG_AIR, dasar);
  ctx.closePath();
  isiGarisLomba(ctx, gradienAir(ctx), 4);
  for (let i = 1; i < RUAS_AIR; i++) {
    gambarElipsLomba(ctx, i * ruas, 5 + 2 * Math.sin(4 * t + 1.7 * i), 13 + 5 * (i % 3), 5.5, PALET.buih);
  }
  ctx.restore();
}
