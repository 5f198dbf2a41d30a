import { coba } from '../runtime/coba';
import { cekPindahMode, type JenisMode, type OpsiCara, type OpsiPindahMode, pilihMode } from '../runtime/mode-main';
import type { VersiTangga } from '../shared/tangga/aturan';

// The page's entry loads this file before either version: it imports nothing of the game.

export const GAME_TG = 'tangga';
export const KUNCI_PINDAH = 'sv.tangga.versi.pindah';

const VERSI: JenisMode<VersiTangga> = {
  game: GAME_TG,
  medan: 'versi',
  daftar: ['lama', 'melayang'],
  kunci: 'sv.tangga.versi',
  kunciJeda: KUNCI_PINDAH,
  pesanGagal: 'versi Tangga tidak bisa diingat',
};

export const pilihVersi = (query: URLSearchParams | string, opsi?: OpsiCara): VersiTangga =>
  pilihMode(VERSI, query, opsi);

export interface OpsiPindahVersi extends Omit<OpsiPindahMode<VersiTangga>, 'bawa'> {
  /** Takes every action that has come into the core. */
  serap?(): void;
  /** Stores the round for the other version; false when that failed. */
  tulisBawa?(ke: VersiTangga): boolean;
}

/** Follows the version that the rules name. True when the page is about to reload: stop the loop and apply nothing. */
export function cekPindahVersi(aturan: unknown, kini: VersiTangga, opsi: OpsiPindahVersi): boolean {
  function bawa(ke: VersiTangga) {
    let tertulis = false;
    coba(() => opsi.serap?.());
    coba(() => {
      tertulis = opsi.tulisBawa?.(ke) ?? true;
    });
    if (!tertulis) opsi.lapor?.('bawa', 'bawaan pindah versi gagal ditulis', `${kini} -> ${ke}`);
  }
  return cekPindahMode(VERSI, aturan, kini, { ...opsi, bawa });
}
