// The middle layers of the zones that have no shops, and the oil-palm estate.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { mulus, pendar, rona } from '../../../kuas-padat';
import { b, taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  campur,
  gelap,
  KAYU,
  KUNING,
  type Lukisan,
  lukisan,
  MERAH,
  PUTIH,
  pejal,
  petak,
  sudut,
  terang,
  tongkat,
} from '../gaya';
import { rodaDi } from '../kendaraan/suku';
import { antara, batu, benda, gumpalan, nyala, tanam } from './dasar';
import { punggung } from './latar';
import { SAWIT, TUMBUHAN } from './tumbuhan';

/**
 * Width shared by the four zone pictures. It also bounds the scattered sparks and stones and sets
 * the length of the ridges.
 */
const W = 1200;
const { pohonHangus, pohonApi, pohonMiring, mahoni, kelapa, kelapaPantai, pisang, semak } = TUMBUHAN;

/** A hut on stilts. */
const saung = (dinding: string) =>
  benda(
    160,
    150,
    tongkat('M-44 0V-90M44 0V-90M0 0V-30', KAYU, 7),
    balok(-48, -92, 96, 60, dinding, 3, petak(-34, -78, 26, 46, ARANG) + petak(8, -78, 26, 22, ARANG)),
    balok(-58, -36, 116, 8, KAYU, 3),
    pejal(
      sudut('-78 -84, -30 -146, 30 -146, 78 -84'),
      '#D8B056',
      5,
      gores(
        ulang(9, (i) => `M${6 * i - 24} -146L${17 * i - 68} -84`),
        '#A9822F',
        2,
      ),
    ),
  );

/**
 * Layers run from back to front: glows, distant trees, flames, nearer trees, ground, sparks. The
 * strong tint pushes the distant row into the haze; every third tree in it, starting with the
 * first, is a mahogany that still has its leaves.
 */
const kebakaran = lukisan(
  W,
  420,
  ulang(5, (i) => pendar(200 + 200 * i, 300, 200, '#FF6A1A', 0.7, 200)),
  rona(
    ulang(12, (i) => tanam(i % 3 ? pohonHangus : mahoni, 50 + 100 * i, 400, antara(0.45, 0.68, i, 1), i % 2 > 0)),
    '#7A3E2A',
    0.85,
  ),
  ulang(15, (i) => nyala(40 + 80 * i, 404, 130, antara(90, 220, i, 2), i * 0.31)),
  ulang(7, (i) =>
    tanam([pohonHangus, pohonApi, pohonMiring][i % 3], 100 + 166 * i, 412, antara(0.55, 0.76, i, 3), i % 2 > 0),
  ),
  pulas(punggung(W, 400, 9, 3, 420), gradasi(0, '#2E2024', '#4A3A2A')),
  ulang(70, (i) => pulas(bulat(antara(0, W, i, 4), antara(60, 410, i, 5), antara(1, 2.6, i, 6)), '#FFC040')),
);

/** A hill of paddies from its top down, each lower one wider. */
function teras(x: number, puncak: number, r: number, benih: number): string {
  // Terraces are 18 apart but counted with 19, so a hill ends above 270: a peak at 90 gives 9
  // terraces, the lowest centred at 234. A peak within about 9 of 270 gives none.
  const tingkat = Math.round((270 - puncak) / 19);
  return ulang(tingkat, (k) => {
    // Counts down from the lowest terrace to the peak, so the wide ones are painted first and the
    // narrower ones land on top.
    const i = tingkat - 1 - k;
    // For r 330 and 9 terraces, rx grows from 66 at the peak to about 359 at the foot, slightly
    // more than r, and ry from 13 to 30.6.
    const [rx, ry, y] = [(r * (i + 1.8)) / tingkat, 13 + 2.2 * i, puncak + 18 * i];
    const cx = x + 40 * Math.sin(0.7 * i + benih);
    // Fourteen points round an ellipse, with the vertical radius varied by up to 22% so that the
    // edge looks hand-dug. The argument lowers the whole outline without changing its shape.
    const garis = (turun: number) =>
      mulus(
        Array.from({ length: 14 }, (_, j): Titik => {
          const sudut = (j * Math.PI) / 7;
          return [
            cx + rx * Math.cos(sudut),
            y + turun + ry * Math.sin(sudut) * (1 + 0.22 * Math.sin(2.3 * j + 0.5 * i + benih)),
          ];
        }),
      );
    const muka = garis(0);
    // benih also shifts the colours, so it has to be a whole number of zero or more; otherwise the
    // index misses the list.
    const warna = ['#9ADC54', '#A8E0F0', '#7CCC4A', '#EAD85A', '#B4E468'][(i + benih) % 5];
    // Tufts fill columns of five, 10 apart, from the centre line down to y + ry. A count of rx
    // gives rx/5 columns and so covers the full width of 2rx. The corners stick out, which is why
    // the tufts are clipped to the face below.
    const rumpun = ulang(
      Math.round(rx),
      (j) => `M${b(cx - rx + 10 * Math.floor(j / 5) + 5 * (j % 2))} ${b(y + (ry * (j % 5)) / 4)}v-3`,
    );
    // The bank is the same outline 9 lower and is painted first, so just a strip of it shows
    // beneath the face.
    return (
      pulas(garis(9), gradasi(90, '#4E9A3E', '#357A3A')) +
      pulas(muka, warna) +
      diDalam(muka, gores(rumpun, '#4C9E3A', 1.6, 0.6)) +
      gores(muka, '#62AE42', 2.5)
    );
  });
}

