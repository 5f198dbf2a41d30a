// The stickers of Tim Lapar's gifts.
import {
  type Bentuk,
  batang,
  bintik,
  bulat,
  cermin,
  datar,
  garis,
  jalur,
  kilap,
  kotak,
  padat,
  polos,
  type Seni,
  TINTA,
  taruh,
  ulang,
  type Warna,
} from './bentuk';
import {
  ABU,
  BESI,
  bintang,
  bola,
  COKELAT,
  EMAS,
  JINGGA,
  KACA,
  KAYU,
  KRIM,
  KUNING,
  kepul,
  lampu,
  MERAH_MUDA,
  roda,
  UNGU,
  uap,
} from './keping';

/**
 * Draws ten stickers as lists of shapes on a field roughly 100 units square, with y growing
 * downward. Each builder takes no input and returns a new list, and the table at the end hands out
 * the builders themselves, not their results. Back parts come first in a list and the parts that
 * overlap them later, so moving an entry can uncover a seam. Details that belong to one body, such
 * as liquid in a glass or windows in a bus, are passed into that body's shape instead of being
 * listed after it. Parts that repeat come from small local functions or from a list used twice.
 */
const KARAT: Warna = ['#f5a15a', '#d9692a', '#a5431a'];
const DAGING: Warna = ['#d9a679', '#a96f45', '#7a4628'];

function esteh(): Seni {
  // The cube is centred on the origin, from -7.5 to 7.5, so it turns about its own middle before
  // it is moved.
  const es = (x: number, y: number, putar: number) =>
    taruh(x, y, putar, padat(kotak(-7.5, -7.5, 15, 15, 3.5), KRIM, 2.4), kilap('M-4 0V-4H0', 1.5));
  // The tea is wider than the glass, x 16 to 84 against 23 to 77 at the rim, and runs down to y
  // 104 against 99, so it has to stay a child of the glass. The lid comes last and spans y 26 to
  // 35, which hides the straw's lower end at 26, the foam's edge at 29 and the glass's top at 30.
  return [
    batang('M56 26L63 7Q64.5 3.5 68 3L85 1.5', JINGGA[1], 4.6),
    garis('M61 9.5l4 1.6M71 .7l.4 4M78 .2l.4 4', KRIM[1], 1.8),
    padat(
      'M24 29C18 21 25 13 33 15C35 7 48 4 54 12C60 11 64 13 66 17C74 13 82 22 76 29Z',
      KRIM,
      3.5,
      polos(bintik([36, 21, 1.6], [45, 15, 1.2], [58, 20, 1.5]), KRIM[2]),
    ),
    padat(
      'M23 30H77L70 92Q69.3 99 62 99H38Q30.7 99 30 92Z',
      KRIM,
      4,
      padat('M16 48Q33 41 50 47T84 45L72 104H28Z', ['#f7a640', '#d9741c', '#a84a12'], 2.4),
      polos('M67 50L80 46L72 104H30V93Q58 97 62 86Z', '#a84a12', 0.75),
      es(44, 53, -16),
      es(61, 62, 22),
      es(47, 76, 12),
      polos(bintik([60, 82, 1.7], [57, 88, 1.1], [40, 89, 1.3], [38, 66, 1]), '#ffcf8a'),
      kilap('M29.5 40L33.5 76M34.3 83l.4 3.5', 3),
    ),
    padat(kotak(19, 26, 62, 9, 4.5), EMAS, 2.6),
  ];
}

function sandal(): Seni {
  const sol =
    'M-3 -36C10 -37 18 -27 17 -12C16 -1 12 6 12 16C13 28 8 35 0 35C-9 35 -13 28 -12 17C-11 8 -9 4 -12 -5C-18 -20 -16 -35 -3 -36Z';
  // Follows the outline of `sol` about 5 units further in, from y -31 to 30 against -36 to 35;
  // change both together.
  const dalam =
    'M-3 -31C7 -32 13 -24 12.5 -12C11.5 -1 7.5 6 7.5 16C8 25 5 30 0 30C-6 30 -8.5 25 -7.5 17C-6.5 8 -4.5 3 -7.5 -6C-13 -19 -12 -30 -3 -31Z';
  // One list serves both sandals. The darker sole, shifted by 1 and 3.5, comes first and shows as
  // an edge below the real one, and the knob comes last because it covers the strap's bend at -3,
  // -20.
  const sebelah = [
    taruh(1, 3.5, 0, datar(sol, EMAS[2], 2.6)),
    padat(sol, EMAS, 2.6, polos(dalam, '#ffe8a6'), garis('M-4 17h8M-4 21.5h8M-2.5 26h5', EMAS[1], 1.3)),
    batang('M-11 5Q-12 -10 -3 -20Q12 -12 13.5 4', '#f0492a', 5),
    garis('M-11 -3Q-10 -12 -5 -17', '#ffa27e', 1.4),
    bola(-3, -20, 3.6, KUNING),
  ];
  return [
    taruh(29, 61, -16, cermin(...sebelah)),
    taruh(68, 61, 14, ...sebelah),
    padat('M84 -1L69 19H79L74 36L98 11H87L96 -1Z', KUNING, 2.4),
    padat('M12 3L22 15H16L22 26L3 12H10L4 4Z', KUNING, 1.5),
  ];
}

