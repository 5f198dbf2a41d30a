import { singkatkanNama } from '../../../sv-game/shared/bersih/nama';
import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { formatDesimal } from '../../inti/dasar/angka';
import type { BarisSesi } from '../../inti/toko/keadaan';
import { hurufBesarAwal, SPASI_TETAP } from '../../kit/huruf';
import { teksDurasiSingkat, uraiRingkasanSesi } from '../../sambungan/live/teks-sesi';

// Dates, lengths and counts as all report screens write them, and the readers of a live's summary. Whatever is missing
// or malformed becomes a dash, 0 or nothing.

export { POLA_ID_GAME } from '../../inti/rute';

const BULAN_SINGKAT = ['Jan', 'Feb', 'Mar', 'Apr', 'Mei', 'Jun', 'Jul', 'Agu', 'Sep', 'Okt', 'Nov', 'Des'];

/** A date as the service sends it: ISO text or ms since the epoch. */
export type Waktu = Date | string | number | null | undefined;

const duaAngka = (angka: number): string => String(angka).padStart(2, '0');

// ---------------------------------------------------------------- dates

const bacaTanggal = (waktu: Waktu): Date => new Date(waktu ?? Number.NaN);
const tengahMalam = (tanggal: Date): number => new Date(tanggal).setHours(0, 0, 0, 0);

function tanggalSingkat(tanggal: Date, kini: Date): string {
  const tahun = tanggal.getFullYear();
  return `${tanggal.getDate()} ${BULAN_SINGKAT[tanggal.getMonth()]}${tahun === kini.getFullYear() ? '' : ` ${tahun}`}`;
}

/** "hari ini", "kemarin", "5 Nov", "5 Nov 2025" */
export function labelHari(waktu: Waktu, kini: Waktu = Date.now()): string {
  const [tanggal, sekarang] = [bacaTanggal(waktu), bacaTanggal(kini)];
  if (Number.isNaN(tanggal.getTime())) return '–';
  // Rounded, because a day on which the clocks change has 23 or 25 hours.
  const hari = Math.round((tengahMalam(sekarang) - tengahMalam(tanggal)) / 86_400_000);
  if (hari === 0) return 'hari ini';
  return hari === 1 ? 'kemarin' : tanggalSingkat(tanggal, sekarang);
}

/** "Hari ini, 5 Nov · 14.09" */
export function labelWaktuSesi(waktu: Waktu, kini: Waktu = Date.now()): string {
  const tanggal = bacaTanggal(waktu);
  if (Number.isNaN(tanggal.getTime())) return '–';
  const hari = labelHari(tanggal, kini);
  const awalan = ['hari ini', 'kemarin'].includes(hari) ? `${hurufBesarAwal(hari)}, ` : '';
  const jam = `${duaAngka(tanggal.getHours())}.${duaAngka(tanggal.getMinutes())}`;
  return `${awalan}${tanggalSingkat(tanggal, bacaTanggal(kini))} · ${jam}`;
}

// ---------------------------------------------------------------- lengths

/** "58 dtk", "25 m", "1 j 02 m" */
export const teksLamaLive = (detik: number): string => teksDurasiSingkat(detik).replaceAll(' ', SPASI_TETAP);

/** The same length in large digits with the unit below. */
export function angkaDurasi(detik: number): { angka: string; satuan: string } {
  const total = Math.max(0, Math.round(detik)) || 0;
  const menit = Math.floor(total / 60);
  if (!menit) return { angka: String(total), satuan: 'detik' };
  if (menit < 60) return { angka: String(menit), satuan: 'menit' };
  return { angka: `${Math.floor(menit / 60)}:${duaAngka(menit % 60)}`, satuan: 'jam:menit' };
}

/** Seconds since a time that comes as seconds or milliseconds since the epoch, or as a date's text. */
export function detikSejak(waktu: unknown, kini: number = Date.now()): number {
  const stempel = typeof waktu === 'number' || /^\d+$/.test(String(waktu));
  const angka = (stempel ? Number(waktu) : Date.parse(String(waktu))) || 0;
  const ms = stempel && angka <= 1e12 ? angka * 1000 : angka;
  return ms > 0 ? Math.max(0, kini - ms) / 1000 : 0;
}

