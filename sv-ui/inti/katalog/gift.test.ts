/*
 * Checks how a gift is looked up in the service's list and the built-in one, and how loading
 * repeats until a list arrives. buka signs in before it hands out the functions, and fake timers
 * let the waits pass at once.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Id and price differ from the built-in Rose (id "rose", 1 coin), so a result shows which list it
 * came from.
 */
const ROSE = { id: '5655', name: 'Rose', coin: 2, img: 'https://g/rose.png' };

async function buka(gifts: unknown) {
  const dunia = bukaDuniaKontrol({ 'GET /v1/gifts': gifts });
  const token = await import('../api/token');
  token.simpanToken({ access: 'a' });
  return { ...dunia, ...token, ...(await import('../toko')), ...(await import('./gift')) };
}

it('finds a gift by id, then by name, in the service’s list before the built-in one', async () => {
  const { cariGift, cariGiftNama, daftarGift, ubahKeadaan } = await buka({});
  expect([cariGift('rose')?.coin, cariGift('5655'), daftarGift().length]).toEqual([1, null, 23]);
  ubahKeadaan({ gifts: [ROSE, { ...ROSE, id: '1' }] });
  // Both entries are called Rose; the first of them wins. The number 5655 is looked up as text.
  expect([cariGift(5655), cariGift(' ROSE ')?.id, cariGiftNama('rose')?.id, daftarGift().length]).toEqual([
    ROSE,
    '5655',
    '5655',
    2,
  ]);
  // "rose" is a built-in id, and ids are tried in both lists before any name, so the service's
  // Rose loses here.
  expect(cariGift('rose')?.id).toBe('rose');
  expect([cariGift(''), cariGift(null), cariGiftNama(' ')]).toEqual([null, null, null]);
});

describe('loading the list', () => {
  it('tries again ever more rarely until there is one', async () => {
    const { ambilKeadaan, apa, jawaban, muatDaftarGift } = await buka({ gifts: [] });
    muatDaftarGift();
    const saat: number[] = [];
    for (let detik = 0, lama = 0; detik <= 95; detik++) {
      await vi.advanceTimersByTimeAsync(detik ? 1000 : 0);
      if (apa().length > lama) saat.push(detik);
      lama = apa().length;
    }
    // The waits are 2, 4, 8 and 16 seconds, then 30 each time, because the doubled 32 is capped.
    expect(saat).toEqual([0, 2, 6, 14, 30, 60, 90]);
    jawaban['GET /v1/gifts'] = { gifts: [ROSE] };
    await vi.advanceTimersByTimeAsync(30_000);
    expect(ambilKeadaan().gifts).toEqual([ROSE]);

    jawaban['GET /v1/gifts'] = [500, {}];
    await muatDaftarGift();
    await vi.advanceTimersByTimeAsync(60_000);
    // Seven calls above, one that brought the list and one that failed. The failure keeps the old
    // list, so no retry follows.
    expect(apa()).toHaveLength(9);
  });

  it('stops when the account signs out', async () => {
    const { apa, hapusToken, muatDaftarGift } = await buka([500, {}]);
    await muatDaftarGift();
    hapusToken();
    await vi.advanceTimersByTimeAsync(60_000);
    expect(apa()).toEqual(['GET /v1/gifts']);
  });
});
