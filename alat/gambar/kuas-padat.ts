// Brushes for outlined solids in three tones, lit from the upper left, and the curves that such bodies are made of.
import type { Titik } from '../../sv-game/runtime/kanvas/sprite/tipe';
import { isiBingkai } from './atlas/bingkai';
import type { Bingkai } from './atlas/tipe';
import { gradasi, gradasiBulat, saring, simpan } from './cat';
import { type Bahan, bulat, diDalam, geser, gores, pulas, ulang } from './kuas';
import { b, type Letak, taruh } from './lapis';

export const BAMBU: Bahan = ['#FBEBA6', '#DDB95C', '#A1762E'];

/** A point of a spine, with the radius there. */
export type Ruas = readonly [x: number, y: number, jari: number];

const tulis = (x: number, y: number) => `${b(x)} ${b(y)}`;

/** Path data of a closed curve through the points. */
export function mulus(titik: readonly Titik[]): string {
  const ke = (i: number) => titik[(i + titik.length) % titik.length];
  const kendali = (i: number, arah: number) =>
    tulis(ke(i)[0] + (arah * (ke(i + 1)[0] - ke(i - 1)[0])) / 6, ke(i)[1] + (arah * (ke(i + 1)[1] - ke(i - 1)[1])) / 6);
  return `M${tulis(...ke(0))}${ulang(titik.length, (i) => `C${kendali(i, 1)} ${kendali(i + 1, -1)} ${tulis(...ke(i + 1))}`)}Z`;
}

/** The point of a smooth spine at `t`, from 0 at its first point to 1 at its last. */
export function diRuas(ruas: readonly Ruas[], t: number): Ruas {
  const letak = Math.min(1, Math.max(0, t)) * (ruas.length - 1);
  const i = Math.min(ruas.length - 2, Math.floor(letak));
  const u = letak - i;
  const sumbu = (k: number) => {
    const [dari, ke] = [ruas[i][k], ruas[i + 1][k]];
    const sebelum = ruas[i - 1]?.[k] ?? 2 * dari - ke;
    const sesudah = ruas[i + 2]?.[k] ?? 2 * ke - dari;
    const lengkung = 2 * sebelum - 5 * dari + 4 * ke - sesudah + u * (3 * (dari - ke) + sesudah - sebelum);
    return dari + 0.5 * u * (ke - sebelum + u * lengkung);
  };
  return [sumbu(0), sumbu(1), Math.max(0.1, sumbu(2))];
}

/** Path data of a limb: a spine that swells and tapers, with round ends. Tails, necks, leaves and folds are such. */
export function tabung(...ruas: Ruas[]): string {
  const jumlah = 8 * (ruas.length - 1);
  const tepi = (sisi: number) =>
    Array.from({ length: jumlah + 1 }, (_, i) => {
      const [x, y, jari] = diRuas(ruas, i / jumlah);
      const [dari, ke] = [diRuas(ruas, (i - 0.5) / jumlah), diRuas(ruas, (i + 0.5) / jumlah)];
      const arah = Math.atan2(ke[1] - dari[1], ke[0] - dari[0]);
      return tulis(x + sisi * jari * Math.sin(arah), y - sisi * jari * Math.cos(arah));
    });
  const [kiri, kanan] = [tepi(1), tepi(-1).reverse()];
  return `M${kiri.join('L')}A.1 .1 0 0 1 ${kanan.join('L')}A.1 .1 0 0 1 ${kiri[0]}Z`;
}

/** A brush stroke through three points that is pointed at both ends: a fold, a streak, a highlight. */
export const sapuan = (dari: Titik, lewat: Titik, ke: Titik, tebal: number, warna: string, pekat = 1) =>
  pulas(tabung([...dari, 0.3], [...lewat, tebal / 2], [...ke, 0.3]), warna, pekat);

/** The point at an angle in degrees, clockwise from the right. */
export const kutub = (derajat: number, jari: number, [x, y]: Titik = [0, 0]): Titik => [
  x + jari * Math.cos((derajat * Math.PI) / 180),
  y + jari * Math.sin((derajat * Math.PI) / 180),
];

/** Lays the shade of a material along the lower right of a shape and its light along the upper left. */
function tigaNada(besar: number, [terang, , gelap]: Bahan): string {
  const sabit = (dx: number, dy: number, lembut: number, warna: string, nama: string) =>
    `<feOffset in="SourceAlpha" dx="${b(dx * besar)}" dy="${b(dy * besar)}"/><feGaussianBlur stdDeviation="${b(lembut * besar)}" result="geser"/>` +
    `<feFlood flood-color="${warna}" flood-opacity=".8"/><feComposite operator="out" in2="geser" result="${nama}"/>`;
  return saring(
    sabit(0.3, 0.45, 0.14, terang, 'terang') +
      sabit(-0.6, -0.9, 0.16, gelap, 'gelap') +
      '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="terang"/><feMergeNode in="gelap"/></feMerge>' +
      '<feComposite operator="in" in2="SourceAlpha"/>',
    0.1,
  );
}

