/*
 * Checks the whole race core from outside: phases and clock, gifts and their streams, the tug of
 * war, and the results with their books of givers. The tests drive it with fixed steps of 1/60 s
 * and read either `S` or the events gathered by `catat`, which must be attached before the steps
 * that raise them. Most races come from `lombaUji`, where the host has no strength, so that metres
 * stem from gifts, the rubber band or `setGap` alone.
 */
import { describe, expect, it } from 'vitest';
import { buatIntiKualibelanga, type IntiKualibelanga } from '.';
import { catat, jalan, lombaUji } from './bantu-uji';

const LANGKAH = 1 / 60;

/** Ends the running race at a gap, and starts the next one. */
function akhiri(inti: IntiKualibelanga, gap: number) {
  // With no time left, a single step is enough to end the race at the gap just set. The result is
  // picked up before the phases are forced on, so that it belongs to the race that ended and not
  // to the one left running for the next call.
  inti.keSisa(0);
  inti.setGap(gap);
  jalan(inti, LANGKAH);
  const { hasil, hasilDur } = inti.S;
  inti.paksaFase('siap');
  inti.paksaFase('main');
  return { ...hasil, hasilDur };
}

describe('a round', () => {
  it('goes through its phases on time', () => {
    const inti = buatIntiKualibelanga({ aturan: { durasi: 60, hitungAkhir: 4 } });
    const urutan: string[] = [];
    const nama = ['siap', 'siapHitung', 'mulai', 'akhirMulai', 'sprint', 'hitung', 'lambat', 'finis', 'kalah'] as const;
    for (const e of [...nama, 'hasilMulai'] as const) {
      // Each entry holds the time, the name with its count if it has one, and the time scale, so
      // one string pins order, timing and slow motion together.
      inti.on(e, (isi) => urutan.push(`${inti.S.now.toFixed(2)} ${e}${'n' in isi ? isi.n : ''} ×${inti.S.timeScale}`));
    }
    jalan(inti, 69.1);
    // Getting ready takes 3 s with a count every 0.75 s, so the race runs from 3 to 63. The sprint
    // and the count of 4 begin at 59, slow motion at 60. The counts still come a second apart at
    // ×0.4, so `now` is not slowed. The result follows 2 s after the finish and stays for 4 s.
    // Without any gift the race is lost because the idle host, here at his default strength,
    // drifts back.
    expect(urutan.join(', ')).toBe(
      '0.02 siap ×1, 0.75 siapHitung3 ×1, 1.50 siapHitung2 ×1, 2.25 siapHitung1 ×1, 3.00 mulai ×1, 3.00 siapHitung0 ×1, ' +
        '59.00 akhirMulai ×1, 59.00 sprint ×1, 59.00 hitung4 ×1, 60.00 hitung3 ×1, 60.00 lambat ×0.4, 61.00 hitung2 ×0.4, ' +
        '62.00 hitung1 ×0.4, 63.00 lambat ×1, 63.00 finis ×1, 63.00 kalah ×1, 65.00 hasilMulai ×1, 69.02 siap ×1',
    );
    expect(inti.status()).toMatchObject({ ronde: 2, win: -1, gap: 0 });
  });

  it('gets ready with none of the last one’s metres on its displays', () => {
    const inti = lombaUji();
    inti.terimaGift({ kind: 'maju3' });
    inti.keSisa(0);
    jalan(inti, LANGKAH);
    // Without metres on the display before the change of phase, the check for zero below would
    // prove nothing.
    expect(inti.S.meter.maju).toBeGreaterThan(0);
    inti.paksaFase('siap');
    expect(inti.S.meter).toEqual({ maju: 0, mundur: 0 });
  });

  it('does not count down while it is held', () => {
    const inti = buatIntiKualibelanga();
    inti.tahanSiap(true);
    jalan(inti, 10);
    inti.tahanSiap(false);
    // 2.9 s is just short of the 3 s of getting ready, so the 10 s spent held must not have
    // counted at all.
    jalan(inti, 2.9);
    expect(inti.S.fase).toBe('siap');
  });

  it('gets a full clock from a new round in mid-race, and loses no gift by it', () => {
    const inti = lombaUji();
    // This leaves 2.5 s on the clock, late enough for slow motion, which the new round has to end.
    // The gift is still on its way when the round changes, yet its 35 m must arrive in the new
    // race. The round number stays 1.
    jalan(inti, 57.5);
    inti.terimaGift({ kind: 'maju3' });
    inti.rondeBaru();
    jalan(inti, 3.7);
    expect(inti.S).toMatchObject({ fase: 'main', timeScale: 1, lambat: false, ronde: 1 });
    expect(inti.S.gap).toBeCloseTo(35);
    expect(akhiri(inti, 1).lanjut).toBe(true);
  });

  it('spreads over a shortened race what would outlast it', () => {
    const inti = lombaUji({ durasi: 200 });
    const galat = catat(inti, 'galat');
    inti.terimaGift({ kind: 'maju5', koin: 1000 });
    jalan(inti, 1);
    inti.atur({ durasi: 60 });
    // 12,000 is 200 s of 60 steps: new rules do not shorten the race that is running, only the one
    // started by `rondeBaru`.
    expect(inti.S.K).toBe(12_000);
    inti.rondeBaru();
    let [lama, terjauh] = [inti.S.gap, 0];
    for (let i = 0; i < 3600; i++) {
      jalan(inti, LANGKAH);
      terjauh = Math.max(terjauh, inti.S.gap - lama);
      lama = inti.S.gap;
    }
    expect(inti.S.hasil?.gap).toBe(4500);
    // 4500 m over 3600 steps make 1.25 m a step when spread evenly. The limit of 1.625 m leaves 30
    // % of play but catches a jump at the finish.
    expect(terjauh).toBeLessThan((1.3 * 4500) / 3600);
    expect(galat).toEqual([]);
  });
});

