import type { BerkasAtlas, EntriAtlas, Titik } from './tipe';

type TabelBingkai = Readonly<Record<string, EntriAtlas>>;
type Angka = number | readonly Angka[];

/** A frame table as a page downloads it: a column for each field, a row's points apart from their names. */
export interface TabelPadat {
  id: readonly string[];
  kolom: Readonly<Record<string, readonly unknown[]>>;
  /** Joined by commas. */
  nama: readonly string[];
  /** In hundredths of a pixel from the pivot, which makes many of them equal. */
  titik: readonly (readonly Angka[] | null)[];
}

const SERATUS = 100;
const keSeratus = (nilai = 0) => Math.round(nilai * SERATUS);

/** Changes each number of a point, or of a list of points, knowing what the pivot has in its place. */
function ubahTitik(nilai: Angka, pivot: Titik, ubah: (angka: number, dasar: number) => number, ke = 2): Angka {
  if (typeof nilai === 'number') return ubah(nilai, keSeratus(pivot[ke]));
  return nilai.map((satu, i) => ubahTitik(satu, pivot, ubah, i));
}

export function padatkanBingkai(tabel: TabelBingkai): TabelPadat {
  const baris = Object.values(tabel);
  const medan = new Set(baris.flatMap((entri) => Object.keys(entri) as (keyof EntriAtlas)[]));
  medan.delete('titik');
  return {
    id: Object.keys(tabel),
    kolom: Object.fromEntries([...medan].map((nama) => [nama, baris.map((entri) => entri[nama] ?? null)])),
    nama: baris.map(({ titik = {} }) => Object.keys(titik).join()),
    titik: baris.map(({ titik, pivot }) => {
      const letak = titik && Object.values(titik);
      return letak?.map((nilai) => ubahTitik(nilai, pivot, (angka, dasar) => keSeratus(angka) - dasar)) ?? null;
    }),
  };
}

export function bukaBingkai({ id, kolom, nama, titik }: TabelPadat): TabelBingkai {
  const medan = Object.entries(kolom);
  const baris = id.map((satu, i) => {
    const entri = Object.fromEntries(medan.flatMap(([kunci, nilai]) => (nilai[i] === null ? [] : [[kunci, nilai[i]]])));
    const namaTitik = nama[i].split(',');
    const pivot = kolom.pivot[i] as Titik;
    const letak = titik[i]?.map((nilai, ke) => [
      namaTitik[ke],
      ubahTitik(nilai, pivot, (angka, dasar) => (angka + dasar) / SERATUS),
    ]);
    return [satu, letak ? { ...entri, titik: Object.fromEntries(letak) } : entri];
  });
  return Object.fromEntries(baris);
}

type TabelBerkas = Readonly<Record<string, BerkasAtlas>>;

/** A file table in columns: many sizes are those of the frames, and compress to nothing beside theirs. */
export const padatkanBerkas = (tabel: TabelBerkas) => ({
  id: Object.keys(tabel),
  w: Object.values(tabel).map(({ w }) => w),
  h: Object.values(tabel).map(({ h }) => h),
  byte: Object.values(tabel).map(({ byte }) => byte),
});

export const bukaBerkas = ({ id, w, h, byte }: ReturnType<typeof padatkanBerkas>): TabelBerkas =>
  Object.fromEntries(id.map((satu, i) => [satu, { w: w[i], h: h[i], byte: byte[i] }]));
