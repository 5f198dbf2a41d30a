import type { EntriBusGift } from '../../runtime/bus-gift';
import { bacaTeks, tulisTeks } from '../../runtime/penyimpanan';
import { penyimpananAkun } from '../../runtime/penyimpanan-akun';
import { saringInt } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import type { KaitTampilan, RuangInti } from '../tipe';

export const KUNCI_WIN = 'sv.tanjakan.win';

/** A gift never takes the counter below 0. */
const tambahGift = (win: number, delta: number) => Math.max(win + delta, Math.min(win, 0));

export interface WinMenunggu {
  win: number;
  antreBus: readonly Pick<EntriBusGift, 'kind' | 'n'>[];
}

/** What the counter comes to once the gifts that wait for a result's end have acted. */
export const winSesudah = ({ win, antreBus }: WinMenunggu): number =>
  antreBus.reduce((jumlah, { kind, n }) => tambahGift(jumlah, (AKSI_TANJAKAN[kind]?.win ?? 0) * n), win);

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
    const nyata = tambahGift(S.win, delta) - S.win;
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
