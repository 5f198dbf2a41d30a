/*
 * Drives whole cores through gifts, ticks and snapshots, and checks what the outside sees:
 * results, events and state. Most cases build a melayang core, feed it gifts, let time run with
 * jalankan and compare the outcome; one case runs on both versions. Events are caught by rekam as
 * a name with its time, so their order and moment are tested together.
 */
import { expect, it } from 'vitest';
import { jalankan, rekam } from './bantu-uji';
import { buatIntiTangga } from './klasik';
import { buatIntiMelayang } from './melayang';
import type { HasilRondeTangga, IntiTangga } from './tipe';

const buat = (aturan: object = {}) => buatIntiMelayang({ aturan });

// The id holds the lane even when the coins are far above its price: 500 coins on balonPeri stay
// in naik1. Coins sent with a like are ignored, and a classic kind given as km is refused.
it.each([
  [{}, { km: 'balonPeri', koin: 500 }, { aksi: 'naik1', tingkat: 1, tier: 1, tangga: 10_000, sinema: null }],
  [{ tanggaKoin: 2 }, { km: 'sepatuPegas' }, { tier: 2, tangga: 20 }],
  [{ tanggaKoin: 2 }, { km: 'likeTurun', koin: 9 }, { tingkat: 0, tangga: 1 }],
  [{}, { km: 'jimatAngin' }, { sinema: null }],
  [{}, { km: 'roketLangit' }, { aksi: 'naik4', tangga: 1978, sinema: 'penuh' }],
  [{}, { km: 'naik1' }, null],
])('under %j takes %j as %j', (aturan, gift, harap) => {
  // A null expectation passes through the && as it is, so that row demands null itself.
  expect(buat(aturan).terimaGift(gift)).toEqual(harap && expect.objectContaining(harap));
});

it("counts a side's domination by its longest lane, with what waits in it", () => {
  const inti = buat({ sinematik: 'mati' });
  const catatan = rekam(inti, 'kena', 'kuasaiMulai');
  for (const by of ['Ani', 'Budi', 'Cici']) inti.terimaGift({ km: 'pinisiLangit', by });
  inti.terimaGift({ km: 'becakTerbang' });
  // Three equal pushes of 199.8 seconds share the longest lane, which makes 599.4. The fourth
  // push, in another lane, adds to the count but not to the seconds, and no flow is running yet.
  expect(inti.kuasai()).toMatchObject({ naik: expect.closeTo(599.4), antreNaik: 3, utama: { naik: null } });
  jalankan(inti, 1.8);
  expect(catatan.slice(0, 2)).toEqual(['kena 0.80', 'kuasaiMulai 0.80']);
  expect(inti.kuasai()).toMatchObject({ utama: { naik: { km: 'pinisiLangit', nama: 'Ani' } }, nama: { naik: 'Ani' } });
  // The push hit at 0.80, so of the 1.8 seconds one second has flowed: 599.4 - 1 = 598.4.
  expect(inti.status()).toMatchObject({ versi: 'melayang', kuasaiNaik: 598.4, kuasaiTurun: 0 });
  // This push only waits behind Ani's flow, yet its paid seconds already win the lane's name.
  inti.terimaGift({ km: 'pinisiLangit', koin: 44_999, by: 'Sultan' });
  expect(inti.kuasai().nama.naik).toBe('Sultan');
});

it('runs a long queue off faster, but lets each of its pushes dominate for as long as was paid for', () => {
  const inti = buat({ sinematik: 'mati', tanggaKoin: 2 });
  const lama: Record<string, number> = {};
  inti.on('kena', ({ km = '' }, { dur }) => {
    lama[km] = dur;
  });
  for (let i = 0; i < 40; i++) for (const km of ['becakTerbang', 'balonPeri']) inti.terimaGift({ km, by: `p${i}` });
  jalankan(inti, 25);
  // After 25 seconds three becakTerbang have left the queue and 37 wait, each launched one keeping
  // its 11.05 seconds. No balonPeri waits any more; the value kept is that of the last one to hit.
  expect([lama, inti.antrean()]).toEqual([
    { becakTerbang: expect.closeTo(11.05), balonPeri: expect.closeTo(0.51) },
    { 'naik.becakTerbang': 37 },
  ]);
});

