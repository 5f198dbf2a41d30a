/*
 * Checks how the page picks its version and how it switches when the rules name another one. Both
 * cases share a mocked page whose link, storage and report callbacks write into one list, so the
 * order of the calls can be compared as well as their number.
 */
import { expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../uji/penyimpanan';
import { cekPindahVersi, KUNCI_PINDAH, pilihVersi } from './versi';

function buatHalaman() {
  const urutan: string[] = [];
  const catat = (apa: string) => () => void urutan.push(apa);
  const lokasi = {
    href: 'https://sv.example/game/?game=tangga#x',
    hash: '',
    search: '',
    reload: vi.fn(),
    replace: vi.fn(),
  };
  const opsi = {
    ...{ token: 'g1.ani.s1.a.b.c', lokasi, penyimpanan: buatPenyimpanan(), sesi: buatPenyimpanan() },
    ...{ link: { tutup: catat('tutup') }, serap: catat('serap'), hapusPotret: catat('hapus') },
    lapor: (...isi: string[]) => void urutan.push(isi.join(' / ')),
  };
  return { urutan, opsi };
}

it("starts in the account's last version, unless the address or a test window says otherwise", () => {
  const { opsi, urutan } = buatHalaman();
  // Neither rules that name the running version nor rules without a version cause a switch.
  expect(cekPindahVersi({ versi: 'melayang' }, 'melayang', opsi)).toBe(false);
  expect(cekPindahVersi({ puncak: 500 }, 'melayang', opsi)).toBe(false);
  expect(urutan).toEqual([]);
  const pilih = (query: string, token = 'g1.ani.s2.a.b.c') => pilihVersi(query, { ...opsi, token });
  // The value is matched by its exact case: 'Lama' is no version, so the remembered one wins.
  expect([pilih(''), pilih('versi=Lama'), pilih('demo=1&versi=melayang')]).toEqual(Array(3).fill('melayang'));
  // Another account, or none at all, does not see what the first account stored.
  expect([pilih('versi=lama'), pilih('langkah=1'), pilih('', 'g1.budi.s1.a.b.c'), pilih('', '')]).toEqual(
    Array(4).fill('lama'),
  );
});

it('reports a failed carry-over while the link is still open, and switches all the same', () => {
  const { opsi, urutan } = buatHalaman();
  const jam = { now: () => 11_000, setTimeout: vi.fn() };
  opsi.sesi.setItem(KUNCI_PINDAH, '10000');
  // A carry-over that returns false is reported but does not stop the switch, so the answer is
  // still true.
  expect(cekPindahVersi({ versi: 'melayang' }, 'lama', { ...opsi, jam, tulisBawa: () => false })).toBe(true);
  expect(urutan).toEqual(['serap', 'bawa / bawaan pindah versi gagal ditulis / lama -> melayang', 'tutup', 'hapus']);
  const [[muatUlang, tunda]] = jam.setTimeout.mock.calls;
  // The stored time lies 1000 ms before the clock, and the reload is put off by 2000 ms; until
  // then the address stays.
  expect([tunda, opsi.lokasi.replace.mock.calls]).toEqual([2000, []]);
  muatUlang();
  expect(opsi.lokasi.replace).toHaveBeenCalledWith('https://sv.example/game/?game=tangga&versi=melayang#x');
});
