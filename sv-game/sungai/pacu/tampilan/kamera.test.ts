import { PerspectiveCamera, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { bersihkanAturanPacu } from '../../../shared/pacu';
import { keadaanAwal } from '../inti/keadaan';
import type { TampakLomba } from '../inti/tipe';
import { buatKameraPacu } from './kamera';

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
  const keHulu = [true, false].map((adaOmbak) => {
    kamera.update(1 / 60, adaOmbak, adaOmbak);
    return camera.getWorldDirection(new Vector3()).z > 0;
  });
  expect(keHulu).toEqual([menghadap, false]);
});

it('moves the picture down for the top space, however often it is fitted', () => {
  const { camera, kamera } = buka();
  kamera.aturRuangAtas(50);
  kamera.ukur();
  expect(new Vector3(0, 0, -10).project(camera).y).toBeCloseTo(-0.42);
});
