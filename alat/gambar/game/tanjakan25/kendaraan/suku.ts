// What all vehicles are built from. A vehicle is modelled nose towards +u with its middle over the origin.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, diDalam, gores, pulas } from '../../../kuas';
import { teks } from '../../../lapis';
import { BAHAN, GARIS } from '../gaya';
import {
  type Bagian,
  type Bentuk,
  balok,
  bola,
  bundar,
  cap,
  cat,
  deret,
  diKulit,
  type Jangkar,
  kaca,
  kapsul,
  lukisan,
  padat,
  petak,
  type Rentang,
  sepasang,
  silinder,
  type Tempelan,
  tambal,
  tumpul,
  type V3,
} from '../proyektor';

export interface Sasis {
  panjang: number;
  /** Half the width of the body; the wheels stand out from it. */
  lebar: number;
  tinggi: number;
  /** The axles' u, rear first. */
  as: readonly number[];
  jariRoda: number;
}

const TONJOLAN_RODA = 0.13;

export const ban = (u: number, [v0, v1]: Rentang, jari: number): Bagian =>
  padat(
    silinder([u, v0, jari], [u, v1, jari], jari, jari, Math.min(jari * 0.24, (v1 - v0) / 2)),
    BAHAN.karet,
    tambal('sisi', bundar(u, jari, jari * 0.58), BAHAN.baja[1]),
    cat('sisi', bundar(u, jari, jari * 0.38), BAHAN.baja[2]),
    tambal('sisi', bundar(u, jari, jari * 0.2), BAHAN.baja[0]),
  );

export const roda = ({ as, lebar, jariRoda }: Sasis): Bagian[] =>
  as.flatMap((u) => [
    ban(u, [-lebar - TONJOLAN_RODA, -lebar + 0.1], jariRoda),
    ban(u, [lebar - 0.1, lebar + TONJOLAN_RODA], jariRoda),
  ]);

/** The dark arches that the wheels turn in. */
export const lengkungRoda = ({ as, jariRoda }: Sasis): Tempelan[] =>
  as.map((u) =>
    cat(
      'sisi',
      bundar(u, jariRoda, jariRoda * 1.24).map(([a, z]) => [a, Math.max(z, jariRoda)]),
      '#2A1C26',
    ),
  );

export const bemper = ({ panjang, lebar }: Sasis, z: Rentang = [0.3, 0.56], bahan: Bahan = BAHAN.baja): Bagian[] => [
  padat(
    balok([-panjang / 2, -panjang / 2 + 0.22], lebar, z, 0.11),
    bahan,
    tambal('belakang', petak(0.22, [z[0] + 0.06, z[1] - 0.05], 0.03), '#2A2430'),
  ),
  padat(
    balok([panjang / 2 - 0.22, panjang / 2], lebar, z, 0.11),
    bahan,
    tambal('depan', petak(0.22, [z[0] + 0.06, z[1] - 0.05], 0.03), '#FFD23F'),
  ),
];

/** The bumpers lie on the ground, since the view stands a vehicle on the road by them. */
export const jangkarSasis = ({ panjang, lebar, tinggi, as, jariRoda }: Sasis): Jangkar => ({
  bemperBelakang: [-panjang / 2, 0, 0],
  bemperDepan: [panjang / 2, 0, 0],
  ...Object.fromEntries(as.map((u, i): [string, V3] => [`roda-${i + 1}`, [u, lebar + TONJOLAN_RODA, jariRoda]])),
  label: [0, 0, tinggi + 0.5],
  tanah: [0, 0, 0],
});

export const spion = (u: number, lebar: number, z: number, bahan: Bahan): Bagian[] =>
  sepasang((s) =>
    padat(
      balok([u - 0.06, u + 0.06], [s * (lebar + 0.11) - 0.11, s * (lebar + 0.11) + 0.11], [z, z + 0.22], 0.06),
      bahan,
    ),
  );

