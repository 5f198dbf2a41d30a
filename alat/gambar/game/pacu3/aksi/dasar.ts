// What the actions' pictures share: their frames' figures, faces, and water.
import { BINGKAI_AKSI_PACU3, type BingkaiAksi } from '../../../../../sv-game/lomba/pacu3/aksi/bingkai/tabel';
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Bingkai } from '../../../atlas/tipe';
import { type Bahan, bulat, diDalam, gores, persegi, pulas, segi } from '../../../kuas';
import { taruh } from '../../../lapis';
import { buatKuas, diRuas, type Kuas, type Ruas, tabung, WARNA_GARIS } from '../../lomba/gaya';

/** Brushes for the large animals, and for what is shown at the size of a rower or less. */
export const KUAS_BESAR = buatKuas(4.4);
export const KUAS_KECIL = buatKuas(3);

export const BUIH: Bahan = ['#FFFFFF', '#F2FFFB', '#8FDCD8'];
export const AIR: Bahan = ['#BFF6EE', '#45CBC0', '#148A96'];
export const MULUT = '#7A1A2C';
export const LIDAH = '#FF7385';

type TitikBingkai<B extends BingkaiAksi> = (typeof BINGKAI_AKSI_PACU3)[B]['titik'];

/** A frame with the size, pivot and points that the scenes go by. Its drawing is given those points. */
export function bingkaiAksi<B extends BingkaiAksi>(kunci: B, gambar: (titik: TitikBingkai<B>) => string): Bingkai {
  const { size, pivot, titik } = BINGKAI_AKSI_PACU3[kunci];
  return { kunci, size, pivot, titik, gambar: () => gambar(titik) };
}

export const dari = ([x, y]: Titik, dx: number, dy: number): Titik => [x + dx, y + dy];
export const ujung = (ruas: readonly Ruas[]): Ruas => ruas[ruas.length - 1];

/** Places a drawing on a spine at `t`, from 0 to 1, with its x along the spine. It is given the radius there. */
export function diTulang(ruas: readonly Ruas[], t: number, gambar: (jari: number) => string): string {
  const [[x, y, jari], [x0, y0]] = [diRuas(ruas, t), diRuas(ruas, t - 0.04)];
  return taruh(gambar(jari), { x, y, putar: (Math.atan2(y - y0, x - x0) * 180) / Math.PI });
}

export interface GayaMata {
  /** Where it looks, in shares of its radius. */
  lirik?: Titik;
  iris?: string;
  /** A lid of this colour, with the heights of its left and right end from -1 (open) to 1 (shut). */
  kelopak?: readonly [warna: string, kiri: number, kanan: number];
}

/** An open eye with its catch-light. */
export function mata(
  { rinci }: Kuas,
  [x, y]: Titik,
  r: number,
  { lirik = [0, 0], iris, kelopak }: GayaMata = {},
): string {
  const tinggi = 1.18 * r;
  const bola = bulat(x, y, r, tinggi);
  const [px, py] = [x + lirik[0] * r, y + lirik[1] * r];
  const manik =
    (iris ? pulas(bulat(px, py, 0.72 * r, 0.82 * r), iris) : '') +
    pulas(bulat(px, py, (iris ? 0.45 : 0.62) * r, (iris ? 0.58 : 0.74) * r), '#22100A') +
    pulas(bulat(px - 0.22 * r, py - 0.28 * r, 0.24 * r) + bulat(px + 0.26 * r, py + 0.34 * r, 0.1 * r), '#fff');
  const tutup = ([warna, kiri, kanan]: NonNullable<GayaMata['kelopak']>) => {
    const tepi = `M${x - r} ${y + kiri * tinggi}L${x + r} ${y + kanan * tinggi}`;
    return pulas(`${tepi}V${y - tinggi}H${x - r}Z`, warna) + gores(tepi, WARNA_GARIS, 0.28 * r);
  };
  const bayang = pulas(bola, '#D9D4E8') + pulas(bulat(x, y + 0.2 * r, r, tinggi), '#fff');
  return diDalam(bola, bayang + manik + (kelopak ? tutup(kelopak) : '')) + rinci(bola, 1);
}

