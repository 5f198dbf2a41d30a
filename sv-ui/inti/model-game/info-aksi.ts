import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilDefinisiGame, type BarisEvent, gambarAksiGame } from './definisi';

export interface InfoAksiBaris {
  nama: string;
  /** 0 = the action has no tier. */
  tingkat: number;
  /** Picture path, "" for none. */
  gambar: string;
}

/** The action that a gift rule runs. */
export function infoAksiBaris(gameId: string, baris: Partial<Pick<BarisEvent, 'aksi' | 'pemicu'>>): InfoAksiBaris {
  const game = ambilDefinisiGame(gameId);
  const kind = baris.aksi?.kind ?? '';
  const aksi = game ? ambilMilik(game.AKSI, kind) : undefined;
  return {
    nama: aksi?.label || baris.pemicu?.gift || 'Gift',
    tingkat: Number(aksi?.tingkat) || 0,
    gambar: kind && game ? gambarAksiGame(game, kind) : '',
  };
}
