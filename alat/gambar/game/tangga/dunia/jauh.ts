// The islands far behind the stair: without outline, and veiled in the colour of their sky.
import { pendar } from '../../../bentuk/benda';
import { gradasi } from '../../../cat';
import { b, taruh } from '../../../lapis';
import { BAHAN, type Bahan, bidang, bulat, gores, persegi, pulas, ulang } from '../gaya';
import { lumbung, meru, rumahGadang, stupa } from './bangunan';
import { akarCadas, bongkah, CADAS, gugusKristal, susunanBata } from './cadas';
import { keluarga, mengambang } from './keping';
import { awan } from './langit';
import { pohonMati } from './lembah';
import { beringin, DAUN_TUA, hamparan, kelapa, rimbun } from './tumbuhan';

/**
 * What one sky does to an island: the haze laid over it and the materials that it is built of.
 */
interface Udara {
  warna: string;
  /**
   * Opacity of the haze, from 0 to 1.
   */
  pekat: number;
  cadas: Bahan;
  tanah: Bahan;
  /**
   * Left out, the island gets no cloud and its glows turn from yellow to violet.
   */
  awan?: Bahan;
}

const SIANG: Udara = {
  warna: '#F4E4E4',
  pekat: 0.34,
  cadas: CADAS,
  tanah: BAHAN.daun,
  awan: ['#FFFFFF', '#FFFFFF', '#E6DEEE'],
};
const SENJA: Udara = {
  warna: '#B45A9C',
  pekat: 0.3,
  cadas: ['#E0A0A8', '#9A6494', '#5E3C78'],
  tanah: ['#C8F0C0', '#6CB8A8', '#3E7490'],
  awan: ['#FFE0D0', '#F6B4BC', '#C878A4'],
};
const JURANG: Udara = { warna: '#4A2C78', pekat: 0.34, cadas: BAHAN.batuUngu, tanah: BAHAN.batuUngu };

/**
 * The flood is composited `atop` the drawing, so it tints only what is painted and keeps the
 * transparency round it. At 0.34 the red of a black pixel becomes 0.34 * 244, about 83. Without
 * `sRGB` the filter would mix in linear light and give other colours. The id is fixed, so wrap a
 * whole drawing once, not its parts.
 */
const berkabut = (isi: string, { warna, pekat }: Udara) =>
  `<filter id="kabut" color-interpolation-filters="sRGB"><feFlood flood-color="${warna}" flood-opacity="${pekat}"/>` +
  `<feComposite operator="atop" in2="SourceGraphic"/></filter><g filter="url(#kabut)">${isi}</g>`;

/**
 * The lip is at (`x`, `y`) and the water falls `panjang` below it, fading out at the foot. Four
 * foam strands start in turn 8 and 22 below the lip, each 30% of the fall long.
 */
function airTerjun(x: number, y: number, panjang: number): string {
  const air = gradasi(0, ['#8FE0FF', 0], ['#E6FAFF', 0.55, 0.9], ['#FFFFFF', 1, 0]);
  const buih = ulang(4, (i) => gores(`M${i * 4 - 5} ${8 + (i % 2) * 14}v${b(panjang * 0.3)}`, '#FFFFFF', 1.2, 0.8));
  return taruh(pulas(`M-12 -8Q-6 -8 -8 6L-10 ${panjang}H13L10 4Q10 -8 2 -9Z`, air) + buih, { x, y });
}

/** Rice terraces, each smaller than the one below. */
const sawah = (x: number) =>
  ulang(4, (i) => {
    // The lowest terrace has radius 78 at y -8, the top one radius 30 at y -44, shifted 15 to the
    // left. For `sawah(-40)` the top is at (-55, -44), which is where the first island puts its
    // `lumbung`; move them together.
    const [rx, tengah, y] = [78 - i * 16, x - i * 5, -8 - i * 12];
    const padi: Bahan = i % 2 ? ['#FFF2A0', '#DCD862', '#A8B848'] : ['#D8F58A', '#9AD656', '#62B544'];
    // The dark ellipse 8 lower shows as the terrace's bank, and the pale patch as water.
    return (
      bidang(bulat(tengah, y + 8, rx, 15 - i), DAUN_TUA, { garis: 0 }) +
      bidang(bulat(tengah, y, rx, 13 - i), padi, {
        garis: 0,
        bayang: 2,
        corak: pulas(bulat(tengah + rx * 0.5, y + 5, rx * 0.3, 2.5), '#C8F0FF'),
      })
    );
  });

