// Roads seen a little from above, with the verge or the cut below them. Each ends in its plain ground colour.
import { gradasi } from '../../../cat';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { b, taruh } from '../../../lapis';
import {
  ARANG,
  balok,
  bola,
  campur,
  gelap,
  KUNING,
  type Lukisan,
  lukisan,
  noktah,
  PUTIH,
  pejal,
  petak,
  sebar,
  terang,
} from '../gaya';
import { antara, batu, tanam } from './dasar';
import { punggung } from './latar';
import { TUMBUHAN } from './tumbuhan';

const [W, H] = [640, 300];
/** The wheels run this far below the picture's top edge. */
const GARIS_RODA = 7;

/**
 * A road tile and what is needed to set it under the wheels and go on below it.
 */
export interface Jalan {
  gambar: Lukisan;
  /**
   * Where the wheels run, as a share of the picture's height: 7 / 300.
   */
  y: number;
  /**
   * The plain colour that the picture ends in, for the ground further down.
   */
  bawah: string;
}

/**
 * Layers lie between a full coat of `bawah` and a fade back to it. The fade starts at y 170 and is
 * opaque from 0.7 of its 130, about y 261, so nothing drawn lower than that can be seen.
 */
const jalan = (bawah: string, ...lapis: string[]): Jalan => ({
  gambar: lukisan(
    W,
    H,
    petak(0, 0, W, H, bawah),
    ...lapis,
    pulas(persegi(0, H - 130, W, 130), gradasi(0, [bawah, 0, 0], [bawah, 0.7])),
  ),
  y: GARIS_RODA / H,
  bawah,
});

const pita = (y: number, h: number, ...warna: string[]) => pulas(persegi(0, y, W, h), gradasi(0, ...warna));
/**
 * The bounds are also the seeds: `y0` scatters the grains across and `y1` in depth. Two calls with
 * the same bounds therefore put their grains in the same places, and a change of bounds moves them
 * all.
 */
const butir = (jumlah: number, y0: number, y1: number, warna: string) =>
  pulas(
    ulang(jumlah, (i) => bulat(antara(0, W, i, y0), antara(y0, y1, i, y1), antara(0.8, 2.2, i, 3), 0.9)),
    warna,
    0.5,
  );
/**
 * Stones start 20 from the sides because the drawing of a stone reaches 1.05 times its radius: the
 * largest used here, 18, needs 18.9 and so isn't cut at the tile's edge.
 */
const kerikil = (jumlah: number, y0: number, y1: number, r: number, warna: string) =>
  ulang(jumlah, (i) =>
    batu(antara(20, W - 20, i, y0), antara(y0, y1, i, y1), antara(0.4 * r, r, i, 5), terang(warna, 0.1 * (i % 3))),
  );
/**
 * Dashes are 80 long with gaps of 80. The tile begins and ends with half a gap, 40 + 40, so the
 * rhythm holds where two tiles meet. Changing `W` or the dash count breaks this.
 */
const aspal = (warna: string, marka: string) =>
  pita(0, 62, terang(warna, 0.12), warna) +
  butir(260, 2, 60, terang(warna, 0.4)) +
  ulang(4, (i) => petak(40 + 160 * i, 28, 80, 5, marka)) +
  petak(0, 55, W, 2.5, PUTIH, 0.8);
/**
 * The shape is filled down to the tile's bottom, so strata must be drawn from the top one down, or
 * an earlier one disappears.
 */
const lapisan = (y: number, warna: string, benih: number) => pulas(punggung(W, y, 6, benih, H), warna);

/**
 * The verge uses `punggung` with a base of 60, above its wavy line at 112. The outline then
 * encloses what is over the line, a green band with an uneven lower edge, and the asphalt drawn
 * next hides its straight top.
 */
const desa = jalan(
  '#7A5636',
  lapisan(90, '#96693E', 1) + lapisan(170, '#86603A', 2) + kerikil(20, 130, 210, 13, '#9A8874'),
  pulas(punggung(W, 112, 6, 9, 60), gradasi(0, '#6CBB4A', '#3F8A3C')),
  aspal('#66646E', '#F2EFE2'),
  pulas(bulat(190, 44, 34, 5) + bulat(470, 16, 26, 4), '#4A4854') + gores('M300 8l14 8l-6 8l20 12', '#4A4854', 1.5),
  pita(62, 7, '#C9A06B', '#A88050'),
  ulang(20, (i) => tanam(TUMBUHAN.rumput, 16 + 32 * i, antara(84, 106, i, 1), antara(0.22, 0.34, i, 2))),
  ulang(16, (i) => noktah(antara(10, W - 10, i, 6), antara(78, 104, i, 7), 2.6, i % 2 ? KUNING : PUTIH)),
);

/**
 * Five rows of nine stones, 80 apart, with the odd rows moved 40 left. Those need the ninth stone
 * to reach the right edge; in the even rows it starts at 641, just outside the tile. The kerb
 * comes last, over the lower edge of the asphalt and the top of the pavement.
 */
const kota = jalan(
  '#4A4A56',
  ulang(45, (i) =>
    balok(
      80 * (i % 9) - 40 * (Math.floor(i / 9) % 2) + 1,
      118 + 27 * Math.floor(i / 9),
      78,
      25,
      campur('#626270', '#7A7884', sebar(i, 1)),
      3,
    ),
  ),
  ulang(
    2,
    (i) =>
      bola(160 + 320 * i, 166, 30, '#9A98A4') +
      noktah(160 + 320 * i, 166, 22, '#221C30') +
      gores(`M${149 + 320 * i} 148v36m11 4v-44m11 4v36`, '#7A7884', 3),
  ),
  aspal('#484A56', '#FFD23F'),
  pulas(bulat(320, 44, 22, 5), '#30303C'),
  pita(76, 42, '#C9C2B8', '#B0A8A0') +
    petak(0, 92, W, 9, '#E8C23A') +
    gores(
      ulang(21, (i) => `M${32 * i} 76V117`),
      '#8A8480',
      1.2,
    ) +
    petak(0, 117, W, 5, ARANG, 0.4),
  ulang(16, (i) => balok(40 * i, 62, 40, 15, i % 2 ? PUTIH : ARANG, 2)),
);

