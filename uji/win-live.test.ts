/*
 * Checks that the WIN count is neither lost nor counted twice when pages of a live open, hide,
 * close or follow one another. The tests begin with mulai, which leaves a round running at WIN 9;
 * from there a gift, a change by hand or a won round adds 1 and a lost round takes 1. Events go
 * from klien through the service to the open pages, where a gift can wait until the test steps the
 * game with main or kini. Pages of one test share localStorage and the stubbed globals, but have
 * modules, game and screen state of their own.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Penyimpanan } from '../sv-game/runtime/penyimpanan';
import type { HudTanjakan } from '../sv-game/tanjakan/tipe';
import { buatKlien } from './klien';
import { layananSementara } from './layanan-sementara';
import { buatPenyimpanan } from './penyimpanan';

const diam = () => {};
/**
 * Taken before the stubs replace it: the page's setInterval calls this one, and would call itself
 * without end if it looked up the global.
 */
const { setInterval: ulangi } = globalThis;

/** The page of Lereng Berani without its picture, in a live that runs. */
async function bukaHalaman(asal: string, tiket: string, localStorage: Penyimpanan) {
  // The imports below then load anew, so two pages in one test share no module state, as two real
  // windows would not.
  vi.resetModules();
  const pendengar = { addEventListener: diam, removeEventListener: diam };
  const layar = { hidden: false };
  const halaman = {
    ...pendengar,
    // The pages share one document: at its own turn each is as its screen says.
    setInterval: (fungsi: () => void, ms: number) => ulangi(() => fungsi.call(Object.assign(document, layar)), ms),
    location: { origin: asal, search: '', hash: `#t=${tiket}`, pathname: '/game/' },
    document: { ...pendengar, querySelectorAll: () => [] },
    ...{ window: globalThis, history: { replaceState: diam }, requestAnimationFrame: diam, WebSocket },
    ...{ localStorage, sessionStorage: buatPenyimpanan() },
    // There is no picture to watch over, and the watch would outlive the test.
    __svLaporGalat: true,
  };
  // Set before the imports, so that whatever a module reads as it loads is already there. A later
  // page's stubs replace these for the earlier pages, too.
  for (const [nama, isi] of Object.entries(halaman)) vi.stubGlobal(nama, isi);
  const { buatInti } = await import('../sv-game/tanjakan/inti/bantu-uji');
  const { bungkusHud, sambungkanTanjakan } = await import('../sv-game/tanjakan/sambungkan');
  const uji = buatInti({}, { demo: false });
  const hud = { toast: diam, sorot: diam, splash: diam, setOverlay: diam } as Partial<HudTanjakan> as HudTanjakan;
  const opsi = { game: uji.inti, bungkus: bungkusHud(hud), bus: uji.bus, demo: false, q: new URLSearchParams() };
  const { sambungan } = sambungkanTanjakan({ ...opsi, loop: { fps: 60 } as never });
  // Such hooks run in reverse order, so this one closes the page before the hook of mulai takes
  // its globals away.
  onTestFinished(() => sambungan?.tutup());
  const sesi = () => sambungan?.keadaan().sesi;
  await expect.poll(sesi).not.toBe('');
  /** The state after a few more frames. */
  function kini() {
    // Steps the game at each call, so polling kini lets a waiting gift be counted, while polling
    // S.win only watches.
    uji.main(0.1);
    return { ...uji.S };
  }
  return {
    ...uji,
    layar,
    kini,
    /** A slow machine asks a few times only, so the countdown is over by the first answer after the rules have come. */
    bermain: () => expect.poll(() => [uji.mulai(), uji.S.fase][1]).toBe('main'),
    sesi,
    tutup: () => sambungan?.tutup(),
    // Starts another game and reads its WIN: what a page opened now would begin with, which may
    // differ from what this one shows.
    winTersimpan: () => buatInti({}, { demo: false }).S.win,
  };
}

