import type { NomorTembok } from '../inti/tipe';
import { infoTanggaBaru, kolomAkhirRuas, posisiJalurBaru } from '../jalur';
import { dasarTangga, konteksTangga, puncakTangga } from '../keadaan';
import { DALAM_ANAK_TANGGA, LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA, TANGGA_PER_RUAS } from '../tetapan';
import { JENIS, type RupaBalok } from './balok';
import { type Pandangan, tembokTerlihat } from './pandangan';
import { BALOK, varianBalok, zonaBalok } from './zona';

/** One thing to draw, at a point of the world: for a block the front left corner of its top, for a flag its foot. */
export interface EntriDunia extends RupaBalok {
  benda: 'balok' | 'tembok' | 'gerbang' | 'bendera';
  x0: number;
  y: number;
  z0: number;
  /** Its step; a wall's number. */
  n: number;
  /** A signpost stands on it. */
  ekstra: boolean;
}

const NOMOR_TEMBOK: readonly NomorTembok[] = [1, 2];
/** Columns of the ground at the start, of the summit's landing and of the straight track's platform. */
const [KOLOM_TANAH, KOLOM_PUNCAK, KOLOM_PELATARAN] = [3, 2, 4];

const kolam: EntriDunia[] = [];
const daftar: EntriDunia[] = [];
let jumlah = 0;
const info = infoTanggaBaru();
const diJalur = posisiJalurBaru();
const diGambar = { x: 0, y: 0 };

function tambah(benda: EntriDunia['benda'], n: number, x0: number, y: number, z0: number): EntriDunia {
  kolam[jumlah] ??= { benda, n, x0, y, z0, ekstra: false, zona: 0, kab: 0, v: 0, jenis: 0 };
  const entri = kolam[jumlah];
  daftar[jumlah++] = entri;
  entri.benda = benda;
  entri.n = n;
  entri.x0 = x0;
  entri.y = y;
  entri.z0 = z0;
  entri.ekstra = false;
  return entri;
}

function tambahBalok(n: number, kol: number, kab: number, jenis: number, v: number): EntriDunia {
  const entri = tambah('balok', n, kol * LEBAR_ANAK_TANGGA, n * NAIK_ANAK_TANGGA, kab * DALAM_ANAK_TANGGA);
  entri.zona = n === 0 && jenis === JENIS.bordes ? BALOK.batu : zonaBalok(n);
  entri.kab = kab;
  entri.jenis = jenis;
  entri.v = v;
  return entri;
}

function tambahBendera(n: number, kol: number, z: number) {
  if (n === 0 || n % 100 !== 0 || n === puncakTangga()) return;
  tambah('bendera', n, (kol + 0.5) * LEBAR_ANAK_TANGGA, n * NAIK_ANAK_TANGGA, z);
}

function susunLurus(dari: number, sampai: number, { kiri, kanan }: Pandangan, adaPulau: boolean) {
  for (let n = dari; n <= sampai; n++) {
    const x = (n - 1) * LEBAR_ANAK_TANGGA;
    if (x + 116 < kiri || x - 10 > kanan) continue;
    tambahBalok(n, n - 1, 1, JENIS.keKanan, varianBalok(n, 1));
    tambahBalok(n, n - 1, 0, JENIS.keKanan, varianBalok(n, 0)).ekstra = n !== 0 && n % TANGGA_PER_RUAS === 0;
    tambahBendera(n, n - 1, 32);
  }
  if (adaPulau || sampai !== puncakTangga() || dari > sampai) return;
  for (let i = 1; i <= KOLOM_PELATARAN; i++) {
    for (let kab = 0; kab <= 1; kab++) tambahBalok(sampai, sampai - 1 + i, kab, JENIS.bordes, i % 3);
  }
}

function kolomBordes(n: number, adaPulau: boolean): number {
  if (n === 0) return KOLOM_TANAH;
  if (n !== puncakTangga()) return 1;
  return adaPulau ? 0 : KOLOM_PUNCAK;
}

function susunBordes(n: number, adaPulau: boolean) {
  const kol = kolomAkhirRuas(n / TANGGA_PER_RUAS - 1);
  for (let i = 0; i < kolomBordes(n, adaPulau); i++) {
    for (let kab = 0; kab <= 2; kab++) {
      const balok = tambahBalok(n, kol - i, kab, JENIS.bordes, varianBalok(n + i, kab * DALAM_ANAK_TANGGA));
      balok.ekstra = n !== 0 && i === 0 && kab === 0;
    }
  }
  tambahBendera(n, kol, DALAM_ANAK_TANGGA);
  // A hair right of wall 1, so that it is drawn after it.
  if (n === 0) tambah('gerbang', 0, 0.6 - LEBAR_ANAK_TANGGA, 0, 0);
}

function susunZigzag(dari: number, sampai: number, adaPulau: boolean) {
  for (let n = dari; n <= sampai; n++) {
    const { kol, z, arah } = konteksTangga.J.infoTangga(n, info);
    tambahBalok(n, kol, z / DALAM_ANAK_TANGGA, arah > 0 ? JENIS.keKanan : JENIS.keKiri, varianBalok(n, 0));
  }
  const tertinggi = Math.min(puncakTangga(), sampai);
  for (let n = Math.max(dasarTangga(), dari - 2); n <= tertinggi; n++) {
    if (n % TANGGA_PER_RUAS === 0) susunBordes(n, adaPulau);
  }
}

/** A wall stands a hair right of its block's corner, so that it is drawn just after that block. */
function susunTembok(nomor: NomorTembok, pandangan: Pandangan) {
  const { J } = konteksTangga;
  J.posTembok(nomor, diGambar);
  if (!tembokTerlihat(pandangan, diGambar.x, diGambar.y)) return;
  const { x, y, z } = J.titikJalur(J.pTembok(nomor), diJalur);
  const kiri = Math.floor(x / LEBAR_ANAK_TANGGA) * LEBAR_ANAK_TANGGA;
  // The straight track's path runs between its two rows, but its walls stand on the front one.
  tambah('tembok', nomor, kiri + 0.5, y, J.lurus() ? 0 : Math.max(0, z - DALAM_ANAK_TANGGA / 2));
}

const urutGambar = (a: EntriDunia, b: EntriDunia) =>
  Number(a.benda === 'bendera') - Number(b.benda === 'bendera') || b.z0 - a.z0 || a.x0 - b.x0 || a.y - b.y;

/**
 * What is in view, in the order of drawing: from the back to the front, then the flags. The summit has blocks only
 * without its island. The list and its entries are good until the next call.
 */
export function susunDunia(pandangan: Pandangan, adaPulau: boolean): readonly EntriDunia[] {
  const dari = Math.max(dasarTangga(), pandangan.terendah);
  const sampai = Math.min(puncakTangga(), pandangan.tertinggi);
  jumlah = 0;
  if (konteksTangga.J.lurus()) susunLurus(dari, sampai, pandangan, adaPulau);
  else susunZigzag(dari, sampai, adaPulau);
  for (const nomor of NOMOR_TEMBOK) susunTembok(nomor, pandangan);
  daftar.length = jumlah;
  return daftar.sort(urutGambar);
}
