// Written by `npm run aset` from the rows that draw these frames. Change the rows, not this file.

export const BERKAS = {
  'tokoh/sikuali.webp': { w: 1024, h: 256, byte: 32800 },
} as const;

/**
 * The box x, y, w, h lies in the sheet, but the pivot and the named points count from the frame's
 * own corner. In 'sikuali.diam', `atas` is 199.2 - 25.6 = 173.6 pixels above the pivot, or 0.868
 * metres at a `pxm` of 200.
 */
export const BINGKAI = {
  'sikuali.diam': { b: 'tokoh/sikuali.webp', x: 638, y: 0, w: 184, h: 205, pivot: [92, 199.2], grup: 'tokoh', pxm: 200, titik: { atas: [92, 25.6] } },
  'sikuali.lompat': { b: 'tokoh/sikuali.webp', x: 0, y: 0, w: 216, h: 205, pivot: [108, 199.2], grup: 'tokoh', pxm: 200, titik: { atas: [108, 8] } },
  'sikuali.melambai': { b: 'tokoh/sikuali.webp', x: 436, y: 0, w: 200, h: 205, pivot: [108, 199.2], grup: 'tokoh', pxm: 200, titik: { atas: [108, 25.6] } },
  'sikuali.menyambut': { b: 'tokoh/sikuali.webp', x: 218, y: 0, w: 216, h: 205, pivot: [108, 199.2], grup: 'tokoh', pxm: 200, titik: { atas: [108, 16] } },
  'sikuali.takut': { b: 'tokoh/sikuali.webp', x: 824, y: 0, w: 184, h: 205, pivot: [92, 199.2], grup: 'tokoh', pxm: 200, titik: { atas: [92, 23.2] } },
} as const;

/**
 * A union of the literal frame names, so it follows the table whenever that is written anew.
 */
export type IdBingkai = keyof typeof BINGKAI;
