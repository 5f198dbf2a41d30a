import { angkaKetat } from '../../../sv-game/shared/angka';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { angkaAman, formatAngka } from '../dasar/angka';
import type { DokTangga, KeadaanAplikasi } from '../toko/keadaan';
import { entriGameDok } from './dok-game';
import { ubahDok } from './index';

/** One tier of a coin ladder: gifts from `min` coins up to the next tier belong to it. */
export interface TingkatKoin {
  id: string;
  nama: string;
  min: number;
  /** "#RRGGBB" */
  warna: string;
}

/** 2 to 10 tiers, the cheapest first. */
export type TanggaKoin = TingkatKoin[];

/** The action engine counts one coin per 1000 rupiah of a donation. */
export const rupiahPerKoin = 1000;
/** On a game's board of six tiers a minimum from here on marks an unused one. */
export const batasTingkatKosong = 999_990;

const MIN_KOIN_MAKS = 500_000;

const PALET_TINGKAT: readonly string[] = [
  '#6EE7B3',
  '#8CC8FF',
  '#B794FF',
  '#FFD84A',
  '#FF8A3D',
  '#FF5C7A',
  '#2EC4D6',
  '#C6F29A',
  '#FFB4C6',
  '#E9B5F5',
  '#F5EFE9',
  '#FFC94D',
];

export const tanggaKoinBawaan: TanggaKoin = (
  [
    ['Kecil', 1],
    ['Sedang', 10],
    ['Besar', 30],
    ['Spesial', 99],
    ['Epik', 500],
    ['Legenda', 1000],
  ] as const
).map(([nama, min], i) => ({ id: `t${i + 1}`, nama, min, warna: PALET_TINGKAT[i] }));

// ---------------------------------------------------------------- cleaning

function bersihkanTingkat(masuk: unknown, i: number): TingkatKoin {
  const { id, nama, min, warna } = keRekam(masuk);
  return {
    id: (typeof id === 'string' && id.slice(0, 40)) || `t${i + 1}`,
    nama:
      String(nama ?? '')
        .trim()
        .slice(0, 20) || `Tingkat ${i + 1}`,
    min: angkaKetat(min),
    warna: typeof warna === 'string' && /^#[0-9a-f]{6}$/i.test(warna) ? warna.toUpperCase() : PALET_TINGKAT[i],
  };
}

function bacaTangga(daftar: unknown[]): TanggaKoin | null {
  if (daftar.length < 2 || daftar.length > 10) return null;
  const tangga = Array.from(daftar, bersihkanTingkat);
  const naik = tangga.every(({ min }, i) => Number.isInteger(min) && min > (tangga[i - 1]?.min ?? 0));
  if (!naik || tangga.at(-1)!.min > MIN_KOIN_MAKS) return null;
  const terpakai = new Set<string>();
  for (const [i, tingkat] of tangga.entries()) {
    while (terpakai.has(tingkat.id)) tingkat.id += `-${i + 1}`;
    terpakai.add(tingkat.id);
  }
  return tangga;
}

/** Documents are replaced, never changed in place, so each stored list is read once. */
const bersih = new WeakMap<object, TanggaKoin | null>();

/** The ladder that a stored list holds; null when any of its minimums is unusable. */
export function validasiTanggaKoin(daftar: unknown): TanggaKoin | null {
  if (!Array.isArray(daftar)) return null;
  let hasil = bersih.get(daftar);
  if (hasil === undefined) {
    hasil = bacaTangga(daftar);
    bersih.set(daftar, hasil);
  }
  return hasil;
}

const salinTanggaKoin = (tangga: TanggaKoin): TanggaKoin =>
  tangga.map(({ id, nama, min, warna }) => ({ id, nama, min, warna }));

// ---------------------------------------------------------------- the ladders of an account

type AdaDok = Pick<KeadaanAplikasi, 'docs'>;

const ambilDokTangga = ({ docs }: AdaDok): DokTangga | null => docs.tangga?.data ?? null;

const ambilTanggaKoinAkun = (keadaan: AdaDok): TanggaKoin =>
  validasiTanggaKoin(ambilDokTangga(keadaan)?.tiers) ?? tanggaKoinBawaan;

/** A game's own ladder, if it has one. */
export const ambilTanggaKoinGame = (keadaan: AdaDok, game: string): TanggaKoin | null =>
  validasiTanggaKoin(entriGameDok(ambilDokTangga(keadaan) ?? undefined, game)?.tiers);

export const ambilTanggaKoin = (keadaan: AdaDok, game: string): TanggaKoin =>
  ambilTanggaKoinGame(keadaan, game) ?? ambilTanggaKoinAkun(keadaan);

const ubahDokTangga = (ubah: (data: DokTangga) => DokTangga): void =>
  ubahDok('tangga', (data) => ubah({ ...data, games: keRekam(data.games) as DokTangga['games'] }));

/** Makes this the account's ladder; false when it is no ladder. */
export function simpanTanggaKoin(daftar: unknown): boolean {
  const tangga = validasiTanggaKoin(daftar);
  if (!tangga) return false;
  ubahDokTangga((data) => ({ ...data, tiers: salinTanggaKoin(tangga) }));
  return true;
}

/** Gives a game a ladder of its own: the one that it has, else a copy of the account's. */
export function salinTanggaKeGame(keadaan: AdaDok, game: string): void {
  if (!game) return;
  ubahDokTangga((data) => {
    const milik = keRekam(Object.hasOwn(data.games, game) ? data.games[game] : null);
    const tiers = validasiTanggaKoin(milik.tiers) ? milik.tiers : salinTanggaKoin(ambilTanggaKoinAkun(keadaan));
    return { ...data, games: { ...data.games, [game]: { ...milik, tiers } } };
  });
}

// ---------------------------------------------------------------- reading a ladder

/** Index of the highest tier that the coins reach, -1 below the first. */
export function cariTingkat(koin: unknown, tangga: TanggaKoin): number {
  const n = angkaAman(koin);
  return tangga.findLastIndex(({ min }) => min <= n);
}

/** Which gifts belong to a tier, such as "10–29 koin". */
export function teksRentangTingkat(tangga: TanggaKoin, indeks: number): string {
  const [ini, berikut] = [tangga[indeks], tangga[indeks + 1]];
  if (!ini) return '';
  const min = formatAngka(ini.min);
  if (!berikut) return `${min} koin ke atas`;
  return berikut.min === ini.min + 1 ? `${min} koin` : `${min}–${formatAngka(berikut.min - 1)} koin`;
}

/** The ladder's minimums for a game board that always has six tiers. */
export const minTingkatEnam = (tangga: TanggaKoin): number[] =>
  Array.from({ length: 6 }, (_, i) => tangga[i]?.min ?? 1_000_000 - (5 - i));
