import { rendah, tinggi } from '../lapis';
import { saring } from './saring';
import { CUPLIK, keCuplik, type Sinyal } from './sinyal';

// Delays in samples, without a common factor, so that their echoes never fall together.
const PANTULAN = [1123, 1277, 1361, 1493, 1619, 1777];
const PEMBAUR = [557, 337, 223];
const BEDA_KANAL = 46;
/** Share of the highs that an echo keeps. */
const TERANG = 0.7;

/** What a room that rings for `lama` seconds adds to a signal, about as loud as the signal. Each side has its own. */
export function gaung(kering: Sinyal, lama: number, sisi: number): Sinyal {
  const masuk = new Float32Array(kering.length + keCuplik(lama));
  masuk.set(saring(saring(kering, tinggi(220)), rendah(6000)));
  const hasil = new Float32Array(masuk.length);
  for (const dasar of PANTULAN) {
    const tunda = new Float32Array(dasar + sisi * BEDA_KANAL);
    const balik = 0.001 ** (tunda.length / CUPLIK / lama);
    const bobot = Math.sqrt((1 - balik ** 2) / PANTULAN.length);
    for (let i = 0, j = 0, tumpul = 0; i < masuk.length; i++, j = j + 1 === tunda.length ? 0 : j + 1) {
      hasil[i] += tunda[j] * bobot;
      tumpul += TERANG * (tunda[j] - tumpul);
      tunda[j] = masuk[i] + tumpul * balik + 1e-15;
    }
  }
  for (const panjang of PEMBAUR) {
    const tunda = new Float32Array(panjang + sisi * BEDA_KANAL);
    for (let i = 0, j = 0; i < hasil.length; i++, j = j + 1 === tunda.length ? 0 : j + 1) {
      const lalu = tunda[j];
      tunda[j] = hasil[i] + 0.6 * lalu;
      hasil[i] = lalu - 0.6 * tunda[j];
    }
  }
  return hasil;
}
