import { buatPeta, type Peta } from '../../../runtime/keadaan/jepit';
import { namaUji } from '../../../shared/aturan/penonton';
import type { Tim } from '../../../shared/tim';
import type { GiftLomba, PerTim } from '../../mesin/inti';
import { bukuPerTim, nolPerTim, tambahBuku } from '../../mesin/inti/keadaan';
import { teratas } from '../../mesin/inti/peringkat';

/** Each side's coins towards its next parade. */
export interface PawaiLomba extends PerTim<number> {
  /** Parades so far. */
  kali: PerTim<number>;
  /** Each giver's coins since the side's last parade. */
  top: PerTim<Peta<number>>;
}

/** A side has earned `n` parades at once. */
export interface PeristiwaPawai {
  e: 'pawai';
  sisi: Tim;
  n: number;
  top: { nama: string; koin: number }[];
}

export const buatPawai = (): PawaiLomba => ({ ...nolPerTim(), kali: nolPerTim(), top: bukuPerTim() });

/** Counts a gift's coins; gives the event when they complete a parade. */
export function hitungPawai(pawai: PawaiLomba, gift: GiftLomba, pawaiKoin: number): PeristiwaPawai | null {
  const { sisi, koin } = gift;
  if (gift.like || pawaiKoin <= 0) return null;
  pawai[sisi] += koin * gift.n;
  for (const [nama, bagian] of Object.entries(gift.per)) {
    if (!namaUji(nama)) tambahBuku(pawai.top[sisi], nama, koin * bagian.n);
  }
  const n = Math.floor(pawai[sisi] / pawaiKoin);
  if (n === 0) return null;
  const top = teratas(pawai.top[sisi], 5).map(([nama, jumlah]) => ({ nama, koin: jumlah }));
  pawai[sisi] -= n * pawaiKoin;
  pawai.kali[sisi] += n;
  pawai.top[sisi] = buatPeta();
  return { e: 'pawai', sisi, n, top };
}
