// The pushers that are one picture. All are drawn facing right, with the road at `TANAH` of their height.
import { TATA_HOREG } from '../../../../../sv-game/tanjakan/tampilan-2d/kendaraan/tata-horeg';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh, teks } from '../../../lapis';
import {
  ARANG,
  BESI,
  BIRU,
  balok,
  bola,
  HIJAU,
  KROM,
  KUNING,
  kaca,
  type Lukisan,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  sudut,
  tongkat,
} from '../gaya';
import { kepala, type Tutup } from '../orang';
import { lampuBelakang, lampuDepan, rodaDi, speaker, spion } from './suku';

/**
 * The road's place as a fraction of picture height. p2.aset.ts writes the same value into the
 * manifest as `dasar`, so art and game agree. Wheels and their holes follow it, but most body
 * outlines are fixed numbers, so a new value moves the wheels against bodies that stay put.
 */
export const TANAH = TATA_HOREG.dasar;
/**
 * The length 5 is written out as `% 5` where this list is cycled, here and in the two functions
 * that draw from it by index. A sixth colour would not be reached there, and a shorter list would
 * yield undefined.
 */
const CERIA = [MERAH, KUNING, HIJAU, BIRU, '#FF6FB5'];
/**
 * Must stay five long like `CERIA`, because `wajah` takes both from one index.
 */
const TUTUP: readonly Tutup[] = ['topi', 'hijab', 'pendek', 'kuncir', 'peci'];
const JINGGA = '#FF7A1F';

/**
 * A head with shoulders; x and y give the head's centre, and at the default scale the shoulders
 * end about 46 units below it. The index i, a whole number from 0 up, fixes the look: 1 gives
 * 'hijab' in `KUNING` over `BIRU` shoulders. The shift by 2 keeps the shoulders from matching the
 * head cover. `baju` and `bawah` are there only to satisfy `Orang`, as `kepala` doesn't read them.
 */
export const wajah = (x: number, y: number, i: number, skala = 0.6) =>
  taruh(
    pejal('M-32 76Q-34 24 0 24T32 76Z', CERIA[(i + 2) % 5]) +
      kepala({ tutup: TUTUP[i % 5], warna: CERIA[i % 5], baju: PUTIH, bawah: PUTIH }, 'lambai'),
    { x, y, skala },
  );
/**
 * The pupil sits 0.2 r to the right, the way the vehicles face. With its radius of 0.55 r it
 * reaches 0.75 r at most, so it stays within a round white.
 */
const mata = (x: number, y: number, r: number) =>
  bola(x, y, r, PUTIH) + noktah(x + 0.2 * r, y, 0.55 * r, '#1B1024') + noktah(x, y - 0.25 * r, 0.2 * r, '#fff');
/**
 * Dark discs painted on a body behind its wheels, not real cut-outs. The centre y - r is the axle
 * height that `rodaDi` uses, so pass the same road, radius and x values to both; the extra 8 then
 * shows as an even gap round the tyre. The bus does this with radius 48 at 190, 300 and 720.
 */
const lubang = (y: number, r: number, ...as: number[]) => as.map((x) => noktah(x, y - r, r + 8, '#171222')).join('');
/**
 * Lays n tufts along a curve. `letak` receives t from 0 to 1 with both ends included, so n = 3
 * asks for 0, 0.5 and 1. n must be at least 2, since one tuft would divide 0 by 0 and put NaN in
 * the path. The circles are joined into a single shape before `pejal` sees them.
 */
const bulu = (n: number, letak: (t: number) => readonly [number, number], r: number, warna: string) =>
  pejal(
    ulang(n, (i) => bulat(...letak(i / (n - 1)), r)),
    warna,
    4,
  );
/**
 * A cab facing right, with x and y at its top left corner and `bawah` as its lower edge. `as` is
 * the wheel's x in the same coordinates, not an offset from x. The arch is fixed at radius 54,
 * centred 8 below `bawah`, so the caller has to choose `bawah` to suit the axle: `gambarHoreg`
 * passes y - 50, which puts the arch at y - 42 and its wheel of radius 44 at y - 44. The driver is
 * painted after the window and so lies over the glass.
 */
