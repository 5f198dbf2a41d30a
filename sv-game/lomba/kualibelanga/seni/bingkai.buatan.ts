// Written by `npm run aset` from the rows that draw these frames. Change the rows, not this file.

export const BERKAS = {
  'kuali/rig.webp': { w: 432, h: 533, byte: 30959 },
} as const;

/**
 * Each row cuts one frame out of its sheet: x, y, w and h are sheet pixels, while the pivot and
 * the points under titik count from the frame's own corner. A frame has to stay inside the sheet,
 * as kuali.wajah-sedih just does with 438 + 95 = 533, the sheet's height. The six faces share one
 * size and the pivot [74, 39], so a change of expression does not shift the face.
 */
export const BINGKAI = {
  'kuali.badan': { b: 'kuali/rig.webp', x: 0, y: 0, w: 276, h: 217, pivot: [138, 108], logis: 0.6667, grup: 'pelari' },
  'kuali.dekal-perut': { b: 'kuali/rig.webp', x: 320, y: 380, w: 76, h: 38, pivot: [38, 11], logis: 0.6667, grup: 'pelari' },
  'kuali.tutup': { b: 'kuali/rig.webp', x: 156, y: 415, w: 162, h: 90, pivot: [83, 76.3], logis: 0.6667, grup: 'pelari', titik: { kenop: [85, 2.8] } },
  'kuali.wajah-senang': { b: 'kuali/rig.webp', x: 278, y: 0, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.wajah-tekad': { b: 'kuali/rig.webp', x: 278, y: 97, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.wajah-semangat': { b: 'kuali/rig.webp', x: 278, y: 194, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.wajah-takut': { b: 'kuali/rig.webp', x: 0, y: 341, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.wajah-pusing': { b: 'kuali/rig.webp', x: 156, y: 318, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.wajah-sedih': { b: 'kuali/rig.webp', x: 0, y: 438, w: 154, h: 95, pivot: [74, 39], logis: 0.6667, grup: 'pelari' },
  'kuali.tangan-jempol': { b: 'kuali/rig.webp', x: 131, y: 219, w: 89, h: 97, pivot: [43, 83.2], logis: 0.6667, grup: 'pelari', titik: { ujung: [52, 43] } },
  'kuali.tangan-buka': { b: 'kuali/rig.webp', x: 0, y: 219, w: 66, h: 120, pivot: [46.8, 92.7], logis: 0.6667, grup: 'pelari', titik: { ujung: [30.5, 29.6] } },
  'kuali.tangan-kepal': { b: 'kuali/rig.webp', x: 312, y: 291, w: 62, h: 87, pivot: [6.8, 24.6], logis: 0.6667, grup: 'pelari', titik: { ujung: [35.4, 52] } },
  'kuali.tangan-genggam': { b: 'kuali/rig.webp', x: 68, y: 219, w: 61, h: 105, pivot: [10.6, 70.5], logis: 0.6667, grup: 'pelari', titik: { ujung: [37.8, 33.9] } },
} as const;

/**
 * The union of the literal keys above, so a frame id that is misspelt or no longer has a row fails
 * to compile wherever this type is asked for.
 */
export type IdBingkai = keyof typeof BINGKAI;
