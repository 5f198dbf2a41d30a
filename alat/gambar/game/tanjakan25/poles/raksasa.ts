// The giants of the street parade, and what flies.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, gores, persegi, pulas, ulang } from '../../../kuas';
import { kutub, tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS } from '../gaya';
import { ban, helm, jendela, kepala } from '../kendaraan/suku';
import {
  type Bagian,
  balok,
  bola,
  cap,
  cat,
  deret,
  kaca,
  kapsul,
  letakkan,
  lonjong,
  lukisan,
  type Model,
  padat,
  petak,
  pindah,
  profil,
  selubung,
  sepasang,
  silinder,
  type V3,
} from '../proyektor';
import { bintang, cerah, kuasCm, mataBesar, palang, tiang } from './corak';

/**
 * Renamed because padat from the projector is also used here: isi, tempel and batang paint flat
 * shapes as text, whereas padat makes the solid parts of a model.
 */
const { padat: isi, keping: tempel, batang } = kuasCm;

/**
 * A row of beads handed to isi in one call. The parameter t runs from 0 to 1 with both ends
 * included, so with 6 beads it steps by 0.2. The count must be at least 2, since a single bead
 * would divide zero by zero and lose its place.
 */
const bulu = (jumlah: number, di: (t: number) => Titik, jari: number, bahan: Bahan = BAHAN.putih) =>
  isi(
    deret(jumlah, (i) => bulat(...di(i / (jumlah - 1)), jari)),
    bahan,
    { bulat: jari * 0.4 },
  );

/**
 * Painted flat round the origin with y growing downwards, and from back to front, because later
 * pieces cover earlier ones.
 */
function kepalaSinga(): string {
  // One side of the face, with s as -1 or 1. Only x is multiplied by s; the brow needs no
  // mirroring because its arc from 200 to 340 degrees is symmetric about 270, which points
  // straight up.
  const belah = (s: number) =>
    tempel(bulat(s * 56, -22, 46), BAHAN.hijau[1]) +
    mataBesar(s * 56, -20, 36, 9) +
    bulu(6, (t) => kutub(200 + t * 140, 52, [s * 56, -22]), 15, BAHAN.emas) +
    isi(bulat(s * 118, 34, 20), BAHAN.jingga);
  // The mane's 17 beads stop at 339 degrees and not 360, which leaves a last gap of 21 degrees
  // like the others and no doubled bead. The first and last teeth are 32 high, since i % 5 is 0
  // for both, and the rest 22. They start at y 54, and the lip of beads painted after them reaches
  // about y 60 at its middle, so their upper ends are covered.
  return (
    bulu(17, (t) => kutub(t * 339, 138), 36) +
    isi(tabung([0, -100, 26], [6, -146, 18], [22, -174, 6]), BAHAN.emas) +
    isi('M0 -122C90 -122 132 -60 134 10C136 90 70 128 0 128S-136 90 -134 10C-132 -60 -90 -122 0 -122Z', BAHAN.merah, {
      bulat: 24,
      corak: gores('M-40 -122q10 26 -4 40M40 -122q-10 26 4 40', BAHAN.emas[1], 10),
    }) +
    isi(bulat(0, -88, 19), BAHAN.baja) +
    tempel('M-98 52Q0 30 98 52Q84 132 0 134Q-84 132 -98 52Z', '#5A0E1E') +
    isi('M-44 124Q-40 88 0 90Q40 88 44 124Q0 146 -44 124Z', BAHAN.jambon) +
    ulang(6, (i) => tempel(persegi(i * 25 - 74, 54, 23, i % 5 ? 22 : 32, 8), '#FFFFFF')) +
    bulu(9, (t) => [(t - 0.5) * 200, 146 - (t - 0.5) ** 2 * 220], 19) +
    bulu(9, (t) => [(t - 0.5) * 196, 46 + Math.abs(t - 0.5) * 12], 14) +
    belah(-1) +
    belah(1) +
    isi([bulat(0, 18, 24, 20), bulat(-22, 24, 14), bulat(22, 24, 14)], BAHAN.emas)
  );
}

