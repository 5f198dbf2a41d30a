/*
 * Plays the real page in a browser and checks what it tells the viewer. The page is opened with
 * langkah=1, so game time passes only when a test steps it. Each test gets a handle from buka,
 * runs its scene inside the page and brings back plain data to compare. The replaced outputs write
 * to arrays in the page, in the order the game calls them.
 */
import { expect, test } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import { pasangSadapGl } from '../../uji/sadap-gl';
import type { PeganganZombi } from './mulai';

/** The page's handle, with a record of all that the game tells its HUD, its cards and its page. */
function sadap() {
  // This function is sent to the page as text, so it may use only the page's globals and its own
  // variables. Types are fine, as they are gone by then.
  const sv = SV as PeganganZombi;
  const { game, hud } = sv;
  const catatan = { spanduk: [] as string[], kartu: [] as object[], hasil: [] as object[] };
  // The recorders stand in for the real functions and don't call them. A value is appended if
  // there is one, as in 'hitung 3'.
  hud.besar = (kind, nilai) => void catatan.spanduk.push(nilai ? `${kind} ${nilai}` : kind);
  game.splash.tampil = game.splash.kartuLike = (kartu: object) => void catatan.kartu.push(kartu);
  game.G.onHasil = (pesan) => catatan.hasil.push(pesan);
  function main(detik: number) {
    // Steps of a tenth of a second: main(9.5) makes 95 calls. Rounding keeps the count right when
    // the product isn't exact.
    for (let i = 0; i < Math.round(10 * detik); i++) ZB_maju?.(0.1);
  }
  const nyala = (kelas: string) => document.querySelector(kelas) !== null;
  const jarakKamera = () => game.camera.position.distanceTo(game.zombi.obj.position);
  return { ...sv, ...catatan, main, nyala, jarakKamera };
}

