/*
 * Draws the hill-climb game's scenes, logo and action images and hands them to produkGambar. A
 * theme supplies the colours and extra scenery, one function paints the tilted road from it, and
 * vehicles are then set on that road in its own rotated coordinates. Bursts, dust and airborne
 * vehicles use plain picture coordinates instead, so they don't follow when something on the road
 * is moved. The same scene functions are reused with different themes to give each world its own
 * pictures.
 */
import { AKSI_3D, AKSI_25D, balik } from '../../bentuk/aksi-tanjakan';
import { alas, konfeti, pendar, sinar } from '../../bentuk/benda';
import { KENDARAAN } from '../../bentuk/kendaraan';
import {
  asap,
  awan,
  benturan,
  bintangMalam,
  bukit,
  dekat,
  deretEmoji,
  garisLaju,
  langit,
  matahari,
  percik,
  untaian,
  vinyet,
} from '../../bentuk/latar';
import { gradasi, liat } from '../../cat';
import { bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { polos, tempelan } from '../tanjakan';
import { adegan } from './adegan';
import { gambarAksi } from './aksi';
import { bayang, logoGame, tanah } from './logo';

/**
 * Holds what changes between worlds. The first bukit pair colours the hills painted first and the
 * second the ones over them, and tambahan is ready-made SVG that goes behind both. debu colours
 * the sparks of the pushing scene; the rocket scene keeps its own fixed colours.
 */
interface Tema {
  langit: string[];
  bukit: readonly [readonly [string, string], readonly [string, string]];
  tanah: readonly [string, string];
  jalan: readonly [string, string];
  tambahan: string;
  debu: string[];
}

const TEMA: Record<'rumput' | 'gurun' | 'salju' | 'bulan', Tema> = {
  rumput: {
    langit: ['#2f8df4', '#7fd0ff', '#ffe9b8'],
    bukit: [
      ['#8fd0a8', '#6fb890'],
      ['#6fc45a', '#3f9a4a'],
    ],
    tanah: ['#7fd84a', '#2f8a3a'],
    jalan: ['#c98a52', '#7a4a2c'],
    tambahan: `${matahari(770, 110, 46)}${awan(180, 110, 1.1)}${awan(470, 70, 0.8)}${deretEmoji([
      ['1f333', 92, 70, 300],
      ['1f332', 84, 150, 318],
      ['1f333', 70, 880, 158],
    ])}`,
    debu: ['#c98a52', '#e8b47a', '#7a4a2c'],
  },
  gurun: {
    langit: ['#ff7a3c', '#ffb05a', '#ffe6a8'],
    bukit: [
      ['#f0b070', '#d98f52'],
      ['#e89a4f', '#c06f38'],
    ],
    tanah: ['#ffcf7a', '#d98a3c'],
    jalan: ['#e0a060', '#a0602c'],
    tambahan: `${matahari(240, 130, 62, '#fff0a0')}${deretEmoji([
      ['1f335', 110, 96, 296],
      ['1f335', 70, 190, 318],
      ['1f42a', 92, 850, 150],
    ])}`,
    debu: ['#ffcf7a', '#d98a3c', '#fff0c0'],
  },
  salju: {
    langit: ['#5f8fd8', '#a8ccf4', '#f4faff'],
    bukit: [
      ['#d8e6f6', '#a8c4e4'],
      ['#eaf3fc', '#b4cfea'],
    ],
    tanah: ['#ffffff', '#a8c8ea'],
    jalan: ['#dfeaf6', '#8aa4c4'],
    tambahan: `${awan(240, 100, 1.2)}${awan(700, 70, 0.9)}${deretEmoji([
      ['1f332', 110, 80, 290],
      ['1f332', 84, 160, 312],
      ['2603-fe0f', 84, 880, 142],
    ])}${percik(480, 240, 600, 90, ['#ffffff'], 4, 21)}`,
    debu: ['#ffffff', '#cfe4fa', '#a8c8ea'],
  },
  bulan: {
    langit: ['#05081a', '#141c48', '#3a3f8a'],
    bukit: [
      ['#4a4f78', '#2f3358'],
      ['#6a6f98', '#40446e'],
    ],
    tanah: ['#b4b8d4', '#5c6088'],
    jalan: ['#8d92b4', '#4a4e74'],
    tambahan: `${bintangMalam(120, 330)}${emoji('1f30d', 150, { x: 200, y: 120 })}${emoji('1fa90', 84, { x: 800, y: 90 })}`,
    debu: ['#d8dcf4', '#8d92b4', '#ffffff'],
  },
};

/** The slope climbs from the lower left to the upper right; everything on it is turned with it. */
const SUDUT = -12;
/**
 * The ground and road run from -700 to 800 around the pivot at (480, 400), well beyond the
 * 960-wide picture, so that no bare corner shows once they are turned by SUDUT. The road starts at
 * -18, which leaves a 16-unit strip of ground above it. The ground gradient reaches its second
 * colour at 0.4 of 700, or 280 units down.
 */
const lereng = (tema: Tema) =>
  langit(...tema.langit) +
  tema.tambahan +
  bukit([330, 270, 320, 230, 250, 180], tema.bukit[0]) +
  bukit([380, 330, 350, 290, 250, 230], tema.bukit[1]) +
  taruh(
    `<rect x="-700" y="-34" width="1500" height="700" fill="${gradasi(0, [tema.tanah[0], 0], [tema.tanah[1], 0.4])}"/>` +
      `<rect x="-700" y="-18" width="1500" height="96" fill="${gradasi(0, tema.jalan[0], tema.jalan[1])}"/>` +
      `<rect x="-700" y="-18" width="1500" height="9" fill="#fff" opacity=".35"/>` +
      Array.from(
        { length: 16 },
        (_, i) => `<rect x="${-700 + i * 96}" y="30" width="50" height="9" rx="4.5" fill="#fff6dc" opacity=".75"/>`,
      ).join(''),
    { x: 480, y: 400, putar: SUDUT },
  );

/** Places a vehicle of 256 units on the slope, `x` along it from the middle of the picture. */
const diLereng = (isi: string, x: number, skala: number) =>
  taruh(alas(110, 12, { x: 128, y: 230 }) + isi, { x: 480, y: 400, putar: SUDUT }).replace(
    /^(<g transform="[^"]*)"/,
    `$1 translate(${x} ${-226 * skala + 26}) scale(${skala})"`,
  );

