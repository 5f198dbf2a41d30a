import { TOLERANSI } from '../tetapan';
import type { RuangInti } from './ruang';

// What the host models have in common: presses in time order, their limit, and the honours of a chain.

/** Presses that count in any one second. */
const TEKAN_PER_DETIK = 8;
/** A shorter all-time record is kept, but not told. */
const REKOR_MINIMAL = 10;

/** A host model works off this many events in a step at most; the rest wait. */
export const MAKS_PERISTIWA_HOST = 4000;

/** The race time of an input; one that names none happens now. */
export const waktuMasukan = ({ now }: { now: number }, t?: number): number =>
  t !== undefined && Number.isFinite(t) ? t : now;

/** Queues an input behind every one that is not later. */
export function antrekanMasukan<T extends { t: number }>(antre: T[], masukan: T) {
  antre.splice(antre.findLastIndex(({ t }) => t <= masukan.t) + 1, 0, masukan);
}

/** Drops from a list of ascending times those that lie `rentang` seconds or more before `t`. */
export function buangYangLama(waktu: number[], t: number, rentang: number) {
  while (waktu.length > 0 && waktu[0] <= t - rentang + TOLERANSI) waktu.shift();
}

/** Counts a press in `proses`, the presses of the last second, unless there are too many. */
export function izinkanTekan(proses: number[], t: number): boolean {
  buangYangLama(proses, t, 1);
  if (proses.length >= TEKAN_PER_DETIK) return false;
  proses.push(t);
  return true;
}

/** Gives the titles and records that the host's chain has earned; each is told once a race. */
export function catatRantai({ S, pancar }: Pick<RuangInti, 'S' | 'pancar'>, ambangGelar: readonly number[]) {
  const { rantai } = S.host;
  for (const ambang of ambangGelar) {
    if (rantai < ambang || S.gelarSudah[ambang]) continue;
    S.gelarSudah[ambang] = true;
    pancar({ e: 'gelar', ambang });
  }
  S.rekor.lomba = Math.max(S.rekor.lomba, rantai);
  S.rekor.live = Math.max(S.rekor.live, rantai);
  if (rantai <= S.rekor.semua) return;
  S.rekor.semua = rantai;
  if (rantai < REKOR_MINIMAL || S.rekorSudah) return;
  S.rekorSudah = true;
  pancar({ e: 'rekor', rantai });
}
