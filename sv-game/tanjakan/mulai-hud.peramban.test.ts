/*
 * Runs the overlay page in a browser, first as the mirror of a game and then inside a frame. The
 * mirror is fed through a WebSocket that the test answers itself, and a controlled clock makes its
 * silences short. In the frame, the parent page sends commands and collects what the overlay
 * posts, so the checks read both the overlay's DOM and the parent's list.
 */
import type { Frame, WebSocketRoute } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import { keadaanDemo } from './hud/demo';

const teks = (hal: Pick<Frame, 'evaluate'>, pilih: string) =>
  hal.evaluate((pilih) => document.querySelector(pilih)?.textContent ?? '', pilih);

describe('overlay page over the broadcast', () => {
  it('mirrors the live game and goes back to its demo when that falls silent', async () => {
    const hal = await bukaHalaman();
    let soket: WebSocketRoute | undefined;
    await hal.routeWebSocket(/\/v1\/game\/ws/, (ws) => {
      // Keeping the route is what lets the test send later; no server is connected behind it.
      soket = ws;
    });
    // Has to come before the page loads, so that its timers and time readings are on the clock
    // that `runFor` moves.
    await hal.clock.install();
    await hal.goto(new URL('/game/index.html?mode=hud&t=tiket', hal.url()).href);
    await expect.poll(() => soket?.url()).toContain('hud');
    const kirim = (isi: object) => soket?.send(JSON.stringify({ t: 'tn_hud', ...isi }));
    const win = () => teks(hal, '.h-win-n');
    const s = { ...keadaanDemo(0), fase: 'main', win: 8 };

    // Without `live` the state is not taken over: the demo's 3 stays, though `s` says 8.
    kirim({ s });
    await hal.clock.runFor(500);
    expect(await win()).toBe('3');
    const ev = [
      ['toast', ['roket', 4, ['Ani']]],
      ['hapus', []],
      ['splash', 'x'],
    ];
    kirim({ live: true, s, ev, ronde: [7, 'Gurun'], hasil: ['', 8, null] });
    await expect.poll(win).toBe('8');
    await hal.clock.runFor(300);
    expect(await win()).toBe('8');
    expect(await teks(hal, '.h-ronde')).toBe('Ronde 7 · Gurun');
    expect(await teks(hal, '.h-toasts')).toContain('dari Ani');

    // After 5.5 s without a message the demo's wins and round are back; the next live state takes
    // over again on the same socket.
    await hal.clock.runFor(5500);
    expect(await win()).toBe('3');
    expect(await teks(hal, '.h-ronde')).toBe('Ronde 1 · Padang rumput');
    kirim({ live: true, s, ronde: [7, 'Gurun'] });
    await expect.poll(() => teks(hal, '.h-ronde')).toBe('Ronde 7 · Gurun');
    for (const samping of [false, true]) {
      kirim({ live: true, s, tampilan: '2.5d', samping });
      await expect.poll(() => teks(hal, '.h-tembok-kata')).toBe(samping ? 'Tembok' : 'Portal');
    }
    expect(hal.galat).toEqual([]);
  });
});

describe('overlay page inside the control app', () => {
  /** Frames the page and notes what it posts. */
  async function bingkai(query: string) {
    const hal = await bukaHalaman();
    // The list and its listener exist before the frame does, so the overlay's first message can't
    // be missed.
    await hal.evaluate((query) => {
      const pesan: { sv: string }[] = [];
      addEventListener('message', (e) => pesan.push(e.data));
      Object.assign(window, { pesan });
      document.body.innerHTML = `<iframe src="/game/index.html?${query}" style="width:800px;height:600px"></iframe>`;
    }, query);
    const kirim = (isi: object) => hal.evaluate((isi) => frames[0].postMessage(isi, location.origin), isi);
    const dari = (sv: string) =>
      hal.evaluate((sv) => (window as unknown as { pesan: { sv: string }[] }).pesan.filter((p) => p.sv === sv), sv);
    return { hal, isi: hal.frames()[1], kirim, dari };
  }

  it('edits the layout by messages, from its parent only', async () => {
    const { hal, isi, kirim, dari } = await bingkai('mode=atur');
    // The overlay posts this once it listens; a command sent earlier could be lost.
    await expect.poll(() => dari('tn-siap')).toHaveLength(1);
    const item = {
      id: 'a',
      tim: 'maju',
      kind: 'roket',
      nama: 'Roket',
      ket: '+5 m',
      img: '',
      gift: '',
      ikon: '',
      koin: 1,
    };
    await kirim({ sv: 'tn-overlay', items: [item], overlay: { on: { laju: true } }, pilih: 'laju', magnet: false });
    await kirim({ sv: 'tn-jangkar', pos: 'tl' });
    await expect
      .poll(() => dari('tn-ubah'))
      .toMatchObject([{ letak: { laju: { x: 0.02, y: 0.02 } }, arah: 'datar', ruang: 'letak' }]);
    // No `n` is given, so the page falls back to 3, which is the ×3 looked for next.
    await kirim({ sv: 'tn-coba' });
    await expect.poll(() => teks(isi, '.sorot .ph-sorot')).toMatch(/^×3 · /);
    await isi.evaluate(() => window.postMessage({ sv: 'tn-geser', dx: 0.5 }, location.origin));
    await kirim({ sv: 'tn-rapikan' });
    await expect.poll(() => dari('tn-rapi')).toHaveLength(1);
    expect(await dari('tn-ubah')).not.toContainEqual(expect.objectContaining({ letak: { laju: { x: 0.52 } } }));
    expect(hal.galat).toEqual([]);
  });

  it('fits one widget into the frame as a card', async () => {
    // `x` is no widget and is filtered out. That leaves `laju` alone, and a card needs exactly
    // one.
    const { isi, dari } = await bingkai('mode=pratinjau&kartu=1&w=laju,x');
    await expect.poll(async () => (await dari('tn-ukuran')).length).toBeGreaterThan(0);
    await expect
      .poll(() =>
        isi.evaluate(() => {
          // Each sum is twice the distance between the widget's centre and the frame's, so less
          // than 3 means within 1.5 px. In a frame 800 wide, 301 to 501 gives 2 and passes.
          const { left, right, top, bottom } = document.querySelector('.w-laju')!.getBoundingClientRect();
          return [left + right - innerWidth, top + bottom - innerHeight].every((sisa) => Math.abs(sisa) < 3);
        }),
      )
      .toBe(true);
    const splash = await bingkai('mode=pratinjau&kartu=1&layar=tegak&w=splash');
    await expect.poll(() => splash.dari('tn-ukuran')).toMatchObject([{ w: 1080, h: 1920 }]);
  });
});
