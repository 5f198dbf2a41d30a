import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaRentang, teksBersih } from '../dasar';
import { bacaDaftar, tanpaUlang } from './medan';

/** A step of a target, and what viewers get for reaching it. */
export interface Tonggak {
  at: number;
  hadiah: string;
}

/** The cleaner of a target's steps: rising, each value once. Values below the least are raised to it. */
export const daftarTonggak =
  (min: number, maks: number) =>
  (masuk: unknown): Tonggak[] => {
    const semua = bacaDaftar(masuk).map((isi) => {
      const { at, hadiah } = keRekam(isi);
      const nilai = angkaRentang(at, 0, maks, 0);
      return { at: nilai && Math.max(min, nilai), hadiah: teksBersih(hadiah, 60) };
    });
    const sah = semua.filter(({ at }) => at > 0);
    return tanpaUlang(sah, ({ at }) => at)
      .sort((a, b) => a.at - b.at)
      .slice(0, 12);
  };
