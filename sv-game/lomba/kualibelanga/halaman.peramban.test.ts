/*
 * Drives the real page in a browser and checks input, layout, texts, loading, restoring and the
 * scenario panel. Most tests open it through bukaGame, which passes langkah=1 so that time moves
 * only when a test calls loop.maju or KB_UJI.maju; the two that need another start open the page
 * themselves. State is read inside the page through the globals SV and KB_UJI and compared out
 * here. Nearly all of them end by checking that the page has gathered no errors in hal.galat.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { PeganganKualibelanga } from './halaman';
import { KOTAK_SPANDUK_LOMBA } from './tetapan';

/**
 * Sound off and low quality for all tests; each one adds its own switches behind an ampersand.
 */
const ALAMAT = '/game/index.html?game=kualibelanga&suara=0&kualitas=rendah';
const LAYAR = { viewport: { width: 360, height: 700 } };

/** The page once its loading screen is gone; it moves only by hand. */
async function bukaGame(query = '') {
  // The extra query comes last, and an empty one leaves just a trailing ampersand, which does no
  // harm.
  const hal = await bukaHalaman(`${ALAMAT}&langkah=1&${query}`, LAYAR);
  await hal.waitForFunction(() => globalThis.SV?.siap);
  await hal.waitForSelector('.kb-muat', { state: 'hidden' });
  return hal;
}

it('judges a press by its own time stamp, so that a MULUS chain holds at 30 frames a second', async () => {
  const hal = await bukaGame();
  const rantai = await hal.evaluate(() => {
    const { game, loop } = SV as PeganganKualibelanga;
    let jam = performance.now();
    // The page's clock now stands still until the test moves jam, so frames and key presses can be
    // placed to the millisecond.
    performance.now = () => jam;
    // An event's timeStamp is read-only and set by the browser, so the wanted value is defined on
    // the event object itself, over the inherited getter.
    const tombol = (jenis: string, value: number) =>
      dispatchEvent(Object.defineProperty(new KeyboardEvent(jenis, { code: 'Space' }), 'timeStamp', { value }));

    /** Twenty presses at a steady interval; frames come unevenly, as they do on a phone. */
    function ketuk(selangMs: number) {
      // Each interval starts from a fresh race. The 0 expected after two runs of 19 also depends
      // on this, because a longest chain left over from the run before would show up there.
      game.inti.reset();
      game.inti.paksaFase('main');
      loop.maju(1 / 30);
      const awal = jam;
      for (let bingkai = 1, ke = 0; jam < awal + 20 * selangMs; bingkai++) {
        // Frames fall 33.3 ms apart plus 0, 1 or 2 ms: the first at 34.3, the second at 68.7, the
        // third at 100. A press stamped 5 ms is therefore delivered about 29 ms late, and judging
        // it by its arrival would blur the window's edge.
        jam = awal + (bingkai * 1000) / 30 + (bingkai % 3);
        // Hands over the presses that have come due since the last frame, before the frame itself
        // runs. The last one is due at 5 + 19 intervals, so the outer loop's 20 intervals are
        // enough for all twenty.
        for (; ke < 20 && awal + 5 + ke * selangMs <= jam; ke++) {
          tombol('keydown', awal + 5 + ke * selangMs);
          tombol('keyup', awal + 6 + ke * selangMs);
        }
        loop.maju(1 / 30);
      }
      return game.S.host.rantaiMaks;
    }
    // A hop lasts 400 ms and the window reaches 100 beyond: 8 ms inside it and 8 outside are less than half a step.
    return [400, 492, 508].map(ketuk);
  });
  // Twenty presses make at most 19 links, as the first has no landing to follow. At 492 ms each
  // press is within the 500 ms limit and the chain never breaks; at 508 ms none is, and no link
  // forms.
  expect(rantai).toEqual([19, 19, 0]);
  expect(hal.galat).toEqual([]);
});

