// The hill bands of the three themes by day.
import { gradasi } from '../../../../cat';
import { b, taruh } from '../../../../lapis';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../gaya';
import { gumpalan } from '../tumbuhan';
import {
  cemaraJauh,
  garisPunggung,
  gunung,
  kabut,
  kelapaJauh,
  lembarPita,
  lereng,
  masjidJauh,
  type Pita,
  type Punggung,
  pohonJauh,
  punggung,
  rumahJauh,
  sebar,
} from './kuas-pita';

const burung = (warna: string) => gores('M-9 0q5 -6 9 1q4 -7 9 -1M14 12q4 -5 7 1q3 -6 7 -1', warna, 2);

function kampungJauh(pita: Pita): string {
  // Kept in a name because the trees and the hill both need it: the trees stand 6 below the line,
  // and the hill painted after them buries their feet.
  const bukit = punggung(pita, 160, 14, 9);
  // Volcanoes with an even number smoke. The cloud comes first, so the summit covers its lower
  // part.
  const gunungApi = (i: number) =>
    (i % 2 ? '' : pulas(gumpalan(14, -200, 26, 16, 6).join(''), '#FFFFFF', 0.8)) +
    gunung('#9DBBDD', '#82A0CC', '#BBD8DC');
  // The volcanoes stand at 206, below the lowest point of the front hill at about 179, so their
  // feet stay hidden.
  return (
    lereng(pita, punggung(pita, 128, 20, 11, 2), '#B9D8EA', '#CDE6E6') +
    sebar(pita, 9, () => 206, gunungApi, 0.82) +
    sebar(pita, 10, punggung(pita, 128, 14, 7), () => kabut(0.55)) +
    sebar(
      pita,
      8,
      () => 50,
      () => burung('#6F93B8'),
    ) +
    sebar(
      pita,
      130,
      (x) => bukit(x) + 6,
      () => pohonJauh('#8DBBAE', '#A0CAB8'),
      0.42,
    ) +
    lereng(pita, bukit, '#9CC7B2', pita.warnaBawah)
  );
}

/**
 * One colour a step, from the top down. The length also sets the number of terraces, so an added
 * colour adds a step 21 lower.
 */
const SAWAH = ['#B5DB7C', '#CFE48A', '#A6DCCB', '#9BD068', '#D9DC78', '#84C05C', '#6FAE56'];

/** One step of the rice terraces: its field, and the bank under it. */
function teras(pita: Pita, i: number): string {
  // Going down, the edges swing less and shift sideways: step 0 is at 104 with a swing of 15, step
  // 6 at 230 with 9.
  const tepi = punggung(pita, 104 + 21 * i, 15 - i, 4, 0.42 * i);
  const garis = garisPunggung(pita, tepi);
  // The bank is stroked before the field, 7 wide and 3 higher. The field covers what falls below
  // the edge and leaves about 6.5 of it. The pale line must follow the field, on which it lies.
  return (
    geser(0, -3, gores(garis, '#5E9E58', 7)) +
    lereng(pita, tepi, SAWAH[i]) +
    geser(0, 2, gores(garis, '#F0F8C0', 2, 0.6))
  );
}

function kampungDekat(pita: Pita): string {
  // The same swells as the first terrace, 2 lower, so that terrace covers the feet of trees and
  // houses.
  const puncak = punggung(pita, 106, 15, 4);
  // Numbers 1 and 6 of the ten are mosques, the rest houses.
  const desa = (i: number) =>
    i % 5 === 1 ? masjidJauh('#F4F2E2', '#4FA89A') : rumahJauh('#F4EEDA', '#D88A62', '#8A9A98');
  return (
    sebar(pita, 15, puncak, () => kelapaJauh('#5C9F74'), 0.85) +
    sebar(pita, 40, puncak, () => pohonJauh('#66AC72', '#88C47E'), 0.9) +
    sebar(pita, 10, (x) => puncak(x) - 4, desa, 0.8) +
    ulang(SAWAH.length, (i) => teras(pita, i)) +
    lereng(pita, punggung(pita, 246, 5, 9), '#5E9E54', pita.warnaBawah)
  );
}

/** A ridge with crests in place of swells. */
const bergerigi = (pita: Pita, y: number, tinggi: number, jumlah: number, fase: number): Punggung => {
  // A gentle ridge with a quarter of the height lies underneath, so the crests differ in level.
  // Its `jumlah - 2` swells must be a whole number to meet at the seam.
  const dasar = punggung(pita, y, tinggi * 0.25, jumlah - 2, fase);
  // Where the sine passes zero the line comes to a sharp point, `tinggi` above the base. The
  // absolute value repeats every half turn, so 13 gives 13 crests and closes at the seam, odd or
  // even.
  return (x) => dasar(x) - tinggi * (1 - Math.abs(Math.sin((Math.PI * jumlah * x) / pita.w + fase)));
};

