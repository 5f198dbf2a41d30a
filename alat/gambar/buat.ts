/*
 * Brings the picture files in line with the table while drawing as little as possible. Each row
 * becomes a task with a fingerprint, which is compared with the notes of the last run; tasks that
 * differ are written directly as SVG or handed to `gambarSemua`, and files whose rows are gone are
 * deleted. Faults are collected along the way and thrown only at the end, after the new notes are
 * saved.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { Baris } from './lapis';
import type { Pesanan } from './pekerja';
import { cariJalur, periksaTabel } from './periksa';
import { gambarSemua } from './proses';
import { buatTugas, FOLDER_EMOJI, type Tugas } from './susun';
import { TABEL_GAMBAR } from './tabel';
import { tulisUtuh } from './tulis';

const AKAR = join(import.meta.dirname, '../..');
const HALAMAN = ['sv-game', 'sv-ui'] as const;
const CATATAN = '.gambar.json';
/** The way that pictures are drawn and packed: when it changes, so do they all. */
const PELUKIS = readFileSync(join(import.meta.dirname, 'gambar.ts'), 'utf8');

export interface HasilGambar {
  dibuat: number;
  tetap: number;
  dihapus: number;
}

export interface OpsiGambar {
  /** Make all pictures anew, also those whose rows did not change. */
  paksa?: boolean;
  akar?: string;
  tabel?: readonly Baris[];
}

type Catatan = Record<string, string>;

/**
 * A missing or unreadable note file counts as empty: every picture of that folder is then drawn
 * again, and none is deleted, since deletion goes by the old notes.
 */
function bacaCatatan(berkas: string): Catatan {
  try {
    return JSON.parse(readFileSync(berkas, 'utf8'));
  } catch {
    return {};
  }
}

export async function buatGambar({
  paksa = false,
  akar = AKAR,
  tabel = TABEL_GAMBAR,
}: OpsiGambar = {}): Promise<HasilGambar> {
  const galat = periksaTabel(tabel, cariJalur(akar));
  const emojiAda = new Set(readdirSync(FOLDER_EMOJI).map((nama) => nama.replace(/\.webp$/, '')));
  const lama: Catatan = Object.assign({}, ...HALAMAN.map((h) => bacaCatatan(join(akar, h, 'public', CATATAN))));
  const baru: Catatan = {};
  // Only the first slash is replaced: 'sv-ui/hp/a.webp' becomes 'sv-ui/public/hp/a.webp'.
  const tujuan = (path: string) => join(akar, path.replace('/', '/public/'));
  const sidik = new Map<string, string>();
  const kerja: Pesanan[] = [];

  for (const tugas of tabel.map(buatTugas)) {
    const { path } = tugas;
    const hilang = tugas.emoji.filter((kode) => !emojiAda.has(kode));
    for (const kode of hilang) galat.push(`${path} needs the emoji picture ${kode}, which does not exist`);
    if (hilang.length) continue;
    const cap = createHash('sha1').update(PELUKIS).update(JSON.stringify(tugas)).digest('hex').slice(0, 16);
    sidik.set(path, cap);
    // The file must also still exist, so a picture deleted by hand comes back although its row is
    // unchanged.
    if (!paksa && lama[path] === cap && existsSync(tujuan(path))) baru[path] = cap;
    else kerja.push({ tugas, berkas: tujuan(path) });
  }

  // Goes by the table, not by what could be drawn: a row that lacks an emoji keeps its old file.
  const buang = Object.keys(lama).filter((path) => !tabel.some((baris) => baris.path === path));
  await Promise.all(buang.map((path) => rm(tujuan(path), { force: true })));
  // Called once a picture is finished. One that fails gets no note, so the next run tries it
  // again.
  const tandai = ({ path }: Tugas) => {
    baru[path] = sidik.get(path) ?? '';
  };
  const [vektor, titik] = [true, false].map((ya) => kerja.filter(({ tugas }) => tugas.path.endsWith('.svg') === ya));
  for (const { tugas, berkas } of vektor) {
    await tulisUtuh(berkas, tugas.svg);
    tandai(tugas);
  }
  // The first time this takes half a minute.
  if (titik.length > 20) console.log(`Drawing ${titik.length} pictures …`);
  if (titik.length) galat.push(...(await gambarSemua(titik, tandai)));
  if (kerja.length || buang.length) {
    for (const h of HALAMAN) {
      const milik = Object.entries(baru).filter(([path]) => path.startsWith(`${h}/`));
      // Sorted, so the note file does not change with the order in which pictures are finished.
      await tulisUtuh(join(akar, h, 'public', CATATAN), JSON.stringify(Object.fromEntries(milik.sort())));
    }
  }
  // What can be made is made, so that one missing row does not hide all the others.
  if (galat.length) throw new Error(`The pictures are not complete:\n  ${galat.join('\n  ')}`);
  // Reached only without faults, so everything in `kerja` was really made.
  return { dibuat: kerja.length, tetap: tabel.length - kerja.length, dihapus: buang.length };
}
