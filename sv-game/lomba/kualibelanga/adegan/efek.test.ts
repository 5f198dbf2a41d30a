/*
 * Checks the limits on particles, camera moments, shake and flash by calling the effects directly
 * on a test race. The particle tests update the pool themselves, while the camera tests let
 * `jalan` run the whole scene.
 */
import { describe, expect, it } from 'vitest';
import * as Efek from '../../mesin/efek';
import { adeganUji } from './bantu-uji';

describe('particles', () => {
  it('keeps to the step’s share, but for effects that must show', () => {
    const { pentas, keadaan } = adeganUji();
    // The count is read after a tiny update, too short for a particle to end.
    const hitung = () => {
      Efek.perbaruiPartikelLomba(pentas, 0.01);
      return keadaan.jumlahPartikel;
    };
    Efek.aturJatahPartikelLomba(pentas);
    Efek.semburPartikelLomba(pentas, 0, 0, 70);
    Efek.tanpaJatahPartikelLomba(pentas, () => Efek.letuskanKembangApiLomba(pentas, 0, 0, 3));
    expect(hitung()).toBe(70 + 51);
    // No new share has been given out, so of these 70 only 10 fit: 70 + 10 = 80. The 51 of the
    // fireworks stand outside it.
    Efek.semburPartikelLomba(pentas, 0, 0, 70);
    expect(hitung()).toBe(80 + 51);
    Efek.matikanPartikelLomba(pentas);
    expect(hitung()).toBe(0);
  });

  it('reuses the particle nearest to its end when the quality’s pool is full', () => {
    const { pentas, keadaan } = adeganUji();
    keadaan.kualitas = 0;
    // Fills the pool of the lowest quality, with number 40 as the only one that has 1 s to live
    // instead of 2.
    const semua = Array.from({ length: 90 }, (_, i) =>
      Efek.ambilPartikelLomba(pentas, { x: 0, y: 0, umur: i === 40 ? 1 : 2 }),
    );
    expect(Efek.ambilPartikelLomba(pentas, { x: 0, y: 0, umur: 3 })).toBe(semua[40]);
    // The particles with 2 s are over now, and the reused one with 3 s is left.
    Efek.perbaruiPartikelLomba(pentas, 2);
    expect(keadaan.jumlahPartikel).toBe(1);
  });
});

describe('camera', () => {
  it.each([
    ['penuh', ['dekat', 'salip', 'foto', 'piala']],
    ['singkat', ['foto']],
    ['mati', []],
  ])('with sinematik %s allows %j', (sinematik, boleh) => {
    const { pentas } = adeganUji({ sinematik });
    // The order matters: a close-up is refused for a while after an overtake, so `dekat` is asked
    // first.
    const semua = ['dekat', 'salip', 'foto', 'piala'] as const;
    expect(semua.filter((jenis) => Efek.momenKameraLomba(pentas, jenis))).toEqual(boleh);
  });

  it('frames an overtake without overshoot, holds close-ups back, and comes to rest', () => {
    const { pentas, keadaan, jalan } = adeganUji();
    pentas.konteks.ov = { ...pentas.konteks.ov, ruangAtas: 10 };
    Efek.momenKameraLomba(pentas, 'salip', { tim: 'mundur' });
    // Checked after each step, since a zoom that swings past 1.25 and returns would not show at
    // the end.
    jalan(1.5, () => expect(keadaan.cam.zoom).toBeLessThanOrEqual(1.25));
    expect(keadaan.cam.zoom).toBeCloseTo(1.25);
    // A tilt against the clock lifts what is right of the focus.
    expect(Efek.keLayarLomba(pentas, 500, 407.5).y).toBeCloseTo(407.5 + 128 - 125 * Math.sin(Math.PI / 90), 1);
    // This is 1.8 s after the overtake, too soon for a close-up; after 4 s more the camera rests
    // and one is allowed.
    jalan(0.3);
    expect(Efek.momenKameraLomba(pentas, 'dekat')).toBe(false);
    jalan(4);
    expect(Efek.keLayarLomba(pentas, 100, 100)).toEqual({ x: expect.closeTo(100), y: expect.closeTo(228) });
    expect(Efek.momenKameraLomba(pentas, 'dekat')).toBe(true);
  });

  // Reduced motion halves the shake of 0.7 to 0.35, and with the cinematics off as well it is
  // 0.175 and there is no flash. The last column is a second flash of 0.3 soon after the first,
  // which comes to no more than 0.105.
  it.each([
    ['penuh', false, 0.7, 0.9, 0.105],
    ['penuh', true, 0.35, 0.15, 0.02625],
    ['mati', true, 0.175, 0, 0],
  ])('damps shake and flash with %s and reduced motion %s', (sinematik, kurangGerak, getar, kilat, kilatSusulan) => {
    const { pentas, keadaan, jalan } = adeganUji({ sinematik });
    // Set after the race was built, so the effects must read it when they are called.
    pentas.konteks.kurangGerak = kurangGerak;
    Efek.guncangKameraLomba(pentas, 0.7);
    Efek.kilatLayarLomba(pentas, 0.9);
    expect([keadaan.getar, keadaan.kilat]).toEqual([getar, kilat]);
    jalan(0.3);
    Efek.kilatLayarLomba(pentas, 0.3);
    expect(keadaan.kilat).toBeCloseTo(kilatSusulan, 5);
  });
});
