import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import type { SplashDuaKubu } from '../../../dua-kubu/sutradara';
import { POTONG_SPLASH_PACU3 } from '../../seni/tata';
import { hewanTingkatDuaKubuPacu3, TINGKAT_EMAS, tinggiModelDuaKubuPacu3 } from '../hewan';
import { type KonteksDuaKubuPacu3, splashKini } from '../konteks';
import { tebalGarisStikerDuaKubuPacu3 } from '../seni/stiker';
import { jenisSinema, mulaiKartuSplash } from './atur-sinema';

export const Y_SPLASH = 790;
export const JARI_FOTO = 62;
export const SKALA_SINEMA_HARIMAU = 1.1;
/** No model reaches above this line, and each bobs by so much. */
const Y_LANTAI = 650;
export const AYUN_MODEL = 5;

const [KIRI_BUAYA, ATAS_BUAYA, KANAN_BUAYA, BAWAH_BUAYA] = POTONG_SPLASH_PACU3.mundur4.kotakIsi;

const TATA = { x: 0, cer: 1, tinggi: 0, xModel: 0, yModel: 0, xFoto: 0 };

/** Where a splash's parts are at an age. The record is reused. */
export function tataSplashDuaKubuPacu3(splash: SplashDuaKubu, umur: number): Readonly<typeof TATA> {
  const cer = splash.tim === 'maju' ? 1 : -1;
  const x = 360 - cer * (1 - jepitSatu(umur / 0.3)) * 520;
  const biasa = tinggiModelDuaKubuPacu3(splash.tingkat);
  const tinggi = biasa * (jenisSinema(splash) === 'harimau' ? SKALA_SINEMA_HARIMAU : 1);
  // The crocodiles' picture is cut at one side, which has to lie beyond the screen's edge.
  const separuh = (tinggi * (KANAN_BUAYA - KIRI_BUAYA)) / (BAWAH_BUAYA - ATAS_BUAYA) / 2;
  TATA.x = x;
  TATA.cer = cer;
  TATA.tinggi = tinggi;
  TATA.xModel = x + cer * (hewanTingkatDuaKubuPacu3(splash.tingkat).kunci === 'buaya' ? 362 - separuh : 125);
  TATA.yModel = AYUN_MODEL + Math.max(Y_SPLASH + biasa / 2, Y_LANTAI + tinggi + tebalGarisStikerDuaKubuPacu3(tinggi));
  TATA.xFoto = x - 120 * cer;
  return TATA;
}

const ZONA = { x0: 0, y0: 0, cx: 0, cy: Y_SPLASH, r: JARI_FOTO + 10 };
export type ZonaFoto = Readonly<typeof ZONA>;

/** How much is shown of the sign and the names under the near boat: a splash would leave only ends of them. */
export function tampakNamaDekat(D: KonteksDuaKubuPacu3): number {
  const splash = splashKini(D);
  const umur = D.A.umur(splash);
  return !splash || umur < mulaiKartuSplash(splash) ? 1 : 1 - jepitSatu((splash.dur - umur) / 0.4);
}

/** A far team's photo lies under the near boat's bow, where the hold's chip is. The record is reused. */
export function zonaFotoSplashDuaKubuPacu3(splash: SplashDuaKubu, umur: number): ZonaFoto | null {
  const umurKartu = umur - mulaiKartuSplash(splash);
  if (splash.tim === 'maju' || umurKartu < 0 || umur > splash.dur) return null;
  ZONA.cx = tataSplashDuaKubuPacu3(splash, umurKartu).xFoto;
  ZONA.x0 = ZONA.cx - ZONA.r;
  ZONA.y0 = ZONA.cy - ZONA.r - (splash.tingkat >= TINGKAT_EMAS ? 34 : 0);
  return ZONA;
}

/** Whether a box round (x, y) touches the photo or its crown. */
export function menyentuhZona({ cx, cy, r, y0 }: ZonaFoto, x: number, y: number, w: number, h: number): boolean {
  if (Math.hypot(jepit(cx, x - w / 2, x + w / 2) - cx, jepit(cy, y - h / 2, y + h / 2) - cy) <= r + 4) return true;
  return y0 < cy - r && Math.abs(x - cx) < w / 2 + 30 && y + h / 2 > y0 && y - h / 2 < cy - r + 4;
}
