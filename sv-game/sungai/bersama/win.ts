import { bacaTeks, tulisTeks } from '../../runtime/penyimpanan';
import { penyimpananAkun } from '../../runtime/penyimpanan-akun';

export interface SimpananWin {
  baca(): number;
  tulis(win: number): void;
}

/** The streamer's WIN counter, which outlives the page. A demo starts at 0 and leaves the stored one alone. */
export function buatSimpananWin(kunci: string, demo = false): SimpananWin {
  const penyimpanan = demo ? null : penyimpananAkun();
  return {
    baca() {
      const win = Number(bacaTeks(penyimpanan, kunci));
      return Number.isFinite(win) ? win : 0;
    },
    tulis: (win) => void tulisTeks(penyimpanan, kunci, String(win)),
  };
}
