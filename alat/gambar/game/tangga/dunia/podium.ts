// The three podium blocks: temple plinths in gold, silver and bronze, with room for a place label and a name.
import { BAHAN, type Bahan, bidang, kilau, persegi, pulas, segi } from '../gaya';
import { susunanBata } from './cadas';
import { ASAL, keping } from './keping';
import { permata, setangkup, tumpal, ukel } from './ragam';

/** The game shows a block at this share of its `logis`. */
const SKALA_PODIUM = 0.62;
/**
 * The sprite is drawn at the scale it is shown at: 0.496 / 0.62 = 0.8 is the `logis` reported to
 * the game, and 0.62 of that is 0.496 again.
 */
const SKALA_TAMPIL = 0.496;
const SEPARUH = 55;
/**
 * How far the top face reaches down the picture; the front starts this far below the block's full
 * height.
 */
const DALAM = 12;

/**
 * The order gives the place number in the key. A height of 90 is about the least that fits: the
 * panel's border then ends at -11.5, just above the lower cornice at -11.
 */
const BLOK: readonly { tinggi: number; logam: Bahan }[] = [
  { tinggi: 128, logam: BAHAN.emas },
  { tinggi: 106, logam: ['#FFFFFF', '#CFD8E8', '#8C98B8'] },
  { tinggi: 90, logam: ['#FFCFA0', '#D88A4E', '#96522E'] },
];

/**
 * Two corners, not a corner and a size; `jalur` converts them for `persegi`.
 */
type Kotak = readonly [x0: number, y0: number, x1: number, y1: number];

const kotakPita = (tinggi: number): Kotak => [-19, -tinggi + DALAM + 4, 19, -tinggi + DALAM + 21];
const kotakPanel = (tinggi: number): Kotak => [-44, -tinggi + DALAM + 26, 44, -tinggi + DALAM + 64];
const jalur = ([x0, y0, x1, y1]: Kotak, lebih: number) =>
  persegi(x0 - lebih, y0 - lebih, x1 - x0 + 2 * lebih, y1 - y0 + 2 * lebih, 4);

function blok(tinggi: number, logam: Bahan): string {
  const muka = -tinggi + DALAM;
  const corak = susunanBata(-50, muka, 100, -muka, BAHAN.bata, 9) + pulas(persegi(-50, muka, 100, 17), '#42170E', 0.35);
  const atas = segi([
    [8 - SEPARUH, -tinggi],
    [SEPARUH - 8, -tinggi],
    [SEPARUH, muka],
    [-SEPARUH, muka],
  ]);
  // With `arah` 1 the triangles hang down from the cornice, with -1 they stand up.
  const lis = (y: number, h: number, arah: number) =>
    bidang(persegi(-SEPARUH, y, 2 * SEPARUH, h, 2), logam, {
      garis: 1.8,
      bayang: 2,
      corak: tumpal(-SEPARUH, y + h / 2 - arah * 2, 2 * SEPARUH, 13, arah * 5, logam[2]),
    });
  // Just the 128 block passes this test; on the others the panel sits too low to leave room for
  // scrolls.
  const hiasKaki =
    tinggi > 110
      ? setangkup(ukel({ x: 15, y: -13, putar: 40 }, logam) + ukel({ x: 34, y: -11, putar: 30, skala: 0.8 }, logam)) +
        permata(0, -24, 6, BAHAN.turun)
      : '';
  return (
    bidang(persegi(-50, muka, 100, -muka - 4), BAHAN.bata, { corak }) +
    hiasKaki +
    bidang(atas, [logam[0], logam[0], logam[1]], { garis: 1.8, bayang: 2 }) +
    lis(muka, 11, 1) +
    lis(-11, 11, -1) +
    bidang(jalur(kotakPanel(tinggi), 2.5), logam, { garis: 1.4, bayang: 1.2 }) +
    bidang(jalur(kotakPanel(tinggi), 0), ['#E3C39A', '#FFF6E2', '#FFFFFF'], { garis: 0.7, bayang: 1.2 }) +
    setangkup(ukel({ x: 22, y: muka + 15, putar: 75, skala: 0.62 }, logam, 2)) +
    bidang(jalur(kotakPita(tinggi), 1.5), logam, { garis: 1.4, bayang: 1.2 }) +
    kilau(-42, muka, 7)
  );
}

export const PODIUM = BLOK.map(({ tinggi, logam }, i) => {
  const [kiri, atas] = [-SEPARUH - 3, -tinggi - 3];
  // Turns units into pixels from the sprite's top left corner; even places are x, odd ones y. The
  // gold ribbon [-19, -112, 19, -95], with the corner at [-58, -131], becomes [79, 38, 155, 73].
  const piksel = (kotak: Kotak) => kotak.map((angka, j) => Math.round((angka - (j % 2 ? atas : kiri)) / SKALA_TAMPIL));
  return keping({
    kunci: `podium.${i + 1}`,
    logis: SKALA_TAMPIL,
    kotak: [kiri, atas, -kiri, 3],
    titik: { asal: ASAL, alasTengah: ASAL, pijak: [0, -tinggi + DALAM / 2] },
    ciri: {
      sub: 'podium',
      logis: SKALA_TAMPIL / SKALA_PODIUM,
      data: { pita: piksel(kotakPita(tinggi)), panel: piksel(kotakPanel(tinggi)) },
    },
    gambar: () => blok(tinggi, logam),
  });
});
