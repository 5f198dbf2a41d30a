import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { pilihanAngka, teks } from './medan';

// Wins and losses of the streamer, alone or against a challenger.

const WINLOSE = bentuk({
  tampil: pilihan(['wl', 'vs', 'auto'], 'auto'),
  /** When the count starts again. */
  nol: pilihan(['live', 'hari', 'manual'], 'live'),
  tWr: boolean(true),
  tStreak: boolean(true),
  hasil: rekamDari(
    bentuk({ tulis: boolean(true), bunyi: boolean(true), umum: boolean(false), umumBaca: boolean(false) }),
  ),
  host: teks(24),
  lawan: rekamDari(
    bentuk({
      /** Named by the streamer, who sends a gift, or the top gifter. */
      sumber: pilihan(['manual', 'gift', 'top'], 'manual'),
      nama: teks(24),
      gift: (masuk) => teks(60)(masuk).toLowerCase(),
      /** What the gift does while there is a challenger. */
      lain: pilihan(['kunci', 'antre', 'ganti'], 'kunci'),
    }),
  ),
  /** Best of; 0 = without an end. */
  bo: pilihanAngka([0, 3, 5, 7], 3),
  teks: rekamDari(
    bentuk({
      win: teks(12, 'WIN'),
      lose: teks(12, 'LOSE'),
      wr: teks(30, 'Win rate {n}%'),
      streakW: teks(30, 'Win streak {n}'),
      streakL: teks(30, 'Lose streak {n}'),
      tulisWin: teks(20, 'WIN!'),
      tulisLose: teks(20, 'LOSE'),
      ronde: teks(40, '{nama} menang!'),
      juara: teks(50, '{nama} juara! {skor}'),
      host: teks(16, 'HOST'),
      penantang: teks(16, 'PENANTANG'),
      rondeKe: teks(24, 'Ronde {n}'),
    }),
  ),
});

export const bersihkanWidgetWinLose = (masuk: unknown) => ({ ...keRekam(masuk), ...WINLOSE.bersihkan(masuk) });