/**
 * The pale hill at the back goes first, then the two near ones. The hut and trees are placed by
 * hand close to the peaks at 90 and 140, so they must move along with their hills.
 */
const sawah = lukisan(
  W,
  300,
  rona(teras(600, 130, 300, 2), '#CFE8E0', 0.3),
  teras(250, 90, 330, 0) + teras(950, 140, 300, 3),
  tanam(kelapa, 296, 96, 0.14) +
    tanam(saung('#D9B878'), 240, 94, 0.42) +
    tanam(pisang, 925, 142, 0.2) +
    tanam(kelapa, 975, 146, 0.2, true),
  pulas(punggung(W, 290, 3, 2, 300), '#86C866'),
);

/**
 * The load comes last: four stones from x -58 to 20, along the top edge of the bed.
 */
const truk = benda(
  170,
  110,
  pejal(
    sudut('-84 -96, 40 -96, 62 -108, 30 -44, -66 -44'),
    KUNING,
    5,
    gores('M-50 -92v44M-20 -92v44M10 -92v44', gelap(KUNING), 4),
  ),
  balok(-64, -46, 140, 18, ARANG),
  balok(40, -88, 38, 50, KUNING, 5, petak(50, -82, 24, 20, '#4C86BE')),
  rodaDi(-38, 0, 24, { velg: KUNING, kasar: true }),
  rodaDi(50, 0, 24, { velg: KUNING, kasar: true }),
  ulang(4, (i) => batu(-58 + 26 * i, -95, 17, '#EDE6D2')),
);
const keruk = benda(
  240,
  130,
  tongkat('M10 -50L70 -118L118 -64', '#F08A1E', 13),
  pejal('M108 -70L132 -64Q134 -30 98 -36Z', BESI, 3),
  balok(-52, -54, 84, 32, '#F08A1E'),
  balok(-10, -84, 40, 44, '#F08A1E', 6, petak(-2, -78, 26, 22, '#4C86BE')),
  balok(-54, -22, 100, 22, ARANG, 11),
);

/** A face of lime, cut back in benches. */
const jenjang = (x: number, r: number, tingkat: number) =>
  ulang(tingkat, (k) => {
    // Here the highest bench has the largest i and is painted first, with the lower, wider ones in
    // front of it.
    const i = tingkat - 1 - k;
    // Each bench is 58 narrower per side and 62 higher than the one below. With r 270 and 4
    // benches the top has half width 96 at y 82. r must exceed 58 * (tingkat - 1), or the top one
    // loses its width.
    const [lebar, y] = [r - 58 * i, 330 - 62 * (i + 1)];
    // Marks stand about 24 apart, so lebar / 12 of them cover the full width of twice lebar.
    const pahat = ulang(Math.round(lebar / 12), (j) =>
      petak(
        x - lebar + 24 * j + antara(0, 12, j, i),
        y + antara(6, 26, j, i, 1),
        antara(3, 14, j, i, 2),
        60,
        '#7A6E62',
        0.16,
      ),
    );
    // A face reaches 66 down while benches are 62 apart; the overlap of 4 keeps gaps from opening
    // between them.
    return pejal(
      sudut(`${x - lebar - 14} ${y + 66}, ${x - lebar} ${y} 6, ${x + lebar} ${y} 6, ${x + lebar + 14} ${y + 66}`),
      campur('#C9A872', '#F6ECD2', i / tingkat),
      7,
      pahat + petak(0, y + 40, W, 5, '#C09A6A', 0.4) + petak(0, y, W, 6, '#fff', 0.6),
    );
  });

/**
 * Shrub and diggers stand on bench heights worked out in jenjang: 82 for the top left, 268 for the
 * bottom left, 144 for the top right. The stones rise 17 for every 28 across, close to the slope
 * of the belt, and ride about 5 above its line.
 */
const tambang = lukisan(
  W,
  330,
  jenjang(290, 270, 4) + jenjang(1010, 170, 3),
  tanam(semak, 250, 84, 0.3) + tanam(keruk, 490, 268, 0.55, true) + tanam(keruk, 1000, 144, 0.5),
  tongkat('M610 330V280M680 330V236M750 330V194M610 330L680 236L750 330', BESI, 5) +
    tongkat('M570 304L776 178', '#C9563A', 11),
  pejal('M690 332Q750 270 790 226Q830 270 890 332Z', '#F2ECDC', 12),
  ulang(7, (i) => batu(586 + 28 * i, 289 - 17 * i, 8, PUTIH)),
  tanam(truk, 250, 330, 0.8) + tanam(truk, 1050, 330, 0.7, true),
  ulang(14, (i) => batu(antara(30, W - 30, i, 7), 330, antara(9, 22, i, 8), '#D2C8B0')),
);

