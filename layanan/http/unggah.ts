import { readdirSync, rmSync } from 'node:fs';
import { open, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { ReadableStream } from 'node:stream/web';
import { ambilMilik, rapikanTeks, saringReal } from '../../sv-game/shared/bersih/saring';
import type { SuaraBawaan } from '../../sv-game/shared/suara/setelan';
import { GalatLayanan } from '../galat';
import { acak } from '../kunci';
import type { Ctx } from './konteks';

const JENIS: Record<string, string> = {
  'audio/mpeg': 'mp3',
  'audio/mp3': 'mp3',
  'audio/wav': 'wav',
  'audio/x-wav': 'wav',
  'audio/ogg': 'ogg',
  'audio/mp4': 'm4a',
  'audio/x-m4a': 'm4a',
};

const AKHIRAN_SEMENTARA = '.baru';

/** Removes the halves of uploads in which the service ended. */
export function buangUnggahanPutus(folder: string) {
  for (const nama of readdirSync(folder)) if (nama.endsWith(AKHIRAN_SEMENTARA)) rmSync(join(folder, nama));
}

const namaBerkas = (akhiran: string) => `${Buffer.from(acak(12), 'base64url').toString('hex').slice(0, 24)}.${akhiran}`;

/** Writes the request's sound into the folder under a name of ours; a refused or broken upload leaves nothing. */
export async function terimaSuara(c: Ctx, folder: string, maks: { bita: number; detik: number }): Promise<SuaraBawaan> {
  const { nama, mime = '', dur } = c.req.query();
  const akhiran = ambilMilik(JENIS, mime);
  const detik = saringReal(dur, 0, 3600, 0);
  if (!akhiran || detik > maks.detik) throw new GalatLayanan('jenis_media');
  const isi = c.req.raw.body;
  if (!isi) throw new GalatLayanan('berkas_kosong');

  const file = namaBerkas(akhiran);
  const sementara = join(folder, file + AKHIRAN_SEMENTARA);
  // Opened first, as a stream that opens its file itself may still make it after it was removed.
  const berkas = await open(sementara, 'w');
  let bita = 0;
  try {
    await pipeline(
      Readable.fromWeb(isi as ReadableStream<Uint8Array>),
      async function* (potongan) {
        for await (const satu of potongan) {
          bita += satu.length;
          if (bita <= maks.bita) yield satu;
        }
        // Only at the end: a sender that is cut off in mid-upload sees a broken connection, not the reason.
        if (bita > maks.bita) throw new GalatLayanan('media_terlalu_besar');
      },
      berkas.createWriteStream(),
    );
    if (bita === 0) throw new GalatLayanan('berkas_kosong');
    await rename(sementara, join(folder, file));
  } catch (galat) {
    await rm(sementara, { force: true });
    throw galat;
  }
  return { f: file, n: rapikanTeks(nama) || 'suara', d: detik };
}
