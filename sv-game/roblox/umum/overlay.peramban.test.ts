/*
 * Runs the overlay in a browser page and checks the texts and elements a viewer would see. The
 * tests send raw messages with `kirim`, move time on with `maju` and read the page with `teks`, so
 * their waits are tied to the display times in the widgets' code. Most start through `bukaLive`,
 * which ends the demo first; the first test watches the demo itself.
 */
import { expect, it } from 'vitest';
import { bukaOverlayRoblox } from '../../../uji/overlay-roblox';
import { PANJANG } from '../../shared/roblox/rute-jelajah';
import { NAMA_DEMO } from '../bersama/nama-demo';

/**
 * `repeat` is unknown so that broken counts can be sent too. The action's own `n` stays 2,
 * whatever the repeat.
 */
const pop = (name: string, repeat: unknown = 1, gift = 'Rose') => ({
  by: { name },
  pecah: [{ id: 'semangat', n: 2 }],
  repeat,
  gift: { name: gift },
});

/**
 * Every runner gets a picture address of their own, so a swapped picture would be noticed. `lain`
 * comes last and can replace any field.
 */
const lomba = (jarak: Record<string, number>, lain = {}) => ({
  fase: 'lari',
  panjang: 1000,
  urut: Object.entries(jarak).map(([nama, m]) => ({ nama, m, avatar: `./hadiah/5655.webp?${nama}` })),
  ...lain,
});

async function bukaLive(query: string) {
  const overlay = await bukaOverlayRoblox(query);
  await overlay.live();
  return overlay;
}

it('plays its demo until the live, leaves none of its names in it, and comes back after it', async () => {
  const { hal, kirim, live, maju, teks } = await bukaOverlayRoblox('game=gerobak');
  const namaDemo = async () => (await teks('#hud')).flatMap((isi) => NAMA_DEMO.filter((nama) => isi.includes(nama)));
  await kirim('lr_efek', pop('terlalu_awal'));
  await maju(3000);
  // After 3 s the lobby's 8 have come down to 5. The lookahead makes sure that the gift sent
  // before the live is nowhere in the text.
  expect((await teks('#hud'))[0]).toMatch(/^(?!.*terlalu_awal).*Mulai 5 dtk.*JUARA LOMBA 2.*PAHLAWAN!/);

  await live();
  await kirim('lr_papan', { fase: 'lobi' });
  await kirim('lr_hasil', { juara: ['kemarin'], lama: true });
  expect(await namaDemo()).toEqual([]);
  expect(await teks('.juara')).toEqual([]);
  // Longer than the 20 s after which the demo's spotlight would repeat, so a demo that still ran
  // would show a name.
  await maju(21_000);
  expect(await namaDemo()).toEqual([]);

  await live(false);
  await maju(1000);
  expect(await teks('.juara .judul, .langsung')).toEqual(['● LANGSUNG', '🏆 JUARA LOMBA 2']);
  expect(hal.galat).toEqual([]);
});

it("adds up a viewer's gifts on one card, and gives a card anew to one whose card was pushed out", async () => {
  const { kirim, maju, teks } = await bukaLive('game=lari');
  // The -1 counts as 1, which makes 3 + 1 = 4 on the first card. The "x" counts as 1 as well, but
  // its other gift name opens a second card.
  await kirim('lr_efek', pop('ani', 3), pop('ani', -1), pop('ani', 'x', 'Rosa'));
  expect(await teks('.kartu')).toEqual(['A ani ▲ ⚡ Semangat ×2 ×4', 'A ani ▲ ⚡ Semangat ×2 ×1']);
  expect(await teks('.lencana')).toEqual(['×2 · ani']);

  // Four cards fit. Both of ani's and two of these fill the column, so dodi pushes out the oldest,
  // ani's first.
  await kirim('lr_efek', pop('budi'), pop('cici'), pop('dodi'));
  await maju(3000);
  // Pushes out ani's other card too. The new one starts from 7, without the 4 of the card that is
  // gone.
  await kirim('lr_efek', pop('ani', 7));
  expect(await teks('.kartu .nama')).toEqual(['budi', 'cici', 'dodi', 'ani']);
  // The others have ended by now, while ani's card has 100 ms of its 4200 left. The 600 ms that
  // follow cover that rest and the 450 ms of leaving.
  await maju(4100);
  expect(await teks('.kartu:not(.keluar) .jumlah, .lencana')).toEqual(['×7']);
  await maju(600);
  expect(await teks('.kartu')).toEqual([]);
});

it('lets every big gift be read, five at once and in a flood of small ones', async () => {
  const { kirim, maju, teks } = await bukaLive('game=lari');
  const lama: Record<string, number> = {};
  // The price of 99 is the lowest that counts as big, and C's is far above it. Five are one more
  // than the column holds, so one has to wait.
  const besar = [...'ABCDE'].map((nama, i) => ({ ...pop(nama), koin: i === 2 ? 44_999 : 99 }));
  await kirim('lr_efek', pop('x'), ...besar);
  for (let i = 0; i < 60; i++) {
    await kirim('lr_efek', pop(`rose${i}`));
    await maju(100);
    // Each sighting adds the 0.1 s between two looks. The bound of 1.9 below leaves one look of
    // slack under the 2 s of reading time.
    for (const nama of await teks('.kartu:not(.keluar) .nama')) lama[nama] = (lama[nama] ?? 0) + 0.1;
  }
  for (const { by } of besar) expect(lama[by.name]).toBeGreaterThan(1.9);
});

