/*
 * Checks the layout for portrait and landscape screens, with a top space that is unreadable,
 * harmless, too large or zero.
 */
import { expect, it } from 'vitest';
import { hitungTataPentoldaki, type TataPentoldaki } from './tata';

it.each<[number, number, unknown, Partial<TataPentoldaki>]>([
  [540, 960, 'x', { u: 5.4, pitaAtas: 234.9, pitaBawah: 700.8, tanah: 480, sempit: false }],
  [540, 960, 0.12, { sAtas: 1, pitaAtas: 350.1, sempit: false }],
  [540, 960, 0.5, { atas: 0.35, sAtas: 0.724, sempit: true, pitaAtas: 465.02, tanah: 570.46 }],
  [1280, 720, 0, { datar: true, u: 5.87, pitaBawah: 489.6, tanah: 360 }],
])('lays out %i × %i under a top space of %j', (w, h, atas, harapan) => {
  // Numbers may differ by less than 0.05, while flags must match exactly; fields that a row leaves
  // out aren't checked.
  const kira = Object.entries(harapan).map(([nama, isi]) => [
    nama,
    typeof isi === 'number' ? expect.closeTo(isi, 1) : isi,
  ]);
  expect(hitungTataPentoldaki(w, h, atas)).toMatchObject(Object.fromEntries(kira));
});
