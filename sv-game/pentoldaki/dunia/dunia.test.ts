/*
 * Checks the painters by numbers instead of pixels: the recording context keeps the last arguments
 * of each canvas call, and the tests compare these with the camera's own conversions.
 */
import { expect, test } from 'vitest';
import { siapkan } from '../inti/bantu-uji';
import { buatKameraPentoldaki } from '../kamera';
import { buatLerengPentoldaki } from '../lereng';
import { KUALITAS_PENTOLDAKI, PALET_TEMA_PENTOLDAKI } from '../rupa';
import { buatPerekamKanvas } from './bantu-uji';
import type { Lukisan } from './lukisan';
import { buatPelukisRintangan } from './rintangan';
import { isiTalud, PAPAN_METER, tiapTonggak } from './tubuh-tanah';

function pasang() {
  const { ctx, terakhir } = buatPerekamKanvas();
  const lereng = buatLerengPentoldaki();
  const kam = buatKameraPentoldaki(lereng);
  const palet = PALET_TEMA_PENTOLDAKI.kampung;
  const preset = KUALITAS_PENTOLDAKI.sedang;
  const lukisan: Lukisan = { ctx, kam, lereng, palet, preset, tema: 'kampung', malam: false, t: 0 };
  return { lukisan, kam, terakhir };
}

test('a ride over the whole slope passes a sign every 50 m, and none at its ends', () => {
  const { lukisan, kam } = pasang();
  const dilihat = new Set<number>();
  // Steps of 3 m show the same sign many times; the set drops repeats but keeps the order of first
  // sight, so the order is tested too.
  for (kam.x = -20; kam.x < 320; kam.x += 3) tiapTonggak(lukisan, PAPAN_METER, (_, x) => dilihat.add(x));
  expect([...dilihat]).toEqual([50, 100, 150, 200, 250]);
});

test('the wall passes by as fast as the road', () => {
  const { lukisan, kam, terakhir } = pasang();
  // Entry 4 of a transform is its horizontal shift. Moving the camera by one metre must change it
  // by one metre in pixels.
  const [awal, kemudian] = [40, 41].map((x) => {
    kam.potong(x);
    isiTalud(lukisan, { setTransform() {} }, 1, 0.45);
    return terakhir.get('transform')?.[4] ?? 0;
  });
  expect(awal - kemudian).toBeCloseTo(kam.skala());
});

test('a swept obstacle flies off, and its mark does not outlast the round', () => {
  const { lukisan, terakhir } = pasang();
  const { S } = siapkan();
  const pelukis = buatPelukisRintangan();
  // Clearing first makes undefined mean that this paint moved nothing into place.
  const letakPada = (t: number) => {
    terakhir.clear();
    lukisan.t = t;
    pelukis.gambar(lukisan, S);
    return terakhir.get('translate')?.[0];
  };
  S.rintangan = [{ i: 0, jenis: 'batu', z: 1, lewat: false, kena: false, tersapu: true }];
  pelukis.tandai(0, 'sapu', 10);
  // 0.45 s after the sweep the stone has gone from 1 m to 2.1 m.
  expect(letakPada(10.45)).toBeCloseTo(lukisan.kam.keX(2.1));
  expect(letakPada(10.9)).toBeUndefined();
  // Back to 10.45, when the stone was still visible, so only the new round can explain its
  // absence.
  S.ronde++;
  expect(letakPada(10.45)).toBeUndefined();
});
