/*
 * Draws a wall gate from plain vector shapes: two towers with a door and an iron bar while it
 * holds, a heap of stones once it is down. The cracks and the stones are rolled once, when the
 * module loads, so they keep their form from frame to frame. Coordinates are laid out around the
 * gate's foot, with negative y going up, and gambarTembokCadangan moves and scales the canvas
 * around them.
 */
import { buatAcak } from '../../shared/acak';
import type { NomorTembok } from '../inti/tipe';
import { bayanganBulat } from '../seni/cap';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurPoligon } from '../seni/kanvas';
import { TAHAP_JEBOL } from './pantau';

// The wall that stands in for its picture: a wooden gate between two towers.

export const SKALA_TEMBOK_CADANGAN = 0.74;

/**
 * Each crack starts 50 lower than the one before, then wanders down in four steps. With acak() in
 * [0, 1) a step goes up to 14 sideways and 10 to 28 down.
 */
function buatGarisRetak(benih: number): number[][][] {
  const acak = buatAcak(benih);
  return Array.from({ length: 4 }, (_, i) => {
    const garis = [[-20 + 50 * acak(), -220 + 50 * i + 20 * acak()]];
    for (let j = 0; j < 4; j++) garis.push([garis[j][0] - 14 + 28 * acak(), garis[j][1] + 10 + 18 * acak()]);
    return garis;
  });
}

function buatReruntuhan(benih: number): number[][][] {
  const acak = buatAcak(benih);
  return Array.from({ length: 9 }, () => {
    const [x, r] = [-40 + 90 * acak(), 10 + 16 * acak()];
    // biome-ignore format: a polygon
    return [[x - r, 0], [x - 0.6 * r, -1.1 * r], [x + 0.5 * r, -1.2 * r], [x + r, 0]];
  });
}

// biome-ignore format: a table
const BAHAN = {
  1: { batu: ['#D4B599', '#AE715C'], kayu: '#9A5B2E', besi: '#3F3A44', retak: buatGarisRetak(11), runtuh: buatReruntuhan(9) },
  2: { batu: ['#8C6FB0', '#5E3F7A'], kayu: '#3E2A4E', besi: '#C9A24A', retak: buatGarisRetak(23), runtuh: buatReruntuhan(18) },
};

type Bahan = (typeof BAHAN)[NomorTembok];

const [LEBAR_MENARA, TINGGI_MENARA] = [26, 220];

function gambarMenara(ctx: Ctx, { batu }: Bahan, kiri: number) {
  jalurKotakBulatTangga(ctx, kiri, -TINGGI_MENARA, LEBAR_MENARA, TINGGI_MENARA, 6);
  isiJalur(ctx, batu[0], 5);
  for (let i = 0; i < 3; i++) {
    const lebar = 20 - 4 * i;
    jalurKotakBulatTangga(ctx, kiri + (LEBAR_MENARA - lebar) / 2, -TINGGI_MENARA - 14 * (i + 1), lebar, 14, 3);
    isiJalur(ctx, batu[i % 2], 3);
  }
}

/**
 * The door spans -24 to 44 and so laps 4 over each tower's inner edge, which leaves no gap.
 * `retak` is a count of cracks and may not pass the four that were rolled, or the lookup gives
 * undefined and the loop throws.
 */
function gambarTegak(ctx: Ctx, bahan: Bahan, retak: number) {
  gambarMenara(ctx, bahan, -46);
  gambarMenara(ctx, bahan, 40);
  jalurKotakBulatTangga(ctx, -24, -206, 68, 206, 2);
  isiJalur(ctx, bahan.kayu, 4);
  jalurKotakBulatTangga(ctx, -28, -120, 76, 12, 2);
  isiJalur(ctx, bahan.besi, 3);
  for (let i = 0; i < retak; i++) {
    ctx.beginPath();
    for (const titik of bahan.retak[i]) ctx.lineTo(titik[0], titik[1]);
    garisi(ctx, 4, '#1A0E08');
  }
}

function gambarRuntuh(ctx: Ctx, { batu, runtuh }: Bahan) {
  for (let i = 0; i < runtuh.length; i++) {
    jalurPoligon(ctx, runtuh[i]);
    isiJalur(ctx, batu[(i + 1) % 2], 3);
  }
}

export function gambarTembokCadangan(ctx: Ctx, nomor: NomorTembok, tahap: number, x: number, y: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(SKALA_TEMBOK_CADANGAN, SKALA_TEMBOK_CADANGAN);
  ctx.drawImage(bayanganBulat(), -90, -14, 200, 34);
  if (tahap === TAHAP_JEBOL) gambarRuntuh(ctx, BAHAN[nomor]);
  else gambarTegak(ctx, BAHAN[nomor], tahap);
  ctx.restore();
}
