// What the viewers' actions of the slope look like, each in a square of 256 units. Helpers face right, opponents left.
import { gradasi, gradasiBulat } from '../cat';
import { b, emoji, taruh, teks } from '../lapis';
import { buatAcak, jalurBintang, pendar, sinar } from './benda';
import { bidang, KENDARAAN, kaca, PENGHADANG, padu, pita, truk } from './kendaraan';

/**
 * Flips about the left edge and shifts back by the full width, so x 30 becomes 226 and the drawing
 * stays in its square. Lettering is flipped too, and a second call undoes the first.
 */
export const balik = (isi: string) => taruh(isi, { x: 256, cermin: true });

/**
 * The point given is the wide end of the flame, and the tip lies 78 units to its left, as suits a
 * thing that flies right. For the nitro bottle that is 70 - 78 * 0.9, just about the left edge.
 * The first colour is the core, the second the outer flame.
 */
const api = (x: number, y: number, s = 1, warna: readonly [string, string] = ['#ffd23f', '#ff5a2e']) =>
  taruh(
    padu(
      `<path d="M0 -26Q-46 -20 -78 0Q-46 20 0 26Z" fill="${warna[1]}"/><path d="M0 -15Q-28 -10 -46 0Q-28 10 0 15Z" fill="${warna[0]}"/>`,
      6,
      '#7a1a00',
    ),
    { x, y, skala: s },
  );

/** A rocket lying level, its nose to the right. */
const badanRoket = (badan: readonly [string, string], sirip: string, muatan = '') =>
  api(50, 128, 0.95) +
  padu(`<path d="M74 92L34 48q40 -4 78 34zM74 164l-40 44q40 4 78 -34z" fill="${sirip}"/>`, 9, '#5a0020') +
  bidang('M50 98q90 -34 150 0q30 16 46 30q-16 14 -46 30q-60 34 -150 0q-8 -30 0 -60z', badan, 18) +
  padu(`<path d="M196 96q32 14 50 32q-18 18 -50 32q10 -32 0 -64z" fill="${sirip}"/>`, 8, '#5a0020') +
  padu('<circle cx="152" cy="126" r="21" fill="#6b5f92"/>', 5) +
  kaca('M138 126a14 14 0 1 0 28 0a14 14 0 1 0 -28 0z') +
  muatan;

/**
 * Three sticks 20 high at y 96, 118 and 140. The strap in roketTnt runs from 90 to 166 and has to
 * span them all if the spacing changes.
 */
const dinamit = [0, 1, 2]
  .map((i) => padu(`<rect x="58" y="${96 + i * 22}" width="58" height="20" rx="9" fill="#ff3d4a"/>`, 5, '#5a0010'))
  .join('');

/**
 * The dynamite is added after the finished rocket, so it lies on the hull, with the strap over the
 * sticks and the label over both. The fuse ends at (114, 64), inside the burst of radius 20 around
 * (118, 60).
 */
const roketTnt =
  badanRoket(['#6b5f92', '#33264f'], '#ff5a3c') +
  dinamit +
  padu('<rect x="78" y="90" width="18" height="76" rx="4" fill="#ffd23f"/>', 3, '#a04a00') +
  // Mirrored here, since the whole rocket is mirrored
  teks('TNT', { huruf: 'ops', tinggi: 20, isi: '#fff', tepi: [[3, '#c01530']] }, { x: 88, y: 136, cermin: true }) +
  '<path d="M88 90q6 -22 26 -26" fill="none" stroke="#33264f" stroke-width="6" stroke-linecap="round"/>' +
  `<path d="${jalurBintang(20, 8, 0.5)}" fill="#ffd23f" transform="translate(118 60)"/>`;

/**
 * The hull is drawn over the tail fin and under the near wing, which gives the jet its depth. It
 * is drawn flying right; the opponents' jet is the same shape in other colours, passed through
 * balik().
 */
const jetTempur = (badan: readonly [string, string], aksen: string) =>
  api(36, 130, 0.75, ['#c8f6ff', '#3f9dff']) +
  padu(`<path d="M46 116L24 44h32l52 66z" fill="${aksen}"/>`, 8) +
  bidang('M22 112q60 -20 112 -18q70 4 116 40q-60 26 -126 24q-60 0 -102 -14q-8 -16 0 -32z', badan, 16) +
  kaca('M138 96q18 -26 44 -12l24 20q-36 6 -68 -8z') +
  padu(`<path d="M82 140L44 214h36l88 -70z" fill="${aksen}"/>`, 9) +
  padu('<rect x="96" y="184" width="62" height="13" rx="6.5" fill="#fff6e2"/>', 4) +
  pita('M28 130q100 14 214 4', '#fff', 6);

