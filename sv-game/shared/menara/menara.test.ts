/*
 * Tests the menara module through its index: cleaning documents, what gifts run, messages, the
 * podium, the catalogue check and the Luau text. Many cases compare only the fields that matter
 * and leave the rest open. The last test runs the generated Luau in a Lua engine beside the
 * TypeScript rules, so it fails when only one of them changes.
 */
import { describe, expect, it } from 'vitest';
import { LuaFactory } from 'wasmoon';
import * as M from '.';

describe('the document', () => {
  // In the first row the up word keeps "turun" and the down word has to become "naik". In the
  // second, "#Gas!" is cleaned to "gas", which then drops out of the join words. In the third,
  // nothing is left to join with.
  it.each([
    [{ kataNaik: 'turun', kataTurun: 'turun' }, ['turun', 'naik', 'ikut', 'join', 'gas']],
    [{ kataNaik: '#Gas!', kataTurun: 'gas' }, ['gas', 'turun', 'ikut', 'join']],
    [{ kataIkut: ['naik', '!'] }, ['naik', 'turun']],
  ])('gives no word of %j two meanings', (masuk, kata) => {
    const { kataNaik, kataTurun, kataIkut } = M.clean({ gratis: masuk }).gratis;
    expect([kataNaik, kataTurun, ...kataIkut]).toEqual(kata);
  });

  it('moves the free tiers of an old document to their actions, once', () => {
    const bersih = M.clean({ format: 1, gratis: { like: { tingkat: 4 }, follow: { tingkat: 2 }, share: false } });
    expect(bersih.gratis).toMatchObject({
      like: { tingkat: 6, tangga: 1978 },
      follow: { tingkat: 3, tangga: 140 },
      share: { on: false, tingkat: 1 },
    });
    // Tiers already moved must not be taken for old ones and moved again.
    expect(M.clean(bersih)).toEqual(bersih);
  });

  it('builds the board from columns, with old kinds, repeats and a missing column', () => {
    const corgi = { giftId: '#6267', gift: 'Corgi', koin: 299 };
    // Corgi stands here twice and the first row wins. Its old kind belongs to the other side, so
    // only the tier carries over, giving jimatAngin although 299 coins would buy a higher tier.
    const { naik, turun } = M.clean({ naik: [{ ...corgi, aksi: 'turun3' }, corgi, { giftId: 7, koin: 25 }] });
    expect([...naik, ...turun].map(({ giftId, aksi }) => `${giftId} ${aksi}`)).toEqual([
      '7 elangBondol',
      '6267 jimatAngin',
      '5269 kulitPisang',
    ]);
  });
});

describe('gifts', () => {
  it('runs a cheap gift in a dear cell at the cell’s price, and others by the board’s own prices', () => {
    const setelan = M.setelanBawaan();
    // These prices differ from the defaults, so a tier taken from the default prices would show.
    setelan.papan.koin = [1, 2, 3, 4, 5, 6, 199, 299, 499, 999];
    // Index 6 is the cell of tier 7. The 30 coins reach only tier 6 by price, so the run is raised
    // to the cell's 199 while `koin` stays at what was paid.
    expect(M.putusanGiftM(setelan, setelan.papan.gift.mundur[6][0], 30)).toMatchObject({
      sisi: 'turun',
      tingkat: 7,
      koin: 30,
      koinEfek: 199,
    });
    expect(M.putusanKoinM(setelan, 8)).toMatchObject({ sisi: '', tingkat: 6, koinEfek: 8 });
  });

  // Three runs ignore the gift's coins: 3 * 500 = 1.500. So does a single run whose coins belong
  // to another tier, as with 99. Where the tier fits they count: 45 * 2.5 = 112.5, told as 113.
  it.each([
    [{ aksi: 'jimatAngin', n: 3, koin: 45 }, null, '+1.500 tangga'],
    [{ aksi: 'jimatAngin', koin: 99 }, null, '+500 tangga'],
    [{ aksi: 'jimatBayang', koin: 45 }, { tanggaKoin: 2.5 }, '−113 tangga'],
    [{ koin: 1 }, { tanggaKoin: 0.01 }, '+1 tangga'],
    [{ aksi: 'becakTerbang', koin: 199 }, null, '+3.980 tangga · MENGUASAI 0:40'],
  ])('tells what the row %j does under %j', (baris, aturan, teks) => {
    expect(M.efekBarisM(baris, 'naik', aturan).teks).toBe(teks);
  });

  it('promises in the ladder the steps that the message moves', () => {
    const setelan = M.clean({ aturan: { tanggaKoin: 3 } });
    for (const { id, koin, tangga, dur, gifts } of M.tanggaOverlay(setelan, (giftId) => `/${giftId}`).turun) {
      const pesan = M.pesanGiftM({ nama: 'Ani', km: id, koin, aturan: setelan.aturan });
      // The seconds are compared loosely because the message rounds them and the ladder does not.
      expect(M.bacaPesanAksiM(pesan)).toMatchObject({ km: id, tangga, dur: expect.closeTo(dur, 5), kg: koin });
      expect(gifts).toMatchObject([{ tangga, img: expect.stringMatching(/^\/\d+$/) }]);
    }
  });
});

