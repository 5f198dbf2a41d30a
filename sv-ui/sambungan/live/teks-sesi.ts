/*
 * Turns a session record into what a screen shows, in three groups that don't depend on each
 * other. The game lookup falls from code to id to title and ends at a built-in external entry. The
 * end reasons sit in one table, from which a code picks its wording. For the duration, the record
 * is first reduced to seconds; the formatters take plain seconds and do their own rounding, so a
 * caller can pass fractions.
 */
import { adalahRekam, ambilMilik, jepit, type Rekam } from '../../../sv-game/shared/bersih/saring';
import { inisialNama } from '../../inti/dasar/angka';
import { cariGame, cariGameLuar, gameRoyale, type InfoGame } from '../../inti/katalog/katalog-game';
import type { BarisSesi, SesiLive } from '../../inti/toko/keadaan';

// What screens say about a past or running live: its game, how long it took and why it ended.

/** The external game of a live that has no title. */
const GAME_LUAR_BAWAAN: InfoGame = {
  id: 'luar',
  short: 'GL',
  name: 'Game luar',
  kind: 'luar',
  color: 'var(--t-hp)',
  ink: 'var(--t-hp-text)',
  desc: '',
};

/**
 * Stored rows use snake_case fields and the running session camelCase ones; joining both lets one
 * lookup serve either.
 */
type AdaGame = Pick<BarisSesi, 'game_code' | 'game_id'> & Pick<SesiLive, 'gameCode' | 'gameId' | 'title'>;

/** The game that a live was played with; for an external game that is not in the settings any more, a stand-in. */
export function cariGameSesi(sesi: AdaGame): InfoGame {
  // The fallbacks use || so that an empty string counts as absent too. A record without any code
  // is taken for royale, whatever its id or title says.
  const kode = sesi.game_code || sesi.gameCode || 'royale';
  const id = sesi.game_id || sesi.gameId || '';
  const judul = (sesi.title ?? '').trim();
  if (kode === 'royale') return gameRoyale;
  // Code 'luar' names no particular game, so it skips the first lookup and leaves the id and then
  // the title to decide. An id equal to the code is not tried again.
  const dikenal = (kode !== 'luar' && cariGame(kode)) || (id && id !== kode && cariGame(id)) || cariGameLuar(judul);
  if (dikenal) return dikenal;
  if (!judul) return GAME_LUAR_BAWAAN;
  // The title becomes part of the id, so two unknown games stay apart: "Catur" gets 'luar:Catur'
  // and keeps the default colours and kind.
  return { ...GAME_LUAR_BAWAAN, id: `luar:${judul}`, name: judul, short: inisialNama(judul, judul) };
}

// ---------------------------------------------------------------- why it ended

interface AlasanAkhir {
  /** Style class of the badge. */
  cls: 'ok' | 'warn';
  text: string;
  long: string;
  /** The reason inside a sentence. */
  phrase: string;
}

/**
 * The last three arguments are all strings, so the compiler can't notice when two are swapped:
 * badge text, full statement, then the part of a sentence.
 */
const alasan = (cls: AlasanAkhir['cls'], text: string, long: string, phrase: string): AlasanAkhir => ({
  cls,
  text,
  long,
  phrase,
});

/**
 * Shared by two codes in the table below, so both read the same.
 */
const serverUlang = alasan(
  'warn',
  'Server dimulai ulang',
  'Berakhir karena server Sorvani dimulai ulang',
  'server dimulai ulang',
);

const ALASAN_AKHIR: Readonly<Record<string, AlasanAkhir>> = {
  diakhiri_streamer: alasan('ok', 'Selesai', 'Diakhiri dari aplikasi', 'diakhiri dari aplikasi'),
  selesai: alasan('ok', 'Selesai', 'Selesai', 'selesai'),
  aplikasi_terputus: alasan(
    'warn',
    'Aplikasi terputus',
    'Berakhir sendiri: aplikasi terputus lebih dari 10 menit',
    'aplikasi terputus lebih dari 10 menit',
  ),
  server_restart: serverUlang,
  server_mati: serverUlang,
  live_tiktok_berakhir: alasan(
    'ok',
    'Live TikTok berakhir',
    'Berakhir sendiri: live TikTok sudah selesai',
    'live TikTok sudah selesai',
  ),
  tiktok_selesai: alasan(
    'ok',
    'Live TikTok selesai',
    'Berakhir otomatis: live TikTok sudah selesai',
    'live TikTok sudah selesai',
  ),
  aplikasi_ditutup_setelah_live: alasan(
    'ok',
    'Aplikasi ditutup',
    'Berakhir: aplikasi ditutup setelah live TikTok selesai',
    'aplikasi ditutup setelah live TikTok selesai',
  ),
  diakhiri_admin: alasan('warn', 'Diakhiri admin', 'Diakhiri oleh admin Sorvani', 'diakhiri oleh admin Sorvani'),
  akun_diblokir: alasan(
    'warn',
    'Akun diblokir',
    'Berakhir karena akun diblokir admin Sorvani',
    'akun diblokir admin Sorvani',
  ),
  tiktok_bukan_pemilik: alasan(
    'warn',
    'Bukan live Anda',
    'Berakhir: live TikTok yang terbaca bukan milik akun TikTok yang tertaut. Kalau username TikTok Anda berubah, perbarui di Akun › Sambungan.',
    'live TikTok yang terbaca bukan milik akun TikTok yang tertaut',
  ),
  tiktok_berubah: alasan(
    'warn',
    'Dihentikan',
    'Dihentikan: akun TikTok yang tertaut sudah diganti, jadi live ini tidak dilanjutkan',
    'akun TikTok yang tertaut sudah diganti',
  ),
};

