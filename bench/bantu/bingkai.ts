import type { Page } from 'playwright-core';
import type { Adegan } from './baris-game';
import { pasangJam } from './jam';

const TANDA = 'bingkai-bench';

interface Bingkai {
  panggilan: number;
  segitiga: number;
}

interface Rencana {
  banyak: number;
  fps: number;
  gift: Adegan['gift'];
  /** The mark that stands before and after each measured frame; none when nothing is measured. */
  tanda?: string;
}

/**
 * Runs in the page. Frame follows frame without a pause: a thread that slept between them would find its caches emptied
 * by the software rasteriser and by other programs. Measured frames go to the real context; the others leave their draw
 * calls out.
 */
async function mainkanBingkai({ banyak, fps, gift, tanda }: Rencana): Promise<Bingkai[]> {
  const { loop, kirim } = SV!;
  const { perDetik = 0, aksi = [], penonton = 500, sekali } = gift ?? {};
  const ms = Math.round(1000 / fps);
  const semua: Bingkai[] = [];
  let ke = 0;

  function beriGift(sampai: number) {
    for (; ke < Math.min(sampai, sekali ? aksi.length : sampai); ke++) {
      const [kind, koin] = aksi[ke % aksi.length];
      kirim(kind, 1, `Penonton ${(ke * 7919) % penonton}`, '', '', koin);
    }
  }

  sadapGl.mode = tanda ? 'kosong' : 'lewati';
  for (let i = 0; i < banyak; i++) {
    // Once a second the browser paints and tells of new sizes, outside the frames' time.
    if (i % fps === 0) await jamTangan.maju(0);
    for (const animasi of document.getAnimations()) {
      animasi.pause();
      animasi.currentTime = Number(animasi.currentTime ?? 0) + ms;
    }
    const { panggilan, segitiga } = sadapGl;
    if (tanda) performance.mark(tanda);
    beriGift(((i + 1) * perDetik) / fps);
    jamTangan.majuSekaligus(ms);
    loop.maju(1 / fps);
    if (tanda) {
      // Asking for a box makes the page work out its styles and its layout now.
      document.body.getBoundingClientRect();
      performance.mark(tanda);
    }
    semua.push({ panggilan: sadapGl.panggilan - panggilan, segitiga: sadapGl.segitiga - segitiga });
  }
  sadapGl.mode = 'lewati';
  return semua;
}

interface Jejak {
  name: string;
  /** µs of the thread's processor time. */
  tts?: number;
}

export interface Pemain {
  hal: Page;
  mainkan(detik: number, gift?: Adegan['gift']): Promise<unknown>;
  /**
   * All that the page's thread does for each frame (timers, steps, drawing calls, style and layout), in ms of its
   * processor time: neither other programs' turns nor the rasteriser count.
   */
  ukur(detik: number, gift?: Adegan['gift']): Promise<(Bingkai & { ms: number })[]>;
}

/** From now on the game, its timers and its animations move only when frames are played. */
export async function ambilAlih(hal: Page, fps: number): Promise<Pemain> {
  const peramban = hal.context().browser();
  if (!peramban) throw new Error('The page has no browser that could be measured.');
  await hal.evaluate(() => SV?.loop.stop());
  await hal.evaluate(pasangJam, { mulai: Date.now(), bingkaiMs: Math.round(1000 / fps) });
  const mainkan = (detik: number, gift: Adegan['gift'], tanda?: string) =>
    hal.evaluate(mainkanBingkai, { banyak: Math.round(fps * detik), fps, gift, tanda });

  return {
    hal,
    mainkan,
    async ukur(detik, gift) {
      await peramban.startTracing(hal, { categories: ['blink.user_timing'] });
      const bingkai = await mainkan(detik, gift, TANDA);
      const { traceEvents }: { traceEvents: Jejak[] } = JSON.parse(String(await peramban.stopTracing()));
      const saat = traceEvents.flatMap(({ name, tts }) => (name === TANDA && tts ? tts : [])).sort((a, b) => a - b);
      if (saat.length !== 2 * bingkai.length) throw new Error('The browser did not tell the time of each frame.');
      return bingkai.map((satu, i) => ({ ...satu, ms: (saat[2 * i + 1] - saat[2 * i]) / 1000 }));
    },
  };
}
