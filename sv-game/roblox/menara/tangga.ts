/*
 * Turns a ladder into nodes without painting them: one column per side, in the order of `SISI_M`,
 * and the line that tells viewers which word joins which team. The caller hands the nodes to
 * `lukis`.
 */
import { fmtAngka } from '../../shared/angka';
import { SISI_M, type Sisi } from '../../shared/menara/aksi';
import { gambar } from '../bersama/penonton';
import { el, kotak, type Simpul, tebal } from '../bersama/simpul';
import type { Tangga } from './pesan';
import { ikonAksi, judulSisi } from './sisi';

function barisTangga({ id, label, koin, gifts }: Tangga[Sisi][number]): Simpul {
  const isi = kotak(
    'tingkat',
    ikonAksi(id),
    kotak('teks', tebal(label), el('span', 'koin', fmtAngka(koin))),
    kotak('gift', ...gifts.map(({ img }) => gambar('gambar-gift', img))),
  );
  return { ...isi, kunci: id, atribut: { 'data-id': id } };
}

export const isiTangga = (tangga: Tangga): Simpul[] =>
  SISI_M.map((sisi) => kotak([sisi, 'kolom', 'panel'], judulSisi(sisi), ...tangga[sisi].map(barisTangga)));

export function isiAjakan(tangga: Tangga): Simpul {
  // The picture is the first gift of the side's first row; the `?.` steps keep an empty side from
  // throwing.
  const cara = (sisi: Sisi, kata: string) => [
    el('b', [sisi, 'kata'], kata),
    gambar('gambar-gift', tangga[sisi][0]?.gifts[0]?.img ?? ''),
  ];
  return kotak(
    'ajakan panel',
    '💬 Komentar ',
    ...cara('naik', tangga.kataNaik),
    ' atau ',
    ...cara('turun', tangga.kataTurun),
    ' = gabung tim',
  );
}
