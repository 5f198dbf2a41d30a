/*
 * Plays the race's sounds in a browser page on a clock that the tests move by hand, so a whole
 * race can be heard without waiting for it. A test chooses whether the engine gets its sound files
 * or has to rely on recipes. The checks then cover loudness, timing against the race, which sounds
 * survive a crowd, and loading.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A page with the engine on a context whose clock the test sets, attached to a race that has just started. */
async function bukaSuara({ berkas }: { berkas: boolean }) {
  const hal = await bukaHalaman();
  // A handle keeps the live engine and race in the page, where later `evaluate` calls receive them
  // again.
  return hal.evaluateHandle(async (adaBerkas) => {
    const { buatSuaraPacu3, BUNYI_PACU3 } = await import('/game/lomba/pacu3/suara/index.ts');
    const { buatIntiPacu3 } = await import('/game/lomba/pacu3/inti/index.ts');
    const { siapkanSuaraUji } = await import('/game/lomba/mesin/suara/bantu-uji.ts');
    const { AUDIO_PACU3 } = await import('/game/shared/pacu3/audio.ts');
    const { audio, ...alat } = await siapkanSuaraUji('/game/pacu3/', adaBerkas ? AUDIO_PACU3 : {});
    const suara = buatSuaraPacu3({ audio });
    const inti = buatIntiPacu3({ aturan: { durasi: 60 } });
    suara.pasang(inti, inti.S);
    suara.siap();
    inti.paksaFase('main');
    return { ...alat, suara, inti, kunci: Object.keys(BUNYI_PACU3) };
  }, berkas);
}

it('has an audible recipe for every key, and a drone that ends', async () => {
  const uji = await bukaSuara({ berkas: false });
  const salah = await uji.evaluate(async ({ suara, jam, kunci, dengar }) => {
    // Entry i owns the clock from 3i to 3i + 3. The number 5 raises the tension, which is measured
    // as the drone, and 0 lets it go.
    for (const satu of [...kunci, 5, 0]) {
      if (typeof satu === 'string') suara.coba(satu);
      else suara.tegang(satu);
      jam.kini += 3;
    }
    const puncak = await dengar();
    const ganjil = [...kunci, 'dengung'].filter(
      (_, i) => puncak(3 * i, 3 * i + 3) < 0.005 || puncak(3 * i, 3 * i + 3) > 1,
    );
    // The drone has the first second of the last slot to die away, and the other two must be
    // silent.
    return puncak(jam.kini - 2, jam.kini) > 1e-4 ? [...ganjil, 'tidak padam'] : ganjil;
  });
  expect(salah).toEqual([]);
});

it('sounds every beat of a race through a din of hits, and ends the last layer with the race', async () => {
  const uji = await bukaSuara({ berkas: true });
  const hasil = await uji.evaluate(async ({ suara, inti, jam, kunci, diputar }) => {
    const { S } = inti;
    suara.musik(true);
    // The loop below never yields, so pending promise callbacks get their turn here.
    await new Promise((lanjut) => setTimeout(lanjut));
    while (S.fase !== 'finis') {
      // These are the thirteen keys of the 'benturan' group.
      for (const satu of kunci.slice(7, 20)) suara.bunyi(satu);
      inti.langkah(1 / 60);
      suara.perbarui(1 / 60);
      // A step is in race time: at a time scale of 0.5 it takes twice as long on the clock.
      jam.kini += 1 / 60 / S.timeScale;
    }
    const lapis = diputar.find((satu) => 'offset' in satu) as { kapan: number; offset: number };
    const { putarBerkas } = suara.status();
    return { ketukan: S.host.ketukN, putarBerkas, lebih: lapis.kapan + 23.221 - lapis.offset - jam.kini };
  });
  expect(hasil.putarBerkas.lpGendang).toBe(hasil.ketukan);
  // Its file of 1.8 s never overlaps itself, though its own gap is 0.5 s.
  expect(hasil.putarBerkas.lpBono).toBeLessThan(38);
  // The layer starts on a whole bar, so its end can miss the finish by up to half of one.
  expect(Math.abs(hasil.lebih)).toBeLessThan(1.93511 / 2);
});

it('lets the big card of a gift be heard amid a flood of small ones', async () => {
  const uji = await bukaSuara({ berkas: true });
  const hasil = await uji.evaluate(({ suara }) => {
    for (const kunci of ['lpCuit', 'lpBlup', 'lpPop', 'lpSplash1', 'lpPercik', 'lpCapek']) suara.bunyi(kunci);
    return ['lpSplash3', 'lpSplash4', 'lpSplash5'].map((kunci) => suara.bunyi(kunci));
  });
  // Only the last two are on the list of important sounds.
  expect(hasil).toEqual([false, true, true]);
});

it('takes what a loader gives in place of files, and names the keys that got nothing', async () => {
  const uji = await bukaSuara({ berkas: false });
  const hasil = await uji.evaluate(async ({ suara }) => {
    // A loader that throws and one that gives null both put their key among the failed, and the
    // other keys still load.
    const muat = await suara.muatBerkas(async (ctx, kunci) => {
      if (kunci === 'lpGong') throw new Error('rusak');
      return kunci === 'lpAum' ? null : ctx.createBuffer(1, 100, 16_000);
    });
    return { ...muat, siap: suara.status().berkasSiap };
  });
  expect(hasil).toEqual({ ok: 34, gagal: ['lpGong', 'lpAum'], siap: 32 });
});
