import { mkdir, readFile, rename, rm, statfs, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Entri, Gudang } from '../gudang';
import type { CatatanSesi } from './sesi';

/** Who gave what: by far the most that is kept of an ended live, and read by its report and the statistics alone. */
const BESAR = ['rekap', 'gifts'] as const;

type Besar = (typeof BESAR)[number];

/** A whole record. It ends with its large part, which `uraiEntri` cuts off there: all else belongs to `ringkas`. */
export const catatanUtuh = (
  ringkas: Omit<CatatanSesi, Besar>,
  { rekap, gifts }: Required<Pick<CatatanSesi, Besar>>,
): CatatanSesi => ({ ...ringkas, rekap, gifts });

/** The store's record of the live still has that part. */
export const masihUtuh = (sesi: CatatanSesi) => BESAR.some((medan) => medan in sesi);

const AWAL_SESI = '["sesi/';
const AWAL_BESAR = `,"${BESAR[0]}":{`;

/**
 * Reads a line of the store. Former services left a year of whole records there, which takes seconds to parse: their large
 * part waits until somebody reads it.
 */
export function uraiEntri(baris: Buffer): Entri {
  const awal = baris.toString('utf8', 0, AWAL_SESI.length) === AWAL_SESI ? baris.indexOf(AWAL_BESAR) : -1;
  if (awal < 0) return JSON.parse(baris.toString());
  const [kunci, sesi] = JSON.parse(`${baris.toString('utf8', 0, awal)}}]`);
  /** Keeps nothing: a year of them, parsed while they are moved, takes more memory than Node.js may have. */
  function ambil(medan: Besar) {
    try {
      return JSON.parse(`{${baris.toString('utf8', awal + 1, baris.length - 1)}`)[medan];
    } catch {
      console.warn(`Who gave what in ${kunci} cannot be read.`);
    }
  }
  for (const medan of BESAR) Object.defineProperty(sesi, medan, { enumerable: true, get: () => ambil(medan) });
  return [kunci, sesi];
}

/** What is moved lies there twice for a while; the logs of running lives need the last room more. */
const SISA_CAKRAM = 256 * 1024 * 1024;

/**
 * Keeps the large part of ended lives in files of their own, where it neither fills the memory nor makes every start longer.
 * The store gets each record whole, and gives that part up once its files are safe: what comes in between costs nothing.
 */
export function buatLaporan(gudang: Gudang, folder: string) {
  let antre: Promise<unknown> = Promise.resolve();
  let berhenti = false;
  const berkas = (id: string, medan: Besar) => join(folder, `${id}.${medan}.json`);

  async function tulis(tujuan: string, isi: unknown) {
    const sementara = `${tujuan}.baru`;
    try {
      await writeFile(sementara, JSON.stringify(isi), { mode: 0o600, flush: true });
      await rename(sementara, tujuan);
    } catch (galat) {
      // Half a file would take the last room of a full disk.
      await rm(sementara, { force: true });
      throw galat;
    }
  }

  async function lapang() {
    const { bavail, bsize } = await statfs(folder);
    return bavail * bsize > SISA_CAKRAM;
  }

  async function pindahkan(sesi: CatatanSesi) {
    const { gifts, rekap, ...ringkas } = sesi;
    if (rekap) await tulis(berkas(sesi.id, 'rekap'), rekap);
    if (gifts) await tulis(berkas(sesi.id, 'gifts'), gifts);
    await gudang.ingat(`sesi/${sesi.id}`, ringkas);
  }

  /** One live after the other, so that a running one never waits. What has no room now is moved after the next start. */
  async function pindahkanSemua(daftar: readonly CatatanSesi[]) {
    await mkdir(folder, { recursive: true, mode: 0o700 });
    for (const sesi of daftar) if (!berhenti && (await lapang())) await pindahkan(sesi);
  }

  return {
    pindahkan(daftar: readonly CatatanSesi[]) {
      antre = antre.then(() => pindahkanSemua(daftar)).catch(console.error);
      return antre;
    },
    /** Undefined where the live has none, or its file is gone. */
    async baca<M extends Besar>(sesi: CatatanSesi, medan: M): Promise<CatatanSesi[M]> {
      const utuh = sesi[medan];
      if (utuh || sesi.status === 'live') return utuh;
      try {
        return JSON.parse(await readFile(berkas(sesi.id, medan), 'utf8')) ?? undefined;
      } catch {
        return undefined;
      }
    },
    /** Resolves when nothing is being written any more. */
    tutup() {
      berhenti = true;
      return antre;
    },
  };
}
