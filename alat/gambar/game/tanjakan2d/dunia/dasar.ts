// What the scenery's drawings share.
import { gradasi } from '../../../cat';
import { bulat, pulas, ulang } from '../../../kuas';
import { jalurTeks, taruh, teks } from '../../../lapis';
import { type Lukisan, lukisan, PUTIH, PX_METER, pejal, sebar } from '../gaya';
import type { BarisManifes } from '../manifes';

/** A drawing that stands on the origin, and the box around it. */
export interface Benda {
  w: number;
  h: number;
  isi: string;
}

export const benda = (w: number, h: number, ...lapis: string[]): Benda => ({ w, h, isi: lapis.join('') });

export const tanam = ({ isi }: Benda, x: number, y: number, skala = 1, cermin = false) =>
  taruh(isi, { x, y, skala, cermin });

export const perbesar = ({ w, h, isi }: Lukisan, skala: number) =>
  lukisan(Math.round(w * skala), Math.round(h * skala), taruh(isi, { skala }));

export const keLukisan = (satu: Benda, skala: number) =>
  perbesar(lukisan(satu.w, satu.h, tanam(satu, satu.w / 2, satu.h)), skala);

/** Scenery is never seen at more than 75 pixels a metre. */
export const barisBenda = (daftar: Readonly<Record<string, Benda>>): Record<string, BarisManifes> =>
  Object.fromEntries(
    Object.entries(daftar).map(([nama, satu]) => [nama, [keLukisan(satu, 0.7), { m: satu.h / PX_METER }]]),
  );

/** A value between two others that is always the same for its numbers. */
export const antara = (dari: number, ke: number, i: number, benih: number, k = 0) =>
  dari + (ke - dari) * sebar(i, benih, k);

/** Lettering around (x, y), set smaller where it would be wider than `lebar`. */
export function huruf(kata: string, x: number, y: number, tinggi: number, lebar: number, isi = PUTIH): string {
  const pas = tinggi * Math.min(1, lebar / jalurTeks(kata, { tinggi, isi }).lebar);
  return teks(kata, { tinggi: pas, isi }, { x, y: y + pas / 2 });
}

/** A lumpy mass of round bits that fills an ellipse: foliage, smoke. */
export const gumpalan = (x: number, y: number, rx: number, ry: number, benih: number) =>
  bulat(x, y, 0.8 * rx, 0.8 * ry) +
  ulang(13, (i) => {
    const r = Math.min(rx, ry) * antara(0.28, 0.42, i, benih);
    const sudut = (i * 2 * Math.PI) / 13 + benih;
    return bulat(x + (rx - r) * Math.cos(sudut), y + (ry - r) * Math.sin(sudut), r);
  });

/** A flame standing on (x, y); `fase` from 0 to 1 is one flicker. */
export function nyala(x: number, y: number, w: number, h: number, fase: number): string {
  const lidah = (skala: number, atas: string, bawah: string) => {
    const goyang = (i: number) => Math.sin(2 * Math.PI * (fase + 0.37 * i + 0.3 * skala));
    const t = (u: number, v: number) => `${(x + u * w * skala).toFixed(1)} ${(y - v * h * skala).toFixed(1)}`;
    const kiri = t(-0.36 + 0.05 * goyang(1), 0.62 + 0.1 * goyang(2));
    const kanan = t(0.38 + 0.05 * goyang(3), 0.68 + 0.1 * goyang(4));
    const puncak = t(0.14 * goyang(0), 0.93 + 0.06 * goyang(5));
    return pulas(
      `M${t(-0.3, 0)}C${t(-0.62, 0.16)} ${t(-0.36, 0.4)} ${kiri}Q${t(-0.26, 0.48)} ${t(-0.2, 0.42)}C${t(-0.24, 0.64)} ${t(0.06, 0.72)} ${puncak}C${t(0.26, 0.72)} ${t(0.14, 0.56)} ${t(0.2, 0.44)}Q${t(0.32, 0.52)} ${kanan}C${t(0.46, 0.42)} ${t(0.62, 0.14)} ${t(0.3, 0)}Z`,
      gradasi(0, atas, bawah),
    );
  };
  return lidah(1, '#E8341C', '#FF7A1F') + lidah(0.74, '#FF9A1F', '#FFC928') + lidah(0.42, '#FFE86A', '#FFFBD0');
}

export const batu = (x: number, y: number, r: number, warna: string) =>
  taruh(
    pejal(
      'M-20 0L-17 -14L-4 -22L12 -18L21 -5L18 0Z',
      warna,
      3,
      pulas('M-2 -10L12 -18L21 -5L18 0H-6Z', '#24123C', 0.18),
    ),
    { x, y, skala: r / 20 },
  );
