// The faces of Si Kuali's rig, round a pivot between the eyes and in the rig's units.
import { potong } from '../cat';
import { b, taruh } from '../lapis';
import { type BagianRig, type GarisRig, goresRig } from './rig-kuali';

/**
 * The type below is taken from this list, and `WAJAH` is a record over that type, so a new name
 * here does not compile until it has a face there.
 */
export const EKSPRESI_RIG = ['senang', 'tekad', 'semangat', 'takut', 'pusing', 'sedih'] as const;
export type EkspresiRig = (typeof EKSPRESI_RIG)[number];

/**
 * Half the distance between the eyes: `sepasang` puts them at -33 and 33.
 */
const MATA_X = 33;
const MATA_Y = -5;
const AIR = '#9edbff';

interface Mata {
  besar?: number;
  /** Where it looks, in units from its middle, and the pupil's size. */
  arah?: readonly [number, number];
  /**
   * A scale, where 1 is the normal size. Zero leaves the pupil out altogether, which makes room
   * for the swirls of `pusing`.
   */
  pupil?: number;
  /** The upper lid's edge: how high it lies at the outer and at the inner corner. */
  kelopak?: readonly [luar: number, dalam: number];
}

/** `gambar` is given the side: -1 for the left one. Both are drawn round their own middle. */
const sepasang = (gambar: (sisi: number) => string) =>
  [-1, 1].map((sisi) => taruh(gambar(sisi), { x: sisi * MATA_X, y: MATA_Y })).join('');

/** A stroke given for the right eye, outward being +x, and mirrored for the left one. */
const kembar = (d: string, warna: string, tebal: number) =>
  sepasang((sisi) => taruh(goresRig(d, warna, tebal), { cermin: sisi < 0 }));

