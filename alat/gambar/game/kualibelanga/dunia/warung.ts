// The two rows of stalls. They follow each other in turn, so both begin and end in the same palm and fence.
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh, teks } from '../../../lapis';
import { kelapa } from '../../lomba/alam';
import { BAHAN, diRuas, pendar, type Ruas, rona, tabung } from '../../lomba/gaya';
import { lampion, untaian } from '../../lomba/hiasan';
import { gambarOrang, ORANG } from '../../lomba/orang';
import { DAGANGAN, kuasLatar, X_PENJUAL } from './dagangan';
import { berulang, bohlam, type Lampu, LEBAR_LATAR, lapisDunia } from './latar';

const { padat, batang, bambu } = kuasLatar;
/**
 * The ground in the picture. Stalls, fence and banners are drawn upwards from 0 and moved down to
 * it at the end.
 */
const TANAH = 417;
/** Heights above the ground. */
const MEJA = -54;
const TERITIS = -146;
/**
 * Four stalls share the width, 360 for each.
 */
const JARAK_KIOS = LEBAR_LATAR / 4;
const MALAM = '#2E1A5C';

/**
 * The origin is the middle of the eaves, as in the other three roofs, so kios can place any of
 * them in the same way.
 */
function tenda(warna: Bahan): string {
  // A stripe widens from 20 at the top to 29 at the eaves and runs on 24 further down, over the
  // scallop below it.
  const belang = ulang(5, (i) => pulas(`M${i * 40 - 100} -56h20L${i * 58 - 116} 0v24h-29V0Z`, BAHAN.putih[1]));
  // Ten scallops of 29 fill the eaves exactly, from -145 to 145. Since the stripes are also 29
  // wide there, every other scallop is white.
  const rumbai = Array.from({ length: 10 }, (_, i) => bulat(i * 29 - 130.5, 4, 14.5, 13));
  return padat(['M-100 -56H100Q116 -22 145 0H-145Q-116 -22 -100 -56Z', ...rumbai], warna, {
    bulat: 5,
    corak: belang + gores('M-145 0H145', MALAM, 3, 0.3),
  });
}

function rumbia(): string {
  const lapis = (y: number, lebar: number) => {
    // About one tooth for each 14 units of the edge: a half width of 148 gives 21.
    const jumlah = Math.round(lebar / 7);
    // The teeth run from right to left, because the outline has just reached the right corner. The
    // last one ends at -lebar, and Z closes the slope.
    const gerigi = ulang(
      jumlah,
      (i) =>
        `L${lebar - ((i + 0.5) * 2 * lebar) / jumlah} ${y + 9 + (i % 3) * 2}L${lebar - ((i + 1) * 2 * lebar) / jumlah} ${y}`,
    );
    const serat = ulang(jumlah, (i) =>
      gores(
        `M${(i / jumlah - 0.5) * 1.6 * lebar} ${y - 22}L${(i / jumlah - 0.5) * 2 * lebar} ${y + 2}`,
        BAHAN.bambu[2],
        1.2,
        0.7,
      ),
    );
    return padat(`M${30 - lebar} ${y - 28}H${lebar - 30}L${lebar} ${y}${gerigi}Z`, BAHAN.bambu, {
      bulat: 5,
      corak: serat,
    });
  };
  // The lowest tier comes first, so the fringe of each higher one hangs over it.
  return lapis(4, 148) + lapis(-20, 122) + lapis(-44, 96);
}

/** The Javanese roof: a steep crown over a wide skirt, of clay tiles. */
function joglo(warna: Bahan): string {
  // Seven rows of 22 tiles, every other row shifted by half a tile. Tile 23 lands at x = 14 - 154
  // + 7 = -133, y = -17.
  const genteng = ulang(7 * 22, (i) =>
    gores(
      `M${(i % 22) * 14 - 154 + (Math.floor(i / 22) % 2) * 7} ${-Math.floor(i / 22) * 11 - 6}q7 8 14 0`,
      '#6E2418',
      1.4,
      0.7,
    ),
  );
  const atap = 'M-150 2Q-96 -12 -66 -32L-36 -78H36L66 -32Q96 -12 150 2Z';
  const lisplang = ulang(24, (i) => `M${i * 12 - 144} 2h12v7l-6 7l-6 -7Z`);
  return (
    padat(lisplang, warna, { bulat: 2 }) +
    padat(atap, ['#F0A070', '#C4583A', '#84301F'], { bulat: 6, corak: genteng }) +
    batang('M-48 -88Q-42 -78 -34 -78H34Q42 -78 48 -88', BAHAN.rotan, 5)
  );
}

