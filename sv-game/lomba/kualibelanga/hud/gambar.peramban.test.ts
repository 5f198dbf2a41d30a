import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('names both givers of two splashes on lines of their own, and cuts a name that cannot be read', async () => {
  const hal = await bukaHalaman();
  const baris = await hal.evaluate(async () => {
    const { buatPentasKualibelanga } = await import('/game/lomba/kualibelanga/pentas.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const Hud = await import('/game/lomba/kualibelanga/hud/index.ts');
    const pentas = buatPentasKualibelanga({ kanvas: document.createElement('canvas') });
    const { ctx, inti } = pentas.konteks;
    Hud.dengarGiftKartuLomba(pentas);
    inti.paksaFase('main');
    inti.terimaGift({ kind: 'maju5', n: 2, by: 'Ani' });
    inti.terimaGift({ kind: 'maju5', n: 1, by: 'Wulandari '.repeat(6) });
    Hud.langkahAntreanKartuLomba(pentas, 1);
    const ditulis = new Map<string, { y: number; lebar: number }>();
    ctx.fillText = (teks) => void ditulis.set(teks, { y: ctx.getTransform().f, lebar: ctx.measureText(teks).width });
    tanpaCacheTeksLomba(() => Hud.gambarSplashBesarLomba(pentas));
    return [...ditulis].map(([teks, letak]) => ({ teks, ...letak }));
  });
  expect(baris.map(({ teks }) => teks)).toEqual([
    'Ani ×2 · Komodo Kilat',
    'Tim KUALI +900 m',
    expect.stringMatching(/^Wulandari .*… · Komodo Kilat$/),
    'Tim KUALI +450 m',
  ]);
  expect(baris[2].y - baris[0].y).toBeGreaterThan(68);
  expect(baris[2].lebar).toBeLessThan(400);
  expect(hal.galat).toEqual([]);
});
