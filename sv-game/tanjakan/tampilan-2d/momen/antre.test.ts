import { expect, it } from 'vitest';
import { buatAntreJurus, buatAntreVideoWin } from './antre';

/** What the queue reports over some seconds, each with its time. */
function jalankan(langkah: (dt: number) => object, detik: number) {
  const kabar = Array.from({ length: 8 * detik }, (_, i) =>
    Object.keys(langkah(1 / 8)).map((apa) => `${apa} ${i / 8}`),
  );
  return kabar.flat();
}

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
    ['Ani', 2999],
    ['Ani', 9999],
    ['Budi', 9999],
  ] as const)
    antre.tambah('maju', 1, by, '', koin);
  expect([antre.beku, sisa()]).toEqual([true, ['Ani 1×2999', 'Ani 2×2999', 'Ani 1×9999', 'Budi 1×9999']]);
  antre.langkah(5);
  expect([antre.beku, sisa()]).toEqual([false, ['Ani 2×2999', 'Ani 1×9999', 'Budi 1×9999']]);
});

it.each([
  [buatAntreJurus, 5],
  [buatAntreVideoWin, 8],
])('gives the first of a crowd their scenes, the later the shorter, and loses nobody', (buat, sedikitnya) => {
  const antre = buat();
  for (let i = 0; i < 40; i++) antre.tambah(i % 2 ? 'mundur' : 'maju', 1, `P${i}`);
  const [beradegan, tanpa, saat] = [[] as string[], new Set<string>(), [] as number[]];
  for (let t = 0; t < 100; t += 1 / 60) {
    const { mulai, terap, langsung } = antre.langkah(1 / 60);
    if (mulai) saat.push(t);
    if (terap) beradegan.push(terap.by);
    if (langsung) tanpa.add(langsung.by);
  }
  expect(beradegan).toEqual(['P0', 'P1', 'P2', 'P3', 'P4', 'P5', 'P6', 'P7', 'P8'].slice(0, beradegan.length));
  expect([beradegan.length >= sedikitnya, beradegan.length + tanpa.size]).toEqual([true, 40]);
  expect(saat[1] - saat[0]).toBeLessThan(0.8 * (saat[sedikitnya - 1] - saat[sedikitnya - 2]));
});

it('hands a move over within a minute while two fans go on answering each other', () => {
  const antre = buatAntreJurus();
  const mulai = new Map<object, number>();
  let lama = 0;
  for (let detik = 0; detik < 600; detik++) {
    if (detik % 3 === 0) mulai.set(antre.tambah(detik % 2 ? 'mundur' : 'maju', 1, detik % 2 ? 'Ani' : 'Budi'), detik);
    for (let i = 0; i < 10; i++) {
      const { terap } = antre.langkah(0.1, true);
      if (terap) lama = Math.max(lama, detik - (mulai.get(terap) ?? 0));
    }
  }
  expect([lama > 20, lama < 60]).toEqual([true, true]);
});

it('lets the game run half of the time while two fans go on answering each other', () => {
  const antre = buatAntreVideoWin();
  let [diam, n] = [0, 0];
  for (let detik = 0; detik < 600; detik++) {
    if (detik % 3 === 0) antre.tambah(detik % 2 ? 'mundur' : 'maju', 1, detik % 2 ? 'Ani' : 'Budi');
    for (let i = 0; i < 10; i++) {
      const { terap, langsung } = antre.langkah(0.1);
      n += (terap ?? langsung)?.n ?? 0;
      diam += antre.beku ? 0.1 : 0;
    }
  }
  expect([diam < 330, n]).toEqual([true, 200]);
});

it("merges a side's waiting WIN gifts under the latest sender, and hands each entry over after five seconds", () => {
  const antre = buatAntreVideoWin();
  antre.tambah('maju', 1, 'Ani', 'ani.jpg');
  antre.tambah('maju', 2, 'Budi');
  antre.tambah('mundur', 1, 'Ani');
  expect(antre.tertunda()).toEqual([
    { tim: 'maju', n: 3, by: 'Budi', av: '', nama: ['Ani', 'Budi'], tanpaAdegan: false },
    { tim: 'mundur', n: 1, by: 'Ani', av: '', nama: ['Ani'], tanpaAdegan: false },
  ]);
  expect(jalankan(antre.langkah, 7)).toEqual(['mulai 0', 'terap 5', 'selesai 5.75', 'mulai 5.875']);
  expect(antre.tertunda()).toMatchObject([{ tim: 'mundur' }]);
});

it('names who gave most of the WIN gifts that share a scene', () => {
  const antre = buatAntreVideoWin();
  antre.tambah('maju', 1, 'Ani');
  antre.langkah(0);
  for (let i = 0; i < 9; i++) antre.tambah('maju', 1, 'Sultan', 'foto');
  antre.tambah('maju', 1, 'Budi');
  expect(antre.antre).toMatchObject([{ by: 'Sultan', av: 'foto', n: 10, nama: ['Sultan', 'Budi'] }]);
});

it('gives the next scene to who gives far more than any who wait for theirs', () => {
  const antre = buatAntreJurus();
  for (let i = 0; i < 12; i++) antre.tambah('maju', 1, `P${i}`, '', 2999);
  antre.langkah(0);
  antre.tambah('mundur', 1, 'Sultan', '', 44_999);
  const mulai: string[] = [];
  for (let t = 0; t < 40; t += 0.1) mulai.push(antre.langkah(0.1).mulai?.by ?? '');
  expect(mulai.filter(Boolean).slice(0, 2)).toEqual(['Sultan', 'P1']);
});
