import type { Page } from 'playwright-core';
import type { Adegan } from './baris-game';

/** The frame rate of a phone that plays and broadcasts at once. */
const FPS = 30;
const TANDA = 'bingkai-bench';

export interface Bingkai {
  panggilan: number;
  segitiga: number;
}

/**
 * Plays so many seconds of a scene. A measured frame has an animation frame of its own and goes to the real context;
 * the others follow each other at once and leave their draw calls out.
 */
export const mainkan = (hal: Page, detik: number, gift?: Adegan['gift'], diukur = false): Promise<Bingkai[]> =>
  hal.evaluate(
    async ({ banyak, fps, gift, diukur, tanda }) => {
      const { loop, kirim } = SV!;
      const { perDetik = 0, aksi = [], penonton = 500 } = gift ?? {};
      const semua: Bingkai[] = [];
      sadapGl.mode = diukur ? 'tanpaPiksel' : 'lewati';
      let ke = 0;
      for (let i = 1; i <= banyak; i++) {
        // Now and then the page's timers and idle work get their turn too.
        if (diukur || i % 10 === 0) await new Promise(requestAnimationFrame);
        const { panggilan, segitiga } = sadapGl;
        if (diukur) console.timeStamp(tanda);
        for (; ke < (i * perDetik) / fps; ke++) {
          const [kind, koin] = aksi[ke % aksi.length];
          kirim(kind, 1, `Penonton ${(ke * 7919) % penonton}`, '', '', koin);
        }
        loop.maju(1 / fps);
        // Asking for a box makes the page work out its styles and its layout now.
        if (diukur) document.body.getBoundingClientRect();
        if (diukur) console.timeStamp(tanda);
        semua.push({ panggilan: sadapGl.panggilan - panggilan, segitiga: sadapGl.segitiga - segitiga });
        if (diukur) sadapGl.tuntaskan();
      }
      sadapGl.mode = 'lewati';
      return semua;
    },
    { banyak: Math.round(FPS * detik), fps: FPS, gift, diukur, tanda: TANDA },
  );

interface Jejak {
  name: string;
  /** µs of the thread's processor time. */
  tts?: number;
  args?: { data?: { message?: string } };
}

/**
 * All that the page's thread does for each frame (steps, drawing calls, style and layout), in ms of its processor time:
 * neither other programs nor the wait for the rasteriser count.
 */
export async function ukurBingkai(hal: Page, detik: number, gift?: Adegan['gift']) {
  const peramban = hal.context().browser();
  if (!peramban) throw new Error('The page has no browser that could be measured.');
  await peramban.startTracing(hal, { categories: ['devtools.timeline'] });
  const bingkai = await mainkan(hal, detik, gift, true);
  const { traceEvents }: { traceEvents: Jejak[] } = JSON.parse(String(await peramban.stopTracing()));
  const saat = traceEvents
    .flatMap(({ name, args, tts }) => (name === 'TimeStamp' && args?.data?.message === TANDA && tts ? tts : []))
    .sort((a, b) => a - b);
  if (saat.length !== 2 * bingkai.length) throw new Error('The browser did not tell the processor time of each frame.');
  return bingkai.map((satu, i) => ({ ...satu, ms: (saat[2 * i + 1] - saat[2 * i]) / 1000 }));
}
