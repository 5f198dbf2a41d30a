import { bacaTeks, tulisTeks } from '../../runtime/penyimpanan';
import { penyimpananAkun } from '../../runtime/penyimpanan-akun';
import { saringInt } from '../../shared/bersih/saring';
import type { KaitTampilan, RuangInti } from '../tipe';

const KUNCI_WIN = 'sv.tanjakan.win';

export interface PenghitungWin {
  /** Adds the result of a round; a loss may take the counter below 0. */
  catatHasil(delta: 1 | -1): void;
  /** A change by a gift or by hand, which never takes the counter below 0. */
  ubah(delta: number, names?: readonly string[]): void;
  reset(): void;
  simpan(): void;
  baca(): void;
  /** Celebrates the target once when it is reached; silently only notes it. */
  periksaTarget(diam?: boolean): void;
}

/** The streamer's WIN counter. It outlives the page, except in demo mode. */
export function buatPenghitungWin(G: RuangInti, L: KaitTampilan, demo: boolean): PenghitungWin {
  const { S } = G;
  const penyimpanan = demo ? null : penyimpananAkun();
  const simpan = () => void tulisTeks(penyimpanan, KUNCI_WIN, String(S.win));
  function baca() {
    S.win = saringInt(bacaTeks(penyimpanan, KUNCI_WIN), -1e9, 1e9, 0);
  }
  baca();

  function periksaTarget(diam = false) {
    const { targetWin } = S.aturan;
    const capai = targetWin > 0 && S.win >= targetWin;
    if (capai && !S.targetCapai && !diam) {
      G.juara++;
      G.suara?.bunyi('menang');
      G.hud.targetCapai?.(S.win, targetWin);
    }
    S.targetCapai = capai;
  }

  function ubah(delta: number, names: readonly string[] = []) {
    const nyata = delta < 0 ? -Math.min(-delta, Math.max(0, S.win)) : delta;
    if (!nyata) return;
    S.win += nyata;
    simpan();
    if (nyata > 0) G.suara?.bunyi('naikLv');
    else G.suara?.bunyi('benturan', { T: 3 });
    const by = names[0] ?? '';
    L.win?.(nyata, by);
    G.hud.winGift?.(nyata, by, S.win);
    periksaTarget();
  }

  return {
    catatHasil(delta) {
      S.win += delta;
      simpan();
      periksaTarget();
    },
    ubah,
    reset() {
      S.win = 0;
      S.targetCapai = false;
      simpan();
    },
    simpan,
    baca,
    periksaTarget,
  };
}
