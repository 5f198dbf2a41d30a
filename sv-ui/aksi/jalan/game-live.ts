import type { KeadaanAplikasi } from '../../inti/keadaan';
import { ambilTanggaKoin, type TanggaKoin } from '../../inti/tangga-koin';
import { ambilKeadaan } from '../../inti/toko';

/** The game of the running live, "" without one: then the account's own settings apply. */
export const gameLive = ({ live }: Pick<KeadaanAplikasi, 'live'> = ambilKeadaan()): string =>
  live.on ? live.game : '';

export const tanggaLive = (keadaan: KeadaanAplikasi = ambilKeadaan()): TanggaKoin =>
  ambilTanggaKoin(keadaan, gameLive(keadaan));
