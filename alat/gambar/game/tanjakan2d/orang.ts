// One figure for everybody: spectators, passengers and drivers. It stands on the origin, 200 units tall.
import { bulat, geser, gores, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { ARANG, balok, bergaris, bola, gelap, noktah, PUTIH, pejal, petak, sudut, tongkat } from './gaya';

export type Tutup = 'pendek' | 'kuncir' | 'sanggul' | 'hijab' | 'peci' | 'caping' | 'topi' | 'helm';
/**
 * A new value needs a mouth in `MULUT` and arms in `LENGAN`. 'tegang' also changes the brows and
 * the order of layers.
 */
export type Sikap = 'diam' | 'sorak' | 'lambai' | 'tegang';
export interface Orang {
  tutup: Tutup;
  /** The colour of what covers the head; then those of the shirt and of the trousers or skirt. */
  warna: string;
  baju: string;
  bawah: string;
  kulit?: string;
  /**
   * `kepala` reads 'kumis', 'kacamata' and 'uban'; `gambarOrang` reads the rest. 'pendek' here
   * raises the hem and has nothing to do with the `Tutup` of the same spelling.
   */
  ciri?: readonly ('kumis' | 'kacamata' | 'rok' | 'pendek' | 'batik' | 'lurik' | 'dasi' | 'gemuk' | 'uban')[];
  /**
   * Goes into the right hand only.
   */
  bawa?: 'bendera' | 'ponsel' | 'bola' | 'bakul' | 'tongkat';
}

export const RAMBUT = '#2E2233';
const KULIT = '#EDB583';
const PONI = 'M-33 4Q-42 -38 0 -36Q38 -38 32 -4Q22 -12 16 -20Q0 -8 -20 -12L-25 6Z';
/**
 * The part in front of the head, painted last by `kepala`. What belongs behind the head for
 * 'kuncir', 'sanggul' and 'hijab' is painted there first. For 'pendek' the colour has no effect.
 */
const TUTUP: Record<Tutup, (warna: string) => string> = {
  pendek: () => '',
  kuncir: (w) => bola(-33, -20, 7, w),
  sanggul: (w) => bola(-24, -32, 6, w),
  hijab: (w) => pejal('M-31 2Q-34 -35 2 -35Q34 -34 33 0Q22 -19 4 -20Q-18 -18 -31 2Z', w, 3),
  peci: (w) => pejal(sudut('-31 -16, -27 -43 6, 27 -43 6, 31 -18'), w, 4),
  caping: (w) =>
    pejal(
      'M-54 -12L0 -48L54 -12Q0 -22 -54 -12Z',
      w,
      4,
      gores('M0 -48L-26 -14M0 -48L0 -16M0 -48L26 -14', gelap(w), 1.5),
    ),
  topi: (w) => pejal('M-33 -12Q-32 -42 0 -42Q28 -42 31 -22L50 -17Q52 -11 44 -11Z', w, 4, noktah(12, -28, 6, PUTIH)),
  helm: (w) =>
    pejal(
      'M-24 24Q-42 16 -38 -12Q-32 -44 2 -43Q34 -42 38 -13L-8 -12Q-10 18 -24 24Z',
      w,
      6,
      gores('M-40 -14Q-10 -36 32 -30', PUTIH, 5),
    ),
};
/**
 * Mouths are centred on x = 8, not 0, to match the head's turn to the right.
 */
const MULUT: Record<Sikap, string> = {
  diam: gores('M0 15Q8 22 16 14', '#7A2430', 2.6),
  lambai: pulas('M-1 13H17Q15 24 8 24T-1 13Z', '#7A2430') + petak(1, 13, 14, 3, PUTIH),
  sorak: pulas('M-2 11H18Q18 28 8 28T-2 11Z', '#7A2430') + petak(0, 11, 16, 3.5, PUTIH) + noktah(8, 24, 4, '#FF7A8A'),
  tegang: pulas(bulat(8, 18, 5, 6), '#7A2430') + pulas('M30 -14q8 12 0 13q-8 -1 0 -13', '#8ADCFF'),
};

/** A head around the origin, turned a little to the right. */
export function kepala({ tutup, warna, kulit = KULIT, ciri = [] }: Orang, sikap: Sikap): string {
  // Also colours the brows and the moustache, so they change together with the hair.
  const rambut = ciri.includes('uban') ? '#DDDAE4' : RAMBUT;
  const alis = sikap === 'tegang' ? 'M-10 -8L0 -12M16 -12L25 -8' : 'M-10 -10Q-5 -13 0 -11M15 -11Q20 -13 24 -10';
  // Order matters: back hair or cloth, face, features, then the head cover. Conditions that fail
  // leave `false` in the list, and the filter keeps that word out of the joined drawing. With
  // 'hijab' the face is smaller and has no fringe or ear.
  return [
    tutup === 'kuncir' && pejal('M-26 -26Q-58 -24 -46 26Q-30 12 -28 -8Z', rambut, 4),
    tutup === 'sanggul' && bola(-30, -20, 15, rambut),
    tutup === 'hijab' &&
      pejal('M-37 0Q-38 -39 0 -39T37 0Q37 22 28 32Q34 48 4 58Q-36 48 -30 30Q-37 18 -37 0Z', warna, 7),
    tutup === 'hijab'
      ? bola(5, 2, 27, kulit)
      : bola(0, 0, 32, kulit, 31) + pejal(PONI, rambut, 4) + bola(-28, 5, 6, kulit),
    ulang(
      2,
      (i) =>
        pulas(bulat(-4 + 23 * i, 0, 4, 5.4), '#241626') +
        noktah(-5 + 23 * i, -2, 1.6, '#fff') +
        noktah(-10 + 35 * i, 11, 4.5, '#FF6F6F', 0.35),
    ),
    gores(alis, rambut, 2.4) + gores('M9 4q4 4 -1 5', gelap(kulit, 0.3), 1.8) + MULUT[sikap],
    ciri.includes('kumis') && pulas('M-4 15Q2 7 8 10Q14 7 20 14Q14 15 8 13Q2 16 -4 15Z', rambut),
    ciri.includes('kacamata') && gores(`${bulat(-4, 0, 9)}${bulat(19, 0, 9)}M5 -1h5M-13 -1H-27`, ARANG, 2.4),
    TUTUP[tutup](warna),
  ]
    .filter(Boolean)
    .join('');
}

/** Elbow and hand of the left and of the right arm. */
const LENGAN: Record<Sikap, readonly (readonly number[])[]> = {
  diam: [
    [-34, -92, -31, -68],
    [34, -92, 32, -68],
  ],
  sorak: [
    [-45, -128, -50, -160],
    [45, -128, 51, -160],
  ],
  lambai: [
    [-41, -94, -25, -76],
    [45, -118, 50, -148],
  ],
  tegang: [
    [-36, -92, -20, -124],
    [38, -92, 26, -124],
  ],
};
/** What the right hand holds, around that hand. */
const BAWAAN = {
  bendera: () =>
    tongkat('M0 10V-46', '#C89A54', 3) + balok(-34, -48, 34, 24, PUTIH, 2, petak(-34, -48, 34, 12, '#E8333F')),
  ponsel: () => balok(-8, -26, 16, 27, ARANG, 3) + petak(-5, -22, 10, 17, '#8ADCFF'),
  // The replacement touches only the first tag end, so it relies on `gores` giving a single
  // element here.
  bola: () =>
    bola(6, -6, 18, PUTIH) +
    noktah(6, -6, 6, ARANG) +
    gores(bulat(6, -6, 15), ARANG, 5).replace('/>', ' stroke-dasharray="3 16"/>'),
  bakul: () =>
    bola(-4, 0, 10, '#4CBB4A') +
    bola(10, 0, 8, '#F2542D') +
    pejal(sudut('-18 2, 22 2, 16 30 6, -12 30 6'), '#D9A55A', 4, gores('M-18 12h40M-18 21h40', '#96602A', 2)),
  tongkat: () => tongkat('M-4 -2q12 -10 12 4V66', '#8A5226', 5),
};

export function gambarOrang(orang: Orang, sikap: Sikap): string {
  const { baju, bawah, kulit = KULIT, ciri = [], bawa } = orang;
  // Widens the shirt's lower edge only, to 34 instead of 25 on either side; the shoulders stay at
  // 23.
  const w = ciri.includes('gemuk') ? 32 : 23;
  // The hem's y, shared by trousers and skirt. Trousers start at -74, so they are 60 long, or 32
  // with 'pendek', which bares the leg below.
  const ujung = ciri.includes('pendek') ? -42 : -14;
  const kaki = ulang(2, (i) =>
    geser(
      i ? 12 : -12,
      0,
      tongkat('M0 -60V-10', kulit, 13) + balok(-10, -74, 20, 74 + ujung, bawah, 6) + bola(3, -6, 13, ARANG, 6),
    ),
  );
  // Painted inside the shirt. The 'batik' dots run five to a row, with odd rows shifted by 6: dot
  // 7 is column 2 of row 1, at x = 8 and y = -98.
  const corak =
    (ciri.includes('batik')
      ? ulang(20, (i) =>
          noktah(-24 + (i % 5) * 13 + (Math.floor(i / 5) % 2) * 6, -110 + Math.floor(i / 5) * 12, 3.4, '#FFE2A0'),
        )
      : '') +
    (ciri.includes('lurik') ? ulang(4, (i) => petak(-28 + 16 * i, -125, 7, 70, PUTIH)) : '') +
    (ciri.includes('dasi') ? pulas('M2 -120l6 28l-6 8l-6 -8Z', bawah) : '');
  // Index 0 is the left arm and 1 the right. The sleeve covers the elbow, and the hand comes after
  // the held thing so that it seems to grip it.
  const lengan = LENGAN[sikap]
    .map(
      ([sx, sy, x, y], i) =>
        tongkat(`M${sx} ${sy}L${x} ${y}`, orang.tutup === 'hijab' ? baju : kulit, 12) +
        tongkat(`M${i ? 19 : -19} -111L${sx} ${sy}`, baju, 16) +
        (i && bawa ? taruh(BAWAAN[bawa](), { x, y }) : '') +
        bola(x, y, 8, kulit),
    )
    .join('');
  // The shirt comes last because its edge at -62 has to cover the waist at -74.
  const badan =
    kaki +
    (ciri.includes('rok') ? pejal(sudut(`-22 -74, 22 -74, 30 ${ujung} 6, -30 ${ujung} 6`), bawah) : '') +
    pejal(sudut(`-23 -122 12, 23 -122 12, ${w + 2} -62 12, ${-w - 2} -62 12`), baju, 7, corak);
  const muka = geser(0, -150, kepala(orang, sikap));
  // In 'tegang' the hands are raised to y = -124, over the lower face, so the arms must come after
  // the head. Otherwise the head covers the arms.
  return (sikap === 'tegang' ? [badan, muka, lengan] : [badan, lengan, muka]).map((isi) => bergaris(isi, 2.6)).join('');
}
