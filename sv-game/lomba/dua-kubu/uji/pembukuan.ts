import { perTim } from '../../../shared/tim';
import type { IntiDuaKubu } from '../inti';

/** The ledger with its two checks, which are 0 while no metre is lost: each side's `selisih`, and the lead's `buku`. */
export function pembukuan(inti: IntiDuaKubu) {
  const akun = inti.akun();
  const selisih = perTim((tim) => akun.kirim[tim] - akun.alir[tim] - akun.tertunda[tim]);
  return { ...akun, selisih, buku: inti.selisihBuku() };
}
