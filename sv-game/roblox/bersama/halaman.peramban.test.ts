/*
 * Tests the overlay page in a browser in two settings: as a preview inside a frame that exchanges
 * messages with its parent, and as a running overlay that is sent game events. The preview tests
 * check the layout chosen by the query and whose messages are obeyed. The others poison the demo
 * data with hostile names, pictures and colours, then measure the widgets and search the markup
 * for what must not get through. They end with malformed events, which must raise no page error.
 */
import { expect, it } from 'vitest';
import { bukaOverlayRoblox } from '../../../uji/overlay-roblox';
import { bukaHalaman } from '../../../uji/peramban';
import { GAME_ROBLOX } from '../../shared/roblox';
import { HASIL_DEMO, papanDemo } from '../menara/demo';
import { pilihDemo, SOROT_DEMO } from '../umum/demo';

declare global {
  var dariOverlay: { sv: string; w?: number }[];
}

/** The overlay in a frame of 800 by 600, whose messages the parent keeps. */
async function bukaPratinjau(query: string) {
  const hal = await bukaHalaman();
  await hal.evaluate((alamat) => {
    // The list and the listener must be in place before the frame is added, or its ready message
    // could be missed.
    globalThis.dariOverlay = [];
    addEventListener('message', ({ data }) => dariOverlay.push(data));
    document.body.append(Object.assign(document.createElement('iframe'), { src: alamat, width: 800, height: 600 }));
  }, `/game/index.html?mode=pratinjau&${query}`);
  await hal.waitForFunction(() => dariOverlay.some(({ sv }) => sv === 'lr-siap'));
  // Frame 0 is the parent page itself, so the overlay is frame 1.
  return { hal, bingkai: hal.frames()[1] };
}

// Each row gives the query, the expected classes, the root's width and the number of live widgets.
// An unknown widget name alone counts as none and brings up the stage with all six. Asking for a
// card with two widgets still fills the 800 px window, because a card needs exactly one.
it.each([
  ['game=lari', 'panggung datar', 1280, 6],
  ['game=lari&layar=tegak&w=asing', 'panggung tegak', 720, 6],
  ['game=lari&w=maju,juara&kartu=1', 'datar', 800, 2],
  ['game=menara', 'panggung tegak', 720, 6],
  ['game=menara&layar=datar', 'panggung datar', 1280, 6],
  ['game=menara&w=top', 'datar', 800, 1],
  ['game=menara&w=top&kartu=1', 'satu', 3000, 1],
])('lays out the preview %s', async (query, kelas, lebar, widget) => {
  const { hal, bingkai } = await bukaPratinjau(query);
  const bentuk = await bingkai.$eval('#hud', (root) => ({
    kelas: [...root.classList].filter((nama) => !/^(lr|mo$|juara)/.test(nama)).join(' '),
    lebar: root.clientWidth,
    widget: root.querySelectorAll('.w:not(.mati)').length,
  }));
  expect(bentuk).toEqual({ kelas, lebar, widget });
  await hal.close();
});

it("reports a card's size, and obeys only its parent", async () => {
  const { hal, bingkai } = await bukaPratinjau('game=lari&w=maju&kartu=1');
  await hal.waitForFunction(() => dariOverlay.some(({ sv, w }) => sv === 'lr-ukuran' && w === 370));
  const pesan = (maju: string) => ({ sv: 'lr-tangga', tangga: { maju: [{ id: 'a', label: maju }], ganggu: [] } });
  // Sent from the parent's window, so the overlay must take it.
  await hal.evaluate((isi) => frames[0].postMessage(isi, '*'), pesan('Dari induk'));
  await bingkai.getByText('Dari induk').waitFor();
  // Has the same shape and origin as the parent's message and differs in its source, the frame's
  // own window. The label read below must therefore still be the parent's.
  await bingkai.evaluate(
    (isi) => dispatchEvent(new MessageEvent('message', { data: isi, source: window, origin })),
    pesan('Dari lain'),
  );
  expect(await bingkai.locator('.maju :is(.tingkat b, .kaki)').allTextContents()).toEqual([
    ' Dari induk',
    'Gift besar dipecah ke tingkat (36 koin = Jet Pack + Sepatu Roket + Semangat)',
  ]);
  await hal.close();
});

/**
 * Markup, an unbroken word of 45 letters, and right-to-left text behind a character that overrides
 * the direction.
 */
const NAMA_JAHAT = ['<img src=x onerror=alert(1)>', 'W'.repeat(45), `\u202e${'مرحبا بالعالم '.repeat(4)}`];

