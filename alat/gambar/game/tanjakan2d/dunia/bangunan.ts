// The parts that shops and gate buildings are put together from. Units are the view's pixels; y is a part's top.
import { gradasi } from '../../../cat';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { b, taruh } from '../../../lapis';
import {
  ARANG,
  balok,
  bola,
  gelap,
  KAYU,
  KROM,
  KUNING,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  sudut,
  terang,
  tongkat,
} from '../gaya';
import { gambarOrang, type Orang } from '../orang';
import { huruf } from './dasar';

export const GENTENG = '#C85A38';
/**
 * The stops at 0.3 and 0.34 lie close together, so the pane jumps from mid blue to near white and
 * reads as a reflection, not as an even fade.
 */
const KACA = gradasi(55, ['#B8ECFF', 0], ['#7CC4EE', 0.3], ['#D9F4FF', 0.34], ['#6CB4E8', 0.46], ['#3A7CC0', 1]);

/** A wall down to the ground, shaded under its eaves, with a plinth. */
export const dinding = (x: number, y: number, w: number, warna: string, kaki = gelap(warna, 0.3), corak = '') =>
  pejal(
    persegi(x, y, w, 2 - y, 2),
    warna,
    4,
    corak +
      petak(x, -20, w, 22, kaki) +
      pulas(persegi(x, y, w, 30), gradasi(0, ['#24123C', 0, 0.35], ['#24123C', 1, 0])),
  );

/**
 * `y` is the wall's top and so negative. A top at -36 gives floor(36 / 14) = 2 lines, at -36 and
 * -22; the lowest board takes whatever height is left down to the ground.
 */
export const papanKayu = (x: number, y: number, w: number) =>
  gores(
    ulang(Math.floor(-y / 14), (i) => `M${x} ${y + 14 * i}h${w}`),
    '#24123C',
    1.2,
    0.25,
  );

/** A roof whose ridge is shorter than its eaves by `susut` at each end: tiles, or corrugated sheets. */
export function atap(x: number, y: number, w: number, h: number, susut: number, warna: string, seng = false): string {
  const corak = seng
    ? ulang(Math.floor(w / 12), (i) => `M${b(x + susut + ((w - 2 * susut) * i * 12) / w)} ${y}L${x + 12 * i} ${y + h}`)
    : ulang(
        Math.floor(h / 12),
        (j) => `M${x - 8 * (j % 2)} ${y + 9 + 12 * j}${'q8 9 16 0'.repeat(Math.ceil(w / 16) + 1)}`,
      );
  // The ridge and eaves bars come after the roof's body, so they cover the ends of the pattern's
  // lines.
  return (
    pejal(
      sudut(`${x} ${y + h}, ${x + susut} ${y}, ${x + w - susut} ${y}, ${x + w} ${y + h}`),
      warna,
      5,
      gores(corak, gelap(warna, 0.35), 1.6, 0.7),
    ) + tongkat(`M${x + susut} ${y}H${x + w - susut}M${x + 2} ${y + h}H${x + w - 2}`, gelap(warna, 0.12), 6)
  );
}

/** A gable that faces the road, with its roof's edge. */
export const pelana = (x: number, y: number, w: number, h: number, warna: string, tepi: string) =>
  pejal(`M${x} ${y + h + 1}L${x + w / 2} ${y}L${x + w} ${y + h + 1}Z`, warna, 3) +
  tongkat(`M${x - 10} ${y + h + 3}L${x + w / 2} ${y}L${x + w + 10} ${y + h + 3}`, tepi, 13);

/**
 * `isi` goes between the glass and the bars, so whatever is shown in the window stands behind its
 * frame. Panes need one bar fewer than their count: a width of 60 with 3 columns gets bars at 20
 * and 40.
 */
export const jendela = (x: number, y: number, w: number, h: number, bingkai = PUTIH, kolom = 2, baris = 1, isi = '') =>
  pulas(persegi(x, y, w, h), KACA) +
  isi +
  gores(
    persegi(x, y, w, h) +
      ulang(kolom - 1, (i) => `M${b(x + (w * (i + 1)) / kolom)} ${y}v${h}`) +
      ulang(baris - 1, (i) => `M${x} ${b(y + (h * (i + 1)) / baris)}h${w}`),
    bingkai,
    3,
  ) +
  petak(x - 3, y + h + 1, w + 6, 3, ARANG, 0.25);

