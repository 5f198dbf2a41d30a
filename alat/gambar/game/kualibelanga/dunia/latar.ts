// What the wide layers of the night market have in common.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { utuh } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { diRuas, kutub, pendar, type Ruas, tabung } from '../../lomba/gaya';

export const LEBAR_LATAR = 1440;

/** The page lets each glow: x, y and radius. */
export type Lampu = readonly [x: number, y: number, jari: number];

export const lapisDunia = (
  nama: string,
  size: Bingkai['size'],
  pivot: Titik,
  gambar: () => string,
  titik?: Bingkai['titik'],
) =>
  utuh(`dunia/${nama}.webp`, { kunci: `dunia.${nama}`, size, pivot, titik, gambar, ciri: { logis: 1, grup: 'dunia' } });

/** Puts a drawing that reaches `jangkau` to each side at `x`, and what runs over one edge in again at the other. */
export const berulang = (x: number, jangkau: number, isi: string) =>
  [x - LEBAR_LATAR, x, x + LEBAR_LATAR]
    .filter((letak) => letak > -jangkau && letak < LEBAR_LATAR + jangkau)
    .map((letak) => geser(letak, 0, isi))
    .join('');

export const bohlam = ([x, y, jari]: Lampu) =>
  pendar(x, y, jari * 3.6, '#FFC24A', 0.6) +
  pulas(bulat(x, y, jari), '#FFD76A') +
  pulas(bulat(x, y, jari * 0.62), '#FFFBE6');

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
