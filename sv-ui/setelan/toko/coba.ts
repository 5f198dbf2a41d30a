import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { Tim } from '../../../sv-game/shared/tim';
import { GalatApi, panggilApi, pesanGalat } from '../../inti/api';
import { tampilkanToast } from '../../inti/toko';

// Requests that the service passes on to the running game. They report by toast and change nothing here.

/** What a failure says: the text of its error code, else `gagal` and the service's own message. */
export interface TeksGagal {
  readonly gagal: string;
  readonly jendela_game_tertutup?: string;
  readonly uji_saat_live?: string;
  readonly roblox_belum_live?: string;
}

export interface PermintaanUjiAksi {
  kind: string;
  n: number;
  name: string;
  /** The free trigger that it stands for. */
  gratis?: string;
  koin?: number;
  /** The vehicle or melayang action to show. */
  km?: string;
}

/** Posts one body, or several at once, to a game. Resolves whether all got there; a failure toasts once. */
export async function panggilGame(
  id: string,
  jalur: 'uji' | 'uji-join' | 'win' | 'go',
  isi: object | readonly object[],
  teks: TeksGagal,
): Promise<boolean> {
  try {
    await Promise.all([isi].flat().map((body) => panggilApi(`/v1/games/${id}/${jalur}`, { method: 'POST', body })));
    return true;
  } catch (galat) {
    const { gagal, ...perKode } = teks;
    const khusus = galat instanceof GalatApi && ambilMilik(perKode, galat.code);
    tampilkanToast(khusus || `${gagal}: ${pesanGalat(galat)}`);
    return false;
  }
}

export const TEKS_COBA_AKSI: TeksGagal = {
  gagal: 'Coba aksi gagal',
  jendela_game_tertutup: 'Buka jendela game dulu untuk mencoba aksi.',
};

const TEKS_COBA_GABUNG: TeksGagal = {
  gagal: 'Coba gabung gagal',
  jendela_game_tertutup: 'Buka jendela game dulu untuk mencoba.',
};

/** For the games that refuse tests while viewers watch. */
export const TEKS_UJI_SAAT_LIVE = 'Coba gift tidak bisa dipakai saat live sungguhan.';

export function cobaAksiGame(id: string, kind: string, n = 1, gratis = '', koin = 0): Promise<boolean> {
  const isi: PermintaanUjiAksi = { kind, n, name: 'Coba', ...(gratis && { gratis }), ...(koin > 0 && { koin }) };
  return panggilGame(id, 'uji', isi, TEKS_COBA_AKSI);
}

export const cobaGabungTim = (id: string, tim: Tim): Promise<boolean> =>
  panggilGame(id, 'uji-join', { tim }, TEKS_COBA_GABUNG);

const TEKS_WIN = { tambah: 'WIN +1', kurang: 'WIN −1', reset: 'WIN direset ke 0' };
export type AksiWin = keyof typeof TEKS_WIN;

export async function ubahWinGame(id: string, aksi: AksiWin): Promise<void> {
  const teks = { gagal: 'WIN gagal diubah', jendela_game_tertutup: 'Buka jendela game dulu.' };
  if (await panggilGame(id, 'win', { aksi }, teks)) tampilkanToast(TEKS_WIN[aksi]);
}

// ---------------------------------------------------------------- games in Roblox

interface ModulRoblox {
  readonly GAME: string;
  readonly NAMA: string;
  readonly AKSI: Readonly<Record<string, { readonly label: string }>>;
}

export async function cobaAksiRoblox({ GAME, NAMA, AKSI }: ModulRoblox, kind: string, n = 1): Promise<void> {
  const teks = {
    gagal: TEKS_COBA_AKSI.gagal,
    roblox_belum_live: `Coba aksi berjalan saat live ${NAMA} tersambung ke game Roblox.`,
  };
  if (!(await panggilGame(GAME, 'uji', { kind, n, name: 'Coba' }, teks))) return;
  tampilkanToast(`Coba ${ambilMilik(AKSI, kind)?.label ?? kind}${n > 1 ? ` ×${n}` : ''} dikirim ke game`);
}

export const pengujiAksi = (modul: ModulRoblox) => (kind: string, n?: number) => void cobaAksiRoblox(modul, kind, n);

/** A text that a Roblox game may have of its own; one that is a function gets `isi`. */
export function teksModulRoblox(modul: object, kunci: string, cadangan: string, ...isi: unknown[]): string {
  const teks = ambilMilik(keRekam(keRekam(modul).TEKS), kunci);
  return typeof teks === 'function' ? teks(...isi) : String(teks || cadangan);
}
