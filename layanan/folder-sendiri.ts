import { mkdirSync, realpathSync, rmSync, statSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { setTimeout as tunggu } from 'node:timers/promises';
import { sidik } from './kunci';

/** In which another service that has found the same address deserted takes it. */
const SEBENTAR_MS = 100;
const windows = process.platform === 'win32';

/** Where the service that uses a folder can be reached. Unlike a file with its number, this ends with a killed process. */
export function alamatPemakai(folder: string) {
  const nama = `sorvani-${sidik(realpathSync(folder)).slice(0, 16)}`;
  // Not in the folder itself, nor in a temporary one of the user's: a long address is cut off, and may be another's then.
  return windows ? `\\\\.\\pipe\\${nama}` : `/tmp/${nama}`;
}

const dijawab = (alamat: string) =>
  new Promise<boolean>((jawab) => {
    const soket = connect(alamat, () => {
      soket.destroy();
      jawab(true);
    });
    soket.once('error', () => jawab(false));
  });

/** Listens there; false when the address is taken, by a running service or by what a killed one left. */
const dengar = (penjaga: Server, alamat: string) =>
  new Promise<boolean>((jawab) => {
    // A computer that allows no such address is no reason not to start.
    penjaga.on('error', ({ code }: NodeJS.ErrnoException) => jawab(code !== 'EADDRINUSE'));
    try {
      penjaga.listen(alamat, () => jawab(true));
    } catch {
      jawab(true);
    }
  });

const nomorBerkas = (alamat: string) => statSync(alamat, { throwIfNoEntry: false })?.ino;

/** Takes the address over from a killed service; false when another one that starts now does the same. */
async function ambilAlih(penjaga: Server, alamat: string) {
  try {
    rmSync(alamat, { force: true });
  } catch {
    // Another user's, of whom only the address is left.
    return true;
  }
  if (!(await dengar(penjaga, alamat))) return false;
  const milik = nomorBerkas(alamat);
  await tunggu(SEBENTAR_MS);
  return nomorBerkas(alamat) === milik;
}

/**
 * Takes the data folder for this service, or throws: of two that write into one, each would lose what the other keeps.
 * The result gives it back.
 */
export async function pakaiFolder(folder: string): Promise<() => Promise<void>> {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const alamat = alamatPemakai(folder);
  const penjaga = createServer((soket) => soket.destroy()).unref();
  const dapat =
    (await dengar(penjaga, alamat)) || (!windows && !(await dijawab(alamat)) && (await ambilAlih(penjaga, alamat)));
  if (!dapat) {
    throw new Error(
      `Another running Sorvani keeps its data in ${folder}. Stop it, or set SORVANI_DATA to another folder.`,
    );
  }
  return () => new Promise((lepas) => penjaga.close(() => lepas()));
}
