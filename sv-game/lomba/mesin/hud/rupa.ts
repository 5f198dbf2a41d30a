import type { TierLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { HasilLomba } from '../inti/tipe';
import type { Ctx } from '../kanvas';

/** What the cards, banners and panels need of a game's look. */
export interface RupaHud {
  /** Sound keys. */
  bunyi: {
    kartu: Readonly<Record<TierLomba, string>>;
    /** A card that turns gold, and a run of wins or losses. */
    beruntun: string;
    /** The last three seconds. */
    detak: string;
    foto: string;
    piala: string;
    juara: string;
    hasil: Readonly<Record<HasilLomba['hasil'], string>>;
  };
  teks: {
    /** What a chain of good presses is called. */
    rantai: string;
    duel: string;
    /** The second line of a clash's banner. */
    adu: string;
    hasil: Readonly<Record<HasilLomba['hasil'], string>>;
    piala: Readonly<Record<Tim, string>>;
    juara: string;
  };
  tinggiKepala: number;
  /** What dims the stage behind the trophy ceremony. */
  redupUpacara: (ctx: Ctx) => CanvasGradient;
  /** A team has one big card at a time. Else they pile up, as long as each can be read. */
  satuKartuBesar: boolean;
  /** Mini cards that follow each other closely sound now and then, or only the first of them does. */
  bunyiMini: 'berkala' | 'pertama';
  /** The photo's zoom after a gap below 1 m, below 25 m, and any other. */
  zoomFoto: readonly [nyaris: number, dekat: number, jauh: number];
  /** Where a floating number starts unless it says otherwise, and the heights between which it looks for room. */
  angka: { x: number; y: number; y0: number; y1: number };
}

/** The pieces of a game's UI art that the engine's panels and cards use. */
export interface PoseHias {
  kunci: 'kepala' | 'medali' | 'bunting' | 'bingkai';
  x: number;
  y: number;
  w?: number;
  h?: number;
  skala?: number;
  /** The size of a frame's corner, and the height of a head. */
  sudut?: number;
  tinggi?: number;
  warna?: string;
  tim?: Tim;
}

/** Draws such a piece; false when the art is not there. */
export type GambarHias = (ctx: CanvasRenderingContext2D, pose: PoseHias) => boolean;
