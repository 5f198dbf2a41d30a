/**
 * The first `n` of a list by rank, without sorting the rest of it: a live has thousands of senders and shows a few.
 * `lebih` tells whether a ranks above b.
 */
export function pilihTeratas<T>(daftar: Iterable<T>, n: number, lebih: (a: T, b: T) => boolean): T[] {
  const hasil: T[] = [];
  for (const isi of daftar) {
    if (hasil.length >= n && !lebih(isi, hasil[hasil.length - 1])) continue;
    let bawah = 0;
    let atas = hasil.length;
    while (bawah < atas) {
      const tengah = (bawah + atas) >> 1;
      if (lebih(isi, hasil[tengah])) atas = tengah;
      else bawah = tengah + 1;
    }
    if (hasil.length < n) hasil.push(isi);
    for (let i = hasil.length - 1; i > bawah; i--) hasil[i] = hasil[i - 1];
    hasil[bawah] = isi;
  }
  return hasil;
}
