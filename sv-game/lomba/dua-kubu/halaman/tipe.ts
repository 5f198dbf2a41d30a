import type { TugasPemanasan } from '../../../runtime/kanvas/pemanasan';
import type { Rekam } from '../../../shared/bersih/saring';
import type { GameDuaKubu as IdGame } from '../../../shared/dua-kubu';
import type { OverlayLomba } from '../../../shared/lomba';
import type { HudGameLomba } from '../../mesin/halaman/dasar-game';
import type { PresetKualitas } from '../../mesin/pentas';
import type { MesinSuaraLomba } from '../../mesin/suara';
import type { IntiDuaKubu, KeadaanDuaKubu } from '../inti';
import type { SutradaraDuaKubu } from '../sutradara';

/** How viewers join: the words to comment, and each team's first gift ("" for none). */
export interface CaraDuaKubu {
  kataMaju: string;
  kataMundur: string;
  giftMaju: string;
  giftMundur: string;
  komentar: boolean;
}

/** A two-camp page as its scene sees it. The game object keeps the changing fields up to date. */
export interface PentasDuaKubu<Preset extends PresetKualitas = PresetKualitas, Suara = MesinSuaraLomba> {
  readonly kanvas: HTMLCanvasElement;
  readonly ctx: CanvasRenderingContext2D;
  readonly inti: IntiDuaKubu;
  readonly S: KeadaanDuaKubu;
  readonly sutradara: SutradaraDuaKubu;
  /** Null when the page is silent. */
  readonly suara: Suara | null;
  readonly demo: boolean;
  /** The quality's index, and its preset. */
  kualitas: number;
  readonly preset: Preset;
  fps: number;
  readonly cara: CaraDuaKubu;
  /** Whether the join strip is shown, and whether it names the gifts. */
  readonly ov: Pick<OverlayLomba, 'cara' | 'caraGift'>;
}

/** What a game shows and plays. */
export interface AdeganDuaKubu {
  /** After the steps of the core and the director. */
  langkah(dt: number): void;
  /** One frame, on a context that is scaled to the stage. It may throw. */
  gambar(): void;
  /** Something stands where the phone's comments are. */
  tutupKomentar?(): boolean;
  /** A fresh list for each warm-up. */
  tugasPemanasan(): TugasPemanasan[];
  /** `cara` or `ov` may have changed. */
  saatCara?(): void;
  /** The settings' sound levels, which the engine has got already. */
  aturSuara?(level: Rekam): void;
  /** Empties its own caches of text: a font has arrived. */
  bersihTeks?(): void;
}

/** What a game brings to its game object. */
export interface ResepGameDuaKubu<Adegan, Preset extends PresetKualitas, Suara> {
  id: IdGame;
  preset: readonly Preset[];
  cleanOverlay(masuk: unknown): PentasDuaKubu['ov'];
  /** Sees every input before the core. */
  normalkan?(masuk: unknown): unknown;
  /** Its listeners run after the director's, and before a round's result is stored and sent. */
  buatAdegan(pentas: PentasDuaKubu<Preset, Suara>): Adegan;
}

export interface OpsiGameDuaKubu<Suara = MesinSuaraLomba> {
  kanvas: HTMLCanvasElement;
  /** The elements that are laid over the canvas. */
  hud?: HudGameLomba | null;
  suara?: Suara | null;
  kualitas?: string;
  /** The rule numbers and the board. */
  aturan?: unknown;
  tangga?: unknown;
  demo?: boolean;
  /** Keeps the wins in local storage. */
  simpanWin?: boolean;
}
