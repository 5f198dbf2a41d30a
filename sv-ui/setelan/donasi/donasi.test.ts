/*
 * Checks the donation helpers that need no page: the cleaning of settings, the sentences about a
 * test amount and the bio text. Expected texts are written out in full, so a change of wording,
 * rounding or order shows up here.
 */
import { expect, it } from 'vitest';
import { bersihkanSetelanDonasi } from './setelan';
import { kodeDonasiAksi, susunTeksBio } from './teks-bio';
import { cekNominalUji, daftarTierRoyale, hasilDonasiUji, ringkasNominalUji } from './teks-uji';

// Each row is an input and the part of the result it must give. A 0 counts as not given, so
// `maksJalan` becomes the default 1000 and not the lower bound 1; too large values are cut to the
// upper bound. Switches go off on `false` alone, which is why `alert: 0` stays on.
it.each([
  [
    { minEffectRp: 0, maksJalan: 0 },
    { minEffectRp: 1000, maksJalan: 1000 },
  ],
  [
    { minEffectRp: 20_000_000, maksJalan: 5000 },
    { minEffectRp: 10_000_000, maksJalan: 1000 },
  ],
  [
    { minEffectRp: 1500.4, maksJalan: 2.6, tts: false, alert: 0 },
    { minEffectRp: 1500, maksJalan: 3, tts: false, alert: true },
  ],
  [
    { platforms: { saweria: { on: false, token: 'x' } } },
    { platforms: { saweria: { on: false, token: 'x' }, trakteer: { on: true, token: '' } } },
  ],
])('cleans the donation settings %j', (masuk, hasil) => {
  // Compares just the keys named in the row; the defaults of the others are not checked.
  expect(bersihkanSetelanDonasi(masuk)).toMatchObject(hasil);
});

it('tells what a test amount will do, and what it did', () => {
  const set = bersihkanSetelanDonasi({ minEffectRp: 5000 });
  expect([999, 1000, 10_000_001].map(cekNominalUji)).toEqual([
    'Nominal minimal Rp1.000.',
    '',
    'Nominal maksimal Rp10.000.000.',
  ]);
  // Without a rate a coin is Rp1.000: Rp2.500.000 would be 2.500 coins and is cut to 1.000. With a
  // rate of 100 the same amount gives 25.000, with no cap.
  expect(ringkasNominalUji(2000, set, [])).toBe('2 koin · di bawah minimal efek, bacaan saja');
  expect(ringkasNominalUji(2_500_000, set, [])).toBe('1.000 koin (efek paling banyak 1.000 koin per donasi)');
  expect(ringkasNominalUji(50_000, set, daftarTierRoyale(null))).toBe('50 koin · Tier 3 · Senjata legendaris');
  expect(ringkasNominalUji(2_500_000, set, [], 100)).toBe('25.000 koin');
  // The same answer reads differently by `live`, which is looked at before the status.
  expect(hasilDonasiUji({ status: 'alert' }, 2000, false, set).pendek).toBe(
    'Donasi uji Rp2.000: tanpa efek di luar live',
  );
  expect(hasilDonasiUji({ status: 'alert' }, 2000, true, set).pendek).toBe('Donasi uji Rp2.000: bacaan saja');
  expect(hasilDonasiUji({}, 25_000, true, set).panjang).toBe(
    'Donasi uji Rp25.000 jalan seperti gift 25 koin. Hasil: jalan.',
  );
  expect(hasilDonasiUji({ fx: 'aksi' }, 25_000, true, set, 100).panjang).toMatch('seperti gift 250 koin');
});

it('writes the bio from the words, the codes and the actions that hold for the game', () => {
  const aksi = (name: string, isi: object, lain = {}) => ({
    id: name,
    name,
    on: true,
    triggers: [{ type: 'donasi' as const, ...isi }],
    ...lain,
  });
  // Out of order on purpose, as the bio must list b2, b10 and then the plain amount. The last two
  // must drop out: one is off, the other has the scope of another game.
  const actions = [
    aksi('Lampu', { minRp: 5000 }),
    aksi('Sepuluh', { kode: 'b10' }, { scope: 'pacu' }),
    aksi('Dua', { kode: 'b2', minRp: 2000 }),
    aksi('Mati', { kode: 'a' }, { on: false }),
    aksi('Game lain', { kode: 'a' }, { scope: 'zombi' }),
  ];
  // No `minRp`, so no line on the least donation is expected; the empty platform list must bring
  // all three names.
  const teks = susunTeksBio({
    nama: 'Lomba Perahu',
    kata: [{ teks: 'kawan', tim: 'Jalur Kawan' }, { teks: 'lawan' }],
    rpKoin: 100,
    kode: [
      { kode: 'gas', harga: 1000, aksi: 'Sorak', n: 1, tim: 'Jalur Kawan' },
      { kode: 'ombak', harga: 20_000, aksi: 'Ombak ×5', n: 5 },
    ],
    aksi: kodeDonasiAksi(actions, 'pacu'),
    platform: [],
  });
  expect(teks.split('\n')).toEqual([
    'Ikut main Lomba Perahu lewat donasi:',
    '• Tulis "kawan" (Jalur Kawan) atau "lawan" di pesan donasi untuk pilih tim. Rp100 = 1 koin dorongan.',
    '• #gas = Sorak untuk Jalur Kawan (Rp1.000 per aksi)',
    '• #ombak = Ombak ×5 (tiap Rp20.000)',
    '• #b2 = Dua (Rp2.000 per aksi)',
    '• #b10 = Sepuluh',
    '• Donasi Rp5.000 = Lampu',
    'Tulis kodenya di pesan donasi, namamu langsung muncul di live.',
    'Donasi lewat Saweria / Trakteer / SociaBuzz: (tempel link halaman donasimu)',
  ]);
});
