// The shops of the middle layer. Where the view paints a sign there is a blank board.
import { KOTAK_PAPAN_TOKO } from '../../../../../sv-game/tanjakan/tampilan-2d/dunia/latar/tabel-toko';
import { geser, gores, persegi, pulas, ulang } from '../../../kuas';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bola,
  HIJAU,
  KAYU,
  KROM,
  KUNING,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  tongkat,
} from '../gaya';
import {
  atap,
  BAN,
  bangku,
  dinding,
  GENTENG,
  gulung,
  jendela,
  kanopi,
  papanKayu,
  pelana,
  pilar,
  pintu,
  plang,
  rak,
  tong,
  tumpuk,
  warga,
} from './bangunan';
import { type Benda, benda, tanam } from './dasar';
import { TEPI } from './tepi';
import { TUMBUHAN } from './tumbuhan';

/**
 * Builds the table of shop fronts, each a benda with its ground at y 0 and its layers listed from
 * back to front. Shops that need a blank board go through berpapan, which adds the board after all
 * other layers so that nothing covers it; the others call benda directly, and warung letters its
 * own sign. The small helpers return strings for parts that repeat within a shop.
 */
function berpapan(kunci: string, w: number, h: number, ...lapis: string[]): Benda {
  // The board's box is kept in fractions of the drawing, counted from its top left corner, and is
  // turned here into coordinates around the middle of the base. The frame adds 2 on each side. For
  // a drawing of 340 by 210, fractions 0.25, 0.5, 0.5 and 0.2 would give x -87, y -107, width 174
  // and height 46. A key without a box throws here, while the module loads.
  const [x, y, lebar, tinggi] = KOTAK_PAPAN_TOKO[kunci]!;
  return benda(w, h, ...lapis, balok((x - 0.5) * w - 2, (y - 1) * h - 2, lebar * w + 4, tinggi * h + 4, KROM, 5));
}

/**
 * The hose starts at x + 16, just inside the body's right edge at x + 17, and is drawn first so
 * that the body hides its end. The yellow foot comes last and covers the body's lower edge.
 */
const pompa = (x: number, warna: string) =>
  gores(`M${x + 16} -56q22 4 14 40q-8 8 -12 -22`, ARANG, 3) +
  balok(x - 17, -76, 34, 72, PUTIH, 5, petak(x - 17, -40, 34, 40, warna) + petak(x - 11, -68, 22, 16, ARANG)) +
  balok(x - 30, -7, 60, 9, KUNING, 3);
/**
 * Everything scales with r above the base at y. For r 76 and y -174 the tip is at -280.4 and the
 * knob at -299.4. The knob's radius has a fixed part of 2, so it stays visible on small domes: 3.5
 * at r 24. The outer control points make the sides swell beyond the base.
 */
const kubah = (x: number, y: number, r: number) =>
  tongkat(`M${x} ${y - 1.3 * r}v${-0.35 * r}`, KUNING, 3) +
  pejal(
    `M${x - 0.85 * r} ${y}C${x - 1.4 * r} ${y - 0.8 * r} ${x - 0.3 * r} ${y - r} ${x} ${y - 1.4 * r}C${x + 0.3 * r} ${y - r} ${x + 1.4 * r} ${y - 0.8 * r} ${x + 0.85 * r} ${y}Z`,
    '#2FA878',
    r / 4,
  ) +
  noktah(x, y - 1.65 * r, 2 + r / 16, KUNING);
/**
 * Draws a pointed arch, r being half its width. The fill follows the outline on the same path and
 * covers its inner half, leaving a gilt rim outside.
 */
const lengkung = (x: number, r: number, h: number) => {
  // The sides stop at r - h, and two curves meet in a point 0.3 * r above h. With r 23 and h 100
  // that is y -77 and y -106.9. Keep h above r + 16, or the sides would run downwards from their
  // foot at -16.
  const d = `M${x - r} -16V${r - h}Q${x - r} ${0.2 * r - h} ${x} ${-h - 0.3 * r}Q${x + r} ${0.2 * r - h} ${x + r} ${r - h}V-16Z`;
  return gores(d, '#E0B84A', 5) + pulas(d, '#2C5A5A');
};

/**
 * The key given to berpapan repeats the entry's own key and must change with it. Order hides
 * joins: in warung and konter the counter follows the seller and covers the lower body, and in
 * masjid the cornice from y -142 to -126 covers the feet of the small domes at -138. The wider
 * middle arch stands at x -146 + 116 = -30, right under the large dome.
 */
