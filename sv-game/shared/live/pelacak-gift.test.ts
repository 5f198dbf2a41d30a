/*
 * Feeds the gift tracker reports with hand-set times in milliseconds, covering streaks, repeats,
 * take-backs and long lives. Each case needs its own tracker, since seen messages and running
 * counts persist between calls. A null means the report was dropped as a repeat; a run of 0 means
 * it brought nothing new.
 */
import { expect, it } from 'vitest';
import type { EventLive } from './event';
import { buatPelacakGift } from './pelacak-gift';

const user = { id: 'u1' } as EventLive['user'];
const gift = (repeat: number, lain: Partial<EventLive> = {}): EventLive => ({
  t: 'gift',
  user,
  giftId: 5655,
  repeat,
  streak: true,
  ...lain,
});
const runs = (daftar: [EventLive, number][]) => {
  const pelacak = buatPelacakGift();
  return daftar.map(([e, kini]) => pelacak.gift(e, kini)?.run ?? null);
};

it('counts each gift of a streak once', () => {
  const naik: [EventLive, number][] = [1, 3, 3, 7].map((n, i) => [gift(n), i * 100]);
  expect(runs(naik)).toEqual([1, 2, null, 4]);
  // With separate message ids both reports of 3 get through, and the second yields 3 - 3 = 0.
  expect(runs(naik.map(([e, t], i) => [{ ...e, msgId: `m${i}` }, t]))).toEqual([1, 2, 0, 4]);
});

it('counts a later streak and a later single gift anew, but not a report that came twice', () => {
  expect(
    runs([
      [gift(2), 0],
      [gift(5, { end: true }), 100],
      [gift(2), 6200],
      [gift(5), 6300],
    ]),
  ).toEqual([2, 3, 2, 3]);
  const satu = gift(1, { streak: false, end: true });
  expect(
    runs([
      [satu, 0],
      [{ ...satu }, 200],
      [{ ...satu }, 3_600_000],
    ]),
  ).toEqual([1, null, 1]);
});

it('takes events back, so that they may come again', () => {
  const pelacak = buatPelacakGift();
  const [a, b, c] = [gift(1), gift(4), gift(6)];
  for (const [i, e] of [a, b, c].entries()) pelacak.gift(e, i, true);
  // Undone newest first: c restores the count 4, then b restores 1, so c later counts 6 - 1 = 5.
  expect([...pelacak.batal([b, c]).values()]).toEqual([2, 1]);
  expect(pelacak.gift(c, 10)).toMatchObject({ run: 5, repeat: 6, first: false });
});

it('forgets the oldest message first, and none that is younger than asked for', () => {
  const chat = (i: number): EventLive => ({ t: 'chat', msgId: `c${i}` });
  // The 5001st message exceeds the default limit of 5000 when c0 is exactly 5000 ms old, so only
  // 5001 keeps it.
  for (const [dedupMs, lagi] of [
    [0, [false, true]],
    [5000, [false, true]],
    [5001, [false, false]],
  ] as const) {
    const pelacak = buatPelacakGift({ dedupMs });
    for (let i = 0; i <= 5000; i++) expect(pelacak.baru(chat(i), i)).toBe(true);
    expect([pelacak.baru(chat(1), 5000), pelacak.baru(chat(0), 5000)]).toEqual(lagi);
  }
});

it('takes an event as quickly late in a live as at its start', () => {
  const pelacak = buatPelacakGift({ dedupMs: 100_000 });
  for (let i = 0; i < 600_000; i++) pelacak.baru({ t: 'like', msgId: `${i}` }, i);
  // From message 100,000 on, each arrival drops one that is 100,000 ms old.
  expect(pelacak.ukuran().lihat).toBe(100_000);
}, 10_000);
