import type { Sisi } from '../../shared/tangga/sisi';
import { ruangAtas, titikBadanLayar, titikKakiLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { kataMelayang } from '../partikel/sembur';
import { TINGGI } from '../tetapan';

const JEDA_KATA_SISI = 1.5;

/** A word beside the host: NAIK's on his right, TURUN's on his left. In a flood most are left out. */
export function kataSisi(sisi: Sisi, teks: string, warna: string, ukuran: number) {
  const sejak = S.now - (S.kataT[sisi] ?? Number.NEGATIVE_INFINITY);
  if (sejak < JEDA_KATA_SISI) return;
  S.kataT[sisi] = S.now;
  const arah = sisi === 'naik' ? 1 : -1;
  kataMelayang(S.hxLayar + 125 * arah, titikBadanLayar().y - 12, teks, warna, 0.8 * ukuran, 0.12 * arah);
}

/** The height on the screen of a word above the host. */
export const yKataTengah = (): number => Math.max(0.405 * TINGGI + ruangAtas() / 2, titikKakiLayar().y - 256);
