// The cars: those that the pot drives, and the small ones that push.
import { type Bahan, bulat, gores, pulas } from '../../../kuas';
import { BAHAN, GARIS } from '../gaya';
import {
  type Bagian,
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
  keping,
  kubah,
  lonjong,
  type Model,
  padat,
  panel,
  petak,
  sabuk,
  selubung,
  sepasang,
  silinder,
  tambal,
  tumpul,
  type V3,
} from '../proyektor';
import {
  bak,
  bemper,
  gagang,
  jangkarSasis,
  jangkarSopir,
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
} from './suku';

/**
 * The anchors of a car that the pot may drive: those of the chassis, plus the tank, a hook at the
 * nose and the roof over the origin. They come back as a plain object, so a caller can still
 * replace one by writing it after the spread, as `pikap` does with `atap`.
 */
const jangkarHost = (sasis: Sasis, tangki: V3): Jangkar => ({
  ...jangkarSasis(sasis),
  tangki,
  kaitDepan: [sasis.panjang / 2, 0, 0.45],
  atap: [0, 0, sasis.tinggi],
});

/**
 * The cap is only painted on. The callers give the same u and z again as the `tangki` anchor, with
 * the body's half width for v, so the two must be moved together.
 */
const tutupTangki = (u: number, z: number) => tambal('sisi', bundar(u, z, 0.09), BAHAN.kuning[1]);

/** A steaming bowl, for the roof of the food van. */
const MANGKUK =
  pulas(bulat(0, 0, 46), BAHAN.hijau[1]) +
  pulas('M-30 0H30Q28 28 0 30Q-28 28 -30 0Z', '#fff') +
  gores('M-14 -9q-7 -8 0 -16M0 -9q-7 -11 0 -22M14 -9q-7 -8 0 -16', '#FFE27A', 6);

export function van(): Model {
  // Axles run rear first, and `jangkarSasis` numbers them in that order: `roda-1` is at -1.2 and
  // `roda-2` at 1.25. The bumpers and their anchors follow from `panjang`, here ±2.1, so they
  // stand 0.1 proud of a body that is 2 long each way.
  const sasis: Sasis = { panjang: 4.2, lebar: 0.85, tinggi: 2.15, as: [-1.2, 1.25], jariRoda: 0.43 };
  // One skin round two boxes. The upper box stops at 1.5 while the lower one reaches 2, and that
  // difference is what slopes the windscreen.
  const badan = selubung(balok(2, 0.85, [0.3, 1.2], 0.28), balok([-1.97, 1.5], 0.84, [1.2, 2.15], 0.3));
  // The outline serves both the glass and the driver's anchors, so they can't drift apart.
  // `jangkarSopir` works out the face from it: u = (0.32 + (1.3 + 1.58) / 2) / 2 = 0.88, and z =
  // 1.51 less 0.3 of the face's radius 0.43, about 1.38. That radius is written again as
  // `jariSopir` and must stay equal.
  const tepi = tepiJendela([0.32, 1.58], [1.12, 1.9], 0.28);
  return {
    bagian: [
      padat(
        badan,
        BAHAN.putih,
        sabuk(2, 0.83, [0.72, 0.98], BAHAN.biru[1]),
        sabuk(2, 0.83, [0.62, 0.68], BAHAN.hijau[1]),
        lengkungRoda(sasis),
        jendela(tepi),
        gagang(0.36, 1),
        tutupTangki(-0.5, 0.86),
        cat('sisi', petak([0.2, 0.225], [0.45, 1.9]), '#9C93B4'),
        sepasang((s) => kaca('belakang', petak([s * 0.33 - 0.27, s * 0.33 + 0.27], [1.28, 1.84], 0.12))),
        cat('belakang', petak(0.014, [0.55, 1.9]), GARIS),
        lampuBelakang(0.56, 0.92),
        kaca('depan', petak(0.62, [1.25, 1.88], 0.15)),
        muka(0.48, 0.88, 0.18),
        cap('atas', [-0.85, 0], MANGKUK),
      ),
      padat(kubah([0.1, 0.95], [0.15, 0.8], 0.42, [2.14, 2.34], 0.1), BAHAN.biru),
      ...roda(sasis),
      ...bemper(sasis),
      ...spion(1.66, 0.82, 1.15, BAHAN.biru),
    ],
    titik: {
      ...jangkarHost(sasis, [-0.5, 0.85, 0.86]),
      ...jangkarSopir(badan, tepi, 0.43),
      stiker: panel(badan, 'sisi', [-1.72, 0.16], [1.02, 1.92]),
    },
    jariRoda: sasis.jariRoda,
    jariSopir: 0.43,
  };
}

