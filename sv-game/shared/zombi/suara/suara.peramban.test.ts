/*
 * Plays the synthesiser inside a real browser page and checks what comes out. `rekamZb`, installed
 * once on the page's `window`, renders a script of timed calls offline and returns the samples.
 * The first test compares these recordings with each other, while the next two read the
 * synthesiser's status in the middle of a render. The last builds its own context, because it has
 * to replace decoding and fetching before the synthesiser starts.
 */
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../../uji/peramban';
import type { SuaraZb } from '.';

/** What is done to the synthesiser, by the second of the recording. */
type Naskah = [detik: number, kerja: (suara: SuaraZb<OfflineAudioContext>) => unknown][];

/**
 * Callbacks given to `evaluate` run in the page and can't see this module's variables. The helper
 * is therefore reached through `window`, and this tells the compiler about it.
 */
declare global {
  interface Window {
    rekamZb(detik: number, naskah: Naskah): Promise<Float32Array>;
  }
}

/**
 * One page serves all the tests, so whatever a test changes on its `window` stays there for the
 * following ones.
 */
let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman();
  await hal.evaluate(async () => {
    const { createSuaraZb } = await import('/game/shared/zombi/suara/index.ts');
    window.rekamZb = async (detik, naskah) => {
      // One channel at 32 000 samples a second: a recording of 14 s has 448 000 samples.
      const konteks = new OfflineAudioContext(1, 32_000 * detik, 32_000);
      const suara = createSuaraZb({ konteks });
      suara.atur({ utama: 3, splash: 3, benturan: 3, akhir: 3, mesin: 3, musik: 3 });
      suara.buka();
      for (const [saat, kerja] of naskah) {
        // An offline render outruns the clock, so timers can't place a call at a given second.
        // Each pause is booked before rendering starts, runs its step and then resumes. Times must
        // lie inside the recording and be distinct, since two pauses in the same block of 128
        // samples are refused.
        void konteks.suspend(saat).then(() => {
          kerja(suara);
          return konteks.resume();
        });
      }
      return (await konteks.startRendering()).getChannelData(0);
    };
  });
});

