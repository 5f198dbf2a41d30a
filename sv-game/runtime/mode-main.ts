import { adalahRekam, jepit } from '../shared/bersih/saring';
import { MODE_MAIN, type ModeMain } from '../shared/dua-kubu/mode';
import { hashTeks } from '../shared/hash';
import { coba } from './coba';
import { JAM_SISTEM, type Jam } from './jam';
import { pilihDari } from './keadaan/jepit';
import { ambilPenyimpanan, bacaTeks, type Penyimpanan, tulisTeks } from './penyimpanan';
import { kunciToken, tokenDariHash } from './tiket';

// Some games can be played in two modes, or versions. A page's mode is fixed when it loads, and a change of it is a
// reload. The mode that the service named last is remembered per game and account, so that the next page starts right.

/** What a game's modes are called and where the choice is kept. */
export interface JenisMode<Mode extends string> {
  game: string;
  /** The name of the query parameter and of the rule. */
  medan: string;
  /** The first is the one that a page has when nothing names another. */
  daftar: readonly Mode[];
  /** Of the choice, before the account is added; and of the time of the last change. */
  kunci: string;
  kunciJeda: string;
  /** What the service is told when the choice cannot be stored. */
  pesanGagal: string;
}

export type LokasiCara = Pick<Location, 'href' | 'hash' | 'search' | 'replace' | 'reload'>;

export interface OpsiCara {
  /** The page's ticket; looked up when it is absent. */
  token?: string | null;
  lokasi?: LokasiCara;
  /** Where the choice is remembered, and the storage of the page's session. */
  penyimpanan?: Penyimpanan | null;
  sesi?: Penyimpanan | null;
}

export interface OpsiPindahMode<Mode extends string> extends OpsiCara {
  /** The game's service link. */
  link?: { tutup(): void } | null;
  /** Hands the round on to the other mode. The link is still open, so that a failure can be reported. */
  bawa?(ke: Mode): void;
  /** Drops the game's snapshot, so that the other mode starts clean. */
  hapusPotret?(): void;
  jam?: Pick<Jam, 'now' | 'setTimeout'>;
  lapor?(jenis: string, pesan: string, info: string): void;
}

export interface OpsiPindahCara extends OpsiPindahMode<ModeMain> {
  game: string;
}

const JEDA_PINDAH_MS = 3_000;
const TIKET_AKUN = /^g1\.([^.]+)(?:\.[^.]*){4}$/;

/** Names an account without showing its ticket; all tickets of one account give the same text. */
export function hashAkun(token: string): string {
  const akun = TIKET_AKUN.exec(token)?.[1];
  return token && hashTeks(akun ? `akun:${akun}` : token).toString(36);
}

function cariToken(game: string, { token, lokasi, sesi }: OpsiCara): string {
  if (token !== undefined) return token ?? '';
  return (
    tokenDariHash(lokasi?.hash ?? '') ||
    bacaTeks(sesi ?? null, kunciToken(game)) ||
    new URLSearchParams(lokasi?.search).get('t') ||
    ''
  );
}

const kunciMode = ({ kunci }: JenisMode<string>, token: string) => (token ? `${kunci}.${hashAkun(token)}` : kunci);

const lengkapi = <O extends OpsiCara>({
  lokasi = globalThis.location,
  penyimpanan = ambilPenyimpanan('localStorage'),
  sesi = ambilPenyimpanan('sessionStorage'),
  ...lain
}: O) => ({ ...lain, lokasi, penyimpanan, sesi });

/** The mode in which a page starts: its address decides, then what the service wanted last. */
export function pilihMode<Mode extends string>(
  jenis: JenisMode<Mode>,
  query: URLSearchParams | string,
  opsi: OpsiCara = {},
): Mode {
  const { daftar } = jenis;
  const cari = new URLSearchParams(query);
  const diminta = pilihDari(cari.get(jenis.medan), daftar, null);
  if (diminta) return diminta;
  const percobaan = ['demo', 'uji', 'langkah'].some((nama) => cari.get(nama) === '1');
  if (percobaan || ['pratinjau', 'atur'].includes(cari.get('mode') ?? '')) return daftar[0];
  const pakai = lengkapi(opsi);
  const token = cariToken(jenis.game, pakai);
  return pilihDari(token && bacaTeks(pakai.penyimpanan, kunciMode(jenis, token)), daftar, daftar[0]);
}

function muatUlang(medan: string, mode: string, lokasi: LokasiCara | undefined) {
  if (!lokasi) return;
  let alamat: URL;
  try {
    alamat = new URL(lokasi.href);
  } catch {
    lokasi.reload();
    return;
  }
  alamat.searchParams.set(medan, mode);
  try {
    lokasi.replace(alamat.href);
  } catch {
    lokasi.href = alamat.href;
  }
}

/** Follows the mode that the rules name. True when the page is about to leave: the caller then ignores what comes. */
export function cekPindahMode<Mode extends string>(
  jenis: JenisMode<Mode>,
  aturan: unknown,
  kini: Mode,
  opsi: OpsiPindahMode<Mode>,
): boolean {
  const { medan, daftar, kunciJeda } = jenis;
  if (!adalahRekam(aturan) || aturan[medan] === undefined || aturan[medan] === null) return false;
  const { link, bawa, hapusPotret, jam = JAM_SISTEM, lapor, ...pakai } = lengkapi(opsi);
  const mau = pilihDari(aturan[medan], daftar, daftar[0]);
  if (!tulisTeks(pakai.penyimpanan, kunciMode(jenis, cariToken(jenis.game, pakai)), mau)) {
    lapor?.(medan, jenis.pesanGagal, 'penyimpanan penuh / diblokir');
  }
  if (mau === kini) return false;

  coba(() => bawa?.(mau));
  coba(() => link?.tutup());
  coba(() => hapusPotret?.());
  // Two pages that disagree about the mode must not send each other into a storm of reloads.
  const sebelum = Number(bacaTeks(pakai.sesi, kunciJeda)) || 0;
  const tunggu = sebelum ? jepit(sebelum + JEDA_PINDAH_MS - jam.now(), 0, JEDA_PINDAH_MS) : 0;
  tulisTeks(pakai.sesi, kunciJeda, String(jam.now() + tunggu));
  const pergi = () => coba(() => muatUlang(medan, mau, pakai.lokasi));
  if (tunggu > 0) jam.setTimeout(pergi, tunggu);
  else pergi();
  return true;
}

/** The classic and the two-camp mode of a game that has both. */
const jenisCara = (game: string): JenisMode<ModeMain> => ({
  ...{ game, medan: 'cara', daftar: MODE_MAIN, pesanGagal: 'cara main tidak bisa diingat' },
  ...{ kunci: `sv.cara.${game || 'tanjakan'}`, kunciJeda: `sv.cara.pindah.${game || 'tanjakan'}` },
});

export const pilihCara = (query: URLSearchParams | string, game: string, opsi?: OpsiCara): ModeMain =>
  pilihMode(jenisCara(game), query, opsi);

export const cekPindahCara = (aturan: unknown, kini: ModeMain, opsi: OpsiPindahCara): boolean =>
  cekPindahMode(jenisCara(opsi.game), aturan, kini, opsi);
