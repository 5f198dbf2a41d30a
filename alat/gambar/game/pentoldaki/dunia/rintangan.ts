// The obstacles, in centimetres, and the pond with what stands by it.
import type { Bingkai } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, bulat, gores, kuasPada, kutub, mulus, pulas, sapuan, tabung, ulang } from '../gaya';
import { balok, tapak } from './bangunan';
import { berdiri, KUAS_JALAN as kuas, lembarArena, sentimeter } from './lembar';
import { bunga, DAUN_MUDA, DAUN_TUA, daun, rimbun, rumpun } from './tumbuhan';

/**
 * A Bahan runs from light through base to dark, so index 0 serves for highlights and index 2 for
 * depth, as in the puddle inside the pothole.
 */
const AIR: Bahan = ['#D8F8FF', '#6CCBEA', '#2F8CC4'];
const BATU_KALI: Bahan = ['#D5D8E6', '#8C90A8', '#565872'];

/**
 * The ground is at y 0 and y grows downwards, which puts the peak at 6, -42. The sheet repeats
 * that point as atas, so change both together.
 */
const batu = () =>
  kuas.padat('M-34 3L-31 -18L-16 -37L6 -42L25 -28L34 -6L31 4Z', BATU_KALI, {
    bulat: 7,
    corak:
      pulas('M-31 -18L-16 -37L6 -42L2 -27L-14 -17Z', BATU_KALI[0], 0.75) +
      gores('M2 -27L14 -16L10 2M-14 -17L-18 0', BATU_KALI[2], 2) +
      pulas(bulat(18, -33, 11, 7), DAUN_MUDA[1]),
  }) + kuas.padat(bulat(33, 0, 8, 6), BATU_KALI, { bulat: 3, garis: 0.8 });

/**
 * The cracks come first so that the hole covers their inner ends: the left one starts at x -40,
 * inside the outline, and comes out at -50.
 */
const lubang = () =>
  gores('M-40 2l-10 -1M36 8l12 5M-26 14l-9 6', '#6A5648', 2.2) +
  kuas.padat(
    mulus([
      [-42, 3],
      [-28, -7],
      [-6, -6],
      [16, -9],
      [41, 0],
      [32, 14],
      [6, 18],
      [-24, 15],
    ]),
    ['#6A5048', '#35262C', '#1E151B'],
    {
      bulat: 3,
      corak: pulas(bulat(2, 13, 32, 8), AIR[2]) + gores('M-12 9h16M12 11h6', AIR[0], 2),
    },
  ) +
  kuas.padat('M-46 0l3 -12l12 2l2 7Z', BAHAN.batu, { bulat: 2, garis: 0.7 });

/**
 * The stripes are wider than the cone, 24 against about 14 at the upper one, so they rely on padat
 * keeping corak within the shape. The foot plate comes last and hides the cone's lower edge.
 */
const kerucut = () =>
  kuas.padat('M-13 -3L-4 -42Q0 -45 4 -42L13 -3Z', BAHAN.jingga, {
    bulat: 4,
    corak: gores('M-12 -30h24M-14 -16h28', '#FFFFFF', 6),
  }) + balok(kuas, [-18, -5, 36, 6], BAHAN.jingga);

const polisiTidur = () =>
  kuas.padat('M-48 3C-36 -40 36 -40 48 3Z', BAHAN.kuning, {
    bulat: 6,
    corak:
      gores(
        ulang(4, (i) => `M${-46 + i * 25} 8l22 -44`),
        '#35303C',
        10,
      ) + sapuan([-30, -14], [-16, -23], [4, -25], 4, '#FFFFFF', 0.7),
  });

const badanEmber = () =>
  kuas.padat('M-22 -38L-16 0Q0 4 16 0L22 -38Z', BAHAN.biru, {
    bulat: 6,
    corak: gores('M-20 -12q20 5 40 0', BAHAN.biru[2], 2),
  }) +
  balok(kuas, [-25, -42, 50, 7], BAHAN.biru) +
  kuas.batang('M-22 -35Q0 -8 22 -35', BAHAN.baja, 2, 0.5);

const busa = (x: number, y: number) =>
  kuas.padat([bulat(x - 9, y, 7), bulat(x, y - 5, 9), bulat(x + 9, y, 6)], BAHAN.putih, { bulat: 3, garis: 0.6 });

/**
 * The foam goes behind the bucket, whose rim then hides its lower half; the cloth comes last
 * because it hangs over the rim.
 */
