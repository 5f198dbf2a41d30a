/*
 * Builds islands and clouds as canvases out of simple shapes, with sizes and outlines taken from
 * one random sequence for each seed. The order of the acak() calls is part of the result: adding
 * or moving one changes what is drawn after it. Callers share the returned canvas, so they must
 * not paint on it.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { type Acak, buatAcak } from '../../../shared/acak';
import { type Ctx, isiJalur, jalurKotakBulatTangga, jalurLingkaran, jalurPoligon } from '../../seni/kanvas';

// The islands and clouds that stand in for their pictures, each painted once for its seed.

function lukisPohon(ctx: Ctx, lebar: number, acak: Acak) {
  // The bound is drawn anew before each pass, which gives 3 to 5 trees and uses up one value every
  // time.
  for (let i = 0; i < 3 + Math.floor(3 * acak()); i++) {
    const [x, tinggi] = [30 + (lebar - 40) * acak(), 26 + 34 * acak()];
    ctx.fillStyle = '#8A6A5A';
    ctx.fillRect(x - 3, 78 - tinggi, 6, tinggi);
    jalurLingkaran(ctx, x, 78 - tinggi, 15 + 10 * acak());
    isiJalur(ctx, i % 2 ? '#93A660' : '#A7BA72');
  }
}

export const buatPulauCadangan = hafalkan((benih: number) => {
  const acak = buatAcak(benih);
  const lebar = 170 + 150 * acak();
  const ctx = buatPermukaan(lebar + 30, 270);
  // The upper edge runs left to right and `bawah` right to left, so that joined they form one
  // outline that doesn't cross itself.
  const atas = Array.from({ length: 9 }, (_, i) => [12 + (lebar * i) / 8, i ? 86 + acak() * (i % 2 ? -5 : 3) : 86]);
  // biome-ignore format: a polygon
  const bawah = [[0.84, 140 + 26 * acak()], [0.64, 196 + 34 * acak()], [0.5, 255], [0.36, 186 + 26 * acak()], [0.18, 132]];
  // biome-ignore format: a polygon
  const teduh = [[0.5, 98], [0.64, 196], [0.5, 250], [0.4, 180]];
  const selebar = ([bagian, y]: number[]) => [bagian * lebar, y];
  jalurPoligon(ctx, [...atas, ...bawah.map(selebar)]);
  isiJalur(ctx, '#B98A7A', 4, '#B07A6A');
  jalurPoligon(ctx, teduh.map(selebar));
  isiJalur(ctx, '#9C6E66');
  // The grass spans 76 to 94 and so hides the uneven edge, which stays between 81 and 89. The
  // trunks, painted later, end at 78, just inside it.
  jalurKotakBulatTangga(ctx, 8, 76, lebar + 8, 18, 9);
  isiJalur(ctx, '#A9B86E');
  lukisPohon(ctx, lebar, acak);
  return ctx.canvas;
});

export const buatAwanCadangan = hafalkan((benih: number) => {
  const acak = buatAcak(benih);
  const lebar = 260 + 140 * acak();
  const jumlah = 5 + Math.floor(3 * acak());
  const gumpalan = Array.from({ length: jumlah }, (_, i) => {
    const bagian = i / (jumlah - 1);
    // At the ends the radius is 26 to 41, in the middle up to 56, which makes the cloud swell
    // towards its centre.
    const r = 26 + 30 * acak() * (1 - Math.abs(bagian - 0.5));
    return { x: 30 + (lebar - 60) * bagian, y: 90 - 0.55 * r, r };
  });
  const ctx = buatPermukaan(lebar + 20, 140);
  const lukisGumpalan = (dx: number, dy: number, warna: string) => {
    for (const { x, y, r } of gumpalan) {
      jalurLingkaran(ctx, x + dx, y + dy, r);
      isiJalur(ctx, warna);
    }
  };
  lukisGumpalan(4, 8, '#F9C79A');
  ctx.fillRect(24, 76, lebar - 44, 26);
  lukisGumpalan(0, 0, '#FFF4E0');
  jalurKotakBulatTangga(ctx, 22, 70, lebar - 44, 22, 11);
  isiJalur(ctx, 'rgba(255,244,224,.9)');
  return ctx.canvas;
});
