// The emblem of the loading screen: Si Kuali runs up floating steps to the gong. The page writes the title on the ribbon.
import type { Bingkai } from '../../../atlas/tipe';
import { pendar, sinar } from '../../../bentuk/benda';
import { maskot } from '../../../bentuk/pose';
import { gradasi } from '../../../cat';
import { stiker, taruh } from '../../../lapis';
import { BAHAN, batang, bulat, diDalam, GARIS, kilau, pulas, ulang } from '../gaya';
import { batuLayang } from './batu-layang';
import { awan } from './langit';
import { mahkota, pita } from './lencana';
import { mukaGong } from './puncak';
import { setangkup, ukel } from './ragam';

/**
 * The size in pixels. `emblem` draws from the top left corner, unlike the parts it borrows, which
 * are drawn round their own origin.
 */
const [LEBAR, TINGGI] = [510, 512];
/**
 * The ribbon's middle is at y 405.5 and its band reaches from 366.5 to 444.5, while the disc ends
 * at 232 + 172 = 404. The band thus covers the foot of the ring.
 */
const PITA = { y: TINGGI * 0.792, rx: 200, ry: 39 };
const CAKRAM = { y: 232, r: 172 };

/** The scene inside the ring, round the ring's middle. */
function pemandangan(): string {
  const langit = pulas(bulat(0, 0, CAKRAM.r), gradasi(0, '#4A2A8E', '#C8508A', '#F9A357', '#FFE9C2'));
  // The remainder scatters the stars without a random source, so each build gives the same sky: y
  // runs -52, -99, -56, -103 and so on, and the sizes repeat 4, 7, 10.
  const bintang = ulang(7, (i) => kilau(-130 + i * 27, -52 - ((i * 47) % 90), 4 + (i % 3) * 3));
  // From the top right (96, -6) down to the bottom left (-78, 96), growing from 1.25 to 1.61 so
  // that the lower steps look nearer.
  const undakan = ulang(4, (i) =>
    taruh(batuLayang(3, 'kecil'), { x: 96 - i * 58, y: -6 + i * 34, skala: 1.25 + i * 0.12 }),
  );
  return (
    langit +
    bintang +
    sinar(240, 14, '#FFF0A0', { x: 84, y: -72 }, 0.8) +
    pendar(96, '#FFE27A', { x: 84, y: -72 }) +
    taruh(mukaGong(46, 3.5), { x: 84, y: -72 }) +
    taruh(awan(260, 110, 0.6, 3), { x: 96, y: 96 }) +
    undakan
  );
}

function emblem(): string {
  // Seven curls on one side, from 112 down to 28 degrees; `setangkup` adds the other side.
  const sayap = ulang(7, (i) =>
    taruh(ukel({ y: -CAKRAM.r - 4, skala: 2.1 + Math.sin(i / 2) * 0.8, putar: -12 }, BAHAN.emas, 1.5), {
      putar: 112 - i * 14,
    }),
  );
  const manik = ulang(36, (i) => taruh(pulas(bulat(CAKRAM.r, 0, 3), BAHAN.perunggu[2]), { putar: i * 10 }));
  // Painted from back to front. The ring comes after the clipped scene and hides its cut edge, the
  // beads lie on the ring, and the mascot and clouds come later so that they can overlap the rim.
  const cakram =
    setangkup(sayap) +
    diDalam(bulat(0, 0, CAKRAM.r), pemandangan()) +
    batang(bulat(0, 0, CAKRAM.r), BAHAN.emas, 18, 4.5) +
    manik +
    stiker(taruh(maskot('lari'), { x: -158, y: -112, skala: 0.76 }), [3, GARIS]) +
    taruh(mahkota(), { y: -CAKRAM.r - 10, skala: 0.42 }) +
    setangkup(taruh(awan(200, 100, 0.4, 8), { x: 140, y: 118 }));
  return (
    taruh(cakram, { x: LEBAR / 2, y: CAKRAM.y }) +
    taruh(pita(PITA.rx, PITA.ry, BAHAN.turun, 4.5), { x: LEBAR / 2, y: PITA.y })
  );
}

/**
 * The text box is derived from `PITA`, so it follows the ribbon: 12 in from each end and 70% of
 * the band's height, which gives about [67, 378.2, 376, 54.6].
 */
export const EMBLEM: Bingkai = {
  kunci: 'dunia.logo.emblem-judul',
  size: [LEBAR, TINGGI],
  pivot: [LEBAR / 2, TINGGI / 2],
  titik: { kotakTeksPita: [LEBAR / 2 - PITA.rx + 12, PITA.y - PITA.ry * 0.7, 2 * PITA.rx - 24, PITA.ry * 1.4] },
  // The loading screen shows the file itself.
  ciri: { grup: 'dunia', jenis: 'ui', sub: 'logo', hadap: 'netral', cadangan: true },
  gambar: emblem,
};
