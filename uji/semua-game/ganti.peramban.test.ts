/*
 * Plays lives whose rules change while pushes are pending, and checks that no push is lost or
 * counted twice. The first test runs mainkan two times per game with the same gifts, once left
 * alone and once with the changes from BARIS and two other windows, then compares results, podium
 * and report. mirip loosens that comparison where a change may shift a value. The second test
 * breaks off a page load, reopens the window and asks sisaDorongan whether the push is still
 * there.
 */
import type { Frame } from 'playwright-core';
import { expect, inject, it, onTestFinished } from 'vitest';
import { adalahRekam, keRekam, type Rekam } from '../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../sv-game/shared/tim';
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import { bukaHalamanLive } from '../halaman-live';
import { buatKlien } from '../klien';
import { layananSementara } from '../layanan-sementara';
import { muatBaris } from '../live-baris';
import { halamanDari } from '../teruskan';

// The streamer changes view, version or mode while pushes are on their way, and has other windows open. The live ends like
// one that nobody disturbed.

const SABAR = { timeout: 120_000, interval: 50 };
const PENONTON: Record<Tim, [nama: string, koin: number]> = { maju: ['Ani', 45], mundur: ['Budi', 30] };

/**
 * sudah is run inside the page by waitForFunction, so it may use page globals only and nothing
 * from this module.
 */
interface Ganti {
  aturan: Rekam;
  /** In the page: whether it has followed. */
  sudah(): unknown;
}

/** Metres, steps or pushes that are still to come, which every game here can tell. */
type Sisa = { tertunda(): number | Record<Tim, number> };
type PeganganSisa = { game: Sisa; inti?: Sisa };
type Pegangan = PeganganTanjakan & { poles?: { on: boolean }; klasik?: { on: boolean } };

/** The games with the rules of their live, and what the streamer changes one after another, back to where it began. */
const BARIS: Record<string, [aturan: Rekam, ganti: Ganti[]]> = {
  'tanjakan-3d': [
    { tampilan: '3d', versi: 'poles', versiPilih: 'baru', panjangArena: 10_000, meterKoin: 10 },
    [
      { aturan: { tampilan: '2.5d' }, sudah: () => (globalThis.SV as Pegangan | undefined)?.poles?.on },
      { aturan: { versiPilih: 'klasik' }, sudah: () => (globalThis.SV as Pegangan | undefined)?.klasik?.on },
      { aturan: { versiPilih: '2d' }, sudah: () => (globalThis.SV as Pegangan | undefined)?.mesin === '2d' },
      {
        aturan: { tampilan: '3d', versiPilih: 'baru' },
        sudah: () => (globalThis.SV as Pegangan | undefined)?.mesin === '3d',
      },
    ],
  ],
  'tangga-klasik': [
    { puncak: 3000 },
    [
      { aturan: { versi: 'melayang' }, sudah: () => location.search.includes('versi=melayang') },
      { aturan: { versi: 'lama' }, sudah: () => location.search.includes('versi=lama') },
    ],
  ],
  ...Object.fromEntries(
    ['kualibelanga', 'pacu3'].map((nama) => [
      nama,
      [
        { durasi: 600, hostKuat: 0 },
        [
          { aturan: { cara: 'duakubu' }, sudah: () => location.search.includes('cara=duakubu') },
          { aturan: { cara: 'lama' }, sudah: () => location.search.includes('cara=lama') },
        ],
      ],
    ]),
  ),
};

/**
 * Gives one number for both teams: an answer of { maju: 45, mundur: 30 } becomes 75, while a plain
 * number stays as it is. A page without inti is asked through game.
 */
const sisaDorongan = (hal: Frame) =>
  hal.evaluate(() => {
    const { game, inti = game } = SV as unknown as PeganganSisa;
    const n = inti.tertunda();
    return typeof n === 'number' ? n : n.maju + n.mundur;
  });

