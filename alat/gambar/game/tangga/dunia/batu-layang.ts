// The floating stones of the melayang version: five kinds in the dress of five zones, and the spectators' clouds.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, bidang, bulat, GARIS, gores, kilau, persegi, pulas, segi, ulang } from '../gaya';
import { akarCadas, bintik, CADAS, GARIS_UNGU, gugusKristal, prisma, susunanBata } from './cadas';
import { ASAL, keping } from './keping';
import { gumpalan } from './langit';
import { jamur } from './lembah';
import { kawung, permata, tumpal, ukel } from './ragam';
import { bunga, daun, sulur } from './tumbuhan';

/**
 * Lengths in drawing units are divided by this for the frame's data, so a thickness of 9 is
 * reported as 18.
 */
const LOGIS = 0.5;

interface Ukuran {
  lebar: number;
  /** How far the back edge lies right of and above the front edge. */
  mundur: Titik;
  /**
   * Height of the front face.
   */
  tebal: number;
  /**
   * Greatest depth of the rock below; the frame's box is reckoned from it.
   */
  akar: number;
  /** Carries a plant or an ornament at its back corner. */
  berhias?: boolean;
}

/**
 * `as const` keeps the literal keys, from which `Jenis` is made, while `satisfies` still checks
 * each row against `Ukuran`.
 */
const UKURAN = {
  kecil: { lebar: 42, mundur: [11, 12], tebal: 9, akar: 27 },
  sedang: { lebar: 48, mundur: [12, 14], tebal: 10, akar: 38, berhias: true },
  lebar: { lebar: 76, mundur: [13, 15], tebal: 11, akar: 46, berhias: true },
  pulau: { lebar: 54, mundur: [14, 16], tebal: 12, akar: 30 },
  belok: { lebar: 62, mundur: [36, 36], tebal: 12, akar: 56, berhias: true },
} as const satisfies Record<string, Ukuran>;

type Jenis = keyof typeof UKURAN;

/**
 * The dress of one zone. `hiasan` and `juntai` are called only for sizes marked `berhias`, and the
 * position in `ZONA` is the zone's number in the frame keys.
 */
interface Zona {
  atas: Bahan;
  muka: Bahan;
  cadas: Bahan;
  /**
   * When left out, the plate and the rock both fall back to `GARIS`.
   */
  warnaGaris?: string;
  /** The pattern of the front face, whose upper left corner is the origin. */
  corak: (w: number, h: number) => string;
  hiasan: (letak: Letak) => string;
  /** What hangs from the rock. */
  juntai: (letak: Letak) => string;
}

const PADI: Bahan = ['#FFF2A0', '#E8C050', '#B08428'];
const ANDESIT: Bahan = ['#D8DEE4', '#A4AEBC', '#68708A'];

/** No front face is red or cracked: the game marks a stone for TURUN with red cracks. */
const ZONA: readonly Zona[] = [
  {
    atas: ['#D2F28A', '#8CCB52', '#62A844'],
    muka: BAHAN.batu,
    cadas: CADAS,
    // Moss tufts every 7 units hang over the upper edge, with vertical radii that repeat 3, 5, 4.
    // Their upper halves lie above the face, where the top is painted later.
    corak: (w, h) =>
      bintik(0, 0, w, h, BAHAN.batu, 4) +
      pulas(
        ulang(Math.ceil(w / 7), (i) => bulat(i * 7 + 3, 0, 4.2, 3 + ((i * 5) % 3))),
        '#4E9A42',
      ),
    hiasan: (letak) => taruh(ulang(4, (i) => daun(12, { putar: -160 + i * 46 })) + bunga(4.6, { y: -7 }), letak),
    juntai: (letak) => sulur(22, letak),
  },
  {
    atas: ['#FFFFFF', '#DCE2E4', '#A8B2C0'],
    muka: ANDESIT,
    cadas: ['#A8A8BC', '#74748E', '#4A4866'],
    corak: (w, h) => susunanBata(0, 0, w, h, ANDESIT, h / 2),
    // The five leaves fan evenly round straight up, from -142 to -38 degrees, with the longest in
    // the middle: 11, 13, 15, 13, 11.
    hiasan: (letak) =>
      taruh(
        ulang(5, (i) => daun(15 - Math.abs(i - 2) * 2, { putar: -142 + i * 26 }, { bahan: PADI })),
        letak,
      ),
    juntai: (letak) => sulur(18, letak, { bahan: PADI }),
  },
  {
    atas: ['#B8F5D0', '#4CBC98', '#2A8C7C'],
    muka: ['#FFFFFF', '#FFF0D0', '#C8A078'],
    cadas: ['#C88470', '#94544E', '#5E3240'],
    corak: (w, h) => kawung(1, 0, w, h, h, '#DDB070'),
    hiasan: (letak) =>
      taruh(ulang(3, (i) => daun(11, { putar: -150 + i * 60 })) + bunga(5, { y: -7 }, BAHAN.turun), letak),
    juntai: (letak) => sulur(16, letak, { bahan: BAHAN.turun }),
  },
  {
    atas: ['#FFFFFF', '#F4E6F4', '#D0B4DC'],
    muka: ['#C8CCFA', '#9498E4', '#5654A4'],
    cadas: ['#D8B8D8', '#A07CB0', '#684C84'],
    corak: (w, h) =>
      tumpal(0, 1.5, w, Math.round(w / 8), h * 0.6, BAHAN.emas[1]) + pulas(persegi(0, 0, w, 2), BAHAN.emas[0]),
    hiasan: (letak) => ukel({ ...letak, skala: 0.72 }, BAHAN.emas, 1.9),
    juntai: (letak) => prisma(20, { ...letak, putar: 190 }, 1.3, BAHAN.emas),
  },
  {
    atas: ['#EADCFF', '#B89CE4', '#8C6FB0'],
    muka: ['#C4ACE4', '#9274BC', '#54387A'],
    cadas: ['#7E60A4', '#54387A', '#32204E'],
    warnaGaris: GARIS_UNGU,
    corak: (w, h) => ulang(Math.floor(w / 10), (i) => kilau(6 + i * 10, h / 2, i % 2 ? 2.4 : 3.6, '#F4EAFF')),
    hiasan: (letak) => taruh(gugusKristal(17, {}, 1.2) + jamur({ x: -10, y: 1, skala: 0.7 }), letak),
    juntai: (letak) => prisma(20, { ...letak, putar: 190 }, 1.3),
  },
];

