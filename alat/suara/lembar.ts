// Sounds to look at: each cue's spectrogram over its waveform, with its accents, its loop points and its figures.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { AKAR } from '../aset/sidik';
import { cariSumber, muatSumber } from '../aset/sumber';
import { teks } from '../gambar/lapis';
import { tinggi } from './lapis';
import { bunyikan } from './mesin/bunyikan';
import { saring } from './mesin/saring';
import { CUPLIK, keDb, puncak, type Sinyal } from './mesin/sinyal';
import { HZ_ATAS, HZ_BAWAH, spektrum } from './mesin/spektrum';
import { keMono, kerasCue } from './mesin/ukur';
import type { ProdukSuara } from './produk';
import { type Cue, rekamCue } from './rekam';

const FOLDER = join(AKAR, '.aset', 'spektrum');
const TINGGI = { nama: 18, spektrum: 170, gelombang: 44, sela: 6 };
/**
 * The step from one line of cards to the next: 18 + 170 + 44 + 6 = 238 pixels.
 */
const TINGGI_KARTU = TINGGI.nama + TINGGI.spektrum + TINGGI.gelombang + TINGGI.sela;
const LEBAR_HALAMAN = 1900;
const BARIS_HALAMAN = 6;
/** A longer cue gets a whole line. */
const DETIK_PANJANG = 10;
/**
 * Must divide LEBAR_HALAMAN without a remainder, since sharp takes whole pixel widths only: 1900 /
 * 5 less the gap of 6 gives cards of 374 pixels.
 */
const KOLOM = 5;
const [DB_GELAP, DB_TERANG] = [-75, -10];
/** A phone's speaker gives little below this. */
const HZ_PONSEL = 300;

/**
 * Runs from black through red to pale yellow, each part clamped to 0 to 255. At -75 dB all three
 * are 0; at -42.5 dB `terang` is 0.5, which gives about 178, 0, 81; at -10 dB it is 255, 255, 153.
 * Louder values stay at that last colour.
 */
function warna(db: number): number[] {
  const terang = (db - DB_GELAP) / (DB_TERANG - DB_GELAP);
  return [2 * terang - 0.3, 2 * terang - 1, terang < 0.7 ? 1.6 * Math.min(terang, 0.7 - terang) : 2 * terang - 1.4].map(
    (bagian) => 255 * Math.max(0, Math.min(1, bagian)),
  );
}

async function gambarSpektrum(sinyal: Sinyal, lebar: number): Promise<string> {
  const piksel = new Uint8Array(3 * lebar * TINGGI.spektrum);
  const jendela = sinyal.length > DETIK_PANJANG * CUPLIK ? 4096 : 1024;
  for (let x = 0; x < lebar; x++) {
    // Turned over because row 0 is the top of the picture, where the frequency marks below expect
    // HZ_ATAS.
    const kolom = spektrum(sinyal, Math.round((x * sinyal.length) / lebar), jendela, TINGGI.spektrum).reverse();
    for (const [y, db] of kolom.entries()) piksel.set(warna(db), 3 * (y * lebar + x));
  }
  const png = await sharp(piksel, { raw: { width: lebar, height: TINGGI.spektrum, channels: 3 } })
    .png()
    .toBuffer();
  // Ticks are placed by logarithm, from 0 at HZ_ATAS down to the full height at HZ_BAWAH, so equal
  // ratios of pitch lie equally far apart.
  const garis = [100, 1000, 10_000].map(
    (hz) => `M0 ${(TINGGI.spektrum * Math.log(HZ_ATAS / hz)) / Math.log(HZ_ATAS / HZ_BAWAH)}h12`,
  );
  return `<image href="data:image/png;base64,${png.toString('base64')}" width="${lebar}" height="${TINGGI.spektrum}"/><path d="${garis.join('')}" stroke="#fff"/>`;
}

function gambarGelombang(sinyal: Sinyal, lebar: number): string {
  const batang = Array.from({ length: lebar }, (_, x) => {
    // Fractional bounds are cut to whole samples, and a column ends where the next one starts, so
    // no sample is skipped or counted twice.
    const besar = puncak(sinyal.subarray((x * sinyal.length) / lebar, ((x + 1) * sinyal.length) / lebar));
    // Bars grow upwards from the foot of the strip: a peak of 0.5 gives 22 pixels, and one above 1
    // is held at 44.
    return `M${x + 0.5} ${TINGGI.spektrum + TINGGI.gelombang}v${(-TINGGI.gelombang * Math.min(1, besar)).toFixed(1)}`;
  });
  return `<path d="${batang.join('')}" stroke="#8fd6a0"/>`;
}

/** Loudness and peak after the row's `db`, and what a phone's speaker loses of it. */
function angka(kanal: readonly Sinyal[], { baris }: Cue): string {
  const ukur = (isi: readonly Sinyal[]) => kerasCue(isi, baris.loop !== undefined) + baris.db;
  // The row's `db` is in both terms and cancels out, leaving only the change that the filter
  // makes.
  const ponsel = ukur(kanal.map((sinyal) => saring(sinyal, tinggi(HZ_PONSEL)))) - ukur(kanal);
  const atas = keDb(Math.max(...kanal.map(puncak))) + baris.db;
  return `loud ${ukur(kanal).toFixed(1)}  peak ${atas.toFixed(1)}  phone ${ponsel.toFixed(1)}`;
}

