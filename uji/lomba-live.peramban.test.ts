/*
 * Plays two races in a real page against a service of its own and checks that each kind of event
 * moves the gap by the text its guide shows. `bukaLomba` saves the rules, starts the live and
 * opens the page; from then on `geser` measures one event at a time, each from the gap the last
 * one left. The live ends in `riwayat`, which reads back what the service kept. The second race
 * also shuts the service down between rounds, on the same live.
 */
import { expect, it, type TestContext } from 'vitest';
import type { PeganganLomba } from '../sv-game/lomba/mesin/halaman/jalankan';
import type { PeganganPacu3 } from '../sv-game/lomba/pacu3/halaman';
import type { Rekam } from '../sv-game/shared/bersih/saring';
import { EVENTS_BAWAAN, panduanKualiBelanga, teksMeter } from '../sv-game/shared/kualibelanga';
import { panduanPacu3, setelanBawaan } from '../sv-game/shared/pacu3';
import type { BarisUji } from './baris-game';
import { BARIS } from './game/kualibelanga';
import { BARIS as BARIS_PACU3 } from './game/pacu3';
import { bukaHalamanLive } from './halaman-live';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';
import { ACARA } from './live-game';

const SABAR = { timeout: 60_000, interval: 50 };

/** A live of a race that has started, with its page; the host neither helps nor drifts back. */
async function bukaLomba(uji: TestContext, baris: BarisUji, aturan: object = {}) {
  const layanan = buatLayananMati();
  // Registered before the service starts, so that it is closed even when a later step of the setup
  // fails.
  uji.onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const alamat = `/v1/games/${baris.game}/settings`;
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  // Later sources win, so `aturan` may replace these two as well; all other rules stay as the
  // service gave them.
  Object.assign(settings.aturan, { durasi: 600, hostKuat: 0 }, aturan);
  await klien.panggil('PUT', alamat, { settings });
  const { sesi, tiket } = await klien.mulaiLive(baris.game);
  const live = await bukaHalamanLive(baris, asal, tiket);
  const { hal } = live;
  await hal.waitForSelector('.lomba-muat', { state: 'hidden' });
  // The saved rules must have reached the page's game, or the first event could be measured with a
  // host who still helps.
  await hal.waitForFunction(() => (SV as PeganganLomba).game.S.A.hostKuat === 0);
  await live.main(4);

  let nomor = 0;
  /** How far an event moves the gap, as the guide would write it. */
  async function geser(acara: Rekam): Promise<string> {
    // Count and gap are read in one call, so that both belong to the same moment.
    const dulu = await hal.evaluate(() => ({ total: SV?.bus.total ?? 0, gap: (SV as PeganganLomba).game.S.gap }));
    await klien.acara({ ...acara, msgId: `m${++nomor}` });
    // The event comes through the service, so the page has it only once the bus has counted past
    // the old total.
    await hal.waitForFunction((total) => (SV?.bus.total ?? 0) > total, dulu.total);
    const gap = await hal.evaluate(() => {
      const { game } = SV as PeganganLomba;
      // Plays at least one step, then goes on until neither direction has metres pending; a gap
      // read earlier would hold only part of the move.
      do game.maju(2);
      while (game.tertunda().maju + game.tertunda().mundur > 0);
      return game.S.gap;
    });
    return teksMeter(gap > dulu.gap ? 'maju' : 'mundur', gap - dulu.gap);
  }

  // Waits until the page has no result left to hand over and only then ends the session, since a
  // round still pending would be absent from the summary.
  async function riwayat() {
    await expect.poll(live.hasilTertunda, SABAR).toBe(0);
    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    return (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary;
  }
  return { ...live, layanan, klien, settings, geser, riwayat };
}

it('moves the gap of Kuali vs Belanga by what its guide promises, and keeps the round with its MVPs', async (uji) => {
  const { hal, main, masalah, klien, settings, geser, riwayat } = await bukaLomba(uji, BARIS);
  // Sari has to be in a team before her likes and follow are measured, hence the wait for the
  // notice. The id `gabung` cannot clash with the m1, m2 and so on of `geser`.
  await klien.acara({ ...ACARA.chat('kuali'), msgId: 'gabung' });
  await expect.poll(() => hal.textContent('.kb-gabung'), SABAR).toBe('Sari ikut KUALI');

  const panduan = new Map(panduanKualiBelanga(settings).map(({ id, ket }) => [id, ket]));
  const kasus: [id: string, acara: Rekam][] = [
    ['gratis-maju-like', ACARA.like(20)],
    ['gratis-maju-follow', ACARA.follow],
    // Rp 3,000 are thirty coins, the price of this rule's gift.
    ['emvc4mirvxa', ACARA.donasi(3000, 'kuali')],
    ...EVENTS_BAWAAN.map(({ id, pemicu, aksi }): [string, Rekam] => {
      // One giver for each direction, so that each MVP below is one person with the sum of that
      // direction's gifts.
      const name = aksi.kind.startsWith('maju') ? 'Ani' : 'Budi';
      return [id, ACARA.gift(pemicu.gift, { user: { id: name, name } })];
    }),
  ];
  // The id stands on both sides so that a failure tells which rule differs. An id the guide lacks
  // gives undefined and fails, too.
  for (const [id, acara] of kasus) expect([id, await geser(acara)]).toEqual([id, panduan.get(id)]);

  await hal.evaluate(BARIS.akhiri);
  await main(1);
  const summary = await riwayat();
  expect([summary.rounds, summary.hostScore]).toEqual([1, { host: 1, viewers: 0 }]);
  expect(summary.game.mvp).toEqual([
    { maju: { id: 'Ani', nama: 'Ani', m: 624 }, mundur: { id: 'Budi', nama: 'Budi', m: 624 } },
  ]);

  expect(masalah).toEqual([]);
});

it('moves the gap of Lomba Perahu by its guide, and keeps two rounds that end while the service is away', async (uji) => {
  // Two metres a coin, which the gift outside the board relies on below.
  const live = await bukaLomba(uji, BARIS_PACU3, { mKoin: 2 });
  const { hal, klien, layanan, geser } = live;
  await klien.acara({ ...ACARA.chat('kawan'), msgId: 'gabung' });
  await expect.poll(() => hal.textContent('.p3-gabung'), SABAR).toBe('Sari ikut KAWAN');

  const panduan = new Map(panduanPacu3(live.settings).map(({ id, ket }) => [id, ket]));
  const kasus: [id: string, acara: Rekam][] = [
    ['gratis-maju-like', ACARA.like(20)],
    ['gratis-maju-follow', ACARA.follow],
    ['gratis-maju-share', ACARA.share],
    ...setelanBawaan().events.map(({ id, pemicu }): [string, Rekam] => [
      id,
      ACARA.gift(pemicu.gift, { user: { id, name: id } }),
    ]),
  ];
  for (const [id, acara] of kasus) expect([id, await geser(acara)]).toEqual([id, panduan.get(id)]);
  // No rule names this gift, so its coins count: 7 coins × 2 m = 14 m, forward for Sari's team.
  expect(await geser(ACARA.gift('Bukan di papan', { unit: 7 }))).toBe('+14 m');
  // The other givers sent gifts only, so none of them may appear here.
  expect(await hal.evaluate(() => [...(SV as PeganganPacu3).game.S.follower])).toEqual(['Sari']);

  layanan.matikan();
  // With the service off each ended round has to stay in the page: one result is pending after the
  // first pass, two after the second.
  for (const ronde of [1, 2]) {
    await hal.evaluate(BARIS_PACU3.akhiri);
    await live.main(10);
    expect(await live.hasilTertunda()).toBe(ronde);
  }
  await layanan.nyalakan();
  // The page loads anew before the history is read; exactly two rounds then show that none was
  // lost and none was kept twice.
  await live.muatUlang({});
  expect((await live.riwayat()).rounds).toBe(2);
  expect(live.masalah).toEqual([]);
});
