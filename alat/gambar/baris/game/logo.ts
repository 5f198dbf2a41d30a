/*
 * Turns a game's scene and title into picture rows: a square sign in two sizes and, when there is
 * a title, a word mark. The scene is clipped to a rounded tile and frozen once, and both signs
 * share that drawing. Each title line is measured first and then resized, so that long and short
 * words come out about equally wide.
 */
import { bayangan, gradasi, gradasiBulat, potong } from '../../cat';
import type { NamaHuruf } from '../../huruf';
import { type Baris, bekukan, type GayaTeks, jalurTeks, taruh, teks } from '../../lapis';

interface SifatLogo {
  /** Sky from the top down, and the ground. */
  latar: readonly [string, string, string];
  /**
   * Markup in units of 256, painted over the sky; whatever passes the tile's edge is cut off.
   */
  isi: string;
  /** Two lines, or none: the game has no word mark. */
  judul?: readonly [string, string];
  huruf?: NamaHuruf;
  warna?: readonly [string, string];
  tepi?: readonly [string, string];
  /**
   * Spread over the text's defaults for both measuring and drawing, but the edges and the depth
   * are set after it and can't be replaced from here.
   */
  gaya?: Partial<GayaTeks>;
}

/**
 * Both the clip and the rim use this shape. The rim is scaled by 0.956 and moved by 5.6, which
 * keeps it centred, since 128 * 0.956 + 5.6 is about 128, and inside the tile.
 */
const UBIN = 'M70 8H186Q248 8 248 70V186Q248 248 186 248H70Q8 248 8 186V70Q8 8 70 8Z';

export const tanah = (d: string, ...warna: string[]) => `<path d="${d}" fill="${gradasi(0, ...warna)}"/>`;
export const bayang = bayangan(5, 5, 0.45);

/** A rounded tile with the game's scene, a bright rim and a deep edge. */
const ubin = ({ latar, isi }: SifatLogo) =>
  bekukan(
    `<g clip-path="${potong(UBIN)}"><rect width="256" height="256" fill="${gradasi(0, ...latar)}"/>${isi}<rect width="256" height="256" fill="${gradasiBulat(0.5, 0.42, 0.78, ['#0a0414', 0.6, 0], ['#0a0414', 1, 0.42])}"/></g>` +
      `<path d="${UBIN}" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="7" transform="translate(5.6 5.6) scale(.956)"/>` +
      '<path d="M34 74Q36 36 74 33" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".75"/>',
  );

/** The title in two lines of the same width. */
function tulisan({
  judul,
  huruf = 'lilita',
  warna = ['#fff', '#ddd'],
  tepi = ['#222', '#fff'],
  gaya,
}: SifatLogo): string {
  if (!judul) return '';
  const lebar = 600;
  const baris = judul.map((kata) => {
    const dasar: GayaTeks = { huruf, tinggi: 100, isi: '', renggang: 3, ...gaya };
    // Width grows with height, so a word 750 wide at height 100 gets 100 * 600 / 750 = 80. A word
    // 400 wide would need 150 but stops at 118 and stays narrower than 600.
    return { kata, tinggi: Math.min(118, (100 * lebar) / jalurTeks(kata, dasar).lebar) };
  });
  let y = 40;
  return baris
    .map(({ kata, tinggi }) => {
      // Text stands on its y, so the height is added before drawing and the gap after. Two lines
      // at the limit stand at 158 and 306, inside the picture's 340. The lines must be handled in
      // order, as they share this y.
      y += tinggi;
      const isi = teks(
        kata,
        {
          huruf,
          tinggi,
          isi: gradasi(0, ...warna),
          renggang: 3,
          ...gaya,
          tepi: [
            [7, tepi[0]],
            [6, tepi[1]],
          ],
          tebal: [11, tepi[0]],
        },
        { x: 360, y },
      );
      y += 30;
      return isi;
    })
    .join('');
}

/** The game's sign in two sizes, and its word mark. */
export function logoGame(id: string, sifat: SifatLogo): Baris[] {
  const gambar = ubin(sifat);
  const folder = `sv-ui/sv-games/${id}-logo`;
  const ikon = (nama: string, sisi: number): Baris => ({
    path: `${folder}/${nama}.webp`,
    size: [sisi, sisi],
    kotak: [256, 256],
    layers: [gambar],
  });
  const baris = [ikon('ikon-128', 128), ikon('ikon', 512)];
  if (sifat.judul) {
    baris.push({
      path: `${folder}/tulisan.webp`,
      size: [720, 340],
      layers: [taruh(tulisan(sifat), { saring: bayangan(5, 6, 0.35) })],
    });
  }
  return baris;
}
