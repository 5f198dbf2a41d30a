const bulatKe = (nilai: unknown, min: number) => Math.max(min, Math.trunc(Number(nilai)) || min);

/** A donation keyword as it is compared: lower-case letters and digits only. */
export const kodeDonasi = (nilai: unknown): string =>
  String(nilai || '')
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '')
    .slice(0, 20);

/** How many runs of a priced keyword a donation buys, and the coins that the rest is worth. */
export function hitungKode(rupiah: unknown, harga: unknown, rpKoin: unknown = 100) {
  const uang = bulatKe(rupiah, 0);
  const satuan = bulatKe(harga, 1);
  const kali = Math.floor(uang / satuan);
  return { kali, sisaKoin: Math.floor((uang - kali * satuan) / Math.max(1, Number(rpKoin) || 1)) };
}

export function rpSingkat(rupiah: unknown): string {
  const n = Math.max(0, Math.round(Number(rupiah)) || 0);
  const pendek = (pembagi: number) => String(Math.round((n / pembagi) * 10) / 10).replace('.', ',');
  if (n >= 1_000_000) return `Rp${pendek(1_000_000)}jt`;
  return n >= 1000 ? `Rp${pendek(1000)}rb` : `Rp${n}`;
}

/** Splits a count greedily over rising steps, the largest first. What is less than the smallest is one more of it. */
export function pecahKeTangga(jumlah: unknown, langkah: readonly number[]): { i: number; kali: number }[] {
  let sisa = bulatKe(jumlah, 1);
  const hasil: { i: number; kali: number }[] = [];
  for (let i = langkah.length - 1; i >= 0 && sisa > 0; i--) {
    const kali = i > 0 ? Math.floor(sisa / langkah[i]) : Math.ceil(sisa / langkah[i]);
    if (kali > 0) hasil.push({ i, kali });
    sisa -= kali * langkah[i];
  }
  return hasil;
}
