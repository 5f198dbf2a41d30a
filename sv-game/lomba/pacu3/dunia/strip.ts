/*
 * Paints three pieces of scenery, the hills, the village bank and the cliff, on canvases of their
 * own and hands them back as bitmaps with their size. The painters stack shapes from back to front
 * through small helpers that lay a path and fill it at once. Chance comes from a generator with a
 * fixed seed, so the picture hangs on the order of the calls to it: one more call in the middle
 * changes what is drawn after it. The outlines of the land are functions of an angle that makes
 * one full turn over the strip's width, which lets the right edge run on into the left.
 */
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gradienLinearLomba,
  isiGarisLomba,
  jalurElipsLomba,
  jalurPoligonLomba,
  PUTARAN,
  taruhLomba,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas/hitung';
import type { StripLomba } from '../../mesin/seni/strip';
import { PALET_PACU3 as PALET } from '../palet';
import { TATA_DUNIA_PACU3 as TATA } from '../seni/tata';
import { WARNA_BENDERA_PACU3 } from '../tokoh/ikon';

// Hills and banks from paths, for when their pictures are missing. Each is painted once, and always alike.

type Acak = () => number;

/**
 * The strip holds the canvas itself and not a copy, so painting on it later would change the strip
 * too.
 */
const jadiStrip = ({ canvas }: Ctx): StripLomba => ({ bmp: canvas, w: canvas.width, h: canvas.height });

function kotak(ctx: Ctx, warna: string, x: number, y: number, w: number, h: number) {
  ctx.fillStyle = warna;
  ctx.fillRect(x, y, w, h);
}

/** A triangle on a level base; below 0 `tinggi` hangs it down. */
function segitiga(ctx: Ctx, warna: string, x: number, y: number, lebar: number, tinggi: number, tebal = 0) {
  jalurPoligonLomba(ctx, [
    [x - lebar / 2, y],
    [x, y - tinggi],
    [x + lebar / 2, y],
  ]);
  isiGarisLomba(ctx, warna, tebal);
}

/** Land under a line that is given by the angle of one period. It closes outside the strip, where no outline shows. */
function jalurTanah(ctx: Ctx, ruas: number, tinggi: (sudut: number) => number) {
  const { width, height } = ctx.canvas;
  ctx.beginPath();
  // One step is added beyond both edges, so that the outline's joints fall outside the picture.
  // The first `lineTo` after `beginPath` acts as a `moveTo`.
  for (let i = -1; i <= ruas + 1; i++) ctx.lineTo((i / ruas) * width, tinggi((i / ruas) * PUTARAN));
  ctx.lineTo(2 * width, 2 * height);
  ctx.lineTo(-width, 2 * height);
}

const PUNGGUNG = [
  ['#8CC4B4', 150],
  [PALET.bukit, 110],
  [PALET.bukitGelap, 64],
] as const;

export function lukisBukit(): StripLomba {
  const ctx = buatKanvasLomba(TATA.bukit.ulang, 200);
  const acak = acakBenihLomba(31);
  // Back to front: the later ridges are lower and cover the foot of the earlier ones. `rapat`
  // becomes 7, 10 and 13, and `lebar` 1, 1 and 2.
  PUNGGUNG.forEach(([warna, tinggi], i) => {
    const rapat = 7 + 3 * i;
    // Whole waves only, or the ridge would break where the strip repeats.
    const lebar = Math.round(rapat / 7);
    const fase = acak() * 6;
    const bentuk = (sudut: number) => 0.3 * Math.sin(sudut * lebar + fase) + 0.15 * Math.sin(sudut * rapat + 2 * fase);
    // `bentuk` stays within 0.45 of zero, so a ridge rises to between 0.1 and 1 times its
    // `tinggi`. For the first, with 150, the line lies between y 185 and y 50.
    jalurTanah(ctx, 96, (sudut) => 200 - tinggi * (0.55 + bentuk(sudut)));
    isiGarisLomba(ctx, warna, 0);
  });
  for (let i = 0; i < 60; i++) {
    gambarElipsLomba(ctx, acak() * TATA.bukit.ulang, 186 - acak() * 26, 7 + acak() * 6, 9 + acak() * 6, '#2F6E5C');
  }
  return jadiStrip(ctx);
}

