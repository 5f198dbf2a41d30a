/** Adds to a short sorted list, behind its equals. Unlike `sort` it allocates nothing, so a frame may do it. */
export function sisipkanUrut<T>(daftar: T[], baru: T, banding: (a: T, b: T) => number) {
  let tempat = daftar.length;
  for (; tempat > 0 && banding(daftar[tempat - 1], baru) > 0; tempat--) daftar[tempat] = daftar[tempat - 1];
  daftar[tempat] = baru;
}
