import type { Peta } from '../../../runtime/keadaan/jepit';
import { bandingNama, namaUji } from '../../../shared/aturan/penonton';
import type { NamaMeter, SumbanganLomba } from './tipe';

// Rankings leave out test viewers.

const tanpaUji = <T>(buku: Peta<T>) => Object.entries(buku).filter(([nama]) => !namaUji(nama));

/** The largest entries of a book. */
export const teratas = (buku: Peta<number>, banyak: number): [nama: string, nilai: number][] =>
  tanpaUji(buku)
    .sort(([namaKiri, kiri], [namaKanan, kanan]) => kanan - kiri || bandingNama(namaKiri, namaKanan))
    .slice(0, banyak);

export const tigaTeratas = (buku: Peta<number>): NamaMeter[] =>
  teratas(buku, 3).map(([nama, meter]) => ({ nama, meter: Math.round(meter) }));

/** A side's five best givers of a race: by metres, then by coins. */
export const limaPemberi = (buku: Peta<SumbanganLomba>) =>
  tanpaUji(buku)
    .sort(
      ([namaKiri, kiri], [namaKanan, kanan]) =>
        kanan.meter - kiri.meter || kanan.koin - kiri.koin || bandingNama(namaKiri, namaKanan),
    )
    .slice(0, 5)
    .map(([nama, { koin, meter, av }]) => ({ nama, koin, meter: Math.round(meter), av }));

/** Only metres count here, so the MVP need not head the list of five. */
export function cariMvp(buku: Peta<SumbanganLomba>): { nama: string; m: number } | null {
  const [terbaik] = teratas(Object.fromEntries(Object.entries(buku).map(([nama, { meter }]) => [nama, meter])), 1);
  return terbaik?.[1] ? { nama: terbaik[0], m: Math.round(terbaik[1]) } : null;
}
