/*
 * Plays the real game page in a browser and checks what it draws, stores, refuses and reports.
 * Most tests open it through `bukaGame`, which stops the loop once the page is ready, so that the
 * round then moves by `maju` or `step`. Code inside `evaluate` runs in the page and shares no
 * variables with the test around it: arguments go in, plain results come back and are compared
 * outside. Errors of the page gather in `hal.galat`.
 */
import { expect, it, onTestFinished } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';
import { KOIN_TINGKAT_TANGGA } from '../../shared/tangga/aksi';
import { KOIN_TINGKAT_M } from '../../shared/tangga/melayang';
import type { buatAlat } from '../klasik/alat';
import type { PeganganTangga } from './halaman';

type Hilang = typeof import('../aset/hilang');

/** The page once it plays; from then on it moves only by hand. */
async function bukaGame(query = '', siapkan?: (hal: HalamanUji) => unknown) {
  // A first page on the same origin gives access to localStorage before the game starts.
  // `rakitGame` reads the WIN counter while it builds the game, so a value set later would be
  // missed.
  const hal = await bukaHalaman('/kosong', { viewport: { width: 180, height: 320 } });
  // Routes must be in place before `goto`, or the game's first requests would slip past them.
  await siapkan?.(hal);
  onTestFinished(() => hal.context().close());
  await hal.evaluate(() => localStorage.setItem('sv-tangga-win', '7'));
  await hal.goto(new URL(`/game/index.html?game=tangga&suara=0&${query}`, hal.url()).href);
  await hal.waitForFunction(() => globalThis.SV?.siap);
  await hal.evaluate(() => SV?.loop.stop());
  return hal;
}

it.for([
  ['lama', KOIN_TINGKAT_TANGGA],
  ['melayang', KOIN_TINGKAT_M],
] as const)(
  'plays every action and scene of %s with no absent sprite or point',
  { timeout: 240_000 },
  async ([versi, harga]) => {
    const hal = await bukaGame(`versi=${versi}&kualitas=tinggi&uji=1`);
    const hasil = await hal.evaluate(async (harga) => {
      const modul = '/game/tangga/aset/hilang.ts';
      const hilang = ((await import(modul)) as Hilang).pantauAsetHilang();
      const { game } = SV as PeganganTangga;
      const kanvas = document.querySelector('canvas')!;
      const lajur = new Set<string>();
      // Prices have lanes of their own, while senders and shapes share them: two push kinds times
      // the prices, plus one lane for each of the two likes, is the size expected below.
      game.inti.on('kena', ({ akey }) => lajur.add(akey));
      function main(detik: number) {
        for (let t = 0; t < detik; t += 0.2) {
          game.maju(0.2);
          // Nobody looks at these frames: this drops them before they are painted.
          kanvas.getContext('2d')?.reset();
        }
      }
      await game.pemanasan();
      for (const bentuk of ['lurus', 'zigzag']) {
        game.atur({ aturan: { bentuk } });
        for (const kind of ['naik1', 'turun1', 'likeNaik', 'likeTurun']) {
          for (const koin of kind.startsWith('like') ? [0] : harga) {
            game.resetPenuh();
            game.ke(500);
            for (const nama of ['Sari', 'Budi']) game.kirim(kind, 7, nama, '', '', koin);
            main(koin < 99 ? 4 : 12);
          }
        }
      }
      for (const nama of game.skenario.daftarAdegan) {
        game.skenario.adegan(nama);
        main(8);
      }
      return { hilang: [...hilang], lajur: lajur.size, gagal: game.S.aset?.gagal };
    }, harga);
    expect(hasil).toEqual({ hilang: [], lajur: 2 * harga.length + 2, gagal: [] });
    expect(hal.galat).toEqual([]);
  },
);

