import { fmtAngka, fmtMenitDetik } from '../../shared/angka';
import { ambilMilik } from '../../shared/bersih/saring';
import { TEMA_LARI } from '../../shared/roblox/lari';
import { ZONA } from '../../shared/roblox/rute-jelajah';
import { fotoPenonton, namaPenonton, type Penonton } from '../bersama/penonton';
import { el, type Isi, kotak, type Simpul } from '../bersama/simpul';

// Pieces that the widgets have in common.

export const kepala = (judul: string, ...sub: Isi[]): Simpul =>
  kotak('kepala', el('b', 'judul', judul), el('span', 'sub', ...sub));

export const panel = (kelas: string, ...isi: Isi[]): Simpul => kotak([kelas, 'panel'], ...isi);

/** A board's rows, or what it says while it has none. */
export const daftarBaris = (baris: readonly Isi[], ...kosong: Isi[]): Simpul =>
  baris.length > 0 ? kotak('daftar', ...baris) : kotak('tunggu', el('span', '', ...kosong));

export const lencanaTempat = (tempat: number, awalan = ''): Simpul =>
  el('span', ['nomor', `ke${tempat}`], `${awalan}${tempat}`);

/** A viewer's row: with a place its badge, then picture and name, then the rest. */
export const barisPenonton = (penonton: Penonton, tempat: number | null, ...sisa: Isi[]): Simpul => ({
  ...kotak(
    ['baris', tempat === 1 && 'pertama'],
    tempat !== null && lencanaTempat(tempat),
    fotoPenonton(penonton),
    namaPenonton(penonton.nama),
    ...sisa,
  ),
  kunci: penonton.nama,
});

export const chip = (kelas: string, teks: string): Simpul => el('span', ['chip', kelas], teks);

/** " ×3", and nothing for one. */
export const teksKali = (n: number): string => (n > 1 ? ` ×${fmtAngka(n)}` : '');

export function formatLobi(detik: number): string {
  const bulat = Math.ceil(detik);
  return bulat >= 60 ? fmtMenitDetik(bulat) : `${bulat} dtk`;
}

const IKON_TEMA_LARI: Readonly<Record<string, string>> = { pantai: '🏝️', hutan: '🌲', kota: '🌆', salju: '❄️' };

/** A zone of the game, else one of lari's tracks. */
export function cariTema(game: string, id: string): { nama: string; ikon: string } | undefined {
  const zona = game === 'jelajah' ? ZONA.find((satu) => satu.id === id) : undefined;
  const nama = ambilMilik(TEMA_LARI, id);
  return zona ?? (nama ? { nama, ikon: IKON_TEMA_LARI[id] } : undefined);
}

const STIK_GAME: Simpul = {
  ...el('svg', 'stik', {
    ...el('path', ''),
    atribut: {
      'fill-rule': 'evenodd',
      d: 'M7 5h10a6 6 0 0 1 6 5.5l.7 6a3 3 0 0 1-5.3 2.2L16 16H8l-2.4 2.7A3 3 0 0 1 .3 16.5l.7-6A6 6 0 0 1 7 5zM6 8v2H4v2h2v2h2v-2h2v-2H8V8zm9 3v2.4h2.4V11zm2.8-3v2.4h2.4V8z',
    },
  }),
  atribut: { viewBox: '0 0 24 24' },
};

/** A Roblox user name, when there is one. */
export const lencanaRoblox = (nama: string | undefined): Isi => nama && kotak('roblox', STIK_GAME, el('bdi', '', nama));
