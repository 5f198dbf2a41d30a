// The stickers of Tim Kebun's gifts.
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
  kutub,
  padat,
  polos,
  type Seni,
  TINTA,
  taruh,
  ulang,
  type Warna,
} from './bentuk';
import {
  bintang,
  bola,
  COKELAT,
  daun,
  HIJAU,
  JERAMI,
  JINGGA,
  KAYU,
  KRIM,
  KUNING,
  kepul,
  MERAH,
  MERAH_MUDA,
  uap,
} from './keping';

/**
 * Light, body and dark tone, as `padat` expects them. Single tones are also picked out by index
 * for veins and bindings.
 */
const HIJAU_TUA: Warna = ['#4fb05c', '#23793f', '#14532e'];
const BAU = '#b9d93a';

/**
 * A chilli plant. The soil is painted after the stem and hides its foot.
 */
function cabai(): Seni {
  // The origin lies at the top of the fruit, so `putar` swings it from its stalk. The green cap
  // follows the fruit to cover its upper edge.
  const buah = (x: number, y: number, putar: number) =>
    taruh(
      x,
      y,
      putar,
      padat(
        'M-5.5 2C-8 12 -4 23 5 29C3 21 8 12 5.5 2Q0 -2 -5.5 2Z',
        MERAH,
        2.4,
        garis('M-3 7Q-3.5 12 -2 16', '#ffd9c9', 1.5),
      ),
      padat('M-6.5 4Q-6 -3 0 -3T6.5 4L3 2.5L0 5L-3 2.5Z', HIJAU, 1.2),
    );
  const merona: Warna = ['#fff', '#ffd0dc', '#f5a3bb'];
  return [
    batang('M46 90Q43 60 46 22M45 66Q38 48 27 52M45 64Q54 48 65 53M45 46Q32 22 14 30M46 44Q58 28 79 42', HIJAU[2], 3),
    daun(46, 24, 4, 24),
    daun(42, 32, -46, 27),
    daun(48, 33, 44, 23),
    daun(44, 80, -78, 20),
    daun(46, 80, 76, 21),
    buah(12, 32, 14),
    buah(29, 49, 14),
    buah(63, 50, -4),
    buah(80, 43, -12),
    padat(
      'M16 99Q19 90 30 89Q36 83 46 84Q56 83 62 89Q73 90 76 99Z',
      COKELAT,
      3,
      polos(bintik([33, 94, 1.3], [48, 90, 1.2], [58, 95, 1.4]), COKELAT[0]),
    ),
    kepul(88, 12, 11, merona),
    kepul(72, 7, 6, merona),
    kepul(94, 30, 6, merona),
  ];
}

function pisang(): Seni {
  // One flap of peel. Vein and spots are painted inside the solid and cut at its edge, so the big
  // dot of radius 5 at the tip browns the end without spilling over.
  const kulit = (d: string, noda: string, urat: string) =>
    padat(d, KUNING, 3.5, garis(urat, KUNING[2], 1.3), polos(noda, COKELAT[1]));
  // The order makes the fruit look peeled: two flaps behind, then the stem and the closed skin,
  // then the pale flesh, and last the two front flaps over the flesh.
  return [
    batang('M4 92H20M74 96H95', HIJAU[0], 3),
    kulit(
      'M44 38C34 44 27 54 16 52Q8 50 3 43C0 58 10 68 24 68Q40 67 50 54Z',
      bintik([3, 46, 5], [11, 57, 1.5], [16, 61, 1]),
      'M40 50Q28 62 16 59',
    ),
    kulit(
      'M58 38C68 44 74 52 84 50Q93 48 98 40C101 56 91 67 77 67Q62 66 52 54Z',
      bintik([98, 43, 5], [90, 56, 1.5], [85, 60, 1]),
      'M62 50Q74 61 86 57',
    ),
    padat(
      'M47 16L49 5Q53 2 58 5L56 17Z',
      ['#e3e67a', '#b9c23e', '#8a9429'],
      2,
      polos('M44 0H62V9Q53 6 44 9Z', COKELAT[1]),
    ),
    padat(
      'M46 15Q51 12 57 16C65 26 66 42 66 56L51 72L36 56C37 42 38 26 46 15Z',
      KUNING,
      4,
      garis('M54 18Q58 30 57 44', KUNING[2], 1.3),
      kilap('M46 22Q43 29 42.5 36', 2.2),
    ),
    padat('M37 46Q44 42 51 47Q58 42 65 46Q68 66 51 76Q34 66 37 46Z', ['#fffdf0', '#fff3c4', '#ecd48a'], 2.4),
    kulit(
      'M38 44C32 56 32 70 24 77Q18 82 10 81C18 93 36 91 44 78Q51 64 49 49Q43 48 38 44Z',
      bintik([11, 83, 5.5], [22, 84, 1.5], [28, 84, 1]),
      'M43 54Q41 74 30 82',
    ),
    kulit(
      'M64 44C70 56 70 71 78 77Q85 82 93 79C86 93 67 92 59 79Q52 64 53 49Q59 48 64 44Z',
      bintik([92, 81, 5.5], [81, 84, 1.5], [75, 84, 1]),
      'M59 54Q61 75 73 82',
    ),
  ];
}

