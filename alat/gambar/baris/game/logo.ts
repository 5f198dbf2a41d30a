// The games' signs and word marks: one manner, and for each game its own hero, colours and letters.
import { pendar, sinar } from '../../bentuk/benda';
import { KENDARAAN, padu } from '../../bentuk/kendaraan';
import { maskot } from '../../bentuk/pose';
import { belanga, gerobakPentol, pelariKarung, zombi } from '../../bentuk/tokoh';
import { bayangan, gradasi, gradasiBulat, potong } from '../../cat';
import type { NamaHuruf } from '../../huruf';
import { type Baris, bekukan, emoji, type GayaTeks, jalurTeks, taruh, teks } from '../../lapis';

interface SifatLogo {
  /** Sky from the top down, and the ground. */
  latar: readonly [string, string, string];
  isi: string;
  /** Two lines, or none: the game has no word mark. */
  judul?: readonly [string, string];
  huruf?: NamaHuruf;
  warna?: readonly [string, string];
  tepi?: readonly [string, string];
  gaya?: Partial<GayaTeks>;
}

const UBIN = 'M70 8H186Q248 8 248 70V186Q248 248 186 248H70Q8 248 8 186V70Q8 8 70 8Z';

const tanah = (d: string, ...warna: string[]) => `<path d="${d}" fill="${gradasi(0, ...warna)}"/>`;
const bayang = bayangan(5, 5, 0.45);

const LOGO: Record<string, SifatLogo> = {
  tanjakan: {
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
  },
  bendungan: {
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
  },
  pacu: {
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
  },
  tangga: {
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
  },
  kualibelanga: {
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
  },
  pacu3: {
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
  },
  zombi: {
    latar: ['#0f2a3a', '#2f7a6a', '#c8f0a0'],
    isi: pendar(90, '#e6ffd8', { x: 190, y: 66 }, 0.8) + taruh(zombi(), { x: -58, y: 10, skala: 1.36, saring: bayang }),
    judul: ['HANTU', 'BEKAL'],
    huruf: 'ops',
    warna: ['#e6ffe0', '#4fc88a'],
    tepi: ['#1f2a4a', '#ffffff'],
    gaya: { goyang: (i) => ({ putar: [-6, 4, -3, 7, -5][i % 5], naik: [0, 5, -3, 4, 0][i % 5] }) },
  },
  pentoldaki: {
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
  },
  sultanbola: {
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
  },
  menara: {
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
  },
  gerobak: {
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
  },
};

/** A rounded tile with the game's scene, a bright rim and a deep edge. */
const ubin = ({ latar, isi }: SifatLogo) =>
  bekukan(
    `<g clip-path="${potong(UBIN)}"><rect width="256" height="256" fill="${gradasi(0, ...latar)}"/>${isi}<rect width="256" height="256" fill="${gradasiBulat(0.5, 0.42, 0.78, ['#0a0414', 0.6, 0], ['#0a0414', 1, 0.42])}"/></g>` +
      `<path d="${UBIN}" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="7" transform="translate(5.6 5.6) scale(.956)"/>` +
      '<path d="M34 74Q36 36 74 33" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".75"/>',
  );

/** The title in two lines of the same width. */
function tulisan({
  judul,
  huruf = 'lilita',
  warna = ['#fff', '#ddd'],
  tepi = ['#222', '#fff'],
  gaya,
}: SifatLogo): string {
  if (!judul) return '';
  const lebar = 600;
  const baris = judul.map((kata) => {
    const dasar: GayaTeks = { huruf, tinggi: 100, isi: '', renggang: 3, ...gaya };
    return { kata, tinggi: Math.min(118, (100 * lebar) / jalurTeks(kata, dasar).lebar) };
  });
  let y = 40;
  return baris
    .map(({ kata, tinggi }) => {
      y += tinggi;
      const isi = teks(
        kata,
        {
          huruf,
          tinggi,
          isi: gradasi(0, ...warna),
          renggang: 3,
          ...gaya,
          tepi: [
            [7, tepi[0]],
            [6, tepi[1]],
          ],
          tebal: [11, tepi[0]],
        },
        { x: 360, y },
      );
      y += 30;
      return isi;
    })
    .join('');
}

export const LOGO_GAME: Baris[] = Object.entries(LOGO).flatMap(([id, sifat]) => {
  const gambar = ubin(sifat);
  const folder = `sv-ui/sv-games/${id}-logo`;
  const ikon = (nama: string, sisi: number): Baris => ({
    path: `${folder}/${nama}.webp`,
    size: [sisi, sisi],
    kotak: [256, 256],
    layers: [gambar],
  });
  const baris = [ikon('ikon-128', 128), ikon('ikon', 512)];
  if (sifat.judul) {
    baris.push({
      path: `${folder}/tulisan.webp`,
      size: [720, 340],
      layers: [taruh(tulisan(sifat), { saring: bayangan(5, 6, 0.35) })],
    });
  }
  return baris;
});
