// The heroes of the games, each in a square of 256 units and facing right.
import { b, emoji, taruh, teks } from '../lapis';
import { bidang, padu, pita, roda } from './kendaraan';
import { kuali, type PoseKuali, WARNA_BELANGA } from './kuali';

/**
 * The mouth of the sack runs from x 58 to 198 at y 190 and sags to y 200 in the middle. The hem
 * stroke, both hand circles and the default `tangan` points in `pelariKarung` sit at that same
 * height, so raising or widening the sack means moving them all.
 */
const KARUNG = 'M58 190q70 20 140 0l12 48q2 14 -14 17q-68 8 -136 0q-16 -3 -14 -17z';

/** A pot in its sack, in mid-jump. */
export const pelariKarung = (
  pose: Partial<PoseKuali> = {},
  warna: readonly [string, string] = ['#eec48a', '#b97f42'],
) =>
  kuali({
    mata: 'biasa',
    arah: [0.6, 0],
    mulut: 'tawa',
    kiri: { siku: [16, 190], tangan: [52, 190] },
    kanan: { siku: [242, 190], tangan: [204, 190] },
    miring: 8,
    turun: -10,
    skala: 0.94,
    ...pose,
    depan:
      bidang(KARUNG, warna, 13) +
      padu(
        `<path d="M52 190q76 24 152 0" fill="none" stroke="${warna[0]}" stroke-width="17" stroke-linecap="round"/>`,
        5,
        '#5a2a00',
        0.5,
      ) +
      pita('M74 216q54 12 108 0M70 234q58 12 118 0', '#8a5526', 3.5) +
      padu(
        '<circle cx="54" cy="190" r="13" fill="#fff1d8"/><circle cx="203" cy="190" r="13" fill="#fff1d8"/>',
        4,
        '#a8572a',
      ) +
      (pose.depan ?? ''),
  });

/**
 * Two spreads decide who wins. The colours, brows and mouth set here override those of
 * `pelariKarung`, whose eyes, arms and tilt stay, and whatever the caller puts in `pose` overrides
 * both. A caller's `depan` does not replace the sack but is drawn after it. The second argument
 * recolours the sack alone.
 */
export const belanga = (pose: Partial<PoseKuali> = {}) =>
  pelariKarung({ warna: WARNA_BELANGA, alis: 'marah', mulut: 'miring', ...pose }, ['#b9a7d8', '#6f5aa8']);

/** The hungry ghost with its lunch box. */
export function zombi(): string {
  // `as const` keeps this a pair instead of a plain string array. The head takes both colours; the
  // far arm takes the darker second one and the near arm the lighter first one, which sets them
  // apart in depth.
  const kulit = ['#a8f0c8', '#4fae8e'] as const;
  // `d` is the middle line of a limb, not its outline. The stroke gives it its thickness, and the
  // round caps reach half of `tebal` past each end, so 11 units at the default of 22.
  const anggota = (d: string, warna: string, tebal = 22) =>
    padu(
      `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${tebal}" stroke-linecap="round" stroke-linejoin="round"/>`,
      7,
      '#00302a',
      0.6,
    );
  // Later shapes cover earlier ones, so the order is the depth: legs and shoes, shirt, far arm,
  // head, hair and face, near arm, lunch box. The arms end near (178, 144) and (212, 148); the
  // box, placed at (210, 146) and 86 wide, must come last to hide both ends.
  return (
    anggota('M104 196q-26 16 -52 6', '#5a4a86') +
    padu('<path d="M36 182q16 0 18 20q-2 18 -14 18q-14 -2 -14 -16z" fill="#8a5a3a"/>', 6, '#2a1000') +
    anggota('M140 196q26 6 30 32', '#6b5aa0') +
    padu('<path d="M156 226h32q20 2 20 16h-52z" fill="#8a5a3a"/>', 6, '#2a1000') +
    bidang('M78 136h88l8 66q-50 16 -104 0z', ['#ff9a5c', '#d8502c'], 13) +
    '<path d="M76 204l10 -14l10 16l12 -14l10 16l12 -14l12 14l10 -14l12 12" fill="none" stroke="#5a4a86" stroke-width="7" stroke-linejoin="round"/>' +
    anggota('M94 150q40 20 84 -6', kulit[1]) +
    bidang('M62 78q0 -52 62 -52q64 0 64 56q0 62 -62 62q-64 0 -64 -66z', kulit, 17) +
    padu(
      '<path d="M60 70q-8 -50 56 -56q20 -12 36 6q32 0 38 44q-20 -4 -26 -18q-12 16 -30 4q-14 14 -30 4q-12 18 -44 16z" fill="#3a2a5e"/>',
      8,
      '#000',
    ) +
    '<circle cx="112" cy="84" r="20" fill="#fff"/><circle cx="160" cy="82" r="16" fill="#fff"/><circle cx="118" cy="86" r="8" fill="#1a3a30"/><circle cx="165" cy="84" r="6.5" fill="#1a3a30"/>' +
    '<path d="M96 112q36 26 78 -4q-2 30 -36 32q-34 0 -42 -28z" fill="#1f4a42"/><path d="M112 121l10 1l-2 11zM150 119l11 -3l-2 12z" fill="#fff"/><path d="M78 54l16 10M82 66l9 -12" stroke="#2f7a62" stroke-width="5" stroke-linecap="round"/>' +
    anggota('M142 158q34 14 70 -10', kulit[0]) +
    // The lunch box in his hands
    taruh(
      padu('<path d="M-22 -22v-12q0 -7 7 -7h30q7 0 7 7v12" fill="none" stroke="#fff1d8" stroke-width="8"/>', 3) +
        bidang('M-36 -24h72q7 0 7 7v42q0 8 -8 8h-70q-8 0 -8 -8v-42q0 -7 7 -7z', ['#7fd8ff', '#2a86f0'], 8) +
        padu('<path d="M-43 -4h86" stroke="#fff" stroke-width="7"/>', 2) +
        '<path d="M0 26l-11 -10a7 7 0 0 1 11 -8a7 7 0 0 1 11 8z" fill="#ff5a7a"/>',
      { x: 210, y: 146, putar: 8 },
    )
  );
}