const kabin = (x: number, y: number, bawah: number, warna: string, as: number) =>
  pejal(
    sudut(`${x} ${bawah}, ${x} ${y} 16, ${x + 118} ${y} 24, ${x + 144} ${y + 96} 14, ${x + 144} ${bawah}`),
    warna,
    12,
    petak(x, y + 100, 150, 14, PUTIH) + noktah(as, bawah + 8, 54, '#171222'),
  ) +
  kaca(sudut(`${x + 18} ${y + 18} 8, ${x + 110} ${y + 18} 10, ${x + 130} ${y + 86}, ${x + 18} ${y + 86}`)) +
  wajah(x + 72, y + 47, 0, 0.54) +
  lampuDepan(x + 145, bawah - 56) +
  balok(x + 118, bawah - 20, 28, 24, KROM);

/** The drawing is given the road's y. */
const berdiri = (w: number, h: number, gambar: (y: number) => string[]) => lukisan(w, h, ...gambar(h * TANAH));

/**
 * Keyed by vehicle; p2.aset.ts puts `k-` before the key to form the picture's name. It also
 * mirrors those that the game expects to face left, so a new entry has to be drawn facing right
 * like the others. The strings in an entry are its layers from back to front, and later ones cover
 * earlier ones, which is why the near wheels mostly come last. Use the y that `berdiri` hands over
 * for whatever touches the road, and plain numbers for the rest.
 */
