/*
 * Builds the logo, action badges, card and scenes of a food cart that climbs a slope against a
 * gang of cats. The slope is a band turned by 13 degrees about one point, and helpers place
 * figures in the slope's own units by turning them about the same point. Scenes stack the backdrop
 * first, then figures and effects, and end with the vignette. Logo, badges and scenes leave as one
 * list of products.
 */
import { pendar } from '../../bentuk/benda';
import {
  asap,
  benturan,
  bintangMalam,
  bukit,
  deretEmoji,
  garisLaju,
  langit,
  percik,
  untaian,
  vinyet,
} from '../../bentuk/latar';
import { gerobakPentol } from '../../bentuk/tokoh';
import { gradasi, liat } from '../../cat';
import { bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { adegan } from './adegan';
import { type AksiGame, lencanaGame } from './aksi';
import { bayang, logoGame, tanah } from './logo';

const gerobak = bekukan(gerobakPentol());

/**
 * The lettering is frozen together with the arch, so it scales with the sign board it stands on.
 */
const gapura = bekukan(
  `<g filter="${liat(9, '#0a1030', 0.5)}"><rect x="18" y="60" width="30" height="190" rx="8" fill="#d8502c"/><rect x="208" y="60" width="30" height="190" rx="8" fill="#d8502c"/><path d="M0 62Q128 -22 256 62L246 92Q128 20 10 92Z" fill="#ffb03c"/><rect x="30" y="72" width="196" height="44" rx="10" fill="#fff6e2"/></g>` +
    teks('PASAR MALAM', { huruf: 'lilita', tinggi: 20, isi: '#d8302c' }, { x: 128, y: 102 }),
);

/**
 * The ground is drawn level and then turned by -13 degrees about (480, 412), so it rises to the
 * right. It runs from -700 to 800, well past the frame, to keep its turned ends out of sight. The
 * road is the strip from -14 to 70 in these units.
 */
const tanjakan = () =>
  langit('#0f1f44', '#2a4a8a', '#d87a6a', '#ffc07a') +
  bintangMalam(80, 230) +
  emoji('1f3a1', 150, { x: 700, y: 110 }) +
  bukit([360, 310, 340, 260, 250, 200], ['#3a5a8a', '#2a3a6a']) +
  untaian(34, 30, 'lampu', 15) +
  taruh(
    `<rect x="-700" y="-14" width="1500" height="700" fill="${gradasi(0, ['#8fb86a', 0], ['#3a6a4a', 0.35])}"/><rect x="-700" y="-14" width="1500" height="84" fill="${gradasi(0, '#e0a868', '#8a5a3c')}"/><rect x="-700" y="-14" width="1500" height="8" fill="#fff" opacity=".35"/>`,
    { x: 480, y: 412, putar: -13 },
  );

/**
 * The outer step repeats the turn and pivot of the ground, and the two must stay equal or figures
 * leave the road. Here x runs along the slope and naik lifts straight off it: x 100 moves a figure
 * about 97 to the right and 22 up.
 */
const diTanjakan = (isi: string, x: number, naik = 0, putar = 0) =>
  taruh(taruh(isi, { x, y: -naik, putar }), { x: 480, y: 412, putar: -13 });

/**
 * The offset puts the point (128, 226) of the cart's tile on the slope at x, whatever the scale;
 * for 1.3 it is -166.4 and -293.8. The lift of -14 then lowers it to y 14, inside the road strip.
 */
const gerobakDi = (x: number, skala = 1) =>
  diTanjakan(taruh(gerobak, { x: -128 * skala, y: -226 * skala, skala }), x, -14);
/**
 * The emoji is centred, so half its size would set its foot on the slope's zero line; 22 less sets
 * it a little into the road. A runner of 170 is lifted by 63.
 */
const orang = (kode: string, x: number, ukuran: number) =>
  diTanjakan(emoji(kode, ukuran, { cermin: true }), x, ukuran / 2 - 22);
/** The ginger cats come down the slope. */
const oyen = (x: number, ukuran: number, lompat = 0) => diTanjakan(emoji('1f408', ukuran), x, ukuran / 2 - 22 + lompat);

/**
 * The arch comes before the runners and cats, so they pass in front of it. The third cat leaps:
 * its lift is 60 - 22 + 110 = 148.
 */
const kartu = () => [
  tanjakan(),
  taruh(gapura, { x: 738, y: 4, skala: 0.8 }),
  orang('1f3c3', -360, 170),
  orang('1f3c3-200d-2640-fe0f', -250, 170),
  gerobakDi(-50, 1.3),
  oyen(214, 190),
  oyen(360, 160),
  oyen(300, 120, 110),
  benturan(638, 290, 56),
  percik(620, 360, 150, 26, ['#ffd23f', '#e0a868', '#fff0c8'], 5),
  vinyet(0.42),
];

/**
 * The order of the keys is the order of the tiers. Shining starts at place 3, so the last two of
 * each team shine. Most entries are emoji codes, but 'gerobak' names a drawing. The free actions
 * get the team's name added, such as pantulMaju and pantulMundur, and don't shine. The half
 * circles of radius 32 bite into both sides of the frame.
 */
const LENCANA_PENTOLDAKI: AksiGame = {
  bingkai:
    'M44 16H212Q242 16 242 46V96A32 32 0 0 0 242 160V210Q242 240 212 240H44Q14 240 14 210V160A32 32 0 0 0 14 96V46Q14 16 44 16Z',
  maju: ['#8fe3ee', '#1b8fa6'],
  mundur: ['#ffc98a', '#e9771c'],
  hebat: 3,
  aksi: {
    maju: {
      pentol: ['1f361'],
      mangkok: ['1f35c', '1fabd'],
      rombongan: ['1f46b', '1f924'],
      turbo: ['gerobak', '1f525'],
      baksoRaksasa: ['1f9c6', '2728'],
    },
    mundur: {
      meong: ['1f63b'],
      benang: ['1f9f6'],
      kardus: ['1f4e6', '1f431'],
      rebahan: ['1f408', '1f4a4'],
      rajaRaksasa: ['1f63c', '1f451'],
    },
  },
  gratis: {
    nama: ['Maju', 'Mundur'],
    aksi: { pantul: ['26be', '1f4ab'], kentongan: ['1fa98', '1f3b5'] },
  },
};

/**
 * The ground climbs 60 units over 256, about 13 degrees, which matches the turn of the cart.
 */
const LOGO_PENTOLDAKI = logoGame('pentoldaki', {
  latar: ['#12324a', '#3a6a9a', '#ffb85a'],
  isi:
    tanah('M0 236L256 176V256H0Z', '#e0a868', '#7a4a2c') +
    taruh(gerobakPentol(), { x: 16, y: 18, skala: 0.82, putar: -13, saring: bayang }) +
    emoji('1f63c', 92, { x: 206, y: 200, saring: bayang }),
  judul: ['PENTOL', 'MENDAKI'],
  huruf: 'lilita',
  warna: ['#fff1d8', '#ff8a3c'],
  tepi: ['#7a1a1a', '#ffffff'],
  gaya: { lengkung: -10 },
});

/**
 * The leaping cart is placed straight in the frame with its own turn of -22, steeper than the
 * slope, so it looks airborne; the rock below it goes through the slope helper and stays on the
 * ground. In the pond the cart is tipped the other way, by 28.
 */
export const PRODUK = [
  ...LOGO_PENTOLDAKI,
  ...lencanaGame('pentoldaki', LENCANA_PENTOLDAKI),
  adegan('hp/pentoldaki-kartu', kartu()),
  adegan('sv-games/pentoldaki/lompat', [
    tanjakan(),
    garisLaju(24, '#fff0d0', 7, -13, 0.65),
    taruh(gerobak, { x: 300, y: 50, skala: 1.4, putar: -22 }),
    diTanjakan(emoji('1faa8', 130), 20, 40),
    asap(250, 500, 1.3, '#f0d0a8'),
    percik(420, 420, 200, 32, ['#d8a06a', '#ffd23f'], 9),
    vinyet(0.42),
  ]),
  adegan('sv-games/pentoldaki/geng-oyen', [
    tanjakan(),
    pendar(330, '#ff9a3c', { x: 560, y: 300 }, 0.5),
    oyen(-260, 190),
    oyen(-90, 230, 10),
    oyen(130, 280),
    oyen(350, 220, 20),
    oyen(30, 130, 230),
    deretEmoji([
      ['1f43e', 84, 130, 190, -20],
      ['1f4a2', 90, 700, 90],
    ]),
    vinyet(0.45),
  ]),
  adegan('sv-games/pentoldaki/kolam', [
    tanjakan(),
    `<ellipse cx="330" cy="500" rx="420" ry="92" fill="${gradasi(0, '#8fe6ff', '#1f7ad0')}"/><ellipse cx="330" cy="480" rx="300" ry="40" fill="#fff" opacity=".3"/>`,
    taruh(gerobak, { x: 190, y: 190, skala: 1.16, putar: 28 }),
    emoji('1f63c', 150, { x: 740, y: 210 }),
    percik(330, 410, 290, 60, ['#ffffff', '#a8e6ff'], 11),
    emoji('1f4a6', 130, { x: 560, y: 330 }),
    vinyet(0.45),
  ]),
].map(produkGambar);
