// Eyes, brows and mouths. People and cats act with the same ones; all are in the units of a head of radius 50.
import { gradasi } from '../../../cat';
import { taruh } from '../../../lapis';
import { type Bahan, bulat, diDalam, GARIS, geser, gores, kilau, pulas, sapuan } from '../gaya';

/**
 * Three of these, senang, tidur and pejam, are closed and drawn as a single line. A new kind
 * without such a line is drawn as an open eye.
 */
type Mata = 'buka' | 'binar' | 'kaget' | 'senang' | 'tidur' | 'pejam' | 'pusing';
type Mulut = 'senyum' | 'tawa' | 'geram' | 'bulat' | 'lapar' | 'engah' | 'sedih' | 'gelombang' | 'sinis';

export interface Raut {
  mata: Mata;
  mulut: Mulut;
  /** Degrees by which the brows and lids fall towards the nose; below 0 they rise there. */
  kerut?: number;
  /** How far the brows are raised. */
  angkat?: number;
  /** Share of the eye that its lid covers. */
  kelopak?: number;
  /** Where the eyes look, -1 to 1 from left to right. */
  lirik?: number;
}

/**
 * The check against Raut keeps each entry valid while its exact values stay known to the compiler.
 * Fields left out count as 0 where they are read.
 */
export const RAUT = {
  tekad: { mata: 'buka', mulut: 'geram', kerut: 20, kelopak: 0.16 },
  ramah: { mata: 'buka', mulut: 'senyum', kerut: -4, angkat: 2 },
  senang: { mata: 'buka', mulut: 'tawa', kerut: -8, angkat: 4 },
  girang: { mata: 'senang', mulut: 'tawa', kerut: -10, angkat: 4 },
  lapar: { mata: 'buka', mulut: 'lapar', kerut: 10 },
  takjub: { mata: 'binar', mulut: 'bulat', kerut: -12, angkat: 6 },
  kaget: { mata: 'kaget', mulut: 'bulat', kerut: -20, angkat: 6 },
  lelah: { mata: 'pejam', mulut: 'engah', kerut: -16 },
  pusing: { mata: 'pusing', mulut: 'gelombang', kerut: -18, angkat: 3 },
  sedih: { mata: 'buka', mulut: 'sedih', kerut: -24, kelopak: 0.25 },
  sombong: { mata: 'buka', mulut: 'sinis', kerut: 10, kelopak: 0.42 },
  pulas: { mata: 'tidur', mulut: 'senyum', kerut: -6 },
} as const satisfies Record<string, Raut>;

const PUPIL = '#2A120E';
const RONGGA = '#7A1626';
const LIDAH = '#FF7C8A';

export interface LetakMata {
  x: number;
  y: number;
  rx: number;
  ry: number;
  /** 1 when the nose is to its right, -1 to its left. */
  sisi: number;
}

/**
 * The eye is drawn round its own centre. A full glance shifts the pupil by 0.24 of the radius, so
 * by 2.4 in an eye 10 wide from centre to edge. The dizzy spiral ignores the glance.
 */
function bolaMata({ rx, ry }: LetakMata, { mata, lirik = 0 }: Raut, iris: Bahan): string {
  const x = lirik * rx * 0.24;
  if (mata === 'pusing') {
    const pusaran = 'M0 0a2 2 0 0 1 3 2a4.500 4.500 0 0 1 -8 -2a7 7.500 0 0 1 13 -2a9 10 0 0 1 -12 12';
    return gores(pusaran, PUPIL, 2.4);
  }
  // A startled eye has no iris, just a pupil of 0.3 of the eye's radii, so that much white shows.
  if (mata === 'kaget') return pulas(bulat(x, 0, rx * 0.3, ry * 0.3), PUPIL);
  return (
    pulas(bulat(x, 1, rx * 0.76, ry * 0.78), gradasi(0, iris[2], iris[1], iris[0])) +
    pulas(bulat(x, 0, rx * 0.5, ry * 0.56), PUPIL) +
    (mata === 'binar'
      ? kilau(x, -1, ry * 0.72, '#FFF6C8')
      : pulas(bulat(x - rx * 0.26, -ry * 0.24, rx * 0.27) + bulat(x + rx * 0.28, ry * 0.38, rx * 0.12), '#FFFFFF'))
  );
}

function mataTerbuka(letak: LetakMata, raut: Raut, iris: Bahan, kulit: Bahan): string {
  const { rx, ry, sisi } = letak;
  const { kelopak = 0, kerut = 0, mata } = raut;
  // Open eyes other than the plain kind are drawn 12% larger.
  const besar = mata === 'buka' ? 1 : 1.12;
  const putih = bulat(0, 0, rx * besar, ry * besar);
  // This turns the covered share into a height: 0 gives the top of the eye, 0.5 its middle and 1
  // its bottom. With ry 13 and a share of 0.16 the edge lies at -8.84.
  const tepi = ry * (2 * kelopak - 1);
  // The lid is far wider than the eye, so it still covers it when tilted. What sticks out is
  // clipped away.
  const tutup = pulas(`M-30 ${tepi}h60v-40h-60Z`, kulit[2]) + gores(`M-30 ${tepi}h60`, GARIS, 3.2);
  // The outline goes under the white, which hides its inner half, and is raised by 0.9 so that it
  // looks heavier on top. A lid of 0 is left out, or its edge line would still be drawn.
  return (
    geser(0, -0.9, gores(putih, GARIS, 4.2)) +
    pulas(putih, gradasi(0, '#D9D2E4', ['#FFFFFF', 0.35])) +
    diDalam(putih, bolaMata(letak, raut, iris) + (kelopak ? taruh(tutup, { putar: sisi * kerut }) : ''))
  );
}

