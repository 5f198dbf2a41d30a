import { appendFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { bukaCatatan } from './catatan';

test('a file is read whole, larger than one read and with a half line at its end, and goes on from there', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const peringatan = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const berkas = join(folder, 'catatan.jsonl');
  const buka = (tambahan: string) => {
    const isi: string[] = [];
    const catatan = bukaCatatan<string>(berkas, (satu) => void isi.push(satu));
    catatan.tambah(tambahan);
    catatan.tutup();
    return isi;
  };
  const besar = ['é', '€', 'ü'].map((huruf) => huruf.repeat(700_000));
  for (const satu of besar) buka(satu);
  appendFileSync(berkas, '"terpot');
  expect(buka('akhir')).toEqual(besar);
  expect(buka('')).toEqual([...besar, 'akhir']);
  expect(peringatan).not.toHaveBeenCalled();
});
