/*
 * Runs the settings store against a small fake service on a fake clock, to pin down how loads,
 * delayed saves and edits interleave. `buka` sets up the service, signs in and returns the store's
 * functions together with probes for requests, toasts and the entry. Time moves only when a test
 * advances it, so the millisecond values in the tests are measured against the 400 ms save delay
 * and the latency given to `buka`.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buatAcak } from '../../../sv-game/shared/acak';
import { bukaDuniaKontrol, type Permintaan } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async variant also lets promise callbacks run between timers, which the chained requests
 * need.
 */
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** A service that keeps one game's document. A request is under way for `lama()` ms before it counts. */
async function buka<Id extends string = 'zombi'>(lama = () => 100, id = 'zombi' as Id) {
  const jalur = `/v1/games/${id}/settings`;
  const layanan = { settings: {} as unknown, version: 0, rusak: false };
  const tunggu = () => new Promise((selesai) => setTimeout(selesai, lama()));
  const dunia = bukaDuniaKontrol({
    [`GET ${jalur}`]: async () => {
      // The reply is fixed when the request arrives, so a save that lands during the wait is
      // missing from it, as with a stale answer.
      const { settings, version, rusak } = layanan;
      await tunggu();
      return rusak ? [500, {}] : { settings, version };
    },
    [`PUT ${jalur}`]: async ({ body }: Permintaan) => {
      await tunggu();
      // Unlike the load, a save reads the failure flag after its wait, and the stored document
      // changes only then.
      if (layanan.rusak) return [500, {}];
      layanan.settings = body.settings;
      return { ...body, version: ++layanan.version };
    },
  });
  const token = await import('../../inti/api/token');
  token.simpanToken({ access: 'a' });
  const toko = await import('./index');
  const { ambilKeadaan } = await import('../../inti/toko');
  async function muat(paksa = false) {
    // The load starts before the clock moves; awaiting it first would hang, as its timers would
    // not fire. The 5000 ms outlast the usual 100 ms latency and a pending save delay.
    const janji = toko.muatSetelanGame(id, paksa);
    await maju(5000);
    return janji;
  }
  return {
    ...toko,
    ...dunia,
    token,
    layanan,
    muat,
    entri: () => toko.ambilSetelanGame(id),
    jumlah: (metode: string) => dunia.apa().filter((apa) => apa === `${metode} ${jalur}`).length,
    toast: () => ambilKeadaan().toasts.map(({ text }) => text),
  };
}

describe('loading', () => {
  it('asks once, drops an edit that comes before the answer, and knows no other games', async () => {
    const t = await buka();
    void t.muatSetelanGame('zombi');
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    // The edit to 3 came before any document was there, so the default of 10 remains. The forced
    // load joins the request already under way, which is why one GET is counted at the end.
    expect((await t.muat(true))?.aturan.winTarget).toBe(10);
    await t.muat();
    expect(await t.muatSetelanGame('royale')).toBeNull();
    expect(t.apa()).toEqual(['GET /v1/games/zombi/settings']);
  });

  it('tells of a failure in the entry, until a retry succeeds', async () => {
    const t = await buka();
    t.layanan.rusak = true;
    expect([await t.muat(), t.entri().error !== '']).toEqual([null, true]);
    t.layanan.rusak = false;
    await t.muat(true);
    expect(t.entri()).toMatchObject({ error: '', data: { format: 1 } });
  });

  it('follows what another device has saved, but for an edit whose own save failed', async () => {
    const t = await buka();
    const { terimaDokBaru } = await import('../../inti/toko/simpanan');
    const kabar = async () => {
      // The version goes up without a save from this store, which is how a change made elsewhere
      // looks from here.
      terimaDokBaru({ kind: 'game/zombi', version: ++t.layanan.version });
      await maju(500);
    };
    await t.muat();
    t.layanan.settings = { aturan: { winTarget: 7 } };
    await kabar();
    // Repeating a known version must not load again: the two GETs are the first load and the first
    // notice.
    terimaDokBaru({ kind: 'game/zombi', version: t.layanan.version });
    expect([t.entri().data?.aturan.winTarget, t.jumlah('GET')]).toEqual([7, 2]);
    t.layanan.rusak = true;
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    await maju(600);
    // The service works again before the notice, so a reload could succeed; the edit must survive
    // because it is unsaved, not because loading failed.
    t.layanan.rusak = false;
    await kabar();
    expect(t.entri()).toMatchObject({ simpan: 'gagal', data: { aturan: { winTarget: 3 } } });
  });

  it.each(['before', 'during'])('keeps an edit made %s a forced load', async (kapan) => {
    const t = await buka();
    await t.muat();
    // This load has already taken its snapshot when the edit comes, so its answer holds the old
    // value and must not overwrite the 3.
    if (kapan === 'during') void t.muatSetelanGame('zombi', true);
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    await t.muat(true);
    expect(t.layanan.settings).toMatchObject({ aturan: { winTarget: 3 } });
    expect(t.entri()).toEqual({ data: t.layanan.settings, simpan: 'tersimpan', error: '' });
  });
});

