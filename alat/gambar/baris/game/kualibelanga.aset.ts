/*
 * Builds the logo, card and scenes of a duel between two pots at a night market. The figures and
 * stalls are frozen once at load and then placed again and again, while the market backdrop is put
 * together anew for each scene. Each scene stacks its layers from back to front over that
 * backdrop, with orange on one fighter's side and violet on the other's. The logo and the scenes
 * end in one list that is turned into products.
 */
import { konfeti, pendar, sinar } from '../../bentuk/benda';
import { benturan, bintangMalam, deretEmoji, garisLaju, langit, untaian, vinyet } from '../../bentuk/latar';
import { belanga, pelariKarung } from '../../bentuk/tokoh';
import { gradasi, liat, potong } from '../../cat';
import { bekukan, emoji, taruh, teks } from '../../lapis';
import { produkGambar } from '../../produk';
import { adegan } from './adegan';
import { logoGame } from './logo';

const kuali = bekukan(pelariKarung());
/**
 * The glad pot, with its lid raised and tilted, is kept for the result scene.
 */
const kualiSenang = bekukan(pelariKarung({ mata: 'senang', tutup: { naik: 24, putar: 12 } }));
const lawan = bekukan(belanga());

/**
 * A stall in a 256 square: the first colour is for the awning, the second for its stripes. The
 * stripes start at x 56, 118 and 180 and end at y 112, level with the awning's lower edge. The
 * counter comes last and covers the foot of the body.
 */
const warung = (a: string, c: string) =>
  bekukan(
    `<g filter="${liat(9, '#1a0a2a', 0.5)}"><path d="M34 110h188v130h-188z" fill="#5a3a6a"/><path d="M20 60q108 -34 216 0l14 52h-244z" fill="${a}"/></g>` +
      [0, 1, 2].map((i) => `<path d="M${56 + i * 62} 51l-8 61h30l4 -66z" fill="${c}"/>`).join('') +
      `<g filter="${liat(6, '#1a0a2a', 0.5)}"><rect x="26" y="176" width="204" height="64" rx="8" fill="#8a5a3a"/></g><rect x="44" y="122" width="168" height="48" rx="6" fill="#ffd88a"/>`,
  );
const WARUNG = [warung('#ff6a5c', '#fff1d8'), warung('#3fb8c8', '#fff1d8'), warung('#ffb03c', '#fff6e2')];

/**
 * Five stalls take the three designs in turn: 0, 1, 2, 0, 1. At scale 0.72 each is 184 wide but
 * the step is 174, so they overlap a little and form a closed row. The dashes on the ground, at y
 * 372, 434 and 496, thicken from 5 to 9 to look nearer. The glow comes last and warms everything
 * under it.
 */
const pasar = () =>
  langit('#0f0b2a', '#2a1f6a', '#6a3a9a', '#ff9a6a') +
  bintangMalam(70, 200) +
  emoji('1f3a1', 190, { x: 820, y: 130 }) +
  [40, 214, 388, 562, 736].map((x, i) => taruh(WARUNG[i % 3], { x, y: 150, skala: 0.72 })).join('') +
  untaian(40, 34, 'lampu', 17) +
  untaian(96, 24, 'lampu', 13) +
  `<rect y="330" width="960" height="210" fill="${gradasi(0, '#b8744a', '#5a2f4a')}"/>` +
  [0, 1, 2]
    .map(
      (i) =>
        `<path d="M0 ${372 + i * 62}H960" stroke="#fff1d8" stroke-width="${5 + i * 2}" stroke-dasharray="46 30" opacity=".55"/>`,
    )
    .join('') +
  pendar(420, '#ffb04a', { x: 480, y: 330 }, 0.28);

/**
 * Both clips share the slanted edge from 150 at the top to 104 at the bottom, and the white line
 * covers the seam, so all three must move together. The figures are placed evenly about the middle
 * at 128: one starts at 128 - 174 = -46, the mirrored one at 128 + 174 = 302. They are drawn
 * afresh because the frozen ones have another tilt. Odd and even letters of the title lean
 * opposite ways.
 */
