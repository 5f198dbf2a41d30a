import { CUPLIK, ikut, keCuplik, RENIK, type Sinyal } from './sinyal';

// Delays in samples, without a common factor, so that their echoes never fall together.
const PANTULAN = [811, 929, 1013, 1103, 1201, 1301];
const PEMBAUR = [401, 251, 163];
const BEDA_KANAL = 34;
/** Share of the highs that an echo keeps. */
const TERANG = 0.75;
/** Low notes stay dry, or the room would muddy them. */
const IKUT_RENDAH = ikut(300);

/** What a room that rings for `lama` seconds adds to a signal, about as loud as the signal. Each side has its own. */
export function gaung(kering: Sinyal, lama: number, sisi: number): Sinyal {
  const masuk = new Float32Array(kering.length + keCuplik(lama));
  for (let i = 0, rendah = 0; i < kering.length; i++) {
    rendah += IKUT_RENDAH * (kering[i] + RENIK - rendah);
    masuk[i] = kering[i] - rendah;
  }
  const hasil = new Float32Array(masuk.length);
  for (const dasar of PANTULAN) {
    const tunda = new Float32Array(dasar + sisi * BEDA_KANAL);
    const balik = 0.001 ** (tunda.length / CUPLIK / lama);
    const bobot = Math.sqrt((1 - balik ** 2) / PANTULAN.length);
    for (let i = 0, j = 0, tumpul = 0; i < masuk.length; i++, j = j + 1 === tunda.length ? 0 : j + 1) {
      hasil[i] += tunda[j] * bobot;
      tumpul += TERANG * (tunda[j] - tumpul);
      tunda[j] = masuk[i] + tumpul * balik + RENIK;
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
