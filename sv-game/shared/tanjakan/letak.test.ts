/*
 * Checks where the HUD widgets and canvas elements end up once a stored overlay has been cleaned.
 * Overlays go through `bersihkanOverlayTanjakan` first, and the readers then choose between the
 * stored place and the view's default. The remaining cases check the shifts for reserved screen
 * space and the host's stopping point.
 */
import { describe, expect, it } from 'vitest';
import { ambilElemenBaru, ambilLetakWidget, geserRuangAtas, geserRuangSisi, labelWidget } from './bawaan';
import { bersihkanOverlayTanjakan } from './setelan';
import { hitungBerhentiHost } from './tabel-25d';

it("a widget stands where the streamer put it, else at the view's default", () => {
  const overlay = bersihkanOverlayTanjakan({ letak: { tegak: { win: { x: 0.5 } } } });
  expect(ambilLetakWidget(overlay, 'tegak', 'win')).toMatchObject({ x: 0.5, y: 0.095 });
  // The place was stored under `letak`, which only the 3D view reads, so both canvas views still
  // give their own defaults.
  expect(ambilLetakWidget(overlay, 'tegak', 'win', '2d')).toEqual({ x: 0.43, y: 0.095, s: 1 });
  expect(ambilLetakWidget(overlay, 'tegak', 'win', '2.5d')).toEqual({ x: 0.015, y: 0.095, s: 1 });
  expect(ambilLetakWidget(null, 'datar', 'tengah', '2d')).toEqual({ x: 0.014, y: 0.415, s: 0.45 });
  expect([labelWidget('tembok', '2.5d'), labelWidget('tembok')]).toEqual(['HP portal', 'HP tembok']);
});

it('a stored place stays, unless it was only the former default', () => {
  const lama = {
    tengah: { x: 0.15, y: 0.438, s: 1 },
    laju: { x: 0.354, y: 0.842, s: 1.18 },
    ronde: { x: 0.022, y: 0.122, s: 0.85 },
  };
  const { tegak } = bersihkanOverlayTanjakan({ letak: { tegak: lama } }).letak;
  // `tengah` differs from the former default in y and stays. `laju` comes back at a new place, and
  // `ronde` is dropped, so it falls to the view's default.
  expect(tegak).toEqual({ tengah: lama.tengah, laju: { x: 0.546, y: 0.745, s: 1.37 } });
});

describe('space kept free for the live app', () => {
  it.each([
    [20, 'atas', 0.3, 0.105],
    [20, 'atas', 0.6, 0],
    [5, 'atas', 0.3, 0],
    [20, 'kiri', 0.3, 0],
  ] as const)('%d %% at "%s" moves y %d down by %d', (ruangAtas, ruangSisi, y, geser) => {
    expect(geserRuangAtas({ ruangAtas, ruangSisi }, y)).toBeCloseTo(geser);
  });

  // With 20 % reserved on the right, a widget at 0.7 with width 0.2 ends at 0.9 and moves back 0.1
  // to end at 0.8. The one at 0.05 with width 0.95 would need 0.2, but stops at the left edge
  // after 0.05.
  it.each([
    ['kiri', 0.1, 0.3, 0.1],
    ['kiri', 0.25, 0.3, 0],
    ['kanan', 0.7, 0.2, -0.1],
    ['kanan', 0.05, 0.95, -0.05],
    ['atas', 0.1, 0.3, 0],
  ] as const)('at "%s" moves x %d, w %d by %d', (ruangSisi, x, w, geser) => {
    expect(geserRuangSisi({ ruangAtas: 20, ruangSisi }, x, w)).toBeCloseTo(geser);
  });
});

it("a canvas element takes the view's offset until it is placed by hand", () => {
  const y = (overlay: Parameters<typeof ambilElemenBaru>[0], tampilan: string) =>
    ambilElemenBaru(overlay, 'pita', tampilan).y;
  const ditaruh = bersihkanOverlayTanjakan({ baru: { pita: { y: 0.1 }, top3: { on2d: true } } });
  expect([y(null, '2d'), y(ditaruh, '2d'), y(ditaruh, '2.5d')]).toEqual([0.46, 0.1, 0.1]);
  const top3 = (overlay: typeof ditaruh | null, tampilan: string) => ambilElemenBaru(overlay, 'top3', tampilan).on;
  expect([top3(null, '2d'), top3(ditaruh, '2d'), top3(null, '2.5d')]).toEqual([false, true, true]);
});

it("the host stops short of the road's end", () => {
  // An explicit `ujung` outranks `finish`: the stop lies 2.1 short of 1016, even with `finish` at
  // 5.
  for (const lintasan of [{ ujung: 1016, finish: 5 }, { finish: 1000 }, null]) {
    expect(hitungBerhentiHost(lintasan)).toBeCloseTo(1013.9);
  }
});