function tahu(): Seni {
  // A wisp climbs by its full third argument: the middle one starts at y 25 and ends at 2. The
  // wisps start above the tofu's top edge at 34, so they stay clear of it.
  return [
    uap(36, 29, 20, KRIM[1]),
    uap(52, 25, 23, KRIM[1]),
    uap(68, 29, 20, KRIM[1]),
    batang('M3 51H15M1 63H13', JINGGA[1], 3),
    padat(
      'M53 34C69 33 83 46 83 63C84 81 70 95 53 94C36 95 22 81 23 64C22 48 36 34 53 34Z',
      EMAS,
      8,
      polos(
        'M58 48q9 -3 13 5q-3 6 -9 3q-6 -2 -4 -8ZM33 72q6 -5 11 1q1 7 -6 7q-5 -2 -5 -8ZM55 74q6 -6 12 -2q0 8 -8 9q-5 -1 -4 -7Z',
        '#e08f22',
      ),
      polos(bintik([48, 58, 1.8], [64, 52, 1.6], [70, 65, 2], [39, 75, 1.7], [52, 83, 1.5], [59, 70, 2.1]), '#8a4512'),
      garis('M44 65q3 2 6 .5M57 60q3 -1 5 1M53 43q3 -1.5 6 0', EMAS[0], 1.4),
      kilap('M31 58Q33 47 44 42', 3.6),
    ),
    bola(89, 33, 9, EMAS),
    bola(14, 85, 9.5, EMAS),
  ];
}

function bakso(): Seni {
  // The counter board spans y 38 to 45 and is listed after the meatballs, the pot and the cart. It
  // therefore hides the balls' undersides at 44, the pot's base at 40 and the cart's top edge at
  // 42. The wheels come last, over the cart's lower edge.
  return [
    uap(56, 15, 14, KRIM[0], 2.4),
    uap(68, 15, 14, KRIM[0], 2.4),
    batang('M76 62H87Q92 62 94 57L98 49', COKELAT[1], 4),
    bola(19, 35, 9, KRIM),
    bola(35, 34, 10, KRIM),
    padat('M49 24H75L73.5 40H50.5Z', ABU, 3, kilap('M54 28v7', 1.8)),
    padat('M47 26Q48 19 62 18.5Q76 19 77 26Z', BESI, 2),
    datar(bulat(62, 17.5, 2.6, 2), BESI[0]),
    padat(
      kotak(7, 42, 71, 41, 5),
      KRIM,
      3.5,
      padat(
        kotak(13, 48, 59, 19, 3),
        KACA,
        2.4,
        padat('M45 60q1 -7 7 -7t7 7Z', KUNING, 1.2),
        bola(62, 57.5, 3.4, DAGING),
        datar('M42 59H68Q67 67 55 68Q43 67 42 59Z', '#fff', 1.3),
        kilap('M19 63l9 -11M28 63l6 -7', 2.4),
      ),
      padat(kotak(3, 71, 80, 16, 1), JINGGA, 2.4),
    ),
    padat(kotak(3, 38, 79, 7, 3.5), KAYU, 2),
    roda(24, 86, 12),
    roda(62, 86, 12),
  ];
}

