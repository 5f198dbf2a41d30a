// What stands on the village bank, each on the origin.
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { bekukan, taruh, teks } from '../../../lapis';
import { BAHAN, buatKuas, type Kuas } from '../../lomba/gaya';
import { gambarOrang, ORANG } from '../../lomba/orang';
import { pilin, pucukRebung } from '../ukiran';

/**
 * A thin brown line for the village. It is exported so that other drawings on the bank can match
 * it, and the functions below take its tools directly.
 */
export const kuasTepian = buatKuas(1.2, '#5A3222');
const { padat, batang, keping, bambu } = kuasTepian;
const BAJU = [BAHAN.jingga, BAHAN.biru, BAHAN.putih, BAHAN.kuning, BAHAN.merah];

/** One of the crowd, about 40 high; `nomor` picks who it is, the shirt and the pose. */
export function penonton(nomor: number): string {
  // Shirt and pose both follow the remainder by five, so orange, blue and white shirts go with
  // pose b, yellow and red with pose a. Number 7 wears white in pose b and, leaving remainder 1 by
  // three, is mirrored. `nomor` must be a whole number from 0 up, as it picks from the lists.
  const orang = gambarOrang(ORANG[(nomor * 3) % ORANG.length], nomor % 5 < 3 ? 'b' : 'a', BAJU[nomor % BAJU.length]);
  // The figure is moved to positive coordinates before it is frozen and brought back afterwards.
  // The two moves differ by 2 units in height, which shrink to about half a unit at the final
  // scale.
  const jadi = geser(-128, -250, bekukan(taruh(orang, { x: 128, y: 248, skala: 1.35 })));
  return taruh(jadi, { skala: 0.235, cermin: nomor % 3 === 1 });
}

/** A saddle roof whose ridge sweeps up into carved horns. Its eaves, `lebar` to each side, lie on the origin. */
export function atapLontiok(kuas: Kuas, lebar: number, tinggi: number, genteng: Bahan): string {
  const ujung = lebar * 0.94;
  // The ridge is a sagging curve that is highest at its ends. For a roof of 80 by 52 it runs from
  // y = -52 at x = -75.2 through about -33.8 in the middle and back up.
  const bubung = `M${-ujung} ${-tinggi}Q0 ${-tinggi * 0.3} ${ujung} ${-tinggi}`;
  // Closes the ridge into a full roof, with sides that curve inward on their way to the eaves.
  const bentuk = `${bubung}Q${lebar * 0.72} ${-tinggi * 0.42} ${lebar} 0H${-lebar}Q${-lebar * 0.72} ${-tinggi * 0.42} ${-ujung} ${-tinggi}Z`;
  const sirap = tinggi / 6;
  // Six rows of scalloped shingles, every second one shifted by half a shingle. The extra shingle
  // covers that shift: a roof 160 wide with shingles of 8.67 needs 19 and gets 20. What runs over
  // the edge is trimmed as part of the roof's pattern.
  const corak = ulang(6, (baris) => {
    const deret = ulang(Math.ceil((2 * lebar) / sirap) + 1, () => `q${sirap / 2} ${sirap * 0.7} ${sirap} 0`);
    return gores(
      `M${-lebar - (baris % 2) * sirap * 0.5} ${-(baris + 0.9) * sirap}${deret}`,
      genteng[2],
      sirap * 0.13,
      0.7,
    );
  });
  // Made for the right end only; the left horn is the same string mirrored.
  const tanduk = kuas.batang(
    pilin([ujung - tinggi * 0.05, -tinggi * 1.13], tinggi * 0.14, 70, -420),
    BAHAN.emas,
    tinggi * 0.06,
    0.7,
  );
  // Rounded to a whole number, and the width is then divided by it, so the fringe ends exactly at
  // both eaves. For 80 by 52 that gives 17 teeth of about 9.4 each. A roof very narrow for its
  // height would round to 0.
  const rumbai = Math.round(lebar / (tinggi * 0.09));
  return (
    pucukRebung(-lebar, 0, rumbai, (2 * lebar) / rumbai, -tinggi * 0.17, BAHAN.emas[1]) +
    kuas.padat(bentuk, genteng, { bulat: tinggi * 0.09, corak }) +
    kuas.batang(`${bubung}M${-lebar} 0H${lebar}`, BAHAN.emas, tinggi * 0.06, 0.7) +
    tanduk +
    taruh(tanduk, { cermin: true })
  );
}