describe('saving', () => {
  it('sends a burst of edits once, cleaned, and leaves the document alone when the reply is the same', async () => {
    const t = await buka();
    await t.muat();
    t.ubahAturan({ winTarget: 500 }, 'zombi');
    // One millisecond short of the delay, so the second edit restarts the wait. At 798 ms nothing
    // has been sent; the save leaves at 799 ms and is answered at 899 ms, within the 200 ms that
    // follow.
    await maju(399);
    t.ubahJoin((join) => Object.assign(join, { likeTiap: 9 }), 'zombi');
    await maju(399);
    const { data, simpan } = t.entri();
    expect([simpan, t.jumlah('PUT')]).toEqual(['menyimpan', 0]);
    await maju(200);
    expect([t.entri().simpan, t.jumlah('PUT')]).toEqual(['tersimpan', 1]);
    expect(t.layanan.settings).toMatchObject({ aturan: { winTarget: 99 }, join: { likeTiap: 9 } });
    // Compares identity, not content: an equal reply must not replace the object in the store.
    expect(t.entri().data).toBe(data);
  });

  it('takes over what the service made of the document', async () => {
    const t = await buka();
    await t.muat();
    t.jawaban['PUT /v1/games/zombi/settings'] = { settings: { aturan: { winTarget: 7 } } };
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    await maju(500);
    expect(t.entri().data?.aturan.winTarget).toBe(7);
  });

  // At 40 ms the edits come faster than the save delay and pile up; at 450 ms each pause outlasts
  // it, so saves can start while earlier requests are still held up.
  it.each([40, 450])('stores the last of 50 edits, %i ms apart, however the requests are held up', async (jarak) => {
    const acak = buatAcak(jarak);
    const t = await buka(() => acak() * 3000);
    await t.muat();
    for (let winTarget = 1; winTarget <= 50; winTarget++) {
      t.ubahAturan({ winTarget }, 'zombi');
      await maju(jarak);
      // Checked after each step, so that a late reply cannot briefly bring back an older value.
      expect(t.entri().data?.aturan.winTarget).toBe(winTarget);
    }
    await maju(10_000);
    expect(t.entri()).toEqual({ data: t.layanan.settings, simpan: 'tersimpan', error: '' });
    expect(t.entri().data?.aturan.winTarget).toBe(50);
  });

  it('says that a save failed, keeps the edit, and sends it with the next one', async () => {
    const t = await buka();
    await t.muat();
    t.layanan.rusak = true;
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    await maju(600);
    expect([t.entri().simpan, t.toast()]).toEqual([
      'gagal',
      [`Setelan Hantu Bekal gagal disimpan: ${t.entri().error}`],
    ]);
    t.layanan.rusak = false;
    // Only `hp` changes here, yet a save sends the whole document, so the 3 that failed earlier
    // goes along.
    t.ubahAturan({ hp: 500 }, 'zombi');
    await maju(600);
    expect(t.layanan.settings).toMatchObject({ aturan: { winTarget: 3, hp: 500 } });
  });

  it.each([100, 450])('lets nothing of an account reach the next one, %i ms after its edit', async (ms) => {
    const t = await buka(() => 300);
    const { kosongkanKeadaan } = await import('../../sambungan/akun/masuk');
    await t.muat();
    t.ubahAturan({ winTarget: 3 }, 'zombi');
    void t.muatSetelanGame('zombi', true);
    await maju(ms);
    // Counted at the moment of signing out, so the check holds whether or not the save has left by
    // then; afterwards the number must not grow.
    const terkirim = t.jumlah('PUT');
    t.token.hapusToken();
    kosongkanKeadaan();
    t.token.simpanToken({ access: 'b' });
    t.layanan.settings = { aturan: { winTarget: 8 } };
    expect((await t.muat())?.aturan.winTarget).toBe(8);
    expect([t.jumlah('PUT'), t.entri().simpan]).toEqual([terkirim, '']);
  });
});

