// The two ends of the climb: the start gate with its slit drum, and the summit island with its gong.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasiBulat, kabur } from '../../../cat';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, GARIS, gores, kilau, persegi, pulas, ulang } from '../gaya';
import { candiBentar } from './bangunan';
import { akarCadas, bintik, bongkah, CADAS, prisma } from './cadas';
import { ASAL, berdiri, keluarga, mengambang } from './keping';
import { awan } from './langit';
import { bambu, kawung, permata, pilin, rumbai, setangkup, tedung, tumpal, ukel } from './ragam';
import { bunga, DAUN_TUA, daun, hamparan, rimbun, sulur } from './tumbuhan';

/**
 * The three tones run from light to dark, and drawings below pick single ones by index.
 */
const MERAH_UKIR: Bahan = ['#F0705A', '#C0302E', '#7E1C22'];
const SISIK: Bahan = ['#8CF0C0', '#22B090', '#12706A'];
const KAMBOJA: Bahan = ['#FFE6F0', '#FF9CC4', '#D1568F'];
const LANTAI_EMAS: Bahan = ['#FFF2C0', '#F2D58A', '#C99050'];

/** Stand and gong are shown at this scale; the summit scene counts on these of their pixels. */
const SKALA_GONG = 0.66;
/**
 * Pixel positions, not drawing units: the pivot and boss in the gong's picture, the hook and
 * ground line in the stand's. They need `SKALA_GONG` before use in a drawing.
 */
const PIKSEL = { ayun: [61.3, 3.5], pencu: [53.2, 71.6], gantungY: 125.6, alasY: 273.8 };
/**
 * The boss as seen from the pivot, in drawing units: (53.2 - 61.3) * 0.66 is about -5.35 and (71.6
 * - 3.5) * 0.66 about 44.95. The gong therefore hangs slightly left of its pivot.
 */
const PENCU: Titik = [(PIKSEL.pencu[0] - PIKSEL.ayun[0]) * SKALA_GONG, (PIKSEL.pencu[1] - PIKSEL.ayun[1]) * SKALA_GONG];
/**
 * The hook above the stand's foot: (125.6 - 273.8) * 0.66 is about -97.8, just under the crossbar,
 * whose lower edge is at -99.
 */
const GANTUNGAN_GONG: Titik = [0, (PIKSEL.gantungY - PIKSEL.alasY) * SKALA_GONG];

/** A gong's face round the origin. */
export function mukaGong(r: number, garis: number): string {
  // Twenty dots, 18 degrees apart, close the circle. At 0.86 of the radius they lie on the bronze
  // rim, clear of the gold disc that ends at 0.72.
  const tempaan = ulang(20, (i) => taruh(pulas(bulat(r * 0.86, 0, r * 0.035), BAHAN.emas[0], 0.9), { putar: i * 18 }));
  // Twelve petals along the radius, from 0.35 to 0.65 of it, which fit between the boss at 0.28
  // and the edge of the gold disc.
  const kelopak = ulang(12, (i) =>
    taruh(pulas(bulat(r * 0.5, 0, r * 0.15, r * 0.075), BAHAN.perunggu[2], 0.55), { putar: i * 30 }),
  );
  // Goes from the widest disc to the narrowest, since a later one covers the middle of those
  // before. All sizes but the outline follow `r`.
  return (
    bidang(bulat(0, 0, r), BAHAN.perunggu, { garis, bayang: r * 0.08, corak: tempaan }) +
    bidang(bulat(0, 0, r * 0.72), BAHAN.emas, {
      garis: garis * 0.4,
      warnaGaris: BAHAN.perunggu[2],
      bayang: r * 0.08,
      corak: kelopak,
    }) +
    pulas(bulat(r * 0.06, r * 0.09, r * 0.32), BAHAN.perunggu[2], 0.6) +
    bidang(bulat(0, 0, r * 0.28), BAHAN.emas, { garis: garis * 0.6, bayang: r * 0.07 }) +
    pulas(bulat(-r * 0.09, -r * 0.1, r * 0.09, r * 0.07), '#FFFFFF') +
    kilau(-r * 0.55, -r * 0.52, r * 0.2)
  );
}

