export const tunggu = (ms: number) => new Promise<void>((lanjut) => setTimeout(lanjut, ms));

/** Waits for a promise, but no longer than `ms`: then it fails with `pesan`. */
export function berbatas<T>(janji: Promise<T>, ms: number, pesan: string): Promise<T> {
  let pewaktu: ReturnType<typeof setTimeout>;
  const habis = new Promise<never>((_, gagal) => {
    pewaktu = setTimeout(() => gagal(new Error(pesan)), ms);
  });
  return Promise.race([janji, habis]).finally(() => clearTimeout(pewaktu));
}
