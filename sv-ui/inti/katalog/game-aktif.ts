import { samaDangkal } from '../dasar/banding';
import { simpananLokal } from '../dasar/simpanan-lokal';
import { POLA_ID_GAME } from '../rute/hash';
import { ambilKeadaan } from '../toko';
import type { KeadaanAplikasi } from '../toko/keadaan';
import { cariGame, daftarGame, gameRoyale, type InfoGame } from './katalog-game';

// This runs on every store update, while the catalogue is built from a handful of records that rarely change.
let dasar: unknown[] = [];
let dikenal = false;

/** A well-formed game id that the catalogue knows; before the actions document is there, any well-formed one. */
export function cekIdGameLive(keadaan: KeadaanAplikasi, id: unknown): id is string {
  if (typeof id !== 'string' || !POLA_ID_GAME.test(id)) return false;
  const aksi = keadaan.docs.aksi?.data;
  if (!aksi) return true;
  const kini = [id, aksi, keadaan.me, keadaan.session, keadaan.live];
  if (!samaDangkal(kini, dasar)) {
    dasar = kini;
    dikenal = cariGame(id, keadaan) !== null;
  }
  return dikenal;
}

/** The game of the running live, else the one that the streamer opened last. */
export function ambilGameAktif(keadaan: KeadaanAplikasi = ambilKeadaan()): string {
  const { on, game } = keadaan.live;
  if (on && game) return game;
  const tersimpan = simpananLokal.get<unknown>('liveGame', '');
  return cekIdGameLive(keadaan, tersimpan) ? tersimpan : 'royale';
}

export const simpanGameLive = (id: string): void => simpananLokal.set('liveGame', id);

/** The game that screens are about. */
export const ambilGameTerpilih = (keadaan: KeadaanAplikasi = ambilKeadaan()): InfoGame =>
  cariGame(ambilGameAktif(keadaan), keadaan) ?? daftarGame(keadaan)[0] ?? gameRoyale;