/**
 * The boom leans back to the left, away from the direction of travel, and the hook hangs from its
 * tip near (40, 88). Both go in as the truck's load. AKSI_3D mirrors the whole for the opponents.
 */
const derek = truk(
  ['#ffe45c', '#f0a01a'],
  padu(
    '<path d="M148 178L44 84" fill="none" stroke="#ff7a2e" stroke-width="20" stroke-linecap="round"/><path d="M146 180l-30 -62" stroke="#ff7a2e" stroke-width="13" stroke-linecap="round"/>',
    6,
    '#7a1a00',
  ) +
    padu(
      '<path d="M40 88v40" stroke="#cfc6e2" stroke-width="6"/><path d="M40 126q-15 4 -12 18q4 13 18 11q11 -2 12 -12" fill="none" stroke="#6b5f92" stroke-width="9" stroke-linecap="round"/>',
      3,
      '#0a0018',
      0.6,
    ),
);

/**
 * The roof spikes are 28 wide and 36 apart, so the last ends at x 162, just inside the box that
 * ends at 164. The front spikes are added after truk() and so lie over its nose; their tips touch
 * the square's edge at x 256.
 */
const trukBerduri =
  truk(
    ['#8d7fc0', '#3f3168'],
    bidang('M6 186v-92q0 -10 10 -10h140q8 0 8 10v92z', ['#6b5f92', '#33264f'], 13) +
      emoji('1f480', 66, { x: 84, y: 136 }) +
      padu([26, 62, 98, 134].map((x) => `<path d="M${x} 86l14 -34l14 34z" fill="#e6dff5"/>`).join(''), 4),
  ) + padu([116, 142, 168].map((y) => `<path d="M240 ${y}l-2 22l18 -10z" fill="#e6dff5"/>`).join(''), 3);

/** A fuel can with a drop on it; `penuh` is how it stands. */
const jeriken = (warna: readonly [string, string]) =>
  padu(
    '<path d="M96 66v-22q0 -8 8 -8h52q8 0 8 8v22" fill="none" stroke="#c01530" stroke-width="15"/><rect x="164" y="44" width="36" height="24" rx="7" fill="#ffd23f"/>',
    5,
    '#5a0010',
  ) +
  bidang('M56 82q0 -18 18 -18h92l34 30v122q0 18 -18 18h-108q-18 0 -18 -18z', warna, 18) +
  pita('M76 102l104 112M180 112l-104 102', '#ffffff55', 12) +
  padu('<circle cx="128" cy="156" r="36" fill="#fff6e2"/>', 6, '#8a3a00') +
  `<path d="M128 128q20 22 20 36a20 20 0 0 1 -40 0q0 -14 20 -36z" fill="${gradasi(0, '#ffc93c', '#ff8a1f')}"/>`;

/**
 * The bottle is built upright around its own origin and then tilted by 38 degrees in one piece, so
 * the label tilts with it. The flame stays outside that group and keeps level. A change of the
 * tilt moves the bottle's foot, and the flame has to be placed anew.
 */
const botolNitro =
  api(70, 176, 0.9, ['#c8f6ff', '#2f8dff']) +
  taruh(
    padu('<rect x="-17" y="-104" width="34" height="28" rx="8" fill="#cfc6e2"/>', 5) +
      bidang('M-42 -54q0 -28 42 -28t42 28v126q0 18 -18 18h-48q-18 0 -18 -18z', ['#5fd0ff', '#1f63e8'], 17) +
      padu('<rect x="-42" y="-24" width="84" height="58" fill="#fff"/>', 3) +
      teks('NOS', { huruf: 'russo', tinggi: 26, isi: '#1f63e8', miring: 10 }, { y: 18 }),
    { x: 148, y: 128, putar: 38 },
  );

/**
 * The bubble is painted over the half-size jeep, so its fill has to be nearly clear in the middle:
 * opacity is 0.08 out to 55 percent of the radius, then climbs to 0.95 at the rim.
 */