export function jip(): Model {
  // The arches have 1.24 times the wheel's radius, about 0.64 here, and so cover most of the side.
  // The door patch and the sticker panel have to fit in what is left between them, roughly u -0.4
  // to 0.5; larger wheels or closer axles would cut into both.
  const sasis: Sasis = { panjang: 3.9, lebar: 0.85, tinggi: 2.15, as: [-1.05, 1.15], jariRoda: 0.52 };
  const badan = balok([-1.72, 1.82], 0.85, [0.45, 1.3], 0.18);
  // The cabin starts at 1.24, a little under the body's top at 1.3, so that no gap shows between
  // the two solids.
  const kabin = kubah([-1.66, 0.85], [-1.6, 0.62], 0.8, [1.24, 2.12], 0.16);
  // The window lies on the cabin, which is narrower than the body (0.8 against 0.85). The driver's
  // anchors are therefore sought on the skin of `kabin`, while the sticker's panel is sought on
  // `badan`.
  const tepi = tepiJendela([-0.5, 0.66], [1.32, 1.98], 0.16);
  return {
    bagian: [
      padat(
        badan,
        BAHAN.merah,
        lengkungRoda(sasis),
        tambal('sisi', petak([-0.42, 0.5], [0.68, 1.2], 0.12)),
        gagang(-0.35, 1.05),
        tutupTangki(-1.5, 1.08),
        lampuBelakang(0.64, 0.98, 0.1),
        muka(0.5, 0.95, 0.19),
        deret(3, (i) => cat('atas', petak([1.05, 1.55], [i * 0.25 - 0.28, i * 0.25 - 0.22]), BAHAN.merah[2])),
      ),
      padat(
        kabin,
        BAHAN.besi,
        jendela(tepi),
        kaca('sisi', petak([-1.42, -0.64], [1.42, 1.96], 0.12)),
        kaca('belakang', petak(0.56, [1.48, 1.94], 0.12)),
        kaca('depan', petak(0.6, [1.38, 1.95], 0.1)),
      ),
      padat(balok([-1.68, 0.72], 0.8, [2.08, 2.22], 0.07), BAHAN.krem),
      padat(silinder([-1.05, -0.55, 2.42], [-1.05, 0.55, 2.42], 0.21, 0.21, 0.08), BAHAN.hijau),
      padat(balok([-0.65, 0.05], 0.45, [2.22, 2.48]), BAHAN.kayu),
      ...deret(3, (i) => padat(bola([0.52, (i - 1) * 0.45, 2.34], 0.13), BAHAN.kuning)),
      padat(
        silinder([-2, 0, 1.02], [-1.72, 0, 1.02], 0.43, 0.43, 0.11),
        BAHAN.karet,
        tambal('belakang', bundar(0, 1.02, 0.22), BAHAN.baja[1]),
      ),
      ...roda(sasis),
      ...bemper(sasis, [0.36, 0.58], BAHAN.besi),
      ...spion(0.82, 0.8, 1.32, BAHAN.merah),
    ],
    titik: {
      ...jangkarHost(sasis, [-1.5, 0.85, 1.08]),
      ...jangkarSopir(kabin, tepi, 0.39),
      stiker: panel(badan, 'sisi', [-0.4, 0.48], [0.7, 1.05]),
    },
    jariRoda: sasis.jariRoda,
    jariSopir: 0.39,
  };
}

