/*
 * Runs the sound engine in a real browser page and compares what it did with fixed expectations.
 * The tests import the modules inside the page through evaluate, so only plain data comes back to
 * be checked. The first test takes one engine through a single sequence, in which later stages
 * build on the clock and the sounds left by earlier ones. The second gives the engine its audio
 * context late, and the third renders offline and measures the samples.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { SuaraTangga } from './tipe';

it('plays recipes until the cues have come, then the cues within their limits, and follows a duel with the music', async () => {
  const hal = await bukaHalaman();
  // Browsers let an AudioContext run only after a user gesture, and this click is that gesture.
  await hal.mouse.click(1, 1);
  const hasil = await hal.evaluate(async () => {
    document.head.innerHTML = '<base href="/game/">';
    const { buatSuaraTangga } = await import('/game/tangga/suara/index.ts');
    const { audioTangga } = await import('/game/tangga/aset/pemuat.ts');
    const { buatIntiTangga } = await import('/game/tangga/inti/klasik.ts');
    const { keadaanTangga: S } = await import('/game/tangga/keadaan.ts');
    const suara = buatSuaraTangga();
    suara.siap();
    const ctx = suara.ctx!;
    await ctx.resume();
    const inti = buatIntiTangga({ S, aturan: { sinematik: 'mati' } });
    suara.pasang(inti, S);

    // The audio clock stands still, so that the limits do not depend on how fast this runs.
    let kini = 100;
    Object.defineProperty(ctx, 'currentTime', { get: () => kini });
    let osilator = 0;
    const buatOsilator = ctx.createOscillator.bind(ctx);
    ctx.createOscillator = () => {
      osilator++;
      return buatOsilator();
    };
    const mulai: number[][] = [];
    const start = AudioBufferSourceNode.prototype.start;
    AudioBufferSourceNode.prototype.start = function (kapan = 0, offset = 0) {
      // Rounded to milliseconds, so that toEqual can compare the times with literals such as
      // 200.013.
      mulai.push([kapan, offset].map((detik) => Number(detik.toFixed(3))));
      start.call(this, kapan, offset);
    };
    // True when the call made at least one oscillator, the mark of a synthesized sound. The step
    // of 2 s keeps the calls from sharing one instant of the frozen clock.
    const tersintesis = (nama: string) => {
      osilator = 0;
      kini += 2;
      suara.bunyi(nama);
      return osilator > 0;
    };

    // A plain object inherits 'constructor', so a careless lookup would find something under that
    // name; it must make no oscillator.
    const sebelum = ['ledak', 'tgJebol', 'tgMendarat', 'constructor'].map(tersintesis);
    await audioTangga.muatSemuaAudio(ctx, { musik: true });
    // Array elements are evaluated in order, so sampelSiap() runs its check before the same names
    // are tried again.
    const sesudah = [suara.sampelSiap(), ...['ledak', 'tgJebol'].map(tersintesis)];

    kini = 200;
    mulai.length = 0;
    // All four gifts come at second 200. Two starts are planned ahead, at 200.013 and 200.2; two
    // have time 0 and begin 0.458 s and 0.919 s into the clip, as a negative delay asks.
    for (const kind of ['naik1', 'naik3', 'naik4', 'turun2']) inti.terimaGift({ kind });
    const aksen = mulai.splice(0);
    // The clock still stands at 200, so these requests join the gifts' cues. The one with `rendah`
    // is refused while the next still passes; later tgCombo is refused but tgGong is not, and its
    // immediate repeat is.
    const ramai = ['tgUiPop', 'tgPop', 'tgPop2', 'tgBoing', 'tgHop', 'tgCombo', 'tgGong', 'tgGong'].map(
      (cue) => suara.sfx(cue, { rendah: cue === 'tgUiPop' }) !== null,
    );

    // Moves the frozen clock and the engine on together, a tick at a time: 0.25 s is 15 ticks.
    const musik = (detik: number) => {
      for (let tick = 0; tick < 60 * detik; tick++) {
        kini += 1 / 60;
        suara.perbarui(1 / 60);
      }
      return suara.status().musik;
    };
    mulai.length = 0;
    suara.musik(true);
    const lagu = [suara.status().musik, musik(1.6)];
    // The splice also empties the list, so that the first entry read after the duel begins belongs
    // to the tense music.
    const [[t0]] = mulai.splice(0);
    S.adu.on = true;
    // The duel must last before the music follows: after 0.25 s it is still 'utama', after 0.35 s
    // 'tegang'.
    lagu.push(musik(0.25), musik(0.1));
    const [[masukTegang]] = mulai;
    S.adu.on = false;
    // The way back is slower: 1.4 s after the duel the tense music still plays, and by 1.6 s it
    // has gone.
    lagu.push(musik(1.4), musik(0.2));
    suara.atur({ musik: 0 });
    lagu.push(musik(0.1));
    return { sebelum, sesudah, aksen, ramai, lagu, bar: masukTegang - t0 };
  });

  expect(hasil).toEqual({
    sebelum: [true, true, false, false],
    sesudah: [true, false, false],
    // biome-ignore format: when, and how far into the clip
    aksen: [[200.013, 0], [200.2, 0], [0, 0.458], [0, 0.919]],
    ramai: [false, true, true, true, true, false, true, false],
    lagu: ['menunggu', 'utama', 'utama', 'tegang', 'tegang', 'utama', 'mati'],
    // The bar line at 2 s was too near.
    bar: expect.closeTo(4),
  });
  expect(hal.galat).toEqual([]);
});

it('fetches its cues also when the browser lets it sound only after the game has begun', async () => {
  const hal = await bukaHalaman();
  await hal.mouse.click(1, 1);
  await hal.evaluate(async () => {
    document.head.innerHTML = '<base href="/game/">';
    const { buatSuaraTangga } = await import('/game/tangga/suara/index.ts');
    const { buatIntiTangga } = await import('/game/tangga/inti/klasik.ts');
    const { keadaanTangga: S } = await import('/game/tangga/keadaan.ts');
    const { AudioContext } = globalThis;
    const suara = buatSuaraTangga();
    // Without a constructor the first siap() can make no context, so pasang() meets an engine that
    // has none. The engine is kept on globalThis for the wait below, which runs in a later call.
    Object.assign(globalThis, { suara, AudioContext: undefined });
    suara.siap();
    suara.pasang(buatIntiTangga({ S }), S);
    Object.assign(globalThis, { AudioContext });
    suara.siap();
  });
  await hal.waitForFunction(() => (globalThis as unknown as { suara: SuaraTangga }).suara.status().berkasAktif);
});

it('renders every recipe and the drone audibly, and keeps the music down for the longer of two duckings', async () => {
  const hal = await bukaHalaman();
  const { puncak, redaman } = await hal.evaluate(async () => {
    const { buatGrafik } = await import('/game/tangga/suara/grafik.ts');
    const { RESEP_SINTESIS } = await import('/game/tangga/suara/resep.ts');
    const { buatPeredam } = await import('/game/tangga/suara/musik.ts');
    const { buatDengung } = await import('/game/tangga/suara/tegang.ts');
    const { mainkan } = await import('/game/shared/suara/resep/suara.ts');
    const CUPLIK = 16_000;
    async function rekam(detik: number, isi: (grafik: ReturnType<typeof buatGrafik>) => void) {
      const ctx = new OfflineAudioContext(1, detik * CUPLIK, CUPLIK);
      const grafik = buatGrafik(ctx, () => 0.5);
      grafik.atur({});
      isi(grafik);
      return (await ctx.startRendering()).getChannelData(0);
    }
    // Each sound gets a recording of its own, so that a silent recipe cannot hide behind a loud
    // one.
    const rekaman = await Promise.all([
      ...Object.values(RESEP_SINTESIS).map((resep) =>
        rekam(2, (grafik) => mainkan(grafik.panggung, resep.isi(1), 0.3, () => grafik.pra[resep.bus])),
      ),
      rekam(2, (grafik) => buatDengung().atur(grafik, 1)),
    ]);
    // A constant signal makes the samples follow the gain. At 7 s only the longer ducking can
    // still hold, and by 11.9 s both are over; -8 dB is a factor of 10^(-8/20), about 0.398. If
    // the shorter call replaced the longer, the ratio would be near 1.
    const teredam = await rekam(12, (grafik) => {
      const rata = new ConstantSourceNode(grafik.ctx, { offset: 0.1 });
      rata.connect(grafik.bus.musik);
      rata.start();
      const redam = buatPeredam(grafik);
      redam(-8, 7.6);
      redam(-8, 1.8);
    });
    return {
      puncak: rekaman.map((isi) => isi.reduce((tertinggi, x) => Math.max(tertinggi, Math.abs(x)), 0)),
      redaman: teredam[7 * CUPLIK] / teredam[11.9 * CUPLIK],
    };
  });
  expect(Math.min(...puncak)).toBeGreaterThan(0.01);
  expect(Math.max(...puncak)).toBeLessThan(1);
  expect(redaman).toBeCloseTo(0.398);
});
