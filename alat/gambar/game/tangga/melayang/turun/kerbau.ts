// The buffalo that sits down on the stone. He looks to the right; the origin is the ground under him.
import { taruh } from '../../../../lapis';
import { setangkup } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, luwes, pulas, ulang } from '../../gaya';
import { arahKe, dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { bawa, coret, hiasan, mata, mataTerpejam, mulut, padat } from '../../tokoh/pahlawan/anggota';
import { debu } from '../../tokoh/properti/tanah';
import { type Aksi, ASAL, bagian, bagianKecil, ikon, pahlawan } from '../baris';

const KULIT: Bahan = ['#9AA2BE', '#66708F', '#434A68'];
const KULIT_JAUH: Bahan = ['#737C9C', '#505878', '#363C58'];
const MONCONG: Bahan = ['#FFE0D6', '#F0B4AC', '#C8848A'];
const LUMPUR: Bahan = ['#B98558', '#8A5A3A', '#5E3A26'];
const SKALA = 0.58;

type Kaki = readonly [pangkal: Titik, lutut: Titik, kuku: Titik];

interface SikapKerbau {
  kepala: readonly [Titik, number];
  /** The body's middle and its tilt: 0 sits upright, 90 is on all fours. */
  badan: readonly [Titik, number];
  kakiJauh: readonly Kaki[];
  kakiDekat: readonly Kaki[];
  tertawa: boolean;
}

function tandukDanTelinga(): string {
  const tanduk = sulur([50, -62, 30], [124, -70, 29], [180, -112, 21], [184, -172, 11], [156, -212, 2]);
  const galur = gores('M92 -98q12 30 0 60M124 -102q20 24 16 58M150 -118q24 12 36 38', BAHAN.gading[2], 4);
  return (
    padat('M70 -30Q130 -46 168 -6Q122 30 72 6Z', KULIT, pulas('M92 -16Q124 -24 148 -6Q120 10 92 -2Z', MONCONG[1]), 5) +
    padat(tanduk, BAHAN.gading, galur)
  );
}

function kepala(tertawa: boolean): string {
  const gaya = { iris: BAHAN.kayu, lirik: [0.3, 0.3], besar: 0.6 } as const;
  const mataMalas =
    mata([-30, -18], [26, 27], { ...gaya, kelopak: [-0.4, -0.1] }) +
    mata([46, -18], [24, 27], { ...gaya, kelopak: [-0.15, -0.5] });
  const jambul =
    sulur([0, -78, 20], [-14, -106, 13], [-38, -116, 2]) + sulur([10, -78, 20], [18, -108, 13], [42, -122, 2]);
  const senyum = tertawa
    ? 'M-42 66Q16 84 74 62Q66 118 16 118T-42 66Z'
    : 'M-44 70Q20 90 80 58Q66 104 18 104Q-26 102 -44 70Z';
  return (
    setangkup(tandukDanTelinga()) +
    padat('M-84 -30C-84 -80 -40 -96 2 -96S88 -80 88 -30C104 30 80 90 6 90S-102 30 -84 -30Z', KULIT, '', 11) +
    padat(jambul, KULIT_JAUH, '', 5) +
    (tertawa ? mataTerpejam([-30, -22], 24) + mataTerpejam([46, -22], 22) : mataMalas) +
    coret('M-58 -52L-10 -42M26 -46L68 -62', 9) +
    padat('M-76 62C-76 14 -30 10 14 10S106 14 106 60S66 130 14 130S-76 108 -76 62Z', MONCONG) +
    pulas(bulat(-18, 42, 11, 8) + bulat(52, 40, 11, 8), '#7A3E4A') +
    mulut(senyum, [18, 120, 28], 'M-10 60H48V90Q18 98 -10 92Z') +
    coret('M19 78v16', 3)
  );
}

function badan(): string {
  const perut = pulas(bulat(44, 44, 100, 106), '#BCC2D8') + gores('M52 78q8 8 16 0', KULIT[2], 5);
  const noda = pulas(bulat(-104, 70, 34, 26) + bulat(-74, 112, 26, 18) + bulat(-118, 22, 10), LUMPUR[1]);
  return (
    batang('M-110 104Q-190 110 -190 40', KULIT, 15, 4.5) +
    padat(sulur([-190, 44, 9], [-192, 16, 18], [-176, -18, 2]), KULIT_JAUH, '', 5) +
    padat(
      'M0 -150C90 -150 150 -50 152 40C154 120 90 150 0 150S-154 120 -152 40C-150 -50 -90 -150 0 -150Z',
      KULIT,
      perut + noda,
      16,
    )
  );
}

function kaki([pangkal, lutut, kuku]: Kaki, bahan: Bahan): string {
  const teracak = padat('M-32 6Q0 -4 32 6L34 -30Q0 -44 -34 -30Z', BAHAN.besi, coret('M0 -40v24'), 5);
  return (
    padat(sulur([...pangkal, 44], [...lutut, 35], [...kuku, 29]), bahan) + taruh(teracak, di(kuku, arahKe(lutut, kuku)))
  );
}

/** The bell on its collar, under his chin. */
const kalung = () =>
  batang('M-84 70Q0 190 96 84', BAHAN.turun, 18, 4) +
  padat('M-12 140H28L38 186Q8 196 -22 186Z', BAHAN.emas, pulas(bulat(8, 186, 9), BAHAN.kayu[2]), 5);

const kerbau = (sikap: SikapKerbau) =>
  sikap.kakiJauh.map((satu) => kaki(satu, KULIT_JAUH)).join('') +
  taruh(badan(), di(...sikap.badan)) +
  sikap.kakiDekat.map((satu) => kaki(satu, KULIT)).join('') +
  taruh(kalung() + kepala(sikap.tertawa), di(...sikap.kepala));

// biome-ignore format: a line for the body, and one for each side's legs
const DUDUK: SikapKerbau = {
  kepala: [[14, -372], -5], badan: [[0, -146], 0], tertawa: false,
  kakiJauh: [[[90, -60], [160, -64], [208, -84]], [[90, -230], [170, -246], [208, -306]]],
  kakiDekat: [[[-70, -54], [-6, -28], [58, -32]], [[-96, -226], [-118, -160], [-58, -134]]],
};

// biome-ignore format: as above
const MELOMPAT: SikapKerbau = {
  kepala: [[84, -356], 10], badan: [[0, -150], 24], tertawa: true,
  kakiJauh: [[[60, -60], [140, -74], [196, -50]], [[110, -200], [200, -206], [254, -240]]],
  kakiDekat: [[[-60, -66], [0, -16], [70, 0]], [[-50, -236], [-130, -266], [-170, -326]]],
};

// biome-ignore format: as above
const BERJALAN: SikapKerbau = {
  kepala: [[150, -280], 4], badan: [[0, -206], 80], tertawa: false,
  kakiJauh: [[[-60, -140], [-40, -84], [-30, -36]], [[90, -150], [130, -96], [150, -46]]],
  kakiDekat: [[[-96, -150], [-122, -92], [-134, -38]], [[56, -146], [58, -90], [50, -36]]],
};

const gepeng = () => `<g transform="scale(1.22 0.72)">${kerbau({ ...DUDUK, tertawa: true })}</g>`;

/** A splat with so many tongues. */
export function cipratanKental(r: number, lidah: number, bahan: Bahan): string {
  const tepi = Array.from({ length: 2 * lidah }, (_, i): Titik => {
    const [x, y] = dari({ putar: (180 * i) / lidah }, [0, i % 2 ? r * 0.5 : r * (1.1 + 0.3 * Math.sin(i * lidah))]);
    return [x, y * 0.42];
  });
  return hiasan(luwes(tepi), bahan, gores(`M${-r * 0.4} -3q${r * 0.2} -6 ${r * 0.4} -5`, '#FFFFFF', 4, 0.6));
}

const kepul = (x: number, y: number, skala: number) => bawa((garis) => debu(garis * 0.7), di([x, y], 0, skala));

/** The floating stone that cracks under him. */
function batuRetak(): string {
  const retak = coret('M-40 20L-14 74L-44 110L-20 160M-14 74L40 96M130 20L104 70L126 104', 5);
  return (
    padat('M-230 10H240L186 110L120 128L70 200L-30 216L-96 150L-176 120Z', BAHAN.bata, retak, 16) +
    padat(
      luwes([
        [-270, -34],
        [280, -34],
        [262, 52],
        [-254, 52],
      ]),
      BAHAN.batu,
    )
  );
}

const mendarat = () =>
  taruh(batuRetak() + kerbau(DUDUK) + ulang(2, (i) => kepul(i ? 244 : -220, -6, 5)), { cermin: true });

export const KERBAU: Aksi = {
  bagian: [
    bagianKecil('kerbau-duduk', [-226, -613, 268, 22], SKALA, () => kerbau(DUDUK), { duduk: ASAL }),
    bagianKecil('kerbau-gepeng', [-274, -445, 325, 19], SKALA, gepeng, { duduk: ASAL }),
    bagianKecil('kerbau-lompat', [-232, -610, 325, 55], SKALA, () => kerbau(MELOMPAT), { bawah: ASAL }),
    bagianKecil('kerbau-jalan', [-190, -520, 379, 19], SKALA, () => kerbau(BERJALAN), { bawah: ASAL }),
    bagian('debu-1', [-78, -66, 63, 30], () => kepul(-40, -8, 2.6) + kepul(0, -14, 4.4)),
    bagian('debu-2', [-54, -60, 78, 30], () => kepul(42, -20, 2.2) + kepul(0, -12, 4)),
    bagian('lumpur-1', [-39, -24, 48, 24], () => cipratanKental(40, 5, LUMPUR)),
    bagian('lumpur-2', [-63, -24, 69, 30], () => cipratanKental(56, 7, LUMPUR)),
  ],
  ikon: ikon([-223, -232, 223, 148], () => taruh(kepala(false), { cermin: true })),
  pahlawan: pahlawan([-315, -606, 288, 225], mendarat, { wajah: [-14, -372], lempar: [-208, -306] }, 0.68),
};