/** With `ngetem` it has its own driver, who leans out and calls for fares. */
export function angkot(ngetem = false): Model {
  const sasis: Sasis = { panjang: 3.6, lebar: 0.75, tinggi: 2.05, as: [-1, 1.05], jariRoda: 0.39 };
  const badan = selubung(balok(1.7, 0.75, [0.28, 1.15], 0.24), balok([-1.66, 1.3], 0.74, [1.15, 2.05], 0.27));
  const tepi = tepiJendela([0.2, 1.32], [1.12, 1.82], 0.22);
  // The sign sinks 0.01 into the roof at 2.05. Its lettering is centred on 2.23, the middle of
  // 2.04 and 2.42, and has to move with the box.
  const papan = balok([0.45, 0.7], 0.56, [2.04, 2.42], 0.08);
  const nama = tulisan('ANGKOT', 19, GARIS);
  // Both the end of the driver's forearm and the `tanganSopir` anchor; the ball of the hand sits
  // slightly above it.
  const tangan: V3 = [0.2, 1.3, 1.62];
  // These parts are used with `ngetem` alone. The head's v of 0.92 is beyond the body's half width
  // of 0.75, which is what makes him lean out. Its centre is repeated in the `kepala` anchor
  // below.
  const sopir: Bagian[] = [
    kepala([0.78, 0.92, 1.5], { marah: true }),
    padat(kapsul([0.42, 0.86, 1.16], tangan, 0.09), BAHAN.kulit),
    padat(bola([0.18, 1.34, 1.7], 0.13), BAHAN.kulit),
  ];
  // The two forms differ in their anchors as well as in their looks. With `ngetem` there is no
  // tank, hook, driver's window or sticker, and `jariSopir` is undefined; the passed lid colour
  // also turns the smile of `muka` into a scowl with bared teeth. Without it the model has the
  // full set of a car that the pot drives.
  return {
    bagian: [
      padat(
        badan,
        BAHAN.langit,
        sabuk(1.7, 0.73, [0.9, 1.04], BAHAN.krem[0]),
        lengkungRoda(sasis),
        jendela(tepi),
        tutupTangki(-1.45, 0.78),
        kaca('sisi', petak([-1.42, -0.72], [1.18, 1.8], 0.12)),
        tambal('sisi', petak([-0.56, 0.08], [0.45, 1.82], 0.12), '#27305A'),
        cat('sisi', petak([-0.52, 0.04], [0.8, 1.02], 0.06), BAHAN.merah[1]),
        kaca('belakang', petak(0.52, [1.2, 1.78], 0.14)),
        lampuBelakang(0.5, 0.8, 0.11),
        kaca('depan', petak(0.56, [1.22, 1.82], 0.14)),
        muka(0.44, 0.86, 0.19, ngetem ? BAHAN.langit[2] : undefined),
        deret(3, (i) => cat('atas', petak([-1.3, 0.15], [i * 0.3 - 0.34, i * 0.3 - 0.26], 0.04), BAHAN.langit[0])),
      ),
      padat(papan, BAHAN.kuning, cap('depan', [0, 2.23], nama), cap('belakang', [0, 2.23], nama)),
      ...roda(sasis),
      ...bemper(sasis, [0.27, 0.52]),
      ...spion(1.42, 0.72, 1.12, BAHAN.besi),
      ...(ngetem ? sopir : []),
    ],
    titik: ngetem
      ? { ...jangkarSasis(sasis), tanganSopir: tangan, lampuAtap: [0.58, 0, 2.3], kepala: [0.78, 0.92, 1.5] }
      : {
          ...jangkarHost(sasis, [-1.45, 0.75, 0.78]),
          ...jangkarSopir(badan, tepi, 0.4),
          stiker: panel(badan, 'sisi', [0.12, 0.66], [0.5, 0.88]),
        },
    jariRoda: sasis.jariRoda,
    jariSopir: ngetem ? undefined : 0.4,
  };
}

