import { statSync } from 'node:fs';
import { join } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import type { Context } from 'hono';
import { GalatLayanan } from '../galat';

/** Puts the bytes that are asked for inside of the file: more are promised than come otherwise, and the page waits. */
function luruskanRentang(c: Context, file: string) {
  const minta = c.req.header('range');
  if (!minta) return;
  const stat = statSync(file, { throwIfNoEntry: false });
  const [, dari = '', sampai = ''] = /^bytes=(\d*)-(\d*)$/.exec(minta) ?? [];
  // What makes no sense gets the whole file.
  if (!stat?.isFile() || !(dari || sampai) || (dari && sampai && Number(dari) > Number(sampai))) {
    return c.req.raw.headers.delete('range');
  }
  const { size } = stat;
  const awal = dari ? Number(dari) : Math.max(0, size - Number(sampai));
  const akhir = dari && sampai ? Math.min(Number(sampai), size - 1) : size - 1;
  if (awal > akhir) {
    c.header('content-range', `bytes */${size}`);
    throw new GalatLayanan('di_luar_berkas');
  }
  c.req.raw.headers.set('range', `bytes=${awal}-${akhir}`);
}

/** The files of a folder, below the prefix. */
export const berkas = (folder: string, awalan: string) =>
  serveStatic({
    root: folder,
    // Called when the path is known to stay inside of the folder, and before the file is opened.
    rewriteRequestPath(jalur, c) {
      const nama = jalur.slice(awalan.length);
      luruskanRentang(c, join(folder, nama));
      return nama;
    },
    onFound(jalur, c) {
      const { mtimeMs, size } = statSync(jalur);
      c.header('etag', `"${size.toString(36)}-${Math.round(mtimeMs).toString(36)}"`);
    },
  });