/** The message with a hostile name, picture and colour wherever it has one. */
function racuni(pesan: object): object {
  let ke = 0;
  const racun = (kunci: string, nilai: unknown) => {
    // The counter moves on with every name, so the three hostile ones take turns through the
    // message.
    if (['nama', 'name', 'roblox'].includes(kunci)) return NAMA_JAHAT[ke++ % NAMA_JAHAT.length];
    if (kunci === 'avatar') return 'javascript:alert(1)';
    if (kunci === 'warna') return 'red;position:fixed';
    // `JSON.stringify` goes on into the returned list, whose keys are plain indexes, so its names
    // stay as they are.
    return kunci === 'juara' ? NAMA_JAHAT : nilai;
  };
  // The round trip through JSON calls the replacer at every depth and builds a new object, leaving
  // the demo data untouched.
  return JSON.parse(JSON.stringify(pesan, racun));
}

/** In the page: widgets that leave the window or lie on each other, and names that leave their widget. */
function cariCacat(): string[] {
  const tampak = (pilih: string, induk: ParentNode) =>
    [...induk.querySelectorAll<HTMLElement>(pilih)].filter((satu) =>
      satu.checkVisibility({ visibilityProperty: true }),
    );
  // One pixel of slack on each side allows for fractional layout.
  const dalam = (a: DOMRect, b: DOMRect) =>
    a.left >= b.left - 1 && a.right <= b.right + 1 && a.top >= b.top - 1 && a.bottom <= b.bottom + 1;
  // The comparisons are strict, so widgets that merely share an edge do not count as overlapping.
  const tindih = (a: DOMRect, b: DOMRect) =>
    a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
  const semua = tampak('.w', document).map((slot) => ({
    slot,
    id: slot.dataset.w,
    kotak: slot.getBoundingClientRect(),
  }));
  return semua.flatMap(({ slot, id, kotak }, i) => [
    ...(dalam(kotak, new DOMRect(0, 0, innerWidth, innerHeight)) ? [] : [`${id} leaves the window`]),
    ...semua.slice(0, i).flatMap((lain) => (tindih(kotak, lain.kotak) ? [`${id} covers ${lain.id}`] : [])),
    ...tampak('bdi, .chip, .jarak', slot).flatMap((isi) =>
      dalam(isi.getBoundingClientRect(), kotak) ? [] : [`${id} bursts`],
    ),
  ]);
}

it.each(['lari', 'jelajah', 'sultanbola', 'gerobak', 'duel', 'menara'] as const)(
  'shows hostile names as text in %s, and no widget covers another',
  async (nama) => {
    // 'duel' is not a game of its own: it runs 'gerobak' with the other set of demo data.
    const game = nama === 'duel' ? 'gerobak' : nama;
    const { hal, kirim, live, maju, teks } = await bukaOverlayRoblox(`game=${game}`);
    const demo = game === 'menara' ? { papanDemo, JUARA_DEMO: HASIL_DEMO } : pilihDemo(game, nama === 'duel');
    // One event for each action of the game, with the index in front of the name so that no two
    // senders are alike.
    const pop = Object.keys(GAME_ROBLOX[game].AKSI).map((id, i) => ({
      by: { name: `${i}${NAMA_JAHAT[i % NAMA_JAHAT.length]}` },
      ...{ km: id, pecah: [{ id, n: 99 }], repeat: 99, gift: { name: NAMA_JAHAT[0] } },
    }));
    // Text widths change when a font arrives, so nothing is measured before then.
    await hal.evaluate(() => document.fonts.ready);
    await live();
    for (const viewport of [
      { width: 1920, height: 1080 },
      { width: 1080, height: 1920 },
    ]) {
      await hal.setViewportSize(viewport);
      // The class shows that the page has reacted to the new window size; measuring earlier could
      // read the old layout.
      await hal.locator(viewport.width > viewport.height ? '#hud.datar' : '#hud.tegak').waitFor();
      await maju(15_000);
      await kirim('lr_papan', racuni(demo.papanDemo(18)));
      await kirim('lr_efek', ...pop, racuni(SOROT_DEMO));
      expect(await hal.evaluate(cariCacat)).toEqual([]);
      await kirim('lr_hasil', racuni(demo.JUARA_DEMO));
      // Measured again, since the result adds its own content to the board and effects.
      expect(await hal.evaluate(cariCacat)).toEqual([]);
    }
    expect(await teks('.nama')).toContain(NAMA_JAHAT[0]);
    // Escaped markup passes, since its bracket is no longer a plain one. The last pattern means
    // that the 45-letter name must have been cut to at most 40 letters in a row.
    expect(await hal.innerHTML('#hud')).not.toMatch(/<img src=x|javascript:|fixed|\u202e|W{41}/);
    for (const t of ['lr_papan', 'lr_efek', 'lr_hasil', 'lr_tangga']) {
      // Puts wrong types where lists or objects belong: a number as sender, null entries, a string
      // and an empty object.
      await kirim(t, {}, { by: 1, urut: [null, 7], juara: [{}], top: [], kuasai: 'x', pecah: [null], antre: {} });
    }
    expect(hal.galat).toEqual([]);
    await hal.close();
  },
);
