import { afterEach, expect, it, vi } from 'vitest';
import { unduhAudio } from './audio';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('gives up a file whose connection stalls halfway, and takes the next', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { baseURI: 'http://uji/' });
  vi.stubGlobal('fetch', async (alamat: string) =>
    alamat.endsWith('.ogg') ? new Response(new ReadableStream()) : new Response(alamat),
  );
  const ctx = { decodeAudioData: async (isi: ArrayBuffer) => new TextDecoder().decode(isi) };
  const bunyi = unduhAudio(ctx as never, './aset/', ['gong.ogg', 'gong.mp3']);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await bunyi).toBe('http://uji/aset/gong.mp3');
});
