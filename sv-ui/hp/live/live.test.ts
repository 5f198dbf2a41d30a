/*
 * Pins down when the live page asks for its game ticket, how it words chips, clocks and messages,
 * and how commands reach it. The ticket tests run on fake timers against the answers that
 * `bukaDuniaKontrol` is given, so a wait can be checked to the millisecond. Their helper `buka`
 * sends the first request and returns what came back together with a request counter. The tests
 * after that group need no service: they call the functions directly and compare chips, texts and
 * received commands.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import { daftarCipLive, teksLamaBerjalan } from './cip';
import { teksAkhirOtomatis, teksHasilSambungUlang } from './laci';
import { dengarPerintahLive, kirimPerintahLive, type PerintahLive } from './perintah';

describe('the ticket of a game', () => {
  beforeEach(() => {
    vi.useFakeTimers();
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  const TIKET = 'POST /v1/sessions/s1/tiket';

  // Tickets and failures land in the same list, failures marked with "! ", so one comparison shows
  // what was reported and in which order.
  async function buka(jawaban: unknown) {
    const dunia = bukaDuniaKontrol({ [TIKET]: jawaban });
    (await import('../../inti/api/token')).simpanToken({ access: 'a' });
    const { buatPemintaTiket } = await import('./tiket');
    const dapat: string[] = [];
    const peminta = buatPemintaTiket('s1', {
      tiket: (isi) => dapat.push(isi),
      gagal: (teks) => dapat.push(`! ${teks}`),
    });
    peminta.minta();
    // Advancing by 0 ms lets the promises of the first request settle without using up any of the
    // waiting time.
    await vi.advanceTimersByTimeAsync(0);
    return { ...dunia, dapat, peminta, banyak: () => dunia.apa().filter((satu) => satu === TIKET).length };
  }

  it('is asked for six times, three seconds apart', async () => {
    const { banyak, dapat, jawaban, peminta } = await buka([500, {}]);
    // Requests go out at 0, 3, 6, 9 and 12 s, so one millisecond before 15 s there are five and no
    // failure is reported yet.
    await vi.advanceTimersByTimeAsync(14_999);
    expect([banyak(), dapat]).toEqual([5, []]);
    // The sixth goes out at 15 s. Its failure is told once, and the rest of the minute brings no
    // further request.
    await vi.advanceTimersByTimeAsync(60_000);
    expect([banyak(), dapat]).toEqual([6, ['! Game belum termuat. Kami coba lagi…']]);
    jawaban[TIKET] = { tiket: 't' };
    // Giving up is not final: `ulangi` asks again and can still deliver a ticket.
    peminta.ulangi();
    await vi.advanceTimersByTimeAsync(0);
    expect(dapat.at(-1)).toBe('t');
  });

  it.each([
    [{ cobaLagiDetik: 0.2 }, 1],
    [{}, 5],
    [{ cobaLagiDetik: 8 }, 8],
  ])('waits as long as a busy service asks: %o', async (extra, detik) => {
    // The wish is kept to at least one second (0.2 becomes 1), and without one the wait is 5 s.
    const { banyak } = await buka([429, { error: 'tunggu_sebentar', ...extra }]);
    await vi.advanceTimersByTimeAsync(detik * 1000 - 1);
    expect(banyak()).toBe(1);
    await vi.advanceTimersByTimeAsync(1);
    expect(banyak()).toBe(2);
  });

  it('is given up at once where there is none to get', async () => {
    const pc = await buka([403, { error: 'bukan_sesi_hp' }]);
    const hilang = await buka([404, { error: 'sesi_tidak_ada' }]);
    // A minute is far longer than any retry wait above, so a count of 1 proves that nothing was
    // repeated.
    await vi.advanceTimersByTimeAsync(60_000);
    expect([pc.banyak(), pc.dapat]).toEqual([1, ['! Live ini dimulai dari PC. Lanjutkan dari PC, ya.']]);
    // The account tells that the live is over.
    expect([hilang.banyak(), hilang.dapat, hilang.apa().includes('GET /v1/me')]).toEqual([1, [], true]);
  });

  it('comes too late for a page that has gone', async () => {
    // Keeps the answer open until the test calls `jawab`, so that `henti` comes between request
    // and reply.
    let jawab = (_isi: unknown) => {};
    const { dapat, peminta } = await buka(() => new Promise((isi) => (jawab = isi)));
    peminta.henti();
    jawab({ tiket: 't' });
    await vi.advanceTimersByTimeAsync(0);
    expect(dapat).toEqual([]);
  });
});

it('says why effects do not run', () => {
  const cip = (bahan: Parameters<typeof daftarCipLive>[0]) => daftarCipLive(bahan).map(({ nada }) => nada);
  // A lost connection outweighs running effects: the third case has no "ok" chip. The last case
  // also fixes the order of the chips.
  expect([
    cip({ terbaca: true, efekJalan: true }),
    cip({ terbaca: true }),
    cip({ terbaca: true, efekJalan: true, putus: true }),
    cip({}),
    cip({ terbaca: true, tunda: 2, tundaLewat: 1, panas: true, masukLagi: true }),
  ]).toEqual([['ok'], [], ['awas'], ['tunggu'], ['tunggu', 'awas', 'awas', 'awas']]);
  expect(daftarCipLive({ terbaca: true, tundaLewat: 3 })[0].teks).toContain('3');
});

it('counts the time of a live from a number or a date', () => {
  const kini = Date.UTC(2026, 0, 2);
  // 3,725,000 ms are 1 h, 2 min and 5 s. Numbers in strings and ISO dates count too; unreadable or
  // empty values give zero instead of NaN.
  const mulai = [kini - 3_725_000, String(kini - 60_000), '2026-01-01T23:59:30Z', 'kapan', 0, null];
  expect(mulai.map((satu) => teksLamaBerjalan(satu, kini))).toEqual([
    '01:02:05',
    '00:01:00',
    '00:00:30',
    '00:00:00',
    '00:00:00',
    '00:00:00',
  ]);
});

it('counts down to the end that the service plans', () => {
  const ao = { pada: 5 };
  // 9.5 s are left and shown as 10; once the end has passed, the text stays at 0.
  expect(teksAkhirOtomatis(ao, 10_500, 1000).teks).toContain('dalam 10 dtk');
  expect(teksAkhirOtomatis(ao, 10_500, 99_000).teks).toContain('dalam 0 dtk');
  expect(
    [teksAkhirOtomatis(ao, 0), teksAkhirOtomatis({ pada: 5, batal: true }, 9)].map(({ hitung }) => hitung),
  ).toEqual([false, false]);
});

it('tells how the reconnection went', () => {
  const teks = (alasan: string, cobaLagiDetik?: number) => teksHasilSambungUlang({ alasan, cobaLagiDetik });
  expect(teks('batas_laju', 29.6)).toBe('TikTok sedang membatasi sambungan. Dicoba lagi otomatis dalam 30 dtk.');
  expect(teks('batas_laju')).toBe('TikTok sedang membatasi sambungan. Dicoba lagi otomatis.');
  expect(teks('apa saja')).toBe('Sambungan ke live TikTok dicoba lagi.');
});

it('keeps commands until the live page hears them', () => {
  const [satu, dua]: PerintahLive[][] = [[], []];
  kirimPerintahLive({ suara: false });
  kirimPerintahLive({ suara: true, laci: true });
  // A command that is not a record is dropped and leaves the held ones untouched.
  kirimPerintahLive(null as never);
  const lepas = dengarPerintahLive((perintah) => {
    satu.push(perintah);
    // One failing listener must not keep the command from the next.
    if (satu.length === 2) throw new Error('rusak');
  });
  // Gets nothing of the held commands, because the first subscriber has already taken them, merged
  // into one.
  dengarPerintahLive((perintah) => dua.push(perintah));
  kirimPerintahLive({ laci: true });
  lepas();
  kirimPerintahLive({ suara: false });
  expect([satu, dua]).toEqual([
    [{ suara: true, laci: true }, { laci: true }],
    [{ laci: true }, { suara: false }],
  ]);
});