const gelembung =
  taruh(KENDARAAN.jip(), { x: 64, y: 70, skala: 0.5 }) +
  `<circle cx="128" cy="134" r="112" fill="${gradasiBulat(0.5, 0.5, 0.5, ['#7fe9ff', 0.55, 0.08], ['#4fc8ff', 0.9, 0.55], ['#e6fbff', 1, 0.95])}"/>` +
  '<path d="M52 92q20 -46 66 -52" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" opacity=".85"/><circle cx="44" cy="118" r="7" fill="#fff" opacity=".85"/>' +
  emoji('1f6e1-fe0f', 88, { x: 204, y: 206 });

/**
 * The point given is the brick's upper left corner. At 50 by 28, the steps of 56 and 32 used by
 * the wall leave joints of 6 and 4 units.
 */
const bata = (x: number, y: number, w = 50) =>
  padu(
    `<rect x="${x}" y="${y}" width="${w}" height="28" rx="6" fill="${gradasi(0, '#ff9a5c', '#d8502c')}"/>`,
    5,
    '#6a1a10',
  );

/**
 * The wall comes after the worker and hides his lower part, and the hammer comes last, in front of
 * both. Only the middle row is shifted, by 24, so the joints do not line up; its last brick ends
 * at 10 + 168 + 24 + 50 = 252, still inside the square.
 */
const tukang =
  emoji('1f477', 158, { x: 120, y: 92 }) +
  [0, 1, 2]
    .map((baris) => [0, 1, 2, 3].map((i) => bata(10 + i * 56 + (baris % 2 ? 24 : 0), 150 + baris * 32)).join(''))
    .join('') +
  emoji('1f528', 92, { x: 208, y: 118 });

/**
 * The pale ellipse goes on without any shading of its own, so it reads as a wet shine on the
 * puddle. The four splashes share one padu() call and get the same edge.
 */
const lumpur =
  bidang(
    'M20 190q-6 -40 40 -40q10 -34 60 -26q48 -24 76 12q54 2 44 50q-4 34 -112 36t-108 -32z',
    ['#a8703c', '#5f3718'],
    16,
  ) +
  '<ellipse cx="110" cy="176" rx="46" ry="13" fill="#c98f55" opacity=".7"/>' +
  padu(
    '<circle cx="64" cy="104" r="18" fill="#8a5528"/><circle cx="190" cy="88" r="23" fill="#8a5528"/><circle cx="132" cy="62" r="13" fill="#8a5528"/><circle cx="226" cy="122" r="10" fill="#8a5528"/>',
    6,
    '#2a1200',
    0.3,
  );

/**
 * The dart's tip at (128, 142) lies on the shrunken can, and the leak starts just below it at y
 * 156. The fuel is drawn last, so it runs down in front of the can. Both views use this picture
 * for `kuras`, so a change here shows in both.
 */
const bocor =
  taruh(jeriken(['#ff9a72', '#e03a3c']), { x: 34, y: -8, skala: 0.82 }) +
  padu(
    '<path d="M252 96L150 134" stroke="#c98a4a" stroke-width="10" stroke-linecap="round"/><path d="M128 142l34 -26l8 24z" fill="#6b5f92"/><path d="M236 80l20 -4l-6 20zM246 112l14 -14l-2 20z" fill="#ff4f86"/>',
    4,
    '#2a1200',
    0.3,
  ) +
  `<path d="M116 156q-30 10 -36 62q-50 2 -52 16t58 14t72 -12t-40 -20q-2 -34 12 -48z" fill="${gradasi(0, '#ffd75c', '#ff9a1f')}"/>`;

/**
 * The outline is symmetric about x 128 and spans 18 to 238. The default colours are the red of the
 * 3D view; the 2.5D view passes orange ones.
 */
const hati = (warna: readonly [string, string] = ['#ff8aa0', '#ec2450']) =>
  bidang('M128 230C40 170 12 130 18 82C26 30 96 18 128 66C160 18 230 30 238 82C244 130 216 170 128 230Z', warna, 26) +
  '<path d="M52 92q6 -30 34 -36" fill="none" stroke="#fff" stroke-width="15" stroke-linecap="round" opacity=".75"/>';

/**
 * The disc sits over the trophy's lower right. With radius 52 around (190, 192) it reaches x 242
 * and y 244, which leaves little room for a larger one.
 */
