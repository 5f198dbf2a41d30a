import { buatGain } from './meja';

/** A loop that plays through a gain of its own. Times are those of the audio clock. */
export interface Putaran {
  /** When it started. */
  readonly t0: number;
  /** Holds its gain until `mulai`, then moves it evenly to `ke`. */
  landai(ke: number, mulai: number, lama: number): void;
  /** Lets it die away over about `lama` seconds and stops it a moment later. */
  padamkan(kini: number, lama: number, ekor?: number): void;
}

/** Starts a loop in silence; null when `putar`, which plays into the node that it is given, has nothing to play. */
export function buatPutaran(
  ctx: BaseAudioContext,
  tujuan: AudioNode,
  putar: (keluar: AudioNode) => { berhenti(kapan: number): void } | null,
  t0: number,
): Putaran | null {
  const keluar = buatGain(ctx, tujuan, 0);
  const sumber = putar(keluar);
  if (!sumber) {
    keluar.disconnect();
    return null;
  }
  const { gain } = keluar;
  // Remembered, since a context that renders offline cannot be asked for it.
  let sasaran = 0;
  return {
    t0,
    landai(ke, mulai, lama) {
      gain.cancelScheduledValues(mulai);
      gain.setValueAtTime(sasaran, mulai);
      gain.linearRampToValueAtTime(ke, mulai + lama);
      sasaran = ke;
    },
    padamkan(kini, lama, ekor = 0.1) {
      // Cancelling a ramp that is under way would throw the gain back to the ramp's start.
      const sekarang = gain.value;
      gain.cancelScheduledValues(kini);
      gain.setValueAtTime(sekarang, kini);
      gain.setTargetAtTime(0, kini, lama / 3);
      sumber.berhenti(kini + lama + ekor);
    },
  };
}

/** The next bar line, far enough ahead to schedule a start on, of a loop that began at `t0`. */
export const birama = (t0: number, bar: number, kini: number): number =>
  t0 + Math.max(0, Math.ceil((kini - t0 + 0.05) / bar)) * bar;
