type Titik = readonly (readonly [x: number, nilai: number])[];

/** From a to b by t, which is not clamped. */
export const campur = (a: number, b: number, t: number): number => a + (b - a) * t;

/** One step of easing towards a target, at `laju` per second whatever the step's length. */
export const dekati = (dari: number, ke: number, laju: number, dt: number): number =>
  campur(dari, ke, 1 - Math.exp(-laju * dt));

/** Straight lines between the points; beyond the last one every further unit adds `ekor`. */
export function kurvaPatah(titik: Titik, ekor: number): (x: number) => number {
  const [xAkhir, nilaiAkhir] = titik[titik.length - 1];
  return (x) => {
    const i = titik.findIndex(([sampai]) => x <= sampai);
    if (i < 0) return nilaiAkhir + (x - xAkhir) * ekor;
    const [x1, n1] = titik[i];
    const [x0, n0] = titik[Math.max(0, i - 1)];
    return x === x1 ? n1 : n0 + ((x - x0) * (n1 - n0)) / (x1 - x0);
  };
}

export interface OpsiKurvaDur {
  /** The highest rate, in units a second, when the caller names none. */
  lajuBawaan?: number;
  /** Beyond the last point the duration grows in proportion; otherwise it stays. */
  ekorSebanding?: boolean;
  /** The highest rate holds for every amount, not only from the last point on. */
  batasSemua?: boolean;
}

/** The tangents at the points of a cubic that never overshoots between them. */
function singgungMonoton(u: readonly number[], y: readonly number[]): number[] {
  const lereng = u.slice(1).map((kanan, i) => (y[i + 1] - y[i]) / (kanan - u[i]));
  const singgung = u.map((_, i) => {
    const kiri = lereng[Math.max(0, i - 1)];
    const kanan = lereng[Math.min(lereng.length - 1, i)];
    return kiri * kanan > 0 ? (kiri + kanan) / 2 : 0;
  });
  for (const [i, miring] of lereng.entries()) {
    const panjang = miring === 0 ? 0 : Math.hypot(singgung[i] / miring, singgung[i + 1] / miring);
    if (panjang <= 3) continue;
    singgung[i] *= 3 / panjang;
    singgung[i + 1] *= 3 / panjang;
  }
  return singgung;
}

/** Seconds that a push of an amount takes: a smooth curve over the amount's logarithm, never faster than `lajuMaks`. */
export function buatKurvaDur(
  titik: Titik,
  { lajuBawaan = 200, ekorSebanding = false, batasSemua = false }: OpsiKurvaDur = {},
): (nilai: number, lajuMaks?: number) => number {
  const u = titik.map(([x]) => Math.log(x));
  const y = titik.map(([, detik]) => detik);
  const singgung = singgungMonoton(u, y);
  const [xAwal, yAwal] = titik[0];
  const [xAkhir, yAkhir] = titik[titik.length - 1];

  function detik(x: number): number {
    if (x >= xAkhir) return ekorSebanding ? (yAkhir * x) / xAkhir : yAkhir;
    if (x <= xAwal) return yAwal * Math.sqrt(x / xAwal);
    const ln = Math.log(x);
    let i = 0;
    while (u[i + 1] < ln) i++;
    const lebar = u[i + 1] - u[i];
    const t = (ln - u[i]) / lebar;
    const t2 = t * t;
    const t3 = t2 * t;
    const dariKiri = (2 * t3 - 3 * t2 + 1) * y[i] + (t3 - 2 * t2 + t) * lebar * singgung[i];
    return dariKiri + (-2 * t3 + 3 * t2) * y[i + 1] + (t3 - t2) * lebar * singgung[i + 1];
  }

  return (nilai, lajuMaks) => {
    const x = Math.abs(nilai) || 0;
    if (x === 0) return 0;
    if (!batasSemua && x < xAkhir) return detik(x);
    return Math.max(detik(x), x / Math.max(1, lajuMaks || lajuBawaan));
  };
}
