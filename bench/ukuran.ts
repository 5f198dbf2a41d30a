/** One measured figure beside its bound. */
export interface Ukuran {
  nama: string;
  nilai: number;
  satuan: string;
  batas: number;
  baik: boolean;
}

export const palingBanyak = (nama: string, nilai: number, batas: number, satuan: string): Ukuran => ({
  nama,
  nilai,
  satuan,
  batas,
  baik: nilai <= batas,
});

export const palingSedikit = (nama: string, nilai: number, batas: number, satuan: string): Ukuran => ({
  ...palingBanyak(nama, nilai, batas, satuan),
  baik: nilai >= batas,
});

export const median = (daftar: readonly number[]) => daftar.toSorted((a, b) => a - b)[Math.floor(daftar.length / 2)];