export const UTUH: Readonly<Record<string, Lukisan>> = {
  bajaj: berdiri(270, 200, (y) => [
    tongkat(`M236 ${y - 27}L222 110`, BESI, 9) +
      petak(30, 24, 160, 100, '#4A3550') +
      wajah(80, 60, 1, 0.66) +
      wajah(160, 60, 0, 0.66) +
      balok(122, 104, 72, 40, '#34477E') +
      kaca(sudut('190 26, 206 26, 232 96, 204 96')),
    pejal(sudut('8 100, 12 6 34, 204 6 20, 212 28, 48 30 12, 44 100'), ARANG, 7) + tongkat('M118 28V100', ARANG, 8),
    pejal(
      sudut('6 168 10, 6 94 10, 122 94, 132 140 10, 184 140 10, 198 92, 238 92 14, 248 128, 206 168'),
      JINGGA,
      10,
      petak(0, 110, 270, 8, PUTIH) + lubang(y, 27, 62),
    ),
    rodaDi(62, y, 27) +
      rodaDi(236, y, 27) +
      pejal('M204 160Q214 122 250 132Q266 140 268 156Q236 138 204 160Z', JINGGA, 4) +
      bola(246, 108, 11, '#FFEE8A') +
      lampuBelakang(3, 120),
  ]),
  bus: berdiri(900, 320, (y) => [
    balok(300, 4, 260, 34, KROM, 16) + ulang(4, (i) => pejal(`M${690 + i * 34} 20l34 -16v26Z`, KUNING, 3)),
    pejal(
      sudut('6 276 12, 8 26 34, 850 26 50, 888 160 30, 890 276 12'),
      PUTIH,
      15,
      pulas('M0 170Q300 270 560 180T900 190V290H0Z', '#7B3FE4') +
        gores('M0 160Q300 260 560 170T900 180', '#FF4FA0', 16) +
        gores('M0 140Q300 240 560 152', KUNING, 9) +
        lubang(y, 48, 190, 300, 720),
    ),
    ulang(6, (i) => kaca(persegi(34 + i * 114, 52, 104, 84, 10)) + wajah(84 + i * 114, 92, i + 1)) +
      kaca(sudut('730 52 8, 836 52 24, 872 176, 770 170 20, 730 136')) +
      wajah(800, 116, 4, 0.7),
    teks('TELOLET', { tinggi: 38, isi: KUNING, miring: 10, tepi: [[5, '#3A1478']] }, { x: 512, y: 258 }) +
      spion(878, 70) +
      lampuDepan(892, 216) +
      lampuBelakang(3, 190) +
      [190, 300, 720].map((x) => rodaDi(x, y, 48, { jari: 8 })).join(''),
  ]),
  tanki: berdiri(800, 310, (y) => [
    balok(8, 214, 700, 40, ARANG) +
      ulang(3, (i) => balok(120 + i * 170, 10, 70, 30, BESI, 8)) +
      tongkat('M640 220V40l-12 -16', KROM, 12),
    pejal(
      persegi(6, 30, 620, 190, 80),
      '#E9EAF4',
      24,
      petak(0, 140, 640, 44, MERAH) +
        petak(0, 188, 640, 8, BIRU) +
        gores('M150 30V220M480 30V220', BESI, 5, 0.5) +
        gores('M70 62H560', '#fff', 12),
    ),
    teks('TANGKI', { tinggi: 44, isi: MERAH, miring: 8 }, { x: 316, y: 124 }) +
      tongkat(`M64 26V216M98 26V216${ulang(6, (i) => `M64 ${44 + i * 30}h34`)}`, BESI, 5) +
      kabin(652, 64, 250, MERAH, 716) +
      balok(380, 230, 150, 42, KROM, 16),
    [120, 228, 716].map((x) => rodaDi(x, y, 46, { jari: 8 })).join(''),
  ]),
  kereta: berdiri(950, 260, (y) => [
    tongkat('M200 200H700', BESI, 9),
    ulang(2, (g) =>
      geser(
        8 + g * 300,
        0,
        tongkat('M16 50V150M138 50V150M260 50V150', KROM, 8) +
          ulang(4, (i) => wajah(48 + i * 60, 112, i + g * 2, 0.66)) +
          bulu(9, (t) => [20 + t * 236, 54], 15, PUTIH) +
          pejal(sudut('0 54, 24 20 20, 252 20 20, 276 54'), CERIA[g * 3]) +
          balok(
            0,
            142,
            276,
            76,
            CERIA[1 + g],
            16,
            ulang(5, (i) => noktah(38 + i * 50, 170, 12, CERIA[(i + 3) % 5])),
          ) +
          rodaDi(60, y, 29, { velg: MERAH }) +
          rodaDi(216, y, 29, { velg: MERAH }),
      ),
    ),
    tongkat('M626 50V150M724 50V150', KROM, 8) +
      wajah(676, 104, 0, 0.75) +
      balok(608, 28, 136, 26, MERAH, 12) +
      balok(612, 138, 290, 82, '#FF6FB5', 18, petak(600, 160, 320, 12, KUNING)),
    ulang(2, (i) =>
      taruh(bola(0, 0, 19, PUTIH, 50) + pulas(bulat(0, 4, 9, 35), '#FF9CC6'), {
        x: 816 + i * 48,
        y: 54,
        putar: -22 + i * 20,
      }),
    ) +
      bola(864, 146, 80, PUTIH, 66) +
      mata(886, 128, 17) +
      noktah(860, 164, 15, '#FF9CC6') +
      bola(934, 146, 11, '#FF5C8A') +
      gores('M890 172q20 14 40 -4M900 156l-26 -6', ARANG, 3) +
      balok(908, 178, 16, 18, '#fff', 3),
    rodaDi(680, y, 42, { velg: KUNING, jari: 8 }) + rodaDi(830, y, 29, { velg: KUNING }),
  ]),
  barongsai: berdiri(420, 280, (y) => [
    ['M84 170L50 214L34', 'M104 170L130 214L112', 'M250 170L222 216L208', 'M276 170L312 206L304']
      .map((d, i) => {
        // Repeats the x at which the matching path string breaks off. The string lacks its last y
        // because that depends on the road, so the two lists must keep the same order and the same
        // end values.
        const x = [34, 112, 208, 304][i];
        // The foot is painted last to cover the leg's end and part of the fur. Its centre is 11
        // above the road and its half height is 11, so the sole just touches y. Moving it 10 to
        // the right points it forward. The three tufts fall at x - 14, x and x + 14.
        return (
          tongkat(`${d} ${y - 18}`, KUNING, 34) +
          bulu(3, (t) => [x - 14 + 28 * t, y - 32], 10, PUTIH) +
          bola(x + 10, y - 11, 26, MERAH, 11)
        );
      })
      .join(''),
    bulu(4, (t) => [40 - 20 * t, 110 - 46 * t], 18, KUNING) +
      pejal(
        'M34 176Q20 84 100 88Q160 112 200 92Q240 64 300 70V180Z',
        MERAH,
        14,
        ulang(21, (i) =>
          gores(
            `M${40 + (i % 7) * 36 + (Math.floor(i / 7) % 2) * 18} ${104 + Math.floor(i / 7) * 22}q16 24 32 0`,
            KUNING,
            5,
          ),
        ),
      ) +
      bulu(14, (t) => [40 + 240 * t, 180 + 6 * Math.sin(t * 14)], 14, PUTIH),
    pejal('M314 44L326 4L346 44Z', KUNING, 4) +
      bola(270, 52, 22, HIJAU, 30) +
      pejal(sudut('290 130, 404 124, 398 184 20, 300 180 20'), '#6A1020') +
      bola(356, 164, 30, '#FF7A8A', 9) +
      pejal(
        'M254 140Q240 40 330 36Q396 40 398 92Q420 104 410 136Q330 128 296 160Z',
        MERAH,
        12,
        gores('M262 110q10 -40 40 -50', KUNING, 9),
      ),
    ulang(5, (i) => balok(326 + i * 15, 134, 13, 15, '#fff', 4)) +
      bulu(8, (t) => [304 + 100 * t, 134 - 8 * Math.sin(t * 2.4)], 9, PUTIH) +
      bulu(8, (t) => [290 + 106 * t, 178 + 14 * Math.sin(t * 3)], 13, PUTIH) +
      noktah(340, 88, 29, KUNING) +
      mata(340, 88, 23) +
      bulu(6, (t) => [308 + 66 * t, 66 - 14 * Math.sin(t * 3)], 10, PUTIH) +
      bola(400, 100, 15, HIJAU) +
      bola(392, 50, 11, KUNING),
  ]),
  sapi: berdiri(250, 190, (y) => [
    tongkat('M30 70Q6 60 12 30', '#B9773A', 6) +
      bola(12, 26, 8, ARANG, 12) +
      [
        [66, 76],
        [140, 128],
        [44, 20],
        [160, 186],
      ]
        .map(
          ([x, ke], i) =>
            tongkat(`M${x} 110L${(x + ke) / 2 + 5} 146L${ke} ${y - 12}`, i < 2 ? '#CFC6D6' : PUTIH, 19) +
            balok(ke - 11, y - 14, 24, 14, ARANG),
        )
        .join('') +
      bola(78, 136, 17, '#FFA6B8', 11),
    pejal(
      'M22 92Q20 52 64 54H112Q140 30 164 54Q196 70 184 112Q170 140 130 136H60Q22 132 22 92Z',
      PUTIH,
      12,
      pulas(bulat(56, 68, 28, 24) + bulat(118, 110, 24, 19) + bulat(140, 46, 20), '#8A4E26'),
    ) +
      gores('M168 58Q160 96 184 112', MERAH, 7) +
      bola(184, 122, 10, KUNING),
    tongkat('M186 46Q170 32 180 14M214 44Q230 32 224 14', '#FFE2A0', 9) +
      bola(166, 58, 16, '#8A4E26', 9) +
      bola(202, 70, 33, PUTIH) +
      bola(220, 94, 27, '#FFA6B8', 20) +
      mata(194, 64, 10) +
      mata(218, 62, 9) +
      gores('M184 49l18 6M228 48l-15 6M208 102q12 6 24 0', ARANG, 3) +
      noktah(218, 90, 3.5, '#8A2440') +
      noktah(235, 88, 3.5, '#8A2440'),
  ]),
  ekskavator: berdiri(600, 340, (y) => [
    pejal(sudut('230 210, 320 50 50, 470 8 14, 482 48, 356 96 30, 280 230'), KUNING, 9) +
      tongkat('M300 200L346 104M370 34L452 14', KROM, 11) +
      pejal(sudut('440 10 12, 480 6 12, 566 200, 536 212'), KUNING, 8) +
      pejal('M530 190L580 196Q614 270 560 306L466 296L478 280Q540 260 530 190Z', BESI, 9) +
      ulang(3, (i) => pulas(`M${474 + i * 5} ${280 + i * 8}l-26 2l24 10Z`, KROM)) +
      bola(466, 30, 10, ARANG) +
      bola(550, 202, 10, ARANG),
    tongkat('M60 160V112', ARANG, 12) +
      balok(110, 236, 150, 30, ARANG) +
      balok(
        10,
        150,
        310,
        94,
        KUNING,
        20,
        petak(0, 214, 330, 18, ARANG) +
          ulang(12, (i) => pulas(`M${i * 28} 232l12 -18h12l-12 18Z`, KUNING)) +
          ulang(4, (i) => petak(36 + i * 18, 168, 8, 34, ARANG)),
      ) +
      pejal(sudut('146 206, 146 70 14, 250 70 20, 280 170, 280 206'), JINGGA, 8) +
      kaca(sudut('162 86, 242 86 10, 266 172, 162 172')) +
      wajah(210, 126, 0, 0.66),
    balok(14, y - 74, 360, 74, ARANG, 37) +
      gores(persegi(18, y - 70, 352, 66, 33), BESI, 8).replace('round"', 'butt" stroke-dasharray="9 9"') +
      ulang(6, (i) => bola(54 + i * 56, y - 37, i % 5 ? 16 : 25, KROM)),
  ]),
  ondel: berdiri(260, 400, (y) => [
    ulang(11, (i) =>
      taruh(tongkat('M0 -40V-92', CERIA[i % 5], 5) + pulas(bulat(0, -88, 7, 15), CERIA[i % 5]), {
        x: 132,
        y: 110,
        putar: -75 + i * 15,
      }),
    ) +
      bola(108, y - 9, 22, ARANG, 9) +
      bola(162, y - 9, 22, ARANG, 9),
    pejal(
      sudut('76 270, 186 270, 208 374 10, 54 374 10'),
      HIJAU,
      10,
      ulang(6, (i) => gores(`M${56 + i * 30} 270v110M50 ${284 + i * 20}h160`, KUNING, 3, 0.8)),
    ) +
      tongkat('M76 192L44 236L32 276M186 192L220 222L238 190', MERAH, 28) +
      bola(30, 286, 15, PUTIH) +
      bola(241, 178, 15, PUTIH),
    pejal(
      sudut('66 170 24, 196 170 24, 190 282, 72 282'),
      MERAH,
      11,
      gores('M76 170L186 272', KUNING, 24) + petak(60, 262, 140, 20, BIRU),
    ) +
      bola(128, 118, 60, ARANG) +
      bola(136, 126, 51, '#F0402E', 54) +
      pejal('M76 92L80 56L104 72L118 44L134 68L152 44L164 72L186 56L188 92Q132 76 76 92Z', KUNING, 4) +
      bola(134, 76, 6, HIJAU),
    mata(120, 118, 14) +
      mata(162, 118, 13) +
      gores('M104 102q14 -10 28 0M150 102q12 -10 26 0', ARANG, 6) +
      bola(143, 134, 9, '#F0402E') +
      pulas('M120 152h44q-6 20 -22 20t-22 -20', PUTIH) +
      pulas('M104 142q20 8 38 0q18 8 38 -2q-8 20 -38 10q-30 10 -38 -8', ARANG),
  ]),
};

