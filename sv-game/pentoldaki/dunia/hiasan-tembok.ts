import type { IdBingkai } from '../seni/dunia.buatan';
import { type Lukisan, taruhDiDunia } from './lukisan';

/** What the wall holds, in the order in which it comes along the slope: one row under the other, each set off. */
const HIASAN: readonly IdBingkai[] = [
  'dinding.ceruk-lampu',
  'dinding.fosil',
  'dinding.pancuran',
  'dinding.ceruk-kucing',
  'dinding.gentong',
  'dinding.ceruk-bakso',
];
/** In metres: between two of a row, between the rows, and from the road to the middle of the first. */
const JARAK = { kolom: 3.8, baris: 2.45, atas: 2 };
/** Roots hang from the road between the first row's things. */
const AKAR = { tiap: 3, turun: 1.5 };

/** Niches, a spring, roots and buried things, fixed to the wall. */
export function gambarHiasanTembok(lukisan: Lukisan) {
  const { kam, lereng } = lukisan;
  const { kolom, baris, atas } = JARAK;
  for (let i = Math.floor(kam.kiri() / kolom) - 1; (i - 0.5) * kolom < kam.kanan(); i++) {
    for (let j = 0; ; j++) {
      const x = (i + (j % 2) / 2) * kolom;
      const y = lereng.tinggiTanah(x) - atas - j * baris;
      if (kam.keY(y + 1) > kam.H) break;
      const nomor = (((i + 2 * j) % HIASAN.length) + HIASAN.length) % HIASAN.length;
      taruhDiDunia(lukisan, HIASAN[nomor], x, y);
    }
    const x = (i + 0.5) * kolom;
    if (i >= 0 && i % AKAR.tiap === 0) taruhDiDunia(lukisan, 'dinding.akar', x, lereng.tinggiTanah(x) - AKAR.turun);
  }
}
