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

/** The game's frame in the phone app, once its page is there and connected. A slow page's frame may be replaced meanwhile. */
export async function bingkaiGame(hal: Page, timeout = 60_000): Promise<Frame> {
  const game = await (await hal.waitForSelector('iframe', { timeout })).contentFrame();
  try {
    await game!.waitForFunction(() => globalThis.SV?.keadaan.sambungan()?.keadaan().dunia, null, { timeout });
    return game!;
  } catch (galat) {
    if (!game?.isDetached()) throw galat;
    return bingkaiGame(hal, timeout);
  }
}

/** Opens a game's page as the phone app does: in a frame of a page of the same server, which it fills. */
export async function bukaBingkaiHp(hal: Page, alamat: string, timeout?: number): Promise<Frame> {
  const induk = new URL('/bingkai', alamat).href;
  const body = '<iframe style="position: fixed; width: 100%; height: 100%; inset: 0; border: 0" allow="autoplay">';
  await hal.route(induk, (rute) => rute.fulfill({ contentType: 'text/html', body }));
  await hal.goto(induk);
  const game = hal.frames()[1];
  await game.goto(alamat, { timeout, waitUntil: 'domcontentloaded' });
  return game;
}
