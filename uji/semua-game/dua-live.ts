import { expect, inject, it } from 'vitest';
import { cariAturan } from '../../layanan/live/daftar-game';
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

/** A game's window, open before its first live, and what happens to it. A further disturbance is a further step here. */
async function bukaDunia(baris: BarisUji) {
  const { asal } = await layananSementara(halamanDari(process.env.SORVANI_HALAMAN ?? inject('alamat')));
  const klien = await buatKlien(asal);
  await simpanSetelanBaris(klien, baris);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  const { settings } = (await klien.panggil('GET', `/v1/games/${baris.game}/settings`)).isi;
  let sesi = '';
  const halaman = await bukaHalamanLive(baris, asal, tokenJendela, true);
  const { hal, main, ikuti, aksi, hasil } = halaman;
  const harga = baris.gift.toSorted((a, b) => a.koin - b.koin);
  const termahal = harga[harga.length - 1];
  const aksiUji = cariAturan(baris.game)
    ?.main(settings)
    .gift({ gift: termahal.gift, giftId: Number(termahal.giftId ?? 0), koin: termahal.koin }, termahal.tim)[0];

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
    ...halaman,
    giftMahal: (nama: string) => beri(nama, termahal),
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
    /** The streamer tries what the dearest gift does. During a live some games refuse that. */
    async coba() {
      const { status } = await klien.panggil('POST', `/v1/games/${baris.game}/uji`, aksiUji);
      await main(2);
      return status;
    },
    /** The comment vote on the page, for a game that has one. */
    suara: () => baris.suara && hal.evaluate(baris.suara),
    mintaSuara: () => klien.panggil('POST', `/v1/games/${baris.game}/go`, { aksi: 'mulai' }),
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
  const baris = await muatBaris(nama);
  const dunia = await bukaDunia(baris);
  expect(await dunia.coba()).toBe(200);
  await dunia.mulai();
  await dunia.giftMurah(LAMA);
  await dunia.giftMahal(LAMA);
  await dunia.bukaLagi();
  expect(await dunia.hal.evaluate(() => SV?.dipulihkan)).toBe(true);
  // What the closed window had no time to store, the service sends again.
  await expect.poll(dunia.isi, SABAR).toContain(LAMA);
  expect(await dunia.isi()).not.toContain(UJI);
  if (baris.suara) {
    await dunia.mintaSuara();
    await expect.poll(dunia.suara, SABAR).toBeTruthy();
  }
  await dunia.akhiri();
  await ANTARA[antara](dunia);

  await dunia.mulai();
  expect(await dunia.suara()).toBeFalsy();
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
