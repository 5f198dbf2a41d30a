/*
 * Drives `pasangSentuh` with hand-made pointer events on bare event targets, without a DOM, and
 * reads the result from the shared `touch` flags. The steps build on each other: fingers left down
 * by one expectation are still down in the next.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { KonteksHud } from './konteks';
import { pasangSentuh } from './sentuh';

afterEach(() => void vi.unstubAllGlobals());

it('holds a pedal while any finger is on it, and not for one that has left unseen', () => {
  const halaman = new EventTarget();
  // The key alone counts, since `pasangSentuh` tests it with `in`; null is enough.
  vi.stubGlobal('window', { ontouchstart: null });
  vi.stubGlobal('location', { search: '' });
  vi.stubGlobal('addEventListener', halaman.addEventListener.bind(halaman));
  const pedal = { 'h-gas': new EventTarget(), 'h-rem': new EventTarget() };
  const classList = { add() {}, remove() {} };
  for (const tombol of Object.values(pedal)) Object.assign(tombol, { classList });
  const k = { mode: 'game', root: { classList }, el: (kelas: keyof typeof pedal) => pedal[kelas] };
  const touch = { gas: false, rem: false, kiri: false, kanan: false, jatuh: false };
  pasangSentuh(k as unknown as KonteksHud, { touch });
  const jari = (
    jenis: string,
    pointerId: number,
    isPrimary = true,
    kelas: keyof typeof pedal = 'h-gas',
    pointerType = 'touch',
  ) => {
    // These targets have no tree to bubble through, so page and pedal each get their own event,
    // the page first.
    for (const sasaran of [halaman, pedal[kelas]])
      sasaran.dispatchEvent(Object.assign(new Event(jenis), { pointerId, isPrimary, pointerType }));
    return touch.gas;
  };
  expect([jari('pointerdown', 1), jari('pointerdown', 2, false), jari('pointerup', 1)]).toEqual([true, true, true]);
  // Finger 2 never lifted, yet gas ends false: a new primary touch means no earlier one remains.
  expect([jari('pointerdown', 3), jari('pointerup', 3)]).toEqual([true, false]);
  // The page never hears that the finger has left the gas; the next one brakes.
  expect([jari('pointerdown', 4), jari('pointerdown', 5, true, 'h-rem'), touch.rem]).toEqual([true, false, true]);
  // A mouse beside the thumb.
  expect([jari('pointerdown', 6), jari('pointerdown', 1, true, 'h-rem', 'mouse')]).toEqual([true, true]);
});
