/*
 * Turns each frame's level, gas, slip and slope into the pitch and loudness of a looping engine.
 * `perbarui` first looks for a new recording and then steers either the synthesizer or the loop.
 * Changes to the loop glide towards a target, so uneven frames make no steps. Once a recording
 * plays, the engine does not go back to the synthesizer.
 */
import { buatAcakParkMiller } from '../../../shared/acak';
import { jepit } from '../../../shared/bersih/saring';
import { buatGain } from '../../../shared/suara/pemutar/meja';
import { cobaAudio, putarLoop } from '../../../shared/suara/pemutar/sumber';
import { buatDerau } from '../../../shared/suara/resep/suara';
import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import type { KonteksMikser } from './konteks';

interface Motor {
  rekaman: AudioBuffer;
  sumber: AudioBufferSourceNode;
  gain: AudioParam;
}

/** The host's engine: synthesized until its recording is decoded, then that loop, with the tyres' noise. */
export function buatMesinMikser({ ctx, bus, synth, buffer }: KonteksMikser) {
  const derau = buatDerau(ctx, 1, buatAcakParkMiller(7));
  let motor: Motor | null = null;
  let ban: AudioParam | null = null;
  let sintesis = false;

  function nyalakanMotor(rekaman: AudioBuffer): Motor {
    const keluar = buatGain(ctx, bus.mesin, 0);
    const sumber = putarLoop(keluar, rekaman, AUDIO.tnMesin.loop, { kapan: ctx.currentTime });
    return { rekaman, sumber, gain: keluar.gain };
  }

  /** The streamer may replace the recording while it plays: the engine then fades over to the new one. */
  function perbaruiMotor() {
    const rekaman = buffer('tnMesin');
    if (!rekaman || rekaman === motor?.rekaman) return;
    const baru = cobaAudio(() => nyalakanMotor(rekaman));
    if (!baru) return;
    // The old loop is let go only after the new one has started. With a time constant of 0.15 s it
    // is down to about 0.1% when it stops after 1 s.
    motor?.gain.setTargetAtTime(0, ctx.currentTime, 0.15);
    motor?.sumber.stop(ctx.currentTime + 1);
    if (sintesis) synth.mesin(0, false, false);
    sintesis = false;
    motor = baru;
  }

  // Made at the first slip; after that the noise runs on, and only its gain opens and closes.
  function nyalakanBan() {
    const keluar = buatGain(ctx, bus.mesin, 0);
    const saring = new BiquadFilterNode(ctx, { type: 'bandpass', frequency: 900, Q: 0.8 });
    saring.connect(keluar);
    putarLoop(saring, derau, undefined);
    return keluar.gain;
  }

  function perbarui(level: number, dorong: boolean, selip: boolean, miring: number) {
    const x = jepit(level || 0, 0, 1);
    perbaruiMotor();
    if (!motor) {
      sintesis = true;
      synth.mesin(x, dorong, selip);
      return;
    }
    // Uphill it labours: lower and louder.
    const t = jepit(Number(miring) || 0, -1, 1);
    const beban = 1 + 0.35 * Math.max(0, t) - 0.15 * Math.max(0, -t);
    const kini = ctx.currentTime;
    // At level 0.5 with gas on the flat the rate is 0.78 + 0.31 + 0.1 = 1.19 and the gain 0.58. At
    // slope 1 they become about 1.00 and 0.78, at slope -1 about 1.38 and 0.49.
    motor.sumber.playbackRate.setTargetAtTime((0.78 + 0.62 * x + (dorong ? 0.1 : 0)) * (1 - 0.16 * t), kini, 0.12);
    motor.gain.setTargetAtTime((0.22 + 0.4 * x + (dorong ? 0.16 : 0)) * beban, kini, 0.15);
    if (selip) ban ??= cobaAudio(nyalakanBan);
    ban?.setTargetAtTime(selip ? 0.28 : 0, kini, 0.08);
  }

  return {
    perbarui,
    // The loops run on at gain 0, so the next `perbarui` makes them heard again. The synthesizer's
    // engine is not silenced here.
    diam() {
      motor?.gain.setTargetAtTime(0, ctx.currentTime, 0.1);
      ban?.setTargetAtTime(0, ctx.currentTime, 0.1);
    },
    status: () => (motor ? 'berkas' : sintesis ? 'sintesis' : 'mati'),
  };
}
