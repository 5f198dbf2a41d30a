import type { Saring } from '../lapis';
import { bentang, CUPLIK, RENIK, type Sinyal } from './sinyal';

/** Samples between two settings of a moving filter. */
const LANGKAH = 16;

/** A state-variable filter of 12 dB an octave, which stays stable however fast it is swept. */
export function saring(sinyal: Sinyal, { jenis, hz, q }: Saring): Sinyal {
  const hasil = new Float32Array(sinyal.length);
  const batas = typeof hz === 'number' ? [hz] : bentang(hz, sinyal.length, 'rasio');
  const redam = 1 / q;
  const [bawah, tengah, utuh] = { rendah: [1, 0, 0], pita: [0, redam, 0], tinggi: [-1, -redam, 1] }[jenis];
  let g = 0;
  let bagi = 0;
  let ingatPita = 0;
  let ingatRendah = 0;
  for (let i = 0; i < sinyal.length; i++) {
    if (i < batas.length && i % LANGKAH === 0) {
      g = Math.tan(Math.PI * Math.min(0.45, batas[i] / CUPLIK));
      bagi = 1 / (1 + g * (g + redam));
    }
    const pita = bagi * (ingatPita + g * (sinyal[i] + RENIK - ingatRendah));
    const rendah = ingatRendah + g * pita;
    ingatPita = 2 * pita - ingatPita + RENIK;
    ingatRendah = 2 * rendah - ingatRendah;
    hasil[i] = bawah * rendah + tengah * pita + utuh * sinyal[i];
  }
  return hasil;
}
