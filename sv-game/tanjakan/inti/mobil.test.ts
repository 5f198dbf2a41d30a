/*
 * Checks the road, the car physics and the stored push calibration without a running round. The
 * car is stepped directly with langkahMobil, either on a hilly 1000 m road or on flat ground where
 * the expected numbers are easy to work out.
 */
import { describe, expect, it } from 'vitest';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { KALI_KALIBRASI, KALIBRASI_DORONG, kalibrasiDorong } from './kalibrasi';
import { buatLintasan } from './lintasan';
import { batasMobil, buatMobilAwal, type LingkunganMobil, langkahMobil } from './mobil';

const DT = 1 / 120;
const lintasan = buatLintasan(10, 1000);
const env = (ubah: Partial<LingkunganMobil> = {}): LingkunganMobil => ({
  h: lintasan.h,
  dh: lintasan.dh,
  dorong: 0,
  mesin: 1,
  cengkeram: 1,
  bensinAda: true,
  tembokAda: true,
  ujung: lintasan.ujung,
  ...ubah,
});
const datar = { h: () => 0, dh: () => 0 };
const LEPAS = { gas: false, rem: false };

describe('the road', () => {
  it('is flat at the start wall, hilly in between and level at the finish', () => {
    expect([-20, 0, 25].map(lintasan.h)).toEqual([0, 0, 0]);
    expect([990, 1000, 1016].map(lintasan.h)).toEqual([28, 28, 28]);
    // Takes off the steady climb of 0.028 m per metre, leaving just the hills, which must reach
    // more than 3 m to either side.
    const tinggi = Array.from({ length: 90 }, (_, i) => lintasan.h(100 + i * 10) - 0.028 * (100 + i * 10));
    expect(Math.max(...tinggi)).toBeGreaterThan(3);
    expect(Math.min(...tinggi)).toBeLessThan(-3);
  });
});

describe('the car', () => {
  it('drives over the hills at its top speed, its wheels and springs working', () => {
    const mobil = buatMobilAwal(lintasan);
    const comp: number[] = [];
    for (let i = 0; i < 40 * 120; i++) {
      langkahMobil(mobil, DT, { gas: true, rem: false }, env({ vMaks: 16.7 }));
      if (mobil.x > 150) comp.push(mobil.roda[0].comp);
    }
    expect(mobil.x).toBeGreaterThan(550);
    expect(mobil.vx).toBeLessThan(18);
    expect(Math.max(...comp) - Math.min(...comp)).toBeGreaterThan(0.15);
    // Wheel angle times the radius 0.62 gives the distance rolled; a precision of -2 allows a
    // difference of up to 50 m for slipping and hops.
    expect(mobil.roda[0].putar * 0.62).toBeCloseTo(mobil.x, -2);
  });

  it('is held by the start wall and by the end of the road, and bounces off a little', () => {
    const mundur = buatMobilAwal(datar, 2.7);
    mundur.vx = -10;
    langkahMobil(mundur, DT, LEPAS, env(datar));
    expect(batasMobil(mundur)[0]).toBeCloseTo(0.6, 5);
    expect(mundur.ditembok).toBe(true);
    // The start wall returns about 12 % of the speed, the end of the road about 20 %.
    expect(mundur.vx).toBeCloseTo(1.2, 1);

    const maju = buatMobilAwal(datar, 97.8);
    maju.vx = 10;
    langkahMobil(maju, DT, LEPAS, env({ ...datar, ujung: 100 }));
    expect(batasMobil(maju)[1]).toBeCloseTo(100, 5);
    expect(maju.vx).toBeCloseTo(-2, 1);
  });

  it('is set upright after lying on its roof for 1.6 s', () => {
    const mobil = buatMobilAwal(datar, 50);
    let langkah = 0;
    let hasil = '';
    while (!hasil && langkah < 300) {
      // In the air it eases back towards the road by itself, so it has to be turned over again and again.
      mobil.a = 2.6;
      mobil.y = 3.5;
      hasil = langkahMobil(mobil, DT, LEPAS, env(datar));
      langkah++;
    }
    // 1.6 s are 192 steps at 120 a second; the car is righted in the one after.
    expect([hasil, langkah]).toEqual(['diluruskan', 193]);
    expect([mobil.a, mobil.y, mobil.vx]).toEqual([0, 2.2, 0]);
  });
});

it('ships the push calibration that the physics gives', () => {
  // Nitro drives the engine and pushes no metres, so it has no entry.
  expect(KALIBRASI_DORONG.nitro).toBeUndefined();
  for (const kind of ['gokartKawan', 'trukKawan', 'jet', 'badai', 'like', 'busTelolet']) {
    const { dorong = 0, detik } = AKSI_TANJAKAN[kind];
    // A ratio is compared because the values differ widely in size. A change to the physics that
    // shifts them fails here until the table is computed anew.
    expect(KALIBRASI_DORONG[kind] / kalibrasiDorong(dorong * KALI_KALIBRASI, detik)).toBeCloseTo(1, 4);
  }
  // The sign carries the direction alone: on flat ground 50 m back needs the same strength as 50 m
  // forward.
  expect(kalibrasiDorong(-50, 10)).toBeCloseTo(-KALIBRASI_DORONG.gokartKawan, 4);
});
