import type { BusGift } from '../../runtime/bus-gift';
import type { Tim } from '../../shared/tim';
import type { BarisanPentoldaki } from '../barisan';
import type { DuniaPentoldaki } from '../dunia';
import type { EfekPentoldaki } from '../efek';
import type { HudPentoldaki } from '../hud';
import type { HasilRondePentoldaki, IntiPentoldaki, KeadaanPentoldaki, PerTim } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { RaksasaPentoldaki } from '../raksasa';
import type { KualitasPentoldaki } from '../rupa';
import type { SuaraPentoldaki } from '../suara';

/** A round's result as the service gets it. */
export interface HasilPentoldaki {
  /** From the buyers' side. */
  hasil: 'menang' | 'kalah';
  ronde: number;
  win: number;
  pemenang: Tim;
  juara: boolean;
  raja: string;
  mvp: PerTim<{ nama: string; m: number } | null>;
  podiumTim: HasilRondePentoldaki['podium'];
}

export interface KeadaanGamePentoldaki {
  fps: number;
  /** Visual time: the clock of all that is drawn. It slows down at the end of a round. */
  tv: number;
  kualitas: KualitasPentoldaki;
  onHasil: ((hasil: HasilPentoldaki) => void) | null;
  /** For recording tools. */
  setelahRender: (() => void) | null;
  /** The flood test: units a second, the fraction that is carried on, the running number, and its kinds (null: all). */
  banjir: number;
  banjirSisa: number;
  banjirI: number;
  banjirKind: readonly string[] | null;
  /** The iris that opens a round. */
  portal: { t0: number } | null;
  /** The cart's splash into the pond has been played in this round. */
  nyebur: boolean;
  /** Seconds on end with too few frames. */
  hematT: number;
  /** The quality of the sprites; "" while the drawing is by vectors alone. */
  seni: KualitasPentoldaki | '';
  sinemaSelesaiT: number;
}

export interface OpsiGamePentoldaki {
  kanvas: HTMLCanvasElement;
  hud: HudPentoldaki;
  bus: BusGift;
  /** The jump presses since the last call, on the page's clock in ms. */
  kendali: { ambil(): readonly number[] | null };
  suara: SuaraPentoldaki | null;
  aturan?: unknown;
  kualitas?: unknown;
  /** The quality was asked for: it does not step down by itself. */
  kualitasPaksa?: boolean;
  demo?: boolean;
  otomatis?: boolean;
  /** It is stepped by hand. */
  manual?: boolean;
}

/** The parts of the game, for the modules that conduct them. */
export interface PentasPentoldaki {
  readonly G: KeadaanGamePentoldaki;
  readonly S: KeadaanPentoldaki;
  readonly inti: IntiPentoldaki;
  readonly dunia: DuniaPentoldaki;
  readonly kam: KameraPentoldaki;
  readonly barisan: BarisanPentoldaki;
  readonly efek: EfekPentoldaki;
  readonly raksasa: RaksasaPentoldaki;
  readonly hud: HudPentoldaki;
  readonly suara: SuaraPentoldaki | null;
}
