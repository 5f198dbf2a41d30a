/*
 * Pins the results that callers get through the one module that re-exports the tanjakan tables and
 * helpers: pushes, tiers, skin fonts, colours and layout. The chosen skin is module state, so its
 * group resets it after each test; the other helpers are checked by plain input and output.
 */
import { afterEach, describe, expect, it } from 'vitest';
import {
  AKSI_TANJAKAN,
  ambilHurufGaya,
  bacaWarna,
  campurWarna,
  cekTumpang,
  daftarkanKendaraanTingkat,
  GAYA_PERGI,
  hitungMeterAksi,
  pasangGayaHud,
  susunHindari,
  tingkatAksi,
  warnaTegas,
} from './tabel';

describe('action table', () => {
  // Likes ignore coins and give 1.5 m each, so 3 give 4.5. Seven coins on `roket` give 7 × 10 = 70
  // m; zero, negative or NaN coins fall back to 300 m a run. `constructor` must not pass for a
  // kind through the prototype.
  it.each([
    ['likeMaju', 3, 50, 4.5],
    ['roket', 1, 7, 70],
    ['roket', 2, 0, 600],
    ['roket', 1, -5, 300],
    ['roket', 1, Number.NaN, 300],
    ['nitro', 5, 10, 0],
    ['constructor', 1, 10, 0],
  ])('%s × %d for %d coins pushes %d m', (kind, n, koin, meter) => {
    expect(hitungMeterAksi(kind, n, koin)).toBe(meter);
  });

  it('grades the kinds, likes at 0', () => {
    expect(['like', 'likeMaju', 'sapi', 'roket', 'toString'].map(tingkatAksi)).toEqual([0, 0, 2, 4, 1]);
  });

  it('knows the tiered vehicles and special moves as kinds with pushers', () => {
    // The copy is taken before registering again, so equality shows that the kinds were already
    // there and that a repeat changes nothing.
    const sebelum = structuredClone({ ...AKSI_TANJAKAN });
    daftarkanKendaraanTingkat();
    expect({ ...AKSI_TANJAKAN }).toEqual(sebelum);
    expect(AKSI_TANJAKAN.keretaKelinci).toMatchObject({ g: 'bantuan', dorong: 990, detik: 30, tunda: 1.8, tingkat: 5 });
    expect(AKSI_TANJAKAN.wilayahMundur).toMatchObject({ g: 'musuh', dorong: 29_990, tunda: 0.2, wilayah: true });
    expect([GAYA_PERGI.ojol, GAYA_PERGI.barongsai, GAYA_PERGI.hujanBadai, GAYA_PERGI.wilayahMaju]).toEqual([
      'mundur',
      'balik',
      'terbang',
      'terbang',
    ]);
  });
});

describe('skins and colours', () => {
  afterEach(() => pasangGayaHud(''));

  it('gives a font only for skins that have their own', () => {
    for (const gaya of ['', 'stiker', 'papan', 'tidak-ada']) {
      pasangGayaHud(gaya);
      expect(ambilHurufGaya(20)).toBeNull();
    }
    pasangGayaHud('tv');
    expect(ambilHurufGaya(20, 'teks')?.font).toMatch(/^italic 800 20px "Chakra Petch"/);
    pasangGayaHud('arcade');
    expect(ambilHurufGaya(9)?.font).toMatch(/^400 8px "Press Start 2P"/);
  });

  it.each([
    ['#fA0', [255, 170, 0, 1]],
    ['rgb(1 2 3 / .5)', [1, 2, 3, 0.5]],
    ['RGBA(1, 2,3)', [1, 2, 3, 1]],
    ['red', null],
    ['#ffff', null],
    ['rgb(10%, 20%, 30%)', null],
  ])('reads %s', (teks, warna) => expect(bacaWarna(teks)).toEqual(warna));

  it('mixes colours, and takes no grey for an accent', () => {
    // Halfway from 0 to 255 is 127.5, which rounds to 128. In the last check `#808890` spans only
    // 144 - 128 = 16 of the 40 needed, and the red fails on its alpha.
    expect(campurWarna('#000', '#ffffff', 0.5, 0.8)).toBe('rgba(128,128,128,0.8)');
    expect(campurWarna('biru', '#123456', 0.5)).toBe('#123456');
    expect(['#e01e1e', '#808890', 'rgba(255,0,0,0.2)'].map((w) => warnaTegas(w, 'lain'))).toEqual([
      'rgb(224,30,30)',
      'lain',
      'lain',
    ]);
  });
});

describe('layout helpers', () => {
  it('stacks items, past obstacles in their own column, inside the bounds', () => {
    const dua = [
      { x0: 0, x1: 10, h: 20 },
      { x0: 0, x1: 10, h: 20 },
    ];
    expect(susunHindari(dua, { y0: 5, jarak: 2 })).toEqual([5, 27]);
    // The second item would start at 20, but 30 - 20 = 10 is its lowest top, so the bounds win and
    // the items overlap.
    expect(susunHindari(dua, { batas: [0, 30] })).toEqual([0, 10]);
    const rintangan = [
      { x: 5, y: 10, w: 10, h: 30 },
      { x: 10, y: 40, w: 10, h: 30 },
    ];
    // The first obstacle pushes the item to 40 + 1 = 41. The second only touches the column's edge
    // at x 10, so it doesn't count.
    expect(susunHindari(dua, { jarak: 1, rintangan })).toEqual([41, 62]);
  });

  it('counts an overlap against the smaller box', () => {
    // The shared area is 0.05 × 0.1 = 0.005: half of the small box, but only 0.5% of the large
    // one, which would miss the 4% limit.
    const besar = { x: 0, y: 0, w: 1, h: 1 };
    expect(cekTumpang(besar, { x: 0.95, y: 0, w: 0.1, h: 0.1 })).toBe(true);
    expect(cekTumpang(besar, { x: 1, y: 0, w: 0.1, h: 0.1 })).toBe(false);
  });
});
