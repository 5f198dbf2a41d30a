/*
 * Writes the body of a POST under one URL prefix to a file below a folder, and hands other
 * requests on. Method, sender, path and body are checked in that order, and the first check that
 * fails decides the status. The disk is touched only after all of them, and an error there becomes
 * a 500 with its message.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { dirname, join } from 'node:path';
import { asalSendiri, dariKomputerIni } from '../../layanan/pengunjung';
import { AKAR } from '../vite';

export const FOLDER_MEDIA = join(AKAR, 'media');

type Layani = (req: IncomingMessage, res: ServerResponse) => void | Promise<void>;

const AWALAN = '/__simpan/';
/** Plain names between slashes: none can be "..", a drive or a hidden file. */
const POLA_JALUR = /^\w[\w.-]*(?:\/\w[\w.-]*)*$/;

function bacaJalur(alamat: string) {
  try {
    // Decoded before the pattern is tested, so `a%2Fb.webp` is judged as `a/b.webp`. A malformed
    // escape throws and is caught here.
    return decodeURIComponent(alamat.slice(AWALAN.length));
  } catch {
    return '';
  }
}

async function terima(req: IncomingMessage, folder: string): Promise<[status: number, isi: object]> {
  if (req.method !== 'POST') return [405, { error: 'hanya_post' }];
  if (!dariKomputerIni(req) || !asalSendiri(req)) return [403, { error: 'asal_ditolak' }];
  const file = bacaJalur(req.url ?? '');
  if (!POLA_JALUR.test(file)) return [400, { error: 'jalur_ditolak' }];
  const isi = Buffer.concat(await req.toArray());
  if (isi.length === 0) return [400, { error: 'isi_kosong' }];
  await mkdir(dirname(join(folder, file)), { recursive: true });
  // Replaces a file that is already there.
  await writeFile(join(folder, file), isi);
  return [200, { file, bytes: isi.length }];
}

/** Stores below `folder` what the media tools post, and leaves every other request to `lain`. For development only. */
export const denganSimpan =
  (lain: Layani, folder = FOLDER_MEDIA): Layani =>
  async (req, res) => {
    if (!req.url?.startsWith(AWALAN)) return lain(req, res);
    const [status, isi] = await terima(req, folder).catch((galat: Error) => [500, { error: galat.message }] as const);
    res.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(isi));
  };
