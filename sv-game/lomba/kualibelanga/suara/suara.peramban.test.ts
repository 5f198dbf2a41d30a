/*
 * Runs the race's sound engine in a browser page on a clock that the tests move by hand.
 * `bukaSuara` attaches it to a test race and hands back live objects, with the sound files or
 * without them. The tests then trigger sounds, step the race or the clock, and call `perbarui` so
 * that the engine takes in the new state. Results are read from `status()`, from the list of what
 * was played, or from the peaks that `dengar` measures.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A page with the engine on a context whose clock and state the test sets, attached to a race. */
async function bukaSuara({ berkas }: { berkas: boolean }) {
  const hal = await bukaHalaman();
  // A handle keeps the engine and the race alive in the page between calls, since their functions
  // cannot be sent out as data.
  const uji = await hal.evaluateHandle(async (adaBerkas) => {
    const { buatSuaraKualibelanga, BUS_SUARA_KUALIBELANGA } = await import('/game/lomba/kualibelanga/suara/index.ts');
    const { jalan, lombaUji } = await import('/game/lomba/kualibelanga/inti/bantu-uji.ts');
    const { siapkanSuaraUji } = await import('/game/lomba/mesin/suara/bantu-uji.ts');
    const { AUDIO_KUALIBELANGA } = await import('/game/shared/kualibelanga/audio.ts');
    const { audio, ...alat } = await siapkanSuaraUji('/game/kualibelanga/', adaBerkas ? AUDIO_KUALIBELANGA : {});
    const suara = buatSuaraKualibelanga({ audio });
    const inti = lombaUji();
    suara.pasang(inti, inti.S);
    suara.siap();
    return { ...alat, suara, inti, jalan, kunci: Object.keys(BUS_SUARA_KUALIBELANGA) };
  }, berkas);
  return { hal, uji };
}

it('has an audible recipe for every key, and for the music a groove', async () => {
  const { hal, uji } = await bukaSuara({ berkas: false });
  const hasil = await uji.evaluate(async ({ suara, jam, kunci, dengar }) => {
    // Key number i sounds at second 3 * i and owns the three seconds from there; the music takes
    // the window after the last key.
    for (const satu of kunci) {
      suara.coba(satu);
      jam.kini += 3;
    }
    suara.musik(true);
    // The music does not start at once, so the loop yields to the page until the status leaves
    // 'mati'.
    while (suara.status().musik === 'mati')
      await new Promise((lanjut) => setTimeout(lanjut)).then(() => suara.perbarui(0));
    // The groove's timer was set first, and so fires before this one.
    await new Promise((lanjut) => setTimeout(lanjut, 100));
    const musik = suara.status().musik;
    suara.musik(false);
    const puncak = await dengar();
    // A peak under 0.005 counts as silence and one over 1 as clipping.
    const salah = [...kunci, 'musik'].filter(
      (_, i) => puncak(3 * i, 3 * i + 3) < 0.005 || puncak(3 * i, 3 * i + 3) > 1,
    );
    return { musik, salah };
  });
  expect(hasil).toEqual({ musik: 'sintesis', salah: [] });
  expect(hal.galat).toEqual([]);
});

