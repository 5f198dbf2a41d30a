/*
 * Lists sticker calls for both teams, nine jobs each, without running one; the caller decides
 * when. Kinds and heights come from the same tables and constants that the cards draw with, so a
 * size changed there is followed here.
 */
import { KIND_TINGKAT } from '../../../shared/lomba';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { AmbilStiker } from '../kanvas/stiker';
import type { PentasLomba } from '../pentas';
import { TINGGI_SPLASH_BESAR_LOMBA } from '../tetapan';
import { STIKER_BESAR } from './besar';
import { TINGGI_STIKER_MINI } from './mini';

/** A job for every sticker that a card can show, so that none is built at its first gift. */
export function daftarPemanasanStikerLomba({ rupa }: PentasLomba, stiker: AmbilStiker): (() => void)[] {
  // Gives two jobs, plain and gold. The sticker is asked for when a job runs.
  const polosDanEmas = (kind: string, tinggi: number) => [false, true].map((emas) => () => stiker(kind, tinggi, emas));
  return DAFTAR_TIM.flatMap((sisi) => {
    const [satu, dua, tiga] = KIND_TINGKAT[sisi];
    return [
      () => stiker(satu, TINGGI_STIKER_MINI),
      ...polosDanEmas(dua, rupa.tata.kartuSedang.ukuran[2]),
      ...polosDanEmas(tiga, rupa.tata.kartuSedang.ukuran[3]),
      ...polosDanEmas(STIKER_BESAR[sisi][4], TINGGI_SPLASH_BESAR_LOMBA[4]),
      ...polosDanEmas(STIKER_BESAR[sisi][5], TINGGI_SPLASH_BESAR_LOMBA[5]),
    ];
  });
}
