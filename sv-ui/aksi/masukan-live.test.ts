/*
 * Plays made-up live events through a fresh action world per test and checks what reaches the
 * queue and the log. `bukaDuniaAksi` takes the actions, settings and state and hands back the
 * functions under test, so counters such as free runs, timer marks and reading tickets build up
 * from one event to the next inside a test. The order of the events therefore matters, and several
 * expected numbers depend on earlier calls. Time moves through `maju`, which the limits and timers
 * need.
 */
import { describe, expect, it } from 'vitest';
import { bukaDuniaAksi, giftUji, maju, pakaiWaktuUji, penontonUji } from '../../uji/dunia-aksi';
import type { LangkahAksi, PemicuAksi } from '../inti/model-aksi';
import type { EventLive } from '../inti/toko/keadaan';

pakaiWaktuUji();

/**
 * A minute of waiting keeps a started action in the queue, so that a test can still find it there
 * after the event.
 */
const SEMENIT: LangkahAksi[] = [{ t: 'umum', k: 'tunggu', sec: 60 }];
/**
 * Speaks first and then waits, so that the comment readings queued after it are still waiting when
 * the test looks.
 */
const diBisik: LangkahAksi[] = [{ t: 'suara', k: 'tts', text: 'halo' }, ...SEMENIT];
const berpemicu = (id: string, ...triggers: PemicuAksi[]) => ({ id, triggers, steps: SEMENIT });
const komentar = (text: string, name = 'Ani'): EventLive => ({ t: 'chat', text, user: penontonUji(name) });

it('runs what a gift starts, by its trigger or by the coin ladder', async () => {
  const { ambilKeadaan, jalankanEventLive, log } = await bukaDuniaAksi({
    aksi: [
      berpemicu('Mawar', { type: 'gift', gift: 'rose' }),
      { ...berpemicu('Mati', { type: 'gift', gift: 'rose' }), on: false },
      { ...berpemicu('Lain', { type: 'gift', gift: 'rose' }), scope: 'zombi' },
      { id: 'Sedang', tangga: 't2', steps: SEMENIT },
    ],
  });
  // Two new roses give two runs of Mawar. Mati is switched off and Lain belongs to another game,
  // so the same trigger starts neither.
  jalankanEventLive(giftUji({ run: 2, repeat: 2 }));
  // No trigger names this gift, so the coin ladder takes it: 20 coins give two runs of Sedang at a
  // price of 10 each.
  jalankanEventLive(giftUji({ gift: 'Perfume', giftId: 'perfume', unit: 20, koin: 20 }));
  const antrean = ambilKeadaan().queue.map(({ name, gift, harga, sumber, by }) => [name, gift, harga, sumber, by]);
  expect(antrean).toEqual([
    ['Mawar', 'Rose ×2', 1, 'gift', 'Budi'],
    ['Mawar', 'Rose ×2', 1, 'gift', 'Budi'],
    ['Sedang', 'Perfume (Sedang)', 10, 'tangga', 'Budi'],
    ['Sedang', 'Perfume (Sedang)', 10, 'tangga', 'Budi'],
  ]);
  // Only the ladder result is logged here; the runs that the rose trigger started write no line of
  // this kind.
  expect(log()).toEqual(['Perfume 20c dari Budi → tidak ada di daftar → Sedang ×2 (Sedang)']);
});

