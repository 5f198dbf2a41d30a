import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { formatAngka } from '../../inti/dasar/angka';
import type { BarisSesi } from '../../inti/toko/keadaan';
import { urlStatistik } from '../../sambungan/live/riwayat';
import { hitungDurasiSesi } from '../../sambungan/live/teks-sesi';
import { POLA_ID_GAME } from './teks';

// What history, leaderboard and statistics make of the service's replies.

/** Choices of a time range: value and label. */
export type PilihanRentang = readonly (readonly [nilai: string, label: string])[];

export const RENTANG_RIWAYAT: PilihanRentang = [
  ['7', '7 hari'],
  ['30', '30 hari'],
  ['semua', 'Semua'],
];
export const RENTANG_PERINGKAT: PilihanRentang = [
  ['7', '7 hari'],
  ['30', '30 hari'],
  ['semua', 'Sepanjang masa'],
];
export const RENTANG_STATISTIK: PilihanRentang = [
  ['7', '7 hari'],
  ['30', '30 hari'],
  ['90', '90 hari'],
];

/** A stored range, or the default in place of one that is not offered. */
export const pilihRentang = (nilai: unknown, pilihan: PilihanRentang, bawaan = '7'): string =>
  pilihan.find(([satu]) => satu === nilai)?.[0] ?? bawaan;

export const labelRentang = (nilai: string, pilihan: PilihanRentang): string =>
  pilihan.find(([satu]) => satu === nilai)?.[1] ?? '';

const HARI_MS = 86_400_000;
/** The start of a range that reaches back from now. */
const awalRentang = (rentang: string, kini: number): number => kini - (Number(rentang) || 7) * HARI_MS;
const waktuMulai = ({ started_at }: BarisSesi): number => new Date(started_at ?? Number.NaN).getTime();
const angka = (nilai: unknown): number => Number(nilai) || 0;
const daftar = (nilai: unknown): Record<string, unknown>[] => (Array.isArray(nilai) ? nilai.map(keRekam) : []);

// ---------------------------------------------------------------- history

/** The service lists no more lives than this. */
const SESI_MAKS = 50;

export const saringSesiRentang = (
  baris: readonly BarisSesi[],
  rentang: string,
  kini: number = Date.now(),
): BarisSesi[] =>
  baris.filter(
    (satu) => satu.status === 'ended' && (rentang === 'semua' || waktuMulai(satu) >= awalRentang(rentang, kini)),
  );

export const rekapSesi = (baris: readonly BarisSesi[]): { live: number; detik: number; gift: number } => ({
  live: baris.length,
  detik: baris.reduce((n, satu) => n + hitungDurasiSesi(satu), 0),
  gift: baris.reduce((n, satu) => n + angka(satu.gifts), 0),
});

/** Older lives of the range may be missing, because the service lists only the newest. */
export const riwayatTerpotong = (selesai: readonly BarisSesi[], rentang: string, kini: number = Date.now()): boolean =>
  selesai.length >= SESI_MAKS && (rentang === 'semua' || waktuMulai(selesai.at(-1)!) >= awalRentang(rentang, kini));

/** The live that the wide layout shows beside the list: the one of the route, else the newest of the range. */
export const sesiAktifRiwayat = (baris: readonly BarisSesi[], rentang: string, id: string): string =>
  id || String(saringSesiRentang(baris, rentang)[0]?.id ?? '');

// ---------------------------------------------------------------- leaderboard

export interface SumberPeringkat {
  jenis: 'penonton' | 'stats';
  path: string;
  /** All games cannot be counted further back than 90 days. */
  sembilanPuluh: boolean;
}

export function sumberPeringkat(rentang: string, game: string): SumberPeringkat {
  const semua = rentang === 'semua';
  if (semua && POLA_ID_GAME.test(game)) {
    const path = `/v1/games/${encodeURIComponent(game)}/penonton?n=10`;
    return { jenis: 'penonton', path, sembilanPuluh: false };
  }
  const hari = semua ? 90 : rentang === '30' ? 30 : 7;
  return { jenis: 'stats', path: urlStatistik(hari, game), sembilanPuluh: semua };
}

export interface BarisPapan {
  nama: string;
  handle: string;
  koin: number;
  /** Null where the service does not count them. */
  gift: number | null;
  /** The viewer's level in the game, 0 = none. */
  level: number;
}

const PERINGKAT_MAKS = 10;

export function barisPeringkat(jawaban: unknown, jenis: SumberPeringkat['jenis']): BarisPapan[] {
  const isi = keRekam(jawaban);
  const milikGame = jenis === 'penonton';
  return daftar(milikGame ? isi.daftar : isi.topGifters)
    .filter(({ koin }) => angka(koin) > 0)
    .slice(0, PERINGKAT_MAKS)
    .map(({ nama, name, handle, koin, gifts, level }) => {
      const siapa = String((milikGame ? nama : name || handle) ?? '');
      return {
        nama: siapa,
        // Without a handle the name has to tell whether the streamer hides this viewer.
        handle: String(handle || (milikGame ? siapa : '')),
        koin: angka(koin),
        gift: milikGame ? null : angka(gifts),
        level: milikGame ? angka(level) : 0,
      };
    });
}

export function keteranganPeringkat({ gift, level }: Pick<BarisPapan, 'gift' | 'level'>): string {
  if (gift !== null) return `${formatAngka(gift)} gift`;
  return level ? `Lv ${level}` : '';
}

// ---------------------------------------------------------------- statistics

export const pilihHariStatistik = (nilai: unknown): string => pilihRentang(nilai, RENTANG_STATISTIK);

/** The local date as YYYY-MM-DD. */
const tanggalIso = (tanggal: Date): string =>
  [tanggal.getFullYear(), tanggal.getMonth() + 1, tanggal.getDate()]
    .map((bagian) => String(bagian).padStart(2, '0'))
    .join('-');

export interface HariStatistik {
  day: string;
  koin: number;
}

/** The coins of the last n days, today included, the oldest first. */
export function deretHarian(perDay: unknown, n: number, kini: number = Date.now()): HariStatistik[] {
  const koin = new Map(daftar(perDay).map((isi) => [isi.day, angka(isi.koin)]));
  return Array.from({ length: n }, (_, i) => {
    const tanggal = new Date(kini);
    tanggal.setDate(tanggal.getDate() - (n - 1 - i));
    const day = tanggalIso(tanggal);
    return { day, koin: koin.get(day) ?? 0 };
  });
}

/** Bar heights in percent: a day with any coins is always to be seen. */
export function tinggiBatang(deret: readonly Pick<HariStatistik, 'koin'>[]): number[] {
  const maks = Math.max(0, ...deret.map(({ koin }) => koin));
  return deret.map(({ koin }) => (koin > 0 ? Math.max(4, Math.round((koin / maks) * 100)) : 0));
}
