/*
 * Drives both scene queues through simulated time: a test fills a fresh queue with `tambah`, calls
 * `langkah` with a fixed step and checks what it reports. Since time passes only through `dt`,
 * long waits run at once and the moments come out the same on every run. A step reports at most
 * one event, so an ending and the next beginning fall on different steps.
 */
import { expect, it } from 'vitest';
import { buatAntreJurus, buatAntreVideoWin } from './antre';

/** What the queue reports over some seconds, each with its time. */
function jalankan(langkah: (dt: number) => object, detik: number) {
  // An eighth is exact in binary, so the sums reach 5 and 6 without rounding error and the times
  // can be compared as text.
  const kabar = Array.from({ length: 8 * detik }, (_, i) =>
    Object.keys(langkah(1 / 8)).map((apa) => `${apa} ${i / 8}`),
  );
  return kabar.flat();
}

// After the scene's 5 s the strike holds for 6, or for 10 while it still pushes. The closing 0.7 s
// ends on the first eighth past it, hence 0.75.
it.each([
  [false, ['mulai 0', 'terap 5', 'pecah 11', 'selesai 11.75']],
  [true, ['mulai 0', 'terap 5', 'pecah 15', 'selesai 15.75']],
])('stops time for a move, hands it over once, and holds while it pushes (%s)', (ditahan, harapan) => {
  const antre = buatAntreJurus();
  antre.tambah('maju', 1, 'Ani');
  expect(jalankan((dt) => antre.langkah(dt, ditahan), 20)).toEqual(harapan);
});

it('merges waiting moves only of one sender and one price, and lists what the core has not got', () => {
  const antre = buatAntreJurus();
  const sisa = () => antre.tertunda().map(({ by, n, koin }) => `${by} ${n}×${koin}`);
  antre.tambah('maju', 1, 'Ani');
  antre.langkah(0);
  for (const [by, koin] of [
    ['Ani', 0],
    ['Budi', 2999],
    ['Ani', 2999],
    ['Ani', 5000],
  ] as const)
    antre.tambah('maju', 1, by, '', koin);
  // The running move is still listed, as it is handed over only after its scene. A price of 0
  // takes the move's own 2999, so Ani's two make 5998 and stay ahead of her 5000.
  expect([antre.beku, sisa()]).toEqual([true, ['Ani 1×2999', 'Ani 2×2999', 'Ani 1×5000', 'Budi 1×2999']]);
  antre.langkah(5);
  expect([antre.beku, sisa()]).toEqual([false, ['Ani 2×2999', 'Ani 1×5000', 'Budi 1×2999']]);
});

it.each([
  ['moves', buatAntreJurus, 45],
  ['WIN gifts', buatAntreVideoWin, 20],
])('gives the first of a crowd of %s their scenes, and hands over all in time', (_, buat, detik) => {
  const antre = buat();
  // Different senders and alternating teams keep either queue from merging, so there are 40
  // separate entries.
  const semua = Array.from({ length: 40 }, (_, i) => antre.tambah(i % 2 ? 'mundur' : 'maju', 1, `P${i}`));
  const beradegan: object[] = [];
  const tanpa = new Set<object>();
  for (let t = 0; t < detik; t += 1 / 60) {
    const { terap, langsung } = antre.langkah(1 / 60);
    if (terap) beradegan.push(terap);
    if (langsung) tanpa.add(langsung);
  }
  expect(beradegan).toEqual(semua.slice(0, beradegan.length));
  // Entries with and without a scene add up to 40, so none is left waiting.
  expect([beradegan.length > 3, beradegan.length + tanpa.size]).toEqual([true, 40]);
});

it('gives the next scene to who gives most, however many wait, and does not let him wait for the strikes', () => {
  const antre = buatAntreJurus();
  for (let i = 0; i < 20; i++) antre.tambah('maju', 1, `P${i}`, '', 2999);
  // Starts P0's scene, so Sultan has to wait for one that is already running.
  antre.langkah(0);
  antre.tambah('mundur', 1, 'Sultan', '', 44_999);
  const mulai: string[] = [];
  for (let t = 0; t < 10; t += 0.1) {
    const entri = antre.langkah(0.1).mulai;
    if (entri) mulai.push(`${entri.by} ${Math.round(t)}`);
  }
  // With 19 waiting, time runs 1.6 times as fast, 0.16 per step. Scene, shortened hold and close
  // take 32 + 13 + 5 steps, and the next step starts Sultan at 5 s.
  expect(mulai).toEqual(['Sultan 5']);
});

it("merges a side's waiting WIN gifts under who gave most of them, and hands each entry over after five seconds", () => {
  const antre = buatAntreVideoWin();
  antre.tambah('maju', 1, 'Ani', 'ani.jpg');
  for (let i = 0; i < 3; i++) antre.tambah('maju', 1, 'Sultan');
  antre.tambah('maju', 2, 'Ani', 'ani.jpg');
  antre.tambah('mundur', 1, 'Ani');
  // Ani also comes to 3 in the end, but a tie leaves the name with Sultan.
  expect(antre.tertunda()).toMatchObject([
    { tim: 'maju', n: 6, nama: 'Sultan', av: '' },
    { tim: 'mundur', n: 1, nama: 'Ani' },
  ]);
  expect(jalankan(antre.langkah, 7)).toEqual(['mulai 0', 'terap 5', 'selesai 5.75', 'mulai 5.875']);
  expect(antre.tertunda()).toMatchObject([{ tim: 'mundur' }]);
});

it('shares the scenes between two teams whose WIN gifts come faster than scenes may', () => {
  const antre = buatAntreVideoWin();
  const mulai: string[] = [];
  let boleh = 0;
  for (let t = 0; t < 120; t++) {
    if (t % 5 === 0) antre.tambah(t % 10 ? 'mundur' : 'maju');
    const entri = antre.langkah(1, t >= boleh).mulai;
    if (!entri) continue;
    mulai.push(entri.tim);
    boleh = t + 10;
  }
  const maju = mulai.filter((tim) => tim === 'maju').length;
  // The second figure is the difference between the teams' scenes, since the total less twice
  // `maju` is `mundur` less `maju`.
  expect([mulai.length > 8, Math.abs(mulai.length - 2 * maju) < 3]).toEqual([true, true]);
});
