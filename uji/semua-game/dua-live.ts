import { expect, inject, it } from 'vitest';
import type { BarisUji } from '../baris-game';
import { bukaHalamanLive } from '../halaman-live';
import { buatKlien } from '../klien';
import { layananSementara } from '../layanan-sementara';
import { muatBaris, simpanSetelanBaris } from '../live-baris';
import { halamanDari } from '../teruskan';
import { barisBerkas } from './uji-baris';

// Two lives in one window that stays open, as on a streamer's PC: the second one knows nobody of the first.

const LAMA = 'Lama Sekali';
const BARU = 'Baru Datang';
const UJI = 'UJI · Coba';
const SABAR = { timeout: 90_000, interval: 50 };

type Dunia = Awaited<ReturnType<typeof bukaDunia>>;

/** A game's window in its first live, and what happens to it. A further disturbance is a further step here. */
async function bukaDunia(baris: BarisUji) {
  const { asal } = await layananSementara(halamanDari(process.env.SORVANI_HALAMAN ?? inject('alamat')));
  const klien = await buatKlien(asal);
  await simpanSetelanBaris(klien, baris);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  let { sesi } = await klien.mulaiLive(baris.game, 'pc');
  const window = await bukaHalamanLive(baris, asal, tokenJendela, true);
  const { hal, main, ikuti, aksi, hasil } = window;
  const harga = baris.gift.toSorted((a, b) => a.koin - b.koin);

  async function beri(nama: string, { tim, gift, giftId, koin }: (typeof harga)[number]) {
    const user = { id: nama, handle: nama, name: nama };
    const sudah = aksi.size;
    await klien.acara(
      { t: 'chat', user, text: baris.kata[tim] },
      { t: 'gift', user, gift, giftId, unit: koin, repeat: 1, end: true },
    );
    await expect.poll(() => aksi.size, SABAR).toBeGreaterThan(sudah);
    await main(2);
  }

  return {
    ...window,
    giftMahal: (nama: string) => beri(nama, harga[harga.length - 1]),
    giftMurah: (nama: string) => beri(nama, harga[0]),
    async mulai() {
      ({ sesi } = await klien.mulaiLive(baris.game, 'pc'));
      await ikuti(sesi);
    },
    async akhiri() {
      await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
      await ikuti('');
      await main(2);
      return (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary;
    },
    /** The streamer tries the dearest action that has come so far. */
    async coba() {
      const { kind, koin, km } = [...aksi.values()].reduce((a, b) => (Number(b.koin) > Number(a.koin) ? b : a));
      await klien.panggil('POST', `/v1/games/${baris.game}/uji`, { kind, koin, km });
      await main(2);
    },
    async akhiriRonde() {
      const sudah = hasil.length;
      await expect
        .poll(async () => {
          await hal.evaluate(baris.akhiri);
          await main(1);
          return hasil.length;
        }, SABAR)
        .toBeGreaterThan(sudah);
      await main(1);
      return hasil.slice(sudah);
    },
    /** All that the game remembers, and all that stands on it. */
    isi: () =>
      hal.evaluate(() => {
        SV?.keadaan.simpan?.tulis();
        return JSON.stringify([{ ...sessionStorage }, document.querySelector('#hud')?.textContent]);
      }),
  };
}

/** What happens between the two lives. */
const ANTARA: Record<string, (dunia: Dunia) => Promise<unknown>> = {
  'with tests between them': (dunia) => dunia.coba(),
  'with tests and a reload between them': (dunia) => dunia.coba().then(() => dunia.muatUlang({})),
};

async function ujiDuaLive([nama, antara]: readonly [string, string]) {
  const dunia = await bukaDunia(await muatBaris(nama));
  await dunia.giftMurah(LAMA);
  await dunia.giftMahal(LAMA);
  expect(await dunia.isi()).toContain(LAMA);
  await dunia.akhiri();
  await ANTARA[antara](dunia);

  await dunia.mulai();
  await dunia.giftMurah(BARU);
  const isi = await dunia.isi();
  expect([LAMA, UJI, BARU].map((siapa) => isi.includes(siapa))).toEqual([false, false, true]);
  await dunia.coba();
  const hasil = JSON.stringify(await dunia.akhiriRonde());
  expect([LAMA, UJI, BARU].map((siapa) => hasil.includes(siapa))).toEqual([false, false, true]);
  const laporan = JSON.stringify(await dunia.akhiri());
  expect([LAMA, UJI].filter((siapa) => laporan.includes(siapa))).toEqual([]);
  expect(dunia.masalah).toEqual([]);
}

export function ujiDuaLiveBagian(berkas: string) {
  const semua = Object.keys(ANTARA);
  // Each game has one of them: they differ in what all games share.
  const baris = barisBerkas(berkas).map((nama, i) => [nama, semua[i % semua.length]] as const);
  it.for(baris)(
    '%s plays two lives in one window, %s, and the second knows nobody of the first',
    { timeout: 400_000 },
    ujiDuaLive,
  );
}
