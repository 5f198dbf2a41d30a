/*
 * Checks in a real browser that previews sound, fetch late and stop in time, and that a chosen
 * replacement reaches the stored settings. Two tests import the modules into a page and play the
 * rows directly; the others drive the phone app, which is started once and shared. Starts of sound
 * are counted by patched Web Audio prototypes, so the patch has to be in place before a page plays
 * anything. In the app it therefore goes in as an init script.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { bukaHalaman } from '../../../uji/peramban';
import { buatWav } from '../../../uji/wav';

let aplikasi: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  aplikasi = await jalankanAplikasiHp();
});
afterAll(() => aplikasi.tutup());

/**
 * Exists in the browser page, not in the test process: hitungSumber puts it on globalThis, and
 * only callbacks given to evaluate can read it.
 */
declare const mulai: { berkas: number; sintesis: number };

/** Counts the recordings and the synthesized voices that are started. */
function hitungSumber() {
  const hitung = { berkas: 0, sintesis: 0 };
  // Recordings are known by the identity of their decoded buffer. A buffer source alone proves
  // nothing, as a recipe could fill a buffer by code and play it the same way.
  const diurai = new WeakSet<object>();
  const urai = BaseAudioContext.prototype.decodeAudioData;
  BaseAudioContext.prototype.decodeAudioData = async function (isi) {
    const buffer = await urai.call(this, isi);
    diurai.add(buffer);
    return buffer;
  };
  for (const { prototype } of [AudioBufferSourceNode, OscillatorNode]) {
    const { start } = prototype;
    prototype.start = function (this: AudioBufferSourceNode, ...saat: number[]) {
      // An oscillator has no buffer, so it falls under sintesis.
      hitung[this.buffer && diurai.has(this.buffer) ? 'berkas' : 'sintesis']++;
      Reflect.apply(start, this, saat);
    };
  }
  Object.assign(globalThis, { mulai: hitung });
}

it("plays every row of the games with players of their own, from its file or by the game's recipe", async () => {
  const hal = await bukaHalaman();
  await hal.evaluate(hitungSumber);
  const hasil = await hal.evaluate(async () => {
    const { TABEL_SUARA_GAME } = await import('/ui/setelan/suara/katalog/index.ts');
    const { ambilPemutar } = await import('/ui/setelan/suara/pemutar/index.ts');
    const cara = new Map<string, string>();
    for (const { pemutar: buat, kelompok } of Object.values(TABEL_SUARA_GAME)) {
      // Games without a player of their own use the shared engine, which the next test measures.
      if (!buat) continue;
      const pemutar = ambilPemutar(buat);
      // The address has no closing slash; the map player adds one before it appends a file's path.
      pemutar.sumber(Promise.resolve(`${location.origin}/game`));
      for (const [kunci, , , , , langkah] of kelompok.flatMap(({ isi }) => isi)) {
        // A key that several games list is tried only with the first of them.
        if (cara.has(kunci)) continue;
        // A copy, because mulai itself goes on counting; the difference tells what this row
        // started.
        const lalu = { ...mulai };
        await pemutar.bunyi(...langkah);
        const bunyi = () => (mulai.berkas > lalu.berkas ? 'berkas' : mulai.sintesis > lalu.sintesis ? 'resep' : '');
        // Waits up to about a second, 100 times 10 ms, since some players only set a timer in
        // bunyi and start the sound after its promise has settled.
        for (let i = 0; i < 100 && !bunyi(); i++) await new Promise((lanjut) => setTimeout(lanjut, 10));
        cara.set(kunci, bunyi());
        // Drops timers that are still pending; one that fired later would be counted for the next
        // row.
        pemutar.henti();
      }
    }
    const daftar = (dicari: string) => [...cara].flatMap(([kunci, satu]) => (satu === dicari ? kunci : []));
    return {
      bisu: daftar(''),
      resep: daftar('resep')
        .filter((kunci) => !kunci.startsWith('zb'))
        .join(' '),
    };
  });
  // The names stand in the order in which the rows were first met. Keys with zb are left out
  // because that game has no files at all. A recording that fails to load would show up here as
  // one more name.
  expect(hasil).toEqual({
    bisu: [],
    resep: 'gemuruh naikLv momen bel kbMulus kbNgos kbKletak kbHah kbGencet kbJepret kbSeri lpCapek lpTegang lpLenting',
  });
});

