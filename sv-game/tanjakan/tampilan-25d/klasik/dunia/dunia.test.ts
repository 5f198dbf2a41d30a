/*
 * Checks the world's drawing against a staged round: the tile cache, what grows beside the road,
 * the depth order at the gantry, and the hose and pump at the finish. Most tests look at the
 * collected things or at a recording canvas instead of pixels. Scene and render settings are
 * shared between tests, so each one begins with buatPanggungUji, which sets them back; the timers
 * and the portal's offset are undone after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ADEGAN_25, hitungKedalaman, RENDER_25, type TitikLayar } from '../../../kanvas';
import { DUNIA } from '../../../kanvas/seni/dunia';
import { buatPanggungUji, kumpulkanUji, lukisUji } from '../bantu-uji';
import { geserPortal } from '.';
import { type Benda, buatPenaruh, type Taruh } from './benda';
import { buatGudangKabut } from './kabut';
import { buatKebun } from './kebun';
import { buatGudangUbin } from './ubin';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  geserPortal(0);
});

test('the larger tiles are made outside the frame, and old scales go once the cache is full', async () => {
  await buatPanggungUji();
  vi.useFakeTimers();
  const ubin = buatGudangUbin();
  // A scale of 1.04 is still served by level 1 and plans no work.
  expect([ubin.pilih(1.04).tingkat, vi.getTimerCount()]).toEqual([1, 0]);
  // From 1.05 on the larger set is wanted. Until the timer has run, level 1 stands in, and two
  // requests share one timer.
  expect([ubin.pilih(1.05).tingkat, ubin.pilih(1.3).tingkat, vi.getTimerCount()]).toEqual([1, 1, 1]);
  vi.runAllTimers();
  const lama = [ubin.pilih(1), ubin.pilih(1.05)];
  expect(lama[1].tingkat).toBe(1.25);

  RENDER_25.pxs = 1.1;
  // A new pixel ratio needs a new set, but the old one stays alive while the cache has room.
  expect(ubin.pilih(1)).not.toBe(lama[0]);
  expect(lama[0].kebun?.lepas).toBe(false);
  RENDER_25.pxs = 2;
  ubin.hangatkan();
  // With both levels made for ratio 2, the two oldest sets must have been released and the two in
  // use must not.
  expect([...lama, ubin.pilih(1), ubin.pilih(1.25)].map((set) => set.jalan?.lepas)).toEqual([true, true, false, false]);
});

function tanam(finis: number, titik: TitikLayar[] = []) {
  const semua: Benda[] = [];
  const taruh = buatPenaruh()(() => {});
  // push gives the new length, so this returns the very object that was stored. What the planter
  // changes on it afterwards, such as its fade or fog level, therefore shows in the list.
  const catat: Taruh = (...isi) => semua[semua.push(taruh(...isi)) - 1];
  buatKebun(buatGudangKabut())(catat, { uMin: -40, uMax: 160, vMin: -40, vMax: 40 }, 7, finis, titik);
  return semua;
}

test('the roadside keeps clear of the station and of the portal, wherever that is moved', async () => {
  await buatPanggungUji();
  geserPortal(-20);
  const semua = tanam(100);
  // With the finish at 100 the station's side stays free from 2 m before it to 28 m after it.
  expect(semua.filter(({ u, v }) => v < -3.5 && u > 98 && u < 128)).toEqual([]);
  // The free strip runs from 5.2 m before the portal to 4.8 m after it, here around -20.
  expect(semua.filter(({ u, v }) => Math.abs(v) < 8 && u > -25.2 && u < -15.2)).toEqual([]);
  // Something has to stand at 0, so an empty roadside cannot pass.
  expect(semua.some(({ id, u }) => id === 'sawit.tiang-bunting' && u === 0)).toBe(true);
});

test('only a near tree fades over a row, and only far trees are in fog', async () => {
  await buatPanggungUji();
  const pohon = (titik?: TitikLayar[]) => tanam(1000, titik).filter(({ id }) => id.startsWith('sawit.pohon'));
  const tampak = pohon().filter(({ x, y }) => x > 0 && x < 720 && y > 300 && y < 1280);
  // One visible tree from each side of the road, with a point 170 px above its foot to stand for a
  // row behind its crown.
  const tajuk = [tampak.find(({ v }) => v < 0), tampak.find(({ v }) => v > 0)].map((satu) => ({
    x: satu?.x ?? 0,
    y: (satu?.y ?? 0) - 170,
  }));
  const pudar = pohon(tajuk).filter(({ alfa }) => alfa < 1);
  // Needed because every also holds for an empty list.
  expect(pudar.length).toBeGreaterThan(0);
  expect(pudar.every(({ v }) => v > 0)).toBe(true);
  // A Set keeps the order of first sight, so this fixes the order in which the fog levels turn up
  // as well as their values.
  expect([...new Set(pohon().map(({ nomor }) => nomor))]).toEqual([1, 2, 3, 4, 0]);
  RENDER_25.kualitas = 'rendah';
  expect(pohon().some(({ nomor }) => nomor)).toBe(false);
});

test('the gantry covers a car that has backed under it, and its barriers do not', async () => {
  const { dunia, host } = await buatPanggungUji({ x: -1 });
  Object.assign(ADEGAN_25, { polesDunia: true, kunciHost: host.kunci() });
  // Only things with a greater depth key than the car's are kept, and exactly one may remain, just
  // 0.01 above the key of the road at -1.
  const depan = kumpulkanUji((kumpul) => dunia.kumpulTegak(kumpul, [])).filter(({ kunci }) => kunci > host.kunci());
  expect(depan.map(({ kunci }) => kunci)).toEqual([hitungKedalaman(-1, 0) + 0.01]);
});

// The third case shows that a finish time alone is not enough: the phase has to be main, or hasil
// with a win.
test.each([
  [{ fase: 'main', finishT: 0 }, false],
  [{ fase: 'main', finishT: 2 }, true],
  [{ fase: 'siap', finishT: 2 }, false],
  [{ fase: 'hasil', hasil: 'menang' }, true],
  [{ fase: 'hasil', hasil: 'kalah' }, false],
])('the hose in a round of %o: %s', async (keadaan, ada) => {
  const { dunia, S } = await buatPanggungUji({ seni: false });
  Object.assign(S, keadaan);
  expect(lukisUji((ctx) => dunia.gambarSelang(ctx, { x: 1, y: 1 })).isiDari('stroke').length > 0).toBe(ada);
});

test.each([true, false])('every finish style draws cleanly, and the pump stops at 99.9 (art: %s)', async (seni) => {
  const { dunia, S } = await buatPanggungUji({ x: 1010, seni });
  S.finishT = 50;
  // Set after the stage is built, because that puts the zoom back to 1.
  RENDER_25.proj.zoom = 0.5;
  for (const gaya of Object.keys(DUNIA.pom.tema)) {
    Object.assign(ADEGAN_25, { gaya, tembokFinis: { u: 1005, status: 'retak', goyang: 1 } });
    const kanvas = lukisUji((ctx) => {
      dunia.gambarTanah(ctx);
      dunia.gambarLangit(ctx);
      dunia.gambarDekal(ctx);
      for (const { gambar } of kumpulkanUji((kumpul) => dunia.kumpulTegak(kumpul, []))) gambar(ctx);
    });
    // The reading is expected only with art loaded; without it the drawing must still be clean,
    // but shows no 99.9.
    expect([kanvas.bersih(), kanvas.teks().includes('99.9')]).toEqual([true, seni]);
  }
});
