/*
 * Paints the gift ladders and lights up the row of a gift that has come. `tampilkan` turns a
 * cleaned ladder into node descriptions, one panel a side, which `lukis` puts into the page;
 * `nyalakan` later gets a row's live element by its id and writes into it. The two meet in the
 * badge, which painting leaves empty and a pulse fills. The `ganggu` panel is optional.
 */
import { fmtAngka } from '../../shared/angka';
import { ambilMilik } from '../../shared/bersih/saring';
import type { DefinisiGameRoblox, SisiRoblox } from '../../shared/roblox/tipe';
import { buatNyalaBaris } from '../bersama/nyala-baris';
import { gambar } from '../bersama/penonton';
import { el, kotak, lukis, putarUlang, type Simpul, tebal } from '../bersama/simpul';
import { kepala, panel, teksKali } from './panel';
import type { BarisTangga, Tangga } from './pesan';

const NYALA_MS = 2600;

type Kepala = readonly [judul: string, atas: string, bawah: string];

const KEPALA_LARI: Kepala = ['▲ MAJU', 'gift apa pun', 'membantu pelarimu'];
const KEPALA_GANGGU: Kepala = ['▼ GANGGU', 'gift ini menghambat', 'pelari lain'];
/**
 * A game without an entry here gets `KEPALA_LARI`. The `ganggu` side has one heading for every
 * game.
 */
const KEPALA_MAJU: Readonly<Record<string, Kepala>> = {
  sultanbola: ['⚽ TENDANGAN', 'gift = jenis', 'tendanganmu'],
  gerobak: ['⚡ NGEBUT', 'gift apa pun', 'mendorong gerobakmu'],
  jelajah: ['⚡ AKSI GIFT', 'gift apa pun', 'membantu pelarimu'],
};
const KAKI_GANGGU = 'Sasaran pasti: pelari di depanmu / pemimpin';

/** The footnote of a ladder that brings none. */
function kakiBawaan(K: DefinisiGameRoblox): string {
  if (K.GAME === 'gerobak') return 'Makin besar koin gift, makin jauh gerobakmu melaju';
  // Cheapest first, as the indexes below expect. `map` has made a new array, so the sort leaves
  // the game's own list alone.
  const harga = K.aksiJenis('maju')
    .map((id) => K.AKSI[id].koin)
    .sort((a, b) => a - b);
  // Prices of 1, 5, 10 and 50 give 50 + 5 + 1 = 56, which `K.pecah` then splits for the example;
  // three prices or fewer are simply added up. The starting 0 keeps `reduce` from throwing on an
  // empty list.
  const koin = (harga.length > 3 ? [harga[3], harga[1], harga[0]] : harga).reduce((a, b) => a + b, 0);
  const contoh = K.pecah(koin, 'maju').map(({ id, n }) => K.AKSI[id].label + teksKali(n));
  return `Gift besar dipecah ke tingkat (${fmtAngka(koin)} koin = ${contoh.join(' + ')})`;
}

function barisTangga(sisi: SisiRoblox, { id, ikon, label, ket, koin, gifts }: BarisTangga): Simpul {
  // A `ganggu` row names its gifts and falls back to `ket` when it has none; a `maju` row shows
  // `ket` even when it has gifts.
  const keterangan = sisi === 'ganggu' && gifts.length > 0 ? gifts.map(({ name }) => name).join(' · ') : ket;
  // The badge must stay the last child, because `nyalakan` writes into `lastElementChild`.
  const isi = kotak(
    'tingkat',
    el('span', 'koin', fmtAngka(koin)),
    kotak('gift', ...gifts.map(({ img, name }) => gambar('gambar-gift', img, name))),
    kotak('teks', tebal(`${ikon} ${label}`), el('small', '', keterangan)),
    el('span', 'lencana'),
  );
  return { ...isi, kunci: id, atribut: { 'data-id': id } };
}

const panelTangga = (sisi: SisiRoblox, [judul, atas, bawah]: Kepala, baris: BarisTangga[], kaki: string): Simpul =>
  panel(
    `tangga ${sisi}`,
    kepala(judul, atas, el('br', ''), bawah),
    ...baris.map((satu) => barisTangga(sisi, satu)),
    kotak('kaki', kaki),
  );

/** The panels that say which gift does what, and light up the row of a gift that came. */
export function buatTangga(K: DefinisiGameRoblox, maju: HTMLElement, ganggu: HTMLElement | undefined) {
  const kaki = kakiBawaan(K);
  // Both panels share one keeper of pulses, so a caller gives an id and no side.
  const nyala = buatNyalaBaris(ganggu ? [maju, ganggu] : [maju], NYALA_MS);

  function tampilkan(tangga: Tangga) {
    const judul = ambilMilik(KEPALA_MAJU, K.GAME) ?? KEPALA_LARI;
    lukis(maju, panelTangga('maju', judul, tangga.maju, tangga.kaki.maju || kaki));
    if (ganggu) lukis(ganggu, panelTangga('ganggu', KEPALA_GANGGU, tangga.ganggu, KAKI_GANGGU));
  }

  function nyalakan(id: string, n: number, nama = '') {
    nyala.nyalakan(id, (baris) => {
      putarUlang(baris, 'nyala');
      // Without a name the last two arguments are empty strings and the badge reads ×3; with one
      // it reads ×3 · Ani. The `bdi` keeps a name written from right to left from reordering the
      // count beside it.
      lukis(baris.lastElementChild!, `×${fmtAngka(n)}`, nama && ' · ', nama && el('bdi', '', nama));
    });
  }

  return { tampilkan, nyalakan, padamkan: nyala.padamkanSemua };
}
