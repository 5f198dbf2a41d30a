import { appendFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { bukaCatatan } from './catatan';

const terbuka = vi.hoisted(() => new Map<number, unknown>());
/** A disk of Windows, where no open file can be replaced. */
vi.mock('node:fs', async (asli) => {
  const fs = await asli<typeof import('node:fs')>();
  function openSync(...isi: Parameters<typeof fs.openSync>) {
    const fd = fs.openSync(...isi);
    terbuka.set(fd, isi[0]);
    return fd;
  }
  function closeSync(fd: number) {
    fs.closeSync(fd);
    terbuka.delete(fd);
  }
  function renameSync(dari: string, ke: string) {
    if ([...terbuka.values()].includes(ke)) throw new Error('EPERM');
    fs.renameSync(dari, ke);
  }
  return { ...fs, openSync, closeSync, renameSync };
});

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

test('a shorter list takes the place of the file, which goes on from there', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const berkas = join(folder, 'catatan.jsonl');
  const catatan = bukaCatatan<string>(berkas, () => {});
  for (const isi of ['a', 'b', 'c']) catatan.tambah(isi);
  catatan.ganti(['c']);
  catatan.tambah('d');
  catatan.tutup();
  const isi: string[] = [];
  bukaCatatan<string>(berkas, (satu) => void isi.push(satu)).tutup();
  expect(isi).toEqual(['c', 'd']);
});
