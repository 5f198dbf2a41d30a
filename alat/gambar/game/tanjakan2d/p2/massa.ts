// Each team's crowd in its colours. The barricade hides their legs, so the picture ends at the knees.
import { WARNA_SISI } from '../../../../../sv-game/tanjakan/tampilan-2d/tetapan';
import { ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { bergaris, cermin, gelap, KUNING, type Lukisan, lukisan, PUTIH, pejal, sebar, terang, tongkat } from '../gaya';
import { gambarOrang, type Sikap } from '../orang';
import { WARGA } from './warga';

const SEMUA = Object.values(WARGA);
const SIKAP: readonly Sikap[] = ['sorak', 'lambai', 'diam', 'sorak', 'lambai'];
/**
 * The front row stands at y 292, below this height, and that is what cuts it off.
 */
const [LEBAR, TINGGI] = [540, 250];

const panji = (x: number, warna: string) =>
  taruh(
    bergaris(tongkat('M0 0V170', '#D8B356', 6) + pejal('M3 2Q30 -8 48 6T92 8L74 28L92 50Q66 58 48 46T3 46Z', warna, 5)),
    { x, y: 14, putar: -5 },
  );

function massa(warna: string, benih: number): Lukisan {
  const kaus = [warna, terang(warna, 0.35), PUTIH, warna, KUNING, gelap(warna, 0.15)];
  // Steps of 5 through the 13 people of `WARGA` meet nobody twice among the 11 places: with seed 0
  // they are 0, 5, 10, 2, 7, 12 and so on. A cast whose size is a multiple of 5 would repeat
  // itself.
  const orang = (i: number, x: number, y: number, skala: number) =>
    taruh(gambarOrang({ ...SEMUA[(5 * i + benih) % SEMUA.length], baju: kaus[i % 6] }, SIKAP[(i + benih) % 5]), {
      x,
      y: y + 16 * sebar(i, benih),
      skala,
      putar: 10 * sebar(i, benih + 1) - 5,
    });
  // Painted from back to front: flags, back row, front row. The front row counts on from 6, so it
  // continues the walk through the cast.
  return lukisan(
    LEBAR,
    TINGGI,
    panji(84, warna) + panji(330, warna),
    ulang(6, (i) => orang(i, 54 + i * 86, 226, 0.8)),
    ulang(5, (i) => orang(i + 6, 84 + i * 94, 292, 0.9)),
  );
}

export const MASSA: Readonly<Record<string, Lukisan>> = {
  'dp-massa-maju': massa(WARNA_SISI.maju.isi, 0),
  'dp-massa-mundur': cermin(massa(WARNA_SISI.mundur.isi, 3)),
};
