/*
 * Tests the mixer in a real page, with a clock set by hand and steady levels in place of
 * recordings. Each test hands `jalankan` a script that runs inside the page, so it can use only
 * its argument and what it imports there, not this module's variables. What it returns travels
 * back as plain data and is checked here. Since files load in the background, the scripts wait
 * with `tunggu` before they count on a recording.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { MikserSuara } from '.';
import type { siapkanSuaraUji } from './bantu-uji';

type Uji = ReturnType<typeof siapkanSuaraUji> & { m: MikserSuara };

async function jalankan<T>(naskah: (uji: Uji) => Promise<T>, { hilang = /^$/, kueri = '' } = {}): Promise<T> {
  const hal = await bukaHalaman(`/kosong${kueri}`);
  // A handle, since the mixer and its functions cannot be copied out of the page. The helper comes
  // first in the object, so its `fetch` and `AudioContext` are in place before the mixer is built.
  const uji = await hal.evaluateHandle(async (hilang) => {
    const { siapkanSuaraUji } = await import('/game/tanjakan/kanvas/suara/bantu-uji.ts');
    const { buatMikserSuara } = await import('/game/tanjakan/kanvas/suara/index.ts');
    return { ...siapkanSuaraUji(hilang), m: buatMikserSuara() };
  }, hilang);
  const hasil = await hal.evaluate(naskah as (uji: unknown) => Promise<T>, uji);
  expect(hal.galat).toEqual([]);
  return hasil;
}

it('keeps the loudest of the synthesizer at the level of the recordings', async () => {
  const puncak = await jalankan(async ({ m, puncak }) => {
    m.atur({ utama: 3, benturan: 3, splash: 3 });
    // Both sounds start at time 0, so the peak is that of their mix.
    m.sintesis('benturan', { T: 5 });
    m.sintesis('tnt');
    return puncak();
  });
  expect(puncak).toBeGreaterThan(0.2);
  expect(puncak).toBeLessThan(0.6);
});

it('synthesizes a cue until its file is there, and plays the streamer’s own file before ours', async () => {
  const hasil = await jalankan(async ({ m, jam, tunggu, diputar }) => {
    // Nothing is decoded yet: `tnTelolet` has a synthesized substitute and starts, while `tnTerus`
    // has none and gives false.
    const dini = [m.bunyi('tnTelolet'), m.bunyi('tnTerus')];
    m.atur({ ganti: { tnOjol: { s: 'file', f: `${'a'.repeat(24)}.mp3` } } });
    await tunggu();
    jam.kini = 5;
    // `menang` is left to the views, and `benturan` without a kind is silent, so neither shows up
    // in the result.
    for (const nama of ['tnTelolet', 'tnOjol', 'menang', 'benturan']) m.bunyi(nama);
    for (const kind of ['trukLawan', 'roket']) m.bunyi('benturan', { kind, T: 3 });
    return { dini, berkas: diputar.map(({ k }) => k), sintesis: m.status().putarSintesis };
  });
  expect(hasil).toEqual({
    dini: [true, false],
    berkas: ['tnTelolet', 'a'.repeat(24), 'tnSawit'],
    sintesis: { tnTelolet: 1, benturan: 1 },
  });
});

it('keeps a flood to six voices, a long cue to one, and lets the round’s signals through', async () => {
  const naskah = await jalankan(async ({ m, jam, tunggu }) => {
    m.siap();
    await tunggu();
    // Sets the clock and gives the names that were started, in order.
    const coba = (t: number, daftar: string) => {
      jam.kini = t;
      return daftar.split(' ').filter((nama) => m.bunyi(nama));
    };
    return [
      coba(0, 'tnOjol tnOjol tnSawit'),
      coba(0.3, 'tnOjol tnSawit'),
      coba(0.4, 'tnOjol tnHeli tnMolen tnBajaj tnSorak tnJuara'),
      coba(5, 'tnSorak'),
    ];
  });
  // At 0 the second `tnOjol` comes within its 0.06 s gap. At 0.3 `tnSawit` is past its gap, but
  // its long recording still sounds. At 0.4 a third `tnOjol` is refused, three more cues fill the
  // six voices, `tnSorak` finds none free, and `tnJuara` passes the limit. By 5 there is room
  // again.
  expect(naskah).toEqual([['tnOjol', 'tnSawit'], ['tnOjol'], ['tnHeli', 'tnMolen', 'tnBajaj', 'tnJuara'], ['tnSorak']]);
});

it('lets the cinemas of both teams be heard in a flood of small gifts', async () => {
  const putar = await jalankan(async ({ m, jam, tunggu }) => {
    const { buatSinema } = await import('/game/tanjakan/tampilan-25d/poles/sinema.ts');
    m.siap();
    await tunggu();
    // These six cues take all the voices before the first cinema asks for one.
    for (const nama of ['tnOjol', 'tnSawit', 'tnHeli', 'tnMolen', 'tnBajaj', 'tnSorak']) m.bunyi(nama);
    const pentas = { G: { skala: () => 1 }, S: { fase: 'main' }, aktif: () => true, bunyi: m.bunyi, kini: () => 0 };
    const { ajukanSinema } = buatSinema(pentas as never, () => true);
    ajukanSinema('pesawatPenarik', 'Sultan', '');
    await tunggu();
    // Without this step the second `tnSinema` would fall within the usual gap of 0.1 s.
    jam.kini = 1;
    ajukanSinema('ondelOndel', 'Budi', '');
    await tunggu();
    await tunggu();
    return m.status().putar;
  });
  expect(putar).toMatchObject({ tnSinema: 2, tnPesawat: 1, tnOndel: 1 });
});

it('sounds a cue at its bus’s level and its own strength, cuts it when told, and is silent at level 0', async () => {
  const hasil = await jalankan(async ({ m, tunggu, dengar }) => {
    m.siap();
    m.atur({ benturan: 3, akhir: 0 });
    await tunggu();
    m.bunyi('tnSorak');
    m.bunyi('tnSawit', { tunda: 3 });
    // One second of recording at double pitch lasts 0.5 s, from 6 to 6.5: heard at 6.25, gone at
    // 6.75.
    m.bunyi('tnTanki', { tunda: 6, kuat: 0.5, durasi: 1, nada: 2, balik: true });
    return [m.bunyi('tnJuara'), await dengar(1, 4, 6.25, 6.75)];
  });
  expect(hasil).toEqual([false, [1, 1.43, 0.5, 0]]);
});

it('brings the end layer in on a bar line of the tune, also after an hour; level 0 stops tune and ambience', async () => {
  const { diputar, status } = await jalankan(async ({ m, jam, tunggu, diputar }) => {
    const status: string[] = [];
    async function bingkai() {
      m.musik(true);
      m.mesin(0.5);
      m.suasana('tnZonaHutan');
      status.push(`${m.status().musik} ${m.status().mesin}`);
      await tunggu();
    }
    await bingkai();
    await bingkai();
    // The tune began at 0.05, so this is 0.5 s into its 41st pass. The next bar line is one bar of
    // about 1.94 s after that pass began.
    jam.kini = 40 * 92.9317 + 0.55;
    m.musikAkhir(true);
    await bingkai();
    m.atur({ musik: 0 });
    await bingkai();
    return { diputar, status };
  });
  // The status is read before the wait, so the first frame still shows the load. In the last one
  // the tune is decoded but stopped, while the engine's loop goes on.
  expect(status).toEqual(['muat sintesis', 'berkas berkas', 'berkas+akhir berkas', 'siap berkas']);
  expect(diputar.map(({ k, stop }) => `${k} ${stop !== undefined}`)).toEqual([
    'tnMusik true',
    'tnMesin false',
    'tnZonaHutan true',
    'tnMusikAkhir true',
  ]);
  expect(diputar[3].kapan - diputar[0].kapan).toBeCloseTo((40 + 1 / 48) * 92.9317, 3);
});

it('fades over to a loop that the streamer replaces while it plays, and loops his file whole', async () => {
  const diputar = await jalankan(async ({ m, tunggu, diputar }) => {
    async function bingkai() {
      m.musik(true);
      m.musikAkhir(true);
      m.mesin(0.5);
      m.suasana('tnZonaHutan');
      await tunggu();
    }
    for (let i = 0; i < 2; i++) await bingkai();
    const f = `${'a'.repeat(24)}.mp3`;
    const kunci = ['tnMusik', 'tnMusikAkhir', 'tnMesin', 'tnZonaHutan'];
    m.atur({ ganti: Object.fromEntries(kunci.map((k) => [k, { s: 'file', f }])) });
    // The first frame after the change only sets off the load; the later ones find the new
    // recording and change over.
    for (let i = 0; i < 3; i++) await bingkai();
    return diputar.map(({ k, stop, loop }) => ({ k, berhenti: stop !== undefined, loop }));
  });
  const [lama, baru] = [diputar.slice(0, 4), diputar.slice(4)];
  expect(lama.map(({ berhenti }) => berhenti)).toEqual([true, true, true, true]);
  // The helper makes a streamer's file 20 s long, so this loop covers all of it.
  expect(baru).toEqual(Array(4).fill({ k: 'a'.repeat(24), berhenti: false, loop: [0, 20] }));
});

it.each([
  ['the files are missing', { hilang: /./ }, true],
  ['the page asks for it', { kueri: '?suaraberkas=0' }, false],
])('falls back on the synthesizer when %s', async (_, opsi, mengambil) => {
  const hasil = await jalankan(async ({ m, tunggu, diambil }) => {
    m.siap();
    m.musik(true);
    await tunggu();
    const sudah = diambil.length;
    // The first call may have only begun the load; this one finds that it failed and turns to the
    // synthesizer. Neither it nor the cue may fetch anything more.
    m.musik(true);
    return [m.bunyi('tnJebol'), m.status().musik, sudah > 0, diambil.length - sudah];
  }, opsi);
  expect(hasil).toEqual([true, 'sintesis', mengambil, 0]);
});
