/*
 * Checks the run queue from admission to the end of a run, on test time that moves only with
 * maju(). Each test opens its own world with bukaDuniaAksi, queues runs through antrekanAksi (free
 * unless told otherwise) or bayar (paid), advances the time and then compares the queue, the log
 * and the device calls. The steps below are built so that a run holds a known lane for a known
 * time, which makes the start times predictable.
 */
import { describe, expect, it, vi } from 'vitest';
import { bukaDuniaAksi, maju, pakaiWaktuUji } from '../../../uji/dunia-aksi';
import type { LangkahAksi } from '../../inti/model-aksi';

pakaiWaktuUji();

/**
 * The group "umum" belongs to no lane. The wait only makes a run last longer; the lane comes from
 * the step beside it.
 */
const tunggu = (sec: number): LangkahAksi => ({ t: 'umum', k: 'tunggu', sec });
/** Steps that occupy a lane for one second. */
const hp: LangkahAksi[] = [{ t: 'hp', k: 'nav' }, tunggu(1)];
const pc: LangkahAksi[] = [{ t: 'pc', k: 'fokus', win: 'Game' }, tunggu(1)];
/**
 * An obs step counts as the suara lane, so these runs compete with sounds and speech.
 */
const suara: LangkahAksi[] = [{ t: 'obs', k: 'scene' }, tunggu(1)];

describe('admission', () => {
  it('holds free runs to their cooldown and to the room in the queue', async () => {
    const { aksi, antrekanAksi, log, ambilKeadaan } = await bukaDuniaAksi({
      aksi: [
        { id: 'Jeda', cooldown: 30, steps: hp },
        { id: 'Ramai', steps: hp },
      ],
      kontrol: { pengaman: { maxQueue: 20 } },
    });
    // An action with a cooldown gets one free run at a time: the three copies asked for shrink to
    // one, and the call still returns true.
    expect(antrekanAksi(aksi('Jeda'), { times: 3 })).toBe(true);
    expect(ambilKeadaan().queue).toHaveLength(1);
    await maju(9500);
    // 9.5 s after the request, 20.5 of the 30 s are left, and the log rounds up to 21.
    expect(antrekanAksi(aksi('Jeda'))).toBe(false);
    expect(log().at(-1)).toBe('Jeda: dilewati (masih jeda 21 dtk)');

    antrekanAksi(aksi('Ramai'), { times: 18 });
    // The running item counts towards the cap too, so 18 of 20 places are taken. Two of the five
    // copies fit, three are logged as refused, and the result is true because some were taken.
    expect(antrekanAksi(aksi('Ramai'), { times: 5 })).toBe(true);
    expect(log().at(-1)).toBe('Ramai: 3× dilewati (antrean penuh, maks 20)');
    expect(antrekanAksi(aksi('Ramai'))).toBe(false);
    expect(log().at(-1)).toBe('Ramai: dilewati (antrean penuh, maks 20)');
    // Whoever paid, and the streamer, is always let in.
    expect(antrekanAksi(aksi('Ramai'), { sumber: 'tangga', times: 5 })).toBe(true);
    expect(antrekanAksi(aksi('Ramai'), { host: true })).toBe(true);
    // The 20 that fill the cap, plus 5 paid and 1 from the streamer.
    expect(ambilKeadaan().queue).toHaveLength(26);
  });

  // Zero and undefined are falsy and fall back to 20, while -5 passes that test and is then raised
  // to the minimum of 1.
  it.each([
    [0, 20],
    [-5, 1],
    [undefined, 20],
    [7, 7],
  ])('reads a cap of %s as %s', async (maxQueue, maks) => {
    const { ambilKeadaan, batasAntrean } = await bukaDuniaAksi({ kontrol: { pengaman: { maxQueue } } });
    expect(batasAntrean(ambilKeadaan())).toBe(maks);
  });

  it('puts paid sounds before the comments that wait to be read', async () => {
    const { antre, antrekanAksi, bayar } = await bukaDuniaAksi({ aksi: [{ id: 'Bunyi', steps: suara }] });
    const baca = { id: '_komentar', name: 'Baca', steps: suara };
    for (let i = 0; i < 3; i++) antrekanAksi(baca);
    bayar('Bunyi', { times: 2 });
    // The first reading has already started and keeps its place; the paid copies go in front of
    // the first one that still waits.
    expect(antre()).toEqual(['Baca jalan', 'Bunyi antre', 'Bunyi antre', 'Baca antre', 'Baca antre']);
  });
});

