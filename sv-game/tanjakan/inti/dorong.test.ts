/*
 * Checks on a real core how pending pushes become metres of the car: their speed, their sum, the
 * caps and the damage to the start wall. Most cases hand gifts straight to G.apply in a running
 * round and then play time with main. The countdown case sends them over the bus instead, so that
 * they pass through the frame's gift handling first.
 */
import { describe, expect, it } from 'vitest';
import { buatInti } from './bantu-uji';
import { MAKS_DORONGAN_TIM } from './dorong';

/** A running round without countdown. */
function buatRonde() {
  const uji = buatInti();
  uji.mulai();
  return uji;
}

describe('the flow of gift pushes', () => {
  it('speeds up, plays a long push within half a minute and stops on its last metre', () => {
    const { G, S, main } = buatRonde();
    G.apply('jetKawan', 1, ['Ani']);
    main(0.1);
    expect(S.vGeser).toBeLessThan(16);
    main(2);
    // At the base speed of about 16.7 m/s the 1000 m would take 60 s. The half-minute limit
    // doubles that: 1000 / 30 is about 33.3 m/s.
    expect(S.vGeser).toBeCloseTo(33.4, 0);
    const awal = G.car?.x ?? 0;
    main(40, () => S.pushes.length === 0);
    expect(S.vGeser).toBe(0);
    expect((G.car?.x ?? 0) - awal).toBeGreaterThan(900);
  });

  it('moves the car by exactly the metres of the gifts of both teams', () => {
    const { G, S, main } = buatRonde();
    // Each gift by itself: two of one team would flow at twice the base speed.
    G.apply('trukKawan', 2, ['Ani']);
    main(1);
    expect(S.vGeser).toBeCloseTo(16.7, 0);
    G.apply('trukKawan', 2, ['Budi']);
    main(0.5);
    expect(S.vGeser).toBeCloseTo(33.3, 0);
    G.apply('gokartLawan', 5, ['Citra']);
    main(10);
    expect(S.pushes).toEqual([]);
    // Two gifts of 100 m forward and five units of 10 m back, from the start at 3.4: 153.4, give
    // or take 5 m.
    expect(G.car?.x).toBeCloseTo(3.4 + 200 - 50, -1);
  });

  it('starts from where the car stands, even before its first step', () => {
    const { inti, G } = buatInti();
    G.apply('gokartKawan', 1);
    inti.step(1 / 120);
    expect(G.car?.x).toBeCloseTo(3.4, 1);
  });

  it('keeps for GO what would press on the start wall during the countdown', () => {
    const { bus, main, mulai, G, S } = buatInti();
    bus.ingest('gokartLawan', 5, 'Budi');
    bus.ingest('gokartKawan', 1, 'Ani');
    main(2.9);
    // The ten friendly metres are spent against the enemy's fifty. The one push left waits, as the
    // wall takes no harm before GO.
    expect([S.fase, S.hp, S.pushes.length]).toEqual(['siap', 1000, 1]);
    mulai();
    main(0.2);
    // The wait has put off the time by which the push must end, so it sets out at the base speed
    // and does not hurry to catch up.
    expect(Math.abs(S.vGeser)).toBeLessThan(17);
    main(10);
    // Of the 40 m that the team is ahead the car's way to the wall takes two.
    expect(G.car?.ditembok).toBe(true);
    expect(S.hp).toBeCloseTo(1000 - 40 + 2, -1);
  });

  it('loses the enemy pushes while the shield is up', () => {
    const { G, S, main } = buatRonde();
    G.apply('trukKawan', 2);
    // The 100 m need about six seconds, so the car has come to rest before its place is noted.
    main(8);
    const x = G.car?.x ?? 0;
    G.apply('perisai', 1);
    G.apply('trukLawan', 1);
    main(3);
    expect(G.car?.x).toBeCloseTo(x, 0);
    expect(S.pushes).toEqual([]);
  });

  it('keeps to the cap of the real speed, the speed of the car counted', () => {
    const { inti, G, S, main } = buatRonde();
    inti.atur({ aturan: { kmjMaks: 80 } });
    G.apply('jetKawan', 3);
    main(3);
    if (G.car) G.car.vx = 20;
    inti.step(1 / 120);
    // 80 km/h is 22.2 m/s. The car drives 20 of these itself, which leaves about 2.2 for the push.
    expect(S.vGeser).toBeLessThanOrEqual(80 / 3.6 - 20 + 0.01);
    expect(S.lajuTertahan).toBe(true);
  });

  it('breaks the start wall by pressing the car into it, and the round is lost in that step', () => {
    const { inti, G, S, main } = buatRonde();
    G.apply('jet', 2);
    const hp = S.hp;
    main(10);
    expect(S.hp).toBeLessThan(hp - 100);
    expect(inti.keadaanHud().ditembok).toBe(true);
    main(60, () => S.hp === 0);
    expect([S.jebol, S.fase, S.hasil, S.win]).toEqual([true, 'hasil', 'kalah', -1]);
  });

  it('merges the gifts of a flood without losing a metre', () => {
    const { G, S } = buatRonde();
    // No step runs in between, so nothing flows off: the first 100 gifts keep a push each, and the
    // other 200 join the last one.
    for (let i = 0; i < 3 * MAKS_DORONGAN_TIM; i++) G.apply('gokartKawan', 1, [`P${i}`]);
    expect(S.pushes.length).toBe(MAKS_DORONGAN_TIM);
    expect(S.pushes.reduce((jumlah, p) => jumlah + p.m, 0)).toBeCloseTo(3000 * G.skala(), 6);
  });
});

describe('likes', () => {
  it('move the car ten metres a second at most and count the rest as dropped', () => {
    const { inti, G, S } = buatRonde();
    G.apply('like', 4, ['Ani']);
    expect(S.pushes).toMatchObject([{ m: -6, n: 4 }]);
    // Four likes took 6 of the 10 m. Forty more want 60 m, get the remaining 4 and drop 56. They
    // join the waiting push, whose unit count stops at 10.
    G.apply('like', 40, ['Budi']);
    expect(S.pushes).toMatchObject([{ m: -10, n: 10, by: 'Budi' }]);
    expect(G.likeDibuang).toBeCloseTo(56, 6);
    expect(G.apply('like', 1)).toBeNull();
    expect(inti.effects.papan.keadaan().mundur).toMatchObject([
      { nama: 'Ani', m: 6 },
      { nama: 'Budi', m: 4 },
    ]);
  });
});
