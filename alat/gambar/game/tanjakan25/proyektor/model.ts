import type { Bahan } from '../../../kuas';
import { type Bentuk, bola } from './bentuk';
import { dot, gabung, type Matriks, matriks, type Sikap, satuan, TETAP, terapkan, type V3 } from './ruang';
import type { Tempelan } from './tempelan';

export interface Bagian {
  bentuk: Bentuk;
  /** From its own metres to the model's. */
  m: Matriks;
  /** A solid's material, or a flat drawing that faces the viewer: in centimetres round `pusat`, y down. */
  rupa: Bahan | { pusat: V3; gambar: string };
  tempelan: readonly Tempelan[];
}

export type Jangkar = Readonly<Record<string, V3 | readonly V3[]>>;

/** Parts in any order, and the named points that move with them. */
export interface Model {
  bagian: readonly Bagian[];
  titik?: Jangkar;
  /** Radius of its wheels, m. */
  jariRoda?: number;
  /** Radius of the driver at `sopir`, m. */
  jariSopir?: number;
}

export const padat = (bentuk: Bentuk, bahan: Bahan, ...tempelan: (Tempelan | readonly Tempelan[])[]): Bagian => ({
  bentuk,
  m: TETAP,
  rupa: bahan,
  tempelan: tempelan.flat(),
});

/** A flat drawing among the solids, a face for instance. It takes the room of a ball of radius `jari`. */
export const lukisan = (pusat: V3, jari: number, gambar: string): Bagian => ({
  bentuk: bola(pusat, jari),
  m: TETAP,
  rupa: { pusat, gambar },
  tempelan: [],
});

/** The same thing on both flanks; `s` is 1 towards the viewer and -1 away. */
export const sepasang = <T>(buat: (s: number) => T | T[]): T[] => [-1, 1].flatMap(buat);

export const deret = <T>(jumlah: number, buat: (i: number) => T | T[]): T[] =>
  Array.from({ length: jumlah }, (_, i) => i).flatMap(buat);

export const satuTitik = (nilai: V3 | readonly V3[]): nilai is V3 => typeof nilai[0] === 'number';

/** Parts moved as one. */
export function pindah(bagian: readonly Bagian[], sikap: Sikap): Bagian[] {
  const m = matriks(sikap);
  return bagian.map((satu) => ({ ...satu, m: gabung(m, satu.m) }));
}

/** A model moved with its points. */
export function letakkan(model: Model, sikap: Sikap): Model {
  const m = matriks(sikap);
  const titik = Object.entries(model.titik ?? {}).map(([nama, nilai]) => [
    nama,
    satuTitik(nilai) ? terapkan(m, nilai) : nilai.map((p) => terapkan(m, p)),
  ]);
  const { skala = 1 } = sikap;
  return {
    bagian: pindah(model.bagian, sikap),
    titik: Object.fromEntries(titik),
    jariRoda: model.jariRoda && model.jariRoda * skala,
    jariSopir: model.jariSopir && model.jariSopir * skala,
  };
}

/** A part's farthest point in a direction, both in the model's space. */
export const terjauh = ({ bentuk, m }: Bagian, n: V3): V3 =>
  terapkan(m, bentuk(satuan([dot(m[0], n), dot(m[1], n), dot(m[2], n)])));

/** How far a part reaches in a direction. */
export const jangkauan = (bagian: Bagian, n: V3) => dot(terjauh(bagian, n), n);

/** A named point, or list of them, always as a list. */
export function ambilTitik({ titik }: Model, nama: string): readonly V3[] {
  const nilai = titik?.[nama];
  if (!nilai) throw new Error(`the model has no point ${nama}`);
  return satuTitik(nilai) ? [nilai] : nilai;
}
