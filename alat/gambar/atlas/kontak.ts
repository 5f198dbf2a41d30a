// Contact sheets: every frame of a sheet with its name, pivot and points, on a light and on a dark ground.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { AKAR } from '../../aset/sidik';
import { cariSumber, muatSumber } from '../../aset/sumber';
import { gambarTugas, type Piksel } from '../gambar';
import { teks } from '../lapis';
import { daftarTitik } from './periksa';
import { type ProdukLembar, tugasBingkai } from './produk';
import { tataLembar } from './tata';
import type { Tempat } from './tipe';

const FOLDER = join(AKAR, '.aset', 'kontak');
const [LEBAR_HALAMAN, TINGGI_HALAMAN] = [1900, 1500];
const TEPI = 12;
const TINGGI_NAMA = 20;
const LEBAR_HURUF = 7;
/** A frame is shown at most this large, and a small one at twice its size. */
const [LEBAR_MAKS, TINGGI_MAKS, SISI_KECIL] = [LEBAR_HALAMAN / 2 - 3 * TEPI, 600, 130];
const [TERANG, GELAP] = ['#f3efe6', '#1d2636'];

interface Kartu {
  w: number;
  h: number;
  svg: string;
}

const tulis = (kata: string, tinggi: number, isi: string, x: number, y: number) =>
  teks(kata, { tinggi, isi, tepi: [[1.5, '#000']] }, { x, y });

/** The frame's sides that its drawing runs into: meant where it tiles, cut off anywhere else. */
function sisiTerpotong({ data, w, h }: Piksel): string {
  const sisi = [
    [0, 0, w - 1, 0],
    [0, h - 1, w - 1, h - 1],
    [0, 0, 0, h - 1],
    [w - 1, 0, w - 1, h - 1],
  ];
  const kena = ([x0, y0, x1, y1]: number[]) => {
    for (let y = y0; y <= y1; y++) for (let x = x0; x <= x1; x++) if (data[(y * w + x) * 4 + 3] > 96) return true;
    return false;
  };
  return sisi
    .filter(kena)
    .map(([x0, y0, x1, y1]) => `M${x0} ${y0}L${x1} ${y1}`)
    .join('');
}

function tanda({ bingkai: { pivot, titik = {} } }: Tempat, skala: number): string {
  const bernama = Object.entries(titik).flatMap(([nama, nilai]) =>
    daftarTitik(nilai).map(([x, y], i) => {
      const bulat = `<circle cx="${x * skala}" cy="${y * skala}" r="3" fill="#3cf0ff" stroke="#000"/>`;
      return bulat + tulis(i ? String(i) : nama, 8, '#3cf0ff', x * skala, y * skala - 6);
    }),
  );
  const silang = `M${pivot[0] * skala - 8} ${pivot[1] * skala}h16m-8 -8v16`;
  return `${bernama.join('')}<path d="${silang}" stroke="#000" stroke-width="4"/><path d="${silang}" stroke="#ff4df0" stroke-width="2"/>`;
}

/** The frame twice: as it is on the light ground, and with its marks on the dark one. */
async function buatKartu(tempat: Tempat): Promise<Kartu> {
  const { id, w, h } = tempat;
  const piksel = await gambarTugas(tugasBingkai(tempat));
  const png = await sharp(piksel.data, { raw: { width: w, height: h, channels: 4 } })
    .png({ compressionLevel: 1 })
    .toBuffer();
  const skala = Math.min(Math.max(w, h) < SISI_KECIL ? 2 : 1, LEBAR_MAKS / w, TINGGI_MAKS / h);
  const [lebar, tinggi] = [w * skala + 2 * TEPI, h * skala + 2 * TEPI];
  const gambar = `<image href="data:image/png;base64,${png.toString('base64')}" width="${w}" height="${h}"/>`;
  const garis = `<rect width="${w}" height="${h}" fill="none" stroke="#6b7891" stroke-width="${1 / skala}"/><path d="${sisiTerpotong(piksel)}" stroke="#ff2020" stroke-width="${3 / skala}"/>`;
  const latar = (x: number, warna: string, isi: string, atas = '') =>
    `<g transform="translate(${x} ${TINGGI_NAMA})"><rect width="${lebar}" height="${tinggi}" fill="${warna}"/>` +
    `<g transform="translate(${TEPI} ${TEPI})"><g transform="scale(${skala})">${isi}</g>${atas}</g></g>`;
  const nama = `${id}  ${w} x ${h}`;
  const lebarKartu = Math.max(2 * lebar, nama.length * LEBAR_HURUF);
  const kiri = lebarKartu / 2 - lebar;
  const dua = latar(kiri, TERANG, gambar) + latar(kiri + lebar, GELAP, gambar + garis, tanda(tempat, skala));
  return { w: lebarKartu, h: tinggi + TINGGI_NAMA, svg: dua + tulis(nama, 10, '#fff', lebarKartu / 2, 15) };
}

/** Lays the cards out in lines, on as many pages as they need. */
function susunHalaman(kartu: readonly Kartu[]): Kartu[] {
  const halaman: Kartu[] = [{ w: 0, h: 0, svg: '' }];
  let [x, y] = [0, 0];
  for (const { w, h, svg } of kartu) {
    if (x && x + w > LEBAR_HALAMAN) [x, y] = [0, halaman[halaman.length - 1].h];
    if (y && y + h > TINGGI_HALAMAN) {
      halaman.push({ w: 0, h: 0, svg: '' });
      [x, y] = [0, 0];
    }
    const kini = halaman[halaman.length - 1];
    kini.svg += `<g transform="translate(${x} ${y})">${svg}</g>`;
    x += w + TEPI / 2;
    kini.w = Math.ceil(Math.max(kini.w, x));
    kini.h = Math.ceil(Math.max(kini.h, y + h));
  }
  return halaman;
}

async function tulisHalaman(nama: string, tempat: readonly Tempat[]): Promise<string[]> {
  const halaman = susunHalaman(await Promise.all(tempat.map(buatKartu)));
  return Promise.all(
    halaman.map(async ({ w, h, svg }, i) => {
      const berkas = join(FOLDER, `${nama}${i ? `-${i + 1}` : ''}.png`);
      const isi = `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}">${svg}</svg>`;
      await sharp(Buffer.from(isi), { unlimited: true }).flatten({ background: '#586074' }).toFile(berkas);
      return berkas;
    }),
  );
}

/**
 * Writes the contact sheets of a game straight from its rows, and returns their files. With `saring` they show only
 * the frames whose key or sheet holds one of those words.
 */
export async function tulisKontak(game: string, saring: readonly string[]): Promise<string[]> {
  mkdirSync(FOLDER, { recursive: true });
  const hasil: string[] = [];
  for (const sumber of cariSumber(AKAR, [`gambar/${game}`])) {
    const produk = await muatSumber(AKAR, sumber);
    for (const { berkas, lembar } of produk.filter((satu): satu is ProdukLembar => 'lembar' in satu)) {
      const dipilih = ({ id }: Tempat) => saring.some((kata) => id.includes(kata) || lembar.berkas.includes(kata));
      const tempat = tataLembar(lembar).tempat.filter((satu) => !saring.length || dipilih(satu));
      const nama = berkas[0].replace(/^sv-game\/public\/|\.webp$/g, '').replaceAll('/', '-');
      if (tempat.length) hasil.push(...(await tulisHalaman(nama, tempat)));
    }
  }
  if (!hasil.length) throw new Error('No frame is called that.');
  return hasil;
}
