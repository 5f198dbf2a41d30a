// What every person is made of: a head turned to the right, arms and legs that grow from their joint at the origin.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { taruh } from '../../../lapis';
import {
  arahDari,
  BAHAN,
  type Bahan,
  bulat,
  diRuas,
  GARIS,
  geser,
  gores,
  type Kuas,
  kutub,
  mulus,
  padat,
  persegi,
  pulas,
  type Ruas,
  rinci,
  tabung,
} from '../gaya';
import { alis, type LetakMata, mata, mulut, pipi, type Raut } from './raut';

const MUKA =
  'M-42 -12C-42 -38 -22 -48 3 -48C30 -48 44 -34 44 -10C44 0 50 8 49 20C47 40 28 49 8 48C-22 47 -42 26 -42 -12Z';
const MATA: readonly LetakMata[] = [
  { x: 0, y: -2, rx: 11, ry: 13, sisi: 1 },
  { x: 31, y: -2, rx: 8.5, ry: 12, sisi: -1 },
];
const IRIS: Bahan = ['#B8743C', '#6E3A1E', '#3A1C12'];

/** What is worn on a head, from the back to the front. */
export interface Dandanan {
  belakang?: string;
  /** Under the eyes and brows: hair, a hood, a hat. */
  rambut?: string;
  kumis?: string;
  /** Over everything: glasses, a chin strap. */
  depan?: string;
  warnaAlis?: string;
  tebalAlis?: number;
  tanpaTelinga?: boolean;
}

/** A head of radius 50 round the origin. */
export function kepalaOrang(kuas: Kuas, kulit: Bahan, raut: Raut, dandanan: Dandanan): string {
  const { belakang = '', rambut = '', kumis = '', depan = '', warnaAlis = BAHAN.rambut[1], tebalAlis = 5 } = dandanan;
  const tatap = { lirik: 1, ...raut };
  const telinga =
    kuas.padat(bulat(-36, 10, 9, 11), kulit, { bulat: 4, garis: 0.7 }) + gores('M-34 6q-6 0 -3 8', kulit[2], 2.4);
  const hidung = pulas(bulat(21, 13, 7.5, 5.5), kulit[2]) + pulas(bulat(20, 11, 6, 4.2), kulit[0]);
  return (
    belakang +
    kuas.padat(MUKA, kulit, { bulat: 7, corak: pipi(-13, 20, 11) + pipi(43, 18, 7) }) +
    rambut +
    (dandanan.tanpaTelinga ? '' : telinga) +
    MATA.map((letak) => mata(letak, tatap, IRIS, kulit) + alis(letak, raut, warnaAlis, tebalAlis)).join('') +
    geser(17, kumis ? 31 : 28, mulut(raut)) +
    kumis +
    hidung +
    depan
  );
}

/** The short hair that shows under a hat, with a sideburn. */
export const cambang = (kuas: Kuas, bahan: Bahan = BAHAN.rambut) =>
  kuas.padat('M-14 -38Q-20 -16 -21 4L-28 2Q-36 -4 -40 14Q-50 -8 -44 -34Z', bahan, { bulat: 4, garis: 0.6 });

export const kumisTebal = (kuas: Kuas, bahan: Bahan) =>
  kuas.padat(
    'M20 15Q8 12 1 19Q-3 22 -8 18Q-6 29 7 27Q16 26 20 21Q25 26 33 26Q44 26 45 17Q41 21 37 18Q30 12 20 15Z',
    bahan,
    {
      bulat: 2.5,
      garis: 0.3,
    },
  );

export interface SikapLengan {
  siku: Titik;
  tangan: Titik;
  telapak: 'kepal' | 'buka';
  /** Degrees by which the hand is bent from the forearm. */
  tekuk?: number;
}

export interface Busana {
  kulit: Bahan;
  kain: Bahan;
  /** Share of the limb that the cloth covers. */
  panjang: number;
  /** The limb's radius at its joint. */
  jari: number;
  corak?: string;
}

/** A sleeve or a trouser leg over the first part of a limb, with a hem. */
function selubung(tulang: Ruas[], { kain, panjang, corak }: Busana, longgar: number): string {
  const ruas = [0, 0.33, 0.66, 1].map((t): Ruas => {
    const [x, y, jari] = diRuas(tulang, t * panjang);
    return [x, y, jari + longgar];
  });
  const [x, y, jari] = ruas[3];
  const arah = arahDari(ruas[2], ruas[3]);
  const kelim = `M0 ${-jari - 0.5}L${jari} ${-jari - 1.5}Q${jari + 4} 0 ${jari} ${jari + 1.5}L0 ${jari + 0.5}`;
  const diUjung = (isi: string) => taruh(isi, { x, y, putar: arah });
  return (
    diUjung(gores(kelim, GARIS, 8)) +
    padat(tabung(...ruas), kain, { bulat: 6, corak }) +
    diUjung(pulas(kelim, kain[1]) + gores(`M${jari - 4} ${-jari}q3 ${jari} 0 ${2 * jari}`, kain[2], 2.5))
  );
}

