import { TINGKAT_SPLASH } from '../../../shared/dua-kubu';
import { buatDasar } from './dasar';
import { buatFase } from './fase';
import { buatTampilGift } from './gift';
import { buatHud } from './hud';
import type { OpsiTampilDuaKubu } from './tipe';

export { ambilAvatar, statAvatar } from './avatar';
export { MULAI_ANGKA_SIAP } from './fase';
export { DUR_KABAR_GABUNG, DUR_KARTU_GIFT, DUR_SPLASH_BESAR, TANDA_LALU } from './gift';
export type * from './tipe';
export { hashNama } from './wajah';

export type TampilDuaKubu = ReturnType<typeof createTampilDuaKubu>;

/**
 * The pieces of the two-camp race's HUD, drawn on a canvas of 720 × 1280. The kit keeps no game state: a piece gets the
 * age of its item in seconds and draws nothing outside its life.
 */
export function createTampilDuaKubu(opsi: OpsiTampilDuaKubu) {
  const dasar = buatDasar(opsi);
  const { P, LABEL, TIM, PELARI, fmt, avatar, mahkota, pil, kilau, lebarTeks } = dasar;
  const hud = buatHud(dasar);
  return {
    ...{ P, LABEL, TIM, PELARI, fmt, avatar, mahkota, pil, kilau },
    ...hud,
    ...buatTampilGift(dasar),
    ...buatFase(dasar, hud),
    lebarTeks,
    /** Whether a gift of the tier gets a big splash. */
    splash: (tingkat: number): boolean => tingkat >= TINGKAT_SPLASH,
  };
}
