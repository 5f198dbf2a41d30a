/*
 * Checks the visual half of the game's state and the small helpers that draw from it: what a reset
 * keeps, which timers run, how the clock reads and where the rival stands. Each state is built
 * anew from the race's, the scene's and the page's fields, so no test sees another's changes.
 */
import { expect, it } from 'vitest';
import { jalankanAcaraVisualLomba, presetKualitasLomba, teksWaktuLomba } from '../mesin/pentas';
import { halamanLombaAwal } from '../mesin/pentas/keadaan';
import { keadaanIntiKualibelanga } from './inti';
import { type KeadaanKualibelanga, resetVisualKualibelanga, visualKualibelangaAwal } from './keadaan';
import { RUPA_KUALIBELANGA } from './rupa';
import { sainganDiLuar, xSaingan } from './saingan';

const buatKeadaan = (): KeadaanKualibelanga => ({
  ...keadaanIntiKualibelanga({}),
  ...visualKualibelangaAwal(),
  ...halamanLombaAwal('tinggi'),
});

it('clears the scene and leaves the race and the quality alone', () => {
  const keadaan = Object.assign(buatKeadaan(), { gap: 12, getar: 1 });
  resetVisualKualibelanga({ keadaan });
  expect(keadaan).toMatchObject({ gap: 12, getar: 0, kualitas: 2 });
  // Both sets of fields are spread into one object, so a shared key would let a reset overwrite
  // the race.
  expect(Object.keys(visualKualibelangaAwal()).filter((kunci) => kunci in keadaanIntiKualibelanga({}))).toEqual([]);
  expect(presetKualitasLomba({ keadaan: { kualitas: 7 }, rupa: RUPA_KUALIBELANGA }).nama).toBe('sedang');
});

it('runs the visual timers that are due, the earliest first', () => {
  const keadaan = Object.assign(buatKeadaan(), { now: 0.3 });
  const urutan: number[] = [];
  // 0.1 + 0.2 is a hair above 0.3 in floating point, yet must count as due at 0.3.
  for (const t of [0.1 + 0.2, 5, 0.1]) keadaan.acaraV.push({ t, fn: () => urutan.push(t) });
  jalankanAcaraVisualLomba({ keadaan });
  expect([urutan, keadaan.acaraV.length]).toEqual([[0.1, 0.1 + 0.2], 1]);
});

it('writes the clock', () => {
  // Part seconds round up, so 61.2 reads 1:02, but an excess of 1e-12 must not add a second.
  expect([61.2, 60 + 1e-12, 0, -3].map(teksWaktuLomba)).toEqual(['1:02', '1:00', '0:00', '0:00']);
});

it.each([
  [0, 400, false],
  [10, 286, false],
  [-10, 514, false],
  [159, 214, false],
  [1e6, 108, true],
  [-875, 650, false],
  [-890, 650, true],
])('places the rival for a gap of %s m', (gap, x, diLuar) => {
  expect([Math.round(xSaingan(gap)), sainganDiLuar(gap)]).toEqual([x, diLuar]);
});
