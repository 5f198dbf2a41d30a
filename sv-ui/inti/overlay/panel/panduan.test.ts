/*
 * Drives the guide module through the real store, with a fake clock and a control world that
 * records requests and plays their answers. `buka` prepares the state and starts the watcher; the
 * tests then change the store, move the clock and compare the bodies posted to the guide endpoint.
 * They cover the payload, the pace of sending, pauses, failed requests and the syncing of the
 * panel's items.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../../uji/dunia-kontrol';
import type { EventLive, ItemAntrean, KeadaanAplikasi } from '../../toko/keadaan';

beforeEach(() => {
  // The clock starts at the `startedAt` of `item`, so a default item has just begun and has its
  // full 10 seconds left.
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const JALUR = 'POST /v1/overlay/guide-state';
/**
 * The async form also lets promise callbacks run, so `maju(0)` is enough to fire a timer without
 * delay and to settle an answer.
 */
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

const user = { id: 'u1', name: 'Sari', avatar: 'https://a/s.png' } as EventLive['user'];

const item = (id: string, isi: Partial<ItemAntrean> = {}) =>
  ({
    id,
    actionId: 'lompat',
    state: 'jalan',
    startedAt: 1_000_000,
    dur: 10,
    ctx: { e: { t: 'gift', giftId: 5655, user }, by: 'Sari' },
    ...isi,
  }) as ItemAntrean;

const LIVE = { on: true, startedAt: 1, game: 'tanjakan' };

/**
 * The state is set before `mulaiPanduan`, so the watcher's first pass already sees the changes
 * given here.
 */
async function buka(ubahan: Partial<KeadaanAplikasi> = {}) {
  const dunia = bukaDuniaKontrol();
  (await import('../../api/token')).simpanToken({ access: 'a' });
  const toko = await import('../../toko');
  const panduan = await import('./panduan');
  toko.ubahKeadaan({ look: { widgets: { guide: { on: true } } }, ...ubahan });
  panduan.mulaiPanduan();
  const kirim = () => dunia.permintaan.filter(({ apa }) => apa === JALUR).map(({ body }) => body);
  return { ...dunia, ...toko, ...panduan, kirim };
}

describe('what the overlay is told', () => {
  it('counts the copies that wait for an action once', async () => {
    const { daftarJalanPanduan } = await buka();
    // Both waiting copies go to the first running one: 10 s plus 2 × 4 s makes 18,000 ms. Of that,
    // 3 s have passed and 1 s was a pause, which leaves 16,000. The second has 10,000 − 3000 =
    // 7000, and `_komentar` gets no row.
    const antre = { state: 'antre', startedAt: 0, dur: 4 } as const;
    const queue = [item('a'), item('b'), item('c', antre), item('d', antre), item('e', { actionId: '_komentar' })];
    expect(daftarJalanPanduan(queue, 1_003_000, new Map([['a', { at: 0, total: 1000 }]]))).toEqual([
      {
        actionId: 'lompat',
        giftId: '5655',
        by: 'Sari',
        avatar: 'https://a/s.png',
        sisaMs: 16_000,
        durMs: 18_000,
        antre: 2,
        antreBy: ['Sari', 'Sari'],
      },
      expect.objectContaining({ sisaMs: 7000, durMs: 10_000, antre: 0, antreBy: [] }),
    ]);
  });

  it('names the gift that ends serious mode', async () => {
    const { ambilKeadaan, seriusPanduan, ubahKeadaan } = await buka();
    const batal = (gift: object | null) => ({
      aksi: {
        data: { v: 1, actions: [], points: [], perlawanan: { serius: { batal: gift } } },
        state: 'siap' as const,
      },
    });
    expect(seriusPanduan(ambilKeadaan())).toBeNull();
    ubahKeadaan({
      serius: { since: 1, by: '', gift: null, host: true, saat: 'jeda' },
      gifts: [{ id: '99', name: 'Rosa', coin: 10, img: 'https://a/rosa.png' }],
      docs: batal(null),
    });
    expect(seriusPanduan(ambilKeadaan())).toEqual({ gift: '', giftId: '', img: '' });
    // The picture is found although the ids differ, "rosa" in the document and "99" in the gift
    // list.
    ubahKeadaan({ docs: batal({ id: 'rosa', name: 'Rosa' }) });
    expect(seriusPanduan(ambilKeadaan())).toEqual({ gift: 'Rosa', giftId: 'rosa', img: 'https://a/rosa.png' });
  });
});

