// The dancer's poses and their sheets.
import { SKALA_LEMBAR_PACU3 } from '../../../../sv-game/lomba/pacu3/seni/tata';
import { bingkai } from '../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../atlas/tipe';
import { kancil, type SikapKancil, sendiKancil, tanjak } from './kancil';

// biome-ignore format: a pose a line
const GERAK: Readonly<Record<string, SikapKancil>> = {
  'zapin-1': { condong: 3, tunduk: -4, depan: [85, 145], belakang: [-55, 25], kaki: [[17, 0], [-10, 0]], wajah: 'senyum' },
  'zapin-2': { pinggul: [-3, 3], condong: -5, tunduk: 7, depan: [50, 95], belakang: [-95, -150], kaki: [[5, 0], [-24, -17]], wajah: 'riang' },
  'zapin-lompat': { pinggul: [0, -24], tunduk: -8, depan: [100, 135], belakang: [-105, -140], kaki: [[27, -32], [-25, -28]], wajah: 'tawa', kembang: 8 },
  'zapin-mundur': { pinggul: [-10, 5], condong: -10, tunduk: -6, depan: [70, 100], belakang: [-70, -115], kaki: [[20, -4], [-22, 0]], wajah: 'kedip' },
  'ganda-1': { pinggul: [4, 7], condong: 13, tunduk: 4, depan: [100, 125], belakang: [-75, -20], kaki: [[27, 0], [-24, -6]], wajah: 'tekad', kembang: 5 },
  'ganda-2': { pinggul: [-4, 2], condong: -11, tunduk: -8, depan: [35, 110], belakang: [-115, -150], kaki: [[22, -24], [-14, 0]], wajah: 'tekad', kembang: 5 },
  'putar-depan': { pinggul: [0, -3], depan: [82, 98], belakang: [-82, -98], kaki: [[3, 0], [-9, -20]], wajah: 'tawa', kembang: 19 },
  'putar-belakang': { pinggul: [0, -3], depan: [95, 80], belakang: [-95, -80], kaki: [[9, -20], [-3, 0]], wajah: 'membelakangi', kembang: 19 },
  'kincir-1': { pinggul: [5, 2], condong: -18, tunduk: -20, depan: [115, 150], belakang: [-45, -75], kaki: [[42, -26], [-4, 0]], wajah: 'kaget', kembang: 6 },
  'kincir-2': { pinggul: [-4, 2], condong: 20, tunduk: 16, depan: [35, 65], belakang: [-110, -150], kaki: [[4, 0], [-44, -28]], wajah: 'kaget', kembang: 6 },
  stop: { pinggul: [-3, 4], condong: -5, depan: [85, 108], belakang: [-55, 35], kaki: [[22, 0], [-18, 0]], wajah: 'tekad' },
  kaget: { pinggul: [-3, -9], condong: -8, tunduk: -12, depan: [105, 160], belakang: [-115, -165], kaki: [[20, -12], [-20, -9]], wajah: 'kaget', kembang: 9 },
  runduk: { pinggul: [-14, 26], condong: 42, tunduk: 28, depan: [20, 100], belakang: [-120, -200], kaki: [[14, 0], [-14, 0]], wajah: 'ngeri', tanpaTanjak: true },
  loncat: { pinggul: [0, -44], condong: 6, tunduk: -10, depan: [108, 140], belakang: [-110, -140], kaki: [[14, -68], [-18, -64]], wajah: 'tawa', kembang: 12 },
  peluk: { pinggul: [-8, 26], condong: 38, tunduk: 12, depan: [55, 85], belakang: [35, 80], kaki: [[10, 0], [-30, 0]], wajah: 'ngeri' },
  selancar: { pinggul: [0, 14], condong: 12, tunduk: -3, depan: [78, 92], belakang: [-85, -105], kaki: [[31, 0], [-31, 0]], wajah: 'kedip', kembang: 9 },
  tada: { condong: -4, tunduk: -9, depan: [102, 122], belakang: [-108, -128], kaki: [[20, 0], [-15, 0]], wajah: 'riang', kembang: 3 },
};

