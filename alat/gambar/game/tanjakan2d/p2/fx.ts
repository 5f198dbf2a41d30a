// The small effect strips. Smoke and spray loop; the others play once.
import { gradasiBulat, kabur } from '../../../cat';
import { bulat, gores, kilau, pulas, segi, ulang } from '../../../kuas';
import { kutub, pendar } from '../../../kuas-padat';
import { b, taruh } from '../../../lapis';
import { BIRU, campur, gelap, HIJAU, KUNING, MERAH, noktah, PUTIH, petak, sebar, terang } from '../gaya';
import { strip } from '../manifes';

/**
 * Fast at first, then slowing: t = 0.5 already gives 0.875.
 */
export const mekar = (t: number) => 1 - (1 - t) ** 3;
/** Fully there until `dari`, gone at 1. */
const pudar = (t: number, dari: number) => b(Math.min(1, (1 - t) / (1 - dari)));
export const gumpal = (x: number, y: number, r: number, warna: string, pekat = 1) =>
  pulas(bulat(x, y, r), gradasiBulat(0.35, 0.3, 0.75, terang(warna, 0.3), warna, gelap(warna, 0.25)), pekat);

const BARA = ['#FFF6B0', '#FFC928', '#FF7A1F', '#C23A22', '#54444E', '#463C4A'];
function warnaBara(t: number) {
  // The cap at 0.999 keeps the next colour's index inside the list: it gives 4.995, so entries 4
  // and 5. A t of 0.5 gives 2.5, halfway between entries 2 and 3.
  const letak = Math.min(0.999, Math.max(0, t)) * (BARA.length - 1);
  return campur(BARA[Math.floor(letak)], BARA[Math.floor(letak) + 1], letak % 1);
}

/**
 * Draws one moment t of a blast of about radius r. `lapis` should stay at 4 or below, since layer
 * k has 11 - 3k puffs: 11, 8, 5, 2.
 */
export function ledakan(t: number, r: number, lapis: number): string {
  const e = 0.3 + 0.7 * mekar(t);
  const kilat =
    t < 0.3
      ? pulas(
          segi(
            Array.from({ length: 22 }, (_, i) =>
              kutub((i * 360) / 22, r * (0.6 + 1.3 * t) * (i % 2 ? 0.4 : 0.7 + 0.3 * sebar(i, 1))),
            ),
          ),
          '#FFE86A',
        )
      : '';
  // Later layers lie on top, closer to the centre, and lag in colour by 0.2 each, so the core
  // stays hot longest.
  const awan = ulang(lapis, (k) =>
    ulang(11 - 3 * k, (i) => {
      // No `sebar` call takes t, because a puff must keep its offsets from frame to frame.
      const [x, y] = kutub(
        (i * 360) / (11 - 3 * k) + 30 * sebar(i, k),
        e * r * 0.56 * (1 - k / lapis) * (0.8 + 0.3 * sebar(i, k + 4)),
      );
      return gumpal(
        x,
        y - 0.1 * r * t,
        e * r * (0.2 + 0.1 * sebar(i, k + 8)) * (1 - 0.5 * t ** 3),
        warnaBara(1.05 * t + 0.3 - 0.2 * k),
      );
    }),
  );
  // Steps of 137.5 degrees, the golden angle, spread the sparks without visible rows.
  const percik = ulang(6 * lapis, (i) =>
    noktah(...kutub(i * 137.5, r * mekar(t) * (0.7 + 0.25 * sebar(i, 2))), 4.5 * (1 - t), '#FFD84A'),
  );
  return taruh(kilat + awan + percik, { pekat: pudar(t, 0.6) });
}

/**
 * `strip` passes i / n, so t never reaches 1. A looping strip must therefore draw the same at 0
 * and 1, while the others fade out towards 1.
 */