it('queues keys, stage and buttons, and lets go with the last of them', async () => {
  const hal = await bukaGame('sentuh=1&panel=1');
  // Takes the waiting commands out of the queue, so each call shows only what has come in since
  // the last one; an empty queue reads as an empty list.
  const ambil = () => hal.evaluate(() => KB_UJI.kendali.ambil()?.map(({ j }) => j) ?? []);
  // Keys pressed while a control of the panel has the focus belong to that control and must not
  // reach the race.
  await hal.locator('#kbSkenario select').press('Space');
  await hal.keyboard.press('Escape');
  await hal.evaluate(() => {
    for (const panel of document.querySelectorAll('.dev')) panel.remove();
  });
  expect(await ambil()).toEqual([]);

  // The second Space comes while the first is still down, so the browser reports it as a repeat
  // and it adds no press. Space and KeyW make the two that are expected.
  for (const tombol of ['Space', 'Space', 'KeyW']) await hal.keyboard.down(tombol);
  // Letting go of Space queues nothing, because KeyW is still held.
  await hal.keyboard.up('Space');
  expect(await ambil()).toEqual(['tekan', 'tekan']);
  // A window that loses the focus may never hear the key come up, so blur has to release what is
  // held. The real keyup that follows must not release it a second time.
  await hal.evaluate(() => dispatchEvent(new Event('blur')));
  await hal.keyboard.up('KeyW');
  expect(await ambil()).toEqual(['lepas']);

  await hal.click('text=LONCAT >> visible=true');
  await hal.click('text=SORAK');
  await hal.mouse.click(100, 300);
  await hal.keyboard.press('KeyE');
  expect(await ambil()).toEqual(['tekan', 'lepas', 'sorak', 'tekan', 'lepas', 'sorak']);

  // The page never hears that the first finger has gone.
  for (const tempat of ['.kb-loncat', '#panggung']) {
    // Finger 7 goes down and never comes up. When finger 8 presses, the old hold must end first,
    // which gives press, release, press, release; otherwise the jump would stay held for good.
    await hal.dispatchEvent(tempat, 'pointerdown', { pointerId: 7, isPrimary: true });
    for (const jenis of ['pointerdown', 'pointerup'])
      await hal.dispatchEvent('.kb-loncat', jenis, { pointerId: 8, isPrimary: true });
    expect(await ambil()).toEqual(['tekan', 'lepas', 'tekan', 'lepas']);
  }

  // The queue has a ceiling: of 250 presses that nobody collects, 200 are kept.
  await hal.evaluate(() => Array.from({ length: 250 }, () => KB_UJI.kendali.tekan()));
  expect(await ambil()).toHaveLength(200);
});

it('keeps the touch buttons whole and apart on a phone that lies on its side', async () => {
  const hal = await bukaGame('sentuh=1');
  await hal.setViewportSize({ width: 844, height: 390 });
  // The HUD is laid out again some time after the resize, so measuring at once could still see the
  // upright layout.
  await hal.waitForFunction(() => document.querySelector('#hud')!.clientHeight === 390);
  const ukur = async (pilih: string) => (await hal.locator(pilih).boundingBox())!;
  const [hud, loncat, sorak] = [await ukur('#hud'), await ukur('.kb-loncat'), await ukur('.kb-sorak')];
  // From left to right the order is SORAK, LONCAT, edge of the HUD, with no overlap; both buttons
  // must also end above the screen's lower edge at 390.
  expect(sorak.x + sorak.width).toBeLessThanOrEqual(loncat.x);
  expect(loncat.x + loncat.width).toBeLessThanOrEqual(hud.x + hud.width);
  for (const { y, height } of [loncat, sorak]) expect(y + height).toBeLessThanOrEqual(390);
});