it('makes every sound audible, unclipped and unlike the others', async () => {
  const hasil = await hal.evaluate(async () => {
    const { DAFTAR_KIND_ZOMBI } = await import('/game/shared/zombi/aksi.ts');
    const { RESEP_MOMEN_ZB } = await import('/game/shared/zombi/suara/resep/momen.ts');
    const bunyi = new Map<string, Float32Array>();
    const rekam = async (nama: string, detik: number, ...naskah: Naskah) => {
      bunyi.set(nama, await window.rekamZb(detik, naskah));
    };
    // The next test's counts show that `kerupukLapar` takes no voice, so a recording of such a
    // kind could not pass as audible.
    const kinds = DAFTAR_KIND_ZOMBI.filter((kind) => !kind.startsWith('kerupuk'));
    for (const kind of kinds) {
      await rekam(kind, 14, [0.3, (s) => s.aksi(kind)]);
      // The full sound is faded out, so that the repeat's accent is heard alone.
      await rekam(`${kind} again`, 3, [0, (s) => s.aksi(kind)], [0.01, (s) => s.diam()], [1.4, (s) => s.aksi(kind)]);
      // Wipes the first 44 800 samples, so that neither the first sound nor its fading counts when
      // the accent is measured.
      bunyi.get(`${kind} again`)?.fill(0, 0, 1.4 * 32_000);
    }
    for (const nama of Object.keys(RESEP_MOMEN_ZB)) await rekam(nama, 10, [0.3, (s) => s.momen(nama)]);
    await rekam('music', 8, [0, (s) => [s.musik(true), s.suasana(false), s.pompa(8)]]);
    await rekam('ambience', 8, [0, (s) => [s.suasana(true), s.pompa(8)]]);
    // Twenty calls, from 0 to 1.9 s.
    await rekam('steps', 2, ...Array.from({ length: 20 }, (_, i): Naskah[0] => [i / 10, (s) => s.langkah(-3)]));
    await rekam('all at once', 6, [0.3, (s) => [s.momen('brak'), kinds.map((kind) => s.aksi(kind))]]);

    // Multiplies two recordings sample by sample over the shorter length. Taken with itself, the
    // root of the sum is a recording's strength; taken with another, it tells how far the two run
    // alike.
    const kali = (a: Float32Array, b: Float32Array) => {
      let jumlah = 0;
      for (let i = Math.min(a.length, b.length) - 1; i >= 0; i--) jumlah += a[i] * b[i];
      return jumlah;
    };
    const semua = [...bunyi].map(([nama, isi]) => ({
      nama,
      isi,
      daya: Math.sqrt(kali(isi, isi)),
      puncak: isi.reduce((maks, x) => Math.max(maks, Math.abs(x)), 0),
    }));
    // A pair counts as alike when its product passes 0.9 of both strengths multiplied, and
    // `slice(0, i)` tests each pair once. The peak test is negated as a whole, so a peak that is
    // NaN is reported too.
    return {
      banyak: semua.length,
      diLuarBatas: semua.filter(({ puncak }) => !(puncak > 0.05 && puncak < 0.99)).map((s) => `${s.nama} ${s.puncak}`),
      mirip: semua.flatMap((a, i) =>
        semua.slice(0, i).flatMap((b) => (kali(a.isi, b.isi) > 0.9 * a.daya * b.daya ? [`${a.nama} = ${b.nama}`] : [])),
      ),
    };
  });
  // 22 kinds recorded twice, 12 moments and 4 mixtures make 60. A new kind or moment changes this
  // number.
  expect(hasil).toEqual({ banyak: 60, diLuarBatas: [], mirip: [] });
});

it('folds repeats, and gives its eight voices to the most important sounds', async () => {
  const banyak = await hal.evaluate(async () => {
    const hitungan: number[] = [];
    // Builds a step that starts the given kinds and then notes how many voices are in use. With no
    // kinds it just takes the count.
    const main =
      (...kinds: string[]) =>
      (suara: SuaraZb<OfflineAudioContext>) => {
        for (const kind of kinds) suara.aksi(kind);
        hitungan.push(suara.status().suara);
      };
    // `constructor` is a name that plain objects inherit, so it checks that an unknown kind is not
    // found by accident. The longest sound begun at 2.1 is `nenek` with 13.2 s, over by 15.3, so
    // at 16.9 the new `sandal` is alone.
    await window.rekamZb(17, [
      [0, main('esteh', 'kerupukLapar', 'constructor')],
      [0.1, main('esteh')],
      [0.5, main('esteh')],
      [2, main('esteh')],
      [2.1, main('odong', 'bus', 'meteor', 'nenek', 'orangan', 'putrimalu', 'padi', 'bangkai')],
      // Dropped: had it taken a voice, one would be free five seconds later.
      [2.2, main('cabai')],
      [8, main()],
      [16.9, main('sandal')],
    ]);
    await window.rekamZb(2, [
      [0, main('layangan', 'bakso', 'skuter', 'mertua', 'sapu', 'tahu', 'durian', 'sandal')],
      // Its short accent has taken a small sound's voice, which is free when that one would still play.
      [0.3, main('layangan')],
      [1.4, (suara) => [suara.pompa(), main()(suara)]],
    ]);
    return hitungan;
  });
  // The first eight counts belong to the long recording, the last three to the short one.
  expect(banyak).toEqual([1, 1, 2, 2, 8, 8, 8, 1, 8, 8, 7]);
});

