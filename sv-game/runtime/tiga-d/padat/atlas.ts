import { DataTexture, type Texture } from 'three';
import { buatTeksturKanvas } from '../kit';

/** A picture's place on the shared canvas, in texture coordinates. */
export interface Tempat {
  u: number;
  v: number;
  lebar: number;
  tinggi: number;
}

export interface Atlas {
  tekstur: Texture;
  /** Without a picture: a white spot. */
  tempat(gambar: Texture | null): Tempat;
}

/** Keeps the edges of neighbours apart when the canvas is seen from afar. */
const SELA = 8;
const LEBAR_MIN = 512;

/** All pictures of a model on one canvas, so that one draw can show them. */
export function buatAtlas(semua: readonly (Texture | null)[]): Atlas {
  const gambar = [...new Set(semua)].filter((satu) => satu !== null);
  if (!gambar.length) {
    const putih = new DataTexture(new Uint8Array([255, 255, 255, 255]), 1, 1);
    putih.needsUpdate = true;
    return { tekstur: putih, tempat: () => ({ u: 0.5, v: 0.5, lebar: 0, tinggi: 0 }) };
  }

  const letak = new Map<Texture, { x: number; y: number }>();
  const ukuran = (satu: Texture) => {
    const kanvas = satu.image as HTMLCanvasElement;
    return { lebar: kanvas.width * satu.repeat.x, tinggi: kanvas.height * satu.repeat.y };
  };
  gambar.sort((a, b) => ukuran(b).tinggi - ukuran(a).tinggi);
  const lebar = Math.max(LEBAR_MIN, ...gambar.map((satu) => ukuran(satu).lebar)) + 2 * SELA;
  // The first row begins with the white spot.
  let x = 3 * SELA;
  let y = SELA;
  let tinggiBaris = SELA;
  for (const satu of gambar) {
    const { lebar: l, tinggi: t } = ukuran(satu);
    if (x + l + SELA > lebar) {
      x = SELA;
      y += tinggiBaris + SELA;
      tinggiBaris = 0;
    }
    letak.set(satu, { x, y });
    x += l + SELA;
    tinggiBaris = Math.max(tinggiBaris, t);
  }
  const tinggi = y + tinggiBaris + SELA;

  const tekstur = buatTeksturKanvas(lebar, tinggi, (ctx) => {
    ctx.fillStyle = '#fff';
    ctx.fillRect(0, 0, 2 * SELA, 2 * SELA);
    for (const [satu, { x, y }] of letak) {
      const kanvas = satu.image as HTMLCanvasElement;
      for (let i = 0; i < satu.repeat.x; i++) {
        for (let j = 0; j < satu.repeat.y; j++) ctx.drawImage(kanvas, x + i * kanvas.width, y + j * kanvas.height);
      }
      satu.dispose();
    }
  });
  return {
    tekstur,
    tempat(satu) {
      const di = satu && letak.get(satu);
      if (!di) return { u: SELA / lebar, v: 1 - SELA / tinggi, lebar: 0, tinggi: 0 };
      const { lebar: l, tinggi: t } = ukuran(satu);
      return { u: di.x / lebar, v: 1 - (di.y + t) / tinggi, lebar: l / lebar, tinggi: t / tinggi };
    },
  };
}