async function mulai() {
  const { asal } = await layananSementara();
  // The pages are closed before.
  onTestFinished(() => void vi.unstubAllGlobals());
  const klien = await buatKlien(asal);
  const { sesi, tiket } = await klien.mulaiLive();
  const penyimpanan = buatPenyimpanan();
  // Without a ticket the page joins the first live; with one, another live on the same storage.
  const buka = (milik = tiket) => bukaHalaman(asal, milik, penyimpanan);
  const halaman = await buka();
  halaman.inti.winManual(9);
  await halaman.bermain();
  const user = { id: 'sari', name: 'Sari' };
  const giftWin = (msgId = '2') =>
    klien.acara(
      { t: 'chat', text: 'maju', user, msgId: '1' },
      { t: 'gift', gift: 'Besar', giftId: 987654, unit: 1500, repeat: 1, end: true, user, msgId },
    );
  return { klien, sesi, penyimpanan, buka, halaman, giftWin };
}

test('a WIN gift that waits for the end of the live’s last result counts for the next live', async () => {
  const { klien, sesi, halaman, giftWin } = await mulai();
  // The won round makes 9 into 10; the gift has to wait until main(12) has stepped past the
  // result, and makes it 11.
  halaman.inti.akhiri('menang');
  await giftWin();
  // The live may end only once the gift has reached the page, or there would be nothing waiting to
  // carry over.
  await expect.poll(() => halaman.bus.total).toBe(1);
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  await expect.poll(halaman.sesi).toBe('');
  halaman.main(12);
  expect([halaman.S.win, halaman.winTersimpan()]).toEqual([11, 11]);
});

test('a window that opens later does not count a WIN gift again, and its rounds leave the stored WIN alone', async () => {
  const { buka, halaman, giftWin } = await mulai();
  await giftWin();
  await expect.poll(() => halaman.kini().win).toBe(10);
  // A snapshot comes once a second.
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  const kedua = await buka();
  await new Promise((lanjut) => setTimeout(lanjut, 500));
  // A gift told again would be counted in these frames and show as 11.
  kedua.main(1);
  expect([kedua.S.win, kedua.winTersimpan()]).toEqual([10, 10]);
  await kedua.bermain();
  // The loss takes this window from 10 to 9, while the stored 10 belongs to the window that
  // counts.
  kedua.inti.akhiri('kalah');
  expect([kedua.S.win, kedua.winTersimpan()]).toEqual([9, 10]);
});

test('a window that opens amid a run of WIN gifts counts those that came since the one before it closed', async () => {
  const { buka, halaman, giftWin } = await mulai();
  await giftWin();
  await expect.poll(() => halaman.kini().win).toBe(10);
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  halaman.tutup();
  await giftWin('3');
  // From then on the service's messages are late, and those that are alike come as one.
  await new Promise((lanjut) => setTimeout(lanjut, 2100));
  const kedua = await buka();
  // The stored 10 and gift 3 make 11; counting the first gift again would make 12.
  await expect.poll(() => kedua.kini().win).toBe(11);
});

test('a change by hand is kept at once, as no later page is told of it', async () => {
  const { klien, halaman, penyimpanan } = await mulai();
  const tulis = vi.spyOn(penyimpanan, 'setItem');
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  // Asked every 5 ms, so a save that came noticeably after the change would be missing in the next
  // line.
  await expect.poll(() => halaman.S.win, { interval: 5 }).toBe(10);
  expect(tulis.mock.calls.findLast(([kunci]) => kunci.includes('win.live'))?.[1]).toContain('"win":10');
});

test('a change by hand counts in the next live, though this one’s window was closed before its end', async () => {
  const { klien, sesi, buka, halaman, giftWin } = await mulai();
  await giftWin();
  await expect.poll(() => halaman.kini().win).toBe(10);
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  halaman.tutup();
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  // The real now is kept first, as the mock calls it. Only the clock jumps 16 seconds ahead;
  // timers keep their pace.
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  const { tiket } = await klien.mulaiLive();
  const berikut = await buka(tiket);
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => berikut.S.win).toBe(11);
});

