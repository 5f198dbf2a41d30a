import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { AKSI as AKSI_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/aksi';
import { AKSI as AKSI_PACU3 } from '../../../sv-game/shared/pacu3/aksi';
import { AKSI_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/aksi';
import { setelanBawaanPentoldaki } from '../../../sv-game/shared/pentoldaki/setelan';
import { AKSI_TANGGA } from '../../../sv-game/shared/tangga/aksi';
import { buatSetelanBawaan } from '../../../sv-game/shared/tanjakan/setelan';
import {
  aksiTanjakanTampilan,
  gambarAksiTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan/tampilan-aksi';
import type { Tim } from '../../../sv-game/shared/tim';
import { AKSI_ZOMBI } from '../../../sv-game/shared/zombi/aksi';
import { setelanBawaanZombi } from '../../../sv-game/shared/zombi/setelan';
import { cekTampilan25 } from '../katalog/rilis';
import { ambilKeadaan } from '../toko';
import type { KeadaanAplikasi } from '../toko/keadaan';

/** One gift rule of a game's settings document, as far as the games have it in common. */
export interface BarisEvent {
  id: string;
  on?: boolean;
  pemicu?: { jenis?: string; gift?: string; giftId?: string | number; img?: string; koin?: unknown };
  aksi: { kind: string; n?: number };
}

/** What the screens that serve every web game know of one. */
export interface DefinisiGame {
  readonly id: string;
  readonly TIM: Readonly<Partial<Record<Tim, { readonly judul: string }>>>;
  /** Short team names. */
  readonly judulPanel?: Readonly<Partial<Record<Tim, string>>>;
  readonly AKSI: Readonly<Record<string, { readonly label: string; readonly tingkat?: number }>>;
  /** Folder of the action pictures, and the file of a kind in it. */
  readonly gambarDir?: string;
  readonly gambarAksi?: (kind: string) => string;
  readonly setelanBawaan?: () => { readonly events: readonly BarisEvent[] };
  readonly timBaris?: (baris: Pick<BarisEvent, 'aksi'>) => Tim;
}

const timGame = (id: string, maju: string, mundur: string, panelMaju: string, panelMundur: string): DefinisiGame => ({
  id,
  TIM: { maju: { judul: maju }, mundur: { judul: mundur } },
  judulPanel: { maju: panelMaju, mundur: panelMundur },
  AKSI: {},
});

type KatalogTim = Readonly<Record<string, { label: string; tingkat: number; golongan: Tim; khusus?: true }>>;

/** A game with its catalogue. Likes share one picture; a kind that is not there has that of the first action. */
const denganAksi = (game: DefinisiGame, AKSI: KatalogTim): DefinisiGame => ({
  ...game,
  AKSI,
  gambarDir: `${game.id}-aksi`,
  gambarAksi(kind) {
    const aksi = ambilMilik(AKSI, kind);
    return `${aksi?.khusus ? 'like' : aksi ? kind : Object.keys(AKSI)[0]}.webp`;
  },
  timBaris: ({ aksi }) => ambilMilik(AKSI, aksi.kind)?.golongan ?? 'maju',
});

const TANJAKAN: DefinisiGame = {
  id: 'tanjakan',
  TIM: { maju: { judul: 'Tim maju' }, mundur: { judul: 'Tim mundur' } },
  AKSI: aksiTanjakanTampilan('3d'),
  gambarDir: 'tanjakan-aksi',
  gambarAksi: gambarAksiTanjakan,
  setelanBawaan: buatSetelanBawaan,
  timBaris: timDariAksiBaris,
};

const TANJAKAN_25: DefinisiGame = {
  ...TANJAKAN,
  AKSI: aksiTanjakanTampilan('2.5d'),
  gambarDir: 'tanjakan25-aksi',
};

/** A game that is played by its gift board. Its free kinds have pictures of their own. */
const gamePapan = (
  game: DefinisiGame,
  AKSI: KatalogTim,
  setelanBawaan: DefinisiGame['setelanBawaan'],
): DefinisiGame => ({
  ...denganAksi(game, AKSI),
  gambarAksi: (kind) => `${ambilMilik(AKSI, kind) ? kind : Object.keys(AKSI)[0]}.webp`,
  setelanBawaan,
});

// A game whose rules are not part of the app yet has its teams here and gets its actions with them.
const DEFINISI_GAME: Readonly<Record<string, DefinisiGame>> = Object.fromEntries(
  [
    TANJAKAN,
    timGame('bendungan', 'Tim Penjaga', 'Tim Banjir', 'PENJAGA', 'BANJIR'),
    timGame('pacu', 'Jalur Kawan', 'Jalur Lawan', 'KAWAN', 'LAWAN'),
    denganAksi(timGame('tangga', 'Tim NAIK', 'Tim TURUN', 'NAIK', 'TURUN'), AKSI_TANGGA),
    denganAksi(timGame('kualibelanga', 'Tim KUALI', 'Tim BELANGA', 'KUALI', 'BELANGA'), AKSI_KUALIBELANGA),
    denganAksi(timGame('pacu3', 'Tim KAWAN', 'Tim LAWAN', 'KAWAN', 'LAWAN'), AKSI_PACU3),
    gamePapan(timGame('zombi', 'Tim Lapar', 'Tim Kebun', 'LAPAR', 'KEBUN'), AKSI_ZOMBI, setelanBawaanZombi),
    gamePapan(
      timGame('pentoldaki', 'Tim Pembeli', 'Geng Oyen', 'PEMBELI', 'OYEN'),
      AKSI_PENTOLDAKI,
      setelanBawaanPentoldaki,
    ),
    timGame('pacu6', 'Jalur Kawan', 'Jalur Lawan', 'KAWAN', 'LAWAN'),
  ].map((game) => [game.id, game]),
);

/** The streamer has chosen the 2.5D view and may use it. */
const tampilan25Aktif = (keadaan: KeadaanAplikasi): boolean =>
  keRekam(keRekam(keadaan.tanjakan?.data).aturan).tampilan === '2.5d' && cekTampilan25(keadaan);

/** The definition of a web game; null for any other id. */
export function ambilDefinisiGame(id: string): DefinisiGame | null {
  if (id === 'tanjakan' && tampilan25Aktif(ambilKeadaan())) return TANJAKAN_25;
  return ambilMilik(DEFINISI_GAME, id) ?? null;
}
