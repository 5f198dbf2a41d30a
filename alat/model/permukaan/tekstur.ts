// Tiling surfaces. Each gives a colour and a height for a place; all of its maps come from those two.
import sharp from 'sharp';
import { Color, MathUtils } from 'three';
import { buatDerau } from './derau';

const { smoothstep: landai, clamp } = MathUtils;
const SISI = 512;
const SEMUA = ['warna', 'normal', 'kasar', 'ao'] as const;

interface Permukaan {
  peta: readonly (typeof SEMUA)[number][];
  /** How steep the normal map makes a step in height. */
  timbul: number;
  /** Returns a painter that sets the colour and answers the height, 0..1. */
  pelukis(): (u: number, v: number, c: Color) => number;
}

const palet = (...warna: string[]) => warna.map((satu) => new Color(satu));

// The games multiply these colours with tints and paint, so they are kept light.
export const PERMUKAAN: Readonly<Record<string, Permukaan>> = {
  'papan-kayu-tua': {
    peta: ['warna', 'normal', 'kasar'],
    timbul: 5,
    pelukis() {
      const { halus, awan } = buatDerau(3);
      const [tua, muda, sela] = palet('#b8946c', '#f0dcbc', '#5a4028');
      return (u, v, c) => {
        const papan = Math.floor(v * 8);
        const [x, y] = [(u + papan * 0.37) % 1, (v * 8) % 1];
        const tepi = landai(Math.min(y, 1 - y), 0, 0.06) * landai(Math.min(x, 1 - x), 0, 0.006);
        const paku = 1 - landai(Math.hypot((Math.abs(x - 0.5) - 0.475) * 8, Math.abs(y - 0.5) - 0.22), 0.03, 0.055);
        const serat =
          0.25 * Math.sin(awan(x, v, 3, 16, 2) * 42) +
          0.5 * halus(x, v, 6, 200) +
          0.15 +
          0.3 * halus(0, papan / 8, 1, 8);
        c.copy(tua)
          .lerp(muda, clamp(serat, 0, 1))
          .lerp(sela, Math.max(1 - tepi, paku));
        return tepi * (0.8 + 0.15 * serat - 0.3 * paku);
      };
    },
  },
  'tanah-hutan': {
    peta: SEMUA,
    timbul: 6,
    pelukis() {
      const { halus, awan, sel } = buatDerau(8);
      const [tanah, pasir, lumut, rumput, kerikil, daun] = palet(
        '#94784e',
        '#bca274',
        '#6c9444',
        '#a4c264',
        '#c8c2b4',
        '#d8a850',
      );
      const hijau = new Color();
      return (u, v, c) => {
        const butir = awan(u, v, 48, 48, 3);
        const helai = halus(u + 0.04 * halus(u, v, 14), v, 150, 44);
        const tumbuh = landai(awan(u, v, 6) + 0.22 * (helai - 0.5), 0.33, 0.5);
        const { dekat, nomor } = sel(u, v, 26);
        const benda = nomor > 0.5 + 0.42 * tumbuh ? 1 - landai(dekat, 0.1 + 0.14 * nomor, 0.16 + 0.16 * nomor) : 0;
        hijau.copy(lumut).lerp(rumput, 0.55 * helai + 0.45 * awan(v, u, 9, 9, 2));
        c.copy(tanah)
          .lerp(pasir, butir)
          .lerp(hijau, tumbuh)
          .lerp(nomor > 0.94 ? daun : kerikil, benda);
        return 0.35 + 0.25 * butir + 0.22 * tumbuh * helai + 0.3 * benda;
      };
    },
  },
  'kulit-kayu': {
    peta: SEMUA,
    timbul: 7,
    pelukis() {
      const { halus, awan, sel } = buatDerau(21);
      const [alur, tua, muda] = palet('#54382a', '#9a7250', '#cca67c');
      // The furrows run along v, the length of a log. Six tiles go round one, so they are few and long.
      return (u, v, c) => {
        const { celah, nomor } = sel(u + 0.07 * awan(u, v, 3, 14, 3), v, 3, 5);
        const serat = awan(u, v, 14, 8, 3);
        const keping = landai(celah, 0, 0.2) * (0.75 + 0.25 * halus(u, v, 9, 5));
        c.copy(tua)
          .lerp(muda, 0.65 * serat + 0.35 * nomor)
          .lerp(alur, 1 - keping);
        return keping * (0.6 + 0.4 * serat);
      };
    },
  },
};

/** The surface's maps as JPEG files, in the order of its `peta`. */
export function gambarPeta({ peta, timbul, pelukis }: Permukaan): Promise<Buffer[]> {
  const lukis = pelukis();
  const c = new Color();
  const [warna, normal, kasar, ao] = SEMUA.map(() => new Uint8ClampedArray(SISI * SISI * 3));
  const tinggi = Float32Array.from({ length: SISI * SISI }, (_, i) => {
    const hasil = lukis((i % SISI) / SISI, Math.floor(i / SISI) / SISI, c);
    c.convertLinearToSRGB()
      .multiplyScalar(255)
      .toArray(warna, i * 3);
    return hasil;
  });
  const di = (x: number, y: number) => tinggi[((y + SISI) % SISI) * SISI + ((x + SISI) % SISI)];
  for (let i = 0; i < tinggi.length; i++) {
    const [x, y] = [i % SISI, Math.floor(i / SISI)];
    // Rows count downward and a normal map's green upward.
    const nx = (di(x - 1, y) - di(x + 1, y)) * timbul * 0.5;
    const ny = (di(x, y + 1) - di(x, y - 1)) * timbul * 0.5;
    const skala = 127.5 / Math.sqrt(nx * nx + ny * ny + 1);
    normal[i * 3] = 127.5 + nx * skala;
    normal[i * 3 + 1] = 127.5 + ny * skala;
    normal[i * 3 + 2] = 127.5 + skala;
    kasar.fill(255 - 55 * tinggi[i], i * 3, i * 3 + 3);
    ao.fill(150 + 170 * tinggi[i], i * 3, i * 3 + 3);
  }
  const semua = { warna, normal, kasar, ao };
  return Promise.all(
    peta.map((nama) =>
      sharp(semua[nama], { raw: { width: SISI, height: SISI, channels: 3 } })
        .jpeg({ quality: 84, chromaSubsampling: '4:4:4' })
        .toBuffer(),
    ),
  );
}
