/*
 * Exercises the Roblox game modules through their exported functions, with plain values in and out
 * and no state carried between cases. Most start from `clean`, which fills in defaults, and then
 * ask for a decision, an overlay ladder or a cleaned board. Many expected numbers follow from the
 * default prices and studs, so changing a default moves results in several cases at once.
 */
import { describe, expect, it } from 'vitest';
import { dorongStud, tahanDariKoin } from './gerobak';
import { ambilModulRoblox, GAME_ROBLOX, modulGerobak, modulJelajah, modulLari, modulSultanbola } from './index';

/**
 * Shows the first gift of each cell, or "" for an empty one; further gifts in a cell do not appear
 * here.
 */
const gift = (papan: ReturnType<typeof modulLari.clean>['papan'], sisi: 'maju' | 'ganggu') =>
  papan.gift[sisi]?.map(([isi]) => isi?.gift ?? '');

// The functions are taken off the module and called bare, so they must work without `this`.
describe.each([modulLari, modulJelajah, modulSultanbola, modulGerobak])('$NAMA', ({ clean, MAJU_BAWAAN, AKSI }) => {
  it('cleans to the same document again', () => {
    const bawaan = clean();
    // The JSON round trip stands for a stored document: cleaning what was already cleaned must
    // change nothing.
    expect(clean(JSON.parse(JSON.stringify(bawaan)))).toEqual(bawaan);
    expect(MAJU_BAWAAN.every(({ aksi }) => AKSI[aksi])).toBe(true);
  });
});

// In lari, Rose names an action of the other side, so its 12 coins place it in the 10-coin cell,
// the third. The row whose id holds no digit disappears, and the side that was not given keeps its
// default gifts.
it('reads columns from before the board', () => {
  const { papan } = modulLari.clean({
    maju: [
      { gift: 'Rose', giftId: '5655', koin: 12, aksi: 'tomat' },
      { gift: 'Lain', giftId: 'x', koin: 10, aksi: 'perisai' },
    ],
  });
  expect(gift(papan, 'maju')).toEqual(['', '', 'Rose', '', '']);
  expect(gift(papan, 'ganggu')).toEqual(['TikTok', 'Spinning Soccer', 'Slow motion', 'Capybara', 'Wooden Box']);
  // Jelajah drops a row with an action it does not know instead of placing it by coins.
  const { maju } = modulJelajah.clean({ maju: [{ gift: 'Rose', giftId: 5655, koin: 30, aksi: 'tomat' }] });
  expect(maju).toEqual([]);
});

it('clamps rules and keeps join words apart', () => {
  const { gratis, aturan, donasi } = modulLari.clean({
    gratis: { kataIkut: ['#Ikut!', 'IKUT', 'join'], like: 0 },
    aturan: { lamaLomba: 60, studKoin: 5000, tema: ['salju', 'gurun', 'salju', 'kota'], hostSprint: false },
    donasi: { rpKoin: null, kata: '' },
  });
  // "#Ikut!" and "IKUT" clean to the same word and are kept once. `like: 0` stays on, because a
  // switch yields to `false` alone.
  expect(gratis).toMatchObject({ kataIkut: ['ikut', 'join'], like: true });
  expect(aturan).toMatchObject({ lamaLomba: 120, studKoin: 1000, tema: ['salju', 'kota'], hostSprint: false });
  // A null rate ends at the minimum of 1, not at the default of 100, while an empty word falls
  // back to the default.
  expect(donasi).toEqual({ rpKoin: 1, kataGanggu: true, kata: 'ganggu' });
  // The volume is cut to 100, "FILE" fails the exact match, and a five-digit id is too short, so
  // the part's default track returns.
  expect(
    modulJelajah.clean({ aturan: { musik: { vol: 140, sumber: 'FILE', lari: '12345' } } }).aturan.musik,
  ).toMatchObject({
    vol: 100,
    sumber: 'roblox',
    lari: modulJelajah.clean().aturan.musik.lari,
  });
  // Gerobak takes `likePer` from the `gratis` block over into the rule `likeTiap`.
  expect(modulGerobak.clean({ gratis: { likeStud: 10, likePer: 8 } }).aturan.likeTiap).toBe(8);
});