/**
 * The origin is the pivot, so the gong can swing without its point moving. The cord comes first to
 * have its ends hidden by the metal, and the darker disc behind the face sits further right to
 * show as the gong's thickness.
 */
const gong = () =>
  batang('M-16 18L0 1L14 18', BAHAN.turun, 2.4, 1.1) +
  bidang(bulat(3, PENCU[1], 33), [BAHAN.perunggu[1], BAHAN.perunggu[2], '#6A3414']) +
  taruh(mukaGong(32.5, 2), { x: PENCU[0], y: PENCU[1] });

/** A serpent's head that faces right: long fanged jaws, a curled snout, a mane and a beard. The origin is its nape. */
function kepalaNaga(): string {
  const halus = { garis: 1.3, bayang: 1.3 };
  // Three curls that climb 5 units and turn 28 degrees at a time; painted first, so the head
  // covers their roots.
  const surai = ulang(3, (i) => ukel({ x: 1, y: 3 - i * 5, putar: -105 + i * 28, skala: 0.7 }, BAHAN.emas, 1.9));
  // One outline holds both jaws: it runs out to the snout, back to the corner of the mouth near x
  // = 10, then out again along the lower jaw. The gap between is what shows the mouth.
  const rahangAtas =
    'M-4 2Q-6 -10 4 -12Q10 -14 14 -9L22 -9Q24 -16 29 -13Q32 -7 26 -3L10 -1Q7 2 11 5L24 7Q22 12 12 11Q0 12 -4 2Z';
  // The red mouth and the fangs go under the skin, so the jaws' edges hide the roots of the teeth.
  // Eye, crest and gem follow on top.
  return (
    surai +
    bidang('M6 10Q8 18 3 22Q14 20 16 10Z', BAHAN.emas, halus) +
    bidang('M6 -3L25 -4Q19 1 22 8L6 7Z', MERAH_UKIR, { garis: 0, bayang: 1 }) +
    bidang('M21 -4L23 2L25 -4ZM15 -3L16.5 1L18 -3ZM19 7L21 2.5L22 8Z', BAHAN.gading, { garis: 0.6, bayang: 0 }) +
    bidang(rahangAtas, SISIK, { ...halus, garis: 1.6, corak: gores(pilin(2, 3, 4.4), BAHAN.emas[1], 1.1) }) +
    bidang('M5 -8L13 -6Q10 -2 6 -4Z', BAHAN.gading, { garis: 0.7, bayang: 0 }) +
    pulas(bulat(9.5, -5.3, 1.4) + bulat(26, -10, 1), GARIS) +
    bidang('M-3 -10L-7 -23L0 -18L2 -28L7 -18L12 -21L11 -11Z', BAHAN.emas, halus) +
    pulas(bulat(3, -15, 1.8), BAHAN.turun[1])
  );
}

/** The crowned serpent that lies along the right half of the crossbar. */
function naga(): string {
  // Used twice, for the thick body and for the dotted line along its back, so a change of the
  // curve moves both. The curve ends at 56, -138, where the nape of the head is set.
  const tubuh = 'M6 -116Q18 -134 30 -122Q42 -110 58 -117Q68 -124 56 -138';
  return (
    ulang(3, (i) => ukel({ x: 22 + i * 9, y: -129 + i * 4.5, skala: 0.45, putar: 20, cermin: true }, BAHAN.emas, 2.4)) +
    batang(tubuh, SISIK, 10, 1.8) +
    `<g stroke-dasharray="0.1 5">${gores(tubuh, BAHAN.emas[1], 3)}</g>` +
    taruh(kepalaNaga(), { x: 56, y: -144, putar: -6 })
  );
}

/**
 * One post with its foot, scrolls and tassel is drawn on the right and mirrored with the serpent.
 */
