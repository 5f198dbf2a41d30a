/*
 * Checks how coins, incoming actions and gifts turn into tiers, vehicles, cleaned settings and
 * metre texts. Most cases sit on an edge, such as a price just below a step or a name inherited
 * from Object. The tier order test also guards the links between tables that the types leave as
 * plain strings.
 */
import { describe, expect, it } from 'vitest';
import { AUDIO, perluCermin } from './kanvas-25d';
import {
  AKSI_LAMA_25,
  bersihkanGiftMenang,
  bersihkanGiftWilayah,
  jenisUjiTanjakan,
  KENDARAAN_PER_TIM,
  KENDARAAN_TINGKAT,
  kendaraanDariAksi,
  kendaraanDariKoin,
  teksMeterTanjakan,
  timAksiLama,
  tingkatDariKoin,
  ubahKeAksiLama,
} from './kendaraan';

describe('tiered vehicles', () => {
  it('finds tier and vehicle of a coin value', () => {
    // 98 and 99 lie on either side of the step to tier 6; text that is no number counts as 0 and
    // lands in tier 1.
    expect([0, 0.5, 1, 98, 99, 5000, 'abc'].map(tingkatDariKoin)).toEqual([1, 1, 1, 5, 6, 10, 1]);
    expect(kendaraanDariKoin(30, 'mundur')).toBe('soundHajatan');
    expect(kendaraanDariKoin(30, 'lain')).toBe('trukTangki');
    expect([jenisUjiTanjakan(29, 'maju'), jenisUjiTanjakan(0, 'mundur')]).toEqual(['buldoserKawan', 'gokartLawan']);
  });

  // Without a price the kind's own coins decide: `sapi` counts 1.5, still below tier 2. A valid
  // `km` wins over `kind`.
  it.each([
    [{ kind: 'roket' }, 'trukTangki'],
    [{ kind: 'roket', koin: 999 }, 'pesawatPenarik'],
    [{ kind: 'sapi' }, 'angkotNgetem'],
    [{ kind: 'badai' }, 'soundHajatan'],
    [{ km: 'ondelOndel', kind: 'gokartKawan' }, 'ondelOndel'],
    [{ km: 'toString', kind: 'nitro' }, ''],
    [{ kind: 'likeMaju' }, ''],
    [null, ''],
  ])('%o comes as "%s"', (aksi, id) => expect(kendaraanDariAksi(aksi)).toBe(id));

  it('stand in tier order, each with a base kind of its team and a known sound', () => {
    for (const [tim, daftar] of Object.entries(KENDARAAN_PER_TIM)) {
      // kendaraanDariKoin uses the tier as an index, so a gap or swap would pick the wrong
      // vehicle.
      expect(daftar.map((id) => KENDARAAN_TINGKAT[id].tingkat)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
      for (const id of daftar) {
        expect([timAksiLama(ubahKeAksiLama(id)), timAksiLama(AKSI_LAMA_25[id])]).toEqual([tim, tim]);
        expect(AUDIO).toHaveProperty(KENDARAAN_TINGKAT[id].suara);
      }
    }
    expect(KENDARAAN_TINGKAT.pesawatPenarik).toMatchObject({ ikon: 'maju-999', koin: 999, sinema: true });
    expect([ubahKeAksiLama('trukTangki'), AKSI_LAMA_25.trukTangki]).toEqual(['buldoserKawan', 'roket']);
  });

  it('mirrors a big icon only for the other team', () => {
    expect([perluCermin('maju-99', 'mundur'), perluCermin('maju-99', 'maju'), perluCermin('x', 'mundur')]).toEqual([
      true,
      false,
      false,
    ]);
  });
});

it('cleans the gifts above the board', () => {
  const rose = { gift: 'Rose', giftId: 5655 };
  // The second gift differs only in case and spaces, so it counts as the same and `mundur` loses
  // it.
  expect(bersihkanGiftMenang({ koin: 0, maju: rose, mundur: { gift: ' rose ' } })).toEqual({
    on: true,
    koin: 1299,
    maju: { ...rose, img: '', koin: 0 },
    mundur: null,
  });
  // 150,000 is over the first limit of 99,999, which brings the default, but within the second.
  expect([bersihkanGiftMenang({ koin: 150_000 }).koin, bersihkanGiftWilayah({ koin: 150_000 }).koin]).toEqual([
    1299, 150_000,
  ]);
});

it('tells the metres of coins in the rules of the round', () => {
  expect(teksMeterTanjakan({}, 'mundur', 5)).toBe('−50 m');
  expect(teksMeterTanjakan({ panjangArena: 10_000 }, 'maju', 99)).toBe('+9.900 m');
  // A set `meterKoin` decides over the arena's length: 1.5 × 12 = 18.
  expect(teksMeterTanjakan({ panjangArena: 10_000, meterKoin: 12 }, 'maju', 1.5)).toBe('+18 m');
});
