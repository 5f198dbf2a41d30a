import { jepit } from '../../../sv-game/shared/bersih/saring';
import {
  AKSI_M,
  AKSI_TANGGA,
  durDorong,
  type IdMelayang,
  KIND_TINGKAT_TANGGA,
  KOIN_TINGKAT_TANGGA,
  kindTanggaDariKoin,
  LAJU_MAKS_M,
  type SetelanTangga,
  SINEMA_WAKTU,
  tanggaDariKoin,
} from '../../../sv-game/shared/tangga';
import { tabelTingkatMelayang } from '../../inti/model-game/tangga';
import { jalurAsetGame } from '../kartu';

/** Seconds for which a full cutscene stops the game. */
export const JEDA_SINEMA = SINEMA_WAKTU.splash + SINEMA_WAKTU.kamera;

/** No push is faster than the curve's own, however high the rule is set. */
export const lajuEfektif = (laju: number): number => jepit(laju || LAJU_MAKS_M, 1, LAJU_MAKS_M);

/** Seconds of a classic gift's push. */
export const detikGiftTangga = (koin: number, laju: number): number => durDorong(tanggaDariKoin(koin), laju);

/** A melayang action that continues a classic one has that one's picture. */
export const gambarMelayang = (id: IdMelayang): string => jalurAsetGame('tangga-aksi', `${AKSI_M[id].lama ?? id}.webp`);

/** The classic kind that travels with the test of a melayang action. */
export function kindUjiMelayang(id: IdMelayang): string {
  const { lama, koin, golongan } = AKSI_M[id];
  return lama ?? kindTanggaDariKoin(koin, golongan);
}

/** A tier of either version, as the rules page lists it. */
export interface TingkatTangga {
  no: number;
  koin: number;
  tangga: number;
  detik: number;
  /** The labels of the two actions, and the picture of the first. */
  naik: string;
  turun: string;
  gambar: string;
  lencana?: 'MENGUASAI' | 'MOMEN KAMERA';
}

export const tingkatKlasik = (laju: number): TingkatTangga[] =>
  KOIN_TINGKAT_TANGGA.map((koin, i) => ({
    no: i + 1,
    koin,
    tangga: tanggaDariKoin(koin),
    detik: detikGiftTangga(koin, laju),
    naik: AKSI_TANGGA[KIND_TINGKAT_TANGGA.maju[i]].label,
    turun: AKSI_TANGGA[KIND_TINGKAT_TANGGA.mundur[i]].label,
    gambar: jalurAsetGame('tangga-aksi', `${KIND_TINGKAT_TANGGA.maju[i]}.webp`),
  }));

/** At the prices of the document's board. */
export const tingkatMelayangDok = (d: SetelanTangga, laju = d.aturan.lajuMaks): TingkatTangga[] =>
  tabelTingkatMelayang(laju, d).map(({ tingkat, koin, tangga, dur, naik, turun, sinema, kuasai }) => ({
    no: tingkat,
    koin,
    tangga,
    detik: dur,
    naik: AKSI_M[naik].label,
    turun: AKSI_M[turun].label,
    gambar: gambarMelayang(naik),
    lencana: kuasai ? 'MENGUASAI' : sinema && d.aturan.sinematik !== 'mati' ? 'MOMEN KAMERA' : undefined,
  }));