// ---------------------------------------------------------------- counts

/** "999", "1,2rb", "2,5jt": rounded down, so that no count looks higher than it is. */
export function angkaRingkas(jumlah: unknown): string {
  const n = Math.max(0, Math.round(Number(jumlah)) || 0);
  if (n < 1000) return String(n);
  return n < 1_000_000
    ? `${formatDesimal(Math.floor(n / 100) / 10)}rb`
    : `${formatDesimal(Math.floor(n / 100_000) / 10)}jt`;
}

/** A count of at least 0, or null for anything else. */
export function angkaAtauKosong(nilai: unknown): number | null {
  const angka = nilai === null || nilai === '' ? Number.NaN : Number(nilai);
  return Number.isFinite(angka) && angka >= 0 ? Math.round(angka) : null;
}

// ---------------------------------------------------------------- names

/** The first word of a name, to greet somebody with. */
export function namaSapaan(nama: string): string {
  const [sapaan] = nama.trim().split(/[\s@._-]/);
  const pendek = singkatkanNama(sapaan, 18);
  return pendek === sapaan ? hurufBesarAwal(sapaan) : pendek;
}

/** The letter that stands for somebody without a picture. */
export const hurufAwalNama = (nama: string): string => [...nama.trim()][0]?.toUpperCase() ?? '?';

// ---------------------------------------------------------------- a live's summary

/** What the service keeps of an ended live. Screens read the fields named here, each through a reader below. */
export interface RingkasanSesi extends Record<string, unknown> {
  /** Seconds. */
  durationS?: unknown;
  /** `gifts` */
  stats?: unknown;
  /** Rounds won: `host` (team maju), `viewers` (team mundur). */
  hostScore?: unknown;
  interaksi?: unknown;
  timGift?: unknown;
  aksiSering?: unknown;
  rounds?: unknown;
  /** `batal`: delayed effects that were not played. */
  tunda?: unknown;
}

export const ringkasanSesi = (baris: Pick<BarisSesi, 'summary'> | null | undefined): RingkasanSesi =>
  (baris && uraiRingkasanSesi(baris)) ?? {};

export type InteraksiSesi = Record<'like' | 'komentar' | 'penontonPuncak', number | null>;

export function bacaInteraksi({ interaksi }: RingkasanSesi): InteraksiSesi | null {
  const isi = keRekam(interaksi);
  const hasil = {
    like: angkaAtauKosong(isi.like),
    komentar: angkaAtauKosong(isi.komentar),
    penontonPuncak: angkaAtauKosong(isi.penontonPuncak),
  };
  return Object.values(hasil).some((angka) => angka !== null) ? hasil : null;
}

/** Gifts of each team; null when none had any. */
export function bacaGiftTim({ timGift }: RingkasanSesi): { maju: number; mundur: number } | null {
  const isi = keRekam(timGift);
  const jumlah = (tim: unknown) => angkaAtauKosong(adalahRekam(tim) ? tim.gift : tim) ?? 0;
  const hasil = { maju: jumlah(isi.maju), mundur: jumlah(isi.mundur) };
  return hasil.maju + hasil.mundur > 0 ? hasil : null;
}

export interface AksiSering {
  kind: string;
  n: number;
}

/** The game actions that ran most, at most `maks`. */
export function aksiSering({ aksiSering }: RingkasanSesi, maks = 4): AksiSering[] {
  const daftar: unknown[] = Array.isArray(aksiSering) ? aksiSering : [];
  return daftar
    .flatMap((isi) => {
      const { kind, n } = keRekam(isi);
      return typeof kind === 'string' && Number(n) > 0 ? [{ kind, n: Math.round(Number(n)) }] : [];
    })
    .sort((a, b) => b.n - a.n)
    .slice(0, maks);
}
