/*
 * Draws the stair game's artwork and turns it into product images: a title logo, a set of badges
 * and one card scene. Small helpers return SVG strings, and the scene lists them from the far sky
 * to the foreground. That order matters, because SVG paints later elements over earlier ones. The
 * finished pieces are joined into one list and passed through produkGambar.
 */
import { pendar, sinar } from '../../bentuk/benda';
import { padu } from '../../bentuk/kendaraan';
import { awan, bintangMalam, dekat, garisLaju, langit, percik, vinyet } from '../../bentuk/latar';
import { gradasi, liat } from '../../cat';
import { bekukan, emoji, taruh } from '../../lapis';
import { produkGambar } from '../../produk';
import { adegan } from './adegan';
import { lencanaGame } from './aksi';
import { LENCANA_TANGGA } from './lencana-tangga';
import { bayang, logoGame } from './logo';

/**
 * The block spans x 6 to 250 with its top edge at y 84. The stair therefore shifts it by -128 and
 * -84, so that the middle of the top edge is the point that gets placed and scaled.
 */
const anakTangga = bekukan(
  `<g filter="${liat(22, '#2a0a4a', 0.55)}"><path d="M14 84h228q8 0 8 10v66q0 12 -12 12h-220q-12 0 -12 -12v-66q0 -10 8 -10z" fill="${gradasi(0, '#ffe9a8', '#f0a03c')}"/></g>` +
    '<path d="M22 98h212" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".8"/><path d="M60 124v28M128 120v34M196 124v28" stroke="#c8742a" stroke-width="6" stroke-linecap="round" opacity=".6"/>',
);

const malam = () =>
  langit('#1a0f3a', '#4a2a8a', '#c86ab8', '#ffb88a') +
  bintangMalam(110, 300) +
  emoji('1f319', 110, { x: 110, y: 96, putar: -10 }) +
  awan(760, 400, 1.6, '#ffd8f0', 0.6) +
  awan(150, 440, 1.9, '#ffd8f0', 0.7);

/** The stair: steps from the lower left to the upper right, each smaller than the last. */
const tangga = (mulaiX: number, mulaiY: number, jumlah = 11) => {
  const anak: string[] = [];
  let [x, y, s] = [mulaiX, mulaiY, 1];
  for (let i = 0; i < jumlah; i++) {
    anak.push(taruh(taruh(anakTangga, { x: -128, y: -84 }), { x, y, skala: s * 0.8 }));
    // The position moves before s shrinks, so the gap fits the step just drawn. From (150, 470)
    // the next steps land at (242, 424) and (327.56, 381.22), and the eleventh near (828, 131),
    // just below the crown of the splash.
    x += 92 * s;
    y -= 46 * s;
    s *= 0.93;
  }
  // Reversed so that the lowest and largest step is painted last and overlaps the smaller ones
  // behind it.
  return anak.reverse().join('');
};

const mahkota = (x: number, y: number, ukuran: number) =>
  pendar(ukuran * 1.2, '#ffe27a', { x, y }, 0.8) +
  sinar(ukuran * 1.7, 14, '#fff0a0', { x, y }, 0.6) +
  emoji('1f451', ukuran, { x, y });

const pendaki = (x: number, y: number, ukuran: number, putar = 0) =>
  emoji('1f3c3', ukuran, { x, y, cermin: true, putar });

const splash = () => [
  malam(),
  tangga(150, 470),
  mahkota(822, 74, 110),
  pendaki(452, 206, 250, 6),
  garisLaju(14, '#ffe9ff', 8, -32, 0.55),
  // Hands that pull him down, a gust that lifts him
  emoji('1f9b9-200d-2642-fe0f', 170, { x: 150, y: 290 }),
  awan(150, 386, 1.15, '#ffe6f6'),
  emoji('1f32a-fe0f', 120, { x: 640, y: 400 }),
  percik(400, 340, 190, 34, ['#ffd23f', '#ff9ae0', '#ffffff'], 5),
  dekat(awan(70, 520, 1.8) + awan(900, 530, 1.6)),
  vinyet(0.42),
];

const LOGO_TANGGA = logoGame('tangga', {
  latar: ['#22123c', '#6a2fb8', '#ff9ac8'],
  isi:
    sinar(200, 14, '#ffe9a0', { x: 186, y: 70 }, 0.6) +
    padu('<path d="M14 256V206H74V168H134V130H194V92H256V256Z" fill="#ffc93c"/>', 14, '#8a3a00') +
    '<path d="M20 214H74M80 176H134M140 138H194M200 100H252" stroke="#fff6c8" stroke-width="8" stroke-linecap="round"/>' +
    emoji('1f451', 106, { x: 204, y: 50, saring: bayang }) +
    emoji('1f3c3', 118, { x: 88, y: 116, cermin: true, saring: bayang }),
  judul: ['UNDAKAN', 'LANGIT'],
  huruf: 'lilita',
  warna: ['#fff6c0', '#ffb41f'],
  tepi: ['#4a1f8a', '#ffffff'],
  gaya: { goyang: (i, n) => ({ naik: (i - n / 2) * 3.4 }) },
});

/**
 * map also hands produkGambar the index and the whole array, which matters if that function ever
 * gains a second parameter.
 */
export const PRODUK = [
  ...LOGO_TANGGA,
  ...lencanaGame('tangga', LENCANA_TANGGA),
  adegan('hp/tangga-kartu', splash()),
].map(produkGambar);
