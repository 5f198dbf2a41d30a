/*
 * Draws the flat pictures of the interface and gathers them in one sheet: the fuel gauge with its
 * needle, direction badges, a whole and a cracked trophy, medals, flags and heads. Small functions
 * return SVG strings round an origin of their own, and the sheet pairs each with a box and, where
 * needed, named points. Those boxes and points repeat numbers from the drawings, so a shape and
 * its entry have to change together.
 */
import { METERAN_BBM } from '../../../../sv-game/tanjakan/kanvas/seni/kotak';
import { jalurBintang } from '../../bentuk/benda';
import { type Bahan, bulat, geser, gores, kilau, persegi, pulas, ulang } from '../../kuas';
import { kutub, sapuan } from '../../kuas-padat';
import { b, taruh } from '../../lapis';
import { bendera, medali, pitaMedali } from '../lomba/hiasan';
import { BAHAN, GARIS, kuasUntuk } from './gaya';
import { helm, LAMBANG_TETES, wajah } from './kendaraan/suku';
import { kualiUtuh } from './kuali';
import { datar, lembar } from './lembar';

// These are shown much smaller than they are drawn, and so take a heavier outline.
const { padat } = kuasUntuk(0.3);
/**
 * The angles come from the game's own gauge settings, so the coloured arcs, the ticks, the needle
 * and the named points all follow a change made there.
 */
const { sudutKosongDerajat: KOSONG, sapuanDerajat: SAPUAN, jarumSudutAsliDerajat: SUDUT_JARUM } = METERAN_BBM;

/**
 * `isi` runs from 0, empty, to 1, full; 0.5 gives the point halfway through the sweep, at distance
 * `jari` from the middle.
 */
const diSkala = (isi: number, jari: number) => kutub(KOSONG + isi * SAPUAN, jari);
const tulis = (titik: readonly number[]) => titik.map(b).join(' ');
/**
 * From empty to full. The count is tied to the 5 in `meteran`, where each colour takes a fifth of
 * the scale.
 */
const WARNA_SKALA = ['#E2463A', '#FF8324', '#FFD23F', '#9AD84A', '#36B35A'];

function meteran(): string {
  // The band is 19 wide round radius 62, so it covers 52.5 to 71.5. The arc's flags ask for the
  // short way round, which holds only while a fifth of the sweep stays under 180 degrees.
  const busur = (i: number) =>
    `<path d="M${tulis(diSkala(i / 5, 62))}A62 62 0 0 1 ${tulis(diSkala((i + 1) / 5, 62))}" fill="none" stroke="${WARNA_SKALA[i]}" stroke-width="19"/>`;
  return (
    padat(bulat(0, 0, 88), BAHAN.emas, { bulat: 8 }) +
    gores(bulat(0, 0, 76), GARIS, 5) +
    pulas(bulat(0, 0, 76), '#34283A') +
    pulas(bulat(2, 3, 48), '#463850') +
    ulang(5, busur) +
    ulang(11, (i) => gores(`M${tulis(diSkala(i / 10, i % 2 ? 64 : 53))}L${tulis(diSkala(i / 10, 72))}`, GARIS, 2.6)) +
    taruh(LAMBANG_TETES, { y: 48, skala: 0.34 }) +
    sapuan([-74, -38], [-56, -62], [-26, -79], 5, '#fff', 0.85)
  );
}

/**
 * The needle is drawn pointing right and then turned as a whole. Its tip at 66 is repeated in the
 * sheet's `ujung`. The hub comes last and covers the needle's root.
 */
const jarum = () =>
  taruh(
    gores('M-16 -6L66 0L-16 6Z', GARIS, 6) +
      pulas('M-16 -6L66 0L-16 6Z', '#FFFFFF') +
      pulas('M-16 0H66L-16 6Z', '#FFB4A0'),
    { putar: SUDUT_JARUM },
  ) + padat(bulat(0, 0, 10), BAHAN.merah, { bulat: 3, garis: 0.6 });

/**
 * Only the arrow turns, not the discs. It points right at 0, and the sheet's -27 and 153 are 180
 * degrees apart, so the two badges point opposite ways.
 */
