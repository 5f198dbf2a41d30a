/*
 * Checks the application store without a browser: what it restores from the device, how it informs
 * subscribers, what it writes back, how long toasts stay, and how the active game and the route
 * follow from its state. Each test calls `buka`, which fills a fake storage first and imports the
 * store afterwards. Timers are fake, so the life of a toast can be measured to the millisecond.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { KeadaanAplikasi } from './keadaan';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Keys get the prefix `sv_` and values are stored as JSON, the form the store reads. The returned
 * map is the storage itself, so tests also see in it what the store writes.
 */
async function buka(isi: Record<string, unknown> = {}) {
  const simpanan = new Map(Object.entries(isi).map(([k, nilai]) => [`sv_${k}`, JSON.stringify(nilai)]));
  bukaDuniaKontrol({}, simpanan);
  return { simpanan, ...(await import('./index')), ...(await import('../katalog/game-aktif')) };
}

it('starts with what this device remembers', async () => {
  const { ambilKeadaan } = await buka({
    theme: 'neon',
    railUrut: 'lain',
    railOrder: 'x',
    hotkeys: { rem: 'F1' },
    hotkeysWl: { win: 'F2', lose: 3 },
  });
  // Values that do not fit give way to defaults one by one: `lose: 3` is no string and becomes
  // `Ctrl+Alt+L`, while `F2` beside it stays.
  expect(ambilKeadaan()).toMatchObject({
    theme: 'neon',
    railUrut: 'terakhir',
    railOrder: [],
    hotkeys: { rem: 'F1', next: 'F8' },
    wlHotkeys: { win: 'F2', lose: 'Ctrl+Alt+L' },
    auth: 'checking',
  });
});

it('gives every subscriber the record that is current when it is called', async () => {
  const { ambilKeadaan, pantauKeadaan, ubahKeadaan } = await buka();
  const dilihat: number[] = [];
  pantauKeadaan(({ overlays }) => {
    if (overlays === 1) ubahKeadaan({ overlays: 2 });
  });
  const berhenti = pantauKeadaan((keadaan: KeadaanAplikasi) => dilihat.push(keadaan.overlays));
  ubahKeadaan({ overlays: 1 });
  // The first subscriber sets 2 while 1 is being announced. The inner round gives the second one
  // 2, and the outer round then passes the current record, so 1 is never seen.
  expect(dilihat).toEqual([2, 2]);
  berhenti();

  // A patch function that updates the store itself loses nothing of it.
  ubahKeadaan(() => {
    ubahKeadaan({ viewers: 9 });
    return { overlays: 3 };
  });
  // The returned patch has to go onto the record as it is after the function has run; merged into
  // an earlier one, it would undo `viewers: 9`.
  expect(ambilKeadaan()).toMatchObject({ viewers: 9, overlays: 3 });
  expect(dilihat).toHaveLength(2);
});

it('stores hotkeys when they change, and nothing else', async () => {
  const { simpanan, ambilKeadaan, ubahKeadaan } = await buka();
  ubahKeadaan({ overlays: 1 });
  expect(simpanan.size).toBe(0);
  ubahKeadaan({ hotkeys: { ...ambilKeadaan().hotkeys, rem: 'F5' } });
  expect([...simpanan.keys()]).toEqual(['sv_hotkeys']);
  expect(simpanan.get('sv_hotkeys')).toContain('F5');
});

it.each([
  [{}, '', 2600],
  [{ aksi() {} }, 'Urungkan', 6500],
  [{ aksi() {}, label: 'Ulang', lama: 9000 }, 'Ulang', 9000],
])('shows a toast with its button for its time: %j', async (opsi, label, lama) => {
  const { ambilKeadaan, tampilkanToast } = await buka();
  tampilkanToast('Halo', opsi);
  expect(ambilKeadaan().toasts).toMatchObject([{ text: 'Halo', label, maskot: '' }]);
  // One millisecond before its time the toast is still there, and the next one removes it.
  vi.advanceTimersByTime(lama - 1);
  expect(ambilKeadaan().toasts).toHaveLength(1);
  vi.advanceTimersByTime(1);
  expect(ambilKeadaan().toasts).toEqual([]);
});

it('knows the active game: that of the live, else the one opened last', async () => {
  const { ambilGameAktif, ambilKeadaan, simpanGameLive, ubahKeadaan } = await buka({ liveGame: 'entah' });
  const aktif = () => ambilGameAktif();
  // Until the `aksi` document is there, an unknown id is kept; once it has loaded, the same id
  // gives way to `royale`.
  expect(aktif()).toBe('entah');
  const data = { v: 1, actions: [], points: [] };
  ubahKeadaan({ docs: { aksi: { data, state: 'siap' } } });
  expect(aktif()).toBe('royale');
  simpanGameLive('tanjakan');
  expect(aktif()).toBe('tanjakan');
  // Ids must match exactly, and names that every plain object inherits must not pass for games.
  for (const id of ['Tanjakan', 'constructor', '__proto__']) {
    simpanGameLive(id);
    expect(aktif()).toBe('royale');
  }
  // The remembered id is still `__proto__` here, so `zombi` can only come from the live.
  ubahKeadaan({ live: { ...ambilKeadaan().live, on: true, game: 'zombi' } });
  expect(aktif()).toBe('zombi');
});

it('follows the address and replaces old ones', async () => {
  const { ambilKeadaan, simpanan } = await buka();
  const { pantauHash, pindahRute } = await import('../rute/pindah-desktop');
  const dengar = vi.fn();
  // Captures the listener instead of registering it, so that the test can call it by hand after
  // the address has changed.
  vi.stubGlobal('addEventListener', dengar);
  const ganti = vi.fn((hash: string) => {
    location.hash = hash;
  });
  Object.assign(location, { replace: ganti });
  pantauHash();
  expect(ganti).toHaveBeenCalledWith('#/game/royale/beranda');
  expect(ambilKeadaan().route).toMatchObject({ scope: 'game', game: 'royale' });

  pindahRute('/game/tanjakan/aksi');
  expect(location.hash).toBe('#/game/tanjakan/aksi');
  dengar.mock.calls[0]![1]();
  expect(ambilKeadaan().route).toMatchObject({ game: 'tanjakan', page: 'aksi' });
  // Opening a game's page also makes it the remembered game; the inner quotes are those of the
  // JSON.
  expect(simpanan.get('sv_liveGame')).toBe('"tanjakan"');
});
