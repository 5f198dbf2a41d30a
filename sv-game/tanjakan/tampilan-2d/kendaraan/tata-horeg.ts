/** Where the sound truck's lights lie, in fractions of its picture, which faces left. The picture is drawn to these. */
export const TATA_HOREG = {
  dasar: 0.97,
  /** The wall of speakers: its sides, and the edges of its four bands. */
  kiri: 0.22,
  kanan: 0.95,
  pita: [0.17, 0.33, 0.45, 0.6, 0.76],
  /** Strips of disco cells, each as x0, y0, x1, y1. */
  disko: [
    [0.22, 0.13, 0.33, 0.17],
    [0.45, 0.15, 0.6, 0.2],
  ],
  selDisko: 8,
  /** The first of four spotlights, and the step to the next. */
  sorot: { x: 0.6, y: 0.14, sela: 0.06, jumlah: 4 },
} as const;
