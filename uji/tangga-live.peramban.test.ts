/*
 * Plays the stairs game against a real service in its two versions, lama and melayang. The first
 * test sends the gifts of the guide one at a time and measures how far each moves the host. The
 * second keeps 2,000 gifts flowing through reloads, a cut connection and two switches of version,
 * and balances the steps at the end. Both start from mulaiLive, whose page stands still between
 * calls of maju, so that positions and sums change only when a test plays.
 */
import { expect, it, onTestFinished } from 'vitest';
import type { Rekam } from '../sv-game/shared/bersih/saring';
import { panduanTangga, teksEfekTangga, type VersiTangga } from '../sv-game/shared/tangga';
import { DAFTAR_TIM, type Tim } from '../sv-game/shared/tim';
import type { PeganganTangga } from '../sv-game/tangga/game/halaman';
import { barisTangga, tanggaTim } from './baris-tangga';
import { bukaHalamanLive } from './halaman-live';
import { buatAcak, buatHujanGift, type GiftTim } from './hujan-gift';
import { buatKlien } from './klien';
import { buatLayananMati } from './layanan-mati';
import { ACARA } from './live-game';

const SABAR = { timeout: 90_000, interval: 50 };
const ALAMAT = '/v1/games/tangga/settings';
const ANGGOTA = 20;

const anggota = (tim: Tim, nomor = 0) => `${tim === 'maju' ? 'Ani' : 'Budi'} ${nomor}`;
const dari = (name: string) => ({ user: { id: name, handle: name, name } });