// What stands on the village bank: from its left edge, with the bank's foot at y 0. `urut` is its place in the row.

const TIANG = '#7A4F2A';
const BAJU = ['#FF7A1A', '#3E86E0', '#FFC93C', '#2BB3A3', '#B05FD0', '#F3E3CC'];
const BAJU_KERUMUN = ['#FF7A1A', '#3E86E0', '#2BB3A3', '#FFC93C'];
const KULIT = ['#E0B48A', '#C68E5E', '#8D5A3B', '#F1C9A0'];
const ATAP_TRIBUN = ['#2BB3A3', '#FFC93C', '#7A4FD0'];

function rumah(ctx: Ctx) {
  for (const x of [10, 50, 90]) kotak(ctx, TIANG, x, -70, 6, 40);
  gambarPelatLomba(ctx, 0, -120, 106, 54, 4, '#C98E52', 3);
  kotak(ctx, '#8A5A2B', 40, -104, 22, 38);
  for (const x of [12, 74]) kotak(ctx, '#FFE9B0', x, -108, 18, 16);
  segitiga(ctx, '#9C3F2A', 53, -118, 126, 48, 3);
}

/**
 * The five leaves fan out from the crown at (22, -118), from -2.6 to -0.4 radians. Their centres
 * lie 26 out along the same angle by which they are turned, so with a half length of 28 they just
 * overlap at the crown.
 */
function pisang(ctx: Ctx) {
  kotak(ctx, '#8A6A3A', 18, -120, 8, 80);
  for (let i = 0; i < 5; i++) {
    const sudut = -2.6 + 0.55 * i;
    jalurElipsLomba(ctx, 22 + 26 * Math.cos(sudut), -118 + 26 * Math.sin(sudut), 28, 8, sudut);
    isiGarisLomba(ctx, i % 2 ? '#5DB84A' : '#47963A', 2);
  }
}

/**
 * A stand with three rows of nine. Two numbers are drawn per figure, the shirt's before the
 * skin's, which makes 54 for a stand; changing that count recolours the stands after it and
 * nothing else on the bank.
 */
function tribun(ctx: Ctx, urut: number, acak: Acak) {
  // `acak` has to stay below 1, or the index would run past the end of the list.
  const pilih = (warna: string[]) => warna[Math.floor(acak() * warna.length)];
  for (const x of [4, 160]) kotak(ctx, TIANG, x, -110, 6, 70);
  for (let baris = 0; baris < 3; baris++) {
    const y = -60 - 16 * baris;
    kotak(ctx, baris % 2 ? '#B98A5A' : '#A57848', 6, y + 8, 158, 8);
    for (let i = 0; i < 9; i++) {
      // The middle row is shifted by 8, about half the gap of 17, so that its heads stand between
      // those of its neighbours.
      const x = 18 + 17 * i + 8 * (baris % 2);
      gambarPelatLomba(ctx, x - 6, y, 12, 10, 4, pilih(BAJU), 0);
      gambarElipsLomba(ctx, x, y - 5, 5, 5, pilih(KULIT));
    }
  }
  segitiga(ctx, ATAP_TRIBUN[urut % ATAP_TRIBUN.length], 85, -112, 182, 28, 3);
}

function kerumun(ctx: Ctx, urut: number) {
  for (let i = 0; i < 6; i++) {
    gambarPelatLomba(ctx, 5 + 16 * i, -66, 14, 24, 5, BAJU_KERUMUN[(i + urut) % BAJU_KERUMUN.length], 0);
    gambarElipsLomba(ctx, 12 + 16 * i, -72, 6, 6, KULIT[i % 3]);
  }
}

/**
 * The number is the step to the next piece and does not clip the drawing: a house's roof begins 10
 * to the left of its own origin.
 */
