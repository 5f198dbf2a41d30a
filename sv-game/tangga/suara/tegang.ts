/*
 * Turns a duel's level into sound in two ways: a looped recording whose gain follows the level,
 * and a drone built from oscillators. Both make their nodes on the first audible level, keep them
 * in a closure, and drop them in hentikan(), after which the next audible level builds new ones.
 * The recording also ends by itself after a stretch of silence, whereas the drone needs
 * hentikan().
 */
import type { AudioAset, SumberAudio } from '../../runtime/kanvas/audio';
import { buatGain } from '../../shared/suara/pemutar/meja';
import type { GrafikTangga } from './tipe';

// The two sounds of a duel's tension. Both take a level from 0 to 1 in every tick.

export const CUE_TARIK = 'tgTarik';
const HENING = 0.01;
/** Seconds of silence after which the tug's loop is stopped. */
const TUNGGU_TARIK = 0.8;

/** The recorded tug. */
export function buatTarik(audio: AudioAset) {
  // `level` is the last one sent to the gain; `heningSejak` is the audio time at which silence
  // began, null while the tug is audible.
  let tarik: { suara: SumberAudio; keluar: GainNode; level: number; heningSejak: number | null } | null = null;

  function mulai({ ctx, bus }: GrafikTangga) {
    const keluar = buatGain(ctx, bus.adu, 0);
    const suara = audio.putarSumberAudio(ctx, CUE_TARIK, keluar, { loop: true });
    return suara && { suara, keluar, level: 0, heningSejak: null };
  }

  function hentikan() {
    tarik?.suara.berhenti(tarik.keluar.context.currentTime + 0.05);
    tarik = null;
  }

  function atur(grafik: GrafikTangga, level: number) {
    // A start that yields no source leaves null here, so the next audible tick tries again.
    if (level > HENING && grafik.ctx.state === 'running') tarik ??= mulai(grafik);
    if (!tarik) return;
    const kini = grafik.ctx.currentTime;
    if (Math.abs(level - tarik.level) > 0.02) {
      tarik.keluar.gain.setTargetAtTime(0.9 * level, kini, 0.12);
      tarik.level = level;
    }
    // The first silent tick sets the time and later ones keep it: silence from 10.0 ends the loop
    // on the first tick after 10.8. An audible tick clears it.
    tarik.heningSejak = level > HENING ? null : (tarik.heningSejak ?? kini);
    if (tarik.heningSejak !== null && kini - tarik.heningSejak > TUNGGU_TARIK) hentikan();
  }

  return { atur, hentikan };
}

function nyalakanDengung({ ctx, pra }: GrafikTangga) {
  const keluar = buatGain(ctx, pra.adu, 0);
  const saring = new BiquadFilterNode(ctx, { type: 'lowpass', frequency: 300, Q: 5 });
  saring.connect(keluar);
  const [bawah, atas] = [55, 82].map((frequency) => new OscillatorNode(ctx, { type: 'sawtooth', frequency }));
  bawah.connect(saring);
  atas.connect(saring);
  const denyut = new OscillatorNode(ctx, { frequency: 8 });
  const dalamDenyut = new GainNode(ctx, { gain: 0 });
  // A signal connected to a gain parameter is added to its value. At level 1 the gain thus swings
  // around 0.14 by 0.055, from 0.085 to 0.195.
  denyut.connect(dalamDenyut).connect(keluar.gain);
  const osilator = [bawah, atas, denyut];
  for (const satu of osilator) satu.start();

  return {
    atur(level: number, kini: number) {
      keluar.gain.setTargetAtTime(0.14 * level, kini, 0.08);
      dalamDenyut.gain.setTargetAtTime(0.055 * level, kini, 0.08);
      // Pitch, filter and throb rise with the level: at 0.5 the voices tend to 69 and 104 Hz, the
      // filter to 620 Hz and the throb to 10 Hz.
      bawah.frequency.setTargetAtTime(50 + 38 * level, kini, 0.12);
      atas.frequency.setTargetAtTime(75 + 58 * level, kini, 0.12);
      saring.frequency.setTargetAtTime(240 + 760 * level, kini, 0.12);
      denyut.frequency.setTargetAtTime(6 + 8 * level, kini, 0.12);
    },
    hentikan() {
      for (const satu of osilator) satu.stop();
      keluar.disconnect();
    },
  };
}

/** The throbbing drone that stands in for the tug. At level 0 it runs on in silence. */
export function buatDengung() {
  let dengung: ReturnType<typeof nyalakanDengung> | null = null;
  let levelLalu = 0;
  let diatur = Number.NEGATIVE_INFINITY;

  function atur(grafik: GrafikTangga, level: number) {
    const kini = grafik.ctx.currentTime;
    // Small changes wait until 0.25 s have passed, which spares the parameters an event in every
    // tick yet still lets a slow drift through. The first call passes because `diatur` starts at
    // minus infinity.
    if (Math.abs(level - levelLalu) < 0.03 && kini - diatur < 0.25) return;
    levelLalu = level;
    diatur = kini;
    try {
      if (level > 0) dengung ??= nyalakanDengung(grafik);
    } catch {
      // The duel goes on without it.
    }
    dengung?.atur(level, kini);
  }

  function hentikan() {
    dengung?.hentikan();
    dengung = null;
    levelLalu = 0;
  }

  return { atur, hentikan };
}