function penyanggaGong(): string {
  // Six scrolls up the post, 13 apart from -24 to -89, winding by turns one way and the other.
  const ukiran = ulang(6, (i) => gores(pilin(60, -24 - i * 13, 4.4, i % 2 ? 1 : -1), BAHAN.emas[1], 1.3));
  const tiang =
    ukel({ x: 73, y: -8, putar: 12 }) +
    ukel({ x: 47, y: -8, putar: -12, cermin: true }) +
    bidang(persegi(53, -104, 14, 98, 2), MERAH_UKIR, { corak: ukiran }) +
    bidang('M38 0Q38 -10 48 -11H72Q82 -10 82 0Z', MERAH_UKIR, { corak: tumpal(40, 0, 40, 5, -7, BAHAN.emas[1]) }) +
    rumbai({ x: 77, y: -99, skala: 1.5 }, BAHAN.naik);
  const pohonHayat = gores(
    `M0 -112V-166${pilin(8, -128, 6) + pilin(-8, -128, 6, -1) + pilin(6, -146, 4.4) + pilin(-6, -146, 4.4, -1)}`,
    BAHAN.emas[1],
    1.5,
  );
  // Serves as both shape and gold border.
  const gunungan = 'M0 -174Q8 -158 19 -142Q26 -126 13 -112H-13Q-26 -126 -19 -142Q-8 -158 0 -174Z';
  // The order hides the joints: the middle peak covers the spot where the two serpents begin, then
  // the crossbar covers the peak's base and the tops of the posts. These middle pieces stay
  // outside `setangkup`, being centred already.
  return (
    setangkup(naga() + tiang) +
    bidang(gunungan, MERAH_UKIR, { corak: pohonHayat + gores(gunungan, BAHAN.emas[1], 5) }) +
    bidang(persegi(-80, -112, 160, 13, 5), MERAH_UKIR, { corak: kawung(-77, -111, 154, 11, 11, BAHAN.emas[1]) }) +
    permata(0, -105, 5, BAHAN.naik, 1.4)
  );
}

/** A round paved floor with a thick rim and a lotus in its middle. */
function pelataran(rx: number, ry: number, bahan: Bahan, tebal: number): string {
  // The floor's pattern is drawn on a full circle of radius `rx`; the rays sit between its inner
  // ring and its edge.
  const jari = ulang(20, (i) => taruh(gores(`M${rx * 0.6} 0H${rx}`, bahan[2], 1.8, 0.7), { putar: i * 18 + 9 }));
  // The petals reach out to 0.54 of the radius and so stay inside the ring at 0.6.
  const teratai = ulang(12, (i) =>
    taruh(
      pulas(
        `M${rx * 0.12} 0q${rx * 0.2} ${-rx * 0.14} ${rx * 0.42} 0q${-rx * 0.22} ${rx * 0.14} ${-rx * 0.42} 0`,
        bahan[2],
        0.55,
      ),
      { putar: i * 30 },
    ),
  );
  const lingkar = gores(bulat(0, 0, rx * 0.6) + bulat(0, 0, rx * 0.82), bahan[2], 2.4, 0.7);
  // Squashes the round pattern to the floor's ellipse, for the summit by 39 / 178, or about 0.22.
  // The specks stay outside the group because their box is given in flattened sizes already.
  const ubin = `<g transform="scale(1 ${ry / rx})">${jari + teratai + lingkar}</g>${bintik(-rx, -ry, 2 * rx, 2 * ry, bahan, 5)}`;
  // Joints at equal angles from 6 to 174 degrees, so the cosine crowds them towards the sides as
  // on a round wall. They start at y = 0, and the floor painted afterwards hides all that lies
  // above the rim.
  const nat = ulang(15, (i) =>
    gores(`M${Math.round(rx * Math.cos((i + 0.5) * (Math.PI / 15)))} 0v${ry + tebal}`, GARIS, 1.1, 0.5),
  );
  // The rim is a lowered ellipse joined with a rectangle `tebal` high, which fills the sides
  // between the two ellipses.
  return (
    bidang(bulat(0, tebal, rx, ry) + persegi(-rx, 0, 2 * rx, tebal), [bahan[1], bahan[2], CADAS[2]], {
      bayang: 2,
      corak: nat,
    }) + bidang(bulat(0, 0, rx, ry), [bahan[0], bahan[1], bahan[1]], { garis: 1.4, corak: ubin })
  );
}

