/*
 * Draws round speed gauges as strings of markup, one function for each design, and then keeps a
 * drawn gauge up to date. The order of use is buatGaugeLaju for the markup, ambilBagianGauge once
 * that markup is in the page, and perbaruiGaugeLaju for each new reading. Moving parts hang on two
 * custom properties of the root, --v for speed and --f for fuel, both from 0 to 1, while digits,
 * lamps and blocks are written directly. Designs differ in which of these parts they have, so the
 * update copes with missing ones. The last written values travel with the collected parts, so each
 * gauge has its own memory.
 */
import { grupD7, tulisD7 } from './digit-d7';
import {
  blok,
  busur,
  cakram,
  cincin,
  garisSkala,
  jarum,
  labelSkala,
  lampu,
  sudutSkala,
  svg,
  TIAP_40,
  teks,
  teksDi,
  tengah,
} from './gauge-bentuk';

/** Font stacks of the gauges, quoted for use inside a style attribute. */
const HURUF_GAUGE = {
  jakarta: "'Plus Jakarta Sans',sans-serif",
  russo: "'Russo One',sans-serif",
  slab: "'Alfa Slab One',serif",
  ops: "'Black Ops One',sans-serif",
  mono: "'Share Tech Mono',monospace",
  orbit: "'Orbitron',sans-serif",
  chakra: "'Chakra Petch',sans-serif",
} as const;

/**
 * The font family is closed with a semicolon but the extra style is not, so a caller that appends
 * more after a style of its own has to end that style with one, as in 'font-weight:900;' followed
 * by a text-shadow.
 */
const huruf = (nama: keyof typeof HURUF_GAUGE, gaya = '') => `font-family:${HURUF_GAUGE[nama]};${gaya}`;

/**
 * Runs from the larger angle to the smaller one, so that a fuel arc starts beside the E at 219
 * degrees and ends beside the F at 141.
 */
const BUSUR_BAWAH = [210, 150] as const;

