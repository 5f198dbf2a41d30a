// The ceremonial parasol of the boats, the bank and the gate.
import { type Bahan, bulat, gores, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { BAHAN, buatKuas, sapuan } from '../lomba/gaya';

/** Its pole's foot is on the origin and its rim, `jari` to each side, `tinggi` above that. */
export function payung(tebal: number, jari: number, tinggi: number, kain: Bahan, rumbai: Bahan): string {
  const skala = jari / 50;
  const { padat, batang, keping } = buatKuas(tebal / skala);
  const kubah = 'M-50 0C-46 -22 -16 -28 0 -38C16 -28 46 -22 50 0Q0 8 -50 0Z';
  const rusuk = [-30, -10, 10, 30].map((x) => gores(`M0 -38Q${x} -20 ${x * 1.1} 6`, kain[2], 2.4, 0.7)).join('');
  const gelambir = Array.from({ length: 7 }, (_, i) => bulat(i * 14 - 42, 9 - Math.abs(i - 3) ** 2 * 0.4, 8, 10));
  const manik = ulang(7, (i) => pulas(bulat(i * 14 - 42, 12 - Math.abs(i - 3) ** 2 * 0.4, 2.6), BAHAN.emas[0]));
  const isi =
    batang(`M0 0V${tinggi / skala}`, BAHAN.kayu, 6, 0.8) +
    padat(gelambir, rumbai, { bulat: 3, corak: manik }) +
    keping('M0 -54Q9 -42 4 -35H-4Q-9 -42 0 -54Z', BAHAN.emas[1]) +
    padat(kubah, kain, { bulat: 7, corak: rusuk + sapuan([-38, -8], [-26, -18], [-8, -27], 5, '#fff', 0.7) });
  return taruh(isi, { y: -tinggi, skala });
}
