// Vehicles in the manner of the emoji pictures, so that both stand side by side: soft solids, no outlines. Each stands
// in a square of 256 units with its wheels on y 226 and drives to the right.
import { gradasi, liat } from '../cat';
import { b, emoji, taruh, teks } from '../lapis';
import { jalurBintang } from './benda';

/**
 * The order counts: the pair is handed to gradasi as it stands, so swapping the two turns the
 * shading round.
 */
type Warna = readonly [terang: string, gelap: string];

/**
 * Gives flat shapes their volume. Shapes passed in one call share one filter and read as one
 * solid, while parts that should stand out from each other need calls of their own. In the
 * pictures below, strings are joined from back to front, so the order of the terms decides what
 * covers what.
 */
export const padu = (isi: string, besar = 12, gelap = '#3a0a3a', tepi = 0.15) =>
  `<g filter="${liat(besar, gelap, 0.5, tepi)}">${isi}</g>`;

/**
 * The usual body panel. Only the strength of the shading can be set here, and its dark tone stays
 * at the default of padu. A part that needs another tone calls padu directly.
 */
export const bidang = (d: string, [terang, gelap]: Warna, besar = 12) =>
  padu(`<path d="${d}" fill="${gradasi(0, terang, gelap)}"/>`, besar);

/**
 * Takes no colour, so the windows look alike on every vehicle that uses it.
 */
export const kaca = (d: string) => padu(`<path d="${d}" fill="${gradasi(30, '#8ff0ff', '#2f9df4')}"/>`, 6, '#0a2a7a');

/**
 * The default y puts the tyre's lowest point on 226 whatever the radius: r 25 gives a centre at
 * 201. Pass y only for wheels that are off the ground, as on pesawat. The hub is 0.46 of the tyre,
 * here 11.5.
 */
export const roda = (x: number, r: number, y = 226 - r) =>
  padu(`<circle cx="${x}" cy="${y}" r="${r}" fill="#3d2b55"/>`, r * 0.35, '#0a0018') +
  padu(`<circle cx="${x}" cy="${y}" r="${b(r * 0.46)}" fill="#d9d0ec"/>`, r * 0.16, '#4a3a7a');

/**
 * x and y are the upper left corner, and the lamp is 14 wide, so at x 238 it ends at 252, just
 * inside the square.
 */
const lampuDepan = (x: number, y: number) =>
  padu(`<rect x="${x}" y="${y}" width="14" height="18" rx="6" fill="#ffe45c"/>`, 3, '#b05a00');
/**
 * Three units narrower than the front lamp. It belongs at the left end, since the vehicles drive
 * to the right.
 */
const lampuBelakang = (x: number, y: number) =>
  padu(`<rect x="${x}" y="${y}" width="11" height="18" rx="5" fill="#ff3d5a"/>`, 3, '#5a0020');

/**
 * An open line without the filter, so it lies flat like paint. It must follow the body it
 * decorates or the body hides it. The thickness spreads to both sides of the path: 13 units at y
 * 152 cover 145.5 to 158.5.
 */
export const pita = (d: string, warna: string, tebal = 10) =>
  `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${tebal}"/>`;

/** A lorry: the cab at the front and any load on its bed (x 6 to 164, its floor at y 184). */
export const truk = (kabin: Warna, muatan: string, as: readonly number[] = [44, 92]) =>
  muatan +
  padu('<rect x="6" y="182" width="240" height="20" rx="8" fill="#5a4a78"/>', 6, '#0a0018') +
  bidang('M168 192V98q0 -16 16 -16h26q12 0 18 11l18 38q5 9 5 20v33q0 8 -8 8z', kabin) +
  kaca('M184 100q0 -4 4 -4h20q6 0 9 6l14 30q2 6 -4 6h-39q-4 0 -4 -4z') +
  lampuDepan(238, 158) +
  as.map((x) => roda(x, 25)).join('') +
  roda(206, 25);

/**
 * The body comes after the cage, windscreen and driver and hides their lower ends: its top edge
 * lies at y 116, while the feet of the cage end between 117 and 124. The driver is drawn around 0
 * 0 and moved as one piece, so head and hat stay together. Door lines, bumper, lamp and wheels
 * follow on top.
 */