it('decides what coins run', () => {
  expect(modulLari.putusanKoin(null, 250)).toMatchObject({ aksi: 'roket', kali: 2.5 });
  expect(modulLari.putusanKoin(null, 250, 'ganggu')).toMatchObject({ aksi: 'meteor', kali: 2.5 });
  // 36 coins reach the 30-coin tier; at 2 studs each they are worth 72 of its 75 studs.
  expect(modulLari.putusanKoin({ aturan: { studKoin: 2 } }, 36)).toMatchObject({ aksi: 'jetpack', kali: 0.96 });
  // 100 coins at 4 studs must travel 400 studs. A multiple rounded to 1.33 would give 399 and
  // fail.
  expect(modulLari.putusanKoin({ aturan: { studKoin: 4 } }, 100).kali * modulLari.STUD_AKSI.roket).toBeCloseTo(400);
  // Jelajah does round: 41 / 30 becomes 1.37.
  expect(modulJelajah.putusanKoin(null, 41)).toMatchObject({ aksi: 'kilat', kali: 1.37 });
  expect(modulSultanbola.putusanKoin(null, 36)).toMatchObject({ aksi: 'api', kali: 1.2 });
  // Coins are split from the dearest action down: 7 is one of 5 and two of 1.
  expect(modulLari.pecah(7, 'ganggu')).toEqual([
    { id: 'kulit', n: 1 },
    { id: 'tomat', n: 2 },
  ]);
  expect(ambilModulRoblox('royale')).toBeNull();
});

// Each row holds coins, push and hold. Below 30 coins nothing is held; in the rows above, the hold
// is half the push.
it.each([
  [2, 9, 0],
  [7, 35.2, 0],
  [29, 173.6, 0],
  [50, 357.14, 178.57],
  [99, 791.14, 395.57],
  [150, 1200, 600],
])('pushes a cart by %i coins', (koin, dorong, tahan) => {
  // The push is compared as it comes, so `dorongStud` must itself yield two decimals; the hold is
  // rounded here.
  expect([dorongStud({}, koin), Math.round(tahanDariKoin(koin) * 100) / 100]).toEqual([dorong, tahan]);
});

it.each(Object.values(GAME_ROBLOX))('cleans a document of $NAMA whose texts cannot be read', ({ clean }) => {
  // Turning this object into text or a number throws, since neither member can be called. Cleaning
  // must survive it in every place below and still keep the good word.
  const rusak = { toString: 1, valueOf: 1 };
  const baris = [{ gift: rusak, giftId: rusak, koin: rusak, aksi: rusak }];
  const dok = {
    gratis: { kataIkut: [rusak, 'ayo'] },
    aturan: { musik: { main: rusak, lari: rusak } },
    donasi: { kata: rusak },
  };
  expect(clean({ ...dok, maju: baris, naik: baris }).gratis.kataIkut).toEqual(['ayo']);
});

it.each([
  [modulLari, { jenis: 'maju', aksi: 'jetpack', kali: 1 }],
  [modulJelajah, { aksi: 'kilat', kali: 1, stud: 900 }],
  [modulSultanbola, { aksi: 'api', kali: 1 }],
  [modulGerobak, { tier: 't30', dorong: 180, tahan: 90 }],
])('counts a cheap gift in a dear cell as the cell, in each game’s own form (%#)', (modul, bentuk) => {
  const setelan = modul.clean();
  const tingkat = setelan.papan.koin.indexOf(30) + 1;
  // The gift is worth 1 coin and the call names `ganggu`, but its cell on the board wins: lari
  // answers with `maju` and the strength of 30 coins, while `koin` still reports 1.
  const putusan = modul.putusanGift(setelan, { gift: 'Doughnut' }, 1, 'ganggu');
  expect(putusan).toEqual({ tingkat, koin: 1, koinEfek: 30, dariPapan: true, lurus: false, ...bentuk });
  expect(modul.jenisGift(setelan, '5879').aksi).toBe(modul.URUT_AKSI[tingkat - 1]);
});