const lencana = (bahan: Bahan, putar: number) =>
  padat(bulat(0, 0, 60), BAHAN.krem, { bulat: 6 }) +
  padat(bulat(0, 0, 48), bahan, { bulat: 10, garis: 0.5 }) +
  taruh(padat('M-32 -11H2V-28L36 0L2 28V11H-32Z', BAHAN.putih, { bulat: 4, garis: 0.7 }), { putar });

/** It stands on the origin. */
export function piala(logam: Bahan, retak = false): string {
  const kuas = kuasUntuk(0.22);
  // The cup ends at y -66, exactly where the base begins. The handles are laid down before it, so
  // that it covers their inner ends.
  const cawan = 'M-70 -250H70C74 -170 44 -134 14 -122Q8 -88 40 -66H-40Q-8 -88 -14 -122C-44 -134 -74 -170 -70 -250Z';
  return (
    ulang(2, (i) => taruh(kuas.batang('M66 -226C122 -236 112 -160 46 -152', logam, 14), { cermin: i > 0 })) +
    kuas.padat(cawan, logam, { bulat: 20 }) +
    kuas.padat(persegi(-80, -264, 160, 22, 11), logam, { bulat: 6 }) +
    geser(0, -192, pulas(jalurBintang(35), logam[2]) + geser(-2, -3, pulas(jalurBintang(32), logam[0]))) +
    sapuan([-52, -232], [-49, -192], [-30, -156], 12, '#fff', 0.8) +
    kuas.padat('M-52 -66H52L68 -8Q68 0 60 0H-60Q-68 0 -68 -8Z', ['#B8708A', '#7A3A52', '#48203A'], { bulat: 10 }) +
    kuas.padat(persegi(-30, -44, 60, 24, 6), logam, { bulat: 4, garis: 0.5 }) +
    (retak ? gores('M14 -266L-10 -226L20 -200L-12 -168L6 -136M20 -200L46 -192', GARIS, 10) : kilau(52, -240, 26))
  );
}

const KOTAK_PIALA = [-120, -274, 120, 9] as const;
/**
 * `kilau` repeats the place of the glint that `piala` draws on the whole trophy; the cracked one
 * keeps the point though it has no glint.
 */
const TITIK_PIALA = { pegang: [0, -100], kilau: [52, -240] } as const;
const KOTAK_KEPALA = [-64, -68, 72, 58] as const;

/**
 * Despite their names, `sudutKosong` and `sudutPenuh` hold points in the middle of the coloured
 * band, not angles.
 */
export const LEMBAR_UI = lembar('ui', 'ui', [
  datar(
    'meteran-bbm',
    [-96, -96, 96, 96],
    meteran,
    { poros: [0, 0], sudutKosong: diSkala(0, 62), sudutPenuh: diSkala(1, 62) },
    { kunci: 'bbm' },
  ),
  datar('jarum-bbm', [-22, -52, 54, 22], jarum, { poros: [0, 0], ujung: kutub(SUDUT_JARUM, 66) }, { kunci: 'bbm' }),
  datar('lencana-maju', [-67, -67, 67, 67], () => lencana(BAHAN.hijau, -27), undefined, { kunci: 'tim' }),
  datar('lencana-mundur', [-67, -67, 67, 67], () => lencana(BAHAN.merah, 153), undefined, { kunci: 'tim' }),
  datar('piala', KOTAK_PIALA, () => piala(BAHAN.emas), TITIK_PIALA, { kunci: 'win' }),
  datar('piala-retak', KOTAK_PIALA, () => piala(['#F4DFA4', '#D2A24A', '#8E5A26'], true), TITIK_PIALA, {
    kunci: 'win',
  }),
  medali('medali', BAHAN.emas),
  ...pitaMedali(),
  ...bendera('bendera', 150).map((satu) => ({ ...satu, titik: { ikatKanan: [100, 48], gantung: [12, 20] } as const })),
  datar('kepala-kuali', KOTAK_KEPALA, () => taruh(kualiUtuh('senang'), { y: 8, skala: 0.44 })),
  datar('kepala-ojol', KOTAK_KEPALA, () => taruh(wajah({ topi: helm(BAHAN.hijau) }), { skala: 1.45 })),
  datar('kepala-angkot', KOTAK_KEPALA, () => taruh(wajah({ marah: true }), { skala: 1.45 })),
]);