/**
 * The speaker wall, panels and lamps are placed by fractions from `TATA_HOREG`, so they follow w
 * and h and stay in line with the game's own table. The cab, the wheels' x positions and the
 * chassis beam's width are plain units chosen for a width of 680, so another width would pull them
 * apart from the wall.
 */
function gambarHoreg(w: number, h: number): Lukisan {
  // `pita` holds the edges of the speaker rows from top to bottom. It needs exactly five: the
  // frame ends at `pita[4]`, and there are four cone colours, one per row.
  const { kiri, kanan, pita, disko, sorot } = TATA_HOREG;
  const y = h * TANAH;
  // Row k lies between edges k and k + 1, hence one row fewer than there are edges.
  const dinding = ulang(pita.length - 1, (k) => {
    // The outer rows, 0 and 3, get six speakers and the two middle ones eight.
    const n = k % 3 ? 8 : 6;
    // Dividing the whole wall by n makes a row fill it without gaps: a wall 480 wide gives boxes
    // of 80 or 60.
    const lebar = ((kanan - kiri) * w) / n;
    // The boxes are seldom square, and `speaker` fits its round cone to the shorter side.
    return ulang(n, (i) =>
      speaker(
        kiri * w + i * lebar,
        pita[k] * h,
        lebar,
        (pita[k + 1] - pita[k]) * h,
        ['#FF4FA0', '#3BD6FF', KUNING, JINGGA][k],
      ),
    );
  });
  // Painted from back to front: beam, wall and frame, then the panels over the wall, then the
  // lamps, then cab and wheels. A panel's backing grows by 3 on each side, so its size grows by 6.
  // `kabin` faces right, so it is built from x = 0, mirrored and moved to 148: its wheel at 64
  // lands at 84 and its front near the left edge. The two rear wheels need no mirroring and stand
  // outside that group.
  return lukisan(
    w,
    h,
    balok(130, 0.75 * h, 530, 44, BESI) +
      dinding +
      gores(persegi(kiri * w, pita[0] * h, (kanan - kiri) * w, (pita[4] - pita[0]) * h), KROM, 5),
    disko
      .map(([x0, y0, x1, y1]) => balok(x0 * w - 3, y0 * h - 3, (x1 - x0) * w + 6, (y1 - y0) * h + 6, '#4A3570'))
      .join(''),
    ulang(
      sorot.jumlah,
      (i) =>
        balok((sorot.x + sorot.sela * i) * w - 12, sorot.y * h - 8, 24, 24, BESI) +
        noktah((sorot.x + sorot.sela * i) * w, sorot.y * h - 4, 8, '#FFEE8A'),
    ),
    taruh(kabin(0, y - 236, y - 50, '#8E44E0', 64) + rodaDi(64, y, 44), { x: 148, cermin: true }) +
      rodaDi(440, y, 44) +
      rodaDi(540, y, 44),
  );
}

/** It faces left. */
export const TRUK_HOREG = gambarHoreg(680, 440);