/** The corners of the top face round its middle: front left, front right, back right, back left. */
function pojok({ lebar, mundur: [dx, dy] }: Ukuran): Record<'FL' | 'FR' | 'BR' | 'BL', Titik> {
  // Half the setback goes to either side, so the four corners balance round the origin. For
  // `kecil`, 42 wide with a setback of 11, 12, they are FL -26.5, 6; FR 15.5, 6; BR 26.5, -6; BL
  // -15.5, -6.
  const [kiri, kanan] = [-lebar / 2, lebar / 2];
  return {
    FL: [kiri - dx / 2, dy / 2],
    FR: [kanan - dx / 2, dy / 2],
    BR: [kanan + dx / 2, -dy / 2],
    BL: [kiri + dx / 2, -dy / 2],
  };
}

/**
 * Paints the slab from back to front: one thick outline round the whole silhouette, then the right
 * side, the front and the top. The thin lines of the faces lie over that outline, so only its
 * outer half stays heavy.
 */
function lempeng(zona: Zona, ukuran: Ukuran, bertatah: boolean): string {
  const { FL, FR, BR, BL } = pojok(ukuran);
  const { lebar, tebal } = ukuran;
  const turun = ([x, y]: Titik): Titik => [x, y + tebal];
  const warnaGaris = zona.warnaGaris ?? GARIS;
  const atas = segi([BL, BR, FR, FL]);
  // The inlay is the top's own outline shrunk towards the origin, which works only because `pojok`
  // centres the top there.
  const tatahan = taruh(gores(atas, bertatah ? BAHAN.emas[2] : zona.atas[2], bertatah ? 3 : 1.6, 0.8), { skala: 0.66 });
  // A point in a template string becomes "x,y", which path syntax accepts as a coordinate pair.
  const bibir = gores(`M${FL}L${FR}L${BR}`, zona.atas[0], 3);
  const rapat = { garis: 0.6, warnaGaris, bayang: 1.3 };
  return (
    gores(segi([BL, BR, turun(BR), turun(FR), turun(FL), FL]), warnaGaris, 4.4) +
    bidang(segi([FR, BR, turun(BR), turun(FR)]), [zona.muka[2], zona.muka[2], zona.cadas[2]], rapat) +
    bidang(segi([FL, FR, turun(FR), turun(FL)]), zona.muka, {
      ...rapat,
      corak: taruh(zona.corak(lebar, tebal), { x: FL[0], y: FL[1] }),
    }) +
    bidang(atas, zona.atas, {
      ...rapat,
      corak: bintik(FL[0], BR[1], BR[0] - FL[0], FL[1] - BR[1], zona.atas, lebar) + tatahan + bibir,
    }) +
    (bertatah ? permata(FL[0] + lebar / 2, FL[1] + tebal / 2, 3.4, BAHAN.naik, 1) : '')
  );
}

