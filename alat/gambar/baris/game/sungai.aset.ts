// The river games: two boat races and the dam.
import { konfeti, pendar, sinar } from '../../bentuk/benda';
import { gelombang, padu } from '../../bentuk/kendaraan';
import { kuali } from '../../bentuk/kuali';
import {
  asap,
  awan,
  benturan,
  bukit,
  deretEmoji,
  garisLaju,
  langit,
  matahari,
  percik,
  untaian,
  vinyet,
} from '../../bentuk/latar';
import { maskot } from '../../bentuk/pose';
import { jalur, karungPasir } from '../../bentuk/tokoh';
import { gradasi, liat, potong } from '../../cat';
import { b, bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { adegan } from './adegan';
import { type AksiGame, lencanaGame, lencanaHalaman } from './aksi';
import { bayang, logoGame, tanah } from './logo';

/** Waves of a river, row behind row; the last row is nearest. */
function air(y: number, warna: readonly string[], barisan = 5): string {
  // The water fills everything from y down to the frame's lower edge, so what is drawn before it,
  // such as tree trunks, is covered from there on.
  let isi = `<rect y="${y}" width="960" height="${540 - y}" fill="${gradasi(0, ...warna)}"/>`;
  for (let i = 0; i < barisan; i++) {
    // The gaps between rows grow towards the viewer: the rows lie 16, 45, 88, 145 and 216 below
    // the water's edge.
    const yy = y + 16 + i * i * 7 + i * 22;
    const l = 60 + i * 18;
    // Each bend starts where the last one ended, and the count is rounded up so that a row passes
    // the right edge. Row 0 has 19 bends of 60, or 1140 units; row 4 has 9 of 132, or 1188, which
    // still covers the frame after its start at -92.
    const ombak = Array.from({ length: Math.ceil(1100 / l) }, () => `q${l / 2} ${-7 - i * 2.5} ${l} 0`).join('');
    // Each row starts 23 further left than the one behind, so the crests don't line up, and nearer
    // rows are thicker and less faint.
    isi += `<path d="M${-i * 23} ${b(yy)}${ombak}" fill="none" stroke="#fff" stroke-width="${2.5 + i}" stroke-linecap="round" opacity="${b(0.2 + i * 0.05)}"/>`;
  }
  return isi;
}

/**
 * Dusk water from the far edge to the near one, shared by the scenes of both boat races.
 */
const SUNGAI_SENJA = ['#ffc890', '#4fb8ac', '#128088', '#0b4a5c'];

/** Foam thrown up along a boat. */
const buih = (x: number, y: number, lebar: number, skala = 1) =>
  Array.from({ length: Math.round(lebar / 26) }, (_, i) => {
    // Bubbles stand 26 apart with radii from 9 to 19 before scaling. A width of 390 gives 15 of
    // them, the last at x + 364. Remainders vary size, height and opacity, so the foam looks
    // uneven yet comes out the same each time.
    const r = (9 + ((i * 7) % 11)) * skala;
    return `<circle cx="${b(x + i * 26)}" cy="${b(y + ((i * 13) % 9))}" r="${b(r)}" fill="#fff" opacity="${b(0.65 + ((i * 3) % 4) * 0.09)}"/>`;
  }).join('');

/** A boat needs more room than a square: it is frozen at half its size. */
const perahuBeku = (isi: string) => {
  // The offset leaves room above the hull for tall figures: one placed at y -86 lands at 70 - 86 *
  // 0.46 = 30, still inside the square.
  const beku = bekukan(taruh(isi, { x: 24, y: 70, skala: 0.46 }));
  // The point given is where (128, 104) of the frozen square goes, and the boat turns about it.
  // Dividing by 0.46 undoes the shrinking, so callers give scales in the boat's own units: 0.92
  // becomes 2. The figure must match the one used for freezing.
  return (x: number, y: number, skala: number, putar = 0) =>
    taruh(taruh(beku, { x: -128, y: -104 }), { x, y, skala: skala / 0.46, putar });
};

/**
 * The crew of the red and the dragon boat. Codes joined by 200d make up a single figure.
 */
const AWAK_A = ['1f468', '1f466', '1f468-200d-1f9b1', '1f471', '1f466'];
const AWAK_B = ['1f469', '1f467', '1f9d5', '1f469-200d-1f9b1', '1f467'];

/**
 * This is a function that places the boat, not a picture; the drawing itself is made once at load.
 */
const perahuMerah = perahuBeku(
  jalur(
    ['#ff6a4a', '#b8142f'],
    '#ffd23f',
    AWAK_A,
    ['#ff8a3c', '#ffd23f'],
    emoji('1f38f', 76, { x: 448, y: 8, cermin: true }),
  ),
);
const perahuUngu = perahuBeku(
  jalur(['#8f6bff', '#4a22b0'], '#7fffe0', AWAK_B, ['#7a4dff', '#4ad6ff'], emoji('1f3f4', 62, { x: 452, y: 10 })),
);
const perahuNaga = perahuBeku(
  jalur(
    ['#3fd08a', '#0a7a5a'],
    '#ffd23f',
    AWAK_A,
    ['#1fb87a', '#ffe27a'],
    emoji('1f432', 124, { x: 446, y: 18, cermin: true }),
  ),
);
/** The boy who dances on the bow gives pacu3 its face: here it is the pot. */
const perahuPacu3 = perahuBeku(
  jalur(
    ['#ff9a3c', '#c8441a'],
    '#fff1c4',
    ['1f468', '1f466', '1f468', '1f466'],
    ['#14a8a0', '#ffd23f'],
    taruh(maskot('rayakan'), { x: 330, y: -86, skala: 0.6 }),
  ),
);

const ombakBesar = bekukan(gelombang());

/**
 * The flag darkens the hills alone; the trees keep their colours. Water has to be drawn after this
 * to cover the trunks: the first palm reaches 190 + 65 = 255, below the water's edge at 236 or
 * 240.
 */
const hutan = (gelap = false) =>
  bukit([230, 190, 215, 180, 220, 200], gelap ? ['#1a5a5a', '#0f3a44'] : ['#7fcf8a', '#4aa06a']) +
  deretEmoji([
    ['1f334', 130, 60, 190, -6],
    ['1f333', 104, 150, 216],
    ['1f334', 108, 262, 200, 8],
    ['1f333', 92, 690, 214],
    ['1f334', 134, 800, 184, -8],
    ['1f333', 112, 900, 208],
  ]);

const siang = () =>
  langit('#2f9df4', '#a8e6ff', '#fff3c8') + matahari(610, 96, 42) + awan(160, 84) + awan(420, 58, 0.7);
/**
 * The low sun belongs behind the hills, so a scene that has a forest lists it after this sky.
 */
const senja = () =>
  langit('#1f5a78', '#ff9a5c', '#ffe0a0') +
  matahari(480, 196, 70, '#ffe9a0') +
  awan(180, 90, 1, '#ffd0b0', 0.7) +
  awan(790, 70, 0.9, '#ffd0b0', 0.7);

/**
 * The far boat and its foam come before the near ones. Foam always follows its own boat, because
 * it has to cover the hull where it meets the water. The great wave is mirrored from x 1010 and,
 * at scale 1.75, reaches left to 562; the part past 960 is cut off by the frame.
 */
const PACU = [
  adegan('hp/pacu-kartu', [
    siang(),
    hutan(),
    air(236, ['#3fc8d8', '#0f6a8a']),
    perahuMerah(330, 292, 0.9, -2),
    buih(150, 340, 390, 0.8),
    perahuNaga(480, 402, 1.42, -3),
    buih(120, 478, 700, 1.3),
    garisLaju(16, '#ffffff', 12, -3, 0.5),
    vinyet(0.4),
  ]),
  adegan('sv-games/pacu/ombak', [
    langit('#3a5a8a', '#7fb8d8', '#e6f6ff'),
    air(220, ['#3f9ae0', '#0f3a7a']),
    taruh(ombakBesar, { x: 1010, y: 0, skala: 1.75, cermin: true }),
    perahuMerah(380, 372, 1.34, -14),
    buih(90, 500, 780, 1.5),
    percik(560, 300, 300, 60, ['#ffffff', '#c8f0ff'], 8),
    vinyet(0.5),
  ]),
  adegan('sv-games/pacu/turbo', [
    siang(),
    hutan(),
    air(236, ['#3fc8d8', '#0f6a8a']),
    garisLaju(36, '#ffffff', 4, 0, 0.75),
    emoji('1f680', 190, { x: 110, y: 386, putar: 45 }),
    asap(40, 440, 1.3),
    perahuMerah(530, 384, 1.42),
    buih(190, 464, 740, 1.4),
    vinyet(0.4),
  ]),
  adegan('sv-games/pacu/juara', [
    senja(),
    hutan(true),
    air(240, SUNGAI_SENJA),
    sinar(560, 18, '#fff0a0', { x: 480, y: 210 }, 0.5),
    untaian(26, 30, 'panji'),
    perahuMerah(480, 412, 1.36),
    buih(150, 486, 680, 1.2),
    emoji('1f3c6', 176, { x: 480, y: 176 }),
    konfeti(90, 960, 440, 16, 8),
    vinyet(0.4),
  ]),
];

const gendang = bekukan(emoji('1fa98', 240, { x: 128, y: 128 }));
/**
 * The rings widen from 96 to 168 while they grow thinner, from 13 to 6, and fainter. The drum
 * comes last, in the middle: its square of 256 at scale 0.64 is about 164 wide, hence the shift by
 * 82.
 */
const ketukan = (x: number, y: number) =>
  [96, 132, 168]
    .map(
      (r, i) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#fff1b0" stroke-width="${13 - i * 3.5}" opacity="${0.85 - i * 0.24}"/>`,
    )
    .join('') + taruh(gendang, { x: x - 82, y: y - 82, skala: 0.64 });

/**
 * Built like the race card, with the rival small and far behind and the pot's boat large in front.
 * The drum's rings at (110, 128) pass the frame's edges and are cut there.
 */
const splashPacu3 = () => [
  senja(),
  hutan(true),
  air(240, SUNGAI_SENJA),
  untaian(18, 22, 'panji', 19),
  perahuUngu(300, 296, 0.8, -2),
  buih(130, 340, 360, 0.7),
  perahuPacu3(470, 404, 1.5, -2),
  buih(100, 484, 720, 1.3),
  percik(850, 440, 120, 30, ['#ffffff', '#ffe6c0'], 7),
  ketukan(110, 128),
  vinyet(0.42),
];

/**
 * In the first duel scene the two tints share the edge from 330 to 360, so both paths must change
 * together. The cinema bars come last and cover the top and bottom 46 units, foam included. In the
 * result scene gold is listed after silver and bronze to lie over them.
 */
const PACU3 = [
  adegan('hp/pacu3-kartu', splashPacu3()),
  adegan('sv-games/pacu3/duakubu', [
    senja(),
    air(210, SUNGAI_SENJA),
    `<path d="M0 210H960V360L0 330Z" fill="#14a8a0" opacity=".25"/><path d="M0 330L960 360V540H0Z" fill="#7a3fe0" opacity=".25"/>`,
    perahuPacu3(430, 282, 1.12, -2),
    buih(160, 342, 540, 1),
    perahuUngu(540, 428, 1.3, -2),
    buih(210, 494, 640, 1.2),
    benturan(868, 348, 82),
    teks('VS', { huruf: 'lilita', tinggi: 54, isi: '#d8302c', tepi: [[5, '#ffffff']] }, { x: 868, y: 374 }),
    vinyet(0.42),
  ]),
  adegan('sv-games/pacu3/duakubu-sinema', [
    langit('#0f2a4a', '#14a8a0', '#ffd08a'),
    air(260, ['#1f9aa0', '#082a44']),
    garisLaju(34, '#fff0c0', 8, -8, 0.8),
    pendar(340, '#ffb04a', { x: 560, y: 330 }, 0.7),
    perahuPacu3(490, 360, 1.84, -9),
    buih(40, 486, 900, 1.6),
    `<rect width="960" height="46" fill="#000"/><rect y="494" width="960" height="46" fill="#000"/>`,
  ]),
  adegan('sv-games/pacu3/duakubu-hasil', [
    senja(),
    hutan(true),
    air(240, SUNGAI_SENJA),
    sinar(560, 18, '#fff0a0', { x: 480, y: 230 }, 0.5),
    perahuPacu3(480, 428, 1.24),
    buih(150, 494, 680, 1.1),
    deretEmoji([
      ['1f948', 136, 330, 190, -8],
      ['1f949', 122, 630, 200, 8],
      ['1f947', 178, 480, 160],
    ]),
    konfeti(80, 960, 420, 16, 3),
    vinyet(0.4),
  ]),
];

/**
 * The wall's outline in the frame's units, used to keep the shade at its foot from spilling over
 * the banks. It has to follow the place of the stretched wall in the dam scene.
 */
const BENDUNG = 'M120 196H840L900 540H60Z';
/**
 * Drawn in a square and stretched later, so the shapes here look narrower than in the scene. The
 * gaps between the level joints stay near 50, and the upright ones lean outwards with the sides.
 */
const tembokBendungan = bekukan(
  `<g filter="${liat(14, '#1a2a4a', 0.5)}"><path d="M40 18H216L250 238H6Z" fill="${gradasi(0, '#e6edf6', '#8a9ab8')}"/></g>` +
    `<path d="M34 66H222M27 116H229M19 168H237" stroke="#6f80a4" stroke-width="3" opacity=".7"/>` +
    `<path d="M84 20L72 236M128 20V236M172 20L184 236" stroke="#6f80a4" stroke-width="3" opacity=".5"/>`,
);

/** Water that shoots out of a hole in the wall and breaks below. */
const semburan = (x: number, y: number, skala = 1, cermin = false) =>
  taruh(
    `<path d="M-13 -5C30 -30 96 -8 118 122L30 128C34 70 14 26 -13 16Z" fill="${gradasi(0, '#ffffff', '#8fdcff', '#3f9cf4')}"/>` +
      '<path d="M10 0C52 0 80 44 92 118M4 10C34 26 50 70 54 122" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".85"/>' +
      '<ellipse cx="-4" cy="4" rx="13" ry="16" fill="#14305a"/>' +
      [
        [34, 126, 17],
        [60, 134, 21],
        [90, 130, 20],
        [116, 126, 15],
        [14, 132, 11],
        [136, 132, 9],
      ]
        .map(([cx, cy, r]) => `<circle cx="${cx}" cy="${cy}" r="${r}" fill="#fff" opacity=".9"/>`)
        .join(''),
    { x, y, skala, cermin },
  );

const karungBeku = bekukan(karungPasir());
/**
 * The shift by 128 puts the sack's middle at (x, y), so scaling and turning leave it in place,
 * which makes piles easy to lay out.
 */
const karung = (x: number, y: number, skala = 0.34, putar = 0) =>
  taruh(taruh(karungBeku, { x: -128, y: -128 }), { x, y, skala, putar });

/**
 * The lake comes before the wall, whose top edge at 18 * 1.56 + 168 = 196 hides the water's lower
 * rim at 210. The wall needs 3.6 across but 1.56 down, so that stretch sits in a group of its own
 * inside the placing step; its foot ends at about 539, just inside the frame. The flag changes
 * sky, clouds and hills, while lake and wall stay the same.
 */
const bendungan = (badai: boolean) =>
  (badai
    ? langit('#1a2444', '#3a5a8a', '#8ab0d0') +
      awan(170, 80, 1.7, '#6f80a8', 0.95) +
      awan(470, 54, 1.5, '#8090b8', 0.95) +
      awan(800, 84, 1.8, '#6f80a8', 0.95)
    : langit('#3fa0f4', '#b8ecff', '#fff6d0') + matahari(800, 90, 44) + awan(210, 84)) +
  bukit([250, 170, 150, 160, 150, 240], badai ? ['#3f6a6a', '#284a54'] : ['#7fcf8a', '#4aa06a']) +
  `<path d="M120 150H840V210H120Z" fill="${gradasi(0, '#7fe0ff', '#1f7ad0')}"/><path d="M120 152q30 -12 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0" fill="none" stroke="#fff" stroke-width="6" opacity=".8"/>` +
  taruh(`<g transform="scale(3.6 1.56)">${tembokBendungan}</g>`, { x: 20, y: 168 }) +
  `<g clip-path="${potong(BENDUNG)}"><rect y="430" width="960" height="110" fill="#1f4a7a" opacity=".25"/></g>`;

const hujan = (jumlah = 70) =>
  Array.from({ length: jumlah }, (_, i) => {
    // Remainders spread the drops the same way each time: drop 5 falls at x 1055 % 980 = 75 and y
    // 685 % 520 = 165. The range goes past 960 because drops lean to the left, so those starting
    // just outside can still enter the frame.
    const [x, y] = [(i * 211) % 980, (i * 137) % 520];
    return `<path d="M${x} ${y}l-9 30" stroke="#c8e6ff" stroke-width="3" stroke-linecap="round" opacity=".55"/>`;
  }).join('');

/** A crack: a broken line that thins out, with finer ones leaving it. */
const retak = (x: number, y: number, skala = 1) =>
  taruh(
    '<path d="M-4 -66L10 -34L-8 -14L14 6L-2 30L12 62L4 32L24 8L4 -14L20 -36L4 -68Z" fill="#24345a"/>' +
      '<path d="M12 -34L44 -48L58 -40M16 6L48 18L60 38M-6 -14L-40 -24L-54 -12M0 30L-32 44L-38 62" fill="none" stroke="#24345a" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round"/>',
    { x, y, skala },
  );

/**
 * The helmet is drawn in the figure's units, from 50 to 206, so it stays even about the middle at
 * 128.
 */
const kaliTukang = bekukan(
  kuali({
    mata: 'biasa',
    arah: [0.5, 0.2],
    alis: 'marah',
    mulut: 'tawa',
    topi: `<g filter="${liat(10, '#8a3a00', 0.5)}"><path d="M50 94C50 40 90 20 128 20S206 40 206 94Z" fill="${gradasi(0, '#ffe27a', '#ffa41f')}"/><rect x="110" y="12" width="36" height="80" rx="12" fill="#fff1c4"/></g>`,
    kiri: { siku: [12, 170], tangan: [34, 120], telapak: 'buka', putar: -12 },
    kanan: { siku: [244, 190], tangan: [214, 176] },
  }),
);

/**
 * The order tells the story: cracks first, then the jets that burst out just below them, then the
 * sacks over both. The crack at y 244 ends at 306 and its jet starts at 318, so moving one means
 * moving the other. The load of the crane is centred at y 126, where it covers the rope's end at
 * 96.
 */
const aksiBendungan = () => [
  bendungan(true),
  hujan(),
  emoji('26a1', 120, { x: 96, y: 150 }),
  retak(330, 244),
  retak(650, 262, 0.9),
  semburan(318, 318, 1.15),
  semburan(668, 336, 1.3),
  semburan(520, 420, 0.8, true),
  karung(440, 286, 0.4, -8),
  karung(500, 300, 0.4, 6),
  karung(470, 256, 0.4),
  // The crane's load comes down
  `<path d="M716 0V96" stroke="#2a1a30" stroke-width="6"/>`,
  karung(716, 126, 0.62, 5),
  emoji('1f3d7-fe0f', 210, { x: 862, y: 124 }),
  taruh(kaliTukang, { x: 96, y: 292, skala: 0.94 }),
  percik(700, 470, 190, 44, ['#ffffff', '#a8e0ff'], 8),
  percik(340, 470, 150, 30, ['#ffffff', '#a8e0ff'], 7, 4),
  vinyet(0.48),
];

/**
 * The calm scene shares wall, crack, jet and sacks with the storm. Its sacks are listed after the
 * crack and partly cover it, so the repair shows by order alone.
 */
const BENDUNGAN = [
  adegan('hp/bendungan-aksi', aksiBendungan()),
  adegan('sv-games/bendungan/tambal', [
    bendungan(false),
    retak(470, 250, 1.1),
    semburan(640, 330, 1.2),
    karung(400, 318, 0.62, -6),
    karung(500, 326, 0.62, 5),
    karung(452, 266, 0.62),
    karung(450, 390, 0.62, 3),
    taruh(kaliTukang, { x: 150, y: 242, skala: 1.12 }),
    emoji('1f528', 130, { x: 148, y: 250, putar: -20 }),
    percik(660, 460, 150, 30, ['#ffffff', '#a8e0ff'], 7),
    vinyet(0.35),
  ]),
];

/**
 * The order of the keys sets the tiers, and from place 3 on a badge shines: gajah and bono on one
 * side, buayaGigit and nagaHadang on the other. 'gelombang' picks a drawing instead of an emoji.
 * These colours are for the control app; the page's badges replace them.
 */
const LENCANA_PACU: AksiGame = {
  bingkai: 'M128 8Q184 34 236 34Q246 170 128 248Q10 170 20 34Q72 34 128 8Z',
  maju: ['#b8f08a', '#2f9a4a'],
  mundur: ['#ff9a8a', '#b8283c'],
  hebat: 3,
  aksi: {
    maju: {
      sorak: ['1f64c'],
      layang: ['1fa81', '1f4a8'],
      meriam: ['1f38d', '1f4a5'],
      gajah: ['1f418', '1f4a6'],
      bono: ['gelombang', '1f6a3'],
    },
    mundur: {
      sorakLawan: ['1f4e3'],
      gendangPerang: ['1f941'],
      jaring: ['1f578-fe0f', '1f41f'],
      buayaGigit: ['1f40a'],
      nagaHadang: ['1f432', '1f525'],
    },
  },
};

/**
 * The dragon reaches down to 112 + 103 = 215 and the water starts near 196, so drawing the water
 * later makes it rise out of the river. The white crest repeats the water's curve 24 units lower.
 */
const LOGO_PACU = logoGame('pacu', {
  latar: ['#0f6a5a', '#3fc88a', '#e6ff9a'],
  isi:
    sinar(190, 14, '#fffbc0', { x: 128, y: 100 }, 0.6) +
    emoji('1f432', 206, { x: 128, y: 112, cermin: true, saring: bayang }) +
    tanah('M0 196Q32 176 64 196T128 196T192 196T256 196V256H0Z', '#7fe9ff', '#0f7ab0') +
    '<path d="M0 220Q32 204 64 220T128 220T192 220T256 220" fill="none" stroke="#fff" stroke-width="8" opacity=".7"/>',
  judul: ['LOMBA', 'PERAHU'],
  huruf: 'lilita',
  warna: ['#f4ffb0', '#5fd04a'],
  tepi: ['#0a4a3a', '#ffffff'],
  gaya: { lengkung: 14 },
});

const LENCANA_PACU3: AksiGame = {
  bingkai: 'M14 60Q14 16 58 16H198Q242 16 242 60V204Q223 244 204 228T166 232T128 232T90 232T52 228T14 204Z',
  maju: ['#ffc47a', '#e8702e'],
  mundur: ['#6fe0d8', '#127a88'],
  hebat: 3,
  aksi: {
    maju: {
      maju1: ['1f426'],
      maju2: ['1f938'],
      maju3: ['1f6a4', '1f3ba'],
      maju4: ['1f418', '1f4a8'],
      maju5: ['gelombang', '1f3c4'],
    },
    mundur: {
      mundur1: ['1f41f'],
      mundur2: ['1f986'],
      mundur3: ['1f3a3'],
      mundur4: ['1f40a', '1f590-fe0f'],
      mundur5: ['1f405'],
    },
  },
};

/**
 * There is no title, so this gives the two signs and no word mark. The hull runs from -10 to 266
 * and the tile cuts its ends; it is drawn over the mascot, who therefore sits inside the boat, and
 * the water covers the keel.
 */
const LOGO_PACU3 = logoGame('pacu3', {
  latar: ['#0f5a5a', '#1fb0a0', '#ffc07a'],
  isi:
    sinar(190, 14, '#fff0c0', { x: 128, y: 110 }, 0.6) +
    taruh(maskot('rayakan'), { x: 30, y: -2, skala: 0.78 }) +
    padu(
      '<path d="M-10 150Q30 206 128 200T266 140Q262 236 170 240H70Q0 236 -10 150Z" fill="#ff8a3c"/>',
      13,
      '#6a1a00',
    ) +
    '<path d="M4 190Q50 222 128 219T250 184" fill="none" stroke="#fff1c4" stroke-width="9"/>' +
    tanah('M0 226Q32 212 64 226T128 226T192 226T256 226V256H0Z', '#7fe9e0', '#0f7a80'),
});

/**
 * 'karung' is both an action and, as the first entry of its value, the name of a drawing; the two
 * are looked up separately. The wave serves two actions, ombak at place 2 without shine and
 * tsunami at place 4 with shine and an accent.
 */
const LENCANA_BENDUNGAN: AksiGame = {
  bingkai:
    'M112 14Q128 5 144 14L222 58Q238 67 238 86V170Q238 189 222 198L144 242Q128 251 112 242L34 198Q18 189 18 170V86Q18 67 34 58Z',
  maju: ['#ffe08a', '#e0902a'],
  mundur: ['#8fd0ff', '#1f4fa8'],
  hebat: 3,
  aksi: {
    maju: {
      karung: ['karung', '1f9ab'],
      tukang: ['1f9ab', '1f528'],
      pompa: ['1f692', '1f4a7'],
      heli: ['1f681', '1f9f1'],
      kapalSedot: ['1f6a2', '1f300'],
    },
    mundur: {
      hujan: ['1f327-fe0f'],
      hujanDeras: ['26c8-fe0f'],
      ombak: ['gelombang'],
      badai: ['1f329-fe0f', '26f5'],
      tsunami: ['gelombang', '1f631'],
    },
  },
};

/**
 * The layers build up from lake to wall, joints, crack, hole, jet and foam, so the jet has to stay
 * after the hole it leaves. No text style is given, and spreading undefined adds nothing, so the
 * title is drawn with the defaults.
 */
const LOGO_BENDUNGAN = logoGame('bendungan', {
  latar: ['#1a3a6a', '#3f7ab8', '#a8dcff'],
  isi:
    tanah('M0 70Q64 50 128 70T256 70V130H0Z', '#8fe6ff', '#2f8df0') +
    padu(tanah('M0 104H256V256H0Z', '#e6edf6', '#8a9ab8'), 10, '#1a2a4a') +
    '<path d="M0 150H256M0 202H256M64 104V150M150 104V150M206 150V202M104 150V202" stroke="#6f80a4" stroke-width="4" opacity=".6"/><path d="M132 104L104 136L136 156L96 206" fill="none" stroke="#2a3a5a" stroke-width="11" stroke-linejoin="round" stroke-linecap="round"/>' +
    '<circle cx="120" cy="146" r="19" fill="#14305a"/>' +
    padu(
      `<path d="M112 140Q214 112 240 262H108Q150 190 104 158Q98 146 112 140Z" fill="${gradasi(0, '#ffffff', '#7fd8ff', '#2f8df0')}"/>`,
      9,
      '#0a3a8a',
    ) +
    '<path d="M134 150Q190 152 212 244M132 166Q166 186 168 244" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".85"/>' +
    padu(
      '<circle cx="60" cy="186" r="13" fill="#a8e6ff"/><circle cx="84" cy="218" r="9" fill="#a8e6ff"/><circle cx="196" cy="122" r="10" fill="#a8e6ff"/><circle cx="38" cy="226" r="8" fill="#a8e6ff"/>',
      4,
      '#0a3a8a',
    ) +
    emoji('26a1', 80, { x: 58, y: 52 }),
  judul: ['WADUK', 'BOCOR'],
  huruf: 'slab',
  warna: ['#e6fbff', '#3fb0ff'],
  tepi: ['#0f2f5a', '#ffffff'],
});

/**
 * The first race and the dam get their badges twice, for the control app and for the page; the
 * second race gets those of the control app alone. Without free actions a set has eleven: five for
 * each team and the one for likes.
 */
export const PRODUK = [
  ...LOGO_PACU,
  ...lencanaGame('pacu', LENCANA_PACU),
  ...lencanaHalaman('pacu', LENCANA_PACU),
  ...LOGO_PACU3,
  ...lencanaGame('pacu3', LENCANA_PACU3),
  ...LOGO_BENDUNGAN,
  ...lencanaGame('bendungan', LENCANA_BENDUNGAN),
  ...lencanaHalaman('bendungan', LENCANA_BENDUNGAN),
  ...PACU,
  ...PACU3,
  ...BENDUNGAN,
].map(produkGambar);
