// Si Kuali, the cooking pot: one body, whose face, lid, arms and legs a pose moves.
import { gradasi, gradasiBulat, liat } from '../cat';
import { b, taruh } from '../lapis';

/**
 * Names without a case of their own in gambarMata, such as 'biasa', fall through to two open eyes,
 * so the compiler does not point out a new name that lacks a drawing.
 */
export type Mata = 'biasa' | 'senang' | 'tidur' | 'kedip' | 'sedih' | 'pusing';
export type Mulut = 'senyum' | 'tawa' | 'datar' | 'gelombang' | 'kecil' | 'sedih' | 'miring' | 'dengkur';
type Titik = readonly [x: number, y: number];

/**
 * Positions are in the pot's 256-unit square, before the figure as a whole is leaned, shrunk or
 * moved.
 */
export interface Lengan {
  /**
   * Control point of a quadratic curve, so the arm bends toward it without touching it. From
   * shoulder [54, 158] with siku [28, 176] and tangan [36, 198], the arm's midpoint is (36.5,
   * 177).
   */
  siku: Titik;
  tangan: Titik;
  telapak?: 'bulat' | 'jempol' | 'tunjuk' | 'buka';
  /** Degrees by which the hand is turned. */
  putar?: number;
  /** Size of the hand. */
  besar?: number;
}

/**
 * Only the two arms are required; kuali fills in the rest. The markup strings go into the drawing
 * as they are, and they lean and scale with the figure.
 */
export interface PoseKuali {
  mata?: Mata;
  /** Where the eyes look: -1 to 1 in both directions. */
  arah?: Titik;
  mulut?: Mulut;
  /**
   * Left out, no brows are drawn at all.
   */
  alis?: 'naik' | 'satu' | 'sedih' | 'marah';
  /** Lid: moved up, turned, moved aside. */
  tutup?: { naik?: number; putar?: number; geser?: number };
  kiri: Lengan;
  kanan: Lengan;
  kaki?: 'berdiri' | 'lari' | 'lompat' | 'duduk';
  /** The whole figure leans; degrees. */
  miring?: number;
  /** Moves and shrinks the figure in its square, to make room for what it holds. */
  turun?: number;
  samping?: number;
  skala?: number;
  /** Drawn in place of the lid. */
  topi?: string;
  /** Drawn behind the body, and in front of it. */
  belakang?: string;
  depan?: string;
  /**
   * Replaces the default palette as a whole; the two are not merged, so every colour must be
   * given.
   */
  warna?: WarnaKuali;
}

/**
 * The parts share colours: bibir paints the rim, the handles and the knob of the lid, lengan
 * paints arms and legs, and sarung paints the hands.
 */
export interface WarnaKuali {
  badan: readonly [terang: string, tengah: string, gelap: string];
  tutup: readonly [terang: string, gelap: string];
  bibir: string;
  lengan: string;
  sepatu: string;
  sarung: string;
}

export const WARNA_KUALI: WarnaKuali = {
  badan: ['#ff9a4a', '#f9592f', '#d42a35'],
  tutup: ['#ffb45c', '#f2622e'],
  bibir: '#ffe9c4',
  lengan: '#e8452f',
  sepatu: '#ffc53a',
  sarung: '#fff1d8',
};

/**
 * A complete second palette for PoseKuali.warna. Cheeks, brows, eyes, mouth and the shading tints
 * are fixed in the drawing code and stay as they are under either palette.
 */
export const WARNA_BELANGA: WarnaKuali = {
  badan: ['#b79c8c', '#7d5b52', '#4b2f38'],
  tutup: ['#a98a7c', '#60424a'],
  bibir: '#d9b48c',
  lengan: '#6d4b4a',
  sepatu: '#7c6cf0',
  sarung: '#e7dcff',
};

const gelapMata = '#33150f';

/**
 * The eyes sit at x 98 and 158, evenly about the middle line at 128. The gaze moves only the pupil
 * and its glint: arah [0.9, 0.55] puts the left pupil at (103.4, 145.85). Closed eyes ignore the
 * gaze.
 */
