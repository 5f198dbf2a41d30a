// The pinisi with its two masts and seven sails. The origin is the place on deck where the host stands.
import { taruh } from '../../../../lapis';
import { megamendung, tumpal, ukel } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { coret, hiasan, mata, mulut, padat, type Sikap } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { KORAL, mega, TOSKA } from '../unsur';
import { ikatKepala, kumis, orang } from './orang';

const LAYAR: Bahan = ['#FFFFFF', '#FFF4DC', '#E6C49C'];
/**
 * The foremast's head. Mast, gilded knob, pennant and the place of the forward gaff sail follow
 * it, but the stays and the three headsails have their own numbers.
 */
const PUCUK: Titik = [70, -560];
/** The origin lies 55 % of the way along the deck. */
const DEK = {
  dekKaki: [
    [-242, 0],
    [198, 0],
  ],
};

const kain = (d: string, bahan: Bahan, corak = '') => padat(d, bahan, corak, 12);

/** A gaff sail and its topsail, abaft a mast that stands on the origin. */
function layarTiang(): string {
  // Trim for the large lower sail alone; the topsail stays plain.
  const hias =
    gores('M-50 -380Q-74 -240 -52 -110M-104 -400Q-134 -250 -112 -110', LAYAR[2], 3) +
    pulas(persegi(-200, -150, 200, 44), TOSKA[1]) +
    tumpal(-196, -150, 196, 6, -30, TOSKA[1]) +
    megamendung({ x: -92, y: -268, skala: 5 }, BAHAN.naik);
  return (
    kain('M-6 -530V-378L-146 -426Q-66 -460 -6 -530Z', KORAL) +
    kain('M-6 -358L-152 -410Q-196 -260 -178 -112H-6Q-22 -240 -6 -358Z', LAYAR, hias) +
    batang('M0 -362L-160 -418M0 -110H-190', BAHAN.kayu, 9, 4)
  );
}

/**
 * The after mast's sails are the same drawing at 0.84, set at x = -140 to match the mast in
 * lambung. The headsails go from the outermost to the innermost, each overlapping the one before.
 */
const layar = () =>
  taruh(layarTiang(), di([-140, 0], 0, 0.84)) +
  taruh(layarTiang(), { x: PUCUK[0] }) +
  kain('M84 -516Q280 -350 392 -130Q340 -160 284 -156Q210 -350 84 -516Z', TOSKA) +
  kain('M84 -440Q236 -290 322 -104Q270 -134 208 -128Q170 -300 84 -440Z', LAYAR) +
  kain('M84 -356Q190 -240 244 -82Q170 -116 98 -104Q116 -230 84 -356Z', KORAL);

function anjungan(): string {
  const jendela = ulang(2, (i) => hiasan(persegi(-312 + 32 * i, -96, 20, 26, 9), BAHAN.emas));
  return (
    padat(persegi(-326, -112, 80, 90, 6), BAHAN.gading, jendela, 6) +
    padat('M-342 -108Q-310 -122 -286 -150Q-262 -122 -230 -108Z', KORAL, '', 5)
  );
}

/**
 * Everything that belongs behind the host: stays, masts, bowsprit, cabin and the inner side of the
 * hull. The near side is left to depan, so that a figure can stand between the two.
 */
const lambung = () =>
  coret(`M${PUCUK[0]} -530L400 -122M${PUCUK[0]} -530L-140 -450L-330 -70`, 3) +
  batang(`M${PUCUK[0]} 0V${PUCUK[1]}M-140 0V-470`, BAHAN.kayu, 14, 4.5) +
  batang('M230 -44L404 -122', BAHAN.kayu, 13, 4.5) +
  hiasan(bulat(...PUCUK, 11) + bulat(-140, -472, 10), BAHAN.emas) +
  anjungan() +
  padat('M-320 -50Q-40 -16 280 -66L240 30H-290Z', [BAHAN.kayu[1], BAHAN.kayu[2], '#4E2814']);