/** The meatball seller's cart with the steaming pot on it. */
export const gerobakPentol = () =>
  padu('<path d="M28 166L2 150" stroke="#a8703c" stroke-width="11" stroke-linecap="round"/>', 3) +
  padu('<path d="M52 128V56M206 128V56" stroke="#fff1d8" stroke-width="9"/>', 3) +
  bidang('M30 58q8 -34 34 -34h130q26 0 34 34z', ['#ff7a5c', '#d81f3c'], 10) +
  [0, 1, 2, 3].map((i) => `<path d="M${48 + i * 44} 25h22l${i < 2 ? -4 : 4} 33h-22z" fill="#fff1d8"/>`).join('') +
  padu(
    [0, 1, 2, 3, 4, 5]
      .map((i) => `<circle cx="${46 + i * 33}" cy="58" r="16" fill="${i % 2 ? '#fff1d8' : '#ff5a4a'}"/>`)
      .join(''),
    5,
  ) +
  '<path d="M92 90q-10 -12 0 -24M120 88q-10 -14 0 -28M148 90q-10 -12 0 -24" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="7" stroke-linecap="round"/>' +
  bidang('M76 96h92l-6 40h-80z', ['#e6dff5', '#8d7fc0'], 9) +
  padu(
    '<circle cx="92" cy="96" r="13" fill="#d8a06a"/><circle cx="116" cy="91" r="15" fill="#e0ac78"/><circle cx="142" cy="95" r="14" fill="#d8a06a"/>',
    5,
    '#5a2a00',
  ) +
  bidang('M22 132h212q8 0 8 8v46q0 10 -10 10h-208q-10 0 -10 -10v-46q0 -8 8 -8z', ['#5fd0c0', '#1a8a90'], 13) +
  padu('<rect x="62" y="144" width="132" height="40" rx="9" fill="#fff6e2"/>', 5) +
  teks('PENTOL', { huruf: 'lilita', tinggi: 22, isi: '#d8302c', renggang: 1 }, { x: 128, y: 175 }) +
  roda(68, 28) +
  roda(190, 28);

/** A long boat with its rowers; `haluan` is drawn at the bow. `jumlah` rowers fit in 420 units. */
export function jalur(
  warna: readonly [string, string],
  garis: string,
  orang: readonly string[],
  baju: readonly string[],
  haluan = '',
): string {
  // The rowers share 360 units whatever their number: four stand 90 apart, six stand 60 apart.
  // With an empty `orang` this is Infinity, but nothing uses it then and the boat is drawn without
  // a crew.
  const jarak = 360 / orang.length;
  // Each rower is drawn as shirt, face and oar before the next one begins, so where neighbours
  // overlap, the one nearer the bow lies on top.
  const awak = orang
    .map((kode, i) => {
      // Four rowers sit at 52, 142, 232 and 322. A shirt is 44 wide, so from nine rowers on, with
      // a step of 40, the shirts overlap.
      const x = 52 + i * jarak;
      // Shirt colours repeat when there are fewer of them than rowers: with three colours the
      // fourth rower wears the first again. `baju` therefore needs at least one colour as soon as
      // there is a rower.
      return (
        padu(`<path d="M${b(x - 22)} 104v-16q0 -18 22 -18t22 18v16z" fill="${baju[i % baju.length]}"/>`, 6, '#1a0a3a') +
        emoji(kode, 62, { x: x + 2, y: 44 }) +
        padu(
          `<path d="M${b(x - 6)} 78L${b(x + 26)} 150" stroke="#c98a4a" stroke-width="7" stroke-linecap="round"/><path d="M${b(x + 22)} 138l12 -5l7 26q-7 9 -13 1z" fill="#ffd23f"/>`,
          3,
          '#5a2a00',
          0.4,
        )
      );
    })
    .join('');
  // The hull comes after the crew to cover the shirts' lower edge: they end at y 104, and the rim
  // lies at y 96 along the straight part. The oar blades reach to about y 160, past the keel at
  // 138, so they show again below it. The hull itself spans x -26 to 484, so whoever places the
  // boat has to allow for the part left of zero.
  return (
    awak +
    bidang('M-26 66q24 30 66 30h352q52 0 92 -46q6 44 -28 70q-22 18 -62 18h-330q-74 0 -90 -72z', warna, 14) +
    `<path d="M-14 92q20 18 58 18h346q44 0 78 -26" fill="none" stroke="${garis}" stroke-width="9"/>` +
    haluan
  );
}

