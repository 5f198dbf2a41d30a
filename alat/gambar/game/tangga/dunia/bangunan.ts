// Buildings of the islands. Each stands on the origin.
import { b, type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, bidang, gores, persegi, pulas, ulang } from '../gaya';
import { susunanBata } from './cadas';
import { permata, pilin, setangkup, tumpal, ukel } from './ragam';

/**
 * A `Bahan` runs from light through middle to dark, and code here picks shades by that index.
 */
const IJUK: Bahan = ['#8A6670', '#5A3E52', '#3A2640'];
const JERAMI: Bahan = ['#F5D58A', '#D0A052', '#96682E'];
const BATA_CANDI: Bahan = ['#F5AC80', '#D47A54', '#96483A'];
const CAHAYA = '#FFE9A0';

/** A pagoda of thatched roofs. */
export function meru(tumpang: number, letak: Letak): string {
  // Each roof is narrower than the one below and 14 higher. With three tiers the half widths are
  // 30, 23.3 and 16.7 at y -26, -40 and -54. Later roofs are painted over earlier ones, so each
  // gold neck, 6 deep, hides the flat ridge 11 above the roof beneath it.
  const atap = ulang(tumpang, (i) => {
    const r = 30 - (i * 20) / tumpang;
    const d = `M${b(-r)} 0Q${b(-r * 0.5)} -4 ${b(-r * 0.3)} -11H${b(r * 0.3)}Q${b(r * 0.5)} -4 ${b(r)} 0Q0 4 ${b(-r)} 0Z`;
    const leher = pulas(persegi(-r * 0.35, 0, r * 0.7, 6), BAHAN.emas[1]);
    return taruh(leher + bidang(d, IJUK, { garis: 0, bayang: 2 }), { y: -26 - i * 14 });
  });
  const bilik =
    bidang(persegi(-15, -26, 30, 22), BAHAN.bata, { garis: 0 }) +
    pulas(persegi(-4, -20, 8, 14, 2), CAHAYA) +
    bidang(persegi(-22, -7, 44, 8, 1), BAHAN.batu, { garis: 0, bayang: 2 });
  // The finial's foot meets the top ridge for every count: with three tiers the last roof stands
  // at -54 and ends 11 higher, at -65, which is also -23 - 42.
  return taruh(bilik + atap + pulas(`M-3 ${-23 - tumpang * 14}l3 -11l3 11Z`, BAHAN.emas[1]), letak);
}

/** A longhouse with horned gables and lit windows. */
export function rumahGadang(letak: Letak): string {
  // `r` is the half width at the horn tips, which rise to `y - h`; the eaves lie at `y + 8` with a
  // half width of `r - 15`, so `r` must stay above 15. The widest roof is painted first, and the
  // narrower ones in front of it carry higher tips: -61, -71, -79.
  const gonjong = (r: number, y: number, h: number) =>
    bidang(
      `M${-r} ${y - h}Q0 ${y + h * 0.3} ${r} ${y - h}Q${r - 5} ${y - 8} ${r - 15} ${y + 8}H${15 - r}Q${5 - r} ${y - 8} ${-r} ${y - h}Z`,
      IJUK,
      { garis: 0, bayang: 2.5 },
    ) + setangkup(gores(`M${r} ${y - h}l1.5 -7`, BAHAN.emas[1], 1.6));
  const corak =
    ulang(5, (i) => pulas(persegi(-31 + i * 14, -23, 6, 9, 1), CAHAYA)) + tumpal(-42, -8, 84, 12, -4, BAHAN.emas[1]);
  // The posts reach 9 up while the wall ends at -7, so the wall, painted later, hides their tops.
  const tiang = ulang(6, (i) => gores(`M${-32 + i * 13} 0v-9`, BAHAN.kayu[2], 3));
  const dinding = bidang('M-42 -30H42L37 -7H-37Z', ['#E8845A', '#B8483A', '#7E2C30'], { garis: 0, corak });
  return taruh(tiang + dinding + gonjong(58, -35, 26) + gonjong(40, -39, 32) + gonjong(22, -44, 35), letak);
}

