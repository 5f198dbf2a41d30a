// The pictures of a round's end: the win, the loss and the podium.
import type { NilaiTitik, Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { MOMEN } from '../../../../../sv-game/tanjakan/kanvas/seni/kotak';
import { utuh } from '../../../atlas/bingkai';
import { jalurBintang, konfeti } from '../../../bentuk/benda';
import type { LenganRig } from '../../../bentuk/rig-kuali';
import { type Bahan, geser, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { sapuan } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { nosel } from '../aksi/properti';
import { pompa } from '../dunia/pom';
import { barrier, kerucut } from '../dunia/portal';
import { BAHAN, kuasUntuk } from '../gaya';
import { van } from '../kendaraan/mobil';
import { ban } from '../kendaraan/suku';
import { kualiUtuh, TELAPAK_KUALI } from '../kuali';
import {
  ambilTitik,
  bundar,
  cat,
  deret,
  letakkan,
  lonjong,
  type Model,
  padat,
  petak,
  pindah,
  silinder,
} from '../proyektor';
import { piala } from '../ui';
import { kepul, pentaskan } from './panggung';

const kuas = kuasUntuk(0.36);
const ASPAL: Bahan = ['#77758A', '#666472', '#3A3548'];

/**
 * Fills in what the three round-end pictures share: a height of 720, the file name, the pivot from
 * `MOMEN` and the group. Typing `kunci` by the keys of `MOMEN` makes an unknown picture a compile
 * error. `gambar` is passed as a function, so each caller works out its points first and the
 * drawing closes over the same coordinates.
 */
const momen = (kunci: keyof typeof MOMEN, lebar: number, titik: Record<string, NilaiTitik>, gambar: () => string) =>
  utuh(`splash/momen-${kunci}.webp`, {
    kunci: `momen.${kunci}`,
    size: [lebar, 720],
    pivot: MOMEN[kunci].dasarTengah,
    titik,
    gambar,
    ciri: { k: 0.6667, grup: 'momen' },
  });

/**
 * `s` is -1 or 1 and flips the x values alone; heights stay as given. With s = -1, an elbow of
 * [165, 0] and a hand of [172, -84] become [-165, 0] and [-172, -84], and `cermin` turns true.
 * Callers therefore write both arms as if for the positive side.
 */
const lengan = (s: number, siku: Titik, tangan: Titik, telapak: LenganRig['telapak']): LenganRig => ({
  bahu: [s * 92, 6],
  siku: [s * siku[0], siku[1]],
  tangan: [s * tangan[0], tangan[1]],
  telapak,
  cermin: s < 0,
});

function menang() {
  const mobil = letakkan(van(), { belok: 14, di: [0.35, 0.35, 0] });
  const mesin = letakkan(pompa(), { skala: 1.55, belok: 32, di: [-1.55, -1.75, 0] });
  // Two rows of eight squares: `i % 8` is the column and `i >> 3` the row. Adding the row to `i`
  // before the parity test shifts the second row by one, so i = 8 is skipped and i = 9 is painted
  // at u -1.1 to -0.7, v 2.1 to 2.5. The outermost corner, (1.7, 2.5), lies about 3.02 from the
  // centre, inside the floor's radius of 3.15.
  const catur = deret(16, (i) =>
    (i + (i >> 3)) % 2
      ? []
      : [
          cat(
            'atas',
            petak([-1.5 + (i % 8) * 0.4, -1.1 + (i % 8) * 0.4], [1.7 + (i >> 3) * 0.4, 2.1 + (i >> 3) * 0.4]),
            '#FFF8EC',
          ),
        ],
  );
  // The disc's top is at height 0, the same height at which the van and the pump are placed, so
  // both stand on it.
  const lantai = padat(silinder([0, 0, -0.3], [0, 0, 0], 3.15, 3.15, 0.1), ASPAL, catur);
  // All parts are measured together, then drawn below in layers. A separate staging for each layer
  // would give each its own scale and offset, and they would no longer fit.
  const panggung = pentaskan([lantai, ...mobil.bagian, ...mesin.bagian], MOMEN.menang.kotakIsi);
  // Takes a named point of a placed model through to picture pixels. The result is a list, since a
  // name may hold several points, such as a panel; single points are read with [0].
  const di = (model: Model, nama: string) => ambilTitik(model, nama).map(panggung.di);
  const [[x, kaki], [tx, ty], [nx, ny]] = [di(mobil, 'atap')[0], di(mobil, 'tangki')[0], di(mesin, 'nosel')[0]];
  const skala = 0.92;
  // Lifts the pot's origin above the roof point by its sole distance at the drawn scale, so that
  // the soles land on `kaki`. Changing `skala` keeps the feet in place.
  const y = kaki - TELAPAK_KUALI * skala;
  // `nosel` is the van's tank, where the nozzle is drawn, and not the pump's own nozzle point,
  // which serves as the start of the hose.
  const titik = {
    wajah: [x + 5, y - 30],
    kuali: [x, y],
    kakiKuali: [x, kaki],
    nosel: [tx, ty],
    layarPompa: di(mesin, 'layar'),
    stiker: di(mobil, 'stiker'),
  } as const;
  // Later pieces cover earlier ones: the hose comes after both models to pass in front of them,
  // and the nozzle after the hose whose end it takes over.
  return momen(
    'menang',
    641,
    titik,
    () =>
      geser(30, 24, konfeti(70, 580, 270, 22, 7)) +
      panggung.gambar([lantai]) +
      panggung.gambar(mesin.bagian) +
      panggung.gambar(mobil.bagian) +
      kuas.batang(`M${nx} ${ny}C${nx - 50} ${ny + 190} ${tx - 130} ${ty + 130} ${tx - 56} ${ty + 6}`, BAHAN.karet, 9) +
      taruh(nosel(), { x: tx, y: ty, skala: 1.4 }) +
      taruh(piala(BAHAN.emas), { x: x + 148, y: y - 50, skala: 0.5, putar: 12 }) +
      taruh(
        kualiUtuh('semangat', {
          kaki: 'berdiri',
          tutup: { y: -22, putar: -14 },
          lengan: [lengan(-1, [165, 0], [172, -84], 'jempol'), lengan(1, [165, 10], [160, -46], 'kepal')],
        }),
        { x, y, skala },
      ) +
      kilau(70, 150, 30, '#FFF3A0') +
      kilau(596, 330, 24, '#FFF3A0'),
  );
}

function kalah() {
  const mobil = letakkan(van(), { guling: -9, angguk: 15, belok: 4, di: [0.75, -0.55, 0.3] });
  // The darker patch comes last because it lies within the first one and would be hidden beneath
  // it.
  const lantai = padat(
    silinder([0, 0, -0.3], [0, 0, 0], 3.6, 3.6, 0.1),
    ASPAL,
    cat('atas', bundar(-0.7, 0.1, 2, 1.7), BAHAN.tanah[1]),
    cat('atas', bundar(-0.7, 1.5, 1.2, 1.1), BAHAN.tanah[1]),
    cat('atas', bundar(-0.8, 0.2, 1.5, 1.2), BAHAN.tanah[2]),
  );
  // Lifts make up for turning things about their foot: the fallen cone's base reaches 0.32 × 1.2 =
  // 0.384 from its axis, hence 0.38, and the flat tyre rises by half its width, 0.12.
  const puing = [
    ...pindah(barrier(true), { skala: 1.15, angguk: 12, belok: 20, di: [-2.3, -1.7, 0] }),
    ...pindah(kerucut(), { skala: 1.2, di: [2, 2.3, 0] }),
    ...pindah(kerucut(), { skala: 1.2, guling: 102, belok: 150, di: [-2.6, 0.9, 0.38] }),
    ...pindah([ban(0, [-0.12, 0.12], 0.43)], { guling: -90, di: [0.9, 3, 0.12] }),
    ...deret(4, (i) =>
      padat(
        lonjong([-1.9 + (i % 2) * 0.3, -1 + i * 0.5, 0.08], [0.14 + (i % 3) * 0.07, 0.16 + (i % 3) * 0.07, 0.14]),
        BAHAN.tanah,
      ),
    ),
  ];
  const panggung = pentaskan([lantai, ...mobil.bagian, ...puing], MOMEN.kalah.kotakIsi);
  // Fixed pixels, as are the smoke puffs below: neither follows the van if its pose or the box
  // changes.
  const [x, y] = [400, 570];
  const bintang = (bx: number, by: number, jari: number) =>
    geser(bx, by, kuas.padat(jalurBintang(jari), BAHAN.kuning, { bulat: 4 }));
  return momen(
    'kalah',
    781,
    { wajah: [x + 8, y - 30], kuali: [x, y], bintang: [x, y - 160] },
    () =>
      panggung.gambar([lantai]) +
      kepul(
        [
          [580, 300, 24],
          [602, 262, 32],
          [614, 212, 40],
          [596, 156, 46],
          [640, 110, 52],
          [570, 74, 56],
          [500, 88, 40],
          [690, 70, 36],
          [540, 126, 40],
          [600, 106, 40],
          [628, 56, 40],
        ],
        '#A8A4B8',
        '#6E6884',
      ) +
      panggung.gambar([...mobil.bagian, ...puing]) +
      taruh(
        kualiUtuh('pusing', {
          kaki: 'duduk',
          tutup: { x: 22, y: -4, putar: 20 },
          lengan: [lengan(-1, [150, 20], [158, 76], 'buka'), lengan(1, [170, -20], [126, -78], 'buka')],
        }),
        { x, y, skala: 0.8, putar: -7 },
      ) +
      bintang(x - 96, y - 120, 22) +
      bintang(x + 110, y - 136, 18),
  );
}

/** Second, first, third: each step's left edge, its top, and its metal. */
const ANAK_TANGGA: readonly (readonly [juara: number, x: number, y: number, bahan: Bahan])[] = [
  [2, 44, 470, BAHAN.baja],
  [3, 510, 516, ['#FFD2A0', '#E08A48', '#96481E']],
  [1, 277, 392, BAHAN.emas],
];
/**
 * The steps abut exactly: 44 + 233 = 277 and 277 + 233 = 510. A new width needs new left edges in
 * the table.
 */
const LEBAR_ANAK = 233;
const LANTAI_PODIUM = 672;

function podium() {
  // Each body ends at y = 682 whatever its top, because its height is the floor line less `y`; the
  // red base, painted later from 666, covers that end.
  const anak = ANAK_TANGGA.map(
    ([, x, y, bahan]) =>
      kuas.padat(persegi(x + 6, y + 10, LEBAR_ANAK - 12, LANTAI_PODIUM - y, 14), bahan, {
        bulat: 16,
        corak:
          pulas(persegi(x, y + 30, LEBAR_ANAK, 18), bahan[2], 0.5) +
          sapuan([x + 28, y + 60], [x + 26, y + 90], [x + 28, y + 128], 9, '#fff', 0.7),
      }) +
      kuas.padat(
        `M${x + 22} ${y - 16}H${x + LEBAR_ANAK - 22}L${x + LEBAR_ANAK} ${y + 14}v14q0 8 -8 8H${x + 8}q-8 0 -8 -8v-14Z`,
        [bahan[0], bahan[0], bahan[1]],
        {
          bulat: 5,
          corak:
            pulas(persegi(x, y + 14, LEBAR_ANAK, 24), bahan[1]) +
            pulas(`M${x + 66} ${y - 16}h101l10 30v24h-121v-24Z`, BAHAN.merah[1]) +
            pulas(persegi(x + 56, y + 14, 121, 24), BAHAN.merah[2], 0.5),
        },
      ) +
      ulang(2, (i) => geser(x + 48 + i * 137, (y + 40 + LANTAI_PODIUM) / 2, pulas(jalurBintang(15), bahan[2], 0.7))),
  );
  // The same curve as the rope drawn below with Q: its control point (393.5, 55) gives x linear in
  // t and a sag of 30t(1 - t), 7.5 px at the middle. Change both together, or the pennants leave
  // the rope.
  const tali = (t: number): Titik => [30 + t * 727, 40 + 30 * t * (1 - t)];
  const bendera = ulang(12, (i) => {
    // The winner's name stands in the middle.
    if (i > 2 && i < 9) return '';
    // Pennants 0 to 11 leave equal gaps at the ends: 0.32 / 12.5 = 0.0256 before the first and 1 -
    // 12.18 / 12.5 = 0.0256 after the last.
    const [[x0, y0], [x1, y1]] = [tali((i + 0.32) / 12.5), tali((i + 1.18) / 12.5)];
    return kuas.padat(
      `M${x0} ${y0}L${x1} ${y1}L${(x0 + x1) / 2} ${(y0 + y1) / 2 + 52}Z`,
      i % 2 ? BAHAN.putih : BAHAN.merah,
      { bulat: 5, garis: 0.8 },
    );
  });
  const tiang = (x: number) =>
    kuas.bambu([x, 40], [x, LANTAI_PODIUM], 14, 70) +
    geser(x, 29, kuas.padat(persegi(-14, -14, 28, 28, 14), BAHAN.emas, { bulat: 4 }));
  // Names go by rank, not by place in the table. Rank 1 gives a top of [393.5, 392] and a front of
  // [393.5, 552]; the front uses the same height formula as the two stars, so it falls midway
  // between them.
  const titik = ANAK_TANGGA.flatMap(([juara, x, y]): [string, Titik][] => [
    [`puncakJuara${juara}`, [x + LEBAR_ANAK / 2, y]],
    [`mukaJuara${juara}`, [x + LEBAR_ANAK / 2, (y + 40 + LANTAI_PODIUM) / 2]],
  ]);
  return momen(
    'podium',
    787,
    { ...Object.fromEntries(titik), bunting: [tali(0), tali(1)] },
    () =>
      bendera +
      kuas.batang('M30 40Q393.5 55 757 40', BAHAN.krem, 3, 0.6) +
      tiang(29) +
      tiang(758) +
      anak.join('') +
      kuas.padat(persegi(15, LANTAI_PODIUM - 6, 757, 39, 16), BAHAN.merah, {
        bulat: 7,
        corak: gores(`M36 ${LANTAI_PODIUM + 13}H751`, BAHAN.emas[1], 5),
      }),
  );
}

export const LEMBAR_MOMEN = [menang(), kalah(), podium()];
