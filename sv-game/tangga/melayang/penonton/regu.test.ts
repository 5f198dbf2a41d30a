/*
 * Runs the squad frame by frame on a made-up stage and checks where it puts the spectators. The
 * stage's scene object stays open to changes between frames, so a test can move the host, block
 * parts of the screen or change the speed while the squad keeps its memory. Seats, hops and the
 * formation all depend on earlier frames, and so the order of the steps within a test matters.
 */
import { expect, test } from 'vitest';
import { buatRegu } from './regu';
import { kakiDiPojok, posisiPenontonSah } from './tempat';
import type { HasilRegu, MasukanRegu } from './tipe';

/**
 * Names are prefix and rank, such as n0 and n1; only rank 0 wears a crown. `lebih` counts
 * supporters beyond those listed.
 */
const tim = (awalan: string, jumlah: number, lebih = 0) => ({
  tampil: Array.from({ length: jumlah }, (_, i) => ({ nama: awalan + i, koin: 9 - i, av: '', mahkota: i === 0 })),
  lebih,
});

/** A straight run of stones through a host who stays in the middle of the screen. */
function panggung(ubah: Partial<MasukanRegu> = {}) {
  const regu = buatRegu();
  const adegan: MasukanRegu = {
    ...{
      dt: 1 / 60,
      p: 100,
      host: { x: 340, y: 720 },
      laju: 0,
      z: 1,
      fokusY: 720,
      atas: 397,
      nMin: -1000,
      nMax: 1000,
    },
    ...{ tim: { naik: tim('n', 2), turun: tim('t', 2) }, hindar: [], kendaraan: {} },
    // Reads `adegan.p` at call time, so the stones slide as the host advances. Step 104 with the
    // host on 100 lies at 340 + 112 = 452, 720 - 80 = 640.
    titikBatu: (n) => ({ x: 340 + 28 * (n - adegan.p), y: 720 - 20 * (n - adegan.p) }),
    ...ubah,
  };
  // Runs exactly `bingkai` frames: the loop does all but one through calls of a single frame, and
  // the body does the last.
  function jalankan(bingkai: number, tiap?: (hasil: HasilRegu) => void): HasilRegu {
    for (let i = 1; i < bingkai; i++) jalankan(1, tiap);
    adegan.p += adegan.laju * adegan.dt;
    const hasil = regu.update(adegan);
    tiap?.(hasil);
    return hasil;
  }
  return { adegan, jalankan };
}

const kursi = ({ penonton }: HasilRegu) =>
  Object.fromEntries(penonton.map(({ nama, n, awan }) => [nama, awan ? 'awan' : n]));

test('supporters sit on their side of the host, keep their stones, and give way to him and to the HUD', () => {
  const { adegan, jalankan } = panggung();
  // The first seat is four steps from the host, the next two further on: 104 and 106 ahead, 96 and
  // 94 behind.
  expect(kursi(jalankan(1))).toEqual({ n0: 104, n1: 106, t0: 96, t1: 94 });

  // Step 104 is now only three steps ahead, so n0 must move. 105 to 107 are too close to n1 on
  // 106, which leaves 108.
  adegan.p = 101;
  expect(kursi(jalankan(1))).toEqual({ n0: 108, n1: 106, t0: 96, t1: 94 });

  // Covers the stones behind the host: step 96 is now at 200, 820 and step 94 at 144, 860.
  adegan.hindar = [[0, 780, 260, 200]];
  const hasil = jalankan(30);
  expect(kursi(hasil)).toEqual({ n0: 108, n1: 106, t0: 'awan', t1: 'awan' });
  for (const { x, y } of hasil.penonton) expect(posisiPenontonSah(adegan, x, y)).toBe(true);
});

test('no cloud is put over the stone of another, and one that gave way stays where it is', () => {
  const batu = { x: 340 - 150, y: 720 - 60 };
  const { jalankan } = panggung({
    tim: { naik: tim('n', 1), turun: tim('t', 1) },
    // Only step 96 exists, so the team ahead finds no stone and has to use a cloud.
    titikBatu: (n) => (n === 96 ? batu : null),
  });
  expect(jalankan(1).penonton).toMatchObject([
    { awan: true, x: 500 },
    { awan: false, ...batu },
  ]);
  batu.x = 60;
  expect(jalankan(30).penonton[0].x).toBe(500);
});

