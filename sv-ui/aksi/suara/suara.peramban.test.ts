/*
 * Runs the sound code inside a page and judges it by measured samples and elapsed time.
 * `bukaStudio` first puts three helpers on the page's global object: one makes a tone as WAV
 * bytes, one decodes a clip's URL and one measures pitch and peak. The tests then work inside
 * `evaluate` and hand plain values back, on which the assertions run.
 */
import { expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';

declare global {
  /** Hz of a tone by its zero crossings, and the loudest sample, of a part of a sound given in seconds. */
  var ukur: (suara: Float32Array, dari: number, sampai: number) => { hz: number; puncak: number };
  /** A second of a tone, as the speech service sends it. */
  var nada: (hz: number, keras?: number) => Uint8Array;
  /** Decodes what a clip holds. */
  var dengar: (url: string) => Promise<Float32Array>;
}

async function bukaStudio(): Promise<HalamanUji> {
  const hal = await bukaHalaman();
  await hal.evaluate(async () => {
    const { kodekanWav } = await import('/ui/aksi/suara/wav.ts');
    const LAJU = 24_000;
    globalThis.nada = (hz, keras = 0.4) => {
      const sampel = Array.from({ length: LAJU }, (_, i) => keras * Math.sin((2 * Math.PI * hz * i) / LAJU));
      return kodekanWav(Float32Array.from(sampel), LAJU);
    };
    globalThis.dengar = async (url) => {
      const isi = await (await fetch(url)).arrayBuffer();
      // Decodes at the rate the clips are rendered with, so `ukur` can turn seconds into sample
      // indexes with the same `LAJU`.
      return (await new OfflineAudioContext(1, 1, LAJU).decodeAudioData(isi)).getChannelData(0);
    };
    globalThis.ukur = (suara, dari, sampai) => {
      const isi = suara.subarray(dari * LAJU, sampai * LAJU);
      // Counts only the crossings from below, one per cycle: about 120 of them in 0.3 s make 400
      // Hz.
      const naik = isi.filter((nilai, i) => i > 0 && isi[i - 1] < 0 && nilai >= 0).length;
      return { hz: naik / (sampai - dari), puncak: isi.reduce((a, b) => Math.max(a, Math.abs(b)), 0) };
    };
  });
  return hal;
}

it('renders speech at the pitch and speed that were asked for', async () => {
  const hal = await bukaStudio();
  const hasil = await hal.evaluate(async () => {
    const { olahSuaraTts } = await import('/ui/aksi/suara/pemutar.ts');
    const olah = async (opsi: object) => {
      // The empty piece has to be left out before decoding, which leaves two seconds of tone.
      const klip = await olahSuaraTts([nada(400), new ArrayBuffer(0), nada(400)], opsi);
      const { hz, puncak } = ukur(await dengar(klip.url), 0.1, 0.4);
      return [Math.round(hz / 10) * 10, Math.round(puncak * 100) / 100, klip.laju, Math.round(klip.detik * 10) / 10];
    };
    // A peak of 0.0005 lies under the 0.001 from which loudness is evened out, so it must not be
    // raised to 0.9.
    const diam = await olahSuaraTts([nada(400, 0.0005)], {});
    return {
      biasa: await olah({}),
      tinggi: await olah({ pitch: 12 }),
      cepat: await olah({ rate: 5 }),
      diam: ukur(await dengar(diam.url), 0, 1).puncak < 0.001,
      kosong: await olahSuaraTts([new ArrayBuffer(0)]).catch((galat: Error) => galat.message),
    };
  });
  // The seconds are the rendered length divided by the clip's rate. With pitch 12 the two seconds
  // shrink to 1, the tail adds 0.05 * 0.5, and 1.025 / 0.5 is 2.05, rounded to 2.1. A rate of 5 is
  // held at 4, which gives (2 + 0.05 * 4) / 4 = 0.55, rounded to 0.6. The 800 Hz are in the
  // samples themselves, since the clip's rate keeps the pitch.
  expect(hasil).toEqual({
    biasa: [400, 0.9, 1, 2.1],
    tinggi: [800, 0.9, 0.5, 2.1],
    cepat: [400, 0.9, 4, 0.6],
    diam: true,
    kosong: 'tts_kosong',
  });
});

it('gives the voice its effect', async () => {
  const hal = await bukaStudio();
  const hasil = await hal.evaluate(async () => {
    const { olahSuaraTts } = await import('/ui/aksi/suara/pemutar.ts');
    const olah = async (efek: 'none' | 'gema' | 'radio' | 'robot' | 'megafon') =>
      dengar((await olahSuaraTts([nada(100, 0.2), nada(1000, 0.2)], { efek })).url);
    /** How loud the low second is beside the high one: small loudspeakers have no bass. */
    const bas = (suara: Float32Array) => ukur(suara, 0.4, 0.8).puncak / ukur(suara, 1.4, 1.8).puncak;
    /** The least and the most of the loudness in hundredths of a second. */
    const getar = (suara: Float32Array) => {
      // Forty windows of 2 ms, each two cycles of the 1000 Hz tone. They are short enough to
      // follow the robot's 55 Hz modulation, whose gain passes zero about every 9 ms.
      const keras = Array.from({ length: 40 }, (_, i) => ukur(suara, 1.4 + i * 0.002, 1.402 + i * 0.002).puncak);
      return Math.min(...keras) / Math.max(...keras);
    };
    const [biasa, gema, radio, robot, megafon] = await Promise.all(
      (['none', 'gema', 'radio', 'robot', 'megafon'] as const).map(olah),
    );
    return {
      bas: [biasa, radio, megafon].map(bas),
      getar: [biasa, robot].map(getar),
      gema: [2.1, 2.3, 2.5].map((t) => ukur(gema, t, t + 0.1).puncak),
    };
  });
  const [basBiasa, basRadio, basMegafon] = hasil.bas;
  // Both tones go in equally loud, so an untouched voice gives a ratio near 1. The radio cuts
  // below 300 Hz; the megaphone cuts below 500 and, after its distortion, again below 800, so its
  // 100 Hz tone must be much weaker.
  expect(basBiasa).toBeGreaterThan(0.95);
  expect(basRadio).toBeLessThan(0.7);
  expect(basMegafon).toBeLessThan(0.2);
  expect(hasil.getar[0]).toBeGreaterThan(0.9);
  expect(hasil.getar[1]).toBeLessThan(0.5);
  // The voice ends at 2 s and the echoes are 0.22 s apart, so the three windows fall into
  // successive steps of the tail. Each step has gone once more through the loop with its gain of
  // 0.4.
  const [pertama, kedua, ketiga] = hasil.gema;
  expect(pertama).toBeGreaterThan(0.2);
  expect(kedua / pertama).toBeCloseTo(0.4, 1);
  expect(ketiga / kedua).toBeCloseTo(0.4, 1);
});

it('beeps without any file', async () => {
  const hal = await bukaStudio();
  const hasil = await hal.evaluate(async () => {
    const { BUNYI_BAWAAN, bunyikan } = await import('/ui/aksi/suara/bunyi.ts');
    const uji = async (id: string) => {
      // Two seconds, longer than the longest tone of 1.5 s, so that silence can be checked after
      // each one's end.
      const ctx = new OfflineAudioContext(1, 48_000, 24_000);
      const detik = bunyikan(ctx, id, 1);
      const suara = (await ctx.startRendering()).getChannelData(0);
      return [detik, ukur(suara, 0, 0.1).puncak > 0.1, ukur(suara, detik, 2).puncak < 0.01];
    };
    // "constructor" is an unknown id that plain objects nevertheless inherit as a property; it
    // must give length 0 and no sound.
    return Promise.all([...BUNYI_BAWAAN.map(({ id }) => id), 'constructor'].map(uji));
  });
  expect(hasil).toEqual([...[0.15, 0.9, 1.1, 0.4, 1.5].map((detik) => [detik, true, true]), [0, false, true]]);
});

it('plays, holds and stops the sounds of a run', async () => {
  const hal = await bukaStudio();
  const hasil = await hal.evaluate(async () => {
    const { buatSinyalJeda, putarSuara } = await import('/ui/aksi/suara/pemutar.ts');
    const { buatDesktopTiruan } = await import('/ui/pc/host/desktop-tiruan.ts');
    // Has to come before `sv` is set, while there is no desktop host to read the file.
    const tanpaHost = await putarSuara({ path: 'a.wav' }).catch((galat: Error) => galat.message);
    const { sv, panggilan } = buatDesktopTiruan({
      'files.read': (path: string) => (path === 'rusak' ? new Uint8Array(9) : nada(400)),
    });
    globalThis.sv = sv;
    const lama = async (kerja: Promise<void>) => {
      const mulai = performance.now();
      await kerja;
      return performance.now() - mulai;
    };
    const tidur = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));
    const gagal = (suara: Parameters<typeof putarSuara>[0]) => putarSuara(suara).catch((galat: Error) => galat.message);

    const jeda = buatSinyalJeda();
    jeda.set(true);
    const tertahan = Promise.all([{ id: 'b:pop' }, { path: 'a.wav' }].map((isi) => lama(putarSuara(isi, { jeda }))));
    await tidur(400);
    jeda.set(false);
    // Pausing right after the start must not count as a failure.
    jeda.set(true);
    await tidur(200);
    jeda.set(false);

    const batal = new AbortController();
    const { signal } = batal;
    const dihentikan = Promise.all([{ id: 'b:alarm' }, { path: 'a.wav' }].map((isi) => putarSuara(isi, { signal })));
    await tidur(100);
    batal.abort();
    // Without the cancel the file alone would go on for about 0.9 s, so ending within 20 ms can
    // only come from the signal.
    const seketika = await Promise.race([dihentikan.then(() => true), tidur(20).then(() => false)]);
    return {
      tanpaHost,
      galat: [await gagal(null), await gagal({ name: 'X' }), await gagal({ name: 'Tawa', path: 'rusak' })],
      seketika,
      tertahan: await tertahan,
      dibaca: panggilan.filter(({ isi }) => isi[0] === 'a.wav').length,
    };
  });
  expect(hasil.tanpaHost).toBe('Suara dari berkas hanya di aplikasi desktop');
  expect(hasil.galat).toEqual(['Suara belum dipilih', 'Berkas suara tidak ada', 'Suara "Tawa" tidak bisa diputar']);
  expect(hasil.seketika).toBe(true);
  // The sounds are held for 400 + 200 ms, as the short release between them lets no time pass. The
  // pop's 150 ms then end at about 750 and the file's full second at about 1600; the limits lie 10
  // ms lower.
  const [bunyi, berkas] = hasil.tertahan;
  expect(bunyi).toBeGreaterThan(740);
  expect(berkas).toBeGreaterThan(1590);
  // Two playbacks use this file, the held one and the cancelled one; the second finds the URL in
  // the cache.
  expect(hasil.dibaca).toBe(1);
});

