// The scene after a round was decided.
import { halusSatu } from '../../runtime/kanvas/easing';
import { AKHIR_PENTOLDAKI, type KeadaanPentoldaki } from '../inti';
import { KOLAM_PENTOLDAKI } from '../lereng';
import type { AkhirInfo } from './tipe';

const LAMA_ADEGAN = 1.2;
/** How far the cart and its buyers go through the open gate. */
export const LEWAT_GERBANG = 1.3;
/** Where the cart comes to lie in the pond. */
export const TEMPAT_NYEBUR = KOLAM_PENTOLDAKI.x + 1.6;

export function isiAkhirInfo({ fase, hasil, akhirT, faseT }: KeadaanPentoldaki, info: AkhirInfo): AkhirInfo | null {
  if (!hasil || (fase !== 'akhir' && fase !== 'hasil')) return null;
  info.maju = hasil.pemenang === 'maju';
  info.t = fase === 'hasil' ? AKHIR_PENTOLDAKI.lama + faseT : akhirT;
  info.brak = info.t >= AKHIR_PENTOLDAKI.brak;
  info.u = halusSatu((info.t - AKHIR_PENTOLDAKI.brak) / LAMA_ADEGAN);
  return info;
}

/** How deep those who roll into the pond lie in it, 0 to 1. */
export const tenggelam = (akhir: AkhirInfo | null): number =>
  akhir && !akhir.maju ? Math.max(0, (akhir.u - 0.7) / 0.3) : 0;
