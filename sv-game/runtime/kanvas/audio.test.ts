/*
 * Checks with a fake decoder that turns bytes into text, so each result names the file it came
 * from.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { unduhAudio } from './audio';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('gives up a file whose connection stalls halfway and takes the next, and still gets it when it comes', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { baseURI: 'http://uji/' });
  // The Ogg answer arrives at once, but its body stays open until something is written and closed.
  const { readable: macet, writable } = new TransformStream();
  vi.stubGlobal('fetch', async (alamat: string) => new Response(alamat.endsWith('.ogg') ? macet : alamat));
  const ctx = { decodeAudioData: async (isi: ArrayBuffer) => new TextDecoder().decode(isi) };
  const terlambat = vi.fn();
  const bunyi = unduhAudio(ctx as never, './aset/', ['gong.ogg', 'gong.mp3'], terlambat);
  // Reaches the loader's time limit for one file, which moves it on to the MP3.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await bunyi).toBe('http://uji/aset/gong.mp3');
  expect(terlambat).not.toHaveBeenCalled();
  // Completes the abandoned body, which must now reach the late callback.
  await new Response('gong').body?.pipeTo(writable);
  await vi.waitFor(() => expect(terlambat).toHaveBeenCalledWith('gong'));
});