/** The lion dance: two dancers under a scaled cloth, the head turned to the viewers. */
export function barongsai(): Model {
  // Centres of the five bodies under the cloth, from tail to neck: u goes from -2.3 to 1.3 and the
  // height ends at 3.05. The extra brackets are needed because deret flattens what it gets by one
  // level; without them the triples would fall apart into loose numbers.
  const punggung = deret(5, (i): V3[] => [[-2.3 + i * 0.9, 0, 2.35 + [0.15, 0.2, 0.05, 0.3, 0.7][i]]]);
  // A leg from hip to shoe. The caller gives the front and hind leg of one side opposite strides,
  // 0.3 and -0.5 for s = 1 and -0.7 and 0.5 for s = -1, which makes the walk.
  const kaki = (u: number, s: number, langkah: number): Bagian[] => {
    // The knee lies halfway along the stride plus 0.25 forwards, so it bends ahead even when the
    // foot goes back. For u = -2 and langkah = 0.3 the knee is at -1.6 and the heel at -1.7.
    const [v, lutut, tumit] = [s * 0.62, u + langkah * 0.5 + 0.25, u + langkah];
    // The segments share the knee and heel positions, so the leg stays joined for any stride. The
    // shoe sits 0.2 ahead of the heel, with its toe towards the front of the model.
    return [
      padat(kapsul([u, v, 1.55], [lutut, v, 1], 0.4, 0.36), BAHAN.merah),
      padat(lonjong([lutut, v, 0.88], [0.44, 0.44, 0.14]), BAHAN.putih),
      padat(kapsul([lutut, v, 0.62], [tumit, v, 0.42], 0.28), BAHAN.emas),
      padat(lonjong([tumit + 0.2, v, 0.2], [0.55, 0.36, 0.22]), BAHAN.putih),
    ];
  };
  // The ten scales form five columns of two: i >> 1 picks the column and i % 2 the row, which is
  // shifted by 0.4 to interlock. Scale 3 lands at -1.15 along and 2.98 up. Each column also climbs
  // 0.1 to follow the rising back, as the tufts and plates along the spine do with their own
  // slopes.
  return {
    bagian: [
      ...sepasang((s) => [...kaki(-2, s, s * 0.5 - 0.2), ...kaki(1.4, s, -s * 0.5)]),
      padat(
        selubung(...punggung.map(([u, v, z]) => lonjong([u, v, z], [0.85, 1.05, 0.9]))),
        BAHAN.merah,
        deret(10, (i) =>
          cap(
            'sisi',
            [-2.4 + (i >> 1) * 0.85 + (i % 2) * 0.4, 2.4 + (i % 2) * 0.48 + (i >> 1) * 0.1],
            gores('M-34 -10Q0 36 34 -10', BAHAN.emas[1], 15) + gores('M-34 -21Q0 25 34 -21', '#FFFFFF', 6),
          ),
        ),
      ),
      ...deret(10, (i) =>
        padat(bola([-2.6 + i * 0.46, 1.08, 1.85 + i * 0.045 + Math.sin(i * 1.3) * 0.08], 0.27), BAHAN.putih),
      ),
      ...deret(6, (i) =>
        padat(
          silinder([-2.3 + i * 0.6, 0, 3.4 + i * 0.09], [-2.5 + i * 0.6, 0, 3.95 + i * 0.09], 0.27, 0.04),
          i % 2 ? BAHAN.hijau : BAHAN.emas,
        ),
      ),
      lukisan([-3.4, 0.1, 3.2], 0.7, bulu(6, (t) => kutub(t * 300, 32), 27) + isi(bulat(0, 0, 28), BAHAN.emas)),
      // Brought towards the viewer, so that the cloth does not cover it.
      lukisan([0.3, 2, 5.7], 1.9, taruh(kepalaSinga(), { putar: 8 })),
    ],
    titik: {
      bemperBelakang: [-3.5, 0, 0],
      bemperDepan: [3.5, 0, 0],
      tanah: [0, 0, 0],
      kontak: [3.5, 0, 2],
      kepala: [1.8, 0.5, 4.2],
      ekor: [-3.4, 0, 3.2],
    },
  };
}

/**
 * The order hides the joints: the hair covers the lower ends of the flower stems, the face covers
 * the inner part of the ears, and the crown covers the straight upper edge of the face.
 */
