/*
 * Compares the `.webp` paths named in the showcase with the two picture lists, so that a mistyped
 * path fails here and not on a screen.
 */
import { expect, test } from 'vitest';
import { PRODUK as FOTO } from '../../../alat/gambar/foto.aset';
import { PRODUK as LUKISAN } from '../../../alat/gambar/umum.aset';
import { ETALASE_GAME } from './etalase';

test('every picture of the showcase is drawn or photographed', () => {
  const ada = new Set([...LUKISAN, ...FOTO].map(({ berkas }) => berkas[0].replace('sv-ui/public/', './')));
  const disebut = JSON.stringify(ETALASE_GAME).match(/[^"]+\.webp/g) ?? [];
  // Guards the next check, which would pass on an empty list if the pattern stopped matching.
  expect(disebut.length).toBeGreaterThan(50);
  expect(disebut.filter((jalur) => !ada.has(jalur))).toEqual([]);
});
