// The loops on the music bus: the tune, its end layer and the zone's ambience.
import { ambilMilik } from '../../../shared/bersih/saring';
import { birama, buatPutaran, type Putaran } from '../../../shared/suara/pemutar/putaran';
import { cobaAudio, putarLoop } from '../../../shared/suara/pemutar/sumber';
import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import { bufferAudio } from '../aset';
import type { KonteksMikser } from './konteks';
import { BIRAMA_MUSIK } from './tabel';

interface Lapis extends Putaran {
  /**
   * Kept to be compared with what `buffer` gives later, which shows a replacement.
   */
  rekaman: AudioBuffer;
}

/** Starts in silence; null while the recording is not there. */
function mulaiLapis({ ctx, bus, buffer }: KonteksMikser, isyarat: string, kapan: number, offset = 0): Lapis | null {
  const rekaman = buffer(isyarat);
  if (!rekaman) return null;
  const putar = (keluar: AudioNode) => {
    const sumber = putarLoop(keluar, rekaman, AUDIO[isyarat].loop, { kapan, offset });
    return { berhenti: (saat: number) => void cobaAudio(() => sumber.stop(saat)) };
  };
  const putaran = cobaAudio(() => buatPutaran(ctx, bus.musik, putar, kapan));
  return putaran && { ...putaran, rekaman };
}

/** Whether the streamer has put another recording in the place of the one that plays. */
function diganti({ buffer }: KonteksMikser, isyarat: string, lapis: Lapis): boolean {
  const rekaman = buffer(isyarat);
  // Null means that the new recording is still on its way; the old one plays on until then.
  return rekaman !== null && rekaman !== lapis.rekaman;
}

/** The loop is 29 ms longer than its 48 bars. Counted by the tempo, the bar lines would be a beat off in half an hour. */
function lamaBirama(): number {
  const { mulai = 0, akhir = BIRAMA_MUSIK } = AUDIO.tnMusik.loop ?? {};
  // A loop of 92.9317 s holds 48.015 bars by the tempo, rounded to 48, which makes a bar 1.93608 s
  // instead of 1.93548.
  return (akhir - mulai) / Math.round((akhir - mulai) / BIRAMA_MUSIK);
}

export function buatMusikMikser(k: KonteksMikser) {
  const { ctx, synth } = k;
  let utama: Lapis | null = null;
  let akhir: Lapis | null = null;
  // Goes from `belum` by way of `muat` to `siap` or `gagal` and stays there: a failed load is not
  // tried again.
  let berkas: 'belum' | 'muat' | 'siap' | 'gagal' = 'belum';
  let sintesis = false;

  // Runs at once up to its `await`, so with `paksaSintesis` the state is already `gagal` when
  // `mulai` reads it on return.
  async function muat() {
    berkas = k.paksaSintesis ? 'gagal' : 'muat';
    if (k.paksaSintesis) return;
    berkas = (await bufferAudio(ctx, 'tnMusik')) ? 'siap' : 'gagal';
    if (berkas === 'siap') k.buffer('tnMusikAkhir');
  }

  function mulai() {
    if (ctx.state !== 'running') return;
    if (berkas === 'belum') void muat();
    sintesis = berkas === 'gagal';
    if (berkas !== 'siap') return;
    // The new layer is started before the old one fades, so if it cannot start, the old tune plays
    // on.
    const baru = mulaiLapis(k, 'tnMusik', ctx.currentTime + 0.05);
    if (!baru) return;
    utama?.padamkan(ctx.currentTime, 1.5);
    baru.landai(1, ctx.currentTime, 1.5);
    utama = baru;
  }

  function lapisAkhir(on: boolean) {
    const kini = ctx.currentTime;
    if (!on) {
      akhir?.padamkan(kini, 0.6);
      akhir = null;
    } else if (utama && (!akhir || diganti(k, 'tnMusikAkhir', akhir))) {
      const garis = birama(utama.t0, lamaBirama(), kini);
      const baru = mulaiLapis(k, 'tnMusikAkhir', garis);
      baru?.landai(0.85, garis - 0.02, 0.1);
      // On a replacement the old layer fades now, while the new one waits for the bar line.
      akhir?.padamkan(kini, 0.6);
      akhir = baru;
    }
  }

  function hentikan() {
    utama?.padamkan(ctx.currentTime, 0.6);
    akhir?.padamkan(ctx.currentTime, 0.4);
    if (sintesis) synth.musik(false);
    utama = akhir = null;
    sintesis = false;
  }

  // Fit for repeated calls: a playing tune is touched only when its recording was replaced, and
  // without one each call tries again until tune or synthesizer plays. The end layer joins only
  // the recorded tune.
  function mainkan(intensitas: number, denganAkhir: boolean) {
    if (utama ? diganti(k, 'tnMusik', utama) : !sintesis) mulai();
    if (sintesis) synth.musik(true, intensitas);
    else if (denganAkhir) lapisAkhir(true);
  }

  function status(mau: boolean) {
    if (utama) return akhir ? 'berkas+akhir' : 'berkas';
    if (sintesis) return 'sintesis';
    if (!mau) return 'mati';
    return berkas === 'belum' ? 'muat' : berkas;
  }

  return { mainkan, lapisAkhir, hentikan, status };
}

export function buatSuasanaMikser(k: KonteksMikser) {
  const { ctx } = k;
  let lapis: Lapis | null = null;
  let kini: string | null = null;

  function hentikan(lama: number) {
    lapis?.padamkan(ctx.currentTime, lama);
    lapis = kini = null;
  }

  function mainkan(isyarat?: string | null) {
    // A context that is not running also counts as a stop; the loop starts afresh in a later call.
    if (!isyarat || !k.musikBoleh() || ctx.state !== 'running') return hentikan(1.2);
    // An unknown cue, or one without a loop, leaves the present ambience as it is.
    if (!ambilMilik(AUDIO, isyarat)?.loop || (isyarat === kini && lapis && !diganti(k, isyarat, lapis))) return;
    // Begins up to 6 s into the recording, so that a zone does not open with the same sound each
    // time.
    const baru = mulaiLapis(k, isyarat, ctx.currentTime + 0.05, 6 * Math.random());
    if (!baru) return;
    // Must come before the two assignments below, as it fades whatever `lapis` holds and clears
    // both variables. Until the new recording is there, the old ambience stays.
    hentikan(2);
    baru.landai(0.55, ctx.currentTime, 2);
    lapis = baru;
    kini = isyarat;
  }

  return { mainkan, hentikan };
}