/**
 * A closed eye needs neither iris nor skin colour. The pejam line is mirrored by sisi, so its
 * point is turned to the nose on both sides.
 */
export function mata(letak: LetakMata, raut: Raut, iris: Bahan, kulit: Bahan): string {
  const { x, y, rx, sisi } = letak;
  const terpejam: Partial<Record<Mata, string>> = {
    senang: `M${-rx} 4Q0 -14 ${rx} 4`,
    tidur: `M${-rx} 1Q0 12 ${rx} 1`,
    pejam: `M${-sisi * rx * 0.9} -7L${sisi * rx * 0.7} 1L${-sisi * rx * 0.9} 7`,
  };
  const garis = terpejam[raut.mata];
  return geser(x, y, garis ? gores(garis, GARIS, 4.6) : mataTerbuka(letak, raut, iris, kulit));
}

/**
 * The brow sits 4 above the eye, higher by angkat. A frown also lowers it: 20 degrees bring it
 * down by 2.4, while a negative kerut only tilts it. Multiplying by sisi makes both brows tilt
 * symmetrically about the nose.
 */
export function alis({ x, y, rx, ry, sisi }: LetakMata, raut: Raut, warna: string, tebal: number): string {
  const { kerut = 0, angkat = 0 } = raut;
  const bulu = sapuan([-rx - 3, 2], [0, -2], [rx + 3, 2], tebal, warna);
  return taruh(bulu, { x, y: y - ry - 4 - angkat + Math.max(0, kerut) * 0.12, putar: sisi * kerut });
}

/**
 * The outline is laid under the cavity, and the contents are clipped to the same path. Teeth and
 * tongue can therefore be drawn larger than the mouth.
 */
const rongga = (d: string, isi: string) => gores(d, GARIS, 4.4) + pulas(d, RONGGA) + diDalam(d, isi);
const GIGI = pulas('M-20 -14h40v12q-20 5 -40 0Z', '#FFFFFF');
const lidah = (y: number) => pulas(bulat(-1, y, 11, 7), LIDAH);

/**
 * The mouths are built once, when the module loads, and lie round the origin. The caller has to
 * move them into place.
 */
const MULUT: Record<Mulut, string> = {
  senyum: gores('M-14 -3Q0 10 14 -4', GARIS, 3.6),
  sinis: rongga('M-15 -6Q2 2 15 -1Q10 8 0 7T-15 -6Z', pulas('M-20 -12h40v24h-40Z', '#FFFFFF')),
  tawa: rongga('M-17 -7Q0 -2 17 -8Q16 15 0 15T-17 -7Z', GIGI + lidah(13)),
  geram: rongga(
    'M-18 -6Q0 -2 17 -6Q19 9 0 10T-18 -6Z',
    pulas('M-24 -12h48v28h-48Z', '#FFFFFF') + gores('M-20 0Q0 6 20 0M-8 -6v18M4 -6v18', '#B9A4A8', 1.3),
  ),
  bulat: rongga(bulat(0, 4, 8.5, 10.5), lidah(13)),
  lapar:
    rongga('M-14 -5Q0 0 14 -6Q12 10 0 10T-14 -5Z', GIGI + lidah(9)) +
    gores('M-11 5q-3 8 0 10q4 -1 0 -10Z', '#3C9CC4', 3) +
    pulas('M-11 4q-4 9 0 11.500q5 -1 0 -11.500Z', '#C9F1FF'),
  engah:
    rongga('M-14 7Q-13 -6 0 -6T14 7Q0 11 -14 7Z', GIGI) +
    gores('M-6 4v8a6 6 0 0 0 12 0v-8', GARIS, 3) +
    pulas('M-6 4v8a6 6 0 0 0 12 0v-8q-6 -3 -12 0Z', LIDAH),
  sedih: rongga('M-13 9Q-10 -3 0 -3T13 9Q0 5 -13 9Z', lidah(10)),
  gelombang: gores('M-15 4q4 -7 8 -1t8 0t8 0t6 -2', GARIS, 3.6),
};

export const mulut = ({ mulut: jenis }: Raut): string => MULUT[jenis];

/**
 * The blush is see-through, so the skin's shading stays visible, and its height is 0.6 of its
 * width.
 */
export const pipi = (x: number, y: number, rx: number) => pulas(bulat(x, y, rx, rx * 0.6), '#FF6F6F', 0.42);
