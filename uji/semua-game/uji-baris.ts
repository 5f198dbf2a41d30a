import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { setTimeout as tunggu } from 'node:timers/promises';
import { expect, it, type TestContext } from 'vitest';
import { DAFTAR_TIM, type Tim } from '../../sv-game/shared/tim';
import type { BarisUji } from '../baris-game';
import { bukaHalamanLive } from '../halaman-live';
import { buatAcak, buatHujanGift, GIFT_PER_DETIK, hujani } from '../hujan-gift';
import { buatKlien } from '../klien';
import { buatLayananMati } from '../layanan-mati';
import { muatBaris, mulaiLiveBaris, NAMA_BARIS } from '../live-baris';

// Every game in a live against the real service. Each file in ../game is a row; `-t NAME` picks rows.

/** Length of the rain of gifts, s. It is as long as every disturbance needs to come once; 120 makes it the whole test. */
const DETIK = Number(process.env.UJI_DETIK ?? 0);
const BENIH = Number(process.env.UJI_BENIH ?? Date.now() % 1_000_000);
/** Of each team: five hundred viewers in all. */
const ANGGOTA = 250;
/** A blank picture has one colour or two, the plainest scene that a game draws without its files about twenty. */
const WARNA_MIN = 10;
/** Phones, a tablet, a phone on its side, and the window that a streamer captures on a computer. */
const JENDELA = [
  [390, 640],
  [360, 900],
  [768, 1024],
  [844, 390],
  [1280, 720],
] as const;
/** After a long rain a game's queue of gifts takes minutes of play to run empty. */
const SABAR = { timeout: 90_000 + 3000 * DETIK, interval: 50 };

const anggota = (tim: Tim, nomor: number) => `${tim === 'maju' ? 'Ani' : 'Budi'} ${nomor}`;

const komentarGabung = ({ kata }: BarisUji) =>
  DAFTAR_TIM.flatMap((tim) =>
    Array.from({ length: ANGGOTA }, (_, nomor) => {
      const name = anggota(tim, nomor);
      return { t: 'chat', user: { id: name, handle: name, name }, text: kata[tim] };
    }),
  );

async function ujiBaris(nama: string, uji: TestContext) {
  uji.onTestFailed(() => console.error(`The same plan again: UJI_BENIH=${BENIH} UJI_DETIK=${DETIK}`));
  const baris = await muatBaris(nama);
  const layanan = buatLayananMati();
  uji.onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const { sesi, tiket } = await mulaiLiveBaris(klien, baris);
  const live = await bukaHalamanLive(baris, asal, tiket);
  await klien.acara(...komentarGabung(baris));
  await live.main(4);
  expect(await live.warna()).toBeGreaterThan(WARNA_MIN);
  for (const [lebar, tinggi] of JENDELA) {
    const { bagian, warna } = await live.tengah(lebar, tinggi);
    expect(bagian, `the game's share of the middle at ${lebar}x${tinggi}`).toBeGreaterThan(0.5);
    expect(warna, `its colours there at ${lebar}x${tinggi}`).toBeGreaterThan(WARNA_MIN);
  }

  const acak = buatAcak(BENIH + 1);
  async function mainSebentar() {
    await tunggu(300 + 700 * acak());
    await live.main(1);
  }
  const sampai = Date.now() + 1000 * DETIK;
  const hujan = buatHujanGift(buatAcak(BENIH), ANGGOTA, baris.gift, anggota);
  await hujani(klien, hujan, DETIK > 0, async (babakBaru) => {
    for (let terakhir = false; !terakhir; ) {
      await mainSebentar();
      babakBaru();
      layanan.putuskan();
      await mainSebentar();
      // The game plays on without the service, and in a long rain some rounds end meanwhile.
      babakBaru();
      layanan.matikan();
      if (DETIK && acak() < 0.4) await live.hal.evaluate(baris.akhiri);
      await Promise.all([live.main(1), layanan.nyalakan()]);
      await mainSebentar();
      terakhir = Date.now() >= sampai;
      babakBaru();
      // The last page has to do without its pictures and sounds.
      await live.muatUlang({ mendadak: acak() < 0.5, tanpaAset: terakhir });
    }
    babakBaru();
    await mainSebentar();
  });
  expect(hujan.jumlah()).toBeGreaterThanOrEqual(DETIK * GIFT_PER_DETIK);

  await expect
    .poll(async () => {
      await live.main(2);
      const { banyak, koinTim: koin, perHarga } = hujan;
      const harapan = baris.harapan({ banyak, koin, perHarga });
      expect(await live.hal.evaluate(baris.hitung)).toMatchObject(harapan);
      return true;
    }, SABAR)
    .toBe(true);
  expect(await live.warna()).toBeGreaterThan(WARNA_MIN);
  expect(live.ditolak.length > 0).toBe(baris.folderAset.length > 0);
  await expect.poll(live.hasilTertunda, SABAR).toBe(0);

  // A round ends while the service is away, and the page loads anew before it could tell.
  const sebelum = live.ronde.size;
  layanan.matikan();
  await expect
    .poll(async () => {
      await live.hal.evaluate(baris.akhiri);
      await live.main(1);
      return live.hasilTertunda();
    }, SABAR)
    .toBeGreaterThan(0);
  await layanan.nyalakan();
  await live.muatUlang({});
  await live.main(1);
  await expect.poll(live.hasilTertunda, SABAR).toBe(0);
  expect(live.ronde.size).toBe(sebelum + 1);

  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  const { stats, rounds } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary;
  const { maju, mundur } = hujan.koinTim;
  expect([stats, rounds]).toEqual([
    { gifts: hujan.jumlah(), koin: maju + mundur, pendukung: hujan.koin.size },
    live.ronde.size,
  ]);
  expect(live.masalah).toEqual([]);
}

/** A test file has one worker, so the rows are dealt out over the files whose names begin alike. */
export function barisBerkas(berkas: string) {
  const [awal] = basename(berkas).split(/\d/);
  const semua = readdirSync(import.meta.dirname).filter((nama) => nama.startsWith(awal) && nama.includes('.test.'));
  return NAMA_BARIS.filter((_nama, i) => semua[i % semua.length] === basename(berkas));
}

export function ujiBagian(berkas: string) {
  // A gift that is lost now and then is lost: no second try.
  it.for(barisBerkas(berkas))(
    '%s is seen in windows of every shape, and counts every gift and every round once',
    { timeout: 400_000 + 5000 * DETIK, retry: 0 },
    ujiBaris,
  );
}
