import { expect, it } from 'vitest';
import type { PesanAksi } from '../shared/live/pesan';
import { dorongTanpaWin } from './gift-win';
import { buatInti } from './inti/bantu-uji';

it.each([
  [0, 0, -12_990],
  [-2, -2, -12_990],
  [3, 2, 0],
])('a gift that takes a WIN at %i leaves %i, and pushes %i m', (win, sisa, meter) => {
  const { bus, main, mulai, S } = buatInti();
  mulai();
  S.win = win;
  const pesan = { t: 'tn_aksi', kind: 'winKurang', n: 1, by: 'Sari', koin: 1299 } as PesanAksi;
  const { kind, koin } = dorongTanpaWin(pesan, S.win);
  bus.ingest(kind, 1, 'Sari', '', '', koin);
  main(20, () => S.pushes.length > 0);
  expect([S.win, S.pushes.reduce((jumlah, { mT = 0, m }) => jumlah + Math.sign(m) * mT, 0)]).toEqual([sisa, meter]);
});
