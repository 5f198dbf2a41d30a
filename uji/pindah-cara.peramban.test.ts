/*
 * Saves a new cara rule during a running live, first duakubu and then lama, for two games, and
 * checks that the page moves there without being told. Each gift comes from a new sender, and the
 * page's own counts show which gifts it took in. The steps build on each other: gifts and a
 * comment from one mode are what the checks in the next one are measured against.
 */
import { expect, it } from 'vitest';
import type { PeganganDuaKubu } from '../sv-game/lomba/dua-kubu/halaman/jalankan';
import type { BarisUji } from './baris-game';
import { bukaHalamanLive } from './halaman-live';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';

const SABAR = { timeout: 40_000, interval: 50 };

it.for([
  ['pacu3', 'pacu3'],
  ['kualibelanga', 'kb'],
])(
  '%s follows the saved play mode there and back, and counts the gifts between once',
  { timeout: 240_000 },
  async ([game, singkatan], uji) => {
    const { BARIS: baris }: { BARIS: BarisUji } = await import(`./game/${game}.ts`);
    const layanan = buatLayananMati();
    uji.onTestFinished(layanan.tutup);
    const asal = await layanan.nyalakan();
    const klien = await buatKlien(asal);
    const { tiket } = await klien.mulaiLive(game);
    const live = await bukaHalamanLive(baris, asal, tiket);
    const { hal } = live;
    // The mode's rules are part of the settings document, which both pages clean.
    expect(live.diminta.filter((alamat) => /\/duakubu\/|\/dk\/|(lomba|kanvas)\/dua-kubu/.test(alamat))).toEqual([]);
    // Counting starts after the first load, so the two changes of mode must make exactly two
    // navigations by the end.
    let dimuat = 0;
    hal.page().on('request', (minta) => minta.isNavigationRequest() && dimuat++);

    const [{ gift, giftId, koin }] = baris.gift;
    let nomor = 0;
    const pengirim = (id: string) => ({ id, handle: id, name: id });
    const hadiahi = (banyak: number) =>
      klien.acara(
        ...Array.from({ length: banyak }, () => ({
          t: 'gift',
          user: pengirim(`ani${nomor++}`),
          gift,
          giftId,
          unit: koin,
        })),
      );

    // The gifts go out before the page is awaited, so they can arrive while it is leaving one mode
    // for the other. The new address alone is not enough to go on: the game must be ready and its
    // link must report a dunia.
    async function pindah(cara: string, banyak: number) {
      const alamat = `/v1/games/${game}/settings`;
      const { settings } = (await klien.panggil('GET', alamat)).isi;
      await klien.panggil('PUT', alamat, { settings: { ...settings, aturan: { ...settings.aturan, cara } } });
      await hadiahi(banyak);
      await hal.waitForURL(new RegExp(`cara=${cara}`), SABAR);
      await hal.waitForFunction(() => globalThis.SV?.siap && SV?.link?.keadaan().dunia, null, SABAR);
    }
    const potret = () =>
      hal.evaluate(
        (awalan) => Object.keys({ ...localStorage, ...sessionStorage }).filter((kunci) => kunci.startsWith(awalan)),
        `sv.${singkatan}.`,
      );

    await hadiahi(2);
    await klien.acara({ t: 'chat', user: pengirim('cici'), text: baris.kata.maju });
    await expect.poll(() => live.aksi.size, SABAR).toBe(2);
    await pindah('duakubu', 3);
    // Three, not five: the two gifts from before the change must not count again.
    await expect.poll(() => hal.evaluate(() => (SV as PeganganDuaKubu).inti.S.akun.gift), SABAR).toBe(3);
    // cici commented before the change, so her team has to come along.
    const anggota = () => hal.evaluate(() => Object.keys((SV as PeganganDuaKubu).inti.S.pendukung.maju));
    await expect.poll(anggota, SABAR).toContain('cici');
    await expect.poll(potret, SABAR).toContain(`sv.${singkatan}.duakubu`);
    expect(await potret()).not.toContain(`sv.${singkatan}.lomba`);

    await klien.acara({ t: 'chat', user: pengirim('budi'), text: 'semangat' });
    const komentar = await hal.locator('.sv-komentar-baris').boundingBox();
    expect(komentar?.y, 'comments stay below the lanes and the cards').toBeGreaterThan(0.85 * 640);

    await pindah('lama', 4);
    // Only the four gifts sent with this change, not all nine of the live.
    await expect.poll(() => hal.evaluate(() => SV?.bus?.total), SABAR).toBe(4);
    expect(await potret()).not.toContain(`sv.${singkatan}.duakubu`);
    expect([dimuat, live.masalah]).toEqual([2, []]);
  },
);
