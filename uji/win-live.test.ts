import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { HudTanjakan } from '../sv-game/tanjakan/tipe';
import { buatKlien } from './klien';
import { layananSementara } from './layanan-sementara';
import { buatPenyimpanan } from './penyimpanan';

const diam = () => {};

/** The page of Lereng Berani without its picture, in a live that runs. */
async function bukaHalaman(asal: string, tiket: string, localStorage: object) {
  vi.resetModules();
  const pendengar = { addEventListener: diam, removeEventListener: diam };
  const halaman = {
    ...pendengar,
    location: { origin: asal, search: '', hash: `#t=${tiket}`, pathname: '/game/' },
    document: { ...pendengar, querySelectorAll: () => [] },
    ...{ window: globalThis, history: { replaceState: diam }, requestAnimationFrame: diam, WebSocket },
    ...{ localStorage, sessionStorage: buatPenyimpanan() },
    // There is no picture to watch over, and the watch would outlive the test.
    __svLaporGalat: true,
  };
  for (const [nama, isi] of Object.entries(halaman)) vi.stubGlobal(nama, isi);
  const { buatInti } = await import('../sv-game/tanjakan/inti/bantu-uji');
  const { bungkusHud, sambungkanTanjakan } = await import('../sv-game/tanjakan/sambungkan');
  const uji = buatInti({}, { demo: false });
  const hud = { toast: diam, sorot: diam, splash: diam, setOverlay: diam } as Partial<HudTanjakan> as HudTanjakan;
  const opsi = { game: uji.inti, bungkus: bungkusHud(hud), bus: uji.bus, demo: false, q: new URLSearchParams() };
  const { sambungan } = sambungkanTanjakan({ ...opsi, loop: { fps: 60 } as never });
  onTestFinished(() => sambungan?.tutup());
  const sesi = () => sambungan?.keadaan().sesi;
  await expect.poll(sesi).not.toBe('');
  /** The state after a few more frames. */
  function kini() {
    uji.main(0.1);
    return { ...uji.S };
  }
  return {
    ...uji,
    kini,
    sesi,
    tutup: () => sambungan?.tutup(),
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
  const buka = () => bukaHalaman(asal, tiket, penyimpanan);
  const halaman = await buka();
  halaman.inti.winManual(9);
  await expect.poll(() => halaman.kini().fase).toBe('main');
  const user = { id: 'sari', name: 'Sari' };
  const giftWin = () =>
    klien.acara(
      { t: 'chat', text: 'maju', user, msgId: '1' },
      { t: 'gift', gift: 'Besar', giftId: 987654, unit: 1500, repeat: 1, end: true, user, msgId: '2' },
    );
  return { klien, sesi, penyimpanan, buka, halaman, giftWin };
}

test('a WIN gift that waits for the end of the live’s last result counts for the next live', async () => {
  const { klien, sesi, halaman, giftWin } = await mulai();
  halaman.inti.akhiri('menang');
  await giftWin();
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
  kedua.main(1);
  expect([kedua.S.win, kedua.winTersimpan()]).toEqual([10, 10]);
  await expect.poll(() => kedua.kini().fase).toBe('main');
  kedua.inti.akhiri('kalah');
  expect([kedua.S.win, kedua.winTersimpan()]).toEqual([9, 10]);
});

test('a change by hand is kept at once, as no later page is told of it', async () => {
  const { klien, halaman, penyimpanan } = await mulai();
  const tulis = vi.spyOn(penyimpanan, 'setItem');
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => halaman.S.win, { interval: 5 }).toBe(10);
  expect(tulis.mock.calls.findLast(([kunci]) => kunci.includes('win.live'))?.[1]).toContain('"win":10');
});

test('the window that is left when the one that counts has closed goes on from its WIN', async () => {
  const { klien, buka, halaman } = await mulai();
  const kedua = await buka();
  await expect.poll(() => kedua.kini().fase).toBe('main');
  kedua.inti.akhiri('kalah');
  halaman.inti.akhiri('menang');
  await new Promise((lanjut) => setTimeout(lanjut, 1500));
  expect([halaman.S.win, kedua.S.win]).toEqual([10, 8]);
  halaman.tutup();
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => kedua.S.win).toBe(9);
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 16_000);
  onTestFinished(() => void vi.restoreAllMocks());
  await expect.poll(() => kedua.S.win, { timeout: 5000 }).toBe(11);
  expect(kedua.winTersimpan()).toBe(11);
  // A page that starts while the one that counts is silent, as it loads, goes on from the stored WIN, too.
  kedua.tutup();
  vi.mocked(Date.now).mockImplementation(() => now() + 40_000);
  const ketiga = await buka();
  await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'tambah' });
  await expect.poll(() => ketiga.S.win).toBe(12);
  expect(ketiga.winTersimpan()).toBe(12);
});
