/*
 * Holds the measures of each scene frame: its size, its pivot and its named points, all in pixels
 * from the picture's top left corner. Nothing here is scaled; the size helpers subtract the pivot
 * and turn pixels into stage units. The path figures and the scenes then read the same points, so
 * what is attached to a frame fits whether a picture or paths draw it. The exact keys of the table
 * also become the types for frame and point names, which lets the compiler refuse a name that a
 * frame lacks.
 */
import type { Titik } from '../../../../runtime/kanvas/sprite/tipe';
import type { NamaSeniAksi } from '../../seni/daftar';

/** A frame in its own pixels. `peran` is the art set that draws it. */
export interface BarisBingkaiAksi {
  /**
   * The name under which the art set is looked up when the frame is drawn. If that set cannot draw
   * the frame, the path figure takes its place.
   */
  peran: NamaSeniAksi;
  /**
   * Width comes first. Together with the pivot it gives the frame's box: 'bono-ikat' is 221 wide
   * with its pivot at 78.4, so it reaches from 78.4 left of the origin to 142.6 right of it,
   * before scaling.
   */
  size: readonly [w: number, h: number];
  /**
   * The pixel that lands on the origin, and the one a frame is placed and turned about when no
   * point is named. Points are measured from it, so moving a pivot shifts all of them in stage
   * units. Where it doubles as a named point, as with the hook of 'jala-nyangkut', that point
   * comes out as (0, 0), and some path figures count on this; change both together.
   */
  pivot: Titik;
  /**
   * Each point is an [x, y] pair. In 'serindit-kepak-a' the beak at [57.2, 27.7] less the pivot
   * [37.4, 37.4] gives (19.8, -9.7), so it lies right of the pivot and above it. A frame with an
   * empty record can only be placed by its pivot.
   */
  titik: Readonly<Record<string, Titik>>;
}