/**
 * The person stands at y = -30, well below the sill at -44. The legs are hidden only because
 * `rumah` paints its railing after the windows.
 */
function jendela(x: number, daunJendela: Bahan, nomor: number): string {
  const isi =
    keping(persegi(-17, -66, 34, 22, 1), daunJendela[1]) +
    gores(
      ulang(4, (i) => `M-15 ${i * 4.6 - 62}h30`),
      daunJendela[2],
      1,
    ) +
    keping(persegi(-9, -66, 18, 22), '#4A2A20') +
    taruh(penonton(nomor), { y: -30, skala: 0.85 });
  return geser(x, 0, isi);
}

/** A house on stilts, with its people at the windows. */
export function rumah(dinding: Bahan, genteng: Bahan, daunJendela: Bahan, nomor: number): string {
  // The dark strip is the shade of the eaves on the upper wall. It belongs to the wall's pattern,
  // so it keeps to the wall's shape.
  const papan =
    gores(
      ulang(15, (i) => `M${i * 9 - 63} -80V-24`),
      dinding[2],
      0.8,
      0.5,
    ) + pulas(persegi(-70, -80, 140, 12), '#3A1A0E', 0.3);
  const ukiran = ulang(12, (i) => gores(pilin([i * 11 - 60, -35], 3.8, 90, i % 2 ? 420 : -420), BAHAN.emas[1], 1.1));
  const tangga =
    gores(
      ulang(4, (i) => `M-10 ${-5 - i * 7}h20`),
      BAHAN.kayuMuda[1],
      3,
    ) + batang('M-11 -30L-13 0M11 -30L13 0', BAHAN.kayuMuda, 2.4);
  // Stilts first, roof last. The railing has to come after both windows to cover the people's
  // lower halves, and the door after the railing so that it stays whole. The windows use `nomor`
  // and `nomor + 1`, so neighbouring houses need numbers two apart to avoid repeating someone.
  return (
    batang('M-56 -28V0M-28 -28V0M28 -28V0M56 -28V0', BAHAN.rotan, 4.5) +
    padat('M-68 -78H68L62 -28H-62Z', dinding, { bulat: 3, corak: papan }) +
    jendela(-38, daunJendela, nomor) +
    jendela(38, daunJendela, nomor + 1) +
    padat('M-72 -47Q-62 -42 -50 -43H50Q62 -42 72 -47L64 -26H-64Z', BAHAN.rotan, { bulat: 2, corak: ukiran }) +
    keping('M-10 -27V-60Q0 -72 10 -60V-27Z', daunJendela[2]) +
    tangga +
    geser(0, -76, atapLontiok(kuasTepian, 80, 52, genteng))
  );
}

