import { formatAngka } from '../../inti/dasar/angka';
import type { ItemJalan } from '../../inti/model-aksi';
import type { Pencocokan } from './dasar';

// Gifts that no trigger takes are split over the coin tiers, so that every value runs something.

interface TingkatBeraksi {
  rung: number;
  nama: string;
  min: number;
  aksi: string[];
}

function tingkatBeraksi({ aksi, konteks }: Pencocokan): TingkatBeraksi[] {
  const semua = konteks.tiers.map(({ id, nama, min }, rung) => ({
    rung,
    nama: nama || `Tingkat ${rung + 1}`,
    min,
    aksi: aksi.filter(({ tangga }) => tangga === id).map((isi) => isi.id),
  }));
  return semua.filter((tingkat) => tingkat.aksi.length > 0);
}

/**
 * Splits coins over tiers, the dearest first. A rest that is too small for any tier counts as one more run of the
 * cheapest; `sisa` is that rest.
 */
function pecahKoinKeTingkat<T extends { min: number }>(
  koin: number,
  tingkat: readonly T[],
): { bagian: { tingkat: T; kali: number }[]; sisa: number } {
  const turun = tingkat.filter(({ min }) => min > 0).sort((a, b) => b.min - a.min);
  const bagian: { tingkat: T; kali: number }[] = [];
  let sisa = Math.max(0, Math.floor(koin));
  for (const isi of turun) {
    const kali = Math.floor(sisa / isi.min);
    sisa -= kali * isi.min;
    if (kali > 0) bagian.push({ tingkat: isi, kali });
  }
  const termurah = turun.at(-1);
  if (sisa > 0 && termurah) {
    const ada = bagian.find((isi) => isi.tingkat === termurah);
    if (ada) ada.kali++;
    else bagian.push({ tingkat: termurah, kali: 1 });
  }
  return { bagian, sisa };
}

/** Adds the tier runs of `kali` gifts of `koin` coins each. */
export function pecahGiftKeTangga(cocokan: Pencocokan, koin: number, kali: number): void {
  const { items, catatan } = cocokan.hasil;
  const beraksi = tingkatBeraksi(cocokan);
  if (!beraksi.length) {
    catatan.push('tidak ada aksi di tangga');
    return;
  }
  const { bagian, sisa } = pecahKoinKeTingkat(koin, beraksi);
  for (const { tingkat, kali: perGift } of bagian) {
    const { min: harga, rung, nama: rungNama } = tingkat;
    const isi: Omit<ItemJalan, 'actionId'> = {
      times: perGift * kali,
      harga,
      sumber: 'tangga',
      rung,
      rungNama,
      trId: '',
    };
    for (const actionId of tingkat.aksi) items.push({ actionId, ...isi });
  }
  if (sisa > 0) catatan.push(`sisa ${formatAngka(sisa)} koin dibulatkan ke atas ke ${beraksi[0].nama}`);
}
