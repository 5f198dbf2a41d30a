// The badges and plaques of the HUD. A badge fills a square of 256 pixels and is shown at about a sixth of that.
import type { Rancangan } from '../../../atlas/bingkai';
import { jalurBintang } from '../../../bentuk/benda';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, diDalam, GARIS, gores, kilau, persegi, pulas, ulang } from '../gaya';
import { bintik, retakan } from './cadas';
import { keluarga, keping } from './keping';
import { mukaGong } from './puncak';
import { kawung, permata, pilin, setangkup, tumpal, ukel } from './ragam';

/**
 * Outlines are this heavy because badges are shown so small: at a sixth, 9 becomes 1.5 on screen
 * and 4.5 becomes 0.75.
 */
const TEBAL = { garis: 9, bayang: 11 };
const TIPIS = { garis: 4.5, bayang: 6 };

/**
 * One unit is one pixel, with the origin in the middle of the square. Each badge gets `pusat`;
 * `titik` can add points or replace it.
 */
const lencana = (kunci: string, gambar: () => string, titik?: Rancangan['titik']) =>
  keping({ kunci, logis: 1, kotak: [-128, -128, 128, 128], titik: { pusat: [0, 0], ...titik }, gambar });

/**
 * Serves three times: as the gold rim, scaled down as the coloured face, and as the clip that
 * keeps the cracks on the shield.
 */
const PERISAI = 'M0 -114Q44 -86 98 -92Q112 56 0 114Q-112 56 -98 -92Q-44 -86 0 -114Z';

/** Its middle is kept plain, for the wall's number. */
function perisai(muka: Bahan): string {
  // A faint pattern in the light tone, then a dark veil over the right half that folds the shield
  // along its middle.
  const corak =
    taruh(kawung(-120, -120, 240, 240, 48, muka[0]), { pekat: 0.22 }) + pulas('M0 -120H120V120H0Z', muka[2], 0.35);
  // Three studs down the right edge, doubled by `setangkup`.
  const paku = setangkup(
    ulang(3, (i) => bidang(bulat([84, 82, 52][i], [-76, -6, 62][i], 6), BAHAN.gading, { garis: 3, bayang: 2 })),
  );
  return (
    bidang(PERISAI, BAHAN.emas, TEBAL) +
    taruh(bidang(PERISAI, muka, { garis: 6, bayang: 12, corak }), { skala: 0.74, y: -2 }) +
    paku
  );
}

function perisaiRetak(): string {
  // An open zigzag from top to bottom. `paruh` closes it with a run to x -140 or 140 and back up
  // to y -130, which makes a clip for the left or right half.
  const belahan = 'M10 -130L-14 -62L20 -26L-18 16L12 54L-6 130';
  const paruh = (arah: number) => {
    // Both halves draw the whole shield with all its cracks and keep only their own side, so the
    // pieces match. The break's stroke of 14 is split too, leaving a dark edge on each.
    const isi =
      perisai(BAHAN.turun) +
      diDalam(PERISAI, gores(belahan, GARIS, 14) + retakan('M20 -26L54 -36L66 -58M-18 16L-52 26', 5));
    // Each half moves 7 outwards and tilts 5 degrees away from the other; the shrinking makes up
    // for the room this takes.
    return taruh(diDalam(`${belahan}H${arah * 140}V-130Z`, isi), { x: arah * 7, putar: arah * 5, skala: 0.93 });
  };
  return paruh(-1) + paruh(1);
}

/**
 * The lowest point of the crown's band: its bottom curve runs from y 86 through a control point at
 * 98 to 86, so its middle is at 92. Change it with that curve.
 */
const ALAS_MAHKOTA = 92;

/**
 * Also drawn on the emblem, so a change here shows there. The red lining comes first, the gold
 * points rise before it, and the band goes over the foot of both.
 */
export function mahkota(): string {
  const tajuk = 'M-86 60L-108 -44Q-76 -26 -54 4Q-26 -30 0 -82Q26 -30 54 4Q76 -26 108 -44L86 60Z';
  const ukiran = setangkup(gores(pilin(64, 30, 17), BAHAN.emas[2], 5));
  // The balls sit on the three tips of `tajuk`; the middle one is higher and larger.
  const pucuk = ulang(3, (i) =>
    bidang(bulat((i - 1) * 104, i === 1 ? -88 : -50, i === 1 ? 17 : 14), BAHAN.gading, { garis: 8, bayang: 5 }),
  );
  return (
    bidang('M-78 40Q-84 -46 0 -46Q84 -46 78 40Z', BAHAN.turun, TEBAL) +
    bidang(tajuk, BAHAN.emas, { ...TEBAL, corak: ukiran }) +
    pucuk +
    bidang('M-92 52Q0 38 92 52L88 86Q0 98 -88 86Z', BAHAN.emas, { garis: 8, bayang: 7 }) +
    ulang(4, (i) => bidang(bulat(i * 42 - 63, 68, 8), i % 3 ? BAHAN.turun : BAHAN.naik, { garis: 3.5, bayang: 3 })) +
    permata(0, 4, 19, BAHAN.naik, 5) +
    kilau(-22, -34, 20)
  );
}

