/*
 * Tests serious mode, with its waits, time limit and handover between pages, and the skip and
 * sweep actions. buka() fills the store with settings and replaces the methods of kendaliAksi with
 * stubs, so no real run is paused or stopped here. Results therefore show in the store's serius
 * state, in the newest log line and in the arguments the stubs received. Time is faked and moves
 * only when a test advances it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { ItemAntrean } from '../../inti/toko/keadaan';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function buka(perlawanan: object, jalan: Partial<ItemAntrean>[] = []) {
  bukaDuniaKontrol();
  const toko = await import('../../inti/toko');
  const serius = await import('./serius');
  const { kendaliAksi } = await import('../kendali');
  const items = jalan as ItemAntrean[];
  // The stubs are put into the shared object itself, so the modules that imported it call them
  // too. Their fixed results, 2 paused and 4 thrown away, return in the log texts below.
  Object.assign(kendaliAksi, {
    jeda: vi.fn(() => 2),
    hentikan: vi.fn((saring: (item: ItemAntrean) => boolean) => ({
      stopped: items.filter(saring),
      kept: items.filter((item) => !saring(item)),
    })),
    buang: vi.fn(() => 4),
  });
  // The live game has its own entry in perlawananGames, which wins over the general one: a game
  // that sets serius gets neither "paksa" nor the limit of one minute.
  toko.ubahKeadaan({
    live: { on: true, startedAt: 1, game: 'tanjakan' },
    docs: {
      aksi: {
        state: 'siap',
        data: {
          v: 1,
          actions: [],
          points: [],
          perlawanan: { serius: { saat: 'paksa', maks: { on: true, menit: 1 } } },
          perlawananGames: { tanjakan: perlawanan },
        },
      },
    },
  });
  const log = () => toko.ambilKeadaan().aksiLog[0]?.text;
  return { ...toko, ...serius, kendaliAksi, log };
}

it('holds viewers to the waits of the live game, and never the streamer', async () => {
  const { log, matikanSerius, nyalakanSerius } = await buka({
    serius: { minAktif: { on: true, detik: 60 }, jedaUlang: { on: true, detik: 30 } },
  });
  expect(nyalakanSerius({ by: 'Budi', gift: { name: 'Rose' } })).toEqual({ ok: true, alasan: '' });
  expect(log()).toBe('MODE SERIUS menyala oleh Budi (gift Rose) · 2 aksi dijeda · antrean dibekukan');
  expect(nyalakanSerius({ host: true }).alasan).toBe('Mode serius sudah menyala');
  vi.advanceTimersByTime(59_500);
  // Half a second is left of the 60, rounded up to 1; at exactly 60 s the cancel is accepted.
  expect(matikanSerius({ by: 'Budi' }).alasan).toBe('Mode serius baru bisa dibatalkan 1 dtk lagi');
  vi.advanceTimersByTime(500);
  expect(matikanSerius({ by: 'Budi' }).ok).toBe(true);
  expect(log()).toBe('Mode serius dibatalkan oleh Budi setelah 1 mnt 0 dtk · antrean dilanjutkan');
  vi.advanceTimersByTime(10_000);
  // The 30 s count from the end of the mode, not from its start: 10 have passed, 20 are left.
  expect(nyalakanSerius().alasan).toBe('Mode serius baru bisa dinyalakan lagi 20 dtk lagi');
  expect(nyalakanSerius({ host: true }).ok).toBe(true);
});

it('ends by itself after the longest time, and its timer dies with a reset', async () => {
  const { ambilKeadaan, kendaliAksi, log, nyalakanSerius, resetSerius } = await buka({
    serius: { maks: { on: true, menit: 10 } },
  });
  nyalakanSerius();
  vi.advanceTimersByTime(600_000);
  expect(ambilKeadaan().serius).toBeNull();
  expect(kendaliAksi.jeda).toHaveBeenLastCalledWith(false);
  expect(log()).toBe('Mode serius mati sendiri setelah 10 mnt 0 dtk · antrean dilanjutkan');
  nyalakanSerius();
  resetSerius();
  nyalakanSerius();
  vi.advanceTimersByTime(599_000);
  expect(ambilKeadaan().serius).not.toBeNull();
});

it('skips and sweeps what cost no more than the gift', async () => {
  const { log, sapuBersih, skipAksi } = await buka({}, [
    { id: '1', name: 'Murah', harga: 5 },
    { id: '2', name: 'Mahal', harga: 30 },
    { id: '3', name: 'Inti', harga: 0, lindung: true },
    { id: '4', name: 'Uji', harga: 0, host: true },
  ]);
  // Only Murah is within the 10 coins and neither protected nor the streamer's; the result counts
  // what was stopped.
  expect(skipAksi(10, 'Budi (Rose)')).toBe(1);
  expect(log()).toBe(
    'Skip oleh Budi (Rose) (≤ 10 koin): Murah dihentikan · Mahal tetap (30 > 10), Inti tetap (terlindung), Uji tetap (aksi host)',
  );
  // Without a price there is no limit. The result adds the 2 stopped runs to the 4 waiting ones
  // that the buang stub reports.
  expect(sapuBersih(undefined, 'aksi Sapu', { except: '1', host: true })).toBe(6);
  expect(log()).toBe('Sapu bersih oleh aksi Sapu: 2 aksi dihentikan, 4 aksi antre dibuang');
});

it('goes on with the serious mode of the page that acted before, and ends it with that page', async () => {
  const { ambilKeadaan, ikutiSerius, kendaliAksi, nyalakanSerius, seriusKini } = await buka({
    serius: { maks: { on: true, menit: 1 } },
  });
  nyalakanSerius({ by: 'Budi', gift: 'Rose' });
  vi.advanceTimersByTime(20_000);
  // The handover carries the time already spent, not a start time, so the next page can go on
  // counting from there.
  const titipan = seriusKini();
  expect(titipan).toMatchObject({ lamaMs: 20_000, by: 'Budi', gift: 'Rose' });

  // Null means that no serious mode is on and ends the one here, whereas undefined further down
  // leaves it running.
  ikutiSerius(null);
  expect([ambilKeadaan().serius, seriusKini()]).toEqual([null, null]);
  expect(kendaliAksi.jeda).toHaveBeenLastCalledWith(false);
  ikutiSerius(titipan);
  expect(kendaliAksi.jeda).toHaveBeenLastCalledWith(true, { saat: 'jeda' });
  // An older service says nothing of it.
  ikutiSerius(undefined);
  // 20 s of the minute were used before the handover, so 40 remain: still on after 39.9 s, over at
  // 40.1.
  vi.advanceTimersByTime(39_900);
  expect(ambilKeadaan().serius).toMatchObject({ by: 'Budi' });
  vi.advanceTimersByTime(200);
  expect(ambilKeadaan().serius).toBeNull();
});