function kamboja(): string {
  // The remainders scatter the blossoms without chance, so the tree comes out the same each time.
  // Blossom 1 lands at x = 37 - 31 = 6 and y = -56 - 23 = -79.
  const kembang = ulang(9, (i) => bunga(4.4, { x: ((i * 37) % 62) - 31, y: -56 - ((i * 23) % 30), putar: i * 20 }));
  return (
    batang('M0 0Q4 -26 -12 -52M1 -22Q14 -34 16 -56', BAHAN.kayu, 7, 1.8) +
    rimbun(42, 20, { y: -60 }, { bahan: [KAMBOJA[1], KAMBOJA[2], '#9A3672'], benih: 2 }) +
    rimbun(33, 21, { x: -3, y: -73 }, { bahan: KAMBOJA, benih: 6 }) +
    kembang
  );
}

/** Alike on both sides, since the stair meets it from the left or from the right. */
function pulauPuncak(): string {
  // Three crystals of 22, 29 and 36, the tallest straight and in front. Turned by 200 and 155
  // degrees, the clusters point down from the rock.
  const gugus = (x: number, y: number, putar: number) =>
    taruh(
      ulang(3, (i) => prisma(22 + i * 7, { putar: [-34, 30, 0][i] }, 1.6, BAHAN.emas)),
      { x, y, putar },
    );
  const mega = awan(190, 76, 0.4, 5);
  // The right half of the island; `setangkup` adds the left, which keeps tree, gate and bush alike
  // on both sides.
  const sisi =
    taruh(kamboja(), { x: 186, y: -14 }) +
    candiBentar({ x: 88, y: -30, skala: 1.2 }) +
    rimbun(26, 13, { x: 180, y: -16 }, { bahan: DAUN_TUA, benih: 3 });
  // Builds up from the rock to the grass, the gates, the paving and the parasols. The flowers
  // follow the front edge as a parabola: y is 55 in the middle and 35.2 at both ends. Clouds and
  // the loose rock come last and drift in front of the island's underside.
  return (
    akarCadas(400, 250, { bahan: CADAS, benih: 21 }) +
    gugus(-62, 128, 200) +
    gugus(58, 150, 155) +
    ulang(6, (i) => sulur(44 + ((i * 17) % 40), { x: i * 68 - 172, y: 34 + (i % 5 ? 18 : 0) }, { benih: i })) +
    hamparan(212, 54, { benih: 4 }) +
    setangkup(sisi) +
    taruh(pelataran(178, 39, LANTAI_EMAS, 7), { y: -2 }) +
    setangkup(tedung(70, { x: 160, y: -12 }, BAHAN.gading)) +
    ulang(7, (i) => bunga(4, { x: i * 52 - 156, y: 55 - (i - 3) ** 2 * 2.2 }, i % 2 ? BAHAN.gading : KAMBOJA)) +
    taruh(mega, { x: -136, y: 172 }) +
    taruh(mega, { x: 140, y: 124, skala: 0.8, cermin: true }) +
    bongkah(11, { bahan: CADAS, benih: 3 }, { x: -66, y: 214 })
  );
}

/**
 * Built in the same order as the summit but smaller: rock, vines, grass, paving, flowers. The two
 * outer flowers sit higher, at 6 instead of 27, since the round edge recedes there.
 */
const pijakanMulai = () =>
  akarCadas(240, 140, { bahan: CADAS, benih: 14 }) +
  [-108, -84, 88, 110].map((x, i) => sulur(30 + ((i * 13) % 28), { x, y: 20 }, { benih: i })).join('') +
  hamparan(128, 32, { benih: 9 }) +
  taruh(pelataran(106, 23, BAHAN.batu, 4), { y: -3 }) +
  [-112, -60, 48, 114].map((x, i) => bunga(3.6, { x, y: i % 3 ? 27 : 6 }, i % 2 ? KAMBOJA : BAHAN.gading)).join('');

/** The gate is shown mirrored, this far left of the drum, which hangs from its arm. */
const LENGAN_GERBANG: Titik = [-46.3, -62];
/**
 * Starts 2.5 above the arm's hook point, so the top of the cord overlaps the bamboo and no gap
 * shows.
 */
const GANTUNGAN_KENTONGAN: Titik = [0, LENGAN_GERBANG[1] - 2.5];
const KAIN_PUSAT: Titik = [0, -76];

/**
 * The arm and its brace are painted first and outside `setangkup`, so they stick out on the left
 * alone. The arm runs 4 past the hook point. The thatch comes after the posts and covers their
 * tops.
 */