it('restores the defaults but for overlay, board and view', async () => {
  const t = await buka(undefined, 'tanjakan');
  await t.muat();
  const { DEFINISI_GAME } = await import('../../inti/model-game/definisi');
  const masihBawaan = () => t.samaDenganBawaan(t.entri().data, 'tanjakan');
  // The edit ignores the loaded document and starts from the defaults, changing only the view,
  // board, overlay and join block. The comparison skips these, so the document still counts as
  // default.
  t.ubahSetelanGame(() => {
    const dok = DEFINISI_GAME.tanjakan.setelanBawaan();
    Object.assign(dok.aturan, { tampilan: '2.5d', versiPilih: '2d' });
    dok.papan.koin[9] = 5000;
    dok.overlay.ruangAtas = 12;
    dok.join.kataMaju = 'gas';
    return dok;
  }, 'tanjakan');
  expect(masihBawaan()).toBe(true);
  const { papan, overlay } = t.entri().data!;
  // Dropping one gift rule is enough to differ. The restore brings it back and resets the join
  // word, but keeps the board, overlay and view.
  t.ubahSetelanGame((dok) => ({ ...dok, events: dok.events.slice(1) }), 'tanjakan');
  expect(masihBawaan()).toBe(false);
  t.kembalikanBawaan('tanjakan');
  expect(masihBawaan()).toBe(true);
  expect(t.entri().data).toMatchObject({ papan, overlay, aturan: { tampilan: '2.5d', versiPilih: '2d' } });
  expect(t.entri().data?.join.kataMaju).not.toBe('gas');
});

it('sends a test with what is given, and says once why it did not get there', async () => {
  const t = await buka();
  const { cobaAksiGame, panggilGame, TEKS_COBA_AKSI, ubahWinGame } = await import('./coba');
  expect([await cobaAksiGame('pacu', 'sorak'), await cobaAksiGame('pacu', 'likeKawan', 5, 'like', 2)]).toEqual([
    true,
    true,
  ]);
  // The first call leaves `gratis` and `koin` at their empty defaults, so its body omits both
  // keys.
  expect(t.permintaan.map(({ body }) => body)).toEqual([
    { kind: 'sorak', n: 1, name: 'Coba' },
    { kind: 'likeKawan', n: 5, name: 'Coba', gratis: 'like', koin: 2 },
  ]);
  t.jawaban['POST /v1/games/pacu/uji'] = [409, { error: 'jendela_game_tertutup' }];
  // Two bodies fail but one toast appears, since `Promise.all` rejects once. The 409 code has its
  // own text, whereas the 500 below falls back to the general one.
  expect(await panggilGame('pacu', 'uji', [{}, {}], TEKS_COBA_AKSI)).toBe(false);
  t.jawaban['POST /v1/games/pacu/win'] = [500, {}];
  await ubahWinGame('pacu', 'kurang');
  await ubahWinGame('zombi', 'kurang');
  expect(t.toast()).toEqual([
    'Buka jendela game dulu untuk mencoba aksi.',
    expect.stringMatching(/^WIN gagal diubah: ./),
    'WIN −1',
  ]);
});
