import type { EventLive } from '../../sv-game/shared/live/event';
import type { Tim } from '../../sv-game/shared/tim';
import type { PesanGame } from './keadaan';

/** The team-join rules that every game's settings have. */
export interface Gabung {
  komentar: boolean;
  kataMaju: string;
  kataMundur: string;
  like: boolean;
  likeTiap: number;
  pindahJeda: number;
  follow: { on: boolean };
  share: { on: boolean };
  donasiKata: boolean;
  rpKoin: number;
}

/** A resolved action without what is the same for every game: who did it, when, and its number. */
export interface Aksi {
  kind: string;
  /** Guide row to highlight. */
  ev: string;
  n?: number;
  koin?: number;
  km?: string;
  kg?: number;
}

/** What a game does with the viewers' events: its settings document and the rules that read it. */
export interface AturanGame<S = unknown> {
  /** As other streamers read it. */
  nama: string;
  bersihkan(masuk: unknown): S;
  bawaan(): S;
  gabung(setelan: S): Gabung;
  /** The team that a gift itself decides, "" when its sender's team counts. */
  timGift(setelan: S, e: EventLive): Tim | '';
  gift(setelan: S, e: EventLive, tim: Tim): Aksi[];
  like(setelan: S, dorongan: number, tim: Tim): Aksi[];
  gratis(setelan: S, cara: 'follow' | 'share', tim: Tim): Aksi[];
  /** A donation's coins that bought no keyword. */
  donasi(setelan: S, koin: number, tim: Tim): Aksi[];
  /** Donation keywords of the rules: whole runs and the rupiah left over. */
  kodeDonasi?(setelan: S, e: EventLive): { aksi: Aksi[]; tim: Tim; sisaRp: number } | null;
  batas(setelan: S): { followSekali: boolean; shareJeda: number; likeMaksDtk: number };
  /** The messages that give a game window its settings. */
  pesanSetelan(setelan: S): PesanGame[];
  /** The first gift of each team's board column, for the join panel. */
  giftUtama(setelan: S): Record<Tim, { gift: string; img: string }>;
}
