import { expect, it, vi } from 'vitest';
import { pasangSaklarSuara } from './kait-game';

it('wakes a muted game only when its switch is turned on', () => {
  const ctx = { state: 'running', suspend: vi.fn(async () => {}) };
  const sasaran = { siap: vi.fn(), ctx: ctx as unknown as AudioContext };
  const saklar = pasangSaklarSuara(sasaran, { mati: true });
  expect([sasaran.siap, ctx.suspend].map((f) => f.mock.calls.length)).toEqual([1, 1]);
  saklar.buka();
  expect(sasaran.siap).toHaveBeenCalledTimes(1);
  saklar.setSuara(true);
  saklar.buka();
  // One start at setup, one from `setSuara(true)` and one from `buka`.
  expect(sasaran.siap).toHaveBeenCalledTimes(3);
  // A closed context must not be suspended again, so the count stays at 1.
  ctx.state = 'closed';
  saklar.setSuara(false);
  expect(saklar.bisu).toBe(true);
  expect(ctx.suspend).toHaveBeenCalledTimes(1);
  expect(pasangSaklarSuara(null).bisu).toBe(false);
});
