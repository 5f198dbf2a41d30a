/*
 * Fetches the sounds offered for picking and turns each download into an MP3-named `File`. Game
 * sounds come as one list that is filtered locally, online sounds as pages from a search. Both
 * kinds of download share a small promise cache at module level, so it outlives the components
 * that use it. A hook also gives the sounds in the account's own media library.
 */
import { useEffect } from 'react';
import { alamatApi, panggilApi } from '../../../inti/api';
import { mintaBertoken, muatPustakaMedia } from '../../../inti/dokumen/media';
import { ambilKeadaan, pakaiKeadaan } from '../../../inti/toko';
import type { ItemMedia } from '../../../inti/toko/keadaan';

// Where a new sound can come from: the games' own sounds, and the service's search.

export interface SuaraGame {
  /** Its path below the game page. */
  id: string;
  nama: string;
  game: string;
  size: number;
}

export interface SuaraOnline {
  id: string;
  judul: string;
}

const SIMPANAN_MAKS = 12;
const simpanan = new Map<string, Promise<File>>();
/**
 * Kept after the first successful load, for as long as the module lives.
 */
let koleksi: SuaraGame[] | undefined;

/** Listening to a sound and then taking it is one download. */
function simpanCacheSuara(kunci: string, buat: () => Promise<File>): Promise<File> {
  const ada = simpanan.get(kunci);
  // The promise is shared even while the download still runs, so a second click joins it.
  if (ada) return ada;
  const janji = buat();
  simpanan.set(kunci, janji);
  // A failed download is dropped so that the next click tries again; the caller still sees the
  // failure through `janji`.
  janji.catch(() => simpanan.delete(kunci));
  // A `Map` keeps insertion order, so the oldest keys go first: with 13 entries one is removed,
  // with 12 or fewer the slice is empty. A hit does not renew an entry's place.
  for (const lama of [...simpanan.keys()].slice(0, -SIMPANAN_MAKS)) simpanan.delete(lama);
  return janji;
}

/**
 * Runs of forbidden characters and white space become one space: "A/B: C" gives "A B C.mp3". If
 * nothing is left, the name is "suara.mp3".
 */
export const namaBerkasSuara = (teks: string): string =>
  `${
    teks
      .replace(/[\\/:*?"<>|\p{Cc}\s]+/gu, ' ')
      .trim()
      .slice(0, 50) || 'suara'
  }.mp3`;

const keBerkas = async (jawaban: Response, nama: string) =>
  new File([await jawaban.blob()], namaBerkasSuara(nama), { type: 'audio/mpeg' });

export async function daftarSuaraGame(): Promise<SuaraGame[]> {
  if (koleksi) return koleksi;
  const { daftar } = await panggilApi<'suaraGame'>('/v1/suara-game');
  koleksi = Array.isArray(daftar) ? daftar : [];
  return koleksi;
}

export const ambilSuaraGame = ({ id, game, nama }: SuaraGame) =>
  simpanCacheSuara(`g:${id}`, async () => {
    // A network failure becomes null, so it ends in the same message as a bad status.
    const jawaban = await fetch(`${alamatApi}/game/${id}`).catch(() => null);
    if (!jawaban?.ok) throw new Error('Suara game itu tidak bisa diambil. Coba lagi sebentar lagi.');
    return keBerkas(jawaban, `${game} - ${nama}`);
  });

export function cariSuaraOnline(teks: string, hal = 1) {
  const kueri = new URLSearchParams({ q: teks.trim(), ...(hal > 1 && { hal: String(hal) }) });
  return panggilApi<'suaraLuar'>(`/v1/suara-luar/cari?${kueri}`);
}

/**
 * The length flag is part of the key because it changes the request: a short and a long fetch of
 * one id must not share a file.
 */
export const ambilSuaraOnline = ({ id, judul }: SuaraOnline, panjang: boolean) =>
  simpanCacheSuara(`o:${id}:${Number(panjang)}`, async () => {
    const kueri = new URLSearchParams({ id, ...(panjang && { panjang: '1' }) });
    return keBerkas(await mintaBertoken(`/v1/suara-luar/berkas?${kueri}`), judul || id);
  });

export function saringSuara<T extends Pick<SuaraGame, 'nama' | 'game'>>(daftar: readonly T[], teks: string): T[] {
  // Every word must occur in the name or the game, in any order and case. A blank search yields
  // empty words, which match everything.
  const kata = teks.toLowerCase().split(/\s+/);
  return daftar.filter(({ nama, game }) => kata.every((satu) => `${nama} ${game}`.toLowerCase().includes(satu)));
}

/** The sounds of the account's library, which is loaded for it; none until then. */
export function pakaiSuaraSaya(): ItemMedia[] {
  useEffect(() => {
    if (!ambilKeadaan().media) muatPustakaMedia().catch(() => {});
  }, []);
  // Filtering makes a new array on each render, so the result is not a stable effect dependency.
  return pakaiKeadaan(({ media }) => media)?.filter(({ jenis }) => jenis === 'suara') ?? [];
}
