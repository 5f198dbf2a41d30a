import type { BusGift, EntriBusGift } from '../../../runtime/bus-gift';
import type { TugasPemanasan } from '../../../runtime/kanvas/pemanasan';
import type { Rekam } from '../../../shared/bersih/saring';
import type { KindLomba, OverlayLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { HasilLomba, PeristiwaLomba, PerTim, StatusLomba } from '../inti';
import type { PentasLomba } from '../pentas';
import type { MesinSuaraLomba } from '../suara';
import type { DasarGameLomba } from './dasar-game';
import type { PesanHasilLomba } from './laporan';
import type { JenisMasukan, KendaliLomba } from './masukan';
import type { AntarmukaLomba } from './overlay';

export interface OpsiGameLomba<Suara = MesinSuaraLomba> {
  /** Its parent element is the stage. */
  kanvas: HTMLCanvasElement;
  bus: BusGift;
  antarmuka?: AntarmukaLomba | null;
  kendali?: KendaliLomba | null;
  suara?: Suara | null;
  demo?: boolean;
  kualitas?: string;
  kurangGerak?: boolean;
  /** The WIN counter and the chain record are read from local storage and written to it; by default they are. */
  simpanWin?: boolean;
  aturan?: unknown;
}

/** What a game adds to the game object. Its presenters already listen to the core. */
export interface KaitGameLomba {
  cleanOverlay(masuk: unknown): OverlayLomba;
  /** Hands an input event to the core, at a race time. */
  masukan(jenis: JenisMasukan, t: number): void;
  /** The scene's share of a step: runners and props before the cards, its own HUD after the banners, the crowd after the particles. */
  langkahAdegan(dt: number): void;
  langkahHud?(): void;
  /** True while something of the game's own stands where the phone's comments do. */
  tutupKomentar?(): boolean;
  langkahPenonton?(dt: number): void;
  gambar(): void;
  pulihVisual(): void;
  daftarPemanasan(): TugasPemanasan[];
  saatGabung(nama: string, tim: Tim): void;
  /** The host's chain as the test panels tell it. */
  teksRantai(): string;
  /** For a game that keeps more apart in the bus than kind and coins: the kind that goes in, and how it comes out. */
  bus?: { bungkus(kind: KindLomba, by: string, ev: string): string; serahkan(entri: EntriBusGift): void };
  saatCara?(cara: Rekam): void;
  /** Further fields of the round summary. */
  lengkapiHasil?(hasil: HasilLomba): object;
}

/** A race as its page, its scenarios and its tester drive it. Messages come as they arrived, not cleaned. */
export interface GameDasarLomba<P extends PentasLomba = PentasLomba> extends DasarGameLomba<StatusLomba> {
  readonly pentas: P;
  /** Both are the page's one state record. */
  readonly G: P['keadaan'];
  readonly S: P['keadaan'];
  readonly inti: P['konteks']['inti'];
  /** The page's callbacks: an entry of the bus has reached the core; a round is over; a fault. */
  onGift?(entri: EntriBusGift): void;
  onHasil?(pesan: PesanHasilLomba): void;
  onGalat?(laporan: Extract<PeristiwaLomba, { e: 'galat' }>): void;
  simpanWin: boolean;

  /** Puts an action into the gift bus; false for an unknown kind. */
  kirim(kind: string, n?: number, by?: string, ev?: string, av?: string, koin?: number, kg?: number): boolean;
  /** Drains the gift bus into the core. */
  serap(): void;
  atur(pesan: unknown): void;
  setOverlay(overlay: unknown, baris?: unknown): void;
  setCara(cara: unknown): void;
  setTim(pesan: unknown): void;
  koinPenonton(nama: string, total: unknown): void;
  setSesi(id: unknown): boolean;
  status(): StatusLomba;
  tertunda(): PerTim<number>;
  rondeBaru(): void;
  resetWin(): void;
  winManual(delta: unknown): void;
  bacaSimpan(): void;
  teksRantai(): string;
  statPanel(): string;
  /** After a restore. */
  pulihVisual(): void;
}
