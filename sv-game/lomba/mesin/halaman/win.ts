import { bacaTeks, tulisTeks } from '../../../runtime/penyimpanan';
import { penyimpananAkun } from '../../../runtime/penyimpanan-akun';
import type { PentasLomba } from '../pentas';

// The WIN counter and the all-time chain record outlive a live, in local storage.

export function bacaWinLomba({ keadaan, konteks, rupa }: PentasLomba) {
  const baca = (nama: string) => Number(bacaTeks(penyimpananAkun(), `sv-${rupa.game}-${nama}`));
  const [win, rekor] = [baca('win'), baca('rekor')];
  if (Number.isFinite(win)) konteks.inti.setWin(win);
  if (Number.isFinite(rekor) && rekor > 0) keadaan.rekor.semua = Math.floor(rekor);
}

export function tulisWinLomba({ keadaan, rupa }: PentasLomba) {
  const penyimpanan = penyimpananAkun();
  tulisTeks(penyimpanan, `sv-${rupa.game}-win`, String(keadaan.win));
  tulisTeks(penyimpanan, `sv-${rupa.game}-rekor`, String(keadaan.rekor.semua));
}
