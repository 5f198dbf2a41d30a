/*
 * Checks the built frame table against the code that relies on it. Ids named by the gift art must
 * exist as keys, and six frames must keep the sizes and points listed here. The drawings
 * themselves are not run, so a redrawn figure counts only once the table has been built again.
 */
import { expect, test } from 'vitest';
import { BINGKAI } from '../../../../../sv-game/tangga/aset/bingkai-tokoh.buatan';
import { SENI_GIFT } from '../../../../../sv-game/tangga/aset/seni-gift';

test('every picture that a gift names is drawn', () => {
  // `flat` lets a field hold a single id or a list of them, and a gift without art counts as
  // empty.
  const disebut = Object.values(SENI_GIFT).flatMap((seni) => Object.values(seni ?? {}).flat());
  // Comparing the missing ids with an empty list makes a failure print their names. Empty ids are
  // passed over.
  expect(disebut.filter((id) => id && !(id in BINGKAI))).toEqual([]);
});

// The cards and the dragon's hold on the lid have these pixels in tables of their own.
// biome-ignore format: a table
test.each([
  ['naik.naik1-balon-peri.pahlawan', { w: 418, h: 640, titik: { wajah: [171, 390], tanganLempar: [230, 115] } }],
  ['naik.naik3-jimat-angin.pahlawan', { w: 540, h: 640, titik: { wajah: [259, 192], tanganLempar: [162, 90] } }],
  ['naik.naik4-roket-langit.pahlawan', { w: 768, h: 768, titik: { wajah: [461, 284], tanganLempar: [699, 238] } }],
  ['turun.turun3.bayang-pahlawan', { w: 589, h: 640, titik: { wajah: [164, 190], tanganLempar: [39, 324] } }],
  ['turun.turun4.naga-pahlawan', { w: 755, h: 768, titik: { wajah: [230, 170], api: [52, 285] } }],
  ['turun.turun4.naga-tukik', { titik: { cakar: [150, 330], api: [18, 318] } }],
] as const)('%s keeps the points that the game counts on', (id, entri) => {
  // Fields left out of a row are not compared, so the last row pins two points but no size.
  expect(BINGKAI[id]).toMatchObject(entri);
});
