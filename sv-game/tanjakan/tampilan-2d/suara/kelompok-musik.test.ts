/*
 * Leads a single picker through a script of states in half-second steps and compares the group
 * reached after each row. The picker's memory carries over, so the order of the rows matters.
 */
import { expect, it } from 'vitest';
import { buatPemilihKelompokMusik, type KeadaanSuara2d } from './kelompok-musik';

const main = (lain: Partial<KeadaanSuara2d> = {}) => ({ fase: 'main', sisa: null, ...lain });

it('follows the clock, a war and the round’s end at once, and other moods only when they last', () => {
  // Two seconds fall short of the 2.5 s hold. High progress for 2 s and the fast mode for 0.5 s
  // add up, as both ask for `tegang`.
  const naskah: [KeadaanSuara2d, detik: number, string][] = [
    [{ fase: 'siap' }, 0.5, 'menunggu'],
    [main(), 2, 'menunggu'],
    [main(), 0.5, 'santai'],
    [main({ sisa: 25 }), 2, 'santai'],
    [main(), 0.5, 'santai'],
    [main({ progres: 0.85 }), 2, 'santai'],
    [main({ B: 0.6 }), 0.5, 'tegang'],
    [main({ war: 0.6, sisa: 11 }), 0.5, 'war'],
    [main({ war: 0.6, sisa: 10 }), 0.5, 'akhir'],
    [{ fase: 'hasil', sisa: 3 }, 0.5, 'menunggu'],
  ];
  const pemilih = buatPemilihKelompokMusik();
  const terpilih = naskah.map(([keadaan, detik]) => {
    for (let t = 0; t < detik; t += 0.5) pemilih.langkah(keadaan, 0.5);
    return pemilih.kelompok;
  });
  expect(terpilih).toEqual(naskah.map((baris) => baris[2]));
});