it('keeps to gaps, levels and six voices, and lets the important sounds through', async () => {
  const { uji } = await bukaSuara({ berkas: true });
  const hasil = await uji.evaluate(({ suara, jam, diputar }) => {
    const main = (...kunci: string[]) => kunci.map((satu) => Number(suara.bunyi(satu))).join('');
    // The clock stands still, so the first six take the six voices and kbTampah is refused.
    // kbSalip passes as an important sound, while kbMusik is no key of the table.
    const ramai = main('kbSorak', 'kbWuss', 'kbSret', 'kbHah', 'kbSoang', 'kbPop', 'kbTampah', 'kbSalip', 'kbMusik');
    jam.kini = 2;
    // Two seconds are fewer than kbSorak's gap of 3 but more than kbWuss's 0.2, and the earlier
    // voices have run out after 0.6.
    const jeda = main('kbSorak', 'kbWuss');
    suara.atur({ benturan: 0 });
    // kbSret is on the muted bus and kbDetak on another.
    const level = main('kbSret', 'kbDetak');
    suara.bunyi('kbBel', { kuat: 1.2, nada: 1.5 });
    jam.keadaan = 'suspended';
    return { ramai, jeda, level, tidur: main('kbPiala'), akhir: diputar.slice(-2), status: suara.status() };
  });
  expect(hasil).toMatchObject({ ramai: '111111010', jeda: '01', level: '01', tidur: '0' });
  expect(hasil.akhir).toMatchObject([
    { kunci: 'kbDetak', mentah: true, db: 0 },
    { kunci: 'kbBel', gain: 1.2, laju: 1.5 },
  ]);
  expect(hasil.status).toMatchObject({ berkasSiap: 28, putar: { kbSret: 1, kbHah: 1 }, putarBerkas: { kbWuss: 2 } });
});

it('lets the big card of a gift be heard amid a flood of small ones', async () => {
  const { uji } = await bukaSuara({ berkas: true });
  const hasil = await uji.evaluate(({ suara }) => {
    // These fill the six voices. kbSplash3 is not in the set of important sounds and is refused;
    // the two bigger ones are in it.
    for (const kunci of ['kbKrenyes', 'kbSret', 'kbPop', 'kbSplash1', 'kbWuss', 'kbNgos']) suara.bunyi(kunci);
    return ['kbSplash3', 'kbSplash4', 'kbSplash5'].map((kunci) => suara.bunyi(kunci));
  });
  expect(hasil).toEqual([false, true, true]);
});

it('brings the finale’s layer in on a bar line, out at a restart of the clock, and the music back when its level returns', async () => {
  const { uji } = await bukaSuara({ berkas: true });
  const hasil = await uji.evaluate(async ({ suara, inti, jalan, jam, diputar }) => {
    const tahap: string[] = [];
    function catat() {
      suara.perbarui(0);
      tahap.push(suara.status().musik);
    }
    jam.kini = 1;
    suara.musik(true);
    await new Promise((lanjut) => setTimeout(lanjut));
    catat();
    jam.kini = 4;
    jalan(inti, 51);
    catat();
    // Taken before the new round, because the layer enters again later and would then be the last
    // entry.
    const lapis = diputar.at(-1);
    inti.rondeBaru();
    catat();
    jalan(inti, 51);
    catat();
    jalan(inti, 10);
    catat();
    for (const musik of [0, 2]) {
      suara.atur({ musik });
      catat();
    }
    return { tahap, lapis };
  });
  expect(hasil.tahap).toEqual(['berkas', 'berkas+akhir', 'berkas', 'berkas+akhir', 'berkas', 'mati', 'berkas']);
  // The music starts at 1 with bars of 1.9359, so bar lines fall at 2.9359 and 4.8718. At 4 the
  // next one is the latter.
  const kapan = expect.closeTo(1 + 2 * 1.9359);
  expect(hasil.lapis).toMatchObject({ kunci: 'kbMusikAkhir', db: -3, kapan, offset: expect.closeTo(7.74) });
});

it('ends the drone of a clash whose end it did not hear', async () => {
  const { uji } = await bukaSuara({ berkas: false });
  const [selama, sesudah] = await uji.evaluate(async ({ suara, inti, jam, dengar }) => {
    // Written straight into the state, so the engine can learn of the clash only from its next
    // `perbarui`.
    Object.assign(inti.S.adu, { on: true, lv: 7 });
    suara.perbarui(0);
    jam.kini = 2;
    inti.reset();
    suara.perbarui(0);
    const puncak = await dengar();
    // The first window lies within the clash, and the second opens one second after the reset,
    // which leaves the drone time to fade.
    return [puncak(1, 2), puncak(3, 5)];
  });
  expect(selama).toBeGreaterThan(0.03);
  expect(sesudah).toBeLessThan(1e-4);
});
