import { useRef, useSyncExternalStore } from 'react';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { buatId } from '../dasar/angka';
import { samaDangkal } from '../dasar/banding';
import { simpananLokal } from '../dasar/simpanan-lokal';
import type { KeadaanAplikasi } from './keadaan';
import { keadaanAwal } from './keadaan-awal';

type Tambalan = Partial<KeadaanAplikasi>;

let toko: StoreApi<KeadaanAplikasi> | undefined;

/** Made at the first use: the start record reads the address and this device's settings. */
function buka(): StoreApi<KeadaanAplikasi> {
  if (toko) return toko;
  toko = createStore(keadaanAwal);
  toko.subscribe((kini, lama) => {
    if (kini.hotkeys !== lama.hotkeys) simpananLokal.set('hotkeys', kini.hotkeys);
    if (kini.wlHotkeys !== lama.wlHotkeys) simpananLokal.set('hotkeysWl', kini.wlHotkeys);
  });
  return toko;
}

/** The current record itself; never change it in place. */
export const ambilKeadaan = (): KeadaanAplikasi => buka().getState();

/**
 * Lays the patch over the current record and calls every subscriber. A patch function may update the store itself:
 * its result goes over the record that is current when it returns.
 */
export const ubahKeadaan = (tambalan: Tambalan | ((keadaan: KeadaanAplikasi) => Tambalan)): void =>
  buka().setState(tambalan);

/** Calls the listener with the current record after every update; returns the function that ends it. */
export const pantauKeadaan = (dengar: (keadaan: KeadaanAplikasi) => void): (() => void) =>
  buka().subscribe((keadaan) => dengar(keadaan));

/**
 * The part of the record that the selector picks; the component is drawn again when that part changes. A selector may
 * build a new record each time: fields that compare equal count as unchanged.
 */
export function pakaiKeadaan(): KeadaanAplikasi;
export function pakaiKeadaan<T>(pilih: (keadaan: KeadaanAplikasi) => T): T;
export function pakaiKeadaan<T>(pilih?: (keadaan: KeadaanAplikasi) => T): T | KeadaanAplikasi {
  const terakhir = useRef<T | KeadaanAplikasi>(undefined);
  return useSyncExternalStore(pantauKeadaan, () => {
    const baru = pilih ? pilih(ambilKeadaan()) : ambilKeadaan();
    if (!pilih || terakhir.current === undefined || !samaDangkal(terakhir.current, baru)) terakhir.current = baru;
    return terakhir.current as T | KeadaanAplikasi;
  });
}

export interface OpsiToast {
  /** What the toast's button does. */
  aksi?: () => void;
  label?: string;
  /** Mascot pose. */
  maskot?: string;
  /** ms on screen. */
  lama?: number;
}

export function tampilkanToast(text: string, { aksi, label, maskot = '', lama }: OpsiToast = {}): void {
  const id = buatId('t');
  const toast = { id, text, label: label || (aksi ? 'Urungkan' : ''), aksi: aksi ?? null, maskot };
  ubahKeadaan(({ toasts }) => ({ toasts: [...toasts, toast] }));
  setTimeout(() => tutupToast(id), lama || (aksi ? 6500 : 2600));
}

export function tutupToast(id: string): void {
  if (!ambilKeadaan().toasts.some((toast) => toast.id === id)) return;
  ubahKeadaan(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));
}

export function pasangTema(theme: string): void {
  document.documentElement.setAttribute('data-theme', theme);
  simpananLokal.set('theme', theme);
  ubahKeadaan({ theme });
}