/** A pickup with an empty bed whose floor is at 0.86 m; the load is the caller's. */
export function pikap(panjang: number, lebar: number, bahan: Bahan, garis: string, muatan: readonly Bagian[]): Model {
  // Half the length of the bodywork, 0.1 short of the bumpers' outer faces. A `panjang` of 4.3
  // gives 2.05.
  const ujung = panjang / 2 - 0.1;
  // Each axle stays 0.85 from its end of the bodywork, whatever the length: ±1.2 for a `panjang`
  // of 4.3.
  const sasis: Sasis = { panjang, lebar, tinggi: 2.1, as: [0.85 - ujung, ujung - 0.85], jariRoda: 0.42 };
  // The cabin is 1.85 long in every pickup, so extra length goes to the bed: 2.25 of bed for a
  // `panjang` of 4.3, 2.95 for 5. The rear arch reaches about 1.37 in from the tail, so below a
  // `panjang` of some 3.4 it would no longer fit on the bed's part.
  const sekat = ujung - 1.85;
  const kabin = selubung(
    balok([sekat, ujung], lebar, [0.3, 1.2], 0.22),
    balok([sekat, ujung - 0.4], lebar - 0.02, [1.2, 2.1], 0.26),
  );
  const tepi = tepiJendela([sekat + 0.22, ujung - 0.38], [1.15, 1.88], 0.24);
  // The arches come in the order of `as`, rear first. They are split because the front one is
  // painted on the cabin and the rear one on the separate solid under the bed.
  const [lengkungBelakang, lengkungDepan] = lengkungRoda(sasis);
  // The bed's floor is a slab of 0.08 on 0.78, hence 0.86. `bak` sorts the stripes by their face,
  // and one for a face other than 'sisi' or 'belakang' would be dropped. `atap` must follow the
  // spread of `jangkarHost`, whose roof point at u 0 would lie over the bed. The sticker's panel
  // is measured on a plain box as long as the whole pickup, since `kabin` ends at `sekat`.
  return {
    bagian: [
      padat(
        kabin,
        bahan,
        cat('sisi', petak([sekat, ujung], [0.86, 1]), garis),
        lengkungDepan,
        jendela(tepi),
        gagang(sekat + 0.25, 1.03),
        kaca('belakang', petak(lebar - 0.3, [1.45, 1.86], 0.12)),
        kaca('depan', petak(lebar - 0.22, [1.25, 1.85], 0.14)),
        muka(lebar - 0.34, 0.88, 0.18),
      ),
      padat(
        balok([-ujung, sekat], lebar, [0.34, 0.8], 0.1),
        bahan,
        lengkungBelakang,
        tutupTangki(sekat - 0.3, 0.6),
        lampuBelakang(lebar - 0.22, 0.66, 0.09),
      ),
      ...bak([-ujung, sekat], lebar, [0.78, 1.4], bahan, [
        cat('sisi', petak([-ujung, sekat], [0.82, 0.92]), garis),
        cat('belakang', petak(lebar - 0.12, [0.98, 1.14]), garis),
      ]),
      ...muatan,
      ...roda(sasis),
      ...bemper(sasis),
      ...spion(ujung - 0.3, lebar - 0.02, 1.18, BAHAN.besi),
    ],
    titik: {
      ...jangkarHost(sasis, [sekat - 0.3, lebar, 0.6]),
      atap: [sekat + 0.6, 0, 2.1],
      ...jangkarSopir(kabin, tepi, 0.41),
      stiker: panel(balok(ujung, lebar, [0, 2]), 'sisi', [0.1 - ujung, sekat - 0.1], [0.9, 1.4]),
    },
    jariRoda: sasis.jariRoda,
    jariSopir: 0.41,
  };
}

/**
 * The bed runs from u -2.05 to 0.2 here, and its walls of 0.12 leave -1.93 to 0.08 inside and 0.68
 * to either side for the load. `karung` takes the point under the sack, so a z of 0.86 stands it
 * on the floor.
 */
export const pikapBiru = () =>
  pikap(4.3, 0.8, BAHAN.biru, BAHAN.biru[0], [
    ...karung([-1.5, -0.3, 0.86], 0.35),
    ...karung([-1.45, 0.32, 0.86], 0.33),
    ...karung([-0.85, -0.28, 0.95], 0.36),
    padat(
      balok([-0.95, -0.1], [0.1, 0.66], [0.86, 1.68]),
      BAHAN.kayu,
      cat('atas', petak([-0.9, -0.15], [0.32, 0.44]), BAHAN.karung[0]),
    ),
  ]);

