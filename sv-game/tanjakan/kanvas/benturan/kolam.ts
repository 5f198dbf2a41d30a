export interface BatasEfek {
  partikel: number;
  gelombang: number;
  garis: number;
  kerucut: number;
  kilau: number;
  /** Rays of a flash star, and whether it may split its colours. */
  sinar: number;
  aberasi: boolean;
}

export const BATAS_EFEK = Object.freeze({
  rendah: Object.freeze({ partikel: 50, gelombang: 2, garis: 10, kerucut: 1, kilau: 2, sinar: 4, aberasi: false }),
  sedang: Object.freeze({ partikel: 150, gelombang: 3, garis: 18, kerucut: 2, kilau: 3, sinar: 5, aberasi: true }),
  tinggi: Object.freeze({ partikel: 260, gelombang: 4, garis: 28, kerucut: 3, kilau: 4, sinar: 6, aberasi: true }),
}) satisfies Record<string, BatasEfek>;

export interface Unsur {
  on: boolean;
  x: number;
  y: number;
  /** Age and life, s; a negative age delays it. */
  t: number;
  u: number;
  /** Direction of the push, and colour. */
  d: number;
  c: string;
}

export interface Kolam<T> {
  readonly isi: readonly (Unsur & T)[];
  /** The oldest slot, in use or not. */
  ambil(x: number, y: number, t: number, u: number, d: number, c: string): Unsur & T;
}

function buatKolam<T extends object>(jumlah: number, medan: T): Kolam<T> {
  const isi = Array.from({ length: jumlah }, () => ({ on: false, x: 0, y: 0, t: 0, u: 1, d: 1, c: '', ...medan }));
  let giliran = 0;
  return {
    isi,
    ambil(x, y, t, u, d, c) {
      const unsur = isi[giliran++ % jumlah];
      unsur.on = true;
      unsur.x = x;
      unsur.y = y;
      unsur.t = t;
      unsur.u = u;
      unsur.d = d;
      unsur.c = c;
      return unsur;
    },
  };
}

export type JenisPartikel = 'serpih' | 'debu' | 'bunga';

/** All that the bursts consist of; nothing is made after this. */
export const buatIsiEfek = (batas: BatasEfek) => ({
  batas,
  partikel: buatKolam(batas.partikel, { vx: 0, vy: 0, r: 0, tipe: 'debu' as JenisPartikel, rot: 0, w: 0 }),
  gelombang: buatKolam(3 * batas.gelombang, { r: 0 }),
  /** Start ahead of the hit, sideways offset, slope, length, speed, half width. */
  garis: buatKolam(batas.garis, { p: 0, off: 0, sl: 0, len: 0, v: 0, w: 0 }),
  kerucut: buatKolam(2 * batas.kerucut, { L: 0, lebar: 0 }),
  kilau: buatKolam(2 * batas.kilau, { r: 0, rot: 0, ab: false }),
  pendar: { x: 0, y: 0, r: 0, t: 9, u: 0.6, c: '#FFFFFF' },
  /** The frames that fill the screen. */
  layar: { sisa: 0, total: 1, x: 0, y: 0, seed: 0 },
});
export type IsiEfek = ReturnType<typeof buatIsiEfek>;
