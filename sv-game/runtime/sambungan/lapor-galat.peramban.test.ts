/*
 * Runs the error reporting inside a browser page and reads back what it would send. Two tests
 * install the watches directly with a collecting callback, a controlled clock and hand-drawn
 * frames; the third goes through bukaSambungan with a fake socket to see what is held back before
 * it opens. The clock and the frame function must be replaced before the watches are installed,
 * since these start their timers and ask for their first frame at once.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

type Jendela = Window & { laporan: { jenis: string; pesan: string; info: string; n: number }[]; gambar(): void };

async function bukaDenganLaporan() {
  const hal = await bukaHalaman();
  await hal.clock.install();
  await hal.evaluate(async () => {
    // The test draws the frames itself, so that it can stop.
    const antre: FrameRequestCallback[] = [];
    window.requestAnimationFrame = (f) => antre.push(f);
    const laporan: unknown[] = [];
    // The queue is emptied before the callbacks run, so a frame requested while drawing waits for
    // the next call instead of running in this one.
    Object.assign(window, { laporan, gambar: () => antre.splice(0).map((f) => f(0)) });
    const { pasangLaporGalat } = await import('/game/runtime/sambungan/lapor-galat.ts');
    pasangLaporGalat((galat) => laporan.push(galat));
  });
  return hal;
}

it('reports what fails on the page, and floods nobody', async () => {
  const hal = await bukaDenganLaporan();
  await hal.evaluate(async () => {
    const gagal = (tanda: 'img' | 'link', sifat: object) =>
      new Promise((jadi) => {
        const elemen = Object.assign(document.createElement(tanda), sifat, { onerror: jadi });
        document.head.append(elemen);
      });
    await gagal('img', { src: '/tidak-ada.png' });
    await gagal('link', { rel: 'stylesheet', href: '/tidak-ada.css' });
    Promise.reject(new Error('janji'));
    // Equal errors are reported at their 1st, 10th and 100th occurrence, so 150 of them give three
    // reports.
    for (let i = 0; i < 150; i++) reportError(new Error('sama'));
    const gl = document.createElement('canvas').getContext('webgl');
    if (!gl) throw new Error('no WebGL');
    document.body.append(gl.canvas as HTMLCanvasElement);
    Object.assign(window, { gl });
  });
  // New canvases are looked for every 3 seconds. Without this run the context would be lost before
  // a listener is attached to it.
  await hal.clock.runFor(3_000);
  await hal.evaluate(() => {
    const { gl } = window as unknown as { gl: WebGLRenderingContext };
    gl.getExtension('WEBGL_lose_context')?.loseContext();
  });
  const baca = () =>
    hal.evaluate(() =>
      (window as unknown as Jendela).laporan.map(({ jenis, pesan, n }) => [jenis, pesan, n].join(' ')),
    );
  await expect.poll(baca).toContain('grafis konteks WebGL hilang 1');
  const laporan = await baca();
  expect(laporan).toContain('muat link gagal dimuat 1');
  expect(laporan).toContain('janji janji 1');
  expect(laporan.filter((baris) => baris.startsWith('skrip'))).toEqual(
    [1, 10, 100].map((n) => `skrip Uncaught Error: sama ${n}`),
  );
  await hal.evaluate(() => {
    // Each text is new and would be reported on its own, but the limit of 40 for the whole page
    // ends the flood.
    for (let i = 0; i < 50; i++) reportError(new Error(`beda ${i}`));
  });
  expect(await baca()).toHaveLength(40);
});

it('keeps the reports until the service is reached', async () => {
  const hal = await bukaHalaman();
  const terkirim = await hal.evaluate(async () => {
    const { bukaSambungan } = await import('/game/runtime/sambungan/index.ts');
    const keluar: string[] = [];
    // The state 0 keeps the link from sending until the test sets 1 and calls onopen. The link
    // puts its own handler over the empty one.
    const soket = { readyState: 0, onopen: () => {}, close() {}, send: (teks: string) => keluar.push(teks) };
    const link = bukaSambungan({
      srv: location.origin,
      token: 't',
      status: () => ({}),
      WebSocket: new Proxy(WebSocket, { construct: () => soket }),
    });
    // Twelve errors come before the socket opens, but only the first ten, 0 to 9, are expected
    // later; they follow the status message.
    for (let i = 0; i < 12; i++) reportError(new Error(String(i)));
    soket.readyState = 1;
    soket.onopen();
    reportError(new Error('later'));
    const ada = typeof window.__svLokal;
    link.tutup();
    return [ada, typeof window.__svLokal, ...keluar.map((teks) => JSON.parse(teks)).map((p) => p.pesan ?? p.t)];
  });
  const galat = (teks: string | number) => `Uncaught Error: ${teks}`;
  const tertahan = Array.from({ length: 10 }, (_, i) => galat(i));
  expect(terkirim).toEqual(['function', 'undefined', 'tn_status', ...tertahan, galat('later')]);
});

it('reports a page that stops drawing, once it was shown', async () => {
  const hal = await bukaDenganLaporan();
  const jalankan = async (ms: number, menggambar: boolean) => {
    for (let lewat = 0; lewat < ms; lewat += 250) {
      await hal.clock.runFor(250);
      if (menggambar) await hal.evaluate(() => (window as unknown as Jendela).gambar());
    }
  };
  await jalankan(5_000, true);
  await jalankan(5_000, false);
  // The first frame after the pause still sees a gap of over 5 seconds. Only the next check, with
  // a gap below 500 ms, reports the recovery, about 5.5 seconds after the last good frame.
  await jalankan(1_000, true);
  const laporan = await hal.evaluate(() =>
    (window as unknown as Jendela).laporan.map(({ pesan, info }) => [pesan, info]),
  );
  expect(laporan).toEqual([
    ['game berhenti menggambar', expect.stringMatching(/^[34] dtk tanpa frame$/)],
    ['game jalan lagi', expect.stringMatching(/^macet ±[56] dtk$/)],
  ]);
});