test('who is not shown is counted in a bubble, unless his team rides in a vehicle', () => {
  const { adegan, jalankan } = panggung({ tim: { naik: tim('n', 5, 7), turun: tim('t', 0) } });
  expect(jalankan(1)).toMatchObject({ penonton: { length: 5 }, plus: [{ tim: 'naik', n: 7 }] });

  // Together these leave only the part with x below 340 and y above 690, too little for five.
  adegan.hindar = [
    [0, 0, 720, 690],
    [340, 0, 380, 1280],
  ];
  const sempit = jalankan(1);
  expect(sempit.penonton.length).toBeLessThan(5);
  // Whoever finds no place moves into the bubble's count, so the sum stays 5 + 7 = 12.
  expect(sempit.penonton.length + sempit.plus[0].n).toBe(12);

  adegan.kendaraan.naik = true;
  expect(jalankan(1)).toMatchObject({ penonton: [], plus: [] });
});

test('on a fast ride they cheer on clouds, and take new stones afterwards without leaving the screen', () => {
  const { adegan, jalankan } = panggung();
  function diLayar({ penonton }: HasilRegu) {
    expect(penonton).toHaveLength(4);
    for (const { x, y } of penonton)
      expect(x > 30 && x < 640 && y > 400 && !kakiDiPojok(x, y), `${x}, ${y}`).toBe(true);
  }
  jalankan(1);
  // 120 frames at this speed carry the host 200 steps on, far from the old stones.
  adegan.laju = 100;
  const sorak = jalankan(120, diLayar);
  expect(sorak.penonton.every(({ awan, formasi }) => awan && formasi)).toBe(true);
  expect(sorak.penonton[0]).toMatchObject({ x: 205, y: expect.closeTo(720 - 86) });

  Object.assign(adegan, { laju: 0, p: 300 });
  // Half a second of calm and 0.4 seconds to break up the formation fit into these 60 frames.
  expect(kursi(jalankan(60, diLayar))).toEqual({ n0: 304, n1: 306, t0: 296, t1: 294 });
});

test('they cheer through a rate that swings through zero, keep their stones in a weak duel, and sit down after it', () => {
  const { adegan, jalankan } = panggung();
  const formasi = (puncak: number) => {
    const semua: boolean[] = [];
    // The squad is shared by the successive runs, so the first second is left out to let the
    // former state fade. At peak 7 the rate is below 3 for only about 0.25 seconds at a time, less
    // than the half second needed to sit down; peak 3 never reaches the cheering rate of 6.
    for (let t = 0; t < 5; t += adegan.dt) {
      adegan.laju = Math.abs(puncak * Math.sin(3.5 * t));
      const { penonton } = jalankan(1);
      if (t > 1) semua.push(...penonton.map((satu) => satu.formasi));
    }
    return [...new Set(semua)];
  };
  expect([formasi(3), formasi(7), formasi(0)]).toEqual([[false], [true], [false]]);
});

test('one who gave way in the formation does not hop back before it is over', () => {
  const { adegan, jalankan } = panggung({ laju: 18, tim: { naik: tim('n', 1), turun: tim('t', 0) } });
  const tempat = () => jalankan(60).penonton.map(({ x, formasi }) => formasi && Math.round(x));
  expect(tempat()).toEqual([205]);
  // Covers the slot at 205, 634 and pushes him to the one at 290.
  adegan.hindar = [[180, 600, 40, 40]];
  expect(tempat()).toEqual([290]);
  adegan.hindar = [];
  expect(tempat()).toEqual([290]);
  // A second at this low rate ends the formation completely, which also drops the remembered slot,
  // so the next one starts at 205 again.
  adegan.laju = 2;
  expect(tempat()).toEqual([false]);
  adegan.laju = 18;
  expect(tempat()).toEqual([205]);
});

test('the way to a new stone leads round the forbidden corner', () => {
  let batu = { x: 610, y: 1200 };
  const { jalankan } = panggung({ tim: { naik: tim('n', 0), turun: tim('t', 1) }, titikBatu: () => batu });
  jalankan(1);
  // The stone jumps across the screen, and the callback checks the corner on each frame of the
  // way.
  batu = { x: 100, y: 900 };
  const { penonton } = jalankan(60, ({ penonton: [{ x, y }] }) => expect(kakiDiPojok(x, y)).toBe(false));
  expect(penonton).toMatchObject([{ x: expect.closeTo(100), y: expect.closeTo(900) }]);
});