const jip = () =>
  // Spare wheel and roll cage
  padu('<rect x="8" y="106" width="24" height="58" rx="11" fill="#3d2b55"/>', 6, '#0a0018') +
  padu(
    '<path d="M52 124V66q0 -8 8 -8h92q8 0 12 7l24 52M108 60v60" fill="none" stroke="#4a3a66" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/>',
    4,
    '#0a0018',
  ) +
  kaca('M160 118l-19 -44h12q6 0 9 6l18 38z') +
  taruh(padu('<circle r="17" fill="#ffcf8a"/><path d="M-19 -3q0 -19 19 -19t19 19z" fill="#ff9a1f"/>', 5, '#8a3a00'), {
    x: 122,
    y: 100,
  }) +
  bidang(
    'M26 196v-64q0 -16 16 -16h146q10 0 18 4l26 10q14 6 14 20v38q0 10 -10 10h-198q-12 0 -12 -2z',
    ['#ff6a55', '#d81f3c'],
    14,
  ) +
  padu('<path d="M120 124v56M42 150h70" stroke="#b01430" stroke-width="5" stroke-linecap="round"/>', 2, '#5a0020') +
  padu('<rect x="222" y="172" width="28" height="24" rx="8" fill="#cfc6e2"/>', 5) +
  lampuDepan(228, 142) +
  roda(66, 34) +
  roda(198, 34);

/**
 * The space behind the middle window holds either lettering or a third window, depending on
 * whether tulisan has any text. Words are split at spaces and set one per line, 17 units apart:
 * MOBIL at y 108 and BERGIZI at 125. A third word would come to 142, close to the stripe that
 * begins at 145.5. hiasan is drawn after the glass, and so can overlap it.
 */
const van = (badan: Warna, garis: string, tulisan: string, hiasan = '') =>
  bidang('M10 190v-96q0 -22 22 -22h138q16 0 26 12l40 44q12 13 12 28v34q0 10 -10 10h-218q-10 0 -10 -10z', badan, 15) +
  pita('M12 152h234', garis, 13) +
  kaca('M166 88q14 0 22 9l32 35h-56v-40q0 -4 2 -4z') +
  kaca('M30 92q0 -4 4 -4h48q4 0 4 4v34q0 4 -4 4h-48q-4 0 -4 -4z') +
  (tulisan
    ? tulisan
        .split(' ')
        .map((kata, i) => teks(kata, { huruf: 'lilita', tinggi: 12, isi: garis }, { x: 126, y: 108 + i * 17 }))
        .join('')
    : kaca('M98 92q0 -4 4 -4h46q4 0 4 4v34q0 4 -4 4h-46q-4 0 -4 -4z')) +
  hiasan +
  lampuDepan(234, 160) +
  lampuBelakang(6, 162) +
  roda(62, 28) +
  roda(196, 28);

/** `terbalik`: the whole is going to be mirrored, so the lettering is mirrored beforehand. */
const angkot = (terbalik = false) =>
  van(
    ['#7fe3ff', '#1f8fe0'],
    '#fff6dc',
    '',
    padu('<rect x="84" y="52" width="64" height="22" rx="9" fill="#ffd23f"/>', 5, '#a04a00') +
      teks('ANGKOT', { huruf: 'lilita', tinggi: 10, isi: '#7a2a00' }, { x: 116, y: 68, cermin: terbalik }),
  );

/**
 * The load is drawn first and the body over it, so things seem to stand inside the bed. The bed's
 * edge runs at y 134 from about x 18 to 126, and the cab rises from x 132. A load should therefore
 * reach a little below 134 and keep left of the cab. Without garis the stripe is left out.
 */
const bakTerbuka = (badan: Warna, garis: string | undefined, muatan: string) =>
  muatan +
  bidang(
    'M8 190v-46q0 -10 10 -10h108q6 0 6 -6v-42q0 -16 16 -16h30q14 0 21 12l21 42q24 4 30 14q6 8 6 20v32q0 10 -10 10h-228q-10 0 -10 -10z',
    badan,
    14,
  ) +
  (garis ? pita('M10 160h118l10 -6h110', garis, 11) : '') +
  kaca('M146 92q0 -8 8 -8h20q8 0 12 7l18 35q2 6 -5 6h-47q-6 0 -6 -6z') +
  lampuDepan(238, 152) +
  lampuBelakang(4, 146) +
  roda(60, 28) +
  roda(198, 28);

/**
 * x and y mark the lower left corner, and the sack grows upward from there: 44 wide at the foot
 * and 36 high. The short line near the top is the tie, 34 above the foot.
 */
const karung = (x: number, y: number, warna = '#e8c48a') =>
  padu(`<path d="M${x} ${y}q-4 -34 20 -36q26 0 24 36z" fill="${warna}"/>`, 6, '#7a4a1a') +
  `<path d="M${x + 12} ${y - 34}l16 0" stroke="#a8743c" stroke-width="4" stroke-linecap="round"/>`;