it('gives output above silence for every row of the shared engine', async () => {
  const hal = await bukaHalaman();
  const bisu = await hal.evaluate(async () => {
    const { TABEL_SUARA_GAME } = await import('/ui/setelan/suara/katalog/index.ts');
    const { bunyikanLangkah } = await import('/ui/setelan/suara/pemutar/index.ts');
    const { createSuara } = await import('/game/shared/suara/mesin.ts');
    const { connect } = AudioNode.prototype;
    let keluaran: AudioNode | undefined;
    // Notes the node that is joined to the destination, so that the test can tap the engine's
    // output. Each new engine overwrites it, which is why siap has to run before keluaran is read.
    AudioNode.prototype.connect = function (this: AudioNode, ...isi: [AudioNode]) {
      if (isi[0] instanceof AudioDestinationNode) keluaran = this;
      return Reflect.apply(connect, this, isi);
    } as typeof connect;
    const baris = Object.values(TABEL_SUARA_GAME).flatMap(({ pemutar, kelompok }) =>
      pemutar ? [] : kelompok.flatMap(({ isi }) => isi),
    );
    // Starts with every key; a row is struck off once it is heard, so what remains was silent.
    const bisu = new Set(baris.map(([kunci]) => kunci));
    // The largest window an analyser allows. At 48 kHz it spans about 0.68 seconds, so readings
    // some 20 ms apart overlap and a short sound is not missed between them.
    const sampel = new Float32Array(32_768);
    // An engine of its own for each row, so that none is taken for the tail of the one before.
    for (const [kunci, , , , , langkah] of baris) {
      const mesin = createSuara();
      const ctx = mesin.siap()!;
      const ukur = keluaran!.connect(new AnalyserNode(ctx, { fftSize: sampel.length })) as AnalyserNode;
      // The clock of a suspended context stands still, and the loop below would never reach its 3
      // seconds.
      await ctx.resume();
      bunyikanLangkah(mesin, ...langkah);
      while (bisu.has(kunci) && ctx.currentTime < 3) {
        await new Promise((lanjut) => setTimeout(lanjut, 20));
        ukur.getFloatTimeDomainData(sampel);
        if (sampel.some((nilai) => Math.abs(nilai) > 0.003)) bisu.delete(kunci);
      }
      mesin.diam();
      await ctx.close();
    }
    return [...bisu];
  });
  expect(bisu).toEqual([]);
});

it('fetches nothing before a tap, and starts nothing that was still loading when the page went', async () => {
  const diminta: string[] = [];
  let lepaskan = () => {};
  // One gate for all the requests: each .ogg waits here until lepaskan is called, so the page can
  // be left while they are still loading.
  const ditahan = new Promise<void>((lanjut) => (lepaskan = lanjut));
  const { hal } = await aplikasi.buka('dengar@contoh.id', '#/hp/game/kualibelanga/atur/suara', async (baru) => {
    await baru.addInitScript(hitungSumber);
    await baru.route('**/*.ogg', async (rute) => {
      diminta.push(rute.request().url());
      await ditahan;
      await rute.continue();
    });
  });
  const contoh = hal.getByRole('button', { name: 'Dengar contoh 1 lomba' });
  await contoh.waitFor();
  // Checked only after the demo button has appeared; before the page was drawn an empty list would
  // prove nothing.
  expect(diminta).toEqual([]);
  await hal.getByRole('button', { name: 'Dengar Musik pasar malam' }).click();
  await hal.getByRole('button', { name: 'Dengar Bel hitung mundur' }).click();
  await contoh.click();
  // Goes on only once a request for kbMenang is held, as without a load under way the rest would
  // prove nothing.
  await expect.poll(() => diminta.some((url) => url.includes('kbMenang'))).toBe(true);
  // Changing only the hash keeps the document alive, and with it the counters and the pending
  // loads.
  await hal.evaluate(() => location.assign('#/hp/beranda'));
  await hal.getByText('Volume semua').first().waitFor({ state: 'detached' });
  lepaskan();
  // Gives the released files time to arrive and be decoded before the counters are read.
  await hal.waitForTimeout(1500);
  expect(await hal.evaluate(() => mulai)).toEqual({ berkas: 0, sintesis: 0 });
  // Equal sizes mean that no address was asked for twice, although single rows and the demo were
  // both tapped.
  expect(new Set(diminta).size).toBe(diminta.length);
});

