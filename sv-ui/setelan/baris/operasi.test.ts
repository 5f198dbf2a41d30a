/*
 * Runs the row edits of operasiBaris against settings that a stubbed endpoint answers with, and
 * reads the outcome back from the store. Each test calls buka, which builds the rows, loads them
 * as the game's settings and returns the edits together with two readers, one for the rows and one
 * for the toast texts. The readers fetch anew on each call, so a test may edit first and look
 * afterwards.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_MAKS } from '../../../sv-game/shared/aturan/event';
import { eventGift } from '../../../sv-game/shared/lomba';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The rows "Gift 0", "Gift 1" and so on; the first has the donation code "naga". */
async function buka(jumlah: number) {
  const events = Array.from({ length: jumlah }, (_, i) => eventGift(`g${i}`, `Gift ${i}`, i + 1, 1, 'maju1'));
  Object.assign(events[0], { donasi: { on: true, kode: 'naga', harga: 5000 } });
  bukaDuniaKontrol({ 'GET /v1/games/kualibelanga/settings': { settings: { format: 1, events }, version: 1 } });
  (await import('../../inti/api/token')).simpanToken({ access: 'a' });
  const toko = await import('../toko');
  const { ambilKeadaan } = await import('../../inti/toko');
  await toko.muatSetelanGame('kualibelanga');
  return {
    ...(await import('./operasi')).operasiBaris('kualibelanga'),
    baris: () => toko.ambilSetelanGame('kualibelanga').data?.events ?? [],
    toast: () => ambilKeadaan().toasts.map(({ text }) => text),
  };
}

it('says that there is no room for another row, rather than losing it', async () => {
  const { pasangGift, gandakan, baris, toast } = await buka(EVENT_MAKS);
  // Both calls meet the room check before they change a row, hence two equal toasts.
  pasangGift({ id: '999', name: 'Mawar', coin: 1 }, { gol: 'maju' });
  gandakan('g3');
  expect(baris()).toHaveLength(EVENT_MAKS);
  const penuh = expect.stringContaining(`Paling banyak ${EVENT_MAKS} gift`);
  expect(toast()).toEqual([penuh, penuh]);
});

it('gives a donation code to one row only', async () => {
  const { gandakan, kodeBebas, baris, toast } = await buka(2);
  gandakan('g0');
  // The copy lands right after its source, so the middle entry is the copy, without the code.
  expect(baris().map(({ donasi }) => donasi?.kode)).toEqual(['naga', undefined, undefined]);
  // A row may keep its own code, as its id is left out of the search; only the third query meets
  // another holder and raises the toast.
  expect([kodeBebas('g0', 'naga'), kodeBebas('g1', 'badak'), kodeBebas('g1', 'naga')]).toEqual([true, true, false]);
  expect(toast()).toEqual(['Kode #naga sudah dipakai Gift 0. Pilih kode lain.']);
});