export const FX = {
  'gelombang-kejut': strip(12, 192, 192, (t) => {
    const r = 20 + 66 * mekar(t);
    return taruh(
      taruh(gores(bulat(0, 0, r - 5), '#FFB84A', 18 * (1 - t), 0.7), { saring: kabur(3) }) +
        gores(bulat(0, 0, r), '#fff', 1 + 7 * (1 - t)) +
        gores(bulat(0, 0, 0.66 * r), '#FFE9B0', 3 * (1 - t)),
      { pekat: pudar(t, 0.3) },
    );
  }),
  'debu-ban': strip(12, 160, 128, (t) =>
    taruh(
      ulang(9, (i) =>
        gumpal(
          (88 * sebar(i, 1) - 50) * (0.3 + 0.7 * mekar(t)),
          26 - 52 * sebar(i, 2) * mekar(t),
          (15 + 11 * sebar(i, 3)) * (0.5 + 0.6 * mekar(t)),
          '#D9BC90',
        ),
      ),
      { pekat: pudar(t, 0.2), saring: kabur(b(0.6 + 2 * t)) },
    ),
  ),
  ledakan: strip(12, 224, 224, (t) => ledakan(t, 110, 3)),
  'ledakan-b': strip(
    14,
    256,
    256,
    (t) => gores(bulat(0, 0, 40 + 82 * mekar(t)), '#FFF0C0', 9 * (1 - t), 1 - t) + ledakan(t, 126, 4),
  ),
  'kilau-bintang': strip(12, 128, 128, (t) => {
    // Starts at about 0.31, peaks at t = 4/9 and falls to nothing at 1.
    const nyala = Math.sin(Math.PI * (0.1 + 0.9 * t));
    return (
      pendar(0, 0, 56 * nyala, '#FFD84A', 0.8) +
      taruh(kilau(0, 0, b(58 * nyala)), { putar: 50 * t }) +
      ulang(6, (i) => kilau(...kutub(i * 60 + 20, 48 * mekar(t)), b(14 * nyala), '#FFE88A'))
    );
  }),
  konfeti: strip(16, 256, 256, (t) =>
    taruh(
      ulang(70, (i) => {
        // The square root spreads the pieces evenly over the disc instead of crowding its middle.
        const [x, y] = kutub(i * 137.5, (10 + 104 * mekar(t)) * Math.sqrt(sebar(i, 1)));
        // The changing height looks like tumbling and never drops below 1.5. The t * t term makes
        // the pieces fall faster and faster.
        return taruh(
          petak(
            -5,
            -3,
            10,
            1.5 + 5 * Math.abs(Math.cos(i + 9 * t)),
            [MERAH, KUNING, HIJAU, BIRU, PUTIH, '#FF8AD8'][i % 6],
          ),
          { x, y: 0.75 * y - 30 + 64 * t * t, putar: i * 47 + 300 * t },
        );
      }),
      { pekat: pudar(t, 0.7) },
    ),
  ),
  'asap-hitam': strip(16, 160, 192, (t) =>
    taruh(
      ulang(12, (i) => {
        // Puffs share one path but start a twelfth apart, and the remainder sends a finished one
        // back to the start.
        const u = (t + i / 12) % 1;
        // Opacity is 0 at both ends of u, which hides that jump.
        return gumpal(
          (64 * sebar(i, 1) - 32) * u,
          78 - 126 * u,
          11 + 31 * u,
          '#3A3642',
          Math.min(1, 8 * u, pudar(u, 0.45)),
        );
      }),
      { saring: kabur(1.4, 0.1) },
    ),
  ),
  'cipratan-air': strip(
    8,
    200,
    200,
    (t) =>
      ulang(7, (i) => {
        // The sine makes one full turn over the strip, so the loop closes. The middle jet is
        // tallest, with a base of 150 against 78 at the edges.
        const tinggi = (150 - 24 * Math.abs(i - 3)) * (0.8 + 0.2 * Math.sin(2 * Math.PI * (t + sebar(i, 1))));
        return taruh(
          pulas(
            `M-20 0Q-4 ${b(-0.6 * tinggi)} -10 ${b(-tinggi)}a11 11 0 1 1 20 0Q6 ${b(-0.6 * tinggi)} 20 0Z`,
            i % 2 ? '#A8DCEC' : '#74B8D0',
            0.9,
          ),
          { y: 84, putar: (i - 3) * 15 },
        );
      }) +
      ulang(26, (i) => {
        const u = (t + sebar(i, 2)) % 1;
        // The height term peaks at u = 2/3, so drops rise and then fall. They fade after 0.7,
        // before they wrap, and the foam painted afterwards covers where they start.
        return noktah(
          (180 * sebar(i, 3) - 90) * u,
          70 - (330 + 130 * sebar(i, 4)) * u * (1 - 0.75 * u),
          7 - 4 * u,
          '#EAFAFF',
          pudar(u, 0.7),
        );
      }) +
      ulang(8, (i) => gumpal(-56 + i * 16, 80, 13 + 4 * Math.sin(2 * Math.PI * t + 2 * i), '#EAFAFF')),
  ),
};

/** Those that add their light to what lies under them. They are stored on black, which takes a fraction of the bytes. */
export const FX_CAHAYA: readonly string[] = ['gelombang-kejut', 'kilau-bintang'];
