/*
 * Runs the HUD in a real browser page and checks what a viewer or player would see: touch buttons,
 * join strip, sender photos and loading screen. Each test opens its own page through `bukaHud` and
 * works on a handle to the HUD and a log of control calls, both of which live in the page.
 * Assertions therefore fetch the log or the DOM's state anew after each step.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

async function bukaHud(alamat = '') {
  const hal = await bukaHalaman();
  const uji = await hal.evaluateHandle(async (alamat) => {
    // The query is in place before the HUD's module is imported, so code that reads it on loading
    // or building finds it.
    history.replaceState(null, '', `?${alamat}`);
    document.head.insertAdjacentHTML('afterbegin', '<base href="/game/">');
    document.documentElement.className = 'tg';
    const el = document.body.appendChild(document.createElement('div'));
    const catatan: string[] = [];
    const kendali = {
      sentuhMaju: (on: boolean) => catatan.push(`maju ${on}`),
      tekanLompat: () => catatan.push('lompat'),
    };
    // The log is returned as the live array, so a later evaluate sees calls made since.
    return { catatan, hud: (await import('/game/tangga/hud/elemen/index.ts')).buatHudTangga(el, { kendali }) };
  }, alamat);
  return { hal, uji };
}

// Without a query the switch alone shows nothing; with `sentuh=1` the switch decides; with `hp=1`
// the buttons show even when it is off.
it.each([
  ['', true, false],
  ['sentuh=1', true, true],
  ['sentuh=1', false, false],
  ['hp=1', false, true],
])('at "?%s" with the switch %s the buttons show: %s', async (alamat, kendali, tampil) => {
  const { hal, uji } = await bukaHud(alamat);
  await uji.evaluate(({ hud }, kendali) => hud.setOverlay({ kendali }), kendali);
  expect(await hal.isVisible('.tg-maju')).toBe(tampil);
});

it('walks for as long as MAJU is held, and shows outside words as they are', async () => {
  const { hal, uji } = await bukaHud('sentuh=1');
  await uji.evaluate(({ hud }) => {
    hud.setOverlay({});
    hud.setCara({ kataMaju: '<i>gas' });
  });
  await hal.hover('.tg-maju');
  await hal.mouse.down();
  // The pointer leaves the button while still pressed, which must not end the walk: the log holds
  // the one start and no stop.
  await hal.mouse.move(0, 0);
  expect(await uji.evaluate(({ catatan }) => catatan)).toEqual(['maju true']);
  // Another finger comes and goes.
  for (const jenis of ['pointerdown', 'pointerup']) await hal.dispatchEvent('.tg-maju', jenis, { pointerId: 9 });
  // Pointer 9 isn't the one that holds the button, so its release must not stop him.
  expect(await uji.evaluate(({ catatan }) => catatan.at(-1))).toBe('maju true');
  await hal.mouse.up();
  // The page never hears that a finger has gone.
  await hal.dispatchEvent('.tg-maju', 'pointerdown', { pointerId: 7, isPrimary: true });
  // Pointer 7 never gets its release. A new primary pointer must take the hold over, so that
  // letting go of 8 stops the walk instead of leaving him walking for good.
  for (const jenis of ['pointerdown', 'pointerup'])
    await hal.dispatchEvent('.tg-maju', jenis, { pointerId: 8, isPrimary: true });
  await hal.click('.tg-lompat');
  expect(await uji.evaluate(({ catatan }) => catatan.slice(-2))).toEqual(['maju false', 'lompat']);
  // A tap may begin and end between two frames: viewers see the button go down all the same.
  const rupa = await hal.locator('.tg-lompat').evaluate((tombol) => {
    // Both events and the reading of the class happen in one synchronous run, so no frame can come
    // between them. The class must outlast the release, then go by itself.
    for (const jenis of ['pointerdown', 'pointerup']) tombol.dispatchEvent(new PointerEvent(jenis));
    return tombol.className;
  });
  expect(rupa).toBe('tg-lompat on');
  await hal.waitForSelector('.tg-lompat:not(.on)');

  // The tag shows as plain letters, proving that it was not parsed as markup. The word for the
  // other side keeps its default, as `setCara` merges what it is given.
  expect(await hal.textContent('.tg-cara')).toBe('Ketik <i>gas gabung NAIK · ketik turun gabung TURUN');
  await uji.evaluate(({ hud }) => hud.setCara({ komentar: false }));
  expect(await hal.isVisible('.tg-cara')).toBe(false);
  await hal.keyboard.press('KeyK');
  expect(await hal.isVisible('.tg-kredit')).toBe(true);
});

it('lets gift cards show through the touch buttons, and takes these away in a pause', async () => {
  const { uji } = await bukaHud('sentuh=1');
  const tampak = await uji.evaluate(({ hud }) => {
    hud.setOverlay({});
    const panel = document.querySelector('.tg-sentuh')!;
    return ['main', 'kartu', 'jeda'].map((saat) => {
      hud.beriJalan(saat !== 'main', saat === 'jeda');
      // Jumps to the end of running transitions; otherwise the opacity would be read halfway.
      for (const animasi of panel.getAnimations()) animasi.finish();
      return getComputedStyle(panel).opacity;
    });
  });
  expect(tampak).toEqual(['1', '0.25', '0']);
});

it('shows only secure photos that load, and asks for a broken one once', async () => {
  const { hal, uji } = await bukaHud();
  const diminta: string[] = [];
  // Answers the requests within the test and records them. The broken photo gets a body that is no
  // image, so it fails on decoding, not on the network.
  await hal.route(/foto\.example/, (rute) => {
    diminta.push(rute.request().url());
    const body = rute.request().url().endsWith('baik') ? '<svg xmlns="http://www.w3.org/2000/svg"/>' : 'rusak';
    return rute.fulfill({ contentType: 'image/svg+xml', body });
  });
  const alamat = ['https://foto.example/baik', 'https://foto.example/rusak', 'http://foto.example/baik'];
  const tata = (daftar: string[]) =>
    uji.evaluate(({ hud }, daftar) => {
      hud.fotoLencana(daftar.map((url) => ({ x: 36, y: 500, d: 44, url, a: 1, sisi: 'naik' })));
    }, daftar);
  const terlihat = () => hal.locator('.tg-foto img:not([hidden])').count();
  await tata(alamat);
  await hal.waitForSelector('.tg-foto img[data-siap="1"]');
  // The wait above proves only that the good photo is loaded; the broken one may fail a moment
  // later, hence the polling.
  await expect.poll(terlihat).toBe(1);
  await tata(alamat);
  expect(await terlihat()).toBe(1);
  await tata([]);
  expect(await terlihat()).toBe(0);
  // Requests may arrive in either order, so they are sorted. The two secure addresses appear once
  // each despite the second layout, and the insecure one never.
  expect(diminta.sort()).toEqual(alamat.slice(0, 2));
});

it('loads over the whole window, never moves the bar back, and frees the page when it is done', async () => {
  const { hal, uji } = await bukaHud();
  const tepi = await uji.evaluate(({ hud: { el, muat } }) => {
    // On a tall phone the HUD leaves room above and below.
    el.style.inset = '10% 0';
    muat.tampil();
    muat.progres(0.8, 'Memanggil para tokoh');
    muat.progres(0.5);
    // Tests the points one pixel inside the window's top and bottom, both outside the shrunken
    // HUD.
    return [1, innerHeight - 1].map((y) => Boolean(document.elementFromPoint(innerWidth / 2, y)?.closest('.tg-muat')));
  });
  expect(tepi).toEqual([true, true]);
  // The later 0.5 neither lowers the 80% nor wipes the text given before.
  expect(await hal.innerText('.tg-muat-teks')).toBe('Memanggil para tokoh 80%');
  await uji.evaluate(({ hud }) => hud.muat.selesai());
  expect(await hal.isVisible('.tg-muat')).toBe(false);
});