export const frasaAlasanAkhir = (sebab: string): string => ambilMilik(ALASAN_AKHIR, sebab)?.phrase ?? '';

// ---------------------------------------------------------------- how long it took

const cekSesiBerjalan = (baris: Pick<BarisSesi, 'status'> | null | undefined): boolean =>
  Boolean(baris) && baris!.status !== 'ended';

/** The summary of an ended live, which older rows keep as JSON text. */
export function uraiRingkasanSesi({ summary }: Pick<BarisSesi, 'summary'>): Rekam | null {
  // An object passes through as it is and only text is parsed. Text that fails to parse stays a
  // string, and parsed JSON may be any value, so the record check at the end decides for both
  // cases.
  let isi = summary;
  try {
    if (typeof summary === 'string') isi = JSON.parse(summary);
  } catch {}
  return adalahRekam(isi) ? isi : null;
}

/** Seconds that a live took, or has taken so far. */
export function hitungDurasiSesi(baris: Pick<BarisSesi, 'status' | 'summary' | 'started_at' | 'ended_at'>): number {
  const jalan = cekSesiBerjalan(baris);
  const { durationS } = uraiRingkasanSesi(baris) ?? {};
  // The stored duration counts only once the live has ended; a running one is measured against the
  // clock.
  if (!jalan && typeof durationS === 'number' && Number.isFinite(durationS)) return durationS;
  // A null would read as 1970 in the Date constructor; NaN makes the missing time invalid instead.
  const waktu = (nilai: string | number | null | undefined) => new Date(nilai ?? Number.NaN).getTime();
  const detik = ((jalan ? Date.now() : waktu(baris.ended_at)) - waktu(baris.started_at)) / 1000;
  // An end before the start gives 0. Math.max passes NaN on, so the || 0 catches missing or
  // unreadable times. From 10:00:00 to 10:02:05 the result is 125.
  return Math.max(0, detik) || 0;
}

const detikBulat = (detik: number): number => Math.max(0, Math.round(detik)) || 0;
const duaAngka = (angka: number): string => String(angka).padStart(2, '0');

/** "2 menit", "2 m 5 dtk" */
export function teksDurasi(detik: number): string {
  // Rounding comes before the split, so 59.6 becomes 60 and reads "1 menit", not "60 dtk". 125
  // splits into 2 and 5.
  const total = detikBulat(detik);
  const [menit, sisa] = [Math.floor(total / 60), total % 60];
  if (!menit) return `${sisa} dtk`;
  return sisa ? `${menit} m ${sisa} dtk` : `${menit} menit`;
}

/** "25 m", "1 j 02 m" */
export function teksDurasiSingkat(detik: number): string {
  // From one minute on the seconds are dropped, not rounded up: 119 reads "1 m", and 3725 gives 62
  // minutes, hence "1 j 02 m".
  const total = detikBulat(detik);
  const menit = Math.floor(total / 60);
  if (!menit) return `${total} dtk`;
  return menit < 60 ? `${menit} m` : `${Math.floor(menit / 60)} j ${duaAngka(menit % 60)} m`;
}

/** "01:02:03" */
export function teksJam(detik: number): string {
  const total = jepit(Math.floor(detik) || 0, 0, Number.MAX_SAFE_INTEGER);
  // The parts are still fractions until Math.floor cuts them: 3723 gives 1.03, 2.05 and 3, so
  // "01:02:03". Hours don't wrap at 24.
  return [total / 3600, (total / 60) % 60, total % 60].map((bagian) => duaAngka(Math.floor(bagian))).join(':');
}
