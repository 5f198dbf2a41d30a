import { expect, test, vi } from 'vitest';
import { buatKanvasUji } from './bantu-uji';
import { buatHitungMundur } from './hitung-mundur';

test('each new second ticks once, in turns across counts, and the final ones thump and flash', () => {
  const [bunyi, saatAkhir] = [vi.fn(), vi.fn()];
  const hitung = buatHitungMundur({ y: 0.46, kilat: 0.28, bunyi, saatAkhir });
  const tampil = [5, 4.2, null, 5, 4, 3, 0.2, 0].map((sisa) => {
    const { ctx, teks, isiDari } = buatKanvasUji();
    hitung.perbarui(0.1, sisa, 3);
    hitung.gambar(ctx);
    return `${teks()}${isiDari('fillRect').length ? '!' : ''}`;
  });
  expect(tampil).toEqual(['5', '5', '', '5', '4', '3!', '1!', '']);
  expect(bunyi.mock.calls.map(([isyarat]) => isyarat)).toEqual(['tnTok', 'tnTik', 'tnTok', 'tnDetak', 'tnDetak']);
  expect(saatAkhir).toHaveBeenCalledTimes(2);
});