/** What the viewers and the streamer have of a live in the end. */
async function mainkan(nama: string, diganggu: boolean) {
  const baris = await muatBaris(nama);
  const [aturan, ganti] = BARIS[nama];
  const { asal } = await layananSementara(halamanDari(process.env.SORVANI_HALAMAN ?? inject('alamat')));
  const klien = await buatKlien(asal);
  const alamat = `/v1/games/${baris.game}/settings`;
  const bawaan = (await klien.panggil('GET', alamat)).isi.settings;
  const settings = baris.setelan?.(bawaan) ?? bawaan;
  // Rules pile up in settings: klasik is saved with tampilan still at 2.5d, which is why the last
  // change of tanjakan-3d names both tampilan and versiPilih to get back to its start.
  async function ubah(aturan: Rekam) {
    settings.aturan = { ...keRekam(settings.aturan), ...aturan };
    expect((await klien.panggil('PUT', alamat, { settings })).status).toBe(200);
  }
  await ubah(aturan);
  const { sesi, tiket } = await klien.mulaiLive(baris.game);
  // The phone's app, which shows the game's page.
  const aplikasi = klien.kontrol({ device: { hp: true } });
  onTestFinished(aplikasi.tutup);
  const live = await bukaHalamanLive(baris, asal, tiket);
  const { hal } = live;

  /** A window on the PC and one on a tablet are in rounds of their own. */
  async function bukaLainnya() {
    const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
    const tablet = await buatKlien(asal);
    const tiketTablet = (await tablet.panggil('POST', `/v1/sessions/${sesi}/tiket`)).isi.tiket;
    return [tokenJendela, tiketTablet].map((token) => klien.game(token));
  }
  const lainnya = diganggu ? await bukaLainnya() : [];
  // Both windows report a lost round 7 with win −7, so a leak into the session would show in the
  // check of win further down.
  function mainLainnya() {
    for (const jendela of lainnya) {
      jendela.kirim({ t: 'tn_status', fase: 'main', ronde: 7, win: -7, fps: 60 });
      jendela.kirim({ t: 'tn_hasil', hasil: 'kalah', ronde: 7, win: -7 });
    }
  }

  const dari = (name: string) => ({ id: name, handle: name, name });
  let nomor = 0;
  // Each call sends one gift per team and waits until aksi has grown by exactly that many. msgId
  // runs on through the whole live (g1 and g2, then g3 and g4), so no gift shares its id with an
  // earlier one.
  async function beri() {
    mainLainnya();
    const sudah = live.aksi.size;
    const gift = DAFTAR_TIM.map((tim) => {
      const [siapa, unit] = PENONTON[tim];
      return { t: 'gift', user: dari(siapa), gift: 'Hadiah', unit, repeat: 1, end: true, msgId: `g${++nomor}` };
    });
    await klien.acara(...gift);
    await expect.poll(() => live.aksi.size, SABAR).toBe(sudah + gift.length);
    await live.main(1);
  }

  // The comments name a team for both viewers before the first gift, since the gifts themselves
  // carry none.
  await klien.acara(...DAFTAR_TIM.map((tim) => ({ t: 'chat', user: dari(PENONTON[tim][0]), text: baris.kata[tim] })));
  await live.main(6);
  for (const { aturan, sudah } of ganti) {
    await beri();
    // The undisturbed live skips the change but not the gift, so both lives give the same: with
    // four changes and the last call of beri, tanjakan-3d gets 5 × 45 = 225 coins for maju and 5 ×
    // 30 = 150 for mundur.
    if (!diganggu) continue;
    // Two changes keep their distance, for which nobody needs to wait here.
    await hal.evaluate(() => {
      for (const kunci of Object.keys(sessionStorage)) if (kunci.includes('pindah')) sessionStorage.removeItem(kunci);
    });
    await ubah(aturan);
    // Without this wait the next change could overtake this one, and a version would go untested.
    await hal.waitForFunction(sudah, null, SABAR);
    await live.ikuti(sesi);
  }
  await beri();
  const sisa = () => sisaDorongan(hal);
  // Shows that pushes are still waiting after the last change; otherwise the wait for zero below
  // could pass without testing anything.
  expect(await sisa()).toBeGreaterThan(0);
  await expect
    .poll(async () => {
      await live.main(5);
      return sisa();
    }, SABAR)
    .toBe(0);
  await expect
    .poll(async () => {
      // The ending is repeated until the podium shows up. Exactly one may come: two would never
      // match.
      await hal.evaluate(baris.akhiri);
      await live.main(1);
      return live.podium.length;
    }, SABAR)
    .toBe(1);
  const { win } = live.hasil[0] as { win: number };
  // What every device of the streamer shows.
  await expect.poll(async () => (await klien.panggil('GET', '/v1/me')).isi.session.game.win, SABAR).toBe(win);
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  const { summary } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
  expect(live.masalah).toEqual([]);
  const { durationS, aksiSering, ...laporan } = summary;
  return { hasil: live.hasil, podium: live.podium, laporan };
}