describe('lanes', () => {
  /** When each run called its device, in seconds after the start. */
  async function waktuMulai(daftar: { id: string; jalan?: 'antre' | 'langsung' | 'tunggu'; steps: LangkahAksi[] }[]) {
    const { bayar, log, panggilan } = await bukaDuniaAksi({ aksi: daftar });
    const awal = performance.now();
    for (const { id } of daftar) bayar(id);
    await maju(10_000);
    // Every run leaves one log line when it ends, so this proves that all of them finished within
    // the 10 s.
    expect(log()).toHaveLength(daftar.length);
    return panggilan.map(({ apa, at }) => [apa, Math.round((at - awal) / 100) / 10]);
  }

  // c starts at 0 although b, queued before it, still waits: b holds back only its own lane, hp.
  it('runs one item a lane, and the lanes side by side', async () => {
    expect(
      await waktuMulai([
        { id: 'a', steps: hp },
        { id: 'b', steps: hp },
        { id: 'c', steps: pc },
      ]),
    ).toEqual([
      ['hp.nav', 0],
      ['pc.focus', 0],
      ['hp.nav', 1],
    ]);
  });

  // "sendiri" waits for a to end at 1 s and then holds everything for 2 s. c has a free lane but
  // stands behind it, so it starts at 3; "segera" passes them all.
  it('starts a "langsung" item at once, and a "tunggu" item alone', async () => {
    expect(
      await waktuMulai([
        { id: 'a', steps: hp },
        { id: 'sendiri', jalan: 'tunggu', steps: [{ t: 'hp', k: 'shot' }, tunggu(2)] },
        { id: 'c', steps: pc },
        { id: 'segera', jalan: 'langsung', steps: [{ t: 'hp', k: 'panel' }] },
      ]),
    ).toEqual([
      ['hp.nav', 0],
      ['hp.panel', 0],
      ['hp.screenshot', 1],
      ['pc.focus', 3],
    ]);
  });

  it('counts the lanes of the actions that an action triggers', async () => {
    const { ambilKeadaan, bayar } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', steps: [{ t: 'alur', k: 'bersamaan', langkah: [{ t: 'alur', k: 'picu', aksi: 'b' }] }] },
        { id: 'b', steps: [{ t: 'game', k: 'efek' }], penutup: pc },
      ],
    });
    bayar('a');
    // The alur steps hold no lane themselves. Both lanes come from b, found inside the nested
    // step, and its closing steps count as well. The order is that of DAFTAR_JALUR, not that of
    // the steps.
    expect(ambilKeadaan().queue[0]).toMatchObject({ lanes: ['pc', 'game'], picuSalin: { b: { id: 'b' } } });
  });

  it('spaces the copies of a paid action by its cooldown, without holding the lane meanwhile', async () => {
    const { bayar, panggilan } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', cooldown: 5, steps: [{ t: 'hp', k: 'nav' }] },
        { id: 'b', steps: [{ t: 'hp', k: 'shot' }] },
      ],
    });
    const awal = performance.now();
    bayar('a', { times: 3 });
    bayar('b');
    await maju(20_000);
    // A copy in cooldown is passed over before it reserves its lane, so b starts at 0 too. The
    // scheduler wakes 10 ms after a cooldown ends, hence the rounding to whole seconds.
    expect(panggilan.map(({ apa, at }) => [apa, Math.round((at - awal) / 1000)])).toEqual([
      ['hp.nav', 0],
      ['hp.screenshot', 0],
      ['hp.nav', 5],
      ['hp.nav', 10],
    ]);
  });

  it('draws only free runs', async () => {
    // The draw is lost when the random number times 100 reaches peluang, so 0.5 against 50 is just
    // a loss.
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    const { aksi, antrekanAksi, log } = await bukaDuniaAksi({
      aksi: [{ id: 'Untung', peluang: 50, steps: [tunggu(1)] }],
    });
    antrekanAksi(aksi('Untung'), { by: 'Ani' });
    antrekanAksi(aksi('Untung'), { by: 'Budi', host: true });
    antrekanAksi(aksi('Untung'), { by: 'Cici', sumber: 'donasi' });
    await maju(2000);
    expect(log()).toEqual(['Untung · Ani: tidak jalan (peluang 50%)', 'Untung · Budi', 'Untung · Cici']);
  });
});

