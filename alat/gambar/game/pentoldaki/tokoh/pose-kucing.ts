// One cat in all its poses, in the pixels of a common cat. The king takes the same poses, larger and with a cape.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Rancangan } from '../../../atlas/bingkai';
import { taruh } from '../../../lapis';
import {
  arahDari,
  BAHAN,
  bulat,
  diRuas,
  geser,
  gores,
  type Kuas,
  kuasPada,
  kutub,
  lebur,
  pulas,
  type Ruas,
  rona,
  sapuan,
  tabung,
  ulang,
} from '../gaya';
import { mangkokBakso } from './bakso';
import { type DesainKucing, kepalaKucing } from './desain-kucing';
import { RAUT, type Raut } from './raut';

const SKALA_KEPALA = 0.6;

type Garis = readonly Titik[];

export interface PoseKucing {
  kotak: Rancangan['kotak'];
  /** The head's centre and its turn in degrees. */
  kepala: readonly [x: number, y: number, putar: number];
  raut?: Raut;
  /** The spine from the chest to the rump. The belly is to its right as it runs, unless he lies on his back. */
  badan: Ruas[];
  telentang?: true;
  ekor: Garis;
  /** Legs from joint to paw: behind the trunk, before it, and before the head. */
  jauh?: Garis[];
  dekat?: Garis[];
  depan?: Garis[];
  /** The near hind leg, which has a haunch. */
  paha?: Garis;
  /** The king's cape. */
  jubah: string;
  /** Its lining, where that shows behind him. */
  jubahBelakang?: string;
  mangkok?: Titik;
}

// biome-ignore format: a limb reads best on one line
export const POSE_KUCING = {
  jalan: {
    kotak: [-80.9, -77.2, 74.1, 9.8],
    kepala: [-41, -34, 0],
    badan: [[-16, -17, 19], [4, -18, 19], [24, -18, 19.5]],
    ekor: [[38, -22], [55, -32], [54, -50], [60, -63]],
    jubah: 'M-22 -46Q12 -54 40 -43Q42 -26 32 -16Q6 -12 -18 -20Z',
  },
  dorong: {
    kotak: [-85.15, -127, 56.85, 1.5],
    kepala: [-21, -81, -4],
    raut: RAUT.tekad,
    badan: [[-14, -52, 18], [-3, -42, 21], [8, -33, 20]],
    ekor: [[22, -30], [41, -42], [37, -66], [43, -86]],
    jauh: [[[-22, -56], [-50, -60], [-73, -69]], [[-2, -30], [-21, -24], [-20, -10]]],
    paha: [[11, -30], [24, -16], [41, -10]],
    dekat: [[[-14, -46], [-44, -41], [-71, -48]]],
    jubah: 'M-6 -78C16 -82 30 -68 40 -42Q30 -34 19 -38C12 -48 2 -54 -12 -56Z',
  },
  mangkok: {
    kotak: [-62, -124, 60, 3],
    kepala: [-6, -74, -6],
    raut: RAUT.girang,
    badan: [[-2, -44, 17], [2, -33, 21], [4, -27, 20]],
    ekor: [[20, -12], [40, -16], [42, -34], [45, -48]],
    jauh: [[[-6, -12], [-18, -10], [-30, -10]], [[-12, -44], [-30, -40], [-46, -34]]],
    paha: [[12, -21], [6, -12], [-8, -10]],
    depan: [[[12, -42], [6, -31], [-8, -29]]],
    jubah: 'M4 -62Q32 -54 40 -6Q26 -2 16 -8Q18 -34 0 -48Z',
    mangkok: [-28, -38],
  },
  manja: {
    kotak: [-82, -84, 76, 3],
    kepala: [-40, -34, -24],
    raut: RAUT.girang,
    badan: [[-16, -22, 17], [4, -24, 19], [24, -23, 18]],
    telentang: true,
    ekor: [[38, -14], [54, -13], [60, -26], [61, -40]],
    jauh: [[[-4, -32], [-2, -48], [-6, -60]], [[20, -32], [22, -48], [17, -62]]],
    paha: [[25, -26], [37, -42], [41, -58]],
    depan: [[[0, -20], [6, -34], [-2, -44]]],
    jubah: '',
  },
  rebahan: {
    kotak: [-80, -85, 82, 3],
    kepala: [-38, -36, 8],
    raut: RAUT.pulas,
    badan: [[-12, -21, 16], [8, -24, 19], [28, -22, 18]],
    ekor: [[42, -14], [58, -12], [66, -22], [66, -36]],
    jauh: [[[-30, -12], [-50, -10], [-65, -10]]],
    paha: [[30, -22], [23, -13], [9, -10]],
    depan: [[[-6, -13], [-18, -10], [-32, -10]]],
    jubah: 'M-18 -46Q14 -62 44 -43Q46 -34 40 -29Q14 -30 -14 -22Z',
  },
  terpental: {
    kotak: [-68, -118, 70, 3],
    kepala: [8, -70, 20],
    raut: RAUT.kaget,
    badan: [[2, -46, 17], [-4, -36, 20], [-10, -28, 18]],
    ekor: [[2, -18], [22, -12], [40, -18], [54, -14]],
    jauh: [[[-8, -52], [-28, -62], [-38, -78]], [[-20, -32], [-38, -38], [-53, -46]]],
    paha: [[-11, -24], [-30, -15], [-48, -17]],
    dekat: [[[12, -42], [34, -42], [52, -52]]],
    jubah: 'M14 -58Q40 -78 60 -70Q66 -62 58 -56Q36 -58 14 -44Z',
  },
} satisfies Record<string, PoseKucing>;

