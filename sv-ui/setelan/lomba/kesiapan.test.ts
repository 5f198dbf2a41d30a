/*
 * Checks the advice that the readiness lists give for the two-camp mode and for the two classic
 * races, and the last setup step of the two-camp mode. Settings pass through the shared clean
 * functions, so a case spells out just what it changes. `saran` then reduces a list to its unmet
 * items of level "saran", as a map from key to note. The two-camp cases compare that whole map, so
 * an unexpected piece of advice fails a case just as a missing one does.
 */
import { expect, test } from 'vitest';
import { cleanPapanDuaKubu } from '../../../sv-game/shared/dua-kubu';
import { cleanKualiBelanga } from '../../../sv-game/shared/kualibelanga';
import { cleanPacu3 } from '../../../sv-game/shared/pacu3';
import { ambilKeadaan } from '../../inti/toko';
import { kesiapanDuaKubu, langkahDuaKubu } from '../dua-kubu/kesiapan';
import { kesiapanKualibelanga } from '../kualibelanga/kesiapan';
import { kesiapanPacu3 } from '../pacu3/kesiapan';
import type { ItemKesiapan } from '../siap/kesiapan-game';

const saran = (daftar: ItemKesiapan[]) =>
  Object.fromEntries(daftar.filter(({ ok, level }) => !ok && level === 'saran').map(({ key, note }) => [key, note]));

/** Per side the prices of the gifts from tier 1 up; 0 leaves a cell empty. */
function duaKubu(maju: number[], mundur: number[], join = {}, koin: number[] = []) {
  const kolom = (nama: string, harga: number[]) =>
    Array.from({ length: 10 }, (_, i) => (harga[i] ? [{ gift: `${nama}${i + 1}`, koin: harga[i] }] : []));
  const bawaan = cleanPapanDuaKubu();
  // Tiers beyond the given prices keep their default, but are lifted above the last given one.
  // With `koin` [1, 300], index 2 becomes at least 2 + 300 = 302 and index 3 at least 303, so the
  // ladder doesn't drop after the dear tier.
  const harga = bawaan.koin.map((n, i) => koin[i] ?? Math.max(n, i + (koin.at(-1) ?? 0)));
  const tangga = { ...bawaan, koin: harga, gift: { maju: kolom('A', maju), mundur: kolom('B', mundur) } };
  return kesiapanDuaKubu(cleanPacu3({ join, aturan: { duakubu: { tangga } } }), ambilKeadaan(), 'pacu3');
}

// The first and third rows enclose the balance limit: 10 against 19 coins passes, 10 against 20 is
// reported. In the row of four cheap gifts the note lists three and counts the fourth as "1 lagi".
// Rows without a sixth entry leave `koin` undefined, which `duaKubu` turns into an empty list.
test.each([
  ['gifts of nearly one price', [0, 0, 10], [0, 0, 19], {}, {}],
  ['a side without gifts', [1], [], {}, { 'gift-mundur': expect.stringContaining('Belum ada gift Tim LAWAN') }],
  [
    'a gift of twice the price',
    [0, 0, 10],
    [0, 0, 20],
    {},
    { seimbang: expect.stringContaining('di tingkat 3 (KAWAN 10 koin, LAWAN 20 koin).') },
  ],
  [
    'four cheap gifts',
    [0, 4, 9],
    [0, 4, 9],
    {},
    { murah: expect.stringMatching(/^A2 4 koin di tingkat 2 \(5 koin\) · B2 .* · A3 .*\(10 koin\) · 1 lagi: /) },
  ],
  [
    'one word for both teams, and a large follow',
    [1],
    [1],
    { kataMaju: 'gas', kataMundur: 'gas', follow: { on: true, tingkat: 2 }, share: { on: false, tingkat: 4 } },
    { gabung: expect.stringContaining('Kata kedua tim sama'), gratis: expect.stringMatching(/^Follow di atas/) },
  ],
  [
    'a follow of a low tier that has become dear',
    [1],
    [1],
    { follow: { on: true, tingkat: 1 }, share: { on: false, tingkat: 1 } },
    { gratis: expect.stringMatching(/^Satu follow [\d.]+ m: gratisan/) },
    [1, 300],
  ],
])('the two-camp advice on %s', (_, maju, mundur, join, harapan, koin?: number[]) => {
  expect(saran(duaKubu(maju, mundur, join, koin))).toEqual(harapan);
});

test.each([
  [{}, /^Gift, like, follow & share penonton .*gabung gratis lewat komentar\.$/],
  [{ komentar: false, like: false, share: { on: false } }, /^Gift & follow penonton .* Tangga gift Dua Kubu\.$/],
])('the two-camp steps name the triggers that are on: %j', (join, harapan) => {
  expect(langkahDuaKubu('pacu3', cleanPacu3({ join }).join).at(-1)).toMatch(harapan);
});

test('the classic races advise on rows that are off, an idle host and large free pushes', () => {
  const kuali = cleanKualiBelanga({ aturan: { hostKuat: 0 } });
  // Leaves no "mundur" row on, which is what brings up `kolom-mundur`.
  for (const baris of kuali.events) baris.on = baris.aksi.kind.startsWith('maju');
  expect(Object.keys(saran(kesiapanKualibelanga(kuali, ambilKeadaan())))).toEqual(['kolom-mundur', 'host']);

  const mati = { follow: { on: false }, share: { on: false } };
  const pacu = (aturan: object, join = {}) => saran(kesiapanPacu3(cleanPacu3({ aturan, join }), ambilKeadaan()));
  // The same push of 10 × 4 = 40 m is advised against below, so here the silence comes from both
  // triggers being off. At 3 m per like a follow gives 30 m, which still passes.
  expect(pacu({ followDorong: 10, likeMeter: 4 }, mati)).toEqual({});
  expect(pacu({ followDorong: 10, likeMeter: 3 })).toEqual({});
  expect(pacu({ followDorong: 10, likeMeter: 4 })).toEqual({
    gratis: expect.stringContaining('Satu follow 40 m / satu share 12 m'),
  });
});