it('thickens, dips, tenses and holds the music with the round', async () => {
  const catatan = await hal.evaluate(async () => {
    const baris: unknown[] = [];
    // Makes a step that acts, lets the synthesiser schedule a little ahead, and then writes down
    // its state. Without an action it shows what the passing of time alone has changed.
    const langkah = (detik: number, kerja: Naskah[0][1] = () => {}): Naskah[0] => [
      detik,
      (suara) => {
        kerja(suara);
        suara.pompa(detik + 0.1);
        const { musik, lapis, redam } = suara.status();
        baris.push([detik, musik, lapis, redam]);
      },
    ];
    await window.rekamZb(24, [
      langkah(0, (s) => s.musik(true)),
      langkah(1, (s) => s.aksi('esteh')),
      langkah(2, (s) => [s.aksi('nenek'), s.aksi('bus')]),
      langkah(15),
      langkah(16, (s) => s.momen('ambang')),
      langkah(17, (s) => s.momen('hitung')),
      langkah(19, (s) => s.momen('kalah')),
      langkah(22),
      langkah(22.5),
      langkah(23, (s) => s.momen('ayo')),
    ]);
    return baris;
  });
  // At 15 the music is still dipped because `nenek`, begun at 2, lasts until 15.2. The countdown
  // stops it at 17. `kalah` runs from 19 to 21.8, and the music is back between 22 and 22.5.
  expect(catatan).toEqual([
    [0, true, 1, 0],
    [1, true, 2, -6],
    [2, true, 2, -22],
    [15, true, 1, -22],
    [16, true, 3, 0],
    [17, false, 3, 0],
    [19, false, 3, 0],
    [22, false, 3, 0],
    [22.5, true, 3, 0],
    [23, true, 1, -8],
  ]);
});

it("plays a streamer's file alone in place of its sound, and as the music", async () => {
  const hasil = await hal.evaluate(async () => {
    const { createSuaraZb } = await import('/game/shared/zombi/suara/index.ts');
    const { ambilBufferSuara } = await import('/game/shared/suara/berkas.ts');
    const konteks = new OfflineAudioContext(1, 32_000 * 3, 32_000);
    // Every file decodes to one second of a constant, which no recipe could be taken for.
    const rata = konteks.createBuffer(1, 32_000, 32_000);
    rata.getChannelData(0).fill(0.05);
    // With decoding and `fetch` both replaced, no real file is needed. The first change affects
    // this context alone, the second the whole page.
    konteks.decodeAudioData = async () => rata;
    window.fetch = async () => new Response('');
    const suara = createSuaraZb({ konteks });
    const berkas = { s: 'file', f: '0123456789abcdef01234567.mp3' };
    suara.atur({ utama: 3, musik: 3, mesin: 0, ganti: { zbEsteh: berkas, zbMusik: berkas } });
    suara.buka();
    // Rendering would not wait for a file, so it must be decoded beforehand. If it never arrives,
    // the test's time limit ends the loop.
    while (!ambilBufferSuara(konteks, 'zbEsteh')) await new Promise((lanjut) => setTimeout(lanjut, 5));
    suara.musik(true);
    suara.pompa(3);
    suara.aksi('esteh');
    const isi = (await konteks.startRendering()).getChannelData(0);
    // Cuts out 0.2 s: from 0.7 that is samples 22 400 to 28 800.
    const potong = (detik: number) => isi.subarray(detik * 32_000, (detik + 0.2) * 32_000);
    return [0.7, 2.6].map((detik) => ({ min: Math.min(...potong(detik)), maks: Math.max(...potong(detik)) }));
  });
  // A constant file gives a flat line, while a recipe mixed in would swing and pull the minimum
  // away from the maximum.
  for (const { min, maks } of hasil) expect(min).toBeGreaterThan(0.98 * maks);
  expect(hasil[1].min).toBeGreaterThan(0.01);
  // At 0.7 the action's file of one second plays over the music; at 2.6 it is over and the music
  // remains, so the first level must be clearly higher.
  expect(hasil[0].min).toBeGreaterThan(2 * hasil[1].min);
});
