/*
 * Drives the settings documents through load, edit, delayed save and conflict, against a stubbed
 * service and with fake timers. `buka` starts that service, signs in, loads `preset` and returns
 * helpers; a test then switches the flags of `layanan` and moves the clock. A save goes out 500 ms
 * after the last edit and its answer takes another 100 ms by default, which is why many tests
 * advance by 700.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const PUT = 'PUT /v1/docs/preset';
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** A service that keeps one document as the real one does, each answer taking `lama` ms. */
async function buka(lama = 100) {
  // With `rusak` the service refuses a save with 500. With `mati` it drops the save before storing
  // it, and with `putus` it stores the save but loses the answer, so its version is ahead of what
  // the client knows.
  const layanan = { data: { n: 0 } as Record<string, unknown>, version: 1, rusak: false, mati: false, putus: false };
  const tunggu = () => new Promise((selesai) => setTimeout(selesai, lama));
  const dunia = bukaDuniaKontrol({
    'GET /v1/docs/preset': async () => {
      // Taken before the wait, so a load answers with the document as it stood when the request
      // came.
      const isi = { data: layanan.data, version: layanan.version };
      await tunggu();
      return isi;
    },
    [PUT]: async ({ body }: { body: { data: Record<string, unknown>; version: number } }) => {
      await tunggu();
      if (layanan.mati) return null;
      if (layanan.rusak) return [500, {}];
      // Compared after the wait: a version that changes while the save is under way still leads to
      // the conflict.
      if (body.version !== layanan.version) return [409, { error: 'versi_bentrok' }];
      layanan.data = body.data;
      layanan.version++;
      return layanan.putus ? null : { version: layanan.version };
    },
  });
  const token = await import('../api/token');
  token.simpanToken({ access: 'a' });
  const dokumen = await import('./index');
  const { ambilKeadaan } = await import('../toko');
  const { terimaDokBaru } = await import('../toko/simpanan');
  const dok = () => ambilKeadaan().docs.preset;
  // Not awaited at once: the answer hangs on a fake timer, so the clock must move first or the
  // load would never end.
  const muat = dokumen.muatDok('preset');
  await maju(lama);
  await muat;
  return {
    ...dokumen,
    ...token,
    terimaDokBaru,
    layanan,
    dok,
    isi: () => dok()?.data?.n,
    tulis: (n: number) => dokumen.ubahDok('preset', (data) => ({ ...data, n })),
    // Each save as the pair of the `n` and the version it was sent with, in order.
    simpanan: () => dunia.permintaan.filter(({ apa }) => apa === PUT).map(({ body }) => [body.data.n, body.version]),
    toast: () => ambilKeadaan().toasts.map(({ text }) => text),
  };
}

it('lays the service’s data over the defaults, at the top level only', async () => {
  bukaDuniaKontrol({ 'GET /v1/docs/kontrol': { data: { pengaman: { hpOn: true }, lain: 1 }, version: 4 } });
  (await import('../api/token')).simpanToken({ access: 'a' });
  const { muatDok } = await import('./index');
  // `pengaman` stays as the service sent it, without the default `zones` or `maxQueue`; `live` is
  // missing there and comes whole from the defaults, and the unknown `lain` is kept.
  expect(await muatDok('kontrol')).toEqual({
    state: 'siap',
    version: 4,
    data: { v: 1, pengaman: { hpOn: true }, live: { akhirOtomatisMenit: 2, replayGiftDetik: 60 }, lain: 1 },
  });
});

it('saves a burst of edits once, and an edit made meanwhile after it', async () => {
  const { dok, isi, layanan, simpanan, tulis } = await buka();
  for (const n of [1, 2, 3]) {
    tulis(n);
    await maju(200);
  }
  // Only 200 ms have passed since the last edit, so nothing has been sent, yet the state already
  // says that a save is due.
  expect([isi(), dok()?.state, simpanan()]).toEqual([3, 'menyimpan', []]);
  await maju(300);
  expect(simpanan()).toEqual([[3, 1]]);
  // Falls while the first save is still unanswered; its answer brings version 2 but must not set
  // the state to `siap`, as this edit still waits.
  tulis(4);
  await maju(100);
  expect(dok()).toMatchObject({ version: 2, state: 'menyimpan' });
  await maju(600);
  expect(simpanan()).toEqual([
    [3, 1],
    [4, 2],
  ]);
  expect([dok()?.state, layanan.data.n]).toEqual(['siap', 4]);
});

