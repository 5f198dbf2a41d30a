import type { Kurva } from '../lapis';

/** Samples a second: all that a broadcast carries, for a quarter less work than the usual rate. */
export const CUPLIK = 32_000;
export const PUTARAN = 2 * Math.PI;

/** Added to what feeds back, it keeps a silent stretch out of the slow range of tiny numbers. */
export const RENIK = 1e-15;

export type Sinyal = Float32Array;

export const keCuplik = (detik: number): number => Math.round(detik * CUPLIK);
export const dariDb = (db: number): number => 10 ** (db / 20);
export const keDb = (faktor: number): number => 20 * Math.log10(faktor);
/** The share by which a gentle low-pass at `hz` follows its input in one sample. */
export const ikut = (hz: number): number => 1 - Math.exp((-PUTARAN * hz) / CUPLIK);

/** A curve as one value a sample. Pitches glide by ratio, as the ear hears them. */
export function bentang(kurva: Kurva, n: number, cara: 'lurus' | 'rasio' = 'lurus'): Sinyal {
  const hasil = new Float32Array(n);
  if (typeof kurva === 'number') return hasil.fill(kurva);
  const titik = kurva.map((isi, i) =>
    typeof isi === 'number' ? [Math.round((i * n) / (kurva.length - 1 || 1)), isi] : [keCuplik(isi[0]), isi[1]],
  );
  let [dari, nilai] = [0, titik[0][1]];
  for (const [sampai, tujuan] of titik) {
    const tambah = cara === 'lurus' ? (tujuan - nilai) / (sampai - dari) : 0;
    const kali = cara === 'rasio' ? (tujuan / nilai) ** (1 / (sampai - dari)) : 1;
    for (let i = dari; i < Math.min(n, sampai); i++) {
      hasil[i] = nilai;
      nilai = nilai * kali + tambah;
    }
    [dari, nilai] = [sampai, tujuan];
  }
  return hasil.fill(nilai, dari);
}

/** Adds a signal into another, from the sample `mulai` on. */
export function tambahkan(tujuan: Sinyal, sumber: Sinyal, mulai = 0, gain = 1): void {
  const n = Math.min(sumber.length, tujuan.length - mulai);
  for (let i = 0; i < n; i++) tujuan[mulai + i] += sumber[i] * gain;
}

export interface Potongan {
  sinyal: Sinyal;
  mulai: number;
  gain: number;
}

export function campur(potongan: readonly Potongan[]): Sinyal {
  const hasil = new Float32Array(potongan.reduce((n, { sinyal, mulai }) => Math.max(n, mulai + sinyal.length), 0));
  for (const { sinyal, mulai, gain } of potongan) tambahkan(hasil, sinyal, mulai, gain);
  return hasil;
}

/** Plays a signal at another speed; a curve runs over the signal's own length. */
export function ubahLaju(sinyal: Sinyal, laju: Kurva): Sinyal {
  if (laju === 1) return sinyal;
  const langkah = bentang(laju, sinyal.length, 'rasio');
  const hasil = new Float32Array(Math.ceil(sinyal.length / langkah.reduce((a, b) => Math.min(a, b), Infinity)));
  let n = 0;
  for (let letak = 0; letak < sinyal.length - 1; n++) {
    const i = Math.floor(letak);
    hasil[n] = sinyal[i] + (sinyal[i + 1] - sinyal[i]) * (letak - i);
    letak += langkah[i];
  }
  return hasil.subarray(0, n);
}

/** Fades the two ends in place, so that neither clicks. */
export function haluskanTepi(sinyal: Sinyal, awal: number, akhir: number): Sinyal {
  const [naik, turun] = [awal, akhir].map((detik) => Math.min(keCuplik(detik), sinyal.length));
  for (let i = 0; i < naik; i++) sinyal[i] *= i / naik;
  for (let i = 0; i < turun; i++) sinyal[sinyal.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / turun);
  return sinyal;
}

export function puncak(sinyal: Sinyal): number {
  let maks = 0;
  for (let i = 0; i < sinyal.length; i++) maks = Math.max(maks, Math.abs(sinyal[i]));
  return maks;
}
