import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { buatPenyaringKata, type PenyaringKata } from '../../../sv-game/shared/saring-kata';
import type { KumpulanDok } from '../../inti/toko/keadaan';

// How the report screens show a viewer's name: as it is without bad words, or masked.

export interface NamaTampil {
  nama: string;
  /** Masked because the streamer does not want this viewer on any board. */
  disembunyikan: boolean;
}

const SAMARAN = '•••';
const TANPA_KATA: readonly unknown[] = [];

/** "wawan" becomes "w•••n". */
export function samarkanNama(nama: string): string {
  const huruf = [...nama.trim()];
  const akhir = huruf.length > 1 ? huruf.at(-1) : '';
  return `${huruf[0] ?? ''}${SAMARAN}${akhir}`;
}

const normalkanHandle = (handle: unknown): string =>
  String(handle ?? '')
    .trim()
    .replace(/^@+/, '')
    .toLowerCase();

// ---------------------------------------------------------------- bad words

/** The streamer's own bad words. The same list object until they change. */
export function kataModerasi({ kontrol }: KumpulanDok): readonly unknown[] {
  const { words } = keRekam(keRekam(kontrol?.data ?? kontrol).moderasi);
  return Array.isArray(words) ? words : TANPA_KATA;
}

let terakhir: { kata: readonly unknown[]; penyaring: PenyaringKata } | undefined;

/** The word filter of a list: built once for the list, not for every name. */
export function penyaringNama(daftar: unknown): PenyaringKata {
  const kata: readonly unknown[] = Array.isArray(daftar) ? daftar : TANPA_KATA;
  if (terakhir?.kata !== kata) {
    const bersih = kata
      .map((isi) =>
        String(isi ?? '')
          .trim()
          .toLowerCase(),
      )
      .filter((isi) => isi.length >= 2);
    terakhir = { kata, penyaring: buatPenyaringKata(bersih) };
  }
  return terakhir.penyaring;
}

// ---------------------------------------------------------------- one name

/** A viewer in a reply of the service. */
export interface BarisPenonton {
  nama?: unknown;
  name?: unknown;
  handle?: unknown;
}

export interface OpsiNamaTampil {
  /** The streamer wants every name masked. */
  samar?: boolean;
  /** Handles that are always masked. */
  sembunyi?: ReadonlySet<string> | null;
  /** The streamer's bad words. */
  words?: readonly unknown[];
}

export function namaTampilPenonton(baris: BarisPenonton, opsi: OpsiNamaTampil = {}): NamaTampil {
  const { samar = false, sembunyi, words = TANPA_KATA } = opsi;
  const pilihan = [baris.nama, baris.name, baris.handle].map((isi) => String(isi ?? '').trim());
  const nama = pilihan.find(Boolean) ?? 'Penonton';
  const handle = normalkanHandle(baris.handle);
  const disembunyikan = handle !== '' && Boolean(sembunyi?.has(handle));
  // Those of one name stand with their handles, which a mask must not end on.
  if (samar || disembunyikan) return { nama: samarkanNama(nama.replace(` (@${baris.handle})`, '')), disembunyikan };
  return { nama: penyaringNama(words).samarkan(nama), disembunyikan: false };
}

/** The handles that the streamer keeps off the board of a game ("" = off any board). */
export function namaDisembunyikanPapan(look: unknown, game = ''): ReadonlySet<string> {
  const { widgets, games } = keRekam(look);
  const perGame = keRekam(games);
  const milikGame = game ? [perGame[game]] : Object.values(perGame);
  const papan = [widgets, ...milikGame.map((isi) => keRekam(isi).widgets)];
  const daftar = papan.flatMap((isi): unknown[] => {
    const { sembunyi } = keRekam(keRekam(isi).leaderboard);
    return Array.isArray(sembunyi) ? sembunyi : [];
  });
  return new Set(daftar.map(normalkanHandle).filter(Boolean));
}
