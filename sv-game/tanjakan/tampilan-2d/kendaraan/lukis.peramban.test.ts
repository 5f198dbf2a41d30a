/*
 * Runs the vehicle painters in a real browser page and judges them by the pixels, points and
 * context state they leave. Each test opens its own page through `buka`, which loads the art or
 * makes its requests fail, and then imports the game's modules inside that page. What is computed
 * there comes back as plain values, and the expectations are checked outside. The cases cover
 * drawing with and without art, the cache of host bodies, and the darkening of pictures.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { EntriReal, EntriRig, Manifes } from '../kuas';

async function buka(denganSeni: boolean) {
  const hal = await bukaHalaman();
  // Must be in place before the modules below ask for the manifests and pictures.
  if (!denganSeni) await hal.route('**/tanjakan2d/**', (jalur) => jalur.fulfill({ status: 404 }));
  await hal.evaluate(async () => {
    document.head.innerHTML = '<base href="/game/">';
    const K = await import('/game/tanjakan/tampilan-2d/kuas/index.ts');
    const V = await import('/game/tanjakan/tampilan-2d/kendaraan/index.ts');
    // A failed manifest becomes undefined, which the painters take as a missing rig.
    K.GUDANG_2D.rig = await K.muatJson2d<Manifes<EntriRig>>('rig.json').catch(() => undefined);
    K.GUDANG_2D.real = await K.muatJson2d<Manifes<EntriReal>>('real.json').catch(() => undefined);
    await K.muatManifesP2();
    const lain = Object.keys(K.KEADAAN_P2.man!.gambar).map((nama) => `p2/${nama}.webp`);
    lain.push('kendaraan/sound-horeg-truk.webp', ...['awan1', 'awan2', 'awan4'].map((nama) => `real/${nama}.webp`));
    // All art is awaited here, because the painters never start a load themselves.
    await Promise.all([...Object.keys(K.GUDANG_2D.rig ?? {}).map(V.muatRig2d), ...lain.map(K.muatGambar2d)]);
  });
  return hal;
}

it.each([true, false])(
  'draws every kind both ways and leaves the context as it was (art: %s)',
  async (denganSeni) => {
    const hal = await buka(denganSeni);
    const hasil = await hal.evaluate(async () => {
      const V = await import('/game/tanjakan/tampilan-2d/kendaraan/index.ts');
      // A flat road at y = 140 with ten pixels a metre: a lift of 3 m gives y = 110.
      const P = {
        zoom: 0.2,
        h: () => 0,
        sy: () => 140,
        sx: (x: number) => 100 + 10 * x,
        syH: (_: number, naik: number) => 140 - 10 * naik,
      };
      const ctx = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
      const salah: string[] = [];
      const rupa = new Map<string, number>();
      // 'asing' stands for a kind that the table does not have.
      for (const jenis of [...Object.keys(V.KENDARAAN_2D), 'asing']) {
        for (const dir of [-1, 1]) {
          ctx.clearRect(0, 0, 300, 150);
          const { pm, atas, depan, belakang, udara } = V.gambarKendaraan2d(ctx, P, jenis, 0, {
            dir,
            alfa: 0.9,
            waktu: 0.1,
          });
          // The sum of all colour and alpha bytes is 0 for a blank canvas, and also serves as a
          // rough fingerprint of the drawing.
          const jumlah = ctx.getImageData(0, 0, 300, 150).data.reduce((a, b) => a + b, 0);
          rupa.set(jenis, jumlah);
          // The nose may coincide with the tail, as in the plain flying outlines, but must not lie
          // behind it. The last checks catch a painter that forgets a `restore`.
          const benar =
            jumlah > 0 &&
            Number.isFinite(pm.x + pm.y) &&
            atas.y < 140 &&
            (depan.x - belakang.x) * dir >= 0 &&
            Boolean(udara) === V.kendaraanTerbang(jenis) &&
            ctx.getTransform().isIdentity &&
            ctx.globalAlpha === 1 &&
            ctx.globalCompositeOperation === 'source-over';
          if (!benar) salah.push(`${jenis} ${dir}`);
        }
      }
      // Kinds that fall back to the same shape have equal sums and count once. The map holds the
      // sums of the drawings that face right, since that direction runs last.
      return {
        salah,
        berbeda: new Set(Object.values(V.KENDARAAN_AKSI_2D).map((jenis) => rupa.get(jenis as string))).size,
      };
    });
    // Without art: the motorbike, the wave, the rain, and the two outlines that fly.
    expect(hasil).toEqual({ salah: [], berbeda: denganSeni ? 20 : 5 });
    expect(hal.galat).toEqual([]);
  },
  90_000,
);

it('composes a host body once for a name, and keeps the thirteen latest', async () => {
  const hal = await buka(true);
  const hasil = await hal.evaluate(async () => {
    const { lukisBodiHost } = await import('/game/tanjakan/tampilan-2d/kendaraan/index.ts');
    const bodi = (nama: string, sopir = '') => lukisBodiHost('jip', { nama, sopir })!;
    const pertama = bodi('abcdefghijklmnop');
    // The same canvas must come back: the leading @ is dropped and the letters after the sixteenth
    // do not count.
    const sama = pertama === bodi('@abcdefghijklmnopqrst');
    const sopirBeda = bodi('a', 's1').toDataURL() !== bodi('a', 's6').toDataURL();
    // With the first body and the two drivers these ten make thirteen, so the first is still kept.
    for (let i = 0; i < 10; i++) bodi(`n${i}`);
    const masihAda = pertama === bodi('abcdefghijklmnop');
    // The fourteenth pushes out the first, although that was asked for just before: age counts
    // from creation, not from the last use.
    bodi('keempat belas');
    return { lebar: pertama.width, sama, sopirBeda, masihAda, terbuang: pertama !== bodi('abcdefghijklmnop') };
  });
  expect(hasil).toEqual({ lebar: 390, sama: true, sopirBeda: true, masihAda: true, terbuang: true });
});

it('darkens the clouds of a storm in a browser without canvas filters', async () => {
  const hal = await buka(true);
  const [merah, , , pekat] = await hal.evaluate(async () => {
    // Without the accessor, setting `filter` on a context has no effect on what it draws.
    Reflect.deleteProperty(CanvasRenderingContext2D.prototype, 'filter');
    const { gambarKendaraan2d } = await import('/game/tanjakan/tampilan-2d/kendaraan/index.ts');
    const P = {
      zoom: 0.2,
      h: () => 0,
      sy: () => 140,
      sx: () => 150,
      syH: (_: number, naik: number) => 140 - 10 * naik,
    };
    const ctx = document.createElement('canvas').getContext('2d')!;
    const { pm } = gambarKendaraan2d(ctx, P, 'badai', 0, { dir: 1, waktu: 0.1 });
    // One pixel just above the pivot. Full alpha proves that it hit the cloud, so a low red value
    // is not merely empty canvas.
    return [...ctx.getImageData(pm.x, pm.y - 3, 1, 1).data];
  });
  expect(pekat).toBe(255);
  expect(merah).toBeLessThan(130);
});

it("darkens a picture's soft edge as its middle", async () => {
  const hal = await buka(false);
  const [merah, , , pekat] = await hal.evaluate(async () => {
    const { salinRedup } = await import('/game/tanjakan/tampilan-2d/kuas/index.ts');
    const ctx = document.createElement('canvas').getContext('2d')!;
    ctx.fillStyle = 'rgb(40 40 40 / 0.5)';
    ctx.fillRect(0, 0, 10, 10);
    return [...salinRedup(ctx.canvas, 0.5).getContext('2d')!.getImageData(5, 5, 1, 1).data];
  });
  // Half of 255 rounds to 128: the alpha must stay while red falls from 40 to about 20. The
  // tolerance covers the rounding of half-transparent colours.
  expect(pekat).toBe(128);
  expect(Math.abs(merah - 20)).toBeLessThan(4);
});
