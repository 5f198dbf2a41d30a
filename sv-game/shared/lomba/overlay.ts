import { boolean, bulat, type IsiTabel } from '../bersih/bentuk';
import { cleanLetak, type LetakHud } from '../letak';
import type { Tim } from '../tim';

export type IdHudLomba = 'cara' | 'timKiri' | 'tengah' | 'timKanan' | 'bilah' | 'host';

/** A HUD element that the streamer may move; its box is in stage units. */
export interface ElemenHudLomba {
  id: IdHudLomba;
  nama: string;
  kotak: readonly [x: number, y: number, w: number, h: number];
}

/** The six movable elements: the races differ in their teams' names and in the host's strip. */
export const letakHudLomba = (
  labelTim: Readonly<Record<Tim, string>>,
  host: Omit<ElemenHudLomba, 'id'>,
): readonly ElemenHudLomba[] => [
  { id: 'cara', nama: 'Strip cara gabung', kotak: [150, 116, 420, 40] },
  { id: 'timKiri', nama: `Panel Tim ${labelTim.maju}`, kotak: [8, 196, 168, 86] },
  { id: 'tengah', nama: 'Panel lomba', kotak: [184, 196, 352, 86] },
  { id: 'timKanan', nama: `Panel Tim ${labelTim.mundur}`, kotak: [544, 196, 168, 86] },
  { id: 'bilah', nama: 'Bilah selisih', kotak: [24, 276, 672, 40] },
  { id: 'host', ...host },
];

const MEDAN_OVERLAY = {
  /** The gift guide, and its size in per cent. */
  panduan: boolean(false),
  ukPanduan: bulat(100, { min: 60, maks: 160 }),
  /** Metre texts and gift pictures on cards and guide rows. */
  ket: boolean(true),
  gift: boolean(true),
  /** A guide row lights up when its gift arrives. */
  sorot: boolean(true),
  /** The join strip, and the main gifts' pictures in it. */
  cara: boolean(true),
  caraGift: boolean(false),
  /** Team panels, gap bar, gap ruler on the track, stream ribbons. */
  papan: boolean(true),
  tarik: boolean(true),
  meteran: boolean(true),
  pita: boolean(true),
  penonton: boolean(true),
  /** The touch controls. */
  kendali: boolean(true),
  piala: boolean(true),
};

/** The overlay settings that every race has. */
export type OverlayLomba = IsiTabel<typeof MEDAN_OVERLAY> & { ruangAtas: number; letak: LetakHud };

/** The table of a race's overlay cleaner, with the game's own switches. */
export const medanOverlayLomba = <T>(elemen: readonly ElemenHudLomba[], saklarGame: T) => ({
  ...MEDAN_OVERLAY,
  ...saklarGame,
  /** Room above the HUD in per cent of the stage's height. */
  ruangAtas: bulat(0, { min: 0, maks: 20 }),
  letak: (masuk: unknown) => cleanLetak(masuk, elemen),
});
