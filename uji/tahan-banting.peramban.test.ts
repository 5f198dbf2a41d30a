/*
 * Runs a phone live under a rain of gifts while four kinds of disturbance hit it in random order,
 * then compares three accounts of it: the plan of the rain, the state of the game and the history
 * in the service. Gifts and disturbances draw from separate seeded generators. When the rain is
 * over, the game is played by hand until it has caught up, its stored results are sent, and only
 * then is the live ended and its summary read.
 */
import type { Frame } from 'playwright-core';
import { afterAll, expect, it } from 'vitest';
import { giftBawaan } from '../sv-game/shared/aturan/papan-gift';
import { METER_PER_KOIN } from '../sv-game/shared/tanjakan';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import { bukaAplikasiHp } from './aplikasi-hp';
import { bingkaiGame, tanpaGambar } from './game-hp';
import { buatAcak, buatHujanGift, hujani } from './hujan-gift';
import { buatLayananMati } from './layanan-mati';

// A live on the phone while the service is killed, connections break and pages load anew. Every gift counts once.

/** Length of the live, s. It is as long as every disturbance needs to come once; 120 makes it the whole test. */
const DETIK = Number(process.env.UJI_DETIK ?? 0);
/**
 * Taken from the clock unless it is given, and printed on failure, so that the same gifts and
 * pauses can be drawn again.
 */
const BENIH = Number(process.env.UJI_BENIH ?? Date.now() % 1_000_000);
const PENONTON = 500;
const SABAR = { timeout: 60_000, interval: 100 };

const layanan = buatLayananMati();
afterAll(layanan.tutup);

const tunggu = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));

/** Plays two seconds at once; the result is what the game has counted since the live began. */
const mainDanHitung = (game: Frame) =>
  game.evaluate(() => {
    const { game, loop } = SV as PeganganTanjakan;
    loop.stop();
    for (let i = 0; i < 120; i++) {
      // Two steps of 1/120 s to each frame of 1/60 s, 120 times over: two seconds of play without
      // waiting for them.
      game.step(1 / 120);
      game.step(1 / 120);
      game.render(1 / 60);
    }
    const { masuk, diterapkan, ronde, win, fase } = game.S;
    const { o, sisa } = game.effects.papan.potret().live;
    // A copy, so that the sums below do not write into the game's own object. Each team's metres
    // are what sisa holds plus the entries of o; 30 left over and entries of 70 and 50 make 150.
    const meter = { ...sisa };
    for (const [tim, , m] of o) meter[tim] += m;
    // A round counts once its result is showing. In the middle of round 4 three are finished; in
    // its result phase, four.
    return { masuk, diterapkan, meter, ronde: fase === 'hasil' ? ronde : ronde - 1, win };
  });

it('counts every gift once while the service dies, connections break and pages load anew', {
  // A gift that is lost now and then is lost: no second try.
  timeout: 180_000 + 2000 * DETIK,
  retry: 0,
}, async ({ onTestFailed }) => {
  onTestFailed(() => console.error(`The same plan again: UJI_BENIH=${BENIH} UJI_DETIK=${DETIK}`));
  const asal = await layanan.nyalakan();
  const { hal, klien } = await bukaAplikasiHp(asal, 'banting@contoh.id', '#/hp/beranda', (hal) =>
    hal.addInitScript(tanpaGambar),
  );
  const alamat = '/v1/games/tanjakan/settings';
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  const aturan = { ...settings.aturan, panjangArena: 1000, tahanFinish: 3, jedaHasil: 5, hpTembok: 300 };
  const papan = { ...settings.papan, gift: giftBawaan() };
  await klien.panggil('PUT', alamat, { settings: { ...settings, aturan, papan } });
  const { sesi } = await klien.mulaiLive();
  await hal.getByRole('button', { name: 'Mulai main' }).click();
  await bingkaiGame(hal);

  const hujan = buatHujanGift(buatAcak(BENIH), PENONTON);
  // Its own generator, so that the number of draws made for disturbances does not shift the plan
  // of gifts.
  const acak = buatAcak(BENIH + 1);
  const mulai = Date.now();
  const lama = () => (Date.now() - mulai) / 1000;

  const gangguan = {
    async matikan() {
      layanan.matikan();
      await tunggu(acak() * 1500);
      await layanan.nyalakan();
    },
    async putuskan() {
      layanan.putuskan();
    },
    async muatUlangGame() {
      const game = await bingkaiGame(hal);
      // Half of them without a last snapshot, as when the phone runs out of memory.
      if (acak() < 0.5) await game.evaluate(() => SV?.keadaan.simpan?.lepas());
      await game.evaluate(() => location.reload());
      await bingkaiGame(hal);
    },
    async muatUlangHalaman() {
      await hal.reload();
      await bingkaiGame(hal);
    },
  };
  await hujani(klien, hujan, DETIK > 0, async (babakBaru) => {
    do {
      // The random comparison shuffles the four, and each comes once in a pass. As the loop checks
      // the time only after a pass, even a length of 0 s brings them all.
      for (const ini of Object.values(gangguan).toSorted(() => acak() - 0.5)) {
        await tunggu(acak() * 2000);
        babakBaru();
        await ini();
      }
    } while (lama() < DETIK);
  });

  const { maju, mundur } = hujan.koinTim;
  const banyak = hujan.jumlah();
  // The game keeps metres, the plan keeps coins; the fixed rate turns one into the other for both
  // teams.
  const meter = { maju: maju * METER_PER_KOIN, mundur: mundur * METER_PER_KOIN };
  const game = await bingkaiGame(hal);
  // Each poll plays two more seconds, which is what lets the game work off its queue. Arrived and
  // applied must both equal the number of gifts: a loss leaves them short, a double goes beyond.
  await expect.poll(() => mainDanHitung(game), SABAR).toMatchObject({ masuk: banyak, diterapkan: banyak, meter });
  const { ronde, win } = await mainDanHitung(game);
  // A key that was never written reads as the empty list. The live ends only after this, because
  // the summary below must hold the rounds that the page has finished.
  const belumDijawab = () => game.evaluate(() => localStorage.getItem('sv.tanjakan.hasil') ?? '[]');
  await expect.poll(belumDijawab, SABAR).toContain('[]');

  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  await hal.getByText('Live selesai!').waitFor();
  const { session } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi;
  const { stats, timGift, rounds, hostScore } = session.summary;
  expect([stats, timGift]).toEqual([{ gifts: banyak, koin: maju + mundur, pendukung: hujan.koin.size }, hujan.banyak]);
  // The service keeps wins of host and viewers apart while the game keeps one balance: 3 against 1
  // there is 2 here.
  expect([rounds, hostScore.host - hostScore.viewers]).toEqual([ronde, win]);
  const { rows } = (await klien.panggil('GET', `/v1/sessions/${sesi}/gifts`)).isi;
  const koin = new Map<string, number>();
  // A viewer can have several rows, so coins are added up by name: rows of 5 and 10 give 15. This
  // finds a gift booked to the wrong sender, which the totals would hide.
  for (const { nickname, koin: isi } of rows) koin.set(nickname, (koin.get(nickname) ?? 0) + isi);
  expect(koin).toEqual(hujan.koin);
  expect(hal.galat).toEqual([]);
});
