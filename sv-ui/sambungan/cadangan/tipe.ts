import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import type { HostDesktop } from '../../host/desktop';
import type { BarisFeed, DataPenonton, EventLive, Moderasi, StatusCadangan } from '../../inti/toko/keadaan';

// ---------------------------------------------------------------- the local game engine

export interface StatusMesin {
  joined?: unknown;
  tim?: { maju?: unknown; mundur?: unknown };
}

/** Plays one game as the service does. */
export interface MesinGame {
  /** Finds a gift's picture. */
  giftImg?: (id: EventLive['giftId'], nama: string) => string;
  setSettings(setelan: unknown): void;
  status(): StatusMesin;
  tick(detik: number): void;
  /** Runs a gift of `unit` coins each; gives the text of its effect. */
  gift(e: EventLive & { uji?: boolean }, unit: number): string;
  liveEvent(e: EventLive): void;
}

export interface OpsiMesin {
  settings: unknown;
  /** Takes the engine's messages to the game window. */
  sendWorld(pesan: PesanGame): void;
  emit(): void;
}

export interface ModerasiMesin {
  active: boolean;
  blockedUser(penonton: DataPenonton): boolean;
  blockedText(teks: string): boolean;
  maskUser(penonton: DataPenonton): DataPenonton;
}

export interface ModulMesin {
  /** Null for a game without a local engine. */
  gameWeb(game: string): { Engine: new (opsi: OpsiMesin) => MesinGame } | null;
  moderation(setelan: Moderasi | null): ModerasiMesin;
}

// ---------------------------------------------------------------- what the mode needs of the app

export interface SesiCadangan {
  id: string;
  game: string;
}

export interface KebutuhanCadangan {
  /** Whether the account may use the mode; null when signed out. */
  akun(): { boleh: boolean } | null;
  /** The desktop's running live. */
  sesi(): SesiCadangan | null;
  gameWeb(game: string): boolean;
  /** The control socket is up. */
  wsOn(): boolean;
  sv(): HostDesktop | null;
  muat(): Promise<ModulMesin>;
  /** The game's settings in the store, and at the service. */
  setelan(game: string): unknown;
  ambilSetelan(game: string): Promise<unknown>;
  /** The service's own status of the game. */
  statusGame(): StatusMesin | null;
  moderasi(): Moderasi | null;
  harga(id: EventLive['giftId'], nama: string): { unit: number; img: string };
  liveEvent(e: EventLive): void;
  penonton(banyak: number): void;
  feed(baris: BarisFeed): void;
  ubah(status: StatusCadangan | null): void;
  log(teks: string): void;
  /** Takes events that the service has not got yet out of the relay. */
  ambilTertunda(pilih: (e: EventLive) => boolean): EventLive[];
  /** The game window is open; null = unknown. */
  jendelaGame(): boolean | null;
}

/** A loss of the control socket, with what was run here during it. */
export interface Gangguan {
  mulai: number;
  putusSejak: number;
  gift: number;
  aksi: number;
}
