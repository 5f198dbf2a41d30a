/*
 * Checks when big gifts stop the race for a cinematic, how further gifts join, answer, queue or
 * shorten it, and how opposing pushes become a duel. A big gift may be announced by `besar` before
 * it arrives through `kirim`; both must lead to one showing. The cases place gifts at exact
 * seconds with `jalan` and then read the order of events. Gifts that arrive meanwhile are held
 * back and push once the race runs again, so the tests look at `dorong` and the `jalan` events
 * too.
 */
import { describe, expect, it } from 'vitest';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import { siapkan } from './bantu-uji';
import { babakSinemaPentoldaki, LANGKAH_PENTOLDAKI, varianSinemaPentoldaki } from './tetapan';

const SINEMA = ['sinemaMulai', 'sinemaGabung', 'sinemaDuel', 'sinemaAntre', 'sinemaSingkat', 'sinemaSelesai'] as const;

describe('a cinematic', () => {
  it.each<[number, number, KindPentoldaki, number, number]>([
    [1, 99, 'turbo', 1, 6.4],
    [30, 99, 'turbo', 30, 6.4],
    [1, 100, 'baksoRaksasa', 1, 6.4],
    [1, 500, 'baksoRaksasa', 5, 6.9],
    [30, 500, 'baksoRaksasa', 150, 6.9],
  ])('shows %i announced gifts of %i coins once', (kali, koin, kind, n, lama) => {
    const { inti, S, kirim } = siapkan();
    // The announcement starts the showing and the gift itself follows. If both counted, `n` and
    // `koin` would be twice as high.
    inti.besar({ tim: 'maju', by: 'Sari', koin, n: kali, kind });
    kirim(kind, kali, 'Sari', koin);
    expect(S.sinema).toMatchObject({ kind, n, lama, koin: kali * koin, by: 'Sari', varian: 'tertinggal' });
    expect(S.dorong).toEqual([]);
    // Nothing has been pushed yet, but the board already counts the waiting coins.
    expect(inti.barisan('maju').daftar).toMatchObject([{ nama: 'Sari', koin: kali * koin, mahkota: true }]);
  });

  it('becomes a duel by an early answer, is followed by a late one, and is short for 12 s after', () => {
    const { jalan, kirim, ambil } = siapkan({ hp: 2000 });
    kirim('baksoRaksasa');
    // The answers fall at 2, 2.4, 3 and 4 s. The first makes it a duel and the second joins it;
    // the other two are too late and share one place in the queue, hence `n` 2 for the follower.
    for (const detik of [2, 0.4, 0.6, 1]) {
      jalan(detik);
      kirim('rajaRaksasa');
    }
    // 3.6 s finish the duel of 7.6 s, 6.4 s play the follower, and 11.9 s stay just under the 12 s
    // in which another one is short. The next 0.1 s completes them.
    jalan(3.6 + 6.4 + 11.9);
    kirim('baksoRaksasa');
    jalan(0.1);
    kirim('baksoRaksasa');
    expect(ambil(...SINEMA)).toMatchObject([
      { t: 'sinemaMulai', duel: false, lawan: null },
      { t: 'sinemaDuel', lama: expect.closeTo(7.6), lawan: { n: 1 } },
      { t: 'sinemaGabung', n: 2, lawan: true },
      { t: 'sinemaAntre', tim: 'mundur' },
      { t: 'sinemaSelesai', duel: true },
      { t: 'sinemaMulai', tim: 'mundur', n: 2, varian: 'dekat' },
      { t: 'sinemaSelesai', tim: 'mundur' },
      { t: 'sinemaSingkat' },
      { t: 'sinemaMulai' },
    ]);
  });

  it.each([
    [99, 'sinemaSingkat'],
    [44_999, 'sinemaMulai'],
  ] as const)('is the last in a row when it follows another, unless one of %i coins outdoes it', (koin, bentuk) => {
    const { inti, jalan, ambil } = siapkan();
    const tim = ['maju', 'mundur', 'maju'] as const;
    // P0 runs until 6.4 s and P1 queues at 3 s. P2 comes at 9.5 s, while P1 is still playing until
    // 12.8 s, and would be the third in a row.
    [99, 99, koin].forEach((harga, i) => {
      inti.besar({ tim: tim[i], by: `P${i}`, koin: harga });
      jalan(i === 0 ? 3 : 6.5);
    });
    jalan(1);
    const tampil = ambil('sinemaMulai', 'sinemaSingkat').map(({ t, by }) => [t, by]);
    expect(tampil).toEqual([
      ['sinemaMulai', 'P0'],
      ['sinemaMulai', 'P1'],
      [bentuk, 'P2'],
    ]);
  });

  it('stops the race, whose pushes keep the time that they had left', () => {
    const { S, jalan, kirim } = siapkan();
    kirim('pentol');
    jalan(1.5);
    const { pos } = S;
    kirim('rajaRaksasa');
    jalan(6.4);
    expect(S).toMatchObject({ fase: 'main', pos, dorong: [{ kind: 'pentol' }, { kind: 'rajaRaksasa', m: 220 }] });
    // The push had 2 s left when the cinematic began. Its end moves along with the pause, so the
    // same 2 s remain after it.
    expect(S.dorong[0].akhir - S.now).toBeCloseTo(2);
  });

  it('names who has given most of what it counts, in its turn too', () => {
    const { inti, jalan, ambil } = siapkan();
    const besar = (tim: 'maju' | 'mundur', by: string, koin: number) => {
      inti.besar({ tim, by, koin });
      jalan(0.1);
    };
    besar('maju', 'Sultan', 44_999);
    besar('maju', 'Ani', 99);
    jalan(3);
    besar('mundur', 'Feri', 99);
    besar('mundur', 'Raja', 44_999);
    besar('mundur', 'Gita', 99);
    jalan(7);
    const tampil = ambil('sinemaMulai', 'sinemaGabung').map(({ by, n, per = [] }) => [by, n, per.length]);
    // Ani's 99 coins add a giver but do not move the name. In the queue Feri came first, yet Raja
    // is named because he gave more.
    expect(tampil).toEqual([
      ['Sultan', 1, 0],
      ['Sultan', 449, 1],
      ['Sultan', 449, 2],
      ['Raja', 449, 3],
    ]);
  });

  it.each(['its switch', 'a new round'])('is cut short by %s, without its follower', (oleh) => {
    const { inti, jalan, kirim, ambil } = siapkan();
    kirim('baksoRaksasa');
    jalan(3);
    kirim('rajaRaksasa');
    // Empties the events so far, so that the list below begins with the cut.
    ambil();
    if (oleh === 'a new round') inti.rondeBaru();
    else inti.atur({ sinematik: 'mati' });
    jalan(2);
    // Both gifts push after the cut, the queued one too, without a second `sinemaMulai`.
    expect(ambil(...SINEMA, 'jalan').map(({ t }) => t)).toEqual(['sinemaSelesai', 'jalan', 'jalan']);
  });

  it('has its variants and stages', () => {
    // The variant depends on side and position: at the same 150 of 300 m one team gets `unggul`
    // and the other `tertinggal`.
    expect([
      varianSinemaPentoldaki('maju', 215, 300),
      varianSinemaPentoldaki('maju', 150, 300),
      varianSinemaPentoldaki('mundur', 150, 300),
    ]).toEqual(['dekat', 'unggul', 'tertinggal']);
    expect(babakSinemaPentoldaki(4.4, 7.6, true)).toEqual({ babak: 'dekat', u: expect.closeTo(0.75), keluar: 0 });
    expect(babakSinemaPentoldaki(6.4)).toEqual({ babak: 'varian', u: 1, keluar: expect.closeTo(1) });
  });
});

