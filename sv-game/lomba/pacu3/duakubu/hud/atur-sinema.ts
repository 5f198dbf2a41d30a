import { DUR_SPLASH_BESAR } from '../../../../runtime/kanvas/dua-kubu';
import type { SplashDuaKubu } from '../../../dua-kubu/sutradara';
import { TINGKAT_EMAS } from '../hewan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';

const LAMA_SINEMA = { harimau: 4.2, bono: 5.8 };
/** The wave's cinema opens with its banner, and then shows the usual card. */
export const LAMA_BANNER_BONO = 2.6;
/** The race's last seconds belong to the race. */
const SISA_MIN = 10;

const sinemaTingkat = (tingkat: number) => (tingkat > TINGKAT_EMAS ? 'bono' : 'harimau');

export const jenisSinema = (splash: SplashDuaKubu | null) => (splash?.sinema ? sinemaTingkat(splash.tingkat) : '');

/** The age at which a splash's card comes. */
export const mulaiKartuSplash = (splash: SplashDuaKubu): number =>
  jenisSinema(splash) === 'bono' ? LAMA_BANNER_BONO : 0;

/** Gives a new splash of the top tiers its cinema where the race has room for one, and takes it away when that ends. */
export function aturSinemaDuaKubuPacu3(splash: SplashDuaKubu, baru: boolean, { S, ramai }: Konteks, umur: number) {
  const boleh = S.fase === 'lomba' && S.durasi - S.jam > SISA_MIN && !ramai;
  if (baru) {
    splash.sinema = boleh && splash.tingkat >= TINGKAT_EMAS && !splash.ulang && !splash.sinemaSudah;
    if (splash.sinema) splash.dur = LAMA_SINEMA[sinemaTingkat(splash.tingkat)];
    return;
  }
  if (!splash.sinema) return;
  splash.sinemaSudah ||= umur >= 1.5 || !boleh;
  if (boleh) return;
  splash.sinema = false;
  splash.dur = Math.max(DUR_SPLASH_BESAR, Math.min(splash.dur, umur + 1.6));
}
