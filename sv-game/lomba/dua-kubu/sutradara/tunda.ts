import type { DaftarTunda } from '../../../runtime/kanvas/dua-kubu';
import type { PeristiwaGift } from '../inti';

const MAKS_BARIS = 3;

/** Lists a gift that waits for the start: the highest tiers first, and among equals the newest. */
export function catatTunda(daftar: DaftarTunda, { tim, nama, foto, tingkat, n }: PeristiwaGift, aksi: string) {
  const { baris } = daftar;
  const ada = baris.find((satu) => satu.tim === tim && satu.nama === nama && satu.tingkat === tingkat);
  if (ada) {
    ada.n += n;
    return;
  }
  baris.splice(baris.findLastIndex((satu) => satu.tingkat > tingkat) + 1, 0, { tim, nama, foto, tingkat, aksi, n });
  for (const tergusur of baris.splice(MAKS_BARIS)) daftar.lain += tergusur.n;
}

export function kosongkanTunda(daftar: DaftarTunda) {
  daftar.baris.length = 0;
  daftar.lain = 0;
}
