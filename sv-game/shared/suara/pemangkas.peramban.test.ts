/*
 * Measures what both soft clippers let through, by rendering small audio graphs offline inside a
 * page. The callbacks import the modules there and hand back plain numbers, on which the
 * expectations then rest.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('lets ordinary levels through as they are, and nothing up to full scale', async () => {
  const hal = await bukaHalaman();
  const keluar = await hal.evaluate(async () => {
    const { pasangPemangkas } = await import('/game/shared/suara/pemangkas.ts');
    const terdengar = async (offset: number) => {
      const ctx = new OfflineAudioContext(1, 256, 48_000);
      const sumber = new ConstantSourceNode(ctx, { offset });
      pasangPemangkas(sumber).connect(ctx.destination);
      sumber.start();
      return (await ctx.startRendering()).getChannelData(0)[200];
    };
    return Promise.all([0.1, -0.5, 1, -3].map(terdengar));
  });
  expect(keluar[0]).toBeCloseTo(0.1, 4);
  expect(keluar[1]).toBeCloseTo(-0.5, 4);
  // Past the bend at 0.6, an input of 1 gives 0.6 + 0.38 * tanh(0.4 / 0.38), about 0.90.
  expect(keluar[2]).toBeGreaterThan(0.85);
  // Beyond the range of 1.6 the curve holds its end value, so -3 gives about -0.976: louder than
  // what 1 gives, yet within the limit.
  expect(keluar[3]).toBeGreaterThan(-0.99);
  expect(keluar[3]).toBeLessThan(-keluar[2]);
});

it('keeps two loud desks of one page below full scale, and lets what is ordinary through exactly', async () => {
  const hal = await bukaHalaman();
  const [puncak, biasa] = await hal.evaluate(async () => {
    const { keluaranHalaman } = await import('/game/shared/suara/pemangkas.ts');
    const { buatMeja } = await import('/game/shared/suara/pemutar/meja.ts');
    // A page may lose its context and go on with another one.
    const lama = new AudioContext();
    buatMeja(lama, { bus: ['utama'] });
    await lama.close();
    const ctx = new OfflineAudioContext(1, 4800, 48_000);
    // Each desk alone stays below 0.98, but their sum could near 1.96; only the page's shared
    // clipper brings that under 1.
    for (let i = 0; i < 2; i++) {
      const sumber = new OscillatorNode(ctx);
      sumber.connect(new GainNode(ctx, { gain: 9 })).connect(buatMeja(ctx, { bus: ['utama'] }).bus.utama);
      sumber.start();
    }
    const keras = (await ctx.startRendering()).getChannelData(0);
    const lain = new OfflineAudioContext(1, 4800, 48_000);
    const nada = new OscillatorNode(lain);
    const turun = nada.connect(new GainNode(lain, { gain: 0.85 }));
    turun.connect(keluaranHalaman(lain));
    // This inverted copy cancels the direct tone, so the remainder is the clipper's error. A peak
    // of 0.85 lies below its bend at 0.9.
    turun.connect(new GainNode(lain, { gain: -1 })).connect(lain.destination);
    nada.start();
    const selisih = (await lain.startRendering()).getChannelData(0);
    return [keras, selisih].map((isi) => isi.reduce((a, b) => Math.max(a, Math.abs(b)), 0));
  });
  expect(puncak).toBeGreaterThan(0.9);
  expect(puncak).toBeLessThan(1);
  expect(biasa).toBeLessThan(1e-5);
});