function gerbangMulai(): string {
  const kain = 'M-13 -120H13V-34L0 -26L-13 -34Z';
  // Thirteen straws that fan out, from 2.6 apart at the ridge to 6 apart at the eaves.
  const jerami = ulang(13, (i) => gores(`M${(i - 6) * 2.6} -150L${(i - 6) * 6} -124`, BAHAN.kayu[2], 0.9, 0.6));
  const janur = ulang(4, (i) =>
    daun(
      17,
      { x: 22, y: -14, putar: -118 + i * 26 },
      { bahan: i % 2 ? BAHAN.daun : ['#FFFBC8', '#F0E070', '#B8B040'] },
    ),
  );
  const tiang =
    bambu(126, 6.5, { x: 21 }) +
    janur +
    bidang('M13 0L15 -13H27L29 0Z', BAHAN.batu, { garis: 1.7, bayang: 2 }) +
    batang('M18 -116l6 -4m-6 0l6 4', BAHAN.turun, 1.6, 0.8);
  return (
    batang(
      `M-21 -84L-40 ${LENGAN_GERBANG[1] - 3}M-21 ${LENGAN_GERBANG[1] - 3}H${LENGAN_GERBANG[0] - 4}`,
      BAHAN.bambu,
      3.6,
      1.5,
    ) +
    bidang(kain, BAHAN.turun, { garis: 1.6, bayang: 2, corak: gores(kain, BAHAN.emas[1], 4) }) +
    rumbai({ y: -26 }, BAHAN.emas) +
    batang('M-28 -120H28', BAHAN.bambu, 4.5, 1.5) +
    setangkup(tiang) +
    bidang('M-37 -126Q-20 -134 -13 -149H13Q20 -134 37 -126Q0 -119 -37 -126Z', ['#FFE6A0', '#DCA858', '#A06E30'], {
      garis: 1.9,
      corak: jerami,
    }) +
    batang('M-19 -156Q-16 -149 -10 -149H10Q16 -149 19 -156', MERAH_UKIR, 3.6, 1.5) +
    permata(0, -150, 3, BAHAN.naik, 1.2)
  );
}

/**
 * Lies in the slit, which runs from -40 to -21.
 */
const PUKUL_KENTONGAN: Titik = [0, -30];

function kentongan(): string {
  // The pale line lies one unit lower and to the right of the dark slit drawn after it, which
  // leaves a lit edge.
  const corak =
    gores('M-6 -46Q-8 -30 -6 -14M6 -46Q8 -30 6 -14', BAHAN.kayu[2], 0.8, 0.7) +
    tumpal(-10, -50, 20, 4, 5, BAHAN.emas[1]) +
    tumpal(-10, -10, 20, 4, -5, BAHAN.emas[1]) +
    gores('M.8 -39V-20', BAHAN.kayu[0], 4.4) +
    gores('M0 -40V-21', '#2A120C', 3.6);
  return (
    batang(`M0 ${GANTUNGAN_KENTONGAN[1]}V-54`, BAHAN.gading, 1.5, 1) +
    bidang(bulat(0, -53, 4.4), BAHAN.turun, { garis: 1.5, bayang: 1.4 }) +
    bidang('M-7 -50H7Q12 -30 8 -10H-8Q-12 -30 -7 -50Z', BAHAN.kayu, { garis: 1.8, bayang: 2.4, corak })
  );
}

/**
 * Centre of the beater's head and also the sprite's `ujung`, so the striking point follows the
 * drawing. The stripes on the head have coordinates of their own and would need moving too.
 */
const KEPALA_TABUH: Titik = [48, 0];

const pemukulGong = () =>
  batang('M-6 0H42', BAHAN.kayu, 5.5, 1.8) +
  batang('M37 -3v6M-6 -2v4', BAHAN.emas, 3, 1.3) +
  bidang(bulat(...KEPALA_TABUH, 10), BAHAN.turun, {
    corak: gores('M42 -9Q47 0 42 9M48 -10Q54 0 48 10', BAHAN.emas[1], 1.4),
  });

/**
 * Held at the origin and pointing right. The binding is one path that goes down, up and down at x
 * = 0, 3 and 6.
 */