describe('a gift', () => {
  it('looks and pays as its coins say, and is thrown before it hits', () => {
    const inti = lombaUji();
    const waktu: number[] = [];
    for (const e of ['lepas', 'kena', 'arusSelesai'] as const)
      inti.on(e, () => waktu.push(Math.round(inti.S.now * 60)));
    // The coins outrank the kind: 100 coins turn a `maju1` into a `maju5` worth 450 m.
    expect(inti.terimaGift({ kind: 'maju1', koin: 100 })).toMatchObject({
      aksi: 'maju5',
      meter: 450,
      nama: 'penonton',
    });
    // `constructor` is found on every plain object by inheritance, so a careless lookup would take
    // it for a kind of gift.
    expect(inti.terimaGift({ kind: 'constructor' })).toBeNull();
    jalan(inti, 5);
    expect(inti.S).toMatchObject({ bawa: 'maju', net: 45, dominan: { akey: 'maju5' } });
    jalan(inti, 6);
    // Times in steps: thrown at 27, hit at 49, done at 648. From 49 to 648 are 600 steps, or 10 s,
    // which at the 45 m a second seen above make the 450 m.
    expect(waktu).toEqual([27, 49, 648]);
    expect(inti.S.gap).toBeCloseTo(450, 9);
  });

  it('is held between races and enters the next one', () => {
    const inti = buatIntiKualibelanga({ aturan: { hostKuat: 0, likeMeter: 2 } });
    const kabar = catat(inti, 'mulai', 'kena');
    // Likes count by number and not by coins, so the 99 is dropped. Five likes of 2 m make 10 m:
    // two are Ani's for 4 m, and the three that `per` leaves open go to Budi for 6 m.
    inti.terimaGift({ kind: 'likeMundur', koin: 99, n: 5, per: { Ani: { n: 2 } }, by: 'Budi' });
    expect(inti.tertunda()).toEqual({ maju: 0, mundur: 10 });
    jalan(inti, 3.5);
    expect(kabar).toMatchObject([{ tunda: 1 }, { gift: { dariTunda: true, tunda: false, koin: 0 }, arus: { n: 18 } }]);
    expect(inti.S.top.mundur).toMatchObject({ Ani: { meter: 4 }, Budi: { meter: 6 } });
    expect(inti.S.gap).toBeCloseTo(-10);
  });

  it.each([60, 10, 1])('counts in full with %s steps left', (sisa) => {
    const inti = lombaUji();
    const kabar = catat(inti, 'lepas', 'kena', 'galat');
    inti.keSisa(sisa / 60);
    inti.terimaGift({ kind: 'mundur5' });
    jalan(inti, sisa / 60);
    // The hit comes 48 steps after the gift, if there is time. With 60 steps left the stream gets
    // 12, and with 10 or 1 left it still gets one, so that the full 450 m count. A `galat` event
    // would lengthen the list and fail the match.
    expect(kabar).toMatchObject([{ e: 'lepas' }, { e: 'kena', arus: { padat: true, n: Math.max(1, sisa - 48) } }]);
    expect(inti.S.hasil?.gap).toBe(-450);
  });

  it('shares a stream only in a flood', () => {
    const inti = lombaUji();
    for (let i = 0; i < 450; i++) inti.terimaGift({ kind: 'maju2' });
    inti.terimaGift({ kind: 'maju2', koin: 6 });
    jalan(inti, 1);
    // The first 399 gifts have a stream each and the 400th takes in the other 51, which makes 450.
    // The gift of 6 coins differs and gets its own stream even in the flood.
    expect(inti.S.arus.slice(398).map(({ mult }) => mult)).toEqual([1, 51, 1]);
    jalan(inti, 3);
    expect(inti.S.gap).toBeCloseTo(450 * 16 + 19.8, 6);
  });
});