it('ends a round with a podium by the real coins, and begins the next with the roster at 0', () => {
  const inti = buat({ sinematik: 'mati', hitung: 3, lambatAkhir: 0 });
  const hasil: HasilRondeTangga[] = [];
  inti.on('menang', (satu) => hasil.push(satu));
  // Three times 12.5 makes 37.5, shown as 38. That ties with Ani, and Zaki, who gave a second
  // earlier, stands first.
  inti.terimaGift({ km: 'balonPeri', kg: 12.5, n: 3, by: 'Zaki', av: 'https://a/z' });
  jalankan(inti, 1);
  inti.terimaGift({ km: 'becakTerbang', kg: 38, by: 'Ani' });
  inti.terimaGift({ km: 'balonPeri', by: 'Budi', ev: 'gratis-maju-follow' });
  // The gift pushes down while its sender belongs to maju: the podium lists Cici under the side
  // she pushed, the roster under her team.
  inti.terimaGift({ km: 'kulitPisang', by: 'Cici', tp: 'maju' });
  jalankan(inti, 1);
  inti.ke(1000);
  jalankan(inti, 7);
  expect(hasil[0].podium).toEqual([
    { peringkat: 1, nama: 'Zaki', koin: 38, tim: 'maju' },
    { peringkat: 2, nama: 'Ani', koin: 38, tim: 'maju' },
    { peringkat: 1, nama: 'Cici', koin: 1, tim: 'mundur' },
  ]);
  // What was left of Ani's domination when the round closed. Budi's free gift earns no place on
  // the podium above.
  expect(hasil[0].kuasaiBawa).toEqual({ naik: 36.6, turun: 0 });
  expect(inti.S.podium?.tiga[0].av).toBe('https://a/z');
  expect(inti.S.roster.Cici).toMatchObject({ tim: 'maju', koin: 0, g: 1 });
});

it.each([buatIntiMelayang, buatIntiTangga])(
  'counts who gives while a result shows for the next round, also after a reload',
  (buat) => {
    let inti: IntiTangga = buat({ aturan: { sinematik: 'mati', hitung: 3, lambatAkhir: 0 } });
    inti.ke(1000);
    jalankan(inti, 4);
    expect(inti.S.rayakan).toBeGreaterThan(0);
    // Each version reads its own id, kind or km, so one gift serves both.
    inti.terimaGift({ kind: 'naik1', km: 'balonPeri', koin: 999, by: 'Sultan' });
    const { S } = inti;
    inti = buat();
    // JSON drops a key whose value is undefined, so vis does not reach the new core.
    inti.dariPotret(JSON.parse(JSON.stringify({ ...S, vis: undefined })));
    // Round 1 is still the one shown, so Sultan's coins must not appear in its ranking.
    expect(inti.teratas('naik')).toEqual([]);
    jalankan(inti, 3.1);
    expect(inti.S.arus).toMatchObject([{ nama: 'Sultan', ronde: 2 }]);
    inti.terimaGift({ kind: 'naik1', km: 'balonPeri', by: 'Ani' });
    // Sultan's 999 coins and Ani's 1 meet in round 2.
    expect([inti.S.ronde, inti.S.koin.naik]).toEqual([2, 1000]);
    expect(inti.teratas('naik').map(({ nama, koin }) => [nama, koin])).toEqual([
      ['Sultan', 999],
      ['Ani', 1],
    ]);
  },
);

it('makes room in a full roster by the fewest coins, then the longest quiet', () => {
  const inti = buat();
  inti.terimaGift({ km: 'balonPeri', by: 'p0' });
  for (let i = 1; i <= 240; i++) {
    inti.setTim(`p${i}`, 'mundur');
    // A tick between the names gives each its own time, so that the longest quiet is clear.
    jalankan(inti, 0.05);
  }
  // One name is too many among 241: p0 has a coin and stays, and of those without coins p1 has
  // been quiet longest.
  expect(['p0', 'p1', 'p2', 'p240'].map((nama) => nama in inti.S.roster)).toEqual([true, false, true, true]);
  expect([inti.setTim('p2', 'maju'), inti.setTim('p2', 'x')]).toEqual([{ nama: 'p2', baru: true }, null]);
});

it('lets carried pushes flow as they were, unannounced, also beyond a full queue', () => {
  const inti = buat();
  const catatan = rekam(inti, 'gift', 'lepas', 'kena', 'arusSelesai');
  inti.ke(500);
  expect(inti.terimaLanjut({ sisi: 'turun', tangga: 0 })).toBe(false);
  inti.terimaLanjut({ sisi: 'turun', km: 'balonPeri', koin: 10, tangga: 300, dur: 6 });
  jalankan(inti, 1);
  // balonPeri belongs to the other side, so the 10 coins choose the action among those of turun.
  expect(inti.S.arus).toMatchObject([{ km: 'serudukBadak', akey: 'turun2', lanjut: true }]);
  jalankan(inti, 6);
  // There is no throw to wait for, so the push hits in the first tick, and 500 - 300 leaves 200.
  expect([catatan, inti.S.pos]).toEqual([['kena 0.02', 'arusSelesai 6.00'], 200]);
  for (let i = 0; i < 60; i++) inti.terimaLanjut({ like: true, tangga: 2.5, dur: 0.1 });
  // One like has left the queue and 59 wait, but all 60 still owe their steps: 60 x 2.5 = 150.
  expect([inti.antrean(), inti.tertundaSisi()]).toEqual([{ likeNaik: 59 }, { naik: 150, turun: 0 }]);
  jalankan(inti, 7);
  expect(inti.S.pos).toBe(350);
});

it("refuses the other version's snapshot", () => {
  const inti = buat();
  expect(inti.dariPotret({ ...inti.potret(), versi: 'lama' })).toBe(false);
});
