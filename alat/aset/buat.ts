import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { type Buku, bukaBuku, type Catatan } from './catatan';
import { buatKemajuan } from './kemajuan';
import type { Jadi, Rencana } from './pekerja';
import { buatRegu, type Regu } from './regu';
import { AKAR, sidik, sidikModul } from './sidik';
import { berkasSumber, cariSumber } from './sumber';

/** Seconds of work that are worth starting another process for, and what a product takes that does not tell. */
const DETIK_SEPEKERJA = 1;
const DETIK_BAWAAN = 0.3;

export interface OpsiAset {
  /** Games or sources, as `cariSumber` takes them; none means all. */
  pilihan?: readonly string[];
  /** Make everything anew, also what did not change. */
  paksa?: boolean;
  /** Leave the files that git keeps as they are, so that a test can find them stale. */
  tanpaGit?: boolean;
  akar?: string;
}

export interface HasilAset {
  /** The products made, each by its first file. */
  dibuat: string[];
  dihapus: string[];
}

/** A source whose code or files are not those of its last complete build. */
interface Berubah {
  sumber: string;
  sidik: string;
  /** As it was when the build began. Another build may write it meanwhile, so it is read anew for every change. */
  catatan: Catatan;
  /** Null until its rows have run. */
  rencana: Rencana[] | null;
}

interface Tugas {
  milik: Berubah;
  rencana: Rencana;
}

interface Bangunan {
  akar: string;
  buku: Buku;
  regu: Regu;
  galat: string[];
}

const sidikTeks = (akar: string, berkas: string) => sidik(readFileSync(join(akar, berkas), 'utf8'));

function masihUtuh(akar: string, { teks }: Catatan, berkas: string): boolean {
  return existsSync(join(akar, berkas)) && (!teks?.[berkas] || teks[berkas] === sidikTeks(akar, berkas));
}

const sudahAda = (akar: string, catatan: Catatan, { berkas, cap }: Rencana) =>
  berkas.every((satu) => catatan.berkas[satu] === cap && masihUtuh(akar, catatan, satu));

/** Reads code and looks for files, but runs no row: this is all that a start without changes does. */
function cariBerubah({ akar, buku }: Bangunan, semua: readonly string[], paksa: boolean): Berubah[] {
  const paket = readFileSync(join(AKAR, 'package-lock.json'), 'utf8');
  return semua.flatMap((sumber) => {
    const kini = sidik(paket, sidikModul(berkasSumber(akar, sumber)));
    const catatan = buku.baca(sumber);
    const tetap = catatan.sidik === kini && Object.keys(catatan.berkas).every((satu) => masihUtuh(akar, catatan, satu));
    return tetap && !paksa ? [] : [{ sumber, sidik: kini, catatan, rencana: null }];
  });
}

const rencanakan = ({ akar, regu, galat }: Bangunan, berubah: readonly Berubah[]) =>
  regu.kerjakan(berubah, berubah.length, async (satu, suruh) => {
    const jawaban = await suruh({ akar, sumber: satu.sumber });
    if ('rencana' in jawaban) satu.rencana = jawaban.rencana;
    else if ('galat' in jawaban) galat.push(`alat/${satu.sumber}: ${jawaban.galat}`);
  });

const lamaKerja = (tugas: readonly Tugas[]) =>
  tugas.reduce((jumlah, { rencana }) => jumlah + (rencana.detik ?? DETIK_BAWAAN), 0);

/** What one process makes in a row, the long work first. */
function kelompokkan(tugas: readonly Tugas[]): Tugas[][] {
  const kelompok = new Map<string, Tugas[]>();
  for (const satu of tugas) {
    const kunci = satu.rencana.kelompok ?? satu.rencana.berkas[0];
    kelompok.set(kunci, [...(kelompok.get(kunci) ?? []), satu]);
  }
  return [...kelompok.values()].sort((a, b) => lamaKerja(b) - lamaKerja(a));
}