it('asks viewers for nothing that the streamer has switched off', async () => {
  const { kirim, teks } = await bukaLive('game=jelajah');
  const tangga = (nyala: boolean) => ({
    maju: [],
    ganggu: [],
    kataIkut: ['gas'],
    gratis: { ikutNama: nyala, like: nyala },
  });
  // The empty `tap` list brings up the line that asks for taps, once the ladder allows likes.
  await kirim('lr_papan', { fase: 'lobi', tap: [] });
  await kirim('lr_tangga', tangga(true));
  expect(await teks('.ajakan .utama, .tap .tunggu')).toEqual([
    'Tap tap layar ❤ untuk mendorong pelarimu!',
    '💬 Ketik gas atau @username Roblox-mu untuk jadi pelari!',
  ]);
  await kirim('lr_tangga', tangga(false));
  expect(await teks('.ajakan .utama, .tap .tunggu')).toEqual(['💬 Ketik gas untuk jadi pelari!']);
});

it('names no number of actions for coins that are short of one', async () => {
  const { kirim, teks } = await bukaLive('game=sultanbola');
  // With no actions in `pecah` the card shows the label, and no "×1" behind it.
  await kirim('lr_efek', { ...pop('ani'), pecah: [], label: 'Koin disimpan' });
  expect(await teks('.kartu')).toEqual(['A ani ▲ Koin disimpan']);
});

it("plays a row's pulse again for the next gift", async () => {
  const { hal, kirim, maju } = await bukaLive('game=lari');
  // The animation is far too long to end by itself, so the test alone decides when the first pulse
  // is over.
  await hal.addStyleTag({ content: '#hud .nyala { animation: lr-denyut 1000s !important }' });
  await kirim('lr_efek', pop('ani'));
  await hal.$eval('.nyala', (baris) => baris.getAnimations()[0].finish());
  await kirim('lr_efek', pop('budi'));
  await maju(500);
  // A finished pulse no longer counts here, so 1 means that the second gift has started it anew.
  expect(await hal.$eval('.nyala', (baris) => baris.getAnimations().length)).toBe(1);
});

it("keeps a runner's row, picture and dots from board to board, and shows a move for 2.5 s", async () => {
  const { hal, kirim, maju, teks } = await bukaLive('game=jelajah');
  const bagian = '.peringkat .baris, .peringkat img, .titik, .pelari, .langsung';
  await kirim('lr_papan', lomba({ ani: 300, budi: 200, cici: 100 }));
  // Marks every element of the first board. After the next board one without the mark would be
  // newly built, and the count of those must be 0.
  await hal.$$eval(bagian, (semua) => semua.map((satu) => satu.setAttribute('data-lama', '')));
  // Takes cici from last to first and 50 past the course's end, where the dot must stop at 100%.
  const susul = lomba({ cici: PANJANG + 50, ani: 400, budi: 300 });
  await kirim('lr_papan', susul);
  expect(await hal.locator(`:is(${bagian}):not([data-lama])`).count()).toBe(0);
  expect(await teks('.peringkat :is(.nama, .panah)')).toEqual(['cici', '▲', 'ani', '▼', 'budi', '▼']);
  expect(await hal.locator('.titik.ke1').getAttribute('style')).toBe('z-index: 3; left: 100%;');
  // Who has finished stands at the start of the loop.
  const x = await hal.locator('.bendera').getAttribute('x');
  expect(await hal.locator('.pelari').last().getAttribute('style')).toContain(`translate(${Number(x)}px`);

  // The arrows' time is up, and a board with the same order brings no new ones.
  await maju(2500);
  await kirim('lr_papan', susul, lomba({ ani: 2, cici: 1 }, { fase: 'hasil' }));
  expect(await teks('.panah')).toEqual([]);
  await kirim('lr_papan', { fase: 'kumpul', lobi: 75, peserta: 1200 });
  expect(await teks('.baris-lobi')).toEqual(['Lomba mulai 1:15 · 1.200 pelari siap']);
});

it("sets a new runner's dot onto the map at once, while others change places", async () => {
  const { hal, kirim } = await bukaLive('game=jelajah');
  // Slows the glide so much that a moving dot is still under way when it is looked at.
  await hal.addStyleTag({ content: '.pelari { transition: transform 9s !important }' });
  await kirim('lr_papan', lomba({ ani: 3000, budi: 2000 }));
  await kirim('lr_papan', lomba({ budi: 5000, ani: 4000, cici: 1000 }));
  const meluncur = await hal.$$eval('.pelari', (semua) =>
    semua.map((titik) => [titik.textContent, titik.getAnimations().length]),
  );
  // The newcomer, third, has no animation; the two who changed places have one each.
  expect(meluncur).toEqual([
    ['3', 0],
    ['2', 1],
    ['1', 1],
  ]);
});