export const TOKO: Readonly<Record<string, Benda>> = {
  minimarket: berpapan(
    'minimarket',
    340,
    210,
    dinding(-160, -196, 320, '#F2F0EE'),
    balok(-168, -160, 336, 16, '#8A90A4', 3),
    jendela(-146, -124, 186, 96, KROM, 3, 1, rak(-144, -104, 182, 4)),
    jendela(56, -124, 88, 122, BESI),
    gores('M93 -70v20M107 -70v20', PUTIH, 3),
    petak(-136, -120, 40, 22, KUNING),
    tumpuk(-136, 3, 20, 24, balok(-9, -24, 18, 24, '#5AB4F0', 6)),
  ),
  spbu: berpapan(
    'spbu',
    400,
    250,
    dinding(40, -120, 150, '#E8E6EE'),
    jendela(56, -96, 116, 60, KROM, 3),
    tongkat('M-56 -216v26M24 -216v26', BESI, 5),
    pilar(-140, -160, 18, PUTIH),
    pilar(100, -160, 18, PUTIH),
    balok(-196, -198, 392, 44, PUTIH, 6, petak(-196, -184, 392, 13, '#F08A1E') + petak(-196, -168, 392, 7, BIRU)),
    pompa(-96, '#F08A1E'),
    pompa(10, BIRU),
    warga(-42, { tutup: 'topi', warna: BIRU, baju: '#F08A1E', bawah: ARANG }),
  ),
  warung: benda(
    300,
    226,
    dinding(-124, -150, 248, '#5AB4A4', KAYU, papanKayu(-124, -150, 248)),
    petak(-104, -118, 150, 72, '#3A2E3E'),
    rak(-102, -104, 62, 3),
    warga(4, { tutup: 'hijab', warna: '#FF7FB0', baju: KUNING, bawah: ARANG }),
    pintu(62, 46, 104),
    balok(-112, -46, 166, 48, KAYU, 3, papanKayu(-112, -46, 166)),
    ulang(3, (i) => balok(-100 + 24 * i, -66, 18, 20, ['#FFE9B0', MERAH, KUNING][i], 5)),
    atap(-146, -200, 292, 56, 40, GENTENG),
    kanopi(-138, -142, 276, 22, '#E8651A'),
    plang('WARUNG', 0, -200, 140, 40, '#8A5A33', '#FFE9B0'),
    bangku(-138, 110),
    bola(128, -14, 14, '#7CC83A'),
  ),
  bengkel: berpapan(
    'bengkel',
    380,
    200,
    dinding(-176, -156, 280, '#9AB0C8'),
    gulung(-158, 170, 118, 0.25, tanam(TEPI.motorParkir, -74, 0, 0.5)),
    jendela(32, -112, 54, 44, BESI, 3),
    atap(-188, -192, 304, 44, 12, '#8A94A4', true),
    pilar(150, -120, 8, BESI),
    ulang(5, (i) => geser(128, -12 * i, BAN)),
    tong(40, MERAH),
    tong(74, BIRU),
    gores('M-150 -84a10 10 0 1 0 .1 0', KROM, 3),
  ),
  konter: berpapan(
    'konter',
    250,
    200,
    dinding(-112, -164, 224, '#FFD86A'),
    balok(-120, -166, 240, 14, HIJAU, 3),
    petak(-94, -126, 188, 100, '#4A3E58'),
    ulang(8, (i) => balok(-88 + 23 * i, -112, 16, 24, [MERAH, KUNING, BIRU, '#C77DFF'][i % 4], 2)),
    warga(20, { tutup: 'pendek', warna: ARANG, baju: MERAH, bawah: ARANG, bawa: 'ponsel' }),
    balok(-100, -22, 200, 24, HIJAU, 2),
    jendela(
      -98,
      -50,
      196,
      28,
      KROM,
      3,
      1,
      ulang(11, (i) => pulas(persegi(-90 + 17 * i, -45, 10, 18, 2), ARANG)),
    ),
    kanopi(-122, -146, 244, 20, HIJAU),
  ),
  rumah: benda(
    330,
    226,
    dinding(-136, -136, 272, '#F6E2C0', '#B0846A'),
    atap(-160, -218, 320, 88, 80, GENTENG),
    jendela(-116, -98, 56, 52, '#3F8A6A', 2, 2),
    pintu(-34, 44, 96),
    dinding(30, -126, 112, '#F2C8A0', '#B0846A'),
    pelana(30, -180, 112, 54, '#FFF2DC', '#A8462C'),
    noktah(86, -146, 8, KAYU),
    jendela(54, -96, 64, 52, '#3F8A6A', 3),
    tanam(TUMBUHAN.potBunga, 22, 0, 0.36),
    tanam(TUMBUHAN.pagarHijau, -100, 0, 0.36),
  ),
  masjid: benda(
    390,
    330,
    pilar(160, -260, 34, PUTIH),
    ulang(
      2,
      (i) => balok(135, -264 + 80 * i, 50, 12, '#E0B84A', 3) + pulas(persegi(154, -240 + 80 * i, 12, 30, 6), '#2C5A5A'),
    ),
    kubah(160, -264, 24),
    balok(-92, -176, 124, 50, PUTIH, 3),
    kubah(-30, -174, 76),
    kubah(-150, -138, 25),
    kubah(90, -138, 25),
    dinding(-180, -130, 300, '#FAF6EA', '#C9C0A8'),
    balok(-188, -142, 316, 16, HIJAU, 3),
    ulang(5, (i) => lengkung(-146 + 58 * i, i === 2 ? 23 : 16, i === 2 ? 100 : 88)),
  ),
};
