// Si Kuali cut into parts that a game moves by itself: outlined, and turned a little to the right. Each part is drawn
// round its pivot, in units in which the body's radius is `JARI_RIG`; a sheet scales them to its own.
import type { Titik } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Rancangan } from '../atlas/bingkai';
import { gradasi, gradasiBulat, liat, potong } from '../cat';
import { b, taruh, teks } from '../lapis';
import { WARNA_KUALI } from './kuali';

export const JARI_RIG = 110;

/** A game's outline; its width is in the rig's units. */
export interface GarisRig {
  warna: string;
  tebal: number;
}

/** A part, ready to become a frame once it has a key. */
export type BagianRig = Pick<Rancangan, 'kotak' | 'titik'> & { gambar: string };

export type TelapakRig = 'buka' | 'kepal' | 'genggam' | 'jempol';

export interface LenganRig {
  /** The arm runs from the shoulder, bending towards the elbow, to the middle of the hand. */
  bahu?: Titik;
  siku: Titik;
  tangan: Titik;
  telapak: TelapakRig;
  /** Degrees by which the hand is turned from fingers up; without it the hand goes on where the arm points. */
  putar?: number;
  /** Puts the thumb on the other side. */
  cermin?: boolean;
  /** For another figure's arm. */
  warna?: { lengan: string; sarung: string };
}

const { badan: BADAN, tutup: TUTUP, bibir: KREM, lengan: LENGAN, sepatu: SEPATU } = WARNA_KUALI;
const BAYANG_KREM = '#c9803c';
const TEBAL_TUNGKAI = 15;

/** A filled path, or with a width a round stroke along it. */
type Bentuk = readonly [d: string, tebal?: number];

export const goresRig = (d: string, warna: string, tebal: number, pekat = 1) =>
  `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${b(tebal)}" stroke-opacity="${pekat}" stroke-linecap="round" stroke-linejoin="round"/>`;

const isi = (d: string, warna: string) => `<path d="${d}" fill="${warna}"/>`;

/** Shapes that melt into one solid, with one outline round them all. */
function padat(bentuk: readonly Bentuk[], warna: string, saring: string, garis: GarisRig): string {
  const luar = bentuk.map(([d, tebal = 0]) => goresRig(d, garis.warna, tebal + 2 * garis.tebal));
  const dalam = bentuk.map(([d, tebal]) => (tebal ? goresRig(d, warna, tebal) : isi(d, warna)));
  return `${luar.join('')}<g filter="${saring}">${dalam.join('')}</g>`;
}

const liatKrem = (besar: number) => liat(besar, BAYANG_KREM, 0.6, 1);

const PERUT = 'M-68 -88C-95 -74 -107 -42 -107 -6C-107 56 -62 100 0 100S107 56 107 -6C107 -42 95 -74 68 -88Z';

/** The open pot with its rim and handles. The lid's pivot belongs 0.8 radii above its own. */
export function badanRig(garis: GarisRig): BagianRig {
  const gagang = (sisi: number): Bentuk => [`M${92 * sisi} -58c${34 * sisi} -16 ${44 * sisi} 32 ${12 * sisi} 34`, 11];
  const kulit = gradasiBulat(0.36, 0.24, 0.92, BADAN[0], [BADAN[1], 0.55], BADAN[2]);
  const dalamPerut =
    `<path d="M-110 -90H110V-82Q0 -52 -110 -82Z" fill="#8e1630" opacity=".3"/>` +
    goresRig('M-52 83Q18 112 78 58', '#ff9f6a', 6, 0.45) +
    goresRig('M-86 -36Q-93 -10 -86 16', '#fff', 9, 0.6) +
    goresRig('M-80 33l1 2', '#fff', 8, 0.5);
  const bibir = 'M-71 -92C-71 -103 71 -103 71 -92V-88C71 -76 -71 -76 -71 -88Z';
  const gambar =
    padat([gagang(-1), gagang(1)], KREM, liat(5, BAYANG_KREM, 0.6, 0.5), garis) +
    padat([[PERUT]], kulit, liat(22, '#6d0a3c', 0.45), garis) +
    `<g clip-path="${potong(PERUT)}">${dalamPerut}</g>` +
    padat([[bibir]], TUTUP[1], liat(5, '#7a1030', 0.4), garis) +
    `<ellipse cy="-92" rx="60" ry="5.5" fill="#5d1220"/><ellipse cy="-90" rx="48" ry="3" fill="#ffb02e"/>`;
  return { kotak: [-138, -108, 138, 109], gambar };
}

/** The lid; `kenop` is the top of its knob. */
export function tutupRig(garis: GarisRig): BagianRig {
  const [x, y, jari] = [2, -58, 11];
  const kenop = `M${x - jari} ${y}a${jari} ${jari} 0 1 0 ${2 * jari} 0a${jari} ${jari} 0 1 0 ${-2 * jari} 0`;
  const kubah = 'M-69 -3C-66 -32 -35 -44 -2 -44S62 -32 65 -3Z';
  const gambar =
    padat([[kenop], [`M${x} ${y}v16`, 10]], KREM, liatKrem(5), garis) +
    padat([[kubah]], gradasi(25, TUTUP[0], TUTUP[1]), liat(10, '#7a1030', 0.4), garis) +
    goresRig('M-46 -21Q-34 -33 -14 -35', '#fff', 6.5, 0.7) +
    padat([['M-72 -2Q-2 8 68 -2', 11]], KREM, liatKrem(4), garis) +
    `<circle cx="${x - 4}" cy="${y - 4}" r="3" fill="#fff"/>`;
  return { kotak: [-85, -78, 83, 16], titik: { kenop: [x, y - jari - garis.tebal] }, gambar };
}

