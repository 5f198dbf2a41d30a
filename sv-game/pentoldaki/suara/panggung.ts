import type { AudioAset } from '../../runtime/kanvas/audio';
import { AUDIO_PENTOLDAKI } from '../../shared/pentoldaki/audio';
import type { Meja } from '../../shared/suara/pemutar/meja';
import type { BusPentoldaki, KunciSuaraPentoldaki } from './tabel';

export type BerkasSuara = Pick<AudioAset, 'ambilBuffer' | 'muatBufferAudio' | 'muatSemuaAudio'>;

/** Where the sounds play. `jam` is the context's clock, or that of the video when it renders offline. */
export interface PanggungSuara {
  meja: Meja<BusPentoldaki>;
  berkas: BerkasSuara;
  jam(): number;
}

interface Rekaman {
  kunci: KunciSuaraPentoldaki;
  buffer: AudioBuffer;
  laju?: number;
  gain?: number;
}

/** A source that is yet to be connected and started. It has its entry's level, also when the buffer is a replacement. */
export function buatSumber(ctx: BaseAudioContext, { kunci, buffer, laju = 1, gain = 1 }: Rekaman) {
  const sumber = ctx.createBufferSource();
  sumber.buffer = buffer;
  sumber.playbackRate.value = laju;
  const keluar = ctx.createGain();
  keluar.gain.value = 10 ** (AUDIO_PENTOLDAKI[kunci].db / 20) * gain;
  sumber.connect(keluar);
  return { sumber, keluar };
}
