import type { EventAturan, SetelanJoin } from '../../sv-game/shared/aturan/event';
import type { HasilMasuk, PesanAksi, PesanGame } from '../../sv-game/shared/live/pesan';
import type { Tim } from '../../sv-game/shared/tim';
import type { CaraGratis } from './hitung-gratis';
import type { Anggota, IsiHasil, UntukLaporan } from './keadaan';

export type { CaraGratis };

/** One gift as the rules see it; `koin` is the price of a single one, however long its streak is. */
export interface GiftMasuk {
  gift: string;
  giftId: number;
  koin: number;
}

/** A resolved action without what is the same for every game: who did it, when, and its number. */
export interface Aksi extends Pick<PesanAksi, 'kind' | 'koin' | 'km' | 'kg' | 'besar'>, UntukLaporan {
  ev: string;
  /** Runs for one gift; the service multiplies it by the streak's new gifts. */
  n?: number;
}

/** How much the viewers can do for free. */
export interface BatasGratis {
  /** Counted follows and shares of one viewer; Infinity for no limit. */
  follow: number;
  share: number;
  /** What they are counted over: a round's count begins anew with each result. */
  per: 'live' | 'ronde';
  /** Seconds between two counted shares of a viewer. */
  shareJeda: number;
  /** Like pushes of a team in a second. */
  likeMaksDtk: number;
}

/** A game as one settings document has it played. A game with several modes has one of these for each. */
export interface CaraMain {
  /** Join words, and which free ways to take part are on. */
  gabung: SetelanJoin;
  batas: BatasGratis;
  /** The team that a gift itself decides, "" when its sender's team counts. */
  timGift(gift: GiftMasuk): Tim | '';
  /** `tim` is the side that the gift pushes: its own, else its sender's. */
  gift(gift: GiftMasuk, tim: Tim): Aksi[];
  like(dorongan: number, tim: Tim): Aksi[];
  gratis(cara: CaraGratis, tim: Tim): Aksi[];
  /** Coins that come without a gift: a donation's, or the tier of a streamer's own effect. */
  donasi(koin: number, tim: Tim): Aksi[];
  /** The gift rules that a donation with their keyword runs. */
  kodeDonasi?: readonly { e: Pick<EventAturan, 'id' | 'aksi'>; kode: string; harga: number; tim: Tim }[];
  /** A comment moves a member at any time, as a gift and a donation always do, and not only after `pindahJeda`. */
  pindahBebas?: boolean;
  /** The messages that give a game window its settings. */
  pesanSetelan(): PesanGame[];
  /** The gift that the join panel shows for a team. */
  giftUtama(tim: Tim): { gift: string; giftId: number; img?: string };
}

/** What a game does with the viewers' events: its settings document and the rules that read it. */
export interface AturanGame<S = unknown> {
  /** As other streamers read it. */
  nama: string;
  bersihkan(masuk: unknown): S;
  bawaan(): S;
  /**
   * Is asked again whenever the settings change, also in mid-live. `jalan` is the length of the running round's road, which
   * such a change leaves as it is.
   */
  main(setelan: S, jalan?: number): CaraMain;
  /** Name and team of a `kind` or a `km`; nothing for one that the game doesn't know. */
  aksi(kind: string): { label: string; tim: Tim } | undefined;
  /** How a `tn_hasil` counts, for a game whose message is not the one that `bacaHasil` reads. */
  hasil?(pesan: HasilMasuk): IsiHasil;
  /** What the page gets of a member's comment. The text has passed the word filter. */
  komentar?(anggota: Anggota, teks: string): PesanGame;
  /** The price from which the page is told of a gift's size by `besar`. */
  koinBesar?: number;
  /** The page wants `tn_kt`, the sender's coins in this live, before or after each gift's action. */
  koinPenonton?: 'sebelum' | 'sesudah';
  /** Tests would count in its rounds, so they are refused while a live of it runs. */
  tolakUjiSaatLive?: boolean;
}
