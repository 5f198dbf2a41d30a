import { fmtAngka, jepitKoinGift } from '../angka';
import { tabelKunci } from '../bersih/saring';
import { kurvaPatah } from '../kurva';
import type { Tim } from '../tim';

export interface AksiTangga {
  label: string;
  golongan: Tim;
  /** 0 for the like pushes. */
  tingkat: number;
  koin: number;
  /** Steps of one push. */
  tangga: number;
  /** A like push. */
  khusus?: true;
}

export const KOIN_TINGKAT_TANGGA: readonly number[] = [1, 10, 30, 100];
export const KIND_TINGKAT_TANGGA = {
  maju: ['naik1', 'naik2', 'naik3', 'naik4'],
  mundur: ['turun1', 'turun2', 'turun3', 'turun4'],
} as const satisfies Record<Tim, readonly string[]>;
export const LIKE_TANGGA = { maju: 'likeNaik', mundur: 'likeTurun' } as const satisfies Record<Tim, string>;

const kurva = kurvaPatah(
  [
    [1, 10],
    [10, 140],
    [30, 500],
    [100, 2000],
  ],
  20,
);

/** Steps that a gift of so many coins pushes. The small addition keeps a whole number from being rounded down. */
export const tanggaDariKoin = (koin: unknown): number => Math.floor(kurva(jepitKoinGift(koin)) + 1e-9);

export const tingkatTanggaDariKoin = (koin: unknown): number =>
  Math.max(1, KOIN_TINGKAT_TANGGA.findLastIndex((harga) => harga <= jepitKoinGift(koin)) + 1);

const tingkat = (golongan: Tim, ...label: readonly string[]): [string, AksiTangga][] =>
  label.map((nama, i) => {
    const koin = KOIN_TINGKAT_TANGGA[i];
    return [
      KIND_TINGKAT_TANGGA[golongan][i],
      { label: nama, golongan, tingkat: i + 1, koin, tangga: tanggaDariKoin(koin) },
    ];
  });

const like = (golongan: Tim): AksiTangga => ({
  ...{ label: 'Like', golongan, tingkat: 0, koin: 0, tangga: 1, khusus: true },
});

/** What gifts and likes do on the stairs. */
export const AKSI_TANGGA: Readonly<Record<string, AksiTangga>> = tabelKunci({
  ...Object.fromEntries(tingkat('maju', 'Balon Peri', 'Sepatu Pegas', 'Jimat Angin', 'Roket Langit')),
  ...Object.fromEntries(tingkat('mundur', 'Kulit Pisang', 'Seruduk Badak', 'Jimat Bayang', 'Naga Merah')),
  likeNaik: like('maju'),
  likeTurun: like('mundur'),
});

/** "+2.000 tangga" */
export const teksEfekTangga = (tim: Tim, tangga: number): string =>
  `${tim === 'maju' ? '+' : '−'}${fmtAngka(tangga)} tangga`;
