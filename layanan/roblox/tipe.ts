import type { DataPenonton } from '../../sv-game/shared/live/event';
import type { TanggaOverlayMenara } from '../../sv-game/shared/menara/gift';
import type { EfekOverlay, HasilOverlay, OrangRoblox, PapanOverlay } from '../../sv-game/shared/roblox/pesan';
import type { TanggaOverlayRoblox } from '../../sv-game/shared/roblox/tipe';
import type { Tim } from '../../sv-game/shared/tim';
import type { BatasGratis, CaraGratis, GiftMasuk } from '../live/aturan-game';
import type { IsiHasil, KeadaanLive, PesanLive } from '../live/keadaan';

/** A viewer who takes part. */
export interface Peserta extends OrangRoblox {
  id: string;
}

/** What an event does in a Roblox game; each game reads its own fields. Amounts are those of all its runs together. */
export interface IsiAksi {
  /** An action of the game's catalogue, or the free trigger that has none. */
  kind: string;
  n: number;
  /** Studs ahead for the sender, and back for the leader. */
  dorong?: number;
  tahan?: number;
  /** Seconds for which others stand still. */
  henti?: number;
  /** The likes behind a like push. */
  tap?: number;
  /** Coins short of one more kick, which wait for the viewer's next gift. */
  sisaKoin?: number;
  /** Menara's own message. */
  mn?: unknown;
}

export interface AksiRoblox extends IsiAksi {
  siapa: Peserta;
  /** What the viewer paid for it. */
  koin: number;
  gratis?: CaraGratis | 'like' | 'komentar';
  /** The streamer's test, which is in no ranking. */
  uji?: boolean;
}

/** The lines of a live's log that only Roblox games have: a viewer joins; an action, with the pop of a paid one. */
export type PesanRoblox = { t: 'rb_ikut'; siapa: Peserta } | ({ t: 'rb_aksi'; pop?: EfekOverlay } & AksiRoblox);

/** One event being decided; a game may add messages of its own, such as a change of team. */
export interface GiliranRoblox {
  user: DataPenonton;
  siapa: Peserta;
  /** The viewer's team, with what this event has changed of it. */
  tim: Tim | '';
  keadaan: KeadaanLive;
  pesan: PesanLive[];
}

/** A gift's action, and the game's own part of the pop that shows it. */
export interface PutusanBayar {
  aksi: IsiAksi;
  pop: { jenis: 'maju' | 'ganggu'; repeat: number } | { km: string; tangga: number; kuasai: number };
}

/** A Roblox game as one settings document has it played: the sibling of `CaraMain`. */
export interface CaraRoblox {
  gabung: { kataIkut: readonly string[]; ikutNama: boolean; ingat: boolean };
  /** Only those who have joined may like, follow and share; elsewhere doing so joins. */
  perluIkut: boolean;
  nyala: Record<CaraGratis | 'like', boolean>;
  likeTiap: number;
  batas: BatasGratis;
  rpKoin: number;
  /** A word for each team, or two of the join words. */
  kata: Record<Tim, string>;
  /** The side that a gift itself decides. */
  timGift(gift: GiftMasuk): Tim | '';
  /** A comment that the game knows beside its join words; "ikut" when it only joins. */
  komentar?(giliran: GiliranRoblox, teks: string): IsiAksi | 'ikut' | null;
  /** `run` gifts of one price. A donation comes without a gift's name, and with its message. */
  bayar(giliran: GiliranRoblox, gift: GiftMasuk, run: number, pesanDonasi?: string): PutusanBayar;
  gratis(giliran: GiliranRoblox, cara: CaraGratis | 'like', n: number): IsiAksi;
  /** Those who share a second's like pushes; without it, all viewers. */
  kelompokLike?(giliran: GiliranRoblox): string;
  /** A known action n times, at its tier's price. */
  uji(kind: string, n: number): PutusanBayar;
  tangga(): TanggaOverlayRoblox | TanggaOverlayMenara;
  aturanDunia(): object;
}

/** What a running Roblox game tells the service. */
export interface PendengarDunia {
  efek(efek: EfekOverlay): void;
  hasil(hasil: HasilOverlay, catatan: Pick<IsiHasil, 'hasil' | 'mvp'>): void;
}

/** A Roblox game during a live, as the service sees it. */
export interface DuniaRoblox {
  /** Takes the game's `aturanDunia`. */
  atur(aturan: object): void;
  ikut(siapa: Peserta): void;
  /** One who has joined earlier writes or likes. */
  hadir?(siapa: Peserta, cara: 'chat' | 'like'): void;
  aksi(aksi: AksiRoblox): void;
  papan(): PapanOverlay;
  /** The part of a round, by which the control app chooses its music. */
  fase(): string;
  /** All that a game needs to go on from here; plain data, maps and sets too. */
  potret(): unknown;
  tutup(): void;
}

export interface OpsiDunia {
  /** The id of the linked server. */
  server: string;
  host: OrangRoblox;
  /** Number of its first round. */
  ronde: number;
  aturan: object;
  pendengar: PendengarDunia;
  /** Where the live's game has been left. */
  potret?: unknown;
}
