import { Hono } from 'hono';
import { UKURAN_SUARA_MAKS } from '../../sv-game/shared/suara/batas';
import { GalatLayanan } from '../galat';
import { acak } from '../kunci';
import { buatJalur, type Layanan } from './konteks';
import { terimaSuara } from './unggah';

export interface Media {
  id: string;
  file: string;
  nama: string;
  jenis: string;
  dur: number;
}

const MAKS_MEDIA = 200;
/** Encoders add a little silence to 15 s. */
const BATAS = { bita: UKURAN_SUARA_MAKS, detik: 15.5 };

/** Uploaded sounds. The files themselves are open to all, since overlay pages play them without a sign-in. */
export function jalurMedia(layanan: Layanan) {
  const { gudang, folderMedia } = layanan;
  const semua = (akun: string) => gudang.daftar<Media>(`media/${akun}/`);

  return buatJalur(layanan)
    .get('/media', (c) => c.json({ media: semua(c.get('akun').id) }))
    .post('/media', async (c) => {
      const akun = c.get('akun').id;
      if (semua(akun).length >= MAKS_MEDIA) throw new GalatLayanan('media_penuh');
      const { f: file, n: nama, d: dur } = await terimaSuara(c, folderMedia, BATAS);
      const media: Media = { id: acak(9), file, nama, jenis: 'suara', dur };
      await gudang.simpan(`media/${akun}/${media.id}`, media);
      return c.json({ media });
    });
}

/** The news of the phone's home screen, readable before the sign-in. */
export const jalurPublik = () =>
  new Hono().get('/game-baru', (c) => c.json({ items: [] })).get('/pengumuman', (c) => c.json({ pengumuman: null }));