function kebuntehJauh(pita: Pita): string {
  // The firs and the slope use the same line. The trees stand 4 lower and are painted first, so
  // only their tops rise over the ridge.
  const tengah = bergerigi(pita, 138, 46, 13, 1);
  const depan = punggung(pita, 176, 14, 10);
  // Mist lies between the layers, and each slope starts in the colour of its own trees, which
  // makes them one forest.
  return (
    lereng(pita, bergerigi(pita, 104, 72, 9, 2.2), '#9CC0D8', '#E4F2F0') +
    sebar(
      pita,
      12,
      () => 98,
      () => kabut(0.6),
    ) +
    sebar(
      pita,
      230,
      (x) => tengah(x) + 4,
      () => cemaraJauh('#7FAEB2'),
      0.36,
    ) +
    lereng(pita, tengah, '#7FAEB2', '#C4E0DA') +
    sebar(
      pita,
      9,
      () => 154,
      () => kabut(0.55),
      1.2,
    ) +
    sebar(
      pita,
      170,
      (x) => depan(x) + 4,
      () => cemaraJauh('#63968F'),
      0.55,
    ) +
    lereng(pita, depan, '#63968F', pita.warnaBawah)
  );
}

/** A hill under rows of clipped tea, which follow its line. */
function bukitTeh(pita: Pita, tinggi: Punggung, besar: number, [terang, dasar, gelap]: string[]): string {
  // Rounded so that a whole number of bushes fits the tile. They stand about 2.1 times `besar`
  // apart and are 2.8 wide, so they close into a hedge.
  const jumlah = Math.round(pita.w / (besar * 2.1));
  const baris = (nomor: number) => {
    const perdu = ulang(jumlah + 2, (i) => {
      // Odd rows shift by half a bush, as bricks do. The count starts one bush before the tile and
      // ends past it, so both edges are covered.
      const x = ((i - 1 + (nomor % 2) / 2) * pita.w) / jumlah;
      // Every so often a pickers' path runs down between the bushes.
      const jalan = ((i + jumlah - 1 + nomor) % jumlah) % 17 === 0;
      // A gap shows the dark slope. The row number counts in the gap's place, so the path moves
      // sideways as it descends, and the remainder by `jumlah` puts the gap at the same bush on
      // both sides of the seam.
      return jalan ? '' : bulat(x, tinggi(x) + nomor * besar * 1.75, besar * 1.4, besar * 0.74);
    });
    // The darker copy lies 0.36 of `besar` lower, about 2.5 for 7, and leaves a lit rim on top.
    return pulas(perdu, terang) + geser(1, b(besar * 0.36), pulas(perdu, dasar));
  };
  // The slope in the darkest tone must come before the seven rows, as it is the shadow between
  // them.
  return lereng(pita, tinggi, gelap) + ulang(7, baris);
}

/**
 * The basket comes first, since it is carried behind the body.
 */
const pemetik = (i: number) =>
  pulas(persegi(-15, -18, 11, 16, 3), '#C89A58') +
  pulas(bulat(0, -8, 8, 11), ['#E8706A', '#6A9AE0', '#F0C050'][i % 3]) +
  pulas('M-14 -18L0 -30L14 -18Z', '#FBEEC0');

function kebuntehDekat(pita: Pita): string {
  // Two hills need a name because things are placed on their lines; the front one is used once and
  // written in place.
  const [belakang, tengah] = [punggung(pita, 92, 26, 3, 1), punggung(pita, 146, 24, 2, 3.6)];
  // The pickers stand 22 below the middle ridge, between its second and third row at 15.75 and
  // 31.5. The front hill follows, so it can cover them.
  return (
    sebar(
      pita,
      11,
      belakang,
      (i) => (i % 4 === 1 ? rumahJauh('#F4F6EA', '#C8705A', '#7A9A98') : cemaraJauh('#4F9272')),
      0.95,
    ) +
    bukitTeh(pita, belakang, 7, ['#BEE39A', '#8CC77C', '#68A870']) +
    bukitTeh(pita, tengah, 9, ['#B4E070', '#76BC58', '#4C9250']) +
    sebar(pita, 9, (x) => tengah(x) + 22, pemetik) +
    bukitTeh(pita, punggung(pita, 218, 12, 3, 5), 11, ['#8ECB60', '#62A850', '#478648'])
  );
}

/**
 * The foot is flat at y 0, ready to be cut by the water.
 */
const pulau = () =>
  pulas('M-130 0Q-100 -16 -76 -52Q-56 -84 -32 -50Q-18 -30 0 -40Q24 -62 52 -30Q80 -8 130 0Z', '#B58FB0') +
  pulas('M-130 0Q-100 -16 -76 -52Q-66 -68 -54 -68Q-66 -30 -50 0ZM0 -40Q12 -50 24 -48Q12 -24 22 0H-10Z', '#DDA8AE');

