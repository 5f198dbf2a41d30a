/*
 * Runs the asset loader against a stubbed network, canvas and bitmap decoder, so that widths,
 * requests and unclosed bitmaps can be counted exactly. Each test starts with fresh records, and
 * `hambatan` decides whether a file answers at once, late or with an error status. The widths tell
 * at which scale a sprite was cut, and the set of open bitmaps shows whether memory was given
 * back.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { buatPemuatAset } from './pemuat';
import type { EntriAtlas } from './tipe';

const pivot = [0, 0] as const;
/**
 * `kancing` is 63 wide, just under the limit of 64, so it keeps its full size at low quality,
 * while `serep` is a spare that ordinary loads pass over.
 */
const ATLAS: Record<string, EntriAtlas> = {
  langit: { b: 'a-langit.webp', w: 200, h: 100, pivot, grup: 'dunia' },
  badan: { b: 'tokoh.webp', x: 0, y: 0, w: 100, h: 100, pivot, grup: 'tokoh' },
  kancing: { b: 'tokoh.webp', x: 102, y: 0, w: 63, h: 20, pivot, grup: 'tokoh' },
  serep: { b: 'tokoh.webp', x: 102, y: 22, w: 9, h: 9, pivot, grup: 'tokoh', cadangan: true },
};
const BERKAS = { 'a-langit.webp': { w: 200, h: 100, byte: 100 }, 'tokoh.webp': { w: 200, h: 100, byte: 300 } };

/** The bitmaps that are not closed, the files asked for, and what the answer to a file waits for or fails with. */
let terbuka: Set<object>;
let diminta: string[];
let hambatan: Record<string, Promise<void> | number>;

/**
 * Closing takes the bitmap out of `terbuka`, so the set's size is the number still holding memory.
 */
function bitmap(width: number, height: number) {
  const bmp = { width, height, close: () => terbuka.delete(bmp) };
  terbuka.add(bmp);
  return bmp;
}

beforeEach(() => {
  [terbuka, diminta, hambatan] = [new Set(), [], {}];
  const kanvas = { width: 0, height: 0, getContext: () => ({ canvas: kanvas }) };
  vi.stubGlobal('document', { baseURI: 'http://uji/', createElement: () => kanvas });
  vi.stubGlobal('fetch', async (alamat: string) => {
    const nama = alamat.slice('http://uji/aset/'.length);
    diminta.push(nama);
    return new Response('', { status: (await hambatan[nama]) ?? 200 });
  });
  // Without a cut the size is that of a whole sheet, 200 by 100; a resize wins over the cut's own
  // size.
  vi.stubGlobal('createImageBitmap', async (_: unknown, _x = 0, _y = 0, w = 200, h = 100, ubah?: ImageBitmapOptions) =>
    bitmap(ubah?.resizeWidth ?? w, ubah?.resizeHeight ?? h),
  );
});
afterEach(() => vi.unstubAllGlobals());

const buat = () =>
  buatPemuatAset({
    folder: './aset/',
    versi: 'v',
    atlas: ATLAS,
    berkas: BERKAS,
    peringkat: ({ grup }) => (grup === 'tokoh' ? 0 : 1),
  });
const lebar = (pemuat: ReturnType<typeof buat>) => Object.keys(ATLAS).map((id) => pemuat.ambil(id)?.bmp.width);

/**
 * The promise resolves to nothing, so the held answer becomes a 200 once the returned function is
 * called.
 */
function tahan(berkas: string) {
  let lepas = () => {};
  hambatan[berkas] = new Promise((selesai) => {
    lepas = () => selesai();
  });
  return lepas;
}

