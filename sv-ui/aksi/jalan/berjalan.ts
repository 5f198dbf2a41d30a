import { ubahKeadaan } from '../../inti/toko';
import type { ItemAntrean } from '../../inti/toko/keadaan';
import { buatSinyalJeda, type SinyalJeda } from '../suara/jeda';

// The runs that are under way, and what stops and holds them.

/** Why a run was stopped, as the action log says it. */
export const ALASAN_HENTI = {
  rem: 'dihentikan REM',
  batal: 'dibatalkan',
  skip: 'dihentikan Skip',
  sapu: 'dihentikan Sapu bersih',
  paksa: 'dihentikan Mode serius',
};
export type AlasanHenti = keyof typeof ALASAN_HENTI;

export interface JalanAksi {
  /** As it was when it started. */
  readonly item: ItemAntrean;
  /** Cancels the steps. The closing steps get a fresh one, so that a stopped run still has them. */
  ctrl: AbortController;
  readonly jeda: SinyalJeda;
  /** Empty while nobody has stopped it. */
  reason: '' | AlasanHenti;
  fase: 'utama' | 'penutup';
  /** The streamer's brake met it in its closing steps, and may cut these. */
  remPenutup: boolean;
}

/** By item id. */
export const berjalan = new Map<string, JalanAksi>();

/** Whether one of them is like this. Looks no further than it must: there may be thousands. */
export function adaJalan(cocok: (run: JalanAksi) => boolean): boolean {
  for (const run of berjalan.values()) if (cocok(run)) return true;
  return false;
}

export function daftarkanJalan(item: ItemAntrean): JalanAksi {
  const run: JalanAksi = {
    item,
    ctrl: new AbortController(),
    jeda: buatSinyalJeda(),
    reason: '',
    fase: 'utama',
    remPenutup: false,
  };
  berjalan.set(item.id, run);
  return run;
}

/** Pauses or releases runs; in the queue they show it. */
export function jedakanJalan(runs: readonly JalanAksi[], paused: boolean): void {
  if (!runs.length) return;
  for (const { jeda } of runs) jeda.set(paused);
  const id = new Set(runs.map(({ item }) => item.id));
  const state = paused ? 'jeda' : 'jalan';
  ubahKeadaan(({ queue }) => ({ queue: queue.map((item) => (id.has(item.id) ? { ...item, state } : item)) }));
}

/** Whether the run goes on and is still at its main steps. */
export const diLangkahUtama = ({ ctrl, fase }: JalanAksi): boolean => !ctrl.signal.aborted && fase === 'utama';

/** Stops a run; false when there was nothing to stop. */
export function hentikanJalan(run: JalanAksi, alasan: AlasanHenti): boolean {
  const bolehPotong = alasan === 'batal' || (alasan === 'rem' && run.remPenutup);
  if (run.ctrl.signal.aborted || (run.fase === 'penutup' && !bolehPotong)) return false;
  run.reason = alasan;
  run.ctrl.abort();
  if (run.jeda.paused) jedakanJalan([run], false);
  return true;
}
