interface Simpul<Hasil> {
  anak?: Map<unknown, Simpul<Hasil>>;
  hasil?: Hasil;
}

function cabang<Hasil>(simpul: Simpul<Hasil>, kunci: unknown): Simpul<Hasil> {
  simpul.anak ??= new Map();
  let anak = simpul.anak.get(kunci);
  if (!anak) {
    anak = {};
    simpul.anak.set(kunci, anak);
  }
  return anak;
}

/**
 * Remembers what a painter made for each set of up to four arguments. Asking again builds no key and allocates
 * nothing, so a frame may do it. Beyond `batas` results all are forgotten.
 */
export function hafalkan<Hasil, A = void, B = void, C = void, D = void>(
  buat: (a: A, b: B, c: C, d: D) => Hasil,
  batas = Number.POSITIVE_INFINITY,
): (a: A, b: B, c: C, d: D) => Hasil {
  let akar: Simpul<Hasil> = {};
  let jumlah = 0;
  return (a, b, c, d) => {
    if (jumlah > batas) {
      akar = {};
      jumlah = 0;
    }
    const daun = cabang(cabang(cabang(cabang(akar, a), b), c), d);
    if (daun.hasil === undefined) {
      daun.hasil = buat(a, b, c, d);
      jumlah++;
    }
    return daun.hasil;
  };
}

const INGAT_MAKS = 400;

/** Remembers what a function made of a value. */
export function ingat<K, T>(buat: (nilai: K) => T): (nilai: K) => T {
  const sudah = new Map<K, T>();
  return (nilai) => {
    let hasil = sudah.get(nilai);
    if (hasil === undefined) {
      if (sudah.size >= INGAT_MAKS) sudah.clear();
      hasil = buat(nilai);
      sudah.set(nilai, hasil);
    }
    return hasil;
  };
}

/** Remembers what a function made of a record that does not change, for as long as the record lives. */
export function ingatUntuk<K extends object, B, T extends object>(buat: (rekam: K, bekal: B) => T) {
  const sudah = new WeakMap<K, T>();
  return (rekam: K, bekal: B): T => {
    let hasil = sudah.get(rekam);
    if (!hasil) {
      hasil = buat(rekam, bekal);
      sudah.set(rekam, hasil);
    }
    return hasil;
  };
}
