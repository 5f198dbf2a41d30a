import { ambilMilik } from './bersih/saring';

/** Where the phone's comments stand; fractions of the 9:16 layer over the game. */
export interface LetakKomentar {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The right half, in the middle of the picture. */
export const LETAK_KOMENTAR: LetakKomentar = { x: 0.48, y: 0.29, w: 0.5, h: 0.24 };

/** Games whose host or cards are there. One without a row places the comments itself, beside its other displays. */
export const LETAK_KOMENTAR_GAME = {
  // Above the ribbon of delayed gifts, beside the phone's live button.
  tangga: { x: 0.48, y: 0.005, w: 0.36, h: 0.098 },
  kualibelanga: { x: 0.02, y: 0.852, w: 0.58, h: 0.14 },
  pacu3: { x: 0.02, y: 0.862, w: 0.5, h: 0.13 },
  pentoldaki: { x: 0.02, y: 0.87, w: 0.68, h: 0.13 },
} satisfies Record<string, LetakKomentar>;

type LetakTombol = Pick<LetakKomentar, 'x' | 'y'>;

/** Games that have something where the phone app's drawer button stands; fractions of the screen that it leaves free. */
const LETAK_TOMBOL_LACI_GAME: Readonly<Record<string, LetakTombol>> = {
  tanjakan: { x: 0.97, y: 0.015 },
  kualibelanga: { x: 0.97, y: 0.02 },
  pentoldaki: { x: 0.02, y: 0.81 },
  zombi: { x: 0.63, y: 0.975 },
  bendungan: { x: 0.98, y: 0.66 },
  pacu: { x: 0.98, y: 0.6 },
};

/** Where it stands until the streamer drags it away: beside the game's displays at their fullest. */
export const letakTombolLaci = (game: string): LetakTombol =>
  ambilMilik<LetakTombol>(LETAK_TOMBOL_LACI_GAME, game) ?? { x: 0.97, y: 0.075 };

/** Whether the app may tell the streamer to look for them on the right. */
export const komentarDiKanan = (game: string): boolean =>
  (ambilMilik<LetakKomentar>(LETAK_KOMENTAR_GAME, game)?.x ?? 0) >= LETAK_KOMENTAR.x;
