import { bentuk, boolean, bulat } from '../bersih/bentuk';
import { cleanLetak } from '../letak';

/** The HUD elements that a streamer may move, with their boxes [x, y, width, height] on the 720 × 1280 canvas. */
export const KOTAK_HUD_TANGGA = {
  cara: { label: 'Strip cara gabung', kotak: [170, 188, 380, 38] },
  win: { label: 'WIN', kotak: [20, 250, 172, 100] },
  posisi: { label: 'Posisi tangga', kotak: [206, 255, 362, 89] },
  meter: { label: 'Meter koin & 3 teratas', kotak: [20, 365, 604, 130] },
  menara: { label: 'Menara mini', kotak: [677, 247, 26, 607] },
} as const;

const ELEMEN = Object.keys(KOTAK_HUD_TANGGA).map((id) => ({ id }));

const OVERLAY = bentuk({
  /** The gift guide, its size in percent, and whether its rows show their effect, their gift, and light up. */
  panduan: boolean(false),
  ukPanduan: bulat(100, { min: 60, maks: 160 }),
  ket: boolean(true),
  gift: boolean(true),
  sorot: boolean(true),
  /** The strip with the two join words. */
  cara: boolean(true),
  meter: boolean(true),
  menara: boolean(true),
  /** The ribbons of the running flows. */
  pita: boolean(true),
  /** The duel bar. */
  tarik: boolean(true),
  /** The touch buttons. */
  kendali: boolean(true),
  /** Percent of the height that stays free at the top. */
  ruangAtas: bulat(0, { min: 0, maks: 20 }),
  letak: (masuk: unknown) => cleanLetak(masuk, ELEMEN),
});

export const cleanOverlayTangga = OVERLAY.bersihkan;
/** What the game window shows over the picture. */
export type OverlayTangga = ReturnType<typeof cleanOverlayTangga>;

export const OVERLAY_BAWAAN_TANGGA: Readonly<OverlayTangga> = Object.freeze(OVERLAY.bawaan());
