import type { Page } from 'playwright-core';

interface Jejak {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  /** µs of the clock, and of the processor. */
  dur?: number;
  tdur?: number;
  args?: { name?: string };
}

const benang = ({ pid, tid }: Jejak) => `${pid} ${tid}`;
const lamaMs = ({ tdur, dur = 0 }: Jejak) => (tdur ?? dur) / 1000;

/** How long the page's own thread worked on each of its tasks meanwhile, in ms of processor time. */
export async function ukurTugas(hal: Page, jalankan: () => Promise<unknown>): Promise<number[]> {
  const peramban = hal.context().browser();
  if (!peramban) throw new Error('The page has no browser that could be measured.');
  await peramban.startTracing(hal, { categories: ['disabled-by-default-devtools.timeline'] });
  await jalankan();
  const { traceEvents }: { traceEvents: Jejak[] } = JSON.parse(String(await peramban.stopTracing()));

  const halaman = traceEvents.filter(({ name, args }) => name === 'thread_name' && args?.name === 'CrRendererMain');
  const tugas = new Map(halaman.map((satu) => [benang(satu), [] as number[]]));
  for (const satu of traceEvents) if (satu.name === 'RunTask') tugas.get(benang(satu))?.push(lamaMs(satu));
  // Browsers keep a spare page ready, which does nothing.
  return [...tugas.values()].reduce((a, b) => (b.length > a.length ? b : a), []);
}