it('draws whole frames over a change of quality with debris in flight, and after a frame that threw', async () => {
  const hal = await bukaGame('uji=1');
  // The canvas is then a pixel higher than its width asks for.
  await hal.setViewportSize({ width: 180, height: 319 });
  const level = await hal.evaluate(async () => {
    const { game } = SV as PeganganTangga;
    game.skenario.adegan('jebol');
    // Runs until the wall breaks, then a tenth of a second further, so that the debris is in the
    // air when the quality changes.
    while (!game.S.tembok[1].jebol) game.maju(0.1);
    game.maju(0.1);
    // `ultra` is no preset, so the quality stays at the default `sedang` and that name comes back;
    // 2 is taken as an index and gives `tinggi`.
    const level = [game.setKualitas('ultra'), game.setKualitas(2), TANGGA_UJI.kualitas()];
    while (!TANGGA_UJI.aset().siap) await new Promise(requestAnimationFrame);
    game.maju(0.1);
    return level;
  });
  expect([level, hal.galat]).toEqual([['sedang', 'tinggi', 'rendah'], []]);

  const sudut = await hal.evaluate(() => {
    const { game } = SV as PeganganTangga;
    const ctx = document.querySelector('canvas')!.getContext('2d')!;
    // An own property hides the prototype's method and deletes itself at its first call, so
    // exactly one `drawImage` throws. It leaves a hard state for the next frame: a cleared canvas,
    // a `save` without `restore`, and a clip of about a pixel.
    ctx.drawImage = () => {
      Reflect.deleteProperty(ctx, 'drawImage');
      ctx.clearRect(0, 0, 720, 1280);
      ctx.save();
      ctx.clip(new Path2D('M300 300h1v1z'));
      throw new Error('rusak');
    };
    // The first frame must keep its error inside, or the second would not run. Had the second
    // inherited the clip, the lowest left pixel would still have alpha 0; 255 means painted down
    // to the last row.
    game.render();
    game.render();
    return ctx.getImageData(0, ctx.canvas.height - 1, 1, 1).data[3];
  });
  expect(sudut).toBe(255);
  await expect.poll(() => hal.galat).toEqual(['Error: rusak']);
});

it('keeps gifts of different worth apart, and from the free pushes of their sender; announces who joins or changes sides once', async () => {
  const hal = await bukaGame('uji=1');
  const hasil = await hal.evaluate(() => {
    const { game, hud } = SV as PeganganTangga;
    const entri: string[] = [];
    const kabar: string[] = [];
    game.onGift = ({ kind, n }) => entri.push(`${kind} ×${n}`);
    hud.gabung = (nama, tim) => kabar.push(`${nama} ${tim}`);
    // The prices show in the keys: 10 and 30 stay apart, 2_500_000 is cut to 1_000_000, and 0.4
    // leaves a key without a price. Likes ignore the price, so the four become one entry with ×4.
    for (const koin of [10, 30, 2_500_000, 0.4]) {
      for (const kind of ['naik2', 'likeNaik']) game.kirim(kind, 1, 'A', '', '', koin);
    }
    game.kirim('naik2', 1, 'A', 'gratis-maju-follow');
    // `constructor` is a name that plain objects inherit; a lookup that did not ask for own keys
    // would take it for an action.
    const asing = ['terbang', 'constructor'].map((kind) => game.kirim(kind));
    game.serap();
    const gabung = (id: string, tim: 'maju' | 'mundur') => game.setTim({ t: 'tn_tim', baru: { id, nama: id, tim } });
    // Lama comes with the first message, which `setTim` passes on as `pertama`, and is not
    // announced. The second Sari repeats the mark `Sari|maju`, so null goes on in its place;
    // `Sari|mundur` is a new mark and is told.
    for (const id of ['Lama', 'Sari', 'Sari']) gabung(id, 'maju');
    gabung('Sari', 'mundur');
    return { entri, asing, kabar, koin: game.S.koin.naik, win: game.S.win };
  });
  // Coins: 10 + 30 + 1_000_000 from the priced entries, and 10 more from those without a price.
  // WIN is 0 and not the stored 7, because a page with `uji=1` does not read the counter.
  expect(hasil).toEqual({
    entri: ['naik2@10 ×1', 'likeNaik ×4', 'naik2@30 ×1', 'naik2@1000000 ×1', 'naik2 ×1', 'naik2@gratis ×1'],
    asing: [false, false],
    kabar: ['Sari maju', 'Sari mundur'],
    koin: 1_000_050,
    win: 0,
  });
});

it('goes on after a reload without a loading screen, and keeps its WIN counter', async () => {
  // Without `uji` this is a main page, which reads and writes the stored counter: 7 less 8 gives
  // the -1 expected at the end.
  const hal = await bukaGame('langkah=1');
  await hal.evaluate(() => {
    SV?.game.winManual?.(-8);
    TANGGA_UJI.ke(300);
    // It is still in the bus when the page goes.
    TANGGA_UJI.kirim('naik2');
  });
  // Holds back the new page's frames, so that the round stands where it was restored until `maju`
  // moves it. Playwright's `waitForFunction` polls by animation frame unless told otherwise, hence
  // the `polling` in milliseconds.
  await hal.addInitScript('requestAnimationFrame = () => 0');
  await hal.reload();
  await hal.waitForFunction(() => globalThis.SV, null, { polling: 20 });
  expect(await hal.isVisible('.tg-muat')).toBe(false);
  await hal.waitForFunction(() => SV?.siap, null, { polling: 20, timeout: 90_000 });
  const hasil = await hal.evaluate(() => {
    const [{ teks, sub }] = (SV as PeganganTangga).game.S.banner;
    // The gift left in the bus before the reload still counts: from 300 it brings the climber to
    // 440.
    return [teks, sub, TANGGA_UJI.maju(10).pos, TANGGA_UJI.reset().win];
  });
  expect(hasil).toEqual(['LANJUT', 'Ronde 1 dilanjutkan', 440, -1]);
});

