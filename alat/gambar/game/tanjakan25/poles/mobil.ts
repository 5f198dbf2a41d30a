// The polished look's road vehicles.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS } from '../gaya';
import { corongSuara, truk } from '../kendaraan/berat';
import { mogok, pikap } from '../kendaraan/mobil';
import {
  bak,
  ban,
  bemper,
  gagang,
  helm,
  jangkarSasis,
  jendela,
  karung,
  kepala,
  LAMBANG_TETES,
  lampuBelakang,
  lengkungRoda,
  muka,
  roda,
  type Sasis,
  spion,
  tepiJendela,
  tulisan,
} from '../kendaraan/suku';
import {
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
  kubah,
  letakkan,
  lonjong,
  lukisan,
  type Model,
  padat,
  panel,
  petak,
  profil,
  type Rentang,
  sabuk,
  selubung,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';
import { bintang, catur, cerah, kuasCm, mataBesar, palang, panji, tiang } from './corak';

const jangkarDarat = (sasis: Sasis): Jangkar => ({
  ...jangkarSasis(sasis),
  kaitBelakang: [-sasis.panjang / 2, 0, 0.5],
  kaitDepan: [sasis.panjang / 2, 0, 0.5],
});

const bernomor = (nama: string, titik: readonly V3[]): Jangkar =>
  Object.fromEntries(titik.map((p, i) => [`${nama}-${i + 1}`, p]));

/** The host's food van: a tiered lunch carrier rides on its roof. */
export function vanPoles(): Model {
  const sasis: Sasis = { panjang: 4.4, lebar: 0.9, tinggi: 2.3, as: [-1.25, 1.3], jariRoda: 0.44 };
  const badan = selubung(balok(2.1, 0.9, [0.3, 1.25], 0.26), balok([-2.08, 1.62], 0.89, [1.2, 2.3], 0.26));
  const tepi: Titik[] = [
    [0.45, 1.16],
    [0.45, 2],
    [1.42, 2],
    [1.72, 1.3],
    [1.68, 1.16],
  ];
  const rantang = [BAHAN.hijau, BAHAN.kuning, BAHAN.merah];
  return {
    bagian: [
      padat(
        badan,
        BAHAN.putih,
        sabuk(2.1, 0.88, [0.3, 0.88], '#4DB4EE'),
        sabuk(2.1, 0.88, [0.88, 0.97], BAHAN.emas[1]),
        lengkungRoda(sasis),
        jendela(tepi),
        gagang(0.48, 1.03),
        tambal('sisi', bundar(-0.4, 0.66, 0.09), BAHAN.kuning[1]),
        cat('sisi', petak([0.33, 0.355], [0.45, 2.02]), '#9C93B4'),
        kaca('belakang', petak(0.6, [1.62, 2.03], 0.12)),
        lampuBelakang(0.62, 0.76),
        kaca('depan', petak(0.66, [1.3, 2], 0.15)),
        muka(0.5, 0.9, 0.18),
        tambal('atas', petak([-1.8, 1.35], 0.62, 0.2), '#BFE6FC'),
      ),
      ...rantang.map((bahan, i) =>
        padat(silinder([-0.9, 0, 2.3 + i * 0.23], [-0.9, 0, 2.53 + i * 0.23], 0.46, 0.48, 0.07), bahan),
      ),
      padat(silinder([-0.9, 0, 2.99], [-0.9, 0, 3.1], 0.46, 0.26), BAHAN.baja),
      ...sepasang((s) => tiang(-0.9 + s * 0.37, s * 0.37, [2.3, 3.4], 0.035, BAHAN.baja)),
      palang([-1.27, -0.37, 3.45], [-0.53, 0.37, 3.45], 0.06, BAHAN.kayu),
      padat(kubah([0.75, 1.1], [0.78, 1.07], 0.5, [2.29, 2.46], 0.08), BAHAN.biru),
      ...roda(sasis),
      ...bemper(sasis),
      ...spion(1.78, 0.87, 1.2, BAHAN.biru),
    ],
    titik: {
      ...jangkarDarat(sasis),
      atap: [0, 0, sasis.tinggi],
      tangki: [-0.4, 0.9, 0.66],
      sopir: diKulit(badan, 'sisi', [1.02, 1.44]),
      jendelaSopir: tepi.map((titik) => diKulit(badan, 'sisi', titik)),
      panelSamping: panel(badan, 'sisi', [-1.84, 0.28], [1.04, 2.04]),
      panelBelakang: panel(badan, 'belakang', 0.6, [1.03, 1.56]),
    },
    jariRoda: sasis.jariRoda,
    jariSopir: 0.45,
  };
}

export function bajaj(): Model {
  const sasis: Sasis = { panjang: 3.2, lebar: 0.72, tinggi: 2.15, as: [-0.9], jariRoda: 0.36 };
  const bodi: Bahan = ['#7FE0B0', '#1F9E70', '#0F5A4E'];
  return {
    bagian: [
      padat(
        balok([-1.5, -0.4], 0.72, [0.28, 1.2], 0.24),
        bodi,
        sabuk(1.5, 0.7, [0.92, 1.04], BAHAN.kuning[1]),
        lengkungRoda(sasis),
        lampuBelakang(0.48, 0.72, 0.11),
        deret(3, (i) => cat('belakang', petak(0.22, [0.55 + i * 0.11, 0.6 + i * 0.11]), bodi[2])),
      ),
      padat(balok([-0.4, 0.72], 0.68, [0.28, 0.48]), bodi),
      padat(balok([-0.4, -0.05], 0.6, [0.48, 0.86], 0.12), BAHAN.merah),
      padat(
        selubung(balok([0.72, 0.98], 0.66, [0.36, 1.25], 0.12), lonjong([1.1, 0, 0.95], [0.34, 0.34, 0.3])),
        bodi,
        cat('sisi', petak([0.7, 1.5], [0.92, 1.04]), BAHAN.kuning[1]),
      ),
      padat(
        balok([-1.45, -0.72], 0.69, [1.16, 1.92], 0.14),
        BAHAN.kuning,
        kaca('belakang', petak(0.42, [1.36, 1.76], 0.14)),
        kaca('sisi', bundar(-1.08, 1.54, 0.2)),
      ),
      padat(
        balok([0.78, 0.88], 0.62, [1.25, 1.9], 0.04),
        BAHAN.kuning,
        kaca('belakang', petak(0.52, [1.3, 1.84])),
        kaca('depan', petak(0.52, [1.3, 1.84])),
      ),
      padat(
        kubah([-1.5, 0.98], [-1.42, 0.86], 0.72, [1.9, 2.2], 0.15),
        BAHAN.kuning,
        deret(3, (i) => cat('atas', petak([-0.95 + i * 0.62, -0.9 + i * 0.62], 0.62), BAHAN.kuning[2])),
      ),
      padat(kapsul([0.25, 0.36, 0.74], [0.3, 0.36, 0.98], 0.23), BAHAN.jingga),
      palang([0.35, 0.62, 1.02], [0.68, 0.58, 1.12], 0.07, BAHAN.kulit),
      kepala([0.28, 0.62, 1.42]),
      ban(1.26, [-0.12, 0.14], 0.33),
      padat(bola([1.46, 0, 1.12], 0.15), BAHAN.kuning),
      ...roda(sasis),
      bemper(sasis, [0.24, 0.44])[0],
      padat(silinder([-1.85, 0.5, 0.3], [-1.6, 0.5, 0.26], 0.1, 0.07), BAHAN.besi),
    ],
    titik: {
      ...jangkarDarat(sasis),
      ...bernomor('kursi', [
        [-0.3, 0.5, 0.86],
        [-0.3, -0.3, 0.86],
      ]),
      knalpot: [-1.85, 0.5, 0.3],
    },
    jariRoda: sasis.jariRoda,
  };
}

const ayam = () =>
  kuasCm.keping(bulat(14, -36, 7) + bulat(24, -35, 6), BAHAN.merah[1]) +
  kuasCm.keping('M31 -22l14 5l-14 6Z', BAHAN.kuning[1]) +
  kuasCm.padat('M-38 -22Q-14 -2 4 -10C2 -40 36 -38 33 -12C42 34 -40 48 -38 -22Z', BAHAN.putih) +
  kuasCm.rinci('M-16 4q12 18 28 2') +
  pulas(bulat(22, -20, 3.2), GARIS);

/** A family on its way home for the feast, with all that it owns on the roof. */
export function mudik(): Model {
  const sasis: Sasis = { panjang: 4.8, lebar: 0.88, tinggi: 3.3, as: [-1.4, 1.45], jariRoda: 0.43 };
  const koper = (u: Rentang, v: Rentang, z: Rentang, bahan: Bahan) =>
    padat(
      balok(u, v, z, 0.09),
      bahan,
      [0.25, 0.7].flatMap((t) => {
        const tali: Rentang = [u[0] + (u[1] - u[0]) * t, u[0] + (u[1] - u[0]) * t + 0.07];
        return [cat('atas', petak(tali, v), BAHAN.krem[0]), cat('sisi', petak(tali, z), BAHAN.krem[1])];
      }),
    );
  return {
    bagian: [
      padat(
        balok(2.3, 0.88, [0.3, 1.2], 0.26),
        BAHAN.biru,
        sabuk(2.3, 0.86, [0.88, 0.98], BAHAN.langit[0]),
        lengkungRoda(sasis),
        gagang(-0.5, 0.74),
        gagang(0.35, 0.74),
        lampuBelakang(0.6, 0.8),
        muka(0.52, 0.8, 0.18),
      ),
      padat(
        kubah([-2.24, 1.4], [-2.1, 0.95], 0.83, [1.14, 2.02]),
        BAHAN.biru,
        deret(2, (i) => kaca('sisi', petak([-1.9 + i * 1.02, -1.02 + i * 1.02], [1.26, 1.82], 0.12))),
        jendela(tepiJendela([0.15, 1.15], [1.26, 1.82], 0.26)),
        tambal('belakang', petak(0.64, [1.28, 1.8], 0.08), BAHAN.krem[0]),
        cap('belakang', [0, 1.54], tulisan('MUDIK!', 25, '#C8261D')),
        kaca('depan', petak(0.6, [1.26, 1.82], 0.12)),
      ),
      kepala([0.55, 0.92, 1.5], {
        topi: kuasCm.keping('M-29 -12L-25 -38Q0 -44 25 -38L29 -14Q0 -22 -29 -12Z', '#2A2430'),
      }),
      kepala([-0.45, 0.92, 1.5], { topi: helm(BAHAN.jambon) }),
      padat(balok([-2, 0.85], 0.76, [2.02, 2.1], 0.04), BAHAN.baja),
      koper([-1.95, -0.75], [-0.7, 0.7], [2.1, 2.62], BAHAN.jingga),
      koper([-0.7, 0.15], [-0.7, 0.7], [2.1, 2.78], BAHAN.kayu),
      padat(
        silinder([0.5, -0.7, 2.42], [0.5, 0.7, 2.42], 0.32, 0.32, 0.1),
        BAHAN.hijau,
        tambal('sisi', bundar(0.5, 2.42, 0.17), BAHAN.krem[1]),
      ),
      koper([-1.8, -0.9], [-0.5, 0.45], [2.62, 3.02], BAHAN.kuning),
      koper([-0.65, 0.05], [-0.45, 0.35], [2.78, 3.14], BAHAN.jambon),
      lukisan([-1.35, 0, 3.42], 0.48, ayam()),
      ...roda(sasis),
      ...bemper(sasis),
      ...spion(1.35, 0.84, 1.2, BAHAN.biru),
    ],
    titik: { ...jangkarDarat(sasis), atap: [-0.5, 0, 3.14] },
    jariRoda: sasis.jariRoda,
  };
}

/** The cooperative's pickup, with benches in its bed for the senders. */
export function kopdesPoles(): Model {
  const bangku = [-0.25, -1.55];
  const dasar = pikap(4.8, 0.92, BAHAN.putih, BAHAN.merah[1], [
    ...bangku.map((u) => padat(balok([u - 0.25, u + 0.25], 0.78, [0.9, 1.25]), BAHAN.kayu)),
    ...karung([-0.9, -0.42, 0.86], 0.3),
    padat(balok([0.75, 1.6], 0.6, [2.1, 2.32]), BAHAN.kayu),
    ...deret(6, (i) =>
      padat(
        bola([0.98 + (i % 2) * 0.4, (i >> 1) * 0.38 - 0.38, 2.46], 0.2),
        [BAHAN.daun, BAHAN.jingga, BAHAN.merah][i % 3],
      ),
    ),
    tiang(0.55, -0.75, [2.05, 3.2], 0.03, BAHAN.baja),
    ...[BAHAN.putih, BAHAN.merah].map((kain, i) =>
      padat(balok([-0.25, 0.52], [-0.77, -0.73], [2.72 + i * 0.24, 2.96 + i * 0.24], 0.02), kain),
    ),
  ]);
  const bidang = balok(3, 0.92, [0, 2]);
  return {
    bagian: dasar.bagian,
    titik: {
      ...jangkarDarat({ panjang: 4.8, lebar: 0.92, tinggi: 2.4, as: [-1.45, 1.45], jariRoda: 0.42 }),
      ...bernomor(
        'bak',
        bangku.flatMap((u) => [0.45, -0.45].map((v): V3 => [u, v, 1.25])),
      ),
      panelBak: panel(bidang, 'sisi', [-1.2, 0.2], [0.88, 1.42]),
      panelPintu: panel(bidang, 'sisi', [0.5, 1.05], [0.42, 0.85]),
    },
    jariRoda: dasar.jariRoda,
  };
}

export function tangkiRaya(): Model {
  const sasis: Sasis = { panjang: 9.5, lebar: 1.2, tinggi: 3.5, as: [-3.6, -2.3, 1.2, 3.75], jariRoda: 0.58 };
  const tangki = balok([-4.55, 2.6], 1.22, [1.08, 3.3], 0.66);
  return {
    bagian: [
      ...truk(sasis, BAHAN.merah, false, 2.9),
      padat(
        tangki,
        BAHAN.putih,
        cat('sisi', petak([-4.4, 2.45], [1.42, 1.66]), BAHAN.merah[1]),
        cat('sisi', petak([-4.4, 2.45], [1.7, 1.76]), BAHAN.kuning[1]),
        cat('atas', petak([-4, 2.05], 0.55, 0.2), BAHAN.merah[1]),
        cap('belakang', [0, 2.2], taruh(LAMBANG_TETES, { skala: 1.25 })),
      ),
      ...deret(4, (i) => [
        tiang(-3.3 + i * 1.55, 0, [3.29, 3.48], 0.36, BAHAN.baja),
        tiang(-3.3 + i * 1.55, 0, [3.48, 3.57], 0.16, BAHAN.kuning),
      ]),
      padat(
        balok([-1.5, 0.4], [1.08, 1.26], [0.45, 1.02]),
        BAHAN.kuning,
        deret(3, (i) => tambal('sisi', bundar(-1.1 + i * 0.55, 0.74, 0.15), BAHAN.baja[1])),
      ),
      ...sepasang((s) => tiang(2.73, s * 0.95, [1.1, 3.45], 0.11, BAHAN.baja)),
    ],
    titik: {
      ...jangkarDarat(sasis),
      atapTangki: [-1, 0, 3.5],
      panelTangki: panel(balok(5, 1.21, [0, 4]), 'sisi', [-3.8, 1.9], [1.8, 2.78]),
      panelPintu: panel(balok(5, 1.2, [0, 4]), 'sisi', [3.5, 4.2], [1.18, 1.58]),
    },
    jariRoda: sasis.jariRoda,
  };
}

/** A wall of loudspeakers under a banner and a row of stage lamps. */
export function horegPoles(): Model {
  const sasis: Sasis = { panjang: 6, lebar: 1.08, tinggi: 5.6, as: [-1.7, 1.9], jariRoda: 0.54 };
  const kotak = deret(9, (i) => ({
    u: 0.38 - (i % 3) * 1.28,
    z: 1.66 + Math.floor(i / 3) * 1.1,
    warna: [BAHAN.jambon, BAHAN.toska, BAHAN.kuning][(i + Math.floor(i / 3)) % 3],
  }));
  const spanduk = balok([-2.9, 1.08], 1.12, [4.41, 5.35], 0.08);
  return {
    bagian: [
      ...truk(sasis, BAHAN.ungu, true),
      ...kotak.map(({ u, z, warna }) =>
        padat(
          balok([u - 0.63, u + 0.63], 1.08, [z - 0.55, z + 0.55], 0.09),
          BAHAN.karet,
          cap('sisi', [u, z], corongSuara(warna)),
          u > 0 ? sepasang((s) => cap('depan', [s * 0.53, z], taruh(corongSuara(warna), { skala: 0.92 }))) : [],
        ),
      ),
      padat(
        spanduk,
        BAHAN.ungu,
        tambal('sisi', petak([-2.78, 0.96], [4.5, 5.26], 0.1), '#8A1230'),
        deret(3, (i) => cap('depan', [(i - 1) * 0.68, 4.9], bintang(30, '#FFD23F'))),
      ),
      ...deret(3, (i) =>
        padat(
          silinder([0.4, (i - 1) * 0.72, 5.58], [0.95, (i - 1) * 0.72, 5.72], 0.15, 0.33),
          cerah(i + 1),
          tambal('depan', bundar((i - 1) * 0.72, 5.72, 0.22), '#FFFBE0'),
        ),
      ),
      padat(bola([-1.2, 0, 5.85], 0.5), BAHAN.baja, cap('sisi', [-1.4, 5.95], kilau(0, 0, 32, '#FF6FA6'))),
      ...sepasang((s) => panji([-2.7, s * 0.9, 5.35], 1.1, s > 0 ? BAHAN.kuning : BAHAN.toska)),
    ],
    titik: {
      ...jangkarDarat(sasis),
      ...bernomor(
        'speaker',
        kotak.map(({ u, z }): V3 => [u, 1.08, z]),
      ),
      neon: [
        [-2.8, 1.12, 4.41],
        [1, 1.12, 4.41],
      ],
      spanduk: panel(spanduk, 'sisi', [-2.72, 0.9], [4.52, 5.24]),
    },
    jariRoda: sasis.jariRoda,
  };
}

/** The broken-down taxi. */
export function taksiMogok(): Model {
  const {
    bagian: [badan, ...lain],
    ...sisa
  } = mogok(BAHAN.kuning);
  const garis = [cap('sisi', [0.05, 0.62], catur(10, 2, 15)), cap('atas', [-1.82, 0], catur(2, 8, 15))];
  return letakkan(
    {
      ...sisa,
      bagian: [
        { ...badan, tempelan: [...badan.tempelan, ...garis] },
        ...lain,
        padat(
          balok([-1.2, -0.6], [0.3, 0.55], [1.79, 2.06]),
          BAHAN.putih,
          cap('sisi', [-0.9, 1.93], tulisan('TAKSI', 13, GARIS)),
        ),
      ],
      titik: { ...sisa.titik, kaitBelakang: [-2.15, 0, 0.4], kaitDepan: [2.15, 0, 0.4], uap: [1.5, 0, 1.3] },
    },
    { skala: 4.4 / 4.3 },
  );
}

export function molen(): Model {
  const sasis: Sasis = { panjang: 10, lebar: 1.25, tinggi: 4.4, as: [-3.5, -2.1, 1.7, 3.95], jariRoda: 0.62 };
  const jari = [0.7, 1.05, 1.32, 1.48, 1.52, 1.52, 1.48, 1.3, 0.95];
  const poros = (i: number): V3 => [-4.1 + i * 0.76, 0, 3.3 - i * 0.085];
  return {
    bagian: [
      ...truk(sasis, BAHAN.langit, true, 3),
      ...deret(8, (i) =>
        padat(silinder(poros(i), poros(i + 1), jari[i], jari[i + 1], 0.01), i % 2 ? BAHAN.jingga : BAHAN.krem),
      ),
      padat(
        profil(
          [
            [2.1, 1.15],
            [2.9, 1.15],
            [2.5, 2.7],
            [2.1, 2.7],
          ],
          0.5,
        ),
        BAHAN.besi,
      ),
      padat(silinder([2.65, -0.8, 3.1], [2.65, 0.8, 3.1], 0.36, 0.36, 0.14), BAHAN.biru),
      ...sepasang((s) => palang([-4.3, s * 0.95, 1.15], [-4.25, s * 0.8, 3], 0.12, BAHAN.besi)),
      padat(
        silinder([-4.6, 0, 3.3], [-4.6, 0, 4.35], 0.3, 0.72),
        BAHAN.kuning,
        tambal('atas', bundar(-4.6, 0, 0.55), '#8E8890'),
      ),
      padat(silinder([-4.6, 0.7, 2.3], [-5.1, 1.5, 1.5], 0.3, 0.22), BAHAN.baja),
      padat(
        balok([-1.2, 0.8], [1.13, 1.28], [0.55, 1.1]),
        BAHAN.kuning,
        cap(
          'sisi',
          [-0.2, 0.82],
          gores(
            ulang(5, (i) => `M${i * 36 - 82} 18l20 -36`),
            GARIS,
            12,
          ),
        ),
      ),
    ],
    titik: { ...jangkarDarat(sasis), drum: poros(4), corong: [-5.1, 1.5, 1.5] },
    jariRoda: sasis.jariRoda,
  };
}

const wajahKelinci = () => {
  const telinga = (s: number) =>
    kuasCm.padat(tabung([s * 42, -40, 20], [s * 62, -130, 33], [s * 70 - 22, -205, 14]), BAHAN.putih, {
      bulat: 16,
      corak: pulas(tabung([s * 46, -70, 7], [s * 62, -132, 18], [s * 68 - 17, -190, 6]), '#FF9EC0'),
    });
  return (
    telinga(-1) +
    telinga(1) +
    kuasCm.padat(
      'M0 -88C70 -88 100 -40 108 0C140 60 80 104 0 104S-140 60 -108 0C-100 -40 -70 -88 0 -88Z',
      BAHAN.putih,
      { bulat: 24 },
    ) +
    mataBesar(-32, -10, 26, 7) +
    mataBesar(56, -10, 26, 7) +
    pulas(bulat(-72, 38, 22, 14) + bulat(90, 38, 18, 14), '#FF9EC0', 0.8) +
    kuasCm.keping('M-22 48Q14 116 50 48Z', '#8A1A22') +
    kuasCm.keping(persegi(0, 48, 13, 22, 3) + persegi(15, 48, 13, 22, 3), '#FFFFFF') +
    gores('M-26 42Q-6 60 14 36Q34 60 54 42', GARIS, 6) +
    kuasCm.keping('M0 20Q14 14 28 20Q24 34 14 36Q4 34 0 20Z', '#FF6FA6')
  );
};

/** The fairground's road train: a rabbit and five open wagons. */
export function keretaKelinci(): Model {
  const gerbong = deret(5, (i) => 2.55 - i * 2.15);
  const loko: Sasis = { panjang: 14, lebar: 0.95, tinggi: 3.4, as: [4.6, 6.2], jariRoda: 0.58 };
  return {
    bagian: [
      padat(
        balok([3.85, 6.9], 0.95, [0.45, 1.95], 0.55),
        BAHAN.putih,
        cat('sisi', petak([3.8, 7], [1.2, 1.42]), BAHAN.jambon[1]),
        lengkungRoda(loko),
      ),
      padat(bola([3.8, 0, 1.85], 0.4), BAHAN.putih),
      lukisan([5.9, 0.2, 3.62], 1.75, geser(0, 56, wajahKelinci())),
      ...roda(loko),
      ...gerbong.flatMap((u, i) => {
        const warna = [BAHAN.jambon, BAHAN.langit, BAHAN.kuning, BAHAN.hijau, BAHAN.ungu][i];
        return [
          ...bak([u - 0.92, u + 0.92], 0.92, [0.55, 1.4], warna, [
            cat('sisi', petak([u - 1, u + 1], [1.22, 1.32]), '#FFFFFF'),
            cap('sisi', [u, 0.93], bintang(25, '#FFF8E0')),
            ...lampuBelakang(0.55, 0.95, 0.11),
          ]),
          padat(balok([u - 0.78, u - 0.05], 0.78, [0.65, 1.15], 0.14), BAHAN.krem),
          ...roda({ ...loko, as: [u - 0.55, u + 0.55], jariRoda: 0.34 }),
          palang([u + 0.98, 0, 0.62], [u + 1.18, 0, 0.62], 0.09, BAHAN.besi),
          tiang(u, -0.86, [1.4, 2.45], 0.04, BAHAN.baja),
          padat(silinder([u, -0.86, 2.45], [u, -0.86, 2.85], 0.72, 0.06), warna),
          padat(bola([u, -0.86, 2.93], 0.1), BAHAN.emas),
        ];
      }),
    ],
    titik: {
      ...jangkarDarat(loko),
      ...bernomor(
        'kursi',
        gerbong.map((u): V3 => [u - 0.2, 0.1, 1.15]),
      ),
      lencanaN: [4.4, 0.95, 1.7],
      telinga: [5.9, 0.2, 5.2],
    },
  };
}
