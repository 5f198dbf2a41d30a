/*
 * Synthesises the engine, rumble and rain loops from oscillators and looped noise, and shapes them
 * by filters and gains. A builder wires a loop's nodes once, starts its sources and returns
 * steering functions; the frame calls then only move targets through these. Sources are never
 * stopped here, so silence means a gain steered to zero, and a loop that has been built is kept
 * for the next call.
 */
import { jepit } from '../bersih/saring';
import type { GrafikSuara } from './grafik';

/** Steers a parameter towards targets by exponential approach, and leaves it alone while the target stays. */
function buatKemudi(ctx: AudioContext, param: AudioParam, awal: number) {
  // This holds the last target asked for, not the parameter's present value, which may still be
  // gliding. The steering must stay the parameter's only writer, or the comparison below would
  // skip a change that is needed.
  let sasaran = awal;
  param.value = awal;
  return (nilai: number, tetapan: number) => {
    // Frame calls mostly repeat their target; without this return each would add one more
    // automation event to the parameter.
    if (nilai === sasaran) return;
    sasaran = nilai;
    param.setTargetAtTime(nilai, ctx.currentTime, tetapan);
  };
}

/** The sounds that go on by themselves and follow the game every frame; each is built on its first use. */
export interface Dengung {
  mesin(level: number, dorong: boolean, selip: boolean): void;
  gemuruh(level: number): void;
  hujan(level: number): void;
  diam(): void;
}

export function buatDengung(grafik: GrafikSuara): Dengung {
  const { ctx } = grafik;
  const kemudi = (param: AudioParam, awal: number) => buatKemudi(ctx, param, awal);

  function saring(jenis: BiquadFilterType, f: number, Q = 1) {
    const simpul = ctx.createBiquadFilter();
    simpul.type = jenis;
    simpul.frequency.value = f;
    simpul.Q.value = Q;
    return simpul;
  }

  function osilator(jenis: OscillatorType, f: number, detune = 0) {
    const sumber = ctx.createOscillator();
    sumber.type = jenis;
    sumber.frequency.value = f;
    sumber.detune.value = detune;
    sumber.start();
    return sumber;
  }

  function derau() {
    const sumber = ctx.createBufferSource();
    sumber.buffer = grafik.derau;
    sumber.loop = true;
    sumber.start();
    return sumber;
  }

  /** A silent gain before the loop gain `bus`; returns its steering. */
  function keluaran(dari: AudioNode, bus: AudioNode) {
    const gain = ctx.createGain();
    dari.connect(gain).connect(bus);
    return kemudi(gain.gain, 0);
  }

  function buatMesin() {
    const piston = osilator('sawtooth', 38);
    // The 26 Hz sine passes a gain of 5 into the piston's frequency, so at rest the pitch swings
    // between 33 and 43 Hz around its base of 38.
    const getar = ctx.createGain();
    getar.gain.value = 5;
    osilator('sine', 26).connect(getar).connect(piston.frequency);
    const knalpot = saring('lowpass', 480);
    const ban = saring('bandpass', 800, 0.8);
    piston.connect(knalpot);
    derau().connect(ban);
    return {
      putaran: kemudi(piston.frequency, 38),
      nada: kemudi(knalpot.frequency, 480),
      keras: keluaran(knalpot, grafik.saluran('mesin', 'mesin')),
      ban: keluaran(ban, grafik.saluran('ban', 'mesin')),
    };
  }

  function buatGemuruh() {
    // Half a hertz and 16 cents of detune lie between the two saws, so they beat against each
    // other instead of sounding as one tone.
    const satu = osilator('sawtooth', 50, -8);
    const dua = osilator('sawtooth', 50.5, 8);
    const nada = saring('lowpass', 180);
    const desis = saring('lowpass', 160);
    satu.connect(nada);
    dua.connect(nada);
    derau().connect(desis);
    const bus = grafik.saluran('gemuruh', 'adu');
    return {
      satu: kemudi(satu.frequency, 50),
      dua: kemudi(dua.frequency, 50.5),
      saringNada: kemudi(nada.frequency, 180),
      saringDesis: kemudi(desis.frequency, 160),
      nada: keluaran(nada, bus),
      desis: keluaran(desis, bus),
    };
  }

  function buatHujan() {
    const rintik = saring('highpass', 1400);
    const halus = saring('lowpass', 7000);
    derau().connect(rintik).connect(halus);
    return keluaran(halus, grafik.saluran('hujanLatar', 'splash'));
  }

  let mesin: ReturnType<typeof buatMesin> | undefined;
  let gemuruh: ReturnType<typeof buatGemuruh> | undefined;
  let hujan: ReturnType<typeof buatHujan> | undefined;

  return {
    mesin(level, dorong, selip) {
      mesin ??= buatMesin();
      const l = jepit(level, 0, 1);
      // At level 0.5 with thrust the pitch aims at 38 + 36 + 14 = 88 Hz. Level 0 still leaves a
      // gain of 0.08, an idling engine, so only `diam` silences it.
      mesin.putaran(38 + 72 * l + (dorong ? 14 : 0), 0.12);
      mesin.nada(380 + 600 * l + (dorong ? 200 : 0), 0.15);
      mesin.keras(0.08 + 0.22 * l + (dorong ? 0.14 : 0), 0.15);
      mesin.ban(selip ? 0.3 : 0, 0.08);
    },
    gemuruh(level) {
      const a = jepit(level, 0, 1);
      // A faint level builds nothing, but once the rumble exists the call must go on, or its gains
      // would never fall back to 0.
      if (!gemuruh && a < 0.01) return;
      gemuruh ??= buatGemuruh();
      const dasar = 50 * (1 + 0.6 * a);
      gemuruh.satu(dasar, 0.3);
      gemuruh.dua(1.01 * dasar, 0.3);
      gemuruh.saringNada(180 + 1100 * a, 0.3);
      gemuruh.saringDesis(160 + 600 * a, 0.3);
      gemuruh.nada(a < 0.01 ? 0 : 0.08 + 0.3 * a, 0.25);
      gemuruh.desis(a < 0.01 ? 0 : 0.06 + 0.3 * a, 0.25);
    },
    hujan(level) {
      if (!hujan && level < 0.01) return;
      hujan ??= buatHujan();
      hujan(0.16 * jepit(level, 0, 1), 0.4);
    },
    // Goes through the same steering as the frame calls, so the stored targets become 0 and the
    // next audible level counts as a change and fades the loop in again.
    diam() {
      mesin?.keras(0, 0.1);
      mesin?.ban(0, 0.1);
      gemuruh?.nada(0, 0.1);
      gemuruh?.desis(0, 0.1);
      hujan?.(0, 0.1);
    },
  };
}