export const lampuBelakang = (v: number, z: number, jari = 0.13): Tempelan[] =>
  sepasang((s) => [
    tambal('belakang', bundar(s * v, z, jari, jari * 1.25), '#FF3B3B'),
    cat('belakang', bundar(s * v - jari * 0.25, z + jari * 0.4, jari * 0.36), '#FFD9C8'),
  ]);

/** Headlamps as eyes over a grille as a mouth. Those who push back scowl from under lids of the body's colour. */
export function muka(v: number, z: number, jari: number, kelopak?: string): Tempelan[] {
  const r = jari * 100;
  const mata = (s: number) => {
    const alis = `M${-s * r * 1.2} ${-r * 0.05}L${s * r * 1.2} ${-r * 0.85}`;
    return (
      gores(bulat(0, 0, r), GARIS, 7) +
      pulas(bulat(0, 0, r), '#FFF8CC') +
      pulas(bulat(-s * r * 0.1, r * 0.18, r * 0.46), GARIS) +
      pulas(bulat(-s * r * 0.1 - r * 0.16, r * 0.05, r * 0.16), '#fff') +
      (kelopak
        ? diDalam(bulat(0, 0, r), pulas(`${alis}V${-2 * r}H${-s * r * 1.2}Z`, kelopak)) + gores(alis, GARIS, 6)
        : '')
    );
  };
  const lebar = v - jari - 0.07;
  const [bawah, atas] = [z - jari * 1.15, z + jari * 0.1];
  const gigi = [
    tambal('depan', petak(lebar, [bawah, atas], 0.09), '#FFFFFF'),
    ...deret(3, (i) =>
      cat('depan', petak([(i - 1) * lebar * 0.5 - 0.015, (i - 1) * lebar * 0.5 + 0.015], [bawah, atas]), GARIS),
    ),
  ];
  const senyum = [
    tambal(
      'depan',
      bundar(0, z - jari * 0.2, lebar, jari * 1.2)
        .slice(10)
        .concat([[lebar, z - jari * 0.2]]),
      '#7A1A26',
    ),
    cat('depan', petak(lebar * 0.8, [z - jari * 0.55, z - jari * 0.25], 0.02), '#FFFFFF'),
  ];
  return [...sepasang((s) => cap('depan', [s * v, z], mata(s))), ...(kelopak ? gigi : senyum)];
}

/** A door window whose front edge leans back by `miring`: six corners, from the lower rear. */
export const tepiJendela = ([u0, u1]: Rentang, [z0, z1]: Rentang, miring: number): Titik[] => [
  [u0, z0],
  [u0, z1 - 0.07],
  [u0 + 0.07, z1],
  [u1 - miring, z1],
  [u1, z0 + 0.12],
  [u1 - 0.03, z0],
];

export const jendela = (tepi: readonly Titik[]) => kaca('sisi', tumpul(tepi, 0.08));

export const gagang = (u: number, z: number) =>
  tambal('sisi', petak([u, u + 0.22], [z, z + 0.06], 0.03), BAHAN.baja[1]);

/** The points of a car that the pot may drive. Its face, which is above its middle, comes into the window's middle. */
export function jangkarSopir(kabin: Bentuk, tepi: readonly Titik[], jari: number): Jangkar {
  const [u, z] = [(tepi[0][0] + (tepi[3][0] + tepi[4][0]) / 2) / 2, (tepi[0][1] + tepi[3][1]) / 2];
  return {
    jendelaSopir: tepi.map((titik) => diKulit(kabin, 'sisi', titik)),
    sopir: diKulit(kabin, 'sisi', [u, z - jari * 0.3]),
  };
}

/** Lettering round its middle, for `cap`; `tinggi` in centimetres. */
export const tulisan = (kata: string, tinggi: number, warna: string) =>
  teks(kata, { tinggi, isi: warna }, { y: tinggi / 2 });