/**
 * diLereng adds a vehicle's shift and scale by rewriting the opening g tag that taruh returns. If
 * that tag stopped starting with its transform attribute, the regular expression would not match,
 * and the vehicle would stay unscaled at the pivot without an error.
 */
const jip = bekukan(KENDARAAN.jip());
const bus = bekukan(KENDARAAN.busTelolet());
const ojol = bekukan(KENDARAAN.ojol());
const sawit = bekukan(balik(KENDARAAN.trukSawit()));
const roket = bekukan(AKSI_3D.roket);
const tnt = bekukan(AKSI_3D.tnt);

/**
 * The posts end at y 248, which gerbang uses as the foot when it shifts by -128 and -248. The 12
 * squares of 17 units fill x 26 to 230 and alternate between y 40 and 23, giving a two-row checker
 * under the text.
 */
const gerbangBeku = bekukan(
  `<g filter="${liat(7, '#3a0a2a', 0.5)}"><path d="M36 248V62M220 248V62" stroke="#ff5a4a" stroke-width="17" stroke-linecap="round"/><rect x="16" y="14" width="224" height="52" rx="12" fill="#fff6e2"/></g>` +
    Array.from(
      { length: 12 },
      (_, i) => `<rect x="${26 + i * 17}" y="${i % 2 ? 23 : 40}" width="17" height="17" fill="#2a1a30"/>`,
    ).join('') +
    teks('FINISH', { huruf: 'lilita', tinggi: 24, isi: '#ff5a2e', tepi: [[5, '#ffffff']] }, { x: 128, y: 53 }),
);
/** The finish gate, standing on (x, y). */
const gerbang = (x: number, y: number, skala = 1) => taruh(taruh(gerbangBeku, { x: -128, y: -248 }), { x, y, skala });

/**
 * The x given to diLereng is the left edge of a 256-unit drawing. The bus at -432 and scale 1.22
 * ends near -120, just past the jeep's start at -132; the jeep ends near 196, past the truck's
 * 186. The two bursts sit on these contacts, so moving or resizing a vehicle means moving them
 * too. For any scale, the -226 * skala + 26 shift puts a drawing's y 226 at 26 on the road.
 */
export const aduDorong = (tema: keyof typeof TEMA = 'rumput') => [
  lereng(TEMA[tema]),
  gerbang(900, 262, 0.86),
  diLereng(ojol, -556, 0.84),
  diLereng(bus, -432, 1.22),
  diLereng(jip, -132, 1.28),
  diLereng(sawit, 186, 1.26),
  garisLaju(12, '#ffffff', 14, SUDUT, 0.4),
  benturan(346, 352, 52),
  benturan(654, 286, 62),
  percik(654, 330, 150, 24, TEMA[tema].debu, 5),
  percik(346, 392, 140, 22, TEMA[tema].debu, 5, 4),
  dekat(asap(50, 520, 1.5, '#fff0d8', 0.5)),
  vinyet(0.42),
];

/**
 * Jeep and rocket bypass diLereng because they are off the ground. Both tilt by -24, twice the
 * slope's angle, and must keep the same tilt to look joined.
 */
