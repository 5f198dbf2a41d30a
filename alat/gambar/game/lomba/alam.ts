// What the wide, repeating layers of both races are made with.
import { bulat, geser, gores, pulas, ulang } from '../../kuas';
import { diRuas, kutub, type Ruas, tabung } from './gaya';

/** Puts a drawing that reaches `jangkau` to each side at `x`, and what runs over one edge in again at the other. */
export const berulangTiap = (periode: number) => (x: number, jangkau: number, isi: string) =>
  [x - periode, x, x + periode]
    .filter((letak) => letak > -jangkau && letak < periode + jangkau)
    .map((letak) => geser(letak, 0, isi))
    .join('');

/** A frond from the origin that starts towards `sudut` and droops, with its leaflets. */
function pelepah(sudut: number, panjang: number, warna: string): string {
  const [tengah, ujung] = [kutub(sudut, panjang * 0.55), kutub(sudut, panjang)];
  const tulang: Ruas[] = [
    [0, 0, 2],
    [tengah[0], tengah[1] - panjang * 0.04, 3],
    [ujung[0], ujung[1] + panjang * 0.3, 0.5],
  ];
  const anak = ulang(13, (i) => {
    const [x, y] = diRuas(tulang, (i + 2) / 15);
    const helai = panjang * 0.25 * Math.sin(((i + 2.5) / 17) * Math.PI);
    return pulas(
      tabung([x, y, 2.6], [x + ujung[0] * 0.07, y + helai, 0.3]) +
        tabung([x, y, 2.2], [x + ujung[0] * 0.16, y - helai * 0.25, 0.3]),
      warna,
    );
  });
  return pulas(tabung(...tulang), warna) + anak;
}

/** A coconut palm on the origin whose crown leans `condong` aside. */
export function kelapa(tinggi: number, condong: number, gelap: string, terang: string): string {
  const batang: Ruas[] = [
    [0, 0, tinggi * 0.03],
    [condong * 0.25, -tinggi * 0.55, tinggi * 0.019],
    [condong, -tinggi, tinggi * 0.015],
  ];
  const cincin = ulang(16, (i) => {
    const [x, y, jari] = diRuas(batang, 0.3 + i / 23);
    return gores(`M${x - jari * 0.8} ${y}h${jari}`, terang, 1.6);
  });
  const tajuk = [-200, -170, -138, -108, -74, -42, -10, 20].map((sudut, i) =>
    pelepah(sudut, tinggi * 0.29, i % 2 ? gelap : terang),
  );
  const buah = [-6, 5, 0].map((x, i) => pulas(bulat(x, 7 + i * 2, tinggi * 0.018), terang));
  return pulas(tabung(...batang), gelap) + cincin + geser(condong, -tinggi, tajuk.join('') + buah.join(''));
}
