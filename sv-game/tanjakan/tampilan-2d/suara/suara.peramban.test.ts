/*
 * Runs the 2D view's sound layer in a real browser page and checks what it plays, fetches and
 * fades. `jalankan` builds a test rig and the layer inside the page, waits until the first loads
 * have settled, then runs a script there against both. The scripts set the clock by hand through
 * `jam.kini` and read the rig's records of starts, stops and requests, so the expected times are
 * exact.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { siapkanSuaraUji } from '../../kanvas/suara/bantu-uji';
import type { LapisSuara2d } from '.';

type Uji = ReturnType<typeof siapkanSuaraUji> & { s: LapisSuara2d };

/**
 * The script is run inside the page, so it can't use variables of the test around it: all that it
 * needs comes in through `uji`, and its result goes back as plain data. `hilang` matches the
 * recordings that fail to load; by default it matches none of them.
 */
async function jalankan<T>(naskah: (uji: Uji) => Promise<T>, hilang = /^$/): Promise<T> {
  const hal = await bukaHalaman();
  const uji = await hal.evaluateHandle(async (hilang) => {
    const { siapkanSuaraUji } = await import('/game/tanjakan/kanvas/suara/bantu-uji.ts');
    const { buatLapisSuara2d } = await import('/game/tanjakan/tampilan-2d/suara/index.ts');
    const uji = { ...siapkanSuaraUji(hilang), s: buatLapisSuara2d() };
    uji.s.siap();
    await uji.tunggu();
    return uji;
  }, hilang);
  const hasil = await hal.evaluate(naskah as (uji: unknown) => Promise<T>, uji);
  // An error in the page fails the test even when the script returned what was expected.
  expect(hal.galat).toEqual([]);
  return hasil;
}

it('plays its own cues for impacts, vehicles and events, hands other names on, and keeps to eight voices', async () => {
  const { diputar, ditolak } = await jalankan(async ({ s, jam, diputar }) => {
    // Strengths count from 1 and are clamped to the five weights: 3 gives the cue of weight 10, 9
    // that of 100 and 0 that of 1.
    for (const tingkat of [3, 3, 9, 0]) s.benturan(tingkat);
    s.aksi('sapiLepas', 'khas', 0.9, 0.35);
    s.bunyi('jebol');
    // Four impacts, one action and the three cues of `jebol` make eight voices. None of these
    // calls may report a sound.
    const ditolak = [s.bunyi('jebol'), s.aksi('ojol'), s.aksi('like'), s.penonton('x'), s.bunyi('naikLv')];
    // All voices are taken, yet this one sounds, as its cue `t2TembokDetak` has priority. The next
    // name is not in `PERISTIWA_T2` and is played under its own name.
    s.bunyi('tnDetak');
    s.bunyi('tnGlug');
    jam.kini = 10;
    // With the spectators at 0, `menang` keeps its own cue and loses the applause.
    s.atur({ penonton: 0 });
    s.bunyi('menang');
    return { diputar: diputar.map(({ k, kapan }) => `${k} ${kapan.toFixed(2)}`), ditolak };
  });
  expect(ditolak).not.toContain(true);
  expect(diputar).toEqual([
    't2Benturan10a 0.01',
    't2Benturan10b 0.01',
    't2Benturan100a 0.01',
    't2Benturan1b 0.01',
    't2AksiSapiKhas 0.36',
    't2TembokRuntuh 0.01',
    't2MomenKalah 0.41',
    't2PenontonHuuu 0.91',
    't2TembokDetak 0.01',
    'tnGlug 0.01',
    't2MomenMenang 10.01',
  ]);
});