const roketTerbang = (tema: keyof typeof TEMA) => [
  lereng(TEMA[tema]),
  garisLaju(22, '#ffffff', 6, -26, 0.5),
  pendar(240, '#ffb04a', { x: 300, y: 330 }, 0.8),
  taruh(roket, { x: 170, y: 296, putar: -24, skala: 1.05 }),
  taruh(jip, { x: 392, y: 168, putar: -24, skala: 1.22 }),
  benturan(418, 314, 60),
  asap(150, 440, 1.25, '#fff0d8'),
  asap(56, 492, 1.6, '#ffe0b8'),
  percik(330, 380, 200, 30, ['#ffd23f', '#ff7a2e', '#fff6c0'], 6),
  vinyet(0.45),
];

const ledakan = () => {
  const bata = ['#ff9a5c', '#e0582c'].map((warna) =>
    bekukan(
      `<g filter="${liat(20, '#5a1a10', 0.5)}"><rect x="20" y="72" width="216" height="112" rx="24" fill="${warna}"/></g>`,
    ),
  );
  // Fragments turn about the centre of their 256-unit drawing. For i = 4 the remainders give x
  // 198, y 86, a turn of 8 and a scale of 0.27, with the first brick colour.
  const lontaran = Array.from({ length: 18 }, (_, i) =>
    taruh(taruh(bata[i % 2], { x: -128, y: -128 }), {
      x: 70 + ((i * 137) % 420),
      y: 60 + ((i * 89) % 330),
      putar: (i * 47) % 180,
      skala: 0.2 + (i % 3) * 0.07,
    }),
  ).join('');
  return [
    lereng(TEMA.rumput),
    `<rect width="960" height="540" fill="#3a0a1a" opacity=".35"/>`,
    sinar(560, 18, '#ffd23f', { x: 300, y: 270, putar: 8 }, 0.85),
    benturan(300, 268, 205, ['#fff7c4', '#ff8a1f']),
    lontaran,
    asap(150, 420, 1.7, '#ffd8a8', 0.9),
    asap(440, 436, 1.3, '#ffe6c4', 0.9),
    taruh(jip, { x: 380, y: 130, putar: 16, skala: 1.15 }),
    taruh(tnt, { x: 704, y: 96, putar: -8, skala: 0.9 }),
    percik(300, 268, 330, 60, ['#ffd23f', '#ff5a2e', '#fff6c0'], 7),
    vinyet(0.55),
  ];
};

const menang = () => [
  lereng(TEMA.rumput),
  sinar(620, 20, '#fff0a0', { x: 470, y: 250 }, 0.6),
  gerbang(500, 408, 2),
  diLereng(jip, -140, 1.18),
  emoji('1f3c6', 150, { x: 740, y: 300, putar: 10 }),
  untaian(24, 26, 'panji', 17),
  konfeti(90, 960, 420, 17, 5),
  deretEmoji([
    ['1f64c', 84, 84, 478],
    ['1f389', 100, 196, 482],
    ['1f44f', 80, 880, 420],
  ]),
  vinyet(0.35),
];

/**
 * The grass edge lies 16 to 20 units below the earth edge, which leaves a strip of road showing.
 * Both rise at about 21 to 22 degrees, which the jeep's -21 turn follows.
 */
const LOGO_TANJAKAN = logoGame('tanjakan', {
  latar: ['#2f9df4', '#8fdcff', '#ffe0a0'],
  isi:
    pendar(80, '#fff0a8', { x: 196, y: 66 }, 0.9) +
    tanah('M0 236L256 132V256H0Z', '#c98a52', '#6a3a24') +
    tanah('M0 252L256 152V256H0Z', '#7fd84a', '#2f8a3a') +
    taruh(KENDARAAN.jip(), { x: 8, y: 74, skala: 0.78, putar: -21, saring: bayang }),
  judul: ['LERENG', 'BERANI'],
  huruf: 'lilita',
  warna: ['#fff3a0', '#ff9a1f'],
  tepi: ['#8a2a12', '#ffffff'],
  gaya: { miring: 8 },
});

/**
 * The keys of AKSI_25D drive both image sets, so each of them must also exist in AKSI_3D; a kind
 * found only in AKSI_3D gets no image here.
 */
export const PRODUK = [
  // The actions look in the control app as they do in the game.
  ...Object.keys(AKSI_25D).flatMap((kind) => [
    gambarAksi('tanjakan-aksi', kind, polos(AKSI_3D[kind])),
    gambarAksi('tanjakan25-aksi', kind, tempelan(bekukan(AKSI_25D[kind]))),
  ]),
  ...LOGO_TANJAKAN,
  adegan('sv-games/tanjakan/adu-dorong', aduDorong(), 'spanduk'),
  adegan('hp/tanjakan-adu', aduDorong()),
  adegan('sv-games/tanjakan/roket-terbang', roketTerbang('rumput')),
  adegan('sv-games/tanjakan/ledakan', ledakan()),
  adegan('sv-games/tanjakan/menang', menang()),
  adegan('sv-games/tanjakan-gurun/adu-dorong', aduDorong('gurun')),
  adegan('sv-games/tanjakan-salju/adu-dorong', aduDorong('salju')),
  adegan('sv-games/tanjakan-bulan/roket-terbang', roketTerbang('bulan')),
].map(produkGambar);