/** A dark stroke through three points that is thickest in the middle: a brow, a shut eye, a smile. */
export const coretan = (awal: Titik, tengah: Titik, akhir: Titik, tebal: number, warna = WARNA_GARIS) =>
  pulas(tabung([...awal, tebal / 4], [...tengah, tebal / 2], [...akhir, tebal / 4]), warna);

/** An eye that is shut with a smile. */
export const mataSenang = ([x, y]: Titik, r: number) =>
  coretan([x - r, y + 0.3 * r], [x, y - 0.5 * r], [x + r, y + 0.3 * r], 0.5 * r);

/** An eye that is screwed up; its point goes to the right, or with `arah` -1 to the left. */
export const mataKedut = ([x, y]: Titik, r: number, arah: number) =>
  gores(
    `M${x - arah * r} ${y - 0.8 * r}L${x + arah * 0.8 * r} ${y + 0.1 * r}L${x - arah * r} ${y + 0.7 * r}`,
    WARNA_GARIS,
    0.42 * r,
  );

export const pipi = ([x, y]: Titik, r: number, pekat = 0.55) => pulas(bulat(x, y, r, 0.65 * r), '#FF6F86', pekat);

/** An open mouth with the tongue at its bottom, and whatever else is `di` it. */
export const rongga = ({ keping }: Kuas, bentuk: string, [x, y, r]: Ruas, di = '') =>
  keping(bentuk, MULUT) + diDalam(bentuk, pulas(bulat(x, y, r, 0.7 * r), LIDAH) + di);

/** A drop of sweat or spray, its tip turned from straight up. */
export const tetes = ({ keping }: Kuas, [x, y]: Titik, r: number, putar = 0) =>
  taruh(
    keping(`M0 ${-2 * r}Q${r} ${-0.7 * r} ${r} 0A${r} ${r} 0 0 1 ${-r} 0Q${-r} ${-0.7 * r} 0 ${-2 * r}Z`, '#A8E6FF') +
      pulas(bulat(-0.3 * r, -0.1 * r, 0.26 * r, 0.4 * r), '#fff'),
    { x, y, putar },
  );

/** A cloud of foam out of balls. */
export const gumpalan = ({ padat }: Kuas, bola: readonly Ruas[], garis = 0.6) =>
  padat(
    bola.map(([x, y, r]) => bulat(x, y, r)),
    BUIH,
    { bulat: 0.4 * Math.max(...bola.map(([, , r]) => r)), garis },
  );

/** Cuts a figure off at the water line `y`, and lays foam of radius `r` over the cut from `kiri` to `kanan`. */
export function terendam(sosok: string, y: number, [kiri, kanan]: Titik, r: number): string {
  const jumlah = Math.round((kanan - kiri) / (1.7 * r));
  const riak = Array.from({ length: jumlah }, (_, i) => {
    const tinggi = r * [0.7, 1.25, 0.8, 0.55, 1.05, 0.65][i % 6];
    const x = kiri + ((kanan - kiri) * (i + 0.5)) / jumlah;
    return `M${x - 1.25 * r} ${y - r / 2}C${x - r} ${y - r / 2 - 1.5 * tinggi} ${x + r} ${y - r / 2 - 1.5 * tinggi} ${x + 1.25 * r} ${y - r / 2}Z`;
  });
  const genangan = tabung(
    [kiri - r, y - r / 2, 0.1 * r],
    [(kiri + kanan) / 2, y - r / 2, 0.55 * r],
    [kanan + r, y - r / 2, 0.1 * r],
  );
  const buih = buatKuas(r / 6, AIR[2]).padat([genangan, ...riak], BUIH, { bulat: 0.45 * r });
  return diDalam(persegi(-200, y - r / 2 - 900, 1200, 900), sosok) + buih;
}

/** The gold lozenges of a woven cloth, over a box. */
export function songket(x: number, y: number, w: number, h: number, sela: number): string {
  const wajik: string[] = [];
  for (let baris = 0; baris * sela <= 2 * h; baris++) {
    for (let px = x + ((baris % 2) * sela) / 2; px <= x + w; px += sela) {
      const [py, r] = [y + (baris * sela) / 2, sela * (baris % 2 ? 0.1 : 0.24)];
      // biome-ignore format: an outline
      wajik.push(segi([[px, py - r], [px + r, py], [px, py + r], [px - r, py]]));
    }
  }
  return pulas(wajik.join(''), '#FFE27A');
}
