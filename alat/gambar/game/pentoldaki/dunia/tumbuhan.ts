// Leaves, trees and grass, in centimetres.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { b, taruh } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  bulat,
  diRuas,
  gores,
  type Kuas,
  kutub,
  pulas,
  type Ruas,
  segi,
  tabung,
  ulang,
} from '../gaya';

export const DAUN_TUA: Bahan = ['#7CC868', '#37924C', '#1D6044'];
export const DAUN_MUDA: Bahan = ['#DCF58A', '#8ACB4A', '#459640'];

/** Path data of a leaf that grows from (x, y) towards an angle. */
export function daun(x: number, y: number, panjang: number, derajat: number, lebar = 0.3): string {
  const ke = (jauh: number, belok: number) =>
    kutub(derajat + belok, panjang * jauh, [x, y])
      .map(b)
      .join(' ');
  return `M${b(x)} ${b(y)}Q${ke(0.6, -130 * lebar)} ${ke(1, 0)}Q${ke(0.6, 130 * lebar)} ${b(x)} ${b(y)}Z`;
}

/** Path data of the lumps of a bush or a cloud. */
export const gumpalan = (x: number, y: number, rx: number, ry: number, jumlah = 11): string[] => [
  bulat(x, y, rx * 0.82, ry * 0.8),
  ...Array.from({ length: jumlah }, (_, i) => {
    const jari = Math.min(rx, ry) * (0.36 + 0.07 * Math.sin(i * 2.4 + x));
    const [dx, dy] = kutub((360 * i) / jumlah + x, 1);
    return bulat(x + dx * (rx - jari), y + dy * (ry - jari), jari);
  }),
];

/** A mass of leaves: light ones on its upper side, dark ones below. */
export function rimbun(kuas: Kuas, x: number, y: number, rx: number, ry: number, bahan: Bahan = BAHAN.daun): string {
  const acak = buatAcak(Math.abs(x * 7 + y));
  const corak = ulang(Math.round((rx * ry) / 260) + 3, () => {
    const [dx, dy] = kutub(acak() * 360, Math.sqrt(acak()) * 0.85);
    const sepasang = daun(x + dx * rx, y + dy * ry, 15, 50) + daun(x + dx * rx, y + dy * ry, 15, 125);
    return pulas(sepasang, bahan[dy + dx * 0.4 < 0 ? 0 : 2], 0.6);
  });
  const jumlah = Math.round(5 + (5 * rx) / ry);
  return kuas.padat(gumpalan(x, y, rx, ry, jumlah), bahan, { bulat: ry * 0.36, corak });
}

/** Path data of a palm's frond from the origin: a rib that arches and hangs, with a toothed edge. */
export function pelepah(derajat: number, panjang: number): string {
  const [x, y] = kutub(derajat, panjang);
  const tulang: Ruas[] = [
    [0, 0, 1],
    [x * 0.55, y * 0.6 - panjang * 0.14, 1],
    [x, y + panjang * 0.2, 1],
  ];
  const sisi = (arah: number) =>
    Array.from({ length: 15 }, (_, i): Titik => {
      const [[x0, y0], [x1, y1]] = [diRuas(tulang, i / 15), diRuas(tulang, (i + 1) / 15)];
      const lebar = panjang * 0.17 * Math.sin((Math.PI * (i + 0.5)) / 15.5) * (i % 2 ? 1 : 0.5);
      return kutub((Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI + arah * 55, lebar, [x0, y0]);
    });
  return segi([...sisi(-1), [x, y + panjang * 0.2], ...sisi(1).reverse()]);
}

export const ARAH_PELEPAH = [-118, -62, 168, 12, -158, -22, -90];

/** A coconut palm on the origin, with its crown at (x, y). */
export function kelapa(kuas: Kuas, x: number, y: number, panjang: number): string {
  const batang: Ruas[] = [
    [0, -15, 19],
    [x * 0.25, y * 0.45, 12],
    [x, y, 9],
  ];
  const corak = ulang(13, (i) => {
    const [cx, cy] = diRuas(batang, (i + 0.5) / 13);
    return gores(`M${b(cx - 20)} ${b(cy - 4)}q20 10 40 2`, BAHAN.kayu[2], 3.5, 0.7);
  });
  const tajuk = ARAH_PELEPAH.map((arah, i) =>
    kuas.padat(pelepah(arah, panjang * (i < 2 || i > 5 ? 0.85 : 1)), i < 4 ? DAUN_TUA : BAHAN.daun, { bulat: 9 }),
  );
  const buah = [
    [-14, 12],
    [14, 14],
    [0, 24],
  ].map(([bx, by]) => kuas.padat(bulat(bx, by, 14), BAHAN.kayu, { bulat: 6 }));
  return kuas.padat(tabung(...batang), BAHAN.kayuMuda, { corak }) + taruh(tajuk.join('') + buah.join(''), { x, y });
}

/** Path data of a tuft of grass. */
export const rumpun = (x: number, y: number, tinggi: number, jumlah = 5) =>
  ulang(jumlah, (i) => {
    const sisi = i - (jumlah - 1) / 2;
    return daun(x + sisi * tinggi * 0.1, y, tinggi * (1 - 0.13 * Math.abs(sisi)), -88 + sisi * 19, 0.14);
  });

export const bunga = (x: number, y: number, r: number, warna: string) =>
  pulas(
    ulang(5, (i) => bulat(...kutub(72 * i - 90, r * 0.6, [x, y]), r * 0.45)),
    warna,
  ) + pulas(bulat(x, y, r * 0.3), BAHAN.kuning[2]);

/** A drawing at `x` of a tile, and once more across the seam that it reaches over. */
export const melingkar = (lebar: number, x: number, jangkau: number, gambar: (x: number) => string) =>
  gambar(x) + (x < jangkau ? gambar(x + lebar) : '') + (x > lebar - jangkau ? gambar(x - lebar) : '');