const ember = () =>
  busa(-7, -44) +
  badanEmber() +
  kuas.padat('M2 -42Q12 -54 24 -44L27 -20L18 -24L11 -18L9 -38Z', BAHAN.jambon, { bulat: 3, garis: 0.8 });

/**
 * Just the bucket goes through taruh. The cloth keeps the frame's own coordinates, so another
 * angle means redrawing it to meet the opening.
 */
const emberTerguling = () =>
  taruh(badanEmber(), { x: -22, y: -17, putar: 82 }) +
  kuas.padat('M16 -14Q30 -16 40 -2L32 3L24 0L14 3Z', BAHAN.jambon, { bulat: 3, garis: 0.8 });

const airTumpah = () =>
  kuas.padat(
    mulus([
      [-44, 5],
      [-20, -3],
      [14, -4],
      [44, 2],
      [36, 12],
      [14, 11],
      [6, 22],
      [-4, 12],
      [-30, 13],
    ]),
    AIR,
    { bulat: 3, garis: 0.6 },
  ) + busa(24, -3);

/**
 * Dark foliage lies behind the trunk and lighter foliage before it. The sine stays positive for
 * all nine flowers, so none hangs below y -280; the fifth, with 68 * sin(1.56), sits highest at
 * about -348.
 */
const pohonKolam = () =>
  tapak(70) +
  rimbun(kuas, -84, -250, 88, 66, DAUN_TUA) +
  rimbun(kuas, 88, -256, 84, 66, DAUN_TUA) +
  kuas.padat(
    [
      'M-46 2Q-18 -20 -20 -150H20Q18 -24 50 2Z',
      tabung([0, -130, 17], [-34, -200, 12], [-80, -240, 8]),
      tabung([2, -130, 17], [30, -200, 12], [70, -250, 8]),
    ],
    BAHAN.kayu,
    {
      corak: gores('M-8 -10q6 -60 -2 -120M12 -30q-4 -40 0 -70', BAHAN.kayu[2], 3, 0.7),
    },
  ) +
  rimbun(kuas, 0, -318, 126, 80) +
  rimbun(kuas, -74, -268, 66, 46) +
  rimbun(kuas, 70, -276, 70, 48, DAUN_MUDA) +
  ulang(9, (i) =>
    bunga(-120 + i * 30, -280 - ((i * 37) % 80) * Math.sin((i + 1) / 3.2), 10, i % 2 ? '#FFFFFF' : '#FF9EB8'),
  );

const bangku = () =>
  tapak(76) +
  kuas.batang('M-58 0V-76M58 0V-76', BAHAN.besi, 6) +
  [-80, -62].map((y) => balok(kuas, [-70, y, 140, 13], BAHAN.kayuMuda)).join('') +
  balok(kuas, [-76, -40, 152, 12], BAHAN.kayu);

// The pond is drawn in its frame's pixels.
const KOLAM = { x: 612, y: 342, rx: 514, ry: 122 };
const kuasKolam = kuasPada(180);

/** The stones of the rim between two angles. */
const tepiKolam = (dari: number, jumlah: number, besar: number) =>
  ulang(jumlah, (i) => {
    // From both ends towards the middle, so that the nearer stones lie on top.
    const urut = i % 2 ? jumlah - 1 - (i - 1) / 2 : i / 2;
    // With 19 stones urut runs 0, 18, 1, 17 and so on to 9, so each 10 degree step is filled once
    // and the middle comes last. The count must be at least 2, or this divides by zero.
    const [dx, dy] = kutub(dari + (180 * urut) / (jumlah - 1), 1);
    // The sine varies the size by at most 16 percent and gives the same stones on each run: 42 to
    // 58 for a size of 50.
    const jari = besar * (1 + 0.16 * Math.sin(i * 2.3));
    // The ring lies 26 outside the water sideways. Even the largest front stone, 63.8 in radius,
    // then spans x 8 to 1216 and fits the frame's width of 1224.
    const bentuk = bulat(KOLAM.x + dx * (KOLAM.rx + 26), KOLAM.y + dy * (KOLAM.ry + besar * 0.42), jari, jari * 0.56);
    return kuasKolam.padat(bentuk, i % 3 ? BAHAN.batu : BATU_KALI, { bulat: 12 });
  });

/**
 * The long arc leaves a notch open on the right. For r 62 it lies between the points 62, 6 and 56,
 * -11 from the centre.
 */
const teratai = (x: number, y: number, r: number) =>
  kuasKolam.padat(`M${x} ${y}l${r} ${r * 0.1}a${r} ${r * 0.4} 0 1 1 ${-r * 0.1} ${-r * 0.28}Z`, BAHAN.daun, {
    bulat: 5,
    garis: 0.6,
  });

