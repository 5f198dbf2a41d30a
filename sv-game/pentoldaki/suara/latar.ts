import { ambilMilik, jepit } from '../../shared/bersih/saring';
import { AUDIO_PENTOLDAKI } from '../../shared/pentoldaki/audio';
import { birama, buatPutaran, type Putaran } from '../../shared/suara/pemutar/putaran';
import { buatSumber, type PanggungSuara } from './panggung';
import { type KunciSuaraPentoldaki, SUASANA_TEMA_PENTOLDAKI } from './tabel';

const LAJU_MUSIK_TEGANG = 1.1;
const BAR = AUDIO_PENTOLDAKI.pdMusik.bar ?? 2;
/** How far ahead a start is scheduled when there is no bar to wait for. */
const ANCANG = 0.05;
/** The tea garden has the village's ambience, muffled. */
const SARING_HZ = { kebunteh: 2400, lain: 18_000 };
const REDAM = { gain: 0.4, lama: 0.4 };

interface Loop {
  putaran: Putaran;
  sumber: AudioBufferSourceNode;
}

/** Music and ambience. Everything is scheduled on the audio clock, so a change on the bar needs no timer. */
export function buatLatar({ meja, berkas, jam }: PanggungSuara) {
  const { ctx } = meja;
  let musik: Loop | null = null;
  let musikTegang: Loop | null = null;
  let suasana: (Loop & { kunci: KunciSuaraPentoldaki; saring: BiquadFilterNode }) | null = null;

  // The duck has gains of its own: on the loops' gains it would cancel a change of music that waits for its bar.
  const peredam = [meja.sisipkan('musik'), meja.sisipkan('mesin')];
  let redaman = { dari: 1, ke: 1, t0: 0 };

  /** Starts in silence; null while the recording is not there. */
  function mulaiLoop(kunci: KunciSuaraPentoldaki, tujuan: AudioNode, t0: number, laju = 1): Loop | null {
    const buffer = berkas.ambilBuffer(ctx, kunci);
    const { loop } = AUDIO_PENTOLDAKI[kunci];
    if (!buffer || !loop) return null;
    const { sumber, keluar } = buatSumber(ctx, { kunci, buffer, laju });
    sumber.loop = true;
    sumber.loopStart = loop.mulai;
    sumber.loopEnd = Math.min(loop.akhir, buffer.duration);
    sumber.start(t0, loop.mulai);
    const sambung = (gain: AudioNode) => {
      keluar.connect(gain);
      return { berhenti: (kapan: number) => sumber.stop(kapan) };
    };
    const putaran = buatPutaran(ctx, tujuan, sambung, t0);
    return putaran && { putaran, sumber };
  }

  function mulaiMusik() {
    if (musik) return;
    musik = mulaiLoop('pdMusik', meja.bus.musik, jam());
    if (!musikTegang) musik?.putaran.landai(1, jam(), 1.5);
  }

  function mulaiTegang() {
    if (musikTegang) return;
    const saat = musik ? birama(musik.putaran.t0, BAR, jam()) : jam() + ANCANG;
    musikTegang = mulaiLoop('pdMusikTegang', meja.bus.musik, saat, LAJU_MUSIK_TEGANG);
    if (!musikTegang) return;
    musikTegang.putaran.landai(1, saat, 0.35);
    musik?.putaran.landai(0, saat, 0.5);
  }

  function akhiriTegang() {
    if (!musikTegang) return;
    const saat = birama(musikTegang.putaran.t0, BAR / LAJU_MUSIK_TEGANG, jam());
    musikTegang.putaran.landai(0, saat, 0.5);
    musikTegang.sumber.stop(saat + 1);
    musikTegang = null;
    musik?.putaran.landai(1, saat, 0.6);
  }

  function tema(id: string) {
    const kunci = ambilMilik(SUASANA_TEMA_PENTOLDAKI, id) ?? SUASANA_TEMA_PENTOLDAKI.kampung;
    const kini = jam();
    if (suasana?.kunci !== kunci) {
      suasana?.putaran.landai(0, kini, 1.2);
      suasana?.sumber.stop(kini + 1.4);
      const saring = ctx.createBiquadFilter();
      const loop = mulaiLoop(kunci, saring, kini);
      suasana = loop && { ...loop, kunci, saring };
      suasana?.saring.connect(meja.bus.mesin);
      suasana?.putaran.landai(1, kini, 1.5);
    }
    suasana?.saring.frequency.setValueAtTime(id === 'kebunteh' ? SARING_HZ.kebunteh : SARING_HZ.lain, kini);
  }

  /** It goes on from where it is, so that nothing swells between two cinematics in a row. */
  function redam(on: boolean) {
    const kini = jam();
    const { dari, ke, t0 } = redaman;
    redaman = { dari: dari + (ke - dari) * jepit((kini - t0) / REDAM.lama, 0, 1), ke: on ? REDAM.gain : 1, t0: kini };
    for (const { gain } of peredam) {
      gain.cancelScheduledValues(kini);
      gain.setValueAtTime(redaman.dari, kini);
      gain.linearRampToValueAtTime(redaman.ke, kini + REDAM.lama);
    }
  }

  return { mulaiMusik, tegang: (on: boolean) => (on ? mulaiTegang() : akhiriTegang()), tema, redam };
}
