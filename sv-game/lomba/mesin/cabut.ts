const KOSONG: readonly never[] = Object.freeze([]);

/**
 * Takes the entries that pass the test out of a list and gives them in their order. It runs every step and mostly finds
 * nothing, and then allocates nothing; `bekal` is handed to the test, which so needs no closure.
 */
export function cabutJika<T, B>(daftar: T[], cocok: (isi: T, bekal: B) => boolean, bekal: B): readonly T[] {
  let dicabut: T[] | null = null;
  let tinggal = 0;
  for (const isi of daftar) {
    if (cocok(isi, bekal)) {
      dicabut ??= [];
      dicabut.push(isi);
    } else daftar[tinggal++] = isi;
  }
  if (!dicabut) return KOSONG;
  daftar.length = tinggal;
  return dicabut;
}
