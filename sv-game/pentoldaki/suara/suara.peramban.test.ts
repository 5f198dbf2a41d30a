/*
 * Drives the sound player in a browser page and judges it by what can be measured there. Every
 * test but the last hands a script of timed calls to one helper, which renders it offline from
 * buffers of constant level; the expected numbers are therefore sums of the levels that sound
 * together. The last test opens the player on a live context with the real loader, and records
 * which sources it starts.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { SuaraPentoldaki } from '.';

/**
 * Pairs each method's name with that method's own parameters, so that a script with wrong
 * arguments does not compile.
 */
type Panggilan = { [K in 'main' | 'tema' | 'sinema' | 'atur']: [K, ...Parameters<SuaraPentoldaki[K]>] }[
  | 'main'
  | 'tema'
  | 'sinema'
  | 'atur'];

/**
 * Renders timed calls with only some recordings there, each a steady level of its own, so that the loudness at a moment
 * tells what sounds. It answers that loudness at the asked moments, in units of a level of 1 on the master's bus.
 */
async function dengar(rekaman: Record<string, number>, naskah: [number, ...Panggilan][], saat: number[]) {
  const hal = await bukaHalaman();
  return hal.evaluate(
    async ({ rekaman, naskah, saat }) => {
      const { buatSuaraPentoldaki } = await import('/game/pentoldaki/suara/index.ts');
      const CUPLIK = 48_000;
      async function render(isi: typeof rekaman, panggilan: typeof naskah, titik: number[]) {
        const ctx = new OfflineAudioContext(1, (Math.max(...titik) + 1) * CUPLIK, CUPLIK);
        function ambilBuffer(_: unknown, kunci: string) {
          if (!isi[kunci]) return null;
          // One second is also how long a recording at normal rate occupies a voice, which the
          // tests of the limit count on.
          const buffer = ctx.createBuffer(1, CUPLIK, CUPLIK);
          buffer.getChannelData(0).fill(isi[kunci] / 1000);
          return buffer;
        }
        const suara = buatSuaraPentoldaki({
          ambilBuffer,
          muatBufferAudio: async () => null,
          muatSemuaAudio: async () => {},
        });
        let jam = 0;
        suara.atur({ musik: 2, mesin: 2 });
        await suara.rekamOffline(ctx, () => jam);
        // All calls run before the rendering starts; the faked clock makes each one schedule at
        // its own second. Keep a script in order of time, because gaps, fades and bars are worked
        // out from earlier calls.
        for (const [t, nama, ...argumen] of panggilan) {
          jam = t;
          Reflect.apply(suara[nama], null, argumen);
        }
        const keluar = (await ctx.startRendering()).getChannelData(0);
        return titik.map((t) => Math.max(...keluar.subarray(t * CUPLIK, (t + 0.01) * CUPLIK).map(Math.abs)));
      }
      // A lone hit of level 1 is the unit. Dividing by it takes out the gain that the buses add on
      // the way.
      const [satuan] = await render({ pdKena: 1 }, [[1, 'main', 'kena']], [1.5]);
      return (await render(rekaman, naskah, saat)).map((keras) => Math.round((keras / satuan) * 10) / 10);
    },
    { rekaman, naskah, saat },
  );
}

it('changes to the tense music and back on the bar, also when a cinematic ducks it meanwhile', async () => {
  const naskah: Parameters<typeof dengar>[1] = [
    [2.2, 'main', 'ambang'],
    [2.5, 'sinema', true],
    [5, 'sinema', false],
    [5, 'sinema', true],
    [5.5, 'sinema', false],
    [6, 'main', 'brak'],
  ];
  // Ducked race music gives 1 × 0.4, and the tense loop under the same duck 10 × 0.4 = 4. Ending
  // and starting a cinematic at 5 s must not swell, so 5.05 s still reads 4. At 7.5 s the tense
  // loop is playing out its bar after 'brak'; by 8.4 s the race music is back.
  const keras = await dengar({ pdMusik: 1, pdMusikTegang: 10 }, naskah, [2, 3.9, 4.6, 5.05, 7.5, 8.4]);
  expect(keras).toEqual([1, 0.4, 4, 4, 10, 1]);
});