/** The face, dial, hands and readings of each design for a full-scale value. */
const GAMBAR = {
  // Speed shows only as digits here, without a hand. The sweep of 240 goes to the red zone, the
  // ticks and the labels alike; changed in one place alone, they would no longer line up. The fuel
  // arc is drawn twice over the same span, first as a dim track and then as the part filled by
  // --f. As in the other designs, F reaches only the labels, while the red zone keeps its fixed
  // bounds.
  hitam: (F: number) =>
    cakram(168, 'radial-gradient(circle at 50% 34%,#23262c,#08090b 62%,#000)') +
    cincin(168, 163.5, '#fff') +
    svg(
      busur(150, sudutSkala(160, 240), sudutSkala(200, 240), { tebal: 14, warna: '#c8101e' }) +
        garisSkala({ r: 158, warna: ['#fff', '#fff', '#fff'], panjang: [22, 15, 9], sapuan: 240 }) +
        labelSkala({
          r: 122,
          ukuran: 19,
          warna: '#fff',
          huruf: huruf('jakarta', 'font-weight:800;font-style:italic'),
          F,
          sapuan: 240,
        }) +
        busur(136, ...BUSUR_BAWAH, { tebal: 12, warna: 'rgb(255 255 255/.14)' }) +
        busur(136, ...BUSUR_BAWAH, { tebal: 12, warna: 'var(--fc,#3ddc84)', isi: '--f' }),
    ) +
    teksDi(136, 219, 19, 'E', `${huruf('jakarta')}color:#9aa0a8;`) +
    teksDi(136, 141, 19, 'F', `${huruf('jakarta')}color:#9aa0a8;`) +
    tengah(122, grupD7(54, 96), '--d7-on:#fff;--d7-off:rgb(255 255 255/.06);') +
    tengah(230, teks('g-unit', 24, 'km/j', huruf('jakarta', 'font-style:italic;'))),

  // The fuel arc has radius 160, between the outer disc of 168 and the blue one of 150, so the
  // discs that follow leave it in view. The pieces depend on their order: each disc is smaller
  // than the one before, and the hub comes after the hand to hide its pivot.
  merah: (F: number) =>
    cakram(168, '#14060a') +
    svg(
      busur(160, -135, 135, { tebal: 11, warna: 'rgb(255 255 255/.13)' }) +
        busur(160, -135, 135, {
          tebal: 11,
          warna: 'var(--fc,#8dff3a)',
          isi: '--f',
          gaya: 'filter:drop-shadow(0 0 5px var(--fc,#8dff3a))',
        }),
    ) +
    cakram(150, '#1a73ff', 'box-shadow:0 0 14em #1a73ff,0 0 5em #8ab8ff;') +
    cakram(144, 'radial-gradient(circle at 50% 42%,#f0323a,#b30d16 48%,#4c0408)') +
    svg(
      garisSkala({ r: 139, warna: ['#fff', '#fff', '#fff'] }) +
        labelSkala({ r: 102, ukuran: 19, warna: '#fff', huruf: huruf('jakarta', 'font-weight:800'), F }),
    ) +
    teksDi(
      160,
      207,
      17,
      'BBM',
      `${huruf('jakarta')}color:var(--fc,#8dff3a);transform:translate(-50%,-50%) rotate(27deg);`,
    ) +
    tengah(106, teks('g-unit', 20, 'km/j', huruf('jakarta'))) +
    tengah(226, grupD7(30, 54), '--d7-on:#fff;--d7-off:rgb(255 255 255/.1);') +
    jarum({ panjang: 112, ekor: 24, tebal: 13, latar: 'linear-gradient(#ffb07a,#ff3a1a)' }) +
    cakram(15, 'radial-gradient(circle at 40% 35%,#fff,#cfd3da)', 'box-shadow:0 2em 6em rgb(0 0 0/.5);'),

  // The speed ring is made of two conic layers. The upper one is transparent up to 270 degrees
  // times --v and dark from there to the end of the sweep, so it uncovers the colours below it: at
  // --v 0.5 the first 135 degrees shine. The colours themselves stay where they are, so red
  // appears only near full speed. Fuel is a row of ten blocks.
  neon: (F: number) =>
    cakram(
      165,
      'radial-gradient(circle,#1d1440,#0c0722 72%)',
      'box-shadow:0 0 0 3em #22e4ff,0 0 12em #22e4ff,inset 0 0 16em rgb(34 228 255/.35);',
    ) +
    svg(
      garisSkala({ r: 160, warna: ['#fff', '#8a84c8', ''], panjang: [14, 9, 0] }) +
        labelSkala({ r: 98, ukuran: 19, warna: '#b6b0ff', huruf: huruf('russo'), F, nilai: TIAP_40 }),
    ) +
    cincin(
      140,
      119,
      'conic-gradient(from 225deg,transparent calc(270deg*var(--v)),#2a1f55 0 270deg,transparent 0),conic-gradient(from 225deg,#22e4ff,#b45cff 135deg,#ff3b5c 270deg,transparent 0)',
    ) +
    tengah(
      122,
      teks('g-n', 84, '0', `${huruf('russo', 'font-style:italic;')}text-shadow:0 0 .14em rgb(180 92 255/.9);`),
    ) +
    tengah(208, teks('g-unit', 21, 'KM/J', `${huruf('russo')}color:#ff4fd8;`)) +
    tengah(252, blok(10, '--bw:9.5em;--bh:18em;--on:#22e4ff;')) +
    tengah(276, teks('g-lbl', 17, 'BBM', `${huruf('russo')}color:var(--fc,#22e4ff);`)),

  // A small fuel dial sits at 170, 262, which is why its arc is shifted by 92 from the middle at
  // 170. Its hand turns from -60 to 60 degrees: a quarter tank gives -60 + 30 = -30, exactly on a
  // tick, and half a tank points straight up. The speed hand follows it in the markup, and the
  // glass shine comes last because it lies over everything. The ticks use garisKecil, defined
  // further down, which works because a face is drawn only when its function is called.
  krom: (F: number) =>
    cakram(
      168,
      'conic-gradient(#fff,#7d848e 12%,#f4f6f8 25%,#6a7079 38%,#fff 50%,#7d848e 62%,#f4f6f8 75%,#6a7079 88%,#fff)',
      'box-shadow:inset 0 0 5em rgb(0 0 0/.6);',
    ) +
    cakram(151, '#16181c') +
    cakram(145, 'radial-gradient(circle at 50% 40%,#fffbee,#efe3c6 70%,#cfbf99)') +
    svg(
      busur(134, sudutSkala(160), sudutSkala(200), { tebal: 12, warna: '#d62c1a' }) +
        garisSkala({ r: 140, warna: ['#1b1a18', '#1b1a18', '#1b1a18'] }) +
        labelSkala({ r: 104, ukuran: 18, warna: '#1b1a18', huruf: huruf('slab'), F }) +
        [-60, -30, 0, 30, 60].map((a) => garisKecil(a, a % 60 === 0 ? 4 : 2)).join('') +
        `<g transform="translate(0 92)">${busur(31, -60, -44, { tebal: 6, warna: '#d62c1a' })}</g>`,
    ) +
    teksDi(45, -72, 15, 'E', `${huruf('slab')}color:#d62c1a;`, 170, 262) +
    teksDi(45, 72, 15, 'F', `${huruf('slab')}color:#1b1a18;`, 170, 262) +
    tengah(104, teks('g-unit', 19, 'km/j', `${huruf('slab')}color:#4a443a;text-shadow:none;`)) +
    jarum({
      panjang: 30,
      ekor: 6,
      tebal: 6,
      latar: 'var(--fc,#1b1a18)',
      putar: 'calc(-60deg + 120deg*var(--f))',
      y: 262,
    }) +
    cakram(5, '#1b1a18', '', 170, 262) +
    jarum({ panjang: 118, ekor: 26, tebal: 13, latar: 'linear-gradient(#ff4a2e,#a8170a)' }) +
    cakram(15, 'radial-gradient(circle at 40% 35%,#5a5f68,#101215)', 'box-shadow:0 2em 6em rgb(0 0 0/.5);') +
    cakram(
      145,
      'linear-gradient(168deg,rgb(255 255 255/.4),rgb(255 255 255/.05) 38%,transparent 39%)',
      'clip-path:ellipse(86% 56% at 50% 4%);',
    ),

  // The four bolts sit at radius 146 with a size of 5.5, so they reach from 140.5 to 151.5 and fit
  // on the olive rim between the discs of 137 and 155. Changing either disc means checking that
  // fit again. Fuel is given as a percentage in the g-fn element.
  offroad: (F: number) =>
    cakram(168, 'repeating-conic-gradient(#ffcc00 0 6deg,#17150f 0 12deg)') +
    cakram(155, 'linear-gradient(150deg,#8a8f58,#50552f 45%,#6f7444 70%,#3a3e22)', 'box-shadow:0 0 0 2em #17150f;') +
    cakram(137, 'radial-gradient(circle at 50% 36%,#33342c,#15160f 75%)', 'box-shadow:0 0 0 2em #17150f;') +
    [45, 135, 225, 315].map(baut).join('') +
    svg(
      busur(129, sudutSkala(160), sudutSkala(200), { tebal: 9, warna: '#ff5a1f' }) +
        garisSkala({ r: 133, warna: ['#ffcc00', '#c9b45a', '#8a7d3a'], panjang: [18, 12, 7] }) +
        labelSkala({ r: 98, ukuran: 18, warna: '#ffcc00', huruf: huruf('ops'), F }),
    ) +
    tengah(104, teks('g-unit', 18, 'KM/J', `${huruf('ops')}color:#e9e2c4;`)) +
    tengah(
      214,
      `<span class="g-jer"></span>${teks('g-fn', 25, '100%', `${huruf('ops')}color:var(--ft,#fff);`)}`,
      'gap:7em;',
    ) +
    tengah(252, teks('g-lbl', 14, 'BENSIN', `${huruf('ops')}color:#c9b45a;`)) +
    jarum({ panjang: 108, ekor: 22, tebal: 14, latar: 'linear-gradient(#ffa060,#e04a10)' }) +
    cakram(14, 'radial-gradient(circle at 40% 35%,#ffe67a,#d9a400)', 'box-shadow:0 0 0 3em #17150f;'),

  // Thirty lamps share the sweep of 270 degrees, 9 degrees each. The half step centres every lamp
  // in its share, so the first stands at -130.5 and the last at 130.5. The first 18 get one class,
  // the next 6 another and the last 6 a third; at 120 of 200 km/h exactly the first group is lit.
  led: (F: number) =>
    cakram(168, 'radial-gradient(circle,#141a20,#05080b 74%)', 'box-shadow:inset 0 0 0 3em #2a333c;') +
    Array.from({ length: 30 }, (_, i) =>
      lampu(-135 + (270 * (i + 0.5)) / 30, 158, i < 18 ? 'hj' : i < 24 ? 'kn' : 'mr'),
    ).join('') +
    svg(
      labelSkala({
        r: 118,
        ukuran: 21,
        warna: '#6f7a86',
        huruf: huruf('mono'),
        F,
        nilai: [40, 80, 120, 160],
      }),
    ) +
    tengah(124, grupD7(46, 82), '--d7-on:#5ff5e0;--d7-off:rgb(95 245 224/.07);') +
    tengah(214, teks('g-unit', 24, 'KM/J', `${huruf('mono')}color:#5ff5e0;text-shadow:0 0 .4em #5ff5e0;`)) +
    tengah(
      256,
      `${teks('g-lbl', 22, 'E', `${huruf('mono')}color:#6f7a86;`)}${blok(8, '--bw:10em;--bh:20em;--on:#2bff6a;')}${teks('g-lbl', 22, 'F', `${huruf('mono')}color:#6f7a86;`)}`,
      'gap:6em;',
    ),

  // The marker and the edge of the ring follow the same formula, starting at lower left and
  // covering 270 degrees, so they move together: at --v 0.5 the marker is turned by 0 and stands
  // at the top. Fuel appears twice, as an arc filled by --f and as a percentage.
  holo: (F: number) =>
    cakram(
      166,
      'radial-gradient(circle,rgb(6 52 66/.74),rgb(4 34 48/.82) 62%,rgb(20 120 140/.62))',
      'box-shadow:0 0 14em rgb(62 232 255/.5),inset 0 0 20em rgb(62 232 255/.4);',
    ) +
    svg(
      busur(164, -178, 178, { tebal: 2.5, warna: '#3ee8ff' }) +
        `<circle cx="170" cy="170" r="112" fill="none" stroke="#3ee8ff" stroke-opacity=".55" stroke-width="1.6" stroke-dasharray="4 7"/>` +
        garisSkala({
          r: 158,
          warna: ['#3ee8ff', '#3ee8ff', 'rgb(62 232 255/.6)'],
          panjang: [14, 9, 5],
          tebal: [3, 2, 1.6],
        }) +
        labelSkala({
          r: 96,
          ukuran: 17,
          warna: '#9ff4ff',
          huruf: huruf('orbit', 'font-weight:700'),
          F,
          nilai: TIAP_40,
        }) +
        busur(104, ...BUSUR_BAWAH, { tebal: 8, warna: 'rgb(62 232 255/.2)' }) +
        busur(104, ...BUSUR_BAWAH, { tebal: 8, warna: 'var(--fc,#3ee8ff)', isi: '--f' }),
    ) +
    cincin(
      140,
      122,
      'conic-gradient(from 225deg,transparent calc(270deg*var(--v)),rgb(62 232 255/.16) 0 270deg,transparent 0),conic-gradient(from 225deg,#fff,#3ee8ff 270deg,transparent 0)',
    ) +
    `<span class="g-penanda" style="rotate:calc(-135deg + 270deg*var(--v))"></span>` +
    tengah(128, teks('g-n', 66, '0', `${huruf('orbit', 'font-weight:900;')}text-shadow:0 0 .2em #3ee8ff;`)) +
    tengah(201, teks('g-unit', 17, 'KM/J', `${huruf('orbit', 'font-weight:700;')}color:#3ee8ff;`)) +
    tengah(
      290,
      `${teks('g-lbl', 15, 'BBM', `${huruf('orbit')}color:#9ff4ff;`)}${teks('g-fn', 17, '100%', `${huruf('orbit', 'font-weight:700;')}color:var(--fc,#fff);`)}`,
      'gap:6em;',
    ),

  // The red sweep behind the ticks stretches with speed: its gradient runs from faint at the start
  // to strongest at 270 degrees times --v and then stops, so the bright edge keeps up with the
  // reading. The speed is also written as a number in the box below the middle.
  karbon: (F: number) =>
    cakram(
      168,
      'conic-gradient(#d9dee4,#656c75 14%,#c3c9d0 30%,#4b5159 47%,#d9dee4 62%,#656c75 78%,#c3c9d0 90%,#d9dee4)',
    ) +
    cakram(157, '#e01e1e', 'box-shadow:0 0 6em rgb(0 0 0/.7);') +
    cakram(
      151,
      'radial-gradient(circle,transparent 40%,rgb(0 0 0/.6)),repeating-linear-gradient(45deg,#25282d 0 4em,#15171a 0 8em),#15171a',
    ) +
    cakram(
      124,
      'conic-gradient(from 225deg,rgb(224 30 30/.12),rgb(224 30 30/.62) calc(270deg*var(--v)),transparent 0)',
    ) +
    svg(
      busur(140, sudutSkala(160), sudutSkala(200), { tebal: 12, warna: '#e01e1e' }) +
        garisSkala({ r: 146, warna: ['#fff', '#ffd23f', 'rgb(255 255 255/.4)'] }) +
        labelSkala({
          r: 108,
          ukuran: 20,
          warna: '#fff',
          huruf: huruf('chakra', 'font-weight:700;font-style:italic'),
          F,
        }),
    ) +
    jarum({ panjang: 124, ekor: 24, tebal: 13, latar: 'linear-gradient(90deg,#ff5a5a 50%,#9c0d0d 50%)' }) +
    cakram(15, '#17191d', 'box-shadow:0 0 0 4em #e01e1e;') +
    tengah(
      196,
      `<span class="g-kotak">${teks('g-n', 32, '0', huruf('chakra', 'font-weight:700;font-style:italic;'))}</span>${teks('g-unit', 14, 'KM/J', `${huruf('chakra')}color:#ffd23f;`)}`,
      'gap:4em;padding-left:14em;',
    ) +
    tengah(
      264,
      `${teks('g-lbl', 15, 'BBM', `${huruf('chakra')}color:#fff;`)}<span class="g-bar"><i></i></span>`,
      'gap:6em;',
    ),
} satisfies Record<string, (F: number) => string>;

/** A tick of the chrome design's fuel dial, whose middle lies 92 units below the gauge's. */
const garisKecil = (sudut: number, tebal: number) =>
  `<path d="M170 228v8" stroke="#1b1a18" stroke-width="${tebal}" transform="rotate(${sudut} 170 262)"/>`;

/**
 * Takes degrees clockwise from the top, hence sine for x and minus cosine for y, which grows
 * downwards. For 45 degrees the offset is about 103.2 both ways, so the bolt lands near 273.2,
 * 66.8, at the upper right.
 */
function baut(sudut: number) {
  const a = (sudut * Math.PI) / 180;
  const latar = 'linear-gradient(40deg,transparent 44%,#2b2d20 44% 56%,transparent 56%),#c3c6a0';
  const bayang = 'box-shadow:0 1em 2em rgb(0 0 0/.7);';
  return cakram(5.5, latar, bayang, 170 + 146 * Math.sin(a), 170 - 146 * Math.cos(a));
}

/**
 * The table is checked with satisfies instead of being typed as a Record, so its keys stay literal
 * and this is a union of the design names rather than plain string.
 */
export type DesainGauge = keyof typeof GAMBAR;

/** The markup of a speed gauge whose scale reaches `F` km/h; empty for a design that has no gauge. */
export function buatGaugeLaju(desain: string, F = 200): string {
  // Only own keys count: a name such as 'constructor' exists on every plain object and would
  // otherwise be called as if it were a design.
  if (!Object.hasOwn(GAMBAR, desain)) return '';
  return `<div class="g g-${desain}">${GAMBAR[desain as DesainGauge](F)}</div>`;
}

/** The live parts of a gauge, and what was last written into them. */
export interface BagianGauge {
  /**
   * The root that carries --v, --f and the class for low fuel.
   */
  g: HTMLElement;
  d7: HTMLElement[];
  n: HTMLElement | null;
  fn: HTMLElement | null;
  led: HTMLElement[];
  blok: HTMLElement[];
  /**
   * Holds rounded values, not raw readings: thousandths for v and f, counts for led and blok. It
   * starts empty, so the first update writes everything.
   */
  last: { v?: number; f?: number; n?: number; fn?: number; rendah?: boolean; led?: number; blok?: number };
}

/**
 * Looks the parts up once, so it has to run again when the gauge's markup is replaced. Without a
 * gauge it returns null, which perbaruiGaugeLaju accepts. Parts a design lacks become null or an
 * empty list.
 */
export function ambilBagianGauge(el: Element): BagianGauge | null {
  const g = el.querySelector<HTMLElement>('.g');
  if (!g) return null;
  const semua = (pilih: string) => [...g.querySelectorAll<HTMLElement>(pilih)];
  return {
    g,
    d7: semua('.g-d7 .d7'),
    n: g.querySelector<HTMLElement>('.g-n'),
    fn: g.querySelector<HTMLElement>('.g-fn'),
    led: semua('.g-lampu'),
    blok: semua('.g-blok i'),
    last: {},
  };
}

/**
 * Sets each element on or off by its index, so the same call serves for rising and falling counts.
 */
function nyalakan(daftar: readonly HTMLElement[], banyak: number) {
  for (let i = 0; i < daftar.length; i++) daftar[i].classList.toggle('on', i < banyak);
}

/** Shows speed and fuel on a gauge; it touches only what changed. */
export function perbaruiGaugeLaju(gauge: BagianGauge | null, laju: number, bensin: number, puncak = 200) {
  if (!gauge) return;
  const { g, last } = gauge;
  // Held between 0 and 1, so a speed above the peak leaves the hand at the end of the scale: 250
  // of 200 gives 1.
  const v = Math.min(1, Math.max(0, laju / puncak));
  const f = Math.min(1, Math.max(0, bensin / 100));

  // Compared in steps of a thousandth, so tiny changes do not touch the style: 83 of 200 is 415
  // and is written as 0.415.
  const vBulat = Math.round(v * 1000);
  if (vBulat !== last.v) {
    last.v = vBulat;
    g.style.setProperty('--v', (vBulat / 1000).toFixed(3));
  }
  const fBulat = Math.round(f * 1000);
  if (fBulat !== last.f) {
    last.f = fBulat;
    g.style.setProperty('--f', (fBulat / 1000).toFixed(3));
  }
  // Taken from the speed itself and not from v, so the number goes on rising after the hand has
  // reached its end.
  const n = Math.round(laju);
  if (n !== last.n) {
    last.n = n;
    if (gauge.d7.length) tulisD7(gauge.d7, n);
    if (gauge.n) gauge.n.textContent = String(n);
  }
  // Rounded up, so that 0.3 still reads 1% and 0% appears only once the tank is empty.
  const persen = Math.ceil(bensin);
  if (persen !== last.fn) {
    last.fn = persen;
    if (gauge.fn) gauge.fn.textContent = `${persen}%`;
  }
  // Judged by the exact value: at 19.6 the text still says 20%, yet the gauge already counts as
  // low.
  const rendah = bensin < 20;
  if (rendah !== last.rendah) {
    last.rendah = rendah;
    g.classList.toggle('rendah', rendah);
  }
  // Rounded to the nearest lamp: with 30 lamps, 83 of 200 gives 12.45 and lights 12. A design
  // without lamps gets 0 and an empty loop.
  const led = Math.round(v * gauge.led.length);
  if (led !== last.led) {
    last.led = led;
    nyalakan(gauge.led, led);
  }
  // Rounded up like the percentage: of ten blocks 41% lights five, and the last one goes out only
  // when nothing is left.
  const isi = Math.ceil(f * gauge.blok.length);
  if (isi !== last.blok) {
    last.blok = isi;
    nyalakan(gauge.blok, isi);
  }
}
