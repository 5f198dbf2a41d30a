// The village bank on race day. It is one long picture, cut in two where only palms and bushes stand.
import { TATA_DUNIA_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { gradasi } from '../../../cat';
import { type Bahan, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { berulangTiap, kelapa } from '../../lomba/alam';
import { BAHAN, rona } from '../../lomba/gaya';
import { untaian } from '../../lomba/hiasan';
import { payung } from '../payung';
import { bunga } from '../ukiran';
import { kuasTepian, penonton, rumah, surau, tribun, umbul } from './bangunan';
import { lapisSungai } from './lapis';
import { pisang, RIMBUN, rumpun, tajuk, tanah } from './tanaman';

/**
 * Paints the far side of the course as one scene and exports it as two pictures that lie side by
 * side. The function tepian stacks the layers from back to front: trees, lawn and wall, banana
 * plants, decorations, buildings, the standing crowd and the bushes, and then tints the result as
 * a whole. Each half runs that painting again in full, so whatever varies from tree to tree has to
 * come out the same on both runs.
 */
const { periode: PERIODE, garisDasar: TINGGI } = TATA_DUNIA_PACU3.tepian;
/**
 * The cut falls between the flag of the grandstand at 842, which stands at 950, and the crowd that
 * starts at 1000. Anything moved across 977 is split over both pictures.
 */
const POTONG = 977;
/** Where the buildings stand, and the edge of the quay. The river covers the lowest ten rows. */
const TANAH = 158;
const DERMAGA = 168;
const berulang = berulangTiap(PERIODE);
const di = (x: number, y: number, isi: string) => berulang(x, 120, geser(0, y, isi));

const GENTENG: Bahan = ['#F58F68', '#CF5638', '#8E3024'];
const SIRAP: Bahan = ['#8F7C9C', '#5E4C70', '#3A2E4A'];

function pepohonan(): string {
  // The generator is made afresh here with a fixed seed, because both halves call this function
  // and their trees must match at the cut. The two rows draw from one sequence, so a change to the
  // count in the first row also rearranges the second.
  const acak = buatAcak(57);
  const baris = (jumlah: number, y: number, jari: number, bahan: Bahan) =>
    ulang(jumlah, (i) =>
      di(((i + acak() * 0.7) * PERIODE) / jumlah, y + acak() * 12, tajuk(jari * (0.75 + acak() * 0.5), bahan)),
    );
  const nyiur = [0, 232, 505, 742, 965, 1000, 1235, 1490, 1712, 1905].map((x, i) =>
    di(x, TANAH - 6, kelapa(104 + ((i * 37) % 22), i % 2 ? 16 : -14, '#2C7A4C', '#5DB256')),
  );
  return baris(34, 124, 34, ['#7CC784', '#4FA36C', '#37825E']) + nyiur.join('') + baris(46, 146, 24, RIMBUN);
}

/** The lawn, and the stone wall that holds it above the river. */
function daratan(): string {
  // Even numbers fill the upper row and odd ones the lower, shifted by half a stone. The 97
  // columns of 20 span 1940, a count that has to be kept in step with PERIODE by hand. Stone 0
  // starts at -9, so its other half is drawn again at PERIODE in the same colour.
  const batu = ulang(2 * 97, (i) => {
    const baris = i % 2;
    const d = persegi(Math.floor(i / 2) * 20 + baris * 10 - 9, DERMAGA + 2 + baris * 6.5, 18, 5.4, 2);
    return pulas(d, ['#D9C29A', '#C4A97E', '#E6D3AE'][(i * 7) % 3]);
  });
  return (
    pulas(
      tanah(PERIODE, TINGGI, (sudut) => 147 + 2 * Math.sin(17 * sudut)),
      gradasi(90, '#7CBF4E', '#A8D868', '#A8D868'),
    ) +
    pulas(persegi(0, DERMAGA, PERIODE, TINGGI - DERMAGA), '#8A6A44') +
    batu +
    geser(PERIODE, 0, pulas(persegi(-9, DERMAGA + 2, 18, 5.4, 2), '#D9C29A')) +
    gores(`M0 ${DERMAGA}H${PERIODE}`, '#F3E3CC', 2.6)
  );
}

const bangunan = () =>
  di(128, TANAH, rumah(BAHAN.kayuMuda, GENTENG, BAHAN.toska, 0)) +
  di(368, TANAH + 6, tribun(BAHAN.jingga, 'AYO KAWAN!', 0)) +
  di(612, TANAH, surau()) +
  di(842, TANAH + 6, tribun(BAHAN.toska, 'PACU JALUR', 13)) +
  di(1118, TANAH, rumah(BAHAN.kuning, SIRAP, BAHAN.merah, 6)) +
  di(1360, TANAH + 6, tribun(BAHAN.biru, 'AYO LAWAN!', 5)) +
  di(1600, TANAH, rumah(BAHAN.toska, GENTENG, BAHAN.kuning, 11)) +
  di(1808, TANAH + 6, tribun(BAHAN.ungu, 'SUNGAI KUANTAN', 22));

const WARNA_PESTA = [BAHAN.merah, BAHAN.kuning, BAHAN.toska, BAHAN.putih, BAHAN.jingga, BAHAN.ungu];

/** Flags beside the grandstands, and bunting along each awning's ridge. */
function hiasan(): string {
  const tali = untaian(
    kuasTepian,
    [
      [-112, -128],
      [0, -112],
      [112, -128],
    ],
    [...WARNA_PESTA, ...WARNA_PESTA],
    12,
    14,
  );
  // These are the places of the four grandstands in `bangunan`; a stand that moves needs its
  // number changed here too.
  return [368, 842, 1360, 1808]
    .map((x, i) => {
      const tiang = umbul(WARNA_PESTA[[0, 4, 2, 5][i]]);
      return di(x, TANAH + 4, geser(0, -8, tali) + taruh(tiang, { x: -108, cermin: true }) + geser(108, 0, tiang));
    })
    .join('');
}

/** Those who found no seat stand at the water's edge: from where, and how many. */
// biome-ignore format: pairs
const KERUMUNAN = [[22, 4], [172, 5], [488, 6], [640, 5], [1000, 5], [1160, 5], [1484, 5], [1636, 3]];

function kerumunan(): string {
  return KERUMUNAN.map(([x, jumlah], i) => {
    const teduh =
      i % 2 ? '' : taruh(payung(1.1, 21, 48, WARNA_PESTA[(i + 1) % 6], WARNA_PESTA[(i + 4) % 6]), { x: 26, putar: 6 });
    // Groups take their figures seven numbers apart: the third starts at 14 and, with six people,
    // ends at 19, before the fourth begins at 21. A group of more than seven would repeat figures
    // of the next.
    return di(x, DERMAGA - 2, teduh + ulang(jumlah, (ke) => geser(ke * 18, (ke % 2) * 2, penonton(i * 7 + ke))));
  }).join('');
}

function semak(): string {
  const berbunga =
    tajuk(13, RIMBUN) + bunga(-5, -11, 3.4, '#FF5A6E', '#FFE27A') + bunga(6, -7, 3, '#FFF8EC', '#FFC93C');
  return (
    [0, 262, 476, 735, 962, 1255, 1468, 1698].map((x) => di(x, DERMAGA - 3, berbunga)).join('') +
    ulang(23, (i) => di(i * 84.3 + ((i * 31) % 40), DERMAGA + 14, rumpun(13 + (i % 3) * 3, RIMBUN)))
  );
}

function tepian(): string {
  const kebun = [30, 222, 520, 704, 985, 1215, 1505].map((x) => di(x, TANAH - 2, pisang(70))).join('');
  return rona(pepohonan() + daratan() + kebun + hiasan() + bangunan() + kerumunan() + semak(), '#BFEAF2', 0.2);
}

/**
 * The second picture shifts the scene left by POTONG, so its first column follows the last one of
 * the first picture.
 */
export const LEMBAR_TEPIAN = [
  lapisSungai('tepian-a', [POTONG, TINGGI], tepian),
  lapisSungai('tepian-b', [PERIODE - POTONG, TINGGI], () => geser(-POTONG, 0, tepian())),
];
