import { adalahRekam, keRekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import type { HasilGame, MasukMentah } from '../../sv-game/shared/live/pesan';
import { rekamKecil } from '../json';
import type { HasilRonde, IsiHasil } from './keadaan';

/** What ends at about the same time is the same round, though it need not end alike. */
const BERSAMAAN_MS = 15_000;
const MEDAN_MVP_MAKS = 8;

export const bacaMvp = (baris: unknown) => (adalahRekam(baris) ? rekamKecil(baris, MEDAN_MVP_MAKS) : null);

/** The usual `tn_hasil`: the outcome for the streamer, the round, the WIN counter and each team's best. */
export function bacaHasil(pesan: MasukMentah<HasilGame>): IsiHasil {
  const { maju, mundur } = keRekam(pesan.mvp);
  return {
    hasil: rapikanTeks(pesan.hasil, 10),
    ronde: saringInt(pesan.ronde, 0, 1e9, 0),
    win: saringInt(pesan.win, -1e9, 1e9, 0),
    mvp: adalahRekam(pesan.mvp) ? { maju: bacaMvp(maju), mundur: bacaMvp(mundur) } : null,
  };
}

/** The kept result of the round that another window ends at about the same time as the one that counts. */
export function hasilSerentak(daftar: readonly HasilRonde[], kini: number) {
  const lama = daftar.at(-1);
  return lama && kini - lama.at < BERSAMAAN_MS ? lama : undefined;
}

/**
 * The kept result that this one only repeats. A page sends a result until it is answered, and reports a round again that
 * it had to play on from a moment before the end.
 */
export function cariUlangan(daftar: readonly HasilRonde[], baru: IsiHasil, kini: number) {
  return daftar.find((lama, i) => {
    if (lama.ronde !== baru.ronde || lama.mode !== baru.mode) return false;
    if (i === daftar.length - 1) return lama.win === baru.win || kini - lama.at < BERSAMAAN_MS;
    return lama.win === baru.win && JSON.stringify(lama.mvp) === JSON.stringify(baru.mvp);
  });
}