function skuter(): Seni {
  // Six wheels stand 15.3 apart, from x 15 to 91.5; at a radius of 7.6 each is 15.2 wide, so
  // neighbours almost touch. Their tops reach y 78.4, just over the body's lower edge at 80. The
  // front fender follows them in the list to cover the foremost ones.
  return [
    kepul(4, 55, 6, ABU),
    kepul(6, 67, 5, ABU),
    batang('M20 76L9 74', ABU[2], 3.6),
    padat(kotak(13, 25, 27, 25, 2), KAYU, 2.6, garis('M13 31H40M13 44H40M15 31L38 44M38 31L15 44', COKELAT[2], 1.7)),
    batang('M80 62L73 25', BESI[1], 4),
    batang('M74 23L62 19', BESI[1], 3.6),
    padat(
      'M14 80C11 62 19 50 32 50H52C57 50 58 54 56 60C54 68 57 72 63 72C71 72 73 62 71 42Q70.5 36 76 36Q81 36 82 43L87 80Z',
      KARAT,
      3.5,
      polos('M58 75q4 -2 7 1q-2 4 -7 2ZM75 52q3 -1 4 3q-2 3 -4 1ZM17 72q3 0 3 4h-4Z', KARAT[2]),
      padat('M21 73C20 63 26 58 34 58H45Q50 58 48 65L46 73Z', KRIM, 2, garis('M31 63h10M30 67.5h10', COKELAT[1], 1.3)),
    ),
    padat('M39 50Q38 42 45 43Q51 45 57 43Q62 44 59 50Q50 53 39 50Z', BESI, 2),
    padat('M69 23Q69 16 76 16H82V30H76Q69 30 69 23Z', KARAT, 2),
    lampu(83, 23, 4.4, 7),
    ...ulang(6, (i) => roda(15 + 15.3 * i, 86, 7.6)),
    padat('M72 80C72 67 80 62 88 63C96 64 100 71 100 80Z', KRIM, 3),
    lampu(92, 63, 4, 4, KUNING[1]),
  ];
}

function layangan(): Seni {
  const bidang = (d: string, warna: Warna) => padat(d, warna, 2.4);
  // Two wings meet at the origin, where a dot in the palette's dark tone forms the knot, so a bow
  // is placed and turned by its knot.
  const pita = (x: number, y: number, putar: number, warna: Warna) =>
    taruh(x, y, putar, padat('M0 0L-9 -6Q-11 0 -9 6ZM0 0L9 -6Q11 0 9 6Z', warna, 1.5), datar(bulat(0, 0, 2), warna[2]));
  // The four panels share the centre 0 0, and the outline retraces their outer curves afterwards
  // to give them one common edge. The tail starts at 45, 68 because the lower tip, 43 below the
  // centre, lands near 45, 70.5 once the kite is turned by 15 degrees. Moving or turning the kite
  // means moving the tail too.
  return [
    batang('M45 68C42 84 32 76 26 84S34 101 50 95S70 86 80 95', COKELAT[0], 1.6),
    taruh(
      56,
      29,
      15,
      bidang('M0 -29Q-14 -12 -33 0H0Z', KUNING),
      bidang('M0 -29Q14 -12 33 0H0Z', JINGGA),
      bidang('M0 43Q13 19 33 0H0Z', MERAH_MUDA),
      bidang('M0 43Q-13 19 -33 0H0Z', UNGU),
      garis('M0 -29Q14 -12 33 0Q13 19 0 43Q-13 19 -33 0Q-14 -12 0 -29Z', TINTA, 2.6),
      kilap('M-18 -6Q-11 -11 -6 -16', 2),
      batang('M0 -29V43M-34 1Q0 -5 34 1', KAYU[1], 1.8),
      datar(bulat(0, -2, 2.6), KRIM[1]),
    ),
    pita(26, 85, 12, KUNING),
    pita(62, 91, 72, UNGU),
  ];
}

/**
 * The position is the middle of the face. The hair's spikes come first, behind the head, while the
 * fringe reaches x -11 to 11 on a face of radius 10 and so is a child of the face.
 */
const penumpang = (x: number, y: number): Bentuk =>
  taruh(
    x,
    y,
    0,
    datar('M-10 0L-12 -8L-8 -8L-8 -14L-3 -11L0 -16L3 -11L8 -14L8 -8L12 -7L10 0Z', '#2a262f'),
    padat(
      bulat(0, 0, 10, 9.5),
      ['#d3f7df', '#96e0b5', '#5fb98c'],
      2.2,
      polos('M-11 -11H11V-2L6 -6L3 -3L-1 -6L-5 -3L-7 -6L-11 -1Z', '#2a262f'),
    ),
    polos(bintik([-2.6, 0.6, 1.6], [4.6, 0.6, 1.6]), TINTA),
    polos(bintik([-3, 0, 0.55], [4.2, 0, 0.55]), '#fff'),
    polos(bintik([-6, 4, 1.5], [7.4, 4, 1.3]), MERAH_MUDA[0]),
    polos('M-1.6 3.6h5.4q-.5 3.4 -2.7 3.4t-2.7 -3.4Z', TINTA),
  );