/**
 * Four strata start at 66, 100, 134 and 168, in that order because a later one covers all below
 * its line. The two ruts get 64 tread marks, 10 apart, which fill the 640 exactly.
 */
const tambang = jalan(
  '#8A5A34',
  ['#C8955A', '#E6C088', '#B47C46', '#9C683A'].map((warna, i) => lapisan(66 + 34 * i, warna, i)).join(''),
  pita(0, 64, '#D9B47A', '#BC935C') + butir(300, 2, 62, '#E8DCC0'),
  ulang(
    2,
    (j) =>
      petak(0, 12 + 28 * j, W, 10, '#8A5A34', 0.3) +
      gores(
        ulang(64, (i) => `M${10 * i + 3} ${13 + 28 * j}l4 4l-4 4`),
        '#4A3E34',
        1.6,
        0.45,
      ),
  ),
  kerikil(44, 68, 80, 12, '#A09480') + kerikil(16, 110, 200, 18, '#8A7E70'),
);

/**
 * A ripple is three bows of 14, so 42 long. Starting at 574 at the latest, it ends at 616, before
 * the tile's edge.
 */
const riak = (jumlah: number, y0: number, y1: number) =>
  ulang(jumlah, (i) =>
    gores(`M${b(antara(6, W - 66, i, y0))} ${b(antara(y0, y1, i, y1))}q7 -5 14 0t14 0t14 0`, '#E4F4FA', 1.8, 0.55),
  );
const ikan = (x: number, y: number) =>
  geser(x, y, pejal('M-14 0Q0 -11 12 0L21 -7V7L12 0Q0 11 -14 0Z', '#A8C4CC', 2) + noktah(-7, -1, 1.4, ARANG));

/**
 * The water's outline is drawn twice, the pale one 4 higher, which leaves a thin line of foam
 * above the darker one. The water begins partly transparent, so the road's lower part shows
 * through near the surface. Ripples, fish and flotsam must follow it to be seen.
 */
const rob = jalan(
  '#35586C',
  aspal('#505A66', '#D8DEE0'),
  pulas(bulat(120, 16, 70, 7) + bulat(420, 12, 90, 6), '#9CC4D8', 0.7),
  pulas(punggung(W, 42, 7, 5, H), '#D8ECF2', 0.7) +
    pulas(punggung(W, 46, 7, 5, H), gradasi(0, ['#6CA4BC', 0, 0.8], ['#4E849E', 0.14], ['#35586C', 0.8])),
  riak(26, 56, 150) + ikan(150, 150) + ikan(186, 168) + ikan(500, 160),
  taruh(balok(-20, -6, 40, 12, '#E8584A', 6) + gores('M-8 -4L6 0L-8 4', PUTIH, 2), { x: 300, y: 84, putar: -10 }) +
    taruh(balok(-38, -5, 76, 10, '#9A7048', 2), { x: 540, y: 100, putar: 5 }),
);

/**
 * Five arms, 72 degrees apart. Adding `x` to the angle turns neighbours differently: at 90 the
 * star is turned by 18 degrees, at 240 by 24.
 */
const bintangLaut = (x: number, y: number) =>
  geser(
    x,
    y,
    ulang(5, (i) => taruh(pulas('M-4 0L0 -13L4 0Z', '#F2743A'), { putar: 72 * i + x })) + noktah(0, 0, 4, '#F2743A'),
  );
const kerang = (x: number, y: number) =>
  geser(x, y, pejal('M0 6L-10 -3Q0 -16 10 -3Z', '#FFE8E0', 2, gores('M0 6L-5 -9M0 6L5 -9', '#E0A090', 1)));

/**
 * Posts are drawn over the pier's shadow and under its boards, and the front beam closes the edge
 * over both. The beam sticks out 10 at both sides, so its rounded ends fall outside the tile.
 */
const pantai = jalan(
  '#D2B880',
  pita(60, 170, '#F2E0B0', '#DCC48C') + butir(400, 70, 220, '#B09460'),
  ulang(14, (i) => gores(`M${b(antara(4, W - 90, i, 1))} ${96 + 8 * i}q20 -7 40 0t40 0`, '#C4A870', 2, 0.6)),
  ulang(4, (i) => bintangLaut(90 + 150 * i, antara(110, 170, i, 2)) + kerang(40 + 165 * i, antara(104, 180, i, 3))),
  petak(0, 66, W, 14, '#8A6A3A', 0.3) + ulang(4, (i) => balok(72 + 160 * i, 56, 16, 44, '#7A5030', 4)),
  petak(0, 0, W, 60, '#5E3E24') +
    ulang(
      32,
      (i) =>
        petak(20 * i + 0.7, 0, 18.6, 59, campur('#BC8A54', '#D8AC74', sebar(i, 2))) +
        noktah(20 * i + 10, 51, 1.2, gelap('#BC8A54', 0.5)),
    ),
  balok(-10, 58, W + 20, 12, '#96643A', 2),
);

export const JALAN: Readonly<Record<string, Jalan>> = { desa, kota, tambang, rob, pantai };
