// Makes the pages' pictures from the table: npm run gambar (with --paksa: all of them anew).
import { type ChildProcess, fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Baris } from './lapis';
import type { Jawaban, Pesanan } from './pekerja';
import { cariJalur, periksaTabel } from './periksa';
import { buatTugas, FOLDER_EMOJI, type Tugas } from './susun';
import { TABEL_GAMBAR } from './tabel';
import { tulisUtuh } from './tulis';

const AKAR = join(import.meta.dirname, '../..');
const HALAMAN = ['sv-game', 'sv-ui'] as const;
const CATATAN = '.gambar.json';
const TUGAS_SEPEKERJA = 6;

/** Filters take many large buffers; kept instead of given back each time, they cost a tenth. (GNU's C library only.) */
const SETELAN_MEMORI = {
  MALLOC_MMAP_THRESHOLD_: String(2 ** 30),
  MALLOC_TRIM_THRESHOLD_: String(2 ** 31),
  MALLOC_TOP_PAD_: String(2 ** 27),
};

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

function bacaCatatan(berkas: string): Catatan {
  try {
    return JSON.parse(readFileSync(berkas, 'utf8'));
  } catch {
    return {};
  }
}

function suruh(pekerja: ChildProcess, pesanan: Pesanan): Promise<void> {
  return new Promise((selesai, gagal) => {
    const lepas = () => pekerja.off('message', terima).off('exit', berhenti);
    const terima = ({ galat }: Jawaban) => {
      lepas();
      if (galat) gagal(new Error(galat));
      else selesai();
    };
    const berhenti = (kode: number | null) => {
      lepas();
      gagal(new Error(`${pesanan.tugas.path}: the drawing process ended (${kode})`));
    };
    pekerja.on('message', terima).on('exit', berhenti);
    pekerja.send(pesanan);
  });
}

/** Draws the pictures in several processes and tells of each one that is done. */
async function gambarSemua(antre: readonly Pesanan[], selesai: (tugas: Tugas) => void) {
  const tsx = pathToFileURL(createRequire(import.meta.url).resolve('tsx')).href;
  const jumlah = Math.min(availableParallelism(), Math.ceil(antre.length / TUGAS_SEPEKERJA));
  let berikut = 0;
  const kerja = async () => {
    const pekerja = fork(join(import.meta.dirname, 'pekerja.ts'), {
      execArgv: ['--import', tsx],
      env: { ...process.env, ...SETELAN_MEMORI },
    });
    try {
      while (berikut < antre.length) {
        const pesanan = antre[berikut++];
        await suruh(pekerja, pesanan);
        selesai(pesanan.tugas);
      }
    } finally {
      pekerja.kill();
    }
  };
  const hasil = await Promise.allSettled(Array.from({ length: jumlah }, kerja));
  return hasil.flatMap((h) => (h.status === 'rejected' ? [String(h.reason.message)] : []));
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
  const tujuan = (path: string) => join(akar, path.replace('/', '/public/'));
  const sidik = new Map<string, string>();
  const kerja: Pesanan[] = [];

  for (const tugas of tabel.map(buatTugas)) {
    const { path } = tugas;
    const hilang = tugas.emoji.filter((kode) => !emojiAda.has(kode));
    for (const kode of hilang) galat.push(`${path} needs the emoji picture ${kode}, which does not exist`);
    if (hilang.length) continue;
    const cap = createHash('sha1').update(JSON.stringify(tugas)).digest('hex').slice(0, 16);
    sidik.set(path, cap);
    if (!paksa && lama[path] === cap && existsSync(tujuan(path))) baru[path] = cap;
    else kerja.push({ tugas, berkas: tujuan(path) });
  }

  const buang = Object.keys(lama).filter((path) => !tabel.some((baris) => baris.path === path));
  await Promise.all(buang.map((path) => rm(tujuan(path), { force: true })));
  const tandai = ({ path }: Tugas) => {
    baru[path] = sidik.get(path) ?? '';
  };
  const [vektor, titik] = [true, false].map((ya) => kerja.filter(({ tugas }) => tugas.path.endsWith('.svg') === ya));
  for (const { tugas, berkas } of vektor) {
    await tulisUtuh(berkas, tugas.svg);
    tandai(tugas);
  }
  const luas = ({ tugas }: Pesanan) => tugas.size[0] * tugas.size[1];
  if (titik.length)
    galat.push(
      ...(await gambarSemua(
        titik.sort((a, b) => luas(b) - luas(a)),
        tandai,
      )),
    );
  if (kerja.length || buang.length) {
    for (const h of HALAMAN) {
      const milik = Object.entries(baru).filter(([path]) => path.startsWith(`${h}/`));
      await tulisUtuh(join(akar, h, 'public', CATATAN), JSON.stringify(Object.fromEntries(milik.sort())));
    }
  }
  // What can be made is made, so that one missing row does not hide all the others.
  if (galat.length) throw new Error(`The pictures are not complete:\n  ${galat.join('\n  ')}`);
  return { dibuat: kerja.length, tetap: tabel.length - kerja.length, dihapus: buang.length };
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const mulai = performance.now();
  try {
    const { dibuat, tetap, dihapus } = await buatGambar({ paksa: process.argv.includes('--paksa') });
    const detik = ((performance.now() - mulai) / 1000).toFixed(1);
    console.log(`Pictures: ${dibuat} made, ${tetap} unchanged, ${dihapus} removed (${detik} s)`);
  } catch (galat) {
    console.error(galat instanceof Error ? galat.message : galat);
    process.exitCode = 1;
  }
}
