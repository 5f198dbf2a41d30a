/** An element as the pieces that it is written from, so that a frame's bytes are not copied at every level. */
export type Bita = readonly Uint8Array<ArrayBuffer>[];

export const panjangBita = (bita: Bita): number => bita.reduce((jumlah, { length }) => jumlah + length, 0);

/** Big-endian, in at least `minimal` bytes. Division, since shifts end at 32 bits. */
function bitaBilangan(nilai: number, minimal = 1): Uint8Array<ArrayBuffer> {
  const bita: number[] = [];
  for (let sisa = nilai; sisa > 0 || bita.length < minimal; sisa = Math.floor(sisa / 256)) bita.unshift(sisa % 256);
  return Uint8Array.from(bita);
}

function bitaUkuran(ukuran: number) {
  for (let panjang = 1; panjang <= 8; panjang++) {
    // All ones would mean an unknown size.
    if (ukuran >= 2 ** (7 * panjang) - 1) continue;
    const bita = bitaBilangan(ukuran, panjang);
    bita[0] |= 1 << (8 - panjang);
    return bita;
  }
  throw new Error('elemen WebM terlalu besar');
}

export function elemen(id: number, anak: readonly Bita[]): Bita {
  const isi = anak.flat();
  return [bitaBilangan(id), bitaUkuran(panjangBita(isi)), ...isi];
}

export const bilangan = (id: number, nilai: number): Bita => elemen(id, [[bitaBilangan(nilai)]]);

export const teks = (id: number, isi: string): Bita => elemen(id, [[new TextEncoder().encode(isi)]]);

export function pecahan(id: number, nilai: number): Bita {
  const bita = new Uint8Array(8);
  new DataView(bita.buffer).setFloat64(0, nilai);
  return elemen(id, [[bita]]);
}
