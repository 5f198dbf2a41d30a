/*
 * Tests the collector that holds TikTok events until the service acknowledges them. Events go in
 * with tambah, leave in numbered batches, and stay available for repeating until ack covers their
 * number. The tests fix the limits on batch size, open batches, stored events and age, and the
 * order in which events are given back. Each test builds its own collector with a log and a clock
 * that it can move by hand.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../uji/dunia-kontrol';
import type { EventLive } from './keadaan';

beforeEach(() => {
  bukaDuniaKontrol();
});
afterEach(() => vi.unstubAllGlobals());

async function buka() {
  const { buatPengumpulTt } = await import('./relai-tiktok');
  const log: string[] = [];
  // The clock is an object so that a test can change kini after the collector has been built.
  const jam = { kini: 0 };
  const pengumpul = buatPengumpulTt(
    (teks) => log.push(teks),
    () => jam.kini,
  );
  return { pengumpul, log, jam };
}

/**
 * awal shifts the ids: buat('gift', 1, 200) makes the single event gift200.
 */
const buat = (t: EventLive['t'], banyak: number, awal = 0): EventLive[] =>
  Array.from({ length: banyak }, (_, i) => ({ t, msgId: `${t}${awal + i}` }));

it('hands events on in numbered batches of 200 and repeats what is not acknowledged', async () => {
  const { pengumpul } = await buka();
  pengumpul.tambah(buat('gift', 1000));
  // 1000 events fill five batches, so the sixth call returns null.
  const semua = Array.from({ length: 6 }, () => pengumpul.batch(true));
  expect(semua.map((batch) => batch && [batch.n, batch.events.length])).toEqual([
    [1, 200],
    [2, 200],
    [3, 200],
    [4, 200],
    [5, 200],
    null,
  ]);
  // One acknowledgement covers all batches up to its number. The text '9' has no effect, so 4 and
  // 5 are still repeated, and 4 begins after 600 events.
  pengumpul.ack(3);
  pengumpul.ack('9');
  const ulang = pengumpul.kirimUlang();
  expect(ulang.map(({ n }) => n)).toEqual([4, 5]);
  expect(ulang[0]?.events[0]?.msgId).toBe('gift600');
  pengumpul.kosongkan();
  pengumpul.tambah(buat('like', 1));
  // Emptying the collector does not restart the numbering.
  expect(pengumpul.batch(true)?.n).toBe(6);
});

it('waits with new batches while 25 are unacknowledged', async () => {
  const { pengumpul } = await buka();
  for (let i = 0; i < 26; i++) {
    pengumpul.tambah(buat('like', 1));
    pengumpul.batch(true);
  }
  expect([pengumpul.terbang, pengumpul.panjang]).toEqual([25, 1]);
  // The limit of 25 holds for batch(true); batch(false) still hands over the waiting event.
  expect(pengumpul.batch(false)).toMatchObject({ events: [{ t: 'like' }] });
});

it('drops the oldest when it is full, and says so for gifts', async () => {
  const { pengumpul, log } = await buka();
  // Likes and gifts have separate limits, 2000 and 5000, so each loses its oldest one, and only
  // the lost gift is logged.
  pengumpul.tambah([...buat('like', 2001), ...buat('gift', 5001)]);
  expect([pengumpul.panjang, pengumpul.gift]).toEqual([7000, 5000]);
  expect(log).toEqual(['1 gift dari pembaca TikTok di PC ini dibuang karena tampungan penuh (5000)']);
  expect(pengumpul.batch(false)?.events[0]?.msgId).toBe('like1');
  expect(pengumpul.ambil(({ t }) => t === 'gift')[0]?.msgId).toBe('gift1');
});

it('gives up events after 5 minutes, waiting or unacknowledged', async () => {
  const { pengumpul, log, jam } = await buka();
  // The first 200 gifts leave as a batch, while two gifts and a like wait. The repeated ids gift0
  // and gift1 still count as events of their own.
  pengumpul.tambah([...buat('gift', 200), ...buat('gift', 2), ...buat('like', 1)]);
  pengumpul.batch(true);
  jam.kini = 300_001;
  pengumpul.tambah(buat('chat', 1));
  expect(pengumpul.batch(true)?.events).toMatchObject([{ t: 'chat' }]);
  // Only the chat batch is left to repeat; the 200 old gifts are given up and logged after the
  // three that waited.
  expect(pengumpul.kirimUlang()).toHaveLength(1);
  expect(log).toEqual([
    '3 event dari pembaca TikTok di PC ini (2 gift) tidak dikirim ulang: sudah lebih dari 5 menit',
    '200 event dari pembaca TikTok di PC ini (200 gift) tidak dikirim ulang: sudah lebih dari 5 menit',
  ]);
});

it('gives events back, the unacknowledged ones first', async () => {
  const { pengumpul } = await buka();
  pengumpul.tambah(buat('gift', 200));
  pengumpul.batch(true);
  pengumpul.tambah([...buat('gift', 1, 200), ...buat('like', 1)]);
  // An event whose test throws stays in the queue, and the others are still handed back.
  const diambil = pengumpul.ambil((e) => {
    if (e.t === 'like') throw new Error('x');
    return true;
  });
  expect([diambil.length, diambil.at(-1)?.msgId]).toEqual([201, 'gift200']);
  expect([pengumpul.terbang, pengumpul.panjang, pengumpul.gift]).toEqual([0, 1, 0]);
});