function durian(): Seni {
  const zaitun: Warna = ['#d3dc6e', '#9aad35', '#66801f'];
  // Each of the 16 entries is a base point at radius 30 and a tip at radius 40. Joined by L, a tip
  // runs on to the next base, which closes the zigzag. The steps are 22.5 degrees, about 0.39
  // radians, so a base 0.2 before its tip lies midway between two tips.
  const duri = ulang(16, (i) => {
    const sudut = ((i + 0.5) * Math.PI) / 8;
    return `${kutub(48, 59, 30, sudut - 0.2)}L${kutub(48, 59, 40, sudut)}`;
  });
  // A light triangle, then a dark one over its right half. The pair must stay in this order, or
  // the light one hides the shade.
  const duriKecil = (x: number, y: number) => [
    polos(jalur`M${x - 3.6} ${y + 2.4}l3.6 -7l3.6 7Z`, zaitun[0]),
    polos(jalur`M${x} ${y - 4.6}l3.6 7h-3.6Z`, '#4a6116'),
  ];
  // Rows of small thorns as y, first x and count, with 10 units between thorns. The row at 60 runs
  // from 28 to 68, and the next starts at 33 to fall into its gaps. The two top rows sit further
  // right, which leaves the upper left free for the highlight.
  const baris = [
    [42, 48, 2],
    [51, 43, 3],
    [60, 28, 5],
    [69, 33, 4],
    [78, 38, 3],
  ];
  return [
    padat('M44 32Q44 20 48 11Q53 9 57 13Q52 22 53 32Z', COKELAT, 2.4),
    padat(
      `M${duri.join('L')}Z`,
      zaitun,
      3,
      polos('M72 38C84 70 52 92 24 78L40 104H100V40Z', zaitun[2], 0.55),
      ...baris.flatMap(([y, x, banyak]) => ulang(banyak, (i) => duriKecil(x + 10 * i, y)).flat()),
      garis('M27 52Q30 41 40 37', '#f6f9c4', 3),
    ),
    bintang(13, 15, 12),
    bintang(82, 13, 13),
    bintang(94, 40, 7),
  ];
}

