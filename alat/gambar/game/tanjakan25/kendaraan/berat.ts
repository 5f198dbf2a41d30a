// The bus, the lorries and the excavator.
import { type Bahan, bulat, gores, pulas, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { tandan } from '../aksi/tandan';
import { BAHAN, GARIS } from '../gaya';
import {
  type Bagian,
  balok,
  bola,
  bundar,
  cap,
  cat,
  deret,
  kaca,
  kapsul,
  kubah,
  lukisan,
  type Model,
  padat,
  panel,
  petak,
  pindah,
  profil,
  type Rentang,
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
  helm,
  jangkarSasis,
  jendela,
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
} from './suku';

/** A flat-nosed cab 1.9 m long on a ladder frame whose top is at 1.1 m, with wheels and bumpers. */
export function truk(sasis: Sasis, bahan: Bahan, galak = false, tinggi = 2.65): Bagian[] {
  const { lebar } = sasis;
  // The vehicle is centred on 0 with its front at positive values. A length of 8 puts the nose at
  // 3.9 and the cab's back wall at 2.1; a length of 6 gives 2.9 and 1.1. Loads set behind the cab
  // by the callers must end before that wall.
  const ujung = sasis.panjang / 2 - 0.1;
  const sekat = ujung - 1.8;
  // Two boxes that meet at 1.6 are joined into one hull. The upper one stops 0.2 short at the
  // front, which slopes the windscreen.
  const kabin = selubung(
    balok([sekat, ujung], lebar, [0.42, 1.6], 0.24),
    balok([sekat, ujung - 0.2], lebar - 0.03, [1.6, tinggi], 0.32),
  );
  // `as` lists the axles from back to front, and the cab takes only the last entry of
  // lengkungRoda, where the bus takes them all. The frame behind the cab tops out at 1.1, the
  // height from which the loads are built. `galak` hands the darkest shade to muka.
  return [
    padat(
      kabin,
      bahan,
      cat('sisi', petak([sekat, ujung], [1.3, 1.42]), BAHAN.krem[0]),
      lengkungRoda(sasis).slice(-1),
      jendela(tepiJendela([sekat + 0.3, ujung - 0.32], [1.58, tinggi - 0.3], 0.14)),
      gagang(sekat + 0.3, 1.46),
      kaca('depan', petak(lebar - 0.22, [1.58, tinggi - 0.3], 0.18)),
      muka(lebar - 0.4, 1.12, 0.24, galak ? bahan[2] : undefined),
    ),
    ...deret(3, (i) => padat(bola([ujung - 0.62, (i - 1) * 0.42, tinggi + 0.07], 0.1), BAHAN.jingga)),
    padat(balok([-ujung, sekat], lebar - 0.12, [0.55, 1.1], 0.08), BAHAN.besi, lampuBelakang(lebar - 0.36, 0.9, 0.11)),
    ...roda(sasis),
    ...bemper(sasis, [0.36, 0.7]),
    ...spion(ujung - 0.25, lebar, 1.75, BAHAN.besi),
  ];
}

export function bus(): Model {
  const sasis: Sasis = { panjang: 8, lebar: 1.2, tinggi: 3.3, as: [-2.3, 2.45], jariRoda: 0.6 };
  // Held in a variable because the same hull is drawn and then measured by panel for the sticker.
  // The upper box ends at 3.65 against 3.9 below, so the front leans back.
  const badan = selubung(balok(3.9, 1.2, [0.42, 1.9], 0.3), balok([-3.86, 3.65], 1.18, [1.9, 3.2], 0.45));
  // Some numbers belong together. The five side windows step by 1.15 and end at 2.17, before the
  // driver's window at 2.35. The `stiker` anchor spans the cream patch with 0.02 to spare above
  // and below, and `klakson` is the mouth of the middle horn, so moving either part means moving
  // its anchor.
  return {
    bagian: [
      padat(
        badan,
        BAHAN.kuning,
        sabuk(3.9, 1.18, [0.72, 1.12], BAHAN.ungu[1]),
        sabuk(3.9, 1.18, [0.58, 0.7], BAHAN.jambon[1]),
        lengkungRoda(sasis),
        cat(
          'sisi',
          tumpul(
            [
              [-3.6, 1.16],
              [-3.6, 1.85],
              [-2.2, 1.16],
            ],
            0.1,
          ),
          BAHAN.jambon[1],
        ),
        tambal('sisi', petak([-1.6, 1.75], [1.18, 1.82], 0.2), '#FFFBEA'),
        deret(5, (i) => kaca('sisi', petak([-3.45 + i * 1.15, -2.43 + i * 1.15], [1.95, 2.78], 0.18))),
        jendela(tepiJendela([2.35, 3.45], [1.6, 2.78], 0.12)),
        kaca('belakang', petak(0.85, [1.95, 2.75], 0.22)),
        lampuBelakang(0.8, 1.45, 0.16),
        deret(3, (i) => cat('belakang', petak(0.42, [1.26 + i * 0.16, 1.33 + i * 0.16]), BAHAN.kuning[2])),
        kaca('depan', petak(0.95, [1.7, 2.8], 0.22)),
        muka(0.72, 1.25, 0.26),
        tambal('atas', petak([-3.1, -2.3], 0.45, 0.12), BAHAN.krem[0]),
      ),
      padat(
        kubah([-1.7, 0.9], [-1.6, 0.7], 0.68, [3.19, 3.5], 0.15),
        BAHAN.ungu,
        deret(4, (i) => cat('atas', petak([-1.3 + i * 0.5, -1.1 + i * 0.5], 0.4, 0.08), BAHAN.ungu[2])),
      ),
      ...deret(3, (i) => [
        padat(kapsul([1.6 + i * 0.15, (i - 1) * 0.52, 3.36], [2.6, (i - 1) * 0.52, 3.42], 0.08), BAHAN.emas),
        padat(silinder([2.6, (i - 1) * 0.52, 3.44], [3.2, (i - 1) * 0.52, 3.5], 0.08, 0.25), BAHAN.emas),
      ]),
      ...roda(sasis),
      ...bemper(sasis, [0.36, 0.66]),
      ...spion(3.62, 1.18, 2.1, BAHAN.ungu),
    ],
    titik: {
      ...jangkarSasis(sasis),
      stiker: panel(badan, 'sisi', [-1.6, 1.75], [1.16, 1.84]),
      klakson: [3.2, 0, 3.5],
      knalpot: [-4, 0.7, 0.35],
    },
    jariRoda: sasis.jariRoda,
  };
}

/** The game writes the brand on its side; a picture that stands alone asks for it as `merek`. */
export function tanki(merek?: string): Model {
  // The two rear axles are 1.3 apart and a wheel is 1.16 across, which leaves 0.14 between the
  // tyres.
  const sasis: Sasis = { panjang: 8, lebar: 1.15, tinggi: 3.2, as: [-2.85, -1.55, 2.9], jariRoda: 0.58 };
  // Ends at 1.85, ahead of the cab wall at 2.1; the upright exhaust pipe at 1.98, with a radius of
  // 0.11, just fits the gap.
  const tabung = balok([-3.85, 1.85], 1.15, [1.08, 3.1], 0.72);
  // Without `merek` the side keeps its emblem and bands and gets no lettering. `stikerSisi` covers
  // the field between the two red bands, 1.72 to 2.5, and begins in front of the emblem's centre;
  // `stiker` is a separate panel on the cab, its corners listed round from the upper rear.
  // `knalpot` lies 0.05 above the pipe's end.
  return {
    bagian: [
      ...truk(sasis, BAHAN.merah, false, 2.8),
      padat(
        tabung,
        BAHAN.putih,
        cat('sisi', petak([-3.6, 1.6], [1.5, 1.72]), BAHAN.merah[1]),
        cat('sisi', petak([-3.6, 1.6], [2.55, 2.63]), BAHAN.merah[1]),
        cap('sisi', [-2.8, 2.13], taruh(LAMBANG_TETES, { skala: 0.74 })),
        merek ? cap('sisi', [-0.55, 2.12], tulisan(merek, 42, '#C8261D')) : [],
        cap('belakang', [0, 2.1], taruh(LAMBANG_TETES, { skala: 1.15 })),
      ),
      ...deret(3, (i) => [
        padat(silinder([-2.6 + i * 1.6, 0, 3.08], [-2.6 + i * 1.6, 0, 3.28], 0.36, 0.36, 0.06), BAHAN.baja),
        padat(silinder([-2.6 + i * 1.6, 0, 3.28], [-2.6 + i * 1.6, 0, 3.37], 0.16), BAHAN.merah),
      ]),
      padat(silinder([-0.5, 1.12, 0.72], [1.5, 1.12, 0.72], 0.24, 0.24, 0.12), BAHAN.baja),
      padat(silinder([1.98, 0.95, 1.1], [1.98, 0.95, 3.15], 0.11), BAHAN.baja),
    ],
    titik: {
      ...jangkarSasis(sasis),
      stiker: [
        [2.35, 1.15, 1.56],
        [3.6, 1.15, 1.56],
        [3.6, 1.15, 1.2],
        [2.35, 1.15, 1.2],
      ],
      stikerSisi: panel(tabung, 'sisi', [-2.45, 1.3], [1.72, 2.5]),
      knalpot: [1.98, 0.95, 3.2],
    },
    jariRoda: sasis.jariRoda,
  };
}

export function trukSawit(): Model {
  const sasis: Sasis = { panjang: 6, lebar: 1, tinggi: 3.2, as: [-1.7, 1.9], jariRoda: 0.54 };
  const rusuk = deret(6, (i) => cat('sisi', petak([-2.6 + i * 0.64, -2.5 + i * 0.64], [1.15, 2.25]), BAHAN.hijau[2]));
  // Each bunch is a flat picture set at a point in space. Turning it 67 degrees further for each
  // index keeps neighbours from looking alike.
  const buah = (p: V3, i: number) => lukisan(p, 0.46, taruh(tandan(i), { putar: i * 67, skala: 1.05 }));
  // The lower layer is five pairs: `i >> 1` gives the place along the bed and `i % 2` the side, so
  // i = 5 sits at -0.95 and 0.44. The four on top start at -2, between the first two pairs, and
  // the middle two are raised by 0.1. `muatan` marks the middle of this heap at -0.95, so it moves
  // with the rows.
  return {
    bagian: [
      ...truk(sasis, BAHAN.kuning, true),
      ...bak([-2.9, 1.02], 1.02, [1.1, 2.3], BAHAN.hijau, [
        ...rusuk,
        cat('sisi', petak([-2.9, 1.02], [1.62, 1.76]), BAHAN.kuning[1]),
      ]),
      ...deret(10, (i) => buah([-2.35 + (i >> 1) * 0.7, i % 2 ? 0.44 : -0.44, 2.4], i)),
      ...deret(4, (i) => buah([-2 + i * 0.7, 0, 2.98 + (i % 3 ? 0.1 : 0)], i + 3)),
    ],
    titik: { ...jangkarSasis(sasis), muatan: [-0.95, 0, 3] },
    jariRoda: sasis.jariRoda,
  };
}

/** A loudspeaker's cone, 100 across. */
export const corongSuara = (warna: Bahan) =>
  pulas(bulat(0, 0, 50), '#15101E') +
  gores(bulat(0, 0, 43), warna[1], 11) +
  pulas(bulat(0, 0, 34), warna[2]) +
  pulas(bulat(2, 3, 27), '#241A34') +
  pulas(bulat(0, 0, 14), warna[0]) +
  pulas(bulat(-4, -5, 4.5), '#fff') +
  gores('M-38 -20A43 43 0 0 1 -10 -42', '#fff', 4, 0.7);

/**
 * Shares the chassis measures of the palm lorry apart from the stated height, so its cab wall is
 * at 1.1 as well and the front boxes, ending at 0.98, clear it.
 */
export function horeg(): Model {
  const sasis: Sasis = { panjang: 6, lebar: 1, tinggi: 5, as: [-1.7, 1.9], jariRoda: 0.54 };
  // Three columns from front to back, three rows upwards: i = 5 lands at u = -2.21, z = 2.88. With
  // three to a row, the parity of `i` makes a chequerboard of the two colours.
  const kotak = deret(9, (i) => ({
    u: 0.35 - (i % 3) * 1.28,
    z: 1.7 + Math.floor(i / 3) * 1.18,
    warna: i % 2 ? BAHAN.toska : BAHAN.jambon,
  }));
  const warnaLampu = [BAHAN.jambon, BAHAN.kuning, BAHAN.toska];
  // Only the front column has u above 0, so only its boxes carry cones facing forwards. The top
  // row ends at 4.65, where the neon tube rests, and the `neon` anchor repeats the tube's two
  // ends. The `speaker-1` to `speaker-9` anchors lie on the side faces at 1.02 and follow the
  // order of `kotak`.
  return {
    bagian: [
      ...truk(sasis, BAHAN.ungu, true),
      ...kotak.map(({ u, z, warna }) =>
        padat(
          balok([u - 0.63, u + 0.63], 1.02, [z - 0.59, z + 0.59], 0.09),
          BAHAN.karet,
          cap('sisi', [u, z], corongSuara(warna)),
          u > 0 ? sepasang((s) => cap('depan', [s * 0.5, z], taruh(corongSuara(warna), { skala: 0.88 }))) : [],
        ),
      ),
      padat(kapsul([-2.8, 0.95, 4.72], [0.95, 0.95, 4.72], 0.08), BAHAN.jambon),
      ...deret(3, (i) =>
        padat(
          silinder([0.2 - i * 1.2, -0.1, 4.95], [0.8 - i * 1.2, -0.1, 5.08], 0.14, 0.36),
          warnaLampu[i],
          tambal('depan', bundar(-0.1, 5.08, 0.24), '#FFFBE0'),
        ),
      ),
    ],
    titik: {
      ...jangkarSasis(sasis),
      ...Object.fromEntries(kotak.map(({ u, z }, i): [string, V3] => [`speaker-${i + 1}`, [u, 1.02, z]])),
      neon: [
        [-2.8, 0.95, 4.72],
        [0.95, 0.95, 4.72],
      ],
    },
    jariRoda: sasis.jariRoda,
  };
}

/**
 * Built once and shared by all the track wheels; the five bolts are 72 degrees apart.
 */
const GIGI_RODA =
  pulas(bulat(0, 0, 27), BAHAN.baja[1]) +
  gores(bulat(0, 0, 27), GARIS, 4) +
  pulas(bulat(0, 0, 9), GARIS) +
  ulang(5, (i) => pulas(bulat(...kutub(i * 72, 18), 3), BAHAN.baja[2]));

/** On the move it carries its bucket high; `dorong` lays the arm out and pushes with the bucket's back. */
export function ekskavator(dorong: boolean): Model {
  // Half the machine's length in this pose, also used for the bumper anchors. The longer reach of
  // the pushing pose needs more room in front.
  const ujung = dorong ? 4.64 : 2.75;
  // Centre of the turntable, placed so that the tail stays at the rear end: the track reaches back
  // 1.35 + 0.48 = 1.83, to within 0.02 of -ujung in either pose. Body, cab and tracks are measured
  // from here, while elbow and wrist are given in the model's own coordinates.
  const u = 1.85 - ujung;
  // Shoulder, elbow and wrist as pairs of length and height. The shoulder is fixed to the body in
  // both poses; only the other two joints are posed freely.
  const [bahu, siku, tangan]: Rentang[] = dorong
    ? [
        [u + 1, 1.7],
        [1.1, 3.3],
        [3.7, 1.45],
      ]
    : [
        [u + 1, 1.7],
        [1.1, 4.7],
        [2.2, 2.5],
      ];
  const [tu, tz] = tangan;
  // Wraps a hull round two short cylinders lying across the machine, which gives a limb that
  // tapers from `r0` to `r1`. `v` is its sideways span. With equal radii the same shape serves as
  // a track.
  const ruas = ([u0, z0]: Rentang, [u1, z1]: Rentang, r0: number, r1: number, v: Rentang) =>
    selubung(
      silinder([u0, v[0], z0], [u0, v[1], z0], r0, r0, 0.08),
      silinder([u1, v[0], z1], [u1, v[1], z1], r1, r1, 0.08),
    );
  const pasak = ([a, z]: Rentang) => tambal('sisi', bundar(a, z, 0.14), BAHAN.besi[1]);
  // The centre is as high as the radius, 0.48, so the track touches the ground at 0. Four wheels
  // 0.867 apart run from -1.3 to 1.3 about the centre.
  const rantai = (v: Rentang) =>
    padat(
      ruas([u - 1.35, 0.48], [u + 1.35, 0.48], 0.48, 0.48, v),
      BAHAN.karet,
      deret(4, (i) => cap('sisi', [u - 1.3 + i * 0.867, 0.48], GIGI_RODA)),
      deret(9, (i) => cat('atas', petak([u - 1.5 + i * 0.37, u - 1.42 + i * 0.37], v), BAHAN.karet[2])),
      deret(3, (i) => cat('depan', petak(v, [0.25 + i * 0.22, 0.31 + i * 0.22]), BAHAN.karet[2])),
    );
  // Where the ram meets the boom: the midpoint from shoulder to elbow, moved 0.3 forwards and 0.3
  // down. With the bucket high that is 0.9 along and 2.9 up.
  const tengah: V3 = [(bahu[0] + siku[0]) / 2 + 0.3, -0.3, (bahu[1] + siku[1]) / 2 - 0.3];
  // The cab is built about the centre line and then shifted by 0.58, but the driver's head and the
  // beacon stand outside that pindah and carry the shift in their own coordinates. The boom keeps
  // to -0.62 to -0.08, beside the cab. Bucket and teeth hang from the wrist, so they follow the
  // pose. `label` is higher when the elbow is at 4.7, to clear it.
  return {
    bagian: [
      rantai([-1.4, -0.7]),
      rantai([0.7, 1.4]),
      padat(silinder([u, 0, 0.6], [u, 0, 1.1], 0.68), BAHAN.besi),
      padat(
        balok([u - 1.8, u + 1.15], 1.2, [1.05, 1.95], 0.25),
        BAHAN.kuning,
        deret(5, (i) =>
          cat(
            'sisi',
            tumpul(
              [
                [u - 1.5 + i * 0.46, 1.25],
                [u - 1.28 + i * 0.46, 1.25],
                [u - 1.08 + i * 0.46, 1.6],
                [u - 1.3 + i * 0.46, 1.6],
              ],
              0.01,
            ),
            GARIS,
          ),
        ),
        muka(0.75, 1.52, 0.22, BAHAN.kuning[2]),
      ),
      ...pindah(
        [
          padat(
            kubah([u - 0.55, u + 0.95], [u - 0.5, u + 0.7], 0.56, [1.9, 3.25]),
            BAHAN.kuning,
            jendela(tepiJendela([u - 0.32, u + 0.72], [2.1, 3.02], 0.16)),
            kaca('depan', petak(0.38, [2.1, 3.02], 0.12)),
          ),
        ],
        { di: [0, 0.58, 0] },
      ),
      kepala([u + 0.2, 1.16, 2.5], { topi: helm(BAHAN.putih), marah: true }),
      padat(bola([u + 0.1, 0.58, 3.36], 0.15), BAHAN.jingga),
      padat(kubah([u - 1.65, u - 0.7], [u - 1.6, u - 0.7], 0.95, [1.92, 2.3], 0.16), BAHAN.jingga),
      padat(silinder([u - 1.2, -0.5, 2.3], [u - 1.2, -0.5, 3], 0.1), BAHAN.besi),
      padat(ruas(bahu, siku, 0.34, 0.36, [-0.62, -0.08]), BAHAN.kuning),
      padat(kapsul([u + 1.3, 0, 1.75], [tengah[0], 0, tengah[2]], 0.09, 0.06), BAHAN.baja),
      padat(ruas(siku, tangan, 0.32, 0.2, [-0.08, 0.3]), BAHAN.kuning, pasak(siku), pasak(tangan)),
      padat(
        profil(
          [
            [tu - 0.35, tz - 0.25],
            [tu + 0.3, tz - 0.25],
            [ujung - 0.15, tz - 0.65],
            [ujung - 0.2, tz - 1.1],
            [tu - 0.5, tz - 1.25],
          ],
          0.75,
          0.15,
        ),
        BAHAN.baja,
        sepasang((s) => cat('depan', petak([s * 0.35 - 0.05, s * 0.35 + 0.05], [tz - 1.15, tz - 0.3]), BAHAN.baja[2])),
      ),
      ...deret(4, (i) =>
        padat(
          silinder([tu - 0.6, i * 0.42 - 0.63, tz - 1.27], [tu - 1, i * 0.42 - 0.63, tz - 1.25], 0.12, 0.03),
          BAHAN.besi,
        ),
      ),
    ],
    titik: {
      bemperBelakang: [-ujung, 0, 0],
      bemperDepan: [ujung, 0, 0],
      label: [u, 0, dorong ? 4 : 5.2],
      tanah: [0, 0, 0],
      rantai: [
        [u - 1.8, 1.4, 0.1],
        [u + 1.8, 1.4, 0.1],
      ],
    },
  };
}
