import { formatAudio, unduhAudio } from '../../../runtime/kanvas/audio';
import { ambilBufferSuara, daftarkanKonteksAudio, giliranSuara } from '../../../shared/suara/berkas';
import { bangunkan, buatGain, buatMeja, busTerdengar } from '../../../shared/suara/pemutar/meja';
import { buatPenjaga } from '../../../shared/suara/pemutar/penjaga';
import { cobaAudio, type OpsiSekali, putarLoop, putarSekali, tundaSekali } from '../../../shared/suara/pemutar/sumber';
import { KELOMPOK_SUARA_T2, type KelompokSuaraT2, TABEL_SUARA_2D } from '../../../shared/tanjakan/suara-2d';
import { JEDA_BIASA_T2, JEDA_SUARA_T2, MAKS_SUARA_T2, SUARA_PRIORITAS_T2, type VolumeT2 } from './tabel';

export interface LoopSuara {
  src: AudioBufferSourceNode;
  g: GainNode;
  /** Its cue, when it began on the audio clock, and the seconds of one round. */
  k: string;
  t0: number;
  durasi: number;
}

export type Pemutar2d = ReturnType<typeof buatPemutar2d>;

const FOLDER = './tanjakan2d/';
const KOMPRESOR = { threshold: -9, ratio: 10, attack: 0.004, release: 0.25 };
/** The countdown begins with the first picture, so its sounds must not wait for that. */
const SUARA_HITUNG = ['t2TembokDetak', 't2MomenStart'];
/** Loops that are wanted without warning. The fire also sounds in a special move, which would be over before it came. */
const LOOP_AWAL = ['t2MusikMenunggu', 't2MusikSantai1', 't2ZonaKebakaran'];

/** The view's recordings on a desk of their own: loads them, plays them once, and loops them. */
export function buatPemutar2d(ctx: AudioContext, volume: () => VolumeT2) {
  daftarkanKonteksAudio(ctx);
  const meja = buatMeja(ctx, { bus: KELOMPOK_SUARA_T2, induk: 0.6, kompresor: KOMPRESOR });
  meja.atur(volume());
  const penjaga = buatPenjaga(MAKS_SUARA_T2);
  /** Null while a cue is on its way, and for good when it failed. */
  const cache = new Map<string, AudioBuffer | null>();
  const putar: Record<string, number> = {};

  const aktif = (grup: KelompokSuaraT2) => busTerdengar(volume(), grup);

  function muatSuaraT2(k: string) {
    const { ogg, mp3 } = TABEL_SUARA_2D[k];
    const berkas = !mp3 ? [ogg] : formatAudio() === 'ogg' ? [ogg, mp3] : [mp3, ogg];
    cache.set(k, null);
    const simpan = (rekaman: AudioBuffer) => void cache.set(k, rekaman);
    const giliran = SUARA_HITUNG.includes(k) ? Promise.resolve() : giliranSuara();
    giliran.then(() => unduhAudio(ctx, FOLDER, berkas, simpan)).then(simpan, () => {});
  }

  /** The streamer's or the service's file, else our own, whose load the first asking starts. */
  function buffer(k: string): AudioBuffer | null {
    const ganti = ambilBufferSuara(ctx, k);
    if (!ganti && !cache.has(k)) muatSuaraT2(k);
    return ganti ?? cache.get(k) ?? null;
  }

  function mainkanSuara(k: string, { kuat, nada, tunda }: OpsiSekali = {}): boolean {
    const { grup, loop } = TABEL_SUARA_2D[k];
    if (!aktif(grup)) return false;
    bangunkan(ctx);
    const rekaman = buffer(k);
    if (!rekaman) return false;
    // A loop has no end of its own, and would break off with a click.
    const opsi = { kuat, nada, tunda, durasi: loop && rekaman.duration };
    const boleh = penjaga.izinkan(k, ctx.currentTime, {
      jeda: JEDA_SUARA_T2[k] ?? JEDA_BIASA_T2,
      lama: tundaSekali(opsi) + rekaman.duration,
      penting: SUARA_PRIORITAS_T2.has(k),
      sekunci: 2,
    });
    if (!boleh) return false;
    putar[k] = (putar[k] ?? 0) + 1;
    return cobaAudio(() => putarSekali(meja.bus[grup], rekaman, opsi)) !== null;
  }

  /** Moves a loop's gain evenly from where it is now. */
  function landaikan({ g: { gain } }: LoopSuara, ke: number, lama: number) {
    const kini = ctx.currentTime;
    const sekarang = gain.value;
    gain.cancelScheduledValues(kini);
    gain.setValueAtTime(sekarang, kini);
    gain.linearRampToValueAtTime(ke, kini + Math.max(0.05, lama));
  }

  function rakitLoop(k: string, rekaman: AudioBuffer, offset: number): LoopSuara {
    const { grup, loop } = TABEL_SUARA_2D[k];
    const g = buatGain(ctx, meja.bus[grup], 0);
    const t0 = ctx.currentTime;
    const src = putarLoop(g, rekaman, loop, { kapan: t0 + 0.02, offset });
    return { src, g, k, t0, durasi: src.loopEnd - src.loopStart };
  }

  /** Fades a loop in, from a random place in its first `acak` seconds; null while its recording is not there. */
  function mulaiLoopSuara(k: string, gain: number, pudar: number, acak = 0): LoopSuara | null {
    const rekaman = buffer(k);
    const loop = rekaman && cobaAudio(() => rakitLoop(k, rekaman, acak * Math.random()));
    if (loop && gain > 0) landaikan(loop, gain, pudar);
    return loop;
  }

  /** Whether the loop plays that cue, with the file that it has now: the streamer may replace one while it sounds. */
  const sedangPutar = (loop: LoopSuara | null, k: string | undefined): boolean =>
    loop?.k === k && (!loop || [null, loop.src.buffer].includes(buffer(loop.k)));

  /** Gives null, for the variable that held the loop. */
  function hentikanLoopSuara(loop: LoopSuara | null, pudar: number): null {
    if (!loop) return null;
    landaikan(loop, 0, pudar);
    cobaAudio(() => loop.src.stop(ctx.currentTime + pudar + 0.1));
    return null;
  }

  for (const [k, { grup }] of Object.entries(TABEL_SUARA_2D)) if (grup !== 'musik' && grup !== 'suasana') buffer(k);
  for (const k of LOOP_AWAL) buffer(k);

  return { ctx, meja, putar, aktif, buffer, mainkanSuara, mulaiLoopSuara, sedangPutar, hentikanLoopSuara, landaikan };
}
