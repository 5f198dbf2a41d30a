/*
 * Plays the demo in a browser page on a clock that the test moves forward, with a bare game object
 * and a plain canvas. Uploads are caught and answered with their path and format tag. Those
 * answers, the recorded gifts and the car's final state are then compared.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('plays its script once and saves a still at each of its moments', async () => {
  const hal = await bukaHalaman();
  await hal.clock.install();
  await hal.route('**/__simpan/**', async (rute) => {
    // A WebP file starts with RIFF and a four-byte size, so bytes 8 to 11 spell WEBP only when a
    // picture of that format was sent.
    const isi = rute.request().postDataBuffer()?.subarray(8, 12);
    const jalur = decodeURIComponent(rute.request().url().split('/__simpan/')[1]);
    await rute.fulfill({ json: `${jalur} ${isi}` });
  });
  await hal.evaluate(async () => {
    const { jalankanDemo } = await import('/game/tanjakan/tampilan-3d/demo.ts');
    const kanvas = document.createElement('canvas');
    kanvas.getContext('2d');
    const setelahGambar: (() => void)[] = [];
    const gift: string[] = [];
    const car = { x: 0, y: 0, a: 0, vx: 0 };
    const game = {
      car,
      track: { h: () => 5, dh: () => 0 },
      S: { faseT: 0 },
      G: { setelahGambar, rend: { renderer: { domElement: kanvas } } },
    };
    const input = { auto: false };
    const kirim = (kind: string, n: number, by: string) => void gift.push(`${n} ${kind}${by ? '' : '?'}`);
    Object.assign(window, { catatan: { gift, car, input, S: game.S } });
    const demo = { game, input, kirim, rekam: true, video: false, awalan: 'coba' };
    void jalankanDemo(demo as never);
    // The view empties the list after each frame that it has drawn.
    requestAnimationFrame(function gambar() {
      for (const panggil of setelahGambar.splice(0)) panggil();
      requestAnimationFrame(gambar);
    });
  });
  // Waits of 0.6 and 0.8 s plus 12.6 s of script make 14.0 s; the rest is slack.
  await hal.clock.runFor(14_500);
  const berkas = ['adu-dorong', 'roket-terbang', 'badai', 'ledakan'].map((nama) => `coba/${nama}.webp WEBP`);
  await expect.poll(() => hal.evaluate(() => globalThis.__demoSelesai)).toEqual(berkas);
  const { gift, ...lain } = await hal.evaluate(() => (window as unknown as { catatan: { gift: string[] } }).catatan);
  expect(gift).toHaveLength(12);
  expect(gift.slice(0, 4)).toEqual(['1 buldoserKawan', '2 trukLawan', '3 sapi', '8 roket']);
  // Ground at 5 plus 1.4 gives y 6.4, and a slope of 0 gives the angle 0.
  expect(lain).toEqual({ car: { x: 170, y: 6.4, a: 0, vx: 12 }, input: { auto: true }, S: { faseT: 3 } });
});