describe('serious mode', () => {
  const gift = (name: string) => ({ name, id: name.toLowerCase() });
  const perlawanan = { serius: { gift: gift('Serius'), batal: gift('Batal') }, skip: { gift: gift('Skip') } };

  it('is switched by gifts, which run nothing else', async () => {
    // Both actions would run on the events below: a target of 1 is reached by the first gift, and
    // the follow has its own trigger. An empty queue at the end thus proves that they were held
    // back.
    const { ambilKeadaan, antre, jalankanEventLive, log } = await bukaDuniaAksi({
      aksi: [
        berpemicu('Target', { type: 'target', what: 'gift', nilai: 1, ulang: true }),
        berpemicu('Ikut', { type: 'follow' }),
      ],
      dokAksi: { perlawanan },
    });
    // The id differs from the configured one, `serius`, so this gift has to be recognised by its
    // name.
    jalankanEventLive(giftUji({ gift: 'Serius', giftId: 's' }));
    expect(ambilKeadaan().serius).toMatchObject({ by: 'Budi', gift: 'Serius' });
    jalankanEventLive({ t: 'follow', user: penontonUji('Ani') });
    jalankanEventLive(giftUji({ gift: 'Batal', giftId: 'b' }));
    expect(ambilKeadaan().serius).toBeNull();
    // The closing gift is still reported as skipped, although the mode is off by then: the
    // matching context was taken before the gift was carried out, and `jalankanEventLive` checks
    // that one as well as the current state.
    expect(log().slice(1)).toEqual([
      'Serius dari Budi: dilewati (mode serius)',
      'follow dari Ani: dilewati (mode serius)',
      'Mode serius dibatalkan oleh Budi setelah 0 dtk · antrean dilanjutkan',
      'Batal dari Budi: dilewati (mode serius)',
    ]);
    expect(antre()).toEqual([]);
  });

  it('lets a gift skip what cost no more', async () => {
    const { jalankanEventLive, log } = await bukaDuniaAksi({
      aksi: [berpemicu('Mawar', { type: 'gift', gift: 'rose' })],
      dokAksi: { perlawanan },
    });
    jalankanEventLive(giftUji());
    // Worth 1 coin, as much as the rose that started Mawar, which is just enough: the limit
    // includes an equal price.
    jalankanEventLive(giftUji({ gift: 'Skip', giftId: 'k', unit: 1 }));
    expect(log()).toEqual(['Skip oleh Budi (Skip) (≤ 1 koin): Mawar dihentikan']);
  });
});

it('limits the free runs of one viewer, and never gifts', async () => {
  const { cekBatasPerPenonton, jalankanEventLive, log, antre } = await bukaDuniaAksi({
    aksi: [berpemicu('Sapa', { type: 'komentar', text: '!sapa' }), berpemicu('Mawar', { type: 'gift', gift: 'rose' })],
    kontrol: { moderasi: { perUserMax: 2, perUserSec: 60 } },
  });
  // Ani's third comment exceeds the maximum of 2, while her three gifts don't count. Budi has his
  // own allowance, so 2 + 3 + 1 = 6 actions are queued.
  for (let i = 0; i < 3; i++) {
    jalankanEventLive(komentar('!sapa'));
    jalankanEventLive(giftUji({ user: penontonUji('Ani') }));
  }
  jalankanEventLive(komentar('!sapa', 'Budi'));
  expect(log()).toEqual(['Sapa: dilewati (Ani melewati batas aksi per penonton)']);
  expect(antre()).toHaveLength(6);
  // After 59 s both free runs are still inside the 60 s window. At 60.5 s they have left it, and
  // the refused question in between wasn't recorded, so it doesn't prolong the wait.
  await maju(59_000);
  expect(cekBatasPerPenonton(komentar(''))).toBe(false);
  await maju(1500);
  expect(cekBatasPerPenonton(komentar(''))).toBe(true);
});

it('fires timers at whole intervals since the start, also with a clock that is behind', async () => {
  const { ambilKeadaan, log, ubahKeadaan } = await bukaDuniaAksi({
    aksi: [{ id: 'Jam', triggers: [{ id: 't', type: 'timer', menit: 10 }], steps: [{ t: 'umum', k: 'tunggu' }] }],
    keadaan: { live: { on: true, game: 'tanjakan', startedAt: Date.now() + 5000 } },
  });
  // The start lies 5 s ahead of the clock, so the first checks see a negative time, which counts
  // as 0 and fires nothing.
  await maju(60_000);
  expect(log()).toEqual([]);
  // As if it had been added 25 minutes into the live.
  ubahKeadaan(({ live }) => ({ live: { ...live, on: false } }));
  // Forgets the timer marks, so that the next check meets this timer for the first time and only
  // notes the interval it is in.
  (await import('./antrean')).resetPenghitungLive();
  ubahKeadaan({ live: { on: true, game: 'tanjakan', startedAt: Date.now() - 25 * 60_000 } });
  // The first check notes interval 2, as 25 / 10 rounds down to 2. At 29 minutes it is still 2;
  // the 90 s after that pass minute 30, which makes it 3 and fires once.
  await maju(4 * 60_000);
  expect(log()).toEqual([]);
  await maju(90_000);
  expect(log()).toEqual(['Jam']);
  expect(ambilKeadaan().queue).toEqual([]);
});

