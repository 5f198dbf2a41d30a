/*
 * Feeds the countdown a series of remaining times and reads back its texts, sounds, flashes and
 * position.
 */
import { expect, test, vi } from 'vitest';
import { ELEMEN_BAWAAN } from '../../shared/tanjakan/elemen-kanvas';
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { buatKanvasUji } from './bantu-uji';
import { buatHitungMundur } from './hitung-mundur';

test('each new second ticks once, in turns across counts, and the final ones thump and flash', () => {
  const [bunyi, saatAkhir] = [vi.fn(), vi.fn()];
  const hitung = buatHitungMundur({ y: 0.46, kilat: 0.28, bunyi, saatAkhir });
  // A fresh canvas for each step keeps its marks apart, while `hitung` carries its state along.
  // 4.2 rounds up to the 5 already shown, so it makes no sound; `null` clears the number, so the
  // next 5 counts as new.
  const tampil = [5, 4.2, null, 5, 4, 3, 0.2, 0].map((sisa) => {
    const { ctx, teks, isiDari } = buatKanvasUji();
    hitung.perbarui(0.1, sisa, 3);
    hitung.gambar(ctx);
    return `${teks()}${isiDari('fillRect').length ? '!' : ''}`;
  });
  expect(tampil).toEqual(['5', '5', '', '5', '4', '3!', '1!', '']);
  // The turn between the two ticks carries on after the pause: the second 5 gets `tnTik`, not
  // `tnTok` again.
  expect(bunyi.mock.calls.map(([isyarat]) => isyarat)).toEqual(['tnTok', 'tnTik', 'tnTok', 'tnDetak', 'tnDetak']);
  expect(saatAkhir).toHaveBeenCalledTimes(2);
});

test('it makes way, and holds its place once the streamer has chosen it', () => {
  const hitung = buatHitungMundur({ y: 0.46, kilat: 0, bunyi: vi.fn(), tepi: () => tepi });
  // Rounded to hundredths, since adding half the size back leaves floating-point residue.
  const tengah = () => {
    const { x, y, w, h } = hitung.kotak()!;
    return [x + w / 2, y + h / 2].map((n) => Math.round(100 * n) / 100);
  };
  let tepi: { x: number; y: number } | null = null;
  hitung.perbarui(0.1, 5, 3);
  expect(tengah()).toEqual([0.5, 0.46]);
  tepi = { x: 0.53, y: 0.14 };
  expect(tengah()).toEqual([0.53, 0.14]);
  // With `atur` set, the position from `tepi` is ignored although it is still offered.
  ADEGAN_25.ovl = { baru: { timer: { ...ELEMEN_BAWAAN, atur: true } } } as typeof ADEGAN_25.ovl;
  expect(tengah()).toEqual([0.5, 0.46]);
  ADEGAN_25.ovl = null;
});