/**
 * The two lower sacks reach down to 140 and 138, past the bed's edge at 134, so the body cuts them
 * off. The third spans x 34 to 78 across the place where they overlap. Its foot at 112 is lower
 * than their tops at 104 and 102, and it is drawn last, so it seems to rest on them.
 */
const pikap = () =>
  bakTerbuka(
    ['#5f86ff', '#2a3fb8'],
    undefined,
    karung(20, 140) +
      karung(52, 138, '#f3d6a0') +
      padu('<rect x="90" y="98" width="36" height="40" rx="5" fill="#c98a4a"/>', 5, '#5a2a00') +
      karung(34, 112, '#dcb47a'),
  );

/**
 * One truck with two loads: three passengers when orang is true, otherwise red rails with sacks.
 * Either way the pieces go in as muatan and end up behind the body. The posts of the rail end at y
 * 136, two units below the bed's edge, so no feet show.
 */
const pikapKopdes = (orang = false) =>
  bakTerbuka(
    ['#ffffff', '#dcd6ea'],
    '#ee2f46',
    orang
      ? emoji('1f468', 54, { x: 36, y: 108 }) +
          emoji('1f9d5', 54, { x: 72, y: 104 }) +
          emoji('1f469', 54, { x: 106, y: 110 })
      : padu(
          '<path d="M132 84h66M140 84v-12h52v12" fill="none" stroke="#ee2f46" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>',
          3,
          '#5a0020',
        ) +
          padu(
            '<path d="M14 136v-30h112v30M50 106v30M88 106v30" fill="none" stroke="#ee2f46" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>',
            3,
            '#5a0020',
          ) +
          karung(24, 138) +
          karung(64, 138, '#f3d6a0'),
  );

/**
 * The spoiler comes first so that the body overlaps its foot. The dark stripe rises by 7 units in
 * the middle, not 14, because a quadratic curve goes only half the way to its control point. The
 * glass precedes the stripe, and the wheels come last to cover the lower edge of the body.
 */
const sport = () =>
  padu(
    '<path d="M14 136v-30M14 106h46" fill="none" stroke="#3d2b55" stroke-width="13" stroke-linecap="round"/>',
    4,
    '#0a0018',
  ) +
  bidang(
    'M8 196v-42q0 -14 16 -18l44 -8q22 -32 62 -32q38 0 62 34q32 4 48 18q10 8 10 24v16q0 10 -10 10h-220q-12 0 -12 -2z',
    ['#ffe45c', '#ff9f1a'],
    14,
  ) +
  kaca('M86 130q16 -20 44 -20t46 24q-44 4 -90 -4z') +
  pita('M10 170q120 -14 238 0', '#33234a', 12) +
  lampuDepan(232, 150) +
  lampuBelakang(4, 150) +
  roda(62, 29) +
  roda(196, 29);

/**
 * The corner radius of 39 is half the tank's height of 78, which makes both ends half circles. The
 * tank reaches down to y 182, where the frame drawn by truk begins. The drop sits at x 85, the
 * middle between 6 and 164, and comes after the red band because it lies across it.
 */
const tangki = () =>
  truk(
    ['#ff7a5c', '#e02a3c'],
    padu(
      `<rect x="6" y="104" width="158" height="78" rx="39" fill="${gradasi(0, '#ffffff', '#cfc8e2')}"/>`,
      16,
      '#3a2a6a',
    ) +
      pita('M20 144h130', '#e8364a', 14) +
      padu('<rect x="70" y="92" width="34" height="16" rx="6" fill="#a79dc4"/>', 5) +
      taruh(
        `<path d="M0 -14q12 13 12 21a12 12 0 0 1 -24 0q0 -8 12 -21z" fill="#ffb41f" stroke="#fff" stroke-width="4"/>`,
        { x: 85, y: 142 },
      ),
  );

/**
 * The palm stands at the back, then the fruit, then the green side wall, whose top edge at y 130
 * cuts off the lower row. Within the list the upper three come after the lower four, so they lie
 * in front of them. The wall is as wide as the bed, from 6 to 164, and its lowest 4 units
 * disappear behind the frame that truk adds afterwards.
 */
const sawit = () =>
  truk(
    ['#ffcf4a', '#f08a1a'],
    emoji('1f334', 84, { x: 34, y: 78, putar: -24 }) +
      [
        [34, 126],
        [66, 118],
        [98, 124],
        [130, 130],
        [50, 100],
        [84, 96],
        [114, 104],
      ]
        .map(([x, y]) =>
          padu(`<circle cx="${x}" cy="${y}" r="19" fill="${gradasi(0, '#ff7a2e', '#8a1f2a')}"/>`, 6, '#3a0010'),
        )
        .join('') +
      bidang('M6 186v-50q0 -6 6 -6h146q6 0 6 6v50z', ['#7fd06a', '#2f8f4a']) +
      pita('M40 134v48M84 134v48M128 134v48', '#2a7a40', 6),
  );

