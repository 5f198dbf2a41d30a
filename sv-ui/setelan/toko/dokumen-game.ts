/*
 * Ties a game's settings document to the store: requests go to the game's settings path, loaded
 * settings pass through `clean`, and the result lands in the entry under the game's id. Screens
 * read that entry through `pakaiDokumenGame`, which also starts the load.
 */
import { useEffect } from 'react';
import { ambilKeadaan, pakaiKeadaan, ubahKeadaan } from '../../inti/toko';
import type { GameBersetelan, KeadaanAplikasi, KeadaanSetelanGame } from '../../inti/toko/keadaan';
import { buatSimpanan, type HalSimpanan, pakaiTontonan, type Simpanan } from '../../inti/toko/simpanan';

// A game's settings document, kept in the store under the game's id.

const KOSONG: KeadaanSetelanGame<never> = Object.freeze({ data: null, simpan: '', error: '' });

/**
 * Games without an entry share one frozen object, so repeated reads return the same reference.
 */
export const ambilEntriGame = <D>(id: string, keadaan: KeadaanAplikasi = ambilKeadaan()): KeadaanSetelanGame<D> =>
  (keadaan[id as GameBersetelan] as KeadaanSetelanGame<D> | undefined) ?? KOSONG;

export const buatDokumenGame = <D>(
  id: string,
  clean: (masuk?: unknown) => D,
  lain: Pick<HalSimpanan<D>, 'teksGagal' | 'jeda' | 'setelah'>,
): Simpanan<D> =>
  buatSimpanan<D>({
    jenis: `game/${id}`,
    jalur: `/v1/games/${id}/settings`,
    baca: ({ settings }) => clean(settings),
    tulis: (settings) => ({ settings }),
    ambil: () => ambilEntriGame<D>(id).data,
    // Replaces the whole entry, so a call that leaves out `data` sets it to null.
    pasang: ({ data = null, simpan, error }) => ubahKeadaan({ [id]: { data, simpan, error } }),
    ...lain,
  });

/** The game's entry for a screen, which loads a document that is missing. */
export function pakaiDokumenGame<D>(id: string, dokumen: Simpanan<D> | undefined): KeadaanSetelanGame<D> {
  const entri = pakaiKeadaan((keadaan) => ambilEntriGame<D>(id, keadaan));
  const ada = entri.data !== null;
  useEffect(() => {
    // A failed first load leaves `ada` false, so the effect does not run again in a loop.
    if (!ada) void dokumen?.().muat();
  }, [dokumen, ada]);
  pakaiTontonan(`game/${id}`);
  return entri;
}
