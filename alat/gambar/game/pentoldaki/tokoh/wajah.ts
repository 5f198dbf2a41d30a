// The close-ups that slide into a cinematic: a bust that bursts out of a medallion in its team's colour.
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  bulat,
  diDalam,
  GARIS,
  geser,
  gores,
  kilau,
  kuasPada,
  kutub,
  PXM,
  pulas,
  segi,
  ulang,
} from '../gaya';
import { kepalaKucing, RAJA_OYEN } from './desain-kucing';
import { badanMang, kepalaMang } from './mangbakso';
import { RAUT, type Raut } from './raut';

const KUAS = kuasPada(100);
const LINGKAR = bulat(0, 8, 72);

/**
 * Twelve rays of 14 degrees start every 30 degrees from the disc's own middle, 0, 8. They are 90
 * long against a radius of 72, so `diDalam` has to cut them, and it cuts the shoulders with them.
 * The rim lines come last and cover that cut edge.
 */
function medali(bahan: Bahan, bahu: string): string {
  const sinar = ulang(12, (i) => segi([[0, 8], kutub(i * 30, 90, [0, 8]), kutub(i * 30 + 14, 90, [0, 8])]));
  return (
    pulas(LINGKAR, bahan[1]) +
    diDalam(LINGKAR, pulas(sinar, bahan[0], 0.75) + bahu) +
    gores(LINGKAR, GARIS, 9) +
    gores(LINGKAR, BAHAN.emas[1], 5) +
    geser(-0.8, -0.8, gores(LINGKAR, BAHAN.emas[0], 1.4))
  );
}

const tetes = (x: number, y: number, putar: number) =>
  taruh(KUAS.keping('M0 -9Q-8 4 0 6Q8 4 0 -9Z', '#9FE4FF'), { x, y, putar });
const BINAR = kilau(-58, -44, 11, '#FFF6C8') + kilau(64, 40, 9, '#FFFFFF') + kilau(-66, -24, 5, '#FFFFFF');

/**
 * The bust goes inside the medallion's clip and the head is added after it, which lets the head
 * stick out over the rim. The result is a function, so nothing is drawn until the frame asks for
 * it.
 */
const mang = (raut: Raut, putar: number, tambahan: string) => () =>
  medali(BAHAN.toska, taruh(badanMang(KUAS), { y: 166, skala: 1.15 })) +
  taruh(kepalaMang(KUAS, raut), { x: 2, y: 1, putar }) +
  tambahan;

const raja = (raut: Raut, putar: number, tambahan: string) => () =>
  medali(BAHAN.merah, KUAS.padat(bulat(4, 92, 60, 56), BAHAN.ungu) + KUAS.padat(bulat(-6, 92, 26, 44), BAHAN.krem)) +
  taruh(kepalaKucing(KUAS, RAJA_OYEN, raut), { x: -2, y: 5, putar, skala: 1.08 }) +
  tambahan;

/**
 * Each key becomes the `kunci` of its frame, so renaming one renames the frame.
 */
const WAJAH = {
  'mang-takjub': mang(RAUT.takjub, -8, BINAR),
  'mang-tekad': mang(RAUT.tekad, 5, tetes(-24, -10, 8)),
  'mang-girang': mang(RAUT.girang, -6, BINAR),
  'raja-sombong': raja(RAUT.sombong, 8, kilau(-34, 34, 8)),
  'raja-kaget': raja(RAUT.kaget, -6, tetes(40, -14, -20) + tetes(-62, -30, 140)),
  'raja-girang': raja(RAUT.girang, 6, BINAR),
};

/**
 * The disc ends at y 80 and its 9 wide line at 84.5, so the box's bottom at 86 just holds it and
 * the pivot at 85 sits at the foot of the rim.
 */
export const LEMBAR_WAJAH: Lembar = {
  berkas: 'sinema/wajah.webp',
  awalan: 'wajah.',
  size: [2048, 1024],
  ciri: { grup: 'besar', pxm: PXM },
  bingkai: Object.entries(WAJAH).map(([kunci, gambar]) =>
    // The empty band at the top keeps the medallion low, clear of the giant's own face behind it.
    bingkai({ kunci, kotak: [-79, -122, 79, 86], skala: 2.4, pivot: [0, 85], gambar }),
  ),
};