test('a WIN gift that waits in the window that is left has counted with the one that closes', async () => {
  const { buka, halaman, giftWin } = await mulai();
  const kedua = await buka();
  await kedua.bermain();
  kedua.inti.akhiri('kalah');
  await giftWin();
  await expect.poll(() => halaman.kini().win).toBe(10);
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  halaman.tutup();
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  // Its lost round had left 8 here. It takes over the stored 10 less the gift still waiting in it,
  // so 9; the gift then brings it to 10, not 11.
  await expect.poll(() => kedua.S.win).toBe(9);
  kedua.main(12);
  expect([kedua.S.win, kedua.winTersimpan()]).toEqual([10, 10]);
});

test('a WIN gift that waits in a hidden window has counted with the one that was shown meanwhile', async () => {
  const { klien, buka, halaman, giftWin } = await mulai();
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => halaman.S.win).toBe(10);
  const kedua = await buka();
  await kedua.bermain();
  halaman.inti.akhiri('menang');
  // Reaches the shared document through the page's own setInterval, so the other window stays
  // visible.
  halaman.layar.hidden = true;
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  await expect.poll(() => kedua.S.win).toBe(11);
  await giftWin();
  await expect.poll(() => kedua.kini().win).toBe(12);
  kedua.inti.akhiri('menang');
  // The gift must be waiting here before the window shows again, as the WIN it takes over depends
  // on that.
  await expect.poll(() => halaman.S.antreBus.length).toBe(1);
  halaman.layar.hidden = false;
  // The other window has reached 13 with its gift and won round; less the gift waiting here that
  // is 12, and main(12) adds it.
  await expect.poll(() => halaman.S.win).toBe(12);
  halaman.main(12);
  expect([halaman.S.win, halaman.winTersimpan()]).toEqual([13, 13]);
});

test('a WIN gift right before the window that counts closes is counted once', async () => {
  const { buka, halaman, giftWin } = await mulai();
  const kedua = await buka();
  await kedua.bermain();
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  await giftWin();
  // Both windows must hold the gift; the second has stepped no frame since, so there it is still
  // uncounted.
  await expect.poll(() => Math.min(halaman.bus.total, kedua.bus.total)).toBe(1);
  expect(halaman.kini().win).toBe(10);
  halaman.tutup();
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  // The one step of kini would add a gift still waiting, giving 11.
  expect([kedua.kini().win, kedua.winTersimpan()]).toEqual([10, 10]);
});

test('a game that stores no WIN goes on from its own when the window that counts has closed', async () => {
  const { buka, halaman } = await mulai();
  const kedua = await buka();
  await kedua.bermain();
  // Changes this one game only, before the other window closes, so that at the takeover it has no
  // stored WIN to read.
  Object.assign(kedua.inti, { bacaSimpan: undefined });
  halaman.tutup();
  await new Promise((lanjut) => setTimeout(lanjut, 2500));
  kedua.inti.akhiri('menang');
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  expect(kedua.S.win).toBe(10);
});

test('the window that is left when the one that counts has closed goes on from its WIN', async () => {
  const { klien, buka, halaman } = await mulai();
  const kedua = await buka();
  await kedua.bermain();
  kedua.inti.akhiri('kalah');
  halaman.inti.akhiri('menang');
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  expect([halaman.S.win, kedua.S.win]).toEqual([10, 8]);
  halaman.tutup();
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  // Until the clock jumps, the window goes on from its own 8, so the change by hand gives 9.
  await expect.poll(() => kedua.S.win).toBe(9);
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  // The closed window's 10 and the change made since give 11: the change is kept, the window's own
  // loss is not.
  await expect.poll(() => kedua.S.win, { timeout: 5000 }).toBe(11);
  expect(kedua.winTersimpan()).toBe(11);
  // A page that starts while the one that counts is silent, as it loads, goes on from the stored WIN, too.
  kedua.tutup();
  // Counted from the real time again, so 40 seconds ahead in all, not 56.
  vi.mocked(Date.now).mockImplementation(() => now() + 40_000);
  const ketiga = await buka();
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => ketiga.S.win).toBe(12);
  expect(ketiga.winTersimpan()).toBe(12);
});