describe('a push duel', () => {
  // The later the answer comes, the lower the level: 2 at once, 1 after 2 s, none after 3 s. A
  // free push carries no coins and starts no duel.
  it.each<[number, KindPentoldaki, number[]]>([
    [0, 'rebahan', [2]],
    [2, 'rebahan', [1]],
    [3, 'rebahan', []],
    [0, 'kentonganMundur', []],
  ])('after 30 coins are answered in %i s by %s has the levels %j', (detik, kind, level) => {
    const { jalan, kirim, ambil } = siapkan();
    kirim('turbo');
    jalan(detik);
    kirim(kind);
    jalan(1);
    expect(ambil('aduMulai').map(({ lv }) => lv)).toEqual(level);
  });

  it('rises, ends with the pushes and rests 6 s', () => {
    const { S, jalan, kirim, ambil } = siapkan();
    function beradu(n: number, detik: number) {
      kirim('pentol', n);
      kirim('meong', n, 'Budi');
      jalan(detik);
    }
    beradu(1, 1);
    // The duel rises to level 3 and ends when these pushes run out, about 4.5 s into the test.
    beradu(100, 3.6);
    // Too early for another duel. The 6 s of rest are over at about 10.5 s, which the last pair,
    // sent at 10.6 s, has passed.
    beradu(1, 5);
    expect(ambil('aduMulai', 'aduLevel', 'aduSelesai')).toMatchObject([{ lv: 1 }, { lv: 3 }, { t: 'aduSelesai' }]);
    jalan(1);
    beradu(1, LANGKAH_PENTOLDAKI);
    expect(S.adu.on).toBe(true);
  });
});
