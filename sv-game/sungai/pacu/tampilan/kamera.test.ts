/*
 * Steps the race camera by hand, with no renderer, and checks what its shots must show or keep
 * clear of. A test opens a fresh camera, writes into the race's state or names the scenes that
 * play, and then reads the camera's place and direction or projects points of the river, where the
 * picture runs from -1 to 1. After a change of aspect the camera needs `ukur`, and after the last
 * step `updateMatrixWorld`, before points are projected.
 */
import { PerspectiveCamera, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { bersihkanAturanPacu } from '../../../shared/pacu';
import { keadaanAwal } from '../inti/keadaan';
import type { TampakLomba } from '../inti/tipe';
import { LETAK_GAPURA_PACU } from '../tetapan';
import { type AdeganKamera, buatKameraPacu } from './kamera';

/**
 * The scenes named here answer true, the others false.
 */
const adegan = (...jalan: (keyof AdeganKamera)[]): AdeganKamera => {
  const ada = (nama: keyof AdeganKamera) => () => jalan.includes(nama);
  return {
    ...{ diBuritan: ada('diBuritan'), diHaluan: ada('diHaluan'), adaOmbak: ada('adaOmbak'), adaNaga: ada('adaNaga') },
    ...{ adaBuaya: ada('adaBuaya'), adaGajah: ada('adaGajah') },
  };
};

/**
 * Both boats are 500 along in a running race. `S`, `s` and `tampak` are the very objects that the
 * camera reads, so a test steers it by writing into them.
 */
function buka() {
  const s = bersihkanAturanPacu();
  const tampak: TampakLomba = { jam: 0, sembur: 0, isyarat: null };
  const camera = new PerspectiveCamera(50, 9 / 16);
  const S = { ...keadaanAwal(s, 0), fase: 'main' as const, posK: 500, posL: 500 };
  return { S, s, camera, tampak, kamera: buatKameraPacu(camera, { S, s, tampak }) };
}

it('cuts to a cue, and back to the race in one frame', () => {
  const { camera, tampak, kamera } = buka();
  const letak = [null, { gaya: 'nagaHadang', kind: '', tim: 'kanan', t: 0, u: 0 } as const, null].map((isyarat) => {
    tampak.isyarat = isyarat;
    kamera.update(1 / 60);
    return camera.position.toArray();
  });
  // With the bows at -500 and half a boat being 15, the base shot stands at 15 - 500 + 29.5 =
  // -455.5, and the cue at -500 + 16.5 = -483.5. The third place equals the first because the
  // frame after a cue is a cut too.
  expect(letak).toEqual([
    [-0.5, 13, -455.5],
    [0.5, 5.2, -483.5],
    [-0.5, 13, -455.5],
  ]);
});

it.each([9 / 20, 9 / 16, 16 / 9])('shows both boats from bow to best seat at aspect %f, whoever leads', (aspect) => {
  const { S, camera, kamera } = buka();
  camera.aspect = aspect;
  kamera.ukur();
  for (const unggul of [-12, 0, 12]) {
    Object.assign(S, { posK: 500 + unggul, posL: 500 - unggul });
    // Four seconds, for the damped retreat and the chase to settle; the boats are up to 24 apart.
    for (let i = 0; i < 120; i++) kamera.update(1 / 30);
    camera.updateMatrixWorld();
    for (const dariHaluan of [0, 26.2]) {
      for (const titik of [new Vector3(-3, 1, dariHaluan - S.posK), new Vector3(3, 1, dariHaluan - S.posL)]) {
        const { x, y } = titik.project(camera);
        expect(Math.max(Math.abs(x), Math.abs(y))).toBeLessThan(0.85);
      }
    }
  }
});

it.each([
  [{}, true],
  [{ kesulitan: 'sulit' }, false],
  [{ sinematik: 'mati' }, false],
])('with the rules %j, turns to face a wave: %s', (aturan, menghadap) => {
  const { s, camera, kamera } = buka();
  Object.assign(s, aturan);
  // One frame with the wave, one without. The boats head for falling z, so a positive z looks back
  // at them; leaving such a shot is a cut, so the second frame must look ahead already.
  const keHulu = [true, false].map((adaOmbak) => {
    kamera.update(1 / 60, adaOmbak ? adegan('diBuritan', 'adaOmbak') : undefined);
    return camera.getWorldDirection(new Vector3()).z > 0;
  });
  expect(keHulu).toEqual([menghadap, false]);
});

it.each([
  ['kite', 'diHaluan', [-6, 10, -6]],
  ['dragon', 'adaNaga', [0.6, 3, -17]],
] as const)('keeps a %s ahead of the bows in an upright picture of the last metres', (_, adegannya, [x, y, z]) => {
  const { S, camera, kamera } = buka();
  S.finis100 = true;
  kamera.ukur();
  for (let i = 0; i < 60; i++) kamera.update(1 / 30, adegan(adegannya));
  camera.updateMatrixWorld();
  const layar = new Vector3(x, y, z - S.posK).project(camera);
  // A point behind the camera can also land within the picture's x and y, but its z is then above
  // 1.
  expect(layar.z).toBeLessThan(1);
  expect(Math.max(Math.abs(layar.x), Math.abs(layar.y))).toBeLessThan(0.8);
});

it('shows a dragon beside the boards in a wide picture of a clash', () => {
  const { S, camera, kamera } = buka();
  S.adu = { t: 0, lv: 1, kawan: 90, lawan: 90, top: { kawan: {}, lawan: {} } };
  camera.aspect = 16 / 9;
  kamera.ukur();
  for (let i = 0; i < 60; i++) kamera.update(1 / 30, adegan('adaNaga'));
  camera.updateMatrixWorld();
  const { x } = new Vector3(-2.4, 4, -15 - S.posK).project(camera);
  // The left edge is -1: the dragon has to be inside it, yet well left of the middle, where the
  // boards are.
  expect(x).toBeGreaterThan(-0.95);
  expect(x).toBeLessThan(-0.35);
});

it.each([
  ['a crocodile', 'adaBuaya', 9 / 16],
  ['a crocodile', 'adaBuaya', 16 / 9],
  ['an elephant', 'adaGajah', 16 / 9],
] as const)('sees %s of the last metres from behind, where no boat hides it (%s, %f)', (_, adegannya, aspect) => {
  const { S, camera, kamera } = buka();
  S.finis100 = true;
  camera.aspect = aspect;
  const arah = [false, true, false].map((ada) => {
    for (let i = 0; i < 60; i++) kamera.update(1 / 30, ada ? adegan('diBuritan', adegannya) : undefined);
    return Math.sign(camera.getWorldDirection(new Vector3()).z);
  });
  expect(arah).toEqual([1, -1, 1]);
});

it.each([
  ['a crocodile', 'diBuritan', [-2.4, 1, 32.6]],
  ['a kite', 'diHaluan', [-6, 8, -6]],
] as const)('has %s of the countdown in the picture', (_, adegannya, titik) => {
  const { S, camera, kamera } = buka();
  // With `introT` at 0 the intro is over. Either scene then calls for the base shot, as the
  // countdown's own shot shows neither end of the boats.
  Object.assign(S, { fase: 'siap', introT: 0, posK: 0, posL: 0 });
  kamera.ukur();
  for (let i = 0; i < 60; i++) kamera.update(1 / 30, adegan(adegannya));
  camera.updateMatrixWorld();
  const { x, y, z } = new Vector3(...titik).project(camera);
  expect(z).toBeLessThan(1);
  expect(Math.max(Math.abs(x), Math.abs(y))).toBeLessThan(0.9);
});

it.each(['menang', 'kalah'] as const)(
  "sees the finish from the winner's side, and never meets the gate (%s)",
  (hasil) => {
    const { S, camera, kamera } = buka();
    const garis = -S.panjang;
    const haluan = S.panjang + 11;
    Object.assign(S, { fase: 'hasil', hasil, hasilT: 0, posK: haluan, posL: haluan });
    // The first frame of the finish shot, then the first after it, when the camera begins to swing
    // behind the line.
    for (const hasilT of [0, 2.6]) {
      S.hasilT = hasilT;
      kamera.update(1 / 60);
      expect(Math.sign(camera.position.x)).toBe(hasil === 'menang' ? -1 : 1);
    }
    for (S.hasilT = 2.6; S.hasilT < 60; S.hasilT += 0.1) {
      kamera.update(0.1);
      const { x, z } = camera.position;
      // Seen from above; the absolute x folds both pillars into one, so a single distance covers
      // the two.
      expect(Math.hypot(Math.abs(x) - LETAK_GAPURA_PACU.tiang, z - garis)).toBeGreaterThan(8);
    }
  },
);

it('moves the picture down for the top space, however often it is fitted', () => {
  const { camera, kamera } = buka();
  kamera.aturRuangAtas(50);
  kamera.ukur();
  // The 50 is cut to 35, which shifts the picture by 2 * 0.35 * 0.6 = 0.42. `ukur` has run twice
  // by now, but it rebuilds the matrix before it adds the shift, so shifts do not pile up.
  expect(new Vector3(0, 0, -10).project(camera).y).toBeCloseTo(-0.42);
});
