import type { OverlayPacu3 } from '../../../shared/pacu3';
import type { LetakKartu } from '../../mesin/kartu/gerak';
import { jepitLomba, type KartuGiftLomba } from '../../mesin/pentas';
import { tataSplashBawahPacu3 } from '../aksi/splash/tepi';
import { seniSplashPacu3 } from '../aksi/stiker';
import type { PentasPacu3 } from '../pentas';
import { GENDANG_PACU3 as GENDANG, STRIP_KAYUH_PACU3 as STRIP } from '../tetapan';

// Keeps the cards off the drum and its strip, which the streamer has to see.

/** The middle of the layout's box, about which the controls are scaled. */
const PUSAT = { x: 580, y: 780 };
const TIDAK_DIGESER = { x: 0, y: 0, s: 1 };
/** The room that a side card keeps below the controls, and its lowest place on the screen. */
const JARAK_HOST = 14;
const Y_SAMPING_MAKS = 1220;
/** Team maju's face must stay clear of that team's cards too. */
const GESER_WAJAH_MAKS = { maju: 40, mundur: 150 };
const RENGGANG_DUEL = 76;

const WILAYAH = { x0: 0, x1: 0, y0: 0, y1: 0 };

/** Where the controls are under the streamer's layout. The record is reused. */
function wilayahHostPacu3({ letak }: OverlayPacu3): Readonly<typeof WILAYAH> {
  const { x, y, s } = letak.host ?? TIDAK_DIGESER;
  WILAYAH.x0 = PUSAT.x + x + s * (GENDANG.x - 2 * GENDANG.r - PUSAT.x);
  WILAYAH.x1 = PUSAT.x + x + s * (STRIP.x + STRIP.w - PUSAT.x);
  WILAYAH.y0 = PUSAT.y + y + s * (STRIP.y - PUSAT.y);
  WILAYAH.y1 = PUSAT.y + y + s * (GENDANG.y + 1.3 * GENDANG.r - PUSAT.y);
  return WILAYAH;
}

/** A side card's sticker, `w` wide, stands below the controls where it would cover them. */
export function kakiStikerSampingPacu3(
  { keadaan, konteks }: PentasPacu3,
  { x, y, sk, tinggi }: Readonly<LetakKartu>,
  w: number,
): number {
  const { x0, x1, y0, y1 } = wilayahHostPacu3(konteks.ov);
  const bebas = y1 + JARAK_HOST + tinggi * sk;
  const menutupi = x + w / 2 > x0 && x - w / 2 < x1 && y < bebas && y > y0;
  return Math.min(menutupi ? bebas : y, Y_SAMPING_MAKS - keadaan.atas);
}

/** A big splash moves to the left when its face would be under the controls; in a duel only away from the other. */
export function geserWajahSplashPacu3(ov: OverlayPacu3, kartu: KartuGiftLomba, diam: Readonly<LetakKartu>): number {
  if (kartu.duel) return kartu.sisi === 'maju' ? -RENGGANG_DUEL : 0;
  const seni = seniSplashPacu3(kartu.akey);
  if (!seni?.wajah) return 0;
  const { x0, x1, y0, y1 } = wilayahHostPacu3(ov);
  const tinggi = diam.tinggi * diam.sk;
  const skala = tinggi / seni.kotak[1];
  const x = diam.x + seni.wajah[0] * skala;
  const y = diam.y + tataSplashBawahPacu3(kartu.akey, diam, false).dy + seni.wajah[1] * skala;
  if (y - 0.3 * tinggi > y1 || y + 0.18 * tinggi < y0 || x - 0.33 * tinggi > x1) return 0;
  return -jepitLomba(x + 0.33 * tinggi - x0, 0, GESER_WAJAH_MAKS[kartu.sisi]);
}