describe('the tug of war', () => {
  it('becomes a clash that rises, carries nobody, and breaks through', () => {
    const inti = lombaUji();
    const kabar = catat(inti, 'aduMulai', 'aduLevel', 'aduLepas', 'aduPadam');
    inti.terimaGift({ kind: 'maju5', n: 2 });
    inti.terimaGift({ kind: 'mundur3' });
    jalan(inti, 1.5);
    // The `maju5` gifts would carry the runner by themselves; the running clash prevents it.
    expect(inti.S.bawa).toBeNull();
    inti.terimaGift({ kind: 'mundur4', n: 2 });
    jalan(inti, 7);
    expect(inti.S.bawa).toBe('maju');
    inti.terimaGift({ kind: 'likeMundur', n: 3 });
    jalan(inti, 1);
    // The level jumps from 1 to 4 in a single event. The first clash ends in a breakthrough for
    // the stronger side, while the second, raised by three likes, just dies down.
    expect(kabar).toEqual([
      { e: 'aduMulai', level: 1 },
      { e: 'aduLevel', level: 4 },
      { e: 'aduLepas', sisi: 'maju' },
      { e: 'aduMulai', level: 1 },
      { e: 'aduPadam' },
    ]);
  });

  it.each([
    [300, -2.5],
    [-300, 2.5],
    [200, 0],
  ])('pulls a gap of %s m by %s m a second', (gap, laju) => {
    const inti = lombaUji({ karet: 'kuat' });
    inti.setGap(gap);
    jalan(inti, LANGKAH);
    // One step's change times 60 gives metres a second. With no gifts and a host without strength,
    // only the rubber band moves the gap, always towards zero, and at 200 m not yet.
    expect((inti.S.gap - gap) * 60).toBeCloseTo(laju);
  });

  it('counts every overtake but tells only those that are late enough and far enough apart', () => {
    const inti = lombaUji();
    const salip = catat(inti, 'salip');
    // A lead of 3 m lets the first gift overtake: 3 - 16 = -13, and Ani's 35 m bring it back to
    // 22.
    inti.setGap(3);
    for (const [kind, by, detik] of [
      ['mundur2', 'Awal', 5],
      ['maju3', 'Ani', 4],
      ['mundur3', 'Rapat', 6],
      ['maju3', 'Budi', 4],
    ] as const) {
      inti.terimaGift({ kind, by });
      jalan(inti, detik);
    }
    // All four are counted. Awal's comes too early in the race to be told, and Rapat's too soon
    // after Ani's.
    expect(inti.S.salipN).toBe(4);
    expect(salip).toEqual(['Ani', 'Budi'].map((nama) => ({ e: 'salip', tim: 'maju', nama })));
  });
});