/** The Minang roof, whose ridge rises into horns. */
function gonjong(warna: Bahan): string {
  // The ridge sags to -38 in the middle and rises to tinggi at both tips. T mirrors the first
  // curve's control point, so the two horns match.
  const atap = (lebar: number, tinggi: number) =>
    padat(
      `M${-lebar} ${-tinggi}Q${-lebar * 0.6} -38 0 -38T${lebar} ${-tinggi}Q${lebar - 6} -30 ${lebar - 16} 0H${16 - lebar}Q${6 - lebar} -30 ${-lebar} ${-tinggi}Z`,
      ['#9A8AB0', '#54466E', '#322848'],
      {
        bulat: 5,
        corak: ulang(30, (i) => gores(`M${i * 10 - 150} 0l${(i - 15) * 1.4} -110`, '#322848', 1.2, 0.6)),
      },
    );
  const ukiran = ulang(18, (i) => pulas(`M${i * 16 - 136} 1l6 6l-6 6l-6 -6Z`, BAHAN.emas[1]));
  // The narrower, higher roof goes behind the wider one, so that two pairs of horns show.
  return atap(92, 104) + atap(152, 84) + padat(persegi(-144, -1, 288, 16, 3), warna, { bulat: 3, corak: ukiran });
}

interface Kios {
  nama: string;
  atap(warna: Bahan): string;
  warna: Bahan;
  /**
   * Drawn with the counter's top as y = 0; kios lifts the result to MEJA.
   */
  dagangan(): string;
  /** Who sells, and who stands beside the stall: places in `ORANG`. */
  penjual: number;
  pembeli: number;
}

// biome-ignore format: a table
const KIOS: Record<'a' | 'b', readonly Kios[]> = {
  a: [
    { nama: 'SATE MADURA', atap: tenda, warna: BAHAN.merah, dagangan: DAGANGAN.sate, penjual: 0, pembeli: 3 },
    { nama: 'ES CENDOL', atap: rumbia, warna: BAHAN.toska, dagangan: DAGANGAN.cendol, penjual: 1, pembeli: 6 },
    { nama: 'MAINAN', atap: tenda, warna: BAHAN.ungu, dagangan: DAGANGAN.mainan, penjual: 7, pembeli: 2 },
    { nama: 'JAMU MBOK', atap: joglo, warna: BAHAN.daun, dagangan: DAGANGAN.jamu, penjual: 5, pembeli: 4 },
  ],
  b: [
    { nama: 'SOTO PADANG', atap: gonjong, warna: BAHAN.merah, dagangan: DAGANGAN.soto, penjual: 1, pembeli: 7 },
    { nama: 'JAGUNG BAKAR', atap: tenda, warna: BAHAN.toska, dagangan: DAGANGAN.jagung, penjual: 6, pembeli: 5 },
    { nama: 'DURIAN', atap: rumbia, warna: BAHAN.ungu, dagangan: DAGANGAN.buah, penjual: 4, pembeli: 0 },
    { nama: 'KERUPUK', atap: tenda, warna: BAHAN.biru, dagangan: DAGANGAN.kerupuk, penjual: 0, pembeli: 3 },
  ],
};

/**
 * Stalls stand in the middle of their quarter, at 180, 540, 900 and 1260, which leaves the
 * picture's edges to the palm and the fence.
 */
const xKios = (i: number) => (i + 0.5) * JARAK_KIOS;

/**
 * Row a only supplies the number of stalls. Both rows use this one list, so they need equally many
 * stalls. The heights are measured in the picture, not from the ground.
 */
