// The loops on the music bus: the tune, its end layer and the zone's ambience.
import { ambilMilik } from '../../../shared/bersih/saring';
import { birama, buatPutaran, type Putaran } from '../../../shared/suara/pemutar/putaran';
import { cobaAudio, putarLoop } from '../../../shared/suara/pemutar/sumber';
import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import { bufferAudio } from '../aset';
import type { KonteksMikser } from './konteks';
import { BIRAMA_MUSIK } from './tabel';

/** Starts in silence; null while the recording is not there. */
function mulaiLapis({ ctx, bus, buffer }: KonteksMikser, isyarat: string, kapan: number, offset = 0): Putaran | null {
  const rekaman = buffer(isyarat);
  if (!rekaman) return null;
  const putar = (keluar: AudioNode) => {
    const sumber = putarLoop(keluar, rekaman, AUDIO[isyarat].loop, { kapan, offset });
    return { berhenti: (saat: number) => void cobaAudio(() => sumber.stop(saat)) };
  };
  return cobaAudio(() => buatPutaran(ctx, bus.musik, putar, kapan));
}

/** The loop is 29 ms longer than its 48 bars. Counted by the tempo, the bar lines would be a beat off in half an hour. */
function lamaBirama(): number {
  const { mulai = 0, akhir = BIRAMA_MUSIK } = AUDIO.tnMusik.loop ?? {};
  return (akhir - mulai) / Math.round((akhir - mulai) / BIRAMA_MUSIK);
}

export function buatMusikMikser(k: KonteksMikser) {
  const { ctx, synth } = k;
  let utama: Putaran | null = null;
  let akhir: Putaran | null = null;
  let berkas: 'belum' | 'muat' | 'siap' | 'gagal' = 'belum';
  let sintesis = false;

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
    utama = mulaiLapis(k, 'tnMusik', ctx.currentTime + 0.05);
    utama?.landai(1, ctx.currentTime, 1.5);
  }

  function lapisAkhir(on: boolean) {
    const kini = ctx.currentTime;
    if (!on) {
      akhir?.padamkan(kini, 0.6);
      akhir = null;
    } else if (utama && !akhir) {
      const garis = birama(utama.t0, lamaBirama(), kini);
      akhir = mulaiLapis(k, 'tnMusikAkhir', garis);
      akhir?.landai(0.85, garis - 0.02, 0.1);
    }
  }

  function hentikan() {
    utama?.padamkan(ctx.currentTime, 0.6);
    akhir?.padamkan(ctx.currentTime, 0.4);
    if (sintesis) synth.musik(false);
    utama = akhir = null;
    sintesis = false;
  }

  function mainkan(intensitas: number, denganAkhir: boolean) {
    if (!utama && !sintesis) mulai();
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
  let lapis: Putaran | null = null;
  let kini: string | null = null;

  function hentikan(lama: number) {
    lapis?.padamkan(ctx.currentTime, lama);
    lapis = kini = null;
  }

  function mainkan(isyarat?: string | null) {
    if (!isyarat || !k.musikBoleh() || ctx.state !== 'running') return hentikan(1.2);
    if (isyarat === kini || !ambilMilik(AUDIO, isyarat)?.loop) return;
    const baru = mulaiLapis(k, isyarat, ctx.currentTime + 0.05, 6 * Math.random());
    if (!baru) return;
    hentikan(2);
    baru.landai(0.55, ctx.currentTime, 2);
    lapis = baru;
    kini = isyarat;
  }

  return { mainkan, hentikan };
}
