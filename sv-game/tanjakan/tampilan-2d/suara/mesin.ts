/*
 * Turns speed, pedal, tyre slip and load into the volume and pitch of three loops that run side by
 * side, and plays single noises when those inputs change. `perbarui` finds the changes by
 * comparing with the values it stored on its last call, so they are stored last.
 */
import { jepit } from '../../../shared/bersih/saring';
import type { LoopSuara, Pemutar2d } from './pemutar';

const LOOP = ['t2MesinIdle', 't2MesinTanjak', 't2MesinKencang'];
const KERAS = { kuat: 0.8 };
const SEDANG = { kuat: 0.7 };

/** The host's engine: three loops mixed by speed and load, and the noises of pedal, brake and tyres. */
export function buatMesin2d(pemutar: Pemutar2d) {
  const { ctx, aktif, mainkanSuara, mulaiLoopSuara, sedangPutar, hentikanLoopSuara } = pemutar;
  const loop: (LoopSuara | null)[] = LOOP.map(() => null);
  let lajuLalu = 0;
  let gasLalu = false;
  let selipLalu = false;

  function setel(nomor: number, bobot: number, laju: number) {
    // A new loop starts at gain 0 and glides to its level below.
    const baru = sedangPutar(loop[nomor], LOOP[nomor]) ? null : mulaiLoopSuara(LOOP[nomor], 0, 0.3, 2);
    if (baru) {
      hentikanLoopSuara(loop[nomor], 0.3);
      loop[nomor] = baru;
    }
    loop[nomor]?.g.gain.setTargetAtTime(0.6 * bobot, ctx.currentTime, 0.12);
    loop[nomor]?.src.playbackRate.setTargetAtTime(laju, ctx.currentTime, 0.15);
  }

  function perbarui(laju: number, gas: boolean, selip: boolean, beban: number) {
    if (!aktif('mesin')) {
      // The loops run on in silence, ready to swell again when the engine is switched back on.
      for (const satu of loop) satu?.g.gain.setTargetAtTime(0, ctx.currentTime, 0.1);
      return;
    }
    const v = jepit(laju || 0, 0, 1);
    const b = jepit(Number(beban) || 0, -1, 1);
    const naik = Math.max(0, b);
    // Idling fades out early: 1 at rest, 0.45 at speed 0.25, and 0 from about 0.45.
    const idle = Math.max(0, 1 - 2.2 * v);
    setel(0, 0.9 * idle, 0.95 + 0.2 * v);
    setel(1, jepit(0.25 + 1.2 * naik + (gas ? 0.25 : 0), 0, 1) * (1 - 0.7 * idle), 0.85 + 0.35 * v - 0.08 * b);
    setel(2, jepit((v - 0.35) * 1.8, 0, 1) * (1 - 0.6 * naik), 0.9 + 0.3 * v);

    if (gas && !gasLalu) mainkanSuara('t2MesinGas', KERAS);
    // Compares with a trailing average: 0.8 against a speed of 0.5 is a drop of 0.3, enough for
    // the brake.
    if (lajuLalu - v > 0.18) mainkanSuara('t2MesinRem', SEDANG);
    if (selip && !selipLalu) mainkanSuara('t2MesinSelip', KERAS);
    gasLalu = gas;
    selipLalu = selip;
    lajuLalu = 0.9 * lajuLalu + 0.1 * v;
  }

  function diam() {
    for (const [nomor, satu] of loop.entries()) loop[nomor] = hentikanLoopSuara(satu, 0.3);
  }

  return { perbarui, diam };
}
