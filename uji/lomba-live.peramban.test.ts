import { expect, it } from 'vitest';
import type { PeganganKualibelanga } from '../sv-game/lomba/kualibelanga/halaman';
import type { Rekam } from '../sv-game/shared/bersih/saring';
import { EVENTS_BAWAAN, panduanKualiBelanga, teksMeter } from '../sv-game/shared/kualibelanga';
import { BARIS } from './game/kualibelanga';
import { bukaHalamanLive } from './halaman-live';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';
import { ACARA } from './live-game';

const SABAR = { timeout: 60_000, interval: 50 };

it('moves the gap of Kuali vs Belanga by what its guide promises, and keeps the round with its MVPs', async (uji) => {
  const layanan = buatLayananMati();
  uji.onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const alamat = '/v1/games/kualibelanga/settings';
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  // A host who stands would drift back.
  Object.assign(settings.aturan, { durasi: 600, hostKuat: 0 });
  await klien.panggil('PUT', alamat, { settings });
  const { sesi, tiket } = await klien.mulaiLive('kualibelanga');
  const { hal, main, masalah, hasilTertunda } = await bukaHalamanLive(BARIS, asal, tiket);
  uji.onTestFinished(() => hal.context().close());
  await hal.waitForSelector('.kb-muat', { state: 'hidden' });
  await hal.waitForFunction(() => (SV as PeganganKualibelanga).game.S.A.hostKuat === 0);
  await main(4);

  await klien.acara({ ...ACARA.chat('kuali'), msgId: 'gabung' });
  await expect.poll(() => hal.textContent('.kb-gabung'), SABAR).toBe('Sari ikut KUALI');

  let nomor = 0;
  async function geser(acara: Rekam): Promise<string> {
    const dulu = await hal.evaluate(() => ({ total: SV?.bus.total ?? 0, gap: KB_UJI.status().gap }));
    await klien.acara({ ...acara, msgId: `m${++nomor}` });
    await hal.waitForFunction((total) => (SV?.bus.total ?? 0) > total, dulu.total);
    const meter = (await hal.evaluate(() => KB_UJI.maju(12).gap)) - dulu.gap;
    return teksMeter(meter > 0 ? 'maju' : 'mundur', meter);
  }

  const panduan = new Map(panduanKualiBelanga(settings).map(({ id, ket }) => [id, ket]));
  const kasus: [id: string, acara: Rekam][] = [
    ['gratis-maju-like', ACARA.like(20)],
    ['gratis-maju-follow', ACARA.follow],
    // Rp 3,000 are thirty coins, the price of this rule's gift.
    ['emvc4mirvxa', ACARA.donasi(3000, 'kuali')],
    ...EVENTS_BAWAAN.map(({ id, pemicu, aksi }): [string, Rekam] => {
      const name = aksi.kind.startsWith('maju') ? 'Ani' : 'Budi';
      return [id, ACARA.gift(pemicu.gift, { user: { id: name, name } })];
    }),
  ];
  for (const [id, acara] of kasus) expect([id, await geser(acara)]).toEqual([id, panduan.get(id)]);

  await hal.evaluate(BARIS.akhiri);
  await main(1);
  await expect.poll(hasilTertunda, SABAR).toBe(0);
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  const { summary } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
  expect([summary.rounds, summary.hostScore]).toEqual([1, { host: 1, viewers: 0 }]);
  expect(summary.game.mvp).toEqual([{ maju: { nama: 'Ani', m: 624 }, mundur: { nama: 'Budi', m: 624 } }]);

  expect(masalah).toEqual([]);
}, 180_000);
