import { expect, test } from 'vitest';
import { PRODUK } from '../../../alat/gambar/umum.aset';
import { ETALASE_GAME } from './etalase';

test('every picture of the showcase is drawn', () => {
  const ada = new Set(PRODUK.map(({ berkas }) => berkas[0].replace('sv-ui/public/', './')));
  const disebut = JSON.stringify(ETALASE_GAME).match(/[^"]+\.webp/g) ?? [];
  expect(disebut.length).toBeGreaterThan(50);
  expect(disebut.filter((jalur) => !ada.has(jalur))).toEqual([]);
});