function gambarMata(mata: Mata, [ax, ay]: Titik): string {
  const garis = (d: string) =>
    `<path d="${d}" fill="none" stroke="${gelapMata}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`;
  // The gaze shift is not multiplied by besar. At ax 1 the pupil's side reaches 6 + 10.5 = 16.5
  // units from the centre, just within the white's 17; nothing clamps larger values.
  const terbuka = (x: number, besar = 1) =>
    `<ellipse cx="${x}" cy="140" rx="${b(17 * besar)}" ry="${b(20 * besar)}" fill="#fff"/>` +
    `<ellipse cx="${b(x + ax * 6)}" cy="${b(142 + ay * 7)}" rx="${b(10.5 * besar)}" ry="${b(12.5 * besar)}" fill="${gelapMata}"/>` +
    `<circle cx="${b(x + ax * 6 + 3.5)}" cy="${b(137 + ay * 7)}" r="${b(4 * besar)}" fill="#fff"/>`;
  switch (mata) {
    case 'senang':
      return garis('M84 146q14 -19 28 0') + garis('M144 146q14 -19 28 0');
    case 'tidur':
      return garis('M84 140q14 13 28 0') + garis('M144 140q14 13 28 0');
    case 'kedip':
      return terbuka(98) + garis('M144 144q14 -17 28 0');
    case 'pusing':
      // Unequal eyes make the dizzy look: the whites are about 18.4 and 13.9 units in half-width.
      return terbuka(98, 1.08) + terbuka(158, 0.82);
    default:
      return terbuka(98) + terbuka(158);
  }
}

function gambarMulut(mulut: Mulut): string {
  const garis = (d: string) =>
    `<path d="${d}" fill="none" stroke="${gelapMata}" stroke-width="6.5" stroke-linecap="round" stroke-linejoin="round"/>`;
  switch (mulut) {
    case 'tawa':
      // Painted in layers: the dark mouth first, then the tongue and the teeth over it.
      return `<path d="M104 164h48q-1 28 -24 28t-24 -28z" fill="#7a1024" stroke="${gelapMata}" stroke-width="3" stroke-linejoin="round"/><path d="M111 184q17 -12 34 0q-6 8 -17 8t-17 -8z" fill="#ff6f7d"/><path d="M108 165.5h40v5h-40z" fill="#fff"/>`;
    case 'datar':
      return garis('M115 174h26');
    case 'gelombang':
      return garis('M108 176q7 -9 13 -1t13 0t13 -2');
    case 'kecil':
      return `<ellipse cx="128" cy="175" rx="8" ry="9" fill="#7a1024"/>`;
    case 'sedih':
      return garis('M112 180q16 -15 32 0');
    case 'miring':
      return garis('M112 172q18 12 32 -3');
    case 'dengkur':
      return `<ellipse cx="128" cy="174" rx="9" ry="7" fill="#7a1024"/>`;
    default:
      return garis('M110 168q18 19 36 0');
  }
}

/**
 * Gives an empty string when there is no brow to draw, so the caller can join the result without a
 * check.
 */
function gambarAlis(alis: PoseKuali['alis']): string {
  const garis = (d: string) => `<path d="${d}" fill="none" stroke="#8c1f1c" stroke-width="7" stroke-linecap="round"/>`;
  switch (alis) {
    case 'naik':
      return garis('M84 113q12 -9 26 -3') + garis('M146 110q14 -6 26 3');
    case 'satu':
      return garis('M84 118q14 -4 27 1') + garis('M145 108q14 -9 28 0');
    case 'sedih':
      return garis('M82 121q12 -3 25 -11') + garis('M149 110q13 8 25 11');
    case 'marah':
      return garis('M80 111q14 2 30 12') + garis('M146 123q16 -10 30 -12');
    default:
      return '';
  }
}

