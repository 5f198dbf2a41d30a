import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import { TABEL_SUARA_2D } from '../../../shared/tanjakan/suara-2d';

const CUPLIK = 8000;
/** Far under the compressor's threshold. */
const LEVEL = 0.01;

/**
 * In a page: the next mixer runs on a clock that the test sets, and every file is a steady level as long as its cue (a
 * streamer's own lasts 20 s). Files whose name matches `hilang` are not there.
 */
export function siapkanSuaraUji(hilang = /^$/) {
  const jam = { kini: 0 };
  const ctx = new OfflineAudioContext(1, 12 * CUPLIK, CUPLIK);
  const diambil: string[] = [];
  const nama = new Map<AudioBuffer | null, string>();
  /** The recordings that were started, with the times of their start and stop. */
  const diputar: { k: string; kapan: number; stop?: number; loop?: number[] }[] = [];

  async function ambil(alamat: string) {
    const berkas = /\w+\.(ogg|mp3)/.exec(alamat)?.[0] ?? '';
    diambil.push(berkas);
    return new Response(berkas, { status: hilang.test(berkas) ? 404 : 200 });
  }

  async function decodeAudioData(isi: ArrayBuffer) {
    const [k] = new TextDecoder().decode(isi).split('.');
    const buffer = ctx.createBuffer(1, ((AUDIO[k] ?? TABEL_SUARA_2D[k])?.durasi ?? 20) * CUPLIK, CUPLIK);
    buffer.getChannelData(0).fill(LEVEL);
    nama.set(buffer, k);
    return buffer;
  }

  function createBufferSource() {
    const sumber = new AudioBufferSourceNode(ctx);
    const { start, stop } = sumber;
    const catatan: (typeof diputar)[number] = { k: '', kapan: 0 };
    sumber.start = (kapan = 0, ...sisa) => {
      const k = nama.get(sumber.buffer);
      const loop = sumber.loop ? [sumber.loopStart, sumber.loopEnd] : undefined;
      if (k) diputar.push(Object.assign(catatan, { k, kapan, loop }));
      start.call(sumber, kapan, ...sisa);
    };
    sumber.stop = (kapan) => {
      catatan.stop = kapan;
      stop.call(sumber, kapan);
    };
    return sumber;
  }

  Object.defineProperties(ctx, { currentTime: { get: () => jam.kini }, state: { value: 'running' } });
  Object.assign(ctx, { decodeAudioData, createBufferSource });
  Object.assign(globalThis, { fetch: ambil, AudioContext: new Proxy(AudioContext, { construct: () => ctx }) });

  /** Lets the loads that are under way end. */
  const tunggu = () => new Promise((jadi) => setTimeout(jadi, 400));

  /** Renders, and gives the level at each time as a share of that at the first. */
  async function dengar(...saat: number[]) {
    const isi = (await ctx.startRendering()).getChannelData(0);
    return saat.map((t) => Math.round((100 * isi[t * CUPLIK]) / isi[saat[0] * CUPLIK]) / 100);
  }
  const puncak = async () => (await ctx.startRendering()).getChannelData(0).reduce((a, b) => Math.max(a, Math.abs(b)));
  return { jam, diambil, diputar, tunggu, dengar, puncak };
}
