/*
 * Runs the figures in a real browser page and checks where their frames land, how many frames each
 * look takes and which picture addresses come back. Every test opens its own page through the same
 * helper, then loads the sprite groups it needs. Two of them replace the context's `drawImage`
 * with a recorder, so the painters run in full while the test reads their calls instead of pixels.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/** An empty page with the art switched on, whose files lie where the game's page finds them. */
async function siapkan() {
  const hal = await bukaHalaman();
  await hal.evaluate(async () => {
    // With this base, relative addresses in the page resolve under /game/ and not under the
    // address of the empty page.
    document.head.append(Object.assign(document.createElement('base'), { href: '/game/' }));
    (await import('/game/pentoldaki/tokoh/index.ts')).pasangSeniPentoldaki();
  });
  return hal;
}

it("places the figures by the art, and keeps the seller's hand on the handle", async () => {
  const hal = await siapkan();
  const { penempatan, tinggiLabel, meleset } = await hal.evaluate(async () => {
    const seni = await import('/game/pentoldaki/seni/index.ts');
    const tokoh = await import('/game/pentoldaki/tokoh/index.ts');
    const { GAMBAR_TOKOH_PENTOLDAKI: gambar, PENEMPATAN_PENTOLDAKI: penempatan } = tokoh;
    await seni.muatSeniPentoldaki({ grup: ['tokoh'] });
    const ctx = document.createElement('canvas').getContext('2d')!;
    const letak = new Map<unknown, DOMMatrix>();
    // Keeps, for each bitmap, the transform at the moment it was drawn, moved by the draw offset.
    // A bitmap drawn again overwrites its entry, so the map holds the latest placement.
    ctx.drawImage = (bmp: unknown, x: number, y: number) => letak.set(bmp, ctx.getTransform().translate(x, y));
    // Takes a named point of a frame from the bitmap's own pixels to the canvas. The frame must
    // have been drawn first, or there is no matrix to apply.
    const titik = (id: string, nama: string) => {
      const [x, y] = seni.titikAtlasPentoldaki(id, nama)!;
      return letak.get(seni.ambilSpritePentoldaki(id)!.bmp)!.transformPoint({ x, y });
    };
    // On the slope at 200 px a metre, so that the frames are drawn at their own size.
    const meleset = (['jalan', 'tertahan', 'lompat'] as const).map((keadaan) => {
      // A jump lifts the seller by 200 px, one metre here, but the cart by only 0.6 of that, 120
      // px.
      const naik = keadaan === 'lompat' ? 200 : 0;
      // The cart has to be drawn before the seller, because he grips the handle of the cart drawn
      // last.
      gambar.gerobak(ctx, 0, -0.6 * naik, 200, 0, -0.178, 0, 0, false);
      gambar.mangBakso(ctx, -200 * penempatan.hostJarak, 40 * penempatan.hostJarak - naik, 250, 0, {
        keadaan,
        fase: 1,
      });
      const tangan = titik('mangbakso.lengan-dorong', 'tangan');
      const pegangan = titik('gerobak.badan', 'pegangan');
      // Dividing by 200 px a metre turns the gap between hand and handle into metres.
      return Math.hypot(tangan.x - pegangan.x, tangan.y - pegangan.y) / 200;
    });
    return { penempatan, tinggiLabel: tokoh.tinggiLabelPembeli(-8, 100), meleset };
  });
  expect(penempatan.hostJarak).toBeCloseTo(3.636, 3);
  expect(penempatan.pembeliMulai).toBeCloseTo(4.256, 3);
  expect(penempatan.rajaDorong).toBeCloseTo(0.5046, 4);
  expect(tinggiLabel).toBeCloseTo(-139.5, 1);
  // The handle is 0.32 m long.
  expect(Math.max(...meleset)).toBeLessThan(0.2);
});