it('leaves a timer to the page whose turn it is, and goes on with the next interval', async () => {
  const { ambilKeadaan } = await bukaDuniaAksi({
    aksi: [{ id: 'Jam', triggers: [{ id: 't', type: 'timer', menit: 1 }], steps: [{ t: 'umum', k: 'tunggu' }] }],
  });
  const { aturGiliran } = await import('./giliran');
  const dijalankan = async (sini: boolean) => {
    aturGiliran(sini);
    let banyak = 0;
    // Looks every second and keeps the highest count, because the short action may have left the
    // queue before the minute is over.
    for (let detik = 0; detik < 60; detik++) {
      await maju(1000);
      banyak = Math.max(banyak, ambilKeadaan().queue.length);
    }
    return banyak;
  };
  // The calls run one after the other. The interval is noted also while it isn't this page's turn,
  // so the missed minutes aren't made up for later.
  expect([await dijalankan(false), await dijalankan(false), await dijalankan(true)]).toEqual([0, 0, 1]);
});

describe('after an outage', () => {
  it('runs young events and only counts old ones', async () => {
    const { antre, buatStatAntrean, putarUlangEvent } = await bukaDuniaAksi({
      aksi: [
        berpemicu('Mawar', { type: 'gift', gift: 'rose' }),
        berpemicu('Target', { type: 'target', what: 'gift', nilai: 4 }),
      ],
    });
    // Too old to run, but its three roses count towards the target of 4. The result is 3 because
    // Mawar would have run three times and the target isn't reached yet.
    expect(putarUlangEvent(giftUji({ run: 3 }), false)).toBe(3);
    expect(antre()).toEqual([]);
    // The fourth rose completes the target, which shows that the old three were counted. A young
    // event returns 0, since nothing was missed.
    expect(putarUlangEvent(giftUji(), true)).toBe(0);
    expect(antre()).toEqual(['Mawar jalan', 'Target jalan']);
    // These are numbers of events, not of runs: the old gift counts once although it would have
    // caused three.
    expect(buatStatAntrean(Date.now()).replay).toEqual({ jalan: 1, terlewat: 1 });
  });

  it('gives the sender of an old gift the readings that it bought', async () => {
    const { antre, jalankanEventLive, putarUlangEvent } = await bukaDuniaAksi();
    jalankanEventLive(komentar('!tts halo'));
    expect(antre()).toEqual([]);
    // Runs nothing, yet `hitungEventLive` still hands out the reading ticket, so the same comment
    // that was ignored before is now read.
    putarUlangEvent(giftUji({ user: penontonUji('Ani') }), false);
    jalankanEventLive(komentar('!tts halo'));
    expect(antre()).toEqual(['Baca komentar jalan']);
  });
});

it('reads comments in turn: the oldest make room, and moderators go first', async () => {
  const { ambilKeadaan, antrekanAksi, jalankanEventLive, log } = await bukaDuniaAksi({
    suara: { komentar: { mode: 'semua', siapa: { semua: true }, antre: 3, format: '{komentar}' } },
  });
  antrekanAksi({ id: 'x', steps: diBisik }, { host: true });
  // With room for three, `empat` pushes out `satu`, the moderator's comment pushes out `dua` and
  // moves to the front, and `lima` pushes out `tiga`.
  for (const teks of ['satu', 'dua', 'tiga', 'empat']) jalankanEventLive(komentar(teks, teks));
  jalankanEventLive({ t: 'chat', text: 'penting', user: { ...penontonUji('Mod'), mod: true } });
  jalankanEventLive(komentar('lima', 'lima'));
  const bacaan = ambilKeadaan().queue.slice(1);
  expect(bacaan.map(({ action }) => action.steps[0])).toMatchObject([
    { text: 'penting' },
    { text: 'empat' },
    { text: 'lima' },
  ]);
  expect(log().at(-1)).toBe('Baca komentar: 1 komentar terlama dilewati (antrean bacaan maks 3)');
});

it('reads a donation that asks for it, also without any action for donations', async () => {
  const { ambilKeadaan, jalankanEventLive } = await bukaDuniaAksi();
  jalankanEventLive({ t: 'donasi', rp: 25_000, text: 'semangat #kopi', tts: true, user: penontonUji('Ani') });
  expect(ambilKeadaan().queue).toMatchObject([{ name: 'Bacakan donasi', gift: 'donasi Rp25.000', host: false }]);
  const { nilaiTemplatItem } = await import('./jalan/pelari');
  // These values fill the template of the built-in reading; the hashtag is gone from the comment
  // and isn't spoken.
  expect(nilaiTemplatItem(ambilKeadaan().queue[0].ctx)).toMatchObject({
    nama: 'Ani',
    rupiah: 'Rp25.000',
    komentar: 'semangat',
  });
});