/** The enamel badge on the belly. It bears a letter, so it is the one part that must not be mirrored. */
export function dekalRig(garis: GarisRig): BagianRig {
  const api = (sisi: number) =>
    isi(
      `M${13 * sisi} 8q${14 * sisi} 2 ${22 * sisi} -12q${-6 * sisi} 3 ${-10 * sisi} 1q${3 * sisi} -3 ${3 * sisi} -8q${-6 * sisi} 5 ${-15 * sisi} 5z`,
      SEPATU,
    );
  const keping = 'M-13.5 0a13.5 12.5 0 1 0 27 0a13.5 12.5 0 1 0 -27 0';
  const gambar =
    api(-1) +
    api(1) +
    padat([[keping]], KREM, liatKrem(4), { ...garis, tebal: garis.tebal * 0.55 }) +
    teks('K', { tinggi: 15, isi: BADAN[2] }, { y: 7.5 });
  // It hangs a little below its pivot, clear of a laughing mouth.
  return { kotak: [-38, -11, 38, 27], gambar: taruh(gambar, { y: 8 }) };
}

/** Gloves round their middle, fingers up and thumb to the left: the solid, and the creases drawn on it. */
const TELAPAK: Record<TelapakRig, { bentuk: readonly Bentuk[]; lipatan: string }> = {
  buka: {
    bentuk: [
      ['M-13 -4Q1 -14 14 -4Q17 14 1 16Q-14 15 -13 -4Z'],
      ['M-6 -4L-10 -23', 10],
      ['M2 -6L3 -26', 10],
      ['M9 -2L15 -19', 9.5],
      ['M-8 8L-19 -1', 10],
    ],
    lipatan: 'M-3.5 -20l1 8M8.6 -18l-1.6 7M-5 3q5 2 5 7',
  },
  kepal: {
    bentuk: [
      ['M-15 -7H16Q19 14 1 15Q-15 15 -15 -7Z'],
      ['M-9 -10v6', 12],
      ['M1 -12v6', 12],
      ['M10.5 -9v6', 11.5],
      ['M-13 2l6 2', 12],
    ],
    lipatan: 'M-4 -15v9M6 -15v11M-13 -3q14 -3 13 4q-1 4 -7 4',
  },
  genggam: {
    bentuk: [
      ['M-13 -6H14Q16 14 1 15Q-13 14 -13 -6Z'],
      ['M-7 -14v12', 10.5],
      ['M2 -16v12', 10.5],
      ['M10 -12v10', 10],
      ['M-9 7l-6 -8', 10],
    ],
    lipatan: 'M-2.6 -18v12M6.4 -17v11M-11 -6q3 4 3 8',
  },
  jempol: {
    bentuk: [
      ['M-17 -3Q-16 -12 -4 -12H10V17H-4Q-18 15 -17 -3Z'],
      ['M-9 -6Q-4 -16 -7 -29', 13],
      ['M4 -7h10', 10],
      ['M4 2.5h12', 10],
      ['M4 12h9', 10],
    ],
    lipatan: 'M18 -2.4H4M17 7.4H4M2 -11q-5 2 -3 7',
  },
};

/** An arm with its glove, in the coordinates that it is given in; the shoulder is the origin unless it is named. */
export function lenganRig(lengan: LenganRig, garis: GarisRig): string {
  const { bahu = [0, 0], siku, tangan, telapak, cermin, warna = WARNA_KUALI } = lengan;
  const { bentuk, lipatan } = TELAPAK[telapak];
  const putar = lengan.putar ?? (Math.atan2(tangan[0] - siku[0], siku[1] - tangan[1]) * 180) / Math.PI;
  const sarung =
    padat([['M-7 18h15', 8]], warna.sarung, liatKrem(3), garis) +
    padat(bentuk, warna.sarung, liatKrem(6), garis) +
    goresRig(lipatan, garis.warna, garis.tebal * 0.5, 0.75);
  const tungkai: Bentuk = [`M${bahu.join(' ')}Q${siku.join(' ')} ${tangan.join(' ')}`, TEBAL_TUNGKAI];
  return (
    padat([tungkai], warna.lengan, liat(6, '#7a1030', 0.45, 3), garis) +
    taruh(sarung, { x: tangan[0], y: tangan[1], putar, cermin })
  );
}

/** A leg from the hip at the origin over the knee to a shoe, toe to the right, whose sole's middle is at `telapak`. */
export function kakiRig(lutut: Titik, telapak: Titik, garis: GarisRig, putar = 0): string {
  const sepatu =
    padat([['M-15 -22H3Q7 -15 17 -14Q27 -13 27 -4H-17Q-18 -14 -15 -22Z']], SEPATU, liat(6, '#a34a00', 0.5), garis) +
    padat([['M-16 -3.4Q5 -1.4 26 -3.4', 5]], KREM, liat(2, BAYANG_KREM, 0.6, 3), {
      ...garis,
      tebal: garis.tebal * 0.8,
    }) +
    goresRig('M10 -11.5q6 0 9 1.5', '#fff', 3, 0.75);
  const [x, y] = [telapak[0], telapak[1] - garis.tebal];
  const sudut = (putar * Math.PI) / 180;
  const mataKaki = [x - 6 * Math.cos(sudut) + 16 * Math.sin(sudut), y - 6 * Math.sin(sudut) - 16 * Math.cos(sudut)];
  const tungkai: Bentuk = [`M0 0Q${lutut.join(' ')} ${mataKaki.map(b).join(' ')}`, TEBAL_TUNGKAI + 2];
  return padat([tungkai], LENGAN, liat(6, '#7a1030', 0.45, 3), garis) + taruh(sepatu, { x, y, putar });
}
