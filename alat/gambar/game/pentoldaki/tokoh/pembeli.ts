// One buyer, in each of the designs: a trunk with its head in three moods, a leg, and two arms.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import { geser, kuasPada, PXM, padat, rona } from '../gaya';
import { DESAIN_PEMBELI, type DesainPembeli } from './desain-pembeli';
import { bentukBadan, kaki, kepalaOrang, lengan, type SikapLengan, TINGGI_ALAS } from './orang';
import { RAUT, type Raut } from './raut';

export type SuasanaPembeli = 'kaget' | 'lapar' | 'sorak';
/**
 * The record has to name a face for each mood, so a new mood in the type won't compile until it
 * gets one. A cheering buyer wears the face called girang.
 */
const RAUT_PEMBELI: Record<SuasanaPembeli, Raut> = { kaget: RAUT.kaget, lapar: RAUT.lapar, sorak: RAUT.girang };

interface Perawakan {
  leher: Titik;
  bahu: Titik;
  /** The top of the head. */
  kepala: Titik;
  /**
   * The head is drawn with radius 50 and shrunk by this factor, so 0.9 gives a head of radius 45
   * on the trunk.
   */
  skalaKepala: number;
  kotak: Rancangan['kotak'];
}

/**
 * The hip is the origin and y grows downwards, so the neck at -66 lies above it. A design without
 * rentang gets the box from -68 to 68, which is 136 wide.
 */
const umum = ({ rentang = 68 }: DesainPembeli): Perawakan => ({
  leher: [0, -66],
  bahu: [-4, -42],
  kepala: [0, -174],
  skalaKepala: 0.9,
  kotak: [-rentang, -183, rentang, 36],
});
/** The schoolboy is all legs. */
const JANGKUNG: Perawakan = {
  leher: [-2.6, -54.7],
  bahu: [-4, -31.8],
  kepala: [11.6, -164.2],
  skalaKepala: 0.87,
  kotak: [-51.2, -166.9, 46.8, 15.1],
};
/**
 * The first design is told apart by identity, not by its contents. Reordering the list gives the
 * long-legged build to another buyer, and a copy of the first design would get the common one.
 */
const perawakan = (desain: DesainPembeli) => (desain === DESAIN_PEMBELI[0] ? JANGKUNG : umum(desain));

const DORONG: SikapLengan = { siku: [32, 7], tangan: [62, -2], telapak: 'buka', tekuk: -38 };
const SORAK: SikapLengan = { siku: [40, -6], tangan: [64, -44], telapak: 'kepal' };
/** The second arm of a cheer belongs to the trunk, since the far copy of the first one hides behind the head. */
const SORAK_BELAKANG: SikapLengan = { siku: [-34, -10], tangan: [-52, -46], telapak: 'kepal' };

const lenganPembeli = ({ kulit, baju, lengan: panjang, corak }: DesainPembeli, sikap: SikapLengan) =>
  lengan(sikap, { kulit, kain: baju, panjang, jari: 10, corak });

function kakiPembeli({ kulit, celana: [kain, panjang], tungkai, alas }: DesainPembeli): string {
  // The sole's height comes off first, so that leg and sole together are tungkai long. The knee
  // sits at 55% of what is left: a heel at 80 puts it at 44.
  const tumit = tungkai - TINGGI_ALAS;
  return kaki({ lutut: [3, tumit * 0.55], tumit: [0, tumit] }, { kulit, kain, panjang, jari: 13 }, alas);
}

/** A buyer's head of radius 50 round the origin, with the outline for `pxm` such units a metre. */
export function kepalaPembeli(nomor: number, raut: Raut, pxm = PXM): string {
  // Numbers count from 0, and one beyond the list throws here, as there is nothing to take apart.
  const { kulit, dandan } = DESAIN_PEMBELI[nomor];
  const kuas = kuasPada(pxm);
  return kepalaOrang(kuas, kulit, raut, dandan(kuas));
}

/**
 * Later pieces paint over earlier ones: what is carried on the back, the second arm of a cheer,
 * the trunk, its trimmings and then the head. The first arm is not included, so that it can be a
 * frame of its own.
 */
