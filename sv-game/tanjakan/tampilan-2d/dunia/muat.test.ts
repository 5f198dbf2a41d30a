/*
 * Tests the loader of `./muat` against a fake page: fetches are answered from a small table,
 * pictures count as loaded at once, and the clock is moved by hand. `buka` builds that page and
 * gives back the loader together with the list of picture files it asked for, in order. The tests
 * then check which files the start fetches, when its promise settles, and what a zone adds later.
 * Each test must go through `buka`, because the loader keeps its state at module level.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { zonaDariId } from '.';

/**
 * Holds more than the start needs, so that an early request for `bus` or `bulan` would show. Names
 * without a table here, such as `jalan`, are answered as missing.
 */
const MANIFES: Record<string, object> = {
  rig: { van: { bodi: 'van', roda: 'roda' }, bus: { bodi: 'bus' } },
  sawit: { tengah: { berkas: 'kebun' } },
  zona: { pantai: { berkas: 'dermaga' } },
  toko: { warung: { berkas: 'warung' }, masjid: { berkas: 'masjid' } },
  latar: { laut: { berkas: 'laut' } },
  real: { gerbangStart: { berkas: 'gerbang' }, bulan: { berkas: 'bulan' } },
};

/** A new page whose art folder lacks one manifest and takes ten seconds over another. */
async function buka(hilang = '', lambat = '') {
  const diminta: string[] = [];
  vi.useFakeTimers();
  // Drops the loader's remembered zones and store, so the import below starts afresh.
  vi.resetModules();
  vi.stubGlobal('document', { baseURI: 'http://uji/' });
  vi.stubGlobal('fetch', async (url: string) => {
    const nama = /(\w+)\.json/.exec(url)![1];
    if (nama === lambat) await new Promise((lanjut) => setTimeout(lanjut, 10_000));
    return { ok: nama !== hilang && nama in MANIFES, json: async () => MANIFES[nama] };
  });
  vi.stubGlobal(
    'Image',
    class {
      onload = () => {};
      set src(url: string) {
        diminta.push(url.split('/').at(-1)!);
        // The handler is read at the moment `src` is set; one assigned afterwards would not be
        // called.
        queueMicrotask(this.onload);
      }
    },
  );
  return { diminta, ...(await import('./muat')) };
}

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['', ['van', 'roda', 'kebun', 'gerbang']],
  ['real', ['van', 'roda', 'kebun']],
  ['sawit', []],
])('fetches only the first pictures when "%s" is missing', async (hilang, gambar) => {
  const { diminta, muatManifes2d } = await buka(hilang);
  const progres = vi.fn();
  await muatManifes2d(progres);
  expect(diminta).toEqual(gambar);
  // The last report must be 1, and with no pictures there must be no report.
  expect(progres.mock.lastCall).toEqual(gambar.length ? [1] : undefined);
});

it('stops waiting after six seconds, and a zone still gets the art of a late manifest', async () => {
  const { diminta, muatManifes2d, siapkanZona } = await buka('', 'latar');
  const selesai = vi.fn();
  void muatManifes2d().then(selesai);
  await vi.advanceTimersByTimeAsync(6000);
  expect(selesai).toHaveBeenCalled();
  // `latar` is still on its way, so this call must neither fetch nor mark the zone as done.
  siapkanZona(zonaDariId('pantai'));
  await vi.advanceTimersByTimeAsync(4000);
  siapkanZona(zonaDariId('pantai'));
  // The first four names are the pictures of the start; the rest belongs to the zone.
  expect(diminta.slice(4)).toEqual(['dermaga', 'laut', 'warung']);
});