it('keeps the ambience for the tea garden, and fades to another for the beach', async () => {
  const naskah: Parameters<typeof dengar>[1] = [
    [2, 'tema', 'kebunteh'],
    [3, 'tema', 'pantai'],
  ];
  // A constant level passes the low-pass filter unchanged, so the tea garden still reads 1. By 4.6
  // s the fade that began at 3 s is over.
  expect(await dengar({ pdSuasanaKampung: 1, pdSuasanaPantai: 3 }, naskah, [2.6, 4.6])).toEqual([1, 3]);
});

it('holds sounds back by their gap and by the limit on voices, but never the countdown', async () => {
  // The first hit gives 10 + 1.25 × 0.8 = 11. At 1.1 s the gap of 0.2 holds back pdKena but not
  // pdBuk, which makes 12. The next two calls add 11 and 1, so six voices sound at 24.
  const naskah: Parameters<typeof dengar>[1] = [1, 1.1, 1.25, 1.35].map((t) => [t, 'main', 'kena']);
  // The hit at 1.5 s has its gap behind it but finds no free voice. Both countdown calls pass,
  // though they share one moment.
  naskah.push([1.5, 'main', 'kena'], [1.7, 'main', 'hitung'], [1.7, 'main', 'hitung']);
  // The countdown's entry raises it by 2.2 dB.
  expect(await dengar({ pdKena: 10, pdBuk: 1.25, pdDetak: 10 }, naskah, [1.2, 1.6, 1.8])).toEqual([12, 24, 49.8]);
});

it('lets a big gift be heard while small ones take all voices', async () => {
  const naskah: Parameters<typeof dengar>[1] = [1, 1.21, 1.42].map((t) => [t, 'main', 'kena']);
  // Three hits of two layers each hold all six voices. Had the gift of level 3 sounded as well,
  // its 100 would swamp the difference below.
  naskah.push([1.5, 'main', 'gift', 3], [1.5, 'main', 'gift', 5]);
  const keras = await dengar({ pdKena: 1, pdBuk: 1.25, pdSplash3: 100, pdSplash5: 10 }, naskah, [1.45, 1.6]);
  expect(keras[1] - keras[0]).toBeCloseTo(10 * 10 ** (-1.5 / 20), 0);
});

it('synthesises a missing sound where it has a stand-in', async () => {
  const naskah: Parameters<typeof dengar>[1] = [
    [1, 'main', 'gift', 5],
    [2, 'main', 'raja'],
  ];
  const [nadaKelima, raja] = await dengar({}, naskah, [1.29, 2.02]);
  expect(nadaKelima).toBeGreaterThan(50);
  expect(raja).toBe(0);
});

it('is silent until it is opened, and then loads the recordings of the build', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { buatSuaraPentoldaki } = await import('/game/pentoldaki/suara/index.ts');
    const { buatAudioAset } = await import('/game/runtime/kanvas/audio.ts');
    const { AUDIO_PENTOLDAKI } = await import('/game/shared/pentoldaki/audio.ts');
    const audio = buatAudioAset({ folder: '/game/pentoldaki/', tabel: AUDIO_PENTOLDAKI });
    // `buka` returns nothing to wait for, so the loading promises are collected here.
    const muatan: Promise<unknown>[] = [];
    const catat = <T>(janji: Promise<T>) => {
      muatan.push(janji);
      return janji;
    };
    const suara = buatSuaraPentoldaki({
      ...audio,
      muatSemuaAudio: (ctx) => catat(audio.muatSemuaAudio(ctx)),
      muatBufferAudio: (ctx, kunci) => catat(audio.muatBufferAudio(ctx, kunci)),
    });
    const diputar: number[] = [];
    // Notes the loop's end instead of playing; a source that does not loop would show up as 0.
    AudioBufferSourceNode.prototype.start = function () {
      diputar.push(this.loopEnd);
    };
    suara.tema('pantai');
    suara.main('ayo');
    const sebelum = suara.ctx;
    // The second call must neither load nor start anything again.
    suara.buka();
    suara.buka();
    await Promise.all(muatan);
    return { sebelum, kurang: audio.audioBelumSiap(suara.ctx, { musik: true }), diputar: diputar.sort() };
  });
  // Exactly two starts, the race music and the beach's ambience: the theme set before opening
  // held, and the early 'ayo' was dropped rather than queued.
  expect(hasil).toEqual({ sebelum: null, kurang: [], diputar: [5.5, 96.1] });
});
