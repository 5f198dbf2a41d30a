/*
 * Sends test actions and challenge commands from the settings page to the game window. The
 * exported functions only build a message body and a label; one sender makes the call and shows
 * the toast.
 */
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import {
  AKSI_JURUS,
  AKSI_WIN_GIFT,
  JURUS_WILAYAH,
  jenisUjiTanjakan,
  KENDARAAN_TINGKAT,
} from '../../../../sv-game/shared/tanjakan/kendaraan';
import type { Tim } from '../../../../sv-game/shared/tim';
import { tampilkanToast } from '../../../inti/toko';
import { type PermintaanUjiAksi, panggilGame } from '../../toko/coba';

export const LABEL_WIN = { maju: 'WIN +1', mundur: 'WIN −1' };

/**
 * The success toast appears only when the call resolves to a truthy value; the failure texts
 * travel with the call.
 */
async function panggil(jalur: 'uji' | 'go', isi: object, gagal: string, berhasil: string): Promise<void> {
  const teks = { gagal, jendela_game_tertutup: 'Buka jendela game dulu.' };
  if (await panggilGame('tanjakan', jalur, isi, teks)) tampilkanToast(berhasil);
}

/**
 * The count is added to the toast only above 1: n = 3 ends it with "×3".
 */
const coba = (isi: Omit<PermintaanUjiAksi, 'name'>, label: string) =>
  panggil('uji', { ...isi, name: 'Coba' }, 'Coba gagal', `Coba: ${label}${isi.n > 1 ? ` ×${isi.n}` : ''}`);

/** Sends a vehicle to the game window, at its own price unless one is given. */
export async function cobaAksiTanjakan(km: string, n = 1, harga = 0): Promise<void> {
  // When the lookup finds no vehicle, nothing is sent and no toast appears.
  const kendaraan = ambilMilik(KENDARAAN_TINGKAT, km);
  if (!kendaraan) return;
  // The kind below is worked out from this price, not from the vehicle alone.
  const koin = harga > 0 ? harga : kendaraan.koin;
  await coba({ kind: jenisUjiTanjakan(koin, kendaraan.golongan), km, n, koin }, kendaraan.label);
}

export const cobaWinTanjakan = (tim: Tim): Promise<void> => coba({ kind: AKSI_WIN_GIFT[tim], n: 1 }, LABEL_WIN[tim]);

export function cobaWilayahTanjakan(tim: Tim, koin: number): Promise<void> {
  const km = AKSI_JURUS[tim];
  return coba({ kind: jenisUjiTanjakan(koin, tim), km, koin, n: 1 }, JURUS_WILAYAH[km].label);
}

export const perintahTantanganGo = (aksi: 'mulai' | 'batal'): Promise<void> =>
  panggil('go', { aksi }, 'Tantangan gagal', aksi === 'mulai' ? 'Tantangan dimulai' : 'Tantangan dibatalkan');
