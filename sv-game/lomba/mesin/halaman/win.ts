import { ambilPenyimpanan, bacaRekam, bacaTeks, tulisTeks } from '../../../runtime/penyimpanan';
import { penyimpananAkun } from '../../../runtime/penyimpanan-akun';
import type { PentasLomba } from '../pentas';

// The WIN counter and the all-time chain record outlive a live, in local storage. What a window that stays open takes
// into its next live is in session storage: the streak, the champion's crown, and that there was a live before.

const simpananJendela = () => penyimpananAkun(undefined, ambilPenyimpanan('sessionStorage'));

export function bacaWinLomba({ keadaan, konteks, rupa }: PentasLomba) {
  const baca = (nama: string) => Number(bacaTeks(penyimpananAkun(), `sv-${rupa.game}-${nama}`));
  const [win, rekor] = [baca('win'), baca('rekor')];
  if (Number.isFinite(win)) konteks.inti.setWin(win);
  if (Number.isFinite(rekor) && rekor > 0) keadaan.rekor.semua = Math.floor(rekor);
  const { streak, juaraSudah, sesi } = bacaRekam(simpananJendela(), `sv-${rupa.game}-lanjut`) ?? {};
  if (typeof streak === 'number') keadaan.streak = streak;
  if (juaraSudah === true) keadaan.juaraSudah = true;
  if (typeof sesi === 'string') keadaan.sesi ||= sesi;
}

export function tulisWinLomba({ keadaan, rupa }: PentasLomba) {
  const { win, rekor, streak, juaraSudah, sesi } = keadaan;
  const penyimpanan = penyimpananAkun();
  tulisTeks(penyimpanan, `sv-${rupa.game}-win`, String(win));
  tulisTeks(penyimpanan, `sv-${rupa.game}-rekor`, String(rekor.semua));
  tulisTeks(simpananJendela(), `sv-${rupa.game}-lanjut`, JSON.stringify({ streak, juaraSudah, sesi }));
}
