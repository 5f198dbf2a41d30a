/*
 * Plays the dam in a browser page and checks what viewers would see there: texts, action labels,
 * and boxes that must neither overlap nor cut off their words. Each test opens its own page and
 * reaches game and HUD through the global `SV`. Game time passes by calling `step` directly, so
 * seconds of play need no real waiting, while layout checks wait for the page to take on its new
 * size.
 */
import type { Camera } from 'three';
import { expect, test } from 'vitest';
import { bukaGame3d } from '../../../uji/halaman-3d';
import type { PeganganBendungan } from './mulai';

/** The page's handle; `main` plays without drawing. */
function sadap() {
  const sv = SV as PeganganBendungan;
  function main(detik: number) {
    // Steps are 1/120 s long, so `main(0.8)` runs 96 of them.
    for (let i = 0; i < 120 * detik; i++) sv.game.step(1 / 120);
  }
  // Only an element's own `hidden` attribute is looked at; one inside a hidden parent is still
  // listed.
  const teks = (pemilih: string) =>
    [...document.querySelectorAll(`${pemilih}:not([hidden])`)].map((el) => el.textContent);
  return { ...sv, main, teks };
}

test('the crane obeys keys and touch, and a viewer’s name stays text on card and podium', async () => {
  const hal = await bukaGame3d('bendungan');
  const sv = await hal.evaluateHandle(sadap);
  const awal = await sv.evaluate(({ kirim, main, teks }) => {
    for (let i = 0; i < 2; i++) {
      kirim('hujanDeras', 1, '<s>Tono');
      main(1);
    }
    return [...teks('.wb-toast.banjir > div'), ...teks('.wb-bocor')];
  });
  // Had the name been parsed as markup, `textContent` would have lost its `<s>`. Both gifts share
  // a card, hence ×2.
  expect(awal).toEqual(['HUJAN DERAS<s>Tono ×2 · air naik 1,1 m', '2 BOCOR · HP terkuras']);
  const tanpaRusak = await sv.evaluate(({ game, main, teks }) => {
    // The rule holds for 12 steps, and the text is read before another step runs, so it shows the
    // leaks while they do no damage.
    game.atur({ aturan: { bocorRusak: 0 } });
    main(0.1);
    game.atur({ aturan: {} });
    return teks('.wb-bocor');
  });
  expect(tanpaRusak).toEqual(['2 BOCOR']);

  // The key has to stay down while the steps run, since its effect is measured in game time, not
  // in how long it is really held.
  await hal.keyboard.down('ArrowLeft');
  await sv.evaluate(({ main }) => main(0.8));
  await hal.keyboard.up('ArrowLeft');
  await hal.getByLabel('JATUHKAN').click();
  const akhir = await sv.evaluate(({ game, main, teks }) => {
    main(1);
    const bocor = game.bocor.aktif.map(({ x }) => x);
    // With no time left the round ends within the next steps, which brings up the result that is
    // read below.
    game.S.sisa = 0;
    main(2.5);
    const [podium, kaki, markah] = ['.wb-podium .banjir p', '.wb-hasil footer b', '#hud s'].map(teks);
    return { bocor, podium, kaki, markah, win: localStorage.getItem('sv.bendungan.win') };
  });
  // An empty `markah` means that the name made no real `s` element anywhere in the HUD. The podium
  // text runs name and coins together because `textContent` puts nothing between elements.
  expect(akhir).toEqual({ bocor: [1.2], podium: ['<s>Tono10 koin'], kaki: ['7'], markah: [], win: '1' });
});

test('"JEBOL!" leaves the WIN box free, however wide the window and its guide panels are', async () => {
  const hal = await bukaGame3d('bendungan');
  const tertutup = [];
  for (const [width, ukPanduan] of [
    [1280, 100],
    [1130, 100],
    [1280, 150],
  ]) {
    await hal.setViewportSize({ width, height: 720 });
    await hal.waitForFunction((lebar) => innerWidth === lebar && document.querySelector('.datar'), width);
    tertutup.push(
      await hal.evaluate((skala) => {
        const { game, hud } = SV as PeganganBendungan;
        hud.setOverlay({ panduan: true, ukPanduan: skala });
        Object.assign(game.S, { fase: 'main', hp: 0 });
        for (let i = 0; i < 360; i++) game.step(1 / 120);
        // Running animations would shift or scale the boxes; cancelled, they are measured at rest.
        for (const gerak of document.getAnimations()) gerak.cancel();
        const [judul, win] = ['.wb-hasil h2', '.wb-win'].map((p) => document.querySelector(p)!.getBoundingClientRect());
        // A headline of width 0 counts as covered, so one that never showed cannot pass. Comparing
        // just these two edges relies on the WIN box being at the upper left.
        return judul.width === 0 || (judul.left < win.right && judul.top < win.bottom);
      }, ukPanduan),
    );
  }
  expect(tertutup).toEqual([false, false, false]);
});

