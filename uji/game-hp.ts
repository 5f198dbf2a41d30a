import type { Frame, Page } from 'playwright-core';

/** For `addInitScript`: the game of every frame draws nothing, which is slow in software. */
export function tanpaGambar() {
  let pegangan: typeof SV;
  Object.defineProperty(globalThis, 'SV', {
    get: () => pegangan,
    set(baru) {
      pegangan = baru;
      baru.game.G.rend.render = () => {};
      baru.game.effects.panaskanSatu = () => false;
    },
  });
}

/** The game's frame in the phone app, once its page is there and connected. */
export async function bingkaiGame(hal: Page, timeout = 60_000): Promise<Frame> {
  const game = await (await hal.waitForSelector('iframe', { timeout })).contentFrame();
  await game!.waitForFunction(() => globalThis.SV?.keadaan.sambungan()?.keadaan().dunia, null, { timeout });
  return game!;
}
