// The podium's pictures are drawn to these figures.

/** Drawing units: a step's width; from the floor to the stage's top, to its bottom and to the middle of its sign. */
export const PANGGUNG = { undak: 100, atas: 350, bawah: 72, papan: 318 } as const;

/** A step's height in widths, by rank. */
export const TINGGI_UNDAK = [0, 1.3, 1, 0.78];
