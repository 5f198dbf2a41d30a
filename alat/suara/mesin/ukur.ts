import { CUPLIK, ikut, keCuplik, RENIK, type Sinyal, tambahkan } from './sinyal';

/** Seconds of one value of a power curve. */
export const BLOK = 0.005;
const IKUT = { gemuruh: ikut(70), tumpul: ikut(1500) };

/** Power by block, weighted about as loudness meters do: no rumble, and 4 dB more above 1.5 kHz. */
export function kurvaDaya(kanal: readonly Sinyal[]): Float64Array {
  const hasil = new Float64Array(Math.ceil(kanal[0].length / (BLOK * CUPLIK)));
  for (const sinyal of kanal) {
    let gemuruh = 0;
    let tumpul = 0;
    for (let blok = 0; blok < hasil.length; blok++) {
      const akhir = Math.min(sinyal.length, keCuplik((blok + 1) * BLOK));
      let jumlah = 0;
      for (let i = keCuplik(blok * BLOK); i < akhir; i++) {
        gemuruh += IKUT.gemuruh * (sinyal[i] + RENIK - gemuruh);
        tumpul += IKUT.tumpul * (sinyal[i] + RENIK - tumpul);
        const berbobot = sinyal[i] - gemuruh + 0.8 * (sinyal[i] - tumpul);
        jumlah += berbobot * berbobot;
      }
      hasil[blok] += jumlah / (BLOK * CUPLIK * kanal.length);
    }
  }
  return hasil;
}

/** Loudness in decibels under full scale between two times. */
export function kerasAntara(daya: Float64Array, dari: number, sampai: number): number {
  const [awal, akhir] = [dari, sampai].map((t) => Math.max(0, Math.round(t / BLOK)));
  return 10 * Math.log10(daya.subarray(awal, akhir).reduce((a, b) => a + b, 0) / Math.max(1, akhir - awal));
}

/** Loudness of the loudest stretch of `jendela` seconds. */
export function terkeras(daya: Float64Array, jendela: number): number {
  const lebar = Math.round(jendela / BLOK);
  let [jumlah, maks] = [0, 0];
  for (let i = 0; i < daya.length; i++) {
    jumlah += daya[i] - (i >= lebar ? daya[i - lebar] : 0);
    maks = Math.max(maks, jumlah);
  }
  return 10 * Math.log10(maks / lebar);
}

/** How loud a cue is heard: a loop by its mean, a single sound by its loudest tenth of a second. */
export function kerasCue(kanal: readonly Sinyal[], berulang: boolean): number {
  const daya = kurvaDaya(kanal);
  return berulang ? kerasAntara(daya, 0, daya.length * BLOK) : terkeras(daya, 0.1);
}

export function keMono(kanal: readonly Sinyal[]): Sinyal {
  const hasil = new Float32Array(kanal[0].length);
  for (const sinyal of kanal) tambahkan(hasil, sinyal, 0, 1 / kanal.length);
  return hasil;
}
