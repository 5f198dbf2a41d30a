import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { saatGestur } from '../../../sv-game/shared/suara/gestur';

/** Sounds that need no file. */
export const BUNYI_BAWAAN = [
  { id: 'b:pop', name: 'Pop (bawaan)', builtin: true },
  { id: 'b:ding', name: 'Ding (bawaan)', builtin: true },
  { id: 'b:tada', name: 'Tada (bawaan)', builtin: true },
  { id: 'b:boing', name: 'Boing (bawaan)', builtin: true },
  { id: 'b:alarm', name: 'Alarm (bawaan)', builtin: true },
];

/** A tone that fades out. Times in seconds, frequencies in Hz. */
interface Nada {
  bentuk: OscillatorType;
  dari: number;
  /** Where the frequency glides to. */
  ke?: number;
  mulai?: number;
  lama: number;
  /** Part of the beep's level. */
  keras: number;
}

const TADA = [523, 659, 784, 1047];

/** The tones of each beep, and the seconds that a run waits for it. */
const NADA: Readonly<Record<string, { detik: number; nada: Nada[] }>> = {
  'b:pop': { detik: 0.15, nada: [{ bentuk: 'sine', dari: 900, ke: 220, lama: 0.12, keras: 1 }] },
  'b:ding': {
    detik: 0.9,
    nada: [
      { bentuk: 'sine', dari: 1320, lama: 0.9, keras: 1 },
      { bentuk: 'sine', dari: 1980, lama: 0.6, keras: 0.4 },
    ],
  },
  'b:tada': {
    detik: 1.1,
    nada: TADA.map((dari, i) => ({
      bentuk: 'triangle',
      dari,
      mulai: i * 0.11,
      lama: i === TADA.length - 1 ? 0.7 : 0.16,
      keras: 1,
    })),
  },
  'b:boing': { detik: 0.4, nada: [{ bentuk: 'square', dari: 180, ke: 600, lama: 0.35, keras: 0.5 }] },
  'b:alarm': {
    detik: 1.5,
    nada: Array.from({ length: 6 }, (_, i) => ({
      bentuk: 'sawtooth',
      dari: i % 2 ? 660 : 880,
      mulai: i * 0.25,
      lama: 0.22,
      keras: 0.4,
    })),
  },
};

const KERAS = 0.45;

function nadaBunyi(ctx: BaseAudioContext, { bentuk, dari, ke, mulai = 0, lama, keras }: Nada, level: number): void {
  const t = ctx.currentTime + mulai;
  const nada = ctx.createOscillator();
  nada.type = bentuk;
  nada.frequency.setValueAtTime(dari, t);
  if (ke) nada.frequency.exponentialRampToValueAtTime(Math.max(20, ke), t + lama);
  const gain = ctx.createGain();
  gain.gain.setValueAtTime(level * keras, t);
  gain.gain.exponentialRampToValueAtTime(0.0001, t + lama);
  nada.connect(gain).connect(ctx.destination);
  nada.start(t);
  nada.stop(t + lama + 0.02);
}

/** Puts a beep into the context, from now on; gives its length in seconds, 0 for an unknown one. */
export function bunyikan(ctx: BaseAudioContext, id: string, volume: number): number {
  const bunyi = ambilMilik(NADA, id);
  if (!bunyi) return 0;
  if (volume > 0) for (const nada of bunyi.nada) nadaBunyi(ctx, nada, KERAS * volume);
  return bunyi.detik;
}

let keluaran: AudioContext | undefined;
let dipakai = false;

/** Plays a beep, volume 0 to 1. */
export function mainkanBunyiBawaan(id: string, volume: number): number {
  dipakai = true;
  keluaran ??= new AudioContext();
  keluaran.resume().catch(() => {});
  return bunyikan(keluaran, id, volume);
}

/** Some browsers open a sound only within a gesture, and most beeps are asked for by viewers. Once opened it may rest. */
export function bukaBunyiSaatGestur(): void {
  const lepas = saatGestur(() => {
    keluaran ??= new AudioContext();
    const istirahat = () => {
      lepas();
      if (!dipakai) keluaran?.suspend().catch(() => {});
    };
    keluaran.resume().then(istirahat, () => {});
  });
}