it('follows changed prices and the streamer’s studs a coin', () => {
  const setelan = modulGerobak.clean({ papan: { koin: [1, 2, 3, 4, 5] }, aturan: { studKoin: 2 } });
  // With prices 1 to 5, 4 coins reach the fourth tier, whose name stays `t30`. The push follows
  // the streamer's rate, 4 × 2 = 8; the hold remains the tier's 90.
  expect(modulGerobak.putusanKoin(setelan, 4)).toMatchObject({ tier: 't30', dorong: 8, tahan: 90 });
  // No coins push like one, and a part of a coin is dropped.
  expect([0, 2.9].map((koin) => dorongStud(setelan.aturan, koin))).toEqual([2, 4]);
  expect(modulJelajah.putusanKoin({ aturan: { studKoin: 60 } }, 30)).toMatchObject({ stud: 1800, kali: 2 });
  // `true` must not pass for the number 1.
  expect(modulJelajah.clean({ aturan: { studKoin: true } }).aturan.studKoin).toBe(0);
});

// The footnote follows changed prices: at a price of 60, 71 coins read 1,18x, and at 8, 19 coins
// read as 2 whole kicks. Gerobak has no footnote.
it.each([
  [modulLari, {}, '(36 koin = Jet Pack ×1,2)'],
  // Their own studs a coin move every tier alike.
  [modulLari, { aturan: { studKoin: 4 } }, '(36 koin = Jet Pack ×1,2)'],
  [modulJelajah, {}, '(41 koin = 1,37x Kilat Kuning) · 1 koin = 30 stud'],
  [modulJelajah, { papan: { koin: [1, 10, 60] } }, '(71 koin = 1,18x Kilat Kuning) · 1 koin = 30 stud'],
  [modulSultanbola, {}, '(36 koin = Bola Api)'],
  [modulSultanbola, { papan: { koin: [5, 6, 7, 8, 100] } }, '(19 koin = 2 Bola Api)'],
  [modulGerobak, {}, undefined],
])('gives the overlay its ladder with pictures and footnote (%#)', (modul, setelan, kaki) => {
  const tangga = modul.tanggaOverlay(setelan, (giftId) => `/${giftId}.webp`);
  expect(tangga.maju[0].gifts).toEqual([{ name: 'Rose', img: '/5655.webp', koin: 1, n: 1 }]);
  expect(tangga.kaki?.maju).toBe(kaki && `Gift di luar papan jalan di tingkat tertinggi yang koinnya cukup ${kaki}`);
});

it('tells the Roblox game the hindering gifts, and silences its music for the PC’s files', () => {
  expect(modulLari.tanggaDunia()).toMatchObject({ ganggu: { 1: ['TikTok'], 100: ['Wooden Box'] } });
  const { aturan } = modulSultanbola.clean({ aturan: { musik: { sumber: 'file' } } });
  // The track ids are still sent, but `sumber` and `file` must be gone from the result.
  expect(modulSultanbola.aturanDunia(aturan)).toHaveProperty('musik', {
    nyala: false,
    vol: 40,
    main: '1845259586',
    akhir: '1848366549',
  });
});

it('lays the long run’s loop and its zones', () => {
  const rute = modulJelajah.petaRute();
  // Point 60 of the default 240 lies a quarter of the lap on.
  expect([rute[0], rute[60]]).toEqual([
    { x: 1, y: expect.closeTo(0.435) },
    { x: expect.closeTo(0.492), y: expect.closeTo(0.067) },
  ]);
  // -100 wraps to 8900, past the last zone's end, and falls back to the first; 9350 wraps to 350,
  // where hutan begins. NaN matches no zone and also gets the first.
  const zona = [-100, 8800, 9350, 4650, Number.NaN].map((stud) => modulJelajah.zonaDi(stud).id);
  expect(zona).toEqual(['stadion', 'stadion', 'hutan', 'desa', 'stadion']);
});