it('starts without pictures that do not come, and takes them when they do', async () => {
  let lepaskan = () => {};
  const tertahan = new Promise<void>((lepas) => {
    lepaskan = lepas;
  });
  const hal = await bukaGame('uji=1', (hal) =>
    hal.route('**/tangga/img/**', (rute) => tertahan.then(() => rute.continue())),
  );
  const beri = () =>
    hal.evaluate(() => {
      // Each try starts from a reset round, so the gifts of earlier polls do not add up and 141
      // holds with and without pictures.
      TANGGA_UJI.reset();
      TANGGA_UJI.kirim('naik2');
      TANGGA_UJI.maju(1);
      return { seni: (SV as PeganganTangga).game.S.splash[0].seni, pos: TANGGA_UJI.maju(10).pos };
    });
  await hal.waitForSelector('.tg-muat', { state: 'hidden' });
  expect(await beri()).toEqual({ seni: false, pos: 141 });
  lepaskan();
  await expect.poll(beri, { timeout: 60_000, interval: 1000 }).toEqual({ seni: true, pos: 141 });
  expect(hal.galat).toEqual([]);
});

it("fills a phone's whole screen and has its buttons whole in the middle of the HUD's foot, upright and on its side", async () => {
  const hal = await bukaGame('hp=1');
  await hal.waitForSelector('.tg-muat', { state: 'hidden' });
  // `tengah` is 0 when the gaps left and right of the pair are equal: on 390 pixels, 100 + 290 -
  // 390. `tepi` asks what lies on top at the outer edges, and would name something else if a
  // button were covered or cut off.
  const letakTombol = () => {
    const hud = document.querySelector('.tg-hud')!.getBoundingClientRect();
    const [maju, lompat] = [...document.querySelectorAll('.tg-sentuh button')].map((el) => el.getBoundingClientRect());
    const tepi = [maju.left, lompat.right - 1].map((x) => document.elementFromPoint(x, maju.y + 38)?.className);
    return { tengah: maju.left + lompat.right - innerWidth, bawah: (hud.bottom - maju.bottom) / hud.height, tepi };
  };
  /** The corners and edges where no canvas lies. */
  const kosong = () =>
    [0, 0.5, 1]
      .flatMap((x) => [0, 1].map((y) => [x, y] as const))
      .filter(([x, y]) => {
        const titik = [2 + x * (innerWidth - 4), 2 + y * (innerHeight - 4)] as const;
        return !document.elementsFromPoint(...titik).some((satu) => satu instanceof HTMLCanvasElement);
      });
  for (const [width, height] of [
    [390, 844],
    [844, 390],
  ]) {
    await hal.setViewportSize({ width, height });
    // The negative precision widens `closeTo`: -0.5 allows about 1.6 pixels off the middle, while
    // 3 allows 0.0005 of the HUD's height.
    await expect
      .poll(() => hal.evaluate(letakTombol))
      .toEqual({ tengah: expect.closeTo(0, -0.5), bawah: expect.closeTo(0.022, 3), tepi: ['tg-maju', 'tg-lompat'] });
    // The sides come with the next drawn frame.
    await expect.poll(() => hal.evaluate(kosong)).toEqual([]);
  }
});

