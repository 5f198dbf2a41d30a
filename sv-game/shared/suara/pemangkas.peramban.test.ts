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
  expect(keluar[2]).toBeGreaterThan(0.85);
  expect(keluar[3]).toBeGreaterThan(-0.99);
  expect(keluar[3]).toBeLessThan(-keluar[2]);
});
