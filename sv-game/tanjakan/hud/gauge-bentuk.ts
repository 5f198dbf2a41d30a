// The shapes that the speed gauges are put together from. A gauge is a square of 340 units with its middle at 170;
// angles are degrees clockwise from straight up; 1 em is one unit.

const TENGAH = 170;
const PER_DERAJAT = Math.PI / 180;
const rapi = (x: number) => Math.round(x * 100) / 100;

const px = (r: number, sudut: number) => rapi(TENGAH + r * Math.sin(sudut * PER_DERAJAT));
const py = (r: number, sudut: number) => rapi(TENGAH - r * Math.cos(sudut * PER_DERAJAT));

/** Where a dial value from 0 to 200 sits on a dial of `sapuan` degrees. */
export const sudutSkala = (s: number, sapuan = 270) => -sapuan / 2 + (sapuan * s) / 200;

export const svg = (isi: string) => `<svg class="g-svg" viewBox="0 0 340 340" aria-hidden="true">${isi}</svg>`;

interface GayaBusur {
  tebal: number;
  warna: string;
  /** The share variable that says how much of the arc shows, from its start. */
  isi?: '--v' | '--f';
  /** Other style declarations. */
  gaya?: string;
}

/** An arc from one angle to another; it runs counter-clockwise when the second one is smaller. */
export function busur(r: number, dari: number, ke: number, { tebal, warna, isi, gaya = '' }: GayaBusur): string {
  const besar = Math.abs(ke - dari) > 180 ? 1 : 0;
  const d = `M${px(r, dari)} ${py(r, dari)}A${r} ${r} 0 ${besar} ${ke > dari ? 1 : 0} ${px(r, ke)} ${py(r, ke)}`;
  const bagian = isi ? `stroke-dasharray:calc(var(${isi})*1px) 2px;` : '';
  return `<path d="${d}" pathLength="1" fill="none" stroke-width="${tebal}" style="stroke:${warna};${bagian}${gaya}"/>`;
}

interface GayaSkala {
  /** Outer end of the ticks. */
  r: number;
  /** Colours of the ticks at every 20, 10 and 5; an empty one leaves them out. */
  warna: [panjang: string, sedang: string, pendek: string];
  panjang?: [number, number, number];
  tebal?: [number, number, number];
  sapuan?: number;
}

export function garisSkala({ r, warna, panjang = [20, 13, 8], tebal = [4, 3, 2], sapuan = 270 }: GayaSkala): string {
  const jalur = ['', '', ''];
  for (let s = 0; s <= 200; s += 5) {
    const jenis = s % 20 === 0 ? 0 : s % 10 === 0 ? 1 : 2;
    const a = sudutSkala(s, sapuan);
    const dalam = r - panjang[jenis];
    jalur[jenis] += `M${px(r, a)} ${py(r, a)}L${px(dalam, a)} ${py(dalam, a)}`;
  }
  return jalur
    .map((d, i) => (warna[i] ? `<path d="${d}" stroke="${warna[i]}" stroke-width="${tebal[i]}"/>` : ''))
    .join('');
}

interface GayaLabel {
  r: number;
  ukuran: number;
  warna: string;
  /** Font declarations of the labels. */
  huruf: string;
  /** The full-scale value that dial value 200 stands for. */
  F: number;
  nilai?: readonly number[];
  sapuan?: number;
}

const TIAP_20 = Array.from({ length: 11 }, (_, i) => i * 20);
export const TIAP_40 = Array.from({ length: 6 }, (_, i) => i * 40);

export function labelSkala({ r, ukuran, warna, huruf, F, nilai = TIAP_20, sapuan = 270 }: GayaLabel): string {
  const teks = nilai.map((s) => {
    const a = sudutSkala(s, sapuan);
    const isi = Math.round((s * F) / 200);
    return `<text x="${px(r, a)}" y="${py(r, a)}">${isi}</text>`;
  });
  // Four digits need to be smaller than two.
  const muat = F >= 1000 ? 0.72 : F > 400 ? 0.88 : 1;
  return `<g class="g-skala" fill="${warna}" style="font-size:${rapi(ukuran * muat)}px;${huruf}">${teks.join('')}</g>`;
}

const kotak = (x: number, y: number, w: number, h: number) =>
  `left:${rapi(x)}em;top:${rapi(y)}em;width:${rapi(w)}em;height:${rapi(h)}em;`;

export const cakram = (r: number, latar: string, gaya = '', x = TENGAH, y = TENGAH) =>
  `<span class="g-abs" style="${kotak(x - r, y - r, 2 * r, 2 * r)}background:${latar};${gaya}"></span>`;

/** A disc masked to the band between two radii. */
export const cincin = (luar: number, dalam: number, latar: string) =>
  cakram(luar, latar, `--dalam:${dalam}em;`).replace('g-abs', 'g-abs g-cincin');

export interface GayaJarum {
  panjang: number;
  ekor: number;
  tebal: number;
  latar: string;
  /** Angle as a style value. */
  putar?: string;
  x?: number;
  y?: number;
}

export function jarum({
  panjang,
  ekor,
  tebal,
  latar,
  putar = 'calc(-135deg + 270deg*var(--v))',
  x = TENGAH,
  y = TENGAH,
}: GayaJarum): string {
  const letak = kotak(x - tebal / 2, y - panjang, tebal, panjang + ekor);
  return `<span class="g-jarum" style="${letak}--poros:${panjang}em;background:${latar};rotate:${putar}"></span>`;
}

/** A centred row whose top lies at `y`. */
export const tengah = (y: number, isi: string, gaya = '') =>
  `<span class="g-tengah" style="top:${y}em;${gaya}">${isi}</span>`;

export const teks = (kelas: string, ukuran: number, isi = '', gaya = '') =>
  `<span class="${kelas}" style="font-size:${ukuran}em;${gaya}">${isi}</span>`;

/** A text whose middle lies at an angle on a radius. */
export const teksDi = (r: number, sudut: number, ukuran: number, isi: string, gaya = '', x = TENGAH, y = TENGAH) =>
  `<span class="g-lbl g-titik" style="left:${rapi((px(r, sudut) - TENGAH + x) / ukuran)}em;top:${rapi((py(r, sudut) - TENGAH + y) / ukuran)}em;font-size:${ukuran}em;${gaya}">${isi}</span>`;

export const blok = (banyak: number, gaya = '') =>
  `<span class="g-blok" style="${gaya}">${'<i></i>'.repeat(banyak)}</span>`;

/** A lamp on the dial, its long side along the radius. */
export const lampu = (sudut: number, r: number, kelas: string) =>
  `<i class="g-lampu ${kelas}" style="${kotak(TENGAH - 5, TENGAH - r, 10, 22)}--poros:${r}em;rotate:${rapi(sudut)}deg"></i>`;
