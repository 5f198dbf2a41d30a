import { expect, it } from 'vitest';
import type { Penyimpanan } from '../../runtime/penyimpanan';
import { buatAcak } from '../../shared/acak';
import { AKSI, meterDariKoin } from '../../shared/kualibelanga';
import { buatIntiKualibelanga, type IntiKualibelanga } from './inti';
import { catat, jalan, lombaUji } from './inti/bantu-uji';
import { GUDANG_KUALIBELANGA, potretKualibelanga } from './potret';

function buatPenyimpanan() {
  const isi = new Map<string, string>();
  const penyimpanan: Penyimpanan = {
    getItem: (kunci) => isi.get(kunci) ?? null,
    setItem: (kunci, teks) => void isi.set(kunci, teks),
    removeItem: (kunci) => void isi.delete(kunci),
  };
  return { isi, penyimpanan };
}

const KIND = Object.keys(AKSI);
const NAMA = ['Ani', 'constructor', '__proto__', 'toString', 'UJI · Rose', '', '7'];
/** A few seconds of processor time, which a crowded machine stretches. */
const LAMA = { timeout: 120_000 };

it.each([1, 2])('loses and doubles nothing of 5,000 gifts over many reloads (seed %s)', LAMA, (benih) => {
  const acak = buatAcak(benih);
  const pilih = <T>(daftar: readonly T[]) => daftar[Math.floor(acak() * daftar.length)];
  const { penyimpanan } = buatPenyimpanan();
  const aturan = { durasi: 60, karet: 'kuat', seriPiala: 1 };
  const utuh = buatIntiKualibelanga({ aturan });
  let dimuat = buatIntiKualibelanga({ aturan });
  const keduanya = (tindak: (inti: IntiKualibelanga) => void) => [utuh, dimuat].map(tindak);
  const dikirim = { maju: 0, mundur: 0, gift: 0 };

  for (let i = 1; i <= 5000; i++) {
    const gift = { kind: pilih(KIND), koin: pilih([0, 0, 1, 7, 99, 1500]), n: pilih([1, 1, 3, 40]), by: pilih(NAMA) };
    const aksi = AKSI[gift.kind];
    dikirim[aksi.golongan] += gift.n * (gift.koin && !aksi.khusus ? meterDariKoin(gift.koin) : aksi.meter);
    dikirim.gift += gift.n;
    // Every third thousand comes as a flood, in which streams merge.
    const jeda = Math.floor(i / 1000) % 3 === 1 ? pilih([0, 0, 0, 1]) : pilih([0, 2, 21]);
    const masukan = pilih(['tekan', 'lepas', 'sorak'] as const);
    keduanya((inti) => {
      inti.terimaGift(gift);
      inti[masukan](inti.S.now + 0.03);
      if (i === 2600) inti.rondeBaru();
      jalan(inti, jeda / 60);
    });
    if (i % 125 > 0) continue;
    GUDANG_KUALIBELANGA.lomba.simpan({ penyimpanan, S: dimuat.potret() });
    dimuat = buatIntiKualibelanga();
    expect(GUDANG_KUALIBELANGA.lomba.pulihkan({ penyimpanan, pakai: dimuat.dariPotret })).not.toBeNull();
    const { alirMaju, alirMundur, tertunda } = dimuat.akun();
    expect(alirMaju + tertunda.maju).toBeCloseTo(dikirim.maju, 4);
    expect(alirMundur + tertunda.mundur).toBeCloseTo(dikirim.mundur, 4);
    expect(Math.abs(dimuat.selisihBuku())).toBeLessThan(1e-6);
  }

  expect(dimuat.S).toMatchObject({ galat: 0, akun: { gift: dikirim.gift } });
  expect(dimuat.S.lombaN).toBeGreaterThanOrEqual(3);
  // The whole state, so that a field which a snapshot forgets shows too.
  expect(JSON.parse(JSON.stringify(dimuat.S))).toEqual(JSON.parse(JSON.stringify(utuh.S)));
});

it('lets go of the control that the old page held', () => {
  const lama = lombaUji();
  lama.tekan();
  jalan(lama, 2);
  lama.tekan(2.05);
  const baru = buatIntiKualibelanga();
  expect(potretKualibelanga(baru).pakai(potretKualibelanga(lama).ambil())).toBe(true);
  jalan(baru, 1);
  const loncat = catat(baru, 'loncat');
  jalan(baru, 5);
  expect(loncat).toEqual([]);
});

it.each([[null], [{ fase: 'main', arus: [] }], [{ S: { fase: 1, arus: [], host: {}, akun: {} } }]])(
  'refuses %j and stays as it was',
  (potret) => {
    const inti = lombaUji();
    const sebelum = inti.potret();
    expect(potretKualibelanga(inti).pakai(potret)).toBe(false);
    expect(inti.potret()).toEqual(sebelum);
  },
);

it('stores each play mode under its own key, and removes both for a change of mode', () => {
  const { isi, penyimpanan } = buatPenyimpanan();
  for (const gudang of [GUDANG_KUALIBELANGA.lomba, GUDANG_KUALIBELANGA.duaKubu]) gudang.simpan({ penyimpanan, S: {} });
  expect([...isi.keys()]).toEqual(['sv.kb.lomba', 'sv.kb.duakubu']);
  GUDANG_KUALIBELANGA.hapusSemuaPotret(penyimpanan);
  expect(isi.size).toBe(0);
});