const LOGO_KUALIBELANGA = logoGame('kualibelanga', {
  latar: ['#1b1446', '#4a2a9a', '#ff8a5c'],
  isi:
    `<g clip-path="${potong('M0 0H150L104 256H0Z')}"><rect width="256" height="256" fill="${gradasi(0, '#ffc84a', '#ff6a2e')}"/>${taruh(pelariKarung({ miring: 0 }), { x: -46, y: 18, skala: 0.98 })}</g>` +
    `<g clip-path="${potong('M150 0H256V256H104Z')}"><rect width="256" height="256" fill="${gradasi(0, '#8f6bff', '#3a1f9a')}"/>${taruh(belanga({ miring: 0 }), { x: 302, y: 18, skala: 0.98, cermin: true })}</g>` +
    '<path d="M150 0L104 256" stroke="#fff" stroke-width="9"/>',
  judul: ['KUALI', 'vs BELANGA'],
  huruf: 'lilita',
  warna: ['#fff0b0', '#ff7a2e'],
  tepi: ['#3a1a7a', '#ffffff'],
  gaya: { goyang: (i) => ({ putar: i % 2 ? 5 : -5 }) },
});

/**
 * The tints meet along a shared edge, so both paths must change together. Text stands on its y: on
 * the card, 286 + 60 / 2 = 316 centres the letters on the burst. In the cinema scene the black
 * bars come last, so they crop the big figure. In the result scene gold is listed third, which
 * puts it over silver and bronze, and the pot covers all three.
 */
export const PRODUK = [
  ...LOGO_KUALIBELANGA,
  adegan('hp/kualibelanga-kartu', [
    pasar(),
    `<path d="M0 0H520L440 540H0Z" fill="#ff6a2e" opacity=".24"/><path d="M520 0H960V540H440Z" fill="#6a3fe0" opacity=".34"/>`,
    taruh(kuali, { x: 90, y: 118, skala: 1.45 }),
    taruh(lawan, { x: 872, y: 118, skala: 1.45, cermin: true }),
    benturan(480, 286, 104),
    teks('VS', { huruf: 'lilita', tinggi: 60, isi: '#e0342c', tepi: [[6, '#ffffff']] }, { x: 480, y: 316 }),
    vinyet(0.45),
  ]),
  adegan('sv-games/kualibelanga/duakubu', [
    pasar(),
    `<path d="M0 0H960V250L0 290Z" fill="#ff6a2e" opacity=".2"/><path d="M0 290L960 250V540H0Z" fill="#6a3fe0" opacity=".28"/>`,
    taruh(kuali, { x: 520, y: 34, skala: 1 }),
    taruh(lawan, { x: 300, y: 250, skala: 1.12 }),
    deretEmoji([
      ['1f32a-fe0f', 110, 440, 190],
      ['1f680', 120, 210, 420, 45],
      ['1f9e8', 96, 800, 400],
    ]),
    garisLaju(22, '#ffe9c0', 7, 0, 0.6),
    vinyet(0.42),
  ]),
  adegan('sv-games/kualibelanga/duakubu-sinema', [
    pasar(),
    `<rect width="960" height="540" fill="#ff5a1f" opacity=".2"/>`,
    sinar(620, 22, '#ffd23f', { x: 480, y: 280 }, 0.7),
    garisLaju(30, '#fff0c0', 9, -12, 0.85),
    taruh(kuali, { x: 236, y: 62, skala: 1.9, putar: 0 }),
    `<rect width="960" height="46" fill="#000"/><rect y="494" width="960" height="46" fill="#000"/>`,
  ]),
  adegan('sv-games/kualibelanga/duakubu-hasil', [
    pasar(),
    deretEmoji([
      ['1f948', 140, 280, 170, -8],
      ['1f949', 124, 690, 180, 8],
      ['1f947', 186, 480, 140],
    ]),
    taruh(kualiSenang, { x: 330, y: 226, skala: 1.14 }),
    konfeti(80, 960, 420, 16, 12),
    vinyet(0.4),
  ]),
].map(produkGambar);