function odong(): Seni {
  // A wagon is 26 wide, starting at `x`. The passenger comes first, centred at x + 13, so that the
  // wagon's rim covers the chin, which reaches y 54.5. The four dots run from x + 5.2 to x + 20.8,
  // centred on the same line.
  const gerbong = (x: number, warna: Warna) => [
    penumpang(x + 13, 45),
    padat(jalur`M${x} 52q6.5 4 13 3t13 -3l-1.5 23q-.3 3 -3 3h-17q-2.7 0 -3 -3Z`, warna, 3),
    ...ulang(4, (i) => datar(bulat(x + 5.2 + 5.2 * i, 63, 1.9), KUNING[0], 0.8)),
  ];
  // The wagons start at -5 and 25, which leaves a gap of 4 bridged by the bar listed first. Their
  // wheels sit at 6.5 and 19.5 from each start, hence 1.5, 14.5, 31.5 and 44.5; these are written
  // out, so a moved wagon needs new wheel positions. The outer `taruh` tilts the whole train at
  // once.
  return [
    taruh(
      0,
      0,
      -3,
      batang('M22 71H62', COKELAT[1], 2.6),
      ...gerbong(-5, UNGU),
      ...gerbong(25, MERAH_MUDA),
      padat('M82 52L79 33H92L89 52Z', COKELAT, 2),
      padat(kotak(77.5, 29, 16, 6, 2.5), EMAS, 1.5),
      padat(
        'M55 33H76V49H86Q96 49 96 62V75Q96 78 93 78H58Q55 78 55 75Z',
        KRIM,
        3,
        padat(kotak(59.5, 39, 12, 14, 3), KACA, 2, kilap('M63 48l4 -5', 1.6)),
        padat(kotak(50, 63, 50, 7, 1), JINGGA, 1.6),
      ),
      padat('M52 35Q52 26 65.5 26T79 35Z', JINGGA, 2.4),
      lampu(95, 57, 3.6, 4.6, KUNING[1]),
      ...[1.5, 14.5, 31.5, 44.5].map((x) => roda(x, 81, 6)),
      roda(66, 78.5, 8.5),
      roda(86, 80, 7),
    ),
  ];
}

function bus(): Seni {
  const terompet = (x: number, y: number) =>
    taruh(
      x,
      y,
      -24,
      garis('M2 0L-2 9', TINTA, 2.4),
      padat('M-6 -1.8Q5 -1.5 11 -7V7Q5 1.5 -6 1.8Z', KRIM, 1.6),
      datar(bulat(11, 0, 2.6, 7), EMAS[1]),
    );
  const notBalok = (x: number, y: number, putar: number) =>
    taruh(
      x,
      y,
      putar,
      padat('M1 -2.5V-15Q8 -14 9 -7Q6 -9.5 4 -9.5V1C4 6 -6 7 -6 2C-6 -1 -2 -3.5 1 -2.5Z', KUNING, 1.2),
    );
  const kacaBiru: Warna = ['#5d8fd1', '#2c4f8f', '#1d3466'];
  // The trumpets are listed before the body because their stems end near y 43, below the roof at
  // 41. The windows start at x 7, 24, 41 and 58, and the last ends at 71.5, short of the
  // windscreen at 76. A fifth window at this spacing would run into it.
  return [
    batang('M18 17Q38 4 60 14', KUNING[1], 2.8),
    notBalok(76, 18, -10),
    notBalok(91, 27, 12),
    ...ulang(3, (i) => terompet(14 + 22 * i, 34)),
    padat(
      'M10 41H82Q92 41 95 51L99 66V79Q99 85 93 85H7Q1 85 1 79V50Q1 41 10 41Z',
      JINGGA,
      4,
      padat('M-2 68H48Q62 68 70 72H102V78H68Q58 74 46 74H-2Z', KUNING, 1.4),
      ...ulang(4, (i) =>
        padat(kotak(7 + 17 * i, 48, 13.5, 14, 3), kacaBiru, 2, garis(jalur`M${11 + 17 * i} 56l4 -4`, KACA[1], 1.4)),
      ),
      padat('M79 48H96L101 66H84Q76 66 76 58V51Q76 48 79 48Z', KACA, 2.4, kilap('M82 59l6 -7', 2)),
    ),
    lampu(96, 74, 3.4, 4),
    padat(kotak(88, 81, 13, 5.5, 2.5), ABU, 1.4),
    roda(23, 85, 11, ABU),
    roda(73, 85, 11, ABU),
  ];
}

