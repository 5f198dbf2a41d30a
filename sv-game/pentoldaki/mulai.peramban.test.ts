/*
 * Plays the whole page in a real browser, stepped by hand, and reads the HUD's DOM. `buka` loads
 * the page and waits until it is ready; `sadap` then gives a handle whose members the tests use
 * inside `evaluate`. Time passes through `main`, so what a test sends shows up after the next
 * step, and the order of sending, stepping and reading decides each result. What the browser does
 * in its own time, such as loading a picture, is polled or waited for instead.
 */
import { expect, test } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import type { PeganganPentoldaki } from './mulai';

/** The page's handle, and ways to play and to read the HUD. */
function sadap() {
  // `evaluateHandle` sends this function to the page as source text, so its body can use the
  // page's globals but nothing from this module's scope.
  const sv = SV as PeganganPentoldaki;
  const ctx = document.querySelector('canvas')?.getContext('2d');
  // The number of steps is rounded: main(0.1) is one step of 0.1 s, main(8, 2) four of 2 s. The
  // long steps get through a cinematic or a round with few drawings.
  function main(detik: number, bingkai = 0.1) {
    for (let i = 0; i < Math.round(detik / bingkai); i++) {
      PD_maju?.(bingkai);
      // Nobody looks at these frames, which would be painted in software.
      ctx?.reset();
    }
  }
  const teks = (pilih: string) => [...document.querySelectorAll(pilih)].map((el) => el.textContent);
  return { ...sv, main, teks };
}

/**
 * `langkah=1` provides `PD_maju`, without which `main` would do nothing. The aborted webp requests
 * make the pictures fail on purpose.
 */
