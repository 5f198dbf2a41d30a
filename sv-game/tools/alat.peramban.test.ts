/*
 * Runs the recording and picture tools inside a real browser page and compares what they hand over
 * with fixed results. A helper opens the game page with canvases set up for read-back. The first
 * test records a tiny drawn scene and decodes the video again, while the other two start from a
 * game's address. Saves are answered by a stub, a route or a replaced fetch, so both success and
 * refusal can be tried.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import type { PeganganPentoldaki } from '../pentoldaki/mulai';

/** The test browser only emulates a graphics card, on which canvases that are read back take many times as long. */
async function bukaTanpaKartuGrafis(q?: string) {
  // An init script runs only in documents loaded after it was added, so a blank page comes first
  // and the game is opened, or the same address loaded again, below.
  const hal = await bukaHalaman('/kosong', { viewport: { width: 90, height: 160 } });
  await hal.addInitScript(`{
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = function (jenis, opsi) {
      return getContext.call(this, jenis, { ...opsi, willReadFrequently: true });
    };
  }`);
  await hal.goto(new URL(q ? `/game/?${q}` : '', hal.url()).href);
  return hal;
}

it('records a reel that plays, seeks and cross-fades, and gives the game back also after a failure', async () => {
  const hal = await bukaTanpaKartuGrafis();
  const hasil = await hal.evaluate(async () => {
    const { buatPerekam } = await import('/game/tools/reel/perekam.ts');
    const { gayaDatarLomba } = await import('/game/tools/reel/lomba.ts');
    const ctx = Object.assign(document.createElement('canvas'), { width: 72, height: 128 }).getContext('2d')!;
    const kirim = () => true;
    const game = { kirim, render: () => ctx.fillRect(0, 0, 72, 128) };
    const jejak: string[] = [];
    const loop = { stop: () => void jejak.push('stop'), start: () => void jejak.push('start') };
    const berkas: Blob[] = [];
    // Preparing a clip only sets the fill colour that the next render paints with. At 30 frames a
    // second, 0.3 s is 9 frames, so two clips make the 18 frames and 0.6 s expected below.
    const warna = (fillStyle: string) => ({ siap: () => Object.assign(ctx, { fillStyle }), awal: 0, dur: 0.3 });
    const rekam = (...reel: ReturnType<typeof warna>[]) =>
      buatPerekam({
        ...{ id: 'coba', reel, momen: [], ikon: () => undefined },
        gaya: gayaDatarLomba({ tabir: '0,0,0', ikon: 0.2, garis: '#000', panah: ['#fff', '#fff'] }),
        buatSutradara: () => ({ maju: game.render, pulihkan: () => void jejak.push('pulih') }),
      }).rekamPratinjau({
        ...{ game, loop, kanvas: ctx.canvas },
        // The push returns the new length, so `bytes` is really the order of saving: 1 for the
        // first file, 2 for the second.
        simpanKe: async (file, isi) => ({ file, bytes: berkas.push(isi) }),
      });

    const jawaban = await rekam(warna('#000'), warna('#fff'));
    const video = Object.assign(document.createElement('video'), { src: URL.createObjectURL(berkas[0]) });
    await new Promise((jadi) => video.addEventListener('loadeddata', jadi));
    const terang: number[] = [];
    // The order jumps to the end, back, one frame on and then further, so seeking is tried in both
    // directions.
    for (const bingkai of [17, 8, 9, 12]) {
      // Aims at the middle of a frame, 8.5 / 30 s for frame 8, so that rounding cannot land on its
      // neighbour.
      video.currentTime = (bingkai + 0.5) / 30;
      // The seek is reported before its picture is there.
      await new Promise<void>(function tunggu(jadi) {
        // Each callback serves one presented frame only, so it registers again until the media
        // time matches the wanted frame.
        video.requestVideoFrameCallback((_, { mediaTime }) =>
          Math.round(30 * mediaTime) === bingkai ? jadi() : tunggu(jadi),
        );
      });
      ctx.drawImage(video, 0, 0, 72, 128);
      // Green of the centre pixel on a scale from 0 to 7, coarse enough to absorb small coding
      // errors. Black gives 0 and white 7; the 1 and 4 expected for frames 9 and 12 show the fade
      // under way.
      terang.push(Math.round((7 * ctx.getImageData(36, 64, 1, 1).data[1]) / 255));
    }
    // This clip throws while it is being prepared. The trace must still end in `pulih,start`, as
    // after the recording that succeeded.
    const gagal = await rekam({ ...warna(''), siap: () => JSON.parse('') }).catch(({ name }) => name);
    const ukuran = [video.videoWidth, video.videoHeight, video.duration.toFixed(2)];
    return { jawaban, ukuran, terang, gagal, jejak: jejak.join(), kirimAsli: game.kirim === kirim };
  });
  expect(hasil).toEqual({
    jawaban: [
      { file: 'coba/pratinjau.webm', bytes: 1 },
      { file: 'coba/pratinjau-datar.webm', bytes: 2 },
      { bingkai: 18, detik: 0.6 },
    ],
    ukuran: [720, 1280, '0.60'],
    terang: [7, 0, 1, 4],
    gagal: 'SyntaxError',
    jejak: 'stop,pulih,start,stop,pulih,start',
    kirimAsli: true,
  });
});

