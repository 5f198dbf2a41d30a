import type { Rekam } from '../../shared/bersih/saring';
import type { HasilHalaman, MasukMentah, PesanGameMasuk, PesanSet, StatusGame } from '../../shared/live/pesan';
import type { BusGift } from '../bus-gift';
import type { KontrolGame, PesanInduk } from '../jembatan';
import type { PenulisKeadaan } from '../keadaan';
import type { OpsiSambungan, PesanAksi, Sambungan } from '../sambungan';
import type { LoopHalaman } from './loop-halaman';
import type { Penahan } from './penahan';
import type { PotretGame, Pulihan, TempatPotret } from './potret-halaman';

/** What every game can do. */
export interface GameHalaman {
  /** The fields of the status that goes out every second. */
  status(): StatusGame;
  rondeBaru(): void;
  winManual?(delta: number): void;
  resetWin(): void;
  /** Takes over the WIN that is stored beyond a live; a game that stores none has no need of it. */
  bacaSimpan?(): void;
  /** Takes what lies in the gift bus into the state. A game whose snapshot holds the bus has no need of it. */
  serap?(): void;
}

/** Queues one action of the viewers; false for a kind that the game does not know. */
export type KirimAksi = (
  kind: string,
  n?: number,
  by?: string,
  ev?: string,
  av?: string,
  koin?: number,
  kg?: number,
) => unknown;

/** All that a game hands to its page. The `on…` callbacks are the link's. */
export interface OperasiGame extends Pick<OpsiSambungan, 'onTim' | 'onKt' | 'onMinta' | 'onPesan'> {
  game: GameHalaman;
  bus: BusGift;
  loop: LoopHalaman;
  kirim: KirimAksi;
  /** For a game that needs more of an action than `kirim` gets; it is then called in its place. */
  aksi?(aksi: PesanAksi, asal: 'layanan' | 'induk'): void;
  /** New rules in `aturan`, from the service or the parent page; not cleaned. */
  atur(pesan: Rekam): void;
  /** The overlay's switches in `overlay` and the guide's rows in `items`; not cleaned. */
  set?(pesan: MasukMentah<Omit<PesanSet, 't'>>, asal: 'layanan' | 'induk'): void;
  /** The parent's messages of other kinds than "gift", "atur" and "set". */
  induk?(pesan: Rekam): void;
  /**
   * Sees the service's rules first. True when the page is about to reload into another mode or view: from then on it
   * hands nothing to the game, sends no result and writes no snapshot.
   */
  pindah?(aturan: Rekam, halaman: Halaman): boolean;
  potret: PotretGame;
  /** For a game whose WIN gifts change: true for an action that the stored WIN, from which this window went on, holds. */
  sudah?(aksi: PesanGameMasuk<'tn_aksi'>): boolean;
  /** In place of `bacaSimpan` when this window counts from now on: adds the gifts that the stored WIN lacks. */
  ambilAlihWin?(): void;
  /** The last chance to store what outlives the live: from here on the game goes on for nobody. */
  saatLiveBerakhir?(): void;
  /** Where snapshot, link position and results are kept; by default `tempatBawaan`. */
  tempat?: TempatPotret;
  /** With it the first countdown of a live waits for the streamer's rules. */
  penahan?: Penahan;
  /** Lets the phone app switch quality and sound. */
  host?: Omit<KontrolGame, 'fps'>;
  /** What the parent is told at the end, when it is not "game-siap" with the game's id. */
  pesanSiap?: PesanInduk;
  /** The game's own members of the test handle; getters stay getters. */
  pegangan?: object;
}

export interface Halaman {
  readonly link: Sambungan | null;
  readonly pulihan: Pulihan | null;
  /** Null on a page that stores nothing. */
  readonly penulis: PenulisKeadaan | null;
  readonly pindah: boolean;
  /** A result has not been answered yet. */
  readonly hasilAntre: boolean;
  /** What the link calls, for tools that play the service. */
  readonly kait: Omit<OpsiSambungan, 'srv' | 'token'>;
  /** Reports a round's result, again and again until the service has it. */
  kirimHasil(hasil: HasilHalaman): void;
  /** Tells the service of a fault of the game; lost while the socket is closed. */
  laporGalat(jenis: string, pesan: string, info?: string): void;
}

/** The page's handle for tests and tools. A game extends the type: `(SV as PeganganTanjakan).game.car`. */
export interface PeganganUji {
  kirim: KirimAksi;
  atur(pesan: Rekam): void;
  game: GameHalaman;
  bus: BusGift;
  loop: LoopHalaman;
  readonly link: Sambungan | null;
  dipulihkan: boolean;
  keadaan: {
    simpan: PenulisKeadaan | null;
    st: PenulisKeadaan['st'] | null;
    pulihan: Pulihan | null;
    dipulihkan: boolean;
    /** That of the restored snapshot, 0 without one. */
    wseq: number;
    penyimpanan: 'local' | 'sesi';
    sambungan(): Sambungan | null;
  };
  /** False while the game still loads; a game that starts at once does not have it. */
  readonly siap?: boolean;
  /** What a media tool has left. */
  fotoHasil?: unknown;
}

declare global {
  var SV: PeganganUji | undefined;
}
