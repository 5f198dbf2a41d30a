/*
 * Draws real frames and stickers in a browser and judges them by their pixels, sizes and number of
 * draws. The work runs inside the page, so modules are imported there and only plain values come
 * back to be compared.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('draws every action, keeps the frame after a broken layer, and holds the finish as a photo', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { adeganUji } = await import('/game/lomba/kualibelanga/adegan/bantu-uji.ts');
    const { gambarBingkaiKualibelanga } = await import('/game/lomba/kualibelanga/adegan/bingkai.ts');
    const { pasangSpandukLomba } = await import('/game/lomba/kualibelanga/hud/index.ts');
    const { pasangSeniKualibelanga } = await import('/game/lomba/kualibelanga/tokoh/seni.ts');
    const kanvas = Object.assign(document.createElement('canvas'), { width: 180, height: 320 });
    // The first call fixes a canvas's settings, so this must come before the scene asks for the
    // context.
    kanvas.getContext('2d', { willReadFrequently: true });
    const { pentas, keadaan, inti, jalan, beri } = adeganUji({}, kanvas);
    function bingkai() {
      gambarBingkaiKualibelanga(pentas);
      // One strip of the frame, joined to a string so that two frames can be compared with `===`.
      return pentas.konteks.ctx.getImageData(0, 80, 180, 65).data.join();
    }

    /** A text that stays is stamped after some frames, and a stamp's pixels differ a little from painted ones. */
    async function bingkaiTenang() {
      for (let i = 0; i < 8; i++) {
        gambarBingkaiKualibelanga(pentas);
        await new Promise(requestAnimationFrame);
      }
      return bingkai();
    }

    const takTampak: string[] = [];
    for (const sisi of ['maju', 'mundur'] as const) {
      for (const tier of [1, 2, 3, 4, 5] as const) {
        beri(`${sisi}${tier}`);
        // From 0.6 s for the first tier to 1.2 s for the fifth, to let the prop arrive.
        jalan(0.45 + 0.15 * tier);
        // A shake would move the picture between two frames, and they would differ even without a
        // prop.
        keadaan.getar = 0;
        const denganBenda = await bingkaiTenang();
        // Only the props are taken away and no step is run, so an equal strip means that the prop
        // was not visible.
        keadaan.tempel = {};
        if (bingkai() === denganBenda) takTampak.push(`${sisi}${tier}`);
        inti.siram();
      }
    }

    const utuh = await bingkaiTenang();
    // Leaves an empty clip and an unrestored save behind before it throws. If either leaked into
    // the next frame, nothing more would be painted there.
    const rusak = (ctx: CanvasRenderingContext2D) => {
      ctx.save();
      ctx.beginPath();
      ctx.clip();
      throw new Error('rusak');
    };
    pasangSeniKualibelanga('langit', { gambar: rusak });
    bingkai();
    pasangSeniKualibelanga('langit');
    const pulih = bingkai() === utuh;

    let duniaDigambar = 0;
    // Counts how often the world is drawn, by its sky.
    pasangSeniKualibelanga('langit', { gambar: () => duniaDigambar++ });
    pasangSpandukLomba(pentas);
    inti.keSisa(0.1);
    while (!keadaan.foto) jalan(1 / 60);
    // The pauses add up to 0, 0.3 and 0.7 s after the photo begins. The world is drawn once for
    // the photo, not again at 0.3 s, and a second time at 0.7 s, hence 1, 1, 2.
    const dunia = [0, 0.3, 0.4].map((detik) => {
      jalan(detik);
      bingkai();
      return duniaDigambar;
    });
    return { takTampak, pulih, dunia };
  });
  expect(hasil).toEqual({ takTampak: [], pulih: true, dunia: [1, 1, 2] });
});

it('cuts each sticker out whole, once, and anew when the art changes', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { memoriStikerLomba, stikerAksiLomba } = await import('/game/lomba/kualibelanga/tokoh/stiker.ts');
    const { pasangSeniKualibelanga } = await import('/game/lomba/kualibelanga/tokoh/seni.ts');
    const bakiak = stikerAksiLomba('maju2', 240);
    const ukuran = [bakiak.c.width, bakiak.c.height, bakiak.h, bakiak.padBawah, memoriStikerLomba()];
    const sama = [stikerAksiLomba('maju2', 240) === bakiak, stikerAksiLomba('maju2', 240, true) === bakiak];
    // A filled pixel in the top row means that the art runs over the upper edge.
    const terpenggal = ['besarMaju4', 'besarMaju5', 'besarMundur4', 'besarMundur5'].filter((kind) => {
      const { c } = stikerAksiLomba(kind, 400);
      return c.getContext('2d')?.getImageData(0, 0, c.width, 1).data.some(Boolean);
    });
    // The same kind and size were cut just above, so an old copy would show here. A box of 100 ×
    // 200 drawn 400 high is doubled, which makes it 200 wide.
    pasangSeniKualibelanga('splash-maju4', { kotak: [100, 200], gambar: (ctx) => ctx.fillRect(-50, -200, 100, 200) });
    const splash = stikerAksiLomba('besarMaju4', 400);
    return { ukuran, sama, terpenggal, lebarSplash: splash.w - 2 * splash.padBawah };
  });
  expect(hasil).toEqual({
    ukuran: [517, 414, 276, 18, 4 * 517 * 414],
    sama: [true, false],
    terpenggal: [],
    lebarSplash: 200,
  });
});