it('shows the kicks of a round and its three endings', async () => {
  const { hal, kirim, maju, teks } = await bukaLive('game=sultanbola');
  // "constructor" is a name that every plain object inherits, so a careless lookup would find
  // something. It has to come out as an ordinary kick.
  const antre = [2, 1, 1, 1, 1, 1].map((n, i) => ({ nama: 'kembar', jenis: i ? 'constructor' : 'pisang', n }));
  // Kick 25 is shown as 20 of 20. Of the 9 waiting, the five chips cover 2 + 4 = 6, which leaves
  // the 3 in the footer.
  await kirim('lr_papan', { ke: 25, tunda: 9, antre, streakKiper: { s: 2, r: 5 } });
  expect(await teks('.skor .sub, .skor .kaki, .antrean .kaki')).toEqual([
    'tendangan 20/20',
    '🧤 WIN STREAK KIPER ×2 · rekor ×5',
    '+3 tendangan lagi',
  ]);
  expect(await hal.locator('.tendangan .isi').count()).toBe(20);
  expect(await teks('.antrean .chip')).toEqual(['🍌 Pisang ×2', ...Array(4).fill('⚽ Biasa')]);

  for (const [menang, judul] of [
    ['host', '🧤 HOST MENANG!'],
    ['seri', '🤝 SERI!'],
    ['penonton', '⚽ PENONTON MENANG!'],
  ]) {
    await kirim('lr_hasil', { juara: [], menang });
    // Stops 1 s short of the card's 15 s. Each new result must restart that time, or the next card
    // would vanish early; the last one goes after the extra second.
    await maju(14_000);
    expect(await teks('.juara')).toEqual([`${judul} Babak 1`]);
  }
  await maju(1000);
  expect(await teks('.juara')).toEqual([]);
});

it("runs a duel's clock, and names its winner", async () => {
  const { kirim, teks } = await bukaLive('game=gerobak');
  // Without `sisa` the full 300 s are shown, 24.2 s are rounded up to 0:25, and -1 stops at 0:00.
  for (const [fase, sisa, jam, genting] of [
    ['lobi', 10, '⏱ 5:00 lama lomba', 0],
    ['lari', undefined, '⏱ 5:00 sisa waktu ● LANGSUNG', 0],
    ['lari', 24.2, '⏱ 0:25 sisa waktu ● LANGSUNG', 1],
    ['hasil', -1, '⏱ 0:00 Waktu habis!', 1],
  ] as const) {
    await kirim('lr_papan', lomba({ ani: 999, budi: 1000 }, { fase, duel: { menang: 'waktu', batas: 300, sisa } }));
    expect(await teks('.info')).toEqual([jam]);
    expect(await teks('.genting')).toHaveLength(genting);
  }
  expect(await teks('.duel :is(.nama, .jarak, .selisih)')).toEqual([
    'budi',
    '🏁 FINIS',
    'Berdampingan!',
    'ani',
    '280 m',
  ]);
  // The result says nothing of a duel; the PK title comes from the board before it. The winner
  // budi is read second, because the podium puts second place before first.
  await kirim('lr_hasil', { juara: ['budi', 'ani'] });
  expect(await teks('.juara :is(.judul, .nama)')).toEqual(['🏆 PEMENANG PK', 'ani', 'budi']);
});

it('lets three spotlights wait, the biggest gift’s in front, and brings none after it was hidden in the pause', async () => {
  const { kirim, live, maju, teks } = await bukaLive('game=gerobak');
  const satu = (name: string) => ({ sin: true, by: { name }, dtk: 1, koin: name === 'sultan' ? 44_999 : 100 });
  const sorot = (...nama: string[]) => kirim('lr_efek', ...nama.map(satu));
  // The first is shown at once. Of the other five only sultan, b and c may wait, so d and e are
  // dropped.
  await sorot('a', 'b', 'c', 'd', 'e', 'sultan');
  const tampil = [];
  for (let i = 0; i < 5; i++) {
    tampil.push(...(await teks('.sorot .nama')));
    await maju(3500);
  }
  expect(tampil).toEqual(['a', 'sultan', 'b', 'c']);

  // Who goes on giving more does not keep another waiting.
  await sorot('a', 'ani');
  const lama = [];
  for (let i = 0; i < 6; i++) {
    // A new big gift every 2 s would hold the front for good if waiting did not count; ani must
    // still get a turn.
    await sorot('sultan');
    await maju(2000);
    lama.push(...(await teks('.sorot .nama')));
  }
  expect(lama).toContain('ani');
  await live(false);
  await live();

  await sorot('f', 'g');
  // Falls into the pause between f and g. Going off the live there must cancel g, which the 400 ms
  // after it would otherwise bring up.
  await maju(3200);
  await live(false);
  await live();
  await maju(400);
  expect(await teks('.sorot')).toEqual([]);
});