/** A file counts as unknown while it is replaced, so that a run which ends just then makes it again. */
function simpan({ akar, buku }: Bangunan, { milik, rencana }: Tugas, { cap, isi }: Jadi) {
  const catatan = { ...buku.baca(milik.sumber), sidik: '' };
  for (const berkas of rencana.berkas) catatan.berkas[berkas] = '';
  buku.tulis(milik.sumber, catatan);
  for (const [i, berkas] of rencana.berkas.entries()) {
    buku.tulisUtuh(join(akar, berkas), isi[i]);
    catatan.berkas[berkas] = cap;
    if (rencana.diGit) catatan.teks = { ...catatan.teks, [berkas]: sidikTeks(akar, berkas) };
  }
  buku.tulis(milik.sumber, catatan);
}

async function buatSemua(bangunan: Bangunan, tugas: readonly Tugas[]): Promise<string[]> {
  const { akar, regu, galat } = bangunan;
  const maju = buatKemajuan(tugas.length);
  const dibuat: string[] = [];
  await regu.kerjakan(kelompokkan(tugas), Math.ceil(lamaKerja(tugas) / DETIK_SEPEKERJA), async (kelompok, suruh) => {
    for (const satu of kelompok) {
      const [nama] = satu.rencana.berkas;
      const jawaban = await suruh({ akar, sumber: satu.milik.sumber, nama });
      if ('galat' in jawaban) galat.push(`${nama}: ${jawaban.galat}`);
      else if ('jadi' in jawaban) {
        simpan(bangunan, satu, jawaban.jadi);
        dibuat.push(nama);
      }
      maju(nama);
    }
  });
  return dibuat.sort();
}

/** Writes down what each source has now, and returns the files that it made once and makes no more. */
function tutupCatatan({ akar, buku }: Bangunan, satu: Berubah): string[] {
  const { sumber, rencana } = satu;
  if (!rencana) return [];
  const catatan = buku.baca(sumber);
  const milik = new Set(rencana.flatMap(({ berkas }) => berkas));
  const bekas = Object.keys(catatan.berkas).filter((berkas) => !milik.has(berkas));
  for (const berkas of bekas) delete catatan.berkas[berkas];
  catatan.sidik = rencana.every((produk) => sudahAda(akar, catatan, produk)) ? satu.sidik : '';
  buku.tulis(sumber, catatan);
  return bekas;
}

/** Removes what no source makes any more. A row that moved to another source keeps its file. */
function buangBekas({ akar, buku }: Bangunan, bekas: string[]): string[] {
  for (const sumber of buku.semua()) {
    if (existsSync(berkasSumber(akar, sumber))) continue;
    bekas.push(...Object.keys(buku.baca(sumber).berkas));
    buku.hapus(sumber);
  }
  const dipakai = new Set(buku.semua().flatMap((sumber) => Object.keys(buku.baca(sumber).berkas)));
  const buang = bekas.filter((berkas) => !dipakai.has(berkas) && /^sv-\w+\/public\//.test(berkas));
  for (const berkas of buang) rmSync(join(akar, berkas), { force: true });
  return buang;
}

/** Makes the pictures, sounds and models whose rows or makers have changed. */
export async function buatAset(opsi: OpsiAset = {}): Promise<HasilAset> {
  const { pilihan, paksa = false, tanpaGit = false, akar = AKAR } = opsi;
  const bangunan: Bangunan = { akar, buku: bukaBuku(akar), regu: buatRegu(), galat: [] };
  const berubah = cariBerubah(bangunan, cariSumber(akar, pilihan), paksa);
  try {
    await rencanakan(bangunan, berubah);
    const tugas = berubah
      .flatMap((milik) => (milik.rencana ?? []).map((rencana) => ({ milik, rencana })))
      .filter(
        ({ milik, rencana }) => (paksa || !sudahAda(akar, milik.catatan, rencana)) && !(tanpaGit && rencana.diGit),
      );
    const dibuat = await buatSemua(bangunan, tugas);
    const bekas = berubah.flatMap((satu) => tutupCatatan(bangunan, satu));
    const dihapus = buangBekas(bangunan, bekas);
    // What can be made is made, so that one wrong row does not hide all the others.
    if (bangunan.galat.length) throw new Error(`The assets are not complete:\n  ${bangunan.galat.join('\n  ')}`);
    return { dibuat, dihapus };
  } finally {
    bangunan.regu.bubar();
  }
}
