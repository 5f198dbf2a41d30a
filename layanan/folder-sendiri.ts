import { mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { sidik } from './kunci';

const windows = process.platform === 'win32';

/** Where the service that uses a folder can be reached. Unlike a file with its number, this ends with a killed process. */
function alamatPemakai(folder: string) {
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

/**
 * Takes the data folder for this service, or throws: of two that write into one, each would lose what the other keeps.
 * The result gives it back.
 */
export async function pakaiFolder(folder: string): Promise<() => Promise<void>> {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const alamat = alamatPemakai(folder);
  if (await dijawab(alamat)) {
    throw new Error(
      `Another running Sorvani keeps its data in ${folder}. Stop it, or set SORVANI_DATA to another folder.`,
    );
  }
  const penjaga = createServer((soket) => soket.destroy()).unref();
  await new Promise<void>((siap) => {
    // A computer that allows no such address is no reason not to start.
    penjaga.on('error', () => siap());
    try {
      if (!windows) rmSync(alamat, { force: true });
      penjaga.listen(alamat, siap);
    } catch {
      siap();
    }
  });
  return () => new Promise((lepas) => penjaga.close(() => lepas()));
}
