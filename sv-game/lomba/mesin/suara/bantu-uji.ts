import { type AudioAset, buatAudioAset } from '../../../runtime/kanvas/audio';
import type { EntriAudio } from '../../../shared/suara/tabel-audio';

const LAJU_CONTOH = 16_000;

/** In a page: makes the next sound engine run on a context whose clock and state the test sets. */
export async function siapkanSuaraUji(folder: string, tabel: Readonly<Record<string, EntriAudio>>) {
  const jam = { kini: 0, keadaan: 'running' };
  const ctx = new OfflineAudioContext(1, 120 * LAJU_CONTOH, LAJU_CONTOH);
  Object.defineProperties(ctx, { currentTime: { get: () => jam.kini }, state: { get: () => jam.keadaan } });
  Object.assign(globalThis, { AudioContext: new Proxy(AudioContext, { construct: () => ctx }) });

  const asli = buatAudioAset({ folder, tabel });
  await asli.muatSemuaAudio(ctx, { musik: true });
  const diputar: object[] = [];
  const audio: AudioAset = {
    ...asli,
    putarSumberAudio(konteks, kunci, tujuan, opsi) {
      diputar.push({ kunci, ...opsi });
      return asli.putarSumberAudio(konteks, kunci, tujuan, opsi);
    },
  };

  /** Renders, and gives the peak between two times. */
  async function dengar() {
    const isi = (await ctx.startRendering()).getChannelData(0);
    return (dari: number, ke: number) =>
      isi.subarray(dari * LAJU_CONTOH, ke * LAJU_CONTOH).reduce((puncak, x) => Math.max(puncak, Math.abs(x)), 0);
  }
  return { audio, jam, diputar, dengar };
}
