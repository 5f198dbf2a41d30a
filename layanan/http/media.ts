import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import type { BarisMedia, Jawaban } from '../../sv-game/shared/live/jawaban';
import { UKURAN_SUARA_MAKS } from '../../sv-game/shared/suara/batas';
import { GalatLayanan } from '../galat';
import { acak } from '../kunci';
import type { Layanan, Lingkup } from './konteks';
import { terimaSuara } from './unggah';

export interface Media extends BarisMedia {
  /** When it was uploaded; old ones do not tell. */
  pada?: number;
}

const MAKS_MEDIA = 300;
/** The app puts a new sound into the settings a moment after its upload; until then it counts as named. */
const TENGGANG_BARU_MS = 10_000;
const TEKS_PENUH = `Pustaka suara penuh: ${MAKS_MEDIA} suara masih dipakai di setelan. Kembalikan salah satunya ke bawaan dulu.`;
/** Encoders add a little silence to 15 s. */
const BATAS = { bita: UKURAN_SUARA_MAKS, detik: 15.5 };

/** Uploaded sounds. The files themselves are open to all, since overlay pages play them without a sign-in. */
export function jalurMedia(layanan: Layanan) {
  const { gudang, folderMedia, setelan } = layanan;
  const semua = (akun: string) => gudang.daftar<Media>(`media/${akun}/`);
  /** Uploads on their way, an account. */
  const berjalan = new Map<string, number>();

  /** The sounds that no settings name, the oldest first. */
  function takDipakai(akun: string) {
    const disebut = JSON.stringify(setelan.semua(akun));
    const lama = Date.now() - TENGGANG_BARU_MS;
    return semua(akun).filter(
      ({ id, file, pada = 0 }) => pada < lama && !disebut.includes(id) && !disebut.includes(file),
    );
  }

  /** Drops what is too much; answers the ids. */
  async function rampingkan(akun: string) {
    const buang = takDipakai(akun).slice(0, Math.max(0, semua(akun).length - MAKS_MEDIA));
    for (const { id, file } of buang) {
      gudang.hapus(`media/${akun}/${id}`);
      await rm(join(folderMedia, file), { force: true });
    }
    return buang.map(({ id }) => id);
  }

  return new Hono<Lingkup>()
    .get('/media', (c) => c.json<Jawaban['media']>({ media: semua(c.get('akun').id) }))
    .post('/media', async (c) => {
      const akun = c.get('akun').id;
      const menunggu = berjalan.get(akun) ?? 0;
      const lebih = semua(akun).length + menunggu + 1 - MAKS_MEDIA;
      if (lebih > 0 && takDipakai(akun).length < lebih) {
        throw new GalatLayanan('media_penuh', { pesan: TEKS_PENUH });
      }
      berjalan.set(akun, menunggu + 1);
      try {
        const { f: file, n: nama, d: dur } = await terimaSuara(c, folderMedia, BATAS);
        const media: Media = { id: acak(9), file, nama, jenis: 'suara', dur, pada: Date.now() };
        await gudang.simpan(`media/${akun}/${media.id}`, media);
        return c.json<Jawaban['unggahMedia']>({ media, dibuang: await rampingkan(akun) });
      } finally {
        berjalan.set(akun, (berjalan.get(akun) ?? 1) - 1);
      }
    });
}

/** The news of the phone's home screen, readable before the sign-in. */
export const jalurPublik = () =>
  new Hono().get('/game-baru', (c) => c.json({ items: [] })).get('/pengumuman', (c) => c.json({ pengumuman: null }));
