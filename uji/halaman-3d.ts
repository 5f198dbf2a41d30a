import { bukaHalaman } from './peramban';
import { pasangSadapGl } from './sadap-gl';

/** A 3D game whose draw calls are left out: drawn in software, its running loop would take every core. */
export async function bukaGame3d(
  game: string,
  siapkan?: (hal: Awaited<ReturnType<typeof bukaHalaman>>) => void,
  query = '&langkah=1',
) {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 360, height: 640 } });
  await hal.addInitScript(pasangSadapGl);
  siapkan?.(hal);
  await hal.goto(new URL(`/game/index.html?game=${game}${query}&kualitas=rendah&suara=0`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV, null, { polling: 100 });
  await hal.evaluate(() => SV?.loop.stop());
  return hal;
}
