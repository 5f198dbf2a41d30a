import { buatKuas, type Kanvas } from '../bersama/kanvas';

const BINGKAI_SILANG = 6;

/** Joins the scenes of a reel: each after the first fades in over the last frame of the one before. */
export function buatPenyambung(lebar: number, tinggi: number) {
  const kini = buatKuas(lebar, tinggi);
  const lalu = buatKuas(lebar, tinggi);
  let pertama = true;
  return {
    /** Frame number `nomor` of the running scene, on a canvas that the next call overwrites. */
    bingkai(gambar: Kanvas, nomor: number): Kanvas {
      kini.clearRect(0, 0, lebar, tinggi);
      kini.drawImage(gambar, 0, 0, lebar, tinggi);
      if (!pertama && nomor < BINGKAI_SILANG) {
        kini.globalAlpha = 1 - (nomor + 1) / (BINGKAI_SILANG + 1);
        kini.drawImage(lalu.canvas, 0, 0);
        kini.globalAlpha = 1;
      }
      return kini.canvas;
    },
    akhiriAdegan() {
      lalu.drawImage(kini.canvas, 0, 0);
      pertama = false;
    },
  };
}