function kepalaOndel(): string {
  // One flower on its stem; the index decides angle, length and colour, so the fan below depends
  // on being called with 0 to 12.
  const kembang = (i: number) => {
    // Thirteen flowers from 195 to 345 degrees, symmetric about 270. Changing their number calls
    // for a new step, or the fan leans to one side.
    const sudut = 195 + i * 12.5;
    // Long and short stems alternate so that neighbouring flowers do not collide. Flower 6 is a
    // long one, straight up at (0, -232).
    const [x, y] = kutub(sudut, i % 2 ? 178 : 222, [0, -10]);
    // The leaf is widest at 82 percent of the way out and ends in the flower, which is painted
    // last and hides its tip.
    return (
      batang(`M0 -10L${x} ${y}`, BAHAN.emas, 5, 0.6) +
      pulas(tabung([x * 0.62, y * 0.62, 3], [x * 0.82, y * 0.82, 13], [x, y, 4]), cerah(i)[1]) +
      isi(bulat(x, y, 17), cerah(i), { bulat: 6 })
    );
  };
  // Eye, brow and moustache of one side only, with x above zero. The return below paints this once
  // as it is and once mirrored, so anything on the middle line, such as nose and mouth, must stay
  // out or it would be painted twice.
  const belah =
    mataBesar(42, 42, 27, -4) +
    pulas(tabung([12, 16, 7], [44, 0, 11], [82, -8, 4]), '#1E1A28') +
    pulas(tabung([4, 98, 9], [42, 102, 14], [76, 92, 9], [88, 70, 3]), '#1E1A28');
  // The mouth becomes two rows of four teeth by one level stroke and three upright ones. Even
  // stones of the crown are large and green, odd ones small and blue, and they drop 6 for each
  // step from the middle.
  return (
    ulang(13, kembang) +
    isi(bulat(0, 34, 126, 124), BAHAN.karet, { bulat: 20 }) +
    [-1, 1]
      .map((s) => isi(bulat(s * 108, 62, 20, 30), BAHAN.merah) + isi(bulat(s * 112, 104, 15), BAHAN.emas))
      .join('') +
    isi('M-100 -30H100V70Q96 172 0 174Q-96 172 -100 70Z', BAHAN.merah, { bulat: 22 }) +
    tempel('M-54 112H54Q44 152 0 152T-54 112Z', '#FFFFFF') +
    gores('M-46 131H46M-24 114v32M0 114v37M24 114v32', GARIS, 3.5) +
    belah +
    taruh(belah, { cermin: true }) +
    isi('M-9 46H9L24 82Q0 98 -24 82Z', BAHAN.merah, { bulat: 8, garis: 0.7 }) +
    isi(
      'M-112 -4L-122 -78L-84 -56L-60 -102L-30 -66L0 -122L30 -66L60 -102L84 -56L122 -78L112 -4Q0 -34 -112 -4Z',
      BAHAN.emas,
      { bulat: 12 },
    ) +
    ulang(5, (i) =>
      tempel(bulat((i - 2) * 42, -46 + Math.abs(i - 2) * 6, i % 2 ? 9 : 13), i % 2 ? BAHAN.langit[1] : BAHAN.hijau[1]),
    )
  );
}

/** The giant puppet with its crown of palm flowers, arms out to push. */
export function ondelOndel(): Model {
  // Gives the anchor points for the hands, inside the hand solids drawn below. The arms carry
  // their own numbers, so moving a hand means changing both places.
  const tangan = (s: number): V3 => [1.85, s * 1.9, 4.3];
  // Colour follows the parity of i. The side of the skirt passes i + 1, so it starts on the other
  // colour than the front.
  const tumpal = (i: number) =>
    pulas('M-30 40L0 -50L30 40Z', i % 2 ? BAHAN.emas[1] : BAHAN.merah[1]) +
    pulas(bulat(0, -85, 11) + bulat(0, -150, 16), '#FFF8E0');
  // Skirt, belt and body are stacked with shared heights, 3.3 and 3.8, so changing one end opens a
  // gap unless its neighbour follows. The bumper points at 1.835 match the skirt's lower radius of
  // 1.83. The feet are staggered, at 0.5 and 1.3, as in a step.
  return {
    bagian: [
      ...sepasang((s) => padat(lonjong([0.9 + s * 0.4, s * 0.6, 0.22], [0.65, 0.36, 0.26]), BAHAN.karet)),
      padat(
        silinder([0, 0, 0.55], [0, 0, 3.3], 1.83, 1.35, 0.12),
        BAHAN.ungu,
        deret(4, (i) => [
          cap('depan', [(i - 1.5) * 0.66, 1.15], tumpal(i)),
          cap('sisi', [(i - 1.5) * 0.66, 1.15], tumpal(i + 1)),
        ]),
      ),
      padat(silinder([0, 0, 3.3], [0, 0, 3.8], 1.42, 1.42, 0.12), BAHAN.daun),
      padat(
        selubung(silinder([0, 0, 3.8], [0, 0, 4], 1.33), lonjong([0, 0, 5.9], [1.15, 1.65, 0.85])),
        BAHAN.merah,
        cat(
          'depan',
          [
            [-1.25, 6.3],
            [-0.6, 6.55],
            [1.3, 4.3],
            [0.95, 3.8],
          ],
          BAHAN.emas[1],
        ),
        cat(
          'sisi',
          [
            [1.1, 4.5],
            [1.1, 3.8],
            [-0.9, 3.8],
            [-0.9, 4.15],
          ],
          BAHAN.emas[1],
        ),
      ),
      ...sepasang((s) => [
        padat(kapsul([0, s * 1.85, 5.85], [0.3, s * 2.15, 4.6], 0.5, 0.44), BAHAN.merah),
        padat(kapsul([0.45, s * 2.15, 4.5], [1.25, s * 2, 4.3], 0.43), BAHAN.merah),
        padat(silinder([1.4, s * 1.98, 4.3], [1.6, s * 1.95, 4.3], 0.47), BAHAN.emas),
        padat(lonjong([2, s * 1.9, 4.4], [0.36, 0.44, 0.54]), BAHAN.kulit),
      ]),
      lukisan([0.3, 0.3, 8.95], 2.95, taruh(kepalaOndel(), { skala: 1.18 })),
    ],
    titik: {
      bemperBelakang: [-1.835, 0, 0],
      bemperDepan: [1.835, 0, 0],
      tanah: [0, 0, 0],
      tanganJauh: tangan(-1),
      tanganDekat: tangan(1),
      kepala: [0, 0, 8],
      mahkota: [0, 0, 11],
    },
  };
}

