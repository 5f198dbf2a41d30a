import type { Sisi } from '../../shared/tangga/sisi';
import { jumlahChip, xKolomChip, yBarisChip } from '../hud/kanvas/pita';
import { arahSisi } from '../hud/teks';
import { ruangAtas, titikBadanLayar, titikKakiLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { kataMelayang } from '../partikel/sembur';
import { LEBAR, TINGGI } from '../tetapan';

const JEDA_KATA_SISI = 1.5;

const bolehKata = (sisi: Sisi) => S.now - (S.kataT[sisi] ?? Number.NEGATIVE_INFINITY) >= JEDA_KATA_SISI;

/**
 * A word beside the host. Where senders' cards are, it stands above those of its own side, off the duel's bar, and only
 * while nothing else does.
 */
export function kataSamping(
  sisi: Sisi,
  x: number,
  y: number,
  teks: string,
  warna: string,
  ukuran: number,
  rot: number,
) {
  if (jumlahChip(x < LEBAR / 2 ? 'naik' : 'turun') === 0) return kataMelayang(x, y, teks, warna, ukuran, rot);
  if (S.banner.length > 0 || S.barisKoin || !bolehKata(sisi)) return;
  S.kataT[sisi] = S.now;
  kataMelayang(xKolomChip(sisi) - 25 * arahSisi(sisi), yBarisChip(0) - 22, teks, warna, Math.min(32, ukuran), rot);
}

/** A word beside the host: NAIK's on his right, TURUN's on his left. In a flood most are left out. */
export function kataSisi(sisi: Sisi, teks: string, warna: string, ukuran: number) {
  if (!bolehKata(sisi)) return;
  const arah = sisi === 'naik' ? 1 : -1;
  kataSamping(sisi, S.hxLayar + 125 * arah, titikBadanLayar().y - 12, teks, warna, 0.8 * ukuran, 0.12 * arah);
  S.kataT[sisi] = S.now;
}

/** The height on the screen of a word above the host. */
export const yKataTengah = (): number => Math.max(0.405 * TINGGI + ruangAtas() / 2, titikKakiLayar().y - 256);
