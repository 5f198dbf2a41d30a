/*
 * Runs the classic core, the host's motion and the camera together, tick by tick, and checks where
 * the host appears and how the summit scene proceeds. The tests share one state and one track, so
 * each begins with `rakit`; time then moves only through `maju`.
 */
import { expect, it } from 'vitest';
import { gerakHost } from '../host/gerak';
import { tataPuncak } from '../host/puncak/tata';
import { TITIK_TABUH_PUKUL } from '../host/rig/ukuran';
import { buatIntiTangga } from '../inti/klasik';
import { konteksTangga, resetVisual, keadaanTangga as S } from '../keadaan';
import { hapusPartikel, KOLAM_PARTIKEL } from '../partikel';
import { LANGKAH_DT } from '../tetapan';
import { kameraLangsung, perbaruiKamera } from './kamera';
import { titikKakiLayar } from './layar';

/**
 * Cutscenes are off unless `aturan` says otherwise: a full one would pause the game and use up
 * ticks.
 */
function rakit(aturan: object, pos: number) {
  const inti = buatIntiTangga({ aturan: { sinematik: 'mati', ...aturan }, S, jalur: konteksTangga.J });
  resetVisual();
  hapusPartikel();
  konteksTangga.ov.ruangAtas = 0;
  inti.ke(pos);
  gerakHost(0);
  kameraLangsung();
  /** Steps until the condition holds, or for so many seconds. */
  function maju(detik: number, sampai = () => false) {
    // The condition is asked before each tick, the first included, so the state that meets it is
    // not advanced further.
    for (let tick = Math.round(detik / LANGKAH_DT); tick > 0 && !sampai(); tick--) {
      inti.langkah(LANGKAH_DT);
      gerakHost(LANGKAH_DT);
      perbaruiKamera(LANGKAH_DT);
    }
  }
  return { inti, maju };
}

it('keeps the host on the focus line, and between the ribbons while a push carries him', () => {
  const { inti, maju } = rakit({ bentuk: 'lurus' }, 100);
  // Has to follow `rakit`, which sets it to 0.
  konteksTangga.ov.ruangAtas = 10;
  maju(1);
  expect(titikKakiLayar()).toEqual({ x: expect.closeTo(360 - 70), y: expect.closeTo(0.565 * 1280 + 64) });
  inti.terimaGift({ kind: 'naik3' });
  maju(3);
  expect(titikKakiLayar()).toEqual({ x: expect.closeTo(360 - 28.8), y: expect.closeTo(640 + 64) });
});

it('closes in on a duel', () => {
  const { inti, maju } = rakit({}, 500);
  for (const kind of ['naik3', 'turun3']) inti.terimaGift({ kind });
  maju(4);
  expect(S.adu.on).toBe(true);
  expect(S.zoom).toBeGreaterThan(1.14);
});

it('lays the summit out beside the last step', () => {
  rakit({}, 1);
  // Step 1000 ends a flight that climbs left. Its centre is x 28, y 32000, z 100, drawn at 28 + 50
  // = 78 and -32000 - 42 = -32042.
  const harap = { hx: 78, hy: -32042, s: -1, gongY: -32133.812, bossX: -115.346, bossY: -32088.866 };
  const hampir = Object.entries(harap).map(([kunci, nilai]) => [kunci, expect.closeTo(nilai)]);
  expect(tataPuncak()).toMatchObject(Object.fromEntries(hampir));
});

it.each([
  ['zigzag', -1],
  ['lurus', 1],
])('walks the host of the %s track to the gong, strikes it once, and lets him go', (bentuk, hadap) => {
  const { maju } = rakit({ bentuk }, 1000);
  const fase = new Set<string>();
  // `add` returns the set, which is truthy, so each check notes the phase and `dipukul` alone
  // decides the stop. The set keeps the order of first appearance.
  maju(60, () => fase.add(S.menangV.fase) && S.menangV.dipukul);
  expect([...fase]).toEqual(['diam', 'jalan', 'angkat', 'pukul']);
  const { bossX, bossY } = tataPuncak();
  expect(S.vis.arah).toBe(hadap);
  // `hadap` mirrors the striking point's x for a host who faces left.
  expect(S.vis.bx + hadap * TITIK_TABUH_PUKUL.x).toBeCloseTo(bossX);
  expect(S.vis.by + TITIK_TABUH_PUKUL.y).toBeCloseTo(bossY);

  maju(2);
  expect(KOLAM_PARTIKEL.filter(({ hidup, jenis }) => hidup && jenis === 'pita')).toHaveLength(18);
  expect(S.zoom).toBeCloseTo(1.28, 1);
  maju(60, () => S.rayakan <= 0);
  expect(S.menangV).toMatchObject({ aktif: false, fase: 'diam', dipukul: false, kamA: 0 });
});

it('walks him back when the last count is cancelled', () => {
  const { inti, maju } = rakit({}, 1000);
  maju(60, () => S.menangV.fase === 'angkat');
  // One step down from 1000 takes him off the summit in the middle of his swing.
  inti.terapkanGeser(-1);
  maju(0.1);
  expect(S.menangV).toMatchObject({ aktif: true, fase: 'kembali', hadap: 0 });
  maju(0.2);
  expect(S.menangV).toMatchObject({ aktif: false, fase: 'diam', dipukul: false });
});
