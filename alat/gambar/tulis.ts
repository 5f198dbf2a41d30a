import { mkdir, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';

/** Writes a file that appears whole or not at all, also when the run is cut short. */
export async function tulisUtuh(berkas: string, isi: string | Uint8Array): Promise<void> {
  await mkdir(dirname(berkas), { recursive: true });
  const sementara = `${berkas}.${process.pid}`;
  await writeFile(sementara, isi);
  await rename(sementara, berkas);
}
