import { createWriteStream } from 'node:fs';
import { mkdir, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { ReadableStream } from 'node:stream/web';
import { Hono } from 'hono';
import { rapikanTeks, saringReal } from '../../sv-game/shared/bersih/saring';
import { GalatLayanan } from '../galat';
import { acak } from '../kunci';
import { buatJalur, type Layanan } from './konteks';

interface Media {
  id: string;
  file: string;
  nama: string;
  jenis: string;
  dur: number;
}

const MAKS_BITA = 3 * 1024 * 1024;
const MAKS_MEDIA = 200;
/** Encoders add a little silence to 15 s. */
const MAKS_DETIK = 15.5;
const JENIS: Record<string, string> = {
  'audio/mpeg': 'mp3',
  'audio/mp3': 'mp3',
  'audio/wav': 'wav',
  'audio/x-wav': 'wav',
  'audio/ogg': 'ogg',
  'audio/mp4': 'm4a',
  'audio/x-m4a': 'm4a',
};

const namaBerkas = (akhiran: string) => `${Buffer.from(acak(12), 'base64url').toString('hex').slice(0, 24)}.${akhiran}`;

/** Uploaded sounds. The files themselves are open to all, since overlay pages play them without a sign-in. */
export function jalurMedia(layanan: Layanan) {
  const { gudang, folderMedia } = layanan;
  const semua = (akun: string) => gudang.daftar<Media>(`media/${akun}/`);

  return buatJalur(layanan)
    .get('/media', (c) => c.json({ media: semua(c.get('akun').id) }))
    .post('/media', async (c) => {
      const akun = c.get('akun').id;
      const { nama, mime = '', dur } = c.req.query();
      const akhiran = Object.hasOwn(JENIS, mime) ? JENIS[mime] : undefined;
      const detik = saringReal(dur, 0, 3600, 0);
      if (!akhiran || detik > MAKS_DETIK) throw new GalatLayanan('jenis_media');
      if (semua(akun).length >= MAKS_MEDIA) throw new GalatLayanan('media_penuh');
      const isi = c.req.raw.body;
      if (!isi) throw new GalatLayanan('berkas_kosong');

      const file = namaBerkas(akhiran);
      const sementara = join(folderMedia, `${file}.baru`);
      await mkdir(folderMedia, { recursive: true });
      let bita = 0;
      try {
        await pipeline(
          Readable.fromWeb(isi as ReadableStream<Uint8Array>),
          async function* (potongan) {
            for await (const satu of potongan) {
              bita += satu.length;
              if (bita > MAKS_BITA) throw new GalatLayanan('media_terlalu_besar');
              yield satu;
            }
          },
          createWriteStream(sementara),
        );
        if (bita === 0) throw new GalatLayanan('berkas_kosong');
        await rename(sementara, join(folderMedia, file));
      } catch (galat) {
        await rm(sementara, { force: true });
        throw galat;
      }
      const media: Media = { id: acak(9), file, nama: rapikanTeks(nama) || 'suara', jenis: 'suara', dur: detik };
      await gudang.simpan(`media/${akun}/${media.id}`, media);
      return c.json({ media });
    })
    .get('/suara-game', (c) => c.json({ daftar: [] }))
    .get('/suara-bawaan/:game', (c) => c.json({ rilis: null }));
}

/** The news of the phone's home screen, readable before the sign-in. */
export const jalurPublik = () =>
  new Hono().get('/game-baru', (c) => c.json({ items: [] })).get('/pengumuman', (c) => c.json({ pengumuman: null }));