/** The village cooperative's pickup: rice, gas bottles and a flag. */
export const kopdes = () =>
  pikap(5, 0.9, BAHAN.putih, BAHAN.merah[1], [
    ...karung([-1.85, -0.38, 0.9], 0.38),
    ...karung([-1.1, -0.38, 1], 0.38),
    ...karung([-0.1, -0.3, 1], 0.4),
    ...karung([-0.2, 0.42, 0.86], 0.34),
    ...deret(2, (i) => [
      padat(silinder([-1.85 + i * 0.68, 0.42, 0.86], [-1.85 + i * 0.68, 0.42, 1.66], 0.3, 0.3, 0.2), BAHAN.daun),
      padat(silinder([-1.85 + i * 0.68, 0.42, 1.64], [-1.85 + i * 0.68, 0.42, 1.8], 0.12), BAHAN.baja),
    ]),
    padat(kapsul([0.85, -0.5, 2.1], [0.85, -0.5, 3], 0.03), BAHAN.baja),
    ...[BAHAN.putih, BAHAN.merah].map((kain, i) =>
      padat(balok([0.1, 0.82], [-0.52, -0.48], [2.54 + i * 0.22, 2.76 + i * 0.22], 0.02), kain),
    ),
  ]);

export function sport(): Model {
  const sasis: Sasis = { panjang: 4.3, lebar: 0.9, tinggi: 1.62, as: [-1.3, 1.35], jariRoda: 0.37 };
  // The boxes leave u 0.4 to 1 open, and the skin bridges it, falling from 0.98 at the rear box to
  // 0.9 at the bonnet.
  const badan = selubung(balok([-2.08, 0.4], 0.9, [0.2, 0.98], 0.26), balok([1, 2.12], 0.9, [0.2, 0.9], 0.3));
  const kabin = kubah([-1.5, 1.05], [-0.75, 0.45], 0.76, [0.88, 1.62], 0.26);
  const tepi = tepiJendela([-0.55, 0.7], [0.95, 1.47], 0.42);
  // Two stripes, each from 0.07 to 0.25 off the middle. Paint belongs to one solid, so the body
  // and the cabin each need their own pair; the cabin's range keeps within its roof, -0.75 to
  // 0.45.
  const lajur = (u0: number, u1: number) =>
    sepasang((s) => cat('atas', petak([u0, u1], [s * 0.16 - 0.09, s * 0.16 + 0.09]), BAHAN.karet[1]));
  // The spoiler's posts overlap both the body below and the blade above by 0.01 or more, so
  // nothing floats. No bumpers are drawn, but the bumper anchors still exist at ±2.15, where the
  // blade ends at the rear.
  return {
    bagian: [
      padat(
        badan,
        BAHAN.kuning,
        cat(
          'sisi',
          tumpul(
            [
              [-1.9, 0.45],
              [-0.2, 0.74],
              [1.9, 0.5],
              [-0.2, 0.54],
            ],
            0.3,
          ),
          BAHAN.karet[1],
        ),
        lengkungRoda(sasis),
        lajur(-1.95, 2),
        lampuBelakang(0.56, 0.66, 0.11),
        lampuBelakang(0.3, 0.66, 0.09),
        muka(0.52, 0.52, 0.14),
        tutupTangki(-0.68, 0.78),
      ),
      padat(
        kabin,
        BAHAN.kuning,
        lajur(-0.7, 0.35),
        jendela(tepi),
        kaca('belakang', petak(0.5, [1, 1.42], 0.12)),
        kaca('depan', petak(0.52, [1, 1.44], 0.12)),
      ),
      ...sepasang((s) => [
        padat(balok([-1.95, -1.75], [s * 0.55 - 0.04, s * 0.55 + 0.04], [0.95, 1.26]), BAHAN.karet),
        padat(silinder([-2.2, s * 0.42, 0.32], [-2.02, s * 0.42, 0.32], 0.1), BAHAN.baja),
      ]),
      padat(balok([-2.15, -1.68], 0.92, [1.25, 1.34], 0.05), BAHAN.karet),
      ...roda(sasis),
    ],
    titik: {
      ...jangkarHost(sasis, [-0.68, 0.9, 0.78]),
      ...jangkarSopir(kabin, tepi, 0.33),
      stiker: panel(badan, 'sisi', [-0.7, 0.8], [0.3, 0.55]),
    },
    jariRoda: sasis.jariRoda,
    jariSopir: 0.33,
  };
}