/**
 * Heights are shares of `h` measured up from the ground. For a door of 100 the upper panel spans
 * -92 to -52 and the lower one -42 to -9, which leaves the knob at -47 in the gap between them.
 * Changing one share means checking the other two.
 */
export const pintu = (x: number, w: number, h: number, warna = KAYU) =>
  balok(
    x,
    -h,
    w,
    h + 2,
    warna,
    3,
    gores(persegi(x + 7, 8 - h, w - 14, 0.4 * h) + persegi(x + 7, -0.42 * h, w - 14, 0.33 * h), gelap(warna), 2),
  ) + noktah(x + w - 6, -0.47 * h, 2.5, KUNING);

/** A dark doorway with a roll shutter that is down by a share. */
export const gulung = (x: number, w: number, h: number, turun: number, isi = '') =>
  pulas(persegi(x, -h, w, h), gradasi(0, '#221C30', '#4A4258')) +
  isi +
  balok(
    x,
    -h,
    w,
    h * turun,
    '#AEB4C4',
    1,
    gores(
      ulang(Math.floor((h * turun) / 7), (i) => `M${x} ${7 * i + 5 - h}h${w}`),
      '#6B7080',
      1.2,
    ),
  ) +
  balok(x - 4, -h - 8, w + 8, 11, '#6B7080', 3);

/**
 * An awning with its top edge 10 shorter at both ends than its lower one, and a scalloped hem.
 */
export const kanopi = (x: number, y: number, w: number, h: number, warna: string) => {
  // The stripe count is odd, so that both outer stripes have the awning's own colour. A width of
  // 200 gives 2 * 4 + 1 = 9 stripes, of which the 4 with odd numbers turn white below.
  const n = 2 * Math.round(w / 48) + 1;
  // The hem is drawn from right to left, one scallop to a stripe, so `n` steps of w / n lead back
  // to the left corner before the path closes. The control points lie 14 down, which makes a
  // scallop hang 7 deep.
  const d = `M${x + 10} ${y}H${x + w - 10}L${x + w} ${y + h}${`q${b(-w / n / 2)} 14 ${b(-w / n)} 0`.repeat(n)}Z`;
  // White strips are 12 longer than `h`, more than the 7 of the scallops, so they colour the hem
  // to its tips.
  return pejal(
    d,
    warna,
    3,
    ulang((n - 1) / 2, (i) => petak(x + ((2 * i + 1) * w) / n, y, w / n, h + 12, PUTIH)) +
      petak(x, y + h - 4, w, 16, ARANG, 0.14),
  );
};

/** A sign around (x, y). */
export const plang = (kata: string, x: number, y: number, w: number, h: number, warna: string, tinta = PUTIH) =>
  balok(x - w / 2, y - h / 2, w, h, warna, 7) +
  gores(persegi(x - w / 2 + 4, y - h / 2 + 4, w - 8, h - 8, 4), tinta, 1.5, 0.6) +
  huruf(kata, x, y, 0.5 * h, w - 24, tinta);

/**
 * `x` is the middle and `y` the top. The height of 2 - y sinks the foot 2 below the ground line,
 * as `dinding` does, so no gap shows under it.
 */
export const pilar = (x: number, y: number, w: number, warna: string) => balok(x - w / 2, y, w, 2 - y, warna, 2);

/** A pyramid of things, each `w` wide and `h` high, standing on its origin. */
export const tumpuk = (x: number, dasar: number, w: number, h: number, satu: string) =>
  ulang(dasar, (j) => ulang(dasar - j, (i) => geser(x + w * (i + j / 2), -h * j, satu)));

/**
 * Spans -16 to 16 across and -27 to 0 in height. Given to `tumpuk` with steps of 32 and 27, boxes
 * stand edge to edge.
 */