it('replaces a sound of a file game on the phone, and pages through the word that was searched', async () => {
  const dicari: string[] = [];
  const { hal, klien } = await aplikasi.buka('ganti@contoh.id', '#/hp/game/zombi/atur/suara', (baru) =>
    baru.route('**/v1/suara-luar/cari*', (rute) => {
      dicari.push(new URL(rute.request().url()).search);
      return rute.fulfill({
        json: { hasil: [{ id: `s${dicari.length}`, judul: `Gong ${dicari.length}` }], lagi: true },
      });
    }),
  );
  await hal.getByRole('button', { name: 'Ubah suara Kena rintangan' }).click();
  await hal.getByRole('tab', { name: 'Cari online' }).click();
  await hal.getByLabel('Cari suara online').fill('gong');
  await hal.keyboard.press('Enter');
  // Typed but not sent: the next page must still belong to gong, the last word that was searched.
  await hal.getByLabel('Cari suara online').fill('drum');
  await hal.getByRole('button', { name: 'Hasil berikutnya' }).click();
  await hal.getByText('Gong 2').waitFor();
  expect(dicari).toEqual(['?q=gong', '?q=gong&hal=2']);

  await hal.getByRole('tab', { name: 'Suara game' }).click();
  await hal.getByLabel('Cari suara game').fill('langit kentongan');
  await hal.getByRole('button', { name: 'Pakai', exact: true }).click();
  // Asks the server and not the page, so a poll passes only when the choice has really been saved.
  const tersimpan = async () =>
    (await klien.panggil('GET', '/v1/games/zombi/settings')).isi.settings.aturan.suara.ganti;
  const kentongan = { zbKena: { s: 'file', n: 'Undakan Langit - Kentongan.mp3' } };
  await expect.poll(tersimpan).toMatchObject(kentongan);

  // A look at another source loses no choice, though there are newer sounds.
  await hal.getByRole('tab', { name: 'Suara game' }).click();
  await hal.getByLabel('Cari suara game').fill('sorak');
  await hal.getByRole('button', { name: 'Pakai', exact: true }).first().click();
  await expect.poll(tersimpan).not.toMatchObject(kentongan);
  // Goes back to the older of the two choices, so that bringing back merely the newest one would
  // fail below.
  await hal.locator('.sg-berkas', { hasText: 'Kentongan' }).click();
  await hal.getByRole('radio', { name: 'Bawaan game' }).click();
  // With its one key gone, ganti is absent altogether and not an empty object.
  await expect.poll(tersimpan).toBeUndefined();
  await hal.getByRole('radio', { name: 'Suara pilihan sendiri' }).click();
  await expect.poll(tersimpan).toMatchObject(kentongan);
  expect(hal.galat).toEqual([]);
});

it('plays the streamer’s own file at the first tap, by the shared engine and beside a game’s own player', async () => {
  const f = `${'a1'.repeat(12)}.wav`;
  const { hal, klien } = await aplikasi.buka('berkas@contoh.id', '', async (baru) => {
    await baru.addInitScript(hitungSumber);
    await baru.addInitScript(() => {
      // Notes the address in place of playing, since the counters do not see a media element.
      HTMLMediaElement.prototype.play = async function () {
        Object.assign(globalThis, { pratinjau: this.src });
      };
    });
    await baru.route('**/media/*', (rute) => rute.fulfill({ body: buatWav(2) }));
  });
  const pratinjau = () => hal.evaluate(() => String(Reflect.get(globalThis, 'pratinjau')));
  // The shared engine decodes the file, which counts as one recording. Beside a game's own player
  // a media element plays it, so there the address is checked.
  for (const [game, kunci, nama, terdengar] of [
    ['pacu', 'gong', 'Gong panitia', () => hal.evaluate(() => mulai.berkas === 1)],
    ['zombi', 'zbKena', 'Kena rintangan', async () => (await pratinjau()).includes(f)],
  ] as const) {
    const alamat = `/v1/games/${game}/settings`;
    const { settings } = (await klien.panggil('GET', alamat)).isi;
    settings.aturan.suara.ganti = { [kunci]: { s: 'file', f, n: 'Milik' } };
    // Stored before the page opens, so that the very first tap already has to find the file.
    await klien.panggil('PUT', alamat, { settings });
    await hal.evaluate((tujuan) => location.assign(tujuan), `#/hp/game/${game}/atur/suara`);
    await hal.getByRole('button', { name: `Dengar ${nama}` }).click();
    // The next page would silence it.
    await expect.poll(terdengar).toBe(true);
  }
  // The total over both games: the second tap started neither a decoded recording nor a
  // synthesized voice beside the streamer's file.
  expect(await hal.evaluate(() => mulai)).toEqual({ berkas: 1, sintesis: 0 });
});
