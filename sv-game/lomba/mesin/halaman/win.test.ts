/*
 * Runs the WIN storage against fake storages: one write, then reads after the session storage, and
 * later the local storage, is replaced by an empty one.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../../../uji/penyimpanan';
import type { PentasLomba } from '../pentas';
import { bacaWinLomba, tulisWinLomba } from './win';

afterEach(() => vi.unstubAllGlobals());

it('takes streak and crown into the next live of an open window, but only WIN and record into a new window', () => {
  // The fake setWin writes into the same state record, so the expectations can read the restored
  // count there.
  const buat = (isi: object = {}) => {
    const keadaan = { win: 0, streak: 0, juaraSudah: false, sesi: '', rekor: { semua: 0 }, ...isi };
    const setWin = (win: number) => Object.assign(keadaan, { win });
    return { keadaan, konteks: { inti: { setWin } }, rupa: { game: 'uji' } } as unknown as PentasLomba;
  };
  const lama = { win: 10, streak: 3, juaraSudah: true, sesi: 'live-1', rekor: { semua: 7 } };
  vi.stubGlobal('localStorage', buatPenyimpanan());
  vi.stubGlobal('sessionStorage', buatPenyimpanan());
  tulisWinLomba(buat(lama));
  const lanjut = buat();
  bacaWinLomba(lanjut);
  expect(lanjut.keadaan).toEqual(lama);
  // An empty session storage beside the kept local one stands for a new window: streak 9 and the
  // crown must be cleared, not kept.
  vi.stubGlobal('sessionStorage', buatPenyimpanan());
  // It has idled for a while.
  const baru = buat({ streak: 9, juaraSudah: true });
  bacaWinLomba(baru);
  expect(baru.keadaan).toEqual({ ...lama, streak: 0, juaraSudah: false, sesi: '' });
  vi.stubGlobal('localStorage', buatPenyimpanan());
  bacaWinLomba(baru);
  expect(baru.keadaan).toMatchObject({ win: 0, rekor: { semua: 0 } });
});