it('keeps the 24 sound files that were played last', async () => {
  const hal = await bukaStudio();
  const dilepas = await hal.evaluate(async () => {
    const { putarSuara } = await import('/ui/aksi/suara/pemutar.ts');
    const { buatDesktopTiruan } = await import('/ui/pc/host/desktop-tiruan.ts');
    const { sv, panggilan } = buatDesktopTiruan();
    globalThis.sv = sv;
    const putar = async (ke: number) => {
      const batal = new AbortController();
      const selesai = putarSuara({ path: `${ke}` }, { signal: batal.signal });
      // Gives the read time to settle, so the file is in the cache before the playback is
      // cancelled.
      await new Promise((lanjut) => setTimeout(lanjut, 5));
      batal.abort();
      await selesai;
    };
    // Files 0 to 23 fill the cache. Playing 0 again makes it the newest, so 24 pushes out 1
    // instead; 0 is then still there, while 1 has to be read anew.
    for (let ke = 0; ke < 24; ke++) await putar(ke);
    await putar(0);
    await putar(24);
    await putar(0);
    await putar(1);
    // Leaves out the 24 reads that filled the cache; what remains are the files that were not
    // found in it.
    return panggilan.slice(24).map(({ isi }) => isi[0]);
  });
  expect(dilepas).toEqual(['24', '1']);
});
