// The kite that pulls, and the boy who flies it.
import { taruh } from '../../../../lapis';
import { tumpal } from '../../dunia/ragam';
import { BAHAN, batang, bulat, gores, pulas, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { coret, hiasan, padat, type Sikap } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, bagianKecil, ikon, pahlawan } from '../baris';
import { type NamaRaut, raut } from '../raut';
import { KORAL, TOSKA, tambang } from '../unsur';
import { ikatKepala, orang } from './orang';

/**
 * The three kite entries share this scale and so stay equal in size to each other; the tail and
 * the handle are registered without it.
 */
const SKALA = 0.62;
const TALI: Titik = [0, 96];
/**
 * This is the lowest tip of the paper outline in layangan. If that tip moves, move this too, or
 * the tail hangs free of the kite.
 */
const PANGKAL_EKOR: Titik = [0, 196];
const CINCIN: Titik = [0, -62];

/**
 * The tassels are plotted for the right wing tip, near (152, -38); a negative sisi mirrors them to
 * the left. They are drawn before the paper, which covers their roots.
 */
const jumbai = (sisi: number) =>
  taruh(
    hiasan(sulur([150, -36, 5], [172, 0, 10], [164, 40, 8], [182, 74, 2]), KORAL) +
      hiasan(sulur([150, -36, 5], [148, 6, 9], [136, 44, 2]), BAHAN.emas) +
      hiasan(bulat(152, -38, 11), BAHAN.emas),
    { cermin: sisi < 0 },
  );

function layangan(nama: NamaRaut): string {
  const kertas = 'M0 -172Q66 -92 152 -38Q62 66 0 196Q-62 66 -152 -38Q-66 -92 0 -172Z';
  // Four triangles meet at the spars' crossing, with like colours on opposite corners. They
  // overshoot the paper a little (180 against 172 at the top, 160 against 152 at the sides), so no
  // bare strip is left along its edge.
  const corak =
    pulas('M0 -180V-38H-160Z', TOSKA[1]) +
    pulas('M0 200V-38H160Z', TOSKA[1]) +
    pulas('M0 -180V-38H160Z', KORAL[1]) +
    pulas('M0 200V-38H-160Z', KORAL[1]) +
    gores(kertas, BAHAN.emas[1], 24) +
    gores('M152 -38Q62 66 0 196', BAHAN.emas[2], 10) +
    gores('M0 -172Q-66 -92 -152 -38', BAHAN.emas[0], 10) +
    batang('M0 -172V196M-152 -38Q0 -76 152 -38', BAHAN.bambu, 7, 2) +
    tumpal(-36, 98, 72, 3, 26, '#FFF2D6') +
    hiasan(bulat(0, -10, 90, 88), BAHAN.gading);
  return (
    jumbai(-1) +
    jumbai(1) +
    padat(kertas, BAHAN.emas, corak) +
    raut(nama, { x: -3, y: -12, skala: 0.98 }, BAHAN.naik) +
    hiasan(bulat(0, -174, 11), KORAL)
  );
}

/**
 * The origin is the tail's root. The bows sit at hand-set points close to the rope, each turned 20
 * degrees more than the last (0, 20, 40, 60). The count given to ulang must match the length of
 * simpul.
 */
function ekor(): string {
  const simpul: Titik[] = [
    [-12, 34],
    [-8, 76],
    [-34, 112],
    [-74, 130],
  ];
  const pita = (i: number) =>
    hiasan('M0 0L-22 -13Q-27 0 -22 13ZM0 0L22 -13Q27 0 22 13Z', [KORAL, BAHAN.emas, TOSKA][i % 3]) +
    hiasan(bulat(0, 0, 5), BAHAN.gading);
  return (
    tambang('M0 0Q-20 30 -10 54T-34 112Q-50 128 -90 132', 3) + ulang(4, (i) => taruh(pita(i), di(simpul[i], 20 * i)))
  );
}

/** A bar as wide as the host's raised hands, on a bridle that clears his lid. */
export const palang = () =>
  batang('M-84 0H84', BAHAN.kayu, 14, 4.5) + hiasan(bulat(-88, 0, 10) + bulat(88, 0, 10), BAHAN.emas);

const pegangan = () =>
  tambang(`M-56 0L${CINCIN.join(' ')}L56 0`, 4) + palang() + batang(bulat(...CINCIN, 10), BAHAN.emas, 6, 3);

/**
 * The joints are turned by the same angle as the picture, so string and tail stay on the paper. At
 * 14 degrees the tail root (0, 196) swings to about (-47, 190). Only a positive turn gets the
 * laughing face.
 */
const miring = (putar: number) => ({
  gambar: () => taruh(layangan(putar > 0 ? 'tawa' : 'riang'), { putar }),
  titik: { tali: dari({ putar }, TALI), ekor: dari({ putar }, PANGKAL_EKOR) },
});
const [TEGAK, KE_KANAN, KE_KIRI] = [0, 14, -14].map(miring);

// biome-ignore format: a line for the body, one for the arms, one for the legs
const BERLARI: Sikap = {
  kepala: [[0, -330], -8], badan: [[0, -196], 6], raut: 'seru',
  lengan: [[[-88, -206], [-120, -152], 'kepal'], [[98, -240], [146, -290], 'kepal']],
  kaki: [[[-56, -80], [-126, -64], 70], [[78, -112], [72, -34], -6]],
};
/**
 * Kite and tail root are both worked out from this placement, so they move together. The string's
 * end and the lempar point in LAYANGAN are plain numbers and must be changed by hand.
 */
const LETAK_LAYANGAN = di([286, -500], 20, 0.95);

/**
 * The string starts at (146, -290), the raised hand in BERLARI. The kite is drawn after tail and
 * string and hides their upper ends.
 */
const anakDanLayangan = () =>
  taruh(ekor(), { ...di(dari(LETAK_LAYANGAN, PANGKAL_EKOR), 6, 1.6), cermin: true }) +
  coret('M146 -290Q200 -340 250 -420', 4) +
  taruh(layangan('tawa'), LETAK_LAYANGAN) +
  orang(BERLARI, { baju: BAHAN.naik, hiasanKepala: () => ikatKepala(BAHAN.turun) });

export const LAYANGAN: Aksi = {
  bagian: [
    bagianKecil('layangan', [-199, -199, 199, 211], SKALA, TEGAK.gambar, TEGAK.titik),
    bagianKecil('layangan-miring-kanan', [-211, -193, 190, 205], SKALA, KE_KANAN.gambar, KE_KANAN.titik),
    bagianKecil('layangan-miring-kiri', [-190, -193, 211, 205], SKALA, KE_KIRI.gambar, KE_KIRI.titik),
    bagian('ekor', [-102, -9, 24, 162], ekor, { kait: ASAL }),
    bagian('pegangan', [-105, -81, 105, 18], pegangan, { genggam: ASAL, cincin: CINCIN }),
  ],
  ikon: ikon([-192, -195, 213, 207], KE_KIRI.gambar),
  pahlawan: pahlawan([-162, -672, 456, 0], anakDanLayangan, { wajah: [80, -330], lempar: [286, -500] }, 0.42),
};