/**
 * The drum ends at about x 166, just short of the cab at 168, and at y 176, above the frame. The
 * bands are curved to make it look round: the first two bow to the left, the third to the right.
 * If the drum's outline changes, their ends must be moved with it, since nothing clips them.
 */
const molen = () =>
  truk(
    ['#7cc4ff', '#2a6fe0'],
    padu(
      `<path d="M2 128q0 -26 22 -30l86 -18q52 2 56 50q2 40 -44 46l-92 -10q-26 -4 -28 -38z" fill="${gradasi(20, '#fff1d8', '#f0a04a')}"/>`,
      18,
      '#6a2a10',
    ) +
      pita('M44 96q-16 36 2 74M88 86q-16 46 2 90M130 88q14 40 -8 84', '#ff6a3c', 13) +
      padu('<path d="M8 122l-4 50" stroke="#8d7fc0" stroke-width="12" stroke-linecap="round"/>', 4),
  );

/**
 * A wall of loudspeakers as the load of an ordinary truk.
 */
const horeg = () => {
  // x and y are the upper left corner and s the side, from which the rest follows: a box of 52 has
  // a cone of radius 18.72 and a flat cap of 7.8, both in its centre.
  const speker = (x: number, y: number, s: number) =>
    padu(`<rect x="${x}" y="${y}" width="${s}" height="${s}" rx="8" fill="#40305e"/>`, 7, '#0a0018') +
    padu(`<circle cx="${x + s / 2}" cy="${y + s / 2}" r="${s * 0.36}" fill="#ff4fa0"/>`, 5, '#5a0040') +
    `<circle cx="${x + s / 2}" cy="${y + s / 2}" r="${s * 0.15}" fill="#2a1a44"/>`;
  // Boxes of 52 stand 52 apart and so touch, filling x 8 to 164. The rows start at y 78 and 130,
  // and the lower one ends at 182, on top of the frame. The two smaller boxes begin at y 30 and
  // are 48 high, so they stand exactly on the row at 78. A changed size needs new positions too.
  return truk(
    ['#c48bff', '#6a2fe0'],
    [
      speker(8, 130, 52),
      speker(60, 130, 52),
      speker(112, 130, 52),
      speker(8, 78, 52),
      speker(60, 78, 52),
      speker(112, 78, 52),
      speker(34, 30, 48),
      speker(86, 30, 48),
    ].join(''),
  );
};

/**
 * The arm starts at 92 112, inside the cabin, and the body drawn over it hides that end like a
 * hinge. The teeth come after the bucket to lie on its rim. There are no wheels here: the track is
 * 46 high with a radius of 23, its rollers sit on its centre line at y 203, and it ends at 226
 * like the wheels of the others.
 */
const ekskavator = () =>
  padu(
    '<path d="M92 112L146 40L210 92" fill="none" stroke="#ffb41f" stroke-width="22" stroke-linecap="round" stroke-linejoin="round"/>',
    7,
    '#8a3a00',
  ) +
  bidang('M190 92h34q18 26 24 62q-34 18 -62 2q-4 -34 4 -64z', ['#cfc6e2', '#7d6fa8']) +
  padu(
    '<path d="M188 158l8 12l10 -10l10 12l10 -12l10 10l10 -14" fill="none" stroke="#8d7fc0" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>',
    3,
  ) +
  bidang('M20 180v-56q0 -10 10 -10h40v-32q0 -12 12 -12h46q12 0 14 12l8 98z', ['#ffd75c', '#f29a1a'], 14) +
  kaca('M82 84q0 -4 4 -4h34q6 0 7 6l4 36h-49z') +
  padu('<rect x="8" y="180" width="160" height="46" rx="23" fill="#4a3a66"/>', 9, '#0a0018') +
  [32, 66, 100, 142].map((x) => padu(`<circle cx="${x}" cy="203" r="12" fill="#cfc6e2"/>`, 4, '#3a2a6a')).join('');

/**
 * Two open wagons pulled by an engine shaped as a rabbit.
 */
