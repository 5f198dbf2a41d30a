/*
 * Runs one small table of fields through bentuk, first with unusable input, then with input that
 * is partly valid.
 */
import { describe, expect, it } from 'vitest';
import { bentuk, boolean, bulat, daftar, petaDari, pilihan, teks } from './bentuk';

const ATURAN = bentuk({
  panjang: bulat(1000, { min: 200, maks: 10_000, langkah: 100 }),
  sinematik: boolean(true),
  gaya: pilihan(['A', 'B'], 'A'),
  nama: teks('Tim', 5),
  jeda: daftar((n) => (typeof n === 'number' ? n : null), 2),
  warna: petaDari((k) => k.length < 4, teks('')),
});

describe('bentuk', () => {
  it('turns any value into a complete record', () => {
    const bawaan = { panjang: 1000, sinematik: true, gaya: 'A', nama: 'Tim', jeda: [], warna: {} };
    // A wrong field falls back alone: 'C' is not in the list, and 1 is no boolean.
    for (const masuk of [undefined, null, 'x', 7, [], {}, { panjang: 'x', gaya: 'C', sinematik: 1 }]) {
      expect(ATURAN.bersihkan(masuk)).toEqual(bawaan);
    }
  });

  it('clamps, steps, cuts and drops what it does not know', () => {
    // JSON.parse makes "__proto__" an own key, which an object literal would not.
    const masuk = JSON.parse(
      '{"panjang":"1260","gaya":"B","nama":" Maju\\u0007 terus","jeda":[1,"x",3],"warna":{"a":"b","panjang":"c","__proto__":{"x":1}},"lain":1}',
    );
    const hasil = ATURAN.bersihkan(masuk);
    // 1260 goes to the nearest hundred. The name is trimmed before the cut to 5, so a space may
    // end it, and the list is cut to 2 before 'x' is dropped.
    expect(hasil).toEqual({ panjang: 1300, sinematik: true, gaya: 'B', nama: 'Maju ', jeda: [1], warna: { a: 'b' } });
    expect(Object.getPrototypeOf(hasil.warna)).toBe(Object.prototype);
  });
});
