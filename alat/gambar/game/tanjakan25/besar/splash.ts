// The pictures of the four big gifts' cards, composed from their models.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { PERAN_25 } from '../../../../../sv-game/shared/tanjakan/kanvas-25d';
import { SPLASH } from '../../../../../sv-game/tanjakan/kanvas/seni/kotak';
import { utuh } from '../../../atlas/bingkai';
import { gradasi } from '../../../cat';
import { bulat, diDalam, gores, kilau, pulas, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { NOT } from '../aksi/properti';
import { HANYUT } from '../aksi/udara';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { horeg, tanki } from '../kendaraan/berat';
import { pesawat } from '../kendaraan/ringan';
import { ambilTitik, letakkan, pindah } from '../proyektor';
import { GARIS_BESAR, kepul, lesat, pentaskan } from './panggung';

const kuas = kuasUntuk(0.36);

/** Arcs of sound that spread from a point towards an angle. */
const gema = (pusat: Titik, arah: number, jari: readonly number[], warna: readonly string[]) =>
  jari
    .map((r, i) => {
      // The ends lie 30 degrees to either side of `arah`, so the arc covers 60 degrees and the
      // large-arc flag stays 0.
      const d = `M${kutub(arah - 30, r, pusat).join(' ')}A${r} ${r} 0 0 1 ${kutub(arah + 30, r, pusat).join(' ')}`;
      // The dark stroke of 17 under a coloured one of 10 leaves a 3.5 px outline on both sides.
      // Colours repeat when there are more radii than colours: with two colours, the third arc
      // takes the first again.
      return gores(d, GARIS, 17) + gores(d, warna[i % warna.length], 10);
    })
    .join('');

/**
 * Adds the file name, pivot and base point that the four cards share. `kunci` is a plain string,
 * so the compiler doesn't check it against the table; a key without an entry in `SPLASH` would
 * throw at the destructuring.
 */
function splash(kunci: string, titik: Record<string, Titik>, gambar: () => string) {
  const {
    kotakIsi: [x0, , x1, y1],
    hadap,
  } = SPLASH[kunci];
  // The pivot is a lower corner of the content box: the left one when the picture faces `kanan`,
  // otherwise the right one. `titik` is spread last, so a caller's own `dasarTengah` would win.
  // Keys ending in 4 get the smaller `k`, so `maju4` has 0.5556 and `maju5` 0.6667.
  return utuh(`splash/${kunci}.webp`, {
    kunci: `splash.${kunci}`,
    size: [720, 720],
    pivot: [hadap === 'kanan' ? x0 : x1, y1],
    titik: { dasarTengah: [(x0 + x1) / 2, y1], ...titik },
    gambar,
    ciri: { k: kunci.endsWith('4') ? 0.5556 : 0.6667, grup: 'splash' },
  });
}

function maju4() {
  // `pindah` moves bare parts and drops the model's named points, which is enough here because the
  // horn's position comes from the table and not from the truck.
  const truk = pentaskan(
    pindah(tanki(PERAN_25.roket.stikerSisi).bagian, { angguk: 13, guling: -6, belok: 104 }),
    [84, 184, 672, 680],
  );
  const klakson = SPLASH.maju4.fokus;
  // Streaks and dust come before the truck and stay behind it; the sound arcs and the glint come
  // after and lie on top.
  return splash(
    'maju4',
    { klakson, klakson2: [klakson[0] + 40, klakson[1] - 20] },
    () =>
      lesat([300, 186], [440, 256], 8, '#FFFFFF') +
      lesat([40, 560], [270, 672], 10, BAHAN.hijau[1]) +
      lesat([40, 616], [150, 672], 7, '#FFFFFF') +
      kepul([
        [84, 440, 42],
        [134, 494, 52],
        [208, 534, 46],
        [276, 566, 34],
        [326, 592, 22],
        [66, 500, 24],
      ]) +
      truk.gambar() +
      gema([590, 340], -50, [40, 68, 96], [BAHAN.kuning[1], '#FFFFFF']) +
      kilau(500, 222, 26, '#FFF3A0'),
  );
}

function maju5() {
  // `letakkan` rather than `pindah`, because the named points must turn with the plane: `kaitEkor`
  // is read from the result.
  const terbang = letakkan(pesawat(), { guling: 14, angguk: 12, belok: 38 });
  const panggung = pentaskan(terbang.bagian, [110, 302, 684, 672]);
  // The rope starts at the tail hook's pixel, so it follows a change of pose or box. Its lower end
  // is fixed at (66, 610), just above the start of the golden hook at (66, 612); those two have to
  // be moved together.
  const [x, y] = panggung.di(ambilTitik(terbang, 'kaitEkor')[0]);
  return splash(
    'maju5',
    { tali: SPLASH.maju5.fokus },
    () =>
      kepul(
        [
          [170, 644, 32],
          [220, 634, 44],
          [276, 648, 30],
          [132, 656, 20],
        ],
        '#FFFFFF',
        '#C4E4F8',
      ) +
      kepul(
        [
          [560, 652, 26],
          [604, 640, 36],
          [650, 654, 24],
        ],
        '#FFFFFF',
        '#C4E4F8',
      ) +
      lesat([40, 392], [250, 352], 8, BAHAN.merah[1]) +
      lesat([40, 414], [230, 376], 8, '#FFFFFF') +
      kuas.batang(`M${x} ${y}Q62 ${y + 4} 66 610`, BAHAN.karung, 8) +
      kuas.batang('M66 612v18c-26 10 -20 44 4 42q16 -2 16 -18', BAHAN.emas, 10) +
      panggung.gambar() +
      kilau(650, 334, 28, '#FFF3A0'),
  );
}

function mundur4() {
  const truk = pentaskan(
    pindah(horeg().bagian, { balik: true, guling: -4, angguk: -4, belok: 10 }),
    [84, 50, 660, 680],
  );
  // One colour for each of the three radii given to `gema`, from the smallest arc outwards.
  const warna = [BAHAN.jambon[1], BAHAN.toska[1], BAHAN.kuning[1]];
  const speaker = SPLASH.mundur4.fokus;
  return splash(
    'mundur4',
    { speaker, speaker2: [270, 250] },
    () =>
      gema([270, 240], 190, [110, 160, 214], warna) +
      kepul(
        [
          [640, 560, 38],
          [586, 600, 44],
          [520, 626, 34],
          [468, 648, 22],
        ],
        '#F4E6FF',
        '#BFA0E6',
      ) +
      truk.gambar() +
      taruh(NOT[0](), { x: 170, y: 86, skala: 2, putar: -14 }) +
      taruh(NOT[1](), { x: 634, y: 88, skala: 1.9, putar: 14 }) +
      taruh(NOT[1](), { x: 82, y: 430, skala: 1.6, putar: -18 }) +
      kilau(660, 440, 22, '#FFF3A0'),
  );
}

/** A wave that curls over from the picture's lower right corner. */
function mundur5() {
  // The first curves, from (76, 730) to (226, 372), are repeated in the dark stroke below that
  // shades the wave's inner edge. That stroke is clipped to the water, so about half its width of
  // 70 shows. Reshape both strings alike.
  const air =
    'M76 730C70 640 190 650 290 600C400 540 420 400 350 340C300 300 240 330 226 372C130 300 190 110 370 86C560 60 700 220 730 380V730Z';
  // Each current starts at y = 730, below the picture's edge at 720, so that its end is out of
  // sight.
  const arus = [
    'M130 730C240 670 470 640 480 420C484 290 380 220 290 260',
    'M330 730C470 690 580 580 570 400C560 250 450 160 330 180',
    'M540 730C630 660 670 540 654 400C640 290 580 200 500 150',
  ];
  // The places of the floating things are used twice, as points of the frame and to draw them, so
  // moving one here keeps the two in step.
  const [sandal, kursi, ember]: Titik[] = [
    [320, 622],
    [545, 420],
    [460, 570],
  ];
  // Spread into `kepul` as its light and dark colour, in that order. `as const` makes it a pair,
  // which TypeScript needs to accept the spread for two separate parameters.
  const buih = ['#FFFFFF', '#B4DFF6'] as const;
  // Water first, then foam, then the floating things, so foam never hides them. The six loose
  // drops take x and y from two parallel lists and shrink by 1.6 each: radius 17 at (96, 262) for
  // the first, 9 at (116, 470) for the last. More drops need longer lists.
  return splash(
    'mundur5',
    { sandal, kursi, ember },
    () =>
      gores(air, GARIS, 2 * GARIS_BESAR) +
      pulas(air, gradasi(20, '#62C8FA', '#3092E4', '#1E56A8')) +
      diDalam(
        air,
        gores('M76 730C70 640 190 650 290 600C400 540 420 400 350 340C300 300 240 330 226 372', '#1E60B8', 70, 0.6) +
          arus.map((d) => gores(d, '#7FD6F8', 30, 0.4) + gores(d, '#E4F8FF', 7, 0.8)).join(''),
      ) +
      kepul(
        [
          [226, 356, 30],
          [180, 306, 42],
          [172, 240, 46],
          [210, 174, 52],
          [276, 126, 56],
          [356, 98, 56],
          [436, 100, 46],
          [504, 122, 36],
          [556, 152, 26],
          [594, 184, 16],
          [250, 226, 36],
          [314, 176, 36],
        ],
        ...buih,
      ) +
      kepul(
        [
          [112, 690, 38],
          [150, 650, 34],
          [196, 690, 44],
          [268, 706, 34],
          [330, 716, 24],
        ],
        ...buih,
      ) +
      ulang(6, (i) =>
        kepul([[[96, 128, 160, 104, 204, 116][i], [262, 372, 420, 168, 452, 470][i], 17 - i * 1.6]], ...buih),
      ) +
      taruh(HANYUT.sandal(), { x: sandal[0], y: sandal[1], skala: 2 }) +
      taruh(HANYUT.kursi(), { x: kursi[0], y: kursi[1], skala: 2.5 }) +
      taruh(HANYUT.ember(), { x: ember[0], y: ember[1], skala: 2.1 }) +
      gores(bulat(620, 590, 14) + bulat(590, 640, 9) + bulat(644, 540, 7), '#E4F8FF', 4),
  );
}

/**
 * The four functions run when the module loads, so staging and points are worked out on import.
 */
export const LEMBAR_SPLASH = [maju4(), maju5(), mundur4(), mundur5()];
