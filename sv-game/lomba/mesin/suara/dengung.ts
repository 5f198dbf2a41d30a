import { jepit } from '../../../shared/bersih/saring';
import { buatGain } from '../../../shared/suara/pemutar/meja';
import type { DengungLomba, GrafikLomba } from './tipe';

const LEVEL_MAKS = 5;
/** The time constant of its loudness, and the seconds after which a silenced drone is stopped. */
const IKUT_GAIN = 0.15;
const LAMA_PADAM = 0.8;
/** The time constant of its vibrato. */
const IKUT_GETAR = 0.2;

function getarkan({ context, frequency }: OscillatorNode) {
  const ayun = new OscillatorNode(context, { frequency: 5 });
  const dalam = new GainNode(context, { gain: 0 });
  ayun.connect(dalam).connect(frequency);
  ayun.start();
  return { ayun, dalam };
}

function nyalakan({ ctx, bus }: GrafikLomba, bentuk: DengungLomba) {
  const keluar = buatGain(ctx, bus.adu, 0);
  const saring = ctx.createBiquadFilter();
  saring.frequency.value = 500;
  const osilator = ctx.createOscillator();
  osilator.type = 'sawtooth';
  osilator.connect(saring).connect(keluar);
  osilator.start();
  return { osilator, saring, keluar, getar: bentuk.getar && getarkan(osilator) };
}

/** The drone of a clash: call it with the level, as often as that is known; level 0 ends it. */
export function buatDengung(bentuk: DengungLomba) {
  let suara: ReturnType<typeof nyalakan> | null = null;
  return {
    atur(grafik: GrafikLomba, diminta: number) {
      const level = jepit(diminta || 0, 0, LEVEL_MAKS);
      if (level > 0) suara ??= nyalakan(grafik, bentuk);
      if (!suara) return;
      const kini = grafik.ctx.currentTime;
      suara.osilator.frequency.setTargetAtTime(bentuk.nada(level, kini), kini, bentuk.ikutNada);
      suara.saring.frequency.setTargetAtTime(bentuk.saring(level), kini, bentuk.ikutSaring);
      suara.keluar.gain.setTargetAtTime(level > 0 ? 0.05 + 0.025 * level : 0, kini, IKUT_GAIN);
      if (bentuk.getar) {
        suara.getar?.ayun.frequency.setTargetAtTime(bentuk.getar.laju(level), kini, IKUT_GETAR);
        suara.getar?.dalam.gain.setTargetAtTime(bentuk.getar.dalam(level), kini, IKUT_GETAR);
      }
      if (level > 0) return;
      suara.getar?.ayun.stop(kini + LAMA_PADAM);
      suara.osilator.stop(kini + LAMA_PADAM);
      suara = null;
    },
  };
}
