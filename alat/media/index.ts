/*
 * Makes the media of the games asked for: it visits their pages in one shared session and copies
 * the wanted photos into `alat/gambar/foto`. `buatMedia` leads: it builds the assets, works
 * through the games, rebuilds the photo assets and has `bagikan` list what is new. A game takes
 * part by having a file in `game/`, whose `MEDIA` names its visits and photos.
 */
import { copyFile, mkdir, readdir, stat } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import sharp from 'sharp';
import { buatAset } from '../aset/buat';
import { AKAR } from '../vite';
import { kunjunganKartu } from './kartu';
import type { Ambilan, MediaGame } from './media-game';
import { bukaSesi } from './sesi';
import { FOLDER_MEDIA } from './simpan';

const FOLDER_FOTO = join(AKAR, 'alat/gambar/foto');
const FOLDER_VIDEO = join(AKAR, 'sv-ui/public/sv-games');
const FOLDER_GAME = join(import.meta.dirname, 'game');
const TANPA_VIDEO = '--tanpa-video';

/**
 * Hands the path back, so that it can stand inside the call that writes there.
 */
async function siapkanFolder(berkas: string) {
  await mkdir(dirname(berkas), { recursive: true });
  return berkas;
}

/** The scenes in the game's settings, each a photo of its own. */
const ambilanKartu = ({ kartu }: MediaGame): Ambilan[] =>
  kartu.flatMap(({ adegan }) => adegan.map(({ nama, ukuran }) => ({ dari: `kartu/${nama}`, nama, ukuran, mutu: 68 })));

/**
 * `contain` does not crop: a 600 × 600 photo asked for at 480 × 320 becomes 320 × 320 with 80
 * clear pixels on either side.
 */
async function ambilFoto({ dari, nama, ukuran: [lebar, tinggi], mutu = 84 }: Ambilan) {
  await sharp(join(FOLDER_MEDIA, `${dari}.webp`))
    .resize(lebar, tinggi, { fit: 'contain', background: '#0000' })
    .webp({ quality: mutu, alphaQuality: 100, smartSubsample: true })
    .toFile(await siapkanFolder(join(FOLDER_FOTO, `${nama}.webp`)));
}

/** Lists what was written since `sejak`, and puts its videos beside the control app's pictures. */
async function bagikan(sejak: number) {
  for (const nama of (await readdir(FOLDER_MEDIA, { recursive: true })).sort()) {
    const berkas = join(FOLDER_MEDIA, nama);
    const info = await stat(berkas);
    // `sejak` is taken before the first visit, so files left by earlier runs are passed over, as
    // are folders.
    if (!info.isFile() || info.mtimeMs < sejak) continue;
    console.log(`${info.size.toLocaleString('en').padStart(11)} B  ${relative(AKAR, berkas)}`);
    if (nama.endsWith('.webm')) await copyFile(berkas, await siapkanFolder(join(FOLDER_VIDEO, nama)));
  }
}

/** Lets the games named, or all, photograph and film themselves. */
export async function buatMedia(argumen: readonly string[]): Promise<void> {
  const semua = (await readdir(FOLDER_GAME)).map((berkas) => berkas.replace(/\.ts$/, '')).sort();
  const pilihan = argumen.filter((kata) => kata !== TANPA_VIDEO);
  const asing = pilihan.find((game) => !semua.includes(game));
  // Thrown before the assets are built and the session opens, so a mistyped name costs no time.
  if (asing) throw new Error(`No game with media is called "${asing}". There are: ${semua.join(', ')}`);

  await buatAset();
  const mulai = Date.now();
  const sesi = await bukaSesi();
  try {
    for (const game of pilihan.length ? pilihan : semua) {
      const { MEDIA }: { MEDIA: MediaGame } = await import(`./game/${game}.ts`);
      const foto = [...MEDIA.foto, ...MEDIA.kartu.map(kunjunganKartu)];
      // Films go first, because a film's run may save stills that the photo visits must then
      // replace.
      for (const kunjungan of argumen.includes(TANPA_VIDEO) ? foto : [...MEDIA.video, ...foto]) {
        const awal = Date.now();
        await sesi.kunjungi(kunjungan);
        console.log(`${String(Math.round((Date.now() - awal) / 1000)).padStart(5)} s  ?${kunjungan.q}`);
      }
      // Waits for all of the game's visits, because it reads the files that they write.
      for (const ambilan of [...MEDIA.ambil, ...ambilanKartu(MEDIA)]) await ambilFoto(ambilan);
    }
  } finally {
    // Closes the session after a failure too; the error then goes on, and the two steps below do
    // not run.
    await sesi.tutup();
  }
  await buatAset({ pilihan: ['gambar/foto'] });
  await bagikan(mulai);
}