const keretaKelinci = () => {
  // A wagon 64 wide with its left side at x and its passenger around the middle, x + 32. The body
  // comes after the passenger and hides the lower part, so the child seems to sit inside. The roof
  // sticks out 2 units on either side, so wagons at 4 and 76 leave 8 between the bodies and 4
  // between the roofs.
  const gerbong = (x: number, warna: Warna, orang: string) =>
    emoji(orang, 46, { x: x + 32, y: 124 }) +
    padu(`<path d="M${x + 4} 148v-44M${x + 60} 148v-44" stroke="#fff1d8" stroke-width="6"/>`, 2) +
    bidang(`M${x - 2} 104q34 -22 68 0z`, ['#ffd75c', '#ff9a1f'], 6) +
    bidang(`M${x} 206v-54q0 -6 6 -6h52q6 0 6 6v54z`, warna, 9) +
    roda(x + 17, 14) +
    roda(x + 48, 14);
  // The ears and their pink insides come before the head, which covers their roots. The eyes, nose
  // and cheeks must come after it, or the head would hide them. The engine begins at x 148, beyond
  // the second wagon's body, which ends at 140.
  return (
    gerbong(4, ['#7fd0ff', '#2a86f0'], '1f467') +
    gerbong(76, ['#ff9ac4', '#ea3f86'], '1f466') +
    padu(
      '<path d="M172 92q-14 -52 2 -66q18 4 16 62M208 88q2 -52 20 -58q14 16 -6 64" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>',
      8,
      '#5a3a8a',
    ) +
    '<path d="M178 82q-8 -34 0 -46M216 82q2 -34 9 -42" fill="none" stroke="#ff9ac4" stroke-width="7" stroke-linecap="round"/>' +
    bidang('M148 208v-68q0 -54 50 -54q54 0 54 62v50q0 10 -10 10z', ['#ffffff', '#d8cfee'], 15) +
    '<ellipse cx="190" cy="136" rx="8" ry="11" fill="#33150f"/><ellipse cx="226" cy="136" rx="8" ry="11" fill="#33150f"/><circle cx="193" cy="132" r="3" fill="#fff"/><circle cx="229" cy="132" r="3" fill="#fff"/><ellipse cx="209" cy="153" rx="7" ry="5" fill="#ff7aa8"/><path d="M209 158q-2 10 -12 8M209 158q2 10 12 8" fill="none" stroke="#33150f" stroke-width="4" stroke-linecap="round"/>' +
    '<ellipse cx="172" cy="156" rx="9" ry="6" fill="#ffb3cf"/><ellipse cx="242" cy="156" rx="7" ry="6" fill="#ffb3cf"/>' +
    roda(176, 18) +
    roda(226, 18)
  );
};

/**
 * The picture is mirrored to fly to the right. Rope and hook are one call, so they are shaded as a
 * single piece. The hook hangs down to about y 242, lower than the line on which the wheels of the
 * others stand.
 */
const heli = () =>
  emoji('1f681', 216, { x: 128, y: 92, cermin: true }) +
  padu(
    '<path d="M122 184v26" stroke="#cfc6e2" stroke-width="7" stroke-linecap="round"/><path d="M122 208q-16 4 -13 20q4 15 20 14q14 -2 15 -16" fill="none" stroke="#ffb41f" stroke-width="10" stroke-linecap="round"/>',
    3,
    '#5a2a00',
    0.6,
  );

/** A lion dancer's head with its cloth. */
const barongsai = () =>
  padu(
    `<path d="M16 226q-16 -84 44 -110q50 -18 78 10l10 100z" fill="${gradasi(0, '#ff5a4a', '#c01530')}"/>`,
    14,
    '#5a0020',
  ) +
  pita('M24 200q50 -22 118 -6M28 166q46 -22 108 -8', '#ffd23f', 10) +
  padu(
    '<path d="M92 60q-28 -6 -26 24q-26 12 -12 38q-20 20 4 40q0 28 28 26l122 6q26 -10 22 -34q22 -14 10 -40q14 -26 -10 -38q-4 -30 -30 -28z" fill="#fff6e2"/>',
    14,
    '#a86a3a',
  ) +
  bidang('M98 186q-22 -10 -22 -50q0 -66 68 -66q72 0 74 60q0 18 -10 26l-12 34z', ['#ff6a4a', '#d81f30'], 16) +
  padu('<path d="M128 72q-8 -34 18 -44q26 10 20 44z" fill="#ffd23f"/>', 7, '#a04a00') +
  padu('<circle cx="112" cy="118" r="23" fill="#fff"/><circle cx="182" cy="116" r="23" fill="#fff"/>', 6, '#7a3a3a') +
  '<circle cx="118" cy="120" r="12" fill="#26102a"/><circle cx="188" cy="118" r="12" fill="#26102a"/><circle cx="122" cy="115" r="4" fill="#fff"/><circle cx="192" cy="113" r="4" fill="#fff"/>' +
  padu(
    '<path d="M84 92q26 -16 52 0M158 90q24 -14 50 2" fill="none" stroke="#ffd23f" stroke-width="13" stroke-linecap="round"/>',
    4,
    '#a04a00',
  ) +
  padu('<circle cx="148" cy="142" r="14" fill="#ffd23f"/>', 5, '#a04a00') +
  '<path d="M92 164q56 22 120 -4q-4 44 -54 48q-54 0 -66 -44z" fill="#5a0a1a"/><path d="M104 170q48 14 96 -2l-5 14q-44 12 -86 2z" fill="#fff"/>' +
  padu('<path d="M126 202q4 -14 30 -14t34 10q-10 26 -34 26t-30 -22z" fill="#ff7a8a"/>', 5, '#7a0030') +
  padu('<path d="M90 208q60 30 122 -6q-6 26 -28 30h-70q-18 -4 -24 -24z" fill="#fff6e2"/>', 8, '#a86a3a');

