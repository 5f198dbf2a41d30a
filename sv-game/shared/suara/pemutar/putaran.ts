import { buatGain } from './meja';

/** A loop that plays through a gain of its own. Times are those of the audio clock. */
export interface Putaran {
  /** When it started. */
  readonly t0: number;
  /** Holds its gain until `mulai`, then moves it evenly to `ke`. */
  landai(ke: number, mulai: number, lama: number): void;
  /** Lets it die away over about `lama` seconds and stops it a moment later. */
  padamkan(kini: number, lama: number, ekor?: number): void;
  berhenti(kapan: number): void;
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
  let terakhir = { dari: 0, ke: 0, mulai: 0 };
  return {
    t0,
    landai(ke, mulai, lama) {
      // A ramp that is cancelled before it has begun never reaches its goal.
      const dari = mulai < terakhir.mulai ? terakhir.dari : terakhir.ke;
      gain.cancelScheduledValues(mulai);
      gain.setValueAtTime(dari, mulai);
      gain.linearRampToValueAtTime(ke, mulai + lama);
      terakhir = { dari, ke, mulai };
    },
    padamkan(kini, lama, ekor = 0.1) {
      // Cancelling a ramp that is under way would throw the gain back to the ramp's start.
      const sekarang = gain.value;
      gain.cancelScheduledValues(kini);
      gain.setValueAtTime(sekarang, kini);
      gain.setTargetAtTime(0, kini, lama / 3);
      sumber.berhenti(kini + lama + ekor);
    },
    berhenti: (kapan) => sumber.berhenti(kapan),
  };
}

/** The next bar line, at least `ancang` seconds ahead, of a loop that began at `t0`. */
export const birama = (t0: number, bar: number, kini: number, ancang = 0.05): number =>
  t0 + Math.max(0, Math.ceil((kini - t0 + ancang) / bar)) * bar;