/** The fuel brand's emblem: a drop with a smile, 100 across. */
export const LAMBANG_TETES =
  gores(bulat(0, 0, 47), '#C8261D', 8) +
  pulas(bulat(0, 0, 44), '#FFFFFF') +
  pulas('M0 -36C10 -18 25 -5 25 11A25 24 0 0 1 -25 11C-25 -5 -10 -18 0 -36Z', '#FFA51E') +
  gores('M-12 14Q0 27 12 14M-8 2v2M8 2v2', '#C8261D', 5);

export interface Rupa {
  /** Drawn over the hair, in the head's centimetres. */
  topi?: string;
  marah?: boolean;
}

/** A head 60 across that looks to the right. */
export function wajah({ topi = '', marah }: Rupa = {}): string {
  const mata = (x: number) => pulas(bulat(x, 3, 3.8, 5.2), GARIS) + pulas(bulat(x - 1, 1, 1.5), '#fff');
  return (
    gores(bulat(0, 0, 30), GARIS, 8) +
    pulas(bulat(0, 0, 30), BAHAN.kulit[2]) +
    pulas(bulat(-1.5, -2, 28), BAHAN.kulit[1]) +
    pulas('M-30 4C-36 -38 30 -42 30 -6C18 -10 6 -14 0 -20C-6 -10 -16 -6 -20 8Z', '#2E2230') +
    mata(0) +
    mata(18) +
    pulas(bulat(-9, 13, 5, 3.4), '#FF7A6A', 0.6) +
    (marah
      ? gores('M-6 -7l11 4M24 -7l-10 4M3 19q7 -6 14 0', GARIS, 3.4)
      : pulas('M1 13Q9 15 18 12Q16 24 9 24T1 13Z', '#8A1A22')) +
    topi
  );
}

export const kepala = (pusat: V3, rupa?: Rupa) => lukisan(pusat, 0.32, wajah(rupa));

/** A helmet or a cap for `wajah`. */
export function helm([terang, dasar, gelap]: Bahan): string {
  const d = 'M-35 10C-44 -48 34 -52 34 -12L43 -8Q20 -4 -10 -9Q-16 -6 -17 12Q-28 17 -35 10Z';
  return (
    gores(d, GARIS, 8) +
    pulas(d, dasar) +
    gores('M-30 8Q-22 10 -21 -4Q-18 -14 34 -11', gelap, 5) +
    gores('M-24 -18Q-16 -32 0 -33', terang, 6)
  );
}

/** A tied sack that stands on a floor. */
export const karung = ([u, v, z]: V3, jari: number, bahan: Bahan = BAHAN.karung): Bagian[] => [
  padat(kapsul([u, v, z + jari], [u, v, z + jari * 1.5], jari, jari * 0.8), bahan),
  padat(bola([u, v, z + jari * 2.45], jari * 0.28), bahan),
];

/** An open bed: a floor and four walls. What is painted on it goes on the walls. */
export function bak(
  [u0, u1]: Rentang,
  lebar: number,
  [z0, z1]: Rentang,
  bahan: Bahan,
  tempelan: readonly Tempelan[] = [],
): Bagian[] {
  const tebal = 0.12;
  const di = (muka: Tempelan['muka']) => tempelan.filter((satu) => satu.muka === muka);
  return [
    padat(balok([u0 + tebal, u1 - tebal], lebar - tebal, [z0, z0 + 0.08], 0.02), BAHAN.besi),
    padat(balok([u0, u1], [-lebar, tebal - lebar], [z0, z1]), bahan),
    padat(balok([u0, u1], [lebar - tebal, lebar], [z0, z1]), bahan, di('sisi')),
    padat(balok([u0, u0 + tebal], lebar - tebal, [z0, z1]), bahan, di('belakang')),
    padat(balok([u1 - tebal, u1], lebar - tebal, [z0, z1]), bahan),
  ];
}