/** A saloon that has given up: bonnet open, steam rising, a warning triangle on its roof. */
export function mogok(bahan: Bahan = BAHAN.merah): Model {
  const sasis: Sasis = { panjang: 4.3, lebar: 0.85, tinggi: 2.1, as: [-1.3, 1.3], jariRoda: 0.4 };
  const badan = balok(2.05, 0.85, [0.28, 1.08], 0.26);
  const kabin = kubah([-1.6, 0.7], [-1.25, 0.35], 0.76, [1.02, 1.8]);
  // The cream field of the warning triangle, in (v, z) on the front of the red board. For r = 0.33
  // it spans z 1.93 to 2.5 and ±0.33 across, inside the board's 1.84 to 2.68 and ±0.5, so a red
  // border remains.
  const segitiga = (r: number) =>
    tumpul(
      [
        [-r, 2.12 - r * 0.58],
        [r, 2.12 - r * 0.58],
        [0, 2.12 + r * 1.15],
      ],
      0.05,
    );
  // Just outside the body's half width of 0.85, so the head shows in front of the side window. It
  // both places the drawn head and serves as the `kepala` anchor.
  const sopir: V3 = [-0.1, 0.9, 1.42];
  // The steam is three puffs, each 0.4 higher than the last and wider, from 0.17 to 0.31 across
  // the radius. This car brings its own driver, so it gets the chassis anchors without those for
  // the pot, and no `jariSopir`. The `hazard` points are laid on the skin of `badan` by the
  // headlamps.
  return {
    bagian: [
      padat(
        badan,
        bahan,
        lengkungRoda(sasis),
        tambal('sisi', petak([-0.5, 0.6], [0.42, 0.98], 0.1), BAHAN.langit[1]),
        gagang(-0.42, 0.82),
        cat('sisi', bundar(-1.75, 0.8, 0.16, 0.09), BAHAN.tanah[1]),
        muka(0.5, 0.76, 0.18, bahan[2]),
        lampuBelakang(0.55, 0.75),
        tambal('atas', petak([0.85, 1.82], 0.58, 0.12), '#2A1C26'),
      ),
      padat(
        kabin,
        bahan,
        jendela(tepiJendela([-0.45, 0.48], [1.12, 1.62], 0.26)),
        kaca(
          'sisi',
          tumpul([
            [-1.35, 1.12],
            [-1.12, 1.62],
            [-0.56, 1.62],
            [-0.56, 1.12],
          ]),
        ),
        kaca('depan', petak(0.55, [1.15, 1.62], 0.1)),
      ),
      padat(
        keping(
          sepasang((s): V3[] => [
            [0.8, s * 0.6, 1.12],
            [1.22, s * 0.56, 1.95],
          ]),
          0.04,
        ),
        bahan,
      ),
      padat(balok([1.25, 1.7], 0.32, [1.06, 1.24]), BAHAN.baja),
      padat(
        keping(
          [
            [-0.5, -0.5, 1.84],
            [-0.5, 0.5, 1.84],
            [-0.5, 0, 2.68],
          ],
          0.05,
        ),
        BAHAN.merah,
        cat('depan', segitiga(0.33), '#FFF8E0'),
        cap('depan', [0, 2.16], tulisan('!', 30, GARIS)),
      ),
      ...deret(3, (i) =>
        padat(
          lonjong(
            [1.7 + i * 0.1, -0.35 - i * 0.14, 1.48 + i * 0.4],
            [0.17 + i * 0.07, 0.17 + i * 0.07, 0.16 + i * 0.06],
          ),
          BAHAN.putih,
        ),
      ),
      kepala(sopir, { marah: true }),
      ...roda(sasis),
      ...bemper(sasis, [0.25, 0.48]),
    ],
    titik: {
      ...jangkarSasis(sasis),
      hazard: sepasang((s) => [diKulit(badan, 'depan', [s * 0.72, 0.8])]),
      kepala: sopir,
    },
    jariRoda: sasis.jariRoda,
  };
}