it('takes the rules and gifts of its parent page, and makes a poster of a drawn frame', async () => {
  const hal = await bukaHalaman();
  onTestFinished(() => hal.context().close());
  // Answers a save with the size of what was sent, so `poster.byte` below is the length of the
  // posted data.
  await hal.route('**/__simpan/**', (rute) =>
    rute.fulfill({ json: { byte: rute.request().postDataBuffer()?.length } }),
  );
  await hal.evaluate(() => {
    const bingkai = document.body.appendChild(document.createElement('iframe'));
    addEventListener('message', ({ data }) => {
      if (data.sv !== 'game-siap' || data.game !== 'tangga') return;
      bingkai.contentWindow?.postMessage({ sv: 'atur', aturan: { puncak: 2000 } }, '*');
      bingkai.contentWindow?.postMessage({ sv: 'gift', kind: 'naik2', n: 2, by: 'Sari' }, '*');
    });
    bingkai.src = '/game/index.html?game=tangga&suara=0&uji=1';
  });
  const game = (await (await hal.waitForSelector('iframe')).contentFrame())!;
  await game.waitForFunction(() => globalThis.SV?.siap);
  const hasil = await game.evaluate(async () => {
    const { game, loop, alat } = SV as PeganganTangga & { alat: ReturnType<typeof buatAlat> };
    loop.stop();
    // Asked for before `maju` draws and awaited after it, because the stopped loop brings no frame
    // of its own.
    const poster = alat.poster();
    return { pos: game.maju(20).pos, puncak: game.S.A.puncak, poster: await poster };
  });
  expect(hasil).toEqual({ pos: 281, puncak: 2000, poster: { byte: expect.toSatisfy((byte) => byte > 2000) } });
});

it('plays every button of the scenario panel without a fault', async () => {
  const hal = await bukaGame('uji=1&panel=1');
  await hal.waitForSelector('#tgSkenario', { state: 'attached' });
  const hasil = await hal.evaluate(() => {
    const { game } = SV as PeganganTangga;
    const lajur = new Set<string>();
    game.inti.on('gift', ({ akey }) => lajur.add(akey));
    for (const tombol of document.querySelectorAll<HTMLElement>('#tgSkenario button')) {
      game.resetPenuh();
      tombol.click();
      // Gifts from a click wait in the bus until a step hands them to the core, which is when the
      // listener hears of them. Half a second of steps does that without drawing.
      for (let i = 0; i < 30; i++) game.step(1 / 60);
    }
    return { lajur: lajur.size, bentuk: game.S.A.bentuk };
  });
  expect([hasil, hal.galat]).toEqual([{ lajur: 10, bentuk: 'lurus' }, []]);
});

it("is driven by melayang's test hooks and by its developer panel", async () => {
  const hal = await bukaGame('versi=melayang&uji=1&panel=1');
  await hal.locator('#panel [data-k="butoIjo"]').dispatchEvent('click');
  const hasil = await hal.evaluate(() => {
    TM_UJI.ke(500);
    TM_UJI.game.atur({ aturan: { sinematik: 'mati' } });
    for (const nama of ['Ani', 'Sari']) TM_UJI.gabung(nama, 'naik');
    const dikirim = [TM_UJI.aksi('terbang'), TM_UJI.aksi('keretaAwan', 'Sari', { kg: 99.999 })];
    TM_UJI.maju(2, 60);
    return { dikirim, ...TM_UJI.status() };
  });
  expect(hasil).toMatchObject({
    dikirim: [false, true],
    koin: { naik: 100, turun: 999 },
    roster: 3,
    jenisAdu: 'raksasa',
  });
  expect([hasil.aksiBaru.toSorted(), hal.galat]).toEqual([['butoIjo', 'keretaAwan'], []]);
});

it('keeps a round that goes on in view while its pictures load, and fetches its sounds after them', async () => {
  const hal = await bukaHalaman();
  const saatMulai = await hal.evaluate(async () => {
    const modul = ['/game/tangga/game/muat.ts', '/game/tangga/keadaan.ts'];
    const { muatAwal } = (await import(modul[0])) as typeof import('./muat');
    const { konteksTangga } = (await import(modul[1])) as typeof import('../keadaan');
    Object.assign(konteksTangga, { suara: { ctx: new AudioContext(), sampelSiap() {}, musik() {} } });
    let digambar = 0;
    const game = {
      render: () => void digambar++,
      setelahMuat() {},
      pemanasan() {},
    } as unknown as PeganganTangga['game'];
    return new Promise<object>((jadi) => {
      const mulai = () => {
        // Entries appear when a fetch has ended, so an empty list means that no sound came in
        // before the start.
        const berkas = performance.getEntriesByType('resource').map(({ name }) => name);
        jadi({ digambar, suara: berkas.filter((nama) => /\/tangga\/audio\//.test(nama)) });
      };
      void muatAwal(game, { q: new URLSearchParams(), layar: null, teks: '', mulai });
    });
  });
  expect(saatMulai).toEqual({ digambar: expect.any(Number), suara: [] });
  expect(saatMulai).not.toMatchObject({ digambar: 0 });
  await hal.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => /\/tangga\/audio\//.test(name)),
  );
});
