/*
 * Reloads a live page twice while a large gift is still held back by its scene, and checks that
 * the gift then counts once. The state comes from the page itself: the queues of held gifts, the
 * score, the metres on the board and the names in the stand. One viewer gives everything.
 */
import { expect, it } from 'vitest';
import { keRekam } from '../sv-game/shared/bersih/saring';
import type { Pegangan2d } from '../sv-game/tanjakan/tampilan-2d/mulai';
import { BARIS } from './game/tanjakan-2d';
import { bukaHalamanLive } from './halaman-live';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';

const SABAR = { timeout: 40_000, interval: 50 };
const SETELAN = '/v1/games/tanjakan/settings';
const ANI = { id: 'ani', name: 'Ani' };

it('counts a WIN gift and a special move once through reloads in mid-scene', { timeout: 240_000 }, async (uji) => {
  const layanan = buatLayananMati();
  uji.onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const settings = BARIS.setelan!((await klien.panggil('GET', SETELAN)).isi.settings);
  const aturan = { ...keRekam(settings.aturan), panjangArena: 10_000 };
  await klien.panggil('PUT', SETELAN, { settings: { ...settings, aturan } });
  const live = await bukaHalamanLive(BARIS, asal, (await klien.mulaiLive()).tiket);
  const { hal } = live;

  // tertahan adds up both queues, so a single waiting gift reads as 1 whichever of the two scenes
  // holds it.
  const keadaan = () =>
    hal.evaluate(() => {
      const { S, videoWin, wilayah, effects, elemen } = (SV as Pegangan2d).game2d;
      return {
        fase: S.fase,
        win: S.win,
        masuk: S.masuk,
        tertahan: videoWin.antre.tertunda().length + wilayah.antre.tertunda().length,
        meter: effects.papan.keadaan().maju.map(({ m }) => m),
        tribun: elemen.st.pendukung?.maju.top.map(({ nama }) => nama),
      };
    });
  // Returns while the gift is still waiting. The queues must be empty beforehand, or the sum would
  // not be 1.
  async function hadiahi(gift: string, giftId: number, unit: number) {
    await klien.acara({ t: 'gift', user: ANI, gift, giftId, unit });
    await expect.poll(keadaan, SABAR).toMatchObject({ tertahan: 1 });
  }

  await hal.waitForFunction(() => SV?.siap);
  await live.main(3.5);
  await klien.acara({ t: 'chat', user: ANI, text: 'maju' });
  await hadiahi('Whale Diving', 6820, 2150);
  await live.main(1);
  // Proves that the reload falls in mid-scene: the gift is held, and the win is not yet counted.
  expect(await keadaan()).toMatchObject({ fase: 'main', win: 0, tertahan: 1 });
  await live.muatUlang({});
  await live.main(0.2);
  expect(await keadaan()).toMatchObject({ fase: 'main', win: 1, masuk: 1, tertahan: 0 });

  await hadiahi('Meteor Shower', 6563, 3000);
  await live.main(1);
  expect(await keadaan()).toMatchObject({ meter: [], tertahan: 1 });
  await live.muatUlang({});
  await live.main(2);
  // The whole state is compared: win still at 1 shows that the second reload did not count the
  // first gift again.
  await expect
    .poll(keadaan, SABAR)
    .toEqual({ fase: 'main', win: 1, masuk: 2, tertahan: 0, meter: [30_000], tribun: ['Ani'] });
  expect(live.masalah).toEqual([]);
});
