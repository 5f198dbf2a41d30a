// The polished look's cars.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, pulas } from '../../../kuas';
import { BAHAN, GARIS } from '../gaya';
import { mogok, pikap } from '../kendaraan/mobil';
import {
  ban,
  bemper,
  gagang,
  helm,
  jangkarSasis,
  jendela,
  karung,
  kepala,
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
  type Rentang,
  sabuk,
  selubung,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';
import { catur, kuasCm, palang, tiang } from './corak';

/**
 * Adds a tow hook at either end to the chassis's own anchors, at height 0.5: a length of 4.4 puts
 * them at -2.2 and 2.2. They are written after the spread and so win over entries of the same
 * name.
 */
export const jangkarDarat = (sasis: Sasis): Jangkar => ({
  ...jangkarSasis(sasis),
  kaitBelakang: [-sasis.panjang / 2, 0, 0.5],
  kaitDepan: [sasis.panjang / 2, 0, 0.5],
});

/**
 * Turns a list of points into anchors counted from 1, so that nama "kursi" gives kursi-1, kursi-2
 * and so on. The order of the list decides which point gets which name.
 */
export const bernomor = (nama: string, titik: readonly V3[]): Jangkar =>
  Object.fromEntries(titik.map((p, i) => [`${nama}-${i + 1}`, p]));

/** The host's food van: a tiered lunch carrier rides on its roof. */
export function vanPoles(): Model {
  const sasis: Sasis = { panjang: 4.4, lebar: 0.9, tinggi: 2.3, as: [-1.25, 1.3], jariRoda: 0.44 };
  // Kept apart from the parts because the anchors below are also found on this surface; a change
  // of the body's shape moves the window and the panels along with it.
  const badan = selubung(balok(2.1, 0.9, [0.3, 1.25], 0.26), balok([-2.08, 1.62], 0.89, [1.2, 2.3], 0.26));
  // The outline of the driver's window, used for the pane and again for the jendelaSopir anchor,
  // so that both stay the same shape.
  const tepi: Titik[] = [
    [0.45, 1.16],
    [0.45, 2],
    [1.42, 2],
    [1.72, 1.3],
    [1.68, 1.16],
  ];
  // The carrier's tiers from the bottom up. Each is 0.23 high and the first stands on the roof at
  // 2.3, so three of them end at 2.99, where the lid begins. Another tier means raising the lid,
  // the posts and the handle by hand.
  const rantang = [BAHAN.hijau, BAHAN.kuning, BAHAN.merah];
  // The carrier's posts stand at -1.27, -0.37 and -0.53, 0.37, which are also the ends of the
  // wooden handle above them. Among the anchors, tangki repeats the place of the yellow disc on
  // the side, and panelSamping stops at 0.28, short of the window that starts at 0.45.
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
  // Only the rear axle is listed, so roda draws nothing for the front. The single front wheel is
  // added by hand with ban at 1.26, with its own radius of 0.33.
  const sasis: Sasis = { panjang: 3.2, lebar: 0.72, tinggi: 2.15, as: [-0.9], jariRoda: 0.36 };
  const bodi: Bahan = ['#7FE0B0', '#1F9E70', '#0F5A4E'];
  // Some anchors repeat numbers from the parts and must move with them: both seats lie at 0.86,
  // the top of the red bench, and knalpot is the open end of the exhaust pipe.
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
  // A case with two straps, which start at 0.25 and 0.7 of its length.
  const koper = (u: Rentang, v: Rentang, z: Rentang, bahan: Bahan) =>
    padat(
      balok(u, v, z, 0.09),
      bahan,
      [0.25, 0.7].flatMap((t) => {
        // The strap's stretch along the case, 0.07 wide. For a case from -1.95 to -0.75 the first
        // runs from -1.65 to -1.58. Top and side use the same stretch, so the strap appears to
        // bend over the edge.
        const tali: Rentang = [u[0] + (u[1] - u[0]) * t, u[0] + (u[1] - u[0]) * t + 0.07];
        return [cat('atas', petak(tali, v), BAHAN.krem[0]), cat('sisi', petak(tali, z), BAHAN.krem[1])];
      }),
    );
  // The luggage is stacked by its numbers: the rack ends at 2.1, where the lower cases begin, and
  // the upper two begin at 2.62 and 2.78, the tops of those beneath them. A case that changes
  // height moves what it carries. The atap anchor at 3.14 lies on top of the pink case, below the
  // chassis's stated height of 3.3.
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
  // Where the two benches stand along the bed. Both the seats and the bak anchors are made from
  // it, so they cannot drift apart.
  const bangku = [-0.25, -1.55];
  // The load is handed to pikap along with the truck's measures. Six balls of produce fill the
  // crate, two along and three across: i % 2 picks 0.98 or 1.38, and i >> 1 picks -0.38, 0 or
  // 0.38. The flag's two strips meet at 2.96 and end at 3.2 with the pole.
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
  // A plain box that is not drawn; it only gives the panels a flat side to lie on. Its 0.92 must
  // stay equal to the width given to pikap.
  const bidang = balok(3, 0.92, [0, 2]);
  // Takes over only the parts and the wheel radius; the anchors are set anew here. bak-1 and bak-2
  // are the two places on the bench at -0.25, bak-3 and bak-4 those at -1.55, all at the seat's
  // height of 1.25.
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

/** The broken-down taxi. */
export function taksiMogok(): Model {
  // Relies on mogok listing the body first, since the checks are added to that part's decals.
  const {
    bagian: [badan, ...lain],
    ...sisa
  } = mogok(BAHAN.kuning);
  const garis = [cap('sisi', [0.05, 0.62], catur(10, 2, 15)), cap('atas', [-1.82, 0], catur(2, 8, 15))];
  // Builds new objects around the old parts and leaves what mogok returned unchanged. The checks
  // follow the body's own decals in the list. The anchors are given in the model's measure before
  // scaling: the hooks stand 4.3 apart, and the factor 4.4 / 4.3 is about 1.023.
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