// biome-ignore format: a pose a line
const MOMEN: Readonly<Record<string, SikapKancil>> = {
  hormat: { condong: 3, tunduk: -4, depan: [35, -112], belakang: [-100, -135], kaki: [[8, 0], [-8, 0]], wajah: 'tawa', menutupi: true },
  jempol: { condong: -3, tunduk: 5, depan: [55, 112], belakang: [-55, 25], kaki: [[16, 0], [-11, 0]], wajah: 'kedip', jempol: true },
  angkat: { condong: -4, tunduk: -12, depan: [108, 132], belakang: [-55, 25], kaki: [[17, 0], [-14, 0]], wajah: 'tawa' },
};
/** The trophy ceremony shows these three large, so they have this many times the pixels. */
const RAPAT_MOMEN = 2.25;

/**
 * Makes one frame from one pose. The crop is reckoned from the joints and not measured on the
 * drawing, so artwork that outgrows the margins below, such as a wider skirt or a taller
 * headdress, needs larger ones.
 */
function bingkaiPenari(kunci: string, sikap: SikapKancil, skala: number): Bingkai {
  // The joint is renamed because `tanjak` is already the imported drawing of the headdress.
  const { pinggul, kepala, depan, belakang, puncak, tanjak: diTanjak } = sendiKancil(sikap);
  /** Each far point, and how far she reaches round it. */
  const ujung = [
    ...[depan.tangan, depan.siku, belakang.tangan, belakang.siku, ...sikap.kaki].map((titik) => ({ titik, jari: 17 })),
    { titik: kepala, jari: 72 },
    { titik: pinggul, jari: 62 },
  ];
  // `sumbu` is 0 for the left edge and 1 for the top. Rounding goes outwards so that no margin is
  // lost: in 'zapin-1' the head's middle is at about y -139.9, less 72 is -211.9, and the top
  // becomes -212.
  const terkecil = (sumbu: number) => Math.floor(Math.min(...ujung.map(({ titik, jari }) => titik[sumbu] - jari)));
  // Only the right edge needs a maximum. The bottom is fixed at 4 below the ground, which suffices
  // because no foot in the tables has a y above 0.
  const kanan = Math.ceil(Math.max(...ujung.map(({ titik, jari }) => titik[0] + jari)));
  // The box runs left, top, right, bottom, in the same coordinates as the anchors. `pusat` stays
  // 36 straight above the hip even when she leans. Spreading `false` adds nothing, so a pose
  // without headdress has no `tanjak` anchor. The two embrace points hang on the key 'peluk', and
  // renaming that pose would silently drop them.
  return bingkai({
    kunci,
    skala,
    kotak: [terkecil(0), terkecil(1), kanan, 4],
    // Takes the same `sikap` as the joints above, which keeps picture and anchors together.
    gambar: () => kancil(sikap),
    titik: {
      kaki: [0, 0],
      kepala: puncak,
      tangan: depan.tangan,
      pusat: [pinggul[0], pinggul[1] - 36],
      ...(!sikap.tanpaTanjak && { tanjak: diTanjak }),
      ...(kunci === 'peluk' && { pelukAtas: depan.tangan, pelukBawah: belakang.tangan }),
    },
  });
}

/**
 * The table's keys become the frames' keys, in the order they are written, and one `skala` holds
 * for the whole table.
 */
const semua = (sikap: typeof GERAK, skala: number) =>
  Object.entries(sikap).map(([kunci, satu]) => bingkaiPenari(kunci, satu, skala));

/**
 * Two sheets in one group, each with its own prefix and its own `k`. The moves are drawn at 1 and
 * the ceremony poses at `RAPAT_MOMEN`. The loose headdress travels with the moves, as a frame of
 * its own beside poses such as 'runduk' that are drawn without it; its `puncak` repeats the
 * cloth's tip from the path in `tanjak`, so the two must change together.
 */
export const LEMBAR_PENARI: Lembar[] = [
  {
    berkas: 'penari/gerak.webp',
    awalan: 'gerak.',
    ciri: { k: SKALA_LEMBAR_PACU3.jalur, grup: 'penari' },
    bingkai: [
      ...semua(GERAK, 1),
      bingkai({
        kunci: 'tanjak',
        kotak: [-31, -44, 32, 13],
        titik: { puncak: [-20, -39], pusat: [0, -12] },
        gambar: tanjak,
      }),
    ],
  },
  {
    berkas: 'penari/momen.webp',
    awalan: 'momen.',
    ciri: { k: SKALA_LEMBAR_PACU3.momen, grup: 'penari' },
    bingkai: semua(MOMEN, RAPAT_MOMEN),
  },
];