/**
 * The height is fixed at 24, so a stack is made by moving up by slightly less. In konvoi the steps
 * are 20 and 22, which makes the cases overlap instead of leaving a gap.
 */
const koper = (x: number, y: number, w: number, warna: string) =>
  padu(`<rect x="${x}" y="${y}" width="${w}" height="24" rx="6" fill="${warna}"/>`, 5, '#3a1a00');

/**
 * The smaller car and its luggage are drawn before the larger one, which therefore passes in front
 * where they meet. The cases are placed by hand for these two sizes and positions, so moving a car
 * means moving its stack as well.
 */
const konvoi = () =>
  taruh(emoji('1f697', 140, { cermin: true }), { x: 64, y: 168 }) +
  koper(42, 118, 44, '#c98a4a') +
  koper(50, 98, 30, '#5fb0ff') +
  taruh(emoji('1f699', 176, { cermin: true }), { x: 172, y: 142 }) +
  koper(126, 62, 56, '#ff8a5c') +
  koper(134, 40, 40, '#ffd23f') +
  koper(182, 64, 26, '#7fd06a');

/**
 * The tail fin precedes the fuselage, which covers its root, and the wing lies over both body and
 * stripe. The pale ellipse stands for the turning propeller. The two blades meet behind the hub at
 * y 126. The wheels get their own y because the plane is in the air: centres at 202 and 200 with
 * radius 15 end at 217 and 215, above the ground line. They come last to cover the ends of the
 * struts.
 */
const pesawat = () =>
  padu('<path d="M10 118L4 62q0 -8 9 -8h12l42 52z" fill="#ffcf4a"/>', 7, '#8a3a00') +
  bidang(
    'M6 134q0 -18 24 -22l104 -16q76 -6 104 20q10 14 -4 26q-42 34 -120 34q-96 -2 -108 -42z',
    ['#ff8a4a', '#dc2a3a'],
    18,
  ) +
  '<path d="M14 146q100 26 226 -12" fill="none" stroke="#fff1d8" stroke-width="11"/>' +
  kaca('M126 98q6 -30 34 -30q28 2 38 30z') +
  padu('<path d="M60 142q0 -14 20 -14h86q18 2 18 14t-20 14h-84q-20 0 -20 -14z" fill="#ffcf4a"/>', 7, '#8a3a00') +
  '<ellipse cx="244" cy="126" rx="7" ry="62" fill="#fff" opacity=".6"/>' +
  padu(
    '<ellipse cx="244" cy="94" rx="6" ry="34" fill="#6b5f92"/><ellipse cx="244" cy="158" rx="6" ry="34" fill="#6b5f92"/><circle cx="242" cy="126" r="13" fill="#ffe9c4"/>',
    4,
  ) +
  padu('<path d="M112 174l-8 20M160 170l8 22" stroke="#6b5f92" stroke-width="8" stroke-linecap="round"/>', 2) +
  roda(102, 15, 202) +
  roda(170, 15, 200);

/**
 * The rider is built up over the scooter: jacket, arm with hand, head, helmet, then the face, set
 * to the right where he is looking. The star's centre is at y 109, one below the middle of the
 * box, because a five-pointed star reaches 12 up but only 9.7 down. That way it looks centred.
 */
