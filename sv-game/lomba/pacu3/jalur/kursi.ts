import { levelDariKoin } from '../../../shared/hud/level';
import type { Tim } from '../../../shared/tim';
import type { KeadaanPacu3 } from '../keadaan';
import { JUMLAH_KURSI_PACU3 } from './titik';

const NAMA_MAKS = 16;
/** The supporter's levels from which a rower wears the second, third and fourth dress. */
const AMBANG_BUSANA = [2, 4, 7];

function levelPendayungPacu3(koin: number): number {
  const level = levelDariKoin(koin);
  return 1 + AMBANG_BUSANA.filter((ambang) => level >= ambang).length;
}

/** Seats a viewer, or refreshes the seat that he has. A full boat gives its seats away again from the stern on. */
export function dudukkanPendayungPacu3(
  { keadaan }: { readonly keadaan: KeadaanPacu3 },
  namaPenuh: string,
  tim: Tim,
  { emas = false } = {},
) {
  if (!namaPenuh) return;
  const { kursi, kursiN, kt, follower, now } = keadaan;
  // By letters, lest an emoji be cut in half.
  const nama = [...namaPenuh].slice(0, NAMA_MAKS).join('');
  const lama = kursi[tim].findIndex((satu) => satu.nama === nama);
  const sudahEmas = lama >= 0 && kursi[tim][lama].emas;
  const tempat = lama >= 0 ? lama : kursiN[tim]++ % JUMLAH_KURSI_PACU3;
  const lv = levelPendayungPacu3(kt[namaPenuh] ?? 0);
  kursi[tim][tempat] = { nama, lv, t0: now, emas: emas || sudahEmas || follower.has(namaPenuh) };
}
