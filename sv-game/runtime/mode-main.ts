import { adalahRekam, jepit } from '../shared/bersih/saring';
import { cleanCara, MODE_MAIN, type ModeMain } from '../shared/dua-kubu';
import { hashTeks } from '../shared/hash';
import { coba } from './coba';
import { JAM_SISTEM, type Jam } from './jam';
import { ambilPenyimpanan, bacaTeks, type Penyimpanan, tulisTeks } from './penyimpanan';
import { kunciToken, tokenDariHash } from './tiket';

// Two games can be played in two modes. A page's mode is fixed when it loads, and a change of it is a reload. The
// mode that the service named last is remembered per game and account, so that the next page starts right.

export type LokasiCara = Pick<Location, 'href' | 'hash' | 'search' | 'replace' | 'reload'>;

export interface OpsiCara {
  /** The page's ticket; looked up when it is absent. */
  token?: string | null;
  lokasi?: LokasiCara;
  /** Where the choice is remembered, and the storage of the page's session. */
  penyimpanan?: Penyimpanan | null;
  sesi?: Penyimpanan | null;
}

export interface OpsiPindahCara extends OpsiCara {
  game: string;
  /** The game's service link. */
  link?: { tutup(): void } | null;
  /** Drops the game's snapshot, so that the other mode starts clean. */
  hapusPotret?(): void;
  jam?: Pick<Jam, 'now' | 'setTimeout'>;
  lapor?(jenis: string, pesan: string, info: string): void;
}

const JEDA_PINDAH_MS = 3_000;
const TIKET_AKUN = /^g1\.([^.]+)(?:\.[^.]*){4}$/;

/** Names an account without showing its ticket; all tickets of one account give the same text. */
export function hashAkun(token: string): string {
  const akun = TIKET_AKUN.exec(token)?.[1];
  return token && hashTeks(akun ? `akun:${akun}` : token).toString(36);
}

const caraSah = (nilai: unknown): nilai is ModeMain => MODE_MAIN.includes(nilai as ModeMain);

function cariToken(game: string, { token, lokasi, sesi }: OpsiCara): string {
  if (token !== undefined) return token ?? '';
  return (
    tokenDariHash(lokasi?.hash ?? '') ||
    bacaTeks(sesi ?? null, kunciToken(game)) ||
    new URLSearchParams(lokasi?.search).get('t') ||
    ''
  );
}

function kunciCara(game: string, opsi: OpsiCara): string {
  const akun = hashAkun(cariToken(game, opsi));
  return `sv.cara.${game || 'tanjakan'}${akun && `.${akun}`}`;
}

const lengkapi = <O extends OpsiCara>({
  lokasi = globalThis.location,
  penyimpanan = ambilPenyimpanan('localStorage'),
  sesi = ambilPenyimpanan('sessionStorage'),
  ...lain
}: O) => ({ ...lain, lokasi, penyimpanan, sesi });

/** The mode in which a page starts: its address decides, then what the service wanted last. */
export function pilihCara(query: URLSearchParams | string, game: string, opsi: OpsiCara = {}): ModeMain {
  const cari = new URLSearchParams(query);
  const diminta = cari.get('cara');
  if (caraSah(diminta)) return diminta;
  const percobaan = ['demo', 'uji', 'langkah'].some((nama) => cari.get(nama) === '1');
  if (percobaan || ['pratinjau', 'atur'].includes(cari.get('mode') ?? '')) return 'lama';
  const pakai = lengkapi(opsi);
  return cariToken(game, pakai) ? cleanCara(bacaTeks(pakai.penyimpanan, kunciCara(game, pakai))) : 'lama';
}

function muatUlang(cara: ModeMain, lokasi: LokasiCara | undefined) {
  if (!lokasi) return;
  let alamat: URL;
  try {
    alamat = new URL(lokasi.href);
  } catch {
    lokasi.reload();
    return;
  }
  alamat.searchParams.set('cara', cara);
  try {
    lokasi.replace(alamat.href);
  } catch {
    lokasi.href = alamat.href;
  }
}

/** Follows the mode that the rules name. True when the page is about to leave: the caller then ignores what comes. */
export function cekPindahCara(aturan: unknown, kini: ModeMain, opsi: OpsiPindahCara): boolean {
  if (!adalahRekam(aturan) || aturan.cara === undefined || aturan.cara === null) return false;
  const { game, link, hapusPotret, jam = JAM_SISTEM, lapor, ...pakai } = lengkapi(opsi);
  const mau = cleanCara(aturan.cara);
  if (!tulisTeks(pakai.penyimpanan, kunciCara(game, pakai), mau)) {
    lapor?.('cara', 'cara main tidak bisa diingat', 'penyimpanan penuh / diblokir');
  }
  if (mau === kini) return false;

  coba(() => link?.tutup());
  coba(() => hapusPotret?.());
  // Two pages that disagree about the mode must not send each other into a storm of reloads.
  const kunciJeda = `sv.cara.pindah.${game || 'tanjakan'}`;
  const sebelum = Number(bacaTeks(pakai.sesi, kunciJeda)) || 0;
  const tunggu = sebelum ? jepit(sebelum + JEDA_PINDAH_MS - jam.now(), 0, JEDA_PINDAH_MS) : 0;
  tulisTeks(pakai.sesi, kunciJeda, String(jam.now() + tunggu));
  if (tunggu > 0) jam.setTimeout(() => muatUlang(mau, pakai.lokasi), tunggu);
  else muatUlang(mau, pakai.lokasi);
  return true;
}