function mertua(): Seni {
  // A leaf that grows upward from its foot at the origin. Heights scale with `panjang` while most
  // widths are fixed, so a longer leaf looks slimmer.
  const lidah = (x: number, putar: number, panjang: number) => {
    const d = jalur`M-4 0C-11 ${-0.35 * panjang} -10 ${-0.7 * panjang} 2 ${-panjang}C4 ${-0.75 * panjang} 13 ${-0.45 * panjang} 4 0Z`;
    // Five zigzag bands, 20 units wide and so broader than the leaf, which cuts them at its edge.
    // For a length of 70 they start at heights 12, 22, 32, 42 and 52, which keeps the tip plain.
    const belang = ulang(5, (i) => jalur`M-10 ${(-panjang * (i + 1.2)) / 7}l4 -2l4 2l4 -2l4 2l4 -2`).join('');
    const tulang = jalur`M0 0Q-1 ${-0.6 * panjang} 1 ${-0.88 * panjang}`;
    return taruh(
      x,
      74,
      putar,
      padat(d, HIJAU_TUA, 2.6, garis(belang, HIJAU_TUA[0], 1.2), garis(tulang, '#cfe65a', 2.2)),
    );
  };
  const tembikar: Warna = ['#f2a070', '#d56a3a', '#a34524'];
  // The leaves go from the outer ones to the tall middle one. Their feet at y 74 lie behind the
  // pot's rim, which spans 70 to 80 and is therefore painted after them.
  return [
    lidah(34, -36, 54),
    lidah(48, 42, 50),
    lidah(37, -18, 68),
    lidah(45, 19, 60),
    lidah(41, -1, 74),
    padat(
      'M24 76H58L54 96Q53.5 99 50 99H32Q28.5 99 28 96Z',
      tembikar,
      4,
      polos('M20 76H62V83H20Z', tembikar[2]),
      garis('M28 91l4.3 -4l4.4 4l4.3 -4l4.3 4l4.4 -4l4.3 4', KRIM[1], 1.5),
    ),
    padat(kotak(20, 70, 42, 10, 3.5), tembikar, 2.6),
    padat(
      'M81 2C93 2 100 8 100 17S92 31 81 31L69 40L72 29Q62 25 62 17C62 8 70 2 81 2Z',
      ['#fff', '#fffaf0', KRIM[2]],
      2.6,
    ),
    garis('M69 19q2.5 -11 5 -2t5 -1t5 1t5 -1t4 -1', MERAH[2], 2.2),
  ];
}

function sapu(): Seni {
  // The ragged lower edge, with long tips at even indices and notches at odd ones. Angles grow
  // clockwise from straight up, so around pi the points run from right to left, as the outline
  // below needs; reversed, its sides would cross.
  const ujung = ulang(15, (i) => kutub(0, 0, i % 2 ? 70 : 79, Math.PI + (i - 7) * 0.062));
  // The step of 0.124 is twice that of the edge, so each of these straws ends at a notch. The
  // minus sign keeps a straw on the side where it starts: the last one leaves from x 4.2 and leans
  // right.
  const lidi = ulang(7, (i) => `M${(i - 3) * 1.4} 4L${kutub(0, 0, 71, Math.PI - (i - 3) * 0.124)}`).join('');
  // The light straws lie half a step off the dark ones. They point at the long tips and stop at
  // 70, short of the edge at 79.
  const lidiTerang = ulang(
    6,
    (i) => `M${kutub(0, 0, 30, Math.PI - (i - 2.5) * 0.13)}L${kutub(0, 0, 70, Math.PI - (i - 2.5) * 0.124)}`,
  ).join('');
  // The whole broom is built upright and then turned, so its brush points to the lower left. The
  // green binding comes after handle and brush because it hides where they meet.
  return [
    taruh(
      78,
      21,
      43,
      padat(
        'M-6 0L-8 -21L-4 -19L-2 -23L1 -20L4 -23L8 -20L6 0Z',
        JERAMI,
        2.5,
        garis('M-2.5 0L-3.5 -19M2.5 0L3.5 -19', JERAMI[2], 1.1),
      ),
      padat(
        `M6 2Q12 38 ${ujung.join('L')}Q-12 38 -6 2Z`,
        JERAMI,
        3.5,
        garis(lidi, '#a06e22', 1.3),
        garis(lidiTerang, JERAMI[0], 1),
      ),
      padat(kotak(-9, -8, 18, 19, 4), HIJAU, 3, garis('M-9 -2Q0 0 9 -2M-9 4.5Q0 6.5 9 4.5', HIJAU_TUA[2], 1.8)),
    ),
    daun(20, 30, -42, 20, KAYU),
    daun(68, 90, 62, 22),
    daun(76, 70, 38, 19, JINGGA),
    daun(19, 88, -66, 18, JINGGA),
  ];
}

