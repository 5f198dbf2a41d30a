/*
 * Turns a drawing's SVG text into raw RGBA pixels and packs such pixels as WebP. Named pictures
 * are first written into the SVG as PNG data URIs, after which sharp rasterises the whole and the
 * result is checked against the size the task expects. Loaded pictures are kept in one module-wide
 * map, shared by all drawings of the process.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { FOLDER_EMOJI, POLA_SISIPAN, UKURAN_BEKU } from './sisipan';
import type { Tugas } from './susun';

const UKURAN_EMOJI = 256;

const termuat = new Map<string, Promise<string>>();

const alamatData = async (gambar: Sharp) =>
  `data:image/png;base64,${(await gambar.png({ compressionLevel: 1 }).toBuffer()).toString('base64')}`;

/** An emoji picture; drawn larger than it is, it is enlarged with its edges kept sharp. */
async function muatEmoji(kode: string, besar: boolean) {
  const berkas = join(FOLDER_EMOJI, `${kode}.webp`);
  if (!existsSync(berkas)) throw new Error(`there is no emoji picture ${kode}`);
  const gambar = sharp(berkas);
  return alamatData(
    besar ? gambar.resize(UKURAN_EMOJI * 2, undefined, { kernel: 'lanczos3' }).sharpen({ sigma: 1.6 }) : gambar,
  );
}

/** Puts the pictures in that a drawing names; each is loaded once. */
async function isiSisipan(svg: string, skala: number, beku: Tugas['beku']): Promise<string> {
  const potongan: string[] = [];
  let sampai = 0;
  for (const cocok of svg.matchAll(POLA_SISIPAN)) {
    const [teks, jenis, nama, lebar] = cocok;
    // The enlarged copy is taken above 294.4 output pixels (256 × 1.15): a width of 200 at scale
    // 1.5 gives 300 and qualifies, while 190 gives 285 and does not.
    const besar = jenis === 'emoji' && Number(lebar) * skala > UKURAN_EMOJI * 1.15;
    const kunci = `${jenis}:${nama}:${besar}`;
    let janji = termuat.get(kunci);
    if (!janji) {
      // The promise itself is stored, so drawings that run at the same time share one load, and a
      // failed load stays failed for later ones. The key holds just the name, so a name must mean
      // the same drawing in every `beku`, and entries must not name each other in a circle.
      janji =
        jenis === 'emoji'
          ? muatEmoji(nama, besar)
          : isiSisipan(beku[nama], UKURAN_BEKU / 256, beku).then((isi) => alamatData(sharp(Buffer.from(isi))));
      termuat.set(kunci, janji);
    }
    potongan.push(svg.slice(sampai, cocok.index), `href="${await janji}" width="${lebar}"`);
    sampai = cocok.index + teks.length;
  }
  potongan.push(svg.slice(sampai));
  return potongan.join('');
}

/** A picture as plain pixels: four bytes each, row by row. */
export interface Piksel {
  data: Buffer;
  w: number;
  h: number;
}

export async function gambarTugas({ path, size, skala, svg, beku }: Tugas): Promise<Piksel> {
  const gambar = sharp(Buffer.from(await isiSisipan(svg, skala, beku)), { limitInputPixels: false });
  const { data, info } = await gambar.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  if (info.width !== size[0] || info.height !== size[1]) {
    throw new Error(`${path} came out ${info.width} × ${info.height}, not ${size.join(' × ')}`);
  }
  return { data, w: info.width, h: info.height };
}

export const keWebp = ({ data, w, h }: Piksel): Promise<Buffer> =>
  sharp(data, { raw: { width: w, height: h, channels: 4 } })
    .webp({ quality: 86, alphaQuality: 100, effort: 4 })
    .toBuffer();
