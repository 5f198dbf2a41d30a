/*
 * Checks that `bersihkanSesi` keeps a session's named fields when `dunia` also carries one that is
 * unnamed.
 */
import { expect, it } from 'vitest';
import { bersihkanSesi } from './bersih-akun';

it('keeps what the service tells of a live on the phone', () => {
  const sesi = { id: 'a', asal: 'hp', stats: { gifts: 3 }, dunia: { terlihat: false, tunda: 2, tundaLewat: 1 } };
  expect(bersihkanSesi({ ...sesi, dunia: { ...sesi.dunia, lain: 1 } })).toMatchObject(sesi);
});