it('hands over from tune to tune, keeps the old one until the next has come, and loops an upload whole', async () => {
  const { urut, diputar } = await jalankan(async ({ s, jam, tunggu, diputar }) => {
    const urut: (string | null)[] = [];
    s.atur({ ganti: { t2MusikWar1: { s: 'file', f: `${'a'.repeat(24)}.ogg` } } });
    for (const [t, war] of [
      [0, 0],
      [62, 0],
      [63, 0],
      [64, 0],
      [65, 1],
    ]) {
      jam.kini = t;
      s.keadaan({ fase: 'main', war });
      // Noted before the wait, so a tune that was first asked for in this round can't have arrived
      // yet.
      urut.push(diputar[diputar.length - 1].k);
      await tunggu();
    }
    s.musik(false);
    // The music is off by now, so this must not start a fourth tune.
    s.keadaan({ fase: 'main', war: 1 });
    return { urut, diputar };
  });
  expect(urut).toEqual(['t2MusikSantai1', 't2MusikSantai1', 't2MusikSantai1', 't2MusikSantai2', 'a'.repeat(24)]);
  // A stop lies 0.1 s after the end of its fade: 64 + 1.5 + 0.1 = 65.6 for the first tune, 65 +
  // 0.6 + 0.1 = 65.7 for the one that was switched off.
  expect(diputar.map(({ stop }) => stop?.toFixed(1))).toEqual(['65.6', '66.6', '65.7']);
  expect(diputar[2].loop).toEqual([0, 20]);
});

it('starts the loops of zone, crowd and engine, and `diam` stops them all', async () => {
  const diputar = await jalankan(async ({ s, tunggu, diputar }) => {
    // Several rounds, as a loop can't start before its recording is there. The gas is held for two
    // of them and sounds once.
    for (const gas of [false, true, true]) {
      s.keadaan({ fase: 'main', sisa: 9, akhirDetik: 5, zona: 'rob' });
      s.mesin(0.5, gas);
      await tunggu();
    }
    s.diam();
    return diputar;
  });
  const loop = 'PenontonTegang MesinIdle MesinTanjak MesinKencang ZonaRob MusikAkhir'.split(' ');
  expect(diputar.map(({ k, stop }) => [k, stop])).toEqual([
    ...loop.map((k) => [`t2${k}`, 0.4]),
    ['t2MesinGas', undefined],
  ]);
});

it('ducks the music until the last reason has gone', async () => {
  const keras = await jalankan(async ({ s, jam, dengar }) => {
    s.keadaan({ fase: 'siap' });
    jam.kini = 3;
    s.duck('momen', true);
    s.duck('video', true);
    jam.kini = 5;
    s.duck('momen', false);
    jam.kini = 7;
    s.duck('video', false);
    return dengar(2, 4, 6.5, 9);
  });
  expect(keras).toEqual([1, 0.28, 0.28, 1]);
});

it('tries the other format, and never asks again for a cue that has neither', async () => {
  const hasil = await jalankan(async ({ s, tunggu, diambil }) => {
    const bunyi = [s.bunyi('t2HudKartu'), s.bunyi('t2HudAngin')];
    // Repeated questions must not start a second load: a failed cue stays in the cache as null.
    s.status();
    await tunggu();
    return [bunyi, diambil.filter((berkas) => berkas.includes('Angin')), s.status().t2.siap];
  }, /t2HudKartu.ogg|t2HudAngin/);
  expect(hasil).toEqual([[true, false], ['t2HudAngin.ogg', 't2HudAngin.mp3'], 99]);
});

it('fetches only the countdown’s sounds beside the first picture', async () => {
  const hal = await bukaHalaman();
  const diambil = await hal.evaluate(async () => {
    const { siapkanSuaraUji } = await import('/game/tanjakan/kanvas/suara/bantu-uji.ts');
    const { buatLapisSuara2d } = await import('/game/tanjakan/tampilan-2d/suara/index.ts');
    const { dahulukanGambar } = await import('/game/shared/suara/berkas.ts');
    const { tunggu, diambil } = siapkanSuaraUji(/^$/);
    buatLapisSuara2d().siap();
    // A picture that never comes holds back whatever waits for it, which leaves the two cues that
    // skip the queue.
    dahulukanGambar(new Promise(() => {}));
    await tunggu();
    return diambil;
  });
  expect(diambil).toEqual(['t2MomenStart.ogg', 't2TembokDetak.ogg']);
});