export const KARDUS = balok(
  -16,
  -27,
  32,
  27,
  '#D2A264',
  2,
  petak(-3, -27, 6, 12, '#F4E4C0') + petak(5, -10, 7, 5, PUTIH),
);
/**
 * Its bottom lies 1 below the origin, so sacks stacked by 19 overlap slightly instead of showing a
 * gap.
 */
export const KARUNG = balok(-20, -19, 40, 20, '#F0E6CC', 9, petak(-8, -20, 16, 22, '#4CA85A'));
export const BAN = balok(-19, -12, 38, 12, ARANG, 6, gores('M-10 -10v8M0 -10v8M10 -10v8', '#5D5876', 2));
export const tong = (x: number, warna: string) =>
  balok(x - 15, -46, 30, 47, warna, 4, gores(`M${x - 15} -32h30M${x - 15} -15h30`, gelap(warna, 0.4), 2));
/**
 * `x` is the left end here, while for `tong` it is the middle. The legs reach up to -22 and the
 * seat, drawn after them, covers -27 to -19 and hides their tops.
 */
export const bangku = (x: number, w: number, warna = KAYU) =>
  tongkat(`M${x + 8} 0V-22M${x + w - 8} 0V-22`, gelap(warna), 5) + balok(x, -27, w, 8, warna, 3);

/** Shelves of small coloured goods. */
export const rak = (x: number, y: number, w: number, baris: number) =>
  ulang(
    baris,
    (j) =>
      ulang(Math.floor(w / 11), (i) =>
        petak(
          x + 11 * i + 1,
          y + 19 * j + (i % 3),
          8,
          14 - (i % 3),
          ['#F2542D', KUNING, '#4CBB6A', PUTIH, '#3F8AE9', '#FF8AC8'][(i * 5 + j * 2) % 6],
        ),
      ) + petak(x, y + 19 * j + 14, w, 3, '#8A7A6A'),
  );

/**
 * One colour takes 40 of the table's width and gets a heap of 3 + 2 + 1 = 6 fruits. Their centres
 * at 9, 20 and 31 with a radius of 6.5 leave 2.5 free at both sides of the slot, and the lowest
 * row, centred at -42, just touches the table top at -36.
 */
export const mejaBuah = (x: number, warna: readonly string[]) =>
  balok(x, -36, 40 * warna.length, 38, KAYU, 3, papanKayu(x, -36, 40 * warna.length)) +
  warna.map((buah, i) => geser(x + 40 * i + 9, -42, tumpuk(0, 3, 11, 9, bola(0, 0, 6.5, buah)))).join('');

/**
 * `y` is the foot of the pole and the cloth hangs from 2 below its top. The cloth is white, and
 * `warna` is laid over its upper half only.
 */
export const bendera = (x: number, y: number, tinggi: number, warna = MERAH) =>
  tongkat(`M${x} ${y}v${-tinggi}`, KROM, 4) +
  geser(
    x + 2,
    y - tinggi + 2,
    pejal('M0 0Q12 -5 24 1T48 1V31Q36 36 24 30T0 30Z', PUTIH, 2, pulas('M0 -8H50V16Q36 21 24 15T0 15Z', warna)),
  );

/**
 * One stroke makes both hands: down from 0.6 of the radius to the centre, then 0.45 to the right,
 * which shows three o'clock. The face is 3 smaller than the case, so `r` must be larger than 3.
 */
export const jam = (x: number, y: number, r: number) =>
  bola(x, y, r, ARANG) + noktah(x, y, r - 3, PUTIH) + gores(`M${x} ${y - 0.6 * r}V${y}h${0.45 * r}`, ARANG, 2.5);
export const palang = (x: number, y: number, r: number, warna: string) =>
  pulas(bulat(x, y, r), warna) +
  gores(`M${x - 0.5 * r} ${y}h${r}M${x} ${y - 0.5 * r}v${r}`, terang(warna, 0.95), 0.36 * r);
export const warga = (x: number, orang: Orang) => taruh(gambarOrang(orang, 'lambai'), { x, skala: 0.42 });