/** An ox pulling its cart. */
export const pedati = () =>
  padu('<path d="M86 150L176 140" stroke="#a8703c" stroke-width="10" stroke-linecap="round"/>', 3) +
  emoji('1f402', 136, { x: 188, y: 154, cermin: true }) +
  bidang('M4 92q50 -50 104 0v10h-104z', ['#fff1d8', '#d8a86a'], 9) +
  pita('M26 78q6 12 6 24M56 68v34M86 78q-6 12 -6 24', '#b97f42', 4) +
  bidang('M2 102h108v46q0 8 -8 8h-92q-8 0 -8 -8z', ['#d99a58', '#96592a'], 10) +
  pita('M8 120h98M8 138h98', '#6a3a18', 4) +
  padu('<circle cx="56" cy="176" r="46" fill="none" stroke="#8a5226" stroke-width="13"/>', 5, '#2a0f00', 0.3) +
  [0, 45, 90, 135]
    .map((a) => `<path d="M-42 0h84" stroke="#b97f42" stroke-width="7" transform="translate(56 176) rotate(${a})"/>`)
    .join('') +
  padu('<circle cx="56" cy="176" r="12" fill="#ffd23f"/>', 4, '#a04a00');

/**
 * What can differ between block figures. The pairs follow one rule: the torso and head take both
 * colours, the left limb behind takes the second and the right limb in front takes the first.
 */
export interface Balok {
  baju: readonly [string, string];
  celana: string;
  /**
   * SVG markup, not a name or a colour, in the figure's own coordinates. The head fills x 84 to
   * 172 and y 36 to 104, so a hat belongs around y 36. The raised right arm may cover it, being
   * drawn later.
   */
  topi?: string;
  /** Arms and legs in degrees: left arm, right arm, left leg, right leg. */
  gerak?: readonly [number, number, number, number];
  kulit?: readonly [string, string];
}

/** A toy figure built of blocks, as the players of the block games look. */
export function tokohBalok({
  baju,
  celana,
  topi = '',
  gerak = [150, -30, 30, -34],
  kulit = ['#ffdf8a', '#f2b04a'],
}: Balok) {
  // A limb hangs straight down from its joint at the origin, which lies 8 units below its top
  // edge, and is turned round that joint. Positive angles swing it to the left: the default 150
  // lifts the left hand from (90, 116) to about (61, 66), while -30 brings the right arm down and
  // forward.
  const anggota = (x: number, y: number, sudut: number, warna: string, ujung: string) =>
    taruh(
      padu(
        `<rect x="-13" y="-8" width="26" height="62" rx="8" fill="${warna}"/><rect x="-13" y="40" width="26" height="18" rx="7" fill="${ujung}"/>`,
        6,
        '#2a0a3a',
      ),
      { x, y, putar: sudut },
    );
  // The order here is depth, not the order of `gerak`: left arm, both legs, torso, head, hat,
  // right arm. The torso covers the joints of the first three limbs, so they need no neat upper
  // end; the right arm lies over everything.
  return (
    anggota(90, 116, gerak[0], baju[1], kulit[1]) +
    anggota(110, 176, gerak[2], celana, '#3a2a5e') +
    anggota(146, 176, gerak[3], celana, '#3a2a5e') +
    bidang('M94 104h68q8 0 8 8v62q0 8 -8 8h-68q-8 0 -8 -8v-62q0 -8 8 -8z', baju, 11) +
    bidang('M98 36h60q14 0 14 14v40q0 14 -14 14h-60q-14 0 -14 -14v-40q0 -14 14 -14z', kulit, 11) +
    '<ellipse cx="116" cy="66" rx="6" ry="9" fill="#2a1230"/><ellipse cx="146" cy="66" rx="6" ry="9" fill="#2a1230"/><path d="M114 84q16 14 34 0" fill="none" stroke="#2a1230" stroke-width="6" stroke-linecap="round"/>' +
    topi +
    anggota(168, 116, gerak[1], baju[0], kulit[0])
  );
}

/**
 * The creases are added after `padu`, so they stay plain strokes on top of the bag. The upper one
 * bows upwards and the lower one downwards, which makes the flat shape look filled.
 */
export const karungPasir = () =>
  padu(
    '<path d="M24 160Q16 92 60 90Q128 70 196 90Q240 92 232 160Q228 194 128 192Q28 194 24 160Z" fill="#f0cf94"/>',
    22,
    '#7a4a1a',
  ) +
  '<path d="M56 122Q128 104 200 122M60 154Q128 170 196 154" fill="none" stroke="#b8864a" stroke-width="6" stroke-linecap="round"/>';
