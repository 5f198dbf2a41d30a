import { ambilPenyimpanan, bacaRekam, bacaTeks, tulisTeks } from '../../../runtime/penyimpanan';
import { penyimpananAkun } from '../../../runtime/penyimpanan-akun';
import { saringInt, saringReal } from '../../../shared/bersih/saring';
import type { PentasLomba } from '../pentas';

// The WIN counter and the all-time chain record outlive a live, in local storage. What a window that stays open takes
// into its next live is in session storage: the streak, the champion's crown, and that there was a live before.

const simpananJendela = () => penyimpananAkun(undefined, ambilPenyimpanan('sessionStorage'));

/** What is not stored is as at the start: a window that idles between two lives has figures of its own. */
export function bacaWinLomba({ keadaan, konteks, rupa }: PentasLomba) {
  const baca = (nama: string) => Number(bacaTeks(penyimpananAkun(), `sv-${rupa.game}-${nama}`));
  const [win, rekor] = [baca('win'), baca('rekor')];
  if (Number.isFinite(win)) konteks.inti.setWin(win);
  keadaan.rekor.semua = Math.floor(saringReal(rekor, 0, 1e9, 0));
  const { streak, juaraSudah, sesi } = bacaRekam(simpananJendela(), `sv-${rupa.game}-lanjut`) ?? {};
  keadaan.streak = saringInt(streak, -1e9, 1e9, 0);
  keadaan.juaraSudah = juaraSudah === true;
  if (typeof sesi === 'string') keadaan.sesi ||= sesi;
}

export function tulisWinLomba({ keadaan, rupa }: PentasLomba) {
  const { win, rekor, streak, juaraSudah, sesi } = keadaan;
  const penyimpanan = penyimpananAkun();
  tulisTeks(penyimpanan, `sv-${rupa.game}-win`, String(win));
  tulisTeks(penyimpanan, `sv-${rupa.game}-rekor`, String(rekor.semua));
  tulisTeks(simpananJendela(), `sv-${rupa.game}-lanjut`, JSON.stringify({ streak, juaraSudah, sesi }));
}
