/*
 * Checks that a gift of 100 coins sent through the director shows up in the game's state as a
 * cinematic of 100 coins.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { GamePentoldaki } from '../../pentoldaki/game';
import { buatJembatanPentoldaki } from '../../pentoldaki/halaman/jembatan';
import { siapkan } from '../../pentoldaki/inti/bantu-uji';
import { buatSutradara } from './sutradara';

afterEach(() => vi.unstubAllGlobals());

test('a big gift of a scene is seen in its cinematic', () => {
  // The director creates its caption box at once, so `document` must exist beforehand; without a
  // `hud` the box stays unattached.
  vi.stubGlobal('document', { createElement: () => ({ style: {}, append() {} }), getElementById: () => null });
  const { inti, bus, S, jalan } = siapkan();
  const game = { ...inti, inti } as unknown as GamePentoldaki;
  const sutradara = buatSutradara({ game, jembatan: buatJembatanPentoldaki({ game, bus }), maju: jalan });
  sutradara.gift('baksoRaksasa', 1, 100);
  jalan(0.1);
  expect(S.sinema).toMatchObject({ koin: 100 });
});
