// The pictures that only the two-camp mode loads. The page scales them by their height, so each box is cut tight.
import { BINGKAI_AKSI_PACU3 } from '../../../../sv-game/lomba/pacu3/aksi/bingkai/tabel';
import { berkasJson } from '../../../aset/produk';
import { bingkai, type Rancangan, utuh } from '../../atlas/bingkai';
import { produkAtlas } from '../../atlas/produk';
import { tataLembar } from '../../atlas/tata';
import type { Lembar } from '../../atlas/tipe';
import { taruh } from '../../lapis';
import { BAHAN, buatKuas, type Kuas } from '../lomba/gaya';
import { serindit } from './aksi/burung';
import { harimauDorongA, harimauDorongB } from './aksi/harimau';
import { pompong } from './aksi/pompong';
import { harimauMenerkam, ombakBono } from './aksi/splash';
import { berangGandeng, berangRenang, berangSelam, berangSplash } from './duakubu/berang';
import { tapirBerdiri, tapirPergi, tapirSplash, tapirSundul } from './duakubu/tapir';

/** Makes frames of one height and outline, in pixels. */
const setinggi =
  (tinggi: number, garis: number) => (kunci: string, kotak: Rancangan['kotak'], gambar: (kuas: Kuas) => string) => {
    // A box 53 units high in the 260 pixel set gets a scale of about 4.91, and one 291 high gets
    // about 0.89. Enlarging a box therefore shrinks the figure within its frame.
    const skala = tinggi / (kotak[3] - kotak[1]);
    // The pivot is the middle of the box's lower edge, so a box that is wider on one side shifts
    // the figure against its pivot. Frames that alternate should be cut with that in mind.
    return bingkai({
      kunci,
      kotak,
      skala,
      pivot: [(kotak[0] + kotak[2]) / 2, kotak[3]],
      // Only drawings that accept this brush follow `garis`. The tiger and the wave are called
      // without it and keep the line they draw themselves.
      gambar: () => gambar(buatKuas(garis / skala)),
    });
  };
/**
 * For the frames that share the action sheet. The other maker is for the splash pictures, twice as
 * high with an outline only one pixel wider.
 */
const sosok = setinggi(260, 5);
const besar = setinggi(520, 6);

/**
 * Anchor points of the scene frames, reused so that bird, boat and tiger are put together here
 * just as they are there.
 */
const {
  'serindit-kepak-a': SERINDIT,
  pompong: POMPONG,
  'harimau-dorong-a': DORONG_A,
  'harimau-dorong-b': DORONG_B,
} = BINGKAI_AKSI_PACU3;
/** He pushes for either team here, so his scarf has neither's colour. */
const KAIN_HARIMAU = BAHAN.ungu;

/**
 * The boat is mirrored about x = 0, which is why its box lies wholly on the negative side, from
 * -94 to -3. The frame keys also become the keys of `aksi.json`, so renaming one changes what a
 * reader of that file has to ask for.
 */
export const AKSI_DUAKUBU: Lembar = {
  berkas: 'dk/aksi.webp',
  bingkai: [
    sosok('serindit-besar', [3, 4, 62, 57], (kuas) => serindit(kuas, { ...SERINDIT.titik, sayap: -128 })),
    sosok('pompong', [-94, 7, -3, 127], (kuas) => taruh(pompong(kuas, POMPONG.titik), { cermin: true })),
    sosok('berang-renang-a', [-81, -139, 75, 2], (kuas) => berangRenang(kuas, true)),
    sosok('berang-renang-b', [-80, -141, 74, 2], (kuas) => berangRenang(kuas, false)),
    sosok('berang-gandeng-a', [-132, -146, 132, 2], (kuas) => berangGandeng(kuas, 1)),
    sosok('berang-gandeng-b', [-132, -146, 132, 2], (kuas) => berangGandeng(kuas, -1)),
    sosok('berang-selam', [-73, -131, 68, 3], berangSelam),
    sosok('tapir-sundul-a', [-107, -153, 140, -1], (kuas) => tapirSundul(kuas, true)),
    sosok('tapir-sundul-b', [-107, -153, 140, -1], (kuas) => tapirSundul(kuas, false)),
    sosok('tapir-berdiri', [-107, -184, 145, -1], tapirBerdiri),
    sosok('tapir-pergi', [-110, -170, 139, -1], tapirPergi),
    sosok('harimau-dorong-a', [2, 4, 477, 295], () => harimauDorongA(DORONG_A.titik, KAIN_HARIMAU)),
    sosok('harimau-dorong-b', [1, 7, 406, 284], () => harimauDorongB(DORONG_B.titik, KAIN_HARIMAU)),
  ],
};

/**
 * Kept as a list of single frames because each becomes a file of its own, named after its key. The
 * two wave pictures share one box and differ only in the colour passed in, so they come out equal
 * in size.
 */
export const SPLASH_DUAKUBU = [
  besar('splash-berang', [-118, -196, 118, 29], berangSplash),
  besar('splash-tapir', [-113, -219, 139, -4], tapirSplash),
  besar('splash-harimau', [45, 172, 684, 685], () => harimauMenerkam(KAIN_HARIMAU)),
  besar('splash-bono-kawan', [37, 41, 685, 810], () => ombakBono(BAHAN.jingga, 110)),
  besar('splash-bono-lawan', [37, 41, 685, 810], () => ombakBono(BAHAN.biru, 110)),
];

/**
 * Ends in `dk`, the same folder as in the image paths, and so `aksi.json` can name its image
 * without a folder.
 */
const FOLDER = 'sv-game/public/pacu3/dk';
/**
 * Lays out the action sheet once as the module loads and turns the list of places into a table by
 * frame id. It reads the same sheet that goes to the atlas products below, so a new frame enters
 * both the picture and the table.
 */
const frames = Object.fromEntries(tataLembar(AKSI_DUAKUBU).tempat.map(({ id, x, y, w, h }) => [id, { x, y, w, h }]));

/**
 * Gathers the action sheet, one image for each splash, and two JSON files. The splash table holds
 * only width and height: each splash fills its own image, so there is no position to look up.
 */
export const PRODUK = [
  ...produkAtlas({
    folder: 'pacu3',
    lembar: [AKSI_DUAKUBU, ...SPLASH_DUAKUBU.map((satu) => utuh(`dk/${satu.kunci}.webp`, satu))],
  }),
  berkasJson(`${FOLDER}/aksi.json`, { meta: { atlas: 'aksi.webp' }, frames }),
  berkasJson(
    `${FOLDER}/splash.json`,
    Object.fromEntries(SPLASH_DUAKUBU.map(({ kunci, size: [w, h] }) => [kunci, { w, h }])),
  ),
];
