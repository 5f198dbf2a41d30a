/*
 * Sends gifts that take a WIN through the bus into a test core, then compares the WIN left with
 * what each sender has pushed. Each gift must do one or the other, never both.
 */
import { expect, it } from 'vitest';
import type { PesanAksi } from '../shared/live/pesan';
import { dorongTanpaWin } from './gift-win';
import { buatInti } from './inti/bantu-uji';

// In the last row four gifts meet one WIN: one takes it, and three push 12,990 each, one for Ani
// and two for Budi.
it.each([
  [0, 1, 0, { Ani: 12_990 }],
  [-2, 1, -2, { Ani: 12_990 }],
  [3, 1, 2, {}],
  [1, 2, 0, { Ani: 12_990, Budi: 25_980 }],
])('at a WIN of %i, %i of Ani’s gifts that take one leave %i, and the others push', (win, n, sisa, meter) => {
  const { bus, main, mulai, S, inti } = buatInti();
  mulai();
  S.win = win;
  const kirim = (by: string, banyak: number) => {
    const pesan = { t: 'tn_aksi', kind: 'winKurang', koin: 1299 } as PesanAksi;
    bus.ingest(dorongTanpaWin(pesan, S.win).kind, banyak, by, '', '', pesan.koin);
  };
  kirim('Ani', n);
  if (n > 1) kirim('Budi', 2);
  main(0.1);
  const { o } = inti.effects.papan.potret().ronde;
  expect([S.win, Object.fromEntries(o.map(([, nama, m]) => [nama, m]))]).toEqual([sisa, meter]);
});
