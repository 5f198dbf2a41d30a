import { jepit } from '../../../sv-game/shared/bersih/saring';
import { dekodeAudio } from '../../../sv-game/shared/suara/berkas';
import type { EfekSuara } from './daftar-suara';
import { LAJU_SAMPEL_TTS, olahEfekSuara } from './efek';
import { kodekanWav } from './wav';

/** Speech that is ready to be played. */
export interface KlipBacaan {
  /** Object URL; whoever holds the clip releases it. */
  url: string;
  /** Playback rate. */
  laju: number;
  /** Seconds at that rate. */
  detik: number;
}

export const lepasKlip = ({ url }: KlipBacaan): void => URL.revokeObjectURL(url);

let pengurai: OfflineAudioContext | undefined;

/** The first channel of all pieces, one after the other. */
async function gabungAudioTts(potongan: readonly (ArrayBuffer | Uint8Array)[]): Promise<AudioBuffer> {
  pengurai ??= new OfflineAudioContext(1, 1, LAJU_SAMPEL_TTS);
  const ctx = pengurai;
  const berisi = potongan.filter(({ byteLength }) => byteLength > 0);
  // Decoding takes the bytes away, so it gets a copy.
  const bagian = await Promise.all(berisi.map((isi) => dekodeAudio(ctx, new Uint8Array(isi).slice().buffer)));
  const panjang = bagian.reduce((jumlah, { length }) => jumlah + length, 0);
  if (!panjang) throw new Error('tts_kosong');

  const hasil = new AudioBuffer({ length: panjang, sampleRate: LAJU_SAMPEL_TTS });
  let di = 0;
  for (const isi of bagian) {
    hasil.copyToChannel(isi.getChannelData(0), 0, di);
    di += isi.length;
  }
  return hasil;
}

const kodekanKlip = (suara: AudioBuffer): Blob =>
  new Blob([kodekanWav(suara.getChannelData(0), suara.sampleRate)], { type: 'audio/wav' });

interface OpsiOlah {
  rate?: number;
  /** Semitones. */
  pitch?: number;
  efek?: EfekSuara;
}

/**
 * Makes a clip of what the speech service sent. The pitch comes from playing the samples faster or slower; the clip's
 * own rate, at which the pitch is kept, then brings the speed back to what was asked for.
 */
export async function olahSuaraTts(
  potongan: readonly (ArrayBuffer | Uint8Array)[],
  { rate = 1, pitch = 0, efek = 'none' }: OpsiOlah = {},
): Promise<KlipBacaan> {
  const laju = jepit(rate / 2 ** (pitch / 12), 0.25, 4);
  const suara = await olahEfekSuara(await gabungAudioTts(potongan), pitch, efek, laju);
  return { url: URL.createObjectURL(kodekanKlip(suara)), laju, detik: suara.duration / laju };
}
