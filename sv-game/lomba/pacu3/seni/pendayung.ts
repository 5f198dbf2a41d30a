// A rower in one of four dresses and four poses, and the paddle that swings from his upper hand.
import { type Ctx, PUTARAN } from '../../mesin/kanvas';
import { jepitLomba } from '../../mesin/pentas/hitung';
import { gambarSpriteLomba, sudutArahLomba } from '../../mesin/seni';
import { WARNA_TIM_PACU3 } from '../palet';
import { angkatDayungPacu3 } from '../tokoh/pendayung';
import { ATLAS_PACU3, gambarBagian, keluargaTermuat, warnaiSpriteLomba } from './aset';
import type { GayaDayung, PosePendayung, SeniPacu3 } from './daftar';
import { SKALA_LEMBAR_PACU3 } from './tata';
import { dariPivot } from './ukuran';

const SKALA = SKALA_LEMBAR_PACU3.jalur;
/** Degrees by which the paddle swings to each side, and how high it is carried forward. */
const AYUN = 15;
const ANGKAT = 2.5;

/**
 * Prepares one frame: where the upper hand is, and the direction from it to the lower hand, along
 * which the paddle must lie. The frame names are typed, so a level or pose missing from the atlas
 * fails to compile.
 */
function sikap(lv: 1 | 2 | 3 | 4, pose: 'raih' | 'tarik' | 'sorak' | 'runduk') {
  const bingkai = `pendayung.lv${lv}-${pose}` as const;
  const entri = ATLAS_PACU3[bingkai];
  const { tanganAtas, tanganBawah } = entri.titik;
  return {
    bingkai,
    topeng: `${bingkai}-topeng` as const,
    mendayung: pose === 'raih' || pose === 'tarik',
    tangan: dariPivot(entri, tanganAtas, SKALA),
    arah: sudutArahLomba(tanganAtas, tanganBawah),
  };
}

/** Each level's frames. */
export const BUSANA_PENDAYUNG = ([1, 2, 3, 4] as const).map((lv) => ({
  raih: sikap(lv, 'raih'),
  tarik: sikap(lv, 'tarik'),
  sorak: sikap(lv, 'sorak'),
  runduk: sikap(lv, 'runduk'),
}));

/**
 * Each paddle keeps the angle between its own grips, so two pictures drawn at different slants
 * still fit the same hands.
 */
function dayung(bingkai: 'pendayung.dayung' | 'pendayung.dayung-emas') {
  const { genggamAtas, genggamBawah } = ATLAS_PACU3[bingkai].titik;
  return { bingkai, arah: sudutArahLomba(genggamAtas, genggamBawah) };
}

const DAYUNG = { kayu: dayung('pendayung.dayung'), emas: dayung('pendayung.dayung-emas') };
/**
 * `kayuh` is left out on purpose: finding nothing here sends `gambar` to the two stroke frames.
 * `capek` borrows the crouch.
 */
const SIKAP_DIAM: Partial<Record<GayaDayung, 'sorak' | 'runduk'>> = {
  sorak: 'sorak',
  runduk: 'runduk',
  capek: 'runduk',
};

/**
 * Draws one part a call, so body and paddle can go in different layers. In a still pose the paddle
 * call draws nothing.
 */
function gambar(ctx: Ctx, pendayung: PosePendayung) {
  const { bagian, pose = 'kayuh', u, lv = 1, emas, tim = 'maju', warna = WARNA_TIM_PACU3[tim].utama } = pendayung;
  // Runs from 1 at phase 0 to -1 at half a stroke and back, and steers both the frame and the
  // paddle's swing.
  const ayun = Math.cos(PUTARAN * u);
  // Rounds and clamps the level before indexing: 2.6 gives level 3 at index 2, and 7 gives level 4
  // at index 3.
  const busana = BUSANA_PENDAYUNG[jepitLomba(Math.round(lv), 1, BUSANA_PENDAYUNG.length) - 1];
  // Reaching lasts while the swing is above 0; at exactly 0 the rower already pulls.
  const { bingkai, topeng, mendayung, tangan, arah } = busana[SIKAP_DIAM[pose] ?? (ayun > 0 ? 'raih' : 'tarik')];
  if (bagian === 'badan') gambarSpriteLomba(ctx, warnaiSpriteLomba(bingkai, topeng, warna), 0, 0, SKALA);
  else if (mendayung) {
    const dipegang = emas ? DAYUNG.emas : DAYUNG.kayu;
    // Subtracting raises the paddle, since y grows downwards.
    const y = tangan[1] - ANGKAT * angkatDayungPacu3(u);
    // Turns the paddle from its own slant to that of the hands, then adds the swing. With hands at
    // 70 degrees, grips at 90 and a swing of 1, that is 70 - 90 - 15 = -35.
    gambarBagian(ctx, dipegang.bingkai, tangan[0], y, SKALA, arah - dipegang.arah - AYUN * ayun);
  }
}

export const buatSeniPendayung = (): SeniPacu3<'pendayung'> | null =>
  keluargaTermuat('pendayung.') ? { gambar } : null;
