// Written by `npm run aset` from the rows that draw these frames. Change the rows, not this file.

export const BERKAS = {
  'splash/maju4.webp': { w: 720, h: 720, byte: 82944 },
  'splash/maju5.webp': { w: 720, h: 720, byte: 82944 },
  'splash/mundur4.webp': { w: 720, h: 720, byte: 82944 },
  'splash/mundur5.webp': { w: 720, h: 720, byte: 82944 },
  'splash/momen-menang.webp': { w: 641, h: 720, byte: 73844 },
  'splash/momen-kalah.webp': { w: 781, h: 720, byte: 89972 },
  'splash/momen-podium.webp': { w: 787, h: 720, byte: 90663 },
  'poles/game/splash-burst-maju.webp': { w: 497, h: 474, byte: 37693 },
  'poles/game/splash-burst-mundur.webp': { w: 497, h: 474, byte: 37693 },
} as const;

/**
 * Each `b` is a key of `BERKAS`, and pivots and anchors are pixels inside that frame. An anchor is
 * one pair, or a list of pairs such as `bunting`, so readers that accept both have to flatten it.
 * The pivots of the splash vehicles sit on the lower outer corner of their drawing, those of the
 * three `momen` pictures on the middle of their base, and those of the bursts at the centre.
 * `kotak.ts` repeats these base points and content boxes by hand, so redrawn frames need the same
 * figures there, or plates and scales drift from the picture.
 */
export const BINGKAI = {
  'splash.maju4': { b: 'splash/maju4.webp', w: 720, h: 720, pivot: [35.9, 684.1], k: 0.5556, grup: 'splash', titik: { dasarTengah: [359.65, 684.1], klakson: [540.3, 387.1], klakson2: [580.3, 367.1] } },
  'splash.maju5': { b: 'splash/maju5.webp', w: 720, h: 720, pivot: [36, 684], k: 0.6667, grup: 'splash', titik: { dasarTengah: [360, 684], tali: [630.2, 346.7] } },
  'splash.mundur4': { b: 'splash/mundur4.webp', w: 720, h: 720, pivot: [683.9, 683.9], k: 0.5556, grup: 'splash', titik: { dasarTengah: [360.3, 683.9], speaker: [159.7, 469.5], speaker2: [270, 250] } },
  'splash.mundur5': { b: 'splash/mundur5.webp', w: 720, h: 720, pivot: [683.9, 683.9], k: 0.6667, grup: 'splash', titik: { dasarTengah: [376.9, 683.9], sandal: [320, 622], kursi: [545, 420], ember: [460, 570] } },
  'momen.menang': { b: 'splash/momen-menang.webp', w: 641, h: 720, pivot: [320.6, 711.8], k: 0.6667, grup: 'momen', titik: { wajah: [379.66, 225.02], kuali: [374.66, 255.02], kakiKuali: [374.66, 393.02], nosel: [375.54, 528.35], layarPompa: [[55.56, 395.39], [168.55, 382.35], [168.55, 420.43], [55.56, 433.47]], stiker: [[274.12, 485.21], [428.98, 439.02], [429.87, 501.18], [275.2, 547.53]] } },
  'momen.kalah': { b: 'splash/momen-kalah.webp', w: 781, h: 720, pivot: [390.3, 709], k: 0.6667, grup: 'momen', titik: { wajah: [408, 540], kuali: [400, 570], bintang: [400, 410] } },
  'momen.podium': { b: 'splash/momen-podium.webp', w: 787, h: 720, pivot: [393.7, 709.9], k: 0.6667, grup: 'momen', titik: { puncakJuara2: [160.5, 470], mukaJuara2: [160.5, 591], puncakJuara3: [626.5, 516], mukaJuara3: [626.5, 614], puncakJuara1: [393.5, 392], mukaJuara1: [393.5, 552], bunting: [[30, 40], [757, 40]] } },
  'poles.splash.burst-maju': { b: 'poles/game/splash-burst-maju.webp', w: 497, h: 474, pivot: [248.5, 237], grup: 'polesSplash', k: 0.5556, titik: { tengah: [248.5, 237] } },
  'poles.splash.burst-mundur': { b: 'poles/game/splash-burst-mundur.webp', w: 497, h: 474, pivot: [248.5, 237], grup: 'polesSplash', k: 0.5556, titik: { tengah: [248.5, 237] } },
} as const;

/**
 * `as const` without a wider annotation keeps this a union of the literal ids. Typing `BINGKAI` as
 * a string record would reduce it to `string`, and the compiler would then accept a misspelled id.
 */
export type IdBingkai = keyof typeof BINGKAI;
