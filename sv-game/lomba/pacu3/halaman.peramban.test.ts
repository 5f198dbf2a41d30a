/*
 * Opens the real page in a browser of phone shape and checks what `gameUji` can't: key events, the
 * button's place, a reload, blocked files and the panel. The page publishes `SV` and `PACU3_UJI`,
 * through which the tests read the state and push the clock. With `langkah=1` in the address time
 * moves by those calls alone, which makes the runs repeatable. Most tests end by asking that
 * neither the page nor the game has caught an error.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { PeganganPacu3 } from './halaman';

const ALAMAT = '/game/index.html?game=pacu3&suara=0&kualitas=rendah';
const LAYAR = { viewport: { width: 360, height: 640 } };

/** The page once its loading screen is gone; it moves only by hand. */
async function bukaGame(query = '', { tanpaFolder = false } = {}) {
  // An empty page comes first: it gives the address to build on, and lets the block on the folder
  // be set before the game asks for its files.
  const hal = await bukaHalaman('/kosong', LAYAR);
  if (tanpaFolder) await hal.route('**/game/pacu3/**', (rute) => rute.abort());
  await hal.goto(new URL(`${ALAMAT}&langkah=1&${query}`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV?.siap);
  await hal.waitForSelector('.p3-muat', { state: 'hidden' });
  return hal;
}

it.each([30, 60])('keeps one chain through a race that is tapped on every beat at %i frames a second', async (fps) => {
  const hal = await bukaGame('uji=1&durasi=60');
  const lomba = await hal.evaluate((perDetik) => {
    const { game, loop } = SV as PeganganPacu3;
    const { S, inti } = game;
    let jam = performance.now();
    // The page's clock now moves by `jam` alone, so that frames and key presses are timed on the
    // same scale.
    performance.now = () => jam;
    const didengar: number[] = [];
    const dinilai: number[] = [];
    inti.on('ketuk', ({ t }) => didengar.push(t));
    inti.on('serentak', ({ ketuk }) => dinilai.push(ketuk));
    // An event's `timeStamp` is read-only, so the planned time is laid over it as a property of
    // its own.
    const tombol = (jenis: string, value: number) =>
      dispatchEvent(Object.defineProperty(new KeyboardEvent(jenis, { code: 'Space' }), 'timeStamp', { value }));

    // The streamer aims at the moment in which the ring will close, and is up to 70 ms off. Frames come unevenly.
    const MELESET = [-70, 20, 70, -30, 0];
    const rencana: number[] = [];
    let dibidik = -1;
    let lambat = false;
    loop.maju(0.1);
    inti.paksaFase('main');
    for (let bingkai = 0; S.fase === 'main' || S.fase === 'akhir'; bingkai++) {
      // Real milliseconds until the beat. In slow motion they grow: 0.1 s of game time at a
      // `timeScale` of 0.5 are 200 ms.
      const sisa = (1000 * (S.host.ketukT - S.now)) / loop.timeScale;
      // `dibidik` holds the beat already aimed at, so a beat gets one tap, however many frames see
      // it coming.
      if (S.host.ketukT !== dibidik && sisa < 150) {
        dibidik = S.host.ketukT;
        // A tap can't be planned in the past: with 40 ms left and an error of -70 it falls on the
        // present moment.
        rencana.push(jam + Math.max(0, sisa + MELESET[S.host.ketukN % MELESET.length]));
      }
      // Frames of 60 a second last about 13.7, 16.7 and 19.7 ms in turn.
      const lama = 1000 / perDetik + 3 * ((bingkai % 3) - 1);
      jam += lama;
      // Takes at most one tap per frame. With nothing planned the comparison with undefined is
      // false, and `splice` removes 0. The key carries the planned time and not the frame's, so
      // the judgement can't depend on the frame rate.
      for (const t of rencana.splice(0, Number(rencana[0] <= jam)))
        for (const jenis of ['keydown', 'keyup']) tombol(jenis, t);
      loop.maju(lama / 1000);
      lambat ||= loop.timeScale < 1;
    }
    return { didengar, dinilai, lambat, kacau: S.host.kacauN, rantai: S.hasil?.rantaiMaks, hasil: S.hasil?.hasil };
  }, fps);
  expect(lomba).toMatchObject({ lambat: true, kacau: 0, hasil: 'menang', rantai: lomba.dinilai.length });
  // 100 beats a minute, and more in the sprint; the finish may come between the last beat and its tap.
  expect(lomba.dinilai.length).toBeGreaterThan(100);
  // The core must judge the very times at which it heard the taps. The last one is left out, as
  // the race may end before it is judged.
  expect(lomba.dinilai.slice(0, lomba.didengar.length - 1)).toEqual(lomba.didengar.slice(0, -1));
  expect(hal.galat).toEqual([]);
});

it('keeps the KAYUH button on the drum wherever that is put, and off the result card', async () => {
  const hal = await bukaGame('sentuh=1');
  const tombol = hal.locator('.p3-kayuh');
  await hal.evaluate(() => {
    const { game } = SV as PeganganPacu3;
    game.setOverlay({ ruangAtas: 10, letak: { host: { x: -300, y: 100, s: 1.5 } } });
    game.skenario.jalankanLomba();
  });
  // Without a button the zeros make the comparison below fail.
  const { x = 0, y = 0, width = 0 } = (await tombol.boundingBox()) ?? {};
  // The stage is shown at half its size.
  const diPanggung = [2 * x + width, 2 * y + width, width].map(Math.round);
  // In stage pixels these are the centre's x and y and the radius: at half size, twice `x + width
  // / 2` is `2 * x + width`. A precision of -0.5 allows a difference of about 1.6.
  expect(diPanggung).toEqual([287.5, 1056, 97.5].map((harapan) => expect.closeTo(harapan, -0.5)));
  await tombol.click();
  const { serentak, kacau } = await hal.evaluate(() => PACU3_UJI.maju(0.3));
  // One click counts as one tap, on the beat or off it, depending on the moment.
  expect(serentak + kacau).toBe(1);

  await hal.evaluate(() => [PACU3_UJI.paksaFinis(), PACU3_UJI.maju(3)]);
  expect(await tombol.isVisible()).toBe(false);
  await hal.evaluate(() => PACU3_UJI.maju(4));
  expect(await tombol.isVisible()).toBe(true);
});

it('goes on after a reload with its scene, beat and chain, without the loading screen', async () => {
  // A page that is stepped by hand keeps no snapshot; this one has a loop, but gets no frames.
  const hal = await bukaHalaman('/kosong', LAYAR);
  // The loop asks for frames but its callback is not run, so the two seconds below are the whole
  // of the game's progress.
  await hal.addInitScript('globalThis.requestAnimationFrame = () => 0');
  // Playwright polls on animation frames by default, which would wait forever here, hence the
  // interval.
  const tungguSiap = () => hal.waitForFunction(() => globalThis.SV?.siap, null, { polling: 50 });
  await hal.goto(new URL(ALAMAT, hal.url()).href);
  await tungguSiap();
  const { k, gap, rantai, ketukN } = await hal.evaluate(() => {
    PACU3_UJI.adegan('bono');
    return PACU3_UJI.maju(2);
  });
  await hal.reload();
  await tungguSiap();
  expect(await hal.isHidden('.p3-muat')).toBe(true);
  // Guards the comparison that follows: a chain of zero would match a fresh game as well.
  expect(rantai).toBeGreaterThan(2);
  expect(await hal.evaluate(() => PACU3_UJI.status())).toMatchObject({ k, gap, rantai, ketukN, tempel: ['maju5'] });
  expect(hal.galat).toEqual([]);
});

it('plays a whole round on drawn art when its folder is blocked', async () => {
  const hal = await bukaGame('demo=1', { tanpaFolder: true });
  const akhir = await hal.evaluate(() => {
    // 100 seconds in steps of half a second, enough to carry the demo into its second round.
    for (let i = 0; i < 200; i++) PACU3_UJI.maju(0.5);
    return { ...PACU3_UJI.status(), seni: Object.values(PACU3_UJI.aset().slot).includes(true) };
  });
  expect(akhir).toMatchObject({ ronde: 2, galat: 0, seni: false });
  expect(hal.galat).toEqual([]);
});

it('drives the game from every button of the scenario panel', async () => {
  const hal = await bukaGame('panel=1');
  const akhir = await hal.evaluate(() => {
    // `banjir` is left out. The short step after a click lets the game act on it before the next.
    for (const tombol of document.querySelectorAll<HTMLElement>('#p3Skenario button:not([data-a=banjir])')) {
      tombol.click();
      PACU3_UJI.maju(0.2);
    }
    return PACU3_UJI.status();
  });
  expect(akhir).toMatchObject({ galat: 0, kesulitan: 'sulit', kualitas: 'sedang', demo: true });
  expect(hal.galat).toEqual([]);
});
