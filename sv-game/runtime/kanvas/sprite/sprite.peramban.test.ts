/*
 * Checks placing and tinting by the pixels that a canvas gives back. Each callback runs in a page,
 * so it imports its modules there by path and returns plain data for the expectations outside. The
 * first test draws from a loaded sheet, the second from small white bitmaps.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('draws a built sheet so that a named point lands where it is told, at either quality', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { BERKAS, BINGKAI } = await import('/game/lomba/kualibelanga/seni/bingkai.buatan.ts');
    const { buatPemuatAset } = await import('/game/runtime/kanvas/sprite/pemuat.ts');
    const { gambarSprite, titikSprite } = await import('/game/runtime/kanvas/sprite/letak.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const pemuat = buatPemuatAset({ folder: '/game/kualibelanga/', versi: '', atlas: BINGKAI, berkas: BERKAS });
    const { gagal } = await pemuat.muatGrup(['pelari']);
    // Fetched once, before the loop loads the group anew: the same record must draw properly at
    // either quality.
    const tangan = pemuat.ambil('kuali.tangan-buka')!;
    const sarung: boolean[] = [];
    for (const kualitas of ['sedang', 'rendah']) {
      await pemuat.muatGrup(['pelari'], { kualitas });
      // Canvas ignores a `globalAlpha` below 0 and keeps the old value, yet the third case must
      // not come out opaque.
      for (const opsi of [{}, { skala: 1.5, sudut: 2, cermin: true }, { alpha: -0.1 }]) {
        const ctx = buatPermukaan(300, 300);
        gambarSprite(ctx, tangan, 150, 150, opsi);
        const [, hijau, , pekat] = ctx.getImageData(...titikSprite(tangan, 'ujung', 150, 150, opsi), 1, 1).data;
        sarung.push(hijau > 150 && pekat === 255);
      }
    }
    return { gagal, sarung };
  });
  expect(hasil).toEqual({ gagal: [], sarung: [true, true, false, true, true, false] });
});

it('tints under a mask only, makes a copy once, anew after a reload, and keeps to its limit', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { buatTint } = await import('/game/runtime/kanvas/sprite/tint.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    function putih(id: string, w: number, pivotX: number) {
      // For `baju` this is 10 wide while the white ends at 8, which leaves columns 8 and 9 empty.
      const ctx = buatPermukaan(w / 2, 2);
      ctx.fillStyle = '#fff';
      ctx.fillRect(0, 0, 8, 2);
      const info = { b: '', w, h: 4, pivot: [pivotX, 0] } as const;
      return { ...info, id, bmp: ctx.canvas, skalaBmp: 0.5, titik: {}, info };
    }
    const [baju, topeng] = [putih('baju', 20, 10), putih('topeng', 12, 2)];
    const tint = buatTint(200);
    const biru = tint.warnai(baju, topeng, '#00f')!;
    const layar = buatPermukaan(10, 2);
    layar.drawImage(biru.bmp, 0, 0);
    // The pivots shift the mask by 10 - 2 = 8 sheet pixels, column 4 of the bitmap: 3 lies outside
    // it, 4 inside, and 9 inside where the picture is empty.
    const piksel = [3, 4, 9].map((x) => [...layar.getImageData(x, 0, 1, 1).data]);
    const tetap = [tint.warnai(baju, topeng, '#00f') === biru, tint.warnai(baju, null, '#00f') === baju];
    baju.bmp = putih('baju', 20, 10).bmp;
    tetap.push(tint.warnai(baju, topeng, '#00f') === biru);
    // At four bytes a pixel a copy takes 80. Green would make 240, above 200, so blue goes; yellow
    // then drives out red, which leaves 160.
    for (const warna of ['#f00', '#0f0', '#ff0']) tint.rata(baju, warna, 0.5);
    return { piksel, tetap, memori: tint.memori() };
  });
  const [luar, dalam, kosong] = hasil.piksel;
  expect([luar, kosong[3]]).toEqual([[255, 255, 255, 255], 0]);
  expect(dalam[2] - dalam[0]).toBeGreaterThan(50);
  expect(hasil).toMatchObject({ tetap: [true, true, false], memori: 160 });
});