const pemukulKentongan = () =>
  bidang('M-4 -2L26 -4Q33 0 26 4L-4 2Z', BAHAN.kayu, {
    garis: 1.5,
    bayang: 1.3,
    corak: gores('M0 -3v6m3 0v-6m3 0v6', BAHAN.turun[1], 1.6),
  });

function cincinEmas(): string {
  const lingkar = bulat(0, 0, 78, 22);
  // The angles stay between 0 and 180 degrees, where the sine is positive, so the gems sit on the
  // near half of the ring; gem 3 lands at 0, 22. The 78 and 22 must match `lingkar`.
  const manik = ulang(7, (i) =>
    permata(
      Math.cos((i + 0.5) * (Math.PI / 7)) * 78,
      Math.sin((i + 0.5) * (Math.PI / 7)) * 22,
      3,
      i % 2 ? BAHAN.naik : BAHAN.turun,
    ),
  );
  // The light inside is clear up to 0.4 of the radius and strongest at the edge. It and the
  // blurred stroke go under the ring, the gems and glints over it.
  return (
    pulas(lingkar, gradasiBulat(0.5, 0.5, 0.5, ['#FFF2B0', 0.4, 0], ['#FFF2B0', 1, 0.6])) +
    taruh(gores(lingkar, '#FFD86A', 16), { saring: kabur(4) }) +
    batang(lingkar, BAHAN.emas, 8, 1.3) +
    manik +
    kilau(-56, -18, 12) +
    kilau(68, 8, 9)
  );
}

/**
 * Points used inside a drawing are passed on from the same constants. The boxes of gong and stand
 * come from `PIKSEL` too: the gong's corner lies exactly one pivot offset up and left of the
 * origin, which puts the pivot on pixel 61.3, 3.5, and the stand's ground line falls on pixel row
 * 273.8.
 */
export const PUNCAK = keluarga('puncak', [
  mengambang({
    kunci: 'cincin-emas',
    logis: 0.5,
    kotak: [-98, -42, 98, 42],
    titik: { pusat: ASAL },
    gambar: cincinEmas,
  }),
  berdiri({
    kunci: 'gerbang-mulai',
    logis: 0.48,
    kotak: [-55, -161, 42, 3],
    titik: { kainPusat: KAIN_PUSAT, kait: LENGAN_GERBANG },
    gambar: gerbangMulai,
  }),
  mengambang({
    kunci: 'gong',
    logis: SKALA_GONG,
    kotak: [-PIKSEL.ayun[0] * SKALA_GONG, -PIKSEL.ayun[1] * SKALA_GONG, 40, 82],
    titik: { ayun: ASAL, gantung: ASAL, titikPukul: PENCU, pusat: PENCU },
    gambar: gong,
  }),
  berdiri({
    kunci: 'kentongan',
    logis: 0.44,
    kotak: [-14, -68, 14, 1],
    titik: { gantung: GANTUNGAN_KENTONGAN, titikPukul: PUKUL_KENTONGAN },
    gambar: kentongan,
  }),
  mengambang({
    kunci: 'pemukul-gong',
    logis: 0.62,
    kotak: [-12, -14, 62, 14],
    titik: { genggam: ASAL, ujung: KEPALA_TABUH },
    ciri: { hadap: 'kanan' },
    gambar: pemukulGong,
  }),
  mengambang({
    kunci: 'pemukul-kentongan',
    logis: 0.44,
    kotak: [-7, -7, 33, 7],
    titik: { genggam: ASAL, ujung: [27, 0] },
    ciri: { hadap: 'kanan' },
    gambar: pemukulKentongan,
  }),
  berdiri({
    kunci: 'penyangga-gong',
    logis: SKALA_GONG,
    kotak: [-92, -PIKSEL.alasY * SKALA_GONG, 92, 4],
    titik: { gantung: GANTUNGAN_GONG },
    gambar: penyanggaGong,
  }),
  mengambang({
    kunci: 'pijakan-mulai',
    logis: 0.37,
    kotak: [-136, -36, 136, 142],
    titik: { pijak: ASAL },
    ciri: { cadangan: true },
    gambar: pijakanMulai,
  }),
  mengambang({
    kunci: 'pulau-puncak',
    logis: 0.5,
    kotak: [-234, -224, 234, 254],
    titik: { pijak: ASAL },
    gambar: pulauPuncak,
  }),
]);
