import { fmtAngka, jepitKoinGift } from '../angka';
import { ambilMilik, keRekam, tabelKunci } from '../bersih/saring';
import { kurvaPatah } from '../kurva';
import type { Tim } from '../tim';

// The classic catalogue. The control app's first screen loads this file: what it does not need lies beside it.

export interface AksiTangga {
  label: string;
  /** The label for tight places. */
  pendek: string;
  golongan: Tim;
  /** 0 for the like pushes. */
  tingkat: number;
  koin: number;
  /** Steps of one push. */
  tangga: number;
  efek: string;
  desk: string;
  /** Emoji of the action's character. */
  glyph: string;
  /** An emoji or the name of a drawn prop. */
  aksen: string | null;
  tint?: string;
  /** A like push. */
  khusus?: true;
}

export const KOIN_TINGKAT_TANGGA: readonly number[] = [1, 10, 30, 100];
export const KIND_TINGKAT_TANGGA = {
  maju: ['naik1', 'naik2', 'naik3', 'naik4'],
  mundur: ['turun1', 'turun2', 'turun3', 'turun4'],
} as const satisfies Record<Tim, readonly string[]>;
export const LIKE_TANGGA = { maju: 'likeNaik', mundur: 'likeTurun' } as const satisfies Record<Tim, string>;

export type KindTingkat = (typeof KIND_TINGKAT_TANGGA)[Tim][number];
export type KindLike = (typeof LIKE_TANGGA)[Tim];
export type KindTangga = KindTingkat | KindLike;

/** Coins and the steps that they push; every further coin adds 20. */
const TITIK_TANGGA = [
  [1, 10],
  [10, 140],
  [30, 500],
  [100, 2000],
] as const;
const kurva = kurvaPatah(TITIK_TANGGA, 20);

/** Steps that a gift of so many coins pushes. The small addition keeps a whole number from being rounded down. */
export const tanggaDariKoin = (koin: unknown): number => Math.floor(kurva(jepitKoinGift(koin)) + 1e-9);

export const tingkatTanggaDariKoin = (koin: unknown): number =>
  Math.max(1, KOIN_TINGKAT_TANGGA.findLastIndex((harga) => harga <= jepitKoinGift(koin)) + 1);

export const kindTanggaDariKoin = (koin: unknown, tim: string): KindTingkat =>
  KIND_TINGKAT_TANGGA[tim === 'mundur' ? 'mundur' : 'maju'][tingkatTanggaDariKoin(koin) - 1];

/** "+2.000 tangga" */
export const teksEfekTangga = (tim: Tim, tangga: number): string =>
  `${tim === 'maju' ? '+' : '−'}${fmtAngka(tangga)} tangga`;

type Rupa = [label: string, pendek: string, glyph: string, aksen: string | null, desk: string, tint?: string];

function aksi(golongan: Tim, tingkat: number, [label, pendek, glyph, aksen, desk, tint]: Rupa): AksiTangga {
  const koin = KOIN_TINGKAT_TANGGA[tingkat - 1];
  const tangga = tanggaDariKoin(koin);
  const efek = teksEfekTangga(golongan, tangga);
  return { label, pendek, golongan, tingkat, koin, tangga, efek, desk, glyph, aksen, ...(tint && { tint }) };
}

const like = (golongan: Tim, desk: string): AksiTangga => ({
  ...{ label: 'Like', pendek: 'Like', golongan, tingkat: 0, koin: 0, tangga: 1 },
  ...{ efek: `${teksEfekTangga(golongan, 1)} per like`, desk, glyph: '❤', aksen: null, khusus: true },
});

/** What gifts and likes do on the stairs. */
// biome-ignore format: a table
export const AKSI_TANGGA: Readonly<Record<string, Readonly<AksiTangga>>> = tabelKunci({
  naik1: aksi('maju', 1, ['Balon Peri', 'Balon', '🧚', '🎈', 'Peri balon mengangkat host beberapa anak tangga.']),
  naik2: aksi('maju', 2, ['Sepatu Pegas', 'Pegas', '👴', 'pegas', 'Kakek pegas melontarkan host naik.']),
  naik3: aksi('maju', 3, ['Jimat Angin', 'Jimat', '🧙', 'jimatEmas', 'Penyihir menempelkan jimat angin: host terbang naik.']),
  naik4: aksi('maju', 4, ['Roket Langit', 'Roket', '🤖', '🚀', 'Robot memasang roket di punggung host: melesat ke atas.']),
  turun1: aksi('mundur', 1, ['Kulit Pisang', 'Pisang', '🐒', '🍌', 'Monyet melempar kulit pisang: host tergelincir turun.']),
  turun2: aksi('mundur', 2, ['Seruduk Badak', 'Badak', '🦏', null, 'Badak menyeruduk host jatuh bergulung.']),
  turun3: aksi('mundur', 3, ['Jimat Bayang', 'Bayang', '🥷', 'jimatUngu', 'Ninja bayangan menjerat kaki host ke bawah.', '#7B2FD0']),
  turun4: aksi('mundur', 4, ['Naga Merah', 'Naga', '🐉', null, 'Naga merah mencengkeram host dan menyeretnya turun.', '#E0281F']),
  likeNaik: like('maju', 'Like pemain Tim NAIK.'),
  likeTurun: like('mundur', 'Like pemain Tim TURUN.'),
});

/** How often an action runs: whole, and at least once. */
export const kaliAksi = (n: unknown): number => Math.max(1, Math.floor(Number(n)) || 1);

/** Steps of one like push under a settings document's rules. */
export const tanggaLike = (dokumen: unknown): number =>
  Math.max(1, Number(keRekam(keRekam(dokumen).aturan).likeTangga) || 1);

/** Steps of one push of a kind, 0 for an unknown one. */
export function tanggaAksiGratis(kind: string, dokumen: unknown): number {
  const info = ambilMilik(AKSI_TANGGA, kind);
  return info?.khusus ? tanggaLike(dokumen) : (info?.tangga ?? 0);
}

/** What a kind does when it is run n times. */
export function teksAksiTangga(kind: string, n: unknown = 1, dokumen: unknown = null): string {
  const info = ambilMilik(AKSI_TANGGA, kind);
  return info ? teksEfekTangga(info.golongan, tanggaAksiGratis(kind, dokumen) * kaliAksi(n)) : '';
}

/** A single action of the tier that the gift's coins select: then the coins, not the tier's price, decide the steps. */
export function aksiTanggaSesuaiKoin(kind: string, n: unknown, koin: number): boolean {
  const tingkat = ambilMilik(AKSI_TANGGA, kind)?.tingkat;
  return (Math.floor(Number(n)) || 1) === 1 && koin > 0 && tingkatTanggaDariKoin(koin) === tingkat;
}