/** An open hand round (0, 0), its fingers upward. */
function gambarTelapak({ telapak = 'bulat', putar = 0, besar = 1, tangan: [x, y] }: Lengan, warna: string): string {
  const jari = (d: string, tebal = 11) =>
    `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${tebal}" stroke-linecap="round" stroke-linejoin="round"/>`;
  const dasar = `<circle r="14" fill="${warna}"/>`;
  // All four shapes are built on each call and one is picked by name. In the open and pointing
  // hands the palm comes last, to cover the roots of the fingers.
  const bentuk = {
    bulat: dasar,
    buka: `${jari('M-10 -4l-5 -13', 9)}${jari('M-3 -8l-2 -16', 9)}${jari('M5 -8l3 -15', 9)}${jari('M10 0l10 -7', 9)}${dasar}`,
    tunjuk: `${jari('M1 -6v-19')}${dasar}`,
    jempol: `${jari('M-7 -6q5 -8 3 -21', 13)}<rect x="-15" y="-10" width="31" height="29" rx="11" fill="${warna}"/><path d="M4 -2.5h9M4 5h9M4 12h7" stroke="#c98a55" stroke-width="2.2" stroke-linecap="round"/>`,
  }[telapak];
  // The shading grows with the hand, so a hand of size 2.3 gets 13.8 instead of 6. As the shape is
  // drawn round (0, 0), it turns and grows about the wrist end of the arm.
  return `<g filter="${liat(6 * besar, '#a8572a', 0.5, 0.5)}">${taruh(bentuk, { x, y, putar, skala: besar })}</g>`;
}

/**
 * The hand follows the arm and has its own filter, so it covers the arm's round end and is shaded
 * separately.
 */
const gambarLengan = (bahu: Titik, lengan: Lengan, warna: WarnaKuali) =>
  `<g filter="${liat(6, '#7a1030', 0.45, 1)}"><path d="M${bahu.join(' ')}Q${lengan.siku.join(' ')} ${lengan.tangan.join(' ')}" fill="none" stroke="${warna.lengan}" stroke-width="15" stroke-linecap="round"/></g>${gambarTelapak(lengan, warna.sarung)}`;

/**
 * Legs start at y 198 to 202, above the body's lowest point at 212. The body is painted later and
 * hides where they join.
 */
function gambarKaki(kaki: PoseKuali['kaki'], warna: WarnaKuali): string {
  const tungkai = (d: string) =>
    `<path d="${d}" fill="none" stroke="${warna.lengan}" stroke-width="16" stroke-linecap="round"/>`;
  // The toe points right, and cermin turns it left. In 'lari' neither shoe is mirrored, since both
  // feet run the same way.
  const sepatu = (x: number, y: number, putar = 0, cermin = false) =>
    taruh(
      `<g filter="${liat(6, '#a34a00', 0.5)}"><path d="M-13 -9h14q3 7 14 8q9 1 9 10v1a3 3 0 0 1 -3 3h-34a3 3 0 0 1 -3 -3v-16a3 3 0 0 1 3 -3z" fill="${warna.sepatu}"/></g>`,
      { x, y, putar, cermin },
    );
  switch (kaki) {
    case 'lari':
      return `${tungkai('M104 200q-22 14 -44 8')}${sepatu(52, 206, 74)}${tungkai('M152 200q26 4 26 24')}${sepatu(180, 230, -10)}`;
    case 'lompat':
      return `${tungkai('M104 200q-10 12 -18 14')}${sepatu(80, 222, 24, true)}${tungkai('M152 200q10 12 18 14')}${sepatu(176, 222, -24)}`;
    case 'duduk':
      return `${tungkai('M104 198l-14 14')}${tungkai('M152 198l14 14')}${sepatu(84, 220, 22, true)}${sepatu(172, 220, -22)}`;
    default:
      return `${tungkai('M106 202v22')}${tungkai('M150 202v22')}${sepatu(103, 231, 0, true)}${sepatu(153, 231)}`;
  }
}

/**
 * Symmetrical about x 128. Its flat top at y 98 lies under the rim, which spans y 88 to 107.
 */
const BADAN = 'M49 98C44 168 74 212 128 212C182 212 212 168 207 98Z';