/** Its origin is the hook. */
export function heli(): Model {
  // Shared by the blades, which turn about it, and by the anchor list, so that both stay on the
  // same axis.
  const rotor: V3 = [0, 0, 4.55];
  // The hook is drawn flat and is added only after the body has been lifted.
  const kait = batang('M0 -34V-12C26 -8 24 26 0 26Q-18 26 -20 8', BAHAN.emas, 11);
  // Built in its own frame, with the belly at 2.85 - 1.05 = 1.8, where kaitTali sits. The blades
  // start 0.25 from the axis and are turned to 62, 152, 242 and 332 degrees, so that none lies
  // along the fuselage.
  const badan: Model = {
    bagian: [
      padat(
        selubung(lonjong([0.5, 0, 2.85], [1.75, 1.05, 1.05]), bola([-1, 0, 3.05], 0.75)),
        BAHAN.jingga,
        cat('sisi', petak([-1.8, 2.3], [2.4, 2.62]), BAHAN.kuning[0]),
        jendela([
          [0.55, 2.75],
          [0.55, 3.65],
          [1.4, 3.55],
          [2.1, 2.75],
        ]),
        kaca('sisi', petak([-0.6, 0.3], [2.78, 3.55], 0.2)),
      ),
      kepala([1.05, 1.05, 3.1], { topi: helm(BAHAN.putih) }),
      padat(
        kapsul([-1.85, 0, 3.15], [-4.1, 0, 3.5], 0.4, 0.17),
        BAHAN.jingga,
        deret(2, (i) => cat('sisi', petak([-3.4 + i * 0.6, -3.12 + i * 0.6], [2.8, 3.9]), '#FFFFFF')),
      ),
      padat(
        profil(
          [
            [-3.9, 3.6],
            [-4.35, 3],
            [-4.75, 4.5],
            [-4.4, 4.5],
          ],
          0.07,
        ),
        BAHAN.merah,
      ),
      ...sepasang((s) => palang([-4.9, 0.2, 3.8 - s * 0.5], [-3.9, 0.2, 3.8 + s * 0.5], 0.06, BAHAN.baja)),
      padat(kapsul([-0.7, 0, 4.05], [0.3, 0, 4.05], 0.34), BAHAN.kuning),
      ...deret(4, (i) =>
        pindah(
          [
            padat(
              balok([0.25, 3.1], 0.17, [0, 0.06], 0.03),
              BAHAN.baja,
              cat('atas', petak([2.6, 3.1], 0.2), BAHAN.merah[1]),
            ),
          ],
          { belok: i * 90 + 62, di: rotor },
        ),
      ),
      padat(bola([0, 0, 4.6], 0.24), BAHAN.besi),
      ...sepasang((s) => [
        palang([-1.1, s, 1.4], [1.7, s, 1.4], 0.1, BAHAN.merah),
        palang([1.75, s, 1.42], [2.05, s, 1.62], 0.1, BAHAN.merah),
        ...[-0.4, 1].map((u) => palang([u, s * 0.98, 1.55], [u, s * 0.75, 2], 0.06, BAHAN.besi)),
      ]),
    ],
    titik: { ekor: [-4.4, 0, 3.6], hidung: [2.25, 0, 2.85], rotor, kaitTali: [0, 0, 1.8] },
  };
  // Lifts parts and anchor points together to make room for the rope; kaitTali goes from 1.8 to
  // 2.7.
  const { bagian, titik } = letakkan(badan, { di: [0, 0, 0.9] });
  // Rope and hook are added after the lift, in the frame whose origin is the hook. The rope's
  // upper end, 2.7, must equal the lifted kaitTali, or it would hang loose from the belly.
  return {
    bagian: [...bagian, tiang(0, 0, [0.6, 2.7], 0.035, BAHAN.besi), lukisan([0, 0, 0.26], 0.42, kait)],
    titik: { ...titik, kaitBawah: [0, 0, 0] },
  };
}

