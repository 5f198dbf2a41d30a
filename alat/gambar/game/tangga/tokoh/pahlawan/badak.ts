// The charging rhinoceros.
import { bingkai } from '../../../../atlas/bingkai';
import { taruh } from '../../../../lapis';
import { kawung } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, pulas, segi, ulang } from '../../gaya';
import { kartuWajah, pertebal, type Sosok, samping, type Tokoh } from '../baris';
import { antara, dari, di, sulur, type Titik } from '../bentuk';
import { debu } from '../properti/tanah';
import * as anggota from './anggota';
import { coret, hiasan, type Kaki, padat, type Raut } from './anggota';

/**
 * Draws a rhinoceros that faces left, in three stances: gathering, charging and pushing. Each
 * stance is plain data that `badak` turns into a drawing function and a set of named points, and
 * `BADAK` wraps these into frames and adds a card showing the head alone. Head and body are drawn
 * round their own origins and then placed, whereas the legs are computed directly in the figure's
 * coordinates, because their hips follow the tilted body while knees and ankles stay where the
 * stance puts them.
 */
const KULIT: Bahan = ['#CFCBE0', '#9A95B4', '#666082'];
/**
 * The lightest tone here is the middle tone of `KULIT`, which sets the far limbs back behind the
 * near ones.
 */
const KULIT_JAUH: Bahan = ['#9A95B4', '#757094', '#524C6C'];
/**
 * In the head's own coordinates. The horn's outline and the frame's `cula` point both use it, so
 * they cannot drift apart.
 */
const UJUNG_CULA: Titik = [-158, -152];
/** The front of the horn, with which he pushes. */
const DAHI: Titik = [-168, -40];
// biome-ignore format: front and hind leg of the far side, then of the near side
const PANGKAL_KAKI: readonly Titik[] = [[-100, 60], [90, 50], [-60, 70], [118, 50]];

// biome-ignore format: an outline
const TELAPAK: readonly Titik[] = [[-33, -4], [33, -4], [40, 24], [34, 32], [0, 35], [-36, 33], [-42, 26]];

interface SikapBadak {
  kepala: readonly [Titik, number];
  badan: readonly [Titik, number];
  /** In the order of `PANGKAL_KAKI`. */
  kaki: readonly Kaki[];
  raut: Raut;
  /**
   * Dust clouds, the largest first. Their scale is 4 less the index, so a list may hold four at
   * most; an empty one draws nothing.
   */
  debu: readonly Titik[];
}

const telinga = (x: number, putar: number, bahan: Bahan) =>
  taruh(
    padat(
      'M-14 8C-34 -20 -22 -52 2 -66C26 -46 30 -16 14 8Z',
      bahan,
      pulas('M-4 0C-16 -18 -10 -36 1 -46C12 -32 14 -16 6 0Z', '#F2A0B0'),
      5,
    ),
    { x, y: -84, putar },
  );

function mulut(raut: Raut): string {
  if (raut === 'seru')
    return anggota.mulut(
      'M-132 66Q-60 74 -4 40Q-8 100 -64 106Q-112 104 -132 66Z',
      [-56, 104, 30],
      'M-140 50H0V46Q-60 90 -140 76Z',
    );
  // Clenched teeth: the tongue has radius 0, and the teeth are a block larger than the mouth on
  // all sides, so they fill it. The strokes added afterwards part them.
  const geram = anggota.mulut(
    'M-118 70Q-60 72 -12 46Q-2 66 -14 80Q-66 102 -118 70Z',
    [0, 0, 0],
    'M-130 30H10V110H-130Z',
  );
  return geram + coret('M-86 70v14M-60 66v22M-35 58v28', 2.8);
}