describe('the result', () => {
  it.each([
    [0.04, 'seri', 0, null],
    [0.05, 'menang', 0.1, 'Si Kuali'],
    [-0.05, 'seri', 0, null],
    [-0.06, 'kalah', -0.1, 'Si Belanga'],
  ])('of a gap of %s m is %s', (meter, hasil, gap, penentu) => {
    // The gap is rounded to tenths first, and the winner is judged by the rounded value. Halves go
    // up, so 0.05 wins with 0.1 while -0.05 is a draw. With no giver, the runner of the winning
    // side is named as the decider.
    expect(akhiri(lombaUji(), meter)).toMatchObject({ hasil, gap, penentu });
  });

  it('names real viewers only, and a late giver as the decider', () => {
    const inti = lombaUji({ seriPiala: 1 });
    inti.terimaGift({ kind: 'maju5', by: '__proto__', av: 'https://a/b' });
    inti.keSisa(5);
    for (const by of ['budi', 'Citra']) inti.terimaGift({ kind: 'maju1', by });
    inti.terimaGift({ kind: 'maju5', n: 2, by: 'uji · Rose' });
    const hasil = akhiri(inti, 9);
    // The side's total is 450 + 3 + 3 + 900 = 1356 m, including the 900 m of the `uji` giver, who
    // is nevertheless left out of decider, best giver and lists. `__proto__` must survive as an
    // ordinary name in the books.
    expect(hasil).toMatchObject({ penentu: 'Citra', meter: { maju: 1356 }, mvp: { maju: { m: 450 }, mundur: null } });
    expect(hasil.top?.maju[0]).toEqual({ nama: '__proto__', koin: 100, meter: 450, av: 'https://a/b' });
    for (const daftar of [hasil.top?.maju, hasil.pialaTop]) {
      expect(daftar?.map(({ nama }) => nama)).toEqual(['__proto__', 'Citra', 'budi']);
    }
  });

  it('keeps streaks, trophies, the champion and the night over the rounds', () => {
    const inti = lombaUji({ targetWin: 2 });
    const kabar = catat(inti, 'beruntun', 'piala', 'juara');
    inti.terimaGift({ kind: 'mundur2', by: 'Ani' });
    const hasil = [-1, 1, 0, 1, 1, 1, 1].map((gap) => akhiri(inti, gap));
    // The draw in third place neither breaks nor lengthens the streak of 1.
    expect(hasil.map(({ streak }) => streak)).toEqual([-1, 1, 1, 2, 3, 4, 5]);
    // Only the fifth round, which brings both trophy and champion, shows its result for 7 s. The
    // win count gets there by -1 + 1 + 0 + 1 + 1 = 2, the target.
    expect(hasil.map(({ hasilDur }) => hasilDur)).toEqual([4, 4, 4, 4, 7, 4, 4]);
    expect(hasil.map(({ malam }) => malam?.mundur)).toEqual(Array(7).with(4, [{ nama: 'Ani', meter: 16 }]));
    expect(hasil[4]).toMatchObject({ piala: { maju: 1 }, seriPiala: { maju: 0, mundur: 0 }, menang: 3, kalah: 1 });
    expect(kabar).toMatchObject([{ n: 3, sisi: 'maju' }, { e: 'piala' }, { e: 'juara' }, { n: 5 }]);
    inti.setWin(0);
    expect([1, 1].map((gap) => akhiri(inti, gap).juara)).toEqual([false, true]);
  });

  it('takes no more than the best givers of a long session into the next race', () => {
    const inti = lombaUji({ seriPiala: 0 });
    const per = Object.fromEntries(Array.from({ length: 2000 }, (_, i) => [`Penonton ${i}`, { n: 1 }]));
    inti.terimaGift({ kind: 'likeMundur', n: 2000, per });
    inti.terimaGift({ kind: 'mundur1', by: '__proto__' });
    akhiri(inti, 1);
    for (const buku of [inti.S.malam.mundur, inti.S.piala.top.mundur]) {
      // Of 2001 givers 500 remain, the best one first. The 3 m of `__proto__` came last but lead
      // the book, so the cut goes by metres and not by arrival.
      expect([Object.keys(buku).length, Object.entries(buku)[0]]).toEqual([500, ['__proto__', 3]]);
    }
  });

  it('counts coins towards parades until the session changes', () => {
    const inti = buatIntiKualibelanga();
    const kabar = catat(inti, 'pawai', 'sesiBaru');
    inti.setWin(4);
    inti.terimaGift({ kind: 'likeMaju', n: 500, by: 'Suka' });
    inti.terimaGift({ kind: 'maju2', by: 'UJI · x' });
    inti.terimaGift({ kind: 'maju1', koin: 995, by: 'Ani' });
    // The first name only sets the session, and repeating it or giving an empty one changes
    // nothing. The method is passed bare to `map`, so it must work without `this`.
    expect(['a', 'a', ''].map(inti.setSesi)).toEqual([false, false, false]);
    expect(inti.S.pawai).toMatchObject({ maju: 100, kali: { maju: 3 } });
    expect(inti.setSesi('b')).toBe(true);
    // A new session clears the parades and the night's givers but keeps the win count.
    expect(inti.S).toMatchObject({ win: 4, pawai: { maju: 0, kali: { maju: 0 } } });
    expect(inti.S.malam.maju).toEqual({});
    expect(kabar).toEqual([{ e: 'pawai', sisi: 'maju', n: 3, top: [{ nama: 'Ani', koin: 995 }] }, { e: 'sesiBaru' }]);
  });
});