const pinisi = () =>
  pulas('M-30 -8H36L24 2H-22Z', '#7A5670') +
  pulas('M-26 -11L-20 -42L-4 -48V-11ZM0 -11V-44L14 -52V-11ZM17 -46L40 -11H17Z', '#FFF2DE');

/**
 * The horizon, from which the sea, islands, waves and boats take their height.
 */
const CAKRAWALA = 104;

/**
 * The islands stand 1 below the horizon and the sea is painted over them, which gives a clean
 * waterline. The waves grow from 0.7 to 1.42 and thin out from 46 to 28 a row towards the front,
 * for depth. The changing count also gives each row its own scatter.
 */
const pantaiJauh = (pita: Pita) =>
  sebar(
    pita,
    9,
    () => CAKRAWALA + 1,
    (i) => (i % 3 === 1 ? taruh(gunung('#D8A4B0', '#B58FB0', '#E8B4A8'), { skala: 0.42 }) : pulau()),
  ) +
  sebar(
    pita,
    9,
    () => 26,
    () => burung('#B0707A'),
  ) +
  pulas(
    persegi(0, CAKRAWALA, pita.w, pita.h - CAKRAWALA),
    gradasi(0, ['#FFDCB4', 0], ['#62A8CC', 0.1], ['#4FB0CC', 0.4], [pita.warnaBawah, 0.9]),
  ) +
  ulang(7, (baris) =>
    sebar(
      pita,
      46 - baris * 3,
      () => CAKRAWALA + 9 + baris * 19,
      () => gores('M-16 0h32m9 0h8', baris < 3 ? '#FFE6C0' : '#E4FAF6', 2.4, 0.75),
      0.7 + baris * 0.12,
    ),
  ) +
  sebar(pita, 10, () => CAKRAWALA + 28, pinisi, 0.8);

const karang = () =>
  pulas('M-62 6L-48 -30L-22 -46L4 -34L14 -12L34 -22L58 6Z', '#9A7480') +
  pulas('M-62 6L-48 -30L-22 -46L-26 -18L-40 6ZM14 -12L34 -22L28 6H16Z', '#CC9C90') +
  gores('M-68 7H64', '#FFFFFF', 5, 0.85);

/**
 * The tower ends at -36, and the rock follows it to cover that lower edge.
 */
const mercusuar = () =>
  pulas('M-36 -36L-31 -100H-13L-8 -36Z', '#FFF4E4') +
  pulas('M-35 -50h26l-1 -14h-24ZM-33 -78h22l-1 -13h-20ZM-34 -110L-22 -121L-10 -110Z', '#E0685A') +
  pulas(persegi(-29, -110, 14, 10), '#FFE27A') +
  karang();

function pantaiDekat(pita: Pita): string {
  // The height also serves as the phase, so the waves at 136 and 154 do not run in parallel.
  const ombak = (y: number, warna: string) => {
    const puncak = punggung(pita, y, 5, 17, y);
    return lereng(pita, puncak, warna) + gores(garisPunggung(pita, puncak), '#FFFFFF', 4, 0.8);
  };
  // One line for the whole shore: wet sand from it, foam of 8 along it, dry sand 15 lower. About
  // 11 of wet sand stays in sight.
  const pasir = punggung(pita, 176, 9, 8, 2);
  // Numbers 0, 3 and 6 of the seven rocks carry a lighthouse. The rocks come before the waves,
  // which wash over their feet, while the palms follow the sand and stand 30 below the foam line.
  return (
    sebar(
      pita,
      7,
      () => 124,
      (i) => (i % 3 ? karang() : mercusuar()),
      0.8,
    ) +
    ombak(136, '#7FD4D0') +
    ombak(154, '#A8E6D8') +
    lereng(pita, pasir, '#DDB484') +
    gores(garisPunggung(pita, pasir), '#FFFFFF', 8) +
    lereng(pita, (x) => pasir(x) + 15, '#FBDCA4', pita.warnaBawah) +
    sebar(
      pita,
      13,
      (x) => pasir(x) + 30,
      () => kelapaJauh('#7A9A62'),
      1.15,
    ) +
    sebar(pita, 60, punggung(pita, 236, 16, 23), () => gores('M-14 0q14 -6 28 0', '#D49A62', 3, 0.7))
  );
}

/**
 * The keys must exist in the manifest, from which `lembarPita` takes the size and the foot colour.
 */
export const PITA_SIANG = [
  lembarPita('kampung-jauh', kampungJauh),
  lembarPita('kampung-dekat', kampungDekat),
  lembarPita('kebunteh-jauh', kebuntehJauh),
  lembarPita('kebunteh-dekat', kebuntehDekat),
  lembarPita('pantai-jauh', pantaiJauh),
  lembarPita('pantai-dekat', pantaiDekat),
];
