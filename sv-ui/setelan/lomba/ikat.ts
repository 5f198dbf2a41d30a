import type { AturanLomba, RENTANG_LOMBA, RentangAturan } from '../../../sv-game/shared/lomba';
import type { IdLomba } from '../../inti/model-game/lomba';
import { pilihSapaan } from '../../teks/sapaan';
import { gambarGame, ikatAturan } from '../aturan/ikat';

const AWALAN_ISIAN: Readonly<Record<IdLomba, string>> = { kualibelanga: 'kbA_', pacu3: 'p3A_' };

/** Ties the cards of a race's classic rules to them; a number card also gets its range and its element id. */
export function ikatLomba<K extends string>(
  id: IdLomba,
  aturan: AturanLomba & Record<NoInfer<K>, number>,
  rentang: Readonly<Record<K, RentangAturan>>,
) {
  const { pilihan } = ikatAturan<AturanLomba>(aturan, id);
  const ikat = ikatAturan<Record<K, number>, K>(aturan, id, rentang);
  const angka = (kunci: K) => ({ id: AWALAN_ISIAN[id] + kunci, ...ikat.angka(kunci) });
  return { ...gambarGame(id), aturan: aturan as AturanLomba, angka, pilihan };
}

export type IkatLomba = ReturnType<typeof ikatLomba<keyof typeof RENTANG_LOMBA>>;

/** The start's countdown and the photo finish. */
const DETIK_TETAP = 3 + 2;

/** Real seconds from one start to the next. */
const lamaSiklusLomba = ({ durasi, lambatAkhir, skalaLambat, jedaHasil }: AturanLomba): number =>
  durasi + lambatAkhir * (1 / skalaLambat - 1) + DETIK_TETAP + jedaHasil;

export const lombaPerJam = (aturan: AturanLomba): number => 3600 / lamaSiklusLomba(aturan);

/** `gerak` is what the host does: "loncatan". */
export const teksHostMati = (gerak: string): string =>
  pilihSapaan(`Kekuatan host 0 %: ${gerak} Anda tidak berpengaruh. Tetap mainkan & awasi game selama live.`);
