import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilModulRoblox } from '../../../sv-game/shared/roblox';

export interface AksiLaporan {
  nama: string;
  /** Picture path, "" for none. */
  gambar: string;
  /** Shown where there is no picture. */
  emoji?: string;
}

type IsiKatalog = Readonly<Record<string, { label: string; ikon: string; gambar?: string }>>;

/** Free triggers that run no action of their game's catalogue. */
const FOLLOW_SHARE: IsiKatalog = {
  follow: { label: 'Follow', ikon: '➕' },
  share: { label: 'Share', ikon: '🔗' },
};
const PEMICU_ROBLOX: IsiKatalog = {
  ...FOLLOW_SHARE,
  like: { label: 'Like', ikon: '❤️' },
  go: { label: 'Komentar GO', ikon: '💬' },
};

/** How a live's report shows what a game of ours has in no catalogue: an action in Roblox, a follow or a share; else null. */
export function aksiLuarKatalog(gameId: string, kind: string): AksiLaporan | null {
  const modul = ambilModulRoblox(gameId);
  const aksi = ambilMilik<IsiKatalog[string]>(modul ? { ...PEMICU_ROBLOX, ...modul.AKSI } : FOLLOW_SHARE, kind);
  return aksi ? { nama: aksi.label, gambar: aksi.gambar ? `./sv-games/${aksi.gambar}` : '', emoji: aksi.ikon } : null;
}