function badanPembeli(nomor: number, suasana: SuasanaPembeli): string {
  const desain = DESAIN_PEMBELI[nomor];
  const { baju, corak, lebar, turun, gendongan, hiasan } = desain;
  const { leher, bahu, skalaKepala: skala } = perawakan(desain);
  // The head is shrunk by skala afterwards, so its brush is set for PXM / skala. Its outline then
  // ends up as heavy as the trunk's.
  const kepala = kepalaPembeli(nomor, RAUT_PEMBELI[suasana], PXM / skala);
  return (
    (gendongan?.() ?? '') +
    (suasana === 'sorak' ? geser(bahu[0] - 8, bahu[1], lenganPembeli(desain, SORAK_BELAKANG)) : '') +
    padat(bentukBadan(-leher[1], lebar, turun), baju, { corak }) +
    (hiasan?.() ?? '') +
    taruh(kepala, { x: leher[0] - 1, y: leher[1] - 39, skala })
  );
}

/** A whole buyer in mid-stride on the origin, about 270 high. */
export function pembeliUtuh(nomor: number, suasana: SuasanaPembeli, langkah = 24, condong = 12): string {
  // The hip is raised by the leg's length times the cosine of the stride, which brings both soles
  // to y = 0. A leg of 100 at 24 degrees lifts it by about 91. The far leg is painted first and
  // darkened, and the trunk and arm lean together about the hip.
  const desain = DESAIN_PEMBELI[nomor];
  const tungkai = kakiPembeli(desain);
  const tangan = geser(...perawakan(desain).bahu, lenganPembeli(desain, suasana === 'sorak' ? SORAK : DORONG));
  return geser(
    0,
    -desain.tungkai * Math.cos((langkah * Math.PI) / 180),
    rona(taruh(tungkai, { putar: langkah }), '#000', 0.22) +
      taruh(tungkai, { putar: -langkah }) +
      taruh(badanPembeli(nomor, suasana) + tangan, { putar: condong }),
  );
}

function bingkaiPembeli(nomor: number): Bingkai[] {
  const desain = DESAIN_PEMBELI[nomor];
  const { leher, bahu, kepala, kotak } = perawakan(desain);
  const nama = `p${nomor + 1}`;
  // In a cheer the second arm starts at x = -12 and its hand reaches -64, before the fist's own
  // width. The box is therefore widened to -82 on the left.
  const badan = (suasana: SuasanaPembeli) =>
    bingkai({
      kunci: `${nama}-badan-${suasana}`,
      kotak: suasana === 'sorak' ? [-82, kotak[1], kotak[2], kotak[3]] : kotak,
      titik: { leher, bahu, pinggul: [0, 0], kepala },
      gambar: () => badanPembeli(nomor, suasana),
    });
  // An arm has its shoulder at the origin, and its hand point is read from the pose. The box is
  // not derived, so a longer reach needs new bounds as well.
  const tangan = (kunci: string, sikap: SikapLengan, batas: Rancangan['kotak']) =>
    bingkai({
      kunci: `${nama}-lengan-${kunci}`,
      kotak: batas,
      titik: { bahu: [0, 0], tangan: sikap.tangan },
      gambar: () => lenganPembeli(desain, sikap),
    });
  return [
    badan('kaget'),
    badan('lapar'),
    badan('sorak'),
    bingkai({
      kunci: `${nama}-kaki`,
      kotak: [-19.7, -11.1, 39.3, desain.tungkai + 2.9],
      titik: { pinggul: [0, 0], telapak: [13.6, desain.tungkai] },
      gambar: () => kakiPembeli(desain),
    }),
    tangan('dorong', DORONG, [-11, -29, 88, 26]),
    tangan('sorak', SORAK, [-11, -63, 82, 18]),
  ];
}

/**
 * Sheet a takes designs 0 to 3 and sheet b takes 4 to 7, with six frames for each buyer. The list
 * must hold at least eight designs.
 */
export const LEMBAR_PEMBELI: Lembar[] = ['a', 'b'].map((huruf, i) => ({
  berkas: `tokoh/pembeli-${huruf}.webp`,
  awalan: `pembeli-${huruf}.`,
  size: [1024, 512],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: [0, 1, 2, 3].flatMap((n) => bingkaiPembeli(4 * i + n)),
}));