/**
 * The cords are drawn first: the beam then hides their upper ends and the gong their lower ones.
 */
const ikonGong = () =>
  batang('M-44 -44L-30 -96M44 -44L30 -96', BAHAN.turun, 9, 6) +
  batang('M-106 -110Q-96 -94 -70 -96H70Q96 -94 106 -110', BAHAN.turun, 18, 8) +
  taruh(mukaGong(92, 9), { y: 24 });

function jamPasir(): string {
  const kaca = 'M-58 -88H58Q60 -30 12 0Q60 30 58 88H-58Q-60 30 -12 0Q-60 -30 -58 -88Z';
  const pasir = bidang('M-60 -46Q0 -34 60 -46L3 4V50Q40 58 60 90H-60Q-40 58 -3 50V4Z', BAHAN.emas, {
    garis: 0,
    bayang: 6,
  });
  // `y` is the cap's upper edge. With a height of 28, -114 and 86 place the two evenly about the
  // middle, and each overlaps the glass, which ends at -88 and 88, by 2.
  const tutup = (y: number) =>
    bidang(persegi(-88, y, 176, 28, 12), BAHAN.kayu, {
      garis: 8,
      bayang: 6,
      corak: tumpal(-80, y + 8, 160, 8, 13, BAHAN.emas[1]),
    });
  return (
    setangkup(batang('M74 -90V90', BAHAN.kayu, 11, 7)) +
    bidang(kaca, ['#FFFFFF', '#D4F2FF', '#8CC8E8'], {
      garis: 7,
      bayang: 8,
      corak: pasir + gores('M-42 -74Q-40 -44 -24 -28', '#FFFFFF', 8),
    }) +
    tutup(-114) +
    tutup(86)
  );
}

function medali(): string {
  // Drawn for the right side. The mirrored one is painted first, so the `turun` ribbon lies on top
  // where they cross.
  const pita = (bahan: Bahan) =>
    bidang('M26 -116H84L26 -4L-22 -30Z', bahan, { garis: 8, bayang: 6, corak: gores('M55 -120L2 -16', '#FFF6EA', 11) });
  return (
    taruh(pita(BAHAN.naik), { cermin: true }) +
    pita(BAHAN.turun) +
    taruh(
      bidang(jalurBintang(80, 16, 0.88), BAHAN.emas, { garis: 8, bayang: 7 }) +
        bidang(bulat(0, 0, 54), BAHAN.perunggu, TIPIS) +
        bidang(jalurBintang(42), BAHAN.emas, { garis: 3.5, bayang: 5 }),
      { y: 38 },
    )
  );
}

/** A cut stone with an arrow that points up (1) or down (-1). */
function permataTim(bahan: Bahan, arah: number): string {
  const segiEnam = 'M0 -114L100 -57V57L0 114L-100 57V-57Z';
  // Light on the upper left, dark on the lower right; the inner hexagon is the outer one at about
  // 0.68.
  const faset =
    pulas('M0 -114L-100 -57V57L-68 39V-39L0 -78Z', bahan[0], 0.8) +
    pulas('M0 114L100 57V-57L68 -39V39L0 78Z', bahan[2], 0.85) +
    gores('M0 -78L68 -39V39L0 78L-68 39V-39Z', '#FFFFFF', 3, 0.6);
  const panah = bidang('M0 -52L46 4H20V46H-20V4H-46Z', BAHAN.gading, TIPIS);
  // Only the arrow is turned for -1. The facets and the glint stay, so both gems are lit from the
  // same side.
  return (
    bidang(segiEnam, bahan, { garis: 9, bayang: 0, corak: faset }) +
    taruh(panah, { putar: arah > 0 ? 0 : 180 }) +
    kilau(-58, -62, 26)
  );
}

/**
 * Twenty beads, 18 degrees apart, follow the middle of the ring.
 */
const bingkaiKoin = () =>
  batang(bulat(0, 0, 102), BAHAN.emas, 30, 8) +
  ulang(20, (i) => taruh(pulas(bulat(102, 0, 4.5), BAHAN.perunggu[2], 0.8), { putar: i * 18 }));

/**
 * The curls go under the ring, which hides their inner ends.
 */
