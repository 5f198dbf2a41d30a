/*
 * Checks that the melayang test panel sends the action a real gift would run at the document's
 * prices, and that tier badges respect the cutscene setting. The panel's props are taken from the
 * component, its sender is replaced by one that echoes its arguments, and the team buttons are
 * then pressed.
 */
import { expect, it } from 'vitest';
import { cleanTangga } from '../../../sv-game/shared/tangga';
import type { PropsPanelUjiGift } from '../uji';
import { tombolTim } from '../uji/panel';
import { tingkatMelayangDok } from './tingkat';
import { UjiGiftTangga } from './uji';

const MAHAL = [50, 60, 70, 80, 90, 100, 200, 300, 400, 500];

function dokumen(koin: readonly number[] | null, aturan: object = {}) {
  const d = cleanTangga({ aturan: { versi: 'melayang', ...aturan } });
  // Copies the list, so that no test document shares MAHAL.
  if (koin) d.papan.koin = [...koin];
  return d;
}

/** What the panel sends for a combo and for a gift of any value: kind, number, coins, free trigger, melayang action. */
function dikirim(koin: readonly number[] | null, bebas: number) {
  // Calling the component as a plain function works because it uses no hooks and returns the panel
  // element directly, whose props can then be read.
  const panel: PropsPanelUjiGift = UjiGiftTangga({ d: dokumen(koin) }).props;
  const aksi = (...isi: unknown[]) => Promise.resolve(isi as never);
  const tombol = tombolTim({ ...panel, uji: { ...panel.uji, aksi } }, 'maju', bebas);
  return Promise.all([tombol.at(-3)?.coba(), tombol.at(-1)?.coba()]);
}

// With MAHAL, 85 coins lie between tier 4 at 80 and tier 5 at 90, so tier 4 runs: elangBondol.
// Three coins are below the first price of 50 and still run tier 1, balonPeri.
it.each([
  ['the built-in prices', null, 150, ['naik1', 10, 1, '', 'balonPeri'], ['naik4', 1, 150, '', 'roketLangit']],
  ["the streamer's prices", MAHAL, 85, ['naik1', 10, 50, '', 'balonPeri'], ['naik2', 1, 85, '', 'elangBondol']],
  ['less than the first tier costs', MAHAL, 3, ['naik1', 10, 50, '', 'balonPeri'], ['naik1', 1, 3, '', 'balonPeri']],
])('tests the action that a live gift would run, by %s', async (_, koin, bebas, combo, satu) => {
  expect(await dikirim(koin, bebas)).toEqual([combo, satu]);
});

it('promises a camera moment only while cutscenes are on', () => {
  const lencana = (sinematik: string) => tingkatMelayangDok(dokumen(null, { sinematik })).map((t) => t.lencana);
  expect(lencana('penuh').slice(4, 7)).toEqual([undefined, 'MOMEN KAMERA', 'MENGUASAI']);
  // MENGUASAI remains because that badge is decided before the cutscene setting is looked at.
  expect(lencana('mati').slice(4, 7)).toEqual([undefined, undefined, 'MENGUASAI']);
});
