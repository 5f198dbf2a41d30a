import { MathUtils } from 'three';
import { buatAcak } from '../../../sv-game/shared/acak';

const SISI = 256;

/** Noise in 0..1 over u and v that repeats every whole unit; `nx` and `ny` are its cells across one. */
export function buatDerau(benih: number) {
  const acak = buatAcak(benih);
  const nilai = Float32Array.from({ length: SISI * SISI }, acak);
  const di = (x: number, y: number, nx: number, ny: number) =>
    nilai[((((y % ny) + ny) % ny) % SISI) * SISI + ((((x % nx) + nx) % nx) % SISI)];

  function halus(u: number, v: number, nx: number, ny = nx) {
    const [x, y] = [Math.floor(u * nx), Math.floor(v * ny)];
    const a = MathUtils.smoothstep(u * nx, x, x + 1);
    const b = MathUtils.smoothstep(v * ny, y, y + 1);
    return (
      (di(x, y, nx, ny) * (1 - a) + di(x + 1, y, nx, ny) * a) * (1 - b) +
      (di(x, y + 1, nx, ny) * (1 - a) + di(x + 1, y + 1, nx, ny) * a) * b
    );
  }

  /** Layers of it, each twice as fine and half as strong. */
  function awan(u: number, v: number, nx: number, ny = nx, lapis = 4) {
    let jumlah = 0;
    for (let i = 0; i < lapis; i++) jumlah += halus(u + i * 0.37, v + i * 0.19, nx << i, ny << i) / (2 << i);
    return jumlah / (1 - 1 / (1 << lapis));
  }

  /** Scattered points: the distance to the nearest in cells, how much farther the next is, and a number of its own. */
  function sel(u: number, v: number, nx: number, ny = nx) {
    let [dekat, kedua, nomor] = [9, 9, 0];
    for (let k = 0; k < 9; k++) {
      const x = Math.floor(u * nx) + (k % 3) - 1;
      const y = Math.floor(v * ny) + Math.floor(k / 3) - 1;
      const r = di(x, y, nx, ny);
      const d = Math.sqrt((x + 0.15 + 0.7 * r - u * nx) ** 2 + (y + 0.15 + 0.7 * ((r * 97) % 1) - v * ny) ** 2);
      kedua = Math.min(kedua, Math.max(d, dekat));
      if (d < dekat) {
        dekat = d;
        nomor = (r * 613) % 1;
      }
    }
    return { dekat, celah: kedua - dekat, nomor };
  }

  return { halus, awan, sel };
}