it('shows the join strip, the toast and the guide as the settings say, and outside texts as texts', async () => {
  const hal = await bukaGame();
  const tampak = (pilih: string) => hal.locator(`${pilih} >> visible=true`);
  const turun = await hal.evaluate(() => {
    const { game } = SV as PeganganKualibelanga;
    const cara = { kataMaju: '<i>gas', imgMaju: './hadiah/5655.webp', imgMundur: 'http://contoh.test/a.png' };
    // Only the KUALI side gets a word, and it holds a tag. Of the two pictures one is a path of
    // the game's own and the other an outside address.
    game.setTim({ cara });
    game.setTim({ cara, baru: { id: 1, nama: '<b>Ani', tim: 'mundur', cara: 'otomatis' } });
    const atas = (pilih: string) => document.querySelector(pilih)!.getBoundingClientRect().top;
    // Distance from the top of the instruction strip to the top of the notice, both measured from
    // the HUD, so that the stage's offset on the screen drops out.
    return document.querySelector<HTMLElement>('.kb-gabung')!.offsetTop - (atas('.kb-cara') - atas('#hud'));
  });
  // Any higher, the notice would lie on the board with the WIN counter.
  expect(turun).toBeGreaterThan(-6);
  // The tag appears as plain letters, in capitals like the rest of the word, and the word that was
  // not set falls back to BELANGA.
  expect(await hal.textContent('.kb-cara')).toBe('Ketik <I>GAS atau BELANGA untuk ikut');
  // Only the local picture is shown; the one with the outside address is left out.
  expect(await hal.locator('.kb-cara img').count()).toBe(1);
  expect(await hal.locator('.kb-gabung > *').allTextContents()).toEqual([
    '<b>Ani → Tim BELANGA (otomatis)',
    'ketik <i>gas / belanga dulu untuk memilih tim',
  ]);
  expect([await tampak('.kit-pg').count(), await tampak('.kb-sentuh').count()]).toEqual([0, 0]);

  await hal.evaluate(() => {
    const { game } = SV as PeganganKualibelanga;
    game.setTim({ cara: { komentar: false }, baru: { id: 2, nama: 'Budi', tim: 'maju', cara: 'otomatis' } });
    // The list of gifts may hold gaps: the null row must be skipped without an error.
    game.setOverlay({ panduan: true, cara: false }, [null, { id: 'rose', tim: 'maju', kind: 'maju1' }]);
    game.kirim('maju1', 3, 'Ani', 'rose');
    // Takes in the gift just sent, since no frame runs by itself here.
    game.serap();
  });
  // With joining by comment switched off, nobody is asked to type.
  expect(await hal.textContent('.kb-gabung')).toBe('Budi → Tim KUALI (otomatis)');
  expect(await tampak('.kb-cara').count()).toBe(0);
  // Viewers join all the time, and a banner tells who has overtaken whom.
  const kabar = await hal.evaluate(() => {
    // Turns the notice's lower edge from screen pixels into the 1280 units of the stage's height,
    // the measure in which the banner's box is given.
    const { offsetTop, offsetHeight } = document.querySelector<HTMLElement>('.kb-gabung')!;
    return ((offsetTop + offsetHeight) / document.querySelector('#hud')!.clientHeight) * 1280;
  });
  expect(kabar).toBeLessThanOrEqual(KOTAK_SPANDUK_LOMBA.y - 10 - 36 / 2);
  expect(await hal.getAttribute('.kit-pg-aksi', 'src')).toMatch(/^data:image\/webp/);
  // Gifts for which there is no room take turns.
  await hal.evaluate(() => {
    const baris = Array.from({ length: 15 }, (_, i) => ({ id: `g${i}`, tim: 'maju', kind: 'maju1' }));
    (SV as PeganganKualibelanga).game.setOverlay({}, baris);
  });
  // Fifteen rows squeezed in together would become too small to read; a height above 35 pixels
  // shows that they were not.
  expect((await tampak('.kit-pg-i').first().boundingBox())!.height).toBeGreaterThan(35);
  // Enlarged, the guide would lie on the result card.
  const panduanDiHasil = await hal.evaluate(() =>
    [100, 160].map((ukPanduan) => {
      const { game } = SV as PeganganKualibelanga;
      game.setOverlay({ ukPanduan });
      game.S.fase = 'hasil';
      // The phase was set by hand, so the page has to be drawn once before its classes can be
      // read.
      game.render();
      return document.querySelector('.kit-sinema-on .kit-pg') === null;
    }),
  );
  expect(panduanDiHasil).toEqual([true, false]);
  // The picture fills the tall phone; what can be read and touched keeps to the stage.
  expect(await hal.locator('#kanvas').boundingBox()).toEqual({ x: 0, y: 0, width: 360, height: 700 });
  // The stage keeps 9 to 16: 360 wide makes 640 high, and the 60 left over from 700 are split into
  // 30 above and 30 below.
  expect(await hal.locator('#hud').boundingBox()).toEqual({ x: 0, y: 30, width: 360, height: 640 });
  expect(hal.galat).toEqual([]);
});

