import { bacaRekam, type Penyimpanan, tulisTeks } from '../runtime/penyimpanan';
import { keTeks, saringInt } from '../shared/bersih/saring';
import type { PesanGameMasuk } from '../shared/live/pesan';
import { AKSI_TANJAKAN } from '../shared/tanjakan/tabel';
import { KUNCI_WIN, winSesudah } from './inti/win';
import type { KeadaanRonde } from './tipe';

/** The WIN of the live that runs, and the last action that it holds. */
const KUNCI_LIVE = 'sv.tanjakan.win.live';

interface PosisiLive {
  sesi: string;
  wseq: number;
}

/**
 * Keeps the WIN for the next live and for the next window of this one. A window that is new to a live gets the latest gifts
 * once more, and one that was closed goes on from an older round: neither may count a WIN gift twice, nor undo a change.
 */
export function buatWinLive(S: Pick<KeadaanRonde, 'win' | 'antreBus'>, penyimpanan: Penyimpanan | null) {
  const lama = bacaRekam(penyimpanan, KUNCI_LIVE);
  let dikenal = false;
  /** Up to here the WIN that this window began with holds all. */
  let sampai = 0;
  /** The WIN gifts that came after. */
  const gift: { kind: string; n: number; wseq: number }[] = [];
  const untukWin = (kind: string) => AKSI_TANJAKAN[kind]?.win !== undefined;

  return {
    /** The live is known, and so is the last action that this window's round holds. */
    mulai({ sesi, wseq }: PosisiLive) {
      if (dikenal) return;
      dikenal = true;
      if (lama?.sesi !== sesi || !(Number(lama.wseq) > wseq)) return;
      sampai = Number(lama.wseq);
      S.win = saringInt(lama.win, -1e9, 1e9, S.win);
      S.antreBus = S.antreBus.filter(({ kind }) => !untukWin(kind));
    },
    /** True for a WIN gift that has counted. */
    sudah(aksi: PesanGameMasuk<'tn_aksi'>) {
      const [kind, n, wseq] = [keTeks(aksi.kind), Number(aksi.n) || 1, Number(aksi.wseq)];
      if (!untukWin(kind)) return false;
      if (wseq > sampai) gift.push({ kind, n, wseq });
      return wseq <= sampai;
    },
    /** Stores the WIN with which this window goes on when it counts in another's place. */
    ambilAlih({ sesi }: PosisiLive) {
      const tersimpan = bacaRekam(penyimpanan, KUNCI_LIVE);
      if (tersimpan?.sesi !== sesi) return;
      sampai = Number(tersimpan.wseq);
      const antreBus = gift.filter(({ wseq }) => wseq > sampai);
      tulisTeks(penyimpanan, KUNCI_WIN, String(winSesudah({ win: Number(tersimpan.win), antreBus })));
    },
    simpan(win: number, { sesi, wseq }: PosisiLive) {
      tulisTeks(penyimpanan, KUNCI_WIN, String(win));
      if (sesi) tulisTeks(penyimpanan, KUNCI_LIVE, JSON.stringify({ sesi, wseq: Math.max(wseq, sampai), win }));
    },
  };
}
