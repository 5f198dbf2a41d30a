import { keCuplik, type Sinyal } from './sinyal';

/** Seconds in which the gain may fall from 1 to 0 ahead of a peak, and rise again behind it. */
const TURUN = 0.003;
const NAIK = 0.08;

/** Multiplies in place, ducking smoothly wherever a peak would pass `langit`. In a loop the end leads to the start. */
export function batasi(kanal: readonly Sinyal[], gain: number, langit: number, berulang: boolean): void {
  const n = kanal[0].length;
  const boleh = new Float32Array(n).fill(1);
  for (const sinyal of kanal) {
    for (let i = 0; i < n; i++) boleh[i] = Math.min(boleh[i], langit / (Math.abs(sinyal[i]) * gain));
  }
  const [turun, naik] = [1 / keCuplik(TURUN), 1 / keCuplik(NAIK)];
  const ujung = berulang ? n + keCuplik(NAIK) : n;
  for (let i = 1; i < ujung; i++) boleh[i % n] = Math.min(boleh[i % n], boleh[(i - 1) % n] + naik);
  for (let i = ujung - 2; i >= 0; i--) boleh[i % n] = Math.min(boleh[i % n], boleh[(i + 1) % n] + turun);
  for (const sinyal of kanal) for (let i = 0; i < n; i++) sinyal[i] *= gain * boleh[i];
}