const seroja = (x: number, y: number) =>
  [-165, -15, -130, -50, -90]
    .map((arah) => kuasKolam.padat(daun(x, y, 52, arah), BAHAN.jambon, { bulat: 5, garis: 0.6 }))
    .join('');

const gelagah = (x: number, y: number) =>
  ulang(3, (i) => {
    // The middle stalk rises 205 and the outer two 165. The heads start at these tips and run 42
    // back down, leaning towards the foot.
    const [ujungX, ujungY] = [x + (i - 1) * 42, y - 205 + (i % 2 ? 0 : 40)];
    return (
      kuasKolam.batang(`M${x} ${y}L${ujungX} ${ujungY}`, DAUN_TUA, 5, 0.6) +
      kuasKolam.batang(`M${ujungX} ${ujungY}l${(1 - i) * 9} 42`, BAHAN.kayu, 18, 0.7)
    );
  }) + kuasKolam.padat(rumpun(x, y, 160, 7), BAHAN.daun, { bulat: 5, garis: 0.6 });

const ikan = (x: number, y: number, putar: number) =>
  taruh(pulas(`${daun(-36, 0, 76, 0, 0.22)}M-30 0l-24 -13v26Z`, '#FF8A3C') + pulas(bulat(8, -2, 10, 6), '#FFFFFF'), {
    x,
    y,
    putar,
    pekat: 0.85,
  });

/**
 * The order carries the depth. The water is painted 20 by 16 larger than KOLAM so that its edge
 * runs under the stones, the back rim hides the feet of the reeds, and the front rim closes the
 * picture.
 */
const kolam = () =>
  gelagah(210, 250) +
  gelagah(930, 240) +
  pulas(bulat(KOLAM.x, KOLAM.y, KOLAM.rx + 20, KOLAM.ry + 16), gradasi(0, '#2478B0', '#4FBEE0', '#92E6EE')) +
  gores('M330 290h120M490 276h50M700 410h150M400 420h70M760 296h90', '#FFFFFF', 8, 0.5) +
  ikan(520, 380, -8) +
  ikan(740, 340, 172) +
  tepiKolam(180, 19, 50) +
  teratai(290, 350, 62) +
  teratai(390, 386, 42) +
  teratai(920, 340, 66) +
  seroja(915, 338) +
  tepiKolam(0, 19, 55);

/**
 * The water points follow from KOLAM, so airKiri is at x 98 and airKanan at 1126. The size and
 * bawah are plain numbers and have to be adjusted by hand if the pond grows.
 */
const BINGKAI_KOLAM: Bingkai = {
  kunci: 'kolam',
  size: [1224, 533],
  pivot: [KOLAM.x, KOLAM.y],
  titik: {
    pusat: [KOLAM.x, KOLAM.y],
    garisAir: [KOLAM.x, KOLAM.y],
    airKiri: [KOLAM.x - KOLAM.rx, KOLAM.y],
    airKanan: [KOLAM.x + KOLAM.rx, KOLAM.y],
    airAtas: [KOLAM.x, KOLAM.y - KOLAM.ry],
    bawah: [617.4, 532],
  },
  gambar: kolam,
  ciri: { pxm: 153 },
};

/**
 * The pond goes in as it is because it is already in pixels. For the flat pieces kotak gives left,
 * top, right and bottom, unlike the x, y, width and height that balok takes.
 */
export const LEMBAR_RINTANGAN = lembarArena('rintangan', 888, [
  sentimeter(200, { ...berdiri('batu', 92, 60, batu), titik: { atas: [6, -42] } }),
  sentimeter(200, { kunci: 'lubang', kotak: [-54, -18, 54, 24], gambar: lubang }),
  sentimeter(200, berdiri('kerucut', 46, 62, kerucut)),
  sentimeter(200, berdiri('polisi-tidur', 108, 48, polisiTidur)),
  sentimeter(200, berdiri('ember', 64, 74, ember)),
  sentimeter(200, berdiri('ember-terguling', 92, 66, emberTerguling)),
  sentimeter(200, { kunci: 'air-tumpah', kotak: [-50, -22, 50, 28], gambar: airTumpah }),
  BINGKAI_KOLAM,
  sentimeter(200, berdiri('pohon-kolam', 360, 420, pohonKolam)),
  sentimeter(200, berdiri('bangku', 164, 98, bangku)),
]);