function telapakTangan({ siku, tangan, telapak, tekuk = 0 }: SikapLengan, jari: number) {
  const arah = arahDari(siku, tangan) + tekuk;
  const di = (sudut: number, jauh: number) => kutub(arah + sudut, jauh * jari, tangan);
  const jemari = (sudut: number, jauh: number) => tabung([...tangan, jari * 0.5], [...di(sudut, jauh), jari * 0.3]);
  if (telapak === 'buka') {
    return {
      bentuk: [bulat(...tangan, jari * 0.9), jemari(-75, 1.2), jemari(-22, 1.5), jemari(10, 1.6), jemari(42, 1.4)],
      sela: '',
    };
  }
  const sela = [-12, 28].map((sudut) => `M${di(sudut * 1.6, 0.4)}L${di(sudut, 0.95)}`).join('');
  return { bentuk: [bulat(...tangan, jari), jemari(-70, 0.9)], sela: rinci(sela, 0.6) };
}

/** The shoulder lies a little within the arm, so that its round end covers the joint at every angle. */
export function lengan(sikap: SikapLengan, busana: Busana): string {
  const { siku, tangan } = sikap;
  const { jari, kulit } = busana;
  const pangkal = kutub(arahDari([0, 0], siku), jari - 2);
  const tulang: Ruas[] = [
    [...pangkal, jari],
    [...siku, jari * 0.88],
    [...tangan, jari * 0.66],
  ];
  const { bentuk, sela } = telapakTangan(sikap, jari * 1.12);
  return padat([tabung(...tulang), ...bentuk], kulit, { bulat: 5 }) + sela + selubung(tulang, busana, 2.5);
}

export interface AlasKaki {
  jenis: 'sandal' | 'sepatu';
  bahan: Bahan;
}

/** From the ankle down to the underside of a sole's outline. */
export const TINGGI_ALAS = 20;

function alasKaki({ jenis, bahan }: AlasKaki, kulit: Bahan): string {
  const kaki = 'M-10 -5H8Q12 0 22 1Q31 3 31 11H-12Q-14 2 -10 -5Z';
  const sol = (warna: Bahan) => padat(persegi(-13, 9.5, 46, 6, 3), warna, { bulat: 2 });
  if (jenis === 'sepatu') {
    return (
      padat(persegi(-9, -13, 18, 12, 2), BAHAN.putih, { bulat: 2, garis: 0.7 }) +
      padat(kaki, bahan, { bulat: 4, garis: 0.8 }) +
      gores('M9 -1l-3 4M15 1l-3 4', '#FFFFFF', 2) +
      sol(BAHAN.putih)
    );
  }
  const tali = 'M-2 10Q8 -2 19 3';
  return padat(kaki, kulit, { bulat: 4 }) + gores(tali, GARIS, 7) + gores(tali, bahan[1], 4) + sol(bahan);
}

export interface SikapKaki {
  lutut: Titik;
  tumit: Titik;
  /** Degrees by which the toes point down. */
  jinjit?: number;
}

export function kaki({ lutut, tumit, jinjit = 0 }: SikapKaki, busana: Busana, alas: AlasKaki): string {
  const { jari, kulit } = busana;
  const tulang: Ruas[] = [
    [...kutub(arahDari([0, 0], lutut), jari - 2), jari],
    [...lutut, jari * 0.84],
    [...tumit, 8.5],
  ];
  const betis = tabung(...tulang);
  const isiBetis = padat(betis, kulit, { bulat: 5, garis: 0 });
  const telapak = taruh(alasKaki(alas, kulit), { x: tumit[0], y: tumit[1], putar: jinjit });
  return (
    gores(betis, GARIS, 9) +
    (alas.jenis === 'sandal' ? telapak + isiBetis : isiBetis + telapak) +
    selubung(tulang, busana, 2)
  );
}

/** A trunk above the hip, `tinggi` to the neck, its belly to the right. */
export const bentukBadan = (tinggi: number, lebar: number, turun: number) =>
  mulus([
    [-lebar * 0.5, -tinggi * 0.94],
    [lebar * 0.42, -tinggi * 0.96],
    [lebar * 0.88, -tinggi * 0.55],
    [lebar * 1.04, -tinggi * 0.08],
    [lebar * 0.8, turun * 0.9],
    [0, turun],
    [-lebar * 0.84, turun * 0.86],
    [-lebar * 0.96, -tinggi * 0.2],
    [-lebar * 0.86, -tinggi * 0.64],
  ]);