it('cleans the boards of the long run and of the kicks', () => {
  const avatar = (nama: string) => `/${nama}`;
  const streak = {
    top: [{ n: 'Ani', v: 2.7 }, { n: '', v: 5 }, { n: 'Budi' }, { n: 'Cici', v: 1 }],
    bertahan: { n: 'Ani' },
  };
  // Entries without a name, without a count or with a count of 1 are left out, and 2.7 becomes 2.
  expect(modulJelajah.bersihPapan({ streak }, avatar)).toEqual({
    streak: { top: [{ nama: 'Ani', v: 2, avatar: '/Ani' }], bertahan: null },
  });
  // The queue is cut from nine to six, and "roket", which is no kick here, becomes "biasa". The
  // bare 7 in `raja` counts as an empty row.
  const papan = modulSultanbola.bersihPapan({ per: 0, antre: Array(9).fill(['Ani', 'roket', 3]), raja: [7] }, avatar);
  expect(papan).toMatchObject({ per: 20, giliran: null, streakKiper: null, raja: [{ nama: '', gol: 0 }] });
  expect(papan.antre).toEqual(Array(6).fill({ nama: 'Ani', jenis: 'biasa', n: 3, avatar: '/Ani' }));
});

// From a run of 6: more saves extend it, a draw leaves everything, and more goals reset the run
// but keep the record and the total.
it.each([
  [12, 8, { s: 7, r: 7, m: 12 }],
  [8, 8, { s: 6, r: 6, m: 11 }],
  [8, 12, { s: 0, r: 6, m: 11 }],
])('carries the keeper’s streak over a babak of %i saves and %i goals', (tepis, gol, streak) => {
  const { streakSesudah, pemenangBabak } = modulSultanbola;
  expect(streakSesudah({ s: 6, r: 6, m: 11 }, pemenangBabak(tepis, gol))).toEqual(streak);
});

it('counts free triggers, GO comments and the duel’s keys', () => {
  // 3.7 bunches count as 3, at 10.5 studs each.
  expect(modulJelajah.gratisPesan(null, 'like', 3.7)).toEqual({ n: 3, dorong: 31.5 });
  expect(modulSultanbola.gratisPesan({ ...modulSultanbola.GRATIS_BAWAAN, likeN: 3 }, 'like', 2.5)).toEqual({ n: 6 });
  // A stored 0 still gives one kick.
  expect(modulSultanbola.gratisPesan({ ...modulSultanbola.GRATIS_BAWAAN, followN: 0 }, 'follow')).toEqual({ n: 1 });
  const { adalahGo, kodePkBersih, pkUrai, pkKunci, pkSlotLabel, aturanPk } = modulGerobak;
  expect(['GOOO!!', 'ayo go-go', 'g o', 'goal', `g${'o'.repeat(13)}`].filter(adalahGo)).toHaveLength(2);
  expect(['ab-c 23x', 'ABCDE0', 'ABCDE'].map(kodePkBersih)).toEqual(['ABC23X', '', '']);
  // A key is split at its first dot, so an id may hold dots itself. Slot 3 is beyond the duel's
  // two, and an empty id is refused.
  expect([pkKunci(2, 'a.b'), '3.x', '1.'].map(pkUrai)).toEqual([{ slot: 2, id: 'a.b' }, null, null]);
  expect(['Host 2', 'Host 3'].map(pkSlotLabel)).toEqual([2, 0]);
  expect(aturanPk({ menang: 'skor', waktu: 59.9 })).toEqual({ menang: 'finis', waktu: 60 });
});