function depan(): string {
  // An open path on purpose: it is stroked as the rail, the planks and the stripes, and also
  // continued with curves to close the hull. A Z at its end would break these uses.
  const tepi = 'M-344 -62Q-280 -8 -160 -8H90Q220 -10 310 -92';
  const papan = ulang(4, (i) => taruh(gores(tepi, BAHAN.kayu[2], 3), { y: 58 + 22 * i }));
  // The offsets add up. The teal stripe lies 20 below the rail, and the ivory line inside it
  // another 20 lower, at 40, along the stripe's lower edge.
  const corak =
    papan +
    taruh(gores(tepi, TOSKA[1], 34) + taruh(gores(tepi, BAHAN.gading[1], 8), { y: 20 }), { y: 20 }) +
    ulang(6, (i) => hiasan(bulat(-190 + 56 * i, 14, 8), BAHAN.emas));
  return (
    padat(sulur([-286, 20, 9], [-318, 90, 18], [-336, 136, 20]), BAHAN.kayu, '', 6) +
    padat(`${tepi}C286 30 220 130 110 134H-180C-280 130 -326 40 -344 -62Z`, BAHAN.kayu, corak, 14) +
    batang(tepi, BAHAN.emas, 11, 4) +
    ukel({ x: 304, y: -86, skala: 3, putar: 20 }) +
    ukel({ x: -340, y: -58, skala: 2.6, cermin: true }) +
    mata([212, 22], [25, 23], { iris: BAHAN.naik, lirik: [0.3, 0], kelopak: [-1.1, -0.7] }) +
    mulut('M160 62Q204 82 248 64Q226 104 196 100Q170 92 160 62Z', [200, 104, 22], 'M150 50H260V70Q204 94 150 70Z') +
    mega(-210, 146, 250) +
    mega(170, 158, 210) +
    mega(-10, 156, 280)
  );
}

/** The pennant streams aft from the origin; `ombak` is how it waves. */
const panji = (ombak: number) =>
  padat(
    sulur([-14, 16, 16], [-50, 16 + ombak, 14], [-90, 16 - ombak, 9], [-134, 16 + ombak, 1]),
    BAHAN.turun,
    pulas(persegi(-140, 16, 150, 40), '#FFFFFF'),
    4,
  );

/**
 * The crew goes in after sails and pennant but before the near side, which hides their feet.
 * Without an argument the ship is drawn empty.
 */
const kapal = (awak = '') => lambung() + layar() + taruh(panji(8), di(PUCUK)) + awak + depan();

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MENUNJUK: Sikap = {
  kepala: [[6, -340], -6], badan: [[0, -204], 0], raut: 'seru',
  lengan: [[[-104, -200], [-62, -156], 'kepal'], [[110, -256], [180, -306], 'buka']],
  kaki: [[[-40, -90], [-50, -24], 0], [[56, -96], [52, -24], 0]],
};
/**
 * He is set 40 below the deck line, so his feet, at about y = 17, end up behind the near side,
 * whose rim runs at -8 amidships.
 */
const nakhoda = () =>
  taruh(
    orang(MENUNJUK, { baju: BAHAN.turun, hiasanKepala: () => kumis() + ikatKepala(BAHAN.naik) }),
    di([-10, 40], 0, 0.95),
  );

/**
 * Lifts the bow. The card's points go through the same turn, so they stay on the tilted figure.
 */
const MENANJAK = { putar: -7 };

/**
 * The ship's three parts share one origin and the same deck points, so they fit when stacked. The
 * card's points before the turn come from the captain's pose: head (6, -340) times 0.95, moved by
 * (-10, 40), is about (-4, -283), and his open hand lands near (161, -251). A change to MENUNJUK
 * or to his placement means working them out again.
 */
export const PINISI: Aksi = {
  bagian: [
    bagian('kapal-lambung', [-351, -579, 420, 39], lambung, { ...DEK, panjiPucuk: PUCUK }),
    bagian('kapal-layar', [-312, -540, 402, 3], layar, DEK),
    bagian('kapal-depan', [-378, -150, 357, 234], depan, DEK),
    bagian('panji-1', [-144, -9, 12, 48], () => panji(8), { tiang: ASAL }),
    bagian('panji-2', [-144, -15, 12, 42], () => panji(-8), { tiang: ASAL }),
    ...[130, 170, 210].map((lebar, i) => bagian(`awan-${i + 1}`, [-112, -66, 112, 60], () => mega(0, 0, lebar))),
  ],
  ikon: ikon([-400, -601, 442, 256], kapal),
  pahlawan: pahlawan([-387, -582, 402, 240], () => taruh(kapal(nakhoda()), MENANJAK), {
    wajah: dari(MENANJAK, [0, -283]),
    lempar: dari(MENANJAK, [160, -250]),
  }),
};
