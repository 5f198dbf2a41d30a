/*
 * Checks that a race survives being stored and taken up again. A long random run compares the
 * metres and gifts sent with the engine's own accounts, and shorter tests cover a held control,
 * malformed snapshots and the storage keys.
 */
import { expect, it } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { harusLanjutUtuh, PENONTON_UJI } from '../../runtime/keadaan/bantu-uji';
import { AKSI, meterDariKoin } from '../../shared/kualibelanga';
import { buatIntiKualibelanga } from './inti';
import { catat, jalan, lombaUji } from './inti/bantu-uji';
import { GUDANG_KUALIBELANGA, potretKualibelanga } from './potret';

/** A few seconds of processor time, which a crowded machine stretches. */
const LAMA = { timeout: 120_000 };

it.each([1, 2])('loses and doubles nothing of 5,000 gifts over many reloads (seed %s)', LAMA, (benih) => {
  // What was sent, tallied apart from the engine, so that a loss or a doubling shows up as a
  // difference.
  const dikirim = { maju: 0, mundur: 0, gift: 0 };
  const aturan = { durasi: 60, karet: 'kuat', seriPiala: 1, targetWin: 1, hostKuat: 80, pawaiKoin: 900 };
  const inti = harusLanjutUtuh({
    ...{ benih, saat: 5000, tiap: 125 },
    mulai: () => buatIntiKualibelanga({ aturan }),
    buat: buatIntiKualibelanga,
    main(inti, pilih, asli) {
      const kind = pilih(Object.keys(AKSI));
      const gift = { kind, koin: pilih([0, 0, 1, 7, 99, 1500]), n: pilih([1, 1, 3, 40]), ...pilih(PENONTON_UJI) };
      const aksi = AKSI[kind];
      // Calls without `asli` still feed the engine but must not add to the tally, or the same gift
      // would be counted again.
      if (asli) {
        // Coins set the metres unless the action is `khusus`; a gift of 0 coins falls back to the
        // action's own `meter`. Either way `n` multiplies them, so 3 gifts of 7 coins count 3 ×
        // `meterDariKoin(7)`.
        dikirim[aksi.golongan] += gift.n * (gift.koin && !aksi.khusus ? meterDariKoin(gift.koin) : aksi.meter);
        dikirim.gift += gift.n;
      }
      inti.terimaGift(gift);
      inti[pilih(['tekan', 'lepas', 'sorak'] as const)](inti.S.now + 0.03);
      if (inti.S.lombaN === 1 && inti.S.fase === 'main' && !inti.S.lanjut) inti.rondeBaru();
      inti.setSesi('live');
      // Now and then gifts come as a flood, in which streams merge.
      jalan(inti, pilih(inti.S.akun.gift % 40_000 < 12_000 ? [0, 0, 0, 1] : [0, 2, 21]) / 60);
    },
    keadaan(inti) {
      // The books must balance at each state that is handed over, not just at the end; the margin
      // is for rounding.
      expect(Math.abs(inti.selisihBuku())).toBeLessThan(1e-6);
      return inti.S;
    },
  });
  // Metres may still be waiting when the run stops, so what has flowed and what is pending are
  // added before the comparison.
  const { alirMaju, alirMundur, tertunda } = inti.akun();
  expect(alirMaju + tertunda.maju).toBeCloseTo(dikirim.maju, 4);
  expect(alirMundur + tertunda.mundur).toBeCloseTo(dikirim.mundur, 4);
  expect(inti.S).toMatchObject({ galat: 0, akun: { gift: dikirim.gift } });
  expect(inti.S.lombaN).toBeGreaterThanOrEqual(3);
});

// The second press has no release, so the snapshot is taken with the control down. The restored
// race runs for a second before recording starts, which keeps a hop already under way out of the
// list.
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

// The second case has fields but no `S`; the third has an `S` whose `fase` is a number instead of
// text.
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
  const isi = new Map<string, string>();
  const penyimpanan = buatPenyimpanan(isi);
  for (const gudang of [GUDANG_KUALIBELANGA.lama, GUDANG_KUALIBELANGA.duakubu]) gudang.simpan({ penyimpanan, S: {} });
  expect([...isi.keys()]).toEqual(['sv.kb.lomba', 'sv.kb.duakubu']);
  GUDANG_KUALIBELANGA.hapusSemuaPotret(penyimpanan);
  expect(isi.size).toBe(0);
});