const KAMPUNG: readonly (readonly [gambar: (ctx: Ctx, urut: number, acak: Acak) => void, lebar: number])[] = [
  [rumah, 140],
  [pisang, 64],
  [tribun, 200],
  [pisang, 64],
  [rumah, 140],
  [tribun, 200],
  [pisang, 64],
  [kerumun, 110],
];

function untaian(ctx: Ctx, kiri: number) {
  jalurLengkung(ctx, kiri, -150, kiri + 120, -128, kiri + 240, -150);
  isiGarisLomba(ctx, null, 1.5, '#5A3A1B');
  for (let i = 0; i < 10; i++) {
    const bagian = (i + 0.5) / 10;
    const warna = WARNA_BENDERA_PACU3[i % WARNA_BENDERA_PACU3.length];
    // The cord's control point lies in the middle and 22 below its ends, so at the share t the
    // curve is at 240t across and 2 · 22 · t(1 - t) down. The 44 is that product, and a change to
    // the cord has to be made here too. At the middle the flag hangs 11 below the ends.
    segitiga(ctx, warna, kiri + 240 * bagian, -150 + 44 * bagian * (1 - bagian), 12, -12);
  }
}

export function lukisTepian(): StripLomba {
  const { periode } = TATA.tepian;
  const ctx = buatKanvasLomba(periode, 220);
  const acak = acakBenihLomba(57);
  // From here y 0 is the lower edge of the canvas, and what stands on the bank has a negative y.
  ctx.translate(0, 220);
  kotak(ctx, '#6FAE4A', 0, -46, periode, 30);
  kotak(ctx, '#8A6A44', 0, -18, periode, 18);
  kotak(ctx, '#6E5236', 0, -6, periode, 6);
  // `urut` runs on past the end of the row, so that repeated pieces can differ in colour. The
  // limit applies to where a piece starts: one turn of the row is 982 wide, and the fifteenth
  // piece, a `pisang`, still starts at 1810 and moves x to 1874, which ends the loop.
  for (let x = 20, urut = 0; x < 1820; urut++) {
    const [gambar, lebar] = KAMPUNG[urut % KAMPUNG.length];
    taruhLomba(ctx, x, 0);
    gambar(ctx, urut, acak);
    // Takes back the shift to this piece, or the offsets would add up.
    ctx.restore();
    x += lebar;
  }
  // The strip's seam falls on a knot between two cords as long as `periode` is a multiple of 240.
  for (let kiri = 0; kiri < periode; kiri += 240) untaian(ctx, kiri);
  return jadiStrip(ctx);
}

export function lukisTebing(): StripLomba {
  const { ulang } = TATA.tebing;
  const ctx = buatKanvasLomba(ulang, 170);
  const acak = acakBenihLomba(77);
  // The factors 5 and 13 must be whole for the edge to meet itself at the seam. It lies between y
  // 18 and y 62.
  const tepi = (sudut: number) => 40 + 14 * Math.sin(5 * sudut) + 8 * Math.sin(13 * sudut + 1);
  jalurTanah(ctx, 80, tepi);
  isiGarisLomba(ctx, gradienLinearLomba(ctx, 0, 20, 0, 170, [PALET.tebing, PALET.tebingGelap]), 3);
  for (let i = 0; i < 90; i++) {
    // One share gives both the x and, as an angle, the height of the edge there. That roots the
    // tuft 4 below the edge, wherever it falls.
    const bagian = acak();
    segitiga(
      ctx,
      acak() < 0.7 ? '#6DAE45' : '#8FC85A',
      bagian * ulang,
      tepi(bagian * PUTARAN) + 4,
      12,
      14 + acak() * 10,
    );
  }
  // The patches start at y 80 and reach at most 12 up, so they stay below the lowest point of the
  // edge at 62.
  for (let i = 0; i < 30; i++) {
    gambarElipsLomba(ctx, acak() * ulang, 80 + acak() * 70, 10 + acak() * 14, 6 + acak() * 6, 'rgba(40,24,14,.35)');
  }
  return jadiStrip(ctx);
}