it('keeps the record of unchanged data, and gives the mutator a copy', async () => {
  const { dok, ubahDok } = await buka();
  const lama = dok()?.data;
  ubahDok('preset', (data) => data);
  expect(dok()?.data).toBe(lama);
  // Even an edit that changes nothing goes through a save; only the data object keeps its
  // identity.
  expect(dok()?.state).toBe('menyimpan');
  // This mutator writes into its argument. If that were the stored object and not a copy, the old
  // `n` would turn from 0 to 5.
  ubahDok('preset', (data) => Object.assign(data, { n: 5 }));
  expect(lama?.n).toBe(0);
});

describe('a change on another device', () => {
  // The number is how long the first edit gets before the other device's change: 0 puts the edit
  // into the running load, 700 lets its save fail first.
  it.each([
    ['made during the load', 0, 'siap'],
    ['whose save has failed', 700, 'gagal'],
  ])('does not swallow an edit %s: the conflict is reported', async (_nama, sebelum) => {
    const { dok, isi, layanan, muatDok, terimaDokBaru, toast, tulis } = await buka();
    layanan.rusak = sebelum > 0;
    if (sebelum) tulis(7);
    await maju(sebelum);
    layanan.rusak = false;
    Object.assign(layanan, { data: { n: 100 }, version: 9 });
    terimaDokBaru({ kind: 'preset', version: 9 });
    muatDok('preset');
    if (!sebelum) tulis(7);
    // The load has been answered with 100 by now, but an edit that is not saved must still be
    // shown.
    await maju(100);
    expect(isi()).toBe(7);
    if (sebelum) tulis(8);
    await maju(800);
    expect(toast().at(-1)).toMatch(/^Pengaturan ini baru diubah dari perangkat lain/);
    // Both sides changed `n`, so the other device's 100 stands, and version 9 shows that nothing
    // was written over it.
    expect([isi(), dok()?.version, dok()?.state]).toEqual([100, 9, 'siap']);
    expect(layanan.data.n).toBe(100);
  });

  it('is joined with an edit, and never passes for one: it may hold steps that nobody here has approved', async () => {
    const { dok, isi, layanan, tulis } = await buka();
    const { pantauKeadaan } = await import('../toko');
    const terlihat: unknown[] = [];
    // Notes the state at each store change that shows the other device's field. The first one must
    // be `siap`: joined data may appear only once the service has accepted it.
    pantauKeadaan(() => dok()?.data?.lain && terlihat.push(dok()?.state));
    tulis(7);
    Object.assign(layanan, { data: { n: 0, lain: 1 }, version: 9 });
    await maju(2000);
    expect([isi(), layanan.data, terlihat[0], dok()?.state]).toEqual([7, { v: 1, n: 7, lain: 1 }, 'siap', 'siap']);
  });

  it('is loaded when it is newer and nothing waits to be saved', async () => {
    const { isi, layanan, terimaDokBaru, tulis } = await buka();
    Object.assign(layanan, { data: { n: 2 }, version: 2 });
    // None of these may start a load: version 1 is already held, `constructor` is no document
    // though plain objects inherit that name, and the last message is empty.
    for (const pesan of [{ kind: 'preset', version: 1 }, { kind: 'constructor', version: 9 }, {}]) terimaDokBaru(pesan);
    await maju(200);
    expect(isi()).toBe(0);
    terimaDokBaru({ kind: 'preset', version: 2 });
    await maju(200);
    expect(isi()).toBe(2);
    // This save only passes if the load also took over version 2; with version 1 the service would
    // answer 409.
    tulis(3);
    await maju(700);
    expect(layanan.data.n).toBe(3);
  });
});