const LAMPU = KIOS.a.flatMap((_, i) =>
  [-112, -40, 14, 112].map((x, j): Lampu => [xKios(i) + x, j % 3 ? 296 : 299, j % 3 ? 4.5 : 6]),
);

/** The back wall of plaited bamboo, in the light of the lamps. */
function bilik(): string {
  const dinding = persegi(-124, TERITIS, 248, -TERITIS);
  // Two sets of slanting lines, drawn well past the wall on both sides so that the clip leaves no
  // bare corner.
  const anyam = ulang(34, (i) => gores(`M${i * 12 - 270} 0l146 -146M${i * 12 - 124} 0l-146 -146`, '#3A1C24', 1, 0.25));
  return (
    pulas(dinding, gradasi(0, '#4A2434', '#8A4A34')) +
    diDalam(dinding, pendar(0, -92, 150, '#FFB85C', 0.85, 80) + anyam)
  );
}

function meja({ nama, warna }: Kios): string {
  const bilah = ulang(20, (i) => gores(`M${i * 13 - 124} ${MEJA}V0`, BAHAN.kayu[2], 1.4));
  const kain = `M-100 ${MEJA + 4}H100V-14Q0 -9 -100 -14Z`;
  // The night veil covers the cloth and the name, while the table top is drawn after it and keeps
  // its light.
  return (
    padat(persegi(-126, MEJA, 252, -MEJA), BAHAN.kayu, { bulat: 4, corak: bilah }) +
    padat(kain, warna, { bulat: 3, corak: gores(kain, warna[0], 6, 0.6) }) +
    teks(nama, { tinggi: 16, isi: '#FFF4DC', renggang: 1, tepi: [[1.8, warna[2]]] }, { y: MEJA + 30 }) +
    // The counter's front lies in its own shade, and must not vie with the runners before it.
    pulas(persegi(-126, MEJA, 252, -MEJA), MALAM, 0.3) +
    padat(persegi(-133, MEJA - 1, 266, 7, 3), BAHAN.kayuMuda, { bulat: 2 })
  );
}

function kios(satu: Kios, i: number): string {
  // One shirt colour for each stall in the row. The customer takes the next one, so the two people
  // at a stall never match; the fourth stall wraps to the first colour.
  const baju = [BAHAN.putih, BAHAN.toska, BAHAN.kuning, BAHAN.ungu];
  // The copy drops what this person carries elsewhere and leaves the entry in ORANG as it is.
  const penjual = gambarOrang({ ...ORANG[satu.penjual], bawaan: undefined }, i % 2 ? 'a' : 'b', baju[i]);
  const pembeli = taruh(gambarOrang(ORANG[satu.pembeli], i % 2 ? 'b' : 'a', baju[(i + 1) % 4]), {
    x: -158,
    y: -8,
    skala: 0.72,
  });
  // The order gives the depth: wall, seller, posts, goods, then the counter that hides the
  // seller's legs. The customer comes last, before the stall, and gets a light tint of night.
  return (
    bilik() +
    taruh(penjual, { x: X_PENJUAL, y: -10, skala: 0.86 }) +
    [-124, 124].map((x) => bambu([x, TERITIS], [x, 0], 7)).join('') +
    geser(0, MEJA, satu.dagangan()) +
    meja(satu) +
    geser(0, TERITIS - 2, satu.atap(satu.warna)) +
    rona(pembeli, MALAM, 0.15)
  );
}

/** A tall banner on a bamboo that bows under it. */
function umbul(warna: Bahan, kedua: Bahan): string {
  const kain = 'M22 -318Q2 -290 2 -240V-130L26 -150Q16 -190 28 -230T22 -318Z';
  const corak = ulang(4, (i) => pulas(`M-4 ${i * 48 - 290}l40 -14v24l-40 14Z`, kedua[1]));
  return padat(kain, warna, { bulat: 4, corak }) + batang('M0 0V-240Q0 -310 36 -330', BAHAN.bambu, 3.5);
}

