import { meterDariKoin } from '../dua-kubu';
import { type KatalogLomba, KOIN_TINGKAT, TIER_LOMBA } from './aksi';
import { DURASI_DORONG, durDorong } from './dorong';

// Self-checks of the tables. Each gives the texts of what it found wrong; a game's `validasiKatalog` strings them together.

const sampai = (akhir: number, awal = 1) => Array.from({ length: akhir - awal + 1 }, (_, i) => awal + i);

/** Both teams get the same for the same coins, and that is what the coin curve says. */
export function periksaKatalog(katalog: KatalogLomba): string[] {
  const timpang = TIER_LOMBA.filter((tier) => {
    const maju = katalog[`maju${tier}`];
    const mundur = katalog[`mundur${tier}`];
    return maju.koin !== mundur.koin || maju.meter !== mundur.meter || maju.tingkat !== tier || mundur.tingkat !== tier;
  });
  const meleset = Object.entries(katalog).filter(([, aksi]) => !aksi.khusus && aksi.meter !== meterDariKoin(aksi.koin));
  return [
    ...timpang.map((tier) => `tingkat ${tier} tidak seimbang`),
    ...meleset.map(([kind]) => `${kind}: meter ≠ kurva`),
  ];
}

/** One gift is never worth less than its coins spent on smaller ones. */
export function periksaKurvaKoin(kurva: (koin: number) => number = meterDariKoin): string[] {
  function meterRakus(koin: number) {
    let sisa = koin;
    let meter = 0;
    for (const harga of KOIN_TINGKAT.toReversed()) {
      meter += Math.floor(sisa / harga) * kurva(harga);
      sisa %= harga;
    }
    return meter;
  }

  const masalah: string[] = [];
  for (const koin of sampai(5000, 2)) {
    if (kurva(koin) <= kurva(koin - 1)) masalah.push(`kurva tidak naik di ${koin}`);
    if (kurva(koin) / koin < kurva(koin - 1) / (koin - 1) - 1e-12) masalah.push(`per koin turun di ${koin}`);
  }
  for (const kecil of sampai(400)) {
    for (const besar of sampai(400, kecil)) {
      if (kurva(kecil + besar) < kurva(kecil) + kurva(besar) - 1e-9) masalah.push(`superaditif ${kecil}+${besar}`);
    }
  }
  for (const koin of sampai(2000)) {
    if (kurva(koin) < meterRakus(koin) - 1e-9) masalah.push(`kurva < rakus di ${koin}`);
  }
  return masalah;
}

export const periksaDurasiDorong = (): string[] =>
  DURASI_DORONG.filter(([meter, detik]) => Math.abs(durDorong(meter) - detik) > 1e-9).map(
    ([meter]) => `durasi ${meter}`,
  );