async function buka(query = '') {
  const hal = await bukaHalaman('/kosong');
  // Shaders are compiled in software here; the test's own limit is the only one.
  hal.setDefaultTimeout(0);
  await hal.addInitScript(pasangSadapGl);
  // langkah=1 is what brings ZB_maju into being, and stiker=svg keeps the game from being given
  // paths to webp pictures.
  await hal.goto(new URL(`/game/index.html?game=zombi&langkah=1&kualitas=rendah&stiker=svg&${query}`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV);
  return { hal, sv: await hal.evaluateHandle(sadap) };
}

test('a big gift pauses for its ride with one countdown, which a restore takes up again', async () => {
  const { hal, sv } = await buka();
  const hasil = await sv.evaluate(({ game, kirim, main, kartu, nyala, jarakKamera }) => {
    main(2);
    kirim('nenek', 1, 'Budi');
    kirim('nenek', 2, 'Ani', '', 'https://foto.test/ani.png');
    main(1);
    const diDapur = { jauh: jarakKamera() > 100, sinema: nyala('.zb-sinema') };
    // Going through JSON shows that a snapshot survives as text, and gives a copy that can be
    // changed without touching the game.
    const potret = JSON.parse(JSON.stringify(game.potretData()));
    // With the second before it, 10.5 s have passed since the gifts, just more than the ride's
    // pause of 10.
    main(9.5);
    const kembali = { dekat: jarakKamera() < 9, sinema: nyala('.zb-sinema') };
    // Takes the cards out and empties the same array, which the recorder keeps writing to.
    const pertama = kartu.splice(0);
    potret.foto.push(['Budi', 'http://foto.test/budi.png']);
    // A snapshot with v changed to 2 is refused, and the one with its own v is taken. The http
    // photo added to it doesn't show up in the list at the end.
    const pulih = [game.pulih({ ...potret, v: 2 }), game.pulih(potret)];
    main(1);
    const hasil = { diDapur, kembali, pertama, pulih, kartu: kartu.splice(0), lagi: jarakKamera() > 100 };
    // One that comes right before a snapshot has its card there.
    kirim('tahu', 1, 'Cici');
    game.serap();
    return { ...hasil, foto: game.potretData().foto, sebelumPotret: kartu };
  });
  // toMatchObject overlooks fields that aren't named, but arrays must agree in length, so an extra
  // card would fail. The snapshot was taken 1 s into a pause of 10, hence a restored card with
  // about 9 left.
  expect(hasil).toMatchObject({
    diDapur: { jauh: true, sinema: true },
    kembali: { dekat: true, sinema: false },
    pertama: [
      { nama: 'Ani', n: 2, jeda: 10, av: 'https://foto.test/ani.png' },
      { nama: 'Budi', n: 1, jeda: 0 },
    ],
    pulih: [false, true],
    kartu: [{ kind: 'nenek', n: 2, jalan: true, jeda: expect.closeTo(9, 1) }],
    lagi: true,
    foto: [['Ani', 'https://foto.test/ani.png']],
    sebelumPotret: [{ nama: 'Cici' }],
  });
  expect(hal.galat).toEqual([]);
});

test('a round ends with its cues and one result; a restore goes on from where it was and reports nothing', async () => {
  const { hal, sv } = await buka();
  const hasil = await sv.evaluate(({ game, kirim, main, spanduk, hasil: laporan, nyala }) => {
    const rupa = () => [
      game.dunia.pintu.keadaan,
      nyala('.zb-vinyet.on'),
      nyala('.zb-balon.on'),
      game.zombi.obj.visible,
    ];
    main(2);
    game.uji.keMeter(900);
    game.uji.hp(0.301);
    kirim('tahu', 1, 'Ani');
    main(2);
    game.uji.hp(0);
    // At 1.1 s the countdown is still running; the 2 s that follow take it past its three counts,
    // and the door gives way.
    main(1.1);
    const hitung = rupa();
    main(2);
    const jebol = rupa();
    // Taken after the door broke, so restoring it over a new round must bring back that state at
    // once, before any step.
    const potret = game.potretData();
    game.rondeBaru();
    main(0.1);
    const baru = rupa();
    game.pulih(potret);
    const pulih = rupa();
    // Long enough for the ending to play out again. The single entry in laporan shows that the
    // restored round wasn't reported twice.
    main(3);
    return { hitung, jebol, baru, pulih, usai: rupa(), spanduk, laporan };
  });
  expect(hasil).toMatchObject({
    hitung: [2, true, false, true],
    jebol: [3, false, true, true],
    baru: [0, false, false, true],
    pulih: [3, false, true, true],
    usai: [3, false, false, false],
    spanduk: ['ayo', 'hampirJebol', 'hitung 3', 'hitung 2', 'hitung 1', 'brak', 'jebol'],
    laporan: [{ hasil: 'menang', ronde: 1, win: 1, mvp: { maju: { nama: 'Ani' }, mundur: null } }],
  });
  expect(hal.galat).toEqual([]);
});

test('likes of many viewers make three named cards and one for the rest; unknown kinds are refused', async () => {
  const { sv } = await buka();
  const hasil = await sv.evaluate(({ kirim, main, kartu }) => {
    main(2);
    // The counts come unsorted on purpose of the check: cards must go by size, 7, 6, 5, and the
    // rest is 4 + 3 = 7 with no name.
    for (const n of [3, 7, 4, 6, 5])
      kirim('kerupukKebun', n, `P${n}`, n === 6 ? 'gratis-mundur-follow' : 'gratis-mundur-like');
    main(0.1);
    return { kartu, asing: kirim('roket') };
  });
  expect(hasil).toMatchObject({
    kartu: [
      { nama: 'P7', n: 7, jenis: 'like', tim: 'kebun' },
      { nama: 'P6', n: 6, jenis: 'follow' },
      { nama: 'P5', n: 5 },
      { nama: '', n: 7 },
    ],
    asing: false,
  });
});

test('keys and taps steer, but not while typing or on a touch button', async () => {
  const { hal, sv } = await buka('sentuh=1');
  // Reading also uses up a jump: the press counts in one call and is gone in the next. The first
  // value is the steering, where A and the right arrow together give 0.
  const ambil = () => sv.evaluate(({ kendali }) => Object.values(kendali.ambil()));
  await hal.keyboard.down('KeyA');
  expect(await ambil()).toEqual([-1, false, true]);
  await hal.keyboard.down('ArrowRight');
  await hal.keyboard.down('Space');
  expect(await ambil()).toEqual([0, true, true]);
  // A held jump key repeats, and losing the focus lets go of everything.
  await hal.keyboard.down('Space');
  await hal.evaluate(() => dispatchEvent(new Event('blur')));
  expect(await ambil()).toEqual([0, false, true]);
  await hal.locator('#kanvas').dispatchEvent('pointerdown', { button: 0 });
  expect(await ambil()).toEqual([0, true, true]);
  // A touch button steers without the jump that a tap on the canvas gives.
  await hal.locator('.zb-sentuh button').first().dispatchEvent('pointerdown', { button: 0 });
  expect(await ambil()).toEqual([-1, false, true]);
  await hal.evaluate(() => {
    dispatchEvent(new Event('blur'));
    document.body.appendChild(document.createElement('input')).focus();
  });
  await hal.keyboard.down('KeyD');
  expect(await ambil()).toEqual([0, false, false]);
});

test('the demo sends its gifts on time and starts again after 40 s', async () => {
  const { sv } = await buka('demo=1');
  // The readings fall at 1.9, 2.1, 4.1, 41.9 and 42.1 s. Three gifts arrive around 2 s, and the
  // same three come again 40 s later, taking 15 to 18.
  const hasil = await sv.evaluate(({ bus, main }) =>
    [1.9, 0.2, 2, 37.8, 0.2].map((detik) => {
      main(detik);
      return bus.total;
    }),
  );
  expect(hasil).toEqual([0, 3, 5, 15, 18]);
});