/** A line of lanterns between two banners. */
function taliLampion(dari: number, ke: number): string {
  const tali: Ruas[] = [
    [dari + 6, -286, 0.8],
    [(dari + ke) / 2, -258, 0.8],
    [ke + 6, -286, 0.8],
  ];
  const warna = [BAHAN.merah, BAHAN.kuning, BAHAN.jambon, BAHAN.toska, BAHAN.jingga];
  // Seven lanterns at eighths of the rope, so none hangs on a banner pole. Each is placed 11 below
  // its point on the rope.
  const gantungan = ulang(7, (i) => {
    const [x, y] = diRuas(tali, (i + 1) / 8);
    return geser(
      x,
      y + 11,
      pendar(0, 0, 30, warna[i % 5][0], 0.5) + lampion(kuasLatar, i % 2 ? 8 : 10.5, warna[i % 5]).join(''),
    );
  });
  return pulas(tabung(...tali), '#C9A8B8') + gantungan;
}

/** Bushes and a bamboo fence, which close the gaps between the stalls. */
function pagar(): string {
  // 36 bushes, 40 apart, fill the 1440 exactly. Their colours repeat after two and their heights
  // after three, both of which divide 36, so the pattern runs on across the seam.
  const semak = ulang(36, (i) =>
    berulang(i * 40, 50, pulas(bulat(0, -92 - ((i * 7) % 3) * 12, 34, 30), i % 2 ? '#2C3A62' : '#33466C')),
  );
  // The same holds for the 120 pickets of 12 units: both of their patterns end evenly at the right
  // edge.
  const bilah = ulang(120, (i) =>
    pulas(`M${i * 12 + 1} 0V${-76 - (i % 2) * 6}l5 -7l5 7V0Z`, i % 3 ? '#6A4660' : '#7A5264'),
  );
  return (
    semak +
    pulas(persegi(0, -90, LEBAR_LATAR, 93), '#2A1B44') +
    bilah +
    gores(`M0 -60H${LEBAR_LATAR}M0 -26H${LEBAR_LATAR}`, '#3E2848', 4)
  );
}

function warung(baris: 'a' | 'b'): string {
  const sela = [1, 2, 3].map((i) => i * JARAK_KIOS);
  // The gaps are at 360, 720 and 1080. Row a hangs its banners at the first two and row b at the
  // last two; the gap left over gets the second palm.
  const [kiri, kanan] = baris === 'a' ? sela : sela.slice(1);
  const bendera = [BAHAN.merah, BAHAN.putih, BAHAN.kuning, BAHAN.toska, BAHAN.putih];
  // Five strings of bunting for four stalls: those at 0 and 1440 are each cut in half by an edge,
  // and the halves meet where two pictures join.
  const belakang =
    berulang(0, 130, kelapa(300, 16, '#1C4458', '#35807C')) +
    geser(baris === 'a' ? sela[2] : sela[0], 0, kelapa(272, -22, '#1C4458', '#35807C')) +
    pagar() +
    geser(kiri, 0, umbul(BAHAN.merah, BAHAN.putih)) +
    geser(kanan, 0, umbul(BAHAN.kuning, BAHAN.toska)) +
    ulang(5, (i) =>
      geser(
        i * JARAK_KIOS,
        0,
        untaian(
          kuasLatar,
          [
            [-58, -136],
            [0, -122],
            [58, -136],
          ],
          bendera,
          17,
          20,
        ),
      ),
    );
  const depan = KIOS[baris].map((satu, i) => geser(xKios(i), 0, kios(satu, i))).join('');
  const kabel = LAMPU.map(([x, y]) => gores(`M${x} ${y - 13}V${y}`, '#2E1630', 2)).join('');
  // The night tint lies on the stalls and what is behind them. Lanterns, wires and bulbs are added
  // after it and keep their full colour.
  return (
    geser(0, TANAH, rona(belakang + depan, MALAM, 0.27) + taliLampion(kiri, kanan)) + kabel + LAMPU.map(bohlam).join('')
  );
}

/**
 * Both rows have the same size, pivot and lamps, so one can take the other's place.
 */
export const LEMBAR_WARUNG = (['a', 'b'] as const).map((baris) =>
  lapisDunia(`warung-${baris}`, [LEBAR_LATAR, 420], [0, TANAH], () => warung(baris), { lampu: LAMPU }),
);
