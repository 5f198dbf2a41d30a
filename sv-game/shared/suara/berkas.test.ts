/*
 * Tests the registry of sound files: which file wins, when it is fetched, when a failed one is
 * asked for again and how a test sound is played. Time, `fetch` and the audio context are fakes,
 * and each test imports the module anew, so nothing it remembers passes from one test to the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const berkas = (n: number) => `${String(n).padStart(24, '0')}.mp3`;
const diminta: string[] = [];
let suara: typeof import('./berkas');

/** An audio context as far as the registry uses one: a file decodes to a buffer that bears its address. */
function buatKonteks(state = 'suspended') {
  // One node serves as both source and gain, and `connect` returns it so that calls can be
  // chained.
  const simpul = { connect: () => simpul, gain: { value: 1 }, start: vi.fn(), stop: vi.fn() };
  return {
    state,
    currentTime: 5,
    resume: vi.fn(async () => {}),
    decodeAudioData: async (isi: unknown) => ({ duration: 45, isi }),
    createBufferSource: () => simpul,
    createGain: () => simpul,
    simpul,
  };
}
type Konteks = ReturnType<typeof buatKonteks>;
/**
 * Gives the address that the buffer was loaded from, or undefined while there is no buffer.
 */
const ambil = (ctx: Konteks, kunci: string) =>
  (suara.ambilBufferSuara(ctx as unknown as AudioContext, kunci) as { isi?: string } | null)?.isi;
/**
 * Advancing by zero still runs the timers that are due and lets pending promises settle.
 */
const tunggu = () => vi.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  vi.useFakeTimers();
  vi.resetModules();
  diminta.length = 0;
  vi.stubGlobal('fetch', async (alamat: string) => {
    diminta.push(alamat);
    // The body is the address itself, which the fake decoder passes on as `isi`; only file 404
    // fails.
    return { ok: !alamat.includes(berkas(404)), status: 404, arrayBuffer: async () => alamat };
  });
  suara = await import('./berkas');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pesanBawaan = { t: 'suara_bawaan', isi: { menang: { f: berkas(1) }, kalah: { f: berkas(2) } } };

it('prefers the streamer’s file to the default one and loads each only once', async () => {
  const ctx = buatKonteks();
  const dengar = vi.fn();
  suara.dengarBerkasSuara(dengar);
  suara.daftarkanKonteksAudio(ctx as unknown as AudioContext);
  expect(suara.terimaPesanSuara(pesanBawaan, 'https://a/')).toBe(true);
  suara.setGantiSuara({ menang: { s: 'file', f: berkas(3) }, gong: { s: 'lain', k: 'bel' } });
  expect(ambil(ctx, 'menang')).toBeUndefined();
  await tunggu();
  expect([ambil(ctx, 'menang'), ambil(ctx, 'kalah')]).toEqual([
    `https://a/media/${berkas(3)}`,
    `https://a/suara-bawaan/${berkas(2)}`,
  ]);
  expect(suara.adaBerkasSuara('gong')).toBe(false);
  // The same files again, with the base address now lacking its slash and "gong" gone, must cause
  // no new request and no call of the listener.
  const sebelum = [diminta.length, dengar.mock.calls.length];
  suara.terimaPesanSuara(pesanBawaan, 'https://a');
  suara.setGantiSuara({ menang: { s: 'file', f: berkas(3) } });
  expect([diminta.length, dengar.mock.calls.length]).toEqual(sebelum);
});

it('leaves the line to the page’s first pictures, though these are asked for later', async () => {
  const ctx = buatKonteks();
  suara.setGantiSuara({ menang: { s: 'file', f: berkas(3) } });
  ambil(ctx, 'menang');
  // The promise runs its callback at once, so `terlihat` is already the resolver when it is called
  // below.
  let terlihat = () => {};
  suara.dahulukanGambar(new Promise<void>((jadi) => (terlihat = jadi)));
  await tunggu();
  expect(diminta).toEqual([]);
  terlihat();
  await tunggu();
  expect(ambil(ctx, 'menang')).toContain(berkas(3));
});

it('asks for a missing file again after half a minute', async () => {
  const ctx = buatKonteks();
  suara.setGantiSuara({ menang: { s: 'file', f: berkas(404) } });
  // The file is asked for at 0, 29 and 30.5 seconds. Two requests in all mean that the one at 29
  // was held back; the last wait of 0 only lets the third settle.
  for (const jeda of [29_000, 1500, 0]) {
    expect(ambil(ctx, 'menang')).toBeUndefined();
    await vi.advanceTimersByTimeAsync(jeda);
  }
  expect(diminta).toHaveLength(2);
});

it('plays a test through the game’s context, but does not wake a muted game', async () => {
  const putar = vi.fn(async () => {});
  // A plain function, because an arrow function cannot be called with `new`.
  const audio = vi.fn(function (this: object, alamat: string) {
    Object.assign(this, { alamat, play: putar });
  });
  vi.stubGlobal('Audio', audio);
  const coba = { t: 'suara_coba', f: berkas(7) };
  expect(suara.terimaPesanSuara(coba, 'https://a')).toBe(true);
  expect(audio).toHaveBeenLastCalledWith(`https://a/suara-bawaan/${berkas(7)}`);

  const ctx = buatKonteks();
  suara.daftarkanKonteksAudio(ctx as unknown as AudioContext);
  suara.terimaPesanSuara(coba);
  await tunggu();
  expect(ctx.resume).toHaveBeenCalledTimes(1);
  // The clock stands at 5, so the sound is stopped after 20.05 seconds, well before the 45 of the
  // buffer are over.
  expect(ctx.simpul.stop).toHaveBeenCalledWith(25.05);

  suara.aturBisuSuara(true);
  suara.terimaPesanSuara(coba);
  await tunggu();
  expect(ctx.resume).toHaveBeenCalledTimes(1);
  // The first play came before any context was registered, the second while muted: both go through
  // `Audio`, and `resume` stays at one call.
  expect(putar).toHaveBeenCalledTimes(2);
  expect(suara.terimaPesanSuara({ t: 'suara_coba', f: '../x.mp3' })).toBe(false);
});