const ojol = () =>
  emoji('1f6f5', 196, { x: 126, y: 148, cermin: true }) +
  // The rider in his green jacket and helmet
  bidang('M88 156q-14 -56 22 -72q34 -8 44 18l8 34q-10 8 -22 2l-10 22z', ['#4fe07a', '#119a4a'], 12) +
  padu(
    '<path d="M122 104q22 30 58 26" fill="none" stroke="#22b85a" stroke-width="19" stroke-linecap="round"/><circle cx="184" cy="129" r="10" fill="#ffcf8a"/>',
    6,
    '#00401a',
    0.3,
  ) +
  padu('<circle cx="134" cy="66" r="27" fill="#ffcf8a"/>', 8, '#8a3a00') +
  bidang('M102 66q0 -38 34 -38q36 0 36 38q-18 8 -30 -4q-18 10 -40 4z', ['#4fe07a', '#119a4a'], 9) +
  '<ellipse cx="150" cy="70" rx="3.6" ry="5.5" fill="#33150f"/><path d="M142 82q7 5 13 0" fill="none" stroke="#33150f" stroke-width="3.6" stroke-linecap="round"/>' +
  padu('<rect x="34" y="84" width="50" height="48" rx="8" fill="#1fae5a"/>', 8, '#00401a') +
  `<path d="${jalurBintang(12)}" transform="translate(59 109)" fill="#fff"/>`;

/**
 * The four side windows are 40 wide and 46 apart, and the last ends at 198, so the gap of 6 also
 * holds before the front pane at 204. The horns reach down to y 70, past the roof at 64, and are
 * drawn after the body, so they seem fixed to it.
 */
const bus = () =>
  bidang(
    'M6 196v-112q0 -20 20 -20h196q16 0 20 18l10 66v44q0 10 -10 10h-224q-12 0 -12 -6z',
    ['#ffe07a', '#ff8f1f'],
    15,
  ) +
  pita('M8 162h242', '#7a3fe0', 16) +
  pita('M8 178h242', '#ff4f86', 7) +
  [20, 66, 112, 158].map((x) => kaca(`M${x} 90q0 -4 4 -4h32q4 0 4 4v38q0 4 -4 4h-32q-4 0 -4 -4z`)).join('') +
  kaca('M204 90q0 -4 4 -4h16q6 0 8 6l8 42q0 4 -4 4h-28q-4 0 -4 -4z') +
  // The three horns that give it its name
  [150, 178, 206].map((x) => padu(`<path d="M${x} 60l26 -16v26l-26 -4z" fill="#ffd23f"/>`, 4, '#a04a00')).join('') +
  lampuDepan(238, 166) +
  roda(58, 27) +
  roda(196, 27);

const bajaj = () => emoji('1f6fa', 232, { x: 128, y: 122, cermin: true });

const ondelOndel = () => {
  // Flowers fanned out above the head, given as degrees from upright, negative to the left. They
  // are built first because they must lie behind everything else.
  const bunga = [-52, -26, 0, 26, 52]
    .map((a, i) => {
      const r = (a * Math.PI) / 180;
      // Sine gives x and cosine is subtracted for y, since the angle is counted from straight up
      // and y grows downward. The reach is wider than high, 66 by 56: angle 0 lands at 128 18,
      // angle 52 at about 180 39.5.
      const [x, y] = [128 + Math.sin(r) * 66, 74 - Math.cos(r) * 56];
      // Colours are matched to angles by position, so a sixth angle would need a sixth colour.
      const warna = ['#ff4f86', '#ffd23f', '#4ad6ff', '#8dff6a', '#ff7a2e'][i];
      // Every stem starts at 128 60, a point the hair covers later, so the stems seem to grow out
      // of it.
      return `<path d="M128 60L${b(x)} ${b(y)}" stroke="#ffd23f" stroke-width="5"/><circle cx="${b(x)}" cy="${b(y)}" r="12" fill="${warna}"/>`;
    })
    .join('');
  // From back to front: flowers, arms, body, sash and hem, head, hair, face. The body hides the
  // shoulders, and the head, which reaches down to y 152, covers the body's upper edge at 132.
  return (
    padu(bunga, 5, '#7a2a00', 0.3) +
    padu(
      '<path d="M70 138q-52 22 -60 74M186 138q52 22 60 74" fill="none" stroke="#ff4f5c" stroke-width="26" stroke-linecap="round"/><circle cx="12" cy="216" r="15" fill="#e0523a"/><circle cx="244" cy="216" r="15" fill="#e0523a"/>',
      8,
      '#5a0020',
      0.3,
    ) +
    bidang('M62 132h132l24 108q-90 16 -180 0z', ['#ff5a6a', '#c01540'], 18) +
    padu('<path d="M72 134l112 96l16 -6l-104 -94z" fill="#ffd23f"/>', 6, '#a04a00') +
    pita('M44 222q84 14 168 0', '#8dff6a', 9) +
    padu('<path d="M80 66q48 -34 96 0v52q0 34 -48 34t-48 -34z" fill="#e0523a"/>', 13, '#5a0a10') +
    padu('<path d="M76 70q52 -46 104 0q-14 14 -52 14t-52 -14z" fill="#2a1a30"/>', 6, '#000') +
    '<circle cx="108" cy="102" r="12" fill="#fff"/><circle cx="148" cy="102" r="12" fill="#fff"/><circle cx="108" cy="103" r="6" fill="#26102a"/><circle cx="148" cy="103" r="6" fill="#26102a"/>' +
    '<path d="M92 88q14 -9 28 0M136 88q14 -9 28 0" fill="none" stroke="#26102a" stroke-width="6" stroke-linecap="round"/><path d="M98 124q30 -12 60 0" fill="none" stroke="#26102a" stroke-width="9" stroke-linecap="round"/><path d="M112 136q16 9 32 0z" fill="#fff"/>'
  );
};

