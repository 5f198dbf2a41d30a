/** One measured figure beside its bound. */
export interface Ukuran {
  nama: string;
  nilai: number;
  satuan: string;
  batas: number;
  baik: boolean;
}
