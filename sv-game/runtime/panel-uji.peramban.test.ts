/*
 * Clicks through the test panel in a browser page, with the bus of the game but a stub game that
 * notes its calls in `jawab`; bus, input and notes are left on `window` for the later evaluate,
 * which shares no variables with the first.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';

it('puts test gifts into the bus and shows the game’s figures', async () => {
  const hal = await bukaHalaman();
  await hal.evaluate(async () => {
    const { createDevPanel } = await import('/game/runtime/panel-uji.ts');
    const { buatBusGift } = await import('/game/runtime/bus-gift.ts');
    const bus = buatBusGift();
    const jawab: unknown[] = [];
    const input = { auto: false };
    // `like` stands here but not in `urut`: that adds the row of free actions, yet keeps the flood
    // to truk and jet.
    const efek = {
      truk: { g: 'bantuan', nama: 'Truk <b>' },
      jet: { g: 'musuh', nama: 'Jet' },
      like: { g: 'musuh', nama: 'Like' },
    };
    const game = {
      atur: (pesan: unknown) => jawab.push(pesan),
      rondeBaru: () => jawab.push('ronde'),
      resetWin: () => jawab.push('win'),
      statPanel: () => 'Posisi     7 m',
    };
    const panel = document.createElement('div');
    document.body.append(panel);
    const urut = { bantuan: ['truk'], musuh: ['jet'] };
    createDevPanel(panel, { bus, game, loop: { fps: 60 }, input, efek, urut, ikon: { truk: '🚚' } });
    Object.assign(window, { uji: { bus, input, jawab } });
  });
  // The order counts: ×1000 comes before the truck's click and makes it a thousand gifts. Without
  // `exact`, ×1 would match ×10 and ×1000 too.
  for (const teks of ['×1000', '🚚 Truk <b>', '×1', 'Like = bantuan', 'Ronde baru', 'WIN = 0']) {
    await hal.getByRole('button', { name: teks, exact: true }).click();
  }
  await hal.getByLabel('Gas otomatis').check();
  await hal.getByRole('button', { name: '1.000/dtk' }).click();
  await hal.waitForFunction(() => (window as unknown as { uji: { bus: { total: number } } }).uji.bus.total > 1100);
  const { entri, jawab, auto } = await hal.evaluate(() => {
    const { uji } = window as unknown as {
      uji: { bus: import('./bus-gift').BusGift; jawab: unknown[]; input: { auto: boolean } };
    };
    // `Penguji`, who sent the thousand, is the 26th name under truk.
    const entri = uji.bus.drain()!.map(({ kind, per }) => [kind, Object.keys(per).length]);
    return { entri, jawab: uji.jawab, auto: uji.input.auto };
  });
  // The flood comes from fifty viewers in turn, who alternate between the two kinds.
  expect(entri).toEqual([
    ['truk', 26],
    ['jet', 25],
  ]);
  expect([jawab, auto]).toEqual([[{ tim: { like: 'bantuan' } }, 'ronde', 'win'], true]);
  await hal.getByText('Posisi 7 m').waitFor();
  expect(hal.galat).toEqual([]);
});