function jengkol(): Seni {
  const kulitBiji: Warna = ['#b9773f', '#7f4420', '#542a14'];
  // The crack is measured in parts of `r`, so it fits a bean of any size. The result is a list,
  // which the caller has to spread.
  const biji = (x: number, y: number, r: number) => [
    bola(x, y, r, kulitBiji),
    garis(jalur`M${x + 0.5 * r} ${y - 0.3 * r}q${0.1 * r} ${0.7 * r} ${-0.6 * r} ${0.85 * r}`, kulitBiji[0], 1.1),
  ];
  // The twigs start behind the pod and end behind the beans, so neither end shows. The lowest bean
  // is painted last and overlaps the ones above it.
  return [
    uap(9, 84, 30, HIJAU[1], 3),
    uap(19, 92, 20, BAU, 2.6),
    uap(93, 84, 30, HIJAU[1], 3),
    uap(84, 92, 20, BAU, 2.6),
    batang('M50 40V64M50 50Q38 52 34 64M50 50Q62 52 66 64', KAYU[2], 3),
    padat(
      'M20 45C5 46 1 28 15 23C13 10 29 4 38 11C44 -2 65 -1 69 12C80 6 92 15 87 25C100 29 96 46 81 45Q72 50 62 46Q50 51 39 46Q29 50 20 45Z',
      ['#f1fbcf', '#c9e89a', '#9cc86a'],
      5,
      garis('M18 38Q27 43 38 39Q50 44 62 39Q73 43 83 38', '#6da344', 2),
      garis('M36 27c-7 3 -11 -6 -4 -8M60 24c4 7 14 2 10 -4', '#9cc86a', 1.8),
      kilap('M44 12Q48 6 56 7', 2.4),
    ),
    ...biji(34, 71, 11),
    ...biji(66, 71, 11),
    ...biji(50, 69, 10.5),
    ...biji(50, 87, 12),
  ];
}

function orangan(): Seni {
  const biru: Warna = ['#86bdf5', '#3f83d6', '#2a5ca6'];
  // Only the right tuft is drawn. `cermin` flips about the x origin of its group, so both copies
  // sit in a group moved to x 50; without that move the left one would land outside the square.
  const rumbai = padat('M33 -4L46 -10L43 -4L50 -3L44 1L49 6L42 5L44 11L33 5Z', JERAMI, 1.5);
  // Checks of 9 units: eight upright lines from 18.5 to 81.5 and three level ones. They overrun
  // the shirt on purpose, since the solid they are painted on cuts them.
  const petak = `${ulang(8, (i) => jalur`M${18.5 + 9 * i} 44V84`).join('')}M12 57H88M12 66H88M12 75H88`;
  // Poles and straw come before the shirt, so that it covers their inner ends. Face and hat share
  // one group and tilt together.
  return [
    padat(kotak(46, 60, 8, 40, 2), KAYU, 2.4),
    padat(kotak(6, 52, 88, 6, 2), KAYU, 1.6),
    taruh(50, 55, 0, rumbai, cermin(rumbai)),
    padat('M35 76L30 89L38 85L40 92L46 85L51 91L55 85L61 91L63 84L70 88L65 76Z', JERAMI, 2),
    padat(
      'M16 48Q50 44 84 48L86 64L67 63Q66 72 69 80Q50 84 31 80Q34 72 33 63L14 64Z',
      biru,
      3,
      garis(petak, biru[2], 1.8),
      taruh(59, 72, 10, datar(kotak(-4, -4, 8, 8, 1), MERAH[1], 1.1)),
      datar(bintik([50, 62, 1.5], [50, 71, 1.5]), KRIM[1], 0.9),
    ),
    padat('M37 45H63L59 56L50 51L41 56Z', COKELAT, 2),
    taruh(
      50,
      33,
      -7,
      padat(bulat(0, 0, 16.5, 15.5), KRIM, 3, polos(bulat(0, -11, 22, 6.5), KRIM[2])),
      polos(bintik([-6, 1, 2.7], [6, 1, 2.7]), TINTA),
      polos(bintik([-6.8, 0, 0.9], [5.2, 0, 0.9]), '#fff'),
      polos(bintik([-11, 6, 2.2], [11, 6, 2.2]), '#ffab91'),
      garis('M-7 7Q0 12.5 7 7M-3.5 7.8l-.8 2.8M0 8.5v3M3.5 7.8l.8 2.8', TINTA, 1.2),
      padat(
        'M0 -32Q14 -18 34 -11Q30 -6 0 -6T-34 -11Q-14 -18 0 -32Z',
        JERAMI,
        3,
        garis(
          'M0 -31L-18 -7M0 -31L-6 -6M0 -31L6 -6M0 -31L18 -7M-13 -20Q0 -16 13 -20M-23 -14Q0 -9 23 -14',
          JERAMI[2],
          1,
        ),
      ),
    ),
  ];
}