const RUAS_EKOR = { panjang: [5.5, 5.5, 5.5, 6], buntung: [6, 7, 8], lebat: [5, 8, 10, 6] };

function ekor(kuas: Kuas, { bulu, dada, belang, ekor: jenis }: DesainKucing, garis: Garis): string {
  const penuh = garis.map(([x, y]): Ruas => [x, y, 1]);
  const tebal = RUAS_EKOR[jenis];
  const ruas = tebal.map((jari, i): Ruas => {
    const [x, y] = diRuas(penuh, (i / (tebal.length - 1)) * (jenis === 'buntung' ? 0.45 : 1));
    return [x, y, jari];
  });
  const cincin = (dari: number, ke: number, warna: string) => {
    const [[x0, y0], [x1, y1]] = [diRuas(ruas, dari), diRuas(ruas, ke)];
    return `<path d="M${x0} ${y0}L${x1} ${y1}" stroke="${warna}" stroke-width="24"/>`;
  };
  const [x, y] = diRuas(ruas, 1);
  const corak =
    (belang ? ulang(3, (i) => cincin(0.22 + i * 0.2, 0.3 + i * 0.2, bulu[2])) : '') + pulas(bulat(x, y, 10), dada[1]);
  return kuas.padat(tabung(...ruas), bulu, { bulat: 4, corak });
}

/** A leg with a pale paw and two creases between the toes. */
export function kakiKucing(
  kuas: Kuas,
  { bulu, dada, belang }: DesainKucing,
  [pangkal, lutut, ujung]: Garis,
  paha = 8.5,
) {
  const arah = arahDari(lutut, ujung);
  const jemari = [-24, 24].map((sudut) => `M${kutub(arah + sudut * 1.5, 4, ujung)}L${kutub(arah + sudut, 8, ujung)}`);
  const gelang = belang ? sapuan(kutub(arah - 90, 9, lutut), lutut, kutub(arah + 90, 5, lutut), 4, bulu[2]) : '';
  const bentuk = [tabung([...pangkal, paha], [...lutut, 0.3 * paha + 4.6], [...ujung, 6.5]), bulat(...ujung, 8, 7.5)];
  return (
    kuas.padat(bentuk, bulu, { bulat: 3.5, garis: 0.8, corak: gelang + pulas(bulat(...ujung, 10), dada[1]) }) +
    kuas.rinci(jemari.join(''), 0.6)
  );
}