it('loads by rank, reports by bytes, and later fetches only what failed', async () => {
  const pemuat = buat();
  const kabar: unknown[] = [];
  vi.spyOn(console, 'error').mockImplementation(() => {});
  pemuat.dengar('progres', () => {
    throw new Error('a listener');
  });
  pemuat.dengar('progres', ({ rasio, ok }) => kabar.push([rasio, ok]));
  pemuat.dengar('gagal', (isi) => kabar.push(isi));
  hambatan['a-langit.webp'] = 404;
  expect(await pemuat.muat({ kualitas: 5, paralel: 1 })).toMatchObject({
    ok: 2,
    gagal: ['langit'],
    kualitas: 'sedang',
  });
  const gagal = { id: 'langit', ids: ['langit'], berkas: 'a-langit.webp', alasan: 'HTTP 404' };
  // `tokoh.webp` goes first by rank although its path sorts later, and weighs 300 of 400 bytes,
  // hence 0.75. The failure is told before the progress that counts it.
  expect(kabar).toEqual([[0.75, true], gagal, [1, false]]);
  expect(pemuat.status()).toMatchObject({ siap: true, gagal: ['langit'] });

  hambatan = {};
  await Promise.all([pemuat.muat({ kualitas: 'tinggi' }), pemuat.muat({ kualitas: 2 })]);
  // "sedang" and "tinggi" both cut at scale 1, so the change of quality leaves the loaded sprites
  // alone, and the second load waits and finds nothing to fetch.
  expect(diminta).toEqual(['tokoh.webp', 'a-langit.webp', 'a-langit.webp']);
  expect([lebar(pemuat), pemuat.status().gagal]).toEqual([[200, 100, 63, undefined], []]);
  // `constructor` is inherited by every plain object, so a lookup that did not ask for own keys
  // would take it for a sprite.
  expect([(await pemuat.muatSprite('serep'))?.w, await pemuat.muatSprite('constructor')]).toEqual([9, null]);
});

it('never leaves a closed bitmap in a record that was kept, nor an open one without a record', async () => {
  const pemuat = buat();
  await pemuat.muat();
  const [badan, langit] = [pemuat.ambil('badan')!, pemuat.ambil('langit')!];
  await pemuat.muat({ kualitas: 'rendah' });
  expect(lebar(pemuat)).toEqual([140, 70, 63, undefined]);
  // The record taken before the reload now holds the new bitmap, 70 wide, but still measures 100
  // in frame pixels. Three are open because the sheets are closed after cutting.
  expect([badan.bmp.width, badan.w, terbuka.has(badan.bmp), terbuka.size]).toEqual([70, 100, true, 3]);

  pemuat.buangGrup('dunia');
  // A discarded record is given a blank canvas, which has no `close`, so whoever kept it can still
  // draw without an error.
  expect([pemuat.ambil('langit'), 'close' in langit.bmp, terbuka.size]).toEqual([null, false, 2]);
});

it('cuts sprites no larger than the canvas can show, and anew once it has grown', async () => {
  let maks = 0.7;
  const pemuat = buatPemuatAset({ folder: './aset/', versi: 'v', atlas: ATLAS, berkas: BERKAS, skalaMaks: () => maks });
  await pemuat.muat({ kualitas: 'tinggi' });
  expect(lebar(pemuat)).toEqual([140, 70, 63, undefined]);
  maks = 1;
  await pemuat.muatGrup(['tokoh']);
  // `langit` stays at 140 because its group was not asked for.
  expect([lebar(pemuat), terbuka.size]).toEqual([[140, 100, 63, undefined], 3]);
});

it('lets neither a late load nor one that waited behind it bring an old quality back', async () => {
  const pemuat = buat();
  const selesai: string[] = [];
  pemuat.dengar('selesai', ({ kualitas }) => selesai.push(kualitas));
  const lepas = tahan('tokoh.webp');
  const lambat = pemuat.muatGrup(['tokoh']);
  const menunggu = pemuat.muatGrup(['tokoh', 'dunia']);
  hambatan = {};
  await pemuat.muatGrup(['tokoh'], { kualitas: 0 });
  lepas();
  await Promise.all([lambat, menunggu]);
  // The held load is outdated when it ends and announces nothing. The one behind it runs again at
  // "rendah" and brings `langit`, hence two reports of that quality.
  expect([lebar(pemuat), terbuka.size, selesai]).toEqual([[140, 70, 63, undefined], 3, ['rendah', 'rendah']]);
});

it('fetches again what was lost while the network changed', async () => {
  vi.useFakeTimers();
  const pemuat = buat();
  const asli = fetch;
  let putus = true;
  vi.stubGlobal(
    'Image',
    class {
      decode = async () => Promise.reject(new Error('no picture'));
    },
  );
  vi.stubGlobal('fetch', async (alamat: string) => {
    if (putus) throw new TypeError('Failed to fetch');
    return asli(alamat);
  });
  const muat = pemuat.muat();
  // The pauses end at 2000, 4000 and 6000 ms, so two of the three further tries have failed by now
  // and the last is still to come.
  await vi.advanceTimersByTimeAsync(5900);
  expect(pemuat.ambil('badan')).toBeNull();
  putus = false;
  await vi.advanceTimersByTimeAsync(200);
  expect(await muat).toMatchObject({ ok: 3, gagal: [] });
  vi.useRealTimers();
});