/** A feathery leaf, turned about its foot. */
function pelepah(x: number, y: number, putar: number, panjang: number): Bentuk {
  // `sisi` is -1 for left and 1 for right. It mirrors both the offset and the tilt, so the outer
  // ends point upward on either side.
  const anak = (tinggi: number, sisi: number) =>
    taruh(4.2 * sisi, -tinggi, -18 * sisi, datar(bulat(0, 0, 4.4, 1.9), sisi < 0 ? '#7fd653' : HIJAU[1], 1));
  // A pair of leaflets for each full 5 units of length: a leaf of 32 gets six pairs, at heights 5
  // to 30.
  const pasangan = ulang(Math.floor(panjang / 5), (i) => [anak(5 + 5 * i, -1), anak(5 + 5 * i, 1)]);
  // A broad dark line behind the leaflets fills the gaps between them. It begins 7 above the foot
  // and ends 3 below the tip, so it does not stick out.
  const bayang = garis(jalur`M0 -7V${-panjang + 3}`, HIJAU_TUA[1], 9);
  return taruh(x, y, putar, bayang, ...pasangan.flat(), garis(jalur`M0 0V${-panjang}`, HIJAU_TUA[2], 1.8));
}

function putrimalu(): Seni {
  // Angles 20 degrees apart, shared by the threads and the yellow dots. Both use radius 15, so a
  // dot sits on the end of its thread.
  const benang = ulang(18, (i) => (i * Math.PI) / 9);
  // The threads start at radius 6, under the ball of radius 9, which is painted after them and
  // hides their inner ends.
  return [
    batang('M48 99Q46 72 29 58M52 99Q54 72 71 58M50 99Q48 60 50 24', HIJAU[2], 2.6),
    pelepah(30, 59, -38, 32),
    pelepah(70, 59, 38, 32),
    pelepah(49.5, 66, 0, 26),
    pelepah(44, 86, -78, 22),
    pelepah(56, 86, 78, 22),
    datar(bulat(50, 17, 15), '#ffd6e7'),
    garis(
      benang.map((sudut) => `M${kutub(50, 17, 6, sudut)}L${kutub(50, 17, 15, sudut)}`).join(''),
      MERAH_MUDA[2],
      1.7,
    ),
    bola(50, 17, 9, MERAH_MUDA),
    ...benang.map((sudut) => datar(bulat(50 + 15 * Math.sin(sudut), 17 - 15 * Math.cos(sudut), 1.9), KUNING[1], 0.8)),
  ];
}

