/*
 * Draws the zombie game's night scenes, its logo and one action image, and sends them all through
 * produkGambar. The scenes start from the same moonlit road, then add the zombie, the kitchen door
 * or vegetables, and end with a vignette over everything. The zombie drawing is made once and
 * placed again at different sizes, so a change to it shows in every scene.
 */
import { AKSI_25D } from '../../bentuk/aksi-tanjakan';
import { konfeti, pendar, sinar } from '../../bentuk/benda';
import { asap, benturan, bintangMalam, bukit, deretEmoji, garisLaju, langit, percik, vinyet } from '../../bentuk/latar';
import { zombi } from '../../bentuk/tokoh';
import { gradasi, liat } from '../../cat';
import { bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { tempelan } from '../tanjakan';
import { adegan } from './adegan';
import { gambarAksi } from './aksi';
import { bayang, logoGame } from './logo';

export const hantu = bekukan(zombi());

/**
 * The light panel covers x 50 to 206, while the brown leaf over it stops at 120, so the door reads
 * as half open. The sign comes last because it overlaps the top of the frame.
 */
const pintuDapur = bekukan(
  `<g filter="${liat(10, '#1a0a0a', 0.5)}"><rect x="30" y="14" width="196" height="236" rx="14" fill="#8a5526"/><rect x="50" y="34" width="156" height="212" rx="8" fill="${gradasi(0, '#ffe7a0', '#ffa83c')}"/></g>` +
    `<g filter="${liat(9, '#1a0a0a', 0.5)}"><path d="M50 34h70v212h-70z" fill="#c98a4a"/><rect x="62" y="50" width="46" height="80" rx="6" fill="#a86a32"/><rect x="62" y="146" width="46" height="84" rx="6" fill="#a86a32"/></g>` +
    '<circle cx="110" cy="142" r="8" fill="#ffd23f"/>' +
    `<g filter="${liat(6, '#1a0a0a', 0.5)}"><rect x="46" y="-2" width="164" height="40" rx="10" fill="#fff6e2"/></g>` +
    teks('DAPUR', { huruf: 'lilita', tinggi: 22, isi: '#d8502c', renggang: 1 }, { x: 128, y: 29 }),
);

/**
 * The ground path starts at y 330 and is painted after the house, tree and pumpkin, so it covers
 * anything of theirs below that height. The glow and the moon share (200, 110) and should move
 * together.
 */
const jalanMalam = () =>
  langit('#0f2a3a', '#1f5a5a', '#7fb88a', '#ffd08a') +
  bintangMalam(70, 200) +
  pendar(160, '#d8fff0', { x: 200, y: 110 }, 0.5) +
  emoji('1f315', 110, { x: 200, y: 110 }) +
  bukit([300, 250, 290, 240, 280, 250], ['#2f6a5a', '#1f4a44']) +
  deretEmoji([
    ['1f3da-fe0f', 130, 420, 250],
    ['1f333', 120, 70, 270],
    ['1f383', 66, 300, 318],
  ]) +
  `<path d="M0 330H960V540H0Z" fill="${gradasi(0, '#5fae6a', '#2a5a3a')}"/><path d="M0 372Q480 340 960 364V486Q480 520 0 500Z" fill="${gradasi(0, '#d8a86a', '#8a5a3a')}"/>`;

/**
 * The glow is centred on the doorway, whose middle is (128, 140) in the drawing. With the defaults
 * that is (789.6, 268). It scales with the door's position but keeps its radius argument of 260.
 */
const pintu = (x = 636, y = 100, skala = 1.2) =>
  pendar(260, '#ffc84a', { x: x + 128 * skala, y: y + 140 * skala }, 0.7) + taruh(pintuDapur, { x, y, skala });

const kebun = deretEmoji([
  ['1f336-fe0f', 100, 560, 430, -20],
  ['1f966', 96, 650, 446],
  ['1f955', 88, 480, 452, 24],
]);

/**
 * At scale 1.46 the zombie's 256-unit drawing reaches from x 110 to about 484, which leaves the
 * vegetables between it and the door at 636.
 */
const kartu = () => [
  jalanMalam(),
  pintu(),
  garisLaju(18, '#e6fff0', 6, 0, 0.5),
  kebun,
  taruh(hantu, { x: 110, y: 110, skala: 1.46 }),
  emoji('1f9b4', 70, { x: 60, y: 420, putar: -30 }),
  asap(150, 492, 1.1, '#e6d8b8'),
  percik(420, 470, 150, 24, ['#d8a86a', '#fff0c8'], 6),
  vinyet(0.5),
];

/**
 * Both goyang tables hold five values to match i % 5, so index 6 reuses entry 1: a turn of 4 and a
 * lift of 5. Changing one table's length means changing the modulo and the other table.
 */
const LOGO_ZOMBI = logoGame('zombi', {
  latar: ['#0f2a3a', '#2f7a6a', '#c8f0a0'],
  isi: pendar(90, '#e6ffd8', { x: 190, y: 66 }, 0.8) + taruh(zombi(), { x: -58, y: 10, skala: 1.36, saring: bayang }),
  judul: ['HANTU', 'BEKAL'],
  huruf: 'ops',
  warna: ['#e6ffe0', '#4fc88a'],
  tepi: ['#1f2a4a', '#ffffff'],
  gaya: { goyang: (i) => ({ putar: [-6, 4, -3, 7, -5][i % 5], naik: [0, 5, -3, 4, 0][i % 5] }) },
});

/**
 * In the door-breaking scene, three colours times four give 12 planks. Each colour shifts its row
 * 60 to the left, half the 120 spacing: k = 1, i = 2 gives x 700, y 110 + 364 % 340 = 134 and a
 * turn of 130. The planks are drawn around their own origin so that they spin in place. The
 * fainted zombie is first shifted by -128 both ways for the same reason, which makes (560, 372)
 * its centre, whereas the upright ones are placed by their top left corner.
 */
export const PRODUK = [
  // The other actions are the game's own stickers.
  gambarAksi('zombi-aksi', 'like', tempelan(bekukan(AKSI_25D.like))),
  ...LOGO_ZOMBI,
  adegan('sv-games/zombi/kartu', kartu()),
  adegan('hp/zombi-kartu', kartu()),
  adegan('sv-games/zombi/lari', [
    jalanMalam(),
    garisLaju(36, '#e6fff0', 9, 0, 0.75),
    taruh(hantu, { x: 330, y: 70, skala: 1.64 }),
    asap(290, 500, 1.5, '#e6d8b8'),
    emoji('1f966', 120, { x: 110, y: 420, putar: -20 }),
    vinyet(0.45),
  ]),
  adegan('sv-games/zombi/kebun', [
    jalanMalam(),
    taruh(hantu, { x: 90, y: 170, skala: 1.14 }),
    deretEmoji([
      ['1f336-fe0f', 220, 620, 300, -16],
      ['1f966', 170, 780, 380],
      ['1f955', 160, 500, 400, 26],
      ['1f33d', 150, 860, 240, 12],
      ['1f346', 150, 720, 180, -8],
    ]),
    benturan(420, 320, 76),
    percik(420, 320, 190, 30, ['#ff5a4a', '#8dff6a', '#ffd23f'], 6),
    vinyet(0.45),
  ]),
  adegan('sv-games/zombi/jebol', [
    jalanMalam(),
    `<rect width="960" height="540" fill="#ffb04a" opacity=".18"/>`,
    sinar(620, 18, '#ffe7a0', { x: 640, y: 270 }, 0.8),
    benturan(640, 270, 190, ['#fff7c4', '#ffa83c']),
    taruh(pintuDapur, { x: 660, y: 40, skala: 1, putar: 24 }),
    taruh(hantu, { x: 360, y: 90, skala: 1.5 }),
    ...['#c98a4a', '#8a5526', '#e0a868'].flatMap((warna, k) =>
      [0, 1, 2, 3].map(
        (i) =>
          `<rect x="-34" y="-9" width="68" height="18" rx="4" fill="${warna}" transform="translate(${520 + i * 120 - k * 60} ${110 + ((i * 137 + k * 90) % 340)}) rotate(${i * 50 + k * 30})"/>`,
      ),
    ),
    asap(700, 500, 1.6, '#ffe0b0'),
    vinyet(0.5),
  ]),
  adegan('sv-games/zombi/pingsan', [
    jalanMalam(),
    taruh(taruh(hantu, { x: -128, y: -128 }), { x: 560, y: 372, skala: 1.3, putar: 96 }),
    deretEmoji([
      ['1f4ab', 170, 720, 190],
      ['1f336-fe0f', 130, 190, 410, -20],
      ['1f966', 120, 290, 440],
    ]),
    asap(500, 506, 1.4, '#e6d8b8'),
    vinyet(0.55),
  ]),
  adegan('sv-games/zombi/menang', [
    jalanMalam(),
    sinar(620, 20, '#fff0a0', { x: 480, y: 250 }, 0.65),
    taruh(hantu, { x: 290, y: 70, skala: 1.6 }),
    deretEmoji([
      ['1f35b', 150, 180, 420],
      ['1f357', 140, 800, 400, 20],
      ['1f369', 100, 790, 190],
      ['1f35c', 130, 160, 210],
    ]),
    konfeti(80, 960, 420, 16, 4),
    vinyet(0.4),
  ]),
].map(produkGambar);
