// The long boat: one carved hull in two liveries, drawn in the hull's own coordinates and cut into three.
import { TITIK_JALUR, tinggiBibirPacu3 } from '../../../../../sv-game/lomba/pacu3/jalur/titik';
import { SKALA_LEMBAR_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, diRuas, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import { payung } from '../payung';
import { bunga, daun, garisLewat, pilin, pucukRebung } from '../ukiran';

/**
 * Builds two sheets of boat pictures, one for each livery, from the same drawing functions. For
 * each livery lembarJalur cuts the hull into stern, middle and bow, and each of these into an
 * inner side and an outer side, six frames in all. A frame draws the full length of the hull and
 * lets its box keep the part it needs; the tail, the dragon and the parasol are added only in the
 * frame they belong to. The parts meet because they share one set of coordinates, with the rim
 * taken from TITIK_JALUR and tinggiBibirPacu3.
 */
const TEBAL = 1.7;
const { padat, batang, keping } = buatKuas(TEBAL);
/** Where the bending middle meets stern and bow. Nothing near them may use `padat`, which shades a frame's edge. */
const SAMBUNG = [-190.1, 184.8] as const;

/**
 * The colours are the whole difference between the two boats; no drawing function asks which team
 * it paints. A Bahan runs from light through base to dark, while `dalam` is a single colour
 * because the inside is filled flat.
 */
interface Corak {
  kayu: Bahan;
  utama: Bahan;
  /** The long band: darker than the crew's shirts, so that they stand out from it. */
  pita: Bahan;
  /** The carving, the inlay beside it, and the parasol. */
  ukir: Bahan;
  aksen: Bahan;
  payung: Bahan;
  dalam: string;
}

const TUAN: Corak = {
  kayu: ['#FBDDA6', '#E2B074', '#A96E38'],
  utama: ['#FFAE55', '#FF7A1A', '#C9400C'],
  pita: ['#E8342E', '#B31C24', '#701020'],
  ukir: BAHAN.emas,
  aksen: BAHAN.merah,
  payung: BAHAN.kuning,
  dalam: '#8A5A32',
};
const SAINGAN: Corak = {
  kayu: ['#9A6840', '#6E4428', '#3F2617'],
  utama: ['#7DBBFF', '#3E86E0', '#1F4A9C'],
  pita: ['#2E63B8', '#1A3F86', '#0F2452'],
  ukir: ['#FFFFFF', '#DCEFFA', '#86A9C9'],
  aksen: ['#6FD3DA', '#2E8F9E', '#175A6B'],
  payung: BAHAN.biru,
  dalam: '#3A2214',
};

/** A line at `turun` below the rim, from the stern's rise to the bow's. */
const sepanjangBibir = (turun: number) =>
  garisLewat(Array.from({ length: 47 }, (_, i): Titik => [i * 10 - 224, tinggiBibirPacu3(i * 10 - 224) + turun]));

/**
 * The curve from `garisLewat` loses its leading M, so that its first point becomes the end of the
 * Q before it. The rim is then one unbroken path, which BADAN can extend into a closed hull.
 */
const BIBIR = `M-246 -52Q-226 -24 ${garisLewat(TITIK_JALUR.bibir).slice(1)}Q212 -24 236 -24.5`;
const BADAN = `${BIBIR}L259 -31Q256 -8 244 8H-226C-252 4 -268 -14 -272 -46Z`;

/** A running vine with a flower in every other curl. */
function sulur({ utama, ukir }: Corak): string {
  // Nineteen steps of 24 run from -214 to 218. Steps 0, 3, 6 and so on carry a flower medallion,
  // seven in all, and the other twelve a curl with a leaf.
  return ulang(19, (i) => {
    const x = i * 24 - 214;
    // Changing the spiral's M into L ties it to the stem, so that both are drawn as one line.
    const isi =
      gores(`M-12 0Q-7 4.6 0 3.2${pilin([2, 0], 3.7, 110, -430).replace('M', 'L')}`, ukir[1], 1.4) +
      taruh(pulas(daun(8, 3), ukir[0]), { x: -10, y: 1, putar: -35 });
    const medali = keping(bulat(0, 0, 4.6), utama[1]) + bunga(0, 0, 3.9, ukir[0], ukir[2]);
    // The centre lies 7.4 below the rim, in the middle of the long band, which covers 1 to 13. A
    // medallion of radius 4.6 therefore stays inside it.
    return geser(x, tinggiBibirPacu3(x) + 7.4, i % 3 === 0 ? medali : isi);
  });
}

function sisi(corak: Corak): string {
  const { kayu, utama, pita, ukir } = corak;
  // The order matters, as the bands overlap at their borders. The upper one is 12 wide around 7
  // and ends at 13 below the rim, where the lower one, 8 wide around 17, begins; the thin carved
  // line at 13.1 then covers that joint. The last step darkens the hull towards the water.
  const cat =
    gores(sepanjangBibir(17), utama[1], 8) +
    pucukRebung(-250, 3, 56, 9, 6, kayu[0]) +
    gores('M-250 4.5H260', kayu[2], 1) +
    gores(sepanjangBibir(7), pita[1], 12) +
    gores(sepanjangBibir(3), pita[2], 2.6, 0.7) +
    sulur(corak) +
    gores(sepanjangBibir(13.4), WARNA_GARIS, 2.6, 0.7) +
    gores(sepanjangBibir(13.1), ukir[1], 1.4) +
    pulas(persegi(-290, 1, 580, 8), gradasi(90, [kayu[2], 0, 0], [kayu[2], 1, 0.9]));
  // The outline is stroked at 3.4 and the fill then hides its inner half, which leaves 1.7 outside
  // the hull. The paint is clipped to the hull, so the bands may run past its ends.
  return (
    gores(BADAN, WARNA_GARIS, 2 * TEBAL) + pulas(BADAN, kayu[1]) + diDalam(BADAN, cat) + batang(BIBIR, ukir, 2.8, 0.6)
  );
}

/** Overlapping scales along a spine. */
const sisik = (tulang: readonly Ruas[], jumlah: number, warna: string) =>
  ulang(jumlah, (i) => {
    // Sampling at the middle of each share keeps the scales off both ends of the spine: with 12
    // rows the first sits at about 0.04 and the last at about 0.96.
    const [x, y, jari] = diRuas(tulang, (i + 0.5) / jumlah);
    return gores(
      ulang(3, (k) => `M${x + (k - 1.5 + (i % 2) * 0.4) * jari * 0.62} ${y}q${jari * 0.31} 4 ${jari * 0.62} 0`),
      warna,
      0.9,
    );
  });

/** Carved leaves that fan out from a point: each is its angle and length. */
const kipasDaun = ([x, y]: Titik, helai: readonly Titik[], bahan: readonly Bahan[], lengkung: number) =>
  helai
    .map(([putar, panjang], i) => {
      // Colours take turns along the fan and start again with every call.
      const satu = bahan[i % bahan.length];
      const corak = gores(`M2 0Q${panjang * 0.55} 1 ${panjang * 0.85} ${-lengkung * 0.6}`, satu[0], 1.1);
      return taruh(padat(daun(panjang, panjang * 0.27, lengkung), satu, { bulat: 1.8, corak, garis: 0.7 }), {
        x,
        y,
        putar,
      });
    })
    .join('');

// biome-ignore format: a spine
const EKOR: readonly Ruas[] = [[-236, -8, 13], [-256, -27, 13], [-267, -51, 9], [-274.5, -70, 5.6], [-273, -88, 4.4], [-259, -93.5, 4], [-246.5, -85, 3.6], [-248, -73, 3.2], [-258, -72, 2.8], [-260, -80, 3.2]];

/** The stern post: a tail that curls like a fern, with a wing at its foot and a tassel. */
function buritan({ utama, ukir, aksen }: Corak): string {
  // Four single leaves climb down the tail, from 0.24 to 0.09 of its length, and grow from 22 to
  // 31. As each is a fan of its own, the colour has to be alternated here.
  const jambul = ulang(4, (i) => {
    const [x, y] = diRuas(EKOR, 0.24 - i * 0.05);
    return kipasDaun([x + 3, y], [[-28 + i * 3, 22 + i * 3]], [i % 2 ? ukir : aksen], 7);
  });
  // Scales cover the first four points of the spine and the plain curl takes over from the fourth.
  // Both slices include that point, so no gap opens between them.
  const corak = sisik(EKOR.slice(0, 4), 12, ukir[0]) + pulas(tabung(...EKOR.slice(3)), ukir[1]);
  const rumbai =
    gores('M-243 -80v7', WARNA_GARIS, 1.2) + keping('M-242 -74q5 7 3.4 11h-6.8q-1.6 -4 3.4 -11Z', aksen[1]);
  // biome-ignore format: angles and lengths
  const sayap: Titik[] = [[-128, 36], [-148, 41], [-168, 36], [-186, 27]];
  // The tail is painted over the roots of the crest, and the round boss over the point where the
  // wing's leaves meet.
  return (
    jambul +
    rumbai +
    padat(tabung(...EKOR), utama, { bulat: 3.4, corak }) +
    kipasDaun([-224, -9], sayap, [ukir, aksen], -5) +
    keping(bulat(-224, -10, 6.4), ukir[1]) +
    gores(pilin([-224, -10], 4.4, 0, 520), ukir[2], 1.2)
  );
}

// biome-ignore format: a spine
const LEHER: readonly Ruas[] = [[238, -4, 10], [249, -19, 10.5], [255, -35, 7.6], [262, -47, 7.4]];

/** A friendly river dragon, looking ahead. */
function kepalaNaga({ utama, ukir, aksen }: Corak): string {
  const rahang = 'M261 -44Q270 -42 277 -42.5Q277 -36 268 -36Q261 -36 258 -41Z';
  const kepala =
    'M254 -50C254 -61 266 -63 271 -55Q274 -54 276 -56Q281 -55 279.6 -49Q279 -45.5 272 -45.5Q266 -45 263 -41Q254 -41 254 -50Z';
  // biome-ignore format: angles and lengths
  const surai: Titik[] = [[-112, 17], [-145, 21], [-180, 18]];
  // The mouth lies under the jaw and the teeth, and the head comes after the teeth so that it
  // covers their tops. The pupil sits one unit right of the white's centre, which turns the gaze
  // to the bow.
  return (
    kipasDaun(
      [268, -38],
      [
        [100, 10],
        [130, 11],
      ],
      [aksen],
      2,
    ) +
    kipasDaun([260, -52], surai, [ukir, aksen], -4) +
    pulas('M262 -47H276L274 -41H262Z', '#7A1024') +
    padat(rahang, ukir, { bulat: 1.4, garis: 0.8 }) +
    pulas('M270 -46l1.6 3.6l1.6 -3.6l1.6 3l1.4 -3Z', '#fff') +
    padat(kepala, utama, {
      bulat: 2.4,
      garis: 0.9,
      corak: sapuan([256, -53], [259, -57], [264, -58.6], 1.8, '#fff', 0.7),
    }) +
    keping(bulat(265, -52.5, 3.3, 3.7), '#fff') +
    pulas(bulat(266, -52.3, 1.9, 2.3) + bulat(277, -52.4, 0.8), WARNA_GARIS) +
    pulas(bulat(265.4, -53.3, 0.8), '#fff') +
    gores(pilin([258.6, -46], 2.6, -40, 400), ukir[0], 1) +
    batang('M275 -48.6Q268 -49 266 -45.6t-5 1', ukir, 1.3, 0.4) +
    kipasDaun([264, -58], [[-100, 10]], [ukir], -3)
  );
}

/** The bow: the dancer's deck, and the dragon's neck with its fin. */
function luan(corak: Corak): string {
  const { kayu, utama, ukir, aksen } = corak;
  const perut = tabung([247, 2, 4], [258, -18, 4.4], [262, -36, 3.4]);
  // The lines are wider than the belly on purpose of the clip in the next step, which trims them
  // to its shape.
  const ruas = ulang(8, (i) => `M244 ${-i * 5}l22 3`);
  const kulit = sisik(LEHER, 9, ukir[0]) + pulas(perut, ukir[1]) + diDalam(perut, gores(ruas, ukir[2], 0.9));
  // biome-ignore format: angles and lengths
  const sirip: Titik[] = [[-166, 27], [-186, 31], [-206, 22]];
  return (
    padat(persegi(203, -25.4, 39, 4.4, 2), kayu, { bulat: 1.2, garis: 0.8 }) +
    padat(tabung(...LEHER), utama, { bulat: 3, corak: kulit }) +
    kipasDaun([243, -10], sirip, [aksen, ukir], -3) +
    keping(bulat(242, -10, 4.6), ukir[1]) +
    gores(pilin([242, -10], 3.1, 0, 480), ukir[2], 1) +
    kepalaNaga(corak)
  );
}

/** The far side as it shows over the rim, with its ribs. */
function dalam({ dalam: warna, kayu, ukir }: Corak): string {
  const bibirJauh = `M-244 -46Q-226 -30 ${garisLewat(TITIK_JALUR.bibir.map(([x, y]) => [x, y - 6])).slice(1)}L238 -27`;
  // Ribs start 5 above the near rim, just under the far one, which is 6 above it. They reach 4
  // below the near rim, where the outer side can cover their ends.
  const rusuk = ulang(19, (i) => `M${i * 22.3 - 199} ${tinggiBibirPacu3(i * 22.3 - 199) - 5}l1.5 9`);
  return pulas(`${bibirJauh}V-12H-244Z`, warna) + gores(rusuk, kayu[1], 2, 0.55) + batang(bibirJauh, ukir, 1.8, 0.6);
}

/**
 * This goes into the inner stern frame only, apart from the outer side, so the boat's near wall
 * can be laid over its pole.
 */
const payungBuritan = (corak: Corak) =>
  taruh(payung(1.3, 19, 48, corak.payung, corak.aksen), { x: -206, y: -18, putar: -7 });

const pilihTitik = (...nama: (keyof typeof TITIK_JALUR)[]) =>
  Object.fromEntries(nama.map((satu) => [satu, TITIK_JALUR[satu]]));

function lembarJalur(nama: string, corak: Corak): Lembar {
  // Neighbouring frames overlap by 10 units around each joint: the stern ends at -184.1, while the
  // middle already begins at -194.1. Without that margin a bend of the middle could open a gap.
  const [kiri, kanan] = SAMBUNG;
  const O = TITIK_JALUR.garisAir;
  const bagian = (kunci: string, kotak: Rancangan['kotak'], gambar: () => string, titik: Rancangan['titik']) => {
    const luar = ['pivot', 'O', 'garisAir', 'bibir'];
    // The scale is the inverse of the `k` stored with the sheet, so the two must come from the
    // same constant. Every frame also gets the waterline point as `O`, a common reference for
    // laying the parts together.
    return bingkai({ kunci, kotak, gambar, luar, skala: 1 / SKALA_LEMBAR_PACU3.jalur, titik: { O, ...titik } });
  };
  const air = pilihTitik('garisAir');
  // Seat names count from 1, so the first entry of the list becomes `kursi-1`.
  const kursi = Object.fromEntries(TITIK_JALUR.kursi.map((titik, i) => [`kursi-${i + 1}`, titik]));
  const tengah = { ...pilihTitik('garisAir', 'bibir'), ...kursi, sambung: SAMBUNG.map((x) => [x, 0]) };
  const titikBuritan = pilihTitik('puncakBuritan', 'buritanTempel', 'pompong', 'ekor');
  const titikLuan = pilihTitik('dekLuan', 'ukiranLuan', 'dasarLuan', 'hidung', 'ukiranDalam');
  return {
    berkas: `jalur/${nama}.webp`,
    awalan: `${nama}.`,
    ciri: { k: SKALA_LEMBAR_PACU3.jalur, grup: 'jalur' },
    bingkai: [
      bagian('buritan-dalam', [-250, -92, kiri + 6, -10], () => dalam(corak) + payungBuritan(corak), air),
      bagian('tengah-dalam', [kiri - 4, -32, kanan + 4, -10], () => dalam(corak), air),
      bagian('luan-dalam', [kanan - 6, -34, 244, -10], () => dalam(corak), air),
      bagian('buritan', [-282, -100, kiri + 6, 10], () => sisi(corak) + buritan(corak), titikBuritan),
      bagian('tengah', [kiri - 4, -26, kanan + 4, 12], () => sisi(corak), tengah),
      bagian('luan', [kanan - 6, -72, 282, 10], () => sisi(corak) + luan(corak), titikLuan),
    ],
  };
}

/**
 * Both sheets have the same frame names and points, and only the prefix tells them apart.
 */
export const LEMBAR_JALUR = [lembarJalur('tuan', TUAN), lembarJalur('saingan', SAINGAN)];
