// The cards' pictures of the six small actions: the scenes' own figures, larger and with a finer brush.
import { BINGKAI_AKSI_PACU3 } from '../../../../../sv-game/lomba/pacu3/aksi/bingkai/tabel';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import { geser } from '../../../kuas';
import { taruh } from '../../../lapis';
import { buatKuas, type Kuas } from '../../lomba/gaya';
import { anakBebek, indukBebek, serindit } from './burung';
import { gumpalan, tetes } from './dasar';
import { BADAN_PATIN, jalaNyangkut, patin } from './ikan';
import { onjai, type PoseOnjai } from './onjai';
import { pompong } from './pompong';

/** Pixels of a sticker's height and of its outline. */
const TINGGI = 320;
/**
 * In finished pixels, not in drawing units. The function below divides it by the scale, so the
 * line comes out equally thick on a small bird and on a tall net.
 */
const GARIS = 5.5;

/**
 * Fits one scene figure to the common sticker height. The box is left, top, right, bottom in the
 * figure's own coordinates, and its height must not be zero because the scale divides by it. The
 * width simply follows from the box.
 */
function stiker(kunci: string, kotak: Rancangan['kotak'], gambar: (kuas: Kuas) => string) {
  // For maju1 the box is 59 high, so the scale is 320 / 59, about 5.42, and its 63 units of width
  // become about 342 pixels.
  const skala = TINGGI / (kotak[3] - kotak[1]);
  return bingkai({
    kunci,
    kotak,
    skala,
    pivot: [(kotak[0] + kotak[2]) / 2, kotak[3]],
    // The brush works before scaling, so its width is divided by the scale: about 1.01 units for
    // maju1, but 2.23 for maju2, whose scale is only 2.46.
    gambar: () => gambar(buatKuas(GARIS / skala)),
  });
}

// biome-ignore format: a pose
const ONJAI_MELOMPAT: PoseOnjai = { raut: 'girang', kepala: [64, 38], putar: 6, badan: [[62, 72, 21], [60, 88, 25]],
  lengan: [[[78, 68], [100, 58], [110, 34]], [[46, 68], [24, 60], [14, 36]]],
  kaki: [[[70, 100], [94, 102], [102, 120]], [[50, 100], [30, 112], [14, 104]]] };

/**
 * The anchor points come from the game's own frame table, so a change to a scene frame there also
 * moves the matching sticker. A box below may then need a new cut.
 */
const {
  'serindit-kepak-a': SERINDIT,
  'pompong-telolet': POMPONG,
  'patin-b': PATIN,
  'induk-bebek': INDUK,
  'jala-nyangkut': JALA,
} = BINGKAI_AKSI_PACU3;

/**
 * Where several drawings are joined with a plus, the later one lies on top: the puffs of maju3 go
 * behind the boat, and the drops of mundur1 in front of the fish. The spread comes before `sayap`
 * and `tali`, so these values replace the ones from the table.
 */
export const BINGKAI_STIKER = [
  stiker('maju1', [1, 0, 64, 59], (kuas) => serindit(kuas, { ...SERINDIT.titik, sayap: -128 })),
  stiker('maju2', [0, 0, 124, 130], (kuas) => onjai(kuas, ONJAI_MELOMPAT)),
  stiker(
    'maju3',
    [-2, 4, 118, 158],
    (kuas) =>
      // biome-ignore format: balls
      gumpalan(kuas, [[22, 140, 11], [38, 138, 14], [54, 144, 11], [84, 146, 8]], 0.8) + pompong(kuas, POMPONG.titik),
  ),
  stiker(
    'mundur1',
    [2, 3, 98, 97],
    (kuas) => patin(kuas, BADAN_PATIN.b, PATIN.titik.mulut, true) + tetes(kuas, [24, 36], 4, 150),
  ),
  stiker(
    'mundur2',
    [-14, 2, 128, 111],
    (kuas) =>
      indukBebek(kuas, INDUK.titik.sayap, INDUK.titik.telapak) +
      geser(16, 108, anakBebek(kuas, 4)) +
      taruh(anakBebek(kuas, -3), { x: 112, y: 108, skala: 0.9 }),
  ),
  stiker('mundur3', [4, 22, 150, 254], (kuas) => jalaNyangkut(kuas, { ...JALA.titik, tali: [76, 30] })),
];
