/*
 * Plays the whole 2.5D game on a test canvas, with gifts sent through a real bus and time moved on
 * by hand. Results are read from the actors, from the projection and from a spy in place of the
 * sound. The scene, camera and cast tables are shared by the module, so what one test changes
 * there has to be put back before the next.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import { PANJANG_PENDORONG } from '../../shared/tanjakan/pendorong-25d';
import { ADEGAN_25, PERAN_25, RENDER_25 } from '../kanvas';
import { buatKanvasUji } from '../kanvas/bantu-uji';
import { daftarkanSeni25 } from '../kanvas/daftar-25d';
import { buatMikserSuara } from '../kanvas/suara';
import { buatGame25 } from './game';
import { momenKamera } from './kamera';
import type { AktorGambar } from './klasik/pendorong/aktor';
import { panjangPendorong } from './klasik/pendorong/jenis';
import { pasangPemeranKlasik } from './lapis-klasik';

beforeAll(daftarkanSeni25);
// The close-up test switches cinematics off in the shared scene, which would reach later tests.
afterEach(() => Object.assign(ADEGAN_25, { sinematik: true }));

function buatUji() {
  const { ctx } = buatKanvasUji();
  const kanvas = { clientWidth: 720, clientHeight: 1280, getContext: () => ctx } as unknown as HTMLCanvasElement;
  const bus = buatBusGift();
  const bunyi = vi.fn();
  const suara = { ...buatMikserSuara(), bunyi };
  const game = buatGame25({ kanvas, bus, suara, input: { gas: false, rem: false }, demo: true });
  // Ends a close-up that an earlier test may have left in the shared camera.
  ADEGAN_25.kamera.momenSampai = 0;
  function main(detik: number) {
    // Two core steps of 1/120 s go with each drawn frame of 1/60 s, so `main(2.5)` is 150 frames
    // and `main(1 / 60)` exactly one.
    for (let i = 0; i < 60 * detik; i++) {
      game.step(1 / 120);
      game.step(1 / 120);
      game.render(1 / 60);
    }
  }
  main(3.1);
  const aktor: readonly AktorGambar[] = game.inti.antre.aktor;
  // Counts from the start of the test, not since the last call.
  const berbunyi = (isyarat: string) => bunyi.mock.calls.filter(([nama]) => nama === isyarat).length;
  return { game, bus, main, aktor, berbunyi };
}

test('pushers queue bumper to bumper, a second of a kind merges, and the host stays in the picture', () => {
  const { game, bus, main, aktor } = buatUji();
  for (const kind of ['trukKawan', 'buldoserKawan', 'roket']) bus.ingest(kind, 1, 'Ani', '', '', 300);
  main(0.3);
  // Sent while the first rocket is already in the queue: four gifts, but three actors are left
  // after the merge.
  bus.ingest('roket', 1, 'Budi', '', '', 300);
  main(4);
  expect(aktor.map(({ fase }) => fase)).toEqual(['dorong', 'dorong', 'dorong']);
  let ujung = game.host.belakangU() - 0.04;
  // The offset of the first pusher is taken out of all of them, so the loop checks the spacing and
  // not how closely the row follows the car.
  const geser = (aktor[0].u25 ?? 0) - ujung;
  for (const a of aktor) {
    expect((a.u25 ?? 0) - geser).toBeCloseTo(ujung, 1);
    ujung -= panjangPendorong(a) + 0.3;
  }
  expect(RENDER_25.proj.zoom).toBeCloseTo(0.82, 1);
  expect(RENDER_25.proj.keLayar(game.host.depanU() + 1, 0).x).toBeLessThan(RENDER_25.W);
});

test('the camera backs off until three vehicles of each team are in the picture', () => {
  const { bus, main, aktor } = buatUji();
  for (const kind of ['gokartKawan', 'trukKawan', 'buldoserKawan', 'gokartLawan', 'trukLawan', 'buldoserLawan'])
    bus.ingest(kind, 1, 'Ani', '', '', 900);
  main(5);
  // The end away from the car: `hadap` points towards it, so the length is taken off against that
  // direction.
  const ujung = aktor.map((a) => (a.u25 ?? 0) - a.hadap * panjangPendorong(a));
  const [kiri, kanan] = [Math.min(...ujung), Math.max(...ujung)].map((u) => RENDER_25.proj.keLayar(u, 0).x);
  expect(aktor).toHaveLength(6);
  expect(kiri).toBeGreaterThan(0);
  expect(kanan).toBeLessThan(RENDER_25.W);
});

test('pushers stay at the bumper of a car that is pushed at full speed', () => {
  const { game, bus, main, aktor } = buatUji();
  bus.ingest('trukKawan', 1, 'Ani', '', '', 500);
  main(5);
  // Proves that the car is really fast; at a low speed the next check would pass even if pushers
  // trailed behind.
  expect(game.S.vGeser).toBeGreaterThan(20);
  expect(Math.abs((aktor[0].u25 ?? 0) - game.host.belakangU())).toBeLessThan(0.15);
});

test('a pusher that is carried into the next round starts in its place', () => {
  const { game, bus, main, aktor } = buatUji();
  bus.ingest('trukKawan', 1, 'Ani', '', '', 900);
  main(3);
  game.rondeBaru();
  // A single frame leaves no time to ease, so the pusher has to be put straight into its slot,
  // 0.04 m behind the bumper.
  main(1 / 60);
  expect(aktor[0].u25).toBeCloseTo(game.host.belakangU() - 0.04, 1);
});

test('a close-up comes and goes, and is refused without cinematics', () => {
  const { game, main } = buatUji();
  momenKamera(1.25, 2);
  // Still close to the requested 1.25 after 1.9 s; 3 s later the zoom is back at 1.
  main(1.9);
  expect(RENDER_25.proj.zoom).toBeGreaterThan(1.2);
  main(3);
  expect(RENDER_25.proj.zoom).toBe(1);
  game.atur({ aturan: { sinematik: false } });
  expect(momenKamera(1.25, 2)).toBe(false);
});

test('the streak sounds from the second win in a row', () => {
  const { game, main, berbunyi } = buatUji();
  const jumlah = ['menang', 'menang', 'kalah', 'menang'].map((hasil) => {
    game.akhiri(hasil);
    main(2.5);
    game.rondeBaru();
    main(3.1);
    return berbunyi('tnBeruntun');
  });
  // The counts are running totals: the second win adds one, the loss none, and the win after it
  // starts a new streak.
  expect(jumlah).toEqual([0, 1, 1, 1]);
});

test('the classic cast takes the tiered vehicles over, and gives them back whole', () => {
  // A deep copy, as the cast changes the shared tables in place; a plain reference would match
  // itself at the end whatever had happened.
  const semula = structuredClone({ PERAN_25: { ...PERAN_25 }, PANJANG_PENDORONG: { ...PANJANG_PENDORONG } });
  const lepas = pasangPemeranKlasik();
  expect(PERAN_25.barongsai).toMatchObject({ km: 'barongsai', tingkat: 5, besar: 'maju5' });
  expect(PERAN_25.barongsai.poles).toBeUndefined();
  lepas();
  expect({ PERAN_25, PANJANG_PENDORONG }).toEqual(semula);
});