function kepala(raut: Raut): string {
  const tengkorak =
    'M96 -10C96 -72 50 -102 0 -98C-44 -94 -62 -52 -98 -36C-140 -26 -164 4 -160 42C-158 62 -146 72 -134 76C-124 112 -80 124 -30 114C40 110 96 70 96 -10Z';
  const kerut =
    gores('M52 10Q60 54 22 80M-48 -10q12 12 10 26M-8 4q16 8 34 -2', KULIT[2], 4.4) +
    pulas(bulat(50, -50, 6) + bulat(66, -32, 4) + bulat(36, -68, 4), KULIT[2], 0.6);
  const cula = `M-150 -2C-176 -44 -178 -100 ${UJUNG_CULA.join(' ')}C-142 -100 -112 -66 -84 -36Q-104 -2 -150 -2Z`;
  const galur = gores('M-162 -34q30 2 52 -24M-168 -64q20 0 36 -18', BAHAN.gading[2], 3.6);
  // The far ear goes under the skull and the near one over it. The eyelid runs from -0.05 at the
  // corner by the horn to -0.85 at the other, and this slant makes the glare.
  return (
    telinga(6, -8, KULIT_JAUH) +
    padat(tengkorak, KULIT, kerut, 13) +
    telinga(62, 32, KULIT) +
    padat('M-78 -44Q-86 -78 -74 -106Q-58 -80 -40 -68Q-52 -44 -78 -44Z', BAHAN.gading, '', 5) +
    padat(cula, BAHAN.gading, galur) +
    anggota.mata([4, -26], [25, 25], {
      iris: BAHAN.turun,
      lirik: [-0.32, 0.12],
      besar: 0.56,
      kelopak: [-0.05, -0.85],
    }) +
    pulas(sulur([-28, -28, 5], [4, -46, 9], [40, -58, 4]), KULIT_JAUH[2]) +
    taruh(pulas(bulat(0, 0, 13, 8), '#3A3350'), { x: -122, y: 32, putar: 30 }) +
    gores('M-134 16q20 -6 30 16', KULIT[2], 4) +
    mulut(raut)
  );
}

function badan(): string {
  const tubuh =
    'M-150 -30C-140 -120 -70 -156 -10 -136C30 -122 60 -126 100 -120C170 -108 196 -40 184 20C172 90 110 118 20 120C-80 124 -160 80 -150 -30Z';
  const pelana = 'M-22 -150H110Q122 -70 104 -6Q46 16 -10 -4Q4 -70 -22 -150Z';
  // Folds and saddle are handed over as the body's pattern, not as layers of their own. The gold
  // trim repeats the saddle's lower curve, so the two must be changed together.
  const corak =
    gores('M-44 -130Q-14 -30 -40 70M132 -104Q150 -40 130 10', KULIT[2], 5) +
    hiasan(pelana, BAHAN.turun, kawung(-24, -150, 150, 170, 38, '#FFC0A0')) +
    batang('M104 -6Q46 16 -10 -4', BAHAN.emas, 13, 3);
  const ekor = padat(sulur([176, -50, 11], [210, -70, 7], [222, -106, 6]), KULIT, '', 4);
  // The tail comes before the trunk, which covers its root.
  return (
    ekor +
    padat(sulur([222, -102, 7], [226, -122, 13], [244, -146, 1]), BAHAN.besi, '', 4) +
    padat(tubuh, KULIT, corak, 18)
  );
}

