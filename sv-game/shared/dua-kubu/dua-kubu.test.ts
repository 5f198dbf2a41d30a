/*
 * Pins the two-camp mode from settings to actions: the cleaned board and rules, the metres and
 * tier of a gift, and the translation of service actions. An action is read into an input of the
 * core, or rewritten in the kinds of the classic race for a page that plays that.
 */
import { describe, expect, it } from 'vitest';
import { papanBawaan } from '../aturan/papan-gift';
import {
  aturanDuaKubuBawaan,
  cleanAturanDuaKubu,
  cleanPapanDuaKubu,
  keAksiLama,
  masukanDariAksi,
  meterDariKoin,
  putuskanGiftDuaKubu,
} from './index';

describe('board and rules', () => {
  it('takes prices whole and the times of each tier one by one', () => {
    const bawaan = cleanPapanDuaKubu();
    expect(bawaan).toMatchObject(papanBawaan());
    // Each time is judged alone: 0.25 and 45 are clamped to 0.5 and 30, 3.14 keeps one decimal,
    // and the blank and true take their tier's default. The two prices are refused as a whole.
    const dur = [0.25, 45, ' ', 3.14, true, '8', 10, 12, 14, 16];
    expect(cleanPapanDuaKubu({ koin: [1, 2], dur, tahan: [1] })).toEqual({
      ...bawaan,
      dur: [0.5, 30, 3, 3.1, 5.5, 8, 10, 12, 14, 16],
    });
    // A bare list of ten is read as the prices.
    expect(cleanPapanDuaKubu([2, 3, 4, 5, 6, 7, 8, 9, 10, 11]).koin[9]).toBe(11);
  });

  it('keeps only its own fields', () => {
    expect(cleanAturanDuaKubu({ durasi: 5, likeMeter: '3', mKoin: 1.23456, lain: 1, tangga: null })).toEqual({
      ...aturanDuaKubuBawaan(),
      durasi: 60,
      likeMeter: 3,
      mKoin: 1.235,
    });
  });
});

describe('a gift', () => {
  it('is worth metres by the curve', () => {
    // Unusable or too small coins count as one, worth 3 m, and 2.9 counts as 2. From the 100 coins
    // shown here on, a coin is worth 4.5 m: 110 give 495.
    expect([0, -4, 'x', 2.9, 20, 100, 110].map(meterDariKoin)).toEqual([3, 3, 3, 6.25, 77.5, 450, 495]);
  });

  const biasa = { gratis: '' as const, splash: false };
  // A named tier decides the push even where the coins would buy more: 150 coins reach tier 6
  // alone, but stay at 16 m with tier 2. A rate above 0 replaces the curve, 10 coins at 2 making
  // 20 m. A free push takes its tier's price for the metres, without hold or splash.
  it.each([
    [{ koin: 150 }, 0, { tingkat: 6, koin: 150, meterSatu: 675, dur: 8, tahan: 3, splash: true, gratis: '' }],
    [{ koin: 150, tingkat: 2 }, 0, { tingkat: 2, koin: 150, meterSatu: 16, dur: 2, tahan: 0, ...biasa }],
    [{ koin: 10 }, 2, { tingkat: 3, koin: 10, meterSatu: 20, dur: 3, tahan: 0, ...biasa }],
    [
      { tingkat: 7, gratis: 'follow' as const },
      0,
      { tingkat: 7, koin: 199, meterSatu: 895.5, dur: 10, tahan: 0, splash: false, gratis: 'follow' },
    ],
  ])('%o at %d metres a coin pushes and holds', (gift, mKoin, hasil) => {
    expect(putuskanGiftDuaKubu(gift, cleanPapanDuaKubu(), mKoin)).toEqual(hasil);
  });
});

describe('an action of the service', () => {
  const nama = { nama: 'Ani', n: 1 };
  const gift = { jenis: 'gift', ...nama, foto: '' };
  // A like is valid with tier 0 alone, and tier 11 is past the last. Free pushes drop their coins;
  // a classic kind without coins takes its tier's first price, 5 for mundur2.
  it.each([
    [{ kind: 'dk.like.maju.0' }, { jenis: 'like', tim: 'maju', ...nama }],
    [{ kind: 'dk.like.maju.3' }, null],
    [{ kind: 'dk.gift.maju.11' }, null],
    [{ kind: 'dk.gift.mundur.7' }, { ...gift, tim: 'mundur', koin: 1, tingkat: 7 }],
    [
      { kind: 'dk.share.maju.2', koin: 9 },
      { ...gift, tim: 'maju', tingkat: 2, gratis: 'share' },
    ],
    [
      { kind: 'maju4', ev: 'gratis-maju-follow' },
      { ...gift, tim: 'maju', tingkat: 4, gratis: 'follow' },
    ],
    [
      { kind: 'maju1', ev: 'gratis-maju-like' },
      { jenis: 'like', tim: 'maju', ...nama },
    ],
    [{ kind: 'mundur2' }, { ...gift, tim: 'mundur', koin: 5 }],
    [{ kind: 'likeMundur' }, { jenis: 'like', tim: 'mundur', ...nama }],
    [{ kind: 'maju6' }, null],
  ])('%o becomes an input of the core', (aksi, hasil) => {
    // The count 0 is raised to 1.
    expect(masukanDariAksi({ ...aksi, by: 'Ani', n: 0 })).toEqual(hasil);
  });

  // A gift's classic tier comes from its coins, not from its kind: 45 coins make maju4 out of tier
  // 6. A follow has no coins to go by, so tier 9 is capped at the last classic tier, 5.
  it.each([
    [
      { kind: 'dk.gift.maju.6', koin: 45, tingkat: 6 },
      { kind: 'maju4', ev: '', koin: 45 },
    ],
    [
      { kind: 'dk.like.mundur.0', tim: 'mundur' },
      { kind: 'likeMundur', ev: 'gratis-mundur-like' },
    ],
    [
      { kind: 'dk.follow.maju.9', koin: 5 },
      { kind: 'maju5', ev: 'gratis-maju-follow' },
    ],
    [
      { kind: 'maju2', koin: 7 },
      { kind: 'maju2', koin: 7 },
    ],
  ])('%o reaches a classic page in its own kinds', (aksi, hasil) => {
    expect(keAksiLama({ ...aksi, by: 'Ani', wseq: 3 })).toEqual({ ...hasil, by: 'Ani', wseq: 3 });
  });
});