it("runs the tool that a game's address names, and tells of its failure", async () => {
  const hal = await bukaTanpaKartuGrafis();
  // Only addresses that contain 128 are refused, so the larger icon is saved before the smaller
  // one fails.
  await hal.route('**/__simpan/**', (rute) =>
    rute.fulfill(rute.request().url().includes('128') ? { status: 500 } : { json: {} }),
  );
  // The wait is set up before the navigation, as a request sent earlier would be missed. It is
  // awaited only after the page has been opened.
  const ikon = hal.waitForRequest('**/__simpan/tangga-logo%2Fikon.webp');
  await hal.goto(new URL('/game/?game=tangga&suara=0&langkah=1&kualitas=rendah&foto=logo', hal.url()).href);
  const { width, hasAlpha } = await sharp((await ikon).postDataBuffer()!).metadata();
  expect([width, hasAlpha]).toEqual([512, true]);
  const hasil = await hal.waitForFunction(() => globalThis.SV?.fotoHasil);
  expect(await hasil.jsonValue()).toEqual({ galat: 'simpan tangga-logo/ikon-128.webp gagal: 500' });
  expect(hal.galat).toEqual([]);
});

it('rejects a soundtrack that the server refuses, and renders one that it takes', async () => {
  const hal = await bukaTanpaKartuGrafis('game=pentoldaki&langkah=1&rekam=1&suara=rekam&seni=0&kualitas=rendah');
  await hal.waitForFunction(() => globalThis.PD_REKAM);
  const hasil = await hal.evaluate(async () => {
    const { pasangRekam } = await import('/game/tools/rekam-pentoldaki.ts');
    const { game, jembatan, suara } = SV as PeganganPentoldaki;
    // The page's own step would draw 645 frames.
    const { audio } = pasangRekam({ game, jembatan, suara, maju: (dt) => [game.step(dt / 2), game.step(dt / 2)] });
    // Keeps the length of the first body sent; the refused upload that follows must not overwrite
    // it.
    let dikirim = 0;
    const asli = fetch;
    globalThis.fetch = async (alamat, opsi) => {
      // Everything but a POST goes to the real fetch, so that the page can still load what it
      // needs.
      if (opsi?.method !== 'POST') return asli(alamat, opsi);
      dikirim ||= (opsi.body as Uint8Array).length;
      return new Response('', { status: alamat === '/diterima' ? 200 : 404 });
    };
    const diterima = await audio('pratinjau', '/diterima');
    return { ...diterima, dikirim, ditolak: await audio('', '/ditolak').catch(({ message }) => message) };
  });
  // The reported size has to equal the length of the body that was actually posted.
  expect(hasil).toMatchObject({
    detik: 23,
    byte: 4_416_044,
    dikirim: 4_416_044,
    ditolak: 'simpan /ditolak gagal: 404',
  });
  expect(hasil.puncak).toBeGreaterThan(0.05);
});
