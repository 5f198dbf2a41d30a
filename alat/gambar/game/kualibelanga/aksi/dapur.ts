// Things from the kitchen that several pictures show.
import { gradasi } from '../../../cat';
import { type Bahan, bulat, gores, persegi, pulas, ulang } from '../../../kuas';
import { BAHAN, type Kuas, kutub, mulus, type Ruas, sapuan, tabung } from '../../lomba/gaya';

const KERUPUK: Bahan = ['#FFFFFF', '#FFF0CC', '#DDB070'];
const BAKSO: Bahan = ['#EBCDB4', '#BC9478', '#85593F'];

/** A slotted spatula, 305 high, standing on the end of its handle. */
export function sutil({ padat, batang, keping }: Kuas): string {
  const celah = ulang(3, (i) => pulas(persegi(i * 19 - 23, -284, 8, 48, 4), '#4A5068'));
  const daun = 'M-10 -200Q-36 -212 -38 -236L-40 -294Q0 -306 40 -294L38 -236Q36 -212 10 -200Z';
  return (
    batang('M0 -100V-208', BAHAN.baja, 13) +
    padat(daun, BAHAN.baja, { corak: celah + gores('M-40 -250L10 -310M-40 -230L30 -312', '#fff', 6, 0.5) }) +
    padat(tabung([0, -112, 12], [0, -60, 13], [0, -8, 15]), BAHAN.kayu, {
      corak: gores('M4 -100q-6 40 1 76', BAHAN.kayu[2], 2, 0.6),
    }) +
    padat(persegi(-14, -128, 28, 18, 4), BAHAN.biru, { bulat: 4, garis: 0.7 }) +
    keping(bulat(0, -12, 3), BAHAN.baja[1])
  );
}

/** A gold rice ladle, 120 high, standing on the end of its handle; the middle of its bowl is 77 up. */
export const centong = ({ padat }: Kuas) =>
  padat([tabung([0, 4, 7.5], [0, -28, 5], [0, -56, 8]), bulat(0, -77, 22, 24)], BAHAN.emas, { bulat: 5 }) +
  pulas(bulat(1, -77, 15, 17), gradasi(25, BAHAN.emas[2], BAHAN.emas[0])) +
  sapuan([-17, -72], [-15, -87], [-5, -96], 4, '#fff');

/** The white cracker of curled dough, 75 in radius. */
export function kerupukKeriting({ padat }: Kuas): string {
  const ikal = (jumlah: number, jauh: number, jari: number) =>
    Array.from({ length: jumlah }, (_, i) => kutub((i * 360) / jumlah + jauh, jauh)).map(([x, y]) => bulat(x, y, jari));
  const [luar, dalam] = [ikal(12, 54, 15), ikal(7, 26, 14)];
  const adonan = [...luar, ...dalam, bulat(0, 0, 9)]
    .map((d) => gores(d, '#CF9A56', 13) + gores(d, '#FFF8E4', 8.5))
    .join('');
  return padat([bulat(0, 0, 58), ...ikal(12, 54, 21)], KERUPUK, {
    bulat: 8,
    corak: pulas(bulat(0, 0, 70), '#E3B673') + adonan,
  });
}

/** The onion cracker with its coloured edge, 72 in radius. */
export function kerupukBawang({ padat }: Kuas): string {
  const tepi = mulus(Array.from({ length: 16 }, (_, i) => kutub(i * 22.5, i % 2 ? 63 : 71 + (i % 3))));
  const pori = ulang(22, (i) => {
    const [x, y] = kutub(i * 137.5, 10 * Math.sqrt(i + 0.5));
    return pulas(bulat(x, y, 2.5 + (i % 3)), KERUPUK[2], 0.7) + pulas(bulat(x + 1, y + 2, 2 + (i % 3)), '#fff', 0.8);
  });
  const corak = gores(tepi, BAHAN.jambon[1], 24) + pori + sapuan([-34, 26], [4, 12], [40, -24], 9, KERUPUK[2], 0.5);
  return padat(tepi, KERUPUK, { bulat: 10, corak });
}

/** A chili along a spine from its tip to its shoulder, with the stalk beyond. */
export function cabai({ padat }: Kuas, buah: Ruas[], tangkai: Ruas[]): string {
  const [x, y, jari] = buah[buah.length - 1];
  const [pangkalX, pangkalY] = tangkai[0];
  const kelopak = [-0.85, 0, 0.85].map((sisi) =>
    tabung([pangkalX, pangkalY, jari * 0.5], [x + sisi * jari, y + sisi * jari * 0.4 - jari * 0.15, 3]),
  );
  const kilap = tabung(
    ...buah.slice(1).map(([px, py, r], i): Ruas => [px - r * 0.45, py - r * 0.2, i % 2 ? r * 0.2 : r * 0.08]),
  );
  return (
    padat(tabung(...buah), BAHAN.merah, { bulat: jari * 0.45, corak: pulas(kilap, '#fff', 0.8) }) +
    padat([tabung(...tangkai), ...kelopak], BAHAN.daun, { bulat: 5, garis: 0.85 })
  );
}

export const bakso = ({ padat }: Kuas, x: number, y: number, jari: number) =>
  padat(bulat(x, y, jari), BAKSO, {
    bulat: jari * 0.35,
    garis: 0.7,
    corak: ulang(5, (i) => pulas(bulat(...kutub(i * 83, jari * (0.25 + i * 0.1), [x, y]), jari * 0.08), BAKSO[2])),
  });

/** The white bowl with the red rooster, 60 wide, standing on the origin. */
export const mangkokAyam = ({ padat }: Kuas) =>
  padat('M-30 -28H30Q28 -8 12 -4V0H-12V-4Q-28 -8 -30 -28Z', BAHAN.putih, {
    bulat: 4,
    garis: 0.7,
    corak:
      pulas('M-9 -21q5 -3 6 3q5 3 9 -1q0 10 -8 10t-7 -12Z', BAHAN.merah[1]) +
      gores('M6 -18q5 -7 9 0', '#22303A', 2.6) +
      pulas(bulat(-19, -19, 3), BAHAN.daun[1]),
  });
