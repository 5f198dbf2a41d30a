// The props of the actions, each round its origin. They take their brushes from the picture that shows them.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { saring } from '../../../cat';
import { taruh, teks } from '../../../lapis';
import { gumpalan } from '../dunia/tumbuhan';
import {
  BAHAN,
  type Bahan,
  bulat,
  GARIS,
  geser,
  gores,
  type Kuas,
  kilau,
  kutub,
  mulus,
  persegi,
  pulas,
  sapuan,
  tabung,
  ulang,
} from '../gaya';
import { mangkokBakso } from '../tokoh/sosok';

/**
 * The meatball and the yarn share this radius, so a change resizes both, but not the patterns and
 * faces, whose paths are written for 54.
 */
export const JARI_BOLA = 54;
export const AWAN: Bahan = ['#FFFFFF', '#FBF7FF', '#C4B8EC'];
const KARDUS: Bahan = ['#F6D49A', '#DBA660', '#A66E38'];

/** Recasts a drawing in gold, and keeps its dark lines. */
export const sepuhEmas = (isi: string) =>
  taruh(isi, {
    saring: saring(
      '<feColorMatrix type="saturate" values="0"/><feComponentTransfer><feFuncR type="table" tableValues=".2 .32 .88 1 1 1"/>' +
        '<feFuncG type="table" tableValues=".07 .13 .54 .76 .86 .96"/><feFuncB type="table" tableValues=".05 .08 .08 .14 .3 .66"/></feComponentTransfer>',
      0.2,
    ),
  });

/**
 * The keys are the values `pentol` accepts as `raut`. The paths are placed for the round ball and
 * are not squashed with it.
 */
const RAUT_PENTOL = {
  riang:
    pulas(bulat(-17, -3, 6.5, 9) + bulat(17, -3, 6.5, 9), '#2A120E') +
    pulas(bulat(-19, -7, 2.6) + bulat(15, -7, 2.6), '#FFFFFF') +
    pulas('M-11 11H11Q10 27 0 27T-11 11Z', '#7A1626') +
    pulas(bulat(0, 23, 6, 4), '#FF7C8A'),
  penyet: gores('M-26 -10l14 8l-14 8M26 -10l-14 8l14 8M-9 18q9 8 18 0', '#2A120E', 5),
};

/** A meatball with a dab of chilli sauce; one that lands is squashed. */
export function pentol(kuas: Kuas, raut: keyof typeof RAUT_PENTOL = 'riang'): string {
  // Squashing makes the ball 12% wider and 18% lower: 54 becomes about 60 to the side and 44 up
  // and down.
  const [lebar, tinggi] = raut === 'penyet' ? [1.12, 0.82] : [1, 1];
  // Eleven points with a wobble of at most 1.3 keep the ball from looking like a perfect circle.
  // The sine stands in for chance, so the outline is the same at every call.
  const tepi = Array.from({ length: 11 }, (_, i) => kutub((360 * i) / 11, JARI_BOLA + 1.3 * Math.sin(i * 2.6)));
  const saus = pulas('M-16 -58Q30 -66 50 -26Q40 -14 34 -28Q24 -18 16 -34Q-8 -28 -16 -58Z', BAHAN.merah[1]);
  // Besides the outline, only the two upper points of the shine follow `tinggi`. Sauce, specks,
  // cheeks and face keep their places, so a stronger squash would push them towards the edge.
  return (
    kuas.padat(mulus(tepi.map(([x, y]) => [x * lebar, y * tinggi])), BAHAN.bakso, {
      bulat: 16,
      corak: saus + pulas(bulat(-30, 28, 3) + bulat(14, 38, 3.5) + bulat(42, 0, 2.5), BAHAN.bakso[2]),
    }) +
    pulas(bulat(-32, 13, 9, 6) + bulat(32, 13, 9, 6), '#FF7A6A', 0.55) +
    sapuan([-40, -14], [-33, -27 * tinggi], [-19, -38 * tinggi], 8, '#FFFFFF', 0.75) +
    RAUT_PENTOL[raut]
  );
}

/**
 * Three feathers fan out to the right from a root at the origin. `mangkokTerbang` relies on that:
 * it turns the wing about its root and mirrors it for the left side.
 */
const sayap = (kuas: Kuas) =>
  kuas.padat(
    [
      tabung([0, 0, 7], [16, -14, 11], [36, -30, 5]),
      tabung([2, 2, 6], [20, -4, 8], [38, -12, 5]),
      tabung([2, 4, 5], [16, 6, 6], [30, 3, 4]),
    ],
    AWAN,
    { bulat: 5 },
  );

