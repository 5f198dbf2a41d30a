// The two ways in which a decoded recording is played. Times are those of the audio clock.
import { jepit } from '../../bersih/saring';
import { berkasSuaraKah } from '../berkas';
import { buatGain } from './meja';

const PUDAR_AKHIR = 0.06;

export interface OpsiSekali {
  /** Factors on loudness and speed. */
  kuat?: number;
  nada?: number;
  /** Seconds before it starts. */
  tunda?: number;
  /** Seconds of the recording to play; their end fades. */
  durasi?: number;
}

const angka = (nilai: number | undefined, bawaan: number) => (Number.isFinite(nilai) ? Number(nilai) : bawaan);
const lajuSekali = ({ nada }: OpsiSekali) => jepit(angka(nada, 1), 0.5, 2);
const panjangSekali = ({ duration }: AudioBuffer, { durasi }: OpsiSekali) =>
  durasi && durasi > 0 ? Math.min(durasi, duration) : duration;

/** Seconds from now until a single sound starts. */
export const tundaSekali = ({ tunda }: OpsiSekali): number => 0.01 + Math.max(0, angka(tunda, 0));
/** Seconds for which it is then heard. */
export const lamaSekali = (buffer: AudioBuffer, opsi: OpsiSekali): number =>
  panjangSekali(buffer, opsi) / lajuSekali(opsi);

export function putarSekali(tujuan: AudioNode, buffer: AudioBuffer, opsi: OpsiSekali): void {
  const ctx = tujuan.context;
  const mulai = ctx.currentTime + tundaSekali(opsi);
  const kuat = Math.max(0, angka(opsi.kuat, 1));
  const keluar = buatGain(ctx, tujuan, kuat);
  if (opsi.durasi) {
    const lama = lamaSekali(buffer, opsi);
    keluar.gain.setValueAtTime(kuat, mulai + Math.max(0, lama - PUDAR_AKHIR));
    keluar.gain.linearRampToValueAtTime(0, mulai + lama);
  }
  const sumber = ctx.createBufferSource();
  sumber.buffer = buffer;
  sumber.playbackRate.value = lajuSekali(opsi);
  sumber.connect(keluar);
  sumber.start(mulai, 0, panjangSekali(buffer, opsi) + 0.02);
}

/**
 * Loops a recording between two points, or whole without them, from `offset` seconds into the loop. The points are those of
 * our own recording: a file that stands in for it loops whole.
 */
export function putarLoop(
  tujuan: AudioNode,
  buffer: AudioBuffer,
  titik: { mulai: number; akhir: number } | undefined,
  { kapan = 0, offset = 0 } = {},
): AudioBufferSourceNode {
  const sumber = tujuan.context.createBufferSource();
  const { mulai, akhir: sampai } = (!berkasSuaraKah(buffer) && titik) || { mulai: 0, akhir: buffer.duration };
  const akhir = Math.min(sampai, buffer.duration);
  sumber.buffer = buffer;
  sumber.loop = true;
  sumber.loopStart = mulai;
  sumber.loopEnd = akhir;
  sumber.connect(tujuan);
  sumber.start(kapan, mulai + jepit(offset, 0, Math.max(0, akhir - mulai - 0.05)));
  return sumber;
}

/** What `buat` gives, or null when the audio system refuses it: a sound is never worth a frame. */
export function cobaAudio<T>(buat: () => T): T | null {
  try {
    return buat();
  } catch {
    return null;
  }
}
