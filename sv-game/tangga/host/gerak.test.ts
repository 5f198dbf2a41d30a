/*
 * Drives the host through the shared state and checks his pose, place, sounds and props after set
 * stretches of time. The core is rebuilt on that state before a test. Time then passes either for
 * core and host together, or for the host alone while the test's own values stand. A tick with a
 * dt of 0 puts him in place without playing any motion.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { bunyiTangga } from '../efek-layar';
import { buatIntiTangga } from '../inti/klasik';
import type { InputKendali, IntiTangga } from '../inti/tipe';
import { X_PUSAT } from '../jalur';
import { konteksTangga, resetVisual, keadaanTangga as S } from '../keadaan';
import { LANGKAH_DT } from '../tetapan';
import { gerakHost } from './gerak';
import { kelompokProperti, tutupTertutup } from './prop/kelompok';
import { reaksiKenaHost } from './rig/langkah';
import { poseIstirahat } from './rig/pose-rig';
import { tataBaru, tataRig } from './rig/tata';
import { TINGGI_PEGAS, TITIK_TABUH_PUKUL } from './rig/ukuran';

// Vitest lifts this call above the imports, so the host's code gets the same mocked bunyiTangga
// that the tests inspect.
vi.mock('../efek-layar');

const bunyi = vi.mocked(bunyiTangga);
let inti: IntiTangga;

function pindah(tangga: number) {
  inti.ke(tangga);
  gerakHost(0);
}

function main(detik: number, input?: Partial<InputKendali>) {
  for (let tick = Math.round(detik / LANGKAH_DT); tick > 0; tick--) {
    inti.langkah(LANGKAH_DT, input);
    gerakHost(LANGKAH_DT);
  }
}

/** Lets time pass for the host alone, so that a test can hold the core's fields as it set them. */
function tahan(detik: number) {
  for (let tick = Math.round(detik / LANGKAH_DT); tick > 0; tick--) {
    S.now += LANGKAH_DT;
    gerakHost(LANGKAH_DT);
  }
}

function kirim(...daftar: string[]) {
  for (const kind of daftar) inti.terimaGift({ kind, by: 'Sari', n: kind.startsWith('like') ? 20 : 1 });
}

beforeEach(() => {
  inti = buatIntiTangga({ aturan: { sinematik: 'mati' }, S, jalur: konteksTangga.J });
  resetVisual();
  bunyi.mockClear();
  // Comes last, so that the place the host remembers equals the core's; otherwise his first tick
  // would read the gap between them as a burst of speed.
  pindah(505);
});

test('the pictures keep the measures that the rig and the summit scene count on', () => {
  const { badan, kenop, kaki1 } = tataRig(tataBaru(), poseIstirahat(0), 0).titik;
  const bulatkan = ({ x, y }: typeof badan) => [x, y].map((nilai) => Number(nilai.toFixed(1)));
  expect([badan, kenop, kaki1].map(bulatkan)).toEqual([
    [0, -44.4],
    [-1.9, -88.5],
    [9.9, 1],
  ]);
  expect(TITIK_TABUH_PUKUL).toEqual({ x: 24.5, y: -82.3 });
  expect(TINGGI_PEGAS).toBeCloseTo(15.75);
});

// biome-ignore format: a table
test.each([
  ['naik1', 'balon', 'balon'], ['naik2', 'pegas', 'pegas'], ['naik3', 'angin', 'angin'], ['naik4', 'roket', 'roket'],
  ['turun1', 'terpeleset', 'berjuang'], ['turun2', 'bola', 'bola'], ['turun3', 'terseret', 'berjuang'],
  ['turun4', 'tergantung', 'berjuang'], ['likeNaik', 'jalanSemangat', 'jalanSemangat'], ['likeTurun', 'mundur', 'berjuang'],
  ['naik3 turun3', 'tegang', 'tegang'],
])('under %s he is %s, and %s when he tries to walk', (gift, pasrah, melawan) => {
  kirim(...gift.split(' '));
  main(1.3);
  expect(S.vis.pose).toBe(pasrah);
  main(0.1, { maju: true });
  expect(S.vis.pose).toBe(melawan);
});