/** A live whose page is opened without a version in its address, and whose members have joined by comment. */
async function mulaiLive(aturan: Rekam) {
  const layanan = buatLayananMati();
  onTestFinished(layanan.tutup);
  const asal = await layanan.nyalakan();
  const klien = await buatKlien(asal);
  const { settings } = (await klien.panggil('GET', ALAMAT)).isi;
  async function ubahAturan(baru: Rekam) {
    // The changes pile up in the shared settings object, so a later call still sends the earlier
    // rules, and a test that holds the object sees the current ones.
    Object.assign(settings.aturan, baru);
    expect((await klien.panggil('PUT', ALAMAT, { settings })).status).toBe(200);
  }
  await ubahAturan({ ...aturan, versi: 'lama' });
  const { sesi, tiket } = await klien.mulaiLive('tangga');
  const baris = { ...barisTangga('lama', []), query: 'suara=0' };
  const live = await bukaHalamanLive(baris, asal, tiket);
  const { hal } = live;
  // Later pages draw, but do not play unless they are told to.
  await hal.page().addInitScript(() => {
    let pegangan: typeof SV;
    // The page's own assignment of SV lands in this setter, which stops time before the game can
    // play a step. It works from the next load on, as init scripts do.
    Object.defineProperty(globalThis, 'SV', {
      get: () => pegangan,
      set(baru: PeganganTangga) {
        pegangan = baru;
        baru.loop.timeScale = 0;
      },
    });
  });
  const gabung = (tim: Tim, nomor: number) => ACARA.chat(baris.kata[tim], dari(anggota(tim, nomor)));
  await klien.acara(...DAFTAR_TIM.flatMap((tim) => Array.from({ length: ANGGOTA }, (_, i) => gabung(tim, i))));

  async function tungguVersi(versi: VersiTangga) {
    // The address names the version, but the page is ready only when the game and the state from
    // the service are both there. The loop is stopped last, as it has to exist first.
    await hal.waitForURL(new RegExp(`versi=${versi}`), SABAR);
    await hal.waitForFunction(() => globalThis.SV?.siap && SV?.link?.keadaan().dunia, null, { timeout: SABAR.timeout });
    await hal.evaluate(() => SV?.loop.stop());
  }

  /** Loses the round, ends the live, and tells what its history says. */
  async function kalahLaluAkhiri() {
    await hal.evaluate(baris.akhiri);
    // The result must have reached the service before the session is closed, or the summary could
    // lack the last round.
    await expect.poll(live.hasilTertunda, SABAR).toBe(0);
    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    return (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary;
  }

  const menang = () =>
    hal.evaluate(() => {
      const { game } = SV as PeganganTangga;
      // Puts the host on the top step and plays 30 seconds, long enough for the win to be shown
      // and the next round to begin.
      game.ke(game.S.A.puncak);
      return game.maju(30);
    });
  return { ...live, layanan, klien, settings, ubahAturan, tungguVersi, menang, kalahLaluAkhiri };
}

it.for(['lama', 'melayang'] as const)(
  'moves the host of %s by the steps that its guide promises, and keeps a win and a loss',
  { timeout: 240_000, retry: 0 },
  async (versi) => {
    const { hal, klien, settings, ...live } = await mulaiLive({ puncak: 5000 });
    // The page moves to the other version by itself when the rules change; the test only waits for
    // the new address.
    if (versi === 'melayang') await Promise.all([live.ubahAturan({ versi }), live.tungguVersi(versi)]);
    await hal.waitForFunction(() => (SV as PeganganTangga).game.S.A.puncak === 5000);

    const kasus = panduanTangga(settings).filter(({ gift, koin }) => gift && koin <= 100);
    // Guards the loop below: with an empty guide it would pass without checking a gift.
    expect(kasus.length).toBeGreaterThanOrEqual(8);
    for (const { gift, tim, ket } of kasus) {
      // Read before the gift is sent, so that its arrival is seen as a rise however fast it comes.
      const sebelum = await hal.evaluate(() => SV?.bus.total ?? 0);
      await klien.acara(ACARA.gift(gift, { ...dari(anggota(tim)), msgId: gift }));
      await hal.waitForFunction((total) => (SV?.bus.total ?? 0) > total, sebelum);
      const geser = await hal.evaluate(() => {
        const { ke, maju } = (SV as PeganganTangga).game;
        // The left side runs first: it puts the host on step 2500, halfway up, with room both
        // ways, and then 30 seconds are played. Ending on 2510 gives 10, ending on 2490 gives -10.
        return -ke(2500) + maju(30).pos;
      });
      // The measured distance is put into the guide's own words, its sign choosing the team, and
      // must read exactly as promised. The gift's name stands beside it to tell which one failed.
      expect([gift, teksEfekTangga(geser > 0 ? 'maju' : 'mundur', Math.abs(geser))]).toEqual([gift, ket]);
    }

    // The first round is won and the second has begun; the loss below then makes it two rounds,
    // one for each side.
    expect(await live.menang()).toMatchObject({ win: 1, ronde: 2 });
    expect(await live.kalahLaluAkhiri()).toMatchObject({ rounds: 2, hostScore: { host: 1, viewers: 1 } });
    expect(live.masalah).toEqual([]);
  },
);

/** No rule and no board names these, so in both versions they push for their sender's team by their coins. */
const GIFT: GiftTim[] = DAFTAR_TIM.flatMap((tim) =>
  [1, 7, 10, 45, 250].map((koin) => ({ tim, koin, gift: `Hadiah ${koin}` })),
);

it('loses no step, coin or result of 2,000 gifts over reloads, a cut socket and two version switches', {
  timeout: 400_000,
  retry: 0,
}, async () => {
  const { hal, klien, layanan, ...live } = await mulaiLive({
    puncak: 3000,
    hpTembok: 5000,
    lajuMaks: 5,
    sinematik: 'singkat',
  });
  const hujan = buatHujanGift(buatAcak(17), ANGGOTA, GIFT, anggota);
  // The argument is the total since the start, not a number to add: 300, 600, 900 after the first
  // switch, 1300, 1600 after the second, then 2000. On an error the whole batch is sent again, so
  // gifts that had arrived come twice and must still count once.
  function hujani(sampai: number) {
    const acara: Rekam[] = [];
    while (hujan.jumlah() < sampai) acara.push(hujan.berikut());
    // What a cut connection has swallowed goes out again, as a reader does it.
    return klien.acara(...acara).catch(() => klien.acara(...acara));
  }
  /** Plays a little, and tells where the round stands and what has flowed on this version's books. */
  const main = (detik: number) =>
    hal.evaluate((detik) => {
      const { game } = SV as PeganganTangga;
      const { ronde, win, t1, t2 } = game.maju(detik);
      const { pos, akun, koin, arus } = game.S;
      // Both directions are added, not set against each other, so that a lost push cannot be
      // hidden by one the other way.
      const mengalir = akun.alirNaik + akun.alirTurun;
      return { ronde: { ronde, win, t1, t2, pos }, mengalir, tertunda: game.tertunda(), koin, arus: arus.length };
    }, detik);
  const tungguKoin = () =>
    expect
      .poll(async () => (await main(0)).koin, SABAR)
      .toEqual({ naik: hujan.koinTim.maju, turun: hujan.koinTim.mundur });
  // Steps that flowed under versions already left. Each version keeps its own books, so the sum
  // over the whole live has to be carried here.
  let sudahMengalir = 0;

  /** In mid-push, with gifts on their way before and after the new rules. */
  async function pindah(versi: VersiTangga, aturan: Rekam) {
    await tungguKoin();
    const sebelum = await main(2);
    // With more than four pushes still running, the switch truly falls in the middle of them.
    expect(sebelum.arus).toBeGreaterThan(4);
    // Nothing is played between this reading and the switch, so it is the old version's final sum.
    sudahMengalir += sebelum.mengalir;
    await hujani(hujan.jumlah() + 150);
    await live.ubahAturan({ ...aturan, versi });
    await Promise.all([hujani(hujan.jumlah() + 150), live.tungguVersi(versi)]);
    await tungguKoin();
    // The round kept by the version being left must be gone from storage, or it could be taken up
    // again on a later return.
    const kunciLama = versi === 'lama' ? 'sv.tangga.melayang.ronde' : 'sv.tangga.ronde';
    expect(await hal.evaluate((kunci) => localStorage.getItem(kunci), kunciLama)).toBeNull();
    return [sebelum.ronde, (await main(0)).ronde];
  }

  await hal.waitForFunction(() => (SV as PeganganTangga).game.S.A.puncak === 3000);
  // Brings the live to round 2 with one win, so that the switches have more than starting values
  // to carry over.
  await live.menang();
  await hal.evaluate(() => {
    const { inti } = (SV as PeganganTangga).game;
    inti.ke(2400);
    inti.setTembok(1, 1200);
  });
  await hujani(300);
  await main(2);
  layanan.putuskan();
  await hujani(600);
  const [lama, melayang] = await pindah('melayang', { puncak: 5000, hpTembok: 8000 });
  // The wall that was set to 1200 keeps its damage, while the untouched one rises from 5000 to the
  // new 8000. Round, win and position stay as they were.
  expect(melayang).toEqual({ ronde: 2, win: 1, t1: 1200, t2: 8000, pos: lama.pos });

  await main(2);
  await Promise.all([hujani(1300), live.muatUlang({ mendadak: true })]);
  const [sebelum, sesudah] = await pindah('lama', { puncak: 4000, bawah: 2000 });
  // On the way back hpTembok is left alone, so the whole round has to be the same. The host stands
  // above the new bawah of 2000, so that rule has no cause to move him.
  expect(sesudah).toEqual(sebelum);
  expect(sesudah.pos).toBeGreaterThan(2000);

  await main(1);
  await Promise.all([hujani(2000), live.muatUlang({})]);
  await tungguKoin();
  const { mengalir, tertunda } = await main(1);
  // What flowed before the switches, what has flowed since and what still waits must together be
  // the steps of the whole rain. Fractions may differ by less than 0.0005.
  expect(sudahMengalir + mengalir + tertunda).toBeCloseTo(tanggaTim(hujan, 'maju') + tanggaTim(hujan, 'mundur'), 3);
  const stats = { gifts: hujan.jumlah(), koin: hujan.koinTim.maju + hujan.koinTim.mundur };
  expect(await live.kalahLaluAkhiri()).toMatchObject({ stats, rounds: 2, hostScore: { host: 1, viewers: 1 } });
  expect(live.masalah).toEqual([]);
});
