/** A number in [0, 1) that depends on three whole numbers only: the same metre of road always shows the same thing. */
export function acakTetap(a: number, b = 0, c = 0): number {
  const awal = (Math.imul(a, 374761393) + Math.imul(b, 668265263) + Math.imul(c, 2147483647)) | 0;
  const aduk = Math.imul(awal ^ (awal >>> 13), 1274126177);
  return ((aduk ^ (aduk >>> 16)) >>> 0) / 2 ** 32;
}
