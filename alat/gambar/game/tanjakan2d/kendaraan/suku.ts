// The parts that vehicles share.
import { bulat, geser, gores, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { ARANG, balok, bola, gelap, KROM, noktah, PUTIH, petak } from '../gaya';

/**
 * Every field may be left out: `roda` then draws a `KROM` hub, five spokes, a smooth tyre and a
 * muted ring.
 */
export interface GayaRoda {
  velg?: string;
  /**
   * The spoke width is divided by this number too, so more spokes come out thinner: at r = 40, 5
   * give 9.2 units and 8 give 5.75.
   */
  jari?: number;
  /**
   * Shrinks the tyre disc to 0.92 r and adds 14 blocks whose outer corners stay just inside r, so
   * the wheel keeps its size on the road.
   */
  kasar?: boolean;
  putih?: boolean;
}

/** A wheel around the origin. Its shading is even, since it turns. */
export function roda(r: number, { velg = KROM, jari = 5, kasar, putih }: GayaRoda = {}): string {
  const keliling = (n: number, isi: string) => ulang(n, (i) => taruh(isi, { putar: (360 * i) / n }));
  return [
    noktah(0, 0, r * (kasar ? 0.92 : 1), '#221C30'),
    kasar ? keliling(14, petak(-0.13 * r, -0.99 * r, 0.26 * r, 0.2 * r, '#221C30')) : '',
    gores(bulat(0, 0, 0.76 * r), putih ? PUTIH : '#443B59', 0.17 * r),
    noktah(0, 0, 0.6 * r, velg) + noktah(0, 0, 0.5 * r, gelap(velg, 0.7)),
    keliling(jari, gores(`M0 0V${-0.5 * r}`, velg, (1.15 * r) / jari)),
    noktah(0, 0, 0.22 * r, velg) + noktah(0, 0, 0.1 * r, gelap(velg, 0.5)),
  ].join('');
}

/** A wheel in its arch, for pictures that carry their wheels. */
export const rodaDi = (x: number, tanah: number, r: number, gaya?: GayaRoda) => geser(x, tanah - r, roda(r, gaya));
/**
 * Here x is the lamp's right edge, while `lampuBelakang` takes its left edge.
 */
export const lampuDepan = (x: number, y: number) => balok(x - 20, y, 20, 22, '#FFEE8A', 8);
export const lampuBelakang = (x: number, y: number) => balok(x, y, 13, 26, '#FF3D4F', 5);
export const spion = (x: number, y: number) =>
  gores(`M${x} ${y + 24}l8 -8`, ARANG, 4) + balok(x + 4, y, 11, 22, ARANG, 4);
export const speaker = (x: number, y: number, w: number, h: number, warna: string) => {
  // The shorter side sets the cone, so it stays round inside an oblong box: 100 by 60 gives 24.
  const r = 0.4 * Math.min(w, h);
  return (
    balok(x, y, w, h, ARANG, 4) +
    noktah(x + w / 2, y + h / 2, r, warna) +
    noktah(x + w / 2, y + h / 2, 0.84 * r, '#150F20') +
    bola(x + w / 2, y + h / 2, 0.36 * r, '#7A7398')
  );
};
