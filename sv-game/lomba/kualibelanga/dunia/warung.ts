/*
 * Bakes a whole row of stalls into one strip, for variant a or b. buatWarungKualibelanga moves the
 * origin to each stall in turn and has the counter, the roof and the hanging strings painted in
 * that order, so later parts cover earlier ones. The helpers therefore work in coordinates of a
 * single stall. One seeded generator runs through the whole row, so a draw added in one stall
 * changes the ones after it.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import type { Acak } from '../../../shared/acak';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gambarPendarLomba,
  isiGarisLomba,
  jalurPoligonLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { LEBAR_LATAR_LOMBA } from '../tetapan';
import { PENDAR_LAMPU } from './langit';

// The drawn rows of stalls. A stall is painted from its left edge and the row's top.

const LEBAR_WARUNG = 240;
const TINGGI_WARUNG = 220;
const Y_TERITIS = 96;
const Y_MEJA = 164;
const TENDA = [PALET.tendaA, PALET.tendaB, PALET.tendaC];
const WARNA_WARNI = [PALET.kuali, PALET.tendaA, PALET.tendaB, '#F6596E', PALET.belanga];

/**
 * Paints one ware centred on x and standing on the counter at Y_MEJA. A ware may ignore the
 * colour, as sate does; the draw for it is made all the same.
 */
type Dagangan = (ctx: Ctx, x: number, warna: string) => void;

const piring: Dagangan = (ctx, x, warna) => {
  gambarElipsLomba(ctx, x, Y_MEJA - 9, 11, 8, warna, 2);
  gambarElipsLomba(ctx, x, Y_MEJA - 3, 18, 4, PALET.kapur, 2);
};

const sate: Dagangan = (ctx, x) => {
  for (const dx of [-9, 0, 9]) {
    jalurGaris(ctx, x + dx, Y_MEJA, x + dx, Y_MEJA - 32);
    isiGarisLomba(ctx, null, 1.5, PALET.krem);
    for (const naik of [12, 19, 26]) gambarElipsLomba(ctx, x + dx, Y_MEJA - naik, 4, 3.5, '#B5602C', 1.2);
  }
};

const toples: Dagangan = (ctx, x, warna) => {
  gambarPelatLomba(ctx, x - 11, Y_MEJA - 26, 22, 26, 6, '#CFE9EA', 2);
  gambarPelatLomba(ctx, x - 8, Y_MEJA - 17, 16, 14, 4, warna, 0);
  gambarPelatLomba(ctx, x - 9, Y_MEJA - 31, 18, 6, 2, '#E5281E', 2);
};

const mangkuk: Dagangan = (ctx, x, warna) => {
  gambarElipsLomba(ctx, x, Y_MEJA - 15, 12, 6, warna, 2);
  ctx.beginPath();
  // From 0 to PI the ellipse runs through its lower half, since y grows downwards, and closing the
  // path makes the flat rim. It covers the lower half of the filling painted before it.
  ctx.ellipse(x, Y_MEJA - 15, 16, 15, 0, 0, Math.PI);
  ctx.closePath();
  isiGarisLomba(ctx, PALET.kapur, 2);
};

/**
 * The value tenda is where a row starts in TENDA, so the first stall of a has tendaA and that of b
 * has tendaB.
 */
const VARIAN = {
  a: { benih: 11, tenda: 0, dagangan: [piring, sate] },
  b: { benih: 23, tenda: 1, dagangan: [toples, mangkuk] },
} as const;

function lukisAtap(ctx: Ctx, warna: string, puncak: number) {
  const segitiga = (kiri: number, kanan: number) =>
    jalurPoligonLomba(ctx, [
      [kiri, Y_TERITIS],
      [LEBAR_WARUNG / 2, puncak],
      [kanan, Y_TERITIS],
    ]);
  segitiga(8, 232);
  isiGarisLomba(ctx, warna, 0);
  // Three stripes, from 40, 104 and 168, each 32 wide at the eaves and meeting at the peak.
  for (let x = 40; x < 200; x += 64) {
    segitiga(x, x + 32);
    isiGarisLomba(ctx, 'rgba(255,255,255,.42)', 0);
  }
  // The stripes have replaced the path, so the triangle is laid again. Its outline comes last, or
  // the stripes would lie over it.
  segitiga(8, 232);
  isiGarisLomba(ctx, null, 3);
}