const gunung = () =>
  bidang('M-80 0Q-34 -30 -16 -88L-4 -84L4 -88L14 -85Q34 -30 84 0Z', ['#B9B0D8', '#8A86B8', '#62609A'], {
    garis: 0,
    bayang: 9,
    corak: gores('M-9 -82Q-14 -50 -34 -22M2 -82Q4 -56 -4 -30M10 -80Q18 -48 32 -24', '#62609A', 2.5, 0.7),
  });

/**
 * The radius is also the seed, so bushes of equal radius get the same seed.
 */
const semak = (x: number, r: number, y = -4) => rimbun(r, r * 0.55, { x, y }, { bahan: DAUN_TUA, garis: 0, benih: r });
/**
 * The 0 here and in `pohon` is the outline's width: these pieces are also used elsewhere with an
 * outline.
 */
const kristal = (x: number, tinggi: number) => gugusKristal(tinggi, { x }, 0);
const pohon = (x: number, skala: number) => pohonMati({ x, skala }, 0);

/** A broken pier. */
const reruntuhan = (x: number, tinggi: number) =>
  bidang(`M${x} 4V${-tinggi}l9 6l5 -4l6 12l6 3V4Z`, BAHAN.batuUngu, {
    garis: 0,
    corak: susunanBata(x, -tinggi, 26, tinggi, BAHAN.batuUngu, 8),
  });

interface Pulau {
  kunci: string;
  udara: Udara;
  /**
   * Half the width of the ground. The rocks, the roots, the cloud and the box are all scaled from
   * it, and it seeds them too, so changing it also changes their shapes.
   */
  rx: number;
  /** How far what stands on it reaches up. */
  tinggi: number;
  /**
   * Drawn round the middle of the ground, with y growing downwards. A function, so that nothing is
   * drawn until the frame is.
   */
  isi: () => string;
  /** Where the glows of lamps and crystals shine through the haze. */
  nyala?: readonly (readonly [x: number, y: number])[];
}

/**
 * Loose rocks and roots come first, then the ground that covers their tops, then what stands on
 * it. The cloud goes over the foot of the island but still under the haze.
 */
function lukisPulau({ udara, rx, isi, nyala = [] }: Pulau): string {
  const rupa = { bahan: udara.cadas, benih: rx, garis: 0 };
  const daratan =
    bongkah(rx * 0.09, rupa, { x: -rx * 0.72, y: rx * 0.85 }) +
    bongkah(rx * 0.06, rupa, { x: rx * 0.5, y: rx * 1.1 }) +
    akarCadas(rx * 1.9, rx * 1.3, rupa) +
    hamparan(rx, rx * 0.14, { bahan: udara.tanah, garis: 0, benih: rx }) +
    isi();
  const mega = udara.awan ? awan(rx * 1.1, rx * 0.4, 0.4, rx, udara.awan, udara.awan) : '';
  // Added after `berkabut`, since the haze would dull them.
  const cahaya = nyala.map(([x, y]) => pendar(30, udara.awan ? '#FFD678' : '#C79BFF', { x, y }, 0.5));
  return berkabut(daratan + taruh(mega, { x: rx * 0.52, y: rx * 0.62 }), udara) + cahaya.join('');
}

/** The sky is drawn at half resolution, so an island can be shown larger than it is drawn. */
const LOGIS_PULAU = 1;

/**
 * An `rx` of 140 gives a box 322 wide. Drawn at 1 / 0.7 that is 460 pixels, while the table says
 * 1, because a `logis` in `ciri` wins over the piece's own. `tinggi` sets only the top of the box
 * and must cover the tallest thing in `isi`.
 */
const pulau = (satu: Pulau) =>
  mengambang({
    kunci: satu.kunci,
    logis: 0.7,
    ciri: { logis: LOGIS_PULAU },
    kotak: [-satu.rx * 1.15, -satu.tinggi, satu.rx * 1.15, satu.rx * 1.32],
    gambar: () => lukisPulau(satu),
  });