it('says that an edit is not saved, keeps it, and saves it with the next one', async () => {
  const { dok, isi, layanan, toast, tulis } = await buka();
  layanan.rusak = true;
  tulis(1);
  await maju(700);
  expect([isi(), dok()?.state]).toEqual([1, 'gagal']);
  expect(toast()).toEqual(['Belum tersimpan: Server sedang bermasalah. Coba lagi sebentar lagi.']);
  layanan.rusak = false;
  // The failed edit is kept without another attempt being asked for here; the next edit saves the
  // whole document, so it carries the earlier one along.
  tulis(2);
  await maju(700);
  expect([layanan.data.n, dok()?.state]).toEqual([2, 'siap']);
});

it('does not take its own save, whose answer was lost, for that of another device', async () => {
  const { dok, layanan, toast, tulis } = await buka();
  layanan.putus = true;
  tulis(1);
  await maju(700);
  expect(dok()?.state).toBe('gagal');
  layanan.putus = false;
  tulis(2);
  await maju(1000);
  // The lost save made version 2 and the joined one makes 3. The service's `n: 1` must be
  // recognised as this device's own, or the edit to 2 would be reported as a conflict.
  expect([layanan.data.n, dok()?.state, dok()?.version]).toEqual([2, 'siap', 3]);
  expect(toast().filter((teks) => !teks.startsWith('Belum tersimpan'))).toEqual([]);
});

it('knows its own save also after a later one that never arrived', async () => {
  const { dok, layanan, tulis, ubahDok } = await buka();
  layanan.putus = true;
  // JSON drops a field that is undefined, so what comes back from the service has no `kosong`; the
  // save must be recognised all the same.
  ubahDok('preset', (data) => ({ ...data, n: 1, kosong: undefined }));
  await maju(700);
  layanan.mati = true;
  tulis(2);
  await maju(700);
  // The service now holds 1 while the last one sent was 2, so remembering only the latest save
  // would not be enough.
  layanan.putus = layanan.mati = false;
  tulis(3);
  await maju(1000);
  expect([layanan.data.n, dok()?.data?.n, dok()?.state]).toEqual([3, 3, 'siap']);
});

it('knows its own save when a hidden page has sent it twice', async () => {
  const { dok, layanan, toast, tulis } = await buka();
  vi.stubGlobal('document', { visibilityState: 'hidden' });
  layanan.putus = true;
  tulis(1);
  // The first save goes out at 500 and is answered at 600, so the second edit at 550 falls in
  // between; that answer is lost before `putus` is cleared at 610.
  await maju(550);
  tulis(2);
  await maju(60);
  layanan.putus = false;
  await maju(1000);
  expect([layanan.data.n, dok()?.data?.n, dok()?.state, toast()]).toEqual([2, 2, 'siap', []]);
});

it('sends and stores nothing of an account that has signed out', async () => {
  const { dok, hapusToken, muatDok, simpanan, simpanToken, tulis } = await buka(1000);
  const { ubahKeadaan } = await import('../toko');
  tulis(1);
  await maju(600);
  // At this point one save is on its way, with its answer due at 1500 ms, and a second edit still
  // waits for its pause. After the change of account the first must store nothing and the second
  // must not be sent.
  tulis(2);
  hapusToken();
  ubahKeadaan({ docs: {} });
  simpanToken({ access: 'b' });
  await maju(5000);
  expect(simpanan()).toHaveLength(1);
  expect(dok()).toBeUndefined();
  const muat = muatDok('preset');
  await maju(1000);
  expect(await muat).toMatchObject({ state: 'siap' });
});

// Text "5" counts as 5 and 0 is a real choice, but 3 is not offered, and empty text must not pass
// as 0.
it.each([
  [{ akhirOtomatisMenit: '5', replayGiftDetik: 0 }, 5, 0],
  [{ akhirOtomatisMenit: 3, replayGiftDetik: '' }, 2, 60],
  [null, 2, 60],
])('accepts only the offered choices of the live block: %j', async (masuk, menit, detik) => {
  bukaDuniaKontrol();
  const { bersihkanLiveKontrol } = await import('./index');
  expect(bersihkanLiveKontrol(masuk)).toEqual({ akhirOtomatisMenit: menit, replayGiftDetik: detik });
});