export interface GayaPadat {
  /** How far the shade reaches into the shape. */
  bulat?: number;
  /** Texture or pattern, cut to the shape and shaded with it. */
  corak?: string;
  /** The outline's width as a share of the brush's. */
  garis?: number;
}

export type Kuas = ReturnType<typeof buatKuasPadat>;

/** The brushes of one sheet. `tebal` is its outline in pixels, chosen so that all are alike on the screen. */
export function buatKuasPadat(tebal: number, warna: string) {
  /** Shapes that melt into one solid with one outline. */
  function padat(bentuk: string | readonly string[], bahan: Bahan, gaya: GayaPadat = {}): string {
    const { bulat: besar = 8, corak, garis = 1 } = gaya;
    const semua = [bentuk].flat();
    const luar = garis ? gores(semua.join(''), warna, 2 * tebal * garis) : '';
    const cahaya = gradasi(25, [bahan[0], 0, 0.4], [bahan[1], 0.5, 0], [bahan[2], 1, 0.3]);
    const isi = semua.map((d) => pulas(d, bahan[1])).join('') + pulas(semua.join(''), cahaya);
    return `${luar}<g filter="${tigaNada(besar, bahan)}">${isi}${corak ? diDalam(semua.join(''), corak) : ''}</g>`;
  }

  /** A round rod along a line: a pole, a rope, a handle. */
  const batang = (d: string, [terang, dasar, gelap]: Bahan, lebar: number, garis = 1) =>
    gores(d, warna, lebar + 2 * tebal * garis) +
    gores(d, gelap, lebar) +
    geser(-lebar * 0.11, -lebar * 0.11, gores(d, dasar, lebar * 0.7)) +
    geser(-lebar * 0.2, -lebar * 0.2, gores(d, terang, lebar * 0.2));

  /** A crease within a figure. */
  const rinci = (d: string, pekat = 0.8) => gores(d, warna, tebal * 0.6, pekat);

  /** A small flat shape with a thin outline. */
  const keping = (d: string, isi: string) => gores(d, warna, tebal * 1.2) + pulas(d, isi);

  /** A bamboo pole from one point to another, with a node every `ruas` pixels. */
  function bambu(dari: Titik, ke: Titik, lebar: number, ruas = lebar * 3): string {
    const panjang = Math.hypot(ke[0] - dari[0], ke[1] - dari[1]);
    const buku = ulang(Math.floor(panjang / ruas), (i) => {
      const d = `M${b((i + 0.5) * ruas)} ${-lebar / 2}q${b(lebar * 0.16)} ${lebar / 2} 0 ${lebar}`;
      return geser(-lebar * 0.12, 0, gores(d, BAMBU[0], lebar * 0.12)) + gores(d, '#7A5220', lebar * 0.11);
    });
    const putar = (Math.atan2(ke[1] - dari[1], ke[0] - dari[0]) * 180) / Math.PI;
    return batang(`M${tulis(...dari)}L${tulis(...ke)}`, BAMBU, lebar) + taruh(buku, { x: dari[0], y: dari[1], putar });
  }

  return { padat, batang, rinci, keping, bambu };
}

/** A soft pool of light. */
export const pendar = (x: number, y: number, rx: number, warna: string, pekat: number, ry = rx) =>
  pulas(bulat(x, y, rx, ry), gradasiBulat(0.5, 0.5, 0.5, [warna, 0, pekat], [warna, 0.45, pekat * 0.4], [warna, 1, 0]));

/** Lays a colour over a drawing: night over scenery, distance over a far layer. */
export const rona = (isi: string, warna: string, kuat: number) =>
  taruh(isi, {
    saring: saring(
      `<feFlood flood-color="${warna}" flood-opacity="${kuat}"/><feComposite operator="atop" in2="SourceGraphic"/>`,
      0.1,
    ),
  });

/** Rubs out of a drawing what another one covers. */
export function hapus(isi: string, penutup: string): string {
  const luas = 'x="-3000" y="-3000" width="6000" height="6000"';
  const topeng = simpan(
    (id) =>
      `<mask id="${id}" maskUnits="userSpaceOnUse" ${luas}><rect ${luas} fill="#fff"/>${rona(penutup, '#000', 1)}</mask>`,
  );
  return `<g mask="${topeng}">${isi}</g>`;
}

/** Fades a part out round a joint, so that no outline crosses the part that it grows from. */
export const lebur = (isi: string, [x, y]: Titik, rx: number, ry = rx) =>
  hapus(isi, pulas(bulat(x, y, rx, ry), gradasiBulat(0.5, 0.5, 0.5, ['#000', 0.6], ['#000', 1, 0])));

/** A frame's picture within a larger one, its pivot at the place given. */
export const pasang = (satu: Bingkai, letak: Letak = {}) =>
  taruh(geser(-satu.pivot[0], -satu.pivot[1], isiBingkai(satu)), letak);

/** A frame of fixed size and pivot whose drawing has its origin on that pivot. */
export const seputarPivot = (kunci: string, size: Bingkai['size'], pivot: Titik, gambar: () => string): Bingkai => ({
  kunci,
  size,
  pivot,
  gambar: () => geser(pivot[0], pivot[1], gambar()),
});
