import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import type { BarisUji } from './baris-game';
import type { buatKlien } from './klien';

export type Klien = Awaited<ReturnType<typeof buatKlien>>;

/** Every game, view and mode: the files in `game/`. */
export const NAMA_BARIS = readdirSync(join(import.meta.dirname, 'game')).map((berkas) => berkas.replace(/\.ts$/, ''));

export const muatBaris = async (nama: string): Promise<BarisUji> => (await import(`./game/${nama}.ts`)).BARIS;

/** Saves the row's settings for the streamer. */
export async function simpanSetelanBaris(klien: Klien, { game, setelan }: BarisUji) {
  const alamat = `/v1/games/${game}/settings`;
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  expect((await klien.panggil('PUT', alamat, { settings: setelan?.(settings) ?? settings })).status).toBe(200);
}

/** Starts a live from the phone, with the row's settings. */
export async function mulaiLiveBaris(klien: Klien, baris: BarisUji) {
  await simpanSetelanBaris(klien, baris);
  return klien.mulaiLive(baris.game);
}
