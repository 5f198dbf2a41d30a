/*
 * Runs the siren and music schedulers against a fake audio graph whose nodes only record when they
 * are started. The audio clock `jam` and the faked timers are separate, so that `lewat` can move
 * them together or let the audio clock run ahead alone.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { GrafikSuara } from './grafik';
import { buatMusik, buatSirine } from './penjadwal';
import { cleanSetelanSuara } from './setelan';

/** Start times on the audio clock, each once. */
let mulai: Set<number>;
let jam: number;
let volume = cleanSetelanSuara({});

const param = { value: 0, setValueAtTime: () => {}, exponentialRampToValueAtTime: () => {} };
function simpul() {
  const satu = {
    gain: param,
    frequency: param,
    detune: param,
    Q: param,
    connect: (ke: unknown) => ke,
    start: (t: number) => void mulai.add(Math.round(t * 1000) / 1000),
    stop: () => {},
  };
  return satu;
}
const ctx = {
  get currentTime() {
    return jam;
  },
  createOscillator: simpul,
  createGain: simpul,
  createBiquadFilter: simpul,
  createBufferSource: simpul,
};
const grafik = { ctx, derau: { duration: 2 }, saluran: simpul } as unknown as GrafikSuara;
const keadaan = { grafik: () => grafik, berjalan: () => true, volume: () => volume };

/** Lets both clocks run; `tersendat` holds the timers back, as a hidden page does. */
function lewat(detik: number, tersendat = false) {
  mulai.clear();
  if (tersendat) jam += detik;
  else {
    // Steps of 100 ms match the tickers' interval, and the clock moves first so that each tick
    // reads the new time.
    for (let i = 0; i < detik * 10; i++) {
      jam += 0.1;
      vi.advanceTimersByTime(100);
    }
  }
  return [...mulai].sort((a, b) => a - b);
}
const jeda = (saat: number[]) => new Set(saat.slice(1).map((t, i) => (t - saat[i]).toFixed(2)));

beforeEach(() => {
  vi.useFakeTimers();
  mulai = new Set();
  jam = 5;
  volume = cleanSetelanSuara({});
});
afterEach(() => vi.useRealTimers());

it('schedules sirens ahead of the audio clock while their vehicles are there', () => {
  const sirine = buatSirine(keadaan);
  // `constructor` is a name that every plain object inherits; it must not count as a vehicle.
  expect(sirine.tuntut({ jet: 2, constructor: 1 })).toBe(true);
  sirine.mulai();
  expect(jeda(lewat(6))).toEqual(new Set(['0.60']));
  expect(sirine.tuntut({ constructor: 1 })).toBe(false);
  expect(lewat(2)).toEqual([]);
  sirine.coba('ambulans', 3);
  // `jam` is read after the nine seconds have passed. The trial ends at 3 s, and the lookahead of
  // 0.3 s may still place starts slightly later.
  expect(lewat(9).at(-1)).toBeLessThan(jam - 9 + 3.5);
  volume = cleanSetelanSuara({ ganti: { 'sirine:jet': { v: 0 } } });
  sirine.tuntut({ jet: 1 });
  expect(lewat(2)).toEqual([]);
});

it('keeps the music’s beat and leaves out what a sleeping page has missed', () => {
  const musik = buatMusik(keadaan);
  musik(true, 1);
  const awal = lewat(4);
  // A beat lasts 30 / 118, about 0.2542 s; with starts rounded to milliseconds, gaps of 0.254 or
  // 0.255 print as either value.
  expect(jeda(awal)).toEqual(new Set(['0.25', '0.26']));
  lewat(30, true);
  const lanjut = lewat(1);
  expect(lanjut[0]).toBeGreaterThanOrEqual(jam - 1);
  // Beats between the first start and the first after the pause: a whole number if the grid was
  // kept, give or take the rounding.
  const ketuk = (lanjut[0] - awal[0]) / (30 / 118);
  expect(Math.abs(ketuk - Math.round(ketuk))).toBeLessThan(0.02);
  musik(false);
  expect(lewat(2)).toEqual([]);
});