function kaki(sikap: SikapBadak, i: number): string {
  const [, tumit, putar] = sikap.kaki[i];
  // The first two legs of `PANGKAL_KAKI` are those of the far side.
  const bahan = i < 2 ? KULIT_JAUH : KULIT;
  const kuku = ulang(3, (j) => hiasan(`M${-40 + 23 * j} 34q0 -22 11 -22t11 22Z`, BAHAN.gading));
  const letak = di(tumit, putar);
  // The hip turns with the body: in `MENGAIS`, tilted 24 degrees about [50, -240], the first leg's
  // [-100, 60] comes to about [-66, -226].
  const pangkal = dari(di(...sikap.badan), PANGKAL_KAKI[i]);
  const telapak = segi(TELAPAK.map((titik) => dari(letak, titik)));
  const kerut = taruh(gores('M-24 -14q22 10 46 0M-18 -30q16 7 32 0', bahan[2], 3.6), letak);
  // Limb and foot share one path, so a single outline runs round both with no seam at the ankle.
  const tungkai = padat(anggota.tungkai(pangkal, sikap.kaki[i], [56, 41, 33]) + telapak, bahan, kerut, 11);
  // The fading spot lies halfway between hip and body's middle, so the outline is lost towards the
  // trunk and kept on the lower leg.
  return anggota.menyatu(tungkai + taruh(kuku, letak), antara(pangkal, sikap.badan[0], 0.5), 78);
}

function badak(sikap: SikapBadak): Sosok {
  // Drawing and points share this placement, its 1.1 enlargement included. In `MENDORONG` the
  // horn's tip comes to about [-354, -280], just inside the frame's left edge at -372.
  const letakKepala = di(...sikap.kepala, 1.1);
  const gambar = () =>
    anggota.tumpuk(
      sikap.debu.map((titik, i) => anggota.bawa((garis) => debu(garis * 0.7), di(titik, 0, 4 - i))).join(''),
      kaki(sikap, 0),
      kaki(sikap, 1),
      taruh(badan(), di(...sikap.badan)),
      kaki(sikap, 2),
      kaki(sikap, 3),
      taruh(kepala(sikap.raut), letakKepala),
    );
  const titik = { wajah: sikap.kepala[0], massa: sikap.badan[0] };
  return { gambar, titik: { ...titik, cula: dari(letakKepala, UJUNG_CULA), dahiDorong: dari(letakKepala, DAHI) } };
}

// biome-ignore format: a line for the body, one for each side's legs
const MENGAIS = badak({
  kepala: [[-104, -340], 8], badan: [[50, -240], 24], raut: 'ancang', debu: [[240, -46]],
  kaki: [[[-140, -190], [-150, -130], 30], [[70, -96], [60, -38], 0],
    [[-56, -124], [-64, -38], 0], [[172, -100], [166, -38], 0]],
});

// biome-ignore format: as above
const MENERJANG = badak({
  kepala: [[-132, -320], -8], badan: [[44, -254], 12], raut: 'seru', debu: [[170, -46], [260, -36]],
  kaki: [[[-130, -150], [-196, -132], 64], [[130, -120], [150, -66], -24],
    [[-70, -130], [-112, -70], 32], [[220, -150], [272, -122], -60]],
});

// biome-ignore format: as above
const MENDORONG = badak({
  kepala: [[-130, -190], -22], badan: [[40, -216], -6], raut: 'ancang', debu: [],
  kaki: [[[-40, -90], [-60, -38], 0], [[140, -100], [170, -42], -14],
    [[10, -90], [30, -38], -6], [[214, -110], [256, -54], -34]],
});

/**
 * These boxes are written by hand and do not follow the stances, so a moved limb or horn calls for
 * a look at its box. Standing soles end near y 0: an ankle at -38 plus the foot's 35 gives -3.
 */
export const BADAK: Tokoh = {
  aksi: [
    samping('turun2.badak-samping-A', [-300, -544, 346, 8], 0.8, MENGAIS),
    samping('turun2.badak-samping-B', [-346, -500, 336, 8], 0.8, MENERJANG),
    bingkai({
      ...{ kunci: 'turun2.badak-dorong', kotak: [-372, -400, 320, 12], skala: 0.52 },
      titik: { ...MENDORONG.titik, bawahTengah: [60, 0] },
      gambar: () => pertebal(MENDORONG.gambar(), 6),
      ciri: { jenis: 'world' },
    }),
  ],
  kartu: kartuWajah('turun2', () => kepala('ancang'), [-34, -18], 0.42),
};