const bingkaiLencana = () =>
  ulang(12, (i) => taruh(ukel({ y: -88, skala: 1.4 }, BAHAN.emas, 3), { putar: i * 30 })) +
  batang(bulat(0, 0, 86), BAHAN.emas, 18, 6) +
  permata(0, 92, 16, BAHAN.turun, 5);

/** A ribbon whose band is `2 rx` by `2 ry` round the origin, with folded, notched tails. */
export function pita(rx: number, ry: number, bahan: Bahan, garis: number): string {
  const teduh: Bahan = [bahan[1], bahan[2], bahan[2]];
  // For 150 by 36 the tails reach from y -16.2 to 52.2 and out to x 191.4, inside the box of the
  // `pita` frames. The emblem's 200 by 39 reaches 244.9, just within half its width of 255; a
  // longer ribbon would be cut off there.
  const [atas, bawah, ujung] = [-ry * 0.45, ry * 1.45, rx + ry * 1.15];
  // The tail begins `ry` inside the band's end, so that the band, painted later, covers its root.
  // The dark triangle below the band is the fold that joins the two.
  const ekor =
    bidang(`M${rx - ry} ${atas}H${ujung}L${ujung - ry * 0.6} ${ry / 2}L${ujung} ${bawah}H${rx - ry}Z`, teduh, {
      garis,
      bayang: 5,
    }) + pulas(`M${rx - ry} ${ry}H${rx}L${rx - ry} ${bawah}Z`, GARIS);
  const lis = gores(`M${-rx} ${-ry * 0.8}H${rx}M${-rx} ${ry * 0.8}H${rx}`, BAHAN.emas[1], ry * 0.1);
  const batik = taruh(kawung(-rx, -ry * 0.7, 2 * rx, ry * 1.39, ry * 0.7, bahan[2]), { pekat: 0.3 });
  return (
    setangkup(ekor) + bidang(persegi(-rx, -ry, 2 * rx, 2 * ry, 6), bahan, { garis, bayang: 5, corak: batik + lis })
  );
}

/** Dark in the middle, where the game writes an island's step in gold. */
function plakatBatu(): string {
  const papan = 'M-38 -20H-12Q0 -28 12 -20H38Q46 -19 47 -10V10Q46 19 38 20H-38Q-46 19 -47 10V-10Q-46 -19 -38 -20Z';
  // The dark panel is the same rectangle as the `kotakIsi` of `plakat-batu`, so resize both
  // together.
  return (
    setangkup(ukel({ x: 45, y: 2, putar: 70, skala: 0.6 }, BAHAN.emas, 2.4)) +
    bidang(papan, BAHAN.batu, { bayang: 2, corak: bintik(-47, -26, 94, 46, BAHAN.batu, 2) }) +
    bidang(persegi(-41, -15, 82, 30, 6), ['#42170E', '#6E3A2A', '#8A5546'], { garis: 1, bayang: 1.6 }) +
    permata(0, -21, 2.6, BAHAN.naik, 0.9)
  );
}

/**
 * Each `kotakIsi` tells where the game may put content and has to follow its drawing by hand. For
 * the coin frame the half side of 79 is the ring's radius 102, less half its width of 30, less the
 * outline of 8; for the badge frame it is 86 - 9 - 6 = 71.
 */
export const LENCANA = keluarga('ui', [
  lencana('bingkai-koin', bingkaiKoin, { kotakIsi: [-79, -79, 158, 158] }),
  lencana('bingkai-lencana', bingkaiLencana, { kotakIsi: [-71, -71, 142, 142] }),
  lencana('ikon-gong', ikonGong),
  lencana('jam-pasir', jamPasir),
  lencana('mahkota', mahkota, { alasTengah: [0, ALAS_MAHKOTA] }),
  lencana('medali', medali),
  lencana('perisai', () => perisai(['#6FA8E8', '#3A66B8', '#26407E'])),
  lencana('perisai-retak', perisaiRetak),
  lencana('permata-naik', () => permataTim(BAHAN.naik, 1)),
  lencana('permata-turun', () => permataTim(BAHAN.turun, -1)),
  ...(['naik', 'turun'] as const).map((tim) =>
    keping({
      kunci: `pita-${tim}`,
      logis: 1,
      kotak: [-200, -44, 200, 60],
      titik: { pusat: [0, 0], kotakIsi: [-140, -26, 280, 52] },
      // The colour is looked up by the team's name, so `naik` and `turun` must be keys of `BAHAN`.
      gambar: () => pita(150, 36, BAHAN[tim], 5),
    }),
  ),
  keping({
    kunci: 'plakat-batu',
    logis: 0.3,
    kotak: [-62, -28, 62, 24],
    titik: { pusat: [0, 0], kotakIsi: [-41, -15, 82, 30] },
    gambar: plakatBatu,
  }),
]);
