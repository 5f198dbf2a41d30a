import { describe, expect, it } from 'vitest';
import { dorongStud, tahanDariKoin } from './gerobak';
import { ambilModulRoblox, GAME_ROBLOX, modulGerobak, modulJelajah, modulLari, modulSultanbola } from './index';

const gift = (papan: ReturnType<typeof modulLari.clean>['papan'], sisi: 'maju' | 'ganggu') =>
  papan.gift[sisi]?.map(([isi]) => isi?.gift ?? '');

describe.each(Object.values(GAME_ROBLOX))('$NAMA', ({ clean, MAJU_BAWAAN, AKSI }) => {
  it('cleans to the same document again', () => {
    const bawaan = clean();
    expect(clean(JSON.parse(JSON.stringify(bawaan)))).toEqual(bawaan);
    expect(MAJU_BAWAAN.every(({ aksi }) => AKSI[aksi])).toBe(true);
  });
});

it('reads columns from before the board', () => {
  const { papan } = modulLari.clean({
    maju: [
      { gift: 'Rose', giftId: '5655', koin: 12, aksi: 'tomat' },
      { gift: 'Lain', giftId: 'x', koin: 10, aksi: 'perisai' },
    ],
  });
  expect(gift(papan, 'maju')).toEqual(['', '', 'Rose', '', '']);
  expect(gift(papan, 'ganggu')).toEqual(['TikTok', 'Spinning Soccer', 'Slow motion', 'Capybara', 'Wooden Box']);
  const { maju } = modulJelajah.clean({ maju: [{ gift: 'Rose', giftId: 5655, koin: 30, aksi: 'tomat' }] });
  expect(maju).toEqual([]);
});

it('clamps rules and keeps join words apart', () => {
  const { gratis, aturan, donasi } = modulLari.clean({
    gratis: { kataIkut: ['#Ikut!', 'IKUT', 'join'], like: 0 },
    aturan: { lamaLomba: 60, studKoin: 5000, tema: ['salju', 'gurun', 'salju', 'kota'], hostSprint: false },
    donasi: { rpKoin: null, kata: '' },
  });
  expect(gratis).toMatchObject({ kataIkut: ['ikut', 'join'], like: true });
  expect(aturan).toMatchObject({ lamaLomba: 120, studKoin: 1000, tema: ['salju', 'kota'], hostSprint: false });
  expect(donasi).toEqual({ rpKoin: 1, kataGanggu: true, kata: 'ganggu' });
  expect(
    modulJelajah.clean({ aturan: { musik: { vol: 140, sumber: 'FILE', lari: '12345' } } }).aturan.musik,
  ).toMatchObject({
    vol: 100,
    sumber: 'roblox',
    lari: modulJelajah.clean().aturan.musik.lari,
  });
  expect(modulGerobak.clean({ gratis: { likeStud: 10, likePer: 8 } }).aturan.likeTiap).toBe(8);
});

it('decides what coins run', () => {
  expect(modulLari.putusanKoin(null, 250)).toEqual({ aksi: 'roket', kali: 2.5 });
  expect(modulLari.putusanKoin(null, 250, 'ganggu')).toEqual({ aksi: 'meteor', kali: 2.5 });
  expect(modulLari.putusanKoin({ aturan: { studKoin: 2 } }, 36)).toEqual({ aksi: 'jetpack', kali: 0.96 });
  expect(modulJelajah.putusanKoin(null, 41)).toEqual({ aksi: 'kilat', kali: 1.37 });
  expect(modulSultanbola.putusanKoin(null, 36)).toEqual({ aksi: 'api', kali: 1.2 });
  expect(modulLari.pecah(7, 'ganggu')).toEqual([
    { id: 'kulit', n: 1 },
    { id: 'tomat', n: 2 },
  ]);
  expect(ambilModulRoblox('royale')).toBeNull();
});

it.each([
  [2, 9, 0],
  [7, 35.2, 0],
  [29, 173.6, 0],
  [50, 357.14, 178.57],
  [99, 791.14, 395.57],
  [150, 1200, 600],
])('pushes a cart by %i coins', (koin, dorong, tahan) => {
  expect([dorongStud({}, koin), Math.round(tahanDariKoin(koin) * 100) / 100]).toEqual([dorong, tahan]);
});