/** A refused cue is shown as its recipe sounds, with the reason. */
async function dengarkan(cue: Cue): Promise<{ sinyal: Sinyal; catatan: string }> {
  try {
    const kanal = await rekamCue(cue);
    return { sinyal: keMono(kanal), catatan: angka(kanal, cue) };
  } catch (galat) {
    // Anything thrown above, by the recording or by its figures, leads here. If the bare recipe
    // cannot be played either, that error is not caught and ends the whole run.
    const sinyal = keMono(await bunyikan(cue.resep));
    const besar = puncak(sinyal);
    return {
      sinyal: sinyal.map((nilai) => nilai / besar),
      catatan: `REFUSED: ${galat instanceof Error && galat.message}`,
    };
  }
}

async function buatKartu({ kunci, cue }: ProdukSuara, lebar: number): Promise<string> {
  const { sinyal, catatan } = await dengarkan(cue);
  const { durasi, grup, sinkron = [], loop } = cue.baris;
  console.log(`${kunci.padEnd(22)}${grup.padEnd(10)}${catatan}`);
  // Accents come first, then the loop's two points or, without a loop, the duration. Seconds are
  // scaled by the length of the drawn signal: in 64000 samples across 374 pixels, an accent at 0.5
  // s lands at 93.5.
  const tanda = [sinkron, loop ? [loop.mulai, loop.akhir] : durasi]
    .flat()
    .map((t) => `M${(t * CUPLIK * lebar) / sinyal.length} ${TINGGI.spektrum}v${TINGGI.gelombang}`);
  // The word REFUSED at the head of the note is all that tells a refused cue here, so it must
  // match the text that `dengarkan` writes.
  const nama = teks(
    `${kunci}  ${durasi} s`,
    { tinggi: 11, isi: catatan.startsWith('REFUSED') ? '#ff6060' : '#fff' },
    { x: lebar / 2, y: -4 },
  );
  const isi = (await gambarSpektrum(sinyal, lebar)) + gambarGelombang(sinyal, lebar);
  return `${isi}<path d="${tanda.join('')}" stroke="#3cf0ff" stroke-width="1.5"/>${nama}`;
}

async function buatBaris(isi: readonly ProdukSuara[], kolom: number): Promise<string> {
  const lebar = LEBAR_HALAMAN / kolom;
  let svg = '';
  for (const [i, produk] of isi.entries()) {
    // Moves the card's zero below the name strip, which is why the name itself has a negative y.
    // Cards are awaited in turn, so the console lists them in the order drawn.
    svg += `<g transform="translate(${i * lebar} ${TINGGI.nama})">${await buatKartu(produk, lebar - TINGGI.sela)}</g>`;
  }
  return svg;
}

const kelompokkan = <T>(semua: readonly T[], n: number): T[][] =>
  Array.from({ length: Math.ceil(semua.length / n) }, (_, i) => semua.slice(i * n, (i + 1) * n));

/** Draws a game's cues straight from their recipes, those only whose key holds one of the `kata`; returns the files. */
export async function tulisSpektrum(game: string, kata: readonly string[]): Promise<string[]> {
  const sumber = await Promise.all(cariSumber(AKAR, [`suara/${game}`]).map((nama) => muatSumber(AKAR, nama)));
  const semua = sumber
    .flat()
    .filter((produk): produk is ProdukSuara => 'cue' in produk)
    .filter(({ kunci }) => !kata.length || kata.some((satu) => kunci.includes(satu)));
  // A cue of exactly 10 s still counts as short. Short cues fill the first lines, five to a line,
  // and the long ones follow.
  const panjang = semua.filter(({ cue }) => cue.baris.durasi > DETIK_PANJANG);
  const pendek = semua.filter((produk) => !panjang.includes(produk));
  const baris: string[] = [];
  for (const isi of kelompokkan(pendek, KOLOM)) baris.push(await buatBaris(isi, KOLOM));
  for (const produk of panjang) baris.push(await buatBaris([produk], 1));
  mkdirSync(FOLDER, { recursive: true });
  // Pages are written side by side, yet the paths come back in page order. With no matching cue
  // the list is empty and no picture is written.
  return Promise.all(
    kelompokkan(baris, BARIS_HALAMAN).map(async (halaman, nomor) => {
      const berkas = join(FOLDER, `${game.replaceAll('/', '-')}-${nomor + 1}.png`);
      const isi = halaman.map((svg, i) => `<g transform="translate(0 ${i * TINGGI_KARTU})">${svg}</g>`).join('');
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${LEBAR_HALAMAN}" height="${halaman.length * TINGGI_KARTU}">${isi}</svg>`;
      // The embedded pictures make the SVG large, so `unlimited` lifts sharp's limits on input
      // size. Flattening fills the parts that no card covers.
      await sharp(Buffer.from(svg), { unlimited: true }).flatten({ background: '#1d2636' }).toFile(berkas);
      return berkas;
    }),
  );
}
