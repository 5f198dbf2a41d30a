/*
 * Checks what the shared settings document does when edits, loads, failed saves and a change of
 * account overlap in time. The set-up installs a fake service for one path, signs in, opens a
 * first page and waits for its load, after which each test moves fake time by hand. A further page
 * gets the same document, because dokumenRoblox keeps one per GAME, but starts a load of its own.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { modulLari } from '../../../sv-game/shared/roblox';
import { bukaDuniaKontrol, type Permintaan } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const JALUR = '/v1/games/lari/settings';
/**
 * Enough for several saves in a row: their delays of 500, 250, 125 ms and so on add up to less
 * than one second.
 */
const selesai = () => vi.advanceTimersByTimeAsync(10_000);

/** A service at which each save takes less time than the one before, and a load takes none. */
async function buka() {
  const layanan = { settings: modulLari.clean(), rusak: false };
  let lama = 1000;
  const dunia = bukaDuniaKontrol({
    [`GET ${JALUR}`]: () => (layanan.rusak ? [500, {}] : layanan),
    [`PUT ${JALUR}`]: async ({ body }: Permintaan) => {
      // Halved before use, so the first save takes 500 ms and the second 250. Sent side by side,
      // the older save would finish last and overwrite the newer one.
      lama /= 2;
      await new Promise((lanjut) => setTimeout(lanjut, lama));
      // Read after the wait, so a save fails or succeeds by the state at its end, not at its
      // start.
      if (layanan.rusak) return [500, {}];
      layanan.settings = body.settings;
      return body;
    },
  });
  const token = await import('../../inti/api/token');
  token.simpanToken({ access: 'a' });
  const { dokumenRoblox } = await import('./dokumen');
  const { ambilKeadaan, pantauKeadaan } = await import('../../inti/toko');
  const toast = new Set<string>();
  // A set, so the same message shown for several failed attempts counts once.
  pantauKeadaan(({ toasts }) => toasts.map(({ text }) => toast.add(text)));
  function halaman() {
    const dok = dokumenRoblox(modulLari)();
    const atur = (isi: object) => dok.ubah((kini) => modulLari.clean({ ...kini, aturan: { ...kini.aturan, ...isi } }));
    return { ...dok, atur, keadaan: () => ambilKeadaan().lari, dimuat: dok.muat() };
  }
  const pertama = halaman();
  await pertama.dimuat;
  return { ...dunia, layanan, token, toast, halaman, pantauKeadaan, pertama };
}

it('keeps the newest edit on screen and in the service, and lets the next page load only that', async () => {
  const { pertama, halaman, layanan, pantauKeadaan } = await buka();
  const tampil = new Set<string>();
  pantauKeadaan(({ lari }) => tampil.add(`${modulLari.clean(lari?.data).aturan.lobi} ${lari?.simpan}`));
  for (const lobi of [30, 40, 500]) pertama.atur({ lobi });
  const kedua = halaman();
  await selesai();
  // 500 is cut to 120 by clean. There is no "30 tersimpan", since newer edits were still waiting
  // when that save ended.
  expect([...tampil]).toEqual(['30 menyimpan', '40 menyimpan', '120 menyimpan', '120 tersimpan']);
  kedua.atur({ likeTiap: 3 });
  await selesai();
  expect(layanan.settings.aturan).toMatchObject({ lobi: 120, likeTiap: 3 });
});

it('lets no load come between two edits: the later one would be made on the document without the first', async () => {
  const { pertama, layanan } = await buka();
  pertama.atur({ lobi: 30 });
  void pertama.muat();
  pertama.atur({ likeTiap: 3 });
  await vi.advanceTimersByTimeAsync(600);
  pertama.atur({ lobi: 40 });
  await selesai();
  expect(layanan.settings.aturan).toMatchObject({ lobi: 40, likeTiap: 3 });
});

it('keeps an edit whose save failed, and the next page saves it with its own', async () => {
  const { pertama, halaman, layanan, toast } = await buka();
  layanan.rusak = true;
  pertama.atur({ lobi: 30 });
  await selesai();
  expect([...toast]).toEqual([expect.stringMatching(/^Gagal menyimpan: ./)]);
  layanan.rusak = false;
  const kedua = halaman();
  await kedua.dimuat;
  expect(kedua.keadaan()).toMatchObject({ simpan: 'gagal', data: { aturan: { lobi: 30 } } });
  kedua.atur({ likeTiap: 3 });
  await selesai();
  expect(layanan.settings.aturan).toMatchObject({ lobi: 30, likeTiap: 3 });
});

it('leaves the newest edit in the service when the one before it, which failed, is due to go out again', async () => {
  const { pertama, layanan } = await buka();
  layanan.rusak = true;
  pertama.atur({ lobi: 30 });
  await vi.advanceTimersByTimeAsync(15_400);
  layanan.rusak = false;
  pertama.atur({ lobi: 40 });
  await selesai();
  // The service keeps the body that arrives last, so a repeat of 30 sent after 40 would show here.
  expect(layanan.settings.aturan.lobi).toBe(40);
});

it('sends no waiting save to the account that signs in next', async () => {
  const { pertama, token, apa } = await buka();
  pertama.atur({ lobi: 30 });
  pertama.atur({ lobi: 40 });
  // Shorter than the 500 ms of the first save, so 30 is still under way and 40 still waits when
  // the account changes.
  await vi.advanceTimersByTimeAsync(10);
  token.hapusToken();
  token.simpanToken({ access: 'b' });
  await selesai();
  expect(apa()).toEqual([`GET ${JALUR}`, `PUT ${JALUR}`]);
});