/** A grandstand under a striped awning, with a banner along its front. */
export function tribun(kain: Bahan, tulisan: string, nomor: number): string {
  // Odd tiers hold 8 people instead of 9 and shift by 10, which puts their heads in the gaps of
  // the tier in front. Numbers go up by 11 for each tier, more than a tier holds, so none occurs
  // twice in one stand.
  const baris = (tingkat: number) =>
    ulang(9 - (tingkat % 2), (i) =>
      geser(i * 20 - 80 + (tingkat % 2) * 10, -10 - tingkat * 17, penonton(nomor + tingkat * 11 + i)),
    ) + keping(persegi(-94, -19 - tingkat * 17, 188, 5), BAHAN.kayu[1]);
  // Thirteen scallops of 16 make 208, exactly the hem from 104 to -104. A change of width must
  // keep that sum.
  const tenda = `M-84 -118H84L104 -94${ulang(13, () => 'a8 7 0 0 1 -16 0')}Z`;
  // The awning is split into 13 fields, 12.9 wide at the top and 16 at the hem, and every second
  // one is white. Both widths must follow the awning's outline or the stripes drift away from the
  // scallops.
  const lajur = ulang(6, (i) => pulas(`M${i * 25.8 - 71} -118h12.9L${i * 32 - 72} -94v10h-16v-10Z`, BAHAN.putih[1]));
  // The back tier is painted first so that each lower one covers its feet. The banner hides the
  // feet of the front tier.
  return (
    pulas(persegi(-94, -96, 188, 92), '#5A3A30') +
    baris(2) +
    baris(1) +
    baris(0) +
    bambu([-95, 0], [-95, -96], 4.5) +
    bambu([95, 0], [95, -96], 4.5) +
    padat(persegi(-92, -21, 184, 20, 2), kain, { bulat: 2 }) +
    teks(tulisan, { tinggi: 11, isi: '#FFFDF2', renggang: 1.2 }, { y: -5.5 }) +
    padat(tenda, kain, { bulat: 4, corak: lajur })
  );
}

/** The village's prayer house, with its dome and tower. */
export function surau(): string {
  // All measures grow with `jari`. The spire starts at 1.5 times it, inside a dome that reaches
  // 1.65, so its foot is hidden when the dome is painted over it.
  const kubah = (jari: number) =>
    batang(`M0 ${-jari * 1.5}v${-jari * 0.5}`, BAHAN.emas, 1.6) +
    padat(
      `M${-jari * 0.8} 0C${-jari * 1.5} ${-jari} ${-jari * 0.3} ${-jari * 1.2} 0 ${-jari * 1.65}C${jari * 0.3} ${-jari * 1.2} ${jari * 1.5} ${-jari} ${jari * 0.8} 0Z`,
      BAHAN.emas,
      { bulat: jari * 0.2 },
    );
  // `lebar` is half the opening and `y` its threshold. The pointed arch ends 3.9 times `lebar`
  // above it: a door of 9 is 18 wide and about 35 high.
  const pintu = (x: number, y: number, lebar: number) =>
    keping(
      `M${x - lebar} ${y}v${-lebar * 2.4}q0 ${-lebar} ${lebar} ${-lebar * 1.5}q${lebar} ${lebar * 0.5} ${lebar} ${lebar * 1.5}V${y}Z`,
      BAHAN.toska[2],
    );
  // The domes come before the walls and roof that cover their bases.
  return (
    padat(persegi(50, -104, 17, 104), BAHAN.putih, { bulat: 3 }) +
    pintu(58.5, -84, 3.4) +
    keping(persegi(46, -82, 25, 5, 1), BAHAN.toska[1]) +
    geser(58.5, -104, kubah(11)) +
    geser(0, -78, kubah(27)) +
    padat([persegi(-24, -79, 48, 20), persegi(-50, -56, 100, 56)], BAHAN.putih, { bulat: 3 }) +
    padat('M-34 -70H34L60 -52H-60Z', BAHAN.toska, { bulat: 3 }) +
    [-32, 0, 32].map((x) => pintu(x, -8, 9)).join('')
  );
}

/** A tall, narrow flag on a bending pole. */
export function umbul(kain: Bahan): string {
  // Slanted stripes that overrun the cloth and are cut to its shape. The pole is painted after the
  // cloth, along its edge.
  const lajur = ulang(4, (i) => gores(`M-4 ${-56 - i * 20}l26 -9`, BAHAN.putih[1], 6));
  return (
    padat('M1 -46C0 -84 0 -112 13 -134C20 -108 11 -80 18 -56Z', kain, { bulat: 2.4, corak: lajur }) +
    batang('M0 0C0 -70 -3 -112 15 -138', BAHAN.bambu, 2.2) +
    keping(bulat(15, -138, 2), BAHAN.emas[1])
  );
}