/** A full bowl, 100 wide between its wings, which are raised by `kepak` degrees. */
export const mangkokTerbang = (kuas: Kuas, kepak: number) =>
  [-1, 1]
    .map((sisi) => taruh(sayap(kuas), { x: 40 * sisi, y: 14, cermin: sisi < 0, putar: -kepak * sisi, skala: 0.85 }))
    .join('') + mangkokBakso(kuas);

/** From its grip to its bowl at x 130. */
export const sendokSayur = (kuas: Kuas) =>
  kuas.batang('M0 0Q60 -12 98 -10', BAHAN.baja, 11) +
  kuas.batang('M-14 3L38 -7', BAHAN.merah, 19) +
  kuas.padat(bulat(130, -20, 25, 22), BAHAN.bakso) +
  kuas.padat('M92 -16H168Q166 28 130 28T92 -16Z', BAHAN.baja, {
    bulat: 10,
    corak: sapuan([104, -6], [108, 8], [120, 17], 7, '#FFFFFF'),
  });

/** A bamboo slit drum, 200 long, that hangs from the origin. */
export const kentongan = (kuas: Kuas, pita: Bahan = BAHAN.merah) =>
  kuas.batang('M0 26Q-20 0 0 -2Q20 0 0 26', BAHAN.kayu, 6, 0.7) +
  kuas.padat('M-29 28Q0 16 29 28Q25 110 30 186Q0 198 -30 186Q-25 110 -29 28Z', BAHAN.bambu, {
    bulat: 13,
    corak:
      gores('M-32 48q32 9 64 0', pita[1], 15) +
      gores('M-32 170q32 9 64 0', BAHAN.bambu[2], 7) +
      gores('M-16 68v88', BAHAN.bambu[0], 6),
  }) +
  gores('M3 78v70', GARIS, 14);

/** From its grip to its knob at x 78. */
export const pemukul = (kuas: Kuas) =>
  kuas.batang('M0 0H70', BAHAN.kayu, 13) + kuas.padat(bulat(78, 0, 17, 15), BAHAN.merah, { bulat: 6 });

/** A puff, which looks right however it is turned. */
export const uap = () =>
  pulas(gumpalan(0, 0, 48, 52, 6).join(''), '#FFFFFF', 0.6) +
  gores('M-20 12Q-24 -22 4 -20Q22 -14 12 4Q2 12 -4 0', '#FFFFFF', 8);

export const irisanBawang = (kuas: Kuas) =>
  kuas.padat(bulat(0, 0, 21, 17), BAHAN.daun, { bulat: 5 }) + kuas.keping(bulat(0, -1, 8, 5), '#EAFAC0');
export const batangBawang = (kuas: Kuas) =>
  kuas.batang('M-16 10L16 -10', BAHAN.daun, 14) + pulas(bulat(16, -10, 5), '#EAFAC0');
export const seledri = (kuas: Kuas) =>
  kuas.padat([bulat(0, -10, 12), bulat(-12, 5, 11), bulat(12, 5, 11)], BAHAN.hijau, { bulat: 5 }) +
  gores('M0 22V-8M0 8l-10 -4M0 8l10 -4', BAHAN.hijau[2], 3);

/**
 * Both strands run from x -42 to x 42, so curly and wavy noodles can be swapped without moving
 * anything.
 */
export const mi = (kuas: Kuas, keriting: boolean) =>
  kuas.batang(
    keriting ? 'M-42 14Q-20 -36 4 -12T-8 16T0 -14T42 0' : 'M-42 6q10 -30 21 -6t21 0t21 0t21 -4',
    BAHAN.kuning,
    11,
    0.8,
  );

/** A ball of yarn, wound in three directions. */
export function benang(kuas: Kuas, bahan: Bahan): string {
  // One bundle of thread: a broad band, five dark grooves 11 apart and four light strands between
  // them. The lines run from -70 to 70, past the ball's radius of 54, so that they cross it fully
  // at any turn. `y` is the offset from the middle before turning.
  const lilitan = (putar: number, y: number) =>
    taruh(
      gores(`M-70 ${y + 14}Q0 ${y - 18} 70 ${y + 14}`, bahan[1], 46) +
        ulang(5, (i) => gores(`M-70 ${y - 8 + i * 11}q70 -32 140 0`, bahan[2], 2.8)) +
        ulang(4, (i) => gores(`M-34 ${y - 15 + i * 11}q24 -6 48 -3`, bahan[0], 3, 0.8)),
      { putar },
    );
  // The first two bundles are 180 degrees apart and so cover opposite sides in one direction; the
  // other two cross them, and the last lies on top.
  return kuas.padat(bulat(0, 0, JARI_BOLA), bahan, {
    bulat: 14,
    corak: lilitan(80, -24) + lilitan(260, -24) + lilitan(-32, 34) + lilitan(24, -14),
  });
}