async function buka(query = '', viewport = { width: 360, height: 640 }) {
  const hal = await bukaHalaman('/kosong', { viewport });
  await hal.route('**/*.webp', (jalur) => jalur.abort());
  await hal.goto(new URL(`/game/index.html?game=pentoldaki&langkah=1&seni=0&${query}`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.PD_SIAP, null, { timeout: 120_000 });
  return { hal, sv: await hal.evaluateHandle(sadap) };
}

test('cards count up; a gift waits for a full, fresh column; a picture that fails becomes the drawn icon', async () => {
  const { hal, sv } = await buka();
  const hasil = await sv.evaluate(({ kirim, main, teks }) => {
    // Cards on their way out are still in the DOM, so they are filtered by class.
    const kartu = () => teks('.pd-sp:not(.pergi) .pd-pengirim');
    for (const kind of ['mangkok', 'rombongan']) kirim(kind, 1, kind);
    for (let i = 0; i < 10; i++) {
      kirim('pentol', 1, '<b>Ani');
      if (i === 5) kirim('turbo', 1, 'Budi');
      main(0.1);
    }
    // Budi's gift has been waiting since i = 5, yet the three older cards still fill the column.
    // Half a second later the oldest has gone and his is in. The `<b>` in Ani's name comes back
    // through `textContent` only if it was written as text and not as markup.
    const penuh = kartu();
    main(0.5);
    const besar = () => teks('.pd-sp:not(.mini, .pergi) .pd-sp-baris');
    const hasil = { penuh, lalu: kartu(), kali: teks('.pd-sp.t1 .pd-kali'), besar: besar() };
    // A gift of one coin in a dearer cell of the board.
    kirim('turbo', 1, 'Budi', '', '', 30, 1);
    main(0.1);
    return { ...hasil, takDibayar: besar() };
  });
  expect(hasil).toEqual({
    penuh: ['mangkok', 'rombongan', '<b>Ani'],
    lalu: ['rombongan', '<b>Ani', 'Budi'],
    kali: ['×10'],
    besar: ['Gerobak Turbo · 30 koin'],
    takDibayar: ['Gerobak Turbo '],
  });
  // The replacement comes after the failed request, in the browser's time and not in the game's
  // steps, so it is polled.
  await expect.poll(() => hal.locator('.pd-sp.t4 .ik').getAttribute('src')).toMatch(/^data:image\/png/);
  expect(hal.galat).toEqual([]);
});

test.each([
  [1, { width: 360, height: 640 }],
  [3, { width: 1280, height: 720 }],
])("no team's %i cards cover the other's, in a cinematic neither", async (banyak, viewport) => {
  const { hal, sv } = await buka('', viewport);
  await sv.evaluate(({ kirim, main }, banyak) => {
    main(4);
    for (let i = 0; i < banyak; i++) {
      kirim('baksoRaksasa', 1, `Ani ${i}`);
      kirim('rebahan', 1, `Joko ${i}`, '', '', 99);
    }
    main(0.3);
  }, banyak);
  await hal.locator('.pd-sin:not(.pd-sin-duel)').waitFor({ state: 'attached' });
  // Cards grow as they come in.
  await hal.addStyleTag({ content: '.pd-sp, .pd-sp * { animation: none !important }' });
  // Gives the left and right edges of a team's cards in one flat list. The leftmost edge of
  // `mundur` must then lie to the right of the rightmost edge of `maju`.
  const tepi = (tim: string) =>
    hal.$$eval(`.pd-sp.${tim} .pd-kilap`, (semua) =>
      semua.map((el) => el.getBoundingClientRect()).flatMap(({ left, right }) => [left, right]),
    );
  expect(Math.min(...(await tepi('mundur')))).toBeGreaterThan(Math.max(...(await tepi('maju'))));
});

test('a lesser big text waits for a greater one, but only two do, and a cinematic clears all', async () => {
  const { sv } = await buka();
  const urutan = await sv.evaluate(({ hud, game, kirim, main, teks }) => {
    main(3);
    // All five come at the same moment. T0 shows at once, and of the four that wait T2 and T3
    // stay: T1 has the lowest priority, and T4 is no greater than the earlier T2. They then show
    // in the order in which they came.
    for (const [i, prio] of [6, 1, 2, 3, 2].entries()) hud.besar(`T${i}`, game.G.tv, { lama: 0.95, prio });
    // Reads at 0.5, 1.5, 2.5 and 3.5 s, well inside the 0.95 s that each text lasts, so that no
    // reading falls on a change.
    const urutan = [0.5, 1, 1, 1].flatMap((detik) => {
      main(detik);
      return teks('.pd-besar');
    });
    for (const prio of [6, 2]) hud.besar(`P${prio}`, game.G.tv, { lama: 0.95, prio });
    kirim('baksoRaksasa', 1, 'Ani');
    main(0.1);
    return [...urutan, ...teks('.pd-besar')];
  });
  expect(urutan).toEqual(['T0', 'T2', 'T3', '', '']);
});

test("a comment floats over its writer's pin until the pin goes, and a team shows two at most", async () => {
  const { sv } = await buka();
  const hasil = await sv.evaluate(({ jembatan, game, main, teks }) => {
    const tulis = (isi: string) => {
      jembatan.pesan({ t: 'pd_komentar', tim: 'maju', by: 'Ani', teks: isi });
      main(1);
    };
    for (const isi of ['satu', 'dua', 'tiga']) tulis(isi);
    const kepala = teks('.pd-balon-lapis p');
    // Without labels the pins go, and the same two comments must turn up in the column.
    game.setOverlay({ label: false });
    main(0.1);
    return { kepala, kolom: teks('.pd-komen p') };
  });
  expect(hasil).toEqual({ kepala: ['Ani dua', 'Ani tiga'], kolom: ['Ani dua', 'Ani tiga'] });
});

test('on a wide screen no pin lies on another, and no comment on a team list: it stands in the column where its pin is right below one', async () => {
  const { sv } = await buka('', { width: 960, height: 720 });
  const { pin, hasil } = await sv.evaluate(({ jembatan, kirim, main }) => {
    const pembeli = Array.from({ length: 9 }, (_, i) => `Ani ${i}`);
    for (const nama of pembeli) kirim('mangkok', 1, nama);
    main(6);
    const kotak = (pilih: string) => [...document.querySelectorAll(pilih)].map((el) => el.getBoundingClientRect());
    const bertemu = (a: DOMRect, b: DOMRect) =>
      a.left < b.right && a.right > b.left && a.top < b.bottom && a.bottom > b.top;
    const pin = kotak('.pd-nama:not(.mati)');
    const papan = kotak('.pd-tim');
    const hasil = pembeli.flatMap((by) => {
      jembatan.pesan({ t: 'pd_komentar', tim: 'maju', by, teks: 'semangat kak, gas terus sampai puncak!' });
      main(0.3);
      return kotak('.pd-balon').map((balon) => papan.some((satu) => bertemu(balon, satu)));
    });
    // For each pin, the number of pins that its box meets, which is 1 when it touches no other.
    return { pin: pin.map((satu) => pin.filter((lain) => bertemu(satu, lain)).length), hasil };
  });
  // Each meets itself.
  expect(new Set(pin)).toEqual(new Set([1]));
  // Without enough balloons the next check would pass on an empty list.
  expect(hasil.length).toBeGreaterThan(2);
  expect(hasil).not.toContain(true);
});

test('a restore opens a running cinematic and a result again, and reports no result twice', async () => {
  const { hal, sv } = await buka();
  const hasil = await sv.evaluate(({ game, kirim, main, teks }) => {
    const laporan: object[] = [];
    // Takes the place of the page's own reporter, so the reports can be counted here.
    game.G.onHasil = (isi) => laporan.push(isi);
    // The trip through JSON makes a copy that later steps cannot change, and drops what would not
    // survive being stored.
    const potret = () => JSON.parse(JSON.stringify(game.potretData()));
    main(2);
    kirim('baksoRaksasa', 1, 'Ani');
    kirim('rajaRaksasa', 1, 'Budi');
    main(1);
    const duel = potret();
    main(8, 2);
    game.uji.setel({ hpGerbang: 0 });
    main(6, 2);
    const usai = potret();
    game.rondeBaru();
    main(1);
    // A snapshot with a different `v` must be refused and leave the screen as it was, which
    // `kosong` shows.
    const ditolak = game.pulih({ ...usai, v: 2 });
    const kosong = teks('.pd-sinema, .pd-hasil');
    // The result card comes back, but `laporan` must still hold the one report from the first
    // time.
    game.pulih(usai);
    game.tahan(true);
    main(1);
    const kartu = teks('.pd-hasil-pita, .pd-hasil-kaki, .pd-spanduk.on b');
    game.pulih(duel);
    // One that comes right before a snapshot has its card there.
    kirim('turbo', 1, 'Cici', '', '', 99);
    game.serap();
    const belumDibaca = game.potretData().kartu.map(({ nama }) => nama);
    return { ditolak, kosong, kartu, sinema: teks('.pd-sinema.on.duel .pd-pengirim'), laporan, belumDibaca };
  });
  expect(hasil).toMatchObject({
    ditolak: false,
    kosong: ['', ''],
    kartu: ['LANJUT', 'TIM PEMBELI MENANG!', 'Ronde berikut ditahan hostDITAHAN'],
    sinema: ['Ani', 'Budi'],
    laporan: [{ hasil: 'menang', ronde: 1, win: 1, raja: 'Budi', mvp: { maju: { nama: 'Ani' } } }],
    belumDibaca: expect.arrayContaining(['Cici']),
  });
  expect(hal.galat).toEqual([]);
});

test('a snapshot leaves out the oldest of too many members, but none who carries something', async () => {
  const { sv } = await buka();
  const hasil = await sv.evaluate(({ game, interaksi }) => {
    for (let i = 0; i < 3500; i++) {
      interaksi({ jenis: 'gabung', nama: `P${i}`, tim: 'maju' });
      // The first 3100 carry a coin and the last 400 nothing. The snapshot keeps exactly the 3100,
      // although they are the oldest, and its count agrees with its list, while the running game
      // still has 3500.
      game.S.anggota.maju[`P${i}`].koinLive = i < 3100 ? 1 : 0;
    }
    const { anggota, jumlah } = game.potretData().S;
    return [anggota.maju.length, jumlah.maju, game.S.jumlah.maju];
  });
  expect(hasil).toEqual([3100, 3100, 3500]);
});

test('each press counts once, and none while typing', async () => {
  const { hal, sv } = await buka('sentuh=1');
  const banyak = () => sv.evaluate(({ kendali }) => kendali.ambil()?.length ?? 0);
  await hal.keyboard.down('Space');
  // The key is still down, so this counts as a repeat and must add nothing. With one press each on
  // the canvas and the jump button that makes three.
  await hal.keyboard.down('Space');
  for (const sasaran of ['#kanvas', '.pd-lompat'])
    await hal.locator(sasaran).dispatchEvent('pointerdown', { button: 0 });
  expect(await banyak()).toBe(3);
  await hal.evaluate(() => document.body.appendChild(document.createElement('input')).focus());
  await hal.keyboard.press('KeyW');
  // Also relies on the reading above having emptied the list of presses.
  expect(await banyak()).toBe(0);
});

test("the demo's first round is the buyers', its second the cats'", async () => {
  const { hal, sv } = await buka('demo=1');
  const pemenang = await sv.evaluate(({ game, main }) => {
    const daftar: string[] = [];
    game.G.onHasil = ({ pemenang }) => daftar.push(pemenang);
    // Stops at the second result, or after 240 s of play so that a stuck demo fails instead of
    // hanging.
    for (let detik = 0; detik < 240 && daftar.length < 2; detik += 2) main(2, 2);
    return daftar;
  });
  expect(pemenang).toEqual(['maju', 'mundur']);
  expect(hal.galat).toEqual([]);
});