const PULAU_SIANG: Pulau[] = [
  {
    kunci: 'z2-pulau-jauh-a',
    udara: SIANG,
    rx: 140,
    tinggi: 130,
    isi: () =>
      kelapa(88, { x: 84 }) +
      kelapa(62, { x: 66, cermin: true }) +
      sawah(-40) +
      lumbung({ x: -56, y: -44 }) +
      semak(104, 24) +
      airTerjun(44, 18, 150),
  },
  {
    kunci: 'z2-pulau-jauh-b',
    udara: SIANG,
    rx: 116,
    tinggi: 150,
    isi: () => beringin(84, { x: -52 }) + meru(7, { x: 28 }) + meru(3, { x: 76, y: 4, skala: 0.75 }) + semak(-8, 20, 2),
  },
  {
    kunci: 'z2-pulau-jauh-c',
    udara: SIANG,
    rx: 128,
    tinggi: 110,
    // The mountain comes first so that the palms, bushes and `stupa` stand before it.
    isi: () =>
      taruh(gunung(), { x: 18, y: -4 }) +
      kelapa(58, { x: -92 }) +
      semak(74, 34) +
      stupa({ x: -44, y: 4 }) +
      semak(18, 24, 2) +
      airTerjun(-86, 14, 110),
  },
];

const PULAU_LAIN: Pulau[] = [
  {
    kunci: 'z3-pulau-besar',
    udara: SENJA,
    rx: 170,
    tinggi: 160,
    nyala: [
      [-104, -14],
      [108, -14],
    ],
    // The plinth's top is at y -22, where the large `stupa` stands; the four small ones stand
    // before it at x -63, -21, 21 and 63. The glows share their x with the two `meru`.
    isi: () =>
      bidang(persegi(-76, -22, 152, 24, 2), BAHAN.batu, { garis: 0 }) +
      stupa({ y: -22, skala: 1.9 }) +
      ulang(4, (i) => stupa({ x: i * 42 - 63, y: -6, skala: 0.6 })) +
      meru(5, { x: -104 }) +
      meru(5, { x: 108 }) +
      semak(-140, 22) +
      airTerjun(-30, 24, 170),
  },
  {
    kunci: 'z3-pulau-sedang',
    udara: SENJA,
    rx: 112,
    tinggi: 122,
    nyala: [[46, -14]],
    isi: () => beringin(104, { x: -34 }) + meru(5, { x: 46 }) + semak(84, 18),
  },
  {
    kunci: 'z3-desa-gadang',
    udara: SENJA,
    rx: 146,
    tinggi: 122,
    nyala: [
      [-44, -22],
      [-4, -22],
      [78, -10],
    ],
    // Two glows sit 20 to either side of the large house's x, the third near the small house. They
    // do not follow when a house is moved.
    isi: () =>
      kelapa(86, { x: -112 }) +
      kelapa(76, { x: 62 }) +
      rumahGadang({ x: -24, y: 2, skala: 1.3 }) +
      rumahGadang({ x: 82, y: 6, skala: 0.7 }) +
      semak(-112, 22),
  },
  {
    kunci: 'z3-pulau-kecil',
    udara: SENJA,
    rx: 72,
    tinggi: 112,
    isi: () => kelapa(78, { x: 8 }) + lumbung({ x: -24, y: 2 }) + semak(36, 20),
  },
  {
    kunci: 'zm-batu-jauh-besar',
    udara: JURANG,
    rx: 136,
    tinggi: 130,
    nyala: [
      [46, -44],
      [-96, -18],
    ],
    // The glows lie a little under halfway up the two crystals at 46 and -96; the one at 102 has
    // none.
    isi: () => pohon(-36, 2.4) + kristal(46, 96) + kristal(-96, 40) + kristal(102, 32),
  },
  {
    kunci: 'zm-batu-jauh-sedang',
    udara: JURANG,
    rx: 100,
    tinggi: 100,
    nyala: [[-40, -28]],
    isi: () => reruntuhan(12, 66) + reruntuhan(54, 38) + kristal(-40, 62),
  },
  {
    kunci: 'zm-batu-jauh-kecil',
    udara: JURANG,
    rx: 62,
    tinggi: 80,
    nyala: [[22, -14]],
    isi: () => pohon(-16, 1.4) + kristal(22, 34),
  },
];

/**
 * The list an island is in decides its id: `sampel.z2-pulau-jauh-a`, but
 * `paralaks.z3-pulau-besar`. Moving one to the other list renames its frame.
 */
export const JAUH = [...keluarga('sampel', PULAU_SIANG.map(pulau)), ...keluarga('paralaks', PULAU_LAIN.map(pulau))];
