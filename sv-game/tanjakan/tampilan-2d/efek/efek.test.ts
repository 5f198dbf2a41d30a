/*
 * Checks the two effect players without a real canvas: the particle pools of `buatVfx` through the
 * counts that `jumlah` gives, and the sprite sheets of `buatEfekVideo` through stubbed fetches and
 * bitmaps. Time passes only through the `dt` handed to `perbarui`.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { type Ctx, GUDANG_2D } from '../kuas';
import { buatEfekVideo } from './efek-video';
import { buatVfx } from './vfx';

afterEach(() => vi.unstubAllGlobals());

const layar = (kualitas: string) => ({ W: 720, H: 1280, waktu: 0, kualitas });

// The counts add up by hand. Medium quality at level 5 gives 1 ring + 39 streaks + 19 chips = 59
// particles, and 1 shock wave + 3 puffs of dust + 1 explosion = 5 sprites.
it.each([
  ['rendah', 1, { p: 12, f: 0 }, []],
  ['sedang', 1, { p: 23, f: 1 }, []],
  ['sedang', 5, { p: 59, f: 5 }, [[0.04, 0.14]]],
])('makes a ram grow with its level: %s, %i', (kualitas, level, jumlah, lambat) => {
  const gerakLambat = vi.fn();
  const vfx = buatVfx({ R: layar(kualitas), gerakLambat });
  vfx.benturan(300, 800, level);
  expect(vfx.jumlah()).toMatchObject(jumlah);
  expect(gerakLambat.mock.calls).toEqual(lambat);
});

it('stays within its budget in a flood, and is empty some seconds after a win', () => {
  const vfx = buatVfx({ R: layar('rendah') });
  for (let i = 0; i < 100; i++) vfx.benturan(300, 800, 5);
  vfx.finis(true);
  expect(vfx.jumlah()).toEqual({ p: 70, f: 6, kembang: 3 });
  for (let i = 0; i < 300; i++) vfx.perbarui(1 / 60);
  expect(vfx.jumlah()).toEqual({ p: 0, f: 0, kembang: 0 });
});

// The manifest has no `frames` or `fps`, so the sheet lasts 4 × 3 cells at the default 12 a
// second, which is 1 s: still there at 0.95 s, gone at 1.05 s.
it('plays the full sheet where there is no light one, for its own length, and drops what has no manifest', async () => {
  const manifes = { file: 'a.webp', frameW: 100, frameH: 50, cols: 4, rows: 3 };
  vi.stubGlobal('document', { baseURI: 'http://game/' });
  vi.stubGlobal('Image', class {});
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json(manifes, { status: url.endsWith('/a.json') ? 200 : 404 }),
  );
  const efek = buatEfekVideo({ kualitas: 'rendah' });
  efek.main('a');
  efek.main('b');
  await expect.poll(() => [efek.rasio('a'), efek.keadaan('b')]).toEqual([0.5, 'tidak']);
  efek.perbarui(0.95);
  expect([efek.aktif('a'), efek.aktif('b')]).toEqual([true, false]);
  efek.perbarui(0.1);
  expect(efek.aktif('a')).toBe(false);
});

it('draws a sheet from its cells once they are cut, and gives them back when it is no longer shown', async () => {
  const lembar = { decode: async () => {} } as HTMLImageElement;
  const close = vi.fn();
  GUDANG_2D.img.set('efek/b.webp', lembar);
  vi.stubGlobal('document', { baseURI: 'http://game/' });
  vi.stubGlobal('Image', class {});
  vi.stubGlobal('createImageBitmap', async (_: unknown, x: number, y: number) => ({ x, y, close }));
  vi.stubGlobal('fetch', async () => Response.json({ file: 'b.webp', frameW: 100, frameH: 50, cols: 4, rows: 3 }));
  const efek = buatEfekVideo();
  function sumber() {
    const drawImage = vi.fn();
    efek.gambar({ save() {}, restore() {}, drawImage } as unknown as Ctx, 'b', 0.5, 0, 0, 10, 10);
    return drawImage.mock.lastCall?.[0];
  }
  // At 0.5 s the frame is 6, which lies in column 2 of row 1, hence x = 200 and y = 50. Polling is
  // needed because the cells are cut asynchronously.
  await expect.poll(sumber).toMatchObject({ x: 200, y: 50 });
  efek.perbarui(29);
  // Drawing sets the idle time back to 0, so the next 29 s stay below the limit of 30.
  sumber();
  efek.perbarui(29);
  expect(close).not.toHaveBeenCalled();
  efek.perbarui(2);
  expect(close).toHaveBeenCalledTimes(12);
  // With its cells closed, the effect falls back on the whole sheet while new ones are cut.
  expect(sumber()).toBe(lembar);
});