// Null marks a message that must be refused. The 3 coins of naik2 fit another tier, so the
// action's own price of 10 counts, and its runs come from `na`.
it.each<[unknown, object | null]>([
  [
    { t: 'mn_gift', aksi: 'naik2', koin: 3, na: 4 },
    { km: 'sepatuPegas', koin: 10, n: 4, tangga: 140 },
  ],
  [
    { t: 'mn_gift', sisi: 'turun', koin: 200, kg: 0 },
    { km: 'anginPuyuh', koin: 200, kg: 0, kuasai: true },
  ],
  [
    M.pesanGiftM({ nama: 'Ani', roblox: 'ab', km: 'nagaMerah', koin: 2, tp: 'naik' }),
    { koin: 2, roblox: '', tp: 'naik' },
  ],
  [M.pesanGratisM({ nama: 'Ani', jenis: 'share', km: 'nagaMerah', tangga: 25_000 }), { tangga: 1978, sinema: false }],
  [
    M.pesanGratisM({ nama: 'Ani', jenis: 'like', ...M.aksiGratisM({ tingkat: 9, tangga: 7 }, 'turun') }),
    { km: 'nagaMerah', tangga: 7 },
  ],
  [{ t: 'mn_gratis', km: 'butoIjo' }, null],
  [{ t: 'mn_gift', km: 'constructor', aksi: 'constructor' }, null],
])('reads the message %j', (pesan, aksi) => {
  expect(M.bacaPesanAksiM(pesan)).toEqual(aksi && expect.objectContaining(aksi));
});

it('keeps the steps and the picture of a long name on the podium, and test senders off it', () => {
  // The name is one letter over the 40 that are kept.
  const panjang = { nama: 'a'.repeat(41), koin: 5, sisi: 'turun', tangga: 67, avatar: '/a.webp' };
  const { naik, turun } = M.podiumTimM([
    panjang,
    { nama: 'Budi', koin: 5, sisi: 'turun' },
    { nama: 'UJI · x', koin: 9 },
  ]);
  expect(naik).toEqual([]);
  expect(turun).toMatchObject([{ ...panjang, nama: 'a'.repeat(40), peringkat: 1 }, { nama: 'Budi' }]);
});

it('finds an action that has parted from tangga’s', () => {
  expect(M.validasiKatalog()).toEqual([]);
  // One changed label is told three times: against tangga, from the action's own `lama`, and from
  // LAMA_KE_M.
  expect(M.validasiKatalog({ ...M.AKSI, balonPeri: { ...M.AKSI.balonPeri, label: 'Balon', tangga: 11 } })).toEqual([
    'balonPeri.label ≠ shared/tangga',
    'balonPeri.tangga ≠ shared/tangga',
    'balonPeri: kind lama naik1 tidak cocok',
    'kind lama naik1 tidak cocok',
  ]);
});

it('writes a Luau catalogue that runs, and agrees with these rules for every amount', async () => {
  const lua = await new LuaFactory().createEngine();
  const K = await lua.doString(M.katalogLuauM());
  // 98.4 and 98.5 part where the tier rounds but the steps floor; 99 and 100 lie on either side of
  // the change from table to formula.
  for (const koin of [0, -3, 'x', 1, 7, 30, 98.4, 98.5, 99, 100, 999, 5000]) {
    const tangga = M.tanggaDariKoin(Math.max(1, Math.floor(Number(koin)) || 1));
    expect([koin, K.tanggaDariKoin(koin), K.lamaDariKoin(koin), K.aksiKoin(koin, 'turun')]).toEqual([
      koin,
      tangga,
      expect.closeTo(M.durDorong(tangga), 5),
      M.aksiKoinM(koin, 'turun'),
    ]);
  }
  expect([K.AKSI.balonPeri.model, K.AKSI.butoIjo.model, K.SINEMA.kamera]).toEqual([undefined, 'ButoIjo', 4.2]);
  lua.global.close();
});