/** Of a push that was already at work, the first metres stay in the race that was left. */
const MEDAN_METER = ['m', 'meter', 'gap'];
/**
 * Turns the undisturbed result into a pattern. A precision of −2 allows a distance below 10² / 2 =
 * 50, so an m of 2250 accepts 2201 but not 2200. A zero is not loosened and must be met exactly.
 */
const mirip = (isi: unknown): unknown => {
  if (Array.isArray(isi)) return isi.map(mirip);
  if (!adalahRekam(isi)) return isi;
  const medan = Object.entries(isi).map(([kunci, nilai]) => {
    if (kunci === 'durasi') return [kunci, expect.any(Number)];
    return [kunci, MEDAN_METER.includes(kunci) && nilai ? expect.closeTo(Number(nilai), -2) : mirip(nilai)];
  });
  return Object.fromEntries(medan);
};

it.for(Object.keys(BARIS))(
  '%s, changed in mid-push beside other windows, ends like a live that nobody disturbed',
  { timeout: 600_000, retry: 0 },
  async (nama) => {
    const utuh = await mainkan(nama, false);
    const diganggu = await mainkan(nama, true);
    expect(diganggu).toEqual(mirip(utuh));
  },
);

// The views of Lereng Berani read each other's rounds.
it.for(Object.keys(BARIS).filter((nama) => nama !== 'tanjakan-3d'))(
  '%s loses no push when its window on a PC is closed while it loads what was changed',
  { timeout: 400_000 },
  async (nama) => {
    const baris = await muatBaris(nama);
    const [aturan, [ganti]] = BARIS[nama];
    const { asal } = await layananSementara(halamanDari(process.env.SORVANI_HALAMAN ?? inject('alamat')));
    const klien = await buatKlien(asal);
    const alamat = `/v1/games/${baris.game}/settings`;
    const { settings } = (await klien.panggil('GET', alamat)).isi;
    const ubah = (baru: Rekam) =>
      klien.panggil('PUT', alamat, { settings: { ...settings, aturan: { ...settings.aturan, ...aturan, ...baru } } });
    await ubah({});
    const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
    await klien.mulaiLive(baris.game, 'pc');
    const live = await bukaHalamanLive({ ...baris, query: '' }, asal, tokenJendela, true);
    const { hal } = live;
    const user = { id: 'Ani', handle: 'Ani', name: 'Ani' };
    await klien.acara(
      { t: 'chat', user, text: baris.kata.maju },
      { t: 'gift', user, gift: 'Hadiah', unit: 45, repeat: 1, end: true },
    );
    // The copy for the next window has the gift.
    await hal.waitForFunction(
      (kunci) => {
        // The copy's isi holds a JSON string for each key, so it is parsed a second time. The
        // check that wseq is set keeps the wait from ending while both sides are still undefined.
        const { wseq } = SV?.link?.keadaan() ?? {};
        const salinan = Object.keys(localStorage).find((nama) => nama.startsWith('sv.warisan.'));
        const { isi } = JSON.parse(localStorage.getItem(salinan ?? '') ?? '{}');
        return wseq && JSON.parse(isi?.[kunci] ?? '{}').wseq === wseq;
      },
      `sv.wseq.${baris.game}`,
      SABAR,
    );
    // Listening and the one-time abort are both set up before the rules are saved, because the
    // page may navigate at once. Only the first load is broken off, so bukaLagi can load the page
    // again.
    const muat = hal.page().waitForRequest((minta) => minta.isNavigationRequest(), SABAR);
    await hal.page().route(/\/game\/index.html/, (rute) => rute.abort('aborted'), { times: 1 });
    await ubah(ganti.aturan);
    await muat;
    await live.bukaLagi();
    // The only gift went out before the load was broken off, so a rest above zero means that its
    // push reached the reopened window.
    expect(await sisaDorongan(hal)).toBeGreaterThan(0);
  },
);
