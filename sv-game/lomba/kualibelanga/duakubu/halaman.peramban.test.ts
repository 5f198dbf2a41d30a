/*
 * Runs the real page in a browser and proves that the art, the hints and the gift books hold up
 * over a whole round of tiers. Some drawing functions are first replaced by recorders; then gifts
 * of each coin value are sent for both sides while the clock is moved by hand, and at last the
 * panel sends its flood. What was recorded goes back to the test, where it is checked.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { PeganganDuaKubuKualibelanga } from './halaman';

const ALAMAT = '/game/index.html?game=kualibelanga&cara=duakubu&langkah=1&suara=0&kualitas=rendah&durasi=600&panel=1';

it('draws every tier of both teams with all 28 frames, and the panel keeps the books under a flood', async () => {
  const hal = await bukaHalaman(ALAMAT, { viewport: { width: 180, height: 320 } });
  const galat: string[] = [];
  // Errors that mention a websocket are let through; any other console error fails the test at its
  // end.
  hal.on(
    'console',
    (pesan) => pesan.type() === 'error' && !/websocket/i.test(pesan.text()) && galat.push(pesan.text()),
  );
  await hal.waitForFunction(() => globalThis.DK_SIAP);

  const hasil = await hal.evaluate(async () => {
    const { game, inti, panel } = SV as PeganganDuaKubuKualibelanga;
    const { ambilSeni } = await import('/game/lomba/kualibelanga/duakubu/benda/seni.ts');
    const { pengawasTitik } = await import('/game/runtime/kanvas/sprite/letak.ts');
    const { frames } = await (await fetch('kualibelanga/duakubu/dk-aksi.json')).json();
    const titikHilang: string[] = [];
    pengawasTitik.hilang = (_sprite: unknown, nama: string) => titikHilang.push(nama);
    // Pictures are remembered by identity and compared with the bitmap of each named frame. A
    // frame that has no bitmap is not in the set either, so it counts as not shown.
    const digambar = new Set<unknown>();
    const { ctx, T } = game.D;
    ctx.drawImage = (gambar: CanvasImageSource) => void digambar.add(gambar);
    // The join hint and a duel's banner share a place.
    const tampil = { cara: 0, adu: 0, bertumpuk: 0 };
    // The clock time of the last hint. A banner drawn at the same S.now shares its frame, which
    // counts as an overlap.
    let caraPada = -1;
    T.stripCara = () => {
      caraPada = inti.S.now;
      tampil.cara++;
    };
    T.bannerAdu = () => {
      tampil.adu++;
      if (caraPada === inti.S.now) tampil.bertumpuk++;
    };

    inti.paksaMulai();
    for (const tim of inti.SISI) {
      for (const koin of inti.S.T.koin) {
        game.terima({ jenis: 'gift', tim, koin, nama: 'Ani' });
        game.maju(0.7);
        game.terima({ jenis: 'gift', tim: inti.lawan(tim), koin: 20, nama: 'Budi' });
        game.maju(1.3);
        // Waits out what is left of the rival's hold, so the next coin value starts with him free:
        // 1.2 s left means a step of 1.5 s.
        game.maju(inti.sisaTahan(inti.lawan(tim)) + 0.3);
        game.maju(1);
        game.maju(5, false);
      }
    }
    panel?.banjir(1);
    game.maju(2);
    const nama = Object.keys(frames);
    const takTampil = nama.filter((satu) => !digambar.has(ambilSeni(satu)?.bmp));
    return { banyak: nama.length, takTampil, titikHilang, tampil, stat: panel?.stat() };
  });
  expect(hasil).toMatchObject({ banyak: 28, takTampil: [], titikHilang: [] });
  expect(hasil.tampil).toMatchObject({ bertumpuk: 0 });
  // Both must have been seen at least once, or the zero overlap above would prove nothing.
  expect(Math.min(hasil.tampil.cara, hasil.tampil.adu)).toBeGreaterThan(0);
  // The 40 gifts above the panel's 5000 come from the loop: two sides, ten coin values and two
  // gifts for each.
  expect(hasil.stat).toMatchObject({ dikirim: 5000, giftInti: 5040, selisihMaju: 0, selisihMundur: 0, buku: 0 });
  expect(galat).toEqual([]);
});
