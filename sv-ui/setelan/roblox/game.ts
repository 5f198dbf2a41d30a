import { ambilModulRoblox, ambilModulUmum, type DefinisiGameRoblox, modulLari } from '../../../sv-game/shared/roblox';
import { tampilkanToast } from '../../inti/toko';
import { ETALASE_GAME, type KartuEtalase } from './etalase';

// What the screens of the Roblox games share, whichever of them they show.

/** The game's definition. Screens of an unknown game work on that of lari. */
export const modulRobloxUntuk = (id: string): DefinisiGameRoblox => ambilModulUmum(id) ?? modulLari;

/** The game's showcase card. */
export const cariEtalase = (id: string): KartuEtalase | null => ETALASE_GAME.find((kartu) => kartu.id === id) ?? null;

/** Race lengths to choose from: seconds, label. */
export const PILIHAN_LAMA_LOMBA = [3, 4, 5, 6, 8, 10].map((menit) => [menit * 60, `${menit} menit`] as const);

export function bukaGameDiRoblox(id = 'lari'): void {
  const { NAMA, linkMain } = ambilModulRoblox(id) ?? modulLari;
  const tautan = linkMain();
  if (tautan) window.open(tautan, '_blank', 'noopener');
  tampilkanToast(tautan ? `Membuka ${NAMA} di Roblox…` : `${NAMA} belum diterbitkan ke Roblox`);
}

/** How a round of sultanbola is won; `streak` is the win streak above which its cinema plays. */
export const teksAturanBabakSultanbola = (streak = 3): string =>
  `Anda menang babak bila tepisan lebih banyak dari gol (win streak +1); sama banyak = SERI, win streak tetap; penonton menang = mulai lagi dari 0. Win streak lebih dari ${streak} = sinema di akhir babak. Tersimpan per akun Roblox Anda.`;
