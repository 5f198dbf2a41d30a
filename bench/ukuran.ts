/** One measured figure beside its bound. */
export interface Ukuran {
  nama: string;
  nilai: number;
  satuan: string;
  batas: number;
  /** The bound is the most or the least that is good. */
  arah: '≤' | '≥';
  baik: boolean;
}

export const palingBanyak = (nama: string, nilai: number, batas: number, satuan: string): Ukuran => ({
  nama,
  nilai,
  satuan,
  batas,
  arah: '≤',
  baik: nilai <= batas,
});

export const palingSedikit = (nama: string, nilai: number, batas: number, satuan: string): Ukuran => ({
  nama,
  nilai,
  satuan,
  batas,
  arah: '≥',
  baik: nilai >= batas,
});

/** The value that the given part of the list does not exceed. */
export const persentil = (daftar: readonly number[], bagian: number) =>
  daftar.toSorted((a, b) => a - b)[Math.min(daftar.length - 1, Math.floor(daftar.length * bagian))];

export const median = (daftar: readonly number[]) => persentil(daftar, 0.5);
