import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilModulRoblox } from '../../../sv-game/shared/roblox';

export interface AksiLaporan {
  nama: string;
  /** Picture path, "" for none. */
  gambar: string;
  /** Shown where there is no picture. */
  emoji?: string;
}

/** Free triggers that run no action of their game's catalogue. */
const PEMICU: Readonly<Record<string, { label: string; ikon: string }>> = {
  like: { label: 'Like', ikon: '❤️' },
  follow: { label: 'Follow', ikon: '➕' },
  share: { label: 'Share', ikon: '🔗' },
  go: { label: 'Komentar GO', ikon: '💬' },
};

/** How a live's report shows an action of a Roblox game; null for any other game. */
export function aksiLaporanRoblox(gameId: string, kind: string): AksiLaporan | null {
  const modul = ambilModulRoblox(gameId);
  if (!modul) return null;
  const aksi = ambilMilik<{ label: string; ikon: string; gambar?: string }>({ ...PEMICU, ...modul.AKSI }, kind);
  return aksi ? { nama: aksi.label, gambar: aksi.gambar ? `./sv-games/${aksi.gambar}` : '', emoji: aksi.ikon } : null;
}