/** A stone whose top has its middle at the origin. */
export function batuLayang(nomorZona: number, jenis: Jenis): string {
  // `nomorZona` is an index into `ZONA` and must be 0 to 4, as it is not checked. The wider type
  // annotation is needed to read `berhias`, which some rows of `UKURAN` lack.
  const [zona, ukuran]: [Zona, Ukuran] = [ZONA[nomorZona], UKURAN[jenis]];
  const { FL, BL } = pojok(ukuran);
  const { lebar, mundur, tebal, akar, berhias } = ukuran;
  // The seed mixes zone and width, so a stone comes out the same on every run and no two of the 25
  // pairs share one: zone 2 with width 48 gives 66.
  const rupa = { bahan: zona.cadas, benih: nomorZona * 9 + lebar, warnaGaris: zona.warnaGaris };
  // The rock starts 2 above the foot of the front face, and the slab painted over it hides the
  // seam.
  const dasar = FL[1] + tebal - 2;
  // A second, slightly smaller root sits under the back edge. Its colours move one shade down, so
  // it reads as lying behind the front one.
  const akarBelakang = akarCadas(lebar * 0.8, akar * 0.95, {
    ...rupa,
    bahan: [zona.cadas[1], zona.cadas[2], zona.cadas[2]],
  });
  // The order is depth: back root, front root, what hangs, the slab, then the ornament that stands
  // on the slab's back corner.
  return (
    taruh(akarBelakang, { x: mundur[0] / 2, y: BL[1] + tebal }) +
    taruh(akarCadas(lebar * 0.94, akar, rupa), { x: 1 - mundur[0] / 2, y: dasar }) +
    (berhias ? zona.juntai({ x: FL[0] + 9, y: dasar + 2 }) : '') +
    lempeng(zona, ukuran, jenis === 'pulau') +
    (berhias ? zona.hiasan({ x: BL[0] + 7, y: BL[1] + 4 }) : '')
  );
}

/**
 * The box has to follow `batuLayang`: 17 above the back edge for an ornament, otherwise 4, and
 * below it thickness plus root depth. For `kecil` the bottom is 6 + 9 + 27 + 2 = 44.
 */
function barisBatu(nomorZona: number, jenis: Jenis) {
  const ukuran: Ukuran = UKURAN[jenis];
  const { FL, FR, BR } = pojok(ukuran);
  return keping({
    kunci: `batu.z${nomorZona}.${jenis}`,
    logis: LOGIS,
    kotak: [FL[0] - 5, BR[1] - (ukuran.berhias ? 17 : 4), BR[0] + 4, FL[1] + ukuran.tebal + ukuran.akar + 2],
    titik: { asal: ASAL, atas: ASAL, FL, FR, BR },
    ciri: { sub: 'batu', data: { tebal: ukuran.tebal / LOGIS } },
    gambar: () => batuLayang(nomorZona, jenis),
  });
}

const AWAN_PIJAK: Record<string, Bahan> = {
  terang: ['#FFFFFF', '#F0FAFF', '#A8D8F0'],
  ungu: ['#F0DCFF', '#C49CF0', '#8A5CC8'],
};

/**
 * The puffs span x -40 to 39 and the tail reaches down to 21, so both must stay within the box of
 * 44 to either side and 25 below given in `BATU_LAYANG`.
 */
const awanPijak = (bahan: Bahan) =>
  gumpalan(
    [
      [-31, 6, 9],
      [-18, 4, 13],
      [0, 2, 12],
      [18, 4, 13],
      [31, 7, 8],
    ],
    bahan,
    { bayang: 3, garis: 2, ekor: bulat(-9, 12, 13, 9) + bulat(11, 12, 12, 8) },
  );

/**
 * This list decides which sizes get frames. The type does not demand that it is complete, so a new
 * row in `UKURAN` must be added here as well.
 */
const JENIS: readonly Jenis[] = ['belok', 'kecil', 'lebar', 'pulau', 'sedang'];

/**
 * Five zones by five sizes give 25 stones, followed by the two clouds.
 */
export const BATU_LAYANG = [
  ...ZONA.flatMap((_, nomor) => JENIS.map((jenis) => barisBatu(nomor, jenis))),
  ...Object.entries(AWAN_PIJAK).map(([nama, bahan]) =>
    keping({
      kunci: `awanPijak.${nama}`,
      logis: 0.66,
      kotak: [-44, -13, 44, 25],
      titik: { asal: ASAL, pijak: ASAL },
      ciri: { sub: 'awan' },
      gambar: () => awanPijak(bahan),
    }),
  ),
];
