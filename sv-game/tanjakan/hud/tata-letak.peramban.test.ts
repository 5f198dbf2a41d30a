/*
 * Builds the HUD in a real browser page and measures the boxes and state it ends up with, since
 * overlap and cut-off text come about only through layout. Code inside `evaluate` runs in the
 * page, makes the elements there and hands back plain data, which the test outside compares.
 * Except for the phone with the view from above, the tests share one page, so its viewport, its
 * root classes and its loaded styles carry over from test to test. That is why they replace the
 * body and build a new HUD before they measure. `periksa` does this for the checks with full
 * content and returns its findings as readable sentences.
 */
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';

// What viewers read on the broadcast, with the layout that the game ships.

let hal: HalamanUji;
// Opened once for the whole file, so a test that needs a certain size has to set the viewport
// itself. The pedal test sets none and runs at the size that the test before it left.
beforeAll(async () => {
  hal = await bukaHalaman('/kosong?sentuh=1');
});

/**
 * Width, then height. The three upright sizes also get the comment strip in `periksa`, which looks
 * at the page's own proportions and not at this list.
 */
const LAYAR = [
  [360, 640],
  [412, 915],
  [1080, 1920],
  [640, 360],
  [915, 412],
  [1280, 720],
];

/** Shows the HUD of a phone with gifts of both sides under way, and names what covers what or leaves the screen. */
const periksa = (isi: 'awal' | 'aturan' | 'papan') =>
  hal.evaluate(async (banyakGift) => {
    // Imported inside the callback, because a function that runs in the page cannot reach what the
    // test file imports. The paths are those that the page's server answers.
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { keadaanDemo } = await import('/game/tanjakan/hud/demo.ts');
    const { buatSetelanBawaan } = await import('/game/shared/tanjakan/bawaan.ts');
    const { giftBawaan } = await import('/game/shared/aturan/papan-gift.ts');
    const { daftarPanduanGift } = await import('/game/shared/tanjakan/panduan.ts');
    const { buatInput } = await import('/game/runtime/input.ts');
    const { pasangStripKomentar } = await import('/game/runtime/jembatan/strip-komentar.ts');
    await import('/game/huruf.css');
    await import('/game/runtime/hud/komentar-ringkas.css');
    await import('/game/tanjakan/tampilan-3d/gaya.css');
    document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
    // Waits for the font before any text is laid out. Otherwise the boxes could be measured with
    // the widths of a fallback font.
    await document.fonts.load('20px "Lilita One"');
    const setelan = buatSetelanBawaan();
    // Switching every rule on makes the guide as long as the rules can make it, while 'awal' keeps
    // to what is on by default.
    if (banyakGift === 'aturan') for (const rule of setelan.events) rule.on = true;
    const hud = buatHudTanjakan(document.querySelector<HTMLElement>('#hud')!, buatInput());
    // A document without a board gets the one that its rules make.
    const papan = banyakGift === 'papan' ? { ...setelan.papan, gift: giftBawaan() } : undefined;
    if (papan) setelan.overlay.ph.jarak = 24; // So that a full board needs the whole height.
    const gift = daftarPanduanGift({ ...setelan, papan });
    hud.setOverlay(setelan.overlay, gift);
    // Twenty-four times W stands for the widest name, as W is among the widest letters. Every gift
    // in the guide is lit at once, so each row has to find room for its giver.
    for (const { id } of gift) hud.sorot(id, 12, 'W'.repeat(24));
    // `finishT` at 0 keeps the hold at the finish out of the middle, and the six-digit values make
    // the figures take up much room.
    const isi = { ...keadaanDemo(5), finishT: 0, hp: 100_000, hpMax: 100_000, panjang: 10_000, lajuMaks: 120 };
    if (innerHeight > innerWidth) {
      const strip = pasangStripKomentar();
      for (const teks of ['Gas terus', 'Jangan kasih kendor! '.repeat(4)])
        strip.pesan({ t: 'tn_chat', nama: 'Ani', teks });
    }
    hud.update(isi);
    hud.splash('roket', 2, ['W'.repeat(24)]);
    hud.splash('tnt', 2, ['M'.repeat(24)]);
    hud.update(isi);
    const baris = [{ nama: 'W'.repeat(24), av: '', n: 12 }];
    // One sender at 2% and one at 98% of the width, so near the edges that a wide tag has to be
    // kept on the screen. Id 0 becomes 'bantuan' and id 1 'musuh'.
    for (const [id, x] of [0.02, 0.98].entries()) {
      hud.orang(id, { x, y: 0.6, tim: id ? 'musuh' : 'bantuan', baris, lain: 0, aksi: '', n: 1 });
    }
    hud.orangSelesai();
    // Boxes are measured where the animations end, not halfway through an entrance. An animation
    // that repeats for ever has no end, and `finish()` would throw on it, so those are passed
    // over.
    for (const animasi of document.getAnimations()) {
      if (animasi.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animasi.finish();
    }

    const terlihat =
      '.w:not(.mati) .kp, .h-gauge, .ph-judul, .ph-item, .sorot .ph-sorot, .sp-kartu, .h-orang, .h-sentuh button, .sv-komentar-baris';
    // Elements hidden by `visibility` still have a box, so they are filtered out here, as are
    // those without width. Parts of the same gift panel get that panel as their owner and may
    // touch each other; any other element is its own owner.
    const kotak = [...document.querySelectorAll(terlihat)]
      .filter((el) => el.checkVisibility({ visibilityProperty: true }))
      .map((el) => ({
        nama: el.className,
        pemilik: el.closest('.w-pahlawan, .w-penjahat') ?? el,
        k: el.getBoundingClientRect(),
      }))
      .filter(({ k }) => k.width > 0);
    // One pixel of tolerance on each edge allows for fractional layout.
    const salah = kotak
      .filter(({ k }) => k.left < -1 || k.top < -1 || k.right > innerWidth + 1 || k.bottom > innerHeight + 1)
      .map(({ nama }) => `${nama} leaves the screen`);
    // The names of givers in the panels come and go, and may lie on a sender's tag for a moment.
    const tetap = kotak.filter(({ nama }) => !nama.startsWith('ph-sorot'));
    // Compares each pair once. The shared width is the nearer right edge minus the further left
    // edge: boxes from 0 to 100 and from 90 to 150 share 10 px, while a gap gives a negative
    // number. Both directions must exceed 1 px to count.
    for (const [i, a] of tetap.entries()) {
      for (const b of tetap.slice(i + 1)) {
        const w = Math.min(a.k.right, b.k.right) - Math.max(a.k.left, b.k.left);
        const h = Math.min(a.k.bottom, b.k.bottom) - Math.max(a.k.top, b.k.top);
        if (a.pemilik !== b.pemilik && w > 1 && h > 1) salah.push(`${a.nama} and ${b.nama} share a place`);
      }
    }
    // Looks at the givers' names again, since they were left out of the pairs above. They may lie
    // on a sender's tag, but not on the text that tells what a gift does, and here even a touch of
    // overlap counts.
    for (const el of document.querySelectorAll('.sorot .ph-sorot')) {
      if (Number.parseFloat(getComputedStyle(el).fontSize) < 8) salah.push('a giver in a panel is too small to read');
      const a = el.getBoundingClientRect();
      for (const meter of document.querySelectorAll('.ph-ket')) {
        const b = meter.getBoundingClientRect();
        if (a.left < b.right && a.right > b.left && a.top < b.bottom && a.bottom > b.top)
          salah.push("a giver's name hides what a gift does");
      }
    }
    // However long his name is, a card tells how often its giver gave.
    for (const el of document.querySelectorAll('.sp-kartu .sp-dari')) {
      // A range measures just the two characters of the count and not the whole line. The walk
      // goes through all text nodes, as the count may stand in an element of its own beside the
      // name; `×2` matches the 2 given to `splash`.
      const kali = document.createRange();
      const teks = document.createTreeWalker(el, NodeFilter.SHOW_TEXT);
      while (teks.nextNode()) {
        const di = teks.currentNode.textContent!.indexOf('×2');
        if (di < 0) continue;
        kali.setStart(teks.currentNode, di);
        kali.setEnd(teks.currentNode, di + 2);
      }
      const [dalam, luar] = [kali.getBoundingClientRect(), el.getBoundingClientRect()];
      // When no text node held the count, the range is still empty and its width is 0, so a
      // missing count is reported as well as one that runs past the card's line.
      if (dalam.width === 0 || dalam.right > luar.right + 1) salah.push('a card cuts the count of its gifts off');
    }
    // The longest title of a result.
    const berikut = { ronde: 2, tema: 'Gurun' };
    const ronde = { ronde: 1, tJ: 0, tM: 0, aduJ: 0, aduM: 0, maju: null, mundur: null, berikut, jeda: 9 };
    hud.hasil('menang', 1, { ...ronde, alasan: 'tembokFinis' });
    // Only the title's own animations are finished, because only its left and right edges are
    // measured next.
    for (const animasi of document.querySelector('.mvp-judul')!.getAnimations()) animasi.finish();
    const judul = document.querySelector('.mvp-judul')!.getBoundingClientRect();
    if (judul.left < 0 || judul.right > innerWidth) salah.push('the result leaves the screen');
    // The number of boxes goes back too, so that the caller can tell a faultless layout from an
    // empty page.
    return { banyak: kotak.length, salah };
  }, isi);

it.each(LAYAR)('covers nothing and cuts nothing off at %d x %d', async (width, height) => {
  await hal.setViewportSize({ width, height });
  // The three contents run one after the other at the same size, and each call of `periksa` starts
  // from a new body.
  for (const isi of ['awal', 'aturan', 'papan'] as const) {
    const { banyak, salah } = await periksa(isi);
    // With nothing on the page there would be no faults either. More than 14 boxes must be there
    // with the default rules, and more than 20 with the longer guides.
    expect(banyak).toBeGreaterThan(isi === 'awal' ? 14 : 20);
    expect(salah).toEqual([]);
  }
});

it('shows which pedal a thumb holds', async () => {
  await periksa('awal');
  // No `pointerup` follows, so the gas is still held when the two colours are read.
  await hal.dispatchEvent('.h-gas', 'pointerdown');
  const warna = (pilih: string) => hal.locator(pilih).evaluate((el) => getComputedStyle(el).backgroundColor);
  expect(await warna('.h-gas')).not.toBe(await warna('.h-rem'));
});

it('names who gave beside the comments on a phone with the view from above', async () => {
  // Has a page of its own because it needs another address and the styles and root class of the
  // other view, which would stay behind in the shared page.
  const hp = await bukaHalaman('/kosong', { viewport: { width: 390, height: 844 } });
  const [komentar, pemberi] = await hp.evaluate(async () => {
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { buatSetelanBawaan } = await import('/game/shared/tanjakan/bawaan.ts');
    const { daftarPanduanGift } = await import('/game/shared/tanjakan/panduan.ts');
    const { pasangStripKomentar } = await import('/game/runtime/jembatan/strip-komentar.ts');
    await import('/game/runtime/hud/komentar-ringkas.css');
    await import('/game/tanjakan/tampilan-25d/gaya.css');
    document.documentElement.classList.add('t25');
    document.body.innerHTML = '<div id="hud" class="komentar-sebaris" style="position:fixed;inset:0"></div>';
    const hud = buatHudTanjakan(document.querySelector<HTMLElement>('#hud')!, null, { tampilan: '2.5d' });
    const setelan = buatSetelanBawaan();
    const gift = daftarPanduanGift(setelan);
    hud.setOverlay(setelan.overlay, gift);
    for (const { id } of gift) hud.sorot(id, 30, 'Dedi Sultan Juragan');
    pasangStripKomentar().pesan({ t: 'tn_chat', nama: 'Ani', teks: 'Jangan kasih kendor! '.repeat(4) });
    for (const animasi of document.getAnimations()) animasi.finish();
    // `toJSON` turns each rectangle into a plain object that can leave the page. The first list
    // holds the comments, the second the givers in the right panel.
    return ['.sv-komentar-baris:not([hidden])', '.kanan .sorot .ph-sorot'].map((pilih) =>
      [...document.querySelectorAll(pilih)].map((el) => el.getBoundingClientRect().toJSON()),
    );
  });
  expect(komentar).toHaveLength(1);
  // `Math.min` of nothing is Infinity, which would pass the next check, so there must be a name at
  // all.
  expect(pemberi.length).toBeGreaterThan(0);
  expect(Math.min(...pemberi.map(({ left }) => left))).toBeGreaterThan(komentar[0].right);
});

it.each([
  [390, 844],
  [1280, 720],
])('gives the middle of the 3D view to one thing at a time at %d x %d', async (width, height) => {
  await hal.setViewportSize({ width, height });
  const hasil = await hal.evaluate(async () => {
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { pasangLapisMenang } = await import('/game/tanjakan/hud/lapis-menang.ts');
    const { keadaanDemo } = await import('/game/tanjakan/hud/demo.ts');
    const { buatSetelanBawaan } = await import('/game/shared/tanjakan/bawaan.ts');
    // Root classes outlive the body. An earlier HUD may have left `tn-start` there, for instance,
    // and the layout would then make room for something that is gone.
    document.documentElement.className = '';
    document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
    const hud = buatHudTanjakan(document.querySelector<HTMLElement>('#hud')!, null, { mode: 'game' });
    hud.setOverlay(buatSetelanBawaan().overlay, []);
    // Ends the running animations before each measurement and takes the first match, so a selector
    // has to find the intended element first.
    const kotak = (pilih: string) => {
      for (const animasi of document.getAnimations()) {
        if (animasi.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animasi.finish();
      }
      return document.querySelector(pilih)!.getBoundingClientRect();
    };
    function tumpang(...pilihan: string[]) {
      const tempat = pilihan.map(kotak);
      // Returns the names of the pairs that share more than 4 px both ways. `j` counts within the
      // slice, so the partner's index is `i + j + 1`: for i = 1 and j = 0 it is the third
      // selector.
      return tempat.flatMap((a, i) =>
        tempat.slice(i + 1).flatMap((b, j) => {
          const w = Math.min(a.right, b.right) - Math.max(a.left, b.left);
          const h = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
          return w > 4 && h > 4 ? `${pilihan[i]} ${pilihan[i + j + 1]}` : [];
        }),
      );
    }
    const isi = { ...keadaanDemo(5), finishT: 0 };
    // Half a second into 'siap' the countdown shows 3, as 3 - floor(0.5) is 3.
    hud.update({ ...isi, fase: 'siap', faseT: 0.5 });
    // The car's roof is a little above three fifths of the height.
    const lampu = kotak('.h-hitung').bottom / innerHeight;
    // One that has waited for a result's end comes with the next start.
    hud.splash('jetKawan', 1, ['W'.repeat(24)]);
    const salah = tumpang('.h-hitung', '.sp-pita-latar');

    const kartu = (['maju', 'mundur'] as const).map((tim) => ({
      tim,
      ev: '',
      kind: 'jetKawan',
      by: 'W'.repeat(24),
      n: 1,
    }));
    const momen = { fase: 'intro', t: 1, sisa: 10, p: 0, sJ: 0, sM: 0, kartu, menang: '', bonus: 0 } as const;
    const adu = { on: true, lv: 3, fm: 0.5, mJ: 9, mM: 9, kJ: '', kM: '', nJ: '', nM: '', butuh: 2, momen };
    // At 9 s the "GAS!" is over, and with `finishT` at 0 there is no hold, so the middle is left
    // to the clash.
    hud.update({ ...isi, fase: 'main', faseT: 9, adu });
    const hitung = { sisi: 'finis', sisa: 7 } as const;
    const baru = { on: true, hit: { angka: 7, pulsa: 0 }, hitung: () => hitung, perbaruiHitung() {} };
    // The cast goes through `unknown` because the object has just a few fields. The type checker
    // will not tell when the layer starts to read another one; the test then fails while it runs.
    const pasang = (mode: string, fw: unknown) =>
      pasangLapisMenang({
        baru: { ...baru, st: { fw }, cm: { akhirDetik: () => 3, mode: () => mode } },
        G: { D: () => 100 },
        S: {},
      } as unknown as Parameters<typeof pasangLapisMenang>[0]);
    let lapis = pasang('timer', null);
    lapis.perbarui(0);
    salah.push(...tumpang('.tnb-hitung span', '.tnb-hitung small', '.adu-momen', '.sp-pita-latar'));
    // The first layer has to go before the second is made, or both would stand on the page at
    // once.
    lapis.hapus();

    // Who gave a WIN, beside the finish wall's meter; and the words of a clash, called at once.
    lapis = pasang('dinding', { hp: 50_000, hpMax: 50_000 });
    lapis.perbarui(0);
    hud.winGift(1, 'Siti Nurhaliza');
    salah.push(...tumpang('.wt-pop', '.tnb-panel'));
    // A pusher's name has to be read there too.
    const meter = kotak('.tnb-panel');
    const baris = [{ nama: 'Budi', av: '', n: 1 }];
    // The middle of the meter's lower edge as parts of the screen, which is the hardest place for
    // a tag: a meter from 95 to 295 px on a width of 390 gives x = 0.5.
    const [x, y] = [(meter.left + meter.right) / 2 / innerWidth, meter.bottom / innerHeight];
    hud.orang(1, { x, y, tim: 'musuh', baris, lain: 0, aksi: '', n: 1 });
    hud.orangSelesai();
    salah.push(...tumpang('.h-orang', '.tnb-panel'));
    lapis.hapus();
    // Two words of opposite sides close together and a third between them. The third has no side
    // to be found by, so it is called last and looked up as the last child.
    hud.pop('DUAR!', 0.46, 0.62, 1.4, 'bantuan');
    hud.pop('DUAR!', 0.58, 0.62, 1.4, 'musuh');
    hud.pop('MEMBARA!', 0.5, 0.59, 1.31);
    salah.push(...tumpang('.h-pop.bantuan', '.h-pop.musuh', '.h-pop:last-child'));
    return { lampu, salah };
  });
  // On a height of 720 px the countdown has to end above 417.6 px.
  expect(hasil.lampu).toBeLessThan(0.58);
  expect(hasil.salah).toEqual([]);
});

it("a war's title moves the gift lists beside it, not one that the streamer has put at the bottom", async () => {
  await hal.setViewportSize({ width: 390, height: 844 });
  const geser = await hal.evaluate(async () => {
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { tandaiHalaman } = await import('/game/tanjakan/hud/tanda-halaman.ts');
    const { buatSetelanBawaan } = await import('/game/shared/tanjakan/bawaan.ts');
    const { daftarPanduanGift } = await import('/game/shared/tanjakan/panduan.ts');
    document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
    const hud = buatHudTanjakan(document.querySelector<HTMLElement>('#hud')!, null, { mode: 'game' });
    const setelan = buatSetelanBawaan();
    const { overlay } = setelan;
    // Moves only the right list in the upright layout; the spreads keep the places of all other
    // widgets.
    const letak = { ...overlay.letak, tegak: { ...overlay.letak?.tegak, penjahat: { x: 0.6, y: 0.95, s: 0.8 } } };
    hud.setOverlay({ ...overlay, letak }, daftarPanduanGift(setelan));
    const atas = () => {
      // The class may start a transition, so it is brought to its end before the positions are
      // read.
      for (const animasi of document.getAnimations()) animasi.finish();
      return ['.ph.kiri', '.ph.kanan'].map((pilih) => document.querySelector(pilih)!.getBoundingClientRect().top);
    };
    const biasa = atas();
    tandaiHalaman('war', true);
    const war = atas();
    // The class sits on the root element, which the next test does not replace, so it is taken off
    // again.
    tandaiHalaman('war', false);
    return war.map((y, i) => Math.round(y - biasa[i]));
  });
  // The left list goes down by 35 px, and the one placed at the bottom stays where it is.
  expect(geser).toEqual([35, 0]);
});

it('keeps the gas for as long as a finger is on it', async () => {
  const gas = await hal.evaluate(async () => {
    const { buatHudTanjakan } = await import('/game/tanjakan/hud/index.ts');
    const { buatInput } = await import('/game/runtime/input.ts');
    document.body.innerHTML = '<div id="hud"></div>';
    const input = buatInput();
    buatHudTanjakan(document.querySelector<HTMLElement>('#hud')!, input);
    // Two fingers overlap on one pedal: the first is lifted while the second is still down.
    const jari: [string, number][] = [
      ['pointerdown', 1],
      ['pointerdown', 2],
      ['pointerup', 1],
      ['pointerup', 2],
    ];
    return jari.map(([jenis, pointerId]) => {
      // Listeners run before `dispatchEvent` returns, so the gas can be read straight after each
      // event.
      document.querySelector('.h-gas')!.dispatchEvent(new PointerEvent(jenis, { pointerId }));
      return input.gas;
    });
  });
  // The third value is the one that matters: letting go at the first `pointerup` would make it
  // false.
  expect(gas).toEqual([true, true, true, false]);
});
