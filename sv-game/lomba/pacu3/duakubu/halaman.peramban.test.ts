/*
 * Plays the two-camp page in a browser and checks what reaches the canvas. After the pictures and
 * the warm-up are done, it replaces some canvas methods with ones that record and then draw as
 * before. Gifts of each coin value are sent for both teams, and then chosen gifts test the names
 * under the near boat. The findings come back as plain data, so one comparison at the end covers
 * them together.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { PeganganDuaKubuPacu3 as Pegangan } from './halaman';

it("has a picture for every role, makes no sticker in play that the warm-up has not, and covers no rower's name half", {
  timeout: 180_000,
}, async () => {
  const hal = await bukaHalaman('/game/?game=pacu3&cara=duakubu&langkah=1&durasi=600&kualitas=rendah');
  await hal.waitForFunction(() => globalThis.DK_SIAP);
  const hasil = await hal.evaluate(async () => {
    const { PERAN_SENI_DUAKUBU_PACU3: peran } = await import('/game/lomba/pacu3/duakubu/seni/peran.ts');
    const { game, inti, uji } = SV as Pegangan;
    // The boot does not wait long for pictures and warm-up; this does.
    await game.onKualitas?.(game.pentas.preset);
    const galat: string[] = [];
    addEventListener('error', ({ message }) => galat.push(message));
    // Only a sticker's outline in a team's colour is made so.
    let siluet = 0;
    const { fillRect } = CanvasRenderingContext2D.prototype;
    // This goes in after the awaited warm-up, so the count stays 0 unless play itself makes an
    // outline. It is a `function` and not an arrow because `this` has to be the drawing context.
    CanvasRenderingContext2D.prototype.fillRect = function (...kotak) {
      if (this.globalCompositeOperation === 'source-in' && /^#(ff7a1a|3e86e0)$/.test(String(this.fillStyle))) siluet++;
      fillRect.apply(this, kotak);
    };
    inti.paksaMulai();
    for (const tim of inti.SISI) {
      for (const koin of inti.S.T.koin) {
        uji.kirim(tim, koin, 'Ani', 3);
        // With the 4 seconds below, each gift gets 9.3 seconds, which is longer than the longest
        // cinema's 5.8.
        for (const detik of [0.5, 0.8, 2, 2]) game.maju(detik);
        game.maju(4, false);
      }
    }
    // The near boat's sign and the names of those who sit in it are under it, where a big gift's picture comes to lie.
    const tulisan = new Set<string>();
    const { fillText } = CanvasRenderingContext2D.prototype;
    CanvasRenderingContext2D.prototype.fillText = function (...isi) {
      tulisan.add(isi[0]);
      fillText.apply(this, isi);
    };
    const { T } = game.adegan.D;
    const tulisPil = T.pil;
    // A pill at alpha 0 shows no name, so this wrapper notes the text only when it can be seen.
    T.pil = (ctx, x, y, teks, ...isi) => {
      if (ctx.globalAlpha > 0) tulisan.add(teks);
      tulisPil(ctx, x, y, teks, ...isi);
    };
    // Clears the notes first, so a name counts only if it is written during this 0.1 second. The
    // result keeps the order of the fixed pair, whatever was drawn first.
    const bernama = () => {
      tulisan.clear();
      game.maju(0.1);
      return ['Zizi', 'JALUR KAWAN'].filter((satu) => tulisan.has(satu));
    };
    uji.kirim('maju', inti.S.T.koin[0], 'Zizi', 500);
    game.maju(12, false);
    const nama = [bernama()];
    uji.kirim('maju', inti.S.T.koin[5], 'Ani', 1);
    game.maju(1, false);
    nama.push(bernama());
    // What tells of a hold stands beside them.
    const kotak: { kiri: number; kanan: number; atas: number; h: number }[] = [];
    const { roundRect } = CanvasRenderingContext2D.prototype;
    CanvasRenderingContext2D.prototype.roundRect = function (x, y, w, h, r) {
      kotak.push({ kiri: x, kanan: x + w, atas: y, h });
      roundRect.call(this, x, y, w, h, r);
    };
    game.maju(12, false);
    uji.kirim('mundur', inti.S.T.koin[9], 'Budi', 1);
    game.maju(1, false);
    // Boxes from the earlier steps would otherwise be measured along with those of the next one.
    kotak.length = 0;
    nama.push(bernama());
    // Height tells the boxes apart: 34 for the chip of the hold, 22 for the name pills. The limit
    // of 700 leaves out boxes higher on the screen.
    const [chip] = kotak.filter(({ atas, h }) => h === 34 && atas > 700);
    const pil = kotak.filter(({ atas, h }) => h === 22 && atas > 700);
    // A pill is covered when its right edge passes the chip's left edge: with the chip at 400, a
    // pill that ends at 410 is reported and one that ends at 400 is not.
    const tertutup = pil.filter(({ kanan }) => kanan > chip.kiri);
    const hilang = Object.entries(peran).flatMap(([nama, ambil]) => (ambil() ? [] : nama));
    return { hilang, siluet, galat, nama, tertutup };
  });
  const nama = ['Zizi', 'JALUR KAWAN'];
  // The middle list is empty because both names have to give way while the big gift is shown; they
  // must be back for the hold.
  expect(hasil).toEqual({ hilang: [], siluet: 0, galat: [], nama: [nama, [], nama], tertutup: [] });
});
