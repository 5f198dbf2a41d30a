// What lies on the stair or rises from it: banana peels, their smear, and dust.
import { taruh } from '../../../../lapis';
import { pilin } from '../../dunia/ragam';
import { BAHAN, type Bahan, bidang, bulat, gores, kilau, pulas, ulang } from '../../gaya';
import { properti } from '../baris';
import { type Simpul, sulur } from '../bentuk';

/**
 * Besides filling the peel, these shades are used singly: the second tints the slip mark and the
 * third draws the crease on the skin.
 */
const PISANG: Bahan = ['#FFF59A', '#FFD92E', '#E29E12'];
const DEBU: Bahan = ['#FFF6E4', '#EBD3AC', '#C9A27A'];
const GARIS_KECIL = 1.6;

/**
 * Each knot is x, y and a thickness that shrinks towards the tip. The neck needs at least one
 * knot, because `kulit` reads its last one.
 */
type Helai = readonly Simpul[];

/** A peel: a strip that shows its pale inside, the strips before it, and the stalk at the top of its neck. */
function kulit([dalam, ...helai]: readonly Helai[], leher: Helai, garis: number): string {
  // The stalk and the crease start from the neck's last knot, so they follow a taller neck. A neck
  // that ends at [2, -13] gets a stalk up to [3.4, -16.6].
  const [x, y] = leher[leher.length - 1];
  // The spots have fixed places, whatever strips are passed, so moving a strip does not move them.
  const bintik = pulas(bulat(-9, 1, 0.7) + bulat(10, 0, 0.6) + bulat(1, -5, 0.6) + bulat(12, 2, 0.4), BAHAN.kayu[1]);
  // The outer strips and the neck become one path, so they are filled and outlined together. The
  // pale strip is painted before them and lies underneath.
  const luar = helai.map((satu) => sulur(...satu)).join('') + sulur(...leher);
  return (
    bidang(sulur(...dalam), BAHAN.gading, { garis, bayang: 1.2 }) +
    bidang(sulur([x, y, 1.7], [x + 1.4, y - 3.6, 1.7]), BAHAN.kayu, { garis, bayang: 0.7 }) +
    bidang(luar, PISANG, { garis, bayang: 1.5, corak: bintik + gores(`M${x} ${y + 2}Q0 -4 -2 3`, PISANG[2], 0.7) })
  );
}

// biome-ignore format: a strip a line
export const kulitTerbang = (garis = GARIS_KECIL) => kulit([
  [[0, -2, 3], [5, 6, 3.2], [8, 14, 0.8]],
  [[-1, -3, 3], [-7, 3, 3.2], [-13, 5, 2.4], [-18, 1, 0.7]],
  [[1, -3, 3], [8, 2, 3.2], [14, 4, 2.4], [18, 0, 0.7]],
  [[0, -1, 3.4], [-2, 7, 3.6], [-5, 13, 2.4], [-10, 16, 0.7]],
], [[0, -2, 4.8], [0, -8, 4.2], [2, -12, 1.9]], garis);

// biome-ignore format: a strip a line
const kulitTergeletak = (tinggi: number) => kulit([
  [[0, -4, 3], [9, -5, 3], [18, -9, 0.8]],
  [[-1, -4, 3], [-10, 0, 3.6], [-19, 1, 2.6], [-25, -3, 0.7]],
  [[1, -4, 3], [10, 0, 3.6], [20, 1, 2.6], [26, -4, 0.7]],
  [[0, -3, 3.4], [-2, 2, 4], [-6, 6, 1]],
], [[0, -3, 5], [0, -tinggi * 0.6, 3.8], [2, -tinggi, 1.9]], GARIS_KECIL);

/**
 * The thickness swells from 0.6 to 3.6 and falls back to 0.6, which tapers the mark at both ends.
 * It has no outline, unlike the peels.
 */
const bekasLicin = () =>
  pulas(sulur([-22, 1, 0.6], [-6, 0, 3.6], [10, 0, 3.4], [22, -1, 0.6]), PISANG[1], 0.85) +
  gores('M-12 -0.6H4M9 0.6h5', '#FFFFFF', 1.2) +
  kilau(13, -2, 3.4);

/** A puff of dust, about 24 wide. */
export function debu(garis = 1.1): string {
  // Four overlapping circles joined in one path, so that the puff is painted as one shape.
  const gumpal = bulat(-6, 2, 6) + bulat(0, -3, 7.4) + bulat(7, 2, 5.6) + bulat(0, 4, 7, 4.4);
  return bidang(gumpal, DEBU, {
    garis,
    warnaGaris: '#8F6644',
    bayang: 1.8,
    corak: gores(pilin(0, -1, 4.4), DEBU[2], 0.9),
  });
}

/**
 * The puffs grow as they move right and up: x -13, 0, 13, y 4, 1, -2 and scale 0.5, 0.75, 1.
 */
const debuTiga = () => ulang(3, (i) => taruh(debu(), { x: -13 + 13 * i, y: 4 - 3 * i, skala: 0.5 + 0.25 * i }));

/**
 * The boxes are set by hand. The two lying peels differ in neck height alone, 13 against 7, so the
 * top of the box drops by the same 6, from -21 to -15.
 */
export const PISANG_DAN_DEBU = [
  properti('kulit-pisang-terbang', 0.2, [-21, -20, 21, 19], () => kulitTerbang()),
  properti('kulit-pisang-samping', 0.27, [-29, -21, 30, 10], () => kulitTergeletak(13), { bawahTengah: [0, 4] }),
  properti('kulit-pisang-datar', 0.27, [-29, -15, 30, 10], () => kulitTergeletak(7), { bawahTengah: [0, 4] }),
  properti('bekas-licin', 0.26, [-24, -6, 24, 6], bekasLicin),
  properti('debu-satu', 0.2, [-14, -13, 15, 11], () => debu()),
  properti('debu-tiga', 0.2, [-21, -15, 28, 11], debuTiga),
  properti('debu-besar', 0.3, [-28, -25, 29, 21], () => taruh(debu(0.7), { skala: 2 })),
];
