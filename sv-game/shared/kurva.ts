type Titik = readonly (readonly [x: number, nilai: number])[];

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