/** A rice barn on stilts, under a bonnet of thatch. */
export function lumbung(letak: Letak): string {
  // The straw lines run the full 48 across, wider than the roof is higher up, and depend on
  // `bidang` keeping `corak` inside the outline.
  const serat = ulang(4, (i) => gores(`M-24 ${-20 - i * 8}q24 5 48 0`, JERAMI[2], 1, 0.6));
  return taruh(
    gores('M-12 0v-14M12 0v-14M-15 -6h30', BAHAN.kayu[2], 3) +
      bidang('M-25 -12Q-18 -18 -17 -32Q-14 -50 0 -54Q14 -50 17 -32Q18 -18 25 -12Z', JERAMI, {
        garis: 0,
        corak: serat,
      }) +
      pulas('M-11 -13Q-12 -40 0 -44Q12 -40 11 -13Z', BAHAN.kayu[1]) +
      pulas(persegi(-4, -30, 8, 11, 1), BAHAN.kayu[2]),
    letak,
  );
}

/** A bell-shaped stupa on two terraces. */
export function stupa(letak: Letak): string {
  const lubang = ulang(10, (i) => pulas(`M${(i % 5) * 7 - 14} ${i < 5 ? -24 : -32}l2 3l-2 3l-2 -3Z`, BAHAN.batu[2]));
  const rata = { garis: 0, bayang: 2.5 };
  // Painted from the spire down, so each part covers the foot of the one above: the spire ends at
  // -44 behind a block that starts at -48, and the bell at -13 behind a terrace that starts at
  // -14.
  return taruh(
    bidang('M-4 -44L-1.5 -68H1.5L4 -44Z', BAHAN.batu, rata) +
      bidang(persegi(-8, -48, 16, 8), BAHAN.batu, rata) +
      bidang('M-23 -13Q-18 -18 -18 -27Q-17 -42 0 -42Q17 -42 18 -27Q18 -18 23 -13Z', BAHAN.batu, {
        ...rata,
        corak: lubang,
      }) +
      bidang(persegi(-27, -14, 54, 7, 3), BAHAN.batu, rata) +
      bidang(persegi(-34, -7, 68, 8, 1), BAHAN.batu, rata),
    letak,
  );
}

/** The right half of a split temple gate: sheer on its inner side, stepped and carved on the outer. */
export function candiBentar(letak: Letak): string {
  // Each row is width, top and height, from the summit down. A step must reach at least the top of
  // the next: 134 - 14 = 120. The sixth overlaps the last by 2. Keep this order, since each
  // cornice covers the foot of the step above.
  const tingkat = [
    [10, 134, 14],
    [20, 120, 16],
    [31, 104, 18],
    [42, 86, 20],
    [54, 66, 24],
    [62, 42, 32],
    [74, 12, 12],
  ];
  const susun = tingkat.map(([w, atas, h]) => {
    const corak = susunanBata(0, -atas, w, h, BATA_CANDI, 5) + pulas(persegi(0, -atas, w, 8), BATA_CANDI[2], 0.5);
    return (
      bidang(persegi(0, -atas, w, h), BATA_CANDI, { garis: 1.6, corak }) +
      ukel({ x: w - 1, y: -atas, skala: 0.62, putar: 14 }, BAHAN.batu, 2) +
      bidang(persegi(0, -atas - 1, w + 5, 5, 1.5), BAHAN.batu, {
        garis: 1.2,
        bayang: 1.4,
        corak: tumpal(0, 1 - atas, w, Math.round(w / 5), 3, BAHAN.batu[2]),
      })
    );
  });
  const ukiran = ulang(12, (i) => gores(pilin(4.5, -8 - i * 10.5, 3.2, i % 2 ? 1 : -1), BAHAN.batu[2], 0.9));
  // Laid over the left edge of all the steps, this strip makes the inner side one sheer face from
  // 0 to -156, higher than the top step at -134.
  const lisDalam = bidang('M0 0V-156Q9 -146 9 -134V0Z', BAHAN.batu, { garis: 1.6, bayang: 1.5, corak: ukiran });
  return taruh(susun.join('') + lisDalam + permata(34, -25, 5, BAHAN.naik, 1.1), letak);
}
