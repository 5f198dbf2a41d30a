import { buatKuas, type Kanvas } from './kanvas';

interface Kotak {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The box of the pixels whose alpha exceeds `ambang`. */
function kotakTampak(kanvas: Kanvas, ambang: number): Kotak | null {
  const { width, height } = kanvas;
  const { data } = kanvas.getContext('2d')!.getImageData(0, 0, width, height);
  let [kiri, atas, kanan, bawah] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[4 * (y * width + x) + 3] <= ambang) continue;
      kiri = Math.min(kiri, x);
      kanan = Math.max(kanan, x);
      atas = Math.min(atas, y);
      bawah = y;
    }
  }
  return kanan < 0 ? null : { x: kiri, y: atas, w: kanan - kiri + 1, h: bawah - atas + 1 };
}

/**
 * What can be seen of a canvas, with a margin; null when that is nothing. The margin is cut from the canvas and ends
 * where that does, unless it is to be `kosong`: blank, and whole on every side.
 */
export function pangkasTampak(kanvas: Kanvas, ambang: number, tepi: number, kosong = false): Kanvas | null {
  const kotak = kotakTampak(kanvas, ambang);
  if (!kotak) return null;
  const { x, y, w, h } = kotak;
  if (kosong) {
    const ctx = buatKuas(w + 2 * tepi, h + 2 * tepi);
    ctx.drawImage(kanvas, x, y, w, h, tepi, tepi, w, h);
    return ctx.canvas;
  }
  const [kiri, atas] = [Math.max(0, x - tepi), Math.max(0, y - tepi)];
  const ctx = buatKuas(Math.min(kanvas.width, x + w + tepi) - kiri, Math.min(kanvas.height, y + h + tepi) - atas);
  ctx.drawImage(kanvas, -kiri, -atas);
  return ctx.canvas;
}

/** The crop of the canvas games' lettering. An empty canvas comes back as it is. */
export const pangkas = (kanvas: Kanvas, tepi = 8): Kanvas => pangkasTampak(kanvas, 8, tepi, true) ?? kanvas;

/** The crop of the river games, for which an empty render is a failure. */
export function pangkasRender(nama: string, kanvas: Kanvas, tepi = 6): Kanvas {
  const hasil = pangkasTampak(kanvas, 30, tepi);
  if (!hasil) throw new Error(`gambar ${nama} kosong`);
  return hasil;
}

/** The picture as large as fits in the middle of a square with this margin. */
export function paskan(gambar: Kanvas, sisi: number, tepi: number): Kanvas {
  const ctx = buatKuas(sisi);
  const skala = (sisi - 2 * tepi) / Math.max(gambar.width, gambar.height);
  const [w, h] = [gambar.width * skala, gambar.height * skala];
  ctx.drawImage(gambar, (sisi - w) / 2, (sisi - h) / 2, w, h);
  return ctx.canvas;
}