const lencanaWin = (kata: string, warna: readonly [string, string]) =>
  padu(`<circle cx="190" cy="192" r="52" fill="${gradasi(20, ...warna)}"/>`, 12, '#0a1030') +
  teks(kata, { huruf: 'lilita', tinggi: 42, isi: '#fff' }, { x: 189, y: 207 });

/**
 * The crack is one line drawn twice: dark and 10 wide, then light and 3 wide, moved 5 to the right
 * so that it catches the dark line's edge. Both paths have to be changed together.
 */
const pialaRetak =
  emoji('1f3c6', 224, { x: 112, y: 116 }) +
  '<path d="M122 20l-18 34l24 18l-22 30l20 22" fill="none" stroke="#5a2a10" stroke-width="10" stroke-linejoin="round" stroke-linecap="round"/><path d="M122 20l-18 34l24 18l-22 30l20 22" fill="none" stroke="#fff3c4" stroke-width="3" stroke-linejoin="round" stroke-linecap="round" transform="translate(5 0)"/>';

/**
 * A crescent between two curves that share their end points at -r and r. A quadratic curve rises
 * to half its control height, so r 100 gives 31 outside and 15 inside, a blade 16 thick. It turns
 * about the point midway between its ends.
 */
const bilah = (r: number, putar: number, warna: string) =>
  `<path d="M${-r} 0Q0 ${b(-r * 0.62)} ${r} 0Q0 ${b(-r * 0.3)} ${-r} 0Z" fill="${warna}" transform="rotate(${putar})"/>`;

/** The wind warrior, blades of wind around him. */
const pendekarAngin = (() => {
  // Each blade takes five draws from this one source, in the order length, turn, x, y, opacity. An
  // extra draw in between would shift the values of everything after it.
  const acak = buatAcak(11);
  // A draw of 0.5 throughout would give a half length of 43, no turn, the place (128, 126) and
  // opacity 0.75. Colours go round by index and use up no draw.
  const tebasan = Array.from({ length: 14 }, (_, i) =>
    taruh(bilah(26 + acak() * 34, acak() * 60 - 30, ['#d8fff0', '#7dffc8', '#3fe0a8'][i % 3]), {
      x: 20 + acak() * 216,
      y: 16 + acak() * 220,
      pekat: b(0.5 + acak() * 0.5),
    }),
  ).join('');
  // The loose blades lie behind the warrior, while the sword and one large blade lie before him,
  // so the wind seems to circle him. Glow and rays have radius 126, just short of the square's
  // edge.
  return (
    pendar(126, '#3fffb0', { x: 128, y: 128 }, 0.6) +
    sinar(126, 14, '#c8fff0', { x: 128, y: 128, putar: 7 }, 0.7) +
    tebasan +
    emoji('1f977', 190, { x: 128, y: 130 }) +
    padu(
      '<path d="M40 226L214 40" stroke="#e6fff6" stroke-width="13" stroke-linecap="round"/><path d="M44 190l32 32" stroke="#ffd23f" stroke-width="14" stroke-linecap="round"/><path d="M34 232l22 -22" stroke="#5b4a86" stroke-width="18" stroke-linecap="round"/>',
      4,
      '#0a5a4a',
      0.3,
    ) +
    taruh(bilah(110, -28, '#b8ffe4'), { x: 150, y: 206, pekat: 0.85 })
  );
})();

/** The lava demon over his crater. */
const iblisLahar = (() => {
  // Size and height are looked up by the index of x, so the three lists must stay equally long.
  // The third flame, for instance, is 92 large at (104, 188).
  const lidah = [20, 62, 104, 152, 196, 236]
    .map((x, i) => emoji('1f525', [84, 108, 92, 100, 110, 80][i], { x, y: [176, 150, 188, 186, 150, 178][i] }))
    .join('');
  // The lava has to come last: the third flame reaches down to about 188 + 46 = 234, and the pool,
  // whose sides start at y 226, hides its foot.
  return (
    pendar(126, '#ff4a1f', { x: 128, y: 128 }, 0.75) +
    sinar(126, 12, '#ffb04a', { x: 128, y: 120, putar: 12 }, 0.75) +
    lidah +
    emoji('1f479', 176, { x: 128, y: 114 }) +
    padu(
      `<path d="M4 226q30 -34 62 -14q30 -22 62 0q30 -22 62 0q34 -20 62 14q-20 26 -124 26t-124 -26z" fill="${gradasi(0, '#ffd23f', '#ff4a1f')}"/>`,
      9,
      '#7a0a00',
    )
  );
})();

