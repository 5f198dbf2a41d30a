import { ambilTanggaKoin, type TanggaKoin } from '../../inti/dokumen/tangga-koin';
import { ambilKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';

/** The game of the running live, "" without one: then the account's own settings apply. */
export const gameLive = ({ live }: Pick<KeadaanAplikasi, 'live'> = ambilKeadaan()): string =>
  live.on ? live.game : '';

export const tanggaLive = (keadaan: KeadaanAplikasi = ambilKeadaan()): TanggaKoin =>
  ambilTanggaKoin(keadaan, gameLive(keadaan));
