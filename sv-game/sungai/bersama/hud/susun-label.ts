/** A name over something in the scene; `x` and `y` are parts of the window, from its top left. */
export interface LabelAksi {
  teks: string;
  /** Becomes the label’s `data-tim`. */
  tim: string;
  x: number;
  y: number;
}

/** Where labels may stand, in parts of the window. */
export interface RuangLabel {
  /** One HUD unit, across and down. */
  ux: number;
  uy: number;
  /** What the guide panels cover at each side, and the boards at the top. */
  tepi: number;
  atas: number;
  /** How far down the panels reach; below, only a unit at each side stays free. All the way if left out. */
  sampai?: number;
  /** What stands at the right panel's inner edge, and how far down. */
  kanan?: readonly { lebar: number; sampai: number }[];
  /** What hangs in the middle from the top: half the width of each, and its lower end. */
  tengah?: readonly { separuh: number; sampai: number }[];
  /** Where the gift cards begin, below which no label stands. */
  bawah?: number;
  /** The HUD units after which a label's text is cut beside the panels. */
  teks?: number;
}

/** A label's bottom centre, half its width, and the HUD units after which its text is cut. */
export interface LetakLabel {
  x: number;
  y: number;
  separuh: number;
  teks?: number;
}

// HUD units. Widths are reckoned from the text, generously: to measure them would lay the page out in every frame.
const TINGGI = 5.6;
const BINGKAI = 8;
const HURUF = 1.45;
const TEKS_MAKS = 50;
/** A whole name is worth more than a free board. */
const TEKS_MIN = 38;

/** The longest text, in HUD units, that has room between panels and boards which leave so many free. */
export const teksMuat = (bebas: number): number => Math.max(TEKS_MIN, Math.min(TEKS_MAKS, bebas - BINGKAI));

/** The first free height from `y` in a direction. */
function geser(letak: readonly LetakLabel[], i: number, y: number, langkah: number): number {
  const { x, separuh } = letak[i];
  let bebas = y;
  for (let j = 0; j < i; j++) {
    const lain = letak[j];
    if (Math.abs(lain.x - x) >= lain.separuh + separuh) continue;
    if (Math.abs(lain.y - bebas) >= 0.999 * Math.abs(langkah)) continue;
    bebas = lain.y + langkah;
    j = -1;
  }
  return bebas;
}

/** Fills `letak`: each label between the panels and clear of those before it, above them while there is room. */
export function susunLabel(
  daftar: readonly LabelAksi[],
  { ux, uy, tepi, atas, sampai = 1, kanan = [], tengah = [], bawah = 1, teks: maks = TEKS_MAKS }: RuangLabel,
  letak: LetakLabel[],
): void {
  const tinggi = TINGGI * uy;
  for (let i = 0; i < daftar.length; i++) {
    const { teks, x } = daftar[i];
    const satu = letak[i];
    satu.teks = daftar[i].y - tinggi < sampai ? maks : TEKS_MAKS;
    satu.separuh = (ux * (BINGKAI + Math.min(satu.teks, HURUF * teks.length))) / 2;
    let teratas = atas + tinggi;
    for (const { separuh, sampai } of tengah) {
      if (separuh > 0 && Math.abs(x - 0.5) < separuh + satu.separuh) teratas = Math.max(teratas, sampai + tinggi);
    }
    const y = Math.min(bawah, Math.max(daftar[i].y, teratas));
    const sisi = satu.separuh + (y - tinggi < sampai ? tepi : ux);
    let papan = 0;
    for (const { lebar, sampai } of kanan) if (y - tinggi < sampai) papan = Math.max(papan, lebar);
    satu.x = Math.max(sisi, Math.min(1 - sisi - papan, x));
    satu.y = geser(letak, i, y, -tinggi);
    if (satu.y < teratas) satu.y = geser(letak, i, y, tinggi);
  }
}