/** A line across the stall that sags by `lendut`, with seven things on it. */
function lukisUntaian(ctx: Ctx, y: number, lendut: number, gantung: (x: number, y: number, i: number) => void) {
  jalurLengkung(ctx, 0, y, LEBAR_WARUNG / 2, y + 2 * lendut, LEBAR_WARUNG, y);
  isiGarisLomba(ctx, null, 1.5, '#1A0E1E');
  for (let i = 0; i < 7; i++) {
    const letak = (i + 0.5) / 7;
    // This is the height of the curve itself: its control point lies 2 × lendut below the ends,
    // which gives 4 × lendut × t × (1 - t). The middle thing, i = 3, has letak 0.5 and hangs
    // exactly lendut below y.
    gantung(letak * LEBAR_WARUNG, y + 4 * lendut * letak * (1 - letak), i);
  }
}

function lukisHiasan(ctx: Ctx, urutan: number) {
  lukisUntaian(ctx, Y_TERITIS + 2, 16, (x, y) => {
    gambarPendarLomba(ctx, x, y + 4, 16, PENDAR_LAMPU);
    gambarElipsLomba(ctx, x, y + 4, 3.5, 4.5, PALET.lampu);
  });
  // The middle pennant ends at 6 + 18 + 18 = 42, just above the highest possible roof peak at 46.
  lukisUntaian(ctx, 6, 18, (x, y, i) => {
    jalurGaris(ctx, x - 9, y, x + 9, y);
    ctx.lineTo(x, y + 18);
    isiGarisLomba(ctx, WARNA_WARNI[(urutan + i) % WARNA_WARNI.length], 0);
  });
}

function lukisMeja(ctx: Ctx, dagangan: readonly Dagangan[], acak: Acak) {
  gambarPelatLomba(ctx, 26, Y_TERITIS, 188, Y_MEJA - Y_TERITIS, 0, 'rgba(255,170,80,.16)', 0);
  for (const x of [22, 210]) gambarPelatLomba(ctx, x, Y_TERITIS, 8, TINGGI_WARUNG - Y_TERITIS, 2, '#6B3F2A', 2.5);
  gambarPelatLomba(ctx, 28, Y_MEJA, 184, TINGGI_WARUNG - Y_MEJA, 3, '#7A4A2A', 3);
  gambarPelatLomba(ctx, 18, Y_MEJA, 204, 9, 3, '#B07A45', 2.5);
  for (let i = 0; i < 4; i++) {
    // The two wares alternate at about 54, 96, 138 and 180, each up to 6 further right. The colour
    // index stays in range only while acak() is below 1.
    dagangan[i % 2](ctx, 54 + 42 * i + 6 * acak(), WARNA_WARNI[Math.floor(acak() * WARNA_WARNI.length)]);
  }
}

export function buatWarungKualibelanga(varian: keyof typeof VARIAN): HTMLCanvasElement {
  const { benih, tenda, dagangan } = VARIAN[varian];
  const ctx = buatKanvasLomba(LEBAR_LATAR_LOMBA, TINGGI_WARUNG);
  const acak = acakBenihLomba(benih);
  // The strip repeats without a cut stall only while its width is a multiple of 240.
  for (let i = 0; i < LEBAR_LATAR_LOMBA / LEBAR_WARUNG; i++) {
    taruhLomba(ctx, i * LEBAR_WARUNG, 0);
    lukisMeja(ctx, dagangan, acak);
    lukisAtap(ctx, TENDA[(i + tenda) % TENDA.length], 46 + 10 * acak());
    lukisHiasan(ctx, i);
    ctx.restore();
  }
  return ctx.canvas;
}