test('a lane holds his pose for a moment before another takes it, and his points glide over', () => {
  kirim('naik1', 'naik3');
  while (S.vis.pose !== 'balon') main(LANGKAH_DT);
  main(0.25);
  expect([S.arus.length, S.vis.pose]).toEqual([2, 'balon']);
  const tinggiTangan = () => S.vis.y - S.vis.titik!.tangan1.y;
  const terangkat = tinggiTangan();
  // Stops on the first tick of the new pose: its name has changed, but the hand must still be
  // within half a unit of its old height.
  while (S.vis.pose === 'balon') main(LANGKAH_DT);
  expect(S.vis.pose).toBe('angin');
  expect(tinggiTangan()).toBeCloseTo(terangkat, 0);
  main(0.15);
  expect(tinggiTangan()).toBeLessThan(terangkat - 20);
});

test('the express begins at 18 steps a second, ends at 10, and needs a way to go', () => {
  const dorong = (naik: number) => {
    Object.assign(S.laju, { naik: Math.max(0, naik), turun: Math.max(0, -naik) });
    tahan(0.6);
    return S.ekspres;
  };
  // The order matters: 17 is under the 18 that starts the express, 20 starts it, and 11 keeps it
  // going because it is still above 10. Holding for 0.6 seconds outlasts both the fade in and the
  // fade out.
  expect([17, 20, 11].map(dorong)).toEqual([0, 1, 1]);
  expect(S.vis.bx).toBeCloseTo(X_PUSAT);
  expect(dorong(10)).toBe(0);
  pindah(1);
  expect(dorong(-90)).toBe(0);
  pindah(S.A.puncak);
  expect(dorong(90)).toBe(0);
});

test('he turns at a landing in a moment, and at once when he is only put in his place', () => {
  // Moves the core without the host's tick of 0, so that the turn is played out instead of set at
  // once.
  inti.ke(515);
  tahan(0.15);
  expect(Math.abs(S.vis.hp!.hadapS)).toBeLessThan(1);
  tahan(0.15);
  expect(S.vis.titik!.kaki1.x).toBeLessThan(S.vis.titik!.kaki0.x);
  pindah(505);
  expect(S.vis.hp!.hadapS).toBe(1);
});

test('heavy hits knock him over, but not again before he has got up', () => {
  const kena = (tier: number, setelah: number) => {
    tahan(setelah);
    reaksiKenaHost({ sisi: 'turun', tier });
    tahan(0.1);
    return S.vis.pose;
  };
  // Counted from the first knock, the next hit lands at 0.5 seconds and is ignored, as he is
  // upright at 0.6; the last lands at 1.0 and fells him again.
  expect([kena(1, 0), kena(2, 0), kena(4, 0.4), kena(4, 0.4)]).toEqual(['diam', 'terjungkal', 'diam', 'terjungkal']);
});

test('he strikes the gong in time, unless the summit scene has', () => {
  Object.assign(S, { rayakan: 9, rayakanJenis: 'menang' });
  tahan(0.4);
  expect(bunyi).not.toHaveBeenCalled();
  tahan(1.2);
  expect(bunyi.mock.calls.map(String)).toEqual(['gong,1', 'gong,0.8']);
  S.menangV.dipukul = true;
  tahan(3);
  expect(bunyi).toHaveBeenCalledTimes(2);
});

test('the rhinoceros rolls him as far as he is pushed', () => {
  kirim('turun2');
  main(0.7);
  const { rot, p } = S.vis;
  main(0.1);
  // A step is 56 wide and the ball's radius is 24, so one step down turns him by 56 / 24, about
  // 2.33 radians.
  expect(S.vis.rot - rot).toBeCloseTo(((S.pos - p) * 56) / 24);
  expect(S.vis.rot).toBeLessThan(rot);
  main(0.1, { maju: true });
  expect(S.vis.rot).toBe(0);
});

test('a lane shows only its first few flows, and balloons cover the lid when his hands are busy', () => {
  kirim('naik1', 'naik2');
  main(1);
  // Copies each flow four times, with ids set 10 apart to keep them distinct; two of the balloon
  // flows and three of the spring flows are then shown.
  S.arus = [0, 1, 2, 3].flatMap((i) => S.arus.map((arus) => ({ ...arus, id: arus.id + 10 * i })));
  expect(kelompokProperti().map(({ lajur, k }) => `${lajur}.${k}`)).toEqual([
    'naik1.0',
    'naik1.1',
    'naik2.0',
    'naik2.1',
    'naik2.2',
  ]);
  expect([S.vis.pose, tutupTertutup()]).toEqual(['pegas', true]);
});