/** The pot in a square of 256 units. */
export function kuali(pose: PoseKuali): string {
  const warna = pose.warna ?? WARNA_KUALI;
  const { naik = 0, putar = 0, geser = 0 } = pose.tutup ?? {};
  // Drawn as the left handle and mirrored for the right. Both ends reach inside the body's
  // outline, which is painted over them.
  const gagang = (cermin: boolean) =>
    taruh(
      `<path d="M-74 -14q-28 -8 -28 14t28 16" fill="none" stroke="${warna.bibir}" stroke-width="12" stroke-linecap="round"/>`,
      { x: 128, y: 124, cermin },
    );
  // A topi is used as it stands, in the coordinates of the whole square, without the lid's shift
  // or turn. The lid itself has its base at y 0, so it tilts about the middle of its lower edge.
  const tutup =
    pose.topi ??
    taruh(
      `<g filter="${liat(9, '#7a1030', 0.4)}"><path d="M-72 0C-68 -34 -34 -46 0 -46S68 -34 72 0Z" fill="${gradasi(0, warna.tutup[0], warna.tutup[1])}"/></g>` +
        `<path d="M-46 -22q14 -14 36 -17" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="7" stroke-linecap="round"/>` +
        `<g filter="${liat(6, '#a8572a', 0.5)}"><circle cy="-52" r="12" fill="${warna.bibir}"/></g>`,
      { x: 128 + geser, y: 92 - naik, putar },
    );
  const badan =
    `<g filter="${liat(5, '#a8572a', 0.5, 0.3)}">${gagang(false)}${gagang(true)}</g>` +
    `<g filter="${liat(20, '#6d0a3c', 0.5)}"><path d="${BADAN}" fill="${gradasiBulat(0.36, 0.22, 0.95, warna.badan[0], [warna.badan[1], 0.5], warna.badan[2])}"/></g>` +
    `<path d="M66 122q-2 26 8 46" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="8" stroke-linecap="round"/>`;
  // Above 4 units the lid counts as open and the inside of the pot shows. A lid raised by 2 stays
  // closed, one raised by 10 is open. The same limit picks the lid's layer below, so the tests
  // must change together.
  const mulutPanci =
    naik > 4
      ? `<ellipse cx="128" cy="95" rx="76" ry="13" fill="#5d1220"/><ellipse cx="128" cy="98" rx="66" ry="8.5" fill="#ffb02e"/>`
      : '';
  const bibir = `<g filter="${liat(6, '#a8572a', 0.55)}"><rect x="42" y="88" width="172" height="19" rx="9.5" fill="${warna.bibir}"/></g>`;
  const wajah =
    `<ellipse cx="74" cy="164" rx="13" ry="8" fill="#ff9c8a" opacity=".8"/><ellipse cx="182" cy="164" rx="13" ry="8" fill="#ff9c8a" opacity=".8"/>` +
    gambarAlis(pose.alis) +
    gambarMata(pose.mata ?? 'biasa', pose.arah ?? [0, 0]) +
    gambarMulut(pose.mulut ?? 'senyum');
  // Order is depth, back to front. An open lid goes behind the body; a closed one, or a topi
  // without a raised lid, goes over the body, and the rim is then painted a second time to hide
  // its lower edge. Arms follow the face so that a hand can pass in front of it.
  const isi = [
    pose.belakang ?? '',
    gambarKaki(pose.kaki, warna),
    naik > 4 ? tutup : '',
    badan,
    mulutPanci,
    bibir,
    naik > 4 ? '' : tutup,
    naik > 4 ? '' : bibir,
    wajah,
    gambarLengan([54, 158], pose.kiri, warna),
    gambarLengan([202, 158], pose.kanan, warna),
    pose.depan ?? '',
  ].join('');
  const { miring = 0, turun = 0, samping = 0, skala = 1 } = pose;
  // Moves the point (128, 150) to the origin, so that the next step leans and shrinks the figure
  // about its belly. With skala 0.88 and turun 14, soles at y 244 end near 164 + 94 × 0.88 =
  // 246.7, so the smaller figure still stands at about the same height.
  const tengah = taruh(isi, { x: -128, y: -150 });
  return taruh(tengah, { x: 128 + samping, y: 150 + turun, putar: miring, skala });
}