/** The base kinds as the 3D view plays them. */
export const AKSI_3D: Record<string, string> = {
  roket: badanRoket(['#ffffff', '#cfc6e2'], '#ff3d5a'),
  nitro: botolNitro,
  bensin: jeriken(['#ff7a5c', '#d81f3c']),
  perisai: gelembung,
  tukang,
  sapi: emoji('1f404', 244, { x: 128, y: 128 }),
  mobil: balik(trukBerduri),
  lumpur,
  kuras: bocor,
  tnt: balik(roketTnt),
  jet: balik(jetTempur(['#8d7fc0', '#40305e'], '#ff5a3c')),
  badai: PENGHADANG.hujanBadai(),
  gokartKawan: balik(emoji('1f693', 244, { x: 128, y: 122 })),
  trukKawan: balik(emoji('1f691', 244, { x: 128, y: 122 })),
  buldoserKawan: balik(emoji('1f692', 244, { x: 128, y: 122 })),
  jetKawan: jetTempur(['#eafcff', '#8fb8e8'], '#2f8dff'),
  gokartLawan: emoji('1f695', 244, { x: 128, y: 122 }),
  trukLawan: balik(derek),
  buldoserLawan: balik(KENDARAAN.trukMolen()),
  winTambah: emoji('1f3c6', 224, { x: 112, y: 116 }) + lencanaWin('+1', ['#5ff08a', '#12a350']),
  winKurang: pialaRetak + lencanaWin('−1', ['#ff7a72', '#d81f3c']),
  like: hati(),
  wilayahMaju: pendekarAngin,
  wilayahMundur: iblisLahar,
};

/**
 * The cords come first, so the canopy covers their upper ends. They close in on x 128 near y 140,
 * where the fuel can of `bensin`, added afterwards at scale 0.62, covers the lower ends; moving
 * the can means moving the cords.
 */
const parasut =
  '<path d="M22 84L108 142M234 84L148 142M92 96L118 140M164 96L138 140" stroke="#e6dff5" stroke-width="5" stroke-linecap="round"/>' +
  bidang(
    'M16 86q4 -78 112 -78t112 78q-18 -14 -38 0q-18 -16 -38 4q-16 -16 -36 0q-20 -16 -36 0q-20 -20 -38 -4q-20 -14 -38 0z',
    ['#ff7a8a', '#e02a4a'],
    16,
  ) +
  padu('<path d="M90 90q2 -60 38 -82q36 22 38 82q-18 -18 -38 0q-20 -18 -38 0z" fill="#fff6e2"/>', 9);

/** The same kinds under their names of the 2.5D view. */
export const AKSI_25D: Record<string, string> = {
  gokartKawan: KENDARAAN.ojol(),
  trukKawan: KENDARAAN.pikapSayur(),
  buldoserKawan: KENDARAAN.busTelolet(),
  roket: KENDARAAN.trukTangki(),
  jetKawan: KENDARAAN.pesawatPenarik(),
  gokartLawan: balik(KENDARAAN.angkot(true)),
  trukLawan: balik(KENDARAAN.trukSawit()),
  buldoserLawan: balik(KENDARAAN.ekskavator()),
  tnt: balik(KENDARAAN.soundHajatan()),
  jet: PENGHADANG.banjirRob(),
  sapi: PENGHADANG.sapiLepas(),
  mobil: PENGHADANG.mogokBeruntun(),
  badai: PENGHADANG.hujanBadai(),
  kuras: bocor,
  bensin: parasut + taruh(jeriken(['#ff7a5c', '#d81f3c']), { x: 50, y: 92, skala: 0.62 }),
  winTambah:
    emoji('1f3c6', 210, { x: 128, y: 130 }) +
    [
      [34, 60, 26],
      [224, 52, 30],
      [30, 164, 17],
      [228, 158, 19],
    ]
      .map(([x, y, r]) =>
        padu(`<path d="${jalurBintang(r)}" transform="translate(${x} ${y})" fill="#ffe45c"/>`, 5, '#a04a00'),
      )
      .join(''),
  winKurang: taruh(pialaRetak, { x: 16, y: 12 }),
  like: hati(['#ffb04a', '#ff5a2e']),
};
