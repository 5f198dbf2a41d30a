import { isiDari } from '../../runtime/keadaan/templat';
import { keDaftar, type Rekam } from '../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';

// What goes over when the streamer changes the play mode in the middle of a live. The race itself begins anew.

/** A viewer's coins of the running round, or a push of his that has not been played to its end. */
export interface Titipan {
  tim: Tim;
  nama: string;
  av: string;
  /** Coins that the next result still has to credit. */
  kredit: number;
  /** Metres that are still to come, and the price of the gift that they belong to: 0 for a like. */
  meter: number;
  koin: number;
}

/** What a race's core of either mode can do at such a change. */
export interface IntiBerpindah {
  titip(): Titipan[];
  /** Takes them over for the next start, under the rules that name this mode. */
  sambut(titipan: readonly Titipan[], aturan: Rekam): void;
  /** After a restore of the round that was left: its books stay, its race begins anew without what has gone over. */
  ulangi(): void;
}

const CONTOH: Titipan = { tim: 'maju', nama: '', av: '', kredit: 0, meter: 0, koin: 0 };

export const bacaTitipan = (daftar: unknown): Titipan[] =>
  keDaftar(daftar)
    .map((satu) => isiDari(CONTOH, satu))
    .filter(({ tim, kredit, meter }) => DAFTAR_TIM.includes(tim) && kredit >= 0 && meter >= 0);
