// The two special moves: their figures, which face their team's direction, and what they bring along.
import { gradasi, gradasiBulat, kabur } from '../../../cat';
import { bulat, diDalam, gores, kilau, pulas, segi, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { b, taruh } from '../../../lapis';
import { bola, cermin, gelap, KUNING, lukisan, noktah, PUTIH, pejal, petak, sebar, tongkat } from '../gaya';

/**
 * Keep these and the next palette as six-digit hex: pejal, bola, tongkat and gelap mix colours by
 * reading the digit pairs at fixed places. A short form such as #fff would give ff, f and nothing,
 * and the empty last pair turns into NaN. Short forms are used here only where a colour goes
 * straight to pulas, gores or noktah.
 */
const [GIOK, MINT, NILA, KULIT, RAMBUT] = ['#17A673', '#7CFFC4', '#2A3360', '#EDB584', '#241A33'];
/**
 * LAHAR also gets two alpha digits appended in iblis, where LAHAR followed by 00 fades the glow in
 * the chest to nothing, so it has to stay at six digits too.
 */
const [BASAL, LAHAR, PIJAR, TANDUK] = ['#55303F', '#FF6A1A', '#FFD84A', '#F3DDB0'];

/** A crescent that bulges to the right; `tebal` is its thickness as a share of its radius. */
export const sabit = (r: number, tebal: number) =>
  `M${b(-0.5 * r)} ${b(-r)}Q${b(1.3 * r)} 0 ${b(-0.5 * r)} ${b(r)}Q${b((1.3 - 2 * tebal) * r)} 0 ${b(-0.5 * r)} ${b(-r)}Z`;

/** A flame that stands on the origin; its tip leans by -1 to 1. */
export function lidahApi(h: number, condong: number) {
  // The path is drawn 100 units tall, from its foot at 0 0 to its tip at -100. Only the tip and
  // the control point before it move with the lean, so the foot stays put: a lean of 1 puts the
  // tip at x 20, a lean of -1 at x -20.
  const d = `M0 0C-34 0-38-34-18-56C-16-46-10-44-8-46C-12-68 ${b(12 * condong)}-80 ${b(20 * condong)}-100C22-72 36-52 32-26C30-8 16 0 0 0Z`;
  // The bright core is the same path at 0.56 of the size. Both paths start at the origin, so the
  // core keeps the same foot and its tip ends at 56.
  const inti = taruh(pulas(d, gradasi(0, '#FFB02A', '#FFF2A0')), { skala: 0.56 });
  // Dividing by the design height turns h into a scale: 250 gives 2.5, and a full lean then shifts
  // the tip by 50 instead of 20.
  return taruh(pulas(d, gradasi(0, '#E0281A', LAHAR, '#FF9A1F')) + inti, { skala: b(h / 100) });
}

/**
 * Three strokes along one path, from wide to narrow: a blurred glow of 2.6 times the width, the
 * colour itself, and a core of 0.4 times. A width of 12 gives 31.2, 12 and 4.8. The glow must come
 * first, or it would cover the sharp lines.
 */
const nyala = (d: string, warna: string, inti: string, tebal: number) =>
  taruh(gores(d, warna, 2.6 * tebal, 0.9), { saring: kabur(tebal, 1) }) +
  gores(d, warna, tebal) +
  gores(d, inti, b(0.4 * tebal));

/**
 * The outer curve of sabit doesn't depend on its thickness, so the three crescents share that edge
 * and differ only on the hollow side. For a radius of 150 they are 51, 36 and 15 thick at the
 * middle, which leaves the white along the cutting edge and the glow trailing behind it.
 */
const tebasan = (r: number) =>
  taruh(pulas(sabit(r, 0.34), '#2BE6A0'), { saring: kabur(b(r / 14), 0.8) }) +
  pulas(sabit(r, 0.24), MINT) +
  pulas(sabit(r, 0.1), '#fff');

/**
 * The head is drawn at its place in the 800 by 800 figure, not about the origin. pendekar uses it
 * as it is, while potret shrinks and shifts it, so moving the head here also moves it within the
 * portrait's frame.
 */
function kepalaPendekar() {
  // `lebar` is half the width of the eye. The iris, pupil and glint keep fixed offsets from x, so
  // a narrower eye still has an iris of the same size.
  const mata = (x: number, lebar: number) =>
    pulas(`M${x - lebar} 214Q${x} 212 ${x + lebar} 226Q${x + 4} 252 ${x - lebar + 4} 240Z`, '#fff') +
    noktah(x + 5, 230, 12, '#0E7A56') +
    noktah(x + 6, 230, 6.5, RAMBUT) +
    noktah(x + 1, 225, 3.6, '#fff') +
    gores(`M${x - lebar - 2} 213Q${x} 210 ${x + lebar + 2} 226`, RAMBUT, 5);
  // The order runs from back to front: scarf ends, hair, face, ear, headband, then the features.
  // The second eye is a narrower one at 416 that gets mirrored to 916 - 416 = 500, and its iris
  // offset flips with it, so both irises sit towards the nose.
  return (
    pejal('M340 150C280 110 230 130 150 96C176 140 226 176 330 178Z', '#E8333F', 8) +
    pejal('M338 168C280 176 236 200 170 186C206 224 280 226 340 190Z', '#C42238', 8) +
    pejal('M330 230L280 206L318 170L286 118L346 116L346 56L398 92L440 40L462 96L526 78L512 130L540 190Z', RAMBUT, 12) +
    pejal('M334 180C334 110 534 104 536 190C540 260 506 318 446 320C380 320 334 270 334 180Z', KULIT, 18) +
    bola(338, 232, 20, KULIT, 25) +
    pejal(
      'M324 150C380 112 490 110 540 146L542 186C480 160 390 162 328 194Z',
      '#E8333F',
      8,
      gores('M326 172C386 138 486 136 542 166', KUNING, 5),
    ) +
    bola(460, 146, 17, KUNING) +
    kilau(460, 146, 11) +
    mata(416, 25) +
    taruh(mata(416, 19), { x: 916, cermin: true }) +
    pulas('M382 190L448 208L444 218L380 204ZM474 210L528 190L528 203L478 219Z', RAMBUT) +
    gores('M466 244q12 14-2 18', gelap(KULIT, 0.35), 5) +
    pulas('M420 278Q458 284 492 272Q486 304 456 304Q430 302 420 278Z', '#6A1428') +
    pulas('M425 280Q458 286 488 275L485 285Q458 294 430 288Z', '#fff')
  );
}

/** In a low lunge, the blade swung out before him. */
const pendekar = () =>
  ulang(3, (i) =>
    taruh(tebasan(150 - 30 * i), { x: [700, 120, 190][i], y: [600, 540, 170][i], putar: [20, 170, 215][i] }),
  ) +
  pejal(
    'M380 320C290 300 190 330 60 268C90 340 130 360 110 420C180 396 200 420 190 470C260 420 330 420 390 400Z',
    '#0F7F5C',
    16,
  ) +
  pejal('M340 500C300 570 230 630 150 690L200 748C300 700 390 640 430 540Z', NILA, 16) +
  pejal(
    'M150 680L208 742C190 770 176 784 190 792H96C88 760 112 712 150 680Z',
    '#7A4A26',
    9,
    gores('M136 698l56 56M120 720l54 48', KUNING, 6),
  ) +
  pejal(
    'M400 500C480 490 580 530 600 590C606 640 590 690 580 730H508C506 690 516 650 506 620C470 610 420 606 380 580Z',
    NILA,
    16,
  ) +
  pejal('M504 718H584C590 746 650 756 656 792H500Z', '#7A4A26', 9, gores('M502 734h86M502 754h110', KUNING, 6)) +
  tongkat('M366 366Q290 384 268 450', GIOK, 58) +
  tongkat('M268 450L280 470', KUNING, 50) +
  bola(292, 492, 33, KULIT) +
  pejal(
    'M352 326C400 300 470 304 504 340C510 410 486 470 474 520L330 524C330 450 322 380 352 326Z',
    GIOK,
    20,
    pulas('M404 310L478 312L440 420Z', KULIT) + gores('M398 308L440 424L484 310M440 424L420 520', KUNING, 11),
  ) +
  pejal(
    'M326 498L480 492L504 590L420 626L312 584Z',
    '#8A3B1E',
    12,
    ulang(15, (i) => kilau(330 + 40 * (i % 5) + 12 * Math.floor(i / 5), 536 + 30 * Math.floor(i / 5), 13, '#F6C667')),
  ) +
  pejal('M322 482Q400 500 482 476L486 512Q400 534 320 516Z', '#E8333F', 7) +
  bola(420, 506, 19, KUNING) +
  kepalaPendekar() +
  nyala('M640 392Q700 250 742 70', '#2BE6A0', '#fff', 12) +
  pejal('M620 384Q676 240 748 40Q738 250 660 398Z', '#E4FFF5', 5, gores('M640 390Q706 240 746 52', MINT, 5)) +
  tongkat('M640 396L612 470', '#7A2A2A', 22) +
  tongkat('M602 378Q640 404 684 404', KUNING, 17) +
  tongkat('M480 364Q540 430 592 430', GIOK, 58) +
  tongkat('M584 430H596', KUNING, 52) +
  bola(628, 430, 33, KULIT) +
  gores('M636 410l20 8M630 428l26 9M624 445l20 7', gelap(KULIT, 0.3), 4) +
  kilau(738, 84, 44);

/**
 * A wide orange stroke with a thin yellow one along its middle. Where the result is passed to
 * pejal as its pattern, it is cut to that shape, so such cracks may run up to or over an edge.
 */
const retakan = (d: string) => gores(d, LAHAR, 11, 0.9) + gores(d, PIJAR, 4);

/** An open claw that reaches to the right from the origin. */
const cakar = () =>
  ulang(4, (i) => {
    // One finger with its crack and its claw, lying along the x axis and pointing right. The loop
    // turns this same drawing about the origin for each of the four.
    const jari =
      tongkat('M50 0Q100-14 128 0', BASAL, 36) +
      retakan('M92-18v22') +
      pejal('M126-18Q166-12 176 22Q150 12 122 16Z', TANDUK, 5);
    // The list needs one angle for each turn of the loop. Positive angles turn downwards on the
    // screen, so the last finger, at 62 degrees and 0.82 of the size, becomes the thumb. The palm
    // is drawn afterwards and reaches x 84, which hides the finger roots at x 50.
    return taruh(jari, { putar: [-44, -14, 16, 62][i], skala: i === 3 ? 0.82 : 1 });
  }) +
  pejal(
    'M-40-44C10-66 76-62 84 0C80 56 10 64-40 44Z',
    BASAL,
    14,
    retakan('M-40-10L4-4L26-34M4-4L30 22L66 14M30 22L20 54'),
  );

/**
 * Like the other head, this one sits at its place in the full figure and is reused by potret with
 * a shift of its own.
 */
function kepalaIblis() {
  // The eye is drawn about the origin and then moved, so mirroring it doesn't change its centre. A
  // negative `arah` flips it, which makes both brows slope down towards the nose.
  const mata = (x: number, arah: number) =>
    taruh(
      nyala('M-22-8L24 8', LAHAR, PIJAR, 8) +
        pulas('M-34-22L34 4Q14 30-16 20Q-34 8-34-22Z', PIJAR) +
        pulas(bulat(2, 6, 5, 12), '#5A0A0A') +
        gores('M-42-30L38 2', '#1E0E1A', 13),
      { x, y: 232, cermin: arah < 0 },
    );
  // One horn is built and used twice. The copy is mirrored with x 884, so its axis is x 442 and
  // the base corner at 340 lands on 544.
  const tanduk = pejal(
    'M340 190C270 180 236 110 268 36C282 96 330 112 384 128Z',
    TANDUK,
    10,
    gores('M268 126l36-24M292 166l40-44', '#B8905A', 5),
  );
  // The flames and horns come before the face, which covers their roots. The seven flames fan out
  // around i = 3: heights go from 122 up to 170 and back, turns from -45 to 45 degrees and leans
  // from -1 to 1.
  return (
    ulang(7, (i) =>
      taruh(lidahApi(170 - 16 * Math.abs(i - 3), i / 3 - 1), { x: 340 + 34 * i, y: 196, putar: 15 * (i - 3) }),
    ) +
    tanduk +
    taruh(tanduk, { x: 884, cermin: true }) +
    pejal(
      'M324 200C330 116 550 112 562 200C580 290 540 372 446 376C350 372 308 290 324 200Z',
      '#B82A26',
      22,
      retakan('M440 130l-10 34l20 20M330 286l26 6'),
    ) +
    mata(396, 1) +
    mata(502, -1) +
    bola(452, 264, 24, '#9A1E22', 15) +
    pulas('M366 290Q450 312 536 286Q528 358 450 360Q376 358 366 290Z', gradasi(0, '#3A060C', LAHAR, PIJAR)) +
    pulas('M378 294l14 34l14-30l14 20l14-17l16 18l16-18l14 16l14-20l16 30l14-37Q450 312 378 294Z', PUTIH) +
    pejal('M372 344Q352 310 362 276Q380 304 400 350Z', TANDUK, 4) +
    pejal('M528 342Q548 308 540 272Q520 302 500 350Z', TANDUK, 4)
  );
}

/** A giant of cooled lava who wades in its pool; drawn facing right. */
const iblis = () =>
  ulang(9, (i) =>
    taruh(lidahApi(250 + 230 * Math.sin((Math.PI * (i + 0.5)) / 9), 2 * sebar(i, 1) - 1), {
      x: 150 + 60 * i,
      y: 750,
      pekat: 0.9,
    }),
  ) +
  pejal(
    'M290 560C240 620 226 700 216 770H356L400 620ZM430 620L470 770H612C596 690 570 610 510 560Z',
    BASAL,
    18,
    retakan('M230 690l50-10l30 30l50-14M470 690l50 14l24-34l46 6'),
  ) +
  tongkat('M270 380Q150 410 150 520', BASAL, 104) +
  retakan('M116 450l44 10l30-24') +
  pejal(
    'M92 530C90 490 210 486 216 540C222 620 96 630 92 530Z',
    BASAL,
    16,
    retakan('M124 560v44M156 566v46M186 560v40'),
  ) +
  pejal(
    'M236 350C300 280 520 280 584 360C590 460 530 540 512 610H296C270 530 220 450 236 350Z',
    BASAL,
    28,
    pulas(bulat(420, 470, 110), gradasiBulat(0.5, 0.5, 0.5, LAHAR, `${LAHAR}00`)) +
      retakan(
        'M420 470L350 430L300 446L256 410M420 470L490 424L570 440M420 470L400 540L330 566M400 540L480 570M350 430L346 380',
      ) +
      pulas(
        segi(
          Array.from({ length: 10 }, (_, i) => kutub(36 * i, i % 2 ? 20 : 44)).map(
            ([x, y]) => [420 + x, 470 + y] as const,
          ),
        ),
        PIJAR,
      ),
  ) +
  pejal(
    'M286 584Q404 616 522 584L530 640L476 630L452 690L404 650L350 690L334 634L278 644Z',
    '#26141F',
    9,
    gores('M286 594Q404 626 522 594', KUNING, 12),
  ) +
  pejal('M196 372L176 286L232 318L240 250L286 306C330 330 320 400 270 416C230 420 204 402 196 372Z', '#3A2030', 12) +
  tongkat('M560 390Q590 470 630 470', BASAL, 96) +
  kepalaIblis() +
  taruh(cakar(), { x: 640, y: 468, skala: 0.88, putar: -8 }) +
  pejal(
    'M110 768C130 730 220 748 280 738C360 724 440 750 520 736C600 726 690 740 704 770C660 800 160 802 110 768Z',
    LAHAR,
    10,
    gores('M170 766q60-12 120 0M380 772q70-14 140-4M580 764q40-6 70 4', PIJAR, 7),
  );

/**
 * The disc of radius 148 shows as a ring of 10 around the inner disc of 138. Everything else is
 * cut to that inner disc, so horns and scarf ends can't run over the ring. With a scale of 0.82
 * and a shift of -208, x 437 of a head lands at about 150, the middle of the frame. `y` is given
 * per head because the two differ in height.
 */
const potret = (kepala: string, y: number, warna: string, bahu: string) =>
  lukisan(
    300,
    300,
    noktah(150, 150, 148, warna),
    diDalam(
      bulat(150, 150, 138),
      pulas(bulat(150, 150, 138), gradasiBulat(0.5, 0.4, 0.6, gelap(warna, 0.3), '#120C1C')) +
        bola(146, 316, 110, bahu, 84) +
        taruh(kepala, { x: -208, y, skala: 0.82 }),
    ),
  );

/** A shell of light on black; its ground line lies at 0.82 of its height. */
function kubah(warna: string, inti: string, hias: string) {
  // The first arc goes over the top, up to y 426 - 360 = 66; the second returns along the near
  // half of the ground ellipse, down to y 482. The ground line is thus 426 of 520, or 0.82.
  const kulit = 'M40 426A360 360 0 0 1 760 426A360 56 0 0 1 40 426Z';
  // Half ellipses with radii of 100, 200 and 300 but one height of 360. They all meet at the top
  // of the shell and read as ribs of a round dome.
  const rusuk = ulang(3, (i) =>
    gores(`M${400 - 100 * (i + 1)} 426A${100 * (i + 1)} 360 0 0 1 ${400 + 100 * (i + 1)} 426`, warna, 2, 0.35),
  );
  // The decoration is cut to the shell, while the glowing rim is drawn after it and not cut, so
  // its light can spill outwards. The last stroke adds the far half of the ground ellipse, which
  // the shell's own path leaves out.
  return lukisan(
    800,
    520,
    petak(0, 0, 800, 520, '#000'),
    pulas(kulit, gradasiBulat(0.5, 0.86, 0.72, ['#000', 0.3], [warna, 1]), 0.6),
    rusuk,
    diDalam(kulit, hias),
    nyala(kulit, warna, inti, 6),
    gores('M40 426A360 56 0 0 1 760 426', warna, 3, 0.6),
  );
}

/**
 * Spreads n pictures over the upper half of the dome, about the middle of its ground line at 400
 * 426. kubah cuts off whatever sticks out.
 */
const diKubah = (n: number, gambar: (i: number) => string) =>
  ulang(n, (i) => {
    // Angles from pi to 2 pi have a negative sine, which is upwards on the screen. The half step
    // keeps the outer pictures off the ground line: 12 pictures run from 187.5 to 352.5 degrees.
    const sudut = Math.PI * (1 + (i + 0.5) / n);
    // For sebar values from 0 to 1 the distance lies between 210 and 330, inside the shell's
    // radius of 360.
    const r = 210 + 120 * sebar(i, 2);
    // Turning by the same angle points the picture's right side away from the centre, so the
    // crescents bulge outwards.
    return taruh(gambar(i), {
      x: 400 + r * Math.cos(sudut),
      y: 426 + r * Math.sin(sudut),
      putar: (sudut * 180) / Math.PI,
    });
  });

/** Glass struck in the middle: rays, and rings of short breaks between them. */
function retakLayar() {
  // Gives the crossing of a ray and a ring as "x y". Lines and shards ask for the same crossings
  // separately, so sebar has to answer the same pair with the same value, or their edges would
  // come apart.
  const titik = (sinar: number, cincin: number) => {
    // Ray 17 is ray 0 again, which closes the rings and lets the shards count past the last ray.
    const i = sinar % 17;
    // For sebar values from 0 to 1, the shifts add at most 14.8 + 5 degrees to a ray, less than
    // the step of 21.2, so neighbouring rays can't cross. Radii grow by 1.75 per ring and vary
    // from 0.75 to 1.25; as 1.75 * 0.75 = 1.31 exceeds 1.25, each ring stays outside the one
    // before. Larger factors would tangle the web.
    const [x, y] = kutub(
      (360 * (i + 0.7 * sebar(i, 1))) / 17 + 5 * sebar(i, cincin + 3),
      9 * 1.75 ** cincin * (0.75 + 0.5 * sebar(i, cincin + 20)),
    );
    return `${b(450 + x)} ${b(450 + y)}`;
  };
  // Each ray runs from the middle through nine crossings; ring 8 lies at least 594 out, beyond the
  // 450 to the picture's sides. The ring pieces start with their own M, so a skipped one leaves a
  // gap. The threshold climbs from 0 at ring 0 to 0.72 at ring 6, which makes the outer rings
  // sparser.
  const d = ulang(
    17,
    (i) =>
      `M450 450${ulang(9, (c) => `L${titik(i, c)}`)}${ulang(7, (c) => (sebar(i, c + 40) > 0.12 * c ? `M${titik(i, c)}L${titik(i + 1, c)}` : ''))}`,
  );
  // The ray repeats after 17 shards and the ring after 5, so a pair would only return after 85.
  // With 40 shards no cell is filled twice.
  const keping = ulang(40, (i) => {
    // Rings 2 to 6, with the outer corners on the next ring, so the tiny cells in the middle stay
    // empty.
    const c = 2 + (i % 5);
    // The opacity uses i itself rather than the wrapped ray, so shards on one ray may differ in
    // strength.
    return pulas(
      `M${titik(i, c)}L${titik(i + 1, c)}L${titik(i + 1, c + 1)}L${titik(i, c + 1)}Z`,
      '#BFE0FF',
      b(0.2 * sebar(i, 7)),
    );
  });
  // The shards lie under the cracks, which cover their edges. The wide faint stroke must precede
  // the thin white one to act as its halo.
  return lukisan(
    900,
    900,
    petak(0, 0, 900, 900, '#000'),
    keping,
    gores(d, '#8FB8FF', 4, 0.3),
    gores(d, '#fff', 1.4),
    kilau(450, 450, 60),
  );
}

/**
 * All these pictures are built once, when the module loads. iblis and its portrait are drawn
 * facing right and mirrored here; the domes and the broken glass are not. In 'efek-tangan' the
 * flames are turned by -90 degrees, so their tips trail to the left while the claw reaches right.
 */
export const WILAYAH = {
  'maju-jurus': lukisan(800, 800, pendekar()),
  'mundur-jurus': cermin(lukisan(800, 800, iblis())),
  'maju-potret': potret(kepalaPendekar(), -14, MINT, GIOK),
  'mundur-potret': cermin(potret(kepalaIblis(), -36, LAHAR, BASAL)),
  'kubah-maju': kubah(
    '#2BE6A0',
    '#E6FFF6',
    diKubah(22, (i) => pulas(sabit(20 + 26 * sebar(i, 3), 0.2), MINT, 0.6)),
  ),
  'kubah-mundur': kubah(
    '#F0480F',
    PIJAR,
    diKubah(12, () => gores('M-50 0l30 14l24-24l34 16l40-10', LAHAR, 3, 0.7)) +
      ulang(15, (i) =>
        taruh(lidahApi(70 + 70 * sebar(i, 4), 2 * sebar(i, 5) - 1), { x: 64 + 48 * i, y: 476, pekat: 0.5 }),
      ),
  ),
  'retak-layar': retakLayar(),
  'efek-tebas': lukisan(
    200,
    220,
    taruh(tebasan(92), { x: 120, y: 110 }),
    taruh(tebasan(56), { x: 70, y: 110, pekat: 0.6 }),
  ),
  'efek-tangan': lukisan(
    300,
    300,
    ulang(3, (i) => taruh(lidahApi(100, 1 - i), { x: 104, y: 120 + 30 * i, putar: -90 })),
    taruh(cakar(), { x: 112, y: 146 }),
  ),
};