function mata({ besar = 1, arah = [4, 1], pupil = 1, kelopak }: Mata, { warna }: GarisRig): string {
  const [rx, ry] = [b(17 * besar), b(19.5 * besar)];
  // The eyeball is path data because `potong` clips to a path. It needs two half arcs, since an
  // arc that ends where it starts draws nothing.
  const bola = `M${-rx} 0a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
  const manik =
    `<ellipse rx="10.5" ry="12.5" fill="${warna}"/><path d="M-7 5q7 8 14 0q-7 3 -14 0" fill="#c9622c"/>` +
    `<circle cx="-3.5" cy="-5" r="4.2" fill="#fff"/><circle cx="4.5" cy="2" r="1.7" fill="#fff"/>`;
  // The white lies 4 units lower than the tinted ball and is clipped to it, which leaves a shaded
  // crescent at the top. The pupil is not clipped, so `arah` has to keep it inside. The rim comes
  // last and covers the edges.
  const isi =
    `<path d="${bola}" fill="#e6d3e4"/><ellipse cy="4" rx="${rx}" ry="${ry}" fill="#fff" clip-path="${potong(bola)}"/>` +
    (pupil ? taruh(manik, { x: arah[0], y: arah[1], skala: pupil }) : '') +
    goresRig(bola, warna, 3.2);
  // Without a lid both eyes are identical, not mirrored, so they look in the same direction.
  if (!kelopak) return sepasang(() => isi);
  return sepasang((sisi) => {
    // From the outer corner to the inner one on either side. `tekad` with [-19, -4] slopes down
    // towards the nose and looks stern; `sedih` with [-6, -20] slopes the other way.
    const tepi = `M${22 * sisi} ${kelopak[0]}L${-22 * sisi} ${kelopak[1]}`;
    const garis = `<g clip-path="${potong(bola)}">${goresRig(tepi, warna, 6)}</g>`;
    // Closes the lid's edge into a shape reaching down to y 30, below the eye, so only what lies
    // under the lid remains. This also cuts the lid's own stroke along its middle: about 3 of its
    // 6 units show.
    return `<g clip-path="${potong(`${tepi}V30H${22 * sisi}Z`)}">${isi}${garis}</g>`;
  });
}

/**
 * Whatever is in `dalam` is clipped to the mouth, so teeth and tongue may be drawn larger than it.
 * The outline follows last to cover the cut edge.
 */
function mulutTerbuka(d: string, dalam: string, { warna }: GarisRig): string {
  return `<path d="${d}" fill="#7a1024"/><g clip-path="${potong(d)}">${dalam}</g>${goresRig(d, warna, 3.8)}`;
}

const lidah = (y: number, lebar: number) => `<ellipse cx="3" cy="${y}" rx="${lebar}" ry="9" fill="#ff6f7d"/>`;
/**
 * The lower edge is curved and reaches `sampai` + 0.5 in the middle. A value below the whole
 * mouth, such as 50 in `tekad`, fills it with teeth.
 */
const gigi = (sampai: number) => `<path d="M-40 0H40V${sampai - 2}Q0 ${sampai + 3} -40 ${sampai - 2}Z" fill="#fff"/>`;

const pipi = (pekat: number) =>
  sepasang((sisi) => `<ellipse cx="${sisi * 20}" cy="26" rx="13" ry="7.5" fill="#ffb0a0" opacity="${pekat}"/>`);

const tetes = (x: number, y: number, skala: number, { warna }: GarisRig) =>
  taruh(
    `<path d="M0 -11C4 -4 7 -1 7 3a7 7 0 0 1 -14 0C-7 -1 -4 -4 0 -11Z" fill="${AIR}" stroke="${warna}" stroke-width="2.4" stroke-linejoin="round"/><circle cx="-2.4" cy="2.5" r="1.9" fill="#fff"/>`,
    { x, y, skala },
  );

const PUSARAN = 'M1 0a2.5 2.5 0 0 0 -5 0a5.5 5.5 0 0 0 11 0a8.5 9 0 0 0 -17 0a11 12 0 0 0 17 10';

const WAJAH: Record<EkspresiRig, (garis: GarisRig) => string> = {
  senang: (garis) =>
    pipi(0.75) +
    mata({}, garis) +
    kembar('M-11 -28Q2 -34 15 -26', garis.warna, 5.5) +
    mulutTerbuka('M-20 19Q1 24 22 18Q19 39 1 39T-20 19Z', gigi(25) + lidah(40, 12), garis),
  tekad: (garis) =>
    pipi(0.5) +
    mata({ arah: [5, 3], pupil: 0.92, kelopak: [-19, -4] }, garis) +
    kembar('M-19 -13Q-2 -21 17 -27', garis.warna, 7.5) +
    mulutTerbuka(
      'M-19 22Q2 19 24 19Q29 27 23 35Q2 33 -18 37Q-25 30 -19 22Z',
      gigi(50) + goresRig('M-24 29.5L28 27M-9 20v18M2 19v17M13 18v18', garis.warna, 1.8, 0.6),
      garis,
    ),
  // Has no `mata` call: the arched strokes stand in for closed, laughing eyes.
  semangat: (garis) =>
    pipi(0.95) +
    kembar('M-15 5Q0 -19 16 5', garis.warna, 7) +
    kembar('M-11 -25Q2 -33 15 -24', garis.warna, 5.5) +
    mulutTerbuka('M-27 11Q1 16 29 10Q27 41 1 41T-27 11Z', gigi(19) + lidah(38, 16), garis),
  takut: (garis) =>
    mata({ besar: 1.12, arah: [1, 0], pupil: 0.52 }, garis) +
    kembar('M-14 -34Q2 -33 18 -25', garis.warna, 5) +
    mulutTerbuka('M-15 37Q-17 17 1 17T17 37Q17 42 10 40Q1 37 -8 40Q-15 42 -15 37Z', gigi(21) + lidah(42, 11), garis) +
    tetes(65, -16, 1.1, garis),
  pusing: (garis) =>
    pipi(0.5) +
    mata({ pupil: 0 }, garis) +
    sepasang((sisi) => taruh(goresRig(PUSARAN, garis.warna, 3), { putar: sisi * 80 })) +
    goresRig('M-48 -29q12 -1 25 -7M22 -32q13 -4 26 4', garis.warna, 5.5) +
    `<path d="M4 29q-1 13 8 12t6 -15z" fill="#ff6f7d" stroke="${garis.warna}" stroke-width="3" stroke-linejoin="round"/>` +
    goresRig('M-22 29q6 -9 12 -2t12 1t12 -2t10 -2', garis.warna, 5),
  sedih: (garis) =>
    pipi(0.5) +
    mata({ arah: [2, 4], pupil: 1.08, kelopak: [-6, -20] }, garis) +
    kembar('M-15 -30Q0 -21 19 -18', garis.warna, 5.5) +
    kembar('M-9 17Q2 22 13 15', AIR, 4.5) +
    goresRig('M-15 34Q1 18 17 34', garis.warna, 5.5) +
    tetes(48, 26, 0.95, garis),
};

/**
 * One box serves all expressions, so a new face must fit in it. It reaches further right because
 * of the drop in `takut`, which ends near x 78 once scaled.
 */
export const wajahRig = (ekspresi: EkspresiRig, garis: GarisRig): BagianRig => ({
  kotak: [-74, -39, 80, 56],
  // Low enough for the brows to stay under the lid in the games that set the face high.
  gambar: taruh(WAJAH[ekspresi](garis), { y: 8, skala: 1.05 }),
});
