import { JUMLAH_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import type { PeristiwaGift } from '../inti';
import type { TundaDuaKubu } from './tipe';

const MAKS_BARIS = 3;

/** Lists a gift that waits for the start: the highest tiers first, and among equals the newest. The last tier has no upper end. */
export function catatTunda(daftar: TundaDuaKubu, gift: PeristiwaGift, aksi: string) {
  const { baris } = daftar;
  const { tim, nama, foto, tingkat, n, meter } = gift;
  const ada = baris.find((satu) => satu.tim === tim && satu.nama === nama && satu.tingkat === tingkat);
  if (ada) {
    ada.n += n;
    ada.meter += meter;
    return;
  }
  const didahului = (satu: (typeof baris)[number]) =>
    satu.tingkat > tingkat || (tingkat === JUMLAH_TINGKAT_DUAKUBU && satu.meter > meter);
  baris.splice(baris.findLastIndex(didahului) + 1, 0, { tim, nama, foto, tingkat, aksi, n, meter });
  for (const tergusur of baris.splice(MAKS_BARIS)) daftar.lain += tergusur.n;
}

export function kosongkanTunda(daftar: TundaDuaKubu) {
  daftar.baris.length = 0;
  daftar.lain = 0;
}