function meteor(): Seni {
  // Two ellipses of equal size, the lighter shifted by 0.9, leave a thin bright lip along one side
  // of the dark hollow. For r = 5 each measures 5 by 3.75.
  const lekuk = (x: number, y: number, r: number) =>
    taruh(x, y, -30, polos(bulat(0, 0.9, r, 0.75 * r), DAGING[0]), polos(bulat(0, 0, r, 0.75 * r), '#6b3b20'));
  // Three flames, each smaller and paler than the last, lie on one another; the rock follows and
  // covers their lower right ends.
  return [
    padat(
      'M1 1Q20 5 32 13Q30 6 26 1Q46 6 56 17Q57 11 55 6Q76 18 84 44L42 84Q18 76 7 55Q13 58 18 57Q6 44 2 27Q8 32 14 32Q6 20 1 1Z',
      JINGGA,
      3,
    ),
    polos(
      'M13 13Q29 18 40 26Q40 20 38 15Q52 21 59 30Q63 27 63 22Q74 32 76 46L44 76Q30 73 22 64Q28 64 30 60Q19 51 15 40Q21 42 26 40Q17 29 13 13Z',
      KUNING[1],
    ),
    polos('M26 26Q42 30 56 38L38 56Q31 42 26 26Z', KUNING[0]),
    padat(
      'M60 30C68 29 74 33 79 37C86 42 90 50 90 59C91 68 87 75 82 81C76 87 68 90 60 90C51 91 44 87 38 81C32 75 29 68 30 59C30 50 34 44 39 38C45 33 52 30 60 30Z',
      DAGING,
      8,
      lekuk(68, 47, 5),
      lekuk(53, 66, 6),
      lekuk(73, 68, 4),
      lekuk(62, 80, 3),
      polos(bintik([56, 50, 1], [64, 60, 1.2], [43, 73, 1], [79, 56, 1.1]), DAGING[2]),
      garis('M38 56Q40 44 52 39', '#ffe9c9', 3.6),
    ),
    bola(16, 86, 9, DAGING),
    bola(92, 91, 7.5, DAGING),
    bola(90, 19, 8, DAGING),
  ];
}

function nenek(): Seni {
  // The pan is split so that the food sits inside it: the dark opening and the spatula come first,
  // then the food, then the front wall from y 65 down, and last the rim's line. Listing the wall
  // before the food would let the omelette spill over the front.
  const wajan = [
    batang('M80 67L99 58', COKELAT[1], 5),
    datar(bulat(44, 64, 41, 11), BESI[2], 2.6),
    batang('M60 54L79 30', KAYU[1], 4.4),
    padat(
      'M11 68C9 60 15 56 20 56C21 49 28 46 33 48C37 41 48 40 53 46C60 44 66 48 67 54C74 53 79 61 76 68Q44 84 11 68Z',
      KUNING,
      3,
      garis('M23 62l3 -1M35 54l3 1M52 52l3 -1M62 62l3 1M44 66l3 -1M31 68l3 1', KUNING[2], 1.5),
      polos(bintik([29, 58, 1.8], [57, 58, 1.8], [53, 68, 1.6]), '#4fae46'),
      polos(bintik([44, 50, 1.7], [38, 63, 1.7], [68, 64, 1.5]), '#ec3524'),
      datar('M40 58q1 -5 7 -4q6 0 5 5q-1 4 -7 3q-5 0 -5 -4Z', '#fff', 1),
      polos(bulat(46, 58, 2.3), JINGGA[1]),
    ),
    padat('M3 65Q44 84 85 65C83 86 66 96 44 96S5 86 3 65Z', BESI, 4, garis('M13 78Q19 87 30 90', '#a9a4b0', 2.4)),
    batang('M3 64C8 77 80 77 85 64', ABU[1], 3),
  ];
  // The two coloured wisps come before the pan, since their lower ends at y 34 and 30 tuck behind
  // the food once it is raised by 14.
  return [
    batang('M31 34C18 27 39 21 29 13C25 9 27 5 31 3', JINGGA[1], 5),
    batang('M48 30C38 23 59 18 50 11C46 7 49 3 54 2', MERAH_MUDA[1], 5),
    // Set high: a big card's ribbon covers its sticker's lowest third.
    taruh(0, -14, 0, ...wajan),
    bintang(93, 9, 9, ['#fff', '#fff3a6', '#ffd23c']),
    bintang(9, 16, 8.5, ['#fff', '#fff3a6', '#ffd23c']),
  ];
}

/**
 * The function names double as the keys, so renaming a builder also changes the key under which
 * its sticker is found.
 */
export const SENI_LAPAR = { esteh, sandal, tahu, bakso, skuter, layangan, odong, bus, meteor, nenek };
