// Short lists of shows that each last their time.

/** Adds one; the oldest makes room when the list is full. */
export function tambahTerbatas<T>(daftar: T[], baru: T, maks: number): void {
  if (daftar.push(baru) > maks) daftar.shift();
}

/** Ages them all, and drops those whose time is up. */
export function tuakan(daftar: { t: number; umur: number }[], dt: number): void {
  let tulis = 0;
  for (const satu of daftar) {
    satu.t += dt;
    if (satu.t < satu.umur) daftar[tulis++] = satu;
  }
  daftar.length = tulis;
}
