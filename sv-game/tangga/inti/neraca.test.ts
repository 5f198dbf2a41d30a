import { expect, it } from 'vitest';
import { buatAcak } from '../../shared/acak';
import { AKSI_M, AKSI_TANGGA, DAFTAR_SISI, sisiDariTim, tanggaDariKoin } from '../../shared/tangga';
import { ANTRE_MAKS } from './antrean';
import { jalankan } from './bantu-uji';
import { buatIntiTangga } from './klasik';
import { buatIntiMelayang } from './melayang';
import type { IntiTangga } from './tipe';

const ATURAN = { puncak: 200, bawah: 100, hpTembok: 100, hitung: 3, lambatAkhir: 0, lajuMaks: 2000 };
const NAMA = ['constructor', '__proto__', '42', ...Array.from({ length: 300 }, (_, i) => `Penonton${i}`)];

function harusSeimbang(inti: IntiTangga) {
  const { akun, arus, antre } = inti.S;
  expect(akun.alirNaik + akun.alirTurun + inti.tertunda()).toBeCloseTo(akun.terimaNaik + akun.terimaTurun, 3);
  const diserap = akun.serapTembok + akun.serapBawah - akun.serapPuncak;
  expect(akun.alirNaik - akun.alirTurun + akun.host + diserap).toBeCloseTo(akun.geser, 2);
  const penuh = arus.filter(({ n, k }) => n - k > 1).map(({ akey }) => akey);
  expect(new Set(penuh).size).toBe(penuh.length);
  expect(Math.max(0, ...Object.values(antre).map(({ daftar }) => daftar.length))).toBeLessThanOrEqual(ANTRE_MAKS);
}

it.each([
  ['classic', buatIntiTangga, AKSI_TANGGA],
  ['melayang', buatIntiMelayang, AKSI_M],
])(
  'loses no step and no coin of 2,000 gifts in the %s version, however often it is reloaded',
  (_, buat, katalog) => {
    const acak = buatAcak(17);
    const pilih = <T>(daftar: readonly T[]) => daftar[Math.floor(acak() * daftar.length)];
    const tangga = { naik: 0, turun: 0 };
    const koin = { naik: 0, turun: 0 };
    const hasil = new Set<string>();

    // One core runs through; its twin gets the same gifts and is often replaced by its own stored snapshot.
    const utuh = buat({ aturan: ATURAN });
    let kembar = buat({ aturan: ATURAN });
    for (const jenis of ['menang', 'kalah'] as const) utuh.on(jenis, () => hasil.add(jenis));
    utuh.on('rondeBaru', () => Object.assign(koin, { naik: 0, turun: 0 }));

    for (let i = 1; i <= 2000; i++) {
      const [id, aksi] = pilih(Object.entries(katalog));
      const sisi = sisiDariTim(aksi.golongan);
      const [harga, n, gratis] = [pilih([1, 1, 1, 1, 2, 5, 10, 30, 120]), pilih([1, 1, 1, 3]), acak() < 0.1];
      const gift = { kind: id, km: id, koin: harga, n, by: pilih(NAMA), ev: gratis ? 'gratis-follow' : 'e' };
      const dimintai = { ...gift, per: { [pilih(NAMA)]: { n: n - 1 } } };
      tangga[sisi] += n * (aksi.khusus ? 1 : tanggaDariKoin(harga));
      koin[sisi] += aksi.khusus || gratis ? 0 : n * harga;
      const jeda = pilih([0, 0, 0.1, 0.6]);
      const input = { auto: i % 500 < 100 };
      for (const inti of [utuh, kembar]) {
        inti.terimaGift(dimintai);
        jalankan(inti, jeda, input);
      }
      expect(utuh.S.koin).toEqual(koin);
      if (i % 37 > 0) continue;

      const tersimpan = JSON.parse(JSON.stringify(kembar.potret()));
      kembar = buat();
      expect(kembar.dariPotret(tersimpan)).toBe(true);
      harusSeimbang(utuh);
      for (const satu of DAFTAR_SISI) {
        expect(Object.values(utuh.S.top[satu]).reduce((jumlah, isi) => jumlah + isi.koin, 0)).toBe(koin[satu]);
        expect(utuh.teratas(satu)).toEqual(kembar.teratas(satu));
      }
    }
    expect(JSON.parse(JSON.stringify(kembar.potret()))).toEqual(JSON.parse(JSON.stringify(utuh.potret())));
    expect(Object.values(utuh.S.antre).some(({ daftar }) => daftar.some(({ ekstraN }) => ekstraN > 0))).toBe(true);

    for (let menit = 0; menit < 600 && utuh.tertunda() > 0; menit++) jalankan(utuh, 60);
    harusSeimbang(utuh);
    expect(utuh.S.akun).toMatchObject({
      alirNaik: expect.closeTo(tangga.naik),
      alirTurun: expect.closeTo(tangga.turun),
    });
    expect([...hasil].sort()).toEqual(['kalah', 'menang']);
  },
  60_000,
);
