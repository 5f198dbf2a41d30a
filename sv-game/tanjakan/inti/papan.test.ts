/*
 * Checks how the contributor board ranks, totals, forgets and restores the metres of its senders.
 * Most tests feed a bare board through `gift` and `suka` and read it back with `keadaan`, `mvp` or
 * `potret`. Two drive a whole core by bus events instead, so that credit has to travel from the
 * event to the HUD, the result and the snapshot.
 */
import { describe, expect, it } from 'vitest';
import { buatInti } from './bantu-uji';
import { buatPapanPendorong } from './papan';
import { periksaPotret } from './potret';

const buatPapan = () => buatPapanPendorong(buatInti().G);

describe('the contributor board', () => {
  it('ranks by metres, the earlier of two equals first, whatever the number of senders', () => {
    const papan = buatPapan();
    // Ten metres a unit, 60 units in all, hence 600: neither the like nor the `UJI` sender may add
    // to it. P1, P3 and P2 all reach 80, and P2 comes last because its second gift renewed its
    // time of credit.
    const urut = [3, 8, 1, 8, 5, 9, 2, 7, 4, 6];
    for (const [i, n] of urut.entries()) papan.gift('gokartKawan', { [`P${i}`]: { n, ev: 'rose' } });
    papan.gift('gokartKawan', { P2: { n: 7, ev: 'tulip' } });
    papan.gift('like', { P9: { n: 100 } });
    papan.gift('gokartKawan', { 'UJI · Budi': { n: 100 } });
    expect(papan.keadaan().maju.map(({ nama, m }) => `${nama} ${m}`)).toEqual([
      'P5 90',
      'P1 80',
      'P3 80',
      'P2 80',
      'P7 70',
    ]);
    expect(papan.keadaan()).toMatchObject({ mundur: [], tJ: 600, tM: 0 });
    // P2 now has 1 rose and 12 tulips, so 13 units and 130 m; `evN` counts the tulips alone.
    papan.gift('gokartKawan', { P2: { n: 5, ev: 'tulip' } });
    const { maju } = papan.mvp();
    expect(maju).toMatchObject({ nama: 'P2', m: 130, nGift: 13, ev: 'tulip', evN: 12 });
    expect(maju?.lain).toHaveLength(6);
  });

  it('starts every round anew and can show the whole live', () => {
    const papan = buatPapan();
    papan.gift('sapi', { Ani: { n: 1 } }, 5);
    // Only the round's board is emptied, so Ani's 50 m are still there once `atur(true)` switches
    // to the live one.
    papan.resetRonde();
    papan.suka('mundur', 'Budi', 3, 2);
    expect(papan.keadaan()).toMatchObject({ live: false, mundur: [{ nama: 'Budi', m: 3 }], tM: 3 });
    papan.atur(true);
    expect(papan.keadaan()).toMatchObject({ live: true, mundur: [{ nama: 'Ani', m: 50 }, { nama: 'Budi' }], tM: 53 });
  });

  it.each([0, 100, 1000])('tells the metres that a like has pushed, at %i m a coin', (meterKoin) => {
    const { inti, bus, main, mulai, G } = buatInti();
    inti.atur({ aturan: { panjangArena: 10_000, meterKoin, meterLike: 15 } });
    inti.rondeBaru();
    mulai();
    const kirim = (nama: string) => {
      bus.ingest('like', 1, nama);
      main(1.1);
    };
    for (const nama of ['Ani', 'Budi', 'Ani']) kirim(nama);
    const { mundur, tM } = inti.keadaanHud().papan ?? {};
    // Turns the board's metres into the world's; the result is expected to carry 45 without this
    // step.
    const dunia = (m = 0) => Math.round(m * G.FISIK);
    expect([mundur?.map(({ m }) => dunia(m)), dunia(tM)]).toEqual([[30, 15], 45]);
    inti.akhiri('menang');
    expect(inti.S.dataHasil).toMatchObject({ tM: 45, mundur: { m: 30, lain: [{ m: 15 }] } });
  });

  it('still knows the best senders and every metre after thousands of others', () => {
    const papan = buatPapan();
    papan.gift('gokartKawan', { Ani: { n: 30 }, Budi: { n: 20 } });
    // Passing 1000 entries cuts a team to its best 500, several times over here. Budi has to
    // survive each cut for his 200 and 200 to add up.
    for (let i = 1; i <= 5000; i++) papan.gift('gokartKawan', { [`P${i}`]: { n: 1 } });
    papan.gift('gokartKawan', { Budi: { n: 20 } });
    const { maju, tJ } = papan.keadaan();
    expect(maju.slice(0, 2)).toMatchObject([
      { nama: 'Budi', m: 400 },
      { nama: 'Ani', m: 300 },
    ]);
    expect(tJ).toBe(50_700);
  });

  it('keeps 200 senders in a snapshot, and the metres of the others in the total', () => {
    const papan = buatPapan();
    for (let i = 1; i <= 250; i++) papan.gift('gokartKawan', { [`P${i}`]: { n: i, av: 'https://a/b' } });
    const potret = papan.potret();
    expect(potret.ronde.o).toHaveLength(200);
    expect(potret.ronde.o.filter((baris) => baris[5])).toHaveLength(20);
    const pulih = buatPapan();
    pulih.pulihkan(potret);
    expect(pulih.keadaan()).toEqual(papan.keadaan());
    // The 50 smallest, P1 to P50, lose their rows: 10 × (1 + … + 50) = 12750 m.
    expect(pulih.potret().ronde.sisa).toEqual({ maju: (10 * 50 * 51) / 2, mundur: 0 });
  });

  it('credits a viewer whatever the name', () => {
    const { inti, bus, main, mulai } = buatInti();
    mulai();
    // On a plain object these names would hit the prototype or inherited members instead of a
    // sender's own entry.
    for (const nama of ['__proto__', 'constructor', 'toString']) bus.ingest('trukKawan', 1, nama, 'ev');
    main(3);
    const nama = ['__proto__', 'constructor', 'toString'];
    expect(inti.keadaanHud().papan?.maju.map((b) => b.nama)).toEqual(nama);
    expect(periksaPotret(JSON.parse(JSON.stringify(inti.potret())))?.papan.ronde.o.map((b) => b[1])).toEqual(nama);
    expect([...inti.effects.pendorong.aktor[0].siapa.keys()]).toEqual(nama);
  });
});
