/*
 * Tests the asset helpers in a real browser, with routes that stand in for the server and decide
 * which requests fail. Each test imports the modules inside the page, does its work there and
 * returns plain values, since bitmaps and audio buffers are compared or measured on the page
 * itself.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import { buatWav } from '../../../uji/wav';

it('loads pictures, and by another way when the request fails', async () => {
  const hal = await bukaHalaman();
  const png = await sharp({ create: { width: 40, height: 20, channels: 3, background: '#0f0' } })
    .png()
    .toBuffer();
  await hal.route('**/aset/*', (rute) => {
    const permintaan = rute.request();
    if (permintaan.url().endsWith('hilang.png')) return rute.fulfill({ status: 404 });
    // Only the fetch is aborted, so the loader falls back to an image element, whose request gets
    // the picture. The 404 above is an answer, not a broken request, and rejects without that
    // second try.
    if (permintaan.url().endsWith('rewel.png') && permintaan.resourceType() === 'fetch') return rute.abort();
    return rute.fulfill({ contentType: 'image/png', body: png });
  });
  const hasil = await hal.evaluate(async () => {
    const { buatMuatGambar, potongBingkai } = await import('/game/runtime/kanvas/aset.ts');
    const muat = buatMuatGambar('./aset/');
    const ukuran = ({ width, height }: { width: number; height: number }) => [width, height];
    const lembar = await muat('a.png');
    return {
      ada: ukuran(lembar),
      rewel: ukuran(await muat('rewel.png')),
      hilang: await muat('hilang.png').catch(String),
      utuh: (await potongBingkai(lembar, { w: 40, h: 20 }, 1)) === lembar,
      kecil: ukuran(await potongBingkai(lembar, { w: 40, h: 20 }, 0.7)),
      titik: ukuran(await potongBingkai(lembar, { x: 2, y: 2, w: 10, h: 1 }, 0.04)),
    };
  });
  // A frame without x at scale 1 gives back the sheet itself. At 0.7, 40x20 becomes 28x14; at
  // 0.04, 10x1 rounds to 0x0 and is raised to 1x1.
  expect(hasil).toEqual({
    ada: [40, 20],
    rewel: [40, 20],
    hilang: 'Error: HTTP 404',
    utuh: true,
    kecil: [28, 14],
    titik: [1, 1],
  });
});

it('loads a sound once, tries again after a failure and plays its loop', async () => {
  const hal = await bukaHalaman();
  const diminta: string[] = [];
  await hal.route('**/aset/*', (rute) => {
    const nama = new URL(rute.request().url()).pathname.split('/').at(-1)!;
    diminta.push(nama);
    return nama.startsWith('musik') ? rute.fulfill({ body: buatWav(3) }) : rute.fulfill({ status: 404 });
  });
  const hasil = await hal.evaluate(async () => {
    const { buatAudioAset } = await import('/game/runtime/kanvas/audio.ts');
    const gagal: unknown[] = [];
    const entri = (nama: string) => ({ ogg: `${nama}.ogg`, mp3: `${nama}.mp3`, db: 20, loop: { mulai: 1, akhir: 9 } });
    // The loop end of 9 lies beyond the three seconds of sound, so playback has to clamp it to the
    // length of the buffer.
    const tabel = { musik: entri('musik'), sepi: entri('sepi') };
    const audio = buatAudioAset({ folder: './aset/', tabel, gagal: (data) => gagal.push(data) });
    const ctx = new AudioContext();
    const awal = audio.putarSumberAudio(ctx, 'musik');
    // The second call comes while the first is still loading and gets the promise kept in the
    // cache, so both end with one buffer from one request.
    const [a, b] = await Promise.all([audio.muatBufferAudio(ctx, 'musik'), audio.muatBufferAudio(ctx, 'musik')]);
    await audio.muatBufferAudio(ctx, 'sepi');
    // A failed load is taken out of the cache, so this call fetches both formats again and reports
    // a second failure.
    await audio.muatBufferAudio(ctx, 'sepi');
    const mulai: unknown[] = [];
    // Records the arguments of start instead of playing, so the times can be compared exactly.
    AudioBufferSourceNode.prototype.start = (...arg) => void mulai.push(arg);
    // The entry's 20 dB and the -40 here make -20 dB, a gain of 0.1. The offset counts from the
    // loop start: 1 + 0.5 = 1.5, and with looping off 3 - 1.5 = 1.5 seconds are left to play.
    const main = audio.putarSumberAudio(ctx, 'musik', null, { loop: false, offset: 0.5, db: -40 })!;
    // Looping comes from the entry here, so start gets no duration, which would cut the loop
    // short.
    audio.putarSumberAudio(ctx, 'musik', null, { kapan: 7 });
    return { awal, sama: a === b && a !== null, gagal, mulai, gain: main.gain.gain.value.toFixed(3) };
  });
  expect(hasil).toEqual({
    awal: null,
    sama: true,
    gagal: Array(2).fill({ kunci: 'sepi', berkas: 'sepi.ogg', alasan: 'HTTP 404' }),
    mulai: [
      [0, 1.5, 1.5],
      [7, 1],
    ],
    gain: '0.100',
  });
  expect(diminta).toEqual(['musik.ogg', ...Array(2).fill(['sepi.ogg', 'sepi.mp3']).flat()]);
});

it('saves a canvas as a picture and as a film', async () => {
  const hal = await bukaHalaman();
  await hal.route('**/__simpan/*', (rute) => {
    // Drops the ten characters of "/__simpan/". The star in the route matches a single path
    // segment, so the slash in a/b.webp must arrive encoded.
    const nama = decodeURIComponent(new URL(rute.request().url()).pathname.slice(10));
    return nama === 'a/b.webp' ? rute.fulfill({ json: { nama } }) : rute.fulfill({ status: 403 });
  });
  const hasil = await hal.evaluate(async () => {
    const { kanvasKeBlob, rekamKanvas, simpanBerkas } = await import('/game/runtime/kanvas/simpan.ts');
    const { tulisTeksGradien } = await import('/game/runtime/kanvas/teks.ts');
    const kanvas = document.createElement('canvas');
    const ctx = kanvas.getContext('2d')!;
    // Keeps the canvas changing for as long as it is being recorded.
    const lukis = setInterval(() => {
      tulisTeksGradien(ctx, 'GAS', 10, 60, 60, ['#ff0', '#f00'], '#300', Math.random() * 9, true, '60px sans-serif');
    }, 30);
    const film = await rekamKanvas(kanvas, 1);
    clearInterval(lukis);
    const gambar = await kanvasKeBlob(kanvas);
    return {
      film: [film.type, film.size > 0],
      gambar: gambar?.type,
      simpan: await simpanBerkas('a/b.webp', gambar!),
      tolak: await simpanBerkas('x', gambar!).catch(String),
    };
  });
  expect(hasil).toEqual({
    film: ['video/webm', true],
    gambar: 'image/webp',
    simpan: { nama: 'a/b.webp' },
    tolak: 'Error: simpan x gagal: 403',
  });
});