/** A single-engined tug; its origin is the tow hook under its tail. */
export function pesawatPenarik(): Model {
  // A cross-section of the wing at distance v from the middle. Math.abs makes both sides alike: at
  // 4.4 the section is raised to 0.358 and its half length shrinks to 0.942, so the wing rises and
  // tapers outwards.
  const iris = (v: number) => lonjong([5.2, v, 0.05 + Math.abs(v) * 0.07], [1.25 - Math.abs(v) * 0.07, 0.45, 0.17]);
  // The aircraft lies ahead of the origin, with its nose at 8.9. Each wing is the hull of two
  // sections, at 1.35 and 4.4. As the origin is not on the ground, the wheels are lowered by 1.55
  // to come under legs that end at -0.9.
  return {
    bagian: [
      padat(
        selubung(lonjong([5.6, 0, 0.55], [2.7, 1, 1.05]), bola([0.5, 0, 0.7], 0.34)),
        BAHAN.merah,
        cat(
          'sisi',
          [
            [0.6, 0.55],
            [8.2, 0.75],
            [8.2, 0.42],
            [0.6, 0.45],
          ],
          '#FFFFFF',
        ),
        cap('sisi', [2.9, 0.72], bintang(42, '#FFD23F')),
      ),
      padat(lonjong([5.1, 0, 1.7], [0.8, 0.55, 0.2]), BAHAN.karet),
      kepala([5, 0, 2.15], { topi: helm(BAHAN.kayu) }),
      padat(lonjong([5.85, 0, 1.9], [0.14, 0.5, 0.42]), BAHAN.langit),
      padat(
        selubung(lonjong([1.2, 0, 1.15], [0.9, 0.1, 0.1]), lonjong([0.5, 0, 2.3], [0.5, 0.09, 0.45])),
        BAHAN.kuning,
      ),
      ...sepasang((s) => [
        padat(
          selubung(iris(s * 1.35), iris(s * 4.4)),
          BAHAN.kuning,
          cat('atas', petak([3.8, 6.6], [s * 3.9, s * 5]), BAHAN.merah[1]),
          cap('atas', [5.2, s * 2.8], pulas(bulat(0, 0, 58), '#FFFFFF') + bintang(46, BAHAN.hijau[1])),
        ),
        padat(
          selubung(lonjong([0.9, s * 0.45, 0.7], [0.7, 0.08, 0.09]), lonjong([0.6, s * 1.6, 0.75], [0.45, 0.35, 0.07])),
          BAHAN.kuning,
        ),
        palang([6, s * 1.1, -0.2], [6.2, s * 1.3, -0.9], 0.07, BAHAN.besi),
        ...pindah([ban(6.2, [s * 1.3 - 0.12, s * 1.3 + 0.12], 0.36)], { di: [0, 0, -1.55] }),
      ]),
      ...deret(3, (i) => {
        // The polar pair is used across the fuselage, as sideways and upward offsets. Blade 0, at
        // 20 degrees, gives about 1.17 and 0.43, which puts its tip 0.98 high.
        const [v, z] = kutub(i * 120 + 20, 1.25);
        // A small ball at the hub and a thin disc at the tip span one blade. Both sit at 8.36,
        // just beyond the fuselage's end at 8.3 and behind the spinner that starts at 8.42.
        return padat(
          selubung(bola([8.36, 0, 0.55], 0.07), lonjong([8.36, v, 0.55 + z], [0.04, 0.25, 0.25])),
          BAHAN.besi,
        );
      }),
      padat(silinder([8.42, 0, 0.55], [8.9, 0, 0.55], 0.3, 0.06), BAHAN.kuning),
      palang([0, 0, 0], [0.4, 0, 0.35], 0.07, BAHAN.emas),
    ],
    titik: { ekor: [0.5, 0, 2.7], hidung: [8.9, 0, 0.55], kaitBelakang: [0, 0, 0], taliUjung: [-0.6, 0, -0.4] },
  };
}
