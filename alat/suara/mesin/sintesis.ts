/*
 * Computes the raw sources: tones, hiss, voices and struck bodies. Tones and voices start from a
 * pitch path in cycles a sample; its steps add up to a phase from 0 to 1 that picks the waveform's
 * value, while the step's size sets how widely a sawtooth's jump is rounded. Voices then pass
 * through resonances, and struck bodies are sums of fading sines. Hiss and voices draw from the
 * caller's random generator, so the order of calls changes what they give.
 */
import type { Acak } from '../../../sv-game/shared/acak';
import { type Ketuk, type Nada, pita, type Vokal } from '../lapis';
import { saring } from './saring';
import { bentang, CUPLIK, keCuplik, PUTARAN, type Sinyal, tambahkan } from './sinyal';

/** The pitch at every sample, in cycles a sample. */
function jalurNada({ lama, hz, ayun }: Nada | Vokal): Sinyal {
  const n = keCuplik(lama);
  const jalur = bentang(hz, n, 'rasio').map((nilai) => nilai / CUPLIK);
  if (!ayun) return jalur;
  const [cepat, dalam] = [bentang(ayun[0], n, 'rasio'), bentang(ayun[1], n)];
  for (let i = 0, fase = 0; i < n; fase += cepat[i++] / CUPLIK) {
    // The depth is in semitones: 1 swings 440 Hz between about 415 and 466.
    jalur[i] *= 2 ** ((dalam[i] * Math.sin(PUTARAN * fase)) / 12);
  }
  return jalur;
}

/** A sawtooth with its jump rounded off, so that no overtones fold back as whistles. */
function gergaji(fase: number, langkah: number): number {
  // Within one step of the jump the line is bent so that both ends meet at 0.
  const lurus = 2 * fase - 1;
  if (fase < langkah) return lurus + (1 - fase / langkah) ** 2;
  return fase > 1 - langkah ? lurus - (1 + (fase - 1) / langkah) ** 2 : lurus;
}

const GELOMBANG = {
  sinus: (fase: number) => Math.sin(PUTARAN * fase),
  segitiga: (fase: number) => 1 - 4 * Math.abs(((fase + 0.25) % 1) - 0.5),
  gergaji,
  // Two sawtooths half a cycle apart leave -1 in the first half and 1 in the second, with both
  // jumps rounded.
  kotak: (fase: number, langkah: number) => gergaji(fase, langkah) - gergaji((fase + 0.5) % 1, langkah),
};

export function buatNada(nada: Nada): Sinyal {
  const gelombang = GELOMBANG[nada.bentuk ?? 'sinus'];
  let fase = 0;
  return jalurNada(nada).map((langkah) => {
    fase = (fase + langkah) % 1;
    return gelombang(fase, langkah);
  });
}

export const buatDesis = (lama: number, acak: Acak): Sinyal =>
  new Float32Array(keCuplik(lama)).map(() => 2 * acak() - 1);

/** Vocal folds: no two periods are alike, and in a hoarse voice every second one is weaker. */
function pitaSuara(vokal: Vokal, acak: Acak): Sinyal {
  const { napas = 0.05, serak = 0 } = vokal;
  let [fase, goyah, kuat, genap] = [0, 0, 1, false];
  return jalurNada(vokal).map((dasar) => {
    const langkah = dasar * (1 + goyah);
    fase += langkah;
    if (fase >= 1) {
      fase -= 1;
      genap = !genap;
      // Drawn once a period and carrying over 0.7 of the last value, so the pitch wanders instead
      // of jumping.
      goyah = 0.7 * goyah + (acak() - 0.5) * (0.012 + 0.09 * serak);
      kuat = 1 - serak * (0.5 * Number(genap) + 0.5 * acak());
    }
    return gergaji(fase, langkah) * kuat * (1 - napas) + (2 * acak() - 1) * napas * (0.6 + fase);
  });
}

export function buatVokal(vokal: Vokal, acak: Acak): Sinyal {
  const sumber = pitaSuara(vokal, acak);
  const hasil = new Float32Array(sumber.length);
  // Neighbouring resonances are added with opposite signs, or they would cancel between their peaks.
  for (const [i, hz] of vokal.forman.entries()) tambahkan(hasil, saring(sumber, pita(hz, 4 + 2.5 * i)), 0, (-1) ** i);
  return hasil;
}

export function buatKetuk({ lama, hz, moda }: Ketuk): Sinyal {
  const hasil = new Float32Array(keCuplik(lama));
  for (const [rasio, kuat, umur] of moda) {
    // Partials above 14400 Hz are left out, short of the 16000 Hz where they would fold back.
    if (hz * rasio > 0.45 * CUPLIK) continue;
    const sudut = (PUTARAN * hz * rasio) / CUPLIK;
    // `umur` is the share of the length in which a partial falls to a thousandth: 0.2 of one
    // second is 6400 samples.
    const susut = 0.001 ** (1 / (hasil.length * umur));
    // At 1.5 times that span the partial is 90 dB down, and the rest is not computed.
    const n = Math.min(hasil.length, 1.5 * hasil.length * umur);
    for (let i = 0, besar = kuat; i < n; i++, besar *= susut) hasil[i] += besar * Math.sin(sudut * i);
  }
  return hasil;
}