test('nobody mends the wall where it has broken away', async () => {
  const hal = await bukaGame3d('bendungan');
  const letak = await hal.evaluate(() => {
    const { game, kirim, camera } = SV as PeganganBendungan & { camera: Camera };
    Object.assign(game.S, { ayo: 0, hp: 0 });
    for (let i = 0; i < 60; i++) game.step(1 / 120);
    kirim('tukang', 1, 'Tono');
    game.step(1 / 120);
    game.aksi.update(0.1, 1);
    return game.aksi.label(camera).map(({ x }) => x);
  });
  expect(letak).toHaveLength(1);
  // The wall is broken in the middle, so the label must be more than 0.15 away from 0.5: 0.7 would
  // pass, 0.6 would not.
  expect(Math.abs(letak[0] - 0.5)).toBeGreaterThan(0.15);
});

test('a long name is cut before the team that its viewer has joined, and no letter of the guide at its foot', async () => {
  const hal = await bukaGame3d('bendungan');
  await hal.setViewportSize({ width: 1280, height: 720 });
  await hal.evaluate(() => (SV as PeganganBendungan).hud.setOverlay({ panduan: true }));
  const gabung = hal.locator('.kit-pg-ket:visible', { hasText: 'Gabung' }).first();
  await hal.waitForSelector('.datar');
  // With so few entries they are as high as they get.
  const lebar = await hal.evaluate(() => {
    const baris = {
      id: 'gratis-maju-kata',
      tim: 'maju',
      kind: 'karung',
      nama: '',
      ket: 'Gabung',
      img: '',
      gift: '',
    } as const;
    (SV as PeganganBendungan).hud.setOverlay({}, [{ ...baris, ikon: 'komentar', koin: 0 }]);
    // `scrollWidth` exceeds `clientWidth` once the content is wider than its box, so a difference
    // of 0 means nothing is cut.
    const { clientWidth, scrollWidth } = document.querySelector('.kit-pg-ket')!;
    return scrollWidth - clientWidth;
  });
  expect(lebar).toBe(0);
  const tersisa = await gabung.evaluate((kata) => {
    // A range measures the letters themselves, where the element's own box could end above them.
    const huruf = document.createRange();
    huruf.selectNodeContents(kata);
    return kata.getBoundingClientRect().bottom - huruf.getBoundingClientRect().bottom;
  });
  expect(tersisa).toBeGreaterThanOrEqual(0);
  const lewat = await hal.evaluate(() => {
    const baru = { nama: 'Dedi Sultan Juragan Empang', tim: 'maju', cara: 'pindah' } as const;
    (SV as PeganganBendungan).hud.setTim({ t: 'tn_tim', maju: {}, mundur: {}, baru });
    const { clientWidth, scrollWidth } = document.querySelector('.wb-gabung > div')!;
    return scrollWidth - clientWidth;
  });
  expect(lewat).toBe(0);
});

test('no name lies on guide, water meter, countdown, clash or a round’s banner, and none of them on another', async () => {
  const hal = await bukaGame3d('bendungan');
  const bertumpuk = [];
  for (const { ukPanduan, teks, ...ukuran } of [
    { width: 390, height: 844, ukPanduan: 100, teks: 'Tono, wahyu_saputra_official2024 ×12' },
    { width: 390, height: 844, ukPanduan: 160, teks: 'Tono' },
    { width: 1280, height: 720, ukPanduan: 100, teks: 'Tono, wahyu_saputra_official2024 ×12' },
  ]) {
    await hal.setViewportSize(ukuran);
    await hal.waitForFunction((lebar) => innerWidth === lebar, ukuran.width);
    bertumpuk.push(
      await hal.evaluate(
        async ([skala, teks]) => {
          const { hud } = SV as PeganganBendungan;
          hud.setOverlay({ panduan: true, ukPanduan: skala });
          hud.adu(null);
          document.querySelector<HTMLElement>('.wb-banner')!.hidden = true;
          const adu = { lv: 4, nama: 'DAHSYAT', sisa: 6, jaga: 14, banjir: 14, topJaga: [], topBanjir: [] };
          const kotak = () => {
            for (const gerak of document.getAnimations()) gerak.cancel();
            return [
              ...document.querySelectorAll('.kit-pg, .wb-air, .wb-adu, .wb-hitung, .wb-banner, .wb-label > .tampil'),
            ]
              .map((el) => el.getBoundingClientRect())
              .filter(({ width }) => width > 0);
          };
          const salah: string[] = [];
          const momen = { hitung: () => hud.hitung(3), adu: () => hud.adu(adu), ronde: () => hud.ronde({ ronde: 2 }) };
          // This loop hides nothing between moments, so the clash is set on top of the countdown
          // and the banner on top of both; their order in `momen` matters.
          for (const [nama, mulai] of Object.entries(momen)) {
            mulai();
            // New sizes are told of after the next layout.
            for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
            for (const x of [0.4, 0.6, 0.8]) {
              hud.labelAksi([{ tim: 'jaga', teks, x, y: 0.2 }]);
              const semua = kotak();
              // Each pair is compared once. Sideways, an overlap of up to 3 px is let pass: boxes
              // from 0 to 100 and from 97 on do not count, from 96 on they do. Vertically there is
              // no such slack.
              const kena = semua.some((a, i) =>
                semua.some(
                  (b, j) =>
                    i < j && a.left + 3 < b.right && b.left + 3 < a.right && a.top < b.bottom && b.top < a.bottom,
                ),
              );
              if (kena) salah.push(`${nama} ${x}`);
            }
          }
          return salah;
        },
        [ukPanduan, teks] as const,
      ),
    );
  }
  expect(bertumpuk).toEqual([[], [], []]);
});