it('draws every look from its frames, and by vector only what a failed sheet lacks', async () => {
  const hal = await siapkan();
  // The route must stand before the sheets are loaded, or this one would arrive like the others.
  await hal.route('**/tokoh/pembeli-b.webp', (rute) => rute.fulfill({ status: 404 }));
  const { gagal, bingkai, kualitas } = await hal.evaluate(async () => {
    const seni = await import('/game/pentoldaki/seni/index.ts');
    const { GAMBAR_TOKOH_PENTOLDAKI: gambar } = await import('/game/pentoldaki/tokoh/index.ts');
    await seni.muatSeniPentoldaki({ grup: ['tokoh'], kualitas: 'rendah' });
    // This call names no quality, yet must still report the low one chosen by the call before it.
    const { kualitas } = await seni.muatSeniPentoldaki({ grup: ['pose'] });
    const ctx = document.createElement('canvas').getContext('2d')!;
    /** How many frames a figure takes in each look. */
    const hitung = <Sifat>(
      pelukis: (...isi: [typeof ctx, number, number, number, number, Sifat]) => void,
      semua: Sifat[],
    ) =>
      semua.map((sifat) => {
        let jumlah = 0;
        // A fresh counter for each look; a figure drawn by vector paths alone leaves it at 0.
        ctx.drawImage = () => jumlah++;
        pelukis(ctx, 0, 0, 100, 4, sifat);
        return jumlah;
      });
    const pose = [undefined, 'dorong', 'terpental', 'manja', 'rebahan', 'mangkok'] as const;
    const bingkai = {
      pembeli: hitung(gambar.pembeli, [
        { desain: 0 },
        { desain: 9, sorak: true },
        { desain: 3, kaget: true },
        { desain: -1 },
      ]),
      kucing: hitung(
        gambar.kucing,
        pose.map((satu, desain) => ({ pose: satu, desain: desain - 1 })),
      ),
      raja: hitung(
        gambar.kucing,
        pose.map((satu) => ({ pose: satu, raja: true })),
      ),
      mang: hitung(gambar.mangBakso, [
        { keadaan: 'macet' },
        { menoleh: true },
        { sedih: true },
        { sorak: true },
        { pose: 'nyebur' },
      ]),
      kuali: hitung(gambar.siKuali, [{}, { takut: true }, { sinar: 1 }, { lompat: 5 }]),
    };
    return { gagal: seni.statusAsetPentoldaki().gagal, bingkai, kualitas };
  });
  expect(kualitas).toBe('rendah');
  expect(gagal).toHaveLength(24);
  // Looks put together from parts take five or six frames, and a ready pose takes one. The single
  // 0 is the buyer with design -1.
  expect(bingkai).toEqual({
    pembeli: [5, 5, 5, 0],
    kucing: [5, 1, 1, 1, 1, 1],
    raja: [5, 1, 1, 1, 1, 1],
    mang: [6, 6, 6, 1, 1],
    kuali: [1, 1, 1, 1],
  });
});

it("gives the HUD its pictures' addresses, a sprite's only once it has come", async () => {
  const hal = await siapkan();
  const alamat = await hal.evaluate(async () => {
    const seni = await import('/game/pentoldaki/seni/index.ts');
    const sebelum = seni.urlIkonSpritePentoldaki('wajah.mang-tekad');
    await seni.muatSeniPentoldaki({ grup: ['besar'] });
    // The splash drops the name's ending and gives kentongan.webp, the icon keeps its full name,
    // and 'pantul' has no address at all.
    const berkas = [
      seni.urlSplashPentoldaki('kentonganMundur'),
      seni.urlIkonPentoldaki('pantulMundur'),
      seni.urlIkonPentoldaki('pantul'),
    ];
    return [
      sebelum,
      seni.urlIkonSpritePentoldaki('wajah.mang-tekad').slice(0, 14),
      ...berkas.map((satu) => satu.replace(location.origin, '')),
    ];
  });
  expect(alamat).toEqual([
    '',
    'data:image/png',
    '/game/pentoldaki/splash/kentongan.webp',
    '/game/pentoldaki/ikon/pantulMundur.webp',
    '',
  ]);
});
