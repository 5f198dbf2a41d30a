/*
 * Guards the numbers and pixels that game code relies on but does not check itself. One test reads
 * points and pivots from the generated table, so it sees a changed drawing only once that table
 * has been built again. The others draw frames afresh from their modules and probe the opacity of
 * single pixels through a shared helper.
 */
import { expect, test } from 'vitest';
import { BINGKAI } from '../../../../../sv-game/tangga/aset/bingkai-dunia.buatan';
import { isiBingkai } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { gambarTugas } from '../../../gambar';
import { buatTugas } from '../../../susun';
import { LANGIT } from './langit';
import { PENONTON } from './penonton';

/** Draws a frame and tells how opaque its pixels are. */
async function bacaAlfa(bingkai: Bingkai) {
  const { data, w } = await gambarTugas(
    buatTugas({ path: bingkai.kunci, size: bingkai.size, layers: [isiBingkai(bingkai)] }),
  );
  // Four bytes a pixel, opacity last: with `w` 100, pixel (2, 3) is at (3 * 100 + 2) * 4 + 3 =
  // 1211. An x beyond the row would silently read a neighbouring row.
  return (x: number, y: number) => data[(Math.round(y) * w + Math.round(x)) * 4 + 3];
}

test('the frames keep the pixels that the scenes count on', () => {
  expect(BINGKAI['dunia.puncak.gong'].titik).toMatchObject({ ayun: [61.3, 3.5], titikPukul: [53.2, 71.6] });
  const penyangga = BINGKAI['dunia.puncak.penyangga-gong'];
  expect([penyangga.titik.gantung[1], penyangga.pivot[1]]).toEqual([125.6, 273.8]);
  expect(BINGKAI['dunia.dekal.tiang-penanda'].titik.papan).toEqual([41, 34]);
  // The HP plate ends 156 above the wall's point, and the wall stands 4 below that point.
  for (const id of ['dunia.tembok.tembok1-utuh', 'dunia.tembok.tembok2-utuh'] as const) {
    // A pivot of 346 gives 162.62 and passes; 347 gives 163.09 and fails.
    expect(BINGKAI[id].pivot[1] * 0.47).toBeLessThan(163);
  }
});

test('the cloud sea is solid along the foot of its band and clear along its top', async () => {
  // `keluarga` has put `sampel.` before the key, hence the match on its end.
  const alfa = await bacaAlfa(LANGIT.find(({ kunci }) => kunci.endsWith('lautan-awan'))!);
  // Steps of 7 from 19 land exactly on 1307, so both edges of the tiled band are tested. The x
  // stands in both arrays only to name the failing column.
  for (let x = 19; x <= 1307; x += 7) expect([x, alfa(x, 0), alfa(x, 219), alfa(x, 221)]).toEqual([x, 0, 255, 255]);
});

test.each(PENONTON)('$kunci shows the face through a hole and covers its rim', async (bingkai) => {
  const alfa = await bacaAlfa(bingkai);
  const [x, y] = bingkai.titik!.kepala as readonly number[];
  const { kepalaR } = bingkai.ciri!.data as { kepalaR: number };
  expect([alfa(x, y), alfa(x - kepalaR * 0.8, y), alfa(x, y + kepalaR * 0.8)]).toEqual([0, 0, 0]);
  // The face is drawn 2 canvas units wider than the hole: 4 of these pixels.
  for (let sudut = 0; sudut < 6.3; sudut += 0.3) {
    expect(alfa(x + Math.cos(sudut) * (kepalaR + 4), y + Math.sin(sudut) * (kepalaR + 4))).toBe(255);
  }
});
