/*
 * Pins the Indonesian wording and the numbers that the helpers in teks.ts build for the four
 * games, using the real game modules without mocks. The settings come out of each module's own
 * clean, so an expected text depends on that module's default prices and strength as much as on
 * the helper. The cases cover tier texts, coin examples, the comparison with the defaults and the
 * reset. A changed default in a game module therefore shows up here as a changed sentence.
 */
import { expect, it } from 'vitest';
import { modulGerobak, modulJelajah, modulLari, modulSultanbola } from '../../../../sv-game/shared/roblox';
import {
  contohKoinRoblox,
  contohStudGerobak,
  contohStudLari,
  kembalikanBawaanGerobak,
  kembalikanBawaanLari,
  kembalikanBawaanRoblox,
  samaBawaanGerobak,
  samaBawaanLari,
  samaBawaanRobloxLain,
  teksAngkaRoblox,
  teksDuaDesimal,
  teksTingkatGerobak,
  teksTingkatLari,
  teksTingkatRoblox,
} from './teks';

it('tells what the tiers of gerobak and lari do', () => {
  const gerobak = modulGerobak.clean();
  // Tiers are counted from zero. Index 2 costs 10 coins by default, which is why its 52 stud come
  // back in the 10-coin example below.
  expect([2, 3, 4].map((i) => teksTingkatGerobak(gerobak, i))).toEqual([
    '52 stud dorongan',
    '180 stud dorongan · tahan 90',
    '800 stud dorongan · tahan 400 · sinematik',
  ]);
  // The default strength is a curve, not a fixed rate: 1 coin gives 4 stud, yet 100 coins give 800
  // rather than 400.
  expect(contohStudGerobak(gerobak)).toEqual(['1 koin = 4 stud', '10 koin = 52 stud', '100 koin = 800 stud']);
  const lari = modulLari.clean();
  expect(teksTingkatLari(lari, 'maju', 4)).toBe('melesat jauh + jaring ke pemimpin · 300 stud · sinematik');
  expect(teksTingkatLari(lari, 'ganggu', 0)).toBe('pelari di depanmu berhenti sesaat');
  expect(contohStudLari(lari)).toEqual(['1 koin = 3 stud', '10 koin = 18 stud', '100 koin = 300 stud']);
  expect([samaBawaanGerobak(gerobak), samaBawaanLari(lari)]).toEqual([true, true]);
  // For lari the whole donation part is compared, so a changed word alone counts as a departure
  // from the defaults.
  expect(samaBawaanLari({ ...lari, donasi: { ...lari.donasi, kata: 'usil' } })).toBe(false);
});

it('tells what the tiers of sultanbola and jelajah do, and resets only their own rules', () => {
  const bola = modulSultanbola.clean({ aturan: { tema: 'kampung', likeTiap: 5 } });
  expect(teksTingkatRoblox(modulSultanbola, bola, 4)).toBe('1 tendangan per 100 koin · sinema Hujan Bola');
  // 36 is the sum of the first, second and fourth prices, 1 + 5 + 30. It buys one kick at 30 and
  // leaves 6 coins over.
  expect(contohKoinRoblox(modulSultanbola, bola)).toEqual([
    '1 koin = 1× Tendangan Biasa',
    '5 koin = 1× Tendangan Keras',
    '36 koin = 1× Bola Api + 6 koin disimpan',
  ]);
  expect(teksTingkatRoblox(modulJelajah, modulJelajah.clean(), 2)).toBe('900 stud dorongan');
  const kembali = kembalikanBawaanRoblox(modulSultanbola, bola);
  // likeTiap belongs to the page and goes from 5 back to 30, while tema is not the page's and must
  // survive the reset.
  expect(kembali.aturan).toMatchObject({ tema: 'kampung', likeTiap: 30 });
  expect([bola, kembali].map((satu) => samaBawaanRobloxLain(modulSultanbola, satu))).toEqual([false, true]);
});

it('promises a small push in decimals, as the game gives it', () => {
  const aturan = { studKoin: 0.25 };
  const gerobak = modulGerobak.clean({ aturan });
  // A studKoin above zero replaces the curve with a flat rate: 0.25 × 1 = 0.25 and 0.25 × 10 =
  // 2.5.
  expect([0, 2].map((i) => teksTingkatGerobak(gerobak, i))).toEqual(['0,25 stud dorongan', '2,5 stud dorongan']);
  expect(contohStudGerobak(gerobak)).toEqual(['1 koin = 0,25 stud', '10 koin = 2,5 stud', '100 koin = 25 stud']);
  expect(contohStudLari(modulLari.clean({ aturan }))[0]).toBe('1 koin = 0,25 stud');
  expect(contohKoinRoblox(modulJelajah, modulJelajah.clean({ aturan }))[0]).toBe('1 koin = 0,25 stud');
});

it('writes numbers with a comma, and groups whole ones', () => {
  // The two-decimal form never groups thousands here, and it rounds 0.125 up to 0,13.
  expect([2.5, 0.125, 12_345.5].map(teksDuaDesimal)).toEqual(['2,5', '0,13', '12345,5']);
  expect([12_345, 2.5].map(teksAngkaRoblox)).toEqual(['12.345', '2,5']);
});

it("resets lari's and gerobak's gifts and strength, and leaves the rules of their races", () => {
  const diubah = { maju: [], donasi: { rpKoin: 7 }, gratis: { like: false, likeStud: 3 } };
  const lari = modulLari.clean({ ...diubah, aturan: { studKoin: 2, likeTiap: 3, shareJeda: 30, lobi: 9 } });
  expect(kembalikanBawaanLari(lari).aturan).toMatchObject({ shareJeda: 30, lobi: 9 });
  expect([lari, modulLari.clean(kembalikanBawaanLari(lari))].map(samaBawaanLari)).toEqual([false, true]);
  const gerobak = modulGerobak.clean({ ...diubah, aturan: { studKoin: 2, mode: 'waktu', waktu: 15 } });
  // Comparing whole cleaned documents proves that the board, the donation rate and the free
  // triggers fall back too, although the reset returns nothing but rules.
  expect(modulGerobak.clean(kembalikanBawaanGerobak(gerobak))).toEqual(
    modulGerobak.clean({ aturan: { mode: 'waktu', waktu: 15 } }),
  );
});
