import { expect, it, vi } from 'vitest';
import { cekPindahCara, hashAkun, pilihCara } from './mode-main';

function buatSimpanan(isi: Record<string, string> = {}) {
  return {
    isi,
    getItem: (kunci: string) => isi[kunci] ?? null,
    setItem: (kunci: string, nilai: string) => {
      isi[kunci] = nilai;
    },
    removeItem: (kunci: string) => {
      delete isi[kunci];
    },
  };
}

const tiket = (akun: string, sesi: string) => `g1.${akun}.${sesi}.x.y.z`;

function buatHalaman(token = tiket('ani', 's1')) {
  const lokasi = {
    href: `http://game/?game=pacu3&x=1#t=${token}`,
    hash: `#t=${token}`,
    search: '?game=pacu3&x=1',
    replace: vi.fn((_alamat: string | URL) => {}),
    reload: vi.fn(),
  };
  return { lokasi, penyimpanan: buatSimpanan(), sesi: buatSimpanan() };
}

it('remembers the mode of an account over its tickets', () => {
  const hal = buatHalaman();
  const rules = { cara: 'duakubu' };
  expect(cekPindahCara(rules, 'duakubu', { ...hal, game: 'pacu3' })).toBe(false);
  expect(Object.keys(hal.penyimpanan.isi)).toEqual([`sv.cara.pacu3.${hashAkun(tiket('ani', 's2'))}`]);

  const pilih = (query: string, token: string | null = tiket('ani', 's2')) =>
    pilihCara(query, 'pacu3', { ...hal, token });
  expect(pilih('')).toBe('duakubu');
  expect(pilih('demo=1')).toBe('lama');
  expect(pilih('demo=1&cara=duakubu')).toBe('duakubu');
  expect(pilih('cara=lain')).toBe('duakubu');
  expect(pilih('', tiket('budi', 's1'))).toBe('lama');
  expect(pilih('', null)).toBe('lama');
});

it('switches by a reload that keeps the address, at most every 3 s', () => {
  const hal = buatHalaman();
  let kini = 100_000;
  const tunggu = vi.fn((lanjut: () => void, _ms: number) => lanjut());
  const opsi = {
    ...hal,
    game: 'pacu3',
    jam: { now: () => kini, setTimeout: tunggu },
    link: { tutup: vi.fn() },
    hapusPotret: vi.fn(),
  };
  expect(cekPindahCara({ cara: 'duakubu' }, 'lama', opsi)).toBe(true);
  const alamat = new URL(String(hal.lokasi.replace.mock.lastCall?.[0]));
  expect([alamat.search, alamat.hash]).toEqual(['?game=pacu3&x=1&cara=duakubu', hal.lokasi.hash]);
  expect(opsi.link.tutup).toHaveBeenCalled();
  expect(opsi.hapusPotret).toHaveBeenCalled();
  expect(tunggu).not.toHaveBeenCalled();

  kini += 1_000;
  cekPindahCara({ cara: 'lama' }, 'duakubu', opsi);
  expect(tunggu.mock.lastCall?.[1]).toBe(2_000);
});

it('neither stores nor switches without a mode, and reports a full storage', () => {
  const hal = buatHalaman();
  const lapor = vi.fn();
  expect(cekPindahCara({ cara: null }, 'duakubu', { ...hal, game: 'pacu3' })).toBe(false);
  expect(hal.penyimpanan.isi).toEqual({});
  expect(cekPindahCara({ cara: 'duakubu' }, 'lama', { ...hal, penyimpanan: null, game: 'pacu3', lapor })).toBe(true);
  expect(lapor).toHaveBeenCalledWith('cara', 'cara main tidak bisa diingat', 'penyimpanan penuh / diblokir');
});
