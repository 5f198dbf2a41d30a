import { jepitSatu } from '../../runtime/kanvas/easing';

/** Moves a weight evenly towards 1 or 0; a whole rise takes `naik` seconds and a whole fall `turun`. */
export const geserBobot = (bobot: number, menyala: boolean, dt: number, naik: number, turun = naik): number =>
  jepitSatu(bobot + (menyala ? dt / naik : -dt / turun));