/** The pictures are painted to these figures, and the scenes attach things by them. */
// biome-ignore format: a row a frame
export const BINGKAI_AKSI_PACU3 = {
  'serindit-kepak-a': { peran: 'aksi-kawan', size: [75, 63], pivot: [37.4, 37.4], titik: { pusat: [37.4, 37.4], kaki: [36.2, 55.5], paruh: [57.2, 27.7] } },
  'serindit-kepak-b': { peran: 'aksi-kawan', size: [91, 74], pivot: [55.1, 34.4], titik: { pusat: [55.1, 34.4], kaki: [59.4, 40], paruh: [85.1, 19.8] } },
  'serindit-capek': { peran: 'aksi-kawan', size: [65, 57], pivot: [43.1, 53.7], titik: { kaki: [43.1, 53.7], paruh: [54, 18.7] } },
  'onjai-gencet': { peran: 'aksi-kawan', size: [128, 130], pivot: [51.3, 123.7], titik: { telapak: [51.3, 123.7], kepala: [59.3, 3], pusat: [63.4, 68.7] } },
  'onjai-lenting': { peran: 'aksi-kawan', size: [93, 173], pivot: [48.6, 169.3], titik: { telapak: [48.6, 169.3], kepala: [40.3, 19.1], pusat: [40.6, 87.5] } },
  'onjai-salto': { peran: 'aksi-kawan', size: [104, 92], pivot: [51.8, 47.3], titik: { pusat: [51.8, 47.3], kepala: [81.9, 5.7] } },
  'onjai-dadah': { peran: 'aksi-kawan', size: [100, 148], pivot: [40.8, 143.8], titik: { telapak: [40.8, 143.8], kepala: [42.2, 4.4], pusat: [47.3, 79.4] } },
  pompong: { peran: 'aksi-kawan', size: [99, 132], pivot: [34.4, 68.9], titik: { jepit: [34.4, 68.9], pipa: [73.4, 12.6], baling: [66.6, 112.5] } },
  'pompong-telolet': { peran: 'aksi-kawan', size: [124, 160], pivot: [30.8, 99.5], titik: { jepit: [30.8, 99.5], pipa: [82.8, 40.9], baling: [66, 139.7], klakson: [97.8, 19.1] } },
  'bono-wajah-a': { peran: 'aksi-kawan', size: [205, 193], pivot: [102.4, 96.3], titik: {} },
  'bono-wajah-b': { peran: 'aksi-kawan', size: [176, 176], pivot: [87.6, 87.6], titik: {} },
  'bono-ikat': { peran: 'aksi-kawan', size: [221, 94], pivot: [78.4, 53.8], titik: { simpul: [78.4, 53.8], ekor1: [14.7, 17.5], ekor2: [6.5, 75.2] } },
  'gajah-tempel': { peran: 'gajah', size: [339, 198], pivot: [111, 194.9], titik: { air: [111, 194.9], belalai: [325.2, 127.8], mata: [187, 78.4] } },
  'gajah-hirup': { peran: 'gajah', size: [279, 206], pivot: [95.7, 202.3], titik: { air: [95.7, 202.3], belalai: [261, 29.1], mata: [150, 85.8] } },
  'gajah-bersin': { peran: 'gajah', size: [386, 218], pivot: [119.4, 195.4], titik: { air: [119.4, 195.4], belalai: [379.5, 101.1], semburan: [384.4, 98.2], mata: [224, 78.9] } },
  'gajah-malu': { peran: 'gajah', size: [226, 203], pivot: [84.8, 199.3], titik: { air: [84.8, 199.3], belalai: [133.2, 148], mata: [152.9, 78.9] } },
  'patin-a': { peran: 'aksi-lawan', size: [99, 101], pivot: [52.6, 82.5], titik: { tempel: [52.6, 82.5], mulut: [22.8, 79.8], ekor: [69.3, 5.3] } },
  'patin-b': { peran: 'aksi-lawan', size: [99, 101], pivot: [57.3, 85.9], titik: { tempel: [57.3, 85.9], mulut: [23.9, 78.8], ekor: [65.9, 6] } },
  'induk-bebek': { peran: 'aksi-lawan', size: [99, 113], pivot: [56.9, 106.8], titik: { telapak: [56.9, 106.8], sayap: [12.2, 46.8] } },
  'anak-bebek-1': { peran: 'aksi-lawan', size: [45, 56], pivot: [28.7, 52.7], titik: {} },
  'anak-bebek-2': { peran: 'aksi-lawan', size: [44, 56], pivot: [28.6, 53], titik: {} },
  'anak-bebek-3': { peran: 'aksi-lawan', size: [44, 56], pivot: [28.6, 52.7], titik: {} },
  'anak-bebek-renang': { peran: 'aksi-lawan', size: [46, 43], pivot: [23.9, 34], titik: { air: [23.9, 34] } },
  jala: { peran: 'aksi-lawan', size: [161, 182], pivot: [80.4, 90.7], titik: { tali: [146.2, 42.2], bawahKiri: [42.2, 161.7], bawahKanan: [122.3, 157.5] } },
  'jala-nyangkut': { peran: 'aksi-lawan', size: [154, 257], pivot: [75.2, 38.2], titik: { kait: [75.2, 38.2], tali: [76.4, 10], bawahKiri: [38.2, 237.1], bawahKanan: [118.6, 231.1] } },
  'ikan-a': { peran: 'aksi-lawan', size: [37, 49], pivot: [18.3, 24.3], titik: {} },
  'ikan-b': { peran: 'aksi-lawan', size: [49, 40], pivot: [24.4, 19.9], titik: {} },
  sandal: { peran: 'aksi-lawan', size: [49, 40], pivot: [24.3, 19.9], titik: {} },
  'buaya-apung': { peran: 'buaya', size: [218, 50], pivot: [114.4, 47.3], titik: { air: [114.4, 47.3], moncong: [4, 25.3], punggung: [111.7, 9.3] } },
  'buaya-dorong': { peran: 'buaya', size: [156, 89], pivot: [106.9, 86.2], titik: { air: [106.9, 86.2], moncong: [11.2, 10.6], tapak: [4, 50.5], punggung: [103.7, 8] } },
  'harimau-dorong-a': { peran: 'harimau', size: [482, 297], pivot: [295.7, 293.4], titik: { air: [295.7, 293.4], tapak: [8.7, 125.7], kepala: [168.9, 7.5] } },
  'harimau-dorong-b': { peran: 'harimau', size: [409, 284], pivot: [318.1, 280.8], titik: { air: [318.1, 280.8], tapak: [7.5, 139.1], kepala: [209.2, 9.4] } },
  'harimau-zapin': { peran: 'harimau', size: [374, 312], pivot: [165.6, 308.3], titik: { air: [165.6, 308.3], kepala: [167.9, 10.4], tapak: [2.5, 79.6] } },
} as const satisfies Record<string, BarisBingkaiAksi>;

/**
 * The union of the table's keys. The names carry meaning: the path figures choose their frames by
 * prefix, so a new name beginning with 'gajah' would also count as a frame for the elephant's
 * function.
 */
export type BingkaiAksi = keyof typeof BINGKAI_AKSI_PACU3;
/** The points that each of these frames has. */
export type TitikAksi<B extends BingkaiAksi> = keyof (typeof BINGKAI_AKSI_PACU3)[B]['titik'] & string;