/** A breaking wave, its crest to the right. */
export const gelombang = () =>
  bidang(
    'M6 214Q-6 78 92 38Q184 8 214 74Q160 50 138 88Q118 134 168 160Q212 178 250 158V206Q250 232 226 232H24Q6 232 6 214Z',
    ['#7fe0ff', '#1f6fe8'],
    20,
  ) +
  '<path d="M40 206Q26 110 88 72M76 212Q66 142 104 108M118 214Q108 180 126 166" fill="none" stroke="#d8f8ff" stroke-width="9" stroke-linecap="round" opacity=".6"/>' +
  padu(
    [
      [92, 40, 20],
      [122, 28, 23],
      [156, 30, 24],
      [188, 46, 22],
      [210, 72, 17],
      [226, 98, 10],
      [198, 104, 7],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#f2fdff"/>`)
      .join(''),
    9,
    '#2f7fd8',
  );

/**
 * Mirroring about x 0 throws the wave to the left of the square, and the shift by 256 brings it
 * back. Its crest now points left, against the traffic. The bicycle and chair are drawn afterwards
 * so that they float on the water.
 */
const banjir = () =>
  taruh(gelombang(), { x: 256, cermin: true }) +
  emoji('1f6b2', 74, { x: 180, y: 184, putar: -24 }) +
  emoji('1fa91', 54, { x: 52, y: 182, putar: 28 });

/**
 * The larger car comes second and covers part of the first. Neither is mirrored, unlike the cars
 * of konvoi. The warning triangle comes last, and its strokes in the fill's own colour round the
 * corners.
 */
const mogok = () =>
  taruh(emoji('1f695', 150), { x: 186, y: 160 }) +
  taruh(emoji('1f697', 176), { x: 84, y: 144 }) +
  padu(
    '<path d="M128 14l40 68h-80z" fill="#ff4a3c" stroke="#ff4a3c" stroke-width="12" stroke-linejoin="round"/>',
    7,
    '#5a0020',
    0.3,
  ) +
  '<path d="M128 40l20 34h-40z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/><path d="M128 48v12" stroke="#e0243c" stroke-width="7" stroke-linecap="round"/><circle cx="128" cy="69" r="4" fill="#e0243c"/>';

/**
 * The whirlwind is drawn over the cloud, lower and to the right. Neither needs mirroring, as they
 * have no front.
 */
const badai = () => emoji('26c8-fe0f', 200, { x: 128, y: 96 }) + emoji('1f32a-fe0f', 110, { x: 188, y: 190 });

/** Vehicles that drive to the right. */
export const KENDARAAN = {
  jip,
  // Entries are functions, so a picture is drawn only when asked for. van needs arguments and is
  // wrapped, while angkot stands bare and still takes its terbalik from the caller.
  mbg: () => van(['#ffffff', '#d8d2ea'], '#2fb86a', 'MOBIL BERGIZI'),
  angkot,
  pikap,
  sport,
  // Wrapped so that an argument given by a caller cannot reach orang and change the load.
  kopdes: () => pikapKopdes(),
  ojol,
  // The same truck with the passengers instead of the rails.
  pikapSayur: () => pikapKopdes(true),
  bajaj,
  busTelolet: bus,
  trukTangki: tangki,
  keretaKelinci,
  heliDerek: heli,
  barongsai,
  konvoiMudik: konvoi,
  pesawatPenarik: pesawat,
  trukSawit: sawit,
  ekskavator,
  soundHajatan: horeg,
  trukMolen: molen,
} as const;

/** What comes from the other side and already faces left, or has no side. */
export const PENGHADANG = {
  // No cermin here: the picture is used in the direction it already has.
  sapiLepas: () => emoji('1f404', 240, { x: 128, y: 124 }),
  banjirRob: banjir,
  mogokBeruntun: mogok,
  hujanBadai: badai,
  ondelOndel,
} as const;
