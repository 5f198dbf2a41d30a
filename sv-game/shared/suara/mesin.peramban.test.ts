/*
 * Runs the sound engine in a real browser page and judges it by the source nodes that it starts,
 * since a test cannot listen. The opening helper patches the start methods before the engine is
 * loaded, so loops and one-shots alike land in the global list `mulai`. Tests empty that list
 * before a step and then read counts, node types or start times from it. Expected counts therefore
 * depend on how many sources a recipe or loop is built from.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import { buatWav } from '../../../uji/wav';

type Mulai = { jenis: string; t: number; lama?: number };
declare global {
  var mulai: Mulai[];
  var mesinUji: import('./mesin').MesinSuara;
}

/**
 * Both names fit the pattern for sound files, so what sets them apart is the route below: one is
 * served, the other answers 404.
 */
const BERKAS = `${'a'.repeat(24)}.wav`;
const HILANG = `${'b'.repeat(24)}.wav`;

/** A page with a running engine; `mulai` lists every source that it starts. */
async function bukaMesin() {
  const hal = await bukaHalaman();
  await hal.route('**/media/*', (rute) =>
    rute.request().url().endsWith(BERKAS) ? rute.fulfill({ body: buatWav(2) }) : rute.fulfill({ status: 404 }),
  );
  await hal.evaluate(async () => {
    globalThis.mulai = [];
    // Oscillators inherit `start` from the first class, while buffer sources have their own, so
    // both prototypes need the patch.
    for (const { prototype } of [AudioScheduledSourceNode, AudioBufferSourceNode]) {
      const asli = prototype.start;
      prototype.start = function (this: AudioBufferSourceNode, t = 0, ...sisa: []) {
        mulai.push({ jenis: this.constructor.name, t, lama: this.buffer?.duration });
        asli.call(this, t, ...sisa);
      };
    }
    const { createSuara } = await import('/game/shared/suara/mesin.ts');
    globalThis.mesinUji = createSuara();
    const ctx = mesinUji.siap()!;
    // The clock moves only while the context runs, so this also proves that the page may sound.
    while (ctx.currentTime < 0.1) await new Promise((lanjut) => setTimeout(lanjut, 20));
  });
  return hal;
}

it('keeps to the least gaps, the cap on voices and the streamer’s levels', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(() => {
    const bunyi = (nama: string, opsi = {}) => {
      // Emptied in place, because the patched `start` pushes into this same array.
      mulai.length = 0;
      mesinUji.bunyi(nama, opsi);
      return mulai.length;
    };
    const jawab: Record<string, number[]> = {};
    jawab.rapat = [bunyi('detik'), bunyi('detik'), bunyi('benturan', { T: 2 }), bunyi('benturan', { T: 3 })];
    for (const nama of ['gokart', 'polisi', 'ambulans', 'truk']) bunyi(nama);
    jawab.penuh = [bunyi('kilau'), bunyi('benturan', { T: 5 }), bunyi('menang')];
    jawab.asing = [bunyi('constructor'), bunyi('hujanDeras')];
    mesinUji.atur({ ganti: { gong: { v: 0 }, bel: { s: 'lain', k: 'detik' } } });
    jawab.ganti = [bunyi('gong'), bunyi('bel')];
    mesinUji.atur({ utama: 0 });
    jawab.mati = [bunyi('kalah')];
    return jawab;
  });
  // The numbers are sources per call. A second `detik` at once gives 0, while impacts of strength
  // 2 and 3 both play. With many voices sounding `kilau` is dropped, but a hard impact and
  // `menang` still come through. `constructor` is a name that plain objects inherit, and
  // `hujanDeras` is a catalogue key, not a recipe. A replaced `bel` starts one source, as `detik`
  // does.
  expect(hasil).toEqual({ rapat: [1, 0, 6, 9], penuh: [0, 14, 10], asing: [0, 0], ganti: [0, 1], mati: [0] });
  expect(hal.galat).toEqual([]);
});

it('plays all that is asked for ahead: each beat of a war drum, and a champion’s four fireworks', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(() => {
    const ctx = mesinUji.siap()!;
    // The real clock runs on while a slow page asks.
    let jam = ctx.currentTime;
    // The property on the instance hides the prototype's getter, so all calls within one step
    // count their delays from the same instant.
    Object.defineProperty(ctx, 'currentTime', { get: () => jam });
    const ketuk = (kerja: () => void) => {
      mulai.length = 0;
      kerja();
      const saat = mulai.filter(({ jenis }) => jenis === 'OscillatorNode').map(({ t }) => t);
      return saat.map((t) => Math.round(100 * (t - saat[0])));
    };
    const gendang = ketuk(() => {
      for (let i = 0; i < 9; i++) mesinUji.bunyi('gendang', { tunda: 0.17 * i, aksen: i % 3 === 0 });
    });
    // The last beat was due 1.36 s after the old time, so the jump puts the whole drum roll in the
    // past before the next sounds are asked for.
    jam += 5;
    for (const nama of ['pemenang', 'dentum']) mesinUji.bunyi(nama);
    mesinUji.bunyi('juara', { tunda: 0.8 });
    const kembangApi = ketuk(() => {
      // Relative to the first at 0.2 s the others lie at 110, 120, 200 and 290 hundredths. The one
      // at 1.4 s comes only 0.1 s after its neighbour and is the one expected to be missing.
      for (const tunda of [0.2, 1.3, 1.4, 2.2, 3.1]) mesinUji.bunyi('kembangApi', { tunda });
    });
    return { gendang, kembangApi };
  });
  expect(hasil).toEqual({ gendang: [0, 17, 34, 51, 68, 85, 102, 119, 136], kembangApi: [0, 110, 200, 290] });
});

it('plays the streamer’s file once it is there, and the recipe while it is missing', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(
    async ([berkas, hilang]) => {
      mesinUji.sumber(`${location.origin}/`);
      const ganti = { juara: { s: 'file', f: berkas, v: 3 }, kalah: { s: 'file', f: hilang } };
      mesinUji.atur({ ganti });
      const { ambilBufferSuara } = await import('/game/shared/suara/berkas.ts');
      // The lookup gives null until decoding is done, and each call also starts the load if none
      // is under way. It imports the same module as the engine, so both share one registry and
      // cache.
      while (!ambilBufferSuara(mesinUji.siap(), 'juara')) await new Promise((lanjut) => setTimeout(lanjut, 50));
      mulai.length = 0;
      mesinUji.bunyi('juara');
      mesinUji.bunyi('kalah');
      return mulai.map(({ jenis }) => jenis);
    },
    [BERKAS, HILANG],
  );
  // One buffer source is the file for `juara`; the four oscillators are the recipe of `kalah`,
  // whose file cannot be loaded.
  expect(hasil).toEqual(['AudioBufferSourceNode', ...Array(4).fill('OscillatorNode')]);
});

it('builds each loop once and only when it is to be heard', async () => {
  const hal = await bukaMesin();
  const banyak = await hal.evaluate(() =>
    [0, 0.5, 0.7].map((level) => {
      mesinUji.mesin(level, true, true);
      mesinUji.gemuruh(level);
      mesinUji.hujanLatar(level);
      mesinUji.diam();
      return mulai.length;
    }),
  );
  // The list is not emptied between rounds, so these are running totals. At level 0 the engine
  // alone starts two oscillators and a noise source; at 0.5 the rumble adds three sources and the
  // rain one. The last round adds none, as `diam` silences the loops without discarding them.
  expect(banyak).toEqual([3, 7, 7]);
  expect(hal.galat).toEqual([]);
});
