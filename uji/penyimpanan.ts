/** A web storage for tests in Node; its entries lie in the given map. */
export const buatPenyimpanan = (isi = new Map<string, string>()) => ({
  getItem: (kunci: string) => isi.get(kunci) ?? null,
  setItem: (kunci: string, nilai: string) => void isi.set(kunci, nilai),
  removeItem: (kunci: string) => void isi.delete(kunci),
});