function padi(): Seni {
  // The head bows along an arc; the ten grains lie on it in pairs.
  const tangkai = (x: number, tinggi: number, putar: number) => {
    // Even grains lie outside the arc and odd ones inside it, at radius 18.7 and 13.3 around a
    // stalk of radius 16.
    const bulir = ulang(10, (i) => {
      // Both grains of a pair share an angle: -62, -35, -8, 19 and 46 degrees. The turn is about
      // the arc's centre at 17, -tinggi, so a change to the arc has to be made here as well.
      const sudut = -62 + 27 * Math.floor(i / 2);
      const sisi = i % 2 ? 1 : -1;
      const butir = taruh(1, -16 + 2.7 * sisi, 24 * sisi, padat(bulat(0, 0, 4.8, 2.7), KUNING, 1.2));
      return taruh(17, -tinggi, sudut, butir);
    });
    const tulang = jalur`M0 0Q-3 ${-tinggi / 2} 1 ${-tinggi}A16 16 0 0 1 28 ${-tinggi - 11}`;
    // Reversed, the grains at the tip are painted first and those nearer the stem overlap them.
    return taruh(x, 88, putar, batang(tulang, '#a9c93c', 2), ...bulir.reverse());
  };
  // The stalks get shorter and lean further to the right, from a height of 66 to one of 20. The
  // grass comes last because it hides all their feet at y 88.
  return [
    padat('M22 88C18 68 10 56 0 48C4 62 6 76 10 90Z', HIJAU, 2.4),
    tangkai(16, 66, 1),
    tangkai(33, 56, 14),
    tangkai(47, 40, 22),
    tangkai(56, 20, 26),
    padat('M36 88C36 70 33 58 27 46C25 60 24 76 27 90Z', HIJAU, 2.4),
    padat(
      'M2 86Q12 74 25 82T50 82T75 82T98 82Q101 98 90 99H10Q0 99 2 86Z',
      HIJAU,
      4,
      garis('M10 90q7 -5 15 0M38 91q7 2 14 -3M64 88q7 0 14 4', HIJAU[0], 1.8),
    ),
  ];
}

function bangkai(): Seni {
  const marun: Warna = ['#b83a5e', '#801c3c', '#540f28'];
  // The veins fan out from the middle of the back petals. Their inner ends vanish behind the
  // spike.
  const urat = 'M44 66L13 48M44 66L24 42M52 66L83 48M52 66L72 42M46 64L36 40M50 64L60 40';
  // The flower is painted in two halves around the spike: the back petals with the dark throat,
  // the spike, then the front frill over its foot. Swapping the last two would set the spike in
  // front of the flower instead of inside it.
  return [
    uap(80, 29, 24, BAU, 3),
    uap(94, 35, 22, BAU, 3),
    padat('M14 99Q18 89 32 89Q48 84 64 89Q78 89 82 99Z', COKELAT, 3),
    padat(
      'M4 54C20 62 26 72 30 83Q34 94 48 94T66 83C70 72 76 62 92 54Z',
      ['#cdea86', '#7fbf4a', '#4a8f36'],
      5,
      garis('M22 64Q34 76 38 92M36 68Q42 80 44 93M48 70V94M60 68Q54 80 52 93M74 64Q62 76 58 92', '#4a8f36', 1.4),
    ),
    padat(
      'M2 55Q-1 47 7 45Q7 37 17 39Q22 32 31 37Q39 31 48 36Q57 31 65 37Q74 32 79 39Q89 37 89 45Q97 47 94 55Q48 86 2 55Z',
      marun,
      3,
      polos(bulat(48, 60, 21, 11), marun[2]),
      garis(urat, '#d9507f', 1.4),
    ),
    padat(
      'M38 66C35 44 40 16 45 3Q48 -2 51 3C57 18 61 44 58 66Z',
      ['#dcb070', '#ad7a3e', '#7d4f26'],
      4,
      garis('M40 17q8 3 16 0M38 29q10 4 20 0M36 41q12 4 24 0M36 53q12 4 24 0', COKELAT[2], 1.7),
      garis('M46 8l-1 5M43.5 22l-.5 4', '#fbe4b4', 1.6),
    ),
    padat(
      'M2 54Q12 52 18 57Q27 55 33 61Q41 58 48 63Q55 58 63 61Q69 55 78 57Q84 52 94 54Q95 63 85 63Q83 71 73 68Q68 76 59 72Q54 79 48 75Q42 79 37 72Q28 76 23 68Q13 71 11 63Q1 63 2 54Z',
      marun,
      2.6,
      garis('M14 57l-3 4M26 60l-3 6M39 63l-2 7M48 66v7M57 63l2 7M70 60l3 6M82 57l3 4', '#d9507f', 1.4),
    ),
  ];
}

/**
 * The keys are the kind names by which the sticker table finds a drawing, so renaming a function
 * here renames its kind. The values are functions, and a sticker is built only when it is asked
 * for.
 */
export const SENI_KEBUN = { cabai, pisang, durian, mertua, sapu, jengkol, orangan, putrimalu, padi, bangkai };
