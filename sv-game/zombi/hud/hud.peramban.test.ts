/*
 * Runs the HUD and its gift cards in a browser page and checks what a viewer would see: texts,
 * states, places and element counts. One page serves all tests, while beforeEach builds a new HUD,
 * card overlay and state in it and hangs them on window.zb. Callbacks given to evaluate run in
 * that page, so they reach these objects through window.zb and get the test's own values as
 * arguments. A test sends gifts, moves the simulated clock with maju and reads the cards back with
 * tampak.
 */
import { beforeEach, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';
import type { KeadaanZombi } from '../inti/tipe';
import type { HudZombi } from '.';
import type { KartuAksiZombi } from './kartu';

declare global {
  interface Window {
    zb: {
      hud: HudZombi;
      kartu: KartuAksiZombi;
      S: KeadaanZombi;
      maju(detik: number): void;
      teks(pemilih: string): string[];
      /** Every card that shows, as its look, its state and its texts. */
      tampak(): string[];
    };
  }
}

let hal: HalamanUji;
beforeEach(async () => {
  hal ??= await bukaHalaman('/kosong', { viewport: { width: 540, height: 960 } });
  await hal.evaluate(async () => {
    const { buatHudZombi } = await import('/game/zombi/hud/index.ts');
    const { buatKartuAksiZombi } = await import('/game/zombi/hud/kartu/index.ts');
    const { buatIntiZombi } = await import('/game/zombi/inti/index.ts');
    document.body.innerHTML = '<div></div>';
    const hud = buatHudZombi(document.querySelector('div')!);
    const kartu = buatKartuAksiZombi(hud.el, { gambar: () => 'http://tak-aman.invalid/a.webp' });
    const { S } = buatIntiZombi();
    const teks = (pemilih: string, akar: Element = hud.el) =>
      [...akar.querySelectorAll(pemilih)].map((el) => el.textContent);
    // Yields strings such as 'besar0 jeda Sultan ×45': look and lane, state, sender, count, then
    // the count of others. A card with data-jenis is named by that instead, and empty texts drop
    // out.
    const uraikan = (el: HTMLElement) => {
      const rupa = el.dataset.jenis ?? `${el.matches('.zb-besar') ? 'besar' : 'samping'}${el.dataset.lajur}`;
      const isi = ['.zb-siapa', '.zb-jumlah, .zb-suka-jumlah', '.zb-lain'].flatMap((pemilih) => teks(pemilih, el));
      return [rupa, el.dataset.keadaan, ...isi].filter(Boolean).join(' ');
    };
    window.zb = {
      ...{ hud, kartu, S, teks },
      // Goes in steps of 0.05 s, rounded to a whole number of them: 0.65 s makes 13. The HUD goes
      // before the cards in each step.
      maju(detik) {
        for (let i = 0; i < Math.round(detik * 20); i++) {
          hud.update(S, 0.05);
          kartu.update(0.05);
        }
      },
      tampak: () =>
        [...hud.el.querySelectorAll<HTMLElement>(':is(.zb-adegan, .zb-petak):not([data-keadaan="mati"])')]
          .map(uraikan)
          .sort(),
    };
  });
});

it('ranks equal givers by who came first, escapes names, and warns of a weak door', async () => {
  const hasil = await hal.evaluate(() => {
    const { hud, S, maju, teks } = window.zb;
    // A Map keeps the order of insertion even for '2024', which as a key of a plain object would
    // come first. Three givers tie at 5 behind Ani's 9, and the board shows three rows, so the
    // last of them, Late, is left out.
    S.mvp.lapar = new Map([
      ['<img src=x>', 5],
      ['2024', 5],
      ['Ani', 9],
      ['Late', 5],
    ]);
    S.mvpV++;
    hud.besar('hitung', 3, 0.6);
    // The number is rounded up, so 300.2 reads 301. The warning is slow at 300, fast at 100 and
    // off again at 0.
    const pintu = [300.2, 300, 100, 0].map((hp) => {
      S.hpPintu = hp;
      maju(0.1);
      return `${teks('.zb-pintu .zb-bilah-angka')} ${hud.el.querySelector<HTMLElement>('.zb-pintu .zb-bilah')!.dataset.bahaya}`;
    });
    const spanduk = teks('.zb-spanduk');
    maju(0.3);
    return { nama: teks('.zb-papan :is(.zb-nama, .zb-kosong)'), pintu, spanduk: [...spanduk, ...teks('.zb-spanduk')] };
  });
  expect(hasil).toEqual({
    nama: ['Ani', '<img src=x>', '2024', 'belum ada'],
    pintu: ['301 aman', '300 pelan', '100 cepat', '0 aman'],
    spanduk: ['3', ''],
  });
});

it('stacks pins that meet, and hides one that would cover the boards', async () => {
  const pin = await hal.evaluate(() => {
    const dasar = { x: 50, nama: '@ani', av: '', tim: 'lapar', mahkota: false, a: 1 } as const;
    window.zb.hud.label(
      [60, 60, 20].map((y) => ({ ...dasar, y })),
      3,
    );
    return [...document.querySelectorAll<HTMLElement>('.zb-pin')].flatMap((el) =>
      el.style.opacity === '1' ? [Math.round(el.getBoundingClientRect().bottom)] : [],
    );
  });
  // 60% of the 960 px height is 576, where the first pin ends. The second, at the same point, is
  // lifted to 545, and the one at 20% is hidden.
  expect(pin).toEqual([576, 545]);
});

it("leads a mega gift through its pause to its tail, while the team's next one waits", async () => {
  const urutan = await hal.evaluate(() => {
    const { kartu, maju, tampak } = window.zb;
    kartu.tampil({ kind: 'bus', nama: 'Ani' });
    kartu.tampil({ kind: 'odong', nama: 'Budi' });
    // Array items are evaluated from left to right, so the clock moves first and the cards are
    // read after.
    const setelah = (detik: number) => [maju(detik), tampak()][1];
    const awal = [setelah(1), setelah(2)];
    kartu.tampil({ kind: 'bus', nama: 'Cici', n: 2, ditunda: true });
    // Readings at 4, 6.8, 7.2 and 9.8 s: Cici's held gift shows only as a small card, Ani's pause
    // runs out between 6.8 and 7.2, and Budi's gift follows it. Budi's own pause is then ended by
    // akhiriJeda.
    const tengah = [setelah(1), setelah(2.8), setelah(0.4), setelah(2.6)];
    kartu.akhiriJeda();
    return [...awal, ...tengah, setelah(1), setelah(3)];
  });
  expect(urutan).toEqual([
    ['besar0 tahan Ani'],
    ['besar0 jeda Ani'],
    ['besar0 jeda Ani', 'pop on Cici ×2'],
    ['besar0 jeda Ani'],
    ['besar0 keluar Ani', 'ekor on Ani'],
    ['besar0 jeda Budi', 'ekor keluar Ani'],
    ['ekor on Budi'],
    [],
  ]);
});

it.each([
  ['after it could be read', 3, ['besar0 jeda Sultan ×45', 'ekor on Budi'], []],
  ['before that', 1, ['besar0 jeda Sultan ×45'], ['besar0 tahan Budi']],
])('gives a pause to who outdoes its sender, whose own card shows %s', async (_, detik, jeda, kemudian) => {
  const urutan = await hal.evaluate((detik) => {
    const { kartu, maju, tampak } = window.zb;
    kartu.tampil({ kind: 'bus', nama: 'Budi', jeda: 7 });
    const setelah = (detik: number) => [maju(detik), tampak()][1];
    setelah(detik);
    // Both pauses end at second 7: sent at 3 s, Sultan's has 4 s left, and sent at 1 s it has 6.
    // The waits of 2.7 and 4.3 - detik lead to that same second in both cases.
    kartu.tampil({ kind: 'bus', nama: 'Sultan', n: 45, jeda: 7 - detik });
    const awal = setelah(2.7);
    setelah(4.3 - detik);
    kartu.akhiriJeda();
    return [awal, setelah(1.5)];
  }, detik);
  // After 3 s on show Budi's card goes to the tail; after only 1 s it comes back once Sultan's
  // pause is over.
  expect(urutan).toEqual([jeda, [...kemudian, 'ekor on Sultan ×45']]);
});

it.each([
  ["beside its sender's tail card", 'Ani', 'besar0 jeda Ani'],
  ['from a nameless sender', '', 'besar0 jeda Penonton lain'],
])('gives a pause its ribbon, %s', async (_, nama, pita) => {
  const tampak = await hal.evaluate((nama) => {
    const { kartu, maju, tampak } = window.zb;
    kartu.tampil({ kind: 'bus', nama: 'Ani', jeda: 0 });
    maju(3);
    kartu.tampil({ kind: 'bus', nama, jeda: 7 });
    maju(2.5);
    return tampak();
  }, nama);
  expect(tampak).toEqual([pita, 'ekor on Ani']);
});

it.each(['tahu', 'skuter', 'nenek'])("%s: a long name's first letter is clear of the photo", async (kind) => {
  const sela = await hal.evaluate((kind) => {
    const { hud, kartu, maju } = window.zb;
    kartu.tampil({ kind, nama: 'bang_jago_dari_tanjung_priok_1998', n: 3 });
    maju(1);
    const pita = hud.el.querySelector('.zb-adegan:not([data-keadaan="mati"]) .zb-pita')!;
    const [foto, teks] = ['.zb-foto', '.zb-teks'].map((pemilih) => pita.querySelector<HTMLElement>(pemilih)!);
    // The space between the photo's right edge and the text's left edge. offsetLeft ignores
    // transforms, so a ribbon that is still moving or tilted does not distort it.
    return teks.offsetLeft - foto.offsetLeft - foto.offsetWidth;
  }, kind);
  expect(sela).toBeGreaterThan(0);
});

it('sets two big ribbons side by side, each with a drawing of its own', async () => {
  const hasil = await hal.evaluate(() => {
    const { kartu, maju, tampak } = window.zb;
    kartu.tampil({ kind: 'tahu', nama: 'Cici' });
    maju(1);
    kartu.tampil({ kind: 'skuter', nama: 'Ani' });
    kartu.tampil({ kind: 'sapu', nama: 'Budi' });
    maju(1);
    // A url(#id) reference finds the first element with that id, so two drawings that shared a
    // clipPath id would both be cut by the first one's shape.
    const id = [...document.querySelectorAll('clipPath')].map((klip) => klip.id);
    const banyak = (pemilih: string) => document.querySelectorAll(pemilih).length;
    return {
      tampak: tampak(),
      duel: banyak('.zb-duel'),
      gambar: banyak('.zb-besar .zb-stiker svg'),
      idGanda: id.length - new Set(id).size,
    };
  });
  expect(hasil).toEqual({
    tampak: ['besar0 tahan Ani', 'besar1 tahan Budi', 'ekor on Cici'],
    duel: 2,
    gambar: 2,
    idGanda: 0,
  });
});

it.each([
  [390, 844],
  [540, 960],
  [1280, 720],
])("keeps stamina, small cards and the app's drawer button clear of ribbons at %i × %i", async (width, height) => {
  await hal.setViewportSize({ width, height });
  // The page places the HUD anew after its size has changed.
  const satuan = Math.min(width, (height * 9) / 16) / 100;
  // One HUD unit is a hundredth of the width of the largest 9:16 frame that fits: 3.9 px at 390 ×
  // 844, 4.05 px at 1280 × 720.
  const satuanHud = () => hal.evaluate(() => Number.parseFloat(window.zb.hud.el.style.getPropertyValue('--u')));
  await expect.poll(satuanHud).toBeCloseTo(satuan);
  const tertutup = await hal.evaluate(async () => {
    const { hud, kartu, maju } = window.zb;
    const { letakTombolLaci } = await import('/game/shared/letak-komentar.ts');
    const { x, y } = letakTombolLaci('zombi');
    // x and y are shares of the room left by the 46 px button: at x = 1 and a width of 390 its
    // left edge is at 344.
    const laci = new DOMRect(x * (innerWidth - 46), y * (innerHeight - 46), 46, 46);
    hud.el.classList.add('zb-sentuh');
    const kotak = (pemilih: string) =>
      [...hud.el.querySelectorAll(pemilih)].map((el) => el.getBoundingClientRect()).filter((r) => r.width > 0);
    const bertemu = (a: DOMRect, b: DOMRect) =>
      a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
    const temuan: string[] = [];
    function periksa(saat: string) {
      maju(1);
      const pita = kotak('.zb-adegan:not([data-keadaan="mati"]) .zb-pita-badan');
      // Without a ribbon the overlap checks would pass with nothing compared.
      if (pita.length === 0) temuan.push(`no ribbon: ${saat}`);
      for (const bagian of ['.zb-tenaga .zb-bilah', '.zb-petak:not([data-keadaan="mati"])']) {
        if (kotak(bagian).some((a) => pita.some((b) => bertemu(a, b)))) temuan.push(`${bagian}: ${saat}`);
      }
      const lain = ['.zb-jumlah', '.zb-tombol', '.zb-tenaga', '.zb-petak:not([data-keadaan="mati"])'].flatMap(kotak);
      if ([...pita, ...lain].some((a) => bertemu(a, laci))) temuan.push(`drawer button: ${saat}`);
      // A bar faded to nothing would keep its box and pass the checks above, so its opacity is
      // read as well.
      if (getComputedStyle(hud.el.querySelector('.zb-tenaga')!).opacity !== '1') temuan.push(`hidden: ${saat}`);
    }
    for (const kind of ['esteh', 'sandal', 'cabai', 'pisang']) kartu.tampil({ kind, nama: kind });
    maju(0.5);
    for (const kind of ['skuter', 'sapu']) kartu.tampil({ kind, nama: kind });
    periksa('two big gifts');
    maju(12);
    hud.el.classList.add('zb-sinema');
    kartu.tampil({ kind: 'nenek', nama: 'W'.repeat(24), n: 2, jeda: 8 });
    periksa('a pause');
    return temuan;
  });
  // Put back before the comparison, so that a failed one does not leave the shared page at another
  // size for the tests that follow.
  await hal.setViewportSize({ width: 540, height: 960 });
  expect(tertutup).toEqual([]);
});

it("counts up one viewer's repeats, and banks likes between two cards", async () => {
  const detik = await hal.evaluate(() => {
    const { kartu, maju, tampak } = window.zb;
    for (let i = 0; i < 5; i++) kartu.tampil({ kind: 'cabai', nama: 'Budi' });
    return Array.from({ length: 13 }, () => {
      kartu.kartuLike({ nama: 'Ani' });
      maju(0.65);
      return [tampak(), maju(0.25)][0];
    });
  });
  // At index 8 no card shows, and only four likes are sent after it; ×6 at index 12 therefore
  // includes likes kept from the gap.
  expect([detik[1], detik[4], detik[8], detik[12]]).toEqual([
    ['like on Ani ×2', 'pop on Budi ×5'],
    ['like on Ani ×5'],
    [],
    ['like on Ani ×6'],
  ]);
});

it('keeps its elements bounded under 5000 actions a second, and is empty afterwards', async () => {
  const hasil = await hal.evaluate(async () => {
    const { DAFTAR_KIND_ZOMBI: kinds } = await import('/game/shared/zombi/aksi.ts');
    const { kartu, maju, tampak } = window.zb;
    const banyak = () => document.querySelectorAll(':not(svg, svg *)').length;
    maju(0.05);
    const awal = banyak();
    let terbanyak = 0;
    for (let i = 0; i < 50_000; i++) {
      kartu.tampil({
        kind: kinds[i % kinds.length],
        nama: i % 7 ? `P${i % 5003}` : '',
        ditunda: i % 11 === 0,
        jalan: i % 13 === 0,
        jeda: 0,
      });
      // One 0.05 s step for 250 gifts makes 5000 a second; the 50,000 gifts take 10 s.
      if (i % 250 > 0) continue;
      maju(0.05);
      terbanyak = Math.max(terbanyak, tampak().length);
    }
    maju(45);
    return { tambahan: banyak() - awal, ramai: terbanyak > 6 && terbanyak <= 12, sisa: tampak() };
  });
  expect(hasil).toEqual({ tambahan: 0, ramai: true, sisa: [] });
});
