/*
 * Plays three rounds of one live in a browser page against a service started for the test,
 * changing the rules through the settings address between and during them. Small helpers send
 * settings and gifts, place the car and read the game's state out of the page. Each round builds
 * on the one before it, so the order of the steps matters.
 */
import { expect, it } from 'vitest';
import { keRekam } from '../sv-game/shared/bersih/saring';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import type { Klasik25 } from '../sv-game/tanjakan/tampilan-25d/lapis-klasik';
import type { LapisPoles } from '../sv-game/tanjakan/tampilan-25d/poles';
import { BARIS } from './game/tanjakan-poles';
import { bukaHalamanLive } from './halaman-live';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';

type Pegangan = PeganganTanjakan & { poles: LapisPoles; klasik: Klasik25 };

const SABAR = { timeout: 40_000, interval: 50 };
const SETELAN = '/v1/games/tanjakan/settings';

it('keeps a win mode through a reload, reports its reason, and changes looks live', {
  timeout: 240_000,
}, async (uji) => {
  const layanan = buatLayananMati();
  uji.onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const settings = BARIS.setelan!((await klien.panggil('GET', SETELAN)).isi.settings);
  // The change is laid over the settings read at the start, not over the last change. So a later
  // atur({ versiPilih }) sends menang as it was at the beginning, whatever the second round had
  // set.
  const atur = (aturan: object) =>
    klien.panggil('PUT', SETELAN, { settings: { ...settings, aturan: { ...keRekam(settings.aturan), ...aturan } } });
  await atur({ menang: 'dinding' });
  const live = await bukaHalamanLive(BARIS, asal, (await klien.mulaiLive()).tiket);
  const { hal } = live;

  const keadaan = () =>
    hal.evaluate(() => {
      const { game, poles, klasik } = SV as Pegangan;
      const { menang, tembokFinis } = (poles.on ? poles : klasik).keadaan();
      const { fase, ronde, pushes } = game.S;
      return { fase, ronde, dorongan: pushes.length, poles: poles.on, klasik: klasik.on, menang, hp: tembokFinis?.hp };
    });
  async function hadiahi(tim: string, koin: number) {
    const { gift, giftId } = BARIS.gift.find((satu) => satu.tim === tim && satu.koin === koin)!;
    // Read before the gift goes out: the gift must raise the number of actions by exactly one, and
    // the helper returns only once it has.
    const sudah = live.aksi.size;
    await klien.acara({ t: 'gift', user: { id: `ani${sudah}`, name: 'Ani' }, gift, giftId, unit: koin });
    await expect.poll(() => live.aksi.size, SABAR).toBe(sudah + 1);
  }
  /** Saves the trip over the road. */
  const taruhMobil = (tempat: 'ujung' | 'awal') =>
    hal.evaluate((tempat) => {
      const { car, track } = (SV as Pegangan).game.G;
      const x = tempat === 'ujung' ? track!.finish : 0;
      Object.assign(car!, { x, y: track!.h(x) + 1, a: 0, vx: 0, vy: 0, w: 0 });
    }, tempat);
  // Gives up after 60 turns without failing by itself; the check that follows then shows the phase
  // that never came.
  async function mainSampai(fase: string) {
    for (let i = 0; i < 60 && (await keadaan()).fase !== fase; i++) await live.main(1);
  }

  await expect.poll(keadaan, SABAR).toMatchObject({ poles: true, menang: 'dinding' });
  await mainSampai('main');
  await taruhMobil('ujung');
  await hadiahi('maju', 10);
  await live.main(8);
  // Ten coins must harm the wall without breaking it. This very hp has to come back after the
  // reload.
  const { hp } = await keadaan();
  expect(hp).toBeLessThan(300);
  expect(hp).toBeGreaterThan(0);
  // The wall's record is written once a second of real time.
  await hal.waitForTimeout(1100);
  await live.main(0.1);

  await live.muatUlang({});
  await expect.poll(keadaan, SABAR).toMatchObject({ fase: 'main', ronde: 1, menang: 'dinding', hp });
  await hadiahi('maju', 30);
  await mainSampai('hasil');
  await expect.poll(() => live.hasil[0], SABAR).toMatchObject({ hasil: 'menang', alasan: 'tembokFinis' });

  await atur({ menang: 'timer', versiPilih: 'klasik' });
  await expect.poll(keadaan, SABAR).toMatchObject({ poles: false, klasik: true });
  await mainSampai('main');
  await taruhMobil('awal');
  await hadiahi('mundur', 30);
  await mainSampai('hasil');
  await expect.poll(() => live.hasil.at(-1), SABAR).toMatchObject({ hasil: 'kalah', ronde: 2, alasan: 'zonaStart' });

  await mainSampai('main');
  await taruhMobil('ujung');
  await hadiahi('mundur', 30);
  await live.main(2);
  const { dorongan } = await keadaan();
  expect(dorongan).toBeGreaterThan(0);
  // The page is in the classic look here, so 'baru' and then 'klasik' try the switch both ways.
  // Nothing is played in between, so the round and the number of waiting pushes must not change.
  for (const [versiPilih, poles] of [
    ['baru', true],
    ['klasik', false],
  ] as const) {
    await atur({ versiPilih });
    await expect.poll(keadaan, SABAR).toMatchObject({ poles, klasik: !poles, ronde: 3, dorongan });
    expect(await live.warna()).toBeGreaterThan(20);
  }
  expect(live.masalah).toEqual([]);
});
