// The far layer: pale and flat. Every other tile is mirrored, so these need not meet themselves.
import { gradasi } from '../../../cat';
import { bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { rona, sapuan } from '../../../kuas-padat';
import { b } from '../../../lapis';
import { campur, type Lukisan, lukisan, petak, sebar, terang } from '../gaya';
import { antara, gumpalan, tanam } from './dasar';
import { TUMBUHAN } from './tumbuhan';

const W = 1300;

/** A ridge that is level at both edges, so that its mirror image joins without a crease. */
export const punggung = (lebar: number, y: number, naik: number, benih: number, dasar: number) =>
  `M0 ${dasar}${ulang(66, (i) => {
    const u = (i * Math.PI) / 65;
    return `L${b((i * lebar) / 65)} ${b(y - naik * (0.6 * Math.cos((3 + benih) * u) + 0.4 * Math.cos((8 + 2 * benih) * u)))}`;
  })}V${dasar}Z`;

/**
 * Paler towards the foot, so that a nearer ridge stands out against the one behind it.
 */
const berkabut = (d: string, warna: string) => pulas(d, gradasi(0, warna, terang(warna, 0.35)));

/**
 * A volcano with its summit at (x, `puncak`) and its foot on the bottom edge; `r` is half its
 * width at the foot.
 */
function gunungApi(x: number, puncak: number, r: number, warna: string): string {
  // 400 is the height of the picture that this is drawn into, so the two must change together. A
  // summit at 130 gives a mountain 270 high.
  const h = 400 - puncak;
  const d = `M${-r} ${h}Q${-0.35 * r} ${0.6 * h} -30 4L-10 9L8 0L28 6Q${0.35 * r} ${0.6 * h} ${r} ${h}Z`;
  // Nine furrows spread from the crater. The one with i 4 runs straight down; those left of it are
  // light and the rest dark, which puts the sun on the left.
  const alur = ulang(9, (i) =>
    sapuan(
      [6 * i - 24, 12],
      [(i - 4) * 0.045 * r, 0.3 * h],
      [(i - 4) * 0.115 * r, antara(0.5, 0.75, i, x) * h],
      9,
      i < 4 ? '#fff' : '#4A5A9A',
      0.2,
    ),
  );
  return geser(
    x,
    puncak,
    berkabut(d, warna) + diDalam(d, pulas(`M8 0L-6 60L30 110L10 170L80 ${h}H${r}V0Z`, '#3A4A8A', 0.16) + alur),
  );
}

/**
 * Drawn from far to near. The plume comes first, so the volcano at 420 hides its lower end; its
 * puffs grow from 16 to 43 wide at the radius while fading from 0.7 to 0.31.
 */
const gunung = lukisan(
  W,
  400,
  ulang(4, (i) => pulas(gumpalan(430 + 30 * i, 44 - 8 * i, 16 + 9 * i, 9 + 3 * i, i), '#fff', 0.7 - 0.13 * i)),
  gunungApi(900, 130, 400, '#94B0D4'),
  gunungApi(420, 52, 430, '#7C9CC8'),
  berkabut(punggung(W, 280, 26, 1, 400), '#7FB2AE'),
  berkabut(punggung(W, 330, 20, 2, 400), '#6AA884'),
  pulas(
    ulang(44, (i) => gumpalan(30 * i, antara(366, 388, i, 1), 28, 22, i)),
    '#58986C',
  ),
);

/**
 * `i` picks the crown, the kind of windows and the pattern of dark ones, so towers that differ
 * only in `i` still look different.
 */
function menara(x: number, w: number, h: number, warna: string, i: number): string {
  // Towers stand on the bottom edge of a picture 440 high. The tallest used, 390, with a mast 46
  // above its roof, ends 4 below the top edge.
  const y = 440 - h;
  const mahkota = [
    `M${x} ${y}l${w / 2} -34l${w / 2} 34Z`,
    persegi(x + 0.2 * w, y - 16, 0.6 * w, 17) + persegi(x + w / 2 - 1.5, y - 46, 3, 32),
    `M${x} ${y}l${w} -24v24Z`,
    '',
  ][i % 4];
  const kolom = Math.floor(w / 14);
  // Odd towers get one ribbon of glass per floor. Even ones get single windows, left out where
  // `sebar` gives 0.8 or more. A width of 56 holds 4 of them, 12.5 apart.
  const jendela = ulang(Math.floor(h / 18), (j) =>
    i % 2
      ? persegi(x + 5, y + 10 + 18 * j, w - 10, 6)
      : ulang(kolom, (k) =>
          sebar(j, k, i) < 0.8 ? persegi(x + 5 + (k * (w - 6)) / kolom, y + 10 + 18 * j, 7, 10) : '',
        ),
  );
  // The body starts half a pixel higher than the crown's foot, which keeps a hairline of sky from
  // showing between the two.
  return (
    pulas(mahkota, warna) +
    petak(x, y - 0.5, w, h + 1, warna) +
    pulas(jendela, '#EAF4FF', 0.5) +
    petak(x + 0.72 * w, y, 0.28 * w, h, '#3A4A7A', 0.15)
  );
}

/**
 * The front row is lower, at most 330 against 390, so the back row rises behind it. It passes i +
 * 1, which starts its crowns one kind further on. The cars stand at 356, the top of the raised
 * road, and are drawn after it.
 */
const kota = lukisan(
  W,
  440,
  ulang(21, (i) => menara(62 * i, Math.round(antara(46, 64, i, 1)), Math.round(antara(230, 390, i, 2)), '#A9BAD2', i)),
  ulang(14, (i) =>
    menara(
      94 * i + 6,
      Math.round(antara(58, 80, i, 3)),
      Math.round(antara(170, 330, i, 4)),
      campur('#7890B4', '#9A9CB8', sebar(i, 5)),
      i + 1,
    ),
  ),
  petak(0, 356, W, 14, '#8790A4'),
  ulang(10, (i) => petak(130 * i + 57, 368, 16, 72, '#7A8498')),
  ulang(30, (i) =>
    geser(
      43 * i + 3,
      356,
      pulas('M0 0V-9H7L12 -17H26L30 -9H37V0Z', ['#D0706A', '#EDEFF5', '#6A8CC8', '#E0BE66'][(i * 7) % 4]),
    ),
  ),
);

/**
 * A limestone tower `h` high and `r` to either side, drawn around the middle of its foot and then
 * moved down to y 400.
 */
function karst(x: number, r: number, h: number, warna: string, i: number): string {
  const d = `M${-r} 0C${-0.75 * r} ${-0.3 * h} ${-0.85 * r} ${-h} 0 ${-h}S${0.7 * r} ${-0.35 * h} ${r} 0Z`;
  const alur = ulang(8, (j) =>
    sapuan(
      [(j - 4) * 0.15 * r, -antara(0.6, 0.9, j, i) * h],
      [(j - 4) * 0.18 * r, -0.45 * h],
      [(j - 4) * 0.19 * r, -0.1 * h],
      7,
      '#6A6A8A',
      0.18,
    ),
  );
  // Squaring the share crowds the foliage at the top: clump 8 of 16 is still at about 0.83 of the
  // height. Lower clumps are smaller and spread wider, as the rock does.
  const hutan = ulang(16, (j) => {
    const turun = (j / 16) ** 2;
    const besar = r * (0.24 - 0.15 * turun);
    return pulas(
      gumpalan(antara(-1, 1, j, i, 2) * r * (0.3 + 0.45 * turun), -h * (0.98 - 0.62 * turun), 1.3 * besar, besar, j),
      campur(warna, '#4E9068', antara(0.45, 0.7, j, i, 3)),
    );
  });
  // Furrows, trees and the shaded right side are kept inside the rock's outline, so no clump
  // sticks out against the sky.
  return geser(
    x,
    400,
    berkabut(d, warna) + diDalam(d, alur + hutan + pulas(bulat(0.9 * r, -0.3 * h, 0.6 * r, h), '#5A5A8A', 0.14)),
  );
}

/**
 * The nearer, warmer row is lower and set between others of another spacing. Its i + 9 gives it
 * furrows and trees that don't repeat those of the first row.
 */
const kapur = lukisan(
  W,
  400,
  ulang(8, (i) => karst(186 * i, 130, Math.round(antara(290, 385, i, 1)), '#A9B8CA', i)),
  ulang(6, (i) => karst(100 + 220 * i, 150, Math.round(antara(200, 310, i, 2)), '#C9B08C', i + 9)),
);

/**
 * The foot is at 92, while the sea, drawn afterwards, begins at 90 and covers the last 2, so no
 * gap opens at the waterline.
 */
const pulau = (x: number, r: number, h: number, warna: string) =>
  geser(x, 92, pulas(`M${-r} 0Q${-0.4 * r} ${-1.6 * h} 0 ${-0.8 * h}Q${0.4 * r} ${-h} ${r} 0Z`, warna));
const layar = (x: number, y: number) =>
  geser(x, y, pulas('M-20 0H22L14 7H-13Z', '#5A5A7A') + pulas('M2 -2V-38L20 -2ZM-1 -2V-30L-16 -2Z', '#fff'));

/**
 * Waves get longer and thicker towards the viewer: the last of 90 lies at about y 312 with a
 * stroke of 2.8, the first at 98 with 1.
 */
const laut = lukisan(
  W,
  330,
  pulau(260, 190, 76, '#8FB8C4') + pulau(400, 110, 40, '#78AEAA') + pulau(1020, 130, 46, '#84B4B4'),
  pulas(persegi(0, 90, W, 240), gradasi(0, '#2A86C8', '#1FA4D4', '#2CC8D0')),
  ulang(90, (i) =>
    gores(`M${b(antara(0, W, i, 1))} ${b(98 + 2.4 * i)}h${b(10 + 0.5 * i * sebar(i, 2))}`, '#fff', 1 + i / 50, 0.5),
  ),
  geser(
    720,
    96,
    pulas('M-60 -10H66L56 2H-54ZM-52 -10V-30H-36V-10Z', '#66789A') +
      ulang(5, (i) => petak(-30 + 17 * i, -20, 15, 10, i % 2 ? '#D08A7A' : '#E0C47A')),
  ),
  layar(560, 130) + layar(1150, 122),
  rona(tanam(TUMBUHAN.kelapa, 1000, 70, 0.09) + tanam(TUMBUHAN.kelapa, 1040, 72, 0.07), '#78AEAA', 0.8),
);

export const LATAR: Readonly<Record<string, Lukisan>> = { gunung, kota, kapur, laut };