export const benangLepas = (kuas: Kuas) => kuas.batang('M-74 6Q-44 -30 -14 0T20 -20T0 4T74 -6', BAHAN.jambon, 7, 0.7);

/**
 * `bulat` gives path data, so the pad and its four toes join into one path with a single fill.
 */
export const jejakKaki = (warna: string) =>
  pulas(
    `M0 -4Q14 -4 19 12Q20 24 0 19Q-20 24 -19 12Q-14 -4 0 -4Z${bulat(-22, -9, 6.5, 8) + bulat(-8, -19, 6.5, 8.5) + bulat(8, -19, 6.5, 8.5) + bulat(22, -9, 6.5, 8)}`,
    warna,
  );

/** A box stands on the origin; its front is 160 wide and this high. */
export const TINGGI_KARDUS = 118;

/**
 * The shaded strip from x 50 marks the box's side. The paw print and the name are centred on x
 * -15, the middle of the lighter part that is left.
 */
const mukaKardus = (kuas: Kuas) =>
  kuas.padat(persegi(-80, -TINGGI_KARDUS, 160, TINGGI_KARDUS - 4, 5), KARDUS, {
    corak:
      pulas(persegi(50, -TINGGI_KARDUS, 32, TINGGI_KARDUS), KARDUS[2], 0.55) +
      taruh(jejakKaki(BAHAN.oyen[2]), { x: -15, y: -70, skala: 0.95 }) +
      teks('OYEN', { tinggi: 22, isi: BAHAN.merah[2] }, { x: -15, y: -18 }),
  });

/**
 * The order gives the depth: the two side flaps go behind the front, and the near flap folds down
 * over it. That flap ends at x 52, about where the shaded side begins.
 */
export const kardusTerbuka = (kuas: Kuas) =>
  kuas.padat(`M-80 ${-TINGGI_KARDUS}l-22 -34l26 -6l22 40Z`, KARDUS, { bulat: 5 }) +
  kuas.padat(`M80 ${-TINGGI_KARDUS}l22 -34l-26 -6l-22 40Z`, KARDUS, { bulat: 5 }) +
  mukaKardus(kuas) +
  kuas.padat(`M-80 ${-TINGGI_KARDUS}H52l-8 20H-90Z`, [KARDUS[0], KARDUS[0], KARDUS[1]], { bulat: 4, garis: 0.8 });

/**
 * Drawn round its own middle, so it can also be used apart from the box. `kardusTutup` lifts it by
 * 122, where it spans y -137 to -107 and covers the box's top edge at -118 and the start of the
 * tail at -112.
 */
export const tutupKardus = (kuas: Kuas) =>
  kuas.padat(persegi(-86, -15, 172, 30, 5), KARDUS, {
    bulat: 5,
    corak: pulas(persegi(-30, -15, 30, 30), BAHAN.krem[0], 0.8),
  });

/** Something stirs in it: a tail hangs out under the lid. */
export const kardusTutup = (kuas: Kuas) =>
  mukaKardus(kuas) +
  kuas.padat(tabung([66, -112, 8], [90, -98, 9], [92, -64, 9]), BAHAN.oyen, { bulat: 5 }) +
  geser(0, -TINGGI_KARDUS - 4, tutupKardus(kuas));

/**
 * The number passed to `gumpalan` grows with the cloud's proportions: 7 when `rx` equals `ry`, 12
 * when it is twice as wide. `ry` must not be 0, since it divides.
 */
export const awanEmpuk = (kuas: Kuas, rx: number, ry: number, bahan = AWAN) =>
  kuas.padat(gumpalan(0, 0, rx, ry, Math.round((4.4 * rx) / ry + 3)), bahan, { bulat: ry * 0.35 });

/** Glints within a box round the origin. */
export function taburKilau(jumlah: number, rx: number, ry: number, besar: number): string {
  // The seed comes from the arguments, so the same call scatters the same way each time. `ry` and
  // `besar` stretch and size the pattern without changing it.
  const acak = buatAcak(jumlah + rx);
  return ulang(jumlah, (i) => {
    // Each glint keeps to the first half of its own sector, so neighbours cannot meet: with 6 the
    // sectors are 60 degrees and the shift stays under 30. The unit point is stretched by `rx` and
    // `ry`, which puts the glints on an ellipse and not inside it. The angle draws from `acak`
    // before the size does, and swapping them would change every pattern.
    const [x, y] = kutub((360 * (i + acak() / 2)) / jumlah - 60, 1);
    return kilau(x * rx, y * ry, besar * (0.6 + 0.4 * acak()));
  });
}
