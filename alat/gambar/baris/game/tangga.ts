/*
 * Composes the stair game's scenes, from the splash and the duel to the climb, the collapse and
 * the win, as one exported list. The scenes share a night sky, and most build on the same
 * shrinking stair, with figures, bursts and a vignette laid over it in paint order. Scattered
 * pieces get their places from modular arithmetic instead of random numbers, so the layout is the
 * same on every run. The entries stay as adegan returns them, without a produkGambar step.
 */
import { jalurBintang, konfeti, pendar, sinar } from '../../bentuk/benda';
import {
  asap,
  awan,
  benturan,
  bintangMalam,
  dekat,
  deretEmoji,
  garisLaju,
  langit,
  percik,
  vinyet,
} from '../../bentuk/latar';
import { gradasi, liat } from '../../cat';
import { b, bekukan, emoji, taruh, teks } from '../../lapis';
import { adegan } from './adegan';

const anakTangga = bekukan(
  `<g filter="${liat(22, '#2a0a4a', 0.55)}"><path d="M14 84h228q8 0 8 10v66q0 12 -12 12h-220q-12 0 -12 -12v-66q0 -10 8 -10z" fill="${gradasi(0, '#ffe9a8', '#f0a03c')}"/></g>` +
    '<path d="M22 98h212" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".8"/><path d="M60 124v28M128 120v34M196 124v28" stroke="#c8742a" stroke-width="6" stroke-linecap="round" opacity=".6"/>',
);
/**
 * Has the same outline as the golden block, so the two can be swapped under one shift without
 * moving the stair. It differs in colour and has no cracks.
 */
const anakUngu = bekukan(
  `<g filter="${liat(22, '#1a0a4a', 0.55)}"><path d="M14 84h228q8 0 8 10v66q0 12 -12 12h-220q-12 0 -12 -12v-66q0 -10 8 -10z" fill="${gradasi(0, '#c8a8ff', '#6a3fd8')}"/></g>` +
    '<path d="M22 98h212" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".7"/>',
);

const malam = () =>
  langit('#1a0f3a', '#4a2a8a', '#c86ab8', '#ffb88a') +
  bintangMalam(110, 300) +
  emoji('1f319', 110, { x: 110, y: 96, putar: -10 }) +
  awan(760, 400, 1.6, '#ffd8f0', 0.6) +
  awan(150, 440, 1.9, '#ffd8f0', 0.7);

/** The stair: steps from the lower left to the upper right, each smaller than the last. */
const tangga = (mulaiX: number, mulaiY: number, jumlah = 11, ungu = false) => {
  const anak: string[] = [];
  let [x, y, s] = [mulaiX, mulaiY, 1];
  for (let i = 0; i < jumlah; i++) {
    // With ungu set, steps 2, 5, 8 and 11 turn purple, both in the 13-step stair of the duel and
    // in the 12-step one of the climb. The splash leaves the flag off and stays golden.
    anak.push(taruh(taruh(ungu && i % 3 === 2 ? anakUngu : anakTangga, { x: -128, y: -84 }), { x, y, skala: s * 0.8 }));
    x += 92 * s;
    y -= 46 * s;
    s *= 0.93;
  }
  return anak.reverse().join('');
};

const mahkota = (x: number, y: number, ukuran: number) =>
  pendar(ukuran * 1.2, '#ffe27a', { x, y }, 0.8) +
  sinar(ukuran * 1.7, 14, '#fff0a0', { x, y }, 0.6) +
  emoji('1f451', ukuran, { x, y });

const pendaki = (x: number, y: number, ukuran: number, putar = 0) =>
  emoji('1f3c3', ukuran, { x, y, cermin: true, putar });

/**
 * tangga.aset.ts composes the same picture for 'hp/tangga-kartu', so a change here must be
 * repeated there to keep the two alike.
 */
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

/**
 * The clouds at y 378 and 398 come after the two fighters so that they lie in front of them. The
 * climber, the burst, the VS text and the sparks share x 494, so they have to move together.
 */
const duel = () => [
  malam(),
  tangga(60, 500, 13, true),
  mahkota(878, 70, 84),
  emoji('1f9b8', 230, { x: 270, y: 250 }),
  emoji('1f9b9', 230, { x: 720, y: 270, cermin: true }),
  awan(270, 378, 1.6, '#ffe6f6', 1),
  awan(726, 398, 1.6, '#ffe6f6', 1),
  pendaki(494, 300, 176),
  benturan(494, 170, 78),
  teks('VS', { huruf: 'lilita', tinggi: 48, isi: '#7a2fd8', tepi: [[5, '#ffffff']] }, { x: 494, y: 194 }),
  percik(494, 260, 260, 44, ['#ffd23f', '#c8a8ff', '#ffffff'], 5),
  dekat(awan(120, 530, 1.8) + awan(860, 530, 1.8)),
  vinyet(0.45),
];

/**
 * In the collapse, blocks shift by -128 both ways, their true centre, so they spin in place.
 * Multiplying i by 163, 109 and 53 and taking remainders scatters them: i = 5 gives x 90 + 15 =
 * 105, y 70 + 125 = 195, a turn of 85 and a scale of 0.43. Here i % 3 picks purple for 0, 3, 6 and
 * so on, unlike the stair. In the winning scene the star positions are paired by index, so the x
 * and y arrays must stay equally long.
 */
export const TANGGA = [
  adegan('sv-games/tangga/splash', splash(), 'spanduk'),
  adegan('hp/tangga-kartu', splash()),
  adegan('sv-games/tangga/duel', duel()),
  adegan('sv-games/tangga/memanjat', [
    malam(),
    tangga(40, 520, 12, true),
    pendaki(360, 252, 300, 10),
    emoji('1f44b', 96, { x: 150, y: 330, putar: 30 }),
    garisLaju(24, '#ffffff', 3, -32, 0.6),
    vinyet(0.4),
  ]),
  adegan('sv-games/tangga/jebol', [
    malam(),
    ...Array.from({ length: 16 }, (_, i) =>
      taruh(taruh(i % 3 ? anakTangga : anakUngu, { x: -128, y: -128 }), {
        x: 90 + ((i * 163) % 800),
        y: 70 + ((i * 109) % 420),
        putar: (i * 53) % 180,
        skala: b(0.3 + (i % 4) * 0.13),
      }),
    ),
    benturan(480, 290, 150, ['#fff7c4', '#ff6a3c']),
    emoji('1f3c3', 230, { x: 480, y: 270, putar: 118 }),
    asap(230, 500, 1.8, '#ffe0f0'),
    asap(720, 506, 1.9, '#ffe0f0'),
    percik(480, 290, 330, 56, ['#ffd23f', '#ff9ae0', '#ffffff'], 7),
    vinyet(0.55),
  ]),
  adegan('sv-games/tangga/menang', [
    malam(),
    sinar(640, 20, '#fff0a0', { x: 480, y: 200 }, 0.65),
    taruh(taruh(anakTangga, { x: -128, y: -84 }), { x: 480, y: 420, skala: 2.3 }),
    emoji('1f64b', 280, { x: 480, y: 294 }),
    emoji('1f451', 130, { x: 480, y: 120 }),
    deretEmoji([
      ['1f3c6', 130, 240, 330, -10],
      ['1f389', 130, 730, 330],
    ]),
    ...[170, 330, 640, 800].map(
      (x, i) =>
        `<path d="${jalurBintang(26)}" fill="#ffe27a" transform="translate(${x} ${[120, 210, 210, 130][i]}) rotate(${i * 14})"/>`,
    ),
    konfeti(80, 960, 420, 16, 9),
    vinyet(0.4),
  ]),
];