/**
 * The hull is painted last and covers the foot of the mast. The given colour marks both the hull
 * and the stripes of the sail.
 */
const jukung = (warna: string) =>
  benda(
    160,
    130,
    tongkat('M0 -16V-120', KAYU, 4),
    pejal('M-40 -34L20 -128Q56 -84 62 -40Z', PUTIH, 3, gores('M-20 -64L60 -56M0 -96L50 -84', warna, 11)),
    pejal('M-78 -36Q-50 -20 0 -20T80 -42Q66 0 30 0H-36Q-66 -2 -78 -36Z', warna, 4, gores('M-70 -16H70', PUTIH, 4)),
  );

/**
 * A plain drawing whose origin is the shore end. The nine posts end higher and higher, from y -14
 * to -38, so the far end seems to stand further out.
 */
const dermaga =
  ulang(9, (i) => tongkat(`M${30 + 46 * i} ${-14 - 3 * i}V-98`, '#7A5030', 7)) +
  gores('M30 -94H398', '#C8A870', 3) +
  balok(0, -76, 410, 11, KAYU, 3) +
  tanam(saung('#5AC0C8'), 370, -44, 0.8);

/**
 * Rocks go first so that the tower rises out of them. Red bands are 35 high at every 70, which
 * leaves white ones of equal height.
 */
const mercusuar =
  ulang(5, (i) => batu(28 * i - 58, -16, 36 + 14 * (i % 2), '#8A8898')) +
  pejal(
    sudut('-30 -54, -18 -280, 18 -280, 30 -54'),
    PUTIH,
    6,
    ulang(3, (i) => petak(-40, 70 * i - 254, 80, 35, MERAH)),
  ) +
  balok(-16, -314, 32, 32, '#FFE98A', 3) +
  balok(-28, -286, 56, 9, ARANG, 3) +
  pejal('M-24 -312L0 -338L24 -312Z', MERAH, 3);

// The lighthouse stands in the middle, as far as can be from its mirror images.
const pantai = lukisan(
  W,
  380,
  tanam(jukung(MERAH), 900, 250, 0.6) + tanam(jukung(BIRU), 360, 300, 0.85, true),
  pulas(punggung(W, 340, 7, 4, 380), '#fff', 0.85) +
    pulas(punggung(W, 350, 6, 4, 380), gradasi(0, '#D2BC8A', '#EBD9AE', '#E6D4AA')),
  geser(690, 380, dermaga) + geser(600, 380, mercusuar),
  tanam(kelapaPantai, 60, 376, 0.56) + tanam(saung('#F2A65A'), 200, 376, 0.9) + tanam(kelapa, 480, 378, 0.42, true),
);

export const ZONA: Readonly<Record<string, Lukisan>> = { kebakaran, sawah, tambang, pantai };

/** The drawing and its neighbours on both sides, so that the tile meets itself. */
const berulang = (lebar: number, isi: string) => ulang(3, (i) => taruh(isi, { x: (i - 1) * lebar }));

/**
 * The period given to berulang must equal the width of the tile, or the edges no longer meet. A
 * palm at x 50 hangs over the left edge, and its copy at 950 fills in the same part at the right.
 * The spacing fits as well: 9 x 100, 4 x 225 and 20 x 45 all make 900. The tint weakens from the
 * far row to the near one.
 */
export const KEBUN_SAWIT: Readonly<Record<string, Lukisan>> = {
  tengah: lukisan(
    900,
    520,
    berulang(
      900,
      rona(
        ulang(9, (i) => tanam(SAWIT, 50 + 100 * i, 514, antara(0.26, 0.33, i, 1), i % 2 > 0)),
        '#9CC8B4',
        0.5,
      ),
    ),
    berulang(
      900,
      rona(
        ulang(4, (i) => tanam(SAWIT, 110 + 225 * i, 518, antara(0.46, 0.62, i, 2), i % 2 > 0)),
        '#9CC8B4',
        0.16,
      ),
    ),
    berulang(
      900,
      pulas(
        ulang(20, (i) => gumpalan(45 * i, 516, 34, antara(14, 24, i, 3), i)),
        '#4F9848',
      ),
    ),
  ),
  tanah: lukisan(
    640,
    190,
    pulas(persegi(0, 0, 640, 190), gradasi(0, ['#CE824A', 0], ['#A85A32', 0.35], ['#B5673A', 0.8], ['#B5673A', 1, 0])),
    berulang(
      640,
      ulang(7, (i) =>
        gores(
          `M${92 * i} 4q${b(antara(-20, 20, i, 1))} 30 6 52t-8 ${b(antara(20, 50, i, 2))}M${92 * i + 2} 34q18 8 26 30`,
          '#7A4226',
          2.5,
          0.6,
        ),
      ) +
        ulang(26, (i) =>
          batu(antara(0, 640, i, 3), antara(30, 160, i, 4), antara(4, 11, i, 5), terang('#A8704A', 0.08 * (i % 4))),
        ),
    ),
  ),
};
