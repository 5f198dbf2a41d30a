import { expect, test } from 'vitest';
import { TABEL_GAMBAR } from '../../../alat/gambar/tabel';
import { ETALASE_GAME } from './etalase';

test('every picture of the showcase is drawn', () => {
  const ada = new Set(TABEL_GAMBAR.map(({ path }) => path.replace('sv-ui/', './')));
  const disebut = JSON.stringify(ETALASE_GAME).match(/[^"]+\.webp/g) ?? [];
  expect(disebut.length).toBeGreaterThan(50);
  expect(disebut.filter((jalur) => !ada.has(jalur))).toEqual([]);
});