describe('sending', () => {
  it('follows the queue within 340 ms, with one request at a time, and not the clock', async () => {
    const { jawaban, kirim, ubahKeadaan } = await buka({ live: LIVE });
    await maju(0);
    expect(kirim()).toEqual([{ jalan: [], serius: null }]);
    let jawab = () => {};
    // Holds the answer back until the test calls `jawab`, so that the request stays under way
    // while the queue changes.
    jawaban[JALUR] = () => new Promise<object>((selesai) => (jawab = () => selesai({})));
    ubahKeadaan({ queue: [item('a')] });
    // The wait counts from the previous send: after 339 ms there is still one request, and the
    // next millisecond brings the second.
    await maju(339);
    expect(kirim()).toHaveLength(1);
    await maju(1);
    expect(kirim()[1].jalan).toHaveLength(1);

    // A change during a request is only remembered. The 340 ms are long over when the answer
    // comes, so the third request leaves at once.
    ubahKeadaan({ queue: [item('a'), item('b')] });
    await maju(1000);
    expect(kirim()).toHaveLength(2);
    jawab();
    await maju(0);
    expect(kirim()[2].jalan).toHaveLength(2);
    jawab();
    // New objects with the same content do wake the watcher, but the signature leaves out the
    // remaining time and stays equal, so nothing is sent.
    ubahKeadaan({ queue: [item('a'), item('b')] });
    await maju(5000);
    expect(kirim()).toHaveLength(3);
  });

  it('adds the length of a pause', async () => {
    const { kirim, ubahKeadaan } = await buka({ live: LIVE, queue: [item('a')] });
    await maju(0);
    // A paused item is not running, so the second payload has no row. After 5 s it resumes with
    // 5000 ms of pause on record: 10,000 − 5000 + 5000 is 10,000 again.
    ubahKeadaan({ queue: [item('a', { state: 'jeda' })] });
    await maju(5000);
    ubahKeadaan({ queue: [item('a')] });
    await maju(0);
    expect(kirim().map(({ jalan }) => jalan[0]?.sisaMs)).toEqual([10_000, undefined, 10_000]);
  });

  it.each([
    ['again after a failure, with the next change', 400, 2],
    ['no more in a live whose service does not know it', 404, 1],
  ])('tries %s', async (_nama, status, banyak) => {
    const { jawaban, kirim, ubahKeadaan } = await buka();
    jawaban[JALUR] = [status, {}];
    ubahKeadaan({ live: LIVE });
    await maju(1000);
    // `overlays` is not among the watched fields. After the 400 it still leads to a retry, because
    // the cleared signature skips that comparison; after the 404 the live's record blocks all
    // sending.
    ubahKeadaan({ overlays: 1 });
    await maju(1000);
    expect(kirim()).toHaveLength(banyak);
    // Switching the live off and on replaces the record, so even the 404 is forgotten and each
    // case sends once more.
    ubahKeadaan({ live: { ...LIVE, on: false } });
    ubahKeadaan({ live: LIVE });
    await maju(1000);
    expect(kirim()).toHaveLength(banyak + 1);
  });
});

it('brings the panel’s items in line when the actions arrive', async () => {
  const { apa, ambilKeadaan, jawaban, ubahKeadaan } = await buka({ me: {} });
  jawaban['PUT /v1/overlay'] = ({ body }: { body: object }) => body;
  const actions = [{ id: 'a1', on: true, name: 'Lompat', triggers: [{ type: 'follow' }], steps: [] }];
  // The arriving document changes the sync key, which queues the alignment of the items. The PUT
  // stays the only request, since the guide state is sent only during a live.
  ubahKeadaan({ docs: { aksi: { data: { v: 1, actions, points: [] }, version: 1, state: 'siap' } } } as never);
  await maju(500);
  expect(ambilKeadaan().look?.widgets?.guide).toMatchObject({ items: [{ actionId: 'a1' }] });
  expect(apa()).toEqual(['PUT /v1/overlay']);
});
