/*
 * Runs the real drawing modules in a browser page, since these checks need true canvas pixels and
 * loaded pictures. Each test opens its own page through one helper and works inside it on the
 * shared game state, a small canvas and the merged exports of several modules. Only plain results
 * come back to be compared, so a failure shows as a list or number that differs.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/**
 * Imports happen inside the page, and the returned handle keeps the objects there. S.aset is set
 * to an empty tally before anything is loaded or drawn, and the base element makes relative
 * addresses resolve under /game/.
 */
async function bukaDunia() {
  const hal = await bukaHalaman();
  return hal.evaluateHandle(async () => {
    document.head.innerHTML = '<base href="/game/">';
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const { keadaanTangga: S, konteksTangga } = await import('/game/tangga/keadaan.ts');
    S.aset = { ok: 0, gagal: [], gagalAudio: [] };
    return {
      ...{ S, J: konteksTangga.J, ctx: buatPermukaan(180, 320) },
      ...(await import('/game/tangga/aset/hilang.ts')),
      ...(await import('/game/tangga/aset/pemuat.ts')),
      ...(await import('/game/tangga/seni/kanvas.ts')),
      ...(await import('/game/tangga/partikel/index.ts')),
      ...(await import('/game/tangga/dunia/index.ts')),
    };
  });
}

it('draws every height of both tracks without and with the pictures, missing none and leaving the context as it was', async () => {
  const hasil = await (await bukaDunia()).evaluate(async ({ S, J, ctx, ...tangga }) => {
    // The watch must start before the first climb. Its collection is read only at the end, so it
    // covers both climbs.
    const hilang = tangga.pantauAsetHilang();
    const rusak: string[] = [];
    function gambar(pos: number) {
      const { x, y } = J.titikJalur(pos);
      S.cam = { x, y: -y };
      ctx.reset();
      // A quarter of full size: the 180 by 320 canvas shows a view of 720 by 1280.
      ctx.scale(0.25, 0.25);
      tangga.gambarLangit(ctx, pos, S.cam, 3);
      tangga.gambarAwan(ctx, pos, x, -y, 3, false);
      tangga.gambarKabutLembah(ctx, pos, 3);
      tangga.gambarAwan(ctx, pos, x, -y, 3, true);
      ctx.translate(360 - x, 720 + y);
      const sebelum = ctx.getTransform().toString();
      tangga.gambarDunia(ctx, 3, () => {});
      const utuh = ctx.globalAlpha === 1 && ctx.globalCompositeOperation === 'source-over';
      // The last pixel, in the bottom right corner, must be opaque, which shows that the scenery
      // reaches that far.
      const tertutup = ctx.getImageData(179, 319, 1, 1).data[3] === 255;
      if (!utuh || !tertutup || ctx.getTransform().toString() !== sebelum) rusak.push(`${J.bentuk} ${pos}`);
    }
    function daki() {
      for (const bentuk of ['zigzag', 'lurus']) {
        J.setel({ bentuk });
        for (let pos = -1000; pos <= 1000; pos += 50) {
          // Steps of 50 run through all three quality levels: 0 gives 0, 50 gives 2, 100 gives 1
          // and 150 gives 0 again.
          S.kualitas = Math.abs(pos) % 3;
          gambar(pos);
        }
      }
    }
    daki();
    const { gagal } = await tangga.muatAsetTangga({ grup: ['dunia'] });
    daki();
    return { gagal, rusak, hilang: [...hilang] };
  });
  expect(hasil).toEqual({ gagal: [], rusak: [], hilang: [] });
});

it('bursts debris once for each rise of damage but not for what a restored wall has, and still draws it after a change of quality', async () => {
  const hasil = await (await bukaDunia()).evaluate(async ({ S, ctx, ...tangga }) => {
    await tangga.muatAsetTangga({ grup: ['dunia'] });
    // The first 0.3 counts as a wall found damaged and bursts nothing. From 1 to 0.55 gives 3
    // pieces, 0.5 adds none, the repair to 1 none, 0.7 gives 3 again and the collapse at 0 gives
    // 12. The pool is emptied before each value, so a count holds one step's pieces only.
    const puing = [0.3, 1, 0.55, 0.5, 1, 0.7, 0].map((sisa) => {
      tangga.hapusPartikel();
      Object.assign(S.tembok[1], { hpVis: sisa * S.A.hpTembok, jebol: sisa === 0 });
      tangga.pantauRusakTembok();
      return tangga.KOLAM_PARTIKEL.filter(({ hidup }) => hidup).length;
    });
    // The 12 pieces of the collapse are still alive here, so the draw below has to find their
    // pictures after the reload.
    await tangga.muatAsetTangga({ grup: ['dunia'], kualitas: 'rendah' });
    ctx.translate(90, 200);
    tangga.gambarPartikel(ctx, false);
    return { puing, tampak: ctx.getImageData(0, 0, 180, 320).data.some(Boolean) };
  });
  expect(hasil).toEqual({ puing: [0, 0, 3, 0, 0, 3, 12], tampak: true });
});

it('gets the whole canvas back after a frame that failed inside its clips', async () => {
  const piksel = await (await bukaDunia()).evaluate(({ ctx, pulihkanKonteks }) => {
    // Each turn saves without restoring, so offsets, half opacity and clips pile up. Pixel (0, 0)
    // lies outside the clips and turns fully opaque only if all three are undone.
    for (let i = 0; i < 3; i++) {
      ctx.translate(40, 40);
      ctx.globalAlpha = 0.5;
      ctx.save();
      ctx.rect(0, 0, 5, 5);
      ctx.clip();
    }
    pulihkanKonteks(ctx);
    ctx.fillRect(0, 0, 1, 1);
    return ctx.getImageData(0, 0, 1, 1).data[3];
  });
  expect(piksel).toBe(255);
});