function badan(kuas: Kuas, { bulu, dada, belang, gemuk }: DesainKucing, pose: PoseKucing): string {
  const ruas = pose.badan.map(([x, y, jari]): Ruas => [x, y - jari * (gemuk - 1), jari * gemuk]);
  const arah = arahDari(ruas[0], ruas[2]);
  const kePerut = arah + (pose.telentang ? -90 : 90);
  const di = (t: number, jauh: number) => {
    const [x, y, jari] = diRuas(ruas, t);
    return kutub(kePerut, jauh * jari, [x, y]);
  };
  const perut = pulas(tabung([...di(0, 0.8), 13], [...di(0.5, 0.8), 15], [...di(0.9, 0.9), 11]), dada[1]);
  const loreng = ulang(4, (i) =>
    sapuan(di(0.15 + i * 0.28, -1.4), di(0.17 + i * 0.28, -0.8), di(0.12 + i * 0.28, -0.1), 6.5, bulu[2]),
  );
  const tompel = pulas(bulat(...di(0.85, -0.7), 14, 11), bulu[2], 0.6);
  return kuas.padat(tabung(...ruas), bulu, { bulat: 6, corak: perut + (belang ? loreng : tompel) });
}

const jubah = (kuas: Kuas, d: string) =>
  kuas.padat(d, BAHAN.ungu, { bulat: 2.5, garis: 0.8, corak: gores(d, BAHAN.ungu[2], 7) + gores(d, BAHAN.emas[1], 5) });

/** The round end of a leg that lies on the trunk. It is faded out there, so that the leg grows from the fur. */
const pangkalKaki = ([pangkal, lutut]: Garis, jari: number) => kutub(arahDari(lutut, pangkal), 0.8 * jari, pangkal);

/** A point of the head, given in head units. */
export function diKepala({ kepala: [x, y, putar] }: PoseKucing, naik: number): Titik {
  return kutub(putar - 90, -naik * SKALA_KEPALA, [x, y]);
}

/** The cat on the origin. `pxm` is how many of these units make a metre where it is shown, and sets the outline. */
export function kucing(desain: DesainKucing, pose: PoseKucing, pxm: number, raut = pose.raut ?? desain.raut): string {
  const kuas = kuasPada(pxm * 0.85);
  const kaki = (daftar: Garis[] = []) => daftar.map((garis) => kakiKucing(kuas, desain, garis, 9.5)).join('');
  const tumbuh = (garis: Garis, jari: number) =>
    lebur(kakiKucing(kuas, desain, garis, jari), pangkalKaki(garis, jari), jari * 1.5);
  const [x, y, putar] = pose.kepala;
  const kepala = kepalaKucing(kuasPada((pxm * 0.8) / SKALA_KEPALA), desain, raut);
  const mangkok = pose.mangkok && geser(...pose.mangkok, taruh(mangkokBakso(kuasPada(pxm * 1.4)), { skala: 0.48 }));
  return (
    ekor(kuas, desain, pose.ekor) +
    (pose.jubahBelakang ? kuas.padat(pose.jubahBelakang, BAHAN.merah, { bulat: 5 }) : '') +
    (pose.jauh ? rona(kaki(pose.jauh), BAHAN.oyen[2], 0.18) : '') +
    badan(kuas, desain, pose) +
    (pose.paha ? tumbuh(pose.paha, 14) : '') +
    (pose.dekat ?? []).map((garis) => tumbuh(garis, 10)).join('') +
    (desain.raja && pose.jubah ? jubah(kuas, pose.jubah) : '') +
    taruh(kepala, { x, y, putar, skala: SKALA_KEPALA }) +
    (mangkok ?? '') +
    kaki(pose.depan)
  );
}
