import { pasangJam } from '../bench/bantu/jam';
import { bukaHalaman } from './peramban';
import { pasangSoketTangan } from './soket-tangan';

/** The overlay of a Roblox game on the broadcast, with its clock and its service in the test's hand. */
export async function bukaOverlayRoblox(query: string, viewport = { width: 1920, height: 1080 }) {
  const hal = await bukaHalaman('/kosong', { viewport });
  await hal.addInitScript(pasangJam, 0);
  await hal.addInitScript(pasangSoketTangan);
  await hal.goto(new URL(`/game/index.html?mode=hud&t=uji&${query}`, hal.url()).href);
  await hal.locator('.w').first().waitFor({ state: 'attached' });
  await hal.addStyleTag({ content: '*, ::after { animation: none !important; transition: none !important }' });

  const kirim = (t: string, ...semua: object[]) =>
    hal.evaluate(
      (pesan) => pesan.map(dariLayanan),
      semua.map((isi) => ({ t, ...isi })),
    );

  return {
    hal,
    kirim,
    live: (live = true) => kirim('lr_live', { live }),
    maju: (ms: number) => hal.evaluate((lama) => jamTangan.majuSekaligus(lama), ms),
    /** What can be read in each element that is shown, on one line. */
    teks: (pilih: string) =>
      hal.$$eval(pilih, (semua: HTMLElement[]) =>
        semua
          .filter((satu) => satu.checkVisibility({ visibilityProperty: true }))
          // biome-ignore lint/performance/useDomNodeTextContent: hidden text must not count
          .map((satu) => satu.innerText.replace(/\s+/g, ' ').trim()),
      ),
  };
}