describe('control', () => {
  it('pauses the viewers’ runs for serious mode, and goes on at the same place', async () => {
    const { antre, bayar, kendaliAksi, panggilan, ubahKeadaan } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', steps: [tunggu(2), { t: 'hp', k: 'nav' }, tunggu(1)] },
        { id: 'inti', lindung: true, steps: [{ t: 'pc', k: 'fokus' }, tunggu(1)] },
      ],
    });
    const awal = performance.now();
    bayar('a', { times: 2 });
    bayar('inti');
    await maju(500);
    const serius = { since: 0, by: '', gift: null, host: true, saat: 'jeda' as const };
    ubahKeadaan({ serius });
    // Only the first copy of a is paused: the second hasn't started, and "inti" is protected by
    // lindung.
    expect(kendaliAksi.jeda(true, { saat: 'jeda' })).toBe(1);
    expect(antre()).toEqual(['a jeda', 'a antre', 'inti jalan']);
    await maju(60_000);
    ubahKeadaan({ serius: null });
    expect(kendaliAksi.jeda(false)).toBe(1);
    await maju(10_000);
    // The pause came 0.5 s into a wait of 2 s, so 1.5 s remain after 60.5 and the call falls at
    // 62. That run ends at 63, and the second copy makes its call 2 s later.
    expect(panggilan.map(({ apa, at }) => [apa, Math.round((at - awal) / 1000)])).toEqual([
      ['pc.focus', 0],
      ['hp.nav', 62],
      ['hp.nav', 65],
    ]);
  });

  it('stops everything with the brake, restores the phone, and still runs the closing steps once', async () => {
    const { ambilKeadaan, bayar, kendaliAksi, log, panggilanHost } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', steps: hp, penutup: [{ t: 'hp', k: 'panel', mode: 'tutup' }, tunggu(5), { t: 'hp', k: 'shot' }] },
      ],
    });
    bayar('a', { times: 3 });
    await maju(100);
    kendaliAksi.abort();
    expect(ambilKeadaan().queue).toEqual([]);
    await maju(1000);
    // A second press cuts the closing steps too.
    kendaliAksi.abort();
    await maju(10_000);
    // The second press falls into the closing wait of 5 s, so the screenshot after it is never
    // reached. The copies that only waited add no calls and no log lines.
    expect(panggilanHost().filter(([apa]) => !/pulihkan|jariBatal/.test(String(apa)))).toEqual([
      ['hp.nav', 'beranda'],
      ['hp.panel', 'tutup'],
    ]);
    expect(panggilanHost().filter(([apa]) => /pulihkan|jariBatal/.test(String(apa)))).toHaveLength(4);
    expect(log()).toEqual(['a · Budi · dihentikan REM']);
  });

  it('cancels one run without its closing steps, and takes one that waits out of the queue', async () => {
    const { ambilKeadaan, antre, bayar, kendaliAksi, log } = await bukaDuniaAksi({
      aksi: [{ id: 'a', steps: hp, penutup: [tunggu(9)] }],
    });
    bayar('a', { times: 3 });
    await maju(100);
    const [pertama, kedua] = ambilKeadaan().queue;
    kendaliAksi.cancel(kedua.id);
    kendaliAksi.cancel(pertama.id);
    await maju();
    expect(log()).toEqual(['a · Budi · dibatalkan']);
    // The third copy has the lane now. The second left the queue without a log line, since it had
    // never started.
    expect(antre()).toEqual(['a jalan']);
  });

  it('skips what the filter takes and sweeps the queue', async () => {
    const { antre, bayar, kendaliAksi } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', steps: hp },
        { id: 'b', steps: pc },
      ],
    });
    bayar('a', { times: 3, harga: 5 });
    bayar('b', { harga: 50 });
    const murah = ({ harga }: { harga: number }) => harga < 10;
    // Three copies of a match the filter, but hentikan deals with running items only, so one is
    // stopped; buang then removes the two that wait.
    const { stopped, kept } = kendaliAksi.hentikan(murah, 'skip');
    expect([stopped.map(({ name }) => name), kept.map(({ name }) => name)]).toEqual([['a'], ['b']]);
    expect(kendaliAksi.buang(murah)).toBe(2);
    await maju();
    expect(antre()).toEqual(['b jalan']);
  });
});

it('tells how long the lanes are busy, and warns once of a long queue', async () => {
  const { ambilKeadaan, bayar, buatStatAntrean, log } = await bukaDuniaAksi({
    aksi: [{ id: 'a', steps: [{ t: 'hp', k: 'nav' }, tunggu(19.7)] }],
  });
  bayar('a', { times: 2 });
  await maju(5500);
  // The lane's wait is the rest of the running item plus all of the waiting one: after 5.5 s about
  // 14.5 + 20, shown as 35. tungguMaksDetik is how long the second copy has waited so far.
  expect(buatStatAntrean(Date.now())).toEqual({
    antre: 1,
    tungguMaksDetik: 6,
    jalur: [{ nama: 'hp', antre: 1, tungguDetik: 35 }],
    replay: { jalan: 0, terlewat: 0 },
  });
  const text = expect.stringMatching(/^Aksi menumpuk: aksi baru menunggu ± 39 dtk sebelum jalan\./);
  expect(ambilKeadaan().warns).toMatchObject([{ code: 'antrean_aksi_lama', text }]);
  expect(log()).toEqual([text]);
});
