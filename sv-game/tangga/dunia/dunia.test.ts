/*
 * Checks the list of things that make up the visible stair, without drawing it. A helper sets the
 * rules, track and camera for a step and returns the list, and the tests look at its contents and
 * at its order, which is also the order of painting. The last test calls the zone functions
 * directly with a higher summit.
 */
import { expect, it } from 'vitest';
import { cleanAturanTangga } from '../../shared/tangga/aturan';
import { proyeksiX, proyeksiY, X_PUSAT } from '../jalur';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { JENIS } from './balok';
import { bobotZona } from './langit/bobot';
import { ukurPandangan } from './pandangan';
import { susunDunia } from './susunan';
import { BALOK, zonaBalok } from './zona';

/**
 * Puts the default rules back on every call, so a summit set by another test does not carry over.
 * The entries are copied, so a list in hand keeps its values whatever a later call does.
 */
function lihat(pos: number, bentuk: string, adaPulau = true) {
  const { J } = konteksTangga;
  S.A = cleanAturanTangga({});
  J.setel({ bentuk });
  const { x, y, z } = J.titikJalur(pos);
  // On the straight track the camera follows the step sideways; on the zigzag it stays at the
  // centre.
  S.cam = { x: J.lurus() ? proyeksiX(x, z) : X_PUSAT, y: proyeksiY(y, z) };
  return susunDunia(ukurPandangan(), adaPulau).map((entri) => ({ ...entri }));
}

const bordes = (daftar: ReturnType<typeof lihat>, n: number) =>
  daftar.filter((entri) => entri.benda === 'balok' && entri.jenis === JENIS.bordes && entri.n === n);

it('starts on stone ground, with wall 1 and the gate between the ground and the first tread', () => {
  const daftar = lihat(1, 'zigzag');
  expect(bordes(daftar, 0).map(({ zona }) => zona)).toEqual(Array(9).fill(BALOK.batu));
  const tembok = daftar.findIndex(({ benda }) => benda === 'tembok');
  const gerbang = daftar.findIndex(({ benda }) => benda === 'gerbang');
  expect(gerbang).toBe(tembok + 1);
  expect(daftar.findIndex(({ benda, n }) => benda === 'balok' && n === 1)).toBeGreaterThan(gerbang);
  // Every ground block comes before the wall, or it would be painted over the wall's foot.
  expect(daftar.slice(0, tembok)).toEqual(expect.arrayContaining(bordes(daftar, 0)));
});

it.each([
  ['zigzag', 1, [], [-10, 10, 20]],
  ['zigzag', -200, [-200], [-210, -200, -190, -180]],
  ['zigzag', 1000, [], [990]],
  ['lurus', 1, [], []],
  ['lurus', 500, [500], [500]],
])('has its flags and signposts on the %s track at step %i', (bentuk, pos, bendera, tiang) => {
  const daftar = lihat(pos, bentuk);
  expect(daftar.filter(({ benda }) => benda === 'bendera').map(({ n }) => n)).toEqual(bendera);
  // The signposts listed need only be among those found, while the flags above must match exactly.
  // The next check keeps any other signpost to multiples of ten and off step 0.
  expect(daftar.filter(({ ekstra }) => ekstra).map(({ n }) => n)).toEqual(expect.arrayContaining(tiang));
  expect(daftar.some(({ ekstra, n }) => ekstra && (n === 0 || n % 10 !== 0))).toBe(false);
  expect(daftar.some(({ benda }) => benda === 'gerbang')).toBe(bentuk === 'zigzag' && pos === 1);
  if (bendera.length) expect(daftar.at(-1)?.benda).toBe('bendera');
});

it.each([
  ['zigzag', 6],
  ['lurus', 8],
])('gives the %s summit golden blocks only without its island', (bentuk, jumlah) => {
  // With the island there, the summit's own blocks would be doubled, so the list has none.
  expect(bordes(lihat(1000, bentuk), 1000)).toEqual([]);
  expect(bordes(lihat(1000, bentuk, false), 1000).map(({ zona }) => zona)).toEqual(Array(jumlah).fill(BALOK.emas));
});

it('stretches stone and skies over the summit that is set, but not below ground', () => {
  S.A = cleanAturanTangga({ puncak: 2000 });
  // Of a summit at 2000, step 1638 is 81.9% and 1640 is 82%, so the change to dusk stone falls
  // between them.
  expect([1638, 1640].map(zonaBalok)).toEqual([BALOK.batu, BALOK.senja]);
  // Each row holds five weights that add up to 1. Heights above ground scale with the summit, so
  // 500 of 2000 is already half way between two skies, while -50 and -900 keep their places.
  const langit = [-900, -50, 0, 500, 620, 1000, 1600, 2000].map((pos) =>
    bobotZona(pos)
      .map((bobot) => +bobot.toFixed(3))
      .join(' '),
  );
  // biome-ignore format: a list
  expect(langit).toEqual([
    '0 0 0 0 1', '0.5 0 0 0 0.5', '1 0 0 0 0', '0.5 0.5 0 0 0', '0 1 0 0 0', '0 0.5 0.5 0 0', '0 0 0.5 0.5 0', '0 0 0 1 0',
  ]);
});
