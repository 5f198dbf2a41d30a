import { copyFile, readdir, stat } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { Hono } from 'hono';
import { rapikanTeks } from '../../sv-game/shared/bersih/saring';
import type { Jawaban } from '../../sv-game/shared/live/jawaban';
import {
  DURASI_MUSIK_MAKS,
  DURASI_SUARA_MAKS,
  UKURAN_MUSIK_MAKS,
  UKURAN_SUARA_MAKS,
} from '../../sv-game/shared/suara/batas';
import { GalatLayanan } from '../galat';
import { cariGame, GAME_SUARA_GANTI } from '../live/daftar-game';
import { badan, type Ctx, type Layanan, type Lingkup } from './konteks';
import type { Media } from './media';
import { terimaSuara } from './unggah';

/**
 * Added to both duration limits, so that a sound reported a hair over its limit, by up to 0.05
 * seconds, is still accepted.
 */
const TOLERANSI_DETIK = 0.05;
const PENDEK = { bita: UKURAN_SUARA_MAKS, detik: DURASI_SUARA_MAKS + TOLERANSI_DETIK };
const PANJANG = { bita: UKURAN_MUSIK_MAKS, detik: DURASI_MUSIK_MAKS + TOLERANSI_DETIK };
const TANPA_SUMBER_LUAR = 'Server ini tidak tersambung ke sumber suara online. Unggah berkas atau pilih suara game.';
const ADMIN = '/admin/suara-bawaan/:game';

/** "kbSorakRamai" is "Sorak ramai". */
function namaTerbaca(kunci: string) {
  // The short prefix goes only when a capital follows it, so "sorakRamai2" keeps its start and
  // becomes "sorak Ramai 2". Digits that stand together stay together.
  const nama = kunci.replace(/^[a-z]{1,2}\d*(?:Dk)?(?=[A-Z])/, '').replace(/(?<=.)(?=[A-Z])|(?<=\D)(?=\d)|[-_]/g, ' ');
  return nama.charAt(0).toUpperCase() + nama.slice(1).toLowerCase();
}

/** The games' built sounds, each by its path below the game page. */
async function koleksi(folder: string) {
  const semua = (await readdir(folder, { recursive: true })).filter((jalur) => jalur.endsWith('.mp3')).sort();
  return Promise.all(
    semua.map(async (jalur) => {
      // Windows gives backslashes; the id needs slashes, as it is a path below the game page.
      const id = jalur.replaceAll('\\', '/');
      // The folder of a view begins with its game's id, which may begin with another game's.
      const [game = ''] = GAME_SUARA_GANTI.filter((satu) => id.startsWith(satu)).sort((a, b) => b.length - a.length);
      const { size } = await stat(join(folder, jalur));
      return { id, nama: namaTerbaca(basename(id, '.mp3')), game: cariGame(game)?.nama ?? '', size };
    }),
  );
}

function idGame(c: Ctx) {
  const game = c.req.param('game') ?? '';
  if (!GAME_SUARA_GANTI.includes(game)) throw new GalatLayanan('game_tidak_dikenal');
  return game;
}

/** Where streamers find sounds, and the default sounds with their administration. */
export function jalurSuara(layanan: Layanan) {
  const { gudang, siaran, suaraBawaan, folderGame, folderMedia, folderSuaraBawaan } = layanan;

  return new Hono<Lingkup>()
    .get('/suara-game', async (c) => c.json<Jawaban['suaraGame']>({ daftar: await koleksi(folderGame) }))
    .get('/suara-luar/*', () => {
      throw new GalatLayanan('suara_luar_tidak_ada', { pesan: TANPA_SUMBER_LUAR });
    })
    .get('/suara-bawaan/:game', (c) => c.json<Jawaban['suaraBawaan']>(suaraBawaan.untuk(c.get('akun'), idGame(c))))
    .use('/admin/*', async (c, lanjut) => {
      if (!layanan.adalahAdmin(c.get('akun'))) throw new GalatLayanan('bukan_admin');
      await lanjut();
    })
    .post(`${ADMIN}/berkas`, async (c) => {
      // Called for its check alone, before the body is read, so that an unknown game leaves no
      // file behind.
      idGame(c);
      const berkas = await terimaSuara(c, folderSuaraBawaan, c.req.query('panjang') === '1' ? PANJANG : PENDEK);
      await suaraBawaan.catatBerkas(berkas);
      return c.json<Jawaban['berkasBawaan']>({ berkas });
    })
    .post(`${ADMIN}/berkas-media`, async (c) => {
      idGame(c);
      // The key holds the caller's own account id, so an administrator can only take over sounds
      // from their own media.
      const media = gudang.ambil<Media>(`media/${c.get('akun').id}/${rapikanTeks((await badan(c)).media)}`);
      if (!media) throw new GalatLayanan('media_tidak_ada');
      const berkas = { f: media.file, n: media.nama, d: media.dur };
      // A copy of its own keeps the default sound playable when the original is deleted. It comes
      // before the record, so a failed copy is never recorded.
      await copyFile(join(folderMedia, berkas.f), join(folderSuaraBawaan, berkas.f));
      await suaraBawaan.catatBerkas(berkas);
      return c.json<Jawaban['berkasBawaan']>({ berkas });
    })
    .put(`${ADMIN}/draf`, async (c) => {
      const { kunci, f } = await badan(c);
      await suaraBawaan.ubahDraf(idGame(c), rapikanTeks(kunci), f);
      return c.json({});
    })
    .delete(`${ADMIN}/draf`, async (c) => {
      await suaraBawaan.buangDraf(idGame(c));
      return c.json({});
    })
    .post(`${ADMIN}/rilis`, async (c) => {
      const catatan = rapikanTeks((await badan(c)).catatan, 200);
      return c.json<Jawaban['rilisBawaan']>({ jendela: await suaraBawaan.rilis(idGame(c), catatan) });
    })
    .post(`${ADMIN}/tarik`, async (c) => c.json<Jawaban['tarikBawaan']>({ rilis: await suaraBawaan.tarik(idGame(c)) }))
    .post(`${ADMIN}/coba`, async (c) => {
      const { f } = suaraBawaan.berkas((await badan(c)).f);
      const [akun, game] = [c.get('akun').id, idGame(c)];
      siaran.kirimGame(akun, game, [{ t: 'suara_coba', f }]);
      // False tells the administrator that no window of theirs was open to play the sound.
      return c.json<Jawaban['cobaBawaan']>({ jendela: siaran.jendela(akun, game).length > 0 });
    });
}
