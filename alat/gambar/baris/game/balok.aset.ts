// The games whose players are toy figures of blocks: football, the temple climb and the ox-cart race.
import { AKSI_M, URUT_M } from '../../../../sv-game/shared/menara/aksi';
import { koin, konfeti, pendar, sinar } from '../../bentuk/benda';
import { padu } from '../../bentuk/kendaraan';
import {
  asap,
  awan,
  benturan,
  bintangMalam,
  bukit,
  deretEmoji,
  garisLaju,
  langit,
  matahari,
  percik,
  vinyet,
} from '../../bentuk/latar';
import { pedati, tokohBalok } from '../../bentuk/tokoh';
import { gradasi } from '../../cat';
import { bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { adegan } from './adegan';
import { type AksiGame, gambarAksi, lencanaAksi } from './aksi';
import { LENCANA_TANGGA } from './lencana-tangga';
import { bayang, logoGame, tanah } from './logo';

/**
 * The crown lies in the figure's own 256 units, even about x 128: its points stand at x 80, 128
 * and 176, and the middle one rises to y -4, above the tile's top edge.
 */
const mahkota = padu('<path d="M86 42l-6 -36l22 16l26 -26l26 26l22 -16l-6 36z" fill="#ffd23f"/>', 7, '#a04a00');
/**
 * Drawn once when the module loads; the scenes of this game then place the same picture, so a
 * change here shows in all six.
 */
const sultan = bekukan(
  tokohBalok({ baju: ['#ffd75c', '#f0901f'], celana: '#d8302c', topi: mahkota, gerak: [140, -120, 36, -78] }),
);
const lawan = bekukan(tokohBalok({ baju: ['#6fa8ff', '#2a4fd8'], celana: '#ffffff', gerak: [40, -150, 40, -20] }));
const bola = (x: number, y: number, ukuran: number) => emoji('26bd', ukuran, { x, y });

/**
 * Later parts paint over earlier ones: lights, stand, crowd, then the pitch from y 286, which
 * hides the foot of the stand. The pale stripes fan out towards the viewer: the first is 137 wide
 * at the top, from 0 to 137, and 190 wide at the bottom, from -91 to 99.
 */
const stadion = () =>
  langit('#081326', '#14346a', '#3f7ad0') +
  [90, 330, 630, 870]
    .map(
      (x) =>
        pendar(150, '#eaf6ff', { x, y: 44 }, 0.75) +
        `<rect x="${x - 44}" y="26" width="88" height="30" rx="6" fill="#fff"/>`,
    )
    .join('') +
  `<path d="M0 150Q480 100 960 150V300H0Z" fill="${gradasi(0, '#2a3f7a', '#14244a')}"/>` +
  Array.from({ length: 150 }, (_, i) => {
    // The step of 7 over five colours gives places 0, 2, 4, 1, 3 in turn, so neighbours in the row
    // differ and all five get used.
    const warna = ['#ffd23f', '#ff6a5c', '#62dcff', '#ffffff', '#8dff8a'][(i * 7) % 5];
    // The crowd is scattered by remainders, not by chance, so every build gives the same picture.
    // Place 20 lands at x 1220 % 960 = 260 and y 160 + 740 % 118 = 192. The lowest centre possible
    // is y 277, which with the radius of 6.5 stays above the pitch.
    return `<circle cx="${(i * 61) % 960}" cy="${160 + ((i * 37) % 118)}" r="6.5" fill="${warna}" opacity=".65"/>`;
  }).join('') +
  `<path d="M0 286H960V540H0Z" fill="${gradasi(0, '#5fd06a', '#1f8a4a')}"/>` +
  [0, 2, 4, 6]
    .map((i) => `<path d="M${i * 137} 286h137l${(i - 3) * 26 + 40} 254h-190z" fill="#fff" opacity=".08"/>`)
    .join('') +
  '<path d="M0 330H960" stroke="#fff" stroke-width="5" opacity=".6"/>';

const gawang = (x: number, y: number, skala = 1) => emoji('1f945', 230, { x, y, skala });

/**
 * Remainders scatter the coins the same way on each run: x stays below 940, y between 20 and 449,
 * the turn between 0 and 80 degrees. Coin 1 gets size 22, x 173, y 117 and a turn of 40.
 */
const hujanKoin = (jumlah: number) =>
  Array.from({ length: jumlah }, (_, i) =>
    koin(17 + ((i * 5) % 14), { x: (i * 173) % 940, y: 20 + ((i * 97) % 430), putar: (i * 40) % 90 }),
  ).join('');
/**
 * The rain is as wide as a scene, so it is shrunk by 256 / 960 = 0.2667 to fit the square that
 * gets frozen. Whoever places it must scale it by 3.75 to undo that: a coin at x 173 is frozen at
 * about 46 and comes back to 173.
 */
const koinBeku = (jumlah: number) => bekukan(taruh(hujanKoin(jumlah), { skala: 0.2667 }));

/**
 * Each list of layers runs from the back to the front, with the vignette last so that it darkens
 * everything. A mirrored figure reaches to the left of its x: in the duel one covers 70 to 444 and
 * the other, placed at 890 with the same scale of 1.46, covers 516 to 890, which leaves equal room
 * on both sides of the ball at 480.
 */
const SULTANBOLA = [
  adegan('sv-games/sultanbola/kartu', [
    stadion(),
    gawang(800, 250, 1.2),
    taruh(lawan, { x: 560, y: 190, skala: 0.9 }),
    taruh(sultan, { x: 130, y: 110, skala: 1.56 }),
    bola(520, 400, 120),
    garisLaju(14, '#ffffff', 4, -16, 0.6),
    percik(470, 470, 120, 24, ['#8dff6a', '#fff6c0'], 6),
    vinyet(0.45),
  ]),
  adegan('sv-games/sultanbola/hujan', [
    stadion(),
    sinar(600, 18, '#ffe27a', { x: 480, y: 230 }, 0.55),
    taruh(koinBeku(26), { skala: 3.75 }),
    taruh(sultan, { x: 290, y: 120, skala: 1.5 }),
    vinyet(0.45),
  ]),
  adegan('sv-games/sultanbola/tendang', [
    stadion(),
    garisLaju(30, '#fff6c0', 8, -20, 0.85),
    taruh(sultan, { x: 90, y: 130, skala: 1.5 }),
    benturan(560, 300, 96),
    bola(600, 260, 190),
    vinyet(0.45),
  ]),
  adegan('sv-games/sultanbola/gol', [
    stadion(),
    gawang(480, 270, 2.1),
    bola(520, 280, 120),
    benturan(520, 280, 50),
    teks(
      'GOOOL!',
      {
        huruf: 'lilita',
        tinggi: 92,
        isi: gradasi(0, '#fff3a0', '#ffb01f'),
        tepi: [
          [7, '#d8302c'],
          [5, '#ffffff'],
        ],
        tebal: [10, '#7a1226'],
        lengkung: 20,
      },
      { x: 480, y: 150 },
    ),
    konfeti(80, 960, 440, 16, 3),
    vinyet(0.4),
  ]),
  adegan('sv-games/sultanbola/adu', [
    stadion(),
    taruh(sultan, { x: 70, y: 120, skala: 1.46 }),
    taruh(lawan, { x: 890, y: 120, skala: 1.46, cermin: true }),
    benturan(480, 300, 90),
    bola(480, 300, 110),
    vinyet(0.45),
  ]),
  adegan('sv-games/sultanbola/juara', [
    stadion(),
    sinar(600, 20, '#fff0a0', { x: 480, y: 230 }, 0.7),
    taruh(sultan, { x: 290, y: 160, skala: 1.4 }),
    emoji('1f3c6', 170, { x: 730, y: 300, putar: 8 }),
    konfeti(90, 960, 440, 16, 7),
    vinyet(0.4),
  ]),
];

const pendaki = bekukan(tokohBalok({ baju: ['#ff9a5c', '#d8502c'], celana: '#3f5ad8', gerak: [-160, 160, 20, -60] }));
/**
 * The second climber differs in colours and pose, and joins the first on the card and in the
 * climbing scene.
 */
const pendakiLain = bekukan(
  tokohBalok({ baju: ['#8dffb0', '#1fa860'], celana: '#7a4dd8', gerak: [-150, 170, 50, -20] }),
);

/**
 * The flag swaps the sky's colours and puts stars in place of the sun; the two clouds stay the
 * same. The dark form serves the giant and the storm.
 */
const kayangan = (gelap = false) =>
  (gelap ? langit('#140a26', '#3a2a6a', '#7a5a9a') : langit('#3a2a8a', '#c87ad8', '#ffc8a0', '#fff0c8')) +
  (gelap ? bintangMalam(60, 260) : matahari(480, 150, 64)) +
  awan(140, 130, 1, '#ffe6f6', 0.8) +
  awan(830, 110, 1.2, '#ffe6f6', 0.8);
/**
 * A bank of clouds along the bottom edge, meant to go in after the temple so that it hides the
 * temple's foot. Climbers listed before it sink into the clouds, while those listed after it stand
 * in front.
 */
const alasAwan = () =>
  awan(160, 480, 2.4, '#fff0fa', 1) + awan(480, 500, 2.8, '#ffffff', 1) + awan(800, 484, 2.5, '#fff0fa', 1);
/**
 * The emoji is centred on the point given, so half its size hangs below y. At the summit, y 420
 * with size 420 puts the top at 210 and the foot at 630, outside the frame of 540, and just the
 * upper part shows.
 */
const candi = (x: number, y: number, ukuran: number) => emoji('1f6d5', ukuran, { x, y });

const MENARA = [
  adegan('sv-games/menara/kartu', [
    kayangan(),
    sinar(560, 18, '#fff0c0', { x: 590, y: 180 }, 0.55),
    candi(590, 230, 420),
    alasAwan(),
    taruh(pendaki, { x: 110, y: 130, skala: 1.36 }),
    taruh(pendakiLain, { x: 720, y: 270, skala: 0.8 }),
    vinyet(0.35),
  ]),
  adegan('sv-games/menara/raksasa', [
    kayangan(true),
    emoji('1f479', 380, { x: 630, y: 200 }),
    candi(250, 300, 240),
    alasAwan(),
    taruh(pendaki, { x: 240, y: 180, skala: 0.86, putar: -10 }),
    emoji('26a1', 150, { x: 410, y: 130 }),
    vinyet(0.5),
  ]),
  adegan('sv-games/menara/memanjat', [
    kayangan(),
    candi(480, 250, 520),
    taruh(pendaki, { x: 210, y: 170, skala: 1.2 }),
    taruh(pendakiLain, { x: 520, y: 60, skala: 1 }),
    alasAwan(),
    vinyet(0.35),
  ]),
  adegan('sv-games/menara/badai', [
    kayangan(true),
    candi(480, 260, 360),
    deretEmoji([
      ['26c8-fe0f', 220, 200, 140],
      ['1f32a-fe0f', 230, 780, 280],
    ]),
    garisLaju(26, '#d8c8ff', 5, 24, 0.6),
    taruh(pendaki, { x: 560, y: 60, skala: 0.9, putar: 40 }),
    alasAwan(),
    vinyet(0.5),
  ]),
  adegan('sv-games/menara/puncak', [
    kayangan(),
    sinar(620, 20, '#fff6c0', { x: 480, y: 200 }, 0.75),
    candi(480, 420, 420),
    taruh(pendaki, { x: 330, y: 10, skala: 1.2 }),
    emoji('1f3c6', 130, { x: 740, y: 190, putar: 10 }),
    alasAwan(),
    konfeti(80, 960, 420, 16, 8),
    vinyet(0.35),
  ]),
];

/**
 * The cart is frozen without its driver because the crash scene also places an empty one.
 */
const gerobak = bekukan(pedati());
const kusir = bekukan(tokohBalok({ baju: ['#5fd0c0', '#1a8a90'], celana: '#8a5226', gerak: [120, -70, 60, -70] }));
/**
 * The driver goes in first, so the cart covers his lower part. His offset and scale are in the
 * cart's units, and the outer step moves, scales and turns both as one: at scale 1.42 he sits 62 *
 * 1.42 = 88 units above the cart's corner, at a scale of 0.88.
 */
const kereta = (x: number, y: number, skala: number, putar = 0) =>
  taruh(taruh(kusir, { x: 0, y: -62, skala: 0.62 }) + gerobak, { x, y, skala, putar });

/**
 * The time of day picks the sky, sun, hills, grass and track separately, so a new time needs a
 * choice in each. The hills come after the sun and can cover its lower edge, which gives the low
 * sun of dusk. The field comes after the trees and hides the foot of the first palm, which reaches
 * 240 + 65 = 305 while the grass starts at 290.
 */
const sawah = (waktu: 'siang' | 'senja' = 'siang') =>
  (waktu === 'siang'
    ? langit('#3fa0f4', '#b8ecff', '#fff3c8') + matahari(740, 90, 44) + awan(220, 90)
    : langit('#3a1a4a', '#d8503c', '#ffa84a', '#ffe6a0') + matahari(560, 240, 92, '#fff0a0')) +
  bukit([270, 220, 250, 190, 240, 210], waktu === 'siang' ? ['#8fd0a8', '#5fae7a'] : ['#8a3a4a', '#5a2440']) +
  deretEmoji([
    ['1f334', 130, 90, 240, -6],
    ['1f334', 110, 880, 226, 8],
    ['1f6d6', 96, 240, 262],
  ]) +
  `<path d="M0 290H960V540H0Z" fill="${waktu === 'siang' ? gradasi(0, '#a8d85a', '#4a8a3a') : gradasi(0, '#b8702c', '#4a2430')}"/><path d="M0 340Q480 316 960 336V500Q480 530 0 510Z" fill="${waktu === 'siang' ? gradasi(0, '#e0b070', '#9a6838') : gradasi(0, '#e08a4a', '#6a3430')}"/>`;

/**
 * Far carts are listed first and drawn smaller, near ones later and larger, which gives the depth.
 * Mud lies before the cart and its splashes after it, so the cart stands between them. In the
 * crash the mirrored cart runs left from 890 to about 583, and the other right from 70 to about
 * 377, with the impact at 500 in the gap.
 */
const GEROBAK = [
  adegan('sv-games/gerobak/kartu', [
    sawah(),
    kereta(540, 136, 0.9),
    kereta(110, 160, 1.42),
    asap(110, 500, 1.4, '#f0d8a8'),
    garisLaju(18, '#fff6dc', 6, 0, 0.55),
    vinyet(0.4),
  ]),
  adegan('sv-games/gerobak/balapan', [
    sawah(),
    kereta(70, 120, 0.86),
    kereta(390, 110, 0.94),
    kereta(250, 220, 1.3),
    garisLaju(30, '#fff6dc', 8, 0, 0.7),
    asap(220, 506, 1.3, '#f0d8a8'),
    vinyet(0.4),
  ]),
  adegan('sv-games/gerobak/senja', [
    sawah('senja'),
    kereta(330, 140, 1.4),
    asap(310, 500, 1.2, '#ffc890'),
    vinyet(0.5),
  ]),
  adegan('sv-games/gerobak/lumpur', [
    sawah(),
    `<ellipse cx="470" cy="480" rx="400" ry="56" fill="${gradasi(0, '#8a5a32', '#4a2a14')}"/>`,
    kereta(290, 150, 1.36, 6),
    percik(420, 430, 290, 60, ['#8a5a32', '#5f3718', '#b8804a'], 13),
    vinyet(0.45),
  ]),
  adegan('sv-games/gerobak/turbo', [
    sawah('senja'),
    garisLaju(40, '#fff0c0', 4, 0, 0.9),
    emoji('1f680', 190, { x: 150, y: 380, putar: 45 }),
    kereta(290, 120, 1.5),
    emoji('1f525', 140, { x: 250, y: 450, putar: -80 }),
    vinyet(0.45),
  ]),
  adegan('sv-games/gerobak/tabrak', [
    sawah(),
    kereta(70, 150, 1.2, -8),
    taruh(gerobak, { x: 890, y: 200, skala: 1.2, cermin: true, putar: 8 }),
    benturan(500, 320, 120),
    percik(500, 330, 290, 50, ['#d99a58', '#ffd23f', '#96592a'], 9),
    vinyet(0.45),
  ]),
  adegan('sv-games/gerobak/juara', [
    sawah(),
    sinar(620, 18, '#fff6c0', { x: 480, y: 240 }, 0.6),
    kereta(310, 190, 1.26),
    emoji('1f3c6', 160, { x: 770, y: 190, putar: 10 }),
    konfeti(80, 960, 420, 16, 5),
    vinyet(0.35),
  ]),
  adegan('sv-games/gerobak/seni', [
    sawah('senja'),
    pendar(420, '#ffb04a', { x: 480, y: 250 }, 0.5),
    kereta(250, 60, 1.8, -6),
    vinyet(0.55),
  ]),
];

const LOGO_SULTANBOLA = logoGame('sultanbola', {
  latar: ['#0d1f3c', '#2a5fc8', '#7fe06a'],
  isi:
    sinar(190, 16, '#ffe27a', { x: 128, y: 140 }, 0.7) +
    emoji('26bd', 180, { x: 128, y: 156, saring: bayang }) +
    emoji('1f451', 124, { x: 128, y: 54, putar: -6, saring: bayang }),
  judul: ['SULTAN', 'BOLA'],
  huruf: 'russo',
  warna: ['#fff3a0', '#ffb01f'],
  tepi: ['#0d2a6a', '#ffffff'],
  gaya: { miring: 10 },
});

/**
 * The cloud bank comes after the temple and covers its foot, which reaches 114 + 103 = 217. It
 * runs from -10 to 266, past both sides of the tile, so the tile's clip cuts off its side edges
 * and their dark outline.
 */
const LOGO_MENARA = logoGame('menara', {
  latar: ['#3a2a8a', '#c87ad8', '#ffd8a0'],
  isi:
    sinar(190, 14, '#fff6c8', { x: 128, y: 110 }, 0.7) +
    emoji('1f6d5', 206, { x: 128, y: 114, saring: bayang }) +
    padu(
      '<path d="M-10 256V206Q20 170 56 196Q88 160 128 192Q168 160 202 196Q240 170 266 206V256Z" fill="#fff"/>',
      12,
      '#a06bc8',
    ),
  judul: ['CANDI', 'AWAN'],
  huruf: 'lilita',
  warna: ['#ffffff', '#ffb8e6'],
  tepi: ['#5a2a9a', '#ffe27a'],
  gaya: { lengkung: 14 },
});

/**
 * Four bars through the hub, 45 degrees apart, make eight spokes. They reach 62 units from the
 * centre, into the rim that fills 56 to 76, so no gap shows; the hub is drawn after them to cover
 * the crossing.
 */
const LOGO_GEROBAK = logoGame('gerobak', {
  latar: ['#5a1f3a', '#e0603c', '#ffd88a'],
  isi:
    pendar(110, '#fff0a8', { x: 128, y: 100 }, 0.9) +
    tanah('M0 190H256V256H0Z', '#c98a4a', '#6a3a24') +
    padu('<circle cx="84" cy="156" r="66" fill="none" stroke="#8a5226" stroke-width="20"/>', 7, '#2a0f00', 0.3) +
    [0, 45, 90, 135]
      .map(
        (a) => `<path d="M-62 0h124" stroke="#c98a4a" stroke-width="11" transform="translate(84 156) rotate(${a})"/>`,
      )
      .join('') +
    padu('<circle cx="84" cy="156" r="19" fill="#ffd23f"/>', 5, '#a04a00') +
    emoji('1f402', 190, { x: 166, y: 128, cermin: true, saring: bayang }),
  judul: ['PEDATI', 'NGEBUT'],
  huruf: 'slab',
  warna: ['#ffe9b0', '#ff9a3c'],
  tepi: ['#5a1f12', '#ffffff'],
  gaya: { miring: 8 },
});

/**
 * The fields after the spread win, so this keeps the stair's actions and its shining place of 5
 * but has its own shape, colours and white edge. A change to the stair's list changes these badges
 * too.
 */
const LENCANA_MENARA: AksiGame = {
  ...LENCANA_TANGGA,
  bingkai:
    'M128 4Q150 26 196 30Q222 32 222 58Q244 60 244 84V218Q244 246 216 246H40Q12 246 12 218V84Q12 60 34 58Q34 32 60 30Q106 26 128 4Z',
  bertepi: true,
  maju: ['#2bb8a8', '#14867c'],
  mundur: ['#b77cf0', '#9149c8'],
};

/** Some of the stair's actions lie there under their old kinds. The overlay shows them too. */
const AKSI_MENARA = URUT_M.flatMap((id) => {
  const { golongan, lama, tingkat } = AKSI_M[id];
  // Each action needs an entry under its old kind or its id, in the list of its own team. The
  // record's type accepts any key, so a missing one is found only when the module loads and the
  // badge tries to unpack undefined.
  const isi = LENCANA_MENARA.aksi[golongan][lama ?? id];
  // The tier counts from 1 and the badge's place from 0, hence the minus 1. With the shining place
  // at 5, tier 5 gives 4 and stays plain, and tier 6 gives 5 and shines.
  const gambar = gambarAksi('menara-aksi', id, lencanaAksi(LENCANA_MENARA, LENCANA_MENARA[golongan], isi, tingkat - 1));
  // One drawing goes out under two paths, and the copy differs in its path alone, so the two
  // pictures can't drift apart.
  return [gambar, { ...gambar, path: `sv-game/menara/aksi/${id}.webp` }];
});

/**
 * One flat list: the logos are already lists of several pictures each, so they are spread like the
 * scenes before each entry becomes a product.
 */
export const PRODUK = [
  ...AKSI_MENARA,
  ...LOGO_SULTANBOLA,
  ...LOGO_MENARA,
  ...LOGO_GEROBAK,
  ...SULTANBOLA,
  ...MENARA,
  ...GEROBAK,
].map(produkGambar);