it('holds round 1 behind the loading screen, and after a reload goes on without it', async () => {
  const hal = await bukaHalaman(`${ALAMAT}&tahanmuat=30`, LAYAR);
  const main = (detik: number) => hal.evaluate((lama) => KB_UJI.maju(lama), detik);
  async function hentikan() {
    await hal.waitForFunction(() => globalThis.SV?.siap);
    // With the loop stopped, only KB_UJI.maju moves the race, so the values read before and after
    // the reload can be compared exactly.
    await hal.evaluate(() => SV?.loop.stop());
  }
  // After the reload every frame has the same time stamp, so that the race stands where it was restored.
  await hal.addInitScript('globalThis.requestAnimationFrame = (f) => setTimeout(() => f(0), 50) && 0');
  await hentikan();
  // Ten seconds of play pass and the race still waits in its opening phase, because the loading
  // screen is being held.
  expect(await main(10)).toMatchObject({ fase: 'siap' });
  expect(await hal.textContent('.kb-muat-judul b')).toBe('KUALI vs BELANGA');

  await hal.evaluate(() => {
    KB_UJI.keSisa(100);
    KB_UJI.kirim('maju5');
    SV?.kirim('mundur1');
  });
  // Two seconds let both gifts take effect; the values returned here are the ones that the reload
  // has to bring back.
  const { k, gap } = await main(2);
  await hal.reload();
  await hentikan();
  // The address still asks for the loading screen to be held, so it is hidden only because a race
  // was restored.
  expect(await hal.isHidden('.kb-muat')).toBe(true);
  expect(await hal.evaluate(() => KB_UJI.status())).toMatchObject({ k, gap });
  const { tempel, spanduk } = await hal.evaluate(() => {
    const { S } = (SV as PeganganKualibelanga).game;
    return { tempel: Object.keys(S.tempel), spanduk: S.spanduk };
  });
  expect(tempel).toContain('maju5');
  expect(spanduk).toMatchObject([{ teks: 'LANJUT', sub: 'Lomba 1 dilanjutkan' }]);
  expect(hal.galat).toEqual([]);
});

it('plays a whole round on drawn art when its folder is blocked', async () => {
  // An empty page of the same server comes first, so that the block is in place before the game
  // asks for its first picture.
  const hal = await bukaHalaman('/kosong', LAYAR);
  await hal.route('**/game/kualibelanga/**', (rute) => rute.abort());
  await hal.goto(new URL(`${ALAMAT}&langkah=1&demo=1`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV?.siap);
  await hal.waitForSelector('.kb-muat', { state: 'hidden' });
  const akhir = await hal.evaluate(() => {
    // 200 steps of half a second make 100 seconds, enough for the demo to finish round 1 and enter
    // round 2.
    for (let i = 0; i < 200; i++) KB_UJI.maju(0.5);
    return {
      ...KB_UJI.status(),
      seni: Object.values(KB_UJI.aset().seni).includes(true),
      simpanan: localStorage.length,
    };
  });
  // No picture counts as loaded, no error was counted, and the run left nothing in the browser's
  // storage.
  expect(akhir).toMatchObject({ ronde: 2, galat: 0, seni: false, simpanan: 0 });
  expect(hal.galat).toEqual([]);
});

it('drives the game from every button of the scenario panel', async () => {
  const hal = await bukaGame('panel=1');
  const label = await hal.evaluate(() => {
    // The buttons are copied into an array first, so clicks that change the panel do not disturb
    // the loop. The labels are read after all the clicks and show the state each button has
    // switched to.
    const tombol = [...document.querySelectorAll<HTMLElement>('#kbSkenario .dev-isi button')];
    for (const satu of tombol.filter(({ textContent }) => !textContent.startsWith('Banjir'))) {
      satu.click();
      // A short stretch of play after each click lets its effect run, so that an error in it is
      // counted before the next one.
      KB_UJI.maju(0.2);
    }
    return tombol.slice(-5).map(({ textContent }) => textContent);
  });
  expect(label).toEqual(['Musik: on', 'Kualitas: sedang', 'Karet: ringan', 'Sinematik: singkat', '■ Hentikan demo']);
  // Polled rather than read once, so that a status line refreshed a little later does not fail the
  // test.
  await expect.poll(() => hal.textContent('#kbSkenario .dev-stat')).toMatch(/ · bus \d+\/\d+ · ketuk mulus$/);
  expect(await hal.evaluate(() => KB_UJI.status().galat)).toBe(0);
  expect(hal.galat).toEqual([]);
});
